import { expect, it } from 'vitest';
import { buatHalamanSungai, El } from '../../../../uji/momen/sungai';
import { buatKolomKartu } from './kartu';

it('keeps a big gift’s card in a storm of small ones, of which the latest shows', () => {
  const halaman = buatHalamanSungai();
  const kolom = new El();
  const tampak = halaman.di(() => {
    const toast = buatKolomKartu(kolom as never, 'jaga');
    const beri = (nama: string, air: number) => toast({ tim: 'jaga', judul: 'Karung', nama, n: 1, air, tingkat: 1 });
    beri('Ani', -14);
    for (let i = 0; i < 30; i++) {
      halaman.maju(0.1);
      beri(`P${i}`, -0.1);
    }
    return kolom.isi[0].isi.filter(({ kelas }) => !kelas.has('pudar')).map(({ teks }) => /KARUNG(\w+)/.exec(teks)?.[1]);
  });
  expect(tampak).toEqual(['P29', 'P28', 'Ani']);
});
