import type { PeristiwaGift } from '../inti';
import type { KartuDuaKubu } from './tipe';

/** A card takes more of its gift until so long after the last. */
const GABUNG_KARTU_DUAKUBU = 1.5;
/** It is then no older than this, and does not slide in again. */
const UMUR_SETELAH_GABUNG = 0.6;

const NAMA_GRATIS = { follow: 'Follow', share: 'Share' };

/** Counts a gift on a card that is there; false when it needs its own. */
export function gabungKartu(daftar: KartuDuaKubu[], gift: PeristiwaGift, now: number, jeda: number): boolean {
  const kartu = daftar.findLast(
    ({ nama, tingkat, gratis, tAkhir }) =>
      nama === gift.nama && tingkat === gift.tingkat && gratis === gift.gratis && now - tAkhir <= GABUNG_KARTU_DUAKUBU,
  );
  if (kartu) {
    kartu.n += gift.n;
    kartu.meter += gift.meter;
    kartu.tAkhir = now;
    kartu.t0 = Math.max(kartu.t0, now - UMUR_SETELAH_GABUNG);
    kartu.pop = 1;
    kartu.foto = gift.foto || kartu.foto;
    return true;
  }
  const terbaru = daftar.at(-1);
  if (!terbaru || now - terbaru.lahir >= jeda) return false;
  terbaru.lain++;
  terbaru.pop = 1;
  return true;
}

export function kartuBaru(gift: PeristiwaGift, label: string, now: number): KartuDuaKubu {
  const { tim, nama, foto, tingkat, n, meter, gratis } = gift;
  const kartu = { tim, nama, foto, tingkat, n, meter, aksi: label, lain: 0, t0: now, tAkhir: now, lahir: now, pop: 0 };
  return gratis ? { ...kartu, gratis, aksi: `${NAMA_GRATIS[gratis]} · ${label}` } : kartu;
}
