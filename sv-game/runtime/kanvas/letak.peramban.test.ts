/*
 * Checks in a real browser page how one stored placement acts on a DOM element and on a canvas
 * transform. Both helpers get the same overlay record, and the results travel back from the page
 * as plain numbers.
 */
import { expect, it } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

it('moves and scales an element where the streamer put it', async () => {
  const hal = await bukaHalaman();
  const hasil = await hal.evaluate(async () => {
    const { terapkanLetakCss, terapkanLetakKanvas } = await import('/game/runtime/kanvas/ukuran-render.ts');
    const overlay = { letak: { win: { x: 72, y: -36, s: 2 } } };
    const elemen = document.createElement('div');
    elemen.style.cssText = 'position:absolute;left:100px;top:100px;width:50px;height:50px';
    document.body.append(elemen);
    const kotak = () => {
      const { x, y, width } = elemen.getBoundingClientRect();
      return [x, y, width];
    };
    // The box doubles about its centre, so its left edge goes from 100 to 75; the expected 129 and
    // 48 then mean a shift of 54 and -27, which is 0.75 pixel per unit.
    terapkanLetakCss(elemen, overlay, 'win');
    const digeser = kotak();
    terapkanLetakCss(elemen, overlay, 'lain');

    const ctx = document.createElement('canvas').getContext('2d')!;
    // The box's centre is (20, 20), so the point (20, 30) lands at x 20 + 72 = 92 and y 20 + 2 *
    // 10 - 36 = 4.
    const titik = terapkanLetakKanvas(ctx, overlay, 'win', [10, 10, 20, 20], () => {
      const { x, y } = ctx.getTransform().transformPoint({ x: 20, y: 30 });
      return [x, y];
    });
    try {
      terapkanLetakKanvas(ctx, overlay, 'win', [0, 0, 1, 1], () => JSON.parse(''));
    } catch {}
    return { digeser, kembali: kotak(), titik, bersih: ctx.getTransform().isIdentity };
  });
  expect(hasil).toEqual({ digeser: [129, 48, 100], kembali: [100, 100, 50], titik: [92, 4], bersih: true });
});
