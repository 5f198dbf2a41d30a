/*
 * Checks which round results a guard lets through when a page is built again over the same
 * storage, for which a map stands in.
 */
import { expect, test } from 'vitest';
import type { PesanHasilZombi } from '../shared/zombi';
import { buatPenjagaHasil } from './penjaga-hasil';

const hasil = (ronde: number): PesanHasilZombi => ({
  t: 'tn_hasil',
  hasil: 'menang',
  ronde,
  win: 1,
  mvp: { maju: null, mundur: null },
  podiumTim: { maju: [], mundur: [] },
});

test.each([
  { nama: 'a restored page holds back the round that was reported', dipulihkan: true, sesi: 'a', terkirim: [4] },
  { nama: 'a fresh page reports it', dipulihkan: false, sesi: 'a', terkirim: [3, 4] },
  { nama: 'so does a restored page in another live', dipulihkan: true, sesi: 'b', terkirim: [3, 4] },
])('$nama', ({ dipulihkan, sesi, terkirim }) => {
  const isi = new Map<string, string>();
  const penyimpanan = {
    getItem: (kunci: string) => isi.get(kunci) ?? null,
    setItem: isi.set.bind(isi),
    removeItem() {},
  };
  // Each call builds a new guard, as a new page would, while `isi` outlives it. A `pulihan` other
  // than null marks the page as restored.
  function lapor(live: string, pulihan: object | null, ronde: number[]) {
    const keluar: object[] = [];
    const kirim = buatPenjagaHasil(
      { link: { keadaan: () => ({ sesi: live }) }, pulihan, kirimHasil: (pesan) => keluar.push(pesan) },
      penyimpanan,
    );
    for (const satu of ronde) kirim(hasil(satu));
    return keluar;
  }
  // Round 3 is reported once in session 'a' first; what this leaves in storage makes the restored
  // page hold 3 back and send only 4.
  lapor('a', null, [3]);
  expect(lapor(sesi, dipulihkan ? {} : null, [3, 4])).toEqual(terkirim.map(hasil));
});
