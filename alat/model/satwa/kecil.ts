// The animals without a skeleton.
import {
  abs,
  balok,
  berona,
  bulat,
  type Cat,
  campur,
  deret,
  jalur,
  landai,
  sapu,
  sepasang,
  sin,
  taruh,
  type V,
} from '../bahan/bentuk';
import { jala } from '../bahan/jala';
import { lebur, lengan, telur } from '../bahan/lebur';
import { diKulit, mata, pipi, TINTA } from '../bahan/wajah';

/** Head toward −z, jaws wide open. */
export function buaya() {
  // The normal picks the colour: upward faces are lighter, and faces that look down turn cream
  // between −n.y 0.1 and 0.5. The product of two sines mottles the green in patches along x and z.
  const kulit: Cat = (p, n) =>
    campur(
      campur('#2a8f3c', '#5ccb4a', n.y * 0.6 + 0.3 + 0.18 * sin(p.z * 16) * sin(p.x * 16)),
      '#f3eaa0',
      landai(-n.y, 0.1, 0.5),
    );
  // The tail's middle line, used twice: the body fuses its capsules along it and the crest of
  // spines follows it.
  const ekor: V[] = [
    [0, 0.42, 0.5],
    [0.16, 0.4, 1.15],
    [0.05, 0.48, 1.7],
    [-0.25, 0.72, 2.05],
  ];
  // The tail's capsules shrink from 0.35 to 0.25, 0.25 to 0.155 and 0.15 to 0.06, so each takes
  // over at about the width where the last one stopped.
  const badan = lebur(
    [
      telur([0, 0.42, 0.05], [0.56, 0.4, 0.95]),
      telur([0, 0.56, -0.85], [0.46, 0.38, 0.45]),
      ...ekor.slice(1).map((ke, i) => lengan(ekor[i], ke, 0.35 - i * 0.1, 0.25 - i * 0.095)),
      ...sepasang((s) => [
        telur([s * 0.24, 0.95, -0.85], 0.2),
        ...[-0.4, 0.55].flatMap((z) => [
          lengan([s * 0.42, 0.36, z], [s * 0.76, 0.24, z + 0.08], 0.18, 0.14),
          telur([s * 0.82, 0.1, z - 0.08], [0.18, 0.1, 0.24]),
        ]),
      ]).flat(),
    ],
    kulit,
    { sel: 0.068, lunak: 0.12 },
  );
  /** A jaw from its hinge; `ke` is the side of its teeth. */
  const rahang = (ke: number) => [
    lebur(
      [
        telur([0, 0, -0.4], [0.38, 0.15, 0.62]),
        telur([0, 0, -0.92], [0.32, 0.14, 0.28]),
        ...(ke < 0 ? sepasang((s) => telur([s * 0.13, 0.13, -1], 0.09)) : []),
      ],
      kulit,
      { sel: 0.058, lunak: 0.1 },
    ),
    bulat([0, ke * 0.1, -0.58], [0.26, 0.08, 0.54], '#e8506a'),
    sepasang((s) =>
      deret(6, (i, t) => {
        // Five teeth a side draw in slowly along the jaw; the sixth jumps to 0.11 from the middle,
        // because the snout closes there.
        const [x, z] = [s * (i < 5 ? 0.31 - 0.06 * t : 0.11), -0.35 - t * 0.78];
        // With `ke` −1 a tooth runs from y −0.07 down to −0.26, with 1 from 0.07 up to 0.26, so
        // one function serves both jaws.
        return sapu(
          [
            [x, ke * 0.07, z],
            [x, ke * 0.26, z],
          ],
          [0.06, 0.008],
          '#fff',
          { sisi: 6 },
        );
      }),
    ),
    ke < 0 ? sepasang((s) => bulat([s * 0.13, 0.2, -1.04], 0.04, TINTA, { sisi: 6 })) : [],
  ];
  // Eleven steps give twelve evenly spaced points, and the slice drops the one on the tail's tip.
  // The first seven carry a pair of spines and the last four a single one, 18 in all. `diKulit`
  // needs the finished body to seat them.
  const duri = jalur([[0, 0.5, -0.5], ...ekor])
    .getSpacedPoints(11)
    .slice(0, 11)
    .map(({ x, y, z }, i) =>
      (i < 7 ? [-0.4, 0.4] : [0]).map((s) =>
        taruh(
          sapu(
            [
              [0, 0, -0.02],
              [0, 0, 0.17 - i * 0.005],
            ],
            [0.09, 0.02],
            '#1b6a34',
            { sisi: 6 },
          ),
          diKulit(badan, [x, y, z], [s, 1, 0]),
        ),
      ),
    );
  // Both jaws hinge at z −0.98. The upper one turns up by 0.5 and the lower one down by 0.06, a
  // gape of 0.56 radians or about 32°. With no bones, this pose is fixed in the mesh.
  return jala(
    'buaya',
    [
      badan,
      duri,
      taruh(rahang(-1), { di: [0, 0.62, -0.98], putar: [0.5, 0, 0] }),
      taruh(rahang(1), { di: [0, 0.34, -0.98], putar: [-0.06, 0, 0] }),
      sepasang((s) => [
        taruh(
          mata(0.16, { putih: '#fff7b0', lirik: s * 0.25, alis: '#1b6a34', miring: -s * 0.4 }),
          diKulit(badan, [s * 0.24, 0.97, -0.85], [s * 0.85, 0.3, -0.6]),
        ),
        [-0.4, 0.55].map((z) =>
          [-1, 0, 1].map((k) =>
            bulat([s * 0.82 + k * 0.1, 0.07, z - 0.32 + abs(k) * 0.04], [0.04, 0.04, 0.08], '#fff4dc', { sisi: 6 }),
          ),
        ),
      ]),
    ],
    { kasar: 0.5 },
  );
}

/**
 * Faces +x, 1 m high and 1.6 m long. The game puts a hard hat 0.8 m up and 0.36 of the length ahead of the middle: the
 * crown of the head is there, and the raised tail makes up the height.
 */
export function berang() {
  // One centre for the head's blob and for the rays that seat eyes and cheeks, so the face moves
  // with the head.
  const kepala: V = [0, 0.63, 0.56];
  // The pale fur needs both factors: a normal that looks toward +z and a place below y 0.48, full
  // from 0.4 down. The chest turns pale and the face above stays brown.
  const bulu: Cat = (p, n) =>
    campur(
      campur('#74401f', '#b06c36', n.y * 0.5 + 0.55),
      '#f0cf9c',
      landai(n.z, 0.55, 0.85) * landai(-p.y, -0.48, -0.4),
    );
  // The forearms end at y 0.31 and z 0.64, just behind the stick at z 0.68. Move paws and stick
  // together.
  const badan = lebur(
    [
      telur([0, 0.29, 0.06], [0.33, 0.29, 0.38]),
      telur([0, 0.36, 0.36], [0.26, 0.28, 0.25]),
      telur(kepala, [0.23, 0.21, 0.19]),
      ...sepasang((s) => [
        telur([s * 0.13, 0.55, 0.61], 0.115),
        telur([s * 0.25, 0.18, 0.16], [0.14, 0.18, 0.2]),
        lengan([s * 0.22, 0.42, 0.42], [s * 0.19, 0.31, 0.64], 0.075, 0.055),
      ]).flat(),
    ],
    bulu,
    { sel: 0.04, lunak: 0.06 },
  );
  // The parity of the two rounded sums makes a chequer: u 0.5 and v 0.25 give 10 + 5, which is odd
  // and takes the lighter brown.
  const ekor = sapu(
    [
      [0, 0.16, -0.2],
      [0, 0.34, -0.5],
      [0, 0.64, -0.67],
      [0, 0.9, -0.74],
    ],
    [0.09, 0.15, 0.25, 0.26, 0.13],
    (_p, _n, u, v) => ((Math.round(u * 20) + Math.round(v * 20)) % 2 ? '#6b4630' : '#3f281c'),
    { ruas: 16, sisi: 20, pipih: 0.22 },
  );
  // The stick's path stops at x ±0.34 and its pale colour starts past 0.345, so just the ends
  // beyond the path look freshly cut. The test reads x, and so relies on the stick still lying
  // across the body here.
  const bagian = [
    badan,
    ekor,
    bulat([0, 0.625, 0.765], [0.052, 0.036, 0.035], TINTA),
    sapu(
      [
        [-0.34, 0.28, 0.68],
        [0.34, 0.33, 0.68],
      ],
      0.04,
      (p) => (abs(p.x) > 0.345 ? '#ffe2ac' : '#c9975a'),
      { samping: [0, 1, 0] },
    ),
    sepasang((s) => [
      taruh(mata(0.052, { lirik: -s * 0.15 }), diKulit(badan, kepala, [s * 0.45, 0.34, 0.8])),
      taruh(pipi(0.04), diKulit(badan, kepala, [s * 0.8, -0.25, 0.6])),
      bulat([s * 0.052, 0.57, 0.735], [0.072, 0.052, 0.05], '#f7dfb4'),
      balok([s * 0.026, 0.495, 0.752], [0.047, 0.09, 0.018], '#fff', { tumpul: 0.008 }),
      bulat([s * 0.21, 0.75, 0.52], [0.06, 0.06, 0.03], (_p, n) => campur('#74401f', '#e09a86', n.z * 4 - 3)),
      bulat([s * 0.26, 0.045, 0.38], [0.1, 0.045, 0.17], '#4a2e1e', { putar: [0, s * 0.3, 0] }),
    ]),
  ];
  // Everything above is modelled facing +z, and this quarter turn carries +z to +x. The head's
  // centre goes from z 0.56 to x 0.56, which is 0.35 of the length and so under the hat.
  return jala('berang', taruh(bagian, { putar: [0, Math.PI / 2, 0] }), { kasar: 0.85 });
}

/** A rubber duck that faces +z. */
export function bebek() {
  const kepala: V = [0, 0.55, 0.14];
  const badan = lebur(
    [telur([0, 0.2, 0], [0.28, 0.2, 0.34]), telur(kepala, 0.2), lengan([0, 0.24, -0.2], [0, 0.42, -0.38], 0.13, 0.035)],
    berona('#ffb400', '#ffe63a'),
    { sel: 0.044, lunak: 0.09 },
  );
  // The two halves of the bill tilt by −0.25 and 0.25, the upper one up and the lower one down,
  // which leaves it open at the front.
  return jala(
    'bebek',
    [
      badan,
      bulat([0, 0.52, 0.35], [0.115, 0.038, 0.1], '#ff6a1a', { putar: [-0.25, 0, 0] }),
      bulat([0, 0.47, 0.33], [0.09, 0.028, 0.08], '#e8500f', { putar: [0.25, 0, 0] }),
      sapu(
        [
          [0, 0.73, 0.15],
          [0, 0.8, 0.14],
          [0, 0.82, 0.07],
        ],
        [0.035, 0.01],
        '#ffe63a',
        { ruas: 3, sisi: 6 },
      ),
      sepasang((s) => [
        taruh(mata(0.05, { lirik: -s * 0.15, sisi: 10 }), diKulit(badan, kepala, [s * 0.5, 0.35, 0.8])),
        taruh(pipi(0.038), diKulit(badan, kepala, [s * 0.8, -0.15, 0.6])),
        bulat([s * 0.255, 0.25, -0.04], [0.055, 0.11, 0.19], berona('#f5a000', '#ffd42a'), { putar: [0.35, 0, 0] }),
      ]),
    ],
    { kasar: 0.35 },
  );
}
