/*
 * Runs a scene's clock at 60 frames a second with a stub scene that records how far its exit has
 * come. The push is ended by emptying the game's list once the clock reaches the wanted time, and
 * the loop stops when the actor reports its end.
 */
import { Group } from 'three';
import { expect, test } from 'vitest';
import { siapkan } from '../../inti/bantu-uji';
import type { OpsiAksiZombi } from '../tipe';
import { buatAktorKebun, menjelang } from './aktor';

const OPSI: OpsiAksiZombi = { n: 1, nama: '', av: '', tingkat: 3, khusus: false, ditunda: false };

/** Plays a scene of 3.8 s whose exit takes 1.1 s, while its push runs for so long. */
function mainkan(lamaDorong: number, ditunda = false) {
  const { S, kirim } = siapkan();
  kirim('durian');
  const keluar: { t: number; bagian: number }[] = [];
  const aktor = buatAktorKebun(
    { S },
    'durian',
    new Group(),
    { ekor: 1.1, mulai() {}, update: (_, j) => keluar.push({ t: j.t, bagian: menjelang(j, 1.1, 0) }) },
    ditunda,
  );
  aktor.mulai(OPSI);
  do if (aktor.j.t >= lamaDorong) S.dorong.length = 0;
  while (aktor.update(1 / 60, 0));
  return { lama: aktor.j.t, keluar };
}

// The base is 3.8 s. A push of 5 s ends the scene half a second after it, with the 1.1 s exit
// squeezed into that time; an endless one meets the cap of twice the base, 7.6 s.
test.each([
  { dorong: 1, lama: 3.8, mulaiKeluar: 2.7 },
  { dorong: 5, lama: 5.5, mulaiKeluar: 5 },
  { dorong: 99, lama: 7.6, mulaiKeluar: 6.5 },
])('a push of $dorong s keeps the scene for $lama s, whole until its exit', ({ dorong, lama, mulaiKeluar }) => {
  const hasil = mainkan(dorong);
  expect(hasil.lama).toBeCloseTo(lama, 1);
  expect(hasil.keluar.find(({ bagian }) => bagian > 1e-6)?.t).toBeCloseTo(mulaiKeluar, 1);
  // The exit must not jump: squeezed into half a second it has about 30 frames, some 0.033 each.
  const langkah = hasil.keluar.slice(1).map(({ bagian }, i) => bagian - hasil.keluar[i].bagian);
  expect(Math.max(...langkah)).toBeLessThan(0.05);
  expect(hasil.keluar.at(-1)?.bagian).toBeGreaterThan(0.95);
});

test('no push holds a deferred prop', () => {
  expect(mainkan(99, true).lama).toBeCloseTo(3, 1);
});
