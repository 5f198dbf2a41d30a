// Materials and pieces that several stickers use.
import {
  type Bentuk,
  batang,
  bergelombang,
  bulat,
  datar,
  garis,
  jalur,
  kutub,
  padat,
  polos,
  taruh,
  ulang,
  type Warna,
} from './bentuk';

/**
 * Builds the small pieces that sticker drawings share, from three-tone palettes and from outlines
 * computed from a position and a size. Each palette runs from light to dark, and callers also pick
 * single tones by index, so that order must hold. The wheel, leaf, ball and lamp are drawn round
 * the origin and moved by `taruh`; the star, wisp and puff put their position straight into the
 * path.
 */
export const KRIM: Warna = ['#ffffff', '#fff0cf', '#e9c993'];
export const KUNING: Warna = ['#fff3a6', '#ffd23c', '#eda31a'];
export const EMAS: Warna = ['#ffdd7a', '#f3ab32', '#c9761a'];
export const JINGGA: Warna = ['#ffc145', '#ff8a1f', '#e0560b'];
export const MERAH: Warna = ['#ff8a6e', '#ec3524', '#b01a1c'];
export const MERAH_MUDA: Warna = ['#ffb3d1', '#ff6fa8', '#d8447f'];
export const UNGU: Warna = ['#c8adff', '#9b6bff', '#6f43d1'];
export const HIJAU: Warna = ['#a6e36a', '#3db54a', '#1f8a3b'];
export const KAYU: Warna = ['#e6b273', '#bf8040', '#8d5526'];
export const COKELAT: Warna = ['#b57b4a', '#87512b', '#5e341a'];
export const JERAMI: Warna = ['#fff0ad', '#eec761', '#c9952f'];
export const ABU: Warna = ['#f4f6f8', '#c2c9d1', '#8a94a2'];
export const BESI: Warna = ['#77727c', '#47424d', '#2a262f'];
export const KACA: Warna = ['#eafaff', '#a9e1f7', '#72bbe0'];

export function bintang(x: number, y: number, r: number, warna = KUNING): Bentuk {
  // Ten points, 36 degrees apart, alternate between the full radius and 0.45 of it: r = 9 gives
  // tips at 9 and notches at 4.05.
  const ujung = ulang(10, (i) => kutub(x, y, i % 2 ? 0.45 * r : r, (i * Math.PI) / 5));
  return padat(`M${ujung.join('L')}Z`, warna, r / 7);
}

export const roda = (x: number, y: number, r: number, poros = KUNING): Bentuk =>
  taruh(x, y, 0, padat(bulat(0, 0, r), BESI, r / 4), padat(bulat(0, 0, 0.46 * r), poros, r / 9));

/** A wisp that rises from a point. */
export const uap = (x: number, y: number, tinggi: number, warna: string, lebar = 2.8): Bentuk =>
  batang(jalur`M${x} ${y}q${-tinggi / 4} ${-tinggi / 4} 0 ${-tinggi / 2}t0 ${-tinggi / 2}`, warna, lebar);

/**
 * The last argument grows with the radius but stops at 2.4: r = 6 gives 1.5, and the cap is
 * reached at r = 9.6.
 */
export const kepul = (x: number, y: number, r: number, warna: Warna): Bentuk =>
  padat(bergelombang(x, y, 0.8 * r, 6, 0.46 * r), warna, Math.min(2.4, r / 4));

/** A leaf on its stalk's end; unturned, it points up. */
export function daun(x: number, y: number, putar: number, panjang: number, warna = HIJAU): Bentuk {
  const lebar = 0.42 * panjang;
  // Both curves start or end at 0 0, the stalk's end, so `putar` swings the leaf about that point.
  const bilah = jalur`M0 0C${-lebar} ${-0.2 * panjang} ${-0.8 * lebar} ${-0.7 * panjang} 1 ${-panjang}C${0.7 * lebar} ${-0.65 * panjang} ${lebar} ${-0.25 * panjang} 0 0Z`;
  const tulang = garis(jalur`M0 0Q-1 ${-0.4 * panjang} .4 ${-0.72 * panjang}`, warna[2], 1.1);
  return taruh(x, y, putar, padat(bilah, warna, 2, tulang));
}

/** A ball with a catch-light. */
export const bola = (x: number, y: number, r: number, warna: Warna): Bentuk =>
  taruh(
    x,
    y,
    0,
    padat(bulat(0, 0, r), warna, r / 3.4),
    taruh(-0.36 * r, -0.4 * r, -40, polos(bulat(0, 0, 0.3 * r, 0.17 * r), '#fffbe9', 0.9)),
  );

/**
 * The glint's radius follows `rx` alone: a lamp of 4.4 by 7 gets one of 1.54, set up and to the
 * left.
 */
export const lampu = (x: number, y: number, rx: number, ry: number, warna = '#fff3a6'): Bentuk =>
  taruh(x, y, 0, datar(bulat(0, 0, rx, ry), warna), polos(bulat(-0.2 * rx, -0.3 * ry, 0.35 * rx), '#fff'));
