// Gates, walls and boards. Their texts are the view's; the boxes that it writes in come from these drawings.
import { LAMPU_START, SKALA_TINGGI_GERBANG } from '../../../../../sv-game/tanjakan/tampilan-2d/dunia/marka/tipe';
import { geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { hapus } from '../../../kuas-padat';
import { taruh } from '../../../lapis';
import {
  ARANG,
  BESI,
  balok,
  bola,
  campur,
  HIJAU,
  KROM,
  KUNING,
  type Lukisan,
  lukisan,
  MERAH,
  noktah,
  PUTIH,
  pejal,
  petak,
  regang,
  sebar,
  sudut,
  tongkat,
} from '../gaya';
import type { BarisManifes } from '../manifes';
import { antara, batu } from './dasar';

type Kotak = readonly [x: number, y: number, w: number, h: number];

/**
 * A box as shares of its picture, so that it still fits after the picture is scaled or stretched.
 * The banner's 190, 78, 500, 88 in 880 by 500 become about 0.216, 0.156, 0.568 and 0.176.
 */
const pecahan = ([x, y, w, h]: Kotak, gambar: Lukisan) => [x / gambar.w, y / gambar.h, w / gambar.w, h / gambar.h];

/**
 * Only the dark squares are drawn, over one white sheet; the top left one is dark.
 */
const catur = (x: number, y: number, kolom: number, baris: number, sel: number) =>
  petak(x, y, kolom * sel, baris * sel, PUTIH) +
  ulang(kolom * baris, (i) =>
    ((i % kolom) + Math.floor(i / kolom)) % 2
      ? ''
      : petak(x + (i % kolom) * sel, y + Math.floor(i / kolom) * sel, sel, sel, ARANG),
  );

const LEBAR = 880;
/** Low enough that on a wide screen the banner is below the boards, and above a truck. */
const TINGGI = 500;
/**
 * Centred: 190 is left over at both sides of 880.
 */
const SPANDUK: Kotak = [190, 78, 500, 88];

/** Drawn as the view shows it, and stored lower by as much as the view stretches it. `kaki` is the towers' inset. */
function gerbang(kaki: number, warna: string, bendera: string, tambahan: string): BarisManifes {
  // Seven struts here, as 300 / 40 is rounded down. The zigzag ends at y 450, hidden behind the
  // tower's base, which begins at 428.
  const ruas = Math.floor((TINGGI - 200) / 40);
  // Drawn around x 0 with the flag to its right. The right tower is mirrored, so both flags point
  // to the middle of the gate.
  const menara = (x: number, cermin: boolean) =>
    taruh(
      tongkat(`M-22 170${ulang(ruas, (i) => `L${i % 2 ? -22 : 22} ${210 + 40 * i}`)}`, KROM, 6) +
        tongkat(`M-24 150V${TINGGI}M24 150V${TINGGI}`, warna, 12) +
        geser(
          0,
          TINGGI,
          balok(
            -38,
            -72,
            76,
            80,
            PUTIH,
            8,
            ulang(3, (i) => pulas(`M${40 * i - 70} 4l40 -76h20l-40 76Z`, warna)),
          ),
        ) +
        tongkat('M0 90V8', KROM, 5) +
        pejal('M3 10Q24 2 44 12T84 12V52Q64 60 44 50T3 50Z', PUTIH, 3, bendera),
      { x, cermin },
    );
  // `tambahan` comes before the crossbeam, which spans y 60 to 184 and so hides the upper ends of
  // the lamp rods and pennants. The banner must follow the beam.
  const gambar = lukisan(
    LEBAR,
    TINGGI,
    menara(kaki, false) + menara(LEBAR - kaki, true) + tambahan,
    balok(6, 60, LEBAR - 12, 124, warna, 22, catur(26, 78, 7, 4, 22) + catur(LEBAR - 180, 78, 7, 4, 22)),
    balok(...SPANDUK, '#FFFBEA', 14),
    ulang(21, (i) => noktah(40 + 40 * i, 69, 4, '#FFF2B0') + noktah(40 + 40 * i, 175, 4, '#FFF2B0')),
  );
  // The banner's shares are taken from the unstretched drawing; stretching the whole picture
  // doesn't change them.
  return [regang(gambar, 1 / SKALA_TINGGI_GERBANG), { m: TINGGI / 80, banner: pecahan(SPANDUK, gambar) }];
}

/**
 * The lamps' places are shares of the gate's size, shared with the view, so that what it lights up
 * falls on the dark lamps drawn here.
 */
const yLampu = LAMPU_START.y * TINGGI;
const KOTAK_LAMPU =
  tongkat(`M390 170V${yLampu}M490 170V${yLampu}`, BESI, 8) +
  balok(360, yLampu - 31, 160, 62, ARANG, 18) +
  LAMPU_START.x.map((u) => noktah(u * LEBAR, yLampu, 21, BESI) + bola(u * LEBAR, yLampu, 17, '#2A2236')).join('');
/**
 * Centres run from 180 to 700, evenly about the gate's middle at 440. Their tops at 182 are tucked
 * 2 under the beam.
 */
const PANJI = ulang(14, (i) => geser(180 + 40 * i, 182, pejal('M-17 0H17L0 40Z', i % 2 ? PUTIH : MERAH, 2)));

/**
 * The tone follows from `i` alone, so a brick keeps its colour through the stages of damage.
 */
const bata = (x: number, y: number, i: number) => balok(x, y, 46, 22, campur('#C9563A', '#E08A58', sebar(i, 4)), 3);

/** `rusak` counts the stages of damage. */
function tembok(rusak: 0 | 1 | 2): BarisManifes {
  // Fourteen rows of four, 25 apart, with the odd rows moved 24 left, about half a brick. The
  // wall's outline trims what sticks out.
  const susunan = ulang(56, (i) =>
    bata(8 + 49 * (i % 4) - 24 * (Math.floor(i / 4) % 2), 20 + 25 * Math.floor(i / 4), i),
  );
  // The slice adds up: stage 2 keeps the cracks of stage 1 and adds its own, so damage only grows.
  // At stage 0 the text is empty and no crack is stroked.
  const retak = [
    'M116 150l-26 14l-6 26l-28 10l-8 30M84 190l14 30l-16 24',
    'M60 20l10 40l-20 26l14 34l-30 22M116 262l-34 -6l-18 22l-36 4M64 120l26 44',
  ]
    .slice(0, rusak)
    .join('');
  const utuh =
    pejal(
      persegi(8, 18, 112, 354, 3),
      '#CDBFA8',
      5,
      susunan + (retak && gores(retak, '#FFD9B0', 8, 0.5) + gores(retak, '#2A1410', 5)),
    ) +
    balok(0, 2, 128, 22, '#B4B0BC', 5) +
    balok(
      2,
      322,
      124,
      50,
      KUNING,
      4,
      ulang(4, (i) => pulas(`M${44 * i - 30} 372l30 -50h22l-30 50Z`, ARANG)),
    );
  // Chunks add up in the same way as the cracks. Several reach past the wall's right side, so the
  // edge itself is broken.
  const gompal = [
    'M130 128L100 146L106 170L130 190ZM130 0H92L104 26L130 50Z',
    'M130 0H40L56 44L84 52L92 92L130 110ZM130 226L88 244L96 282L130 300ZM26 168L50 156L62 184L38 204Z',
  ].slice(0, rusak);
  const sisa = rusak ? hapus(utuh, gompal.map((d) => pulas(d, '#000')).join('')) : utuh;
  // Two bricks lie at the foot for each stage of damage, none at the whole wall. The 4.6 is the
  // picture's 368 at 80 pixels a metre.
  return [
    lukisan(
      128,
      368,
      sisa,
      ulang(2 * rusak, (i) =>
        taruh(bata(-23, -11, i), { x: 28 + 24 * i, y: 352 - 12 * (i % 2), putar: 25 * i - 30, skala: 0.8 }),
      ),
    ),
    { m: 4.6 },
  ];
}

/**
 * A stump of wall behind a heap. Loose bricks are lifted by a random amount times a sine that is
 * small at both ends and largest in the middle, so they follow the mound's shape.
 */
const RUNTUH = lukisan(
  300,
  130,
  pejal(
    sudut('170 130, 170 46, 196 46, 196 8, 240 14, 244 58, 282 64, 282 130'),
    '#CDBFA8',
    4,
    ulang(15, (i) => bata(170 + 49 * (i % 3) - 24 * (Math.floor(i / 3) % 2), 8 + 25 * Math.floor(i / 3), i)),
  ),
  pejal('M4 132Q70 70 140 76T296 132Z', '#A8927C', 6),
  ulang(16, (i) =>
    taruh(bata(-23, -11, i), {
      x: 34 + 15 * i,
      y: 118 - antara(0, 46, i, 2) * Math.sin((i + 1) / 5.5),
      putar: antara(-40, 40, i, 3),
    }),
  ),
  batu(20, 130, 16, '#B4B0BC'),
);

/**
 * `kotak` is the field that the view writes in. The frame reaches 9 beyond it on all sides, so the
 * field needs at least that much room in the picture; the boards below leave 12 at the left.
 */
function papan(
  w: number,
  h: number,
  kotak: Kotak,
  kaki: string,
  bingkai: string,
  muka: string,
  tambahan = '',
): BarisManifes {
  const [x, y, lebar, tinggi] = kotak;
  // Legs go first, so the board covers their upper ends, and `tambahan` last, over the frame.
  const gambar = lukisan(
    w,
    h,
    kaki,
    balok(x - 9, y - 9, lebar + 18, tinggi + 18, bingkai, 12),
    pulas(persegi(...kotak, 5), muka),
    tambahan,
  );
  return [gambar, { m: h / 80, panel: pecahan(kotak, gambar) }];
}

/**
 * Gates report their text box as `banner` and boards as `panel`, both in shares of the picture.
 * The finish towers stand further in than those of the start, 112 against 40.
 */
export const REAL_MARKA: Readonly<Record<string, BarisManifes>> = {
  gerbangStart: gerbang(40, HIJAU, petak(0, 0, 90, 31, MERAH), KOTAK_LAMPU),
  gerbangFinis: gerbang(112, MERAH, catur(3, 2, 6, 5, 14), PANJI),
  tembokUtuh: tembok(0),
  tembokRetak1: tembok(1),
  tembokRetak2: tembok(2),
  tembokRuntuh: [RUNTUH, { m: 1.6 }],
  rangkaTimer: papan(
    256,
    440,
    [12, 34, 232, 160],
    tongkat('M56 200L200 310L56 420M200 200L56 310L200 420', KROM, 5) + tongkat('M54 200V440M202 200V440', BESI, 13),
    KUNING,
    '#17141F',
    pejal('M108 27Q108 2 128 2T148 27Z', MERAH, 4),
  ),
  papanJarak: papan(200, 270, [12, 12, 176, 96], tongkat('M56 100V270M144 100V270', KROM, 10), BESI, PUTIH),
  rangkaReklame: papan(
    264,
    300,
    [12, 30, 240, 120],
    tongkat('M50 160L132 226L214 160', BESI, 6) + balok(120, 150, 24, 156, '#7A8094', 4),
    KROM,
    PUTIH,
    ulang(3, (i) => tongkat(`M${52 + 80 * i} 24V8`, BESI, 4) + balok(38 + 80 * i, 2, 28, 10, ARANG, 4)),
  ),
};
