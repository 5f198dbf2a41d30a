/*
 * Builds an elephant's skeleton, hangs a coloured skin on it and records two clips. The same seven
 * points give the trunk's joints and its swept tube, so bones and skin line up at rest. `gajah`
 * makes the skeleton first, lets `bangun` bind each group of shapes to a bone while nothing is
 * bent, and then records the clips by calling one pose function with changing amounts of lift,
 * phase and pumping.
 */
import { Euler } from 'three';
import {
  abs,
  berona,
  bulat,
  type Cat,
  campur,
  cincin,
  cos,
  deret,
  jalur,
  kisi,
  landai,
  lerp,
  PI,
  sapu,
  sepasang,
  sin,
  taruh,
  type V,
} from '../bahan/bentuk';
import { buatKerangka, diRantai, type Kerangka, type TabelTulang } from '../bahan/jala';
import { lebur, lengan, telur } from '../bahan/lebur';
import { diKulit, mata, pipi } from '../bahan/wajah';

const KULIT = berona('#737c9e', '#a9b4d0');
const EMAS = '#ffc93a';
const KEPALA: V = [0, 2.52, -1.1];
const BELALAI: V[] = [
  [0, 2.42, -1.62],
  [0, 2.2, -1.98],
  [0, 1.85, -2.14],
  [0, 1.48, -2.15],
  [0, 1.14, -2.1],
  [0, 0.84, -2.1],
  [0, 0.62, -2.22],
];
/** The game finds the animal's direction, and where the water leaves, by these two. */
const UJUNG_BELALAI = 'proboscis09_end_049';
const UJUNG_EKOR = 'tail1_Joint4_end_052';
/**
 * Seven points give `belalai0` to `belalai5` and then the name the game looks up. In TULANG each
 * hangs from the one before it; the first finds nothing at index −1 and falls back to `kepala`.
 */
const RUAS = BELALAI.map((_, i) => (i < BELALAI.length - 1 ? `belalai${i}` : UJUNG_BELALAI));
const telinga = (s: number) => (s < 0 ? 'telingaKiri' : 'telingaKanan');

const TULANG: TabelTulang = {
  badan: [null, [0, 1.6, 0.6]],
  kepala: ['badan', [0, 2.35, -0.6]],
  ...Object.fromEntries(sepasang((s) => [telinga(s), ['kepala', [s * 0.62, 2.65, -0.95]]])),
  ...Object.fromEntries(RUAS.map((nama, i) => [nama, [RUAS[i - 1] ?? 'kepala', BELALAI[i]]])),
  ekor: ['badan', [0, 2.4, 1.6]],
  [UJUNG_EKOR]: ['ekor', [0, 1.5, 2.25]],
};

function daunTelinga(s: number) {
  const cat: Cat = (_p, _n, u) => (u > 0.6 ? campur('#a9b4d0', '#f5a3b4', (u - 0.6) * 7) : '#98a3c2');
  const cuping = kisi(
    14,
    20,
    (u, v) => {
      const a = -2 * PI * v;
      // The radius is 0 at both ends of u and full in the middle, so the sheet leaves the centre
      // of one face, turns at the rim and comes back to the centre of the other, 0.16 away in z.
      // The pink above u 0.6 therefore lies on the −z face.
      const r = sin(PI * u) * (1 + 0.07 * sin(3 * a + 1) * s);
      const [x, y] = [0.6 * r * cos(a), 0.74 * r * sin(a)];
      // The shift of 0.48 against a radius of about 0.6 leaves the ear's inner edge near x 0,
      // which `taruh` then moves to the ear bone at x ±0.62. The ear thus swings from its edge,
      // not round its middle.
      return [x * (1 + 0.3 * y) + s * 0.48, y - 0.08, 0.08 * cos(PI * u) - 0.16 * r * r];
    },
    cat,
  );
  return taruh(cuping, { di: [s * 0.62, 2.66, -0.85], putar: [0, -s * 0.35, 0] });
}

function bangun({ ikat, kulit }: Kerangka) {
  // Four [x, z] places, x ±0.56 with z −0.25 and 1.1. Legs, toenails and anklets all read them, so
  // a moved leg takes its ornaments along.
  const kaki = sepasang((s) => [-0.25, 1.1].map((z) => [s * 0.56, z])).flat();
  // The back is a barrel that the game's saddle cloth fits.
  const badan = lebur(
    [
      lengan([0, 2.42, -0.05], [0, 2.42, 0.7], 0.88),
      telur([0, 1.85, 0.45], [0.98, 0.9, 1.3]),
      ...kaki.flatMap(([x, z]) => [
        lengan([x, 1.6, z], [x * 1.05, 0.45, z], 0.4, 0.33),
        telur([x * 1.05, 0.24, z - 0.03], [0.41, 0.24, 0.43]),
      ]),
    ],
    KULIT,
    { sel: 0.11, lunak: 0.2 },
  );
  const kepala = lebur(
    [
      telur(KEPALA, [0.76, 0.78, 0.72]),
      ...sepasang((s) => [telur([s * 0.24, 2.9, -1.2], 0.42), telur([s * 0.38, 2.18, -1.36], 0.36)]).flat(),
      lengan([0, 2.5, -1.4], BELALAI[0], 0.38, 0.3),
    ],
    KULIT,
    { sel: 0.075, lunak: 0.16 },
  );
  const diKepala = (arah: V) => diKulit(kepala, KEPALA, arah);
  // Sixty steps over six stretches of trunk put ten samples on each, so a sample's index divided
  // by 10 counts trunk points.
  const contoh = jalur(BELALAI).getPoints(60);
  const belalai = [
    sapu(
      BELALAI,
      [0.33, 0.28, 0.23, 0.19, 0.165, 0.15, 0.17],
      (_p, _n, u) => (Math.round(u * 28) % 3 ? '#9da8c6' : '#848eb0'),
      { ruas: 24, sisi: 12 },
    ),
    bulat([0, 0.53, -2.27], [0.12, 0.07, 0.11], '#e8879c', { putar: [0.5, 0, 0] }),
  ];
  kulit('gajah', [
    ikat(
      [
        badan,
        kaki.map(([x, z]) => [
          [-0.55, 0, 0.55].map((a) =>
            bulat([x * 1.05 + 0.36 * sin(a), 0.17, z - 0.03 - 0.38 * cos(a)], [0.1, 0.11, 0.07], '#fff4dc', {
              sisi: 8,
              putar: [0, -a, 0],
            }),
          ),
          taruh(cincin(0.36, 0.055, EMAS), { di: [x * 1.04, 0.68, z] }),
        ]),
      ],
      'badan',
    ),
    ikat(
      [
        kepala,
        sepasang((s) => [
          taruh(mata(0.19, { lirik: s * 0.2, alis: '#4a4f6e', miring: s * 0.15 }), diKepala([s * 0.62, 0.25, -0.75])),
          taruh(pipi(0.15), diKepala([s * 0.8, -0.3, -0.55])),
          sapu(
            [
              [s * 0.36, 2.08, -1.55],
              [s * 0.5, 1.84, -1.9],
              [s * 0.56, 1.98, -2.25],
            ],
            [0.1, 0.085, 0.025],
            '#fff4dc',
          ),
        ]),
        bulat([0, 1.88, -1.5], [0.26, 0.16, 0.2], '#8e2a44'),
        // A festival cap with a golden fringe and a jewel on the brow.
        bulat([0, 3.17, -1.2], [0.5, 0.21, 0.44], '#d7261e', { sisi: 16, putar: [-0.2, 0, 0] }),
        deret(16, (i) =>
          bulat(
            [0.52 * sin((i * PI) / 8), 3.21 + 0.05 * cos((i * PI) / 8), -1.2 + 0.45 * cos((i * PI) / 8)],
            0.065,
            EMAS,
            { sisi: 6 },
          ),
        ),
        taruh(
          [bulat([0, 0, 0], [0.13, 0.18, 0.05], EMAS), bulat([0, 0, 0.04], [0.07, 0.1, 0.04], '#1fc7a0')],
          diKepala([0, 0.62, -0.75]),
        ),
      ],
      'kepala',
    ),
    sepasang((s) => ikat(daunTelinga(s), telinga(s))),
    ikat(belalai, (p) => {
      const jarak = contoh.map((titik) => titik.distanceTo(p));
      // The nearest sample tells how far down the trunk a vertex lies. Sample 30 is point 3 and
      // gives 3.5, halfway between `belalai2` and `belalai3` in this chain, the two bones that
      // meet there; the bend is shared, not creased.
      return diRantai(['kepala', ...RUAS], jarak.indexOf(Math.min(...jarak)) / 10 + 0.5);
    }),
    ikat(
      [
        sapu(
          [
            [0, 2.4, 1.5],
            [0, 2.2, 1.95],
            [0, 1.65, 2.18],
          ],
          [0.1, 0.06, 0.05],
          KULIT,
        ),
        sapu(
          [
            [0, 1.65, 2.18],
            [0, 1.25, 2.34],
          ],
          [0.05, 0.13, 0.02],
          '#4a4f6e',
          { ruas: 4 },
        ),
      ],
      'ekor',
    ),
  ]);
}

/** The bend of each joint of the raised trunk: up in an S, its tip thrown forward. */
const TERANGKAT = [0.75, 0.85, 0.7, 0.2, -0.5, -0.65];

/** Faces −z, 3.4 m high. `angkat` lifts the trunk, `semprot` pumps it. */
export function gajah() {
  const kerangka = buatKerangka(TULANG);
  const { tulang } = kerangka;
  bangun(kerangka);
  function pose(naik: number, fase: number, pompa: number) {
    tulang.kepala.setRotationFromEuler(
      new Euler(naik * 0.22 + pompa * 0.05 * sin(2 * fase), 0, pompa * 0.07 * sin(fase)),
    );
    // Six bends for seven bones: the tip has none of its own and follows its parent. Taking i from
    // the phase makes each joint lag the one above, so the pumping runs down the trunk as a wave.
    for (const [i, tekuk] of TERANGKAT.entries())
      tulang[RUAS[i]].rotation.x = lerp(0, tekuk, naik) + pompa * 0.07 * sin(2 * fase - i);
    for (const s of [-1, 1]) tulang[telinga(s)].rotation.y = s * (0.25 * naik - 0.45 * abs(sin(fase)));
    tulang.ekor.rotation.z = 0.45 * sin(2 * fase);
  }
  kerangka.rekam('angkat', 0.8, [], (t) => pose(landai(t, 0, 1), PI * t, 0));
  // The phase makes one full turn and the pose uses it through sines of whole multiples, so the
  // last frame meets the first.
  kerangka.rekam('semprot', 1.2, [], (t) => pose(1, 2 * PI * t, 1));
  return kerangka.akar;
}
