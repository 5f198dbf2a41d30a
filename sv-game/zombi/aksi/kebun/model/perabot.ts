/*
 * Builds the geometry of a pot, a plant blade, an arch, a broom, a rack, a cord, a round cracker
 * and a clog. Painted models are merged from coloured pieces, while the blade, arch and cracker
 * are single shapes without painted colours. Origins are placed for use: the pot and rack stand on
 * y = 0, and the broom and cord hang below it, so that turning them swings them from the top.
 */
import { BoxGeometry, Color, CylinderGeometry, LatheGeometry, TorusGeometry, Vector2, Vector3 } from 'three';
import { buatAcak } from '../../../../runtime/tiga-d/kit';
import { DUA_SISI, deret, kepingWarna } from '../../../kit';
import { antara, kurangLebih } from '../undi';
import { batang, bentuk, campurWarna, kepingGradasi, lenturkan, model } from './pahat';

const { PI, sin } = Math;

/**
 * Radius and height, from the middle of the underside up the outside, over the rim and in across
 * the soil.
 */
const PROFIL_POT = [
  [0, 0],
  [0.28, 0],
  [0.33, 0.06],
  [0.4, 0.45],
  [0.46, 0.47],
  [0.46, 0.56],
  [0.41, 0.56],
  [0.39, 0.5],
  [0, 0.5],
] as const;

export const geometriPot = model('pot', () => {
  const profil = PROFIL_POT.map(([jari, y]) => new Vector2(jari, y));
  return [
    kepingGradasi(new LatheGeometry(profil, 20), ({ x, y, z }) => {
      // The soil's edge is at radius 0.39 and the rim's inner edge at 0.41, so 0.395 parts them.
      // Changing the profile means moving these limits too.
      if (y > 0.49 && Math.hypot(x, z) < 0.395) return new Color('#4a2e1c');
      return y > 0.44 ? new Color('#c4703f') : campurWarna('#9a5230', '#b5643a', y / 0.44);
    }),
  ];
});

/** A snake plant's blade, one metre tall, that faces and leans towards +z. */
export const geometriBilah = bentuk('bilah', () =>
  lenturkan(new CylinderGeometry(0.004, 0.1, 1, 4, 6).translate(0, 0.5, 0), (titik) => {
    // Flattens the blade to about a quarter of its depth, then leans it by the square of its
    // height: 0.015 halfway up, 0.06 at the tip.
    titik.z = 0.24 * titik.z + 0.06 * titik.y ** 2;
  }),
);

/**
 * Half a ring: its ends are at x = 0.7 and -0.7 on y = 0, and its middle rises to 0.7.
 */
export const geometriBusur = bentuk('busur', () => new TorusGeometry(0.7, 0.075, 6, 24, PI));

/** The broom hangs from its origin; this far below is its tip. */
export const PANJANG_SAPU = 3.45;

export const geometriSapu = model('sapu', () => {
  const acak = buatAcak(5);
  const ikat = (warna: string, y: number) => kepingWarna(new CylinderGeometry(0.1, 0.1, 0.07, 10), warna, 0, y);
  return [
    ...deret(56, (i) => {
      // Each rib runs down from the origin, so the later tilt spreads it from its top end. The
      // tilt is about three times wider sideways than forward, which makes a flat fan.
      const lidi = batang(new Vector3(), new Vector3(0, -antara(2.6, 2.95, acak), 0), 0.014, 0.021, 3);
      const warna = ['#cbb059', '#b89b48', '#d9c070'][i % 3];
      return kepingWarna(lidi, warna, 0, -0.62, 0, kurangLebih(0.1, acak), 0, kurangLebih(0.31, acak));
    }),
    kepingWarna(new CylinderGeometry(0.075, 0.09, 0.7, 10), '#b7a050', 0, -0.3),
    ikat('#3db54a', -0.64),
    ikat('#2f9e3f', -0.42),
    ikat('#2f9e3f', -0.08),
  ];
});

/**
 * The crossbar is 1.6 long over posts 1.4 apart, so it juts out 0.1 at each side.
 */
export const geometriRak = model('rak', () => [
  ...DUA_SISI.flatMap((sisi) => [
    kepingWarna(new CylinderGeometry(0.04, 0.046, 2.2, 8), '#c2a35a', 0.7 * sisi, 1.1),
    ...[0.5, 1.1, 1.7].map((y) =>
      kepingWarna(new TorusGeometry(0.045, 0.01, 4, 8), '#9a7f3c', 0.7 * sisi, y, 0, PI / 2),
    ),
    kepingWarna(new CylinderGeometry(0.042, 0.042, 0.02, 8), '#e8d9a8', 0.7 * sisi, 2.21),
  ]),
  kepingWarna(new CylinderGeometry(0.03, 0.03, 1.6, 8), '#c2a35a', 0, 2.08, 0, 0, 0, PI / 2),
]);

export const geometriTali = model('tali', () => [
  kepingWarna(new CylinderGeometry(0.009, 0.009, 0.42, 5), '#3db54a', 0, -0.21),
]);

/** Upright, facing along the road. */
export const geometriKerupuk = bentuk('kerupuk', () =>
  lenturkan(new CylinderGeometry(0.28, 0.28, 0.035, 22), (titik) => {
    // Leaves the centre points of both faces alone and moves only the rim.
    if (Math.hypot(titik.x, titik.z) <= 0.2) return;
    const sudut = Math.atan2(titik.z, titik.x);
    // Whole wave counts make the edge meet at the seam. With 22 sides, 11 waves push neighbouring
    // rim points out and in by turns. Face and side share the same angles, so no gap opens between
    // them.
    const ombak = 1 + 0.07 * sin(11 * sudut) + 0.04 * sin(5 * sudut + 1);
    titik.x *= ombak;
    titik.z *= ombak;
  }).rotateX(PI / 2),
);

/** One of the two long clogs. */
export const geometriBakiak = model('bakiak', () => [
  kepingWarna(new BoxGeometry(0.15, 0.06, 2.4), '#a8642c', 0, 0.03),
  kepingWarna(new BoxGeometry(0.09, 0.008, 2.32), '#8a4f22', 0, 0.062),
  ...[-0.8, 0, 0.8].map((z) => kepingWarna(new TorusGeometry(0.075, 0.022, 5, 8, PI), '#3db54a', 0, 0.06, z)),
]);
