/** In fractions of the body picture, the car facing right. The bodies are drawn to these boxes. */
export type KotakBodi = readonly [x0: number, y0: number, x1: number, y1: number];

export interface TataLivery {
  /** The driver's window, and the plain flank that takes the livery. */
  kaca: KotakBodi;
  liv: KotakBodi;
  plat: readonly [x: number, y: number, lebar: number];
}

const PIKAP: TataLivery = { kaca: [0.71, 0.09, 0.875, 0.36], liv: [0.02, 0.41, 0.61, 0.64], plat: [0.8, 0.64, 0.19] };

export const TATA_LETAK_LIVERY: Readonly<Record<string, TataLivery>> = Object.freeze({
  van: { kaca: [0.705, 0.17, 0.905, 0.43], liv: [0.03, 0.05, 0.64, 0.7], plat: [0.79, 0.79, 0.2] },
  jip: { kaca: [0.395, 0.1, 0.555, 0.31], liv: [0.39, 0.33, 0.64, 0.62], plat: [0.53, 0.66, 0.2] },
  sport: { kaca: [0.33, 0.11, 0.56, 0.42], liv: [0.36, 0.45, 0.8, 0.78], plat: [0.58, 0.66, 0.2] },
  angkot: { kaca: [0.64, 0.19, 0.85, 0.44], liv: [0.1, 0.48, 0.6, 0.65], plat: [0.7, 0.7, 0.2] },
  pikap: PIKAP,
  koperasi: { ...PIKAP, kaca: [0.71, 0.25, 0.875, 0.475], liv: [0.02, 0.52, 0.61, 0.7], plat: [0.8, 0.7, 0.19] },
  mpv: { kaca: [0.475, 0.09, 0.64, 0.35], liv: [0.18, 0.43, 0.76, 0.72], plat: [0.56, 0.66, 0.2] },
  sedan: { kaca: [0.465, 0.17, 0.625, 0.41], liv: [0.15, 0.47, 0.86, 0.68], plat: [0.56, 0.64, 0.2] },
  listrik: { kaca: [0.36, 0.08, 0.59, 0.35], liv: [0.3, 0.45, 0.75, 0.73], plat: [0.5, 0.66, 0.22] },
  engkel: { kaca: [0.75, 0.26, 0.895, 0.48], liv: [0.02, 0.07, 0.68, 0.58], plat: [0.83, 0.62, 0.17] },
  ambulans: { kaca: [0.66, 0.18, 0.84, 0.44], liv: [0.03, 0.12, 0.54, 0.5], plat: [0.7, 0.72, 0.2] },
  klasik: { kaca: [0.44, 0.07, 0.61, 0.33], liv: [0.16, 0.45, 0.8, 0.67], plat: [0.56, 0.64, 0.2] },
});

/** The window's corners, as a share of its shorter side. */
export const SUDUT_KACA = 0.18;
