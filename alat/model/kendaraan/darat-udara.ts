// The guards' helicopter and pump truck, both with a face and their nose toward −z.
import {
  balok,
  berona,
  bubut,
  bulat,
  cincin,
  deret,
  PI,
  type Susunan,
  sapu,
  sepasang,
  taruh,
  type V,
} from '../bahan/bentuk';
import { jala, kelompok } from '../bahan/jala';
import { diKulit, mata, TINTA } from '../bahan/wajah';

/**
 * These three paints are shared by the helicopter and the truck, so a change here recolours both.
 */
const BAJA = berona('#3a404a', '#7c8592');
const KACA = berona('#2a7ac0', '#bfeaff');
const PUTIH = berona('#d5dbe2', '#fff');

/** The rotor is a mesh of its own; its hub stands over the middle of the model's box. */
export function heli() {
  const jingga = berona('#e85a0c', '#ffa22e');
  // Body and cockpit have names of their own because the face and the portholes are cast onto
  // their surfaces further down.
  const badan = bulat([0, 1.95, -0.7], [1.45, 1.4, 2.5], jingga, { sisi: 24 });
  const kokpit = bulat([0, 2.3, -1.75], [1.16, 0.95, 1.35], KACA, { sisi: 20 });
  // The ray starts at the centre given to the body above; move one and the other must follow,
  // since the start has to lie inside. The length of the direction does not matter, as diKulit
  // normalises it.
  const diBadan = (arah: V) => diKulit(badan, [0, 1.95, -0.7], arah);
  // The mouth is five rays from the body's centre: i 0 aims at x −0.26, y −0.12 and i 2 at x 0, y
  // −0.22, so the corners lie higher than the middle. Each point comes from the surface, so the
  // line follows the curve of the nose. The two tail rings shrink and climb with the boom: 0.34 at
  // z 2.9, 0.285 at z 3.5.
  const bagian = [
    badan,
    kokpit,
    bulat([0, 1.42, -0.7], [1.36, 0.95, 2.36], PUTIH, { sisi: 24 }),
    sapu(
      [
        [0, 2.2, 0.9],
        [0, 2.45, 2.8],
        [0, 2.7, 4.6],
      ],
      [0.85, 0.38, 0.22],
      jingga,
      { sisi: 12 },
    ),
    [2.9, 3.5].map((z, i) =>
      taruh(cincin(0.34 - i * 0.055, 0.07, '#fff'), { di: [0, 2.465 + i * 0.08, z], putar: [PI / 2, 0, 0] }),
    ),
    sapu(
      [
        [0, 2.5, 4.45],
        [0, 3.65, 4.85],
      ],
      [0.45, 0.25],
      PUTIH,
      { samping: [0, 0, 1], pipih: 0.25 },
    ),
    sapu(
      [
        [-0.9, 2.6, 3.9],
        [0.9, 2.6, 3.9],
      ],
      0.28,
      PUTIH,
      { samping: [0, 0, 1], pipih: 0.25 },
    ),
    deret(2, (i) =>
      taruh(
        sapu(
          [
            [0, -0.65, 0],
            [0, 0.65, 0],
          ],
          0.11,
          '#d7261e',
          { samping: [0, 0, 1], pipih: 0.3 },
        ),
        { di: [0.22, 3.2, 4.55], putar: [0.6 + (i * PI) / 2, 0, 0] },
      ),
    ),
    bulat([0, 3.25, 0], [0.7, 0.45, 1.2], PUTIH),
    sapu(
      [
        [0, 3.4, 0],
        [0, 4.1, 0],
      ],
      0.14,
      BAJA,
    ),
    sapu(
      deret(5, (i) => diBadan([(i - 2) * 0.13, -0.22 + 0.025 * (i - 2) ** 2, -1]).di),
      0.06,
      TINTA,
      { sisi: 6, samping: [0, 1, 0] },
    ),
    sepasang((s) => [
      taruh(
        mata(0.36, { lirik: s * 0.15, alis: '#17406e', miring: s * 0.12 }),
        diKulit(kokpit, [0, 2.3, -1.75], [s * 0.5, 0.32, -1]),
      ),
      [-0.1, 0.62].map((z) =>
        taruh(
          [bulat([0, 0, 0], [0.36, 0.36, 0.08], KACA), taruh(cincin(0.37, 0.05, '#fff'), { putar: [PI / 2, 0, 0] })],
          diBadan([s, 0.28, z]),
        ),
      ),
      sapu(
        [
          [s * 1.25, 0.5, -2.7],
          [s * 1.25, 0.14, -2.1],
          [s * 1.25, 0.11, -0.5],
          [s * 1.25, 0.11, 1.2],
        ],
        0.11,
        BAJA,
      ),
      [-1.6, 0.3].map((z) =>
        sapu(
          [
            [s * 0.8, 0.9, z],
            [s * 1.25, 0.15, z],
          ],
          0.08,
          BAJA,
          { sisi: 6 },
        ),
      ),
    ]),
  ];
  // One blade is built along +z and turned by quarter turns about y. The yellow tip starts at z
  // 4.5, just where the steel ends, and brings the reach to 5.05.
  const bilah = deret(4, (i) =>
    taruh(
      [
        sapu(
          [
            [0, 0, 0.3],
            [0, 0, 4.5],
          ],
          [0.12, 0.26, 0.27],
          BAJA,
          { ruas: 2, pipih: 0.16 },
        ),
        sapu(
          [
            [0, 0, 4.5],
            [0, 0, 5.05],
          ],
          0.28,
          '#ffd23f',
          { pipih: 0.18 },
        ),
      ],
      { putar: [0, (i * PI) / 2, 0] },
    ),
  );
  // The blades are laid out round the origin and lifted as a whole afterwards, so that a turn of
  // this mesh about its own y spins it round the hub.
  const rotor = jala('rotor', [bilah, bulat([0, 0.03, 0], [0.4, 0.2, 0.4], '#d7261e')]);
  // The mast on the body ends at this same height; change both together.
  rotor.position.y = 4.1;
  // The nose reaches only to z −3.2 while the blades reach 5.05 both ways, so it is the blades
  // that keep the box roughly centred on the hub.
  return kelompok(jala('heli', bagian, { kasar: 0.4 }), rotor);
}

/**
 * The wheel is made lying flat, its axle along y, and a quarter turn about z lays the axle along
 * x. Ring and tube add up to 0.45 + 0.23 = 0.68, the height it is set at, so the tyre just touches
 * y 0.
 */
const roda = (s: number, z: number): Susunan =>
  taruh(
    [
      cincin(0.45, 0.23, '#23242a', 18, 8),
      bubut(
        [
          [0, -0.2],
          [0.36, -0.14],
          [0.36, 0.14],
          [0, 0.2],
        ],
        '#e6eaef',
      ),
      bulat([0, 0, 0], [0.13, 0.26, 0.13], '#d7261e', { sisi: 8 }),
    ],
    { di: [s * 1.12, 0.68, z], putar: [0, 0, PI / 2] },
  );

/**
 * The parts stand at fixed coordinates with the ground at y 0, and what comes in pairs is mirrored
 * by the sign s. The windscreen is flat, so the eyes need no ray: they sit at z −3.3, right before
 * the glass, which ends at −3.29. Their half turn about y points them at the nose and also swaps
 * their left and right, so s * 0.15 moves the pupils toward each other.
 */
export function trukPompa() {
  const merah = berona('#c0161c', '#ff4636');
  return jala(
    'truk',
    [
      balok([0, 0.85, 0], [2, 0.45, 6.5], BAJA, { tumpul: 0.12 }),
      balok([0, 2, -2.2], [2.4, 2.2, 2.1], merah, { tumpul: 0.45 }),
      balok([0, 2.42, -3.14], [1.85, 0.9, 0.3], KACA, { tumpul: 0.14 }),
      balok([0, 0.88, -3.28], [2.5, 0.36, 0.44], PUTIH, { tumpul: 0.16 }),
      sapu(
        deret(5, (i): V => [(i - 2) * 0.22, 1.34 + 0.06 * (i - 2) ** 2, -3.26]),
        0.07,
        TINTA,
        { sisi: 6, samping: [0, 1, 0] },
      ),
      balok([0, 1.35, 1.1], [2.4, 0.7, 4.3], merah, { tumpul: 0.2 }),
      sapu(
        [
          [0, 2.2, -0.2],
          [0, 2.2, 1.4],
        ],
        1,
        PUTIH,
        { sisi: 18 },
      ),
      [-0.1, 1.3].map((z) => taruh(cincin(1, 0.07, '#ff7a1a', 20), { di: [0, 2.2, z], putar: [PI / 2, 0, 0] })),
      // The pump, its nozzle and the ladder.
      balok([0, 2.05, 2.75], [1.7, 0.9, 0.9], berona('#e0a010', '#ffd23f'), { tumpul: 0.2 }),
      sapu(
        [
          [0, 2.4, 2.7],
          [0, 3, 2.8],
          [0, 3.3, 3.35],
        ],
        [0.2, 0.16, 0.22],
        BAJA,
      ),
      deret(7, (i) => balok([0, 3.32, -0.9 + i * 0.45], [0.8, 0.07, 0.09], '#ffd23f')),
      sepasang((s) => [
        sapu(
          [
            [s * 0.42, 3.32, -1.1],
            [s * 0.42, 3.32, 2],
          ],
          0.06,
          '#ffd23f',
          { sisi: 6 },
        ),
        taruh(mata(0.32, { lirik: s * 0.15, alis: '#17406e', miring: s * 0.12 }), {
          di: [s * 0.42, 2.36, -3.3],
          putar: [0, PI, 0],
        }),
        bulat([s * 0.85, 1.45, -3.18], [0.21, 0.21, 0.14], '#fff3a0'),
        bulat([s * 0.45, 3.16, -2.3], [0.26, 0.24, 0.2], s < 0 ? '#2f8cff' : '#ffb21a'),
        balok([s * 1.14, 2.42, -2.2], [0.18, 0.75, 1.15], KACA, { tumpul: 0.08 }),
        balok([s * 1.19, 1.68, -2.2], [0.06, 0.2, 1.25], '#fff'),
        balok([s * 1.19, 1.5, 1.1], [0.06, 0.14, 3.8], '#fff'),
        taruh(
          [0.42, 0.28, 0.14].map((r) => cincin(r, 0.075, '#ffd23f')),
          { di: [s * 1.05, 2.25, 0.6], putar: [0, 0, PI / 2] },
        ),
        [-2.1, 0.85, 2.3].map((z) => roda(s, z)),
      ]),
    ],
    { kasar: 0.4 },
  );
}
