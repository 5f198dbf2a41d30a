/** The save state, as a page's status line says it. */
export const teksSimpan = (simpan: string, gagal = 'Gagal tersimpan'): string =>
  simpan === 'menyimpan' ? 'Menyimpan…' : simpan === 'gagal' ? gagal : 'Tersimpan otomatis';
