export { SINTESIS_CUE } from '../../../shared/tanjakan/sintesis-25d';

/** The buses with a level of their own, and `utama` for the cues of any other group. */
export const BUS_MIKSER = ['mesin', 'benturan', 'splash', 'adu', 'akhir', 'musik', 'utama'] as const;
export type BusMikser = (typeof BUS_MIKSER)[number];

export const MAKS_SUARA_SERENTAK = 6;
export const MAKS_CUE_SAMA = 2;
/** A recording longer than this never sounds twice at once, s. */
export const DURASI_CUE_PANJANG = 1.5;
/** How long a synthesized stand-in counts as a voice, s. */
export const LAMA_SINTESIS = 0.6;
/** Left alone, the synthesizer peaks twice as high as the recordings beside it. */
export const GAIN_SINTESIS = 0.5;
export const BIRAMA_MUSIK = (60 / 124) * 4;

/** Least seconds between two starts of a cue. */
export const JEDA_CUE_BIASA = 0.1;
// biome-ignore format: a line a kind
export const JEDA_CUE: Readonly<Record<string, number>> = {
  tnOjol: 0.06, tnPikap: 0.08, tnTelolet: 0.3, tnTanki: 0.3, tnPesawat: 0.6, tnAngkot: 0.08, tnPeluit: 0.5,
  tnWus: 0.12, tnWus2: 0.3, tnSplashBesar: 0.4, tnSplashTurun: 0.4, tnPop: 0.05, tnTik: 0.05, tnTok: 0.05,
  tnSawit: 0.25, tnEkskavator: 0.35, tnHoreg: 0.4, tnBanjir: 0.8, tnSeruduk: 0.4,
  tnTembok: 0.55, tnRetak: 0.5, tnJebol: 1.5,
  tnGlug: 0.25, tnTerus: 1.5, tnMundurTerus: 1.5, tnSorak: 2.5,
  tnDetak: 0.2, tnBeruntun: 1.5, tnSalip: 5, tnPiala: 0.8, tnMenang: 2, tnKalah: 2, tnJuara: 4, tnFinis: 4,
};

/** Heard even when all voices are taken. */
// biome-ignore format: a list of names
export const CUE_LEWAT_BATAS: ReadonlySet<string> = new Set([
  'tnDetak', 'tnMenang', 'tnKalah', 'tnJuara', 'tnPiala', 'tnRetak', 'tnJebol', 'tnFinis',
  'tnSplashBesar', 'tnSplashTurun', 'tnWus', 'tnPeluit',
]);
