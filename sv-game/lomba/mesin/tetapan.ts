import { KENA, LANGKAH_PER_DETIK, type TierLomba } from '../../shared/lomba';

// Figures that hold in every race. Places are in stage units, x to the right and y down; times in seconds of race time.

export const LEBAR_PANGGUNG_LOMBA = 720;
export const TINGGI_PANGGUNG_LOMBA = 1280;
export const DETIK_LANGKAH_LOMBA = 1 / LANGKAH_PER_DETIK;
/** Steps in one frame at most. */
export const MAKS_LANGKAH_LOMBA = 15;
/** The start waits this long at most for pictures and fonts. */
export const TUNGGU_MUAT_LOMBA = 6;
/** Race time is a sum of sixtieths, which never meets a round figure exactly. */
export const TOLERANSI = 1e-9;

// ---------------------------------------------------------------- gifts

/** From a gift's arrival to its throw and to its hit, and how long its card stands. */
export const WAKTU_TIER_LOMBA: Readonly<Record<TierLomba, { lepas: number; kena: number; durSplash: number }>> = {
  1: { lepas: 0.25, kena: KENA[1], durSplash: 0.9 },
  2: { lepas: 0.3, kena: KENA[2], durSplash: 1.2 },
  3: { lepas: 0.35, kena: KENA[3], durSplash: 1.5 },
  4: { lepas: 0.4, kena: KENA[4], durSplash: 1.8 },
  5: { lepas: 0.45, kena: KENA[5], durSplash: 2.2 },
};
/** A like push is not thrown: it hits after the first of these and lasts the second. */
export const KENA_LIKE_LOMBA = 0.15;
export const DURASI_LIKE_LOMBA = 0.3;

/** Height, rise and shake of a big splash by tier; other stickers rise in `MASUK_STIKER_LOMBA`. */
export const TINGGI_SPLASH_BESAR_LOMBA = { 4: 400, 5: 480 } as const;
export const MASUK_SPLASH_BESAR_LOMBA = { 4: 0.32, 5: 0.36 } as const;
export const MASUK_STIKER_LOMBA = 0.26;
export const KELUAR_SPLASH_BESAR_LOMBA = 0.24;
export const GETAR_SPLASH_LOMBA = { 4: 0.4, 5: 0.7 } as const;
/** Where the two splashes of a duel stand, as shares of the width. */
export const X_DUEL_SPLASH_LOMBA = { maju: 0.3, mundur: 0.7 } as const;
/** A card that was fed at most this long ago takes its giver's next gift of the kind too. */
export const JEDA_COMBO_LOMBA = 1.5;
/** A giver's card turns gold from this many gifts of one kind. */
export const COMBO_EMAS_LOMBA = 7;
export const MAKS_SPLASH_PER_LANGKAH_LOMBA = 2;
/** Steps for which a card may wait before it is merged or forced out. */
export const TUNGGU_SPLASH_LOMBA = 6;
/** Copies that a stuck prop shows. */
export const MAKS_TEMPEL_LOMBA: Readonly<Record<TierLomba, number>> = { 1: 2, 2: 3, 3: 3, 4: 3, 5: 3 };
/** Stream ribbons in a team's panel. */
export const MAKS_PITA_LOMBA = 3;
/** A flash from below is no stronger than this above its fade. */
export const ALFA_KILAT_ATAS_LOMBA = 0.3;

// ---------------------------------------------------------------- the race's moments

/** The weaker side's metres per second for each level of a clash, and the levels' names. */
export const AMBANG_ADU_LOMBA: readonly number[] = [8, 15, 25, 45, 90];
export const NAMA_ADU_LOMBA: readonly string[] = ['', 'PANAS', 'SENGIT', 'GEMURUH', 'DAHSYAT', 'LEGENDA'];
/** Runs of wins or losses that are announced. */
export const SERI_BERUNTUN_LOMBA: readonly number[] = [3, 5, 10];
export const DURASI_FOTO_LOMBA = 0.6;
/** The trophy ceremony, by which the result phase grows. */
export const DURASI_PIALA_LOMBA = 3;

/** The camera's close-up and its overtake; no close-up starts within `JEDA_MOMEN_LOMBA` of any moment. */
export const MOMEN_DEKAT_LOMBA = 1.2;
export const MOMEN_SALIP_LOMBA = 1.6;
export const JEDA_MOMEN_LOMBA = 2;

// ---------------------------------------------------------------- HUD

export const KOTAK_PANEL_LOMBA = {
  y0: 196,
  y1: 282,
  kiri: { x0: 8, x1: 176 },
  tengah: { x0: 184, x1: 536 },
  kanan: { x0: 544, x1: 712 },
} as const;
export const KOTAK_BILAH_LOMBA = { x0: 24, x1: 696, y0: 286, y1: 306, kenop: { w: 120, h: 40 } } as const;

export const HURUF_JUDUL_LOMBA = '"Lilita One","Segoe UI Black","Arial Black",system-ui,sans-serif';
export const BOBOT_HURUF_JUDUL_LOMBA = 400;
export const HURUF_TEKS_LOMBA = '"Plus Jakarta Sans","Segoe UI",system-ui,-apple-system,Roboto,Arial,sans-serif';
export const BOBOT_HURUF_TEKS_LOMBA = 800;

export const INDEKS_KUALITAS_LOMBA = { rendah: 0, sedang: 1, tinggi: 2 } as const;
export type KualitasLomba = keyof typeof INDEKS_KUALITAS_LOMBA;
