// The parking attendant and the loose cow.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { ATLAS } from '../../../../../sv-game/shared/tanjakan/tabel-25d';
import { bulat, gores, persegi, pulas } from '../../../kuas';
import { tabung } from '../../../kuas-padat';
import { taruh } from '../../../lapis';
import { BAHAN, GARIS, kuasUntuk } from '../gaya';
import { tulisan } from '../kendaraan/suku';
import { datar, lembar } from '../lembar';
import {
  balok,
  padat as benda,
  bingkaiModel,
  bola,
  bundar,
  cat,
  kapsul,
  lukisan,
  type Model,
  pindah,
  sepasang,
  silinder,
  tumpul,
  type V3,
} from '../proyektor';

/**
 * One scale serves both the brushes of the flat figure and the frames of the cow model.
 */
const { k } = ATLAS.tokoh;
const { padat, batang, keping, rinci } = kuasUntuk(k);

interface PoseTukang {
  /** Elbow and hand of the arm behind, and of the one in front. */
  kiri: readonly [Titik, Titik];
  kanan: readonly [Titik, Titik];
  /**
   * The mouth and the brows are drawn in the figure's own coordinates, whereas `bawa` is drawn
   * round zero and then moved to the hand.
   */
  mulut: string;
  alis: string;
  /** What the front hand holds or does, round its middle. */
  bawa: string;
}

/**
 * One point for all poses, so a new mouth should be drawn near it.
 */
const MULUT: Titik = [10, -78];
/**
 * Drawn round zero, so it can be placed on any hand. The baton and the stop sign add it last,
 * which closes the fist over the stick.
 */
const KEPAL = padat(bulat(0, 0, 7), BAHAN.kulit, { bulat: 3 });
const TONGKAT = batang('M0 0L8 -30', BAHAN.merah, 7) + gores('M3 -12l1 -4M6 -22l1 -3', '#FFE9A0', 5) + KEPAL;
const TAWA = keping('M2 -81Q11 -79 19 -82Q17 -70 10 -70T2 -81Z', '#8A1A22') + pulas(bulat(10, -73, 4, 2.4), '#FF8A8A');
const RAMAH = 'M-5 -102q4 -4 9 -1M14 -103q4 -3 8 1';

/**
 * The keys become frame names, such as `tukang-stop`. `bawa` has to include the front hand,
 * because `tukang` adds a fist to the rear arm alone. All poses share one box: the stop sign, 18
 * in radius round x = 44, reaches 62 of the 68 allowed on the right.
 */
const POSE: Record<string, PoseTukang> = {
  tiup: {
    kiri: [
      [-32, -52],
      [-19, -40],
    ],
    kanan: [
      [34, -56],
      [29, -72],
    ],
    alis: RAMAH,
    bawa: KEPAL + gores('M12 -14l8 -6M14 -6h10M12 2l8 5', '#FFF', 3),
    mulut:
      padat(bulat(-2, -80, 9), BAHAN.kulit, { bulat: 3, garis: 0.4 }) +
      keping(persegi(9, -82, 16, 6, 2) + bulat(22, -76, 5.5), BAHAN.baja[1]),
  },
  terus: {
    kiri: [
      [-34, -64],
      [-42, -82],
    ],
    kanan: [
      [33, -62],
      [44, -78],
    ],
    alis: RAMAH,
    bawa: TONGKAT,
    mulut: TAWA,
  },
  stop: {
    kiri: [
      [-32, -52],
      [-19, -40],
    ],
    kanan: [
      [32, -54],
      [44, -62],
    ],
    alis: 'M-5 -104l10 4M23 -104l-9 4',
    mulut: keping(bulat(10, -75, 5, 5.5), '#8A1A22'),
    bawa:
      batang('M0 6V-20', BAHAN.baja, 3) +
      padat(bulat(0, -34, 18), BAHAN.merah, { bulat: 4, corak: gores(bulat(0, -34, 15.5), '#fff', 1.6) }) +
      taruh(tulisan('STOP', 8.5, '#fff'), { y: -34 }) +
      KEPAL,
  },
  jempol: {
    kiri: [
      [-32, -52],
      [-19, -40],
    ],
    kanan: [
      [33, -52],
      [42, -64],
    ],
    alis: RAMAH,
    mulut: TAWA,
    bawa:
      padat([persegi(-9, -8, 20, 18, 7), tabung([-3, -4, 5], [-2, -19, 4.5])], BAHAN.kulit, { bulat: 3 }) +
      rinci('M4 -2h7M4 4h7'),
  },
};

/** He looks to the right, his feet at the origin. */
export function tukang({ kiri, kanan, mulut, alis, bawa }: PoseTukang): string {
  // The sleeve is painted over the bare arm and ends halfway to the elbow. From shoulder [-15,
  // -62] to elbow [-32, -52] that is [-23.5, -57].
  const lengan = (bahu: number, [siku, tangan]: readonly [Titik, Titik]) =>
    padat(tabung([bahu, -62, 6], [...siku, 5], [...tangan, 4.5]), BAHAN.kulit, { bulat: 3 }) +
    padat(tabung([bahu, -62, 7.5], [(bahu + siku[0]) / 2, (siku[1] - 62) / 2, 7]), BAHAN.biru, { bulat: 3 });
  // The hip sits at 0.7 of the foot's x, so the legs spread downwards: the foot at -12 hangs from
  // -8.4. Both shoes point right, so this is not mirrored.
  const kaki = (x: number) =>
    padat(tabung([x * 0.7, -34, 8.5], [x, -11, 6.5]), BAHAN.besi, { bulat: 3 }) +
    padat(`M${x - 8} 0v-6q8 -8 16 -2q7 2 7 8Z`, BAHAN.kayu, { bulat: 3 });
  const mata = (x: number) => pulas(bulat(x, -93, 3.2, 4.6), GARIS) + pulas(bulat(x - 1, -95, 1.3), '#fff');
  // The order makes the depth. The vest covers the tops of the legs and the rear shoulder, the
  // helmet covers the top of the head, and the front arm comes last so that a raised hand passes
  // before the face.
  return (
    kaki(-12) +
    kaki(11) +
    lengan(-15, kiri) +
    taruh(KEPAL, { x: kiri[1][0], y: kiri[1][1] }) +
    padat('M-14 -70Q-25 -50 -20 -31Q0 -23 21 -31Q26 -52 14 -70Z', BAHAN.jingga, {
      bulat: 6,
      corak:
        gores('M-24 -42Q0 -35 26 -42M-9 -70V-40M13 -70V-40', '#F4FFB8', 4.5) +
        pulas('M-4 -70L3 -54L9 -70Z', BAHAN.biru[1]),
    }) +
    padat([bulat(2, -91, 26, 23), bulat(-23, -88, 5.5)], BAHAN.kulit, { bulat: 5 }) +
    mata(1) +
    mata(17) +
    gores(alis, GARIS, 2.6) +
    mulut +
    pulas('M10 -87Q1 -89 -2 -81Q6 -81 10 -84Q14 -81 22 -82Q19 -89 10 -87Z', '#2E2230') +
    padat(
      ['M-25 -101C-27 -134 27 -136 27 -107Q2 -110 -25 -101Z', tabung([-26, -102, 2.5], [4, -108, 3], [35, -106, 2.5])],
      BAHAN.kuning,
      { bulat: 5 },
    ) +
    lengan(16, kanan) +
    taruh(bawa, { x: kanan[1][0], y: kanan[1][1] })
  );
}

/** Drawn in centimetres, looking down the road. */
function kepalaSapi(ngotot: boolean): string {
  // Brushes of its own, since this picture is measured in centimetres and not in the units of the
  // flat figure.
  const kuas = kuasUntuk(0.4);
  // `s` mirrors the brow, which appears only on the stubborn face and is low at its inner end.
  // Pupils and glints shift left in both eyes.
  const mata = (x: number, s: number) =>
    kuas.keping(bulat(x, -8, 9, 10), '#fff') +
    pulas(bulat(x - 2, -6, 4.6), GARIS) +
    pulas(bulat(x - 3.5, -8, 1.6), '#fff') +
    (ngotot ? gores(`M${x - s * 10} -12l${s * 20} -10`, GARIS, 6) : '');
  // One horn and one ear, mirrored by `s`. Both sides are painted before the head, which hides
  // their roots.
  const sisi = (s: number) =>
    kuas.padat(tabung([s * 20, -30, 7], [s * 38, -40, 6], [s * 38, -60, 1.5]), BAHAN.krem, { bulat: 4 }) +
    kuas.padat(tabung([s * 28, -18, 4], [s * 44, -16, 9], [s * 57, -11, 3]), BAHAN.besi, { bulat: 4 });
  // The stubborn face swaps the tongue for brows and bends the mouth the other way. The tongue
  // comes before the muzzle, whose lower edge at 43 covers its root at 38.
  return (
    sisi(-1) +
    sisi(1) +
    kuas.padat('M0 -40C34 -40 36 -10 32 18H-36C-38 -10 -34 -40 0 -40Z', BAHAN.putih, {
      bulat: 7,
      corak: pulas(bulat(22, -20, 21, 24), BAHAN.besi[1]),
    }) +
    mata(-17, -1) +
    mata(11, 1) +
    (ngotot ? '' : kuas.padat(tabung([0, 38, 7], [5, 52, 7]), BAHAN.merah, { bulat: 3 })) +
    kuas.padat(bulat(-6, 22, 35, 21), ['#FFE0E6', '#FFA9BC', '#D8688C'], { bulat: 6 }) +
    pulas(bulat(-20, 17, 4.5, 6) + bulat(5, 17, 4.5, 6), '#8A2A4A') +
    gores(ngotot ? 'M-20 34q13 -6 27 0' : 'M-20 31q13 8 27 0', GARIS, 3)
  );
}

/**
 * The cow faces towards negative u. When it pushes, the head drops from 1.15 to 0.82, the body
 * tilts the other way and the legs brace in pairs. When it runs, the left and right legs are out
 * of step.
 */
export function sapi(dorong: boolean): Model {
  // An uneven patch of size `r` round a point. On the side the second number is the height; on the
  // top it runs across the back.
  const belang = (u: number, z: number, r: number) =>
    tumpul(
      [
        [u - r, z - r * 0.4],
        [u - r * 0.5, z + r],
        [u + r, z + r * 0.7],
        [u + r * 0.7, z - r],
        [u, z - r * 0.5],
      ],
      1,
    );
  // The hoof reaches from 0.2 to 0.02 below the end of the leg, so an end at 0.2 stands on the
  // road. The running legs end higher and leave the ground.
  const kaki = (pangkal: V3, ujung: V3) => [
    benda(kapsul(pangkal, ujung, 0.16, 0.1), BAHAN.putih),
    benda(
      silinder([ujung[0], ujung[1], ujung[2] - 0.2], [ujung[0], ujung[1], ujung[2] - 0.02], 0.15, 0.12),
      BAHAN.karet,
    ),
  ];
  const wajah: V3 = [-0.85, 0.05, dorong ? 0.82 : 1.15];
  // Only the body goes through `pindah`. Legs, udder, tail and face are placed on their own, so
  // another tilt means fitting them again by hand. The points stay the same in both poses.
  return {
    bagian: [
      ...pindah(
        [
          benda(
            balok([-0.6, 1], 0.48, [0.55, 1.48], 0.44),
            BAHAN.putih,
            cat('sisi', belang(0.55, 1.1, 0.3), BAHAN.besi[1]),
            cat('sisi', bundar(-0.1, 0.88, 0.19, 0.15), BAHAN.besi[1]),
            cat('atas', belang(0.05, -0.05, 0.3), BAHAN.besi[1]),
          ),
        ],
        { angguk: dorong ? 8 : -4 },
      ),
      ...sepasang((s) => [
        ...kaki([-0.32, s * 0.3, 0.55], dorong ? [-0.12, s * 0.4, 0.2] : [-0.55 + s * 0.25, s * 0.34, 0.24]),
        ...kaki([0.72, s * 0.3, 0.58], dorong ? [1.15, s * 0.4, 0.2] : [0.95 + s * 0.2, s * 0.34, 0.3 + s * 0.08]),
      ]),
      benda(bola([0.35, 0.1, 0.48], 0.18), BAHAN.jambon),
      benda(kapsul([0.95, 0, 1.35], [1.25, 0, 1.72], 0.04), BAHAN.putih),
      benda(kapsul([1.28, 0, 1.76], [1.42, 0, 1.86], 0.11, 0.05), BAHAN.besi),
      lukisan(wajah, 0.66, kepalaSapi(dorong)),
    ],
    titik: { kaki: [0, 0, 0], kepala: [-1.1, 0, 0.55], label: [0, 0, 2.1] },
  };
}

/**
 * `tangan` is read from the pose, so it follows the front hand when an arm is moved. The shared
 * tag groups all the attendant's frames.
 */
export const LEMBAR_TOKOH = lembar('tokoh', 'aksi', [
  ...Object.entries(POSE).map(([nama, pose]) =>
    datar(
      `tukang-${nama}`,
      [-54, -140, 68, 5],
      () => tukang(pose),
      { kaki: [0, 0], mulut: MULUT, tangan: pose.kanan[1], label: [0, -138] },
      { kunci: 'tukang' },
    ),
  ),
  bingkaiModel('sapi-lari', sapi(false), k),
  bingkaiModel('sapi-dorong', sapi(true), k),
]);
