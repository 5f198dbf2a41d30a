/*
 * Feeds `letakKartu` made-up screens and card sizes, then reads positions back out of the CSS
 * transform strings it returns. The cases start from one phone and one big ribbon and override
 * only what they are about. Positions are compared as shares of the screen height or in units `u`,
 * so the text form of the transforms matters here.
 */
import { expect, it } from 'vitest';
import { letakKartu, type SusunanKartu } from './letak';

/**
 * About 216 units high, so it counts as tall; the limit is 195.
 */
const HP = { lebar: 390, tinggi: 844, u: 3.9, atas: 0, lanskap: false };
const BIASA: SusunanKartu = {
  tim: 'lapar',
  besar: true,
  lajur: 0,
  duel: false,
  menepi: false,
  berjeda: false,
  usai: false,
};

// The zombie's head begins at 57 % of the height, and the ending's banner reaches to 55 %.
it.each([
  ['a side ribbon', { besar: false }, 70, [0.37, 0.57]],
  ['a big one in the upper lane', { lajur: 1 }, 86, [0.37, 0.57]],
  ['the widest, in its pause above the buttons', { berjeda: true }, 94, [0.8, 0.91]],
  ['one after the round', { lajur: 1, usai: true }, 86, [0.6, 0.9]],
] as const)('on a tall phone, keeps %s whole and in its band', (_, susunan, lebar, [atas, bawah]) => {
  const { pita } = letakKartu({ ...BIASA, ...susunan }, { stiker: 52, faktor: 1, lebar, tinggi: 16 }, HP);
  // The first three numbers are x, the ribbon's lower edge and its scale; those of the closing
  // translate are left over.
  const [x, y, skala] = pita.match(/[\d.]+/g)!.map(Number);
  expect(x - skala * (lebar / 2 + 6) * HP.u).toBeGreaterThan(0);
  expect((y - skala * 16 * HP.u) / HP.tinggi).toBeGreaterThan(atas);
  expect(y / HP.tinggi).toBeLessThan(bawah);
});

// At 693 the screen is under 195 units, so the duel takes the low-screen branch.
it.each([844, 693])('puts both ribbons of a duel on one line, also one with a pause, on a screen %i high', (tinggi) => {
  const dasar = [{ berjeda: true }, { tim: 'kebun' }].map((satu) => {
    const susunan = { ...BIASA, duel: true, ...satu } as SusunanKartu;
    return letakKartu(susunan, { stiker: 52, faktor: 1, lebar: 86, tinggi: 16 }, { ...HP, tinggi }).pita.split(
      /,|\)/,
    )[1];
  });
  expect(dasar[0]).toBe(dasar[1]);
});

it('keeps the sticker of a pause under the ribbon that stood there before it', () => {
  const [samping, jeda] = [{ besar: false }, { lajur: 1, berjeda: true } as const].map((satu) =>
    letakKartu({ ...BIASA, ...satu }, { stiker: 75, faktor: 1, lebar: 70, tinggi: 14 }, HP),
  );
  // The pause's sticker is capped at 56 units, which puts its top at about 516 px, against a limit
  // of about 453. At its full 75 units it would start near 442 and fail.
  const y = (letak: string) => Number(letak.match(/,([\d.]+)px/)![1]);
  expect(y(jeda.stiker)).toBeGreaterThan(y(samping.pita) - 5 * HP.u);
});

// The buttons take 40 units on the left, up to 18 over the lower edge.
it.each([
  ['between the buttons', 1280, 0.9, 1],
  ['above them where they are too near', 900, 0.85, 0.9],
])('in a wide picture, a pause’s ribbon leaves its ride the room above it: %s', (_, lebar, atas, bawah) => {
  // 1280 is about 316 units wide, over the 245 needed to lie between the buttons; 900 is only
  // about 222.
  const hud = { lebar, tinggi: 720, u: 4.05, atas: 0, lanskap: true };
  const alas = (berjeda: boolean) => {
    const { pita } = letakKartu({ ...BIASA, berjeda }, { stiker: 52, faktor: 1, lebar: 94, tinggi: 17 }, hud);
    return Number(pita.match(/,([\d.]+)px/)![1]) / hud.tinggi;
  };
  expect(alas(false)).toBeLessThan(0.6);
  expect(alas(true)).toBeGreaterThan(atas);
  expect(alas(true)).toBeLessThan(bawah);
});
