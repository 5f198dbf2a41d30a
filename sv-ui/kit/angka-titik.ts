// Whole numbers with thousands dots, and where the caret stands among their digits.

const DIGIT_MAKS = 12;

export const beriTitik = (digit: string): string => digit.replace(/\B(?=(\d{3})+$)/g, '.');

export interface KetikanAngka {
  digit: string;
  /** How many digits stand before the caret. */
  kursor: number;
}

/** What typing made of the field: its digits without leading zeros, and the caret among them. */
export function bacaKetikan(teks: string, kursor: number): KetikanAngka {
  const semua = teks.replace(/\D/g, '');
  const tanpaNol = semua.replace(/^0+(?=\d)/, '');
  const digit = tanpaNol.slice(0, DIGIT_MAKS);
  const sebelum = teks.slice(0, kursor).replace(/\D/g, '').length - (semua.length - tanpaNol.length);
  return { digit, kursor: Math.min(digit.length, Math.max(0, sebelum)) };
}

/** The position in a dotted text behind its first `digit` digits. */
export function posisiKursor(teks: string, digit: number): number {
  let posisi = 0;
  for (let dilewati = 0; dilewati < digit && posisi < teks.length; posisi++) if (teks[posisi] !== '.') dilewati++;
  return posisi;
}
