import { expect, it } from 'vitest';
import { buatIramaPacu } from './irama';
import { BATAS_REGU_PACU, buatReguPendukung } from './regu';
import { buatAntreanSinema, type EntriSinema } from './sinema';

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

it('seats supporters by their coins and drops the latest of the poorest', () => {
  const regu = buatReguPendukung({ tim: ['a'] });
  for (let i = 0; i < BATAS_REGU_PACU; i++) regu.tambah('a', `p${i}`, i === 7 ? 5 : 0);
  regu.tambah('a', 'baru', 1);
  expect(regu.kursi('a', 3).map(({ nama }) => nama)).toEqual(['p7', 'baru', 'p0']);
  expect([regu.jumlah('a'), regu.orang('a', `p${BATAS_REGU_PACU - 1}`)]).toEqual([BATAS_REGU_PACU, null]);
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
