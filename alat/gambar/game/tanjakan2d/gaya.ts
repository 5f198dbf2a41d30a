// The manner of the side view: soft solids lit from the upper left, at 100 pixels a metre. What moves or stands in
// front has an outline; the scenery has none.
import { gradasi, liat } from '../../cat';
import { bulat, diDalam, geser, gores, persegi, pulas, ulang } from '../../kuas';
import { b, stiker, taruh } from '../../lapis';

export { acakTetap as sebar } from '../../../../sv-game/tanjakan/kanvas/gambar/nilai';

export const PX_METER = 100;

/** A drawing and its size in pixels. */
export interface Lukisan {
  w: number;
  h: number;
  isi: string;
}

export const lukisan = (w: number, h: number, ...lapis: string[]): Lukisan => ({ w, h, isi: lapis.join('') });

export const [PUTIH, ARANG, BESI, KROM, MERAH, KUNING, HIJAU, BIRU, KAYU] = [
  '#F6F4FA',
  '#332B45',
  '#5D5876',
  '#CFCDE0',
  '#E8333F',
  '#FFC72C',
  '#27AE55',
  '#2C7BE5',
  '#B9773A',
];

export const TINTA = '#24123C';
export const bergaris = (isi: string, tebal = 3) => stiker(isi, [tebal, TINTA]);
/** The same picture with an outline. It shrinks by as much, since drawings reach their picture's edge. */
export const garisi = ({ w, h, isi }: Lukisan, tebal = 4.5) =>
  lukisan(
    w,
    h,
    bergaris(`<g transform="matrix(${1 - tebal / w} 0 0 ${1 - tebal / h} ${tebal / 2} ${tebal})">${isi}</g>`, tebal),
  );

/** Two colours written "#RRGGBB", mixed. */
export function campur(dari: string, ke: string, t: number): string {
  const kanal = (warna: string, i: number) => Number.parseInt(warna.slice(1 + 2 * i, 3 + 2 * i), 16);
  return `#${ulang(3, (i) =>
    Math.round(kanal(dari, i) * (1 - t) + kanal(ke, i) * t)
      .toString(16)
      .padStart(2, '0'),
  )}`;
}
export const terang = (warna: string, t = 0.25) => campur(warna, '#FFFFFF', t);
export const gelap = (warna: string, t = 0.25) => campur(warna, TINTA, t);

/** A soft solid of one colour. `besar` is how far the rounding reaches in; `corak` is shaded with it and cut to it. */
export function pejal(d: string, warna: string, besar = 6, corak = ''): string {
  const dasar = pulas(d, gradasi(0, terang(warna, 0.16), warna, gelap(warna, 0.12)));
  return `<g filter="${liat(besar, gelap(warna, 0.75), 0.5, 0.15)}">${dasar}${corak && diDalam(d, corak)}</g>`;
}
export const balok = (x: number, y: number, w: number, h: number, warna: string, r = 5, corak = '') =>
  pejal(persegi(x, y, w, h, Math.min(r, w / 2, h / 2)), warna, Math.min(12, 1 + Math.min(w, h) / 7), corak);
export const bola = (x: number, y: number, r: number, warna: string, ry = r) =>
  pejal(bulat(x, y, r, ry), warna, 1 + Math.min(r, ry) / 3.5);
/** A round rod along a line. */
export const tongkat = (d: string, warna: string, tebal: number) =>
  gores(d, gelap(warna, 0.3), tebal) +
  geser(-tebal * 0.1, -tebal * 0.1, gores(d, warna, tebal * 0.72)) +
  geser(-tebal * 0.18, -tebal * 0.2, gores(d, terang(warna, 0.4), tebal * 0.2));
export const petak = (x: number, y: number, w: number, h: number, warna: string, pekat = 1) =>
  pulas(persegi(x, y, w, h), warna, pekat);
export const noktah = (x: number, y: number, r: number, warna: string, pekat = 1) =>
  pulas(bulat(x, y, r), warna, pekat);
/** Framed glass with the sky in it. */
export const kaca = (d: string) =>
  gores(d, ARANG, 7) +
  pulas(
    d,
    gradasi(
      55,
      ['#B8F1FF', 0],
      ['#6CC6F5', 0.3],
      ['#D9F8FF', 0.33],
      ['#D9F8FF', 0.43],
      ['#58B4F0', 0.46],
      ['#2470C8', 1],
    ),
  );

/** Path data of a polygon with round corners, from "x y radius, x y radius, …"; x and y are multiplied by the scales. */
export function sudut(titik: string, sx = 1, sy = 1): string {
  const t = titik
    .split(',')
    .map((satu) => satu.trim().split(' ').map(Number))
    .map(([x, y, r = 3]) => [x * sx, y * sy, r]);
  const ke = ([x, y, r]: number[], [x2, y2]: number[]) => {
    const u = Math.min(0.5, r / Math.hypot(x2 - x, y2 - y));
    return `${b(x + (x2 - x) * u)} ${b(y + (y2 - y) * u)}`;
  };
  return `${t.map((p, i) => `${i ? 'L' : 'M'}${ke(p, t[(i + t.length - 1) % t.length])}Q${b(p[0])} ${b(p[1])} ${ke(p, t[(i + 1) % t.length])}`).join('')}Z`;
}

/** A drawing stretched in height, for a picture that the view shows in another shape than its own. */
export const regang = ({ w, h, isi }: Lukisan, kali: number) =>
  lukisan(w, Math.round(h * kali), `<g transform="scale(1 ${Math.round(h * kali) / h})">${isi}</g>`);

/** The same drawing facing the other way. */
export const cermin = ({ w, h, isi }: Lukisan) => lukisan(w, h, taruh(isi, { x: w, cermin: true }));
