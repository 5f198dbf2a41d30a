import { PORSI_KELUAR_SPLASH } from '../tetapan';
import type { KartuSplash } from '../tipe-visual';

/** A card's size by its tier. */
export const SKALA_TIER: Readonly<Record<number, number>> = { 1: 0.42, 2: 0.6, 3: 0.8, 4: 1 };

interface EfekTierSplash {
  /** The white shine after the throw, and its seconds. */
  kilau: number;
  lamaKilau: number;
  guncangLempar: number;
  guncangMasuk: number;
  kilatMasuk: number;
  bintang: number;
}

export const EFEK_TIER_SPLASH: Readonly<Record<number, Readonly<EfekTierSplash>>> = {
  1: { kilau: 0.55, lamaKilau: 0.09, guncangLempar: 0, guncangMasuk: 0, kilatMasuk: 0, bintang: 6 },
  2: { kilau: 0.7, lamaKilau: 0.11, guncangLempar: 0, guncangMasuk: 0, kilatMasuk: 0, bintang: 10 },
  3: { kilau: 0.62, lamaKilau: 0.13, guncangLempar: 0.25, guncangMasuk: 0.5, kilatMasuk: 0.3, bintang: 16 },
  4: { kilau: 0.72, lamaKilau: 0.16, guncangLempar: 0.4, guncangMasuk: 1.1, kilatMasuk: 0.6, bintang: 24 },
};

/** The share of its entry after which a card lands: its ring goes out and its plate begins to grow. */
export const PORSI_HANTAM = 0.55;

/** From so many running flows on, the cards hold back. */
export const ARUS_PADAT = 100;

/** The age at which a card begins to leave. */
export const mulaiKeluar = ({ dur }: KartuSplash): number => (1 - PORSI_KELUAR_SPLASH) * dur;

/** It lives and has not begun to leave. */
export const masihTinggal = (kartu: KartuSplash): boolean => kartu.hidup && kartu.t < mulaiKeluar(kartu);
