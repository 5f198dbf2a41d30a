import { cekModeHost, type Kualitas } from '../jembatan/jembatan-aktif';
import { LEBAR_PANGGUNG as LEBAR, luberan, TINGGI_PANGGUNG as TINGGI } from './panggung';
import { ukurSisi } from './sisi-panggung';
import { hitungUkuranRender } from './ukuran-render';

/** A phone's screen is at most this much taller than the stage, at either end and in the stage's units. */
const LUBERAN_MAKS = 240;
/** A stage below this many pixels is hidden or not laid out yet. */
const SISI_MIN = 10;

/**
 * Fits the stage into the middle of the canvas's parent, and lays the overlay exactly over it. The canvas itself goes on to
 * the parent's upper and lower edge.
 */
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
  const kiri = Math.round((width - cw) / 2);
  const atas = Math.round((height - ch) / 2);
  const maks = Math.round(LUBERAN_MAKS * skala);
  const lebihAtas = Math.min(atas, maks);
  const lebihBawah = Math.min(Math.max(0, Math.round(height) - atas - ch), maks);
  luberan.atas = lebihAtas / skala;
  luberan.bawah = lebihBawah / skala;

  const tinggi = lebihAtas + ch + lebihBawah;
  const dpr = devicePixelRatio || 1;
  const { w, h } = hitungUkuranRender({
    ...{ cw, ch: tinggi, dpr, batasDpr: preset.dpr, kualitas: preset.nama, hp: cekModeHost() },
  });
  // Assigning a size clears the canvas, even the same one.
  if (kanvas.width !== w) kanvas.width = w;
  if (kanvas.height !== h) kanvas.height = h;

  const px = (x: number, y: number, lebar: number, panjang: number) => ({
    position: 'absolute',
    left: `${x}px`,
    top: `${y}px`,
    width: `${lebar}px`,
    height: `${panjang}px`,
  });
  Object.assign(kanvas.style, px(kiri, atas - lebihAtas, cw, tinggi));
  ukurSisi(kanvas, width, height, cw, tinggi);
  if (!antarmuka) return;
  Object.assign(antarmuka.el.style, px(kiri, atas, cw, ch));
  antarmuka.ukur();
}
