// Web storage can be missing, full or forbidden; settings then live for this page only.

/** Settings of this device: JSON in the browser's local storage under "sv_" and the name. */
export const simpananLokal = {
  get<T>(nama: string, bawaan: T): T {
    try {
      const teks = localStorage.getItem(`sv_${nama}`);
      return teks ? (JSON.parse(teks) as T) : bawaan;
    } catch {
      return bawaan;
    }
  },
  set(nama: string, nilai: unknown): void {
    try {
      localStorage.setItem(`sv_${nama}`, JSON.stringify(nilai));
    } catch {}
  },
};
