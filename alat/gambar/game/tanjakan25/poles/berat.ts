// The polished look's lorries and the road train.

import { bulat, geser, gores, kilau, persegi, pulas, ulang } from '../../../kuas';
import { tabung } from '../../../kuas-padat';
import { taruh } from '../../../lapis';
import { BAHAN, GARIS } from '../gaya';
import { corongSuara, truk } from '../kendaraan/berat';
import { bak, LAMBANG_TETES, lampuBelakang, lengkungRoda, roda, type Sasis } from '../kendaraan/suku';
import {
  balok,
  bola,
  bundar,
  cap,
  cat,
  deret,
  lukisan,
  type Model,
  padat,
  panel,
  petak,
  profil,
  sepasang,
  silinder,
  tambal,
  type V3,
} from '../proyektor';
import { bintang, cerah, kuasCm, mataBesar, palang, panji, tiang } from './corak';
import { bernomor, jangkarDarat } from './mobil';

/**
 * The tanker is laid out in metres, with u along the road, v across it and z up, while drawings
 * set on a face by `cap` are in centimetres. The tank ends at u = 2.6, and the two upright pipes
 * at 2.73 have a radius of 0.11, so they begin at 2.62 and just clear it.
 */
export function tangkiRaya(): Model {
  // One `Sasis` feeds the truck, the ground anchors and the returned `jariRoda`, so those follow a
  // change here. The tank and the yellow side box have numbers of their own and must be moved by
  // hand.
  const sasis: Sasis = { panjang: 9.5, lebar: 1.2, tinggi: 3.5, as: [-3.6, -2.3, 1.2, 3.75], jariRoda: 0.58 };
  // The lids start at z = 3.29, a hair under the tank's top of 3.3, so that no gap shows; a taller
  // tank needs them and `atapTangki` raised as well. `panelTangki` is measured on a plain box of
  // half width 1.21 that is not drawn, so a wider tank has to be matched there too.
  const tangki = balok([-4.55, 2.6], 1.22, [1.08, 3.3], 0.66);
  return {
    bagian: [
      ...truk(sasis, BAHAN.merah, false, 2.9),
      padat(
        tangki,
        BAHAN.putih,
        cat('sisi', petak([-4.4, 2.45], [1.42, 1.66]), BAHAN.merah[1]),
        cat('sisi', petak([-4.4, 2.45], [1.7, 1.76]), BAHAN.kuning[1]),
        cat('atas', petak([-4, 2.05], 0.55, 0.2), BAHAN.merah[1]),
        cap('belakang', [0, 2.2], taruh(LAMBANG_TETES, { skala: 1.25 })),
      ),
      ...deret(4, (i) => [
        tiang(-3.3 + i * 1.55, 0, [3.29, 3.48], 0.36, BAHAN.baja),
        tiang(-3.3 + i * 1.55, 0, [3.48, 3.57], 0.16, BAHAN.kuning),
      ]),
      padat(
        balok([-1.5, 0.4], [1.08, 1.26], [0.45, 1.02]),
        BAHAN.kuning,
        deret(3, (i) => tambal('sisi', bundar(-1.1 + i * 0.55, 0.74, 0.15), BAHAN.baja[1])),
      ),
      ...sepasang((s) => tiang(2.73, s * 0.95, [1.1, 3.45], 0.11, BAHAN.baja)),
    ],
    titik: {
      ...jangkarDarat(sasis),
      atapTangki: [-1, 0, 3.5],
      panelTangki: panel(balok(5, 1.21, [0, 4]), 'sisi', [-3.8, 1.9], [1.8, 2.78]),
      panelPintu: panel(balok(5, 1.2, [0, 4]), 'sisi', [3.5, 4.2], [1.18, 1.58]),
    },
    jariRoda: sasis.jariRoda,
  };
}

/** A wall of loudspeakers under a banner and a row of stage lamps. */
export function horegPoles(): Model {
  // The 1.08 of `lebar` comes back as the half width of the loudspeaker boxes and as the v of
  // their anchors. Keep the three equal, or the anchors leave the face that carries the cones.
  const sasis: Sasis = { panjang: 6, lebar: 1.08, tinggi: 5.6, as: [-1.7, 1.9], jariRoda: 0.54 };
  // Three columns run from front to back and three rows from the bottom up. Adding the row to the
  // index shifts the colours by one per row: i = 4 gives u = -0.9, z = 2.76 and colour (4 + 1) % 3
  // = 2, yellow. Solids and `speaker` anchors both come from this list, so they share its order.
  // Only the front column has u > 0 and gets cones facing forward as well.
  const kotak = deret(9, (i) => ({
    u: 0.38 - (i % 3) * 1.28,
    z: 1.66 + Math.floor(i / 3) * 1.1,
    warna: [BAHAN.jambon, BAHAN.toska, BAHAN.kuning][(i + Math.floor(i / 3)) % 3],
  }));
  // The banner rests on the boxes: the top row's middle, 3.86, plus 0.55 is 4.41, which is also
  // the height of the `neon` line. It serves both as the drawn solid and as the base of the
  // `spanduk` panel, whose area stays just inside the dark red field.
  const spanduk = balok([-2.9, 1.08], 1.12, [4.41, 5.35], 0.08);
  return {
    bagian: [
      ...truk(sasis, BAHAN.ungu, true),
      ...kotak.map(({ u, z, warna }) =>
        padat(
          balok([u - 0.63, u + 0.63], 1.08, [z - 0.55, z + 0.55], 0.09),
          BAHAN.karet,
          cap('sisi', [u, z], corongSuara(warna)),
          u > 0 ? sepasang((s) => cap('depan', [s * 0.53, z], taruh(corongSuara(warna), { skala: 0.92 }))) : [],
        ),
      ),
      padat(
        spanduk,
        BAHAN.ungu,
        tambal('sisi', petak([-2.78, 0.96], [4.5, 5.26], 0.1), '#8A1230'),
        deret(3, (i) => cap('depan', [(i - 1) * 0.68, 4.9], bintang(30, '#FFD23F'))),
      ),
      ...deret(3, (i) =>
        padat(
          silinder([0.4, (i - 1) * 0.72, 5.58], [0.95, (i - 1) * 0.72, 5.72], 0.15, 0.33),
          cerah(i + 1),
          tambal('depan', bundar((i - 1) * 0.72, 5.72, 0.22), '#FFFBE0'),
        ),
      ),
      padat(bola([-1.2, 0, 5.85], 0.5), BAHAN.baja, cap('sisi', [-1.4, 5.95], kilau(0, 0, 32, '#FF6FA6'))),
      ...sepasang((s) => panji([-2.7, s * 0.9, 5.35], 1.1, s > 0 ? BAHAN.kuning : BAHAN.toska)),
    ],
    titik: {
      ...jangkarDarat(sasis),
      ...bernomor(
        'speaker',
        kotak.map(({ u, z }): V3 => [u, 1.08, z]),
      ),
      neon: [
        [-2.8, 1.12, 4.41],
        [1, 1.12, 4.41],
      ],
      spanduk: panel(spanduk, 'sisi', [-2.72, 0.9], [4.52, 5.24]),
    },
    jariRoda: sasis.jariRoda,
  };
}

/**
 * The drum is a chain of eight tapered cylinders. Segment i runs from station i to i + 1 in both
 * `poros` and `jari`, so neighbours share an end and the outline has no steps.
 */
export function molen(): Model {
  const sasis: Sasis = { panjang: 10, lebar: 1.25, tinggi: 4.4, as: [-3.5, -2.1, 1.7, 3.95], jariRoda: 0.62 };
  // Nine radii for eight segments, since the last one needs a far end; another segment needs
  // another radius. The widest, 1.52, is more than the chassis's `lebar` of 1.25, so the drum
  // bulges over the sides.
  const jari = [0.7, 1.05, 1.32, 1.48, 1.52, 1.52, 1.48, 1.3, 0.95];
  // The axis sinks towards the cab, from z = 3.3 at station 0 to 2.62 at station 8. Station 4, at
  // u = -1.06 and z = 2.96, doubles as the `drum` anchor.
  const poros = (i: number): V3 => [-4.1 + i * 0.76, 0, 3.3 - i * 0.085];
  return {
    bagian: [
      ...truk(sasis, BAHAN.langit, true, 3),
      ...deret(8, (i) =>
        padat(silinder(poros(i), poros(i + 1), jari[i], jari[i + 1], 0.01), i % 2 ? BAHAN.jingga : BAHAN.krem),
      ),
      padat(
        profil(
          [
            [2.1, 1.15],
            [2.9, 1.15],
            [2.5, 2.7],
            [2.1, 2.7],
          ],
          0.5,
        ),
        BAHAN.besi,
      ),
      padat(silinder([2.65, -0.8, 3.1], [2.65, 0.8, 3.1], 0.36, 0.36, 0.14), BAHAN.biru),
      ...sepasang((s) => palang([-4.3, s * 0.95, 1.15], [-4.25, s * 0.8, 3], 0.12, BAHAN.besi)),
      padat(
        silinder([-4.6, 0, 3.3], [-4.6, 0, 4.35], 0.3, 0.72),
        BAHAN.kuning,
        tambal('atas', bundar(-4.6, 0, 0.55), '#8E8890'),
      ),
      padat(silinder([-4.6, 0.7, 2.3], [-5.1, 1.5, 1.5], 0.3, 0.22), BAHAN.baja),
      padat(
        balok([-1.2, 0.8], [1.13, 1.28], [0.55, 1.1]),
        BAHAN.kuning,
        cap(
          'sisi',
          [-0.2, 0.82],
          gores(
            ulang(5, (i) => `M${i * 36 - 82} 18l20 -36`),
            GARIS,
            12,
          ),
        ),
      ),
    ],
    titik: { ...jangkarDarat(sasis), drum: poros(4), corong: [-5.1, 1.5, 1.5] },
    jariRoda: sasis.jariRoda,
  };
}

/**
 * Drawn in centimetres with y pointing down. Eyes, nose and mouth are centred near x = 14 rather
 * than 0, which turns the face a little to the right on its symmetrical head.
 */
const wajahKelinci = () => {
  // `s` mirrors the ear, but the tip's offset of -22 is not mirrored: the tips land at x = -92 and
  // 48, so both ears lean the same way.
  const telinga = (s: number) =>
    kuasCm.padat(tabung([s * 42, -40, 20], [s * 62, -130, 33], [s * 70 - 22, -205, 14]), BAHAN.putih, {
      bulat: 16,
      corak: pulas(tabung([s * 46, -70, 7], [s * 62, -132, 18], [s * 68 - 17, -190, 6]), '#FF9EC0'),
    });
  // Later strings paint over earlier ones. The head must follow the ears to hide their roots, and
  // the lip line must follow the teeth to cover their upper edge.
  return (
    telinga(-1) +
    telinga(1) +
    kuasCm.padat(
      'M0 -88C70 -88 100 -40 108 0C140 60 80 104 0 104S-140 60 -108 0C-100 -40 -70 -88 0 -88Z',
      BAHAN.putih,
      { bulat: 24 },
    ) +
    mataBesar(-32, -10, 26, 7) +
    mataBesar(56, -10, 26, 7) +
    pulas(bulat(-72, 38, 22, 14) + bulat(90, 38, 18, 14), '#FF9EC0', 0.8) +
    kuasCm.keping('M-22 48Q14 116 50 48Z', '#8A1A22') +
    kuasCm.keping(persegi(0, 48, 13, 22, 3) + persegi(15, 48, 13, 22, 3), '#FFFFFF') +
    gores('M-26 42Q-6 60 14 36Q34 60 54 42', GARIS, 6) +
    kuasCm.keping('M0 20Q14 14 28 20Q24 34 14 36Q4 34 0 20Z', '#FF6FA6')
  );
};

/** The fairground's road train: a rabbit and five open wagons. */
export function keretaKelinci(): Model {
  // Wagon middles, from 2.55 back to -6.05. The pitch of 2.15 less a body of 1.84 leaves a gap of
  // 0.31, into which the coupling from u + 0.98 to u + 1.18 fits.
  const gerbong = deret(5, (i) => 2.55 - i * 2.15);
  // `panjang` spans the whole train, but `as` holds the engine's two axles only. Each wagon
  // spreads this chassis and replaces the axles and the wheel radius.
  const loko: Sasis = { panjang: 14, lebar: 0.95, tinggi: 3.4, as: [4.6, 6.2], jariRoda: 0.58 };
  return {
    bagian: [
      padat(
        balok([3.85, 6.9], 0.95, [0.45, 1.95], 0.55),
        BAHAN.putih,
        cat('sisi', petak([3.8, 7], [1.2, 1.42]), BAHAN.jambon[1]),
        lengkungRoda(loko),
      ),
      padat(bola([3.8, 0, 1.85], 0.4), BAHAN.putih),
      lukisan([5.9, 0.2, 3.62], 1.75, geser(0, 56, wajahKelinci())),
      ...roda(loko),
      ...gerbong.flatMap((u, i) => {
        // One colour for each wagon, shared by its body and its parasol; a sixth wagon would find
        // none. The parasol stands at v = -0.86, on the far side, so its pole does not cross the
        // seats in view.
        const warna = [BAHAN.jambon, BAHAN.langit, BAHAN.kuning, BAHAN.hijau, BAHAN.ungu][i];
        return [
          ...bak([u - 0.92, u + 0.92], 0.92, [0.55, 1.4], warna, [
            cat('sisi', petak([u - 1, u + 1], [1.22, 1.32]), '#FFFFFF'),
            cap('sisi', [u, 0.93], bintang(25, '#FFF8E0')),
            ...lampuBelakang(0.55, 0.95, 0.11),
          ]),
          padat(balok([u - 0.78, u - 0.05], 0.78, [0.65, 1.15], 0.14), BAHAN.krem),
          ...roda({ ...loko, as: [u - 0.55, u + 0.55], jariRoda: 0.34 }),
          palang([u + 0.98, 0, 0.62], [u + 1.18, 0, 0.62], 0.09, BAHAN.besi),
          tiang(u, -0.86, [1.4, 2.45], 0.04, BAHAN.baja),
          padat(silinder([u, -0.86, 2.45], [u, -0.86, 2.85], 0.72, 0.06), warna),
          padat(bola([u, -0.86, 2.93], 0.1), BAHAN.emas),
        ];
      }),
    ],
    titik: {
      ...jangkarDarat(loko),
      ...bernomor(
        'kursi',
        gerbong.map((u): V3 => [u - 0.2, 0.1, 1.15]),
      ),
      lencanaN: [4.4, 0.95, 1.7],
      telinga: [5.9, 0.2, 5.2],
    },
  };
}
