// The fuel station at the finish, and what is put up round it.
import { ATLAS } from '../../../../../sv-game/shared/tanjakan/tabel-25d';
import { gores, persegi, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { KOTAK_NOSEL, nosel, TITIK_NOSEL } from '../aksi/properti';
import { BAHAN, GARIS, kuasUntuk } from '../gaya';
import { LAMBANG_TETES } from '../kendaraan/suku';
import { datar, lembar } from '../lembar';
import {
  type Bagian,
  balok,
  bingkaiModel,
  bundar,
  cap,
  cat,
  deret,
  kaca,
  kapsul,
  kubah,
  letakkan,
  lonjong,
  type Model,
  padat,
  panel,
  petak,
  pindah,
  sepasang,
  silinder,
  tambal,
  type V3,
} from '../proyektor';

const K_HIASAN = 0.6667;
/**
 * Shared by the pump and its nozzle, which keeps both at the same `k`.
 */
const K_POMPA = 0.3333;
const kuas = kuasUntuk(K_HIASAN);
const lambang = (skala: number) => taruh(LAMBANG_TETES, { skala });

/** A pump 1.8 m high whose display faces the road. */
export function pompa(): Model {
  // Kept apart because the display point below is a panel on this very box; a resized head carries
  // its panel along.
  const kepala = balok(0.52, 0.26, [1, 1.7], 0.14);
  // Stacked parts overlap a little so no gap shows: the body ends at 1.05 while the head starts at
  // 1, and the yellow top starts at 1.69 under the head's 1.7. The `layar` panel lies 0.03 inside
  // the dark patch on all sides: 0.39 against 0.42, and 1.18 to 1.54 against 1.15 to 1.57.
  return {
    bagian: [
      padat(balok(0.56, 0.36, [0, 0.12]), BAHAN.beton),
      padat(
        kubah([-0.42, 0.42], [-0.42, 0.42], 0.26, [0.12, 1.05], 0.08),
        BAHAN.merah,
        cap('sisi', [0, 0.56], lambang(0.54)),
        tambal('belakang', petak(0.1, [0.55, 0.9], 0.04), BAHAN.karet[1]),
      ),
      padat(
        kepala,
        BAHAN.putih,
        tambal('sisi', petak(0.42, [1.15, 1.57], 0.05), '#10241A'),
        cat('belakang', petak(0.2, [1.3, 1.42]), BAHAN.merah[1]),
      ),
      padat(kubah([-0.36, 0.36], [-0.3, 0.3], 0.17, [1.69, 1.82], 0.06), BAHAN.kuning),
    ],
    titik: { tanah: [0, 0, 0], nosel: [-0.44, 0, 0.75], layar: panel(kepala, 'sisi', 0.39, [1.18, 1.54]) },
  };
}

/** Its origin is the forecourt's corner nearest to the viewer. */
export function pom(): Model {
  const atap = balok([0.9, 7.9], [-6.2, -0.9], [4, 5.15], 0.3);
  const tugu = balok([0.1, 0.5], [-10.6, -8], [3.3, 6.6], 0.2);
  // The third value is the island's top. It serves as the upper end of the island's block, the
  // foot of the front column and the ground of the pump, and these entries are also handed out as
  // `pompa-1` and `pompa-2`. The pumps themselves stand 0.2 further along u than those points.
  const pulau = [2.7, 6].map((u): V3 => [u, -1.9, 0.36]);
  // The building comes first and its awning second; the order matters, as they're picked by index
  // below. The awning is built around v = 0 and moved by -8.95, the middle of the building's -10.7
  // to -7.2. A change to those walls has to change that shift too.
  const kios: Bagian[] = [
    padat(
      balok([2.2, 7.8], [-10.7, -7.2], [0.16, 3], 0.12),
      BAHAN.krem,
      cat('belakang', petak([-10.7, -7.2], [0.2, 0.8]), BAHAN.merah[1]),
      kaca('belakang', petak([-10.1, -7.8], [1.1, 2.4], 0.15)),
      kaca('sisi', petak([2.7, 4.1], [0.3, 2.4], 0.1)),
      kaca('sisi', petak([4.5, 7.3], [1, 2.4], 0.1)),
    ),
    padat(
      kubah([1.9, 8.1], [3, 7], 2.05, [3, 3.7], 0.15),
      BAHAN.jingga,
      deret(9, (i) => cat('atas', petak([3.1 + i * 0.47, 3.17 + i * 0.47], 1.9), BAHAN.jingga[2])),
    ),
  ];
  // The slab is 0.16 thick, so what stands on it starts at 0.16. The columns end at 4, where the
  // canopy begins, and the sign's two legs at 3.3, where the sign begins. `tiangNama` keeps 0.02
  // inside the white patch on the sign.
  return {
    bagian: [
      padat(
        balok([0, 8.2], [-11, 0], [0, 0.16], 0.08),
        BAHAN.beton,
        deret(4, (i) => cat('atas', petak([0.1, 8.1], [-2.2 * (i + 1), -2.2 * (i + 1) + 0.05]), BAHAN.beton[2])),
        deret(8, (i) => cat('atas', petak([0.1 + i, 0.6 + i], [-0.4, -0.08]), BAHAN.kuning[1])),
      ),
      kios[0],
      ...pindah([kios[1]], { di: [0, -8.95, 0] }),
      ...pulau.flatMap(([u, v, z]) => [
        padat(balok([u - 1.25, u + 1.05], [v - 0.55, v + 0.55], [0.16, z], 0.1), BAHAN.kuning),
        padat(silinder([u - 0.9, v, z], [u - 0.9, v, 4], 0.2), BAHAN.putih),
        padat(silinder([u - 0.9, -5.3, 0.16], [u - 0.9, -5.3, 4], 0.2), BAHAN.putih),
        ...pindah(pompa().bagian, { di: [u + 0.2, v, z] }),
      ]),
      padat(
        atap,
        BAHAN.merah,
        tambal('sisi', petak([1.9, 6.9], [4.17, 4.98], 0.2), '#FFFFFF'),
        cat('belakang', petak([-6, -1.1], [4.42, 4.72]), '#FFFFFF'),
        tambal('atas', petak([1.35, 7.45], [-5.75, -1.35], 0.4), '#FFF8EC'),
        cap('atas', [4.4, -3.55], lambang(3.4)),
      ),
      ...sepasang((s) => padat(silinder([0.3, -9.3 + s * 0.8, 0.16], [0.3, -9.3 + s * 0.8, 3.3], 0.14), BAHAN.baja)),
      padat(
        tugu,
        BAHAN.merah,
        cap('belakang', [-9.3, 5.6], lambang(1.5)),
        tambal('belakang', petak([-10.42, -8.18], [3.6, 4.65], 0.14), '#FFFFFF'),
      ),
      ...deret(2, (i) =>
        padat(
          silinder([0.9, -7.3 + i * 0.8, 0.16], [0.9, -7.3 + i * 0.8, 1.1], 0.34, 0.34, 0.06),
          i ? BAHAN.biru : BAHAN.hijau,
          tambal('atas', bundar(0.9, -7.3 + i * 0.8, 0.24)),
        ),
      ),
    ],
    titik: {
      sudutDepan: [0, 0, 0],
      // The neon line runs 150 px (4.63 m) over these two: along the canopy's upper front edge.
      sudutKanan: [7.7, -0.9, 0.5],
      sudutKiri: [1.1, -0.9, 0.5],
      'pompa-1': pulau[0],
      'pompa-2': pulau[1],
      papanNama: panel(atap, 'sisi', [1.95, 6.85], [4.12, 5.03]),
      tiangNama: panel(tugu, 'belakang', [-10.4, -8.2], [3.62, 4.63]),
    },
  };
}

function balon(): Bagian[] {
  // Matched by index with the places below; a balloon without a colour here would get undefined as
  // its material.
  const warna = [BAHAN.merah, BAHAN.kuning, BAHAN.langit, BAHAN.hijau, BAHAN.jambon, BAHAN.putih];
  const letak: V3[] = [
    [-0.35, -0.35, 2.2],
    [0.05, -0.05, 2.65],
    [0.35, 0.35, 2.25],
    [-0.3, 0.2, 2.2],
    [0.1, 0.45, 1.7],
    [-0.42, -0.05, 1.62],
  ];
  // Each string stops 0.4 below its balloon's centre, while the balloon reaches down 0.38. For a
  // centre at 2.2 the string ends at 1.8 and the balloon's bottom is at 1.82, so they all but
  // touch.
  return [
    padat(silinder([0, 0, 0], [0, 0, 0.24], 0.18, 0.12), BAHAN.emas),
    ...letak.flatMap(([u, v, z], i) => [
      padat(kapsul([0, 0, 0.26], [u, v, z - 0.4], 0.002), BAHAN.putih),
      padat(lonjong([u, v, z], [0.28, 0.28, 0.38]), warna[i]),
    ]),
  ];
}

function benderaCatur(): string {
  const kain = 'M2 -84C20 -94 36 -72 58 -82V-42C36 -32 20 -54 2 -44Z';
  // Heights of the six column edges of the five columns below. An extra column needs a seventh
  // value.
  const gelombang = [0, -3, -1, 3, 4, 0];
  // Four rows of five cells, with odd cells left white: n = 7 gives column 2, row 1, whose sum is
  // odd, so nothing is painted. Five columns of 11.2 run from x = 2 to 58, the cloth's full width.
  const kotak = ulang(20, (n) => {
    const [i, j] = [n % 5, Math.floor(n / 5)];
    // The top edge climbs by the difference to the next wave height, and the bottom edge goes back
    // by the same amount. Neighbouring columns thus meet without a step: cell 0 starts at -85 and
    // ends at -88, where column 1 begins.
    return (i + j) % 2
      ? ''
      : pulas(
          `M${2 + i * 11.2} ${-85 + j * 10.5 + gelombang[i]}l11.2 ${gelombang[i + 1] - gelombang[i]}v10.5l-11.2 ${gelombang[i] - gelombang[i + 1]}Z`,
          '#2A2430',
        );
  });
  // The pole is painted after the cloth to cover its edge, then the knob and the foot. The pole's
  // lower end is near the origin, so the flag stands on its point of placement.
  return (
    kuas.padat(kain, BAHAN.putih, { bulat: 3, corak: kotak }) +
    kuas.batang('M0 -2V-86', BAHAN.baja, 3.6) +
    kuas.keping(persegi(-4, -94, 8, 8, 4), BAHAN.emas[1]) +
    kuas.padat(persegi(-9, -7, 18, 9, 4), BAHAN.besi, { bulat: 2 })
  );
}

function umbulUmbul(): string {
  const kain = 'M2 -44L3 -140Q6 -186 32 -198C26 -160 40 -136 31 -104S36 -56 24 -26Z';
  // Five short ties on the pole, from -20 up to -132 in steps of 28.
  return (
    kuas.padat(kain, BAHAN.putih, { bulat: 4, corak: pulas('M0 -210H50V-106L0 -118Z', BAHAN.merah[1]) }) +
    kuas.batang('M0 -2V-140Q2 -190 34 -200', BAHAN.karung, 4) +
    gores(
      ulang(5, (i) => `M-2 ${-20 - i * 28}h4`),
      GARIS,
      1.2,
    ) +
    kuas.padat('M35 -199l6 20h-10Z', BAHAN.kuning, { bulat: 2 })
  );
}

/**
 * The flat drawings carry hand-written boxes with a few pixels to spare: the chequered flag
 * reaches x = 58 and its box 63. A drawing that grows needs a larger box. For the pump, `ciri`
 * must follow the spread to replace the one that the frame brings.
 */
export const LEMBAR_POM = lembar('pom', 'dunia', [
  bingkaiModel('pom', pom(), ATLAS.pom.k),
  // The view shows it at a pixel a unit, three times its `k`: twice life size there, so that its display can be read.
  { ...bingkaiModel('pompa', letakkan(pompa(), { skala: 1.9 }), 1), ciri: { k: K_POMPA, kunci: 'pompa' } },
  datar('nosel', KOTAK_NOSEL, nosel, TITIK_NOSEL, { k: K_POMPA }),
  bingkaiModel('balon', { bagian: balon() }, K_HIASAN),
  datar('bendera-catur', [-13, -98, 63, 6], benderaCatur, undefined, { k: K_HIASAN }),
  datar('umbul-umbul', [-7, -206, 46, 4], umbulUmbul, undefined, { k: K_HIASAN }),
]);
