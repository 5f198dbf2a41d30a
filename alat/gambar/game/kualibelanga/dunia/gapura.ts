// The bamboo gate of start and finish. It stands across the track, so its face is sheared; the page letters its sign.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { bulat, geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { BAHAN, buatKuas, kutub, sapuan, tabung } from '../../lomba/gaya';
import { bintang, untaian } from '../../lomba/hiasan';
import { bohlam, type Lampu, lapisDunia } from './latar';

const kuas = buatKuas(3.6);
const { padat, batang, bambu, keping } = kuas;

/**
 * Foot of the near post and pivot of both layers, so the two pictures coincide when they are
 * placed on one spot.
 */
const KAKI_DEPAN: Titik = [394.5, 594];
const KAKI_BELAKANG: Titik = [62, 395];
/**
 * Middle of the sign in the picture, with its width and height in the face's own unsheared units.
 * Object.values hands it on as [x, y, w, h], so the order of the keys matters.
 */
const PAPAN = { x: 223.5, y: 260.7, w: 227, h: 64 };
/**
 * Fall of the face for each unit to the right; uprights stay upright. The sign's right end, 113.5
 * from its middle, therefore lies 113.5 * 0.5694 = 64.6 lower than the middle.
 */
const MIRING = 0.5694;
// biome-ignore format: a table
const LAMPU: Lampu[] = [[87.6, 100.6, 9.5], [128.8, 123.5, 9.5], [188.4, 156.7, 9.5], [229.4, 179.1, 9.5], [290.3, 211.7, 9.5], [328.6, 233, 9.5], [359.8, 249.9, 10]];

/** Draws on the gate's face, round the middle of its sign. */
const diMuka = (isi: string) => `<g transform="matrix(1 ${MIRING} 0 1 ${PAPAN.x} ${PAPAN.y})">${isi}</g>`;

/** A plume of young palm leaves. */
const janur = () =>
  [-1, 1, -0.55, 0.55]
    .map((sisi) =>
      padat(
        tabung([0, 0, 3], [sisi * 24, -34 + Math.abs(sisi) * 10, 6], [sisi * 40, -8, 4], [sisi * 38, 22, 0.6]),
        ['#FFFBC8', '#E6E264', '#94AE3A'],
        { bulat: 3, garis: 0.6 },
      ),
    )
    .join('');

/** A post standing on the origin in its painted drum, wound with the red and white. */
function tiang(tinggi: number): string {
  // Each band is 18 high and the next begins 36 further up, which leaves an equal stretch of white
  // between them.
  const lilitan = ulang(8, (i) => pulas(`M-20 ${-84 - i * 36}l40 -18v18l-40 18Z`, BAHAN.merah[1]));
  const drum = 'M-29 -62H29Q34 -34 28 -8Q0 4 -28 -8Q-34 -34 -29 -62Z';
  const tumpal =
    ulang(5, (i) => pulas(`M${i * 15 - 37} -20l7.5 -20l7.5 20Z`, BAHAN.kuning[1])) +
    gores('M-34 -52Q0 -42 34 -52M-34 -20Q0 -10 34 -20', BAHAN.kuning[1], 4);
  // The drum hides the feet of the two bamboos. The white sleeve starts 4 above the post and is
  // tinggi - 56 long, so for any height it ends at -60, in the drum's mouth.
  return (
    bambu([-12, -tinggi], [-12, -60], 14) +
    bambu([12, -tinggi], [12, -60], 14) +
    padat(drum, BAHAN.toska, { corak: tumpal }) +
    keping(bulat(0, -62, 28, 7), BAHAN.toska[2]) +
    padat(persegi(-11, -tinggi - 4, 22, tinggi - 56, 6), BAHAN.putih, { bulat: 6, corak: lilitan }) +
    geser(0, -tinggi, padat(persegi(-24, -10, 48, 14, 5), BAHAN.emas, { bulat: 3 })) +
    geser(0, -tinggi + 84, janur() + ulang(3, (i) => batang(`M-19 ${i * 7 - 4}h38`, BAHAN.tali, 5, 0.5)))
  );
}

function atap(): string {
  // Three rows of 22 tiles, the odd row shifted by half a tile. Tile 23 is column 1 of row 1: x =
  // 20 - 206 + 10 = -176, y = -12 - 118 = -130.
  const genteng = ulang(3 * 22, (i) =>
    gores(
      `M${(i % 22) * 20 - 206 + (Math.floor(i / 22) % 2) * 10} ${-Math.floor(i / 22) * 12 - 118}q10 11 20 0`,
      '#7A1A1E',
      2,
    ),
  );
  const lisplang = ulang(20, (i) => `M${i * 20 - 192} -106h20v8q-10 12 -20 0Z`);
  const mahkota = 'M-48 -140Q-44 -166 -20 -168Q-14 -188 4 -198Q22 -188 28 -168Q52 -166 56 -140Z';
  // The crown is drawn first so that the roof covers its foot. The roof's lower edge at -102 also
  // laps 4 units over the scallops, which hang from -106.
  return (
    padat(mahkota, BAHAN.emas, { bulat: 5 }) +
    ulang(6, (i) => keping(bulat(...kutub(i * 60, 10, [4, -164]), 6), BAHAN.putih[1])) +
    keping(bulat(4, -164, 5), BAHAN.merah[1]) +
    padat(lisplang, BAHAN.putih, { bulat: 3, garis: 0.7 }) +
    padat('M-164 -142H180Q194 -116 222 -112L214 -102H-198L-206 -112Q-178 -116 -164 -142Z', BAHAN.merah, {
      bulat: 6,
      corak: genteng,
    }) +
    batang('M-172 -152Q-168 -142 -158 -142H174Q184 -142 190 -154', BAHAN.emas, 7)
  );
}

function papan(): string {
  const { w, h } = PAPAN;
  // Nine crosses, 36 wide, whose ends at -82 and -42 disappear under the beams drawn later at -84
  // and -40.
  const kisi = ulang(9, (i) => batang(`M${i * 36 - 160} -82l36 40m0 -40l-36 40`, BAHAN.bambu, 4, 0.5));
  const bendera = [
    BAHAN.merah,
    BAHAN.putih,
    BAHAN.kuning,
    BAHAN.toska,
    BAHAN.merah,
    BAHAN.putih,
    BAHAN.kuning,
    BAHAN.toska,
    BAHAN.merah,
  ];
  // The bunting goes behind the board: its middle sags to 50 and shows below the frame, which ends
  // at 32 + 8 = 40.
  return (
    kisi +
    bambu([-176, -84], [186, -84], 15) +
    bambu([-176, -40], [186, -40], 11) +
    untaian(
      kuas,
      [
        [-156, 30],
        [0, 50],
        [164, 30],
      ],
      bendera,
      28,
      32,
    ) +
    padat(persegi(-w / 2 - 9, -h / 2 - 8, w + 18, h + 16, 12), BAHAN.kayu, { bulat: 4 }) +
    padat(persegi(-w / 2, -h / 2, w, h, 6), ['#FFFFFF', '#FFF4DC', '#EBCFA0'], { bulat: 4, garis: 0.5 }) +
    [-1, 1].map((sisi) => pulas(bintang(sisi * (w / 2 - 12), -6, 8), BAHAN.emas[2])).join('') +
    sapuan([-100, -27], [-60, -28], [-20, -27], 3, '#fff')
  );
}

/**
 * Both layers share this post. The layer that holds it alone can be laid over whatever stands
 * before the gate.
 */
const tiangDepan = () => geser(...KAKI_DEPAN, tiang(326));

/**
 * Painted from far to near. The lamps stay outside diMuka because their places are already picture
 * coordinates, the same ones that lapisDunia receives.
 */
const gapura = () =>
  taruh(tiang(372), { x: KAKI_BELAKANG[0], y: KAKI_BELAKANG[1], skala: 0.84 }) +
  diMuka(papan() + atap()) +
  tiangDepan() +
  LAMPU.map(([x, y, jari]) => keping(bulat(x, y, jari), '#FFD76A') + bohlam([x, y, jari - 1])).join('');

export const LEMBAR_GAPURA = [
  lapisDunia('gapura', [480, 600], KAKI_DEPAN, gapura, {
    lampu: LAMPU,
    kakiBelakang: KAKI_BELAKANG,
    papan: Object.values(PAPAN),
  }),
  lapisDunia('gapura-depan', [480, 600], KAKI_DEPAN, tiangDepan),
];
