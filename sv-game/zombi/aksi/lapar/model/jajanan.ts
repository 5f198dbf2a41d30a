/*
 * Describes food and its dishes as lists of simple solids. `model` merges each list into one
 * cached geometry on first use, so changing a geometry in one scene would show in the others that
 * use it. Colours are stored in the vertices, and parts in `putih` leave the tint to the material.
 */
import { CircleGeometry, CylinderGeometry, IcosahedronGeometry, SphereGeometry } from 'three';
import { DUA_SISI, deret, kepingWarna } from '../../../kit';
import { bambu, bola, bubut, gelang, kotak, model, REBAH, tabung, WARNA } from './bentuk';

// What is eaten and drunk, and what it is served in.

const { PI, sin, cos, hypot, atan2 } = Math;
const { putih, krem, utama, kuah, jerami, pucat } = WARNA;

/**
 * It stands on y 0 and is narrower than `gelas` all the way up, so the two walls do not meet: 0.24
 * inside 0.25 at the foot.
 */
export const teh = model('teh', () => [kepingWarna(new CylinderGeometry(0.295, 0.24, 1.36, 24), putih, 0, 0.68)]);

export const gelas = model('gelas', () => [
  kepingWarna(new CylinderGeometry(0.32, 0.25, 1.5, 28, 1, true), putih, 0, 0.75),
  tabung(0.25, 0.06, putih, 0, 0.03),
  gelang(0.32, 0.02, pucat, 0, 1.5, 0, REBAH),
  kepingWarna(new SphereGeometry(0.33, 28, 7, 0, 2 * PI, 0, PI / 2), putih, 0, 1.5, 0, 0, 0, 0, 1, 0.5, 1),
]);

export const es = model('es', () => [kotak(0.15, 0.15, 0.15, putih)]);

export const sedotan = model('sedotan', () => [tabung(0.035, 1, putih, 0, 0.5)]);

export const tahu = model('tahu', () => [bola(0.45, putih, 0, 0, 0, 0, 0, 0, 1, 0.92, 1)]);

export const tahuKecil = model('tahuKecil', () => [bola(0.16, putih)]);

export const mangkukKecil = model('mangkukKecil', () => [
  bubut(
    [
      [0, 0],
      [0.07, 0],
      [0.11, 0.03],
      [0.135, 0.08],
      [0.145, 0.11],
    ],
    14,
    krem,
  ),
  gelang(0.145, 0.012, utama, 0, 0.11, 0, REBAH),
  // A filling, since the inside of the shell is not drawn.
  tabung(0.136, 0.01, kuah, 0, 0.09),
  ...DUA_SISI.map((sisi) => bola(0.045, '#c79a6c', 0.045 * sisi, 0.11, 0.02 * sisi)),
]);

export const gantungan = model('gantungan', () => [
  ...DUA_SISI.flatMap((sisi) => bambu(0.95 * sisi, 0.06, 2.3, [0.5, 1.2, 1.9])),
  tabung(0.05, 2.1, jerami, 0, 2.25, 0, 0, 0, REBAH),
]);

function cakramBergelombang() {
  const cakram = new CylinderGeometry(0.3, 0.3, 0.035, 30).rotateY(0.1).rotateX(REBAH);
  const titik = cakram.attributes.position;
  for (let i = 0; i < titik.count; i++) {
    const x = titik.getX(i);
    const y = titik.getY(i);
    const sudut = atan2(y, x);
    const gelombang = 1 + 0.07 * sin(15 * sudut) + 0.03 * sin(4 * sudut);
    // Only the rim, at radius 0.3, passes the test, and the centres of the two faces stay in
    // place. `gelombang` lies between 0.9 and 1.1, so the rim stays between 0.27 and 0.33.
    if (hypot(x, y) > 0.29) titik.setXY(i, x * gelombang, y * gelombang);
  }
  return cakram;
}

/** Its origin is the hook. */
export const kerupuk = model('kerupuk', () => [
  tabung(0.012, 0.26, krem, 0, -0.13),
  kepingWarna(cakramBergelombang(), putih, 0, -0.55),
]);

export const serpih = model('serpih', () => [kepingWarna(new IcosahedronGeometry(0.09), putih)]);

/** The half on the side of -x; the other is the same, turned half a turn. */
export const baksoBelah = model('baksoBelah', () => [
  kepingWarna(new SphereGeometry(1, 16, 18, -PI / 2, PI), putih),
  kepingWarna(new CircleGeometry(0.99, 36), '#e0b088', 0, 0, 0, 0, REBAH),
]);

export const baksoKecil = model('baksoKecil', () => [kepingWarna(new SphereGeometry(0.25, 10, 7), putih)]);

/**
 * The soup disc is turned to face up and, with its radius of 1.24, fits inside the shell, whose
 * radius is about 1.3 at that height.
 */
export const mangkukBesar = model('mangkukBesar', () => [
  bubut(
    [
      [0, 0.04],
      [0.7, 0.04],
      [1.05, 0.14],
      [1.28, 0.38],
      [1.38, 0.62],
    ],
    36,
    krem,
  ),
  gelang(1.38, 0.055, utama, 0, 0.64, 0, REBAH),
  gelang(0.72, 0.05, krem, 0, 0.03, 0, REBAH),
  kepingWarna(new CircleGeometry(1.24, 36), kuah, 0, 0.44, 0, -REBAH),
]);

/**
 * Half of an open tube, laid along x with its round side up: 1.5 high and 7.2 long.
 */
export const ombak = model('ombak', () => [
  kepingWarna(new CylinderGeometry(1.5, 1.5, 7.2, 20, 1, true, 0, PI), putih, 0, 0, 0, 0, 0, REBAH),
]);

/** Foam along the wave's crest, and celery that floats on its slopes. */
export const buihOmbak = model('buihOmbak', () =>
  deret(44, (i) => {
    const x = 0.163 * i - 3.5;
    // Both angles are measured from the top of the wave towards +z: the foam keeps to 0.28 to
    // 0.42, while the celery spreads from -0.3 to 1 and lies at 1.51, just above the surface at
    // 1.5.
    const puncak = 0.35 + 0.07 * sin(2.7 * i);
    const lereng = 0.35 + 0.65 * sin(4.1 * i);
    return [
      bola(0.1, '#f3d9a0', x, 1.5 * cos(puncak), 1.5 * sin(puncak), puncak, 0, 0, 2.4, 0.8 + 0.3 * sin(1.9 * i), 2),
      kotak(0.14, 0.03, 0.09, '#58b030', x, 1.51 * cos(lereng), 1.51 * sin(lereng), lereng, i),
    ];
  }),
);
