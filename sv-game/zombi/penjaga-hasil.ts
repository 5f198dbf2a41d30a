import type { Halaman } from '../runtime/halaman';
import { bacaRekam, type Penyimpanan, tulisTeks } from '../runtime/penyimpanan';
import { ID_ZOMBI, type PesanHasilZombi } from '../shared/zombi';

const KUNCI = `sv.hasil.${ID_ZOMBI}`;

export interface PelaporHasil extends Pick<Halaman, 'kirimHasil'> {
  readonly link: { keadaan(): { sesi: string } } | null;
  readonly pulihan: object | null;
}

/**
 * Gives what reports a round's result. A snapshot may be older than the last result: a page restored from it plays
 * that round's end again, and must not report it a second time.
 */
export const buatPenjagaHasil =
  (halaman: PelaporHasil, penyimpanan: Penyimpanan | null) => (pesan: PesanHasilZombi) => {
    const { ronde } = pesan;
    const sesi = halaman.link?.keadaan().sesi;
    if (sesi) {
      const terakhir = bacaRekam(penyimpanan, KUNCI);
      if (halaman.pulihan && terakhir?.sesi === sesi && terakhir.ronde === ronde) return;
      tulisTeks(penyimpanan, KUNCI, JSON.stringify({ sesi, ronde }));
    }
    halaman.kirimHasil(pesan);
  };
