import type { Peta } from '../../runtime/keadaan/jepit';
import { bandingNama, namaUji } from '../../shared/aturan/penonton';
import type { HasilRondeTangga, Peringkat, Sumbangan } from './tipe';

const TERATAS_MAKS = 5;

const banding = (a: Peringkat, b: Peringkat) => b.koin - a.koin || b.tangga - a.tangga || bandingNama(a.nama, b.nama);

/** A sender's sums only grow, so he alone can change the order when he gives. */
function naikkan(daftar: Peringkat[], nama: string, { koin, tangga }: Sumbangan) {
  const baris = { nama, koin, tangga };
  if (namaUji(nama) || (daftar.length === TERATAS_MAKS && banding(baris, daftar[TERATAS_MAKS - 1]) > 0)) return;
  const tempat = daftar.findIndex((satu) => satu.nama === nama);
  daftar[tempat < 0 ? Math.min(daftar.length, TERATAS_MAKS - 1) : tempat] = baris;
  daftar.sort(banding);
}

export interface PapanTeratas {
  ambil(top: Peta<Sumbangan>): readonly Peringkat[];
  /** A sender's entry has grown. */
  catat(top: Peta<Sumbangan>, nama: string): void;
}

/** Keeps the best senders of a map in order, without ever sorting its thousands. */
export function buatPapanTeratas(): PapanTeratas {
  const papan = new WeakMap<Peta<Sumbangan>, Peringkat[]>();
  return {
    ambil(top) {
      let daftar = papan.get(top);
      if (daftar) return daftar;
      daftar = [];
      for (const nama in top) naikkan(daftar, nama, top[nama]);
      papan.set(top, daftar);
      return daftar;
    },
    catat(top, nama) {
      const daftar = papan.get(top);
      if (daftar) naikkan(daftar, nama, top[nama]);
    },
  };
}

/** The sender of the most steps. */
export function cariMvp(top: Peta<Sumbangan>): HasilRondeTangga['mvp']['maju'] {
  let terbaik: string | null = null;
  for (const nama in top) {
    if (namaUji(nama)) continue;
    if (terbaik === null || (top[terbaik].tangga - top[nama].tangga || bandingNama(nama, terbaik)) < 0) terbaik = nama;
  }
  return terbaik === null ? null : { nama: terbaik, m: Math.round(top[terbaik].tangga) };
}
