/*
 * Models a long dragon lying straight along z, binds its body to a row of bones, and records clips
 * that lay those bones on a moving curve. `tubuh` makes the body and `bangun` the head, jaw and
 * eyes, all in the rest position that the bone table describes. For each frame the pose function
 * bends the spine's points, threads a curve through them and sets every body bone from it, then
 * puts the head on the first one.
 */
import { Euler, Matrix4, Quaternion, Vector3 } from 'three';
import {
  berona,
  bulat,
  type Cat,
  campur,
  cos,
  daun,
  deret,
  jalur,
  kisi,
  landai,
  lerp,
  nilaiDi,
  PI,
  type Susunan,
  sapu,
  sepasang,
  sin,
  taruh,
  type V,
} from '../bahan/bentuk';
import { buatKerangka, diRantai, type Kerangka, type TabelTulang } from '../bahan/jala';
import { lebur, telur } from '../bahan/lebur';
import { diKulit, mata, TINTA } from '../bahan/wajah';

// At rest the body lies straight from the neck at z 0 to the tail at −PANJANG; the clips lay its bones on a curve.
const PANJANG = 22;
/**
 * The bones stand 22 / 33, about 0.67, apart at rest. A vertex's z alone decides which of them
 * carry it: z −11 gives 16.5, between `ruas16` and `ruas17`.
 */
const RUAS = deret(34, (i) => `ruas${i}`);
const TEBAL = [0.62, 0.76, 0.8, 0.78, 0.72, 0.6, 0.42, 0.14];
const SISIK = berona('#1560c8', '#2fb4f0');
const KRIM = '#ffe9a8';
const EMAS = '#ffc93a';
const SURAI: Cat = (_p, _n, u) => campur('#f0382a', '#ffb52e', u);
const BESAR_KEPALA = 1.3;

/**
 * The body bones are siblings under `naga`, not a chain, because the pose gives each its own place
 * and turn. Hung from one another, they would add up those moves. The jaw does hang from the head
 * and goes wherever it goes.
 */
const TULANG: TabelTulang = {
  naga: [null, [0, 0, 0]],
  ...Object.fromEntries(RUAS.map((nama, i) => [nama, ['naga', [0, 0, (-PANJANG * i) / (RUAS.length - 1)]]])),
  kepala: ['naga', [0, 0, 0]],
  rahang: ['kepala', [0, -0.3, 0.5]],
};

const lidahApi = (dari: V, lewat: V, ke: V, tebal: number) =>
  sapu([dari, lewat, ke], [tebal, tebal * 0.9, 0.02], SURAI, { ruas: 4, sisi: 6, pipih: 0.7 });

const cakar = (s: number, z: number): Susunan => [
  sapu(
    [
      [s * 0.5, -0.1, z],
      [s * 1.3, -0.4, z - 0.4],
      [s * 1.35, -1.25, z + 0.2],
    ],
    [0.34, 0.22, 0.24],
    SISIK,
    { ruas: 6, samping: [0, 0, 1] },
  ),
  [-1, 0, 1].map((k) =>
    sapu(
      [
        [s * 1.35, -1.3, z + 0.2],
        [s * 1.35 + k * 0.28, -1.65, z + 0.3],
        [s * 1.35 + k * 0.36, -1.9, z],
      ],
      [0.13, 0.1, 0.02],
      KRIM,
      { ruas: 3, sisi: 5 },
    ),
  ),
];

function tubuh(): Susunan {
  // Angle 0 is the top of the back. The back's sheet covers −2.2 to 2.2 and the belly's starts at
  // 2.15, so they overlap by 0.05 radians on each side and leave no slit.
  const gelang = (u: number, a: number, k: number): V => [
    nilaiDi(TEBAL, u) * k * sin(a),
    nilaiDi(TEBAL, u) * k * cos(a),
    -PANJANG * u,
  ];
  // Scales light up where row plus twice the column divides by 4: row 2, column 1 gives 4 and
  // shines, row 4, column 1 gives 6 and does not. On the belly every odd ring swells by 6% and
  // turns cream, which makes the plates.
  return [
    kisi(
      88,
      12,
      (u, v) => gelang(u, lerp(-2.2, 2.2, v), 1),
      (p, n, u, v) =>
        campur(
          campur('#1560c8', '#2fb4f0', n.y * 0.6 + 0.5),
          '#8fe8ff',
          (Math.round(u * 88) + Math.round(v * 12) * 2) % 4 || p.y < -0.3 ? 0 : 0.55,
        ),
    ),
    kisi(
      88,
      4,
      (u, v) => gelang(u, lerp(2.15, 2 * PI - 2.15, v), Math.round(u * 88) % 2 ? 1.06 : 1),
      (_p, _n, u) => (Math.round(u * 88) % 2 ? KRIM : '#f0b84e'),
    ),
    deret(26, (_, t) => {
      // The factor 0.9 roots each flame a tenth of the radius under the skin, so no gap shows when
      // the back bends.
      const [, y, z] = gelang(0.03 + t * 0.92, 0, 0.9);
      return lidahApi([0, y, z], [0, y + 0.45 - 0.15 * t, z - 0.1], [0, y + 0.85 - 0.35 * t, z - 0.55], 0.22);
    }),
    [-2, -1, 0, 1, 2].map((k) =>
      daun(
        [
          [0, 0, 0.4 - PANJANG],
          [k * 0.35, 0.1, -0.7 - PANJANG],
          [k * 0.6, 0.3, Math.abs(k) * 0.35 - 2 - PANJANG],
        ],
        [0.1, 0.38, 0.3, 0.02],
        SURAI,
      ),
    ),
    sepasang((s) => [cakar(s, -2.4), cakar(s, -10.9)]),
  ];
}

function bangun({ ikat, kulit }: Kerangka) {
  const besar = (susunan: Susunan) => taruh(susunan, { skala: BESAR_KEPALA });
  const tengkorak = lebur(
    [
      telur([0, 0.2, 0.3], [0.78, 0.7, 0.8]),
      telur([0, 0.05, 1.2], [0.55, 0.3, 0.8]),
      ...sepasang((s) => [telur([s * 0.25, 0.24, 1.7], 0.24), telur([s * 0.38, 0.58, 0.6], 0.34)]).flat(),
    ],
    SISIK,
    { sel: 0.085, lunak: 0.18 },
  );
  // The eyes are seated on the skull at its plain size, and `besar` later scales both alike. Scale
  // the skull alone before this step and the eyes would sink into it.
  const duaMata = sepasang((s) =>
    taruh(
      mata(0.27, { putih: '#fff06a', lirik: -s * 0.15, alis: '#f0382a', miring: s * 0.42, sisi: 10 }),
      diKulit(tengkorak, [s * 0.38, 0.58, 0.6], [s * 0.4, 0.15, 1]),
    ),
  );
  const hiasan = sepasang((s) => [
    bulat([s * 0.27, 0.3, 1.92], [0.09, 0.07, 0.05], TINTA, { sisi: 6 }),
    sapu(
      [
        [s * 0.35, 0.75, 0.1],
        [s * 0.6, 1.4, -0.25],
        [s * 0.6, 1.95, -0.85],
      ],
      [0.16, 0.12, 0.04],
      EMAS,
    ),
    sapu(
      [
        [s * 0.56, 1.3, -0.2],
        [s * 0.85, 1.55, 0],
        [s * 0.95, 1.85, 0],
      ],
      [0.1, 0.07, 0.03],
      EMAS,
      { ruas: 4, sisi: 6 },
    ),
    sapu(
      [
        [s * 0.42, 0.1, 1.7],
        [s * 1.1, 0.25, 1.7],
        [s * 1.5, -0.2, 1.3],
        [s * 1.95, -0.1, 0.9],
        [s * 2, 0.3, 0.8],
      ],
      [0.06, 0.05, 0.02],
      EMAS,
      { sisi: 5, samping: [0, 1, 0] },
    ),
    deret(4, (i) =>
      sapu(
        [
          [s * (0.3 + i * 0.055), -0.1, 1.7 - i * 0.24],
          [s * (0.3 + i * 0.055), i ? -0.3 : -0.45, 1.72 - i * 0.24],
        ],
        [0.085, 0.01],
        '#fff',
        { sisi: 5 },
      ),
    ),
  ]);
  // The flames fan out to 2.4 radians on either side of the top, which leaves about 85° free below
  // for the jaw.
  const surai = deret(11, (_, t) =>
    taruh(lidahApi([0, 0.55, 0.05], [0, 1.02, -0.2], [0, 1.38, -0.8], 0.27), {
      di: [0, 0.1, 0],
      putar: [0, 0, lerp(-2.4, 2.4, t)],
    }),
  );
  const rahang = [
    bulat([0, -0.38, 0.95], [0.47, 0.2, 0.85], KRIM),
    bulat([0, -0.27, 0.95], [0.37, 0.12, 0.72], '#d8304e'),
    sepasang((s) =>
      sapu(
        [
          [s * 0.24, -0.3, 1.52],
          [s * 0.25, -0.05, 1.55],
        ],
        [0.07, 0.01],
        '#fff',
        { sisi: 5 },
      ),
    ),
    lidahApi([0, -0.5, 1.3], [0, -0.85, 1.25], [0, -1.1, 0.9], 0.17),
  ];
  // The game turns the hue of any mesh over 5000 vertices, and takes the smallest for the eyes.
  kulit(
    'tubuh',
    ikat(tubuh(), (p) => diRantai(RUAS, (-p.z / PANJANG) * (RUAS.length - 1))),
    { duaSisi: true, kasar: 0.55 },
  );
  kulit('muka', [ikat(besar([tengkorak, hiasan, surai]), 'kepala'), ikat(besar(rahang), 'rahang')], { kasar: 0.55 });
  // The first vertex of the eyes tells the game where the head is, so a pearl on the middle line comes first.
  kulit('mata', ikat(besar([bulat([0, 0.88, 0.62], 0.13, '#fff06a', { sisi: 8 }), duaMata]), 'kepala'), { kasar: 0.3 });
}

/** Height and place along z of the spine from the neck on: a swan's neck, then humps whose troughs lie in the water. */
const PUNGGUNG = [
  [5.9, 5],
  [5.3, 3.9],
  [3.6, 3.9],
  [1.7, 3.7],
  [0.4, 2.2],
  [1.4, 0.7],
  [2.7, -0.6],
  [1.6, -2],
  [0.4, -3.2],
  [1.3, -4.5],
  [2, -5.5],
  [1, -6.4],
  [1.2, -7.1],
  [2.4, -7.4],
];

/** Faces +z. `bangkit` rears up and roars, `meliuk` winds in a loop that starts where that one ends. */
export function naga() {
  const kerangka = buatKerangka(TULANG);
  const { tulang } = kerangka;
  bangun(kerangka);
  function pose(tegak: number, fase: number, raung: number) {
    const kurva = jalur(
      PUNGGUNG.map(([y, z], i): V => {
        // 1 at the first point of the neck, 0 from the fifth on, so `tegak` moves the neck alone.
        // Lying low, the first point drops from 5.9 to 5.9 × 0.4 = 2.36 and reaches 1.6 further
        // forward.
        const leher = 1 - landai(i, 0, 4);
        // The sway travels toward the tail as the phase grows. It is smaller at the neck and fades
        // over the last points.
        const ayun = lerp(1.7, 0.7, leher) * sin(i * 0.75 - fase) * (1 - landai(i, 10, 16));
        // Points at height 1 or below do not bob, which keeps the troughs in the water.
        return [
          ayun,
          y * (1 - 0.6 * leher * (1 - tegak)) + (y > 1 ? 0.3 * sin(i * 0.9 - 2 * fase) : 0),
          z + leher * ((1 - tegak) * 1.6 + raung * 0.7),
        ];
      }),
    );
    for (const [i, nama] of RUAS.entries()) {
      const u = i / (RUAS.length - 1);
      // The tangent runs toward the tail, while a bone's +z at rest looks toward the head, hence
      // the minus. Crossing with the x axis gives an up vector that never rolls over sideways; it
      // needs a curve that does not run straight along x.
      const depan = kurva.getTangentAt(u).negate();
      const atas = depan
        .clone()
        .cross(new Vector3(1, 0, 0))
        .normalize();
      tulang[nama].position.copy(kurva.getPointAt(u));
      tulang[nama].quaternion.setFromRotationMatrix(new Matrix4().makeBasis(atas.clone().cross(depan), atas, depan));
    }
    // The head takes the neck's place but not its turn, so it keeps looking toward +z while the
    // body winds. A roar tips it up.
    tulang.kepala.position.copy(tulang.ruas0.position);
    tulang.kepala.quaternion.copy(
      new Quaternion().setFromEuler(new Euler(0.15 - 0.4 * raung, 0.22 * sin(fase), 0.12 * sin(fase))),
    );
    tulang.rahang.rotation.x = 0.25 + 0.1 * sin(2 * fase) + 0.5 * raung;
  }
  // These bones change place as well as turn. The jaw just turns, so it is not listed.
  const pindah = [...RUAS, 'kepala'];
  // The neck is up by t 0.6. The roar swells from 0.52 to 0.68, holds until 0.85 and is gone at 1;
  // in seconds it is full from about 1.63 to 2.04.
  kerangka.rekam('bangkit', 2.4, pindah, (t) =>
    pose(landai(t, 0.05, 0.6), 2 * PI * (t - 0.85) * 0.8, landai(t, 0.52, 0.68) * (1 - landai(t, 0.85, 1))),
  );
  kerangka.rekam('meliuk', 3, pindah, (t) => pose(1, 2 * PI * t, 0));
  return kerangka.akar;
}
