function sel(nilai: unknown): string {
  if (nilai === null || nilai === undefined) return '';
  const teks = typeof nilai === 'object' ? JSON.stringify(nilai) : String(nilai);
  return /[",;\r\n]/.test(teks) ? `"${teks.replaceAll('"', '""')}"` : teks;
}

/** The rows as CSV; the header has every key that occurs in them. */
export function keCsv(baris: readonly object[]): string {
  const kepala = [...new Set(baris.flatMap((satu) => Object.keys(satu)))];
  const isi = baris.map((satu) => kepala.map((kunci) => sel((satu as Record<string, unknown>)[kunci])).join(','));
  return [kepala.map(sel).join(','), ...isi].join('\n');
}
