// The showcase's long boat: 30 m, the bow at −z. Its origin lies on the water, not on the gunwale's line.
import { Object3D } from 'three';
import {
  abs,
  balok,
  berona,
  bubut,
  bulat,
  campur,
  cincin,
  cos,
  deret,
  jalur,
  kisi,
  lerp,
  PI,
  type Susunan,
  sapu,
  sepasang,
  sin,
  taruh,
  type V,
} from '../bahan/bentuk';
import { jala, kelompok } from '../bahan/jala';
import { diKulit, mata } from '../bahan/wajah';

/**
 * Height of the gunwale over the water amidships, the lowest point of `bibir`.
 */
const APUNG = 0.45;
const KURSI = 22;
const EMAS = berona('#d8901a', '#ffd64a');
const MERAH = '#d7261e';

// The hull by the fraction c from the bow.
const lebar = (c: number) => 0.85 * abs(sin(PI * c)) ** 0.45;
/**
 * The smaller power makes the depth fill out sooner than the width: at c = 0.1 it has 70% of its
 * full value, the width 59%. `abs` keeps the base from going negative, which would give NaN.
 */
const dalam = (c: number) => 0.78 * abs(sin(PI * c)) ** 0.3;
/**
 * Both ends rise by 1.1 and the bow by 0.35 more: 1.9 at the bow, 0.45 in the middle, 1.55 at the
 * stern. `Math.max` keeps the extra out of the rear half.
 */
const bibir = (c: number) => APUNG + 1.1 * abs(2 * c - 1) ** 7 + 0.35 * Math.max(0, 1 - 2 * c) ** 3;
const zDi = (c: number) => (c - 0.5) * 30;
/**
 * The inverse of `zDi`; both hold the length of 30 and must change together.
 */
const cDi = (z: number) => z / 30 + 0.5;

/**
 * An empty object that only marks a place by its name.
 */
const titik = (name: string, di: V) => {
  const tanda = Object.assign(new Object3D(), { name });
  tanda.position.set(...di);
  return tanda;
};

/** A golden hornbill, stretched forward so that it leaves the dancer in sight. */
export function haluan(): Susunan {
  // Also the last point of the neck, so the neck always ends inside the head.
  const pusat: V = [0, 2.12, -16.15];
  const kepala = bulat(pusat, [0.24, 0.25, 0.32], EMAS, { sisi: 14 });
  const leher: V[] = [[0, 1.5, -14.6], [0, 1.6, -15.3], [0, 1.75, -15.85], pusat];
  // The inner `taruh` tips each ring upright first, and the outer one then aims it along the neck.
  // Both turns in one call would not keep that order plain.
  return [
    kepala,
    sapu(leher, [0.2, 0.16, 0.14], EMAS),
    [0.3, 0.5, 0.7].map((t) =>
      taruh(taruh(cincin(0.165, 0.035, MERAH, 10), { putar: [PI / 2, 0, 0] }), {
        di: jalur(leher).getPoint(t),
        hadap: jalur(leher).getTangent(t),
      }),
    ),
    sapu(
      [
        [0, 2.1, -16.35],
        [0, 2.1, -16.7],
        [0, 1.92, -17],
      ],
      [0.14, 0.1, 0.015],
      '#ff7a1a',
    ),
    deret(4, (i) =>
      sapu(
        [
          [0, 2.28 - i * 0.05, -16.25 + i * 0.12],
          [0, 2.52 - i * 0.09, -16.15 + i * 0.15],
          [0, 2.6 - i * 0.12, -15.92 + i * 0.14],
        ],
        [0.06, 0.075, 0.015],
        i % 2 ? EMAS : MERAH,
        { ruas: 4, sisi: 6 },
      ),
    ),
    sepasang((s) => taruh(mata(0.085, { alis: MERAH, sisi: 10 }), diKulit(kepala, pusat, [s, 0.3, -0.7]))),
  ];
}

/** The curled tail, and the yellow parasol of honour before it. */
const buritan = (): Susunan => [
  sapu(
    [
      [0, 1.15, 14.6],
      [0, 1.8, 15.4],
      [0, 2.7, 15.6],
      [0, 3.05, 15.1],
      [0, 2.7, 14.85],
      [0, 2.55, 15.15],
    ],
    [0.2, 0.15, 0.1, 0.05],
    EMAS,
  ),
  deret(4, (i) =>
    sapu(
      [
        [0, 1.6 + i * 0.35, 15.25 + i * 0.11],
        [0, 1.85 + i * 0.48, 16 + i * 0.03],
      ],
      [0.08, 0.16, 0.02],
      i % 2 ? EMAS : MERAH,
      { ruas: 3, sisi: 6, samping: [0, 1, 0], pipih: 0.4 },
    ),
  ),
  sapu(
    [
      [0, 0.6, 12.6],
      [0, 3.3, 12.6],
    ],
    0.035,
    '#d8c08a',
    { sisi: 6 },
  ),
  taruh(
    bubut(
      [
        [0.8, -0.18],
        [0.8, 0],
        [0.5, 0.25],
        [0, 0.4],
      ],
      (_p, _n, u) => (u ? '#ffd23f' : MERAH),
      { sisi: 20, lekuk: (_, a) => 1 + 0.04 * cos(10 * a) },
    ),
    { di: [0, 2.85, 12.6] },
  ),
];

/**
 * Hull, rail, floor, benches and seats all ask the same curves for their place, so a new hull
 * shape carries them along. Bird and tail have fixed points and don't follow.
 */
export function perahuJalur() {
  // Each cross-section is half an ellipse: v = 0 is the gunwale at -x, 0.5 the keel and 1 the
  // gunwale at +x. Amidships the keel lies 0.33 under the water.
  const lambung = kisi(120, 18, (c, v) => [-cos(PI * v) * lebar(c), bibir(c) - sin(PI * v) * dalam(c), zDi(c)], '#fff');
  // The rails stop just short of the tips, where the width is 0 and both would run into one
  // another.
  const rel = sepasang((s) =>
    sapu(
      deret(60, (_, t) => lerp(0.004, 0.996, t)).map((c): V => [s * lebar(c), bibir(c) + 0.02, zDi(c)]),
      0.07,
      '#fff',
      { ruas: 90, sisi: 6 },
    ),
  );
  // The floor lies above the water, which would show inside the hull otherwise.
  const lantai = kisi(
    60,
    1,
    (c, v) => [(1 - 2 * v) * lebar(c) * 0.88, bibir(c) - dalam(c) * 0.38, zDi(c)],
    (_p, _n, u) => campur('#5a3a20', '#7a5230', Math.round(u * 60) % 2),
  );
  // A rower sits by the gunwale on the side of the paddle, so that it clears the hull.
  const duduk = deret(KURSI, (i, t): V => {
    // Seats are about a metre apart and leave bow and stern free.
    const z = lerp(-10.8, 10.8, t);
    // Even seats are at +x, odd ones at -x. Amidships that is 0.85 - 0.27 = 0.58 from the middle.
    return [(i % 2 ? -1 : 1) * (lebar(cDi(z)) - 0.27), bibir(cDi(z)) + 0.02, z];
  });
  // The seat's x is dropped, because a bench spans the boat whichever side its rower takes.
  const bangku = duduk.map(([, y, z]) =>
    balok([0, y - 0.09, z + 0.04], [2 * lebar(cDi(z)) - 0.06, 0.06, 0.3], '#b98850'),
  );
  const penari: V = [0, bibir(cDi(-13.7)) + 0.12, -13.7];
  // Half its thickness of 0.14 is 0.07, so the top is level with the dancer's mark.
  const panggung = balok([0, penari[1] - 0.07, penari[2]], [0.8, 0.14, 0.85], MERAH, { tumpul: 0.05 });
  // The marks are children of the boat and so move with it. They are named `duduk0` to `duduk21`,
  // by seat from the bow, and `penari`.
  return kelompok(
    jala('lambung', lambung, { warna: '#7a1d14', uv: true, duaSisi: true }),
    jala('bibir', rel, { warna: '#ff7a1a', kasar: 0.4 }),
    jala('hiasan', [lantai, bangku, panggung, haluan(), buritan()], { duaSisi: true, kasar: 0.55 }),
    ...duduk.map((di, i) => titik(`duduk${i}`, di)),
    titik('penari', penari),
  );
}
