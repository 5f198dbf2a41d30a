// Mang Bakso whole, for the moments that the jointed figure cannot act.
import { bingkai } from '../../../atlas/bingkai';
import type { Bingkai, Lembar } from '../../../atlas/tipe';
import { taruh } from '../../../lapis';
import {
  BAHAN,
  type Bahan,
  batang,
  bulat,
  diDalam,
  geser,
  gores,
  type Kuas,
  kuasPada,
  PXM,
  padat,
  persegi,
} from '../gaya';
import { butirBakso, mangkokBakso, mangkokKosong } from './bakso';
import { badanMang, KAKI_LURUS, KAKI_TEKUK, kakiMang, kepalaDiLeher, LEHER, lenganMang } from './mangbakso';
import type { SikapKaki, SikapLengan } from './orang';
import { RAUT, type Raut } from './raut';

/**
 * Declared as the sheet's pxm, and the base of both scales below.
 */
const PXM_POSE = 347.1;
/**
 * The figure is drawn for PXM, and this ratio enlarges it to the sheet's own measure.
 */
const SKALA = PXM_POSE / PXM;
/** Upright he is taller than when he leans into the cart, so he is drawn a little smaller. */
const SKALA_BERDIRI = 0.9 * SKALA;
const AIR: Bahan = ['#FFFFFF', '#A6E6FA', '#4FB0DE'];

/**
 * One stance as data, read by badanAtas and berdiri. Arm positions count from the shoulder and leg
 * positions from the hip.
 */
interface Pose {
  raut: Raut;
  /** The arm on the left of the picture, and the one on its right. */
  kiri: SikapLengan;
  kanan: SikapLengan;
  /**
   * When it is given, berdiri also turns the leg by 24° instead of 8°.
   */
  kakiKiri?: SikapKaki;
  /** Degrees that the trunk leans, and the head besides. */
  condong?: number;
  /**
   * Added to condong, because the head is turned inside the leaning group: in menang -5 and -5
   * make -10.
   */
  teleng?: number;
  /** Held in the left and the right hand. */
  bawaKiri?: string;
  /**
   * Drawn with the hand at its origin.
   */
  bawaKanan?: string;
  penutup?: (kuas: Kuas) => string;
}

/**
 * The carried thing is painted before the arm, so the hand closes over it. It is moved to the hand
 * but not turned with the forearm.
 */
const lenganDi = (x: number, sikap: SikapLengan, bawaan = '') =>
  geser(x, -86, geser(...sikap.tangan, bawaan) + lenganMang(sikap));

/** From the hip up. */
function badanAtas({ raut, kiri, kanan, condong = 0, teleng = 0, bawaKiri, bawaKanan, penutup }: Pose): string {
  // The head turns round the neck, not round its own centre.
  const kepala = taruh(kepalaDiLeher(raut, penutup), { x: LEHER[0], y: LEHER[1], putar: teleng });
  // The right arm lies behind the trunk and the left one in front of it. All of it leans round the
  // hip, while the legs, added by berdiri, stay put.
  return taruh(lenganDi(20, kanan, bawaKanan) + badanMang() + lenganDi(-20, kiri, bawaKiri) + kepala, {
    putar: condong,
  });
}

/** Standing on the origin. */
const berdiri = (pose: Pose) =>
  geser(
    0,
    -142,
    geser(12, 0, kakiMang(KAKI_LURUS)) +
      taruh(kakiMang(pose.kakiKiri ?? KAKI_LURUS), { x: -14, putar: pose.kakiKiri ? 24 : 8 }) +
      badanAtas(pose),
  );

/**
 * The handle passes close to the origin, where the fist holds it.
 */
const SENDOK_SAYUR =
  batang('M6 18L-14 -58', BAHAN.baja, 7) +
  padat(bulat(-18, -72, 20, 16), BAHAN.baja) +
  butirBakso(kuasPada(PXM), -18, -76, 12);
/**
 * The brush is divided by the same 0.8 that then shrinks the bowl, so its lines end up as thick as
 * the rest.
 */
const MANGKOK = taruh(mangkokBakso(kuasPada(PXM / 0.8)), { x: 4, y: -48, skala: 0.8 });
/**
 * Hand on the hip: from the shoulder at -20, -86 the hand comes to -40, -16, just above the hip.
 */
const BERKACAK: SikapLengan = { siku: [-43, 36], tangan: [-20, 70], telapak: 'kepal' };

/**
 * The satisfies clause checks each entry against Pose yet keeps the exact names, which mangBerdiri
 * and bingkaiBerdiri accept as their keys.
 */
const POSE_MANG = {
  menang: {
    raut: RAUT.girang,
    kiri: { siku: [-50, -14], tangan: [-78, -58], telapak: 'kepal' },
    kanan: { siku: [52, -14], tangan: [80, -62], telapak: 'kepal' },
    kakiKiri: KAKI_TEKUK,
    condong: -5,
    teleng: -5,
    bawaKiri: SENDOK_SAYUR,
  },
  'bangga-mangkok': {
    raut: { ...RAUT.ramah, mata: 'senang' },
    kiri: BERKACAK,
    kanan: { siku: [44, 30], tangan: [88, 6], telapak: 'buka' },
    condong: -3,
    bawaKanan: MANGKOK,
  },
  menyapa: {
    raut: RAUT.senang,
    kiri: BERKACAK,
    kanan: { siku: [52, 0], tangan: [72, -48], telapak: 'buka' },
    teleng: -6,
  },
  takjub: {
    raut: RAUT.takjub,
    kiri: { siku: [-42, 22], tangan: [-64, -14], telapak: 'buka' },
    kanan: { siku: [46, 22], tangan: [78, -12], telapak: 'buka' },
    condong: -6,
    teleng: -10,
  },
} as const satisfies Record<string, Pose>;

/**
 * Feet on the origin and still unscaled; each frame applies SKALA_BERDIRI itself.
 */
export const mangBerdiri = (nama: keyof typeof POSE_MANG) => berdiri(POSE_MANG[nama]);

/** An upturned bowl for a hat, with noodles hanging from it. */
const topiMangkok = (kuas: Kuas) =>
  kuas.batang('M-40 -30q-12 14 -6 26t-8 24M-24 -34q-4 10 0 16M42 -38q12 10 10 22t8 20', BAHAN.kuning, 5, 0.7) +
  taruh(mangkokKosong(kuas), { x: -1, y: -30, putar: 172, skala: 0.98 });

/** Up to his belly in the pond, whose surface is at the origin. */
function nyebur(): string {
  // There are no legs here, since the water would hide them.
  const badan = badanAtas({
    raut: RAUT.kaget,
    kiri: { siku: [-48, -4], tangan: [-80, -42], telapak: 'buka' },
    kanan: { siku: [50, -6], tangan: [84, -44], telapak: 'buka' },
    penutup: topiMangkok,
  });
  const ombak =
    'M-118 2Q-128 -22 -112 -42Q-100 -16 -82 -12Q-84 -34 -70 -44Q-64 -12 -40 -6Q0 4 42 -6Q66 -12 74 -46Q88 -32 84 -12Q102 -16 114 -40Q128 -20 118 2Q100 21 0 21T-118 2Z';
  const tetes = [bulat(-124, -64, 6, 8), bulat(-88, -66, 4, 6), bulat(96, -66, 5, 7), bulat(126, -62, 4, 6)];
  // The body is moved down so that the hip lies 30 under the surface, then clipped at y 6. The
  // wave must follow, because it covers that straight cut.
  return (
    diDalam(persegi(-140, -240, 280, 246), geser(-4, 30, badan)) +
    padat([ombak, ...tetes], AIR, { bulat: 6, garis: 0.7, corak: gores('M-84 6Q0 20 84 6', '#FFFFFF', 3.5) })
  );
}

/**
 * The height is the same for each of these frames, from -392 to 8. The sides are passed in because
 * they depend on how far the arms reach.
 */
const bingkaiBerdiri = (kunci: keyof typeof POSE_MANG, kiri: number, kanan: number): Bingkai =>
  bingkai({
    kunci,
    kotak: [kiri, -392, kanan, 8],
    skala: SKALA_BERDIRI,
    titik: { atas: [0, -382] },
    gambar: () => mangBerdiri(kunci),
  });

/**
 * menang and nyebur give their size and pivot in frame pixels, so their drawings place and scale
 * themselves; the others leave that to bingkai.
 */
export const LEMBAR_POSE: Lembar = {
  berkas: 'tokoh/mangbakso-pose.webp',
  awalan: 'mangbakso-pose.',
  size: [2048, 1024],
  ciri: { grup: 'pose', pxm: PXM_POSE },
  bingkai: [
    {
      kunci: 'menang',
      size: [446, 612],
      pivot: [265.9, 609.4],
      titik: { atas: [221.2, 2.3] },
      gambar: () => taruh(mangBerdiri('menang'), { x: 265.9, y: 607, skala: SKALA_BERDIRI }),
    },
    {
      kunci: 'nyebur',
      size: [477, 444],
      pivot: [238.3, 440.2],
      titik: { atas: [225.7, 2.3], garisAir: [238.3, 395.1] },
      // The drawing's origin is the water surface, so y must equal that of garisAir. The pivot
      // lies 45.1 lower.
      gambar: () => taruh(nyebur(), { x: 238.3, y: 395.1, skala: SKALA }),
    },
    bingkaiBerdiri('bangga-mangkok', -86, 156),
    bingkaiBerdiri('menyapa', -86, 126),
    bingkaiBerdiri('takjub', -128, 120),
  ],
};
