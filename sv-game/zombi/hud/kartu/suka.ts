import type { PerTim } from '../../inti/tipe';
import type { Lingkungan } from './bagian';
import type { Kolom } from './kolom';
import type { IsiSuka } from './permintaan';

const CATATAN_MAKS = 600;
/** Seconds between two cards of one viewer, and for which banked likes are kept after the last one. */
const JARAK_KARTU = 10;
const UMUR_TABUNGAN = 30;

/** One viewer's likes, follows or shares for a team; `n` is the count that waits for a card. */
interface CatatanSukaZombi extends IsiSuka {
  /** The clock at its last card and at its last like. */
  terakhir: number;
  akhirSuka: number;
}

/** Keeps a viewer who taps all the time from holding the column: between two cards the likes are banked. */
export function buatBukuSuka(kolom: PerTim<Kolom>, lingkungan: Lingkungan) {
  const buku = new Map<string, CatatanSukaZombi>();

  function buangTertua() {
    for (const [kunci, catatan] of buku) {
      if (!kolom[catatan.tim].adaSuka(catatan)) return void buku.delete(kunci);
    }
  }

  function catatanDari(isi: IsiSuka): CatatanSukaZombi {
    const kunci = `${isi.tim}|${isi.jenis}|${isi.nama}`;
    let catatan = buku.get(kunci);
    if (!catatan) {
      if (buku.size >= CATATAN_MAKS) buangTertua();
      catatan = { ...isi, n: 0, terakhir: -99, akhirSuka: 0 };
      buku.set(kunci, catatan);
    }
    return catatan;
  }

  function cairkan(catatan: CatatanSukaZombi) {
    if (lingkungan.jam - catatan.terakhir < JARAK_KARTU || !kolom[catatan.tim].tampilSuka(catatan)) return;
    catatan.n = 0;
    catatan.terakhir = lingkungan.jam;
  }

  return {
    catat(isi: IsiSuka) {
      const catatan = catatanDari(isi);
      catatan.av = isi.av || catatan.av;
      catatan.akhirSuka = lingkungan.jam;
      if (kolom[isi.tim].gabungSuka(isi)) return;
      catatan.n += isi.n;
      catatan.ditunda = isi.ditunda;
      cairkan(catatan);
      // A card that comes later from the bank tells of likes that have long run.
      catatan.ditunda = false;
    },
    sapu() {
      for (const catatan of buku.values()) {
        if (lingkungan.jam - catatan.akhirSuka > UMUR_TABUNGAN) catatan.n = 0;
        if (catatan.n > 0) cairkan(catatan);
      }
    },
  };
}
