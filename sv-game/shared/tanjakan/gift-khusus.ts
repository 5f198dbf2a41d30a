import { cleanGift, type GiftSel, samaGift } from '../aturan/papan-gift';
import { keRekam, saringBool, saringReal } from '../bersih/saring';
import type { Tim } from '../tim';

/** A tier above the board: the coins that reach it, and a gift of each team that always does. */
export interface GiftKhusus {
  on: boolean;
  koin: number;
  maju: GiftSel | null;
  mundur: GiftSel | null;
}

/** The action that each team's WIN gift becomes. */
export const AKSI_WIN_GIFT = { maju: 'winTambah', mundur: 'winKurang' } as const satisfies Record<Tim, string>;

const GIFT_MENANG_BAWAAN: Readonly<GiftKhusus> = Object.freeze({
  on: true,
  koin: 1299,
  maju: null,
  mundur: null,
});
const GIFT_WILAYAH_BAWAAN: Readonly<GiftKhusus> = Object.freeze({
  on: true,
  koin: 2999,
  maju: null,
  mundur: null,
});

/** Coins out of the range take the default; they are not clamped. */
const pembersih =
  (bawaan: Readonly<GiftKhusus>, maks: number) =>
  (masuk: unknown): GiftKhusus => {
    const rekam = keRekam(masuk);
    const koin = Math.round(saringReal(rekam.koin, Number.NEGATIVE_INFINITY, Number.POSITIVE_INFINITY, 0));
    const maju = cleanGift(rekam.maju);
    const mundur = cleanGift(rekam.mundur);
    return {
      on: saringBool(rekam.on, bawaan.on),
      koin: koin >= 1 && koin <= maks ? koin : bawaan.koin,
      maju,
      mundur: samaGift(maju, mundur) ? null : mundur,
    };
  };

/** The most coins that each tier can be set to. */
export const KOIN_GIFT_KHUSUS_MAKS = { winGift: 99_999, wilayahGift: 999_999 };

export const bersihkanGiftMenang = pembersih(GIFT_MENANG_BAWAAN, KOIN_GIFT_KHUSUS_MAKS.winGift);
export const bersihkanGiftWilayah = pembersih(GIFT_WILAYAH_BAWAAN, KOIN_GIFT_KHUSUS_MAKS.wilayahGift);
