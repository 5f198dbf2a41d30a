// The motorbike taxi and the aeroplane.

import { jalurBintang } from '../../../bentuk/benda';
import { type Bahan, pulas } from '../../../kuas';
import { BAHAN } from '../gaya';
import {
  type Bagian,
  balok,
  bola,
  bundar,
  cap,
  cat,
  deret,
  kaca,
  kapsul,
  keping,
  lonjong,
  type Model,
  padat,
  petak,
  selubung,
  sepasang,
  silinder,
  tambal,
  type V3,
} from '../proyektor';
import { ban, helm, jangkarSasis, kepala } from './suku';

/**
 * Shared by the tyres, the wheel anchors and the model's `jariRoda`. `ban` puts a wheel's centre
 * at the height of its radius, so the tyres touch the ground at z 0 for any value.
 */
const JARI_RODA = 0.29;

/** A scooter with its rider. */
export const skuter = (bodi: Bahan, jaket: Bahan): Bagian[] => [
  ban(-0.62, [-0.06, 0.2], JARI_RODA),
  ban(0.66, [-0.06, 0.2], JARI_RODA),
  padat(
    selubung(lonjong([-0.5, -0.04, 0.66], [0.46, 0.22, 0.2]), balok([-0.4, -0.02], [-0.2, 0.1], [0.3, 0.8])),
    bodi,
    tambal('belakang', bundar(-0.04, 0.68, 0.08), '#FFD23F'),
  ),
  padat(balok([-0.05, 0.36], 0.22, [0.22, 0.32]), bodi),
  padat(selubung(balok([0.32, 0.44], 0.24, [0.3, 0.6]), bola([0.48, 0, 1], 0.14)), bodi),
  padat(lonjong([0.7, 0.06, 0.62], [0.28, 0.15, 0.09]), bodi),
  padat(kapsul([0.45, -0.34, 1.16], [0.45, 0.34, 1.16], 0.04), BAHAN.besi),
  padat(bola([0.6, 0, 1.14], 0.11), BAHAN.kuning),
  padat(balok([-0.6, 0], 0.18, [0.82, 0.92]), BAHAN.karet),
  padat(kapsul([-0.24, 0, 1.12], [-0.1, 0, 1.36], 0.23), jaket),
  ...sepasang((s) => [
    padat(kapsul([-0.16, s * 0.24, 0.96], [0.14, s * 0.28, 0.86], 0.1), BAHAN.biru),
    padat(kapsul([0.15, s * 0.29, 0.8], [0.1, s * 0.28, 0.48], 0.08), BAHAN.biru),
    padat(kapsul([0.08, s * 0.29, 0.39], [0.22, s * 0.29, 0.39], 0.07), BAHAN.putih),
    padat(kapsul([-0.06, s * 0.28, 1.4], [0.34, s * 0.32, 1.2], 0.085), jaket),
    padat(bola([0.44, s * 0.33, 1.2], 0.08), BAHAN.kulit),
  ]),
  kepala([0, 0.04, 1.86], { topi: helm(jaket) }),
];

/**
 * A scooter has no `Sasis` of its own, so one is made up for the anchors. Its `lebar` of 0.07 plus
 * the 0.13 that `jangkarSasis` adds gives 0.2, the outer face of the tyres in `skuter`. The axles
 * and the head's centre repeat the numbers there and must change with them.
 */
export function ojol(): Model {
  // One star for both the side and the back of the box; its place at u -0.75 and z 1.13 is the
  // box's middle.
  const bintang = pulas(jalurBintang(16), '#fff');
  return {
    bagian: [
      ...skuter(BAHAN.merah, BAHAN.hijau),
      padat(
        balok([-0.98, -0.52], 0.24, [0.9, 1.36]),
        BAHAN.hijau,
        cap('sisi', [-0.75, 1.13], bintang),
        cap('belakang', [0, 1.13], bintang),
      ),
    ],
    titik: {
      ...jangkarSasis({ panjang: 1.9, lebar: 0.07, tinggi: 2, as: [-0.62, 0.66], jariRoda: JARI_RODA }),
      kepala: [0, 0.04, 1.86],
    },
    jariRoda: JARI_RODA,
  };
}

/** A twin-engined plane in red and white; its origin is the middle of its body. */
export function pesawat(): Model {
  const mesin = (s: number): V3 => [2.9, s * 2.7, -0.1];
  // A piece of wing on side `s`, from `v0` to `v1` out from the body. Only a piece that ends
  // beyond 5 takes in the third shape, which turns the tip up; of the two calls that is the red
  // one.
  const sayap = (s: number, [v0, v1]: readonly number[], bahan: Bahan) => {
    // The wing's section at distance `v`. It moves back, rises and shortens on the way out: at
    // 1.15 its half length is about 1.41 and its z -0.27, at 5.4 they are 0.9 and 0.03. Both
    // pieces use this one formula, so the red tip carries on the line of the white part.
    const iris = (v: number) => lonjong([0.9 - v * 0.1, s * v, -0.35 + v * 0.07], [1.55 - v * 0.12, 0.08, 0.2]);
    return padat(
      selubung(iris(v0), iris(v1), ...(v1 > 5 ? [lonjong([0.35, s * 5.5, 0.04], [0.85, 0.5, 0.15])] : [])),
      bahan,
    );
  };
  // The small ball at the tail sits 0.55 above the axis of the two large shapes, so the belly
  // sweeps up towards the rear.
  const badan = selubung(
    lonjong([2.6, 0, 0], [3.7, 1.2, 1.25]),
    lonjong([-0.2, 0, 0], [2, 1.2, 1.25]),
    bola([-6, 0, 0.55], 0.42),
  );
  return {
    bagian: [
      padat(
        badan,
        BAHAN.merah,
        cat(
          'sisi',
          [
            [-5.6, 0.25],
            [-2, -0.05],
            [5.2, -0.05],
            [5, -0.65],
            [2, -1.2],
            [-1.5, -1.05],
          ],
          '#FFFFFF',
        ),
        deret(5, (i) => kaca('sisi', bundar(-1.6 + i * 1.05, 0.45, 0.3))),
      ),
      padat(selubung(lonjong([3.3, 0, 1.2], [1.2, 0.66, 0.62])), BAHAN.langit),
      padat(
        selubung(lonjong([-4.9, 0, 1], [1.1, 0.12, 0.1]), lonjong([-5.85, 0, 2.6], [0.6, 0.1, 0.5])),
        BAHAN.putih,
        cat('sisi', petak([-6.6, -5], [2.1, 3.2]), BAHAN.merah[1]),
      ),
      ...sepasang((s) => [
        sayap(s, [1.15, 4.5], BAHAN.putih),
        sayap(s, [4.6, 5.4], BAHAN.merah),
        padat(
          selubung(lonjong([-5.3, s * 0.55, 0.55], [0.85, 0.08, 0.1]), lonjong([-5.7, s * 2, 0.65], [0.55, 0.4, 0.08])),
          BAHAN.kuning,
        ),
        padat(kapsul([0.7, s * 2.7, 0.28], [2.3, s * 2.7, 0.3], 0.3, 0.5), BAHAN.kuning),
        ...deret(3, (i) => {
          // The blades are 2.094 radians apart, a third of a turn. Adding `s` shifts the
          // propellers by 1 radian in opposite directions, and as those 2 radians are nearly a
          // third of a turn, both come to rest in almost the same pose.
          const [c, t] = [Math.cos(i * 2.094 + s), Math.sin(i * 2.094 + s)];
          // Each blade is a skin from the hub to a tip 0.95 away and reaches 1.17 in all, which
          // clears the body: 2.7 - 1.17 = 1.53 against a half width of 1.2.
          return padat(
            selubung(
              keping([[2.92, s * 2.7, 0.3]], 0.06),
              lonjong([2.92, s * 2.7 + c * 0.95, 0.3 + t * 0.95], [0.04, 0.22, 0.22]),
            ),
            BAHAN.besi,
          );
        }),
        padat(silinder([2.98, s * 2.7, 0.3], [3.4, s * 2.7, 0.3], 0.22, 0.05), BAHAN.merah),
      ]),
    ],
    titik: {
      kaitEkor: [-6.3, 0, 0.3],
      mesinKiri: mesin(-1),
      mesinKanan: mesin(1),
      label: [0, 0, 3],
      ekor: [-5.85, 0, 3],
    },
  };
}
