const ribuan = new Intl.NumberFormat('id-ID');

/** A whole number with a dot between groups of three digits. */
export const fmtAngka = (n: number): string => ribuan.format(Math.round(n) || 0);

/** Whole seconds as minutes, a colon and two digits. */
export function fmtMenitDetik(detik: number): string {
  const s = Math.max(0, Math.floor(detik) || 0);
  return `${Math.floor(s / 60)}:${String(s % 60).padStart(2, '0')}`;
}
