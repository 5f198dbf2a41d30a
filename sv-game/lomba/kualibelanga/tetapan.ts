import type { Tim } from '../../shared/tim';

// The figures of the sack race. Places are in stage units, times in seconds of race time.

export const NAMA_PELARI_KUALIBELANGA: Readonly<Record<Tim, string>> = { maju: 'Si Kuali', mundur: 'Si Belanga' };

// ---------------------------------------------------------------- hopping

export const DURASI_LONCAT_LOMBA = 0.4;
/** A press this near to a landing, before or after, is smooth. */
export const JENDELA_MULUS_LOMBA = 0.1;
export const TINGGI_LONCAT_LOMBA = { biasa: 46, mulus: 58, santai: 40, pompa: 18 } as const;
/** The factor on a hop's height while the spring cracker is under the sack. */
export const PEGAS_LONCAT_LOMBA = 1.4;
/** A held control hops for this long; the status strip warns `PERINGATAN_TAHAN_LOMBA` before the end. */
export const TAHAN_MAKS_LOMBA = 60;
export const PERINGATAN_TAHAN_LOMBA = 5;
/** After standing this long he calls "AYO LONCAT!". */
export const DIAM_AYO_LOMBA = 3;
/** The titles of a chain by its length. */
export const GELAR_MULUS_LOMBA: Readonly<Record<number, string>> = {
  10: 'LANCAR!',
  20: 'JAGO KARUNG!',
  30: 'RAJA KARUNG!',
};

// ---------------------------------------------------------------- track and world

/** Stage units by which the track scrolls for a metre of race position. */
export const PIKSEL_PER_METER_KUALIBELANGA = 48;
/** Width of the repeating strips of sky and stalls, and how fast each layer scrolls beside the track. */
export const LEBAR_LATAR_LOMBA = 1440;
export const PARALAKS_LOMBA = { langit: 0.08, warung: 0.35, depan: 1.35 } as const;

export const X_PELARI_LOMBA = 400;
export const Y_TANAH_PELARI_LOMBA = 525;
export const Y_TANAH_SAINGAN_LOMBA = 470;
export const SKALA_SAINGAN_LOMBA = 0.78;
/** How far the widest gap moves the rival from the hero, and where he stops at the stage's edges. */
export const GESER_SAINGAN_LOMBA = 300;
export const X_SAINGAN_MIN_LOMBA = 108;
export const X_SAINGAN_MAKS_LOMBA = 650;

/** The chalk lines, and the track's far and near edge. */
export const LAJUR_LOMBA = { belakang: 452, tengah: 498, depan: 553 } as const;
export const TEPI_LINTASAN_LOMBA = [432, 566] as const;
/** The crowd's rail; the crowd stands 44 lower. */
export const Y_PAGAR_PENONTON_LOMBA = 570;
/** Name tags fade in over the 60 units right of this x, and the ruler's label stays right of those. */
export const BATAS_LABEL_PENONTON_LOMBA = 430;
export const Y_MISTAR_SELISIH_LOMBA = 532;

// ---------------------------------------------------------------- HUD and cards

export const KOTAK_STATUS_HOST_LOMBA = { x0: 470, x1: 700, y0: 545 } as const;
/** Its texts stand between the join notice and the sign of a rival who is out of sight. */
export const KOTAK_SPANDUK_LOMBA = { y: 232, w: 600, h: 70 } as const;
/** Between the teams' cards; under their stickers and a parade; beside a big splash, clear of its faces and the host's strip. */
export const ANGKA_HITUNG_LOMBA = {
  x: 360,
  y: 700,
  px: 180,
  saatSamping: { x: 360, y: 1104, sk: 0.9, yMaks: 1210 },
  saatSplash: { x: 620, y: 756, sk: 1, yMaks: 980 },
} as const;
export const ANGKA_HITUNG_BESAR_LOMBA = {
  x: 360,
  y: 760,
  px: 260,
  saatSamping: { x: 360, y: 1104, sk: 0.62, yMaks: 1210 },
  saatSplash: { x: 640, y: 738, sk: 0.62, yMaks: 980 },
} as const;
export const KOTAK_KARTU_HASIL_LOMBA = {
  x0: 80,
  x1: 640,
  y0: 380,
  y1: 860,
  yJudul: 432,
  pxJudul: 58,
  yMalam: 670,
  yPenentu: 680,
  yBerikut: 830,
} as const;
/** Under the feet of the side cards' stickers. */
export const KOTAK_KARTU_PAWAI_LOMBA = { x0: 172, x1: 548, y0: 896, y1: 1036 } as const;
/** Beside a big splash or a trophy only its texts stay, under their words and to the left of the touch buttons. */
export const KOTAK_PAWAI_RINGKAS_LOMBA = { x0: 40, x1: 416, y0: 1150, y1: 1220 } as const;
/** The room above the HUD pushes a parade no lower than this. */
export const DASAR_PAWAI_LOMBA = 1270;
/** From so much room on it ends to the left of the touch buttons, and beside a trophy to the left of the trophies' count. */
export const PAWAI_TERDORONG_LOMBA = { atas: 130, x1: 452, x1Piala: 296 } as const;
/** Seconds for which a parade shows. */
export const LAMA_PAWAI = 4;
/** Below all cards: a phone broadcasts its screen, and a button must not hide a giver's name. */
export const TOMBOL_SENTUH_LOMBA = { loncat: { x: 632, y: 1196, r: 72 }, sorak: { x: 496, y: 1216, r: 36 } } as const;

/** All cards stand under the track and the status strip, so that a flood of them hides neither runner. */
export const KOLOM_KARTU_MINI_LOMBA = {
  w: 158,
  h: 58,
  maju: { x: 8, y0: 776, y1: 958 },
  mundur: { x: 554, y0: 776, y1: 958 },
} as const;
export const MAKS_KARTU_MINI_LOMBA = 5;
export const KARTU_SEDANG_LOMBA = {
  ukuran: { 2: 180, 3: 240 },
  maju: { yKeterangan: 654, yKaki: 890 },
  mundur: { yKeterangan: 654, yKaki: 890 },
} as const;
export const GARIS_SPLASH_LOMBA = 0.48;
export const JANGKAR_LABEL_SPLASH_LOMBA = { x: 0.58, y: 0.85, w: 420, berdua: [-0.038, 0.018] } as const;
/** At the feet of the two pictures, clear of their faces; the title lies higher. */
export const Y_DUEL_SPLASH_LOMBA = 0.75;
export const Y_JUDUL_DUEL_LOMBA = 778;

export const ZOOM_KAMERA_LOMBA = {
  dasar: 1,
  dekat: 1.18,
  adu: 1.1,
  salip: 1.25,
  finale: 1.08,
  foto: 1.15,
  piala: 0.95,
} as const;
