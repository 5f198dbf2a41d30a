/*
 * Builds vehicles out of coloured pieces: each recipe is a list that `model` takes under a key and
 * turns into a function, which callers run to get the shape. The scooter, the engine and the bus
 * head towards -z. Their wheels are left out, and so are parts that are to wear another material.
 * The point tables say where wheels, bulbs and horns go; they repeat numbers of the bodies by
 * hand, so a change to one needs a change to the other.
 */
import { CapsuleGeometry, CylinderGeometry, DodecahedronGeometry } from 'three';
import { DUA_SISI, deret, kepingWarna } from '../../../kit';
import { batang, bola, gelang, kotak, model, REBAH, tabung, WARNA } from './bentuk';

const { putih, terang, utama, gelap, krem, kayu, kayuGelap, hitam, abu, kuning, pucat, kuah } = WARNA;

/** Places on a vehicle. */
export type TabelTitik = readonly (readonly [x: number, z: number])[];

/**
 * Mirrors one x for each z it is given, z by z: `sepasang(0.5, -0.6, 0.6)` has four places, two at
 * z = -0.6 and then two at z = 0.6.
 */
const sepasang = (x: number, ...letakZ: number[]): TabelTitik =>
  letakZ.flatMap((z) => DUA_SISI.map((sisi) => [x * sisi, z] as const));

/**
 * Four wheels under the deck and two at x = 1.06 for the sidecar. The last two z are those of the
 * axles in `sespan`, which reach from x = 0.105 to 1.055 and so end at these hubs.
 */
export const RODA_SKUTER: TabelTitik = [...sepasang(0.22, -1.15, 1.05), [1.06, -0.2], [1.06, 0.55]];
export const RODA_LOKO = sepasang(0.5, -0.6, 0.6);
export const RODA_GERBONG = sepasang(0.5, 0);
export const BOHLAM_LOKO = sepasang(0.56, 0.32, 1.24);
export const BOHLAM_GERBONG = sepasang(0.5, -0.52, 0.52);
export const RODA_BUS = sepasang(1.2, -3.7, 2.4, 3.75);
export const LETAK_CORONG: TabelTitik = [
  ...deret(5, (i) => 0.45 * i - 0.9).map((x) => [x, -4.3] as const),
  ...sepasang(0.65, -3.6),
];

/**
 * A cylinder stands along y; REBAH about z lays it along x, as a wheel or a crossbar needs.
 * `lebar` is therefore its extent in x.
 */
const ban = (jari: number, lebar: number, warna: string, x = 0, y = 0, z = 0) =>
  tabung(jari, lebar, warna, x, y, z, 0, 0, REBAH);

/** It turns about x; the bar across the hub shows that it does. */
export const roda = (jari: number, lebar: number) =>
  model(`roda|${jari}|${lebar}`, () => [
    ban(jari, lebar, hitam),
    ban(0.48 * jari, 1.06 * lebar, abu),
    kotak(1.1 * lebar, 1.6 * jari, 0.18 * jari, krem),
  ])();

/**
 * The soup's disc ends at 1.285 + 0.01 = 1.295 and the pot at 1.14 + 0.15 = 1.29. Those 0.005 keep
 * the liquid above the pot's lid; in one plane the two would flicker. The case and the wheels are
 * models of their own.
 */
export const gerobak = model('gerobak', () => [
  kotak(0.8, 0.56, 1.4, krem, 0, 0.66),
  kotak(0.86, 0.06, 1.5, utama, 0, 0.4),
  kotak(0.88, 0.06, 1.5, utama, 0, 0.96),
  ...DUA_SISI.flatMap((sisi) => [
    kotak(0.02, 0.2, 1.16, terang, 0.405 * sisi, 0.62),
    kotak(0.04, 0.4, 0.04, utama, 0.37 * sisi, 1.18, -0.68),
    kotak(0.04, 0.4, 0.04, utama, 0.37 * sisi, 1.18, -0.04),
    batang([0.3 * sisi, 0.88, 0.68], [0.3 * sisi, 0.62, 1.24], 0.028, kayu),
    bola(0.07, '#c79a6c', 0.16 * sisi, 1.11, -0.24),
    bola(0.07, '#c79a6c', 0.1 * sisi, 1.11, -0.48),
  ]),
  kotak(0.84, 0.05, 0.74, utama, 0, 1.39, -0.36),
  kotak(0.72, 0.06, 0.62, kuning, 0, 1.02, -0.36),
  tabung(0.22, 0.3, '#c9ced6', 0, 1.14, 0.4),
  gelang(0.22, 0.025, abu, 0, 1.29, 0.4, REBAH),
  tabung(0.2, 0.02, kuah, 0, 1.285, 0.4),
  ban(0.035, 0.72, gelap, 0, 0.62, 1.24),
  kotak(0.06, 0.38, 0.06, kayu, 0, 0.2, -0.6),
  kotak(0.86, 0.1, 0.08, gelap, 0, 0.46, -0.76),
]);

export const etalase = model('etalase', () => [kotak(0.7, 0.34, 0.6, putih, 0, 1.19, -0.36)]);

/**
 * The axle runs through the origin, so one turn about x rolls both wheels, and the spokes make it
 * visible. Placed at the height of its radius, 0.27, it touches the ground.
 */
export const rodaGerobak = model('rodaGerobak', () => [
  ban(0.025, 0.9, abu),
  ...DUA_SISI.flatMap((sisi) => [
    ban(0.27, 0.07, hitam, 0.45 * sisi),
    ban(0.1, 0.09, krem, 0.45 * sisi),
    kotak(0.08, 0.46, 0.045, krem, 0.45 * sisi),
  ]),
]);

const KARAT = '#c8641e';

/**
 * The column leans back from the front wheels to the middle of the handlebar. Its upper end, 1.3
 * and -0.78, is written again in the bar and the grips, which must move with it.
 */
const setangSkuter = () => [
  batang([0, 0.3, -1.12], [0, 1.3, -0.78], 0.045, abu),
  ban(0.028, 0.8, hitam, 0, 1.3, -0.78),
  ...DUA_SISI.map((sisi) => ban(0.042, 0.16, gelap, 0.36 * sisi, 1.3, -0.78)),
  kotak(0.52, 0.68, 0.05, krem, 0, 0.78, -1.02, 0.3),
  kotak(0.22, 0.2, 0.07, terang, 0.08, 0.74, -1.03, 0.3, 0, 0.2),
  bola(0.1, pucat, 0, 1.2, -0.92),
];

/** They are part of the scooter, at the height of its rider's eyes. */
const kacamata = () => [
  gelang(0.19, 0.016, hitam, 0, 1.18, -0.1, REBAH),
  ...DUA_SISI.flatMap((sisi) => [
    tabung(0.052, 0.02, kuning, 0.068 * sisi, 1.18, -0.29, REBAH),
    gelang(0.056, 0.014, hitam, 0.068 * sisi, 1.18, -0.295),
  ]),
];

const sespan = () => [
  kepingWarna(new CapsuleGeometry(0.28, 0.7, 5, 14), krem, 0.8, 0.48, 0.15, REBAH),
  kotak(0.34, 0.06, 0.42, terang, 0.8, 0.745, 0.22),
  kotak(0.34, 0.24, 0.07, terang, 0.8, 0.84, 0.46, 0.2),
  ...[-0.2, 0.55].map((z) => ban(0.028, 0.95, abu, 0.58, 0.3, z)),
  ban(0.04, 0.5, utama, 0.8, 0.5, -0.48),
];

/**
 * The crate's slats are 0.52 wide around a box of 0.5, so they stand out by 0.01 on each side and
 * share no face with it.
 */
export const skuter = model('skuter', () => [
  kotak(0.36, 0.16, 2.3, KARAT, 0, 0.42, -0.02),
  kotak(0.46, 0.04, 0.7, '#8a4516', 0, 0.51, -0.55),
  ...[-1.15, 1.05].map((z) => kotak(0.44, 0.16, 0.08, abu, 0, 0.26, z)),
  kotak(0.24, 0.16, 0.6, KARAT, 0, 0.57, 0.1),
  kotak(0.26, 0.08, 0.66, hitam, 0, 0.68, 0.1),
  kotak(0.5, 0.42, 0.5, kayu, 0, 0.71, 0.75),
  ...deret(3, (i) => kotak(0.52, 0.035, 0.52, kayuGelap, 0, 0.57 + 0.14 * i, 0.75)),
  kotak(0.3, 0.2, 0.3, krem, 0.03, 1.02, 0.75, 0, 0.3),
  batang([0.2, 0.38, 0.7], [0.27, 0.36, 1.25], 0.03, abu),
  batang([0.27, 0.36, 1.2], [0.27, 0.36, 1.64], 0.055, abu),
  ...setangSkuter(),
  ...kacamata(),
  ...sespan(),
]);

export const rodaSkuterDiam = model('rodaSkuterDiam', () =>
  RODA_SKUTER.map(([x, z]) => ban(0.2, 0.1, hitam, x, 0.2, z)),
);

export const gerbongRongsok = model('gerbongRongsok', () => [
  kotak(0.55, 0.36, 0.7, kayu, 0, 0.36),
  kotak(0.6, 0.05, 0.75, gelap, 0, 0.54),
  kepingWarna(new DodecahedronGeometry(0.24), abu, 0, 0.62, 0, 0.4, 0.3, 0, 1, 0.8, 1.1),
  kotak(0.05, 0.04, 0.36, hitam, 0, 0.26, -0.5),
  ...sepasang(0.3, -0.22, 0.22).map(([x, z]) => ban(0.13, 0.06, hitam, x, 0.13, z)),
]);

export const mur = model('mur', () => [kepingWarna(new CylinderGeometry(0.06, 0.06, 0.045, 6), putih)]);

/**
 * The cab's side windows are one box, 1.02 wide through a cab of 1, that shows by 0.01 on either
 * side. The funnel's lower radius is the pipe's, 0.11, so that they join without a step.
 */
export const loko = model('loko', () => [
  kotak(1, 0.16, 2.3, hitam, 0, 0.36),
  kepingWarna(new CapsuleGeometry(0.42, 0.8, 6, 18), krem, 0, 0.8, -0.32, REBAH),
  ...[-0.62, -0.02].map((z) => gelang(0.42, 0.04, utama, 0, 0.8, z)),
  tabung(0.11, 0.45, gelap, 0, 1.36, -0.68),
  kepingWarna(new CylinderGeometry(0.21, 0.11, 0.18, 14), gelap, 0, 1.61, -0.68),
  kotak(1, 0.85, 0.85, krem, 0, 1.01, 0.78),
  kotak(1, 0.16, 0.85, utama, 0, 0.51, 0.78),
  kotak(1.14, 0.08, 1, utama, 0, 1.47, 0.78),
  kotak(0.76, 0.2, 0.02, hitam, 0, 1.3, 0.35),
  kotak(1.02, 0.3, 0.46, hitam, 0, 1.18, 0.78),
  bola(0.12, pucat, 0, 0.85, -1.16),
  kotak(1.06, 0.16, 0.14, utama, 0, 0.34, -1.17),
]);

/** White, to be tinted. Its body is an open tub, so that the riders show. */
export const gerbong = model('gerbong', () => [
  kotak(0.86, 0.1, 1, hitam, 0, 0.3),
  kotak(0.9, 0.06, 0.95, putih, 0, 0.38),
  ...DUA_SISI.flatMap((sisi) => [
    kotak(0.05, 0.42, 1, putih, 0.45 * sisi, 0.56),
    kotak(0.85, 0.42, 0.05, putih, 0, 0.56, 0.475 * sisi),
    kotak(0.09, 0.04, 1.04, pucat, 0.45 * sisi, 0.78),
    kotak(0.81, 0.04, 0.09, pucat, 0, 0.78, 0.475 * sisi),
  ]),
  ...sepasang(0.44, -0.46, 0.46).map(([x, z]) => kotak(0.05, 0.82, 0.05, pucat, x, 1.18, z)),
  kotak(1.06, 0.06, 1.1, putih, 0, 1.6),
  kotak(0.1, 0.06, 0.26, hitam, 0, 0.32, 0.62),
]);

const KACA_BUS = '#24405e';
const ATAP_BUS = '#f3d9a0';

/**
 * The eight pillars stand at z = 0.2 + 1.24 * (i - 3.5), from -4.14 to 4.54, and 0.015 proud of
 * the glass. In the same loop the bumpers take `sisi` along z, for front and rear, not for left
 * and right.
 */
export const bus = model('bus', () => [
  kotak(2.6, 1.3, 11, utama, 0, 1),
  kotak(2.6, 1.55, 11, terang, 0, 2.425),
  kotak(2.64, 0.16, 11.04, kuning, 0, 1.68),
  kotak(2.44, 0.1, 10.7, ATAP_BUS, 0, 3.24),
  ...DUA_SISI.flatMap((sisi) => [
    kotak(0.04, 0.95, 9.3, KACA_BUS, 1.3 * sisi, 2.45, 0.2),
    ...deret(8, (i) => kotak(0.07, 0.97, 0.12, terang, 1.3 * sisi, 2.45, 0.2 + 1.24 * (i - 3.5))),
    kotak(0.06, 0.26, 10.9, gelap, 1.3 * sisi, 0.48),
    kotak(0.3, 0.05, 0.05, hitam, 1.42 * sisi, 2.72, -5.4),
    kotak(0.16, 0.46, 0.08, hitam, 1.56 * sisi, 2.52, -5.4),
    kotak(2.7, 0.3, 0.24, hitam, 0, 0.5, 5.5 * sisi),
    kotak(0.24, 0.4, 0.06, '#d8321c', 1.05 * sisi, 1.1, 5.5),
  ]),
  kotak(2.3, 1.25, 0.06, KACA_BUS, 0, 2.42, -5.5),
  kotak(2.1, 0.85, 0.06, KACA_BUS, 0, 2.52, 5.5),
  kotak(1.1, 0.42, 0.06, gelap, 0, 1.02, -5.5),
  ...deret(3, (i) => kotak(1, 0.04, 0.08, hitam, 0, 0.9 + 0.12 * i, -5.5)),
  kotak(0.6, 0.17, 0.04, ATAP_BUS, 0, 0.5, -5.63),
]);

export const lampuBus = model('lampuBus', () =>
  DUA_SISI.flatMap((sisi) => [
    kotak(0.46, 0.24, 0.1, putih, 0.86 * sisi, 0.98, -5.5),
    kotak(0.2, 0.14, 0.1, putih, 1.12 * sisi, 3, -5.5),
  ]),
);

export const rodaBusDiam = model('rodaBusDiam', () => RODA_BUS.map(([x, z]) => ban(0.55, 0.4, hitam, x, 0.55, z)));

/**
 * The cone has one wall and no caps, so its inside shows only in a material that draws both sides.
 * REBAH turns the wide end to -z, where the larger ring rims it; the smaller ring lies inside the
 * cone.
 */
export const corong = model('corong', () => [
  kepingWarna(new CylinderGeometry(0.05, 0.27, 0.7, 16, 1, true), krem, 0, 0, 0, REBAH),
  gelang(0.27, 0.03, utama, 0, 0, -0.35),
  gelang(0.16, 0.025, terang, 0, 0, -0.24),
  tabung(0.035, 0.34, abu, 0, -0.2, 0.12),
]);
