// Whole numbers with thousands dots, and where the caret stands among their characters.

const PANJANG_MAKS = 12;

export const beriTitik = (isi: string): string => isi.replace(/\B(?=(\d{3})+(?!\d))/g, '.');

export interface KetikanAngka {
  /** Digits, with a comma while decimals are typed. */
  isi: string;
  /** How many of its characters stand before the caret. */
  kursor: number;
}

const saring = (teks: string): string => teks.replace(/[^\d,]/g, '');

/**
 * What typing made of the field, without dots and leading zeros. "2,5" keeps its comma, or it would become 25; before
 * three digits a comma parts thousands.
 */
export function bacaKetikan(teks: string, kursor: number): KetikanAngka {
  const semua = saring(teks);
  const bersih = semua.replace(/,(?!\d{0,2}$)/g, '').replace(/^0+(?=\d)/, '');
  const isi = bersih.slice(0, PANJANG_MAKS);
  const sebelum = saring(teks.slice(0, kursor)).length - (semua.length - bersih.length);
  return { isi, kursor: Math.min(isi.length, Math.max(0, sebelum)) };
}

/** The position in a dotted text behind its first `jumlah` other characters. */
export function posisiKursor(teks: string, jumlah: number): number {
  let posisi = 0;
  for (let dilewati = 0; dilewati < jumlah && posisi < teks.length; posisi++) if (teks[posisi] !== '.') dilewati++;
  return posisi;
}
