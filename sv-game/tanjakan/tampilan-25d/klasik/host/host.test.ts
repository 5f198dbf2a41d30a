/*
 * Checks the host car against a test stage: which face the pot shows, how the chosen body and its
 * scale set the measures, whether the drawn bumpers meet the computed ones, and when exhaust
 * appears. The cases write straight into the stage's state and the shared `ADEGAN_25`, then read
 * the car's methods.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { VARIAN_HOST } from '../../../hud/ikon';
import { ADEGAN_25, RENDER_25 } from '../../../kanvas';
import { buatPanggungUji, jalankan, lukisUji } from '../bantu-uji';
import { pilihEkspresiKuali } from './kuali';

afterEach(() => vi.unstubAllGlobals());

// Rows with two conditions fix which one wins, such as a result over an empty tank; 11 and 12 lie
// on either side of the strict fuel limit.
test.each([
  [{ fase: 'hasil', hasil: 'menang', bensin: 0 }, 'semangat'],
  [{ fase: 'hasil', hasil: 'kalah', finishT: 1 }, 'pusing'],
  [{ finishT: 1, ditahan: true }, 'semangat'],
  [{ kejutS: 1, bensin: 0 }, 'takut'],
  [{ bensin: 11 }, 'sedih'],
  [{ bensin: 12 }, 'senang'],
])('the pot in a round of %o is %s', async (keadaan, ekspresi) => {
  const { S, G, inti } = await buatPanggungUji({ seni: false });
  expect(pilihEkspresiKuali(Object.assign(S, keadaan), G, inti.adu)).toBe(ekspresi);
});

test('only the van has a polished stand-in; its bumpers move out with its scale, and a jeep keeps its size', async () => {
  const { host } = await buatPanggungUji();
  Object.assign(ADEGAN_25, { hostSkala: 2, mobilPoles: { ...VARIAN_HOST.sport } });
  expect(host.bingkai()).toBe('host.varian-sport');
  // Half of 1.4 · 4.3 is 3.01, so the front lies at 103.01.
  expect(host.depanU()).toBeCloseTo(100 + (1.4 * 4.3) / 2);
  ADEGAN_25.mobil = 'jip';
  expect([host.bingkai(), host.panjang()]).toEqual(['host.varian-jip', 3.9]);
});

test.each(Object.keys(VARIAN_HOST))('the %s is drawn with its bumpers where the rows expect them', async (mobil) => {
  const { host, G } = await buatPanggungUji();
  Object.assign(ADEGAN_25, { mobil, diam: 1 });
  G.perisai = true;
  const kanvas = lukisUji(host.gambar);
  const { x, y } = host.jangkar('bemperBelakang');
  const baris = RENDER_25.proj.keLayar(host.belakangU(), 0, 0);
  expect(Math.hypot(x - baris.x, y - baris.y)).toBeLessThan(3);
  expect([kanvas.isiDari('clip').length, kanvas.bersih()]).toEqual([1, true]);
});

test('the first puff of exhaust comes with the gas, and the next at its pace', async () => {
  const { host, partikel, G } = await buatPanggungUji({ seni: false });
  const langkah = (dt: number) => host.perbarui(dt, partikel);
  // A second without gas lets the pause since the last puff run out beforehand.
  jalankan(langkah, 1);
  G.st.gas = true;
  jalankan(langkah, 0.01);
  expect(partikel.jumlah()).toBe(1);
  jalankan(langkah, 0.5);
  // Half a second holds three more gaps of just over 0.14 s, but not a fourth.
  expect(partikel.jumlah()).toBe(4);
});
