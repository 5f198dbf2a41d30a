import { expect, it } from 'vitest';
import { buatIramaPacu } from './irama';
import { BATAS_REGU_PACU, buatReguPendukung } from './regu';
import { buatAntreanSinema, type EntriSinema, type EntriTayang } from './sinema';

it.each([
  ['sedang', 0.05, ['kiri', 'kiri'], ['sempurna', 'meleset']],
  ['sedang', 0.1, ['kiri'], ['pas']],
  ['sedang', 0.05, ['kanan'], ['meleset']],
  ['sulit', 0.1, [], ['meleset']],
  ['mudah', 0.2, ['lain', 'lain'], ['pas']],
] as const)('on %s, %f s after the beat, judges %j', (kesulitan, detik, tombol, harapan) => {
  const nilai: string[] = [];
  const irama = buatIramaPacu({ onNilai: (satu) => nilai.push(satu) });
  irama.atur({ kesulitan });
  irama.mulai();
  irama.step(detik);
  for (const satu of tombol) irama.tekan(satu);
  expect(nilai).toEqual(harapan);
});

it('judges a stroke by when it was made, not by the last step before it', () => {
  const nilai: string[] = [];
  const irama = buatIramaPacu({ onNilai: (satu) => nilai.push(satu) });
  irama.mulai();
  irama.tekan('kiri');
  irama.step(irama.periode() - 0.2);
  irama.tekan('kanan', 0.2);
  expect(nilai).toEqual(['sempurna', 'sempurna']);
});

it('seats supporters by their coins and drops the latest of the poorest', () => {
  const regu = buatReguPendukung({ tim: ['a'] });
  for (let i = 0; i < BATAS_REGU_PACU; i++) regu.tambah('a', `p${i}`, i === 7 ? 5 : 0);
  regu.tambah('a', 'baru', 1);
  expect(regu.kursi('a', 3).map(({ nama }) => nama)).toEqual(['p7', 'baru', 'p0']);
  expect([regu.jumlah('a'), regu.orang('a', `p${BATAS_REGU_PACU - 1}`)]).toEqual([BATAS_REGU_PACU, null]);
});

it('tells the metres of all that a scene shows', () => {
  const tayang: string[] = [];
  const catat = ({ kind, n, meter }: EntriTayang) => void tayang.push(`${kind} ×${n} ${meter} m`);
  const sinema = buatAntreanSinema({ onTambah: catat, onSelesai: catat });
  const antre = (kind: string) => sinema.antre({ jenis: 'puncak', kind, tim: 'kiri', meter: 300 });
  antre('bono');
  sinema.update(0);
  for (const kind of ['bono', 'naga', 'naga']) antre(kind);
  while (sinema.sibuk) sinema.update(0.1);
  expect(tayang).toEqual(['bono ×2 600 m', 'bono ×2 600 m', 'naga ×2 600 m']);
});

it('merges cinematic entries, makes room for a peak, and shows a second peak too soon as a splash', () => {
  const tayang: string[] = [];
  const sinema = buatAntreanSinema({ onSelesai: (e) => tayang.push(`${e.kind} ${e.jenis} ×${e.n} ${e.lama}`) });
  const antre = (jenis: EntriSinema['jenis'], ...kinds: string[]) => {
    for (const kind of kinds) sinema.antre({ jenis, kind, tim: 'kiri' });
  };
  antre('splash', 'a');
  sinema.update(0);
  antre('splash', 'a', 'a', 'a', 'b', 'c', 'c', 'd');
  antre('kamera', 'salip');
  antre('puncak', 'p', 'q');
  antre('splash', 'e');
  while (sinema.sibuk) sinema.update(0.1);
  expect(tayang).toEqual([
    'a splash ×4 3.9',
    'c splash ×2 2.4',
    'd splash ×1 2.4',
    'p puncak ×1 4.6',
    'q splash ×1 2.4',
  ]);
});

it.each(['puncak', 'splash'] as const)('names who gave the most of a %s that others join', (jenis) => {
  const tayang: string[] = [];
  const sinema = buatAntreanSinema({ onSelesai: ({ nama, n, meter }) => tayang.push(`${nama} ×${n} ${meter} m`) });
  const antre = (kind: string, nama: string, n: number) =>
    sinema.antre({ jenis, kind, tim: 'kiri', nama, n, meter: 300 * n });
  antre('bono', 'Budi', 1);
  sinema.update(0);
  for (const kind of ['bono', 'naga']) {
    antre(kind, 'Ani', 1);
    antre(kind, 'Sultan', 449);
    antre(kind, 'Cici', 2);
  }
  while (sinema.sibuk) sinema.update(0.1);
  expect(tayang).toEqual(['Sultan ×453 135900 m', 'Sultan ×452 135600 m']);
});

it('gives who comes too late for his name to be read a moment of his own', () => {
  const tayang: string[] = [];
  const sinema = buatAntreanSinema({ onSelesai: ({ nama, n, jenis }) => tayang.push(`${nama} ×${n} ${jenis}`) });
  const antre = (nama: string, n: number) => sinema.antre({ jenis: 'puncak', kind: 'bono', tim: 'kiri', nama, n });
  antre('Budi', 1);
  sinema.update(0);
  sinema.update(4);
  antre('Sultan', 449);
  antre('Ani', 1);
  while (sinema.sibuk) sinema.update(0.1);
  expect(tayang).toEqual(['Budi ×2 puncak', 'Sultan ×449 splash']);
});
