import type { KindSplash, PotongSplash } from './daftar';

// How the pictures are laid out. Both the page and the programs that paint them go by these figures.

/** Stage units for a pixel of each sheet. */
export const SKALA_LEMBAR_PACU3 = {
  jalur: 0.4444,
  momen: 0.6667,
  hias: 0.6667,
  ui: 0.6667,
  aksi: 0.5556,
  stiker: 0.7143,
  splash: 0.6667,
} as const;

/** A layer's lower edge is drawn at the stage's `tampilY`, and it scrolls at `paralaks` times the host's lane. */
export const TATA_DUNIA_PACU3 = {
  bukit: { garisDasar: 183, paralaks: 0.08, tampilY: 376, ulang: 1440 },
  tebing: { garisDasar: 147, paralaks: 1.35, tampilY: 1298, ulang: 1633 },
  tepian: { garisDasar: 190, paralaks: 0.35, tampilY: 446, periode: 1940 },
  /** In the picture's pixels. The sign is its middle, width and height; a lamp its middle and radius. */
  gapura: {
    skalaTampil: 0.762,
    kakiDepan: [602.5, 807],
    kakiBelakang: [158.5, 492],
    papan: [359.5, 373.5, 245, 98],
    papanMiring: 0.6213,
    lampu: [
      [193.8, 233.5, 25.4],
      [536.8, 449.5, 34.3],
    ],
  },
  hias: { penandaMiring: 0.294 },
} as const;

export const POTONG_SPLASH_PACU3: Readonly<Record<KindSplash, PotongSplash>> = {
  maju4: { sudut: 'kiri-bawah', kotakIsi: [36.1, 174.2, 683.9, 683.9], tepiPotong: ['bawah'], tampil: 400 },
  maju5: { sudut: 'kiri-bawah', kotakIsi: [36, 41.5, 684, 684], tepiPotong: ['bawah'], tampil: 480 },
  mundur4: { sudut: 'kanan-bawah', kotakIsi: [70.2, 36.4, 684.2, 684.2], tepiPotong: ['kanan', 'bawah'], tampil: 400 },
  mundur5: { sudut: 'kanan-bawah', kotakIsi: [36.2, 172.3, 683.8, 683.8], tepiPotong: [], tampil: 480 },
};
