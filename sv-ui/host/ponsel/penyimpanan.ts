// The phone's own values in the browser's storage, as plain texts.

/** "" when there is none, or no storage. */
export function bacaHp(nama: string): string {
  try {
    return localStorage.getItem(`sv_hp_${nama}`) ?? '';
  } catch {
    return '';
  }
}

/** An empty text takes the entry away. */
export function simpanHp(nama: string, nilai: string): void {
  try {
    if (nilai) localStorage.setItem(`sv_hp_${nama}`, nilai);
    else localStorage.removeItem(`sv_hp_${nama}`);
  } catch {}
}
