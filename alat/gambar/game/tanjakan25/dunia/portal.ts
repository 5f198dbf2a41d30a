// The roadworks at the start.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { ATLAS } from '../../../../../sv-game/shared/tanjakan/tabel-25d';
import { bingkai } from '../../../atlas/bingkai';
import { buatAcak } from '../../../bentuk/benda';
import { bulat, diDalam, geser, gores, luwes, persegi, pulas, segi, ulang } from '../../../kuas';
import { kutub } from '../../../kuas-padat';
import { BAHAN, GARIS } from '../gaya';
import { lembar } from '../lembar';
import {
  type Bagian,
  balok,
  bingkaiModel,
  bola,
  cap,
  cat,
  deret,
  diTanah,
  kapsul,
  keping,
  letakkan,
  type Model,
  type Muka,
  padat,
  panel,
  petak,
  pindah,
  type Rentang,
  sepasang,
  silinder,
  tambal,
  tumpul,
  type V3,
} from '../proyektor';
import { bayangTanah, gundukan, hiasan } from './sawit';

const { k } = ATLAS.portal;
/**
 * Distance between the two feet along v. The arm reaches 6.9 of it, so it ends short of the
 * bollard.
 */
const BENTANG = 9.8;
const LENGAN = 6.9;
const TINGGI_LENGAN = 8.2;

/** Slanted warning stripes over a span of a face. */
const loreng = (muka: Muka, [a0, a1]: Rentang, [z0, z1]: Rentang, jarak: number, warna: string) =>
  deret(Math.floor((a1 - a0) / jarak), (i) => {
    // The stripe leans by half a step: for -0.3 and a step of 0.7 it runs from -0.3 to 0.05 at the
    // bottom and from 0.05 to 0.4 at the top. It ends within its own step, so with the count
    // rounded down none passes the end of the span; a span of 7.2 holds 10 stripes and leaves 0.2
    // plain.
    const a = a0 + i * jarak;
    return cat(
      muka,
      [
        [a, z0],
        [a + jarak / 2, z0],
        [a + jarak, z1],
        [a + jarak / 2, z1],
      ],
      warna,
    );
  });

/**
 * Its origin is the far foot. The board hangs from an arm over the far lane, and the near side has only a bollard: a
 * second leg would stand before the waiting car. `miring` is the gantry after the crash, with its arm bent down.
 */
export function gantry(miring: boolean): Model {
  // `ruas` is the number of coloured rings above the concrete foot. An odd number, as in both
  // uses, makes the post start and end yellow.
  const kaki = (v: number, tinggi: number, ruas: number, jari: number): Bagian[] => [
    padat(balok(0.55, [v - 0.55, v + 0.55], [0, 0.5], 0.14), BAHAN.beton),
    ...deret(ruas, (i) => {
      // Height of joint n, from 0.5 at the foot's top to `tinggi` at the last. The bollard, 1.7
      // high with 3 rings, has joints at 0.5, 0.9, 1.3 and 1.7.
      const di = (n: number): V3 => [0, v, 0.5 + ((tinggi - 0.5) * n) / ruas];
      return padat(silinder(di(i), di(i + 1), jari, jari, 0.01), i % 2 ? BAHAN.karet : BAHAN.kuning);
    }),
  ];
  // Measured from the arm's root, not from the ground, since board, arm and lamps are moved up
  // together.
  const papan = balok([-0.52, -0.36], [0.4, 6.2], [-1.25, 1], 0.08);
  const lampu = [0, 6.55].map((v): V3 => [0, v, 0.95]);
  // The tilt is applied around the arm's root, and the points for the board and lamps move along
  // with the parts. The arm's underside at -0.1 ends up at 8.1, exactly the top of the far post
  // when upright.
  const atas = letakkan(
    {
      bagian: [
        padat(
          balok(0.26, [-0.4, LENGAN], [-0.1, 0.55], 0.12),
          BAHAN.kuning,
          loreng('belakang', [-0.3, LENGAN], [-0.08, 0.53], 0.7, BAHAN.karet[1]),
        ),
        padat(
          papan,
          BAHAN.jingga,
          tambal('belakang', petak([0.58, 6.02], [-1.08, 0.83], 0.18), '#FFE66A'),
          miring
            ? cat(
                'belakang',
                [
                  [5.1, 0.83],
                  [5.6, 0.2],
                  [5.45, 0],
                  [6, -0.4],
                  [5.6, 0],
                  [5.75, 0.25],
                  [5.35, 0.83],
                ],
                GARIS,
              )
            : [],
        ),
        ...lampu.flatMap(([u, v, z]) => [
          padat(silinder([u, v, 0.55], [u, v, 0.7], 0.24), BAHAN.besi),
          padat(bola([u, v, z], 0.28), BAHAN.jingga),
        ]),
      ],
      titik: { papan: panel(papan, 'belakang', [0.65, 5.95], [-1.05, 0.8]), 'lampu-1': lampu[0], 'lampu-2': lampu[1] },
    },
    { di: [0, 0, TINGGI_LENGAN], guling: miring ? 16 : 0, belok: miring ? 5 : 0 },
  );
  // After the crash the bollard has lost its lamp. The foot points are given here, outside the
  // moved group, so they're the same in both states.
  return {
    bagian: [
      ...kaki(0, TINGGI_LENGAN - 0.1, 9, 0.3),
      ...kaki(BENTANG, 1.7, 3, 0.22),
      ...(miring ? [] : [padat(bola([0, BENTANG, 1.95], 0.26), BAHAN.jingga)]),
      ...atas.bagian,
    ],
    titik: { ...atas.titik, kakiJauh: [0, 0, 0], kakiDekat: [0, BENTANG, 0] },
  };
}

/**
 * With `penyok` the upper plank is broken in two, the lower one hangs askew near the ground and
 * one of the two lamps is gone.
 */
export function barrier(penyok = false): Bagian[] {
  const bilah = (v: Rentang, z: number) =>
    padat(
      balok([-0.14, -0.05], v, [z, z + 0.34], 0.04),
      BAHAN.putih,
      loreng('belakang', v, [z, z + 0.34], 0.44, BAHAN.merah[1]),
    );
  // Each half is built with its outer end at v = 0, so it turns about that end and is then moved
  // to its post. The first goes from -0.92 towards the middle, the second from 0.92, and their
  // broken ends meet near the centre at unlike angles.
  const patah = [
    ...pindah([bilah([0, 0.9], 0)], { guling: 24, di: [0, -0.92, 0.86] }),
    ...pindah([bilah([-0.9, 0], 0)], { guling: -18, di: [0, 0.92, 0.84] }),
  ];
  return [
    ...sepasang((s) => [
      padat(balok(0.36, [s * 0.66 - 0.1, s * 0.66 + 0.1], [0, 0.12]), BAHAN.karet),
      padat(balok(0.05, [s * 0.66 - 0.06, s * 0.66 + 0.06], [0.12, 1.22]), BAHAN.jingga),
    ]),
    ...(penyok
      ? [...patah, ...pindah([bilah([-0.9, 0.9], 0)], { guling: 7, di: [0, 0, 0.2] })]
      : [bilah([-0.9, 0.9], 0.82), bilah([-0.9, 0.9], 0.34)]),
    padat(bola([0, -0.66, 1.34], 0.14), BAHAN.kuning),
    ...(penyok ? [] : [padat(bola([0, 0.66, 1.34], 0.14), BAHAN.kuning)]),
  ];
}

/**
 * One formula gives the radius at both ends of a band, so neighbours meet flush: at height 0.38
 * both have 0.185. The tip at 0.9 keeps 0.055.
 */
export const kerucut = (): Bagian[] => [
  padat(balok(0.32, 0.32, [0, 0.09], 0.045), BAHAN.jingga),
  ...[
    [0.09, 0.38],
    [0.38, 0.6],
    [0.6, 0.9],
  ].map(([z0, z1], i) =>
    padat(
      silinder([0, 0, z0], [0, 0, z1], 0.28 - z0 * 0.25, 0.28 - z1 * 0.25, 0.005),
      i === 1 ? BAHAN.putih : BAHAN.jingga,
    ),
  ),
];

const PEKERJA =
  pulas(bulat(-4, -30, 8), GARIS) +
  gores('M-9 -17L-19 4L-27 28M-19 4L-6 13L-7 28M-9 -15L3 0M-22 -10L19 14', GARIS, 7) +
  pulas('M8 31Q22 -2 38 31Z', GARIS);

function papanKuning(): Bagian[] {
  // Corners of a diamond around height 1.72. The plate uses 0.84 and the inner face 0.76, which
  // leaves a yellow rim.
  const wajik = (r: number): Titik[] => [
    [-r, 1.72],
    [0, 1.72 + r],
    [r, 1.72],
    [0, 1.72 - r],
  ];
  return [
    padat(balok(0.25, 0.25, [0, 0.16]), BAHAN.beton),
    padat(kapsul([0, 0, 0.2], [0, 0, 1.8], 0.06), BAHAN.baja),
    padat(
      keping(
        wajik(0.84).map(([v, z]): V3 => [-0.12, v, z]),
        0.05,
      ),
      BAHAN.kuning,
      tambal('belakang', tumpul(wajik(0.76), 0.08)),
      cap('belakang', [0, 1.74], PEKERJA),
    ),
  ];
}

/** A hole with a broken rim, in centimetres on the ground; its far wall shows. */
export function lubang(rx: number, ry: number, benih: number, dasar: string, isi = ''): string {
  // The rim takes the first 16 numbers and the stones the next six. An extra call in between
  // changes the stones, and one before changes the whole hole.
  const acak = buatAcak(benih);
  // `deret` flattens what its callback returns, so each point is wrapped in an array of its own to
  // stay a pair.
  const tepi = deret(16, (i): Titik[] => {
    const [x, y] = kutub(i * 22.5, 0.8 + acak() * 0.2);
    return [[x * rx, y * ry]];
  });
  // How far the floor is shifted to bare the wall: a fifth of the smaller radius, 24 for a hole of
  // 160 by 120.
  const dalam = Math.min(rx, ry) * 0.2;
  const d = segi(tepi);
  // The floor and `isi` are shifted together and clipped to the rim, so the brown below stays
  // visible along the side they moved away from.
  return (
    pulas(luwes(tepi.map(([x, y]) => [x * 1.22, y * 1.22])), '#8E8A92', 0.55) +
    tepi
      .map(([x, y], i) =>
        i % 3 ? '' : gores(`M${x} ${y}l${x * 0.12 + 5} ${y * 0.1}l${x * 0.1 - 7} ${y * 0.12}`, '#2A242C', 3),
      )
      .join('') +
    gores(d, GARIS, 8) +
    pulas(d, '#8A5A38') +
    diDalam(d, gores(d, '#3C3842', 9) + geser(-dalam, dalam, pulas(d, dasar) + isi)) +
    ulang(6, (i) => {
      // Stones sit just outside rim points 3, 5, 7, 9, 11 and 13. The index must stay below 16, so
      // an eighth stone would find no point.
      const batu = bulat(tepi[i * 2 + 3][0] * 1.08, tepi[i * 2 + 3][1] * 1.08, 4 + acak() * 6);
      return gores(batu, GARIS, 4) + pulas(batu, BAHAN.beton[1 + (i % 2)]);
    })
  );
}

const RIAK = pulas(bulat(5, -5, 62), '#8FD0EE') + gores(bulat(10, -10, 22) + bulat(10, -10, 44), '#E4F8FF', 4, 0.8);
/**
 * Turning by 137 degrees while the radius grows with the square root of i spreads the pebbles
 * evenly: the first is at the centre, the last about 85 out.
 */
const KERIKIL = ulang(16, (i) =>
  pulas(bulat(...kutub(i * 137, 22 * Math.sqrt(i)), 5 + (i % 3) * 2), i % 2 ? '#6E4A30' : '#7C747C'),
);
const PIPA =
  gores('M10 -130V130', GARIS, 44) +
  gores('M10 -130V130', BAHAN.langit[2], 36) +
  gores('M15 -130V130', BAHAN.langit[1], 18) +
  pulas(persegi(-14, -16, 48, 20, 4), BAHAN.baja[1]);

function retak(): string {
  const acak = buatAcak(5);
  return ulang(8, (i) => {
    // Radii 0, 29, 58, 87 and 116: the arms share the centre, and each point strays up to 17
    // degrees from its arm's direction. The strokes thin from 9 to 3 outwards.
    const titik = deret(5, (j): Titik[] => [kutub(i * 45 + (acak() - 0.5) * 34, j * 29)]);
    const ruas = ulang(4, (j) => gores(`M${titik[j].join(' ')}L${titik[j + 1].join(' ')}`, '#221C24', 9 - j * 2));
    return ruas + gores(`M${titik[2].join(' ')}L${kutub(i * 45 + 32, 70).join(' ')}`, '#221C24', 3);
  });
}

/**
 * `jariM` sizes the frame by hand, 49 px across and 25 px up per unit, so 1.55 gives 75.95 by
 * 38.75 to each side. It isn't derived from the drawing and must be raised when a hole grows.
 */
const diJalan = (kunci: string, jariM: number, gambar: () => string) =>
  bingkai({
    kunci,
    skala: 1 / k,
    kotak: [-jariM * 49, -jariM * 25, jariM * 49, jariM * 25],
    gambar: () => diTanah(gambar()),
    ciri: { kunci },
  });

/**
 * `lebar` is half the distance between the two foot points, and it also sizes the shadow and the
 * room kept for it: 0.8 gives 32 by 16 to each side.
 */
const tegak = (kunci: string, bagian: Bagian[], lebar: number) =>
  bingkaiModel(kunci, { bagian, titik: { kakiKiri: [0, -lebar, 0], kakiKanan: [0, lebar, 0] } }, k, {
    bawah: bayangTanah(lebar * 40),
    ruang: [-lebar * 40, -lebar * 20, lebar * 40, lebar * 20],
  });

/**
 * Fallen things are lifted after turning, because they turn about their foot: the cone rises by
 * 0.32, half the width of its base. The holes differ in size, seed, floor colour and filling.
 */
export const LEMBAR_PORTAL = lembar('portal', 'dunia', [
  bingkaiModel('gantry-utuh', gantry(false), k),
  bingkaiModel('gantry-miring', gantry(true), k),
  tegak('papan-kuning', papanKuning(), 0.4),
  tegak('barrier-utuh', barrier(), 0.8),
  tegak('barrier-penyok', pindah(barrier(true), { angguk: 10 }), 0.8),
  tegak('barrier-roboh', pindah(barrier(true), { angguk: -76, belok: 16, di: [-0.6, 0, 0.15] }), 0.8),
  tegak('kerucut-tegak', kerucut(), 0.48),
  tegak('kerucut-jatuh', pindah(kerucut(), { guling: 102, belok: -25, di: [-0.15, -0.35, 0.32] }), 0.5),
  diJalan('galian', 1.55, () => lubang(160, 120, 9, '#4A2C1C', KERIKIL + PIPA)),
  diJalan('lubang-kecil', 0.56, () => lubang(50, 50, 2, '#33262A')),
  diJalan('lubang-air', 1.12, () => lubang(110, 110, 4, '#5CA8D6', RIAK)),
  diJalan('lubang-besar', 1.46, () => lubang(145, 145, 7, '#3A261E', KERIKIL)),
  diJalan('retak', 1, retak),
  hiasan('gundukan', 46, 62, () =>
    gundukan(
      BAHAN.karung,
      gores('M4 -22L15 -52M10 -55l11 4', GARIS, 5.4) +
        gores('M4 -22L15 -52M10 -55l11 4', BAHAN.kayu[0], 2.6) +
        gores('M-2 -27l13 5l-3 8l-13 -5Z', GARIS, 2.6) +
        pulas('M-2 -27l13 5l-3 8l-13 -5Z', BAHAN.baja[1]),
    ),
  ),
]);
