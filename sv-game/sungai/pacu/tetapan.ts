import type { SisiPacu } from '../../shared/pacu';

// Metres. x runs across the river, y up from the water; the race goes towards -z. A boat that has come p metres has its
// bow at z = -p.
export const LEBAR_SUNGAI_PACU = 17;
export const PANJANG_PERAHU_PACU = 30;
export const JARAK_LAJUR_PACU = 3;
export const TINGGI_APUNG_PACU = 0.45;
/** A gate over the river: its poles' distance from the middle, and the height of its banner. */
export const LETAK_GAPURA_PACU = { tiang: 18, spanduk: 17 };

export const KUNCI_WIN_PACU = 'sv.pacu.win';
export const LAMA_INTRO_PACU = 4;
/** The checkpoints, as parts of the course. */
export const POS_PACU = [0.25, 0.5, 0.75];

export type SisiHud = 'kiri' | 'kanan';
export const SISI_HUD: Readonly<Record<SisiPacu, SisiHud>> = { kawan: 'kiri', lawan: 'kanan' };

export interface WarnaPerahuPacu {
  dasar: string;
  motif: string;
  aksen: string;
  baju: number;
  ikat: number;
  bilah: number;
}

export const WARNA_PERAHU_KAWAN: WarnaPerahuPacu = {
  dasar: '#7a1d14',
  motif: '#ffcf33',
  aksen: '#ff7a1a',
  baju: 0xff8a1f,
  ikat: 0xd7261e,
  bilah: 0xffc23a,
};
export const WARNA_PERAHU_LAWAN: WarnaPerahuPacu = {
  dasar: '#123a6e',
  motif: '#ffffff',
  aksen: '#2f8cff',
  baju: 0x2f8cff,
  ikat: 0xffffff,
  bilah: 0x9fd8ff,
};

/** Deep enough to stand against the golden sky. */
export const WARNA_KEMBANG_API_PACU: Readonly<Record<SisiPacu, readonly string[]>> = {
  kawan: ['#ff4a00', '#e8174a', '#b81ed6'],
  lawan: ['#0a64ff', '#00b4d8', '#6a35f0'],
};

export const WARNA_PESTA_PACU: Readonly<Record<SisiPacu, readonly string[]>> = {
  kawan: ['#ff7a1a', '#ffd23f', '#ffffff'],
  lawan: ['#2f8cff', '#9ff0ff', '#ffffff'],
};
