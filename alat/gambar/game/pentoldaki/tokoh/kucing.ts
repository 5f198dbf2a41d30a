// The sheets of the gang and of its king.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { bingkai, type Rancangan } from '../../../atlas/bingkai';
import type { Bingkai, Lembar } from '../../../atlas/tipe';
import { taruh } from '../../../lapis';
import { geser, kuasPada, PXM, rona } from '../gaya';
import { DESAIN_KUCING, type DesainKucing, DUDUK_MAHKOTA, mahkota, PUNCAK_MAHKOTA, RAJA_OYEN } from './desain-kucing';
import { diKepala, kakiKucing, kucing, POSE_KUCING, type PoseKucing } from './pose-kucing';
import { RAUT } from './raut';

/** Of the walking trunk. */
const BAHU: Titik = [-19.5, 0.1];
/**
 * With BAHU this is a published joint of the trunk frames. kucingBerjalan takes just the x of both
 * and hangs its legs at y -5.
 */
const PINGGUL: Titik = [19.5, -0.1];
/**
 * Measured from the leg's joint and shared by front and hind leg.
 */
const TELAPAK: Titik = [-9.7, 41.7];
/** The tip of the pushing paw. */
const UJUNG_CAKAR: Titik = [-84.1, -69];

/**
 * Both legs run from the joint to the same ankle. The hind one differs by a knee 5 further right
 * and a slightly larger last number.
 */
const kakiJalan = (desain: DesainKucing, belakang: boolean, pxm: number) =>
  kakiKucing(
    kuasPada(pxm * 0.85),
    desain,
    [
      [0, 7],
      [belakang ? 5 : 0, 20],
      [-5, 31],
    ],
    belakang ? 10 : 9.5,
  );

/** A whole cat in mid-stride on the origin. */
function kucingBerjalan(desain: DesainKucing, pxm = PXM): string {
  // Front and hind leg turn in opposite directions, so the pairs at -18 and 18 cross into a
  // stride.
  const sepasang = (putar: number) =>
    taruh(kakiJalan(desain, false, pxm), { x: BAHU[0], y: -5, putar }) +
    taruh(kakiJalan(desain, true, pxm), { x: PINGGUL[0], y: -5, putar: -putar });
  // The darkened pair is painted first and reads as the far side; the trunk comes last and covers
  // the thighs. The joints end up at -5 - 35 = -40, and the paws, about 41.7 below them, meet the
  // ground near 0.
  return geser(0, -35, rona(sepasang(-18), '#000', 0.22) + sepasang(18) + kucing(desain, POSE_KUCING.jalan, pxm));
}

/** The two legs. Their thighs reach up behind the trunk. */
function bingkaiKaki(nama: string, desain: DesainKucing, skala: number, pxm: number): Bingkai[] {
  // The joint is the leg's origin, published as bahu for the front leg and as pinggul for the hind
  // one. The design and brush are passed in, so the king's legs use this too.
  return [false, true].map((belakang) =>
    bingkai({
      kunci: `${nama}-kaki-${belakang ? 'belakang' : 'depan'}`,
      kotak: [-19.5, -6.3, 21.5, 44.7],
      skala,
      titik: { [belakang ? 'pinggul' : 'bahu']: [0, 0], telapak: TELAPAK },
      gambar: () => kakiJalan(desain, belakang, pxm),
    }),
  );
}

/**
 * nomor counts from 0 and the keys from 1: design 0 gives k1-badan-jalan and so on.
 */
function bingkaiKucing(nomor: number): Bingkai[] {
  const desain = DESAIN_KUCING[nomor];
  const nama = `k${nomor + 1}`;
  // The given points are spread after the default kepala, so a pose can replace it, as badan-jalan
  // does.
  const satu = (kunci: string, pose: PoseKucing, titik: Rancangan['titik'] = {}) =>
    bingkai({
      kunci: `${nama}-${kunci}`,
      kotak: pose.kotak,
      titik: { kepala: diKepala(pose, -60), ...titik },
      gambar: () => kucing(desain, pose, PXM),
    });
  return [
    satu('badan-jalan', POSE_KUCING.jalan, { bahu: BAHU, pinggul: PINGGUL, kepala: [-60.1, -69.7] }),
    satu('berdiri-dorong', POSE_KUCING.dorong, { tangan: UJUNG_CAKAR }),
    satu('duduk-mangkok', POSE_KUCING.mangkok),
    satu('guling-manja', POSE_KUCING.manja),
    satu('rebahan', POSE_KUCING.rebahan),
    satu('terpental-empuk', POSE_KUCING.terpental),
    ...bingkaiKaki(nama, desain, 1, PXM),
  ];
}

/**
 * Two cats to a sheet: a holds k1 and k2, b holds k3 and k4. DESAIN_KUCING therefore needs at
 * least four entries.
 */
export const LEMBAR_KUCING: Lembar[] = ['a', 'b'].map((huruf, i) => ({
  berkas: `tokoh/kucing-${huruf}.webp`,
  awalan: `kucing-${huruf}.`,
  size: [1024, 256],
  ciri: { grup: 'tokoh', pxm: PXM },
  bingkai: [...bingkaiKucing(2 * i), ...bingkaiKucing(2 * i + 1)],
}));

/** The page shrinks each of the king's frames by its pose; so shown, he is about this much larger than his gang. */
const BESAR_RAJA = 1.3;
/**
 * The brush is divided by the size at which he is shown, not by the skala of each frame, so his
 * lines suit those of the gang.
 */
const PXM_RAJA = PXM / BESAR_RAJA;
/**
 * Trunk, legs and the whole walking figure must share this scale, or the jointed parts would not
 * fit.
 */
const SKALA_JALAN = 1.65;

/**
 * kepala lies 4 beyond the crown's tip, since the crown adds to his height.
 */
const titikRaja = (pose: PoseKucing) => ({
  kepala: diKepala(pose, PUNCAK_MAHKOTA - 4),
  mahkota: diKepala(pose, DUDUK_MAHKOTA),
  mahkotaAtas: diKepala(pose, PUNCAK_MAHKOTA),
});

/**
 * ubah may replace the box or the drawing. titik is merged after it; otherwise a pose that adds
 * points would lose the three from titikRaja.
 */
const bingkaiRaja = (kunci: string, pose: PoseKucing, skala: number, ubah: Partial<Rancangan> = {}) =>
  bingkai({
    kunci: `raja-${kunci}`,
    kotak: pose.kotak,
    skala,
    gambar: () => kucing(RAJA_OYEN, pose, PXM_RAJA),
    ...ubah,
    titik: { ...titikRaja(pose), ...ubah.titik },
  });

export const LEMBAR_RAJA: Lembar = {
  berkas: 'tokoh/raja.webp',
  awalan: 'raja.',
  size: [1024, 512],
  ciri: { grup: 'tokoh', pxm: PXM },
  bingkai: [
    bingkaiRaja('badan-jalan', POSE_KUCING.jalan, SKALA_JALAN, {
      kotak: [-81, -82, 76, 10],
      titik: { bahu: BAHU, pinggul: PINGGUL },
    }),
    bingkaiRaja('berdiri-dorong', POSE_KUCING.dorong, 2, {
      titik: {
        kepala: [-17.8, -125.45],
        tangan: UJUNG_CAKAR,
        mahkota: [-20.65, -108.65],
        mahkotaAtas: [-20.65, -119.8],
      },
    }),
    bingkaiRaja('duduk-menang', POSE_KUCING.mangkok, 1.9),
    bingkaiRaja('jalan-utuh', { ...POSE_KUCING.jalan, kepala: [-41, -69, 0] }, SKALA_JALAN, {
      kotak: [-81, -117, 76, 5],
      // This replaces the default drawing, so the altered kepala of the pose above moves just the
      // published head and crown points, not the picture.
      gambar: () => kucingBerjalan(RAJA_OYEN, PXM_RAJA),
    }),
    bingkaiRaja('rebahan-raja', { ...POSE_KUCING.rebahan, raut: RAUT.sombong }, 1.95),
    bingkaiRaja('terpental-lucu', POSE_KUCING.terpental, 2.4),
    ...bingkaiKaki('raja', RAJA_OYEN, SKALA_JALAN, PXM_RAJA),
    bingkai({
      kunci: 'raja-mahkota',
      kotak: [-38, -42, 38, 8],
      skala: 0.8,
      titik: { pasang: [0, 0], kenop: [0, -33] },
      gambar: () => mahkota(kuasPada(PXM)),
    }),
  ],
};
