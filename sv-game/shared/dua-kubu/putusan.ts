import { angkaKetat, jepitKoinGift } from '../angka';
import { hitungMeterKoin } from '../aturan/penonton';
import { kurvaPatah } from '../kurva';
import { detikTahan, durTingkatDuaKubu, koinTingkatDuaKubu, tingkatDuaKubu } from './papan';
import { JUMLAH_TINGKAT_DUAKUBU, KOIN_AKSI_MAKS, PER_KOIN_ATAS, TINGKAT_SPLASH, TITIK_KOIN } from './tetapan';

export type Gratis = '' | 'follow' | 'share';

export interface GiftDuaKubu {
  koin?: unknown;
  /** Wins over the tier that the coins reach. */
  tingkat?: unknown;
  /** A push that cost nothing. */
  gratis?: Gratis;
}

export interface PutusanGiftDuaKubu {
  tingkat: number;
  /** The coins that count for the sender. */
  koin: number;
  /** Metres of one unit of the gift. */
  meterSatu: number;
  /** Seconds for which it pushes, and for which it holds the other camp. */
  dur: number;
  tahan: number;
  splash: boolean;
  gratis: Gratis;
}

const kurvaMeter = kurvaPatah(TITIK_KOIN, PER_KOIN_ATAS);

/** Metres of a gift by its coins, the same in the classic races and in the two-camp mode. */
export const meterDariKoin = (koin: unknown): number => kurvaMeter(jepitKoinGift(koin));

export const meterKoinDuaKubu = (koin: unknown, mKoin: unknown = 0): number =>
  hitungMeterKoin(mKoin, koin, meterDariKoin);

export const meterTingkatDuaKubu = (tingkat: unknown, papan?: unknown, mKoin: unknown = 0): number =>
  meterKoinDuaKubu(koinTingkatDuaKubu(tingkat, papan), mKoin);

const tingkatSah = (nilai: unknown): number | null => {
  const tingkat = angkaKetat(nilai);
  return Number.isInteger(tingkat) && tingkat >= 1 && tingkat <= JUMLAH_TINGKAT_DUAKUBU ? tingkat : null;
};

/** What one gift does: how far and how long it pushes its camp, and how long it holds the other one. */
export function putuskanGiftDuaKubu(gift: GiftDuaKubu, papan?: unknown, mKoin: unknown = 0): PutusanGiftDuaKubu {
  const koin = Math.min(KOIN_AKSI_MAKS, jepitKoinGift(gift.koin));
  const tingkatKoin = tingkatDuaKubu(koin, papan);
  const tingkat = tingkatSah(gift.tingkat) ?? tingkatKoin;
  const dur = durTingkatDuaKubu(tingkat, papan);
  const meterTingkat = meterTingkatDuaKubu(tingkat, papan, mKoin);
  if (gift.gratis === 'follow' || gift.gratis === 'share') {
    const harga = koinTingkatDuaKubu(tingkat, papan);
    return { tingkat, koin: harga, meterSatu: meterTingkat, dur, tahan: 0, splash: false, gratis: gift.gratis };
  }
  return {
    tingkat,
    koin,
    meterSatu: tingkat === tingkatKoin ? meterKoinDuaKubu(koin, mKoin) : meterTingkat,
    dur,
    tahan: detikTahan(tingkat, papan),
    splash: tingkat >= TINGKAT_SPLASH,
    gratis: '',
  };
}
