/*
 * Checks text fitting, strip frames and manifest loading without a browser: a fake context logs
 * font sizes, strokes and source offsets in call order, and each test compares that log with
 * worked figures. The picture store and manifest state are module-wide and outlive a test, so
 * tests fill or overwrite what they need. Skin, stubbed globals and timers are put back after each
 * one.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { pasangGayaHud } from '../../../shared/tanjakan/gaya-hud';
import { type Ctx, GUDANG_2D, gambarEfekFx, gambarRealBingkai, KEADAAN_P2, muatManifesP2, tulisTeks } from '.';

/** Every text is five times as wide as its font is high. */
function buatPencatat() {
  const catatan: unknown[] = [];
  // Reads the font at the moment of the call, so a size changed between measuring and filling
  // shows in the log.
  const px = () => Number(/([\d.]+)px/.exec(ctx.font)?.[1]);
  const ctx = {
    font: '',
    lineWidth: 0,
    strokeStyle: '',
    save() {},
    restore() {},
    transform() {},
    translate() {},
    measureText: () => ({ width: 5 * px() }),
    fillText: () => catatan.push(px()),
    strokeText: () => catatan.push([ctx.strokeStyle, ctx.lineWidth]),
    drawImage: (_: unknown, x: number) => catatan.push(x),
  };
  return { ctx: ctx as unknown as Ctx, catatan };
}

afterEach(() => {
  pasangGayaHud('');
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

// At 40px the text measures 200, so a `maksW` of 100 halves it to 20px. A plain outline is 0.16 ×
// 40 = 6.4 wide; the sticker's white one is 1.7 × 8 = 13.6 and goes beneath the dark one.
it.each([
  ['', { maksW: 100 }, [20]],
  ['papan', {}, [40]],
  ['papan', { garis: '#123' }, [['#123', 6.4], 40]],
  ['stiker', {}, [['#fff', 13.6], ['#1A1228', 8], 40]],
  ['tv', { maksW: 100 }, [['rgba(6,16,48,0.95)', 4], 20]],
])('writes text under the skin "%s" with %o', (gaya, opsi, harapan) => {
  const { ctx, catatan } = buatPencatat();
  pasangGayaHud(gaya);
  tulisTeks(ctx, 'halo', 0, 0, 40, '#fff', opsi);
  expect(catatan).toEqual(harapan);
});

it('cuts a name before its letters get too small, and sets a short one at its full size', () => {
  const { ctx, catatan } = buatPencatat();
  Object.assign(ctx, {
    measureText: (teks: string) => ({ width: (teks.length * Number(/([\d.]+)px/.exec(ctx.font)?.[1])) / 2 }),
    fillText: (teks: string) => catatan.push(teks, ctx.font.replace(/.*?([\d.]+px).*/, '$1')),
  });
  // "Rina" measures 4 × 20 / 2 = 40 and fits. The long name may take 75 × 20 / 15 = 100 at full
  // size, which is ten characters with the ellipsis, then shrinks to 15px.
  for (const nama of ['Rina', 'wahyu_saputra_official2024'])
    tulisTeks(ctx, nama, 0, 0, 20, '#fff', { maksW: 75, terkecil: 15 });
  expect(catatan).toEqual(['Rina', '20px', 'wahyu_sap…', '15px']);
});

it('wraps a strip below its first frame, and holds an effect at its last', () => {
  const { ctx, catatan } = buatPencatat();
  const sel = { n: 4, cw: 10, ch: 10 };
  GUDANG_2D.real = { burung: { berkas: 'burung', m: 1, asp: 1, ...sel } };
  KEADAAN_P2.man = { gambar: { 'fx-debu': { w: 40, h: 10 } }, efek: { debu: sel }, kendaraan: {} };
  for (const jalur of ['burung', 'p2/fx-debu.webp']) GUDANG_2D.img.set(jalur, {} as HTMLImageElement);
  // Frame -1 of 4 wraps to 3, and phase 1 is clamped to 3, so both read from 3 × 10 = 30.
  gambarRealBingkai(ctx, 'burung', 0, 0, 10, -1);
  gambarEfekFx(ctx, 'debu', 0, 0, 10, 1);
  expect(gambarEfekFx(ctx, 'lain', 0, 0, 10, 0)).toBe(false);
  expect(catatan).toEqual([30, 30]);
});

it('fetches the boards at once, the rest later and no vehicle; a failed manifest is empty and not ready', async () => {
  const diminta: string[] = [];
  // Must come before the manifest is read, or the delayed batch would wait on the real clock.
  vi.useFakeTimers();
  vi.stubGlobal('document', { baseURI: 'http://uji/' });
  vi.stubGlobal(
    'Image',
    class {
      set src(alamat: string) {
        diminta.push(alamat.replace('http://uji/tanjakan2d/p2/', ''));
      }
    },
  );
  vi.stubGlobal('fetch', async () => ({ ok: false }));
  await muatManifesP2();
  expect(KEADAAN_P2).toEqual({ man: { gambar: {}, efek: {}, kendaraan: {} }, siap: false });

  vi.stubGlobal('fetch', async () => ({
    ok: true,
    json: async () => ({ gambar: { 'k-bus': {}, 'pen-ramai-01': {}, 'hud-speedo': {} } }),
  }));
  await muatManifesP2();
  expect([KEADAAN_P2.siap, ...diminta]).toEqual([true, 'hud-speedo.webp']);
  vi.advanceTimersByTime(1500);
  expect(diminta).toEqual(['hud-speedo.webp', 'pen-ramai-01.webp']);
});
