// The octopus in its storm cloud. It looks to the left; the origin is the middle of its face.
import { taruh } from '../../../../lapis';
import { BAHAN, type Bahan, bulat, GARIS, gores, pulas, ulang } from '../../gaya';
import { di, irisan, jalurPita, type Simpul, sulur, type Titik } from '../../tokoh/bentuk';
import { mata, mulut, padat } from '../../tokoh/pahlawan/anggota';
import { type Aksi, ASAL, bagian, ikon, pahlawan } from '../baris';
import { barisTetes, MENDUNG, mega, tetes } from '../unsur';
import { cipratanKental } from './kerbau';

const KULIT: Bahan = ['#FF9EDC', '#D850B4', '#922C8A'];
const KULIT_JAUH: Bahan = ['#D868BC', '#A83898', '#6E2070'];
const PERUT = '#FFD2EA';
const TINTA: Bahan = ['#6A4CA8', '#38246A', '#1E1240'];
// biome-ignore format: three points
const PANGKAL: readonly Titik[] = [[-80, 96], [0, 96], [80, 96]];

/** An arm with its pale underside and suckers on one side: 1 is the left hand, seen from its root. */
function tentakel(simpul: readonly Simpul[], sisi: number, bahan = KULIT): string {
  const ruas = irisan(simpul);
  const isap = ruas
    .filter(({ r }, i) => i % 6 === 3 && r > 8)
    .map(
      ({ r, tepi }) =>
        pulas(bulat(...tepi(sisi * 0.56), r * 0.3), bahan[1]) + pulas(bulat(...tepi(sisi * 0.56), r * 0.15), bahan[2]),
    );
  return padat(sulur(...simpul), bahan, pulas(jalurPita(ruas, sisi * 1.1, sisi * 0.18), PERUT) + isap.join(''), 7);
}

// biome-ignore format: an arm a line, for the right side
const LENGAN: readonly (readonly Simpul[])[] = [
  [[90, 80, 36], [180, 70, 30], [232, 0, 23], [226, -76, 16], [188, -90, 10], [184, -60, 4]],
  [[80, 110, 38], [160, 180, 32], [230, 184, 23], [256, 134, 15], [228, 114, 9], [214, 134, 4]],
  [[36, 120, 38], [62, 220, 31], [112, 286, 22], [166, 276, 14], [164, 242, 8], [144, 244, 4]],
];

function kepala(): string {
  const bintik = pulas(
    bulat(70, -140, 22, 17) + bulat(108, -92, 13) + bulat(26, -172, 11) + bulat(112, -50, 7),
    KULIT[2],
    0.55,
  );
  const gaya = { iris: BAHAN.emas, lirik: [-0.28, 0.26], besar: 0.62 } as const;
  return (
    padat(
      'M-122 20C-180 -90 -120 -214 10 -214C140 -214 186 -90 124 22C150 90 100 136 0 136S-148 90 -122 20Z',
      KULIT,
      bintik + gores('M-102 -110Q-84 -170 -24 -182', '#FFFFFF', 14, 0.7),
      16,
    ) +
    mata([-58, -8], [36, 40], { ...gaya, kelopak: [-0.95, -0.2] }) +
    mata([42, -6], [40, 42], { ...gaya, kelopak: [-0.15, -0.9] }) +
    pulas(
      sulur([-102, -60, 3], [-60, -42, 10], [-18, -20, 5]) + sulur([-2, -18, 5], [44, -42, 11], [92, -60, 3]),
      GARIS,
    ) +
    mulut(
      'M-76 50Q-8 72 66 46Q52 112 -8 112Q-62 108 -76 50Z',
      [-6, 116, 34],
      'M-58 50l14 34l14 -28ZM18 56l16 28l14 -36Z',
    )
  );
}

const gurita = () =>
  mega(-110, 40, 380, MENDUNG) +
  mega(120, 20, 360, MENDUNG) +
  mega(0, 130, 420, MENDUNG) +
  ulang(2, (cermin) =>
    taruh(LENGAN.map((satu, i) => tentakel(satu, -1, i ? KULIT : KULIT_JAUH)).join(''), {
      cermin: !cermin,
      putar: cermin ? 0 : 7,
    }),
  ) +
  kepala();

/** A long arm from its root at the origin to the left. */
const uluran = (panjang: number, lengkung: number) =>
  tentakel(
    [
      [0, 0, 34],
      [-panjang * 0.25, lengkung, 32],
      [-panjang * 0.55, 0, 27],
      [-panjang * 0.8, -lengkung * 0.7, 22],
      [-panjang, 0, 17],
    ],
    1,
  );

/** The coil round the host's waist: its far half, and the near one with the arm's tip. */
const lilitBelakang = () =>
  tentakel(
    [
      [-66, -4, 16],
      [-50, -26, 16],
      [50, -34, 16],
      [68, -16, 16],
    ],
    1,
    KULIT_JAUH,
  );
const lilitDepan = () =>
  tentakel(
    [
      [-58, 18, 13],
      [0, 36, 13],
      [58, 24, 11],
      [92, 0, 8],
      [88, -20, 3],
    ],
    -1,
  ) +
  tentakel(
    [
      [-66, -6, 16],
      [-40, 10, 16],
      [20, 10, 16],
      [68, -16, 16],
    ],
    -1,
  );

const menyembur = () =>
  mega(130, 300, 340, MENDUNG) +
  mega(-100, 316, 380, MENDUNG) +
  gurita() +
  ulang(3, (i) => tetes(20 - 4 * i, di([-220 - 34 * i, 290 - 44 * i], 60), TINTA));

export const GURITA: Aksi = {
  bagian: [
    bagian('gurita-badan', [-309, -222, 309, 318], gurita, { wajah: ASAL, pangkalTentakel: PANGKAL }),
    bagian('tentakel-1', [-405, -78, 42, 57], () => uluran(380, -36), { pangkal: ASAL, ujung: [-380, 0] }),
    bagian('tentakel-2', [-627, -69, 42, 96], () => uluran(600, 56), { pangkal: ASAL, ujung: [-600, 0] }),
    bagian('lilit-belakang', [-90, -60, 93, 21], lilitBelakang, { pusat: ASAL }),
    bagian('lilit-depan', [-90, -42, 108, 57], lilitDepan, { pusat: ASAL }),
    ...[1, 2, 3].map((i) => bagian(`noda-tinta-${i}`, [-70, -32, 70, 32], () => cipratanKental(52, 4 + i, TINTA))),
    ...barisTetes('tetes-tinta', TINTA),
  ],
  ikon: ikon(
    [-252, -234, 252, 204],
    () =>
      ulang(2, (i) => taruh(tentakel(LENGAN[0], -1) + tentakel(LENGAN[1], -1), { cermin: !i, skala: 0.85 })) + kepala(),
  ),
  pahlawan: pahlawan([-309, -222, 309, 417], menyembur, { wajah: ASAL, lempar: [-226, -76] }),
};
