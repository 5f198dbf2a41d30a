// The figures of the long-boat race. Places are in stage units, times in seconds of race time.

// ---------------------------------------------------------------- river

/** Stage units by which the host's lane scrolls for a metre of the course. */
export const PIKSEL_PER_METER_PACU3 = 20;
/** Where the sky ends and the water begins. */
export const Y_CAKRAWALA_PACU3 = 436;
export const X_JALUR_TUAN_PACU3 = 360;
/** The middle of the clash's plate: between team maju's side captions and the label of the gap, wherever the boat is. */
export const X_PELAT_ADU_PACU3 = 322;
/** Each boat's water line, and the row of buoys on the near side of its lane. */
export const Y_AIR_PACU3 = { maju: 668, mundur: 532 } as const;
export const Y_PELAMPUNG_PACU3 = { maju: 712, mundur: 566 } as const;
export const SKALA_JALUR_PACU3 = { maju: 1, mundur: 0.84 } as const;
export const Y_PENANDA_PACU3 = 452;
/** A gate stands across the river: its far foot lies `dxPerDy` further left for each unit further up. */
export const KAKI_GAPURA_PACU3 = { kakiDepanY: 730, kakiBelakangY: 490, dxPerDy: 1.4095 } as const;
/** Seconds for which the drum troupe plays. */
export const LAMA_KOMPANG_PACU3 = 2.6;

// ---------------------------------------------------------------- HUD and cards

export const STRIP_KAYUH_PACU3 = { x: 450, y: 714, w: 260, h: 34 } as const;
export const GENDANG_PACU3 = { x: 585, y: 812, r: 52 } as const;
export const KOTAK_SPANDUK_PACU3 = { y: 346, w: 400, h: 60 } as const;
export const ANGKA_HITUNG_PACU3 = { x: 600, y: 410, px: 160 } as const;
const SAMPING_ANGKA = { x: ANGKA_HITUNG_PACU3.x, y: 396, sk: 0.6 };
export const ANGKA_HITUNG_BESAR_PACU3 = {
  x: 300,
  y: 830,
  px: 260,
  saatSamping: SAMPING_ANGKA,
  saatSplash: SAMPING_ANGKA,
} as const;
export const KOTAK_KARTU_HASIL_PACU3 = {
  x0: 80,
  x1: 640,
  y0: 360,
  y1: 880,
  yJudul: 412,
  pxJudul: 52,
  yMalam: 694,
  yPenentu: 700,
  yBerikut: 850,
} as const;

export const KOLOM_KARTU_MINI_PACU3 = {
  w: 158,
  h: 58,
  // Over the splashes' faces, and under the drum.
  maju: { x: 8, y0: 356, y1: 540 },
  mundur: { x: 554, y0: 890, y1: 1090 },
} as const;
export const MAKS_KARTU_MINI_PACU3 = 3;
export const KARTU_SEDANG_PACU3 = {
  ukuran: { 2: 180, 3: 240 },
  maju: { yKeterangan: 734, yKaki: 980 },
  mundur: { yKeterangan: 1094, yKaki: 1100 },
} as const;
export const GARIS_SPLASH_PACU3 = 0.56;
export const JANGKAR_LABEL_SPLASH_PACU3 = { x: 352 / 720, y: 0.86, w: 396, berdua: [-0.032, 0.03] } as const;
export const Y_DUEL_SPLASH_PACU3 = 0.74;

export const ZOOM_KAMERA_PACU3 = {
  dasar: 1,
  dekat: 1.12,
  adu: 1.06,
  salip: 1.15,
  finale: 1.05,
  foto: 1.15,
  piala: 1,
} as const;
/** How far the camera steps back for a scene at each end of the boat, and what it then sees beyond the stage's sides. */
export const MUNDUR_KAMERA_PACU3 = { faktor: 0.8, tepi: 110 } as const;
