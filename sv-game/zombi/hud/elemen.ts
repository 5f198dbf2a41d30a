import { bilaBerubah } from '../../runtime/hud/penulis';

export * from '../../runtime/hud/penulis';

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
