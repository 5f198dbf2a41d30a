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
    for (let i = 0; i < 30; i++) {
      halaman.maju(0.1);
      beri(`P${i}`, -0.1);
    }
    return kolom.isi[0].isi.filter(({ kelas }) => !kelas.has('pudar')).map(({ teks }) => /KARUNG(\w+)/.exec(teks)?.[1]);
  });
  expect(tampak).toEqual(harapan);
});

it('counts a big gift once that comes just before a result ends', () => {
  const halaman = buatHalamanSungai();
  const kolom = new El();
  halaman.di(() => {
    const { bus, inti } = bukaBendungan(
      { durasi: 30, jedaHasil: 3 },
      { toast: buatKolomKartu(kolom as never, 'jaga') },
    );
    function main(detik: number) {
      for (let i = 0; i < 60 * detik; i++) inti.step(1 / 60);
      halaman.maju(detik);
    }
    main(33.5);
    bus.ingest('kapalSedot', 1, 'Ani');
    main(1.5);
  });
  expect(kolom.teks).toBe('KAPAL PENYEDOT RAKSASAAni ×1 · air turun 14 m');
});
