import type { KotakPecahan } from '../../kuas/manifes';

/** The size of a painted front, px. */
export const KATALOG_TOKO: Readonly<Record<string, { w: number; h: number }>> = {
  minimarketBiru: { w: 190, h: 120 },
  minimarketMerah: { w: 190, h: 120 },
  spbu: { w: 250, h: 130 },
  warung: { w: 140, h: 100 },
  bengkel: { w: 170, h: 105 },
  konter: { w: 130, h: 100 },
  rumah: { w: 150, h: 105 },
  masjid: { w: 380, h: 190 },
};

/** Where a shop's picture is left blank for its sign. */
export const KOTAK_PAPAN_TOKO: Readonly<Record<string, KotakPecahan | undefined>> = {
  minimarket: [0.09, 0.03, 0.81, 0.19],
  spbu: [0.32, 0.02, 0.28, 0.12],
  konter: [0.2, 0.02, 0.61, 0.2],
  bengkel: [0.8, 0.29, 0.19, 0.17],
};

export const kunciGambarToko = (jenis: string): string =>
  jenis === 'minimarketBiru' || jenis === 'minimarketMerah' ? 'minimarket' : jenis;
