/*
 * Builds the geometry of a chilli bush, a banana peel, skid streaks, a durian with its branch and
 * leaves, and a small star. Most shapes are merged from painted pieces, and each is built once, on
 * first use. The branch and its leaves follow the same curve, so moving a control point moves
 * both. Where a shape is bent, its steps depend on their order, since colours and bends read
 * coordinates that later steps overwrite.
 */
import {
  CatmullRomCurve3,
  Color,
  ConeGeometry,
  CylinderGeometry,
  ExtrudeGeometry,
  IcosahedronGeometry,
  OctahedronGeometry,
  PlaneGeometry,
  Shape,
  SphereGeometry,
  TubeGeometry,
  Vector3,
} from 'three';
import { jepitSatu } from '../../../../runtime/kanvas/easing';
import { type Acak, buatAcak } from '../../../../runtime/tiga-d/kit';
import { campur } from '../../../../shared/kurva';
import { deret, kepingWarna } from '../../../kit';
import { antara, sudutAcak } from '../undi';
import { arahkan, arahSpiral, batang, bentuk, campurWarna, kepingGradasi, lenturkan, model } from './pahat';

const { PI } = Math;

/**
 * Each row holds the centre x, y, z of a leaf clump, its radius and its colour. The centre is also
 * where the clump's stalk ends.
 */
const RUMPUN_CABAI = [
  [0, 0.8, 0, 0.25, '#3db54a'],
  [0.18, 0.62, 0.08, 0.22, '#2f9e3f'],
  [-0.17, 0.64, -0.06, 0.22, '#46c255'],
  [0.05, 0.56, -0.19, 0.21, '#37a845'],
  [-0.05, 0.52, 0.19, 0.21, '#2b9139'],
  [0.09, 0.95, 0.04, 0.17, '#4cc65a'],
] as const;
const HIJAU_TANGKAI = '#2d7a33';

function buahCabai(i: number, acak: Acak) {
  const arah = (i / 16) * 2 * PI + 0.3 * acak();
  const y = antara(0.36, 0.86, acak);
  // Fruits above 0.75 sit 0.08 closer in, because the bush narrows there.
  const jarak = antara(0.33, 0.39, acak) - (y > 0.75 ? 0.08 : 0);
  const buah = lenturkan(new ConeGeometry(0.045, 0.27, 6, 3), (titik) => {
    // Bends the tip by 0.06 towards -x while the cone still points up. The half turn below flips
    // it, so the fruit hangs and curls outward.
    titik.x -= 0.06 * (titik.y / 0.27 + 0.5) ** 2;
  });
  // Fruit and cap are assembled at the origin, tilted together, pushed out along x and only then
  // swung round the bush, so every fruit leans away from the centre.
  return [
    kepingWarna(buah.rotateZ(PI), i % 3 === 2 ? '#d02a12' : '#e8341c'),
    kepingWarna(new ConeGeometry(0.05, 0.05, 6), HIJAU_TANGKAI, 0, 0.15),
  ].map((keping) => keping.rotateZ(0.35).translate(jarak, y, 0).rotateY(arah));
}

export const geometriCabai = model('cabai', () => {
  const acak = buatAcak(11);
  return [
    kepingWarna(new SphereGeometry(0.36, 12, 4, 0, 2 * PI, 0, PI / 2).scale(1, 0.3, 1), '#6b4428'),
    ...RUMPUN_CABAI.flatMap(([x, y, z, jari, warna]) => {
      const daun = new IcosahedronGeometry(jari, 1).rotateX(sudutAcak(acak)).rotateY(sudutAcak(acak));
      return [
        kepingWarna(batang(new Vector3(), new Vector3(x, y, z), 0.024, 0.014), HIJAU_TANGKAI),
        kepingWarna(daun.scale(1, 0.84, 1), warna, x, y, z),
      ];
    }),
    ...deret(16, (i) => buahCabai(i, acak)),
  ];
});

const PANJANG_KULIT = 0.56;

/**
 * Cuts one strip of peel upright in the xy plane, paints it, then lays it down along -z.
 */
function lembarKulit() {
  const garis = new Shape()
    .moveTo(-0.11, 0)
    .quadraticCurveTo(-0.1452, 0.308, 0, PANJANG_KULIT)
    .quadraticCurveTo(0.1452, 0.308, 0.11, 0);
  const lembar = new ExtrudeGeometry(garis, {
    depth: 0.026,
    bevelThickness: 0.01,
    bevelSize: 0.012,
    bevelSegments: 1,
    curveSegments: 9,
  });
  // Painted before bending, while y still measures the length. Yellow is full at 0.4 of it, y =
  // 0.224, and the brown tip begins beyond 0.86.
  const keping = kepingGradasi(lembar, ({ y }) => {
    const bagian = y / PANJANG_KULIT;
    return bagian > 0.86 ? new Color('#6b4a1e') : campurWarna('#d8d050', '#f2d04a', bagian / 0.4);
  });
  return lenturkan(keping, (titik) => {
    // The bevel carries y slightly past both ends, hence the clamp.
    const bagian = jepitSatu(titik.y / PANJANG_KULIT);
    // Height along the strip: 0.215 at the root, 0.075 halfway and 0.095 at the tip, so it slopes
    // down and curls up again.
    const angkat = 0.2 * (1 - bagian) ** 2 + 0.08 * bagian ** 3 + 0.015;
    // Length becomes -z and thickness becomes height. This is a true quarter turn and no
    // mirroring, so the faces still point outward.
    titik.set(titik.x * (1 + 0.35 * bagian), angkat + titik.z, -(0.07 + 0.95 * titik.y));
  });
}

export const geometriPisang = model('pisang', () => [
  ...deret(4, (i) => lembarKulit().rotateY((i * PI) / 2 + 0.35)),
  kepingWarna(new SphereGeometry(0.12, 10, 8).scale(1, 1.25, 1), '#f2d04a', 0, 0.16),
  kepingWarna(new CylinderGeometry(0.035, 0.055, 0.17, 7), '#6b4a1e', 0, 0.33, 0, 0, 0, 0.2),
]);

/** The four streaks of a skid, one metre long towards -z. */
export const geometriGaris = model('garis', () =>
  [-0.62, -0.3, 0.3, 0.62].map((x) => kepingWarna(new PlaneGeometry(0.16, 1), '#ffffff', x, 0.035, -0.5, -PI / 2)),
);

/** The durian's branch rises at the right of the road and arches over towards x = 0. */
export const lengkungDahan = () =>
  new CatmullRomCurve3([
    new Vector3(3.2, -0.3, -0.7),
    new Vector3(3.05, 1.6, -0.65),
    new Vector3(2.75, 3.1, -0.55),
    new Vector3(1.7, 3.75, -0.45),
    new Vector3(0.75, 3.7, -0.35),
    new Vector3(0.3, 3.5, -0.3),
  ]);

/** Its triangles run from the foot to the tip. */
export const geometriDahan = model('dahan', () => {
  const [ruas, sisi] = [44, 7];
  const lengkung = lengkungDahan();
  const pipa = lenturkan(new TubeGeometry(lengkung, ruas, 0.13, sisi), (titik, i) => {
    // A tube has `sisi + 1` points per ring, as the first is repeated to close it. Point 20 is
    // thus in ring 2, at 2/44 of the curve. This needs the tube's own point order, so it must run
    // before the pieces are merged.
    const bagian = Math.floor(i / (sisi + 1)) / ruas;
    const poros = lengkung.getPointAt(bagian);
    // Scales each ring about its own centre: the radius goes from 0.1625 at the foot to 0.052 at
    // the tip.
    titik
      .sub(poros)
      .multiplyScalar(campur(1.25, 0.4, bagian))
      .add(poros);
  });
  return [kepingGradasi(pipa, ({ y }) => campurWarna('#5a3a20', '#7a5232', y / 3.7))];
});

/** The part of the branch that its leaves grow from; it is their model's origin. */
export const PUSAT_DAUN_DAHAN = 0.7;

export const geometriDaunDahan = model('daunDahan', () => {
  const acak = buatAcak(7);
  const lengkung = lengkungDahan();
  const pusat = lengkung.getPointAt(PUSAT_DAUN_DAHAN);
  return deret(14, (i) => {
    // The last leaf sits at 0.4 + 0.042 * 13 = 0.946, still on the curve. More leaves need a
    // smaller step, since the position must not pass 1.
    const { x, y, z } = lengkung.getPointAt(0.4 + 0.042 * i).sub(pusat);
    // Shifted so that the leaf's end, not its middle, is at the origin; the turns then hinge it
    // there, and the positive x turn makes it droop.
    const daun = new SphereGeometry(0.34, 8, 5).scale(0.42, 0.07, 1).translate(0, 0, 0.32);
    daun.rotateX(antara(0.35, 1.15, acak)).rotateY(sudutAcak(acak));
    return kepingWarna(daun, ['#2f6b2a', '#3b7d2f', '#4a8a35'][i % 3], x, y, z);
  });
});

export const geometriDurian = model('durian', () => [
  kepingWarna(new IcosahedronGeometry(0.42, 2).scale(1, 1.08, 1), '#8a9a3a'),
  ...deret(44, (i) => {
    // Has length 1, as `arahkan` requires.
    const arah = arahSpiral(i, 44);
    const duri = arahkan(new ConeGeometry(0.055, 0.15, 5, 1, true).translate(0, 0.075, 0), arah);
    // Spikes are open at the base, so they start a little inside the ball: 0.4 against its radius
    // of 0.42, and 0.43 against 0.4536 in height.
    return kepingWarna(duri, i % 3 === 2 ? '#7d8c30' : '#9aaa44', 0.4 * arah.x, 0.43 * arah.y, 0.4 * arah.z);
  }),
  kepingWarna(new CylinderGeometry(0.035, 0.05, 0.2, 6), '#6e4a2a', 0, 0.52),
]);

export const geometriBintang = bentuk('bintang', () => new OctahedronGeometry(0.075));
