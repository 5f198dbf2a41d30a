import { keadaanTangga as S } from '../keadaan';
import type { BannerTangga } from '../tipe-visual';

const HAMPIR_HABIS = 0.3;

function bertahan(lama: BannerTangga, baru: BannerTangga['jenis']): boolean {
  if (lama.jenis === 'kecil' || lama.t > lama.dur - HAMPIR_HABIS) return true;
  return baru === 'stempel' && lama.jenis === 'besar';
}

/** A big banner or a stamp takes the place of those before it, but a stamp lands on top of a big one. */
export function tambahBanner(teks: string, sub: string, warna: string, detik: number, jenis: BannerTangga['jenis']) {
  if (jenis !== 'kecil') S.banner = S.banner.filter((lama) => bertahan(lama, jenis));
  S.banner.push({ teks, sub, w: warna, t: 0, dur: detik, jenis });
}
