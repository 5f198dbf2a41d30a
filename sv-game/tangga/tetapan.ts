import { SINEMA_WAKTU } from '../shared/tangga/aturan';

// The engine's measures: lengths in canvas units, times in seconds.

export const LEBAR = 720;
export const TINGGI = 1280;
export const LANGKAH_DT = 1 / 60;

export const LEBAR_ANAK_TANGGA = 56;
export const NAIK_ANAK_TANGGA = 32;
export const DALAM_ANAK_TANGGA = 40;
/** Steps of one flight of the zig-zag. */
export const TANGGA_PER_RUAS = 10;

/** The host's own hop and the time until the next; both are longer where he turns at a landing. */
export const LAMA_LOMPAT = 0.28;
export const LAMA_LOMPAT_BELOK = 0.4;
export const JEDA_LOMPAT = 0.34;
export const JEDA_LOMPAT_BELOK = 0.46;
/** How long a jump press waits for the next possible hop. */
export const BUFFER_LOMPAT = 0.15;
export const LAJU_JALAN = 150;
/** How far back and forward the host may stand from a tread's middle. */
export const HX_MIN = -17.92;
export const HX_MAKS = 16.8;

/** A duel ends after this much quiet; its end is announced only when it lasted long enough. */
export const ADU_PADAM = 0.35;
export const ADU_LEPAS_MIN = 0.8;

/** From a push's launch: the throw, the hit, and the end of its splash card. */
export interface WaktuTier {
  lepas: number;
  kena: number;
  durSplash: number;
}

const WAKTU_TIER: Readonly<Record<number, Readonly<WaktuTier>>> = {
  1: { lepas: 0.25, kena: 0.45, durSplash: 3 },
  2: { lepas: 0.3, kena: 0.55, durSplash: 3.2 },
  3: { lepas: 0.35, kena: 0.65, durSplash: 3.4 },
  4: { lepas: 0.4, kena: 0.8, durSplash: 3.6 },
};
export const waktuTier = (tier: number): Readonly<WaktuTier> => WAKTU_TIER[tier] ?? WAKTU_TIER[1];

export const {
  splash: SINEMA_SPLASH,
  kamera: SINEMA_KAMERA,
  gabung: SINEMA_GABUNG,
  hitungAman: SINEMA_HITUNG_AMAN,
} = SINEMA_WAKTU;

/** The longest that the start waits for the fonts and for the pictures. */
export const TUNGGU_FONT_MAKS = 3;
export const TUNGGU_ASET_MAKS = 12;
/** Decibels by which a big cue lowers the other sound. */
export const REDAM_DB = -8;

/** The supporters' chips; `Y_CHIP`, like every `Y_…`, is a share of the screen's height. */
export const LEBAR_CHIP = 160;
export const TINGGI_CHIP = 56;
export const CHIP_MAKS = 3;
export const Y_CHIP = 0.38;

/** Who gives so many coins at once has to be read. */
export const KOIN_DISEBUT = 99;
/** Splash cards that a side shows at once. */
export const SPLASH_TAMPIL_MAKS = 3;
export const WAKTU_MASUK_TIER: Readonly<Record<number, number>> = { 1: 0.26, 2: 0.28, 3: 0.3, 4: 0.34 };
/** The last share of a card's life, in which it leaves. */
export const PORSI_KELUAR_SPLASH = 0.2;
export const Y_SPLASH = 0.815;
export const Y_SPLASH_SISI = [0.788, 0.85] as const;

/** Where the bottom band of a flash begins, and the most that such a flash covers above it. */
export const Y_BATAS_BAWAH = 0.45;
export const ALPHA_KILAT_ATAS = 0.3;

/** Who sends the gifts of the demo and the scenarios. */
// biome-ignore format: a list
export const NAMA_DEMO: readonly string[] = [
  'Budi', 'Sari', 'Agus', 'Dewi', 'Rizky', 'Putri', 'Joko', 'Wulan', 'Bayu', 'Intan', 'Dimas', 'Nisa',
];
