/*
 * Checks the spotlight queue by adding cards and advancing its clock by hand, so that no test
 * waits for real time. Cards go in through `tambahSorot`, and `langkahSorot` moves them from
 * waiting to shown. The tests then read the shown list, which has its oldest card first.
 */
import { expect, test } from 'vitest';
import { buatAntreSorot, langkahSorot, tambahSorot } from './antre-sorot';

/**
 * Equal metres by default, so only order decides between cards unless a test sets its own.
 */
const kartu = (nama: string) => ({ km: 'ojol', tim: 'maju' as const, nama, av: '', n: 1, meter: 10, besar: false });

test('of nine gifts at once the last takes the place of those that found no room, and cards change once they could be read', () => {
  const antre = buatAntreSorot();
  const setelah = (dt: number) => {
    langkahSorot(antre, dt);
    return antre.aktif.map(({ nama }) => nama).join('');
  };
  for (const nama of 'abcdefghi') tambahSorot(antre, kartu(nama));
  // Six cards may wait, so g, h and i each push out the last one of equal size, and a to e and i
  // remain. At 2 s the card a gives way to c; each step changes one card of a full stack at most.
  expect([0, 1.9, 0.1, 0, 0, 2, 0].map(setelah)).toEqual(['ab', 'ab', 'bc', 'cd', 'cd', 'de', 'ei']);
});

test('a flood of small gifts does not take the card of a big one, which comes next', () => {
  const antre = buatAntreSorot();
  for (const nama of 'abcdefgh') tambahSorot(antre, kartu(nama));
  langkahSorot(antre, 0);
  tambahSorot(antre, { ...kartu('S'), meter: 990 });
  for (const nama of 'ijklmn') tambahSorot(antre, kartu(nama));
  langkahSorot(antre, 2);
  // Card a has been shown for 2 s and leaves. S waits at the front because of its 990 metres.
  expect(antre.aktif.map(({ nama }) => nama)).toEqual(['b', 'S']);
});

test('on a wide screen each team has a stack of its own', () => {
  const antre = buatAntreSorot();
  tambahSorot(antre, kartu('a'));
  tambahSorot(antre, { ...kartu('b'), tim: 'mundur' });
  langkahSorot(antre, 0, true);
  // Each card is the newest of its own team, and a first layout goes straight to its place.
  expect(antre.aktif.map(({ pos }) => pos)).toEqual([0, 0]);
});

test('a repeated gift adds to its card and keeps it, but not for ever', () => {
  const antre = buatAntreSorot();
  tambahSorot(antre, kartu('a'));
  langkahSorot(antre, 0);
  const [pertama] = antre.aktif;
  let detik = 0;
  for (; antre.aktif[0] === pertama && detik < 20; detik++) {
    tambahSorot(antre, kartu('a'));
    langkahSorot(antre, 1);
  }
  // Merges set the time shown back to 0.82 s only while the card is younger than 7 s. The eighth
  // gift still adds its metres, but the card then passes its 2.72 s and goes.
  expect(detik).toBe(8);
  expect(pertama).toMatchObject({ n: 9, meter: 90 });
});
