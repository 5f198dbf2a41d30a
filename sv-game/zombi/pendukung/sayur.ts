/*
 * Models three potted plants from small coloured pieces. `dalamPot` wraps each plant in a function
 * that, when called, merges the pot and the plant's pieces into one geometry under a cache key.
 * Stalks are built with their foot at the origin; `tancap` then leans, turns and lifts them onto
 * the soil, in that order, so that they pivot at the foot.
 */
import {
  type BufferGeometry,
  CapsuleGeometry,
  ConeGeometry,
  CylinderGeometry,
  LatheGeometry,
  SphereGeometry,
  TorusGeometry,
  Vector2,
} from 'three';
import { cacheGeometri, deret, gabungKeping, kepingWarna } from '../kit';

const { PI } = Math;
/**
 * Slightly below the soil's surface, which lies at 0.21 + 0.015 = 0.225, so no gap shows under a
 * leaning stalk.
 */
const TINGGI_TANAH = 0.205;

/**
 * Radius and height, from the middle of the base out and up to the rim. Starting at radius 0
 * closes the bottom.
 */
const PROFIL_POT = [
  [0, 0],
  [0.12, 0],
  [0.152, 0.03],
  [0.163, 0.11],
  [0.156, 0.19],
  [0.15, 0.225],
] as const;

/**
 * A torus is made standing up; the quarter turn lays it flat round a stem or rim.
 */
const gelang = (jari: number, tebal: number, warna: string, x: number, y: number, z = 0) =>
  kepingWarna(new TorusGeometry(jari, tebal, 4, 12), warna, x, y, z, PI / 2);

function potTanaman() {
  const profil = PROFIL_POT.map(([jari, y]) => new Vector2(jari, y));
  return [
    kepingWarna(new LatheGeometry(profil, 12), '#2a2530'),
    gelang(0.15, 0.016, '#3b3445', 0, 0.222),
    kepingWarna(new CylinderGeometry(0.146, 0.146, 0.03, 12), '#5a3a24', 0, 0.21),
  ];
}

const dalamPot = (nama: string, buat: () => BufferGeometry[]) => () =>
  cacheGeometri(`pendukung:${nama}`, () => gabungKeping([...potTanaman(), ...buat()]));

/** Stands pieces on the soil, leaning outwards along a heading. */
const tancap = (keping: BufferGeometry[], condong: number, arah: number) =>
  keping.map((satu) => satu.rotateZ(-condong).rotateY(arah).translate(0, TINGGI_TANAH, 0));

/**
 * A cylinder is centred on its origin, so it is raised by half its height to put its foot at 0.
 */
const tangkai = (jariAtas: number, jariBawah: number, tinggi: number, warna: string) =>
  kepingWarna(new CylinderGeometry(jariAtas, jariBawah, tinggi, 5), warna, 0, tinggi / 2);

/**
 * With a radius of 0.5 the three scales are full widths: (0.06, 0.6, 0.28) is 0.06 thick and 0.6
 * tall.
 */
const lonjong = (x: number, y: number, z: number) => new SphereGeometry(0.5, 8, 5).scale(x, y, z);

/**
 * Stalk and blade shrink about the foot, so a smaller leaf still starts at the soil: its tip drops
 * from 0.8 to 0.624 at size 0.78.
 */
const daunSawi = (besar: number, warna: string) =>
  [tangkai(0.02, 0.03, 0.3, '#eef4d6'), kepingWarna(lonjong(0.06, 0.6, 0.28), warna, 0, 0.5)].map((keping) =>
    keping.scale(besar, besar, besar),
  );

/** Mustard greens. */
export const geometriSawi = dalamPot('sawi', () => [
  ...deret(6, (i) => tancap(daunSawi(1, i % 2 ? '#449e58' : '#3a9150'), i % 2 ? 0.62 : 0.5, (i * PI) / 3)),
  ...deret(3, (i) => tancap(daunSawi(0.78, '#5bb46a'), 0.16, 0.5 + (i * 2 * PI) / 3)),
]);

/** Height, heading and tilt. */
const DAUN_TERONG = [
  [0.42, 0.3, -0.25],
  [0.55, 2.2, -0.35],
  [0.68, 4.1, -0.2],
  [0.8, 1.2, -0.3],
  [0.92, 3.2, -0.15],
  [1.02, 5.3, 0.1],
] as const;

/**
 * The cap is slightly wider than the fruit, 0.069 against 0.065, so it lies over the skin. The
 * little stalk is shifted against the sign of `x`, back towards the stem, and all three pieces
 * tilt together before they are moved into place.
 */
const buahTerong = (x: number, y: number, z: number, condong: number) =>
  [
    kepingWarna(new CapsuleGeometry(0.065, 0.17, 3, 8), '#5b2a7a'),
    kepingWarna(new SphereGeometry(0.069, 8, 3, 0, 2 * PI, 0, 1.3), '#3f7a2c', 0, 0.088),
    kepingWarna(new CylinderGeometry(0.011, 0.011, 0.11, 4), '#3f7a2c', -0.3 * x, 0.18, 0, 0, 0, Math.sign(x) * 0.8),
  ].map((keping) => keping.rotateZ(condong).translate(x, y, z));

/** An eggplant tied to its stake. */
export const geometriTerong = dalamPot('terong', () => [
  tangkai(0.013, 0.016, 1, '#d9c27e').translate(-0.045, 0.15, 0.03),
  ...[0.55, 0.9].map((y) => gelang(0.018, 0.007, '#b89a55', -0.045, y, 0.03)),
  ...tancap([tangkai(0.016, 0.024, 0.82, '#4f8a35')], 0.04, 0),
  gelang(0.055, 0.008, '#e6d7a6', -0.01, 0.8, 0.015),
  ...DAUN_TERONG.map(([y, arah, condong], i) => {
    // Shifted outwards before it is turned, so the leaf reaches from 0.01 to 0.33 and swings round
    // the stem, not round its own middle.
    const daun = lonjong(0.32, 0.045, 0.19).translate(0.17, 0, 0);
    return kepingWarna(daun, i % 2 ? '#2f7d3c' : '#3a8a45', 0, y, 0, 0, arah, condong);
  }),
  ...buahTerong(0.13, 0.5, 0.05, 0.25),
  ...buahTerong(-0.11, 0.64, -0.06, -0.2),
]);

/**
 * A four-sided cone pressed to a fifth of its thickness, with its base at 0 so that it tilts from
 * there.
 */
const daunPanah = () => new ConeGeometry(0.075, 0.25, 4).scale(0.2, 1, 1).translate(0, 0.125, 0);

/** Water spinach. */
export const geometriKangkung = dalamPot('kangkung', () =>
  deret(9, (i) => {
    // The remainder mixes the heights: stalks 0, 1 and 2 are 0.42, 0.54 and 0.66 tall.
    const tinggi = 0.42 + 0.06 * ((7 * i) % 5);
    const keping = [
      tangkai(0.009, 0.013, tinggi, '#c8e292'),
      kepingWarna(daunPanah(), i % 2 ? '#2f8a3a' : '#3c9a46', 0, tinggi - 0.02),
    ];
    if (i % 2 === 0) keping.push(kepingWarna(daunPanah(), '#2f8a3a', 0, 0.55 * tinggi, 0, 0, 0, -0.9, 0.8));
    // Three leans take turns, 0.12, 0.25 and 0.38, which fills the pot from the middle outwards.
    return tancap(keping, 0.12 + 0.13 * (i % 3), (i * 2 * PI) / 9 + 0.3 * (i % 3));
  }),
);
