// The hill road's landmarks: two gates, the bridge and the tunnel.

import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { gradasi } from '../../../cat';
import { type Bahan, bulat, diDalam, gores, persegi, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { BAHAN } from '../gaya';
import {
  type Bagian,
  balok,
  bola,
  cap,
  cat,
  deret,
  keping,
  letakkan,
  lukisan,
  type Model,
  padat,
  panel,
  petak,
  type Rentang,
  sepasang,
  silinder,
  tambal,
  type V3,
} from '../proyektor';
import { catur, cerah, palang, panji, sisik } from './corak';
import { batu, cemara, DAUN, taburBuah, tajuk } from './tumbuhan';

/**
 * Distance between the pillars' middles. The name plate, the bulbs and the pennants are placed by
 * fixed numbers around its half, 5.3, so another span would leave them off centre.
 */
const BENTANG_GERBANG = 10.6;

/** Its origin is the far foot. The view writes on `papan` and `plat`. */
export function gerbang(finis: boolean): Model {
  const warna = finis ? BAHAN.merah : BAHAN.hijau;
  // The board begins at u = -0.56, just clear of the pillars' half depth of 0.55. It is both drawn
  // and measured for the `papan` panel, so the writing follows when it moves.
  const papan = balok([-0.9, -0.56], [0.1, BENTANG_GERBANG - 0.1], [4.9, 7.3], 0.14);
  // Hangs directly under the board, whose lower edge is also 4.9. Its range from 3 to 7.6 leaves
  // room for the pennants, which end at 2.7 and start again at 7.9.
  const plat = balok([-0.9, -0.7], [3, 7.6], [4.15, 4.9], 0.08);
  const pilar = (v: number): Bagian[] => {
    // A single number given to `balok` is centred on zero, which suits u but not v. This shifts
    // the range to the pillar: 0.55 at the near foot gives 10.05 to 11.15.
    const sisi = (jari: number): Rentang => [v - jari, v + jari];
    // Both patterns are laid out round their own middle in centimetres, so the same string can be
    // set at z = 4 on the back and on the side.
    const corak = finis
      ? catur(2, 14, 42)
      : gores(
          ulang(6, (i) => `M-30 ${i * 95 - 215}l30 -34l30 34`),
          '#FFFFFF',
          20,
        );
    // For the finish, balls 0 to 3 stand a quarter turn apart on a ring of 0.42. For ball 4 the
    // factor `+(i < 4)` is 0, which puts it on the axis at 8.7, on top of the others.
    return [
      padat(balok(0.8, sisi(0.8), [0, 0.8], 0.12), BAHAN.beton),
      padat(
        balok(0.55, sisi(0.55), [0.8, 7.4], 0.1),
        warna,
        cap('belakang', [v, 4], corak),
        cap('sisi', [0, 4], corak),
      ),
      padat(balok(0.72, sisi(0.72), [7.4, 7.7], 0.1), BAHAN.emas),
      ...(finis
        ? deret(5, (i) =>
            padat(
              bola(
                [Math.cos(i * 1.57) * 0.42 * +(i < 4), v + Math.sin(i * 1.57) * 0.42 * +(i < 4), i < 4 ? 8.1 : 8.7],
                0.4,
              ),
              cerah(i),
            ),
          )
        : panji([0, v, 7.7], 1.9, BAHAN.kuning)),
    ];
  };
  return {
    bagian: [
      ...pilar(0),
      ...pilar(BENTANG_GERBANG),
      padat(
        papan,
        BAHAN.emas,
        tambal('belakang', petak([0.35, BENTANG_GERBANG - 0.35], [5.08, 7.12], 0.2), finis ? '#7A1428' : '#14503A'),
      ),
      padat(plat, BAHAN.krem),
      ...deret(9, (i) => padat(bola([-0.73, 1.3 + i, 7.5], 0.21), i % 2 ? BAHAN.krem : warna)),
      ...[1, 1.7, 2.4, 8.2, 8.9, 9.6].map((v, i) =>
        padat(
          keping([
            [-0.85, v - 0.3, 4.85],
            [-0.85, v + 0.3, 4.85],
            [-0.85, v, 4.15],
          ]),
          cerah(i),
        ),
      ),
    ],
    titik: {
      kakiJauh: [0, 0, 0],
      kakiDekat: [0, BENTANG_GERBANG, 0],
      papan: panel(papan, 'belakang', [0.35, BENTANG_GERBANG - 0.35], [5.12, 7.08]),
      plat: panel(plat, 'belakang', [3.1, 7.5], [4.2, 4.8]),
    },
  };
}

/**
 * The deck drawing repeats this length in centimetres, as 1300 for its half and 433 for a sixth,
 * and the piers stand at its quarters, 6.5 and 19.5. Change them together.
 */
const PANJANG_JEMBATAN = 26;
const V_RANGKA = 4.1;
/**
 * Height of the top chord's axis. The diagonals end 0.15 lower, still within the chord's radius of
 * 0.2, so the joints stay closed.
 */
const TINGGI_RANGKA = 3.3;
/** The line across the road by which the view lays the bridge down. */
const V_LETAK = 1.95;

export function jembatan(): Model {
  const ruas = PANJANG_JEMBATAN / 6;
  // The diagonals zigzag: the foot moves on at odd i and the head at even i. So i = 1 goes from
  // foot 1 to head 0.5, and i = 2 from foot 1 to head 1.5, in units of `ruas`. `i % 11` is zero
  // only for the first and the last, which become the thick end posts.
  const rangka = (v: number): Bagian[] => [
    palang([ruas / 2, v, TINGGI_RANGKA], [PANJANG_JEMBATAN - ruas / 2, v, TINGGI_RANGKA], 0.2, BAHAN.merah),
    ...deret(12, (i) =>
      palang(
        [Math.ceil(i / 2) * ruas, v, 0.4],
        [((i >> 1) + 0.5) * ruas, v, TINGGI_RANGKA - 0.15],
        i % 11 ? 0.12 : 0.2,
        BAHAN.merah,
      ),
    ),
    ...deret(6, (i) =>
      padat(
        silinder(
          [(i + 0.5) * ruas, v + 0.2, TINGGI_RANGKA - 0.1],
          [(i + 0.5) * ruas, v + 0.28, TINGGI_RANGKA - 0.1],
          0.32,
        ),
        BAHAN.kuning,
      ),
    ),
    padat(balok([0, PANJANG_JEMBATAN], [v - 0.22, v + 0.22], [-0.02, 0.3]), BAHAN.merah),
  ];
  // Centimetres round the middle of the deck. The cross lines fall on the truss's feet, and each
  // dash is centred in its bay: the first has its middle at -1190 + 107 = -1083, half a bay from
  // the end at -1300.
  const lantai =
    pulas(persegi(-1300, -350, 2600, 700), '#666472') +
    gores(
      ulang(5, (i) => `M${(i - 2) * 433} -350v700`),
      '#4A4856',
      7,
    ) +
    pulas(persegi(-1300, -325, 2600, 16) + persegi(-1300, 309, 2600, 16), '#F7F1E1') +
    pulas(
      ulang(6, (i) => persegi(i * 433 - 1190, -9, 214, 18, 7)),
      '#FFD84A',
    );
  // Just outside the near truss, whose yellow discs reach 4.38. The `rangkaDepan` points go round
  // its outline in order, so keep their sequence.
  const v = V_RANGKA + 0.3;
  return {
    bagian: [
      padat(
        balok([0, PANJANG_JEMBATAN], V_RANGKA + 0.22, [-0.7, -0.02], 0.04),
        BAHAN.beton,
        cap('atas', [PANJANG_JEMBATAN / 2, 0], lantai),
        cat('belakang', petak(3.5, [-0.7, 0]), '#666472'),
      ),
      ...[6.5, 19.5].map((u) => padat(balok([u - 0.6, u + 0.6], 4.1, [-2.6, -0.7], 0.25), BAHAN.beton)),
      ...sepasang((s) => rangka(s * V_RANGKA)),
    ],
    titik: {
      dekatKiri: [0, V_LETAK, 0],
      dekatKanan: [PANJANG_JEMBATAN, V_LETAK, 0],
      jauhKiri: [0, -V_LETAK, 0],
      jauhKanan: [PANJANG_JEMBATAN, -V_LETAK, 0],
      rangkaDepan: [
        [-0.4, v, 0],
        [PANJANG_JEMBATAN, v, 0],
        [PANJANG_JEMBATAN, v, 0.9],
        [PANJANG_JEMBATAN - ruas / 2, v, TINGGI_RANGKA + 0.6],
        [ruas / 2 - 0.7, v, TINGGI_RANGKA + 0.6],
      ],
    },
  };
}

const BATU: Bahan = ['#E2DCD2', '#A9A3A6', '#625E72'];
/**
 * Inner half width of the arch, used for its stones, its feet and the mouth anchors alike. The far
 * wall stands 0.2 further out and the near kerb 0.3.
 */
const V_DINDING = 4.3;
/** The road rises by 0.05 in the tunnel. */
const TANJAK = { angguk: (Math.atan(0.05) * 180) / Math.PI };

/** An arch over the road, stone by stone from the far side; one that comes out of the hill starts at `dari`. */
function lengkung([u0, u1]: Rentang, tebal: number, bahan: (i: number) => Bahan, dari = 0): Bagian[] {
  // Gives v and z at step i of nine, 20 degrees each, from the far side over the top to the near
  // side. `luar` widens both radii: at i = 0 the inner edge is v = -4.3, z = 2.2.
  const di = (i: number, luar: number): Titik => [
    -Math.cos((i * Math.PI) / 9) * (V_DINDING + luar),
    2.2 + Math.sin((i * Math.PI) / 9) * (3 + luar),
  ];
  // Four corners of the joint at step i. A stone takes those of i and i + 1, so neighbours meet on
  // the same joint.
  const sudut = (i: number) => [u0, u1].flatMap((u) => [0, tebal].map((luar): V3 => [u, ...di(i, luar)]));
  // Two blocks of 1.1 make up the 2.2 at which the curve starts.
  const kaki = (v: Rentang) => deret(2, (i) => padat(balok([u0, u1], v, [i * 1.1, i * 1.1 + 1.1]), bahan(i + 1)));
  // The slice comes after the stones are made, so those left keep the index that picks their
  // material. Any `dari` above 0 also drops the far feet; the ribs pass 3 and keep stones 3 to 8.
  return [
    ...deret(9, (i) => padat(keping([...sudut(i), ...sudut(i + 1)], 0.03), bahan(i))).slice(dari),
    ...kaki([V_DINDING, V_DINDING + tebal]),
    ...(dari ? [] : kaki([-V_DINDING - tebal, -V_DINDING])),
  ];
}

/** The tunnel is cut open towards the viewer, so that the cars stay in sight: half a roof, and ribs for the rest. */
function lorong([u0, u1]: Rentang, rusuk: readonly number[]): Bagian[] {
  // `meter` also serves as a repeat count, so the piece should be a whole number of metres long.
  const [meter, tengah, cm] = [u1 - u0, (u0 + u1) / 2, (u1 - u0) * 100];
  const rumput = '#4E9A48';
  // Centred on a wall 4 m high, hence -200 to 200. The dark gradient comes last so that it shades
  // the tiles and the yellow band together.
  const ubin =
    gores(
      ulang(4, (i) => `M${-cm / 2} ${i * 80 - 120}h${cm}`) + ulang(meter, (i) => `M${i * 100 - cm / 2} -200v400`),
      '#2A2638',
      4,
      0.5,
    ) +
    pulas(persegi(-cm / 2, 90, cm, 26), BAHAN.kuning[1]) +
    pulas(persegi(-cm / 2, -200, cm, 400), gradasi(0, ['#120C10', 0.3, 0.8], ['#120C10', 1, 0]));
  const tebing = (kolom: number, baris: number) => gores(sisik(kolom, baris, 100, 66), BATU[2], 6, 0.6);
  // Two tufts per metre along the roof's upper edge, in three depths. The row is as long as the
  // tunnel piece, so on the narrower back face it is clipped to 790 by 150.
  const juntai = pulas(
    ulang(2 * meter, (i) => bulat(i * 50 + 25 - cm / 2, -70, 34, 26 + (i % 3) * 12)),
    rumput,
  );
  const semak = (i: number) => (i % 2 ? batu(0, 20, 22, 30, BATU, true) : tajuk([[0, 4, 22]], DAUN.tengah));
  // The roof slab reaches v = -2.6, past the wall's -4.5, and stops there; beyond it only the ribs
  // cross the road, and the near side has just a low kerb.
  return [
    padat(
      balok([u0, u1], [-10.5, -V_DINDING - 0.2], [0, 4]),
      BATU,
      cap('sisi', [tengah, 2], ubin),
      cap('belakang', [-7.5, 2], tebing(6, 6)),
    ),
    padat(
      balok([u0, u1], [-10.5, -2.6], [4, 5.5], 0.08),
      BATU,
      cat('atas', petak([u0, u1], [-10.5, -2.6]), rumput),
      cap(
        'atas',
        [tengah, -6.5],
        taburBuah(46, [0, 0], cm / 2 - 40, 350, (i) => pulas(bulat(0, 0, 14 + (i % 4) * 12), DAUN.tengah[i % 3], 0.5)),
      ),
      cap('sisi', [tengah, 4.75], tebing(meter, 2) + juntai),
      cap('belakang', [-6.5, 4.75], tebing(8, 2) + diDalam(persegi(-395, -75, 790, 150), juntai)),
    ),
    ...deret(Math.floor(meter / 2.9), (i) => {
      // Spaced 2.9 apart from 1.4 inside the piece: a start at 2 gives 3.4, 6.3, 9.2 and 12.1. The
      // parity of i staggers trees and shrubs across the hill.
      const u = u0 + 1.4 + i * 2.9;
      return [
        lukisan([u, -8.8 + (i % 2) * 1.3, 7.6], 2, taruh(cemara(74, 112), { y: 175, skala: 3 })),
        lukisan([u + 0.6, -4.2 - (i % 2) * 0.7, 6.3], 0.8, taruh(semak(i), { skala: 3 })),
      ];
    }),
    ...rusuk.flatMap((u) => lengkung([u, u + 0.45], 0.3, () => BAHAN.beton, 3)),
    padat(
      balok([u0, u1], [V_DINDING + 0.3, V_DINDING + 0.75], [0, 0.5]),
      BAHAN.beton,
      deret(meter, (i) => (i % 2 ? [] : cat('sisi', petak([u0 + i, u0 + i + 1], [0, 0.5]), BAHAN.kuning[1]))),
    ),
  ];
}

/**
 * Stone 4 spans 80 to 100 degrees, the crown, and is the golden keystone. The shrubs sink by 0.06
 * times v squared to follow the curve: at v = -3.4 they sit about 0.7 lower.
 */
const mulutBatu = (u: number): Bagian[] => [
  ...lengkung([u, u + 1.8], 1.6, (i) => (i === 4 ? BAHAN.emas : i % 2 ? BATU : BAHAN.beton)),
  ...[-3.4, -1.9, 2.2].map((v) =>
    lukisan([u + 1, v, 7.3 - v * v * 0.06], 0.8, taruh(tajuk([[0, 0, 20]], DAUN.muda), { skala: 3 })),
  ),
];

/** The first 14 m; its origin is the middle of the mouth. */
export const terowonganMasuk = (): Model =>
  letakkan(
    {
      bagian: [...mulutBatu(0), ...lorong([2, 14], [7.5])],
      titik: { mulutJauh: [0, -V_DINDING, 0], mulutDekat: [0, V_DINDING, 0] },
    },
    TANJAK,
  );

/** The other 16 m, from where the first piece ends. */
export const terowonganKeluar = (): Model =>
  letakkan(
    {
      bagian: [...lorong([0, 14], [0.5, 7.5]), ...mulutBatu(14.2)],
      titik: { kakiKiri: [0, -V_DINDING, 0], kakiKanan: [0, V_DINDING, 0], mulut: [16, 0, 2.2] },
    },
    TANJAK,
  );
