import { cekModeHost, type Kualitas } from '../jembatan/jembatan-aktif';
import { hitungUkuranRender } from './ukuran-render';

/** The portrait stage of the canvas games, in their own units. */
const LEBAR = 720;
const TINGGI = 1280;
/** A stage below this many pixels is hidden or not laid out yet. */
const SISI_MIN = 10;

/** Fits the canvas into the middle of its parent, and lays the overlay exactly over it. */
export function ukurPanggung(
  kanvas: HTMLCanvasElement,
  preset: { nama: Kualitas; dpr: number },
  antarmuka?: { readonly el: HTMLElement; ukur(): void } | null,
) {
  const { width, height } = kanvas.parentElement?.getBoundingClientRect() ?? { width: innerWidth, height: innerHeight };
  if (width < SISI_MIN || height < SISI_MIN) return;
  const skala = Math.min(width / LEBAR, height / TINGGI);
  const cw = Math.max(1, Math.floor(LEBAR * skala));
  const ch = Math.max(1, Math.floor(TINGGI * skala));
  const dpr = devicePixelRatio || 1;
  const { w, h } = hitungUkuranRender({ cw, ch, dpr, batasDpr: preset.dpr, kualitas: preset.nama, hp: cekModeHost() });
  // Assigning a size clears the canvas, even the same one.
  if (kanvas.width !== w) kanvas.width = w;
  if (kanvas.height !== h) kanvas.height = h;

  const kotak = {
    left: `${Math.round((width - cw) / 2)}px`,
    top: `${Math.round((height - ch) / 2)}px`,
    width: `${cw}px`,
    height: `${ch}px`,
  };
  Object.assign(kanvas.style, kotak);
  if (!antarmuka) return;
  Object.assign(antarmuka.el.style, kotak);
  antarmuka.ukur();
}
