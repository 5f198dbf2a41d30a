// Mang Bakso: white shirt, green apron, a towel round his neck, an orange cap.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { bingkai } from '../../../atlas/bingkai';
import type { Bingkai, Lembar } from '../../../atlas/tipe';
import { taruh } from '../../../lapis';
import { BAHAN, type Bahan, bulat, geser, gores, type Kuas, keping, kuasPada, PXM, pulas, sapuan } from '../gaya';
import {
  type Busana,
  cambang,
  kaki,
  kepalaOrang,
  kumisTebal,
  lengan,
  type SikapKaki,
  type SikapLengan,
  TINGGI_ALAS,
} from './orang';
import { RAUT, type Raut } from './raut';

const HANDUK: Bahan = ['#DDF8FF', '#8FDCF2', '#4A9FC8'];
/**
 * The sleeve covers the first fifth of the arm; the rest is bare skin.
 */
const KAUS: Busana = { kulit: BAHAN.kulit, kain: BAHAN.putih, panjang: 0.2, jari: 11.5 };
/**
 * The trousers end at 62 percent of the leg, below the knee.
 */
const CELANA: Busana = { kulit: BAHAN.kulit, kain: BAHAN.nila, panjang: 0.62, jari: 17 };

/** From the hip. */
export const LEHER: Titik = [1.8, -112.2];
/**
 * Published with the trunk for the jointed arm.
 */
const BAHU: Titik = [3.7, -79.2];

/**
 * Drawn round the centre of the head, with the brush of the caller, so that it can be scaled
 * together with the head.
 */
function topi(kuas: Kuas): string {
  const jahitan = kuas.rinci('M0 -68Q-16 -52 -17 -32M2 -68Q26 -56 30 -36', 0.35);
  // The badge is a pale disc with a red bowl and a meatball in it. It belongs to the crown's
  // corak, beneath the gloss and the peak.
  const lencana =
    pulas(bulat(13, -49, 11, 9.5), '#FFF9EE') +
    pulas('M6 -50h14q-1 8 -7 8t-7 -8Z', BAHAN.merah[1]) +
    pulas(bulat(13, -52.5, 3.6), BAHAN.bakso[2]);
  // The button goes first so that the crown hides its lower half, and the peak goes last, over the
  // crown's front edge.
  return (
    kuas.padat(bulat(0, -69, 6, 4), BAHAN.jingga, { bulat: 2, garis: 0.7 }) +
    kuas.padat('M-47 -20C-52 -52 -28 -68 0 -68S46 -56 45 -34Q0 -38 -47 -20Z', BAHAN.jingga, {
      corak: jahitan + lencana,
    }) +
    sapuan([-36, -42], [-28, -55], [-12, -62], 4.5, '#FFFFFF', 0.7) +
    kuas.padat('M-6 -33Q30 -46 58 -41Q72 -37 68 -30Q34 -36 -6 -33Z', BAHAN.merah, { bulat: 3, garis: 0.8 })
  );
}

/** His head round its centre; `penutup` takes the place of the cap. */
export const kepalaMang = (kuas: Kuas, raut: Raut, penutup = topi(kuas)) =>
  kepalaOrang(kuas, BAHAN.kulit, raut, {
    rambut: cambang(kuas) + penutup,
    kumis: kumisTebal(kuas, BAHAN.rambut),
    tebalAlis: 7.5,
  });

/**
 * The head is drawn round a radius of 50 and enlarged by this much on the body.
 */
const SKALA_KEPALA = 1.16;

/** His head on its neck at the origin. */
export const kepalaDiLeher = (raut: Raut, penutup?: (kuas: Kuas) => string) => {
  // Dividing by the scale cancels the enlargement below, so the head's lines match those of the
  // trunk.
  const kuas = kuasPada(PXM / SKALA_KEPALA);
  // Without a penutup this passes undefined, and the default of kepalaMang puts on the cap. An
  // empty string would not trigger that default and would leave the cap off.
  return taruh(kepalaMang(kuas, raut, penutup?.(kuas)), { x: 3, y: -40, skala: SKALA_KEPALA });
};

/** His trunk round the hip. */
export function badanMang(kuas = kuasPada(PXM)): string {
  // These two come from the brush handed in, while gores is the shared import.
  const { padat, rinci } = kuas;
  const kaus = 'M-22 -106Q2 -114 24 -104C40 -90 52 -56 50 -24Q48 2 34 8H-34Q-46 -4 -44 -36C-44 -66 -40 -96 -22 -106Z';
  const celemek = 'M12 -84L36 -82Q54 -50 51 -18Q52 10 46 30Q14 38 -14 30Q-14 -2 -8 -24Q12 -40 12 -84Z';
  const saku = 'M8 -8H40V8Q38 19 24 19T8 8Z';
  // The layers follow how he is dressed. The trousers lie under the hem of the shirt, the apron
  // covers the front end of its waistband, and the pocket lies on the apron. The hanging end of
  // the towel precedes the part round the neck, which hides its upper edge.
  return (
    padat('M-38 -6H36V14Q34 33 0 33T-38 12Z', BAHAN.nila) +
    padat(kaus, BAHAN.putih, { bulat: 11, corak: rinci('M-36 -8q10 6 20 4M-34 -46q4 10 12 14', 0.25) }) +
    padat('M-42 -26Q-58 -42 -56 -24Q-54 -18 -42 -22Q-56 -6 -50 2Q-42 -4 -40 -22Z', BAHAN.hijau, {
      bulat: 3,
      garis: 0.7,
    }) +
    padat('M-44 -29Q-24 -22 0 -28V-18Q-24 -12 -44 -19Z', BAHAN.hijau, { bulat: 3, garis: 0.7 }) +
    padat(celemek, BAHAN.hijau, { garis: 0.8, corak: gores('M-14 24Q14 32 48 23', '#FFE9BC', 3.5) }) +
    padat(saku, BAHAN.krem, { bulat: 3, garis: 0.55 }) +
    padat('M-26 -104Q-44 -92 -50 -56L-30 -52Q-28 -80 -10 -96Z', HANDUK, {
      bulat: 4,
      garis: 0.8,
      corak: gores('M-52 -66l26 5', '#FFFFFF', 4),
    }) +
    padat('M-28 -108Q0 -120 28 -108Q34 -98 26 -91Q0 -84 -26 -94Q-33 -100 -28 -108Z', HANDUK, { bulat: 5, garis: 0.8 })
  );
}

/**
 * Arm and leg fix his clothes here, so the jointed parts and the whole poses stay dressed alike.
 */
export const lenganMang = (sikap: SikapLengan) => lengan(sikap, KAUS);
export const kakiMang = (sikap: SikapKaki) => kaki(sikap, CELANA, { jenis: 'sandal', bahan: BAHAN.biru });

/**
 * The ankle lies at 142 - 20 = 122, which puts the sole at 142. The frame's telapak and the shift
 * of -142 in berdiri rely on that leg length, so change all three together.
 */
export const KAKI_LURUS: SikapKaki = { lutut: [4, 66], tumit: [0, 142 - TINGGI_ALAS] };
/**
 * The heel is drawn back behind the hip and the toes point down by 50°.
 */
export const KAKI_TEKUK: SikapKaki = { lutut: [30, 52], tumit: [-22, 84], jinjit: 50 };
/** The fist closes round the handle a little before the arm's tip. */
const LENGAN_DORONG: SikapLengan = { siku: [52, 4], tangan: [102, -1.5], telapak: 'kepal' };
/**
 * The forearm rises at about -48°, and the bend of -14 brings the open hand to about -62°.
 */
const LENGAN_TEKUK: SikapLengan = { siku: [34, 38], tangan: [66, 2], telapak: 'buka', tekuk: -14 };
const LENGAN_SORAK: SikapLengan = { siku: [46, -22], tangan: [70, -72], telapak: 'kepal' };

/**
 * Placed from the neck, not from the centre of the head: it is appended outside the scaled group,
 * so the factor 1.16 does not touch it.
 */
const AIR_MATA = keping('M-12 -26q-7 12 -1 16q9 -1 1 -16Z', '#9FE4FF');

/**
 * Each key becomes part of a frame's name, as in kepala-lelah, and the order here is the order of
 * the frames.
 */
const KEPALA: Record<string, () => string> = {
  lelah: () => kepalaDiLeher(RAUT.lelah),
  // Mirrored round the neck to look back to the left, so bingkaiKepala has to mirror its box as
  // well.
  menoleh: () => taruh(kepalaDiLeher({ ...RAUT.ramah, kerut: -14, angkat: 4, lirik: -0.3 }), { cermin: true }),
  pusing: () => kepalaDiLeher(RAUT.pusing),
  sedih: () => kepalaDiLeher(RAUT.sedih) + AIR_MATA,
  senang: () => kepalaDiLeher(RAUT.senang),
  sorak: () => kepalaDiLeher(RAUT.girang),
  tekad: () => kepalaDiLeher(RAUT.tekad),
};

/**
 * The heads face right and need more room there: -60 to 90. For menoleh the box is flipped to -90
 * to 60. The test goes by name, so another mirrored head must be added to it.
 */
const bingkaiKepala = (nama: string, gambar: () => string): Bingkai =>
  bingkai({
    kunci: `kepala-${nama}`,
    kotak: nama === 'menoleh' ? [-90, -131, 60, 26] : [-60, -131, 90, 26],
    titik: { leher: [0, 0], atas: [3, -128] },
    gambar,
  });

export const LEMBAR_MANG_BAKSO: Lembar = {
  berkas: 'tokoh/mangbakso.webp',
  awalan: 'mangbakso.',
  size: [1024, 512],
  ciri: { grup: 'tokoh', pxm: PXM },
  bingkai: [
    bingkai({
      kunci: 'badan',
      kotak: [-61.4, -122.2, 56.6, 38.8],
      titik: { leher: LEHER, bahu: BAHU, bahuBelakang: [-47.2, -54.5], pinggul: [0, 0] },
      // Called without an argument, so that the default brush is used.
      gambar: () => badanMang(),
    }),
    bingkai({
      kunci: 'kaki-lurus',
      kotak: [-24, -9.6, 39, 144.4],
      titik: { pinggul: [0, 0], telapak: [10.4, 142] },
      gambar: () => kakiMang(KAKI_LURUS),
    }),
    bingkai({
      kunci: 'kaki-tekuk',
      kotak: [-50, -14, 56, 128],
      titik: { pinggul: [0, 0], telapak: [-14, 120], telapakBelakang: [-42, 88] },
      gambar: () => kakiMang(KAKI_TEKUK),
    }),
    ...Object.entries(KEPALA).map(([nama, gambar]) => bingkaiKepala(nama, gambar)),
    bingkai({
      kunci: 'lengan-dorong',
      kotak: [-9.5, -21.4, 122.5, 22.6],
      titik: { bahu: [0, 0], tangan: [112.6, -3.7] },
      // The half-pixel shift is part of this drawing. Its tangan is written out as numbers and
      // must be adjusted by hand when LENGAN_DORONG changes.
      gambar: () => geser(0.5, -0.5, lenganMang(LENGAN_DORONG)),
    }),
    bingkai({
      kunci: 'lengan-sorak',
      kotak: [-14, -96, 92, 18],
      titik: { bahu: [0, 0], tangan: LENGAN_SORAK.tangan },
      // Here the point is read from the same stance as the drawing, so the two cannot drift apart.
      gambar: () => lenganMang(LENGAN_SORAK),
    }),
    bingkai({
      kunci: 'lengan-tekuk',
      kotak: [-16, -32, 98, 58],
      titik: { bahu: [0, 0], tangan: LENGAN_TEKUK.tangan, siku: LENGAN_TEKUK.siku },
      gambar: () => lenganMang(LENGAN_TEKUK),
    }),
  ],
};
