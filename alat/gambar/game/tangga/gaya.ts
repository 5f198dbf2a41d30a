// The manner of all pictures of Undakan Langit: one outline, three tones a material, light from the upper left.
import { gradasi } from '../../cat';
import { type Bahan, diDalam, geser, gores, pulas } from '../../kuas';

export { type Bahan, bulat, diDalam, gores, kilau, luwes, persegi, pulas, segi, ulang } from '../../kuas';

export const GARIS = '#42170E';
/** The outline's width on the game's canvas. A drawing in sprite pixels divides it by the scale it is shown at. */
export const TEBAL_GARIS = 2.2;

export const BAHAN = {
  naik: ['#5FDBFA', '#14A6CB', '#0B6E8A'],
  turun: ['#FF8A80', '#E0403A', '#A82420'],
  ungu: ['#C79BFF', '#8E44D8', '#5C2A96'],
  emas: ['#FFF2B0', '#FFC93C', '#E08A1C'],
  perunggu: ['#FFDD8A', '#DE9C36', '#9C5A1E'],
  besi: ['#9A93A6', '#5A5466', '#38323F'],
  kayu: ['#D6955A', '#A5622F', '#6E3A1E'],
  bambu: ['#F3E59A', '#D3B75A', '#977A32'],
  daun: ['#B9E56A', '#62B544', '#2F7F42'],
  gading: ['#FFFFFF', '#FFF2D6', '#E3C39A'],
  kulit: ['#FFD9AE', '#F0B07C', '#C87F52'],
  batu: ['#EED7BA', '#D4B599', '#A98270'],
  bata: ['#D99A78', '#AE715C', '#7C4A40'],
  batuUngu: ['#9A7CC0', '#6B4A8C', '#432B5E'],
  kristal: ['#F0DCFF', '#B57CFF', '#7440CC'],
} as const satisfies Record<string, Bahan>;

export interface GayaBidang {
  /** Width of the outline, which lies outside the shape; 0 for none. */
  garis?: number;
  warnaGaris?: string;
  /** Width of the shade along the lower right; the light along the upper left is half as wide. */
  bayang?: number;
  /** Texture or pattern, cut to the shape. */
  corak?: string;
}

/** A solid: a shape in the three tones of its material, outlined. Overlapping sub-paths get one outline. */
export function bidang(d: string, [terang, dasar, gelap]: Bahan, gaya: GayaBidang = {}): string {
  const { garis = TEBAL_GARIS, warnaGaris = GARIS, bayang = 3, corak = '' } = gaya;
  const tubuh = pulas(d, dasar) + pulas(d, gradasi(20, [terang, 0, 0.35], [dasar, 0.5, 0], [gelap, 1, 0.3]));
  const tersinari = diDalam(d, pulas(d, terang) + geser(bayang * 1.2, bayang * 1.5, tubuh));
  return (
    (garis ? gores(d, warnaGaris, 2 * garis) : '') +
    pulas(d, gelap) +
    diDalam(d, geser(-bayang * 0.8, -bayang, tersinari) + corak)
  );
}

/** A round rod along a line: a limb, a pole, a rope. */
export function batang(d: string, [terang, dasar, gelap]: Bahan, tebal: number, garis = TEBAL_GARIS): string {
  return (
    (garis ? gores(d, GARIS, tebal + 2 * garis) : '') +
    gores(d, gelap, tebal) +
    geser(-tebal * 0.12, -tebal * 0.12, gores(d, dasar, tebal * 0.68)) +
    geser(-tebal * 0.22, -tebal * 0.22, gores(d, terang, tebal * 0.2))
  );
}
