import { expect, it } from 'vitest';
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
    for (let i = 0; i < 30; i++) {
      halaman.maju(0.1);
      beri(`P${i}`, -0.1);
    }
    return kolom.isi[0].isi.filter(({ kelas }) => !kelas.has('pudar')).map(({ teks }) => /KARUNG(\w+)/.exec(teks)?.[1]);
  });
  expect(tampak).toEqual(harapan);
});
