import { fmtAngka } from '../../shared/angka';
import { ambilMilik } from '../../shared/bersih/saring';
import { AKSI_PENTOLDAKI, KOIN_TINGKAT_PENTOLDAKI } from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';

export const TEKS_RAKSASA_PENTOLDAKI = { maju: 'BAKSO RAKSASA!', mundur: 'RAJA OYEN RAKSASA!' } as const;
export const TEKS_TERANCAM_PENTOLDAKI = { maju: 'GERBANG TERANCAM!', mundur: 'GEROBAK TERANCAM NYEBUR!' } as const;

/** By tier, in HUD units. */
export const UKURAN_STIKER_PENTOLDAKI: readonly number[] = [12, 13.5, 15.5, 18, 20];

export const teksGiftBesarPentoldaki = (kind: string, tim: Tim): string =>
  ambilMilik(AKSI_PENTOLDAKI, kind)?.tingkat === KOIN_TINGKAT_PENTOLDAKI.length
    ? TEKS_RAKSASA_PENTOLDAKI[tim]
    : 'GIFT BESAR!';

/** The class that sets a long name smaller. An emoji counts as one character. */
export function kelasPanjangNama(nama: string, sedang = 9, panjang = 13, terpanjang = 18): string {
  const huruf = [...nama].length;
  if (huruf > terpanjang) return 'p3';
  if (huruf > panjang) return 'p2';
  return huruf > sedang ? 'p1' : '';
}

export const fmtHpPentoldaki = (hp: number): string => fmtAngka(Math.max(0, Math.ceil(hp)));

const desimal = new Intl.NumberFormat('id-ID', { maximumFractionDigits: 1 });

/** A count badge. The decimal is cut, so that it never claims more than was sent. */
export function fmtKaliPentoldaki(n: number): string {
  if (n <= 9999) return `×${fmtAngka(n)}`;
  if (n < 1_000_000) return `×${desimal.format(Math.floor(n / 100) / 10)}rb`;
  return `×${desimal.format(Math.floor(n / 100_000) / 10)}jt`;
}
