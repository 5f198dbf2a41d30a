// The HUD's pictures. They are shown at the height of a line of text, so their shapes are few and their outline heavy.
import { bingkai } from '../../../atlas/bingkai';
import type { Lembar } from '../../../atlas/tipe';
import { taruh, teks } from '../../../lapis';
import { atap, balok, bohlam, CAHAYA, tenda } from '../dunia/bangunan';
import {
  BAHAN,
  type Bahan,
  bulat,
  geser,
  gores,
  kilau,
  kuasPada,
  kutub,
  persegi,
  pulas,
  sapuan,
  seputarPivot,
} from '../gaya';
import { butirBakso, DESAIN_KUCING, kepalaKucing, mahkota, mangkokBakso, RAUT } from '../tokoh/sosok';

/**
 * The brush of the shapes drawn in this file. Parts borrowed from the figures are enlarged
 * afterwards and get a smaller number instead, such as 130 for the crown at 2.65.
 */
const kuas = kuasPada(290);
/**
 * Used both to paint the glint and as the frame's named point, so that the two stay in the same
 * place.
 */
const KILAU_PIALA = [-40, -10] as const;

/**
 * Handles, meatballs and stem come before the bowl, which then covers the ends of the handles and
 * the undersides of the front balls. The glint must stay last to lie on the gold.
 */
const piala = () =>
  kuas.batang('M-66 -24Q-112 -30 -96 6T-46 30M66 -24Q112 -30 96 6T46 30', BAHAN.emas, 12) +
  [
    [0, -72],
    [-36, -48],
    [36, -48],
  ]
    .map(([x, y]) => butirBakso(kuas, x, y, 30))
    .join('') +
  kuas.padat('M-14 40H14Q14 72 34 82H-34Q-14 72 -14 40Z', BAHAN.emas) +
  balok(kuas, [-54, 80, 108, 26], BAHAN.kayu) +
  kuas.padat('M-78 -36H78Q76 52 0 52T-78 -36Z', BAHAN.emas, {
    bulat: 16,
    corak: gores('M-80 -22H80', BAHAN.merah[1], 9),
  }) +
  kilau(...KILAU_PIALA, 24);

/**
 * The right ribbon crosses over the left, and the coin hides their lower ends. The coin's edge is
 * 14 small discs set about 25.7 degrees apart on a radius of 62. That puts them some 28 apart,
 * less than their diameter of 30, so they overlap without gaps. The centre (0, 30) is also the
 * frame's named point.
 */
const medali = () =>
  kuas.padat('M-62 -108H-14L22 -30H-22Z', BAHAN.toska) +
  kuas.padat('M62 -108H14L-22 -30H22Z', BAHAN.oyen) +
  kuas.padat(
    [bulat(0, 30, 62), ...Array.from({ length: 14 }, (_, i) => bulat(...kutub((360 * i) / 14, 62, [0, 30]), 15))],
    BAHAN.emas,
    { bulat: 12 },
  ) +
  gores(bulat(0, 30, 54), BAHAN.emas[2], 5) +
  teks('MVP', { tinggi: 32, isi: BAHAN.merah[2] }, { y: 46 });

/** A team's disc, 208 across. */
export const cakram = (bahan: Bahan) =>
  kuas.padat(bulat(0, 0, 104), BAHAN.krem, { bulat: 6 }) +
  kuas.padat(bulat(0, 0, 90), bahan, { bulat: 18, garis: 0.4 }) +
  sapuan([-74, -24], [-56, -56], [-22, -75], 10, '#FFFFFF', 0.55);

/**
 * The lit ground comes first and the roof last, each part covering the edge of the one before. The
 * factor sisi mirrors the halves: the door leaves start at -54 and 0, so at 54 wide they meet in
 * the middle, and the posts run from 53 to 91 on either side.
 */
const ikonGerbang = () =>
  kuas.keping(persegi(-60, -30, 120, 130), CAHAYA) +
  [-1, 1]
    .map(
      (sisi) =>
        balok(kuas, [sisi * 27 - 27, 14, 54, 88], BAHAN.kayu) +
        balok(kuas, [sisi * 72 - 19, -30, 38, 134], BAHAN.merah),
    )
    .join('') +
  balok(kuas, [-92, -54, 184, 42], BAHAN.ungu) +
  [-60, -20, 20, 60].map((x) => bohlam(kuas, [x, -30, 8])).join('') +
  atap(kuas, [-104, -94, 208, 42], 110);

/**
 * The pane and the meatball come before the body, which covers their lower edge. The wheel follows
 * the body so that it stands in front, and its foot at y 104 stays inside the icon's box.
 */
const ikonGerobak = () =>
  kuas.batang('M-66 20l-34 -14', BAHAN.kayu, 10) +
  kuas.keping(persegi(-60, -60, 70, 62), '#CFF4FF') +
  kuas.batang('M-64 -64V0M84 -64V0', BAHAN.kayu, 8) +
  balok(kuas, [22, -34, 50, 40], BAHAN.baja) +
  butirBakso(kuas, -26, -20, 17) +
  balok(kuas, [-74, 0, 168, 66], BAHAN.toska, gores('M-74 20H94', '#FFFFFF', 12)) +
  tenda(kuas, [-88, -100, 192, 26], 16, BAHAN.merah, 5) +
  kuas.padat(bulat(10, 70, 34), BAHAN.karet) +
  pulas(bulat(10, 70, 20), BAHAN.kuning[1]) +
  pulas(bulat(10, 70, 7), BAHAN.merah[1]);

/**
 * These icons share one box of 232 square. It leaves 12 units round a disc of radius 104, which
 * the outline can use.
 */
const ikon = (kunci: string, gambar: () => string, titik?: Record<string, readonly number[]>) =>
  bingkai({ kunci, kotak: [-116, -116, 116, 116], skala: 0.75, titik, gambar });

/**
 * The crown goes through seputarPivot with a size and pivot of its own, because it does not use
 * the common box of the other icons.
 */
export const LEMBAR_UI: Lembar = {
  berkas: 'ui/ui.webp',
  awalan: 'ui.',
  size: [1024, 512],
  ciri: { grup: 'ui', pxm: 200 },
  bingkai: [
    ikon('piala-mangkok', piala, { kilau: KILAU_PIALA }),
    ikon('medali-mvp', medali, { tengah: [0, 30] }),
    seputarPivot('mahkota-kecil', [197, 143], [98.6, 140.3], () =>
      taruh(mahkota(kuasPada(130)), { y: -22, skala: 2.65 }),
    ),
    ikon('lencana-pembeli', () => cakram(BAHAN.toska) + taruh(mangkokBakso(kuasPada(170)), { skala: 1.42, y: -4 })),
    ikon(
      'lencana-oyen',
      () =>
        cakram(BAHAN.merah) +
        geser(0, 10, taruh(kepalaKucing(kuasPada(170), DESAIN_KUCING[0], RAUT.senang), { skala: 1.3 })),
    ),
    ikon('ikon-gerbang', ikonGerbang),
    ikon('ikon-gerobak', ikonGerobak),
  ],
};
