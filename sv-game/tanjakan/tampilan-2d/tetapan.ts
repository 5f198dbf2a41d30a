// What the whole view shares: its scale, its quality presets and the teams' colours.
import { WARNA_TIM } from '../../shared/tanjakan/tabel-25d';

/** Road heights are stretched so much on screen; heights above the road are not. */
export const SKALA_TINGGI_2D = 1.35;
/** Where the host stands, in fractions of the canvas. The frame moves the road line. */
export const FOKUS_X_2D = 0.5;
export const GARIS_JALAN_AWAL = 0.67;

export interface Kualitas2d {
  /** Speed lines. */
  garis: number;
  /** Clouds a layer. */
  awan: number;
  /** Densities of the roadside's spectators and of its rows of props. */
  penonton: number;
  tepi: number;
  /** The details that a slow device does without. */
  rinci: boolean;
}

/** The resolution of each is the canvas kit's. */
export const KUALITAS_2D: Readonly<Record<'rendah' | 'sedang' | 'tinggi', Readonly<Kualitas2d>>> = Object.freeze({
  rendah: { garis: 0, awan: 2, penonton: 4, tepi: 0.6, rinci: false },
  sedang: { garis: 10, awan: 4, penonton: 8, tepi: 0.85, rinci: true },
  tinggi: { garis: 18, awan: 6, penonton: 14, tepi: 1, rinci: true },
});

export const WARNA_TIM_2D = WARNA_TIM;

export const GELAP_TIM_2D = { maju: WARNA_TIM.majuGelap, mundur: WARNA_TIM.mundurGelap } as const;

/** In the stand and on the banners `mundur` is purple. */
export const WARNA_SISI = {
  maju: { isi: WARNA_TIM.maju, gelap: WARNA_TIM.majuGelap },
  mundur: { isi: '#8E44C9', gelap: '#4A1D6E' },
} as const;
