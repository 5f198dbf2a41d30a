/*
 * Checks which action cards stay, and for how long, when gifts crowd a column that holds three.
 * Some tests feed `buatKolomKartu` directly, on an imitated page whose clock moves only by `maju`;
 * `tontonKartu` runs the game's core too, so that its timing around a result counts. A card is
 * seen as long as it lacks the class `pudar`.
 */
import { expect, it } from 'vitest';
import { bukaBendungan } from '../../../../uji/inti-sungai';
import { buatHalamanSungai, El } from '../../../../uji/momen/sungai';
import { buatKolomKartu } from './kartu';

it.each([
  ['a big gift’s card stays in a storm of small ones', -14, ['P29', 'P28', 'Ani']],
  ['among small ones the latest show', -0.2, ['P29', 'P28', 'P27']],
])('%s', (_, air, harapan) => {
  const halaman = buatHalamanSungai();
  const kolom = new El();
  const tampak = halaman.di(() => {
    const toast = buatKolomKartu(kolom as never, 'jaga');
    const beri = (nama: string, air: number) => toast({ tim: 'jaga', judul: 'Karung', nama, n: 1, air, tingkat: 1 });
    beri('Ani', air);
    // Thirty gifts take 3 s, less than the 3.4 s a card lives, so only the limit can remove Ani.
    // Her 14 m outdo the 0.3 m of three small cards; 0.2 m do not.
    for (let i = 0; i < 30; i++) {
      halaman.maju(0.1);
      beri(`P${i}`, -0.1);
    }
    return kolom.isi[0].isi.filter(({ kelas }) => !kelas.has('pudar')).map(({ teks }) => /KARUNG(\w+)/.exec(teks)?.[1]);
  });
  expect(tampak).toEqual(harapan);
});

it('a big gift’s card goes after small ones, until it has been read', () => {
  const halaman = buatHalamanSungai();
  const kolom = new El();
  halaman.di(() => {
    const toast = buatKolomKartu(kolom as never, 'jaga');
    const beri = (nama: string, tingkat: number) =>
      toast({ tim: 'jaga', judul: '', nama, n: 1, air: -tingkat, tingkat });
    // No time passes here, so at the fourth card Ani and Budi are still unread and Cici has to go.
    for (const [nama, tingkat] of [
      ['Ani', 5],
      ['Budi', 5],
      ['Cici', 1],
      ['Dedi', 1],
    ] as const)
      beri(nama, tingkat);
  });
  expect(kolom.isi[0].isi.filter(({ kelas }) => !kelas.has('pudar')).map(({ teks }) => teks.slice(0, 4))).toEqual([
    'Dedi',
    'Budi',
    'Ani ',
  ]);
});

/** Plays the dam with its guards' cards, and answers which of them the viewers see, and for how many seconds. */
function tontonKartu(detik: number, pemberian: readonly (readonly [saat: number, nama: string])[]) {
  const halaman = buatHalamanSungai();
  const kolom = new El();
  const tampak = new Map<El, number>();
  halaman.di(() => {
    const { bus, inti } = bukaBendungan({ durasi: 30 }, { toast: buatKolomKartu(kolom as never, 'jaga') });
    for (let i = 0; i < 10 * detik; i++) {
      // Rounding matters as times such as 5 + 0.2 * i are not exact in floating point.
      for (const [saat, nama] of pemberian) if (Math.round(10 * saat) === i) bus.ingest('heli', 1, nama);
      for (let k = 0; k < 6; k++) inti.step(1 / 60);
      halaman.maju(0.1);
      if (inti.S.fase === 'hasil') continue;
      // Keyed by element, not by name, so a viewer shown twice gives two entries. Ticks during the
      // result were skipped above.
      for (const el of kolom.isi[0].isi) if (!el.kelas.has('pudar')) tampak.set(el, (tampak.get(el) ?? 0) + 0.1);
    }
  });
  return [...tampak].map(([{ teks }, lama]) => [teks.replace('HELIKOPTER BETON', ''), lama] as const);
}

// The season ends after 31.6 s, and its result after 9 s more.
it.each([
  ['as a result comes', [[31.7, 'Ani']]],
  ['as it goes', [[40.5, 'Ani']]],
  ['one after the other while it shows', ['Ani', 'Budi', 'Cici', 'Dedi', 'Eka'].map((nama, i) => [34 + i, nama])],
  ['while many friends do', [...'ABCDEFGH'].map((nama, i) => [5 + 0.2 * i, nama])],
] as const)('who gives much %s has one card that can be read', (_, pemberian) => {
  const kartu = tontonKartu(50, pemberian as never);
  expect(kartu.map(([teks]) => teks).sort()).toEqual(pemberian.map(([, nama]) => `${nama} ×1 · air turun 3,9 m`));
  expect(Math.min(...kartu.map(([, lama]) => lama))).toBeGreaterThan(1.9);
});

it('who gives much just before a result is named after it again, and who has been read is not', () => {
  const kartu = tontonKartu(50, [
    [29, 'Ani'],
    [31.2, 'Budi'],
  ]);
  // Budi is seen for about 0.4 s before the season ends and so comes again; Ani had 2.6 s, more
  // than the 1.9 s for reading.
  expect(kartu.map(([teks]) => teks.slice(0, 4))).toEqual(['Ani ', 'Budi', 'Budi']);
});

it('four who give much in one instant are all named', () => {
  const kartu = tontonKartu(
    9,
    ['Ani', 'Budi', 'Cici', 'Dedi'].map((nama) => [5, nama]),
  );
  // The three who share a card add up: 3 × 3.9 = 11.7 m.
  expect(kartu.map(([teks]) => teks)).toEqual(['Dedi ×1 · air turun 3,9 m', 'Ani, Budi, Cici ×3 · air turun 11,7 m']);
});
