// The dam's valley: conifers, mushroom houses, rocks and dead wood.
import { buatAcak } from '../../../sv-game/shared/acak';
import {
  balok,
  berona,
  bubut,
  bulat,
  type Cat,
  campur,
  cincin,
  cos,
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
  warnai,
} from '../bahan/bentuk';
import { jala, kelompok } from '../bahan/jala';
import { diKulit } from '../bahan/wajah';
import { PILIN, rimbun } from '../tepian/tanaman';

/**
 * Measures of one conifer; its top lies exactly at tinggi.
 */
interface Cemara {
  tinggi: number;
  lebar: number;
  tingkat: number;
  /**
   * Points round a hem. It must be even: high and low tips alternate, and with an odd number the
   * first and last column, which share one place, would differ and tear the seam.
   */
  sisi: number;
  /** Rings of each skirt; from two on it is curved like a bell. */
  ruas: number;
  /**
   * First the colour near the trunk, then that of the tips.
   */
  warna: readonly [string, string];
}

/** Skirts of boughs over each other, every other tip hanging lower and reaching farther. */
function cemara({ tinggi, lebar, tingkat, sisi, ruas, warna }: Cemara): Susunan {
  const rok = deret(tingkat, (i, t) => {
    // Foot, radius and height of a skirt. Lower ones are taller than the step to the next: with
    // five on a tree of 10, the lowest is 3.4 high and the next starts 1.5 above it. The last has
    // 0.76 + 0.24 = 1, which closes the tree at its full height.
    const [kaki, jari, naik] = [
      tinggi * lerp(0.16, 0.76, t),
      lebar * lerp(1, 0.34, t),
      tinggi * lerp(1.7 / tingkat, 0.24, t),
    ];
    return kisi(
      ruas,
      sisi,
      (u, v) => {
        // Plus one at odd points of the hem and minus one at even ones, fading to 0 at the top so
        // that the skirt still ends in a single point. On a radius of 2.9 the odd tips reach 3.28
        // and hang 0.38 lower, the even ones reach 2.52 and lift as much.
        const ujung = (Math.round(v * sisi) % 2 ? 1 : -1) * (1 - u) ** 2;
        const r = jari * (1 - u) ** 1.25 * (1 + 0.13 * ujung);
        // Adding i to the angle turns each skirt against the one below, so the tips do not line
        // up.
        return [r * sin(2 * PI * v + i), kaki + naik * u - jari * 0.13 * ujung, r * cos(2 * PI * v + i)];
      },
      (_p, _n, u) => campur(warna[1], warna[0], u * (1.5 - 0.8 * t)),
    );
  });
  // The trunk stops at 0.3 of the height, inside the skirts, which begin at 0.16; its open end
  // stays hidden there.
  return [
    rok,
    sapu(
      [
        [0, 0, 0],
        [0, tinggi * 0.3, 0],
      ],
      [lebar * 0.15, lebar * 0.1],
      '#6b4628',
      { sisi: 5, terbuka: true },
    ),
  ];
}

export const pinusNorway = () =>
  kelompok(
    jala('pohon_1', cemara({ tinggi: 10, lebar: 2.9, tingkat: 6, sisi: 14, ruas: 2, warna: ['#124a30', '#4aa653'] }), {
      duaSisi: true,
    }),
  );

/** The far forest plants this tree 900 times. */
export function pinusSpruce() {
  // The berries wind down and outward over the bushes, from radius 0.3 at height 0.98 to 0.85 at
  // 0.48.
  const beri = deret(12, (i, t) =>
    bulat([(0.3 + 0.55 * t) * sin(i * PILIN), 0.98 - 0.5 * t, (0.3 + 0.55 * t) * cos(i * PILIN)], 0.06, '#f0384a', {
      sisi: 4,
    }),
  );
  // The first mound sits raised in the middle, the other three round it, 2.1 radians or about a
  // third of a turn apart.
  const gerumbul = deret(4, (i) =>
    rimbun(
      i ? [0.42 * cos(i * 2.1), 0.3, 0.42 * sin(i * 2.1)] : [0, 0.58, 0],
      [0.5, 0.42, 0.5],
      ['#1a5a30', '#69b84a'],
      7,
    ),
  );
  const anakan = deret(3, (i) =>
    taruh(
      cemara({ tinggi: 1.3 - 0.25 * i, lebar: 0.5, tingkat: 3, sisi: 10, ruas: 1, warna: ['#1d6238', '#7cc657'] }),
      { di: [0.4 * cos(i * 2.1), 0, 0.4 * sin(i * 2.1)] },
    ),
  );
  // Bushes and saplings are meshes of their own, so the tree that is planted so often stays small:
  // it has a single ring per skirt, and the tests hold it under 100 triangles.
  return kelompok(
    jala('pohon_1', cemara({ tinggi: 10, lebar: 2.6, tingkat: 5, sisi: 12, ruas: 1, warna: ['#17503e', '#479a68'] }), {
      duaSisi: true,
    }),
    jala('semak_1', [gerumbul, beri]),
    jala('semak_2', anakan, { duaSisi: true }),
  );
}

/** Eight pines, each with its own bend of the red trunk and its own flat cushions of needles. */
export function pinusScots() {
  // The numbers become node names that the tests expect in this order, without an 8. They also set
  // the needles' green, the count of boughs and where the lowest starts, so renumbering changes
  // the trees.
  return kelompok(
    ...[1, 2, 3, 4, 5, 6, 7, 9].map((nomor) => {
      // Each pine has a generator of its own, so other draws in one leave the rest alone. Within a
      // pine the order of calls matters: one more draw shifts those after it.
      const acak = buatAcak(nomor * 31);
      const [condong, liuk] = [acak() * 2 - 1, acak() * 1.2 - 0.6];
      // The trunk's axis, from the origin at t 0 to a top 10.6 high at t 1. Trunk, boughs and
      // crown all take their places from it, so they stay joined when the bend changes.
      const poros = (t: number): V => [condong * t * t + liuk * sin(PI * t), 10.6 * t, liuk * t * t];
      const kulit: Cat = (p) => campur('#5e4030', '#d0783c', p.y / 7);
      const hijau = ['#16503a', ['#5aa850', '#48a060', '#74b24c'][nomor % 3]] as const;
      // Three to five boughs: pine 9 has 3, pine 5 has 5. Each ends 1 above its root, with a
      // cushion of needles round the tip.
      const dahan = deret(3 + (nomor % 3), (i, t) => {
        const [x, y, z] = poros(lerp(0.42 + 0.04 * (nomor % 4), 0.8, t));
        const [a, jauh] = [i * PILIN + nomor, lerp(2, 1.2, t) + acak() * 0.4];
        const ujung: V = [x + jauh * sin(a), y + 1, z + jauh * cos(a)];
        return [
          sapu([[x, y, z], ujung], [0.14, 0.07], kulit, { sisi: 4, terbuka: true }),
          rimbun(ujung, [1.4 + acak() * 0.4, 0.85, 1.5], hijau, 8),
        ];
      });
      return jala(`pohon_${nomor}`, [
        sapu(
          deret(4, (_, t) => poros(t)),
          [0.42, 0.28, 0.22, 0.12],
          kulit,
          { ruas: 5, sisi: 5, terbuka: true },
        ),
        dahan,
        rimbun(poros(1), [1.6, 1.15, 1.6], hijau, 8),
      ]);
    }),
  );
}

/** A toadstool to live in, its door toward +z. */
export function jamur() {
  const batang = bubut(
    [
      [1.2, 0],
      [1.36, 0.5],
      [1.28, 1.3],
      [1.02, 2.1],
      [0.95, 2.7],
    ],
    (p) => campur('#dcbf8e', '#fff6df', p.y),
    { sisi: 24, ruas: 8 },
  );
  const tudung = bubut(
    [
      [2.05, 2.4],
      [2.25, 2.58],
      [2.05, 3.1],
      [1.45, 3.75],
      [0.7, 4.15],
      [0, 4.25],
    ],
    berona('#b81420', '#ff4434'),
    { sisi: 32, ruas: 14, lekuk: (u, a) => 1 + 0.03 * sin(5 * a) * (1 - u) },
  );
  // A ring that closes the cap from below; its inner edge at 0.9 runs into the stem. The 48
  // columns are an even number, so the two colours also alternate across the seam.
  const bilah = kisi(
    1,
    48,
    (u, v) => [lerp(0.9, 2.12, u) * sin(2 * PI * v), lerp(2.62, 2.42, u), lerp(0.9, 2.12, u) * cos(2 * PI * v)],
    (_p, _n, _u, v) => (Math.round(v * 48) % 2 ? '#ffe9c4' : '#cfa878'),
  );
  // The rays start inside the cap and slope upward, so they meet it above the rim. The power 2.4
  // crowds the spots low down: halfway through, the slope is 0.62 and not 1.38.
  const bintik = deret(17, (i, t) =>
    taruh(
      bulat([0, 0, 0], [0.2 + 0.06 * (i % 3), 0.2 + 0.06 * (i % 3), 0.06], '#fffaf0', { sisi: 10 }),
      diKulit(tudung, [0, 2.6, 0], [sin(i * PILIN), lerp(0.16, 2.6, t ** 2.4), cos(i * PILIN)]),
    ),
  );
  // A window is laid out round the origin, facing +z, and then set on the stem where a level ray
  // from the axis at height y comes out.
  const jendela = (arah: V, y: number) =>
    taruh(
      [
        bulat([0, 0, 0], [0.27, 0.27, 0.06], '#ffd95a'),
        taruh(cincin(0.28, 0.05, '#7a4a26'), { putar: [PI / 2, 0, 0] }),
        balok([0, 0, 0.06], [0.54, 0.04, 0.03], '#7a4a26'),
        balok([0, 0, 0.06], [0.04, 0.54, 0.03], '#7a4a26'),
        balok([0, -0.38, 0.08], [0.6, 0.14, 0.2], '#a8683a'),
        deret(4, (i) => bulat([i * 0.14 - 0.21, -0.27, 0.13], 0.07, i % 2 ? '#ff7ab0' : '#5cc35a', { sisi: 6 })),
      ],
      diKulit(batang, [0, y, 0], arah),
    );
  // The outer planks are shorter for the arch. Their centres drop by half of what the height
  // loses, 0.022 against 0.044, so all five stand on the same line at 0.035.
  const pintu = [
    deret(5, (i) =>
      balok(
        [i * 0.16 - 0.32, 0.66 - 0.022 * (i - 2) ** 2, 1.33],
        [0.155, 1.25 - 0.044 * (i - 2) ** 2, 0.16],
        i % 2 ? '#2a8fb0' : '#36a6c4',
      ),
    ),
    sapu(
      [
        [-0.46, 0, 1.33],
        [-0.46, 0.95, 1.35],
        [0, 1.35, 1.33],
        [0.46, 0.95, 1.35],
        [0.46, 0, 1.33],
      ],
      0.09,
      '#7a4a26',
      { sisi: 6 },
    ),
    bulat([0.24, 0.62, 1.45], 0.06, '#ffd23f', { sisi: 6 }),
    bulat([0, 0.08, 1.6], [0.6, 0.1, 0.38], '#a5a29a'),
  ];
  const cerobong = [
    sapu(
      [
        [1.1, 3.6, -0.4],
        [1.3, 4.1, -0.4],
        [1.26, 4.45, -0.4],
      ],
      0.17,
      '#9a8a80',
      { ruas: 4 },
    ),
    taruh(cincin(0.18, 0.07, '#5e524c', 10), { di: [1.26, 4.52, -0.4] }),
  ];
  // Angles run from 0.75 to 5.51 radians with 0 at +z, which leaves a gap of equal width on either
  // side of the door.
  const rumput = deret(8, (i) =>
    rimbun(
      [1.35 * sin(0.75 + i * 0.68), 0.16, 1.35 * cos(0.75 + i * 0.68)],
      [0.36, 0.24 + 0.07 * (i % 3), 0.36],
      ['#236a30', '#74c24a'],
      7,
    ),
  );
  return jala('jamur', [
    batang,
    tudung,
    bilah,
    bintik,
    pintu,
    cerobong,
    rumput,
    sepasang((s) => jendela([s * 0.85, 0, 0.75], 1.4)),
    jendela([0, 0, -1], 1.4),
  ]);
}

/** Five boulders, mossy on top, about 3.5 m across. */
export function batu() {
  const bongkah = [
    [0, 0, 0.9],
    [1.2, 0.35, 0.6],
    [-1.15, 0.3, 0.55],
    [0.4, 1, 0.36],
    [-0.5, 0.95, 0.25],
  ].map(([x, z, r], i) => {
    const bentuk = kisi(
      8,
      12,
      (u, v) => {
        const [a, b, c] = [sin(PI * u) * sin(2 * PI * v), -cos(PI * u), sin(PI * u) * cos(2 * PI * v)];
        // The bumps depend on the place on the sphere and not on u and v, so the seam and the
        // poles, where several samples share a place, stay closed.
        const k = r * (1 + 0.14 * sin(3.1 * a + i * 2) * cos(2.7 * c + i) + 0.09 * sin(4.3 * b + 3 * a + i));
        // Whatever would sink below the ground is pressed flat onto y 0, which gives the boulder a
        // base to stand on.
        return [x + a * k * 1.1, Math.max(0, r * 0.45 + b * k * 0.75), z + c * k];
      },
      '#fff',
    );
    return warnai(bentuk, (p, n) =>
      campur(
        campur('#5c6068', '#a6a8a8', p.y / r),
        '#62a03a',
        landai(n.y + 0.25 * sin(p.x * 6) * cos(p.z * 5), 0.6, 0.85),
      ),
    );
  });
  return jala('batu', bongkah, { kasar: 0.95 });
}

/** A forked dry branch that lies on the ground, under a metre long. */
export function ranting() {
  const kulit = berona('#5a3c24', '#b08a5c');
  // One tapering twig through the given points; the side twigs start close to the main one's line,
  // so the fork looks grown together.
  const cabang = (titik: V[], jari: number) =>
    sapu(titik, [jari, jari * 0.75, jari * 0.4], kulit, { ruas: titik.length + 1, sisi: 5, samping: [0, 1, 0] });
  return jala(
    'ranting',
    [
      cabang(
        [
          [-0.45, 0.03, 0],
          [-0.15, 0.045, 0.04],
          [0.15, 0.03, -0.03],
          [0.45, 0.06, 0.02],
        ],
        0.03,
      ),
      cabang(
        [
          [-0.18, 0.045, 0.04],
          [0, 0.07, 0.14],
          [0.2, 0.08, 0.19],
        ],
        0.019,
      ),
      cabang(
        [
          [0.08, 0.03, -0.02],
          [0.2, 0.07, -0.12],
          [0.34, 0.12, -0.15],
        ],
        0.016,
      ),
      cabang(
        [
          [-0.3, 0.035, 0.02],
          [-0.24, 0.1, -0.05],
          [-0.15, 0.15, -0.08],
        ],
        0.014,
      ),
    ],
    { kasar: 0.95 },
  );
}
