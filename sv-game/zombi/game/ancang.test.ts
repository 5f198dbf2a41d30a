/*
 * Checks the shown position against the true one while a gift's pause runs and after it. The game
 * steps first and the run-up second, as `buatAncang` reads the state that the game has just
 * written.
 */
import { expect, it } from 'vitest';
import { siapkan } from '../inti/bantu-uji';
import { buatAncang } from './ancang';

/** Sends a gift to the zombie at the door, and gives where he is seen at each step until both places are one. */
function lihat(kind: string) {
  const { S, langkah, kirim } = siapkan();
  const ancang = buatAncang(S);
  const tempat: number[] = [];
  S.pos = 900;
  kirim(kind);
  do {
    langkah();
    ancang.langkah(1 / 60);
    tempat.push(ancang.S.pos);
  } while (S.jeda > 0 || ancang.S.pos !== S.pos);
  return tempat;
}

it('at the door a big action plays on the open road, and the zombie then runs back to the door', () => {
  const tempat = lihat('bus');
  // 400 steps of 1/60 s, about 6.7 s, all at 900 - 45 = 855.
  expect(tempat.slice(0, 400)).toEqual(Array(400).fill(855));
  expect(tempat.length).toBeLessThan(60 * 7.6);
  expect(tempat.at(-1)).toBe(900);
});

it('pushed away from the door, he never leaps towards it', () => {
  const tempat = lihat('padi');
  expect(tempat.every((pos, i) => i === 0 || pos <= tempat[i - 1])).toBe(true);
  expect(tempat.at(-1)).toBeLessThan(855);
});

it('a new round in mid-pause begins at the start', () => {
  const { inti, S, langkah, kirim } = siapkan();
  const ancang = buatAncang(S);
  S.pos = 900;
  kirim('bus');
  langkah();
  ancang.langkah(1 / 60);
  inti.rondeBaru();
  // The run-up of 45 m is still held here, as no step has followed; the clamp at 0 hides it.
  expect(ancang.S.pos).toBe(0);
});
