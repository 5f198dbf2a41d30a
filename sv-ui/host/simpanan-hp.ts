// The phone's own values in the browser's storage, as plain texts.

/** What the storage would not take, being full or forbidden: it lasts as long as the page. */
const ingatan = new Map<string, string>();

/** "" when there is none. */
export function bacaHp(nama: string): string {
  const diingat = ingatan.get(nama);
  if (diingat !== undefined) return diingat;
  try {
    return localStorage.getItem(`sv_hp_${nama}`) ?? '';
  } catch {
    return '';
  }
}

/** An empty text takes the entry away. */
export function simpanHp(nama: string, nilai: string): void {
  ingatan.delete(nama);
  try {
    if (nilai) localStorage.setItem(`sv_hp_${nama}`, nilai);
    else localStorage.removeItem(`sv_hp_${nama}`);
  } catch {
    ingatan.set(nama, nilai);
  }
}
