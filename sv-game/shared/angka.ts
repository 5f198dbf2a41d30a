import { jepit, saringReal } from './bersih/saring';

const ribuan = new Intl.NumberFormat('id-ID');

/** No amount has more digits; a longer one would burst every box that shows it. */
const ANGKA_MAKS = 1e15;

/** A whole number with a dot between groups of three digits. */
export const fmtAngka = (n: number): string => ribuan.format(jepit(Math.round(n) || 0, -ANGKA_MAKS, ANGKA_MAKS));

/** Whole seconds as minutes, a colon and two digits. */
export function fmtMenitDetik(detik: number): string {
  const s = Math.max(0, Math.floor(detik) || 0);
  return `${Math.floor(s / 60)}:${String(s % 60).padStart(2, '0')}`;
}

/** A number or a text that holds one; all else, empty texts and booleans too, is NaN. */
export const angkaKetat = (nilai: unknown): number =>
  typeof nilai === 'number' || (typeof nilai === 'string' && nilai.trim() !== '') ? Number(nilai) : Number.NaN;

/** The coins of a gift: whole, and at least one. */
export const jepitKoinGift = (nilai: unknown): number => Math.floor(saringReal(nilai, 1, Number.MAX_SAFE_INTEGER, 1));
