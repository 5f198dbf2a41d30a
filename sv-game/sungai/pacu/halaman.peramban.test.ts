import { expect, test } from 'vitest';
import { bukaGame3d } from '../../../uji/halaman-3d';
import type { PeganganPacu } from './mulai';

/** The page's handle; `main` plays without drawing. */
function sadap() {
  const sv = SV as PeganganPacu;
  function main(detik: number) {
    for (let i = 0; i < 120 * detik; i++) sv.game.step(1 / 120);
  }
  const teks = (pemilih: string) => document.querySelector(`${pemilih}:not([hidden])`)?.textContent ?? null;
  return { ...sv, main, teks };
}

async function buka() {
  const hal = await bukaGame3d('pacu');
  return { hal, sv: await hal.evaluateHandle(sadap) };
}

test('is paddled and steered by keys and by touch', async () => {
  const { hal, sv } = await buka();
  await sv.evaluate(({ atur }) => atur({ aturan: { kesulitan: 'sulit' } }));
  await hal.keyboard.press('Space');
  await sv.evaluate(({ main }) => main(3.02));
  await hal.keyboard.press('ArrowLeft');
  await hal.keyboard.down('a');
  await sv.evaluate(({ main }) => main(0.625));
  await hal.getByLabel('Dayung kanan').click();
  expect(await sv.evaluate(({ game }) => [game.irama.I.combo, game.S.kemudi])).toEqual([2, -1.7]);
});

test('shows a viewer’s name as text in the peak and the result, and keeps the WIN', async () => {
  const { sv } = await buka();
  const hasil = await sv.evaluate(({ game, kirim, main, teks }) => {
    main(8);
    kirim('bono', 1, '<u>Rina');
    main(1);
    kirim('bono', 1, '<u>Rina');
    main(1);
    const puncak = teks('.kit-puncak p');
    main(6);
    game.S.rata = game.S.panjang;
    main(3);
    const win = localStorage.getItem('sv.pacu.win');
    return { puncak, usai: teks('.kit-puncak'), mvp: teks('.lp-mvp .kiri'), markah: teks('#hud u'), win };
  });
  expect(hasil).toEqual({
    puncak: '<u>Rina ×2 · Kawan +300 m',
    usai: null,
    mvp: 'MVP KAWAN<u>Rina+600 m dorongan',
    markah: null,
    win: '1',
  });
});
