// The small pieces that the HUD's panels and cards have in common.
import { bilaBerubah, penulisTeks, tambah, untukNama } from '../../runtime/hud/penulis';
import { fmtAngka } from '../../shared/angka';
import { htmlAvatar } from '../../shared/hud';
import type { Tim } from '../../shared/tim';
import {
  fmtKaliPentoldaki,
  htmlMahkotaPentoldaki,
  htmlSpritePentoldaki,
  SVG_HUD_PENTOLDAKI,
  urlIkonKanvasPentoldaki,
} from '../ikon';
import type { PenontonPentoldaki } from '../inti';

export const TANPA_NAMA = 'Penonton';

export const htmlWajah = ({ nama, av }: PenontonPentoldaki): string => htmlAvatar(nama, av, 'pd-av');

const SPRITE_IKON: Partial<Record<keyof typeof SVG_HUD_PENTOLDAKI, string>> = {
  gerbang: 'ui.ikon-gerbang',
  gerobak: 'ui.ikon-gerobak',
  piala: 'ui.piala-mangkok',
  mangkok: 'ui.lencana-pembeli',
  tapak: 'ui.lencana-oyen',
};
const TINGGI_SPRITE_IKON = 96;

export const IKON_TIM: Readonly<Record<Tim, keyof typeof SVG_HUD_PENTOLDAKI>> = { maju: 'mangkok', mundur: 'tapak' };

export const htmlIkon = (nama: keyof typeof SVG_HUD_PENTOLDAKI): string =>
  `<span class="pd-ikon" data-sprite="${SPRITE_IKON[nama] ?? ''}">${SVG_HUD_PENTOLDAKI[nama]}</span>`;

export const htmlMahkota = (): string => `<span class="pd-mahkota">${htmlMahkotaPentoldaki()}</span>`;

/** Replaces the icons and crowns within an element by their sprites, where those are loaded. */
export function pasangSprite(akar: HTMLElement) {
  for (const ikon of akar.querySelectorAll<HTMLElement>('.pd-ikon')) {
    const gambar = htmlSpritePentoldaki(ikon.dataset.sprite ?? '', TINGGI_SPRITE_IKON);
    if (gambar) ikon.innerHTML = gambar;
  }
  for (const mahkota of akar.querySelectorAll('.pd-mahkota')) mahkota.innerHTML = htmlMahkotaPentoldaki();
}

/** An avatar chip. Its writer tells whether the viewer was another one. */
export function buatWajah(induk: Element): (nama: string, av: string) => boolean {
  const wadah = tambah(induk, 'pd-wajah');
  let tampil: PenontonPentoldaki | null = null;
  return (nama, av) => {
    if (tampil?.nama === nama && tampil.av === av) return false;
    tampil = { nama, av };
    wadah.innerHTML = htmlWajah(tampil);
    return true;
  };
}

/** A sender's name, set in the size that `kelasNama` gives its length. */
export function buatNamaPengirim(induk: Element, kelasNama: (nama: string) => string): (nama: string) => void {
  const el = untukNama(tambah(induk, 'pd-pengirim'));
  return bilaBerubah((nama) => {
    el.textContent = nama || TANPA_NAMA;
    el.className = `pd-pengirim ${kelasNama(nama)}`;
  });
}

/** A count badge; it is empty for a single unit. */
export const buatKali = (induk: Element): ((n: number) => void) =>
  penulisTeks<number>(tambah(induk, 'pd-kali'), (n) => (n > 1 ? fmtKaliPentoldaki(n) : ''));

/** Tells how many others have given for a card; nothing for none. */
export const buatLain = (induk: Element): ((n: number) => void) =>
  penulisTeks<number>(tambah(induk, 'pd-lain'), (n) => (n > 0 ? `+${fmtAngka(n)}` : ''));

/** An action's picture. Without an address, or when the file fails, the drawn icon takes its place. */
export function pasangGambarAksi(induk: Element, kind: string, alamat: string) {
  const gambar = induk.appendChild(new Image());
  gambar.alt = '';
  gambar.className = 'pd-stiker';
  function pakaiIkon() {
    gambar.onerror = null;
    gambar.classList.add('ik');
    gambar.src = urlIkonKanvasPentoldaki(kind);
  }
  if (!alamat) return pakaiIkon();
  gambar.onerror = pakaiIkon;
  gambar.src = alamat;
}

/** Writes a share from 0 to 1 as a transform, in steps too small to see. */
export function penulisBagian(el: HTMLElement, transform: (bagian: number) => string): (bagian: number) => void {
  const tulis = bilaBerubah<number>((perSeribu) => {
    el.style.transform = transform(perSeribu / 1000);
  });
  return (bagian) => tulis(Math.round(1000 * Math.min(1, Math.max(0, bagian))));
}

export const isiMendatar = (bagian: number) => `scaleX(${bagian})`;

const LETUP = { transform: ['scale(1)', 'scale(1.08)', 'scale(1)'] };

export const letupkan = (el: Element, ms: number) => void el.animate(LETUP, { duration: ms, easing: 'ease-out' });
