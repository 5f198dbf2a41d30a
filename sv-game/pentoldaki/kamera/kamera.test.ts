/*
 * Checks where the camera settles by running its clock by hand, with no canvas. Each test gets a
 * state from `pasang`, changes it in place and reads the camera's metre and zoom. Zooms are
 * compared after seconds of easing, never right after a call.
 */
import { expect, test } from 'vitest';
import type { KeadaanPentoldaki } from '../inti';
import { siapkan } from '../inti/bantu-uji';
import { buatLerengPentoldaki } from '../lereng';
import { buatKameraPentoldaki } from './kamera';

function pasang(keadaan: Partial<KeadaanPentoldaki> = {}) {
  const S = Object.assign(siapkan().S, { vMaju: 0 }, keadaan);
  const kam = buatKameraPentoldaki(buatLerengPentoldaki());
  const jalan = (detik: number) => {
    for (let i = 0; i < detik * 60; i++) kam.perbarui(1 / 60, S);
  };
  return { S, kam, jalan };
}

test('the cart stays in view and is led, however fast it goes', () => {
  const { S, kam } = pasang({ pos: 1, vMaju: 140 });
  for (let i = 0; i < 120; i++) {
    S.pos += S.vMaju / 60;
    kam.perbarui(1 / 60, S);
    // The lead v / (ikut + 0.8 v) stays below 1 / 0.8 = 1.25 m, and the race's clamp adds at most
    // 1.2 m: together 2.45.
    expect(Math.abs(kam.x - (S.pos - 0.5))).toBeLessThan(2.45);
  }
  expect(kam.x).toBeGreaterThan(S.pos - 0.5);
});

test.each<[string, Partial<KeadaanPentoldaki>, number, number]>([
  ['the cart', { pos: 120 }, 119.5, 1],
  ['the pond when the cart is nearly lost', { pos: 2, hpGerobak: 1 }, -2.4, 0.85],
  ['the gate when it is nearly broken', { pos: 297, hpGerbang: 1 }, 298.8, 1],
  ['the cart beside the pond while the end is counted', { pos: 0, fase: 'akhir', akhirT: 1 }, -2.4, 0.72],
  ['the pond after the cats have won', { pos: 0, fase: 'hasil' }, -5.9, 0.72],
])('it settles on %s', (_, keadaan, x, zoom) => {
  const { kam, jalan } = pasang(keadaan);
  // The end phases must cancel this half minute of close-up, or the zoom could not sink to 0.72.
  if (keadaan.fase) kam.dekat(1.18, 30);
  jalan(4);
  expect(kam.x).toBeCloseTo(x, 2);
  expect(kam.z).toBeCloseTo(zoom, 2);
});

test('two close-ups keep the larger zoom until the later end', () => {
  const { kam, jalan } = pasang({ pos: 50 });
  kam.dekat(1.5, 1);
  kam.dekat(1.06, 3);
  jalan(2.9);
  expect(kam.z).toBeCloseTo(1.18, 2);
  jalan(3);
  expect(kam.z).toBeCloseTo(1, 2);
});

test('a cinematic takes the camera over, and its zoom does not outlast it', () => {
  const { S, kam, jalan } = pasang({ pos: 50, fase: 'sinema' });
  kam.dekat(1.18, 30);
  // 5 is clipped to 2.2. Ending the cinematic must also drop the 30 s close-up, which would hold
  // that zoom.
  kam.sinema(47, 5);
  expect(kam.x).toBe(46.5);
  jalan(3);
  expect(kam.z).toBeCloseTo(2.2, 2);
  S.fase = 'main';
  kam.sinema();
  jalan(3);
  expect(kam.z).toBeCloseTo(1, 2);
});
