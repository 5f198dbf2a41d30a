/*
 * Plays the race in a real browser page and checks input, timing and the texts shown. Most tests
 * open the page through `buka`, whose handle steps the game by hand, so results do not hang on the
 * speed of the machine. Code given to `evaluate` runs inside the page and can use only what it is
 * passed or what the page has.
 */
import { expect, test } from 'vitest';
import { bukaGame3d } from '../../../uji/halaman-3d';
import type { PeganganPacu } from './mulai';

/** The page's handle; `main` plays without drawing. */
function sadap() {
  const sv = SV as PeganganPacu;
  // Steps at 120 a second, rounding up: 0.625 s is 75 steps, 3.02 s is 363.
  function main(detik: number) {
    for (let i = 0; i < 120 * detik; i++) sv.game.step(1 / 120);
  }
  // Gives null both for a missing element and for one with the `hidden` attribute. Only the
  // element itself is checked, not its parents.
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
  // One stroke by key and one by button make the combo of 2, while the held `a` steers to the
  // negative side.
  expect(await sv.evaluate(({ game }) => [game.irama.I.combo, game.S.kemudi])).toEqual([2, -1.7]);

  const kemudi = hal.getByLabel('Kemudi kanan');
  const warna = () => kemudi.evaluate((tombol) => getComputedStyle(tombol).backgroundColor);
  const diam = await warna();
  await kemudi.hover();
  await hal.mouse.down();
  expect(await warna()).not.toBe(diam);
});

test('steers with the thumb that is still down when the other one lets go', async () => {
  const { hal, sv } = await buka();
  await sv.evaluate(({ atur }) => atur({ aturan: { kesulitan: 'sulit' } }));
  await hal.keyboard.press('Space');
  const kemudi = await sv.evaluate(({ game, main }) => {
    const jari = (pointerId: number, sisi: string, jenis: string, isPrimary = false) =>
      document
        .querySelector(`[aria-label="Kemudi ${sisi}"]`)
        ?.dispatchEvent(new PointerEvent(jenis, { pointerId, isPrimary }));
    main(3.02);
    jari(1, 'kiri', 'pointerdown');
    jari(2, 'kanan', 'pointerdown');
    // The right thumb is still down, so half a second more has to steer to the positive side.
    jari(1, 'kiri', 'pointerup');
    main(0.5);
    const dua = game.S.kemudi;
    // The page never hears that the second one has gone.
    jari(3, 'kiri', 'pointerdown', true);
    // A primary pointer going down means that no other touch is left, so pointer 2 must be
    // forgotten and the steering stay put after this release.
    jari(3, 'kiri', 'pointerup', true);
    main(0.5);
    return { dua, usai: game.S.kemudi - dua };
  });
  expect(kemudi).toEqual({ dua: expect.closeTo(1.6), usai: 0 });
});

test('a stroke on the beat counts as one, though a slow frame lets the page hear of it late', async () => {
  const hal = await bukaGame3d('pacu', undefined, '');
  const nilai = await hal.evaluate(() => {
    const { game } = SV as PeganganPacu;
    const { irama } = game;
    game.tekan('lain');
    while (game.S.fase !== 'main') game.step(1 / 120);
    while (irama.I.t < 4 * irama.periode() - 0.2) game.step(1 / 120);
    // The game stands 0.2 s before a beat and `render` ties that moment to `kini`. The event is
    // stamped 200 ms later, so it falls on the beat only if its own time is used.
    const kini = performance.now();
    game.render(0, kini / 1000);
    const ketuk = new PointerEvent('pointerdown');
    Object.defineProperty(ketuk, 'timeStamp', { value: kini + 200 });
    document.querySelector('[aria-label="Dayung kiri"]')?.dispatchEvent(ketuk);
    return [irama.I.sempurna, irama.I.meleset];
  });
  expect(nilai).toEqual([1, 4]);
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
    // Puts the boat at the full length of the course to bring on the result.
    game.S.rata = game.S.panjang;
    main(3);
    const win = localStorage.getItem('sv.pacu.win');
    return { puncak, usai: teks('.kit-puncak'), mvp: teks('.lp-mvp .kiri'), markah: teks('#hud u'), win };
  });
  // Had the name been read as markup, its `<u>` would be gone from the texts and `#hud u` would
  // find an element.
  expect(hasil).toEqual({
    puncak: '<u>Rina ×2\u00a0· Kawan +600 m',
    usai: null,
    mvp: 'MVP KAWAN<u>Rina+600 m dorongan',
    markah: null,
    win: '1',
  });
});
