/** Appends an element. `isi` is markup of our own, never a viewer's text. */
export function tambah(induk: Element, kelas: string, isi = ''): HTMLElement {
  const el = document.createElement('div');
  el.className = kelas;
  el.innerHTML = isi;
  return induk.appendChild(el);
}

/** A writer that does its work only when the value differs from the last one. */
export function bilaBerubah<T>(tulis: (nilai: T) => void): (nilai: T) => void {
  let terakhir: T | undefined;
  return (nilai) => {
    if (nilai === terakhir) return;
    terakhir = nilai;
    tulis(nilai);
  };
}

export const penulisTeks = <T>(el: Element, bentuk: (nilai: T) => string = String) =>
  bilaBerubah<T>((nilai) => {
    el.textContent = bentuk(nilai);
  });

export const penulisHtml = (el: Element) =>
  bilaBerubah<string>((isi) => {
    el.innerHTML = isi;
  });

export const penulisKelas = (el: Element, kelas: string) =>
  bilaBerubah<boolean>((ada) => el.classList.toggle(kelas, ada));

/** Sets custom properties, named without their two dashes. Numbers are rounded to hundredths. */
export function aturGaya(el: HTMLElement, gaya: Record<string, string | number>): void {
  for (const [nama, nilai] of Object.entries(gaya)) {
    el.style.setProperty(`--${nama}`, typeof nilai === 'number' ? String(Math.round(nilai * 100) / 100) : nilai);
  }
}

/** An avatar image that stays hidden without an https address, or with one that has failed to load. */
export function buatGambarAvatar(induk: Element): (alamat: string) => void {
  const gambar = induk.appendChild(new Image());
  gambar.alt = '';
  gambar.referrerPolicy = 'no-referrer';
  gambar.hidden = true;
  const gagal = new Set<string | null>();
  gambar.onerror = () => {
    if (gagal.size >= 200) gagal.clear();
    gagal.add(gambar.getAttribute('src'));
    gambar.hidden = true;
  };
  return bilaBerubah((alamat) => {
    // A picture stays on show until the next has loaded; it must not stand beside another viewer's name.
    gambar.removeAttribute('src');
    gambar.hidden = !alamat.startsWith('https://') || gagal.has(alamat);
    if (!gambar.hidden) gambar.src = alamat;
  });
}
