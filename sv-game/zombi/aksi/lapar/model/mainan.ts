/*
 * Turns recipes of coloured pieces into shapes, each through `model` and a key. Pieces in `putih`
 * leave the colour to whoever places them, as the roadside train does with its bulbs. Where parts
 * have to meet, they are computed from the same points, so the points are what to edit.
 */
import { BufferGeometry, CapsuleGeometry, ConeGeometry, PlaneGeometry, TorusGeometry, Vector3 } from 'three';
import { DUA_SISI, deret, kepingWarna } from '../../../kit';
import { bambu, batang, bola, busur, gelang, kotak, model, REBAH, tabung, WARNA } from './bentuk';

// Footwear, the kite, the welcome gate and the small things that fly.

const { putih, terang, utama, gelap, jerami, kayu, kayuGelap, merahMuda, ungu } = WARNA;

/**
 * The capsule lies along z, and `tebal` flattens what is then its height: 0.135 * 0.2 gives a half
 * thickness of 0.027, so at y = 0.025 the lower sole rests on the ground.
 */
const sol = (jari: number, tebal: number, warna: string, y: number) =>
  kepingWarna(new CapsuleGeometry(jari, 0.26, 5, 12), warna, 0, y, 0, REBAH, 0, 0, 1, 1, tebal);

export const sandal = model('sandal', () => [
  sol(0.135, 0.2, gelap, 0.025),
  sol(0.12, 0.3, terang, 0.05),
  busur(0.105, 0.02, gelap, 0, 0.06, -0.04, -0.55),
  tabung(0.014, 0.1, gelap, 0, 0.11, -0.115, 0.45),
]);

export const garis = model('garis', () => [kotak(0.055, 0.055, 1, putih)]);

/** Where the walkers stand along a clog. */
export const TALI_BAKIAK = [-0.9, -0.3, 0.3, 0.9] as const;

export const bakiak = model('bakiak', () => [
  kotak(0.17, 0.06, 2.4, kayu, 0, 0.06),
  kotak(0.15, 0.03, 2.36, kayuGelap, 0, 0.015),
  ...TALI_BAKIAK.map((z) => busur(0.085, 0.018, utama, 0, 0.08, z, 0, 0, 0, 1, 1, 2.5)),
]);

/**
 * The middle lies 0.18 behind the corners, which makes the four panels a shallow pyramid. The
 * remainder by 4 leads from the last corner back to the first and closes both the sail and the
 * hem.
 */
export const layangan = model('layangan', () => {
  const sudut = [new Vector3(0, 1.9), new Vector3(1.2, 0.3), new Vector3(0, -1.3), new Vector3(-1.2, 0.3)];
  const tengah = new Vector3(0, 0.3, -0.18);
  return [
    ...[terang, utama, merahMuda, ungu].map((warna, i) =>
      kepingWarna(new BufferGeometry().setFromPoints([sudut[i], sudut[(i + 1) % 4], tengah]), warna),
    ),
    tabung(0.028, 3.25, jerami, 0, 0.3, -0.2),
    tabung(0.028, 2.45, jerami, 0, 0.3, -0.2, 0, 0, REBAH),
    // The hem.
    ...sudut.map((ujung, i) => batang(ujung.toArray(), sudut[(i + 1) % 4].toArray(), 0.02, jerami)),
    kepingWarna(new ConeGeometry(0.1, 0.5, 8), terang, -1.2, 0.05),
    kepingWarna(new ConeGeometry(0.1, 0.5, 8), merahMuda, 1.2, 0.05),
  ];
});

export const ekor = model('ekor', () => [kepingWarna(new PlaneGeometry(0.2, 0.46), putih)]);

export const lilit = model('lilit', () => [gelang(0.13, 0.02, putih)]);

export const bohlam = model('bohlam', () => [bola(0.075, putih)]);

/**
 * The nine cones hang from x = -2.8 to 2.8 in steps of 0.7; the half turn points their tips down.
 */
export const gapura = model('gapura', () => [
  ...DUA_SISI.flatMap((sisi) => bambu(3.5 * sisi, 0.13, 4.2, [0.8, 1.8, 2.8, 3.7])),
  tabung(0.1, 7.3, jerami, 0, 4.1, 0, 0, 0, REBAH),
  busur(3.5, 0.13, jerami, 0, 4.1, 0, 0, 0, 0, 1, 0.42, 0.7),
  ...deret(9, (i) =>
    kepingWarna(new ConeGeometry(0.13, 0.5, 8), i % 2 ? terang : utama, 0.7 * i - 2.8, 3.8, 0, Math.PI),
  ),
]);

/**
 * With a radius of 1, the scale given to it is the ring's radius.
 */
export const cincinBus = model('cincinBus', () => [kepingWarna(new TorusGeometry(1, 0.085, 6, 40), putih)]);

export const burung = model('burung', () => [
  ...DUA_SISI.map((sisi) => kotak(0.5, 0.04, 0.16, '#4a3426', 0.22 * sisi, 0.08, 0, 0, 0, 0.35 * sisi)),
  bola(0.06, '#4a3426', 0, 0, 0, 0, 0, 0, 1, 1, 2.6),
]);
