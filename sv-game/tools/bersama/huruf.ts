import { buatKuas, gradasiTegak, type Kuas } from './kanvas';

const HURUF_LOGO = '"Lilita One", Arial, sans-serif';
const MIRING = (-4 * Math.PI) / 180;

export const muatHuruf = (huruf = HURUF_LOGO, px = 160): Promise<unknown> =>
  document.fonts.load(`400 ${px}px ${huruf}`);

/** A canvas for a title, which rises a little to the right from this origin. */
export function buatKuasJudul(lebar: number, tinggi: number, x: number, y: number): Kuas {
  const ctx = buatKuas(lebar, tinggi);
  ctx.translate(x, y);
  ctx.rotate(MIRING);
  return ctx;
}

export function lebarTeks(ctx: Kuas, teks: string, px: number, huruf = HURUF_LOGO): number {
  ctx.font = `400 ${px}px ${huruf}`;
  return ctx.measureText(teks).width;
}

export interface GayaHuruf {
  px: number;
  /** Several colours run from the top of the letters to their bottom. */
  isi: string | readonly string[];
  garis: string;
  tebal?: number;
  huruf?: string;
  /** The outline is stroked once more, lower by this share of the size. */
  turun?: number;
  /** Overlapping letters get all their outlines before any fill. */
  hanya?: 'garis' | 'isi';
}

/** Outlined text, aligned as the context says. Gives its width. */
export function tulisBergaris(ctx: Kuas, teks: string, x: number, y: number, gaya: GayaHuruf): number {
  const { px, isi, garis, tebal = px / 5, huruf, turun, hanya } = gaya;
  const lebar = lebarTeks(ctx, teks, px, huruf);
  if (hanya !== 'isi') {
    Object.assign(ctx, { lineJoin: 'round', strokeStyle: garis, lineWidth: tebal });
    if (turun) ctx.strokeText(teks, x, y + turun * px);
    ctx.strokeText(teks, x, y);
  }
  if (hanya !== 'garis') {
    ctx.fillStyle = typeof isi === 'string' ? isi : gradasiTegak(ctx, y - 0.42 * px, y + 0.4 * px, ...isi);
    ctx.fillText(teks, x, y);
  }
  return lebar;
}

export function tulisDiTengah(ctx: Kuas, teks: string, x: number, y: number, gaya: GayaHuruf): number {
  Object.assign(ctx, { textAlign: 'center', textBaseline: 'middle' });
  return tulisBergaris(ctx, teks, x, y, gaya);
}

/** The title letters of a canvas game: centred, with a heavier bottom edge. */
export const penulisJudul =
  (huruf: string, garis: string) => (ctx: Kuas, teks: string, x: number, y: number, gaya: Omit<GayaHuruf, 'garis'>) =>
    tulisDiTengah(ctx, teks, x, y, { huruf, garis, turun: 0.06, ...gaya });
