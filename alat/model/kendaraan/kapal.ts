/*
 * Builds two ships out of one shared hull. A single function maps a place round the outline and a
 * height to a point, and the skin, the deck and the rail sample it, so they meet without being
 * fitted by hand; the eyes are then cast onto the skin. Each ship adds its upper works as nested
 * lists of parts and passes the whole to jala as one mesh. The hull comes with its bow toward +z,
 * and the freighter is turned round only at the end.
 */
import {
  balok,
  berona,
  bubut,
  bulat,
  type Cat,
  cincin,
  deret,
  kisi,
  landai,
  lerp,
  PI,
  type Susunan,
  sapu,
  sepasang,
  sin,
  taruh,
  type V,
} from '../bahan/bentuk';
import { jala } from '../bahan/jala';
import { diKulit, mata } from '../bahan/wajah';

const KACA = berona('#1d5a96', '#8fd4ff');
const PUTIH = berona('#d5dbe2', '#fff');
const KAYU = '#a8703c';

/**
 * Length and width are those at the rail; the keel is a fifth shorter. The bands of paint must
 * rise and end at 1, or the skin stops short of the rail, and the last one must cover the height
 * of the eyes.
 */
interface Lambung {
  panjang: number;
  lebar: number;
  tinggi: number;
  /** How much higher the bow is. */
  haluan: number;
  /** Paint from the keel up: where each band ends, 0..1, and its colour. */
  pita: readonly (readonly [sampai: number, warna: Cat])[];
  geladak: string;
  bibir: string;
  /** The eyes' radius, and the slant of their brows. */
  mata: readonly [jari: number, galak: number];
}

/** A hull with deck, rail and eyes; the keel lies on y 0, the bow at +z. */
function lambung({ panjang, lebar, tinggi, haluan, pita, geladak, bibir, mata: [jari, galak] }: Lambung): Susunan {
  // keliling goes once round the outline: 0 at the stern, along the −x side to the bow at 0.5, and
  // back along +x. naik is 0 at the keel and 1 at the rail.
  function titik(keliling: number, naik: number): V {
    // The way from stern (0) to bow (1), the same for both sides: keliling 0.25 and 0.75 both give
    // 0.5. The cosine sets the samples closer together at the two ends, where the outline bends
    // most.
    const c = (1 - Math.cos(2 * PI * keliling)) / 2;
    // The share of full width: a quarter ellipse up to c 0.16, then 1, then a taper from c 0.55 to
    // the bow. It is about 0.87 at c 0.08 and 0.85 at c 0.775, and 0 at both ends, so that the
    // sides close. The clamps also keep negative numbers away from the fractional powers, which
    // would give NaN.
    const denah =
      Math.min(1 - (1 - Math.min(1, c / 0.16)) ** 2, 1) ** 0.5 * (1 - Math.max(0, (c - 0.55) / 0.45) ** 2.4) ** 0.8;
    // Zero at the keel, so the sides meet in a line, yet already 0.86 at half height, which makes
    // the belly round.
    const kembung = sin((naik * PI) / 2) ** 0.45;
    return [
      ((keliling < 0.5 ? -1 : 1) * denah * kembung * lebar) / 2,
      naik * (tinggi + haluan * landai(c, 0.45, 1.1)),
      (c - 0.5) * panjang * lerp(0.8, 1, naik),
    ];
  }
  // Each band starts where the one before it ended, the first at 0. Neighbours sample the same 48
  // steps round the hull, so their edges coincide.
  const kulit = pita.map(([sampai, warna], i) =>
    kisi(4, 48, (u, v) => titik(v, lerp(pita[i - 1]?.[0] ?? 0, sampai, u)), warna),
  );
  // Each strip joins two points with equal c on opposite sides, such as 0.25 and 0.75. At 0.92 of
  // the height the deck lies below the rail.
  const lantai = kisi(24, 1, (u, v) => titik(v ? u / 2 : 1 - u / 2, 0.92), geladak);
  // Only height and length are taken from this point near the bow; the ray for an eye starts on
  // the midline and goes sideways. Its height of 0.72 has to fall in the last band, since that is
  // the only one tested, and a miss throws.
  const [, y, z] = titik(0.365, 0.72);
  return [
    kulit,
    lantai,
    sapu(
      deret(49, (_, t) => titik(t, 1)),
      lebar * 0.03,
      bibir,
      { ruas: 72, sisi: 6, samping: [0, 1, 0] },
    ),
    sepasang((s) =>
      taruh(
        mata(jari, { lirik: -s * 0.25, alis: '#14202e', miring: s * galak }),
        diKulit(kulit[kulit.length - 1], [0, y, z], [s, 0, 0]),
      ),
    ),
  ];
}

/**
 * Eight stripes in turn, orange first. The factor is 7.99 and not 8 so that v 1 still falls in
 * stripe 7 and does not open a ninth.
 */
const pelampung = (di: V, jari: number) =>
  taruh(
    cincin(jari, jari * 0.36, (_p, _n, _u, v) => (Math.floor(v * 7.99) % 2 ? '#fff' : '#ff5a1f'), 24),
    { di, putar: [0, 0, PI / 2] },
  );

/** The storm's scowling fishing boat, bow toward +z. */
export function kapalIkan() {
  // The six pennants are quads whose far edge shrinks to a point: at u 1 both corners get the same
  // place. Their upper edge falls 0.35 over 0.5, the slope of the stay they hang from, which drops
  // 3.3 over 4.7; if the stay moves, they must too.
  return jala(
    'kapal',
    [
      lambung({
        panjang: 13,
        lebar: 4.6,
        tinggi: 2.7,
        haluan: 1.7,
        pita: [
          [0.42, '#b8282c'],
          [0.5, '#fff'],
          [1, berona('#1558b8', '#3a9cff')],
        ],
        geladak: '#d6a868',
        bibir: '#ffd23f',
        mata: [0.6, 0.45],
      }),
      balok([0, 3.7, -2.4], [2.8, 2.6, 3.2], PUTIH, { tumpul: 0.35 }),
      balok([0, 5.08, -2.3], [3.3, 0.34, 3.9], '#d7261e', { tumpul: 0.16 }),
      [-0.8, 0, 0.8].map((x) => balok([x, 4.2, -0.82], [0.66, 0.8, 0.14], KACA, { tumpul: 0.06 })),
      sapu(
        [
          [0.6, 5.1, -3.2],
          [0.6, 6.2, -3.35],
        ],
        0.3,
        (p) => (p.y > 6 ? '#23242a' : '#ffd23f'),
        { ruas: 5 },
      ),
      sapu(
        [
          [0, 2.6, 1.6],
          [0, 8, 1.6],
        ],
        [0.16, 0.09],
        KAYU,
      ),
      sapu(
        [
          [0, 7.6, 1.6],
          [0, 4.3, 6.3],
        ],
        0.035,
        '#f3e3c2',
        { sisi: 4 },
      ),
      sapu(
        [
          [0, 7.6, 1.6],
          [0, 5.2, -1.5],
        ],
        0.035,
        '#f3e3c2',
        { sisi: 4 },
      ),
      deret(6, (i, t) =>
        kisi(
          1,
          1,
          (u, v) => [0, lerp(7.3, 4.9, t) - u * 0.65 - v * 0.35 * (1 - u), lerp(2, 5.4, t) + lerp(v * 0.5, 0.25, u)],
          ['#ff5a1f', '#ffd23f', '#2e9e4f'][i % 3],
        ),
      ),
      bulat([0, 8.1, 1.6], 0.24, '#fff3a0'),
      bulat([0, 3.1, 3], [1.1, 0.6, 1.1], (p) => (sin(p.x * 9) * sin(p.z * 9) > 0 ? '#2f8f78' : '#1c5c50'), {
        sisi: 18,
      }),
      deret(5, (i) => bulat([0.95 * sin(i * 1.3), 3.45, 3 + 0.95 * Math.cos(i * 1.3)], 0.2, '#ff7a1a', { sisi: 8 })),
      sepasang((s) => [
        balok([s * 1.36, 4.2, -1.8], [0.14, 0.8, 1], KACA, { tumpul: 0.06 }),
        pelampung([s * 1.5, 3.8, -3.1], 0.38),
        [-3, -1, 1].map((z) =>
          taruh(cincin(0.33, 0.15, '#23242a', 12), { di: [s * 2.35, 2.1, z], putar: [0, 0, PI / 2] }),
        ),
        taruh(
          bubut(
            [
              [0.36, 0],
              [0.45, 0.45],
              [0.36, 0.9],
              [0, 0.9],
            ],
            KAYU,
            { sisi: 10 },
          ),
          { di: [s * 1.2, 2.5, 0.3] },
        ),
      ]),
    ],
    { duaSisi: true, kasar: 0.5 },
  );
}

/** The guards' freighter with a suction pipe on either side, bow toward −z. */
export function kapalKargo() {
  const WARNA = ['#ff7a1a', '#2f8cff', '#ffd23f', '#2fbf4f', '#e53935'];
  // Four rows of three stacks, one to three high. Row 0 has 2, 3 and 1: its middle lane gets the
  // extra box of the first two rows, and its last lane misses the second because (0 + 2 + 1) % 3
  // is 0.
  const peti = deret(4, (baris) =>
    deret(3, (lajur) =>
      deret(1 + ((baris * 2 + lajur + 1) % 3 ? 1 : 0) + (baris < 2 && lajur === 1 ? 1 : 0), (susun) => {
        const [x, y, z] = [(lajur - 1) * 1.7, 4.5 + susun * 1.5, -3.6 + baris * 3];
        // A step across adds 1, along 2 and upward 3, none a multiple of 5, so boxes next to each
        // other differ in colour. Row 1, lane 1, level 2 gives 9 % 5 = 4.
        const warna = WARNA[(baris * 2 + lajur + susun * 3) % 5];
        // The ribs are 0.1 wider than the box and show on both sides, yet still leave 0.04 between
        // lanes that are 1.7 apart.
        return [
          balok([x, y, z], [1.56, 1.45, 2.8], warna, { tumpul: 0.1 }),
          deret(4, (k) => balok([x, y, z - 0.9 + k * 0.6], [1.66, 1.1, 0.2], berona('#444', warna))),
        ];
      }),
    ),
  );
  // The storeys are 1.9 high but only 1.8 apart, so they overlap and leave no gap. The glass is
  // 0.08 larger than its storey, or it would vanish in the wall. In the funnel's outline, close
  // pairs of rings straddle the colour limits 0.82 and 1.42 to keep the stripes' edges sharp.
  const bagian = [
    lambung({
      panjang: 26,
      lebar: 7.4,
      tinggi: 4.1,
      haluan: 1.9,
      pita: [
        [0.42, '#8a1c22'],
        [0.5, '#fff'],
        [1, berona('#e85a0c', '#ffa22e')],
      ],
      geladak: '#4f8f6a',
      bibir: '#fff',
      mata: [0.9, -0.1],
    }),
    peti,
    deret(3, (i) => [
      balok([0, 4.8 + i * 1.8, -8.4], [5.6 - i * 0.6, 1.9, 4.6 - i * 0.7], PUTIH, { tumpul: 0.35 }),
      deret(3, (k) => balok([0, 5.05 + i * 1.8, -8.4 + (k - 1) * (1.2 - i * 0.2)], [5.68 - i * 0.6, 0.65, 0.7], KACA)),
      balok([0, 5.05 + i * 1.8, -8.4], [4.2 - i * 0.5, 0.65, 4.68 - i * 0.7], KACA),
    ]),
    balok([0, 9.45, -8.4], [5.4, 0.3, 3.8], '#1e6fd9', { tumpul: 0.14 }),
    taruh(
      bubut(
        [
          [0.95, 0],
          [0.9, 0.8],
          [0.88, 0.85],
          [0.85, 1.4],
          [0.85, 1.45],
          [0.8, 2],
          [0, 2],
        ],
        (p) => (p.y > 1.42 ? '#23242a' : p.y > 0.82 ? '#fff' : '#d7261e'),
      ),
      { di: [0, 9.5, -8.9], putar: [-0.12, 0, 0] },
    ),
    sapu(
      [
        [0, 4.8, 9.6],
        [0, 9, 9.6],
      ],
      [0.2, 0.1],
      '#fff',
    ),
    bulat([0, 9.1, 9.6], 0.3, '#ffd23f'),
    sepasang((s) => [
      sapu(
        [
          [s * 2.6, 4.2, -5.4],
          [s * 3.6, 5.6, -5.2],
          [s * 4.5, 4.4, -4.2],
          [s * 4.5, 1.2, -2.6],
        ],
        [0.45, 0.45, 0.45, 0.5, 0.9],
        (_p, _n, u) => (Math.round(u * 24) % 2 ? '#ffd23f' : '#3a404a'),
        { ruas: 20, sisi: 10, samping: [0, 0, 1] },
      ),
      pelampung([s * 3.75, 3.2, 1], 0.45),
    ]),
  ];
  // The half turn comes last, over the hull and all its load, so every coordinate above is still
  // for a bow toward +z: the bridge at z −8.4 ends at +8.4.
  return jala('kapal', taruh(bagian, { putar: [0, PI, 0] }), { duaSisi: true, kasar: 0.5 });
}
