import { angkaKetat } from '../angka';
import { cleanPapan, giftUtama, koinSah, type PapanGift, TANGGA_BAWAAN, tingkatTerdekat } from '../aturan/papan-gift';
import { bentuk, bulat, type IsiTabel, type Medan, pecahan } from '../bersih/bentuk';
import { bulatkan, jepit, keRekam, saringReal } from '../bersih/saring';
import { JUMLAH_TINGKAT_DUAKUBU, RENTANG_DUR, RENTANG_TAHAN, type Rentang } from './tetapan';

/** What the tiers do: their least coins, the seconds they push, and the seconds they hold the other camp. */
export interface TingkatDuaKubu {
  koin: number[];
  dur: number[];
  tahan: number[];
}

export type PapanDuaKubu = TingkatDuaKubu & PapanGift;

const DUR_BAWAAN = [1, 2, 3, 4, 5.5, 8, 10, 12, 14, 16];
const TAHAN_BAWAAN = [0, 0, 0, 0, 2, 3, 4, 5, 6, 8];

/** One value a tier; an unusable one takes its tier's default. */
const detikTingkat =
  (bawaan: readonly number[], [min, maks]: Rentang): Medan<number[]> =>
  (masuk) => {
    const daftar = Array.isArray(masuk) && masuk.length === bawaan.length ? masuk : bawaan;
    return bawaan.map((baku, i) => {
      const n = angkaKetat(daftar[i]);
      return Number.isFinite(n) ? bulatkan(jepit(n, min, maks), 1) : baku;
    });
  };

const WAKTU = bentuk({
  dur: detikTingkat(DUR_BAWAAN, RENTANG_DUR),
  tahan: detikTingkat(TAHAN_BAWAAN, RENTANG_TAHAN),
});

/** A bare list is taken as the tier prices. */
export function cleanPapanDuaKubu(masuk?: unknown): PapanDuaKubu {
  const { koin, gift } = cleanPapan(masuk);
  return { koin, ...WAKTU.bersihkan(masuk), gift };
}

export function cleanTingkatDuaKubu(masuk?: unknown): TingkatDuaKubu {
  const { koin, dur, tahan } = cleanPapanDuaKubu(masuk);
  return { koin, dur, tahan };
}

/** Lowest and highest value of each number field of the rules. */
export const RENTANG_ATURAN_DUAKUBU: Readonly<
  Record<'durasi' | 'likeMeter' | 'jedaHasil' | 'hitungAkhir' | 'mKoin', Rentang>
> = { durasi: [60, 600], likeMeter: [1, 20], jedaHasil: [3, 30], hitungAkhir: [0, 20], mKoin: [0, 100] };

const rentang = (medan: keyof typeof RENTANG_ATURAN_DUAKUBU) => {
  const [min, maks] = RENTANG_ATURAN_DUAKUBU[medan];
  return { min, maks };
};

const MEDAN_ANGKA = {
  /** Seconds of a race. */
  durasi: bulat(200, rentang('durasi')),
  /** Metres of a like. */
  likeMeter: bulat(1, rentang('likeMeter')),
  /** Seconds for which the result card stays. */
  jedaHasil: bulat(9, rentang('jedaHasil')),
  /** Seconds of the final countdown; 0 has none. */
  hitungAkhir: bulat(10, rentang('hitungAkhir')),
  /** Metres per coin; 0 uses the coin curve. */
  mKoin: pecahan(0, { ...rentang('mKoin'), desimal: 3 }),
};
const ANGKA = bentuk(MEDAN_ANGKA);

export type AngkaDuaKubu = IsiTabel<typeof MEDAN_ANGKA>;
export type AturanDuaKubu = AngkaDuaKubu & { tangga: PapanDuaKubu };

export const cleanAngkaDuaKubu = ANGKA.bersihkan;

export const cleanAturanDuaKubu = (masuk?: unknown): AturanDuaKubu => ({
  ...cleanAngkaDuaKubu(masuk),
  tangga: cleanPapanDuaKubu(keRekam(masuk).tangga),
});
export const aturanDuaKubuBawaan = () => cleanAturanDuaKubu();

/** A tier's index in the board's lists. */
const indeks = (tingkat: unknown) => Math.floor(saringReal(tingkat, 1, JUMLAH_TINGKAT_DUAKUBU, 1)) - 1;

const hargaTingkat = (papan: unknown): readonly number[] =>
  koinSah(Array.isArray(papan) ? papan : keRekam(papan).koin) ?? TANGGA_BAWAAN;

/** What the board says of a tier, without cleaning the rest of it; this runs at every gift. */
function detikPapan(papan: unknown, medan: 'dur' | 'tahan', bawaan: readonly number[], tingkat: unknown): number {
  const daftar = keRekam(papan)[medan];
  const isi = Array.isArray(daftar) && daftar.length === bawaan.length ? daftar : bawaan;
  return angkaKetat(isi[indeks(tingkat)]) || 0;
}

export const tingkatDuaKubu = (koin: unknown, papan?: unknown): number => tingkatTerdekat(koin, papan);

export const koinTingkatDuaKubu = (tingkat: unknown, papan?: unknown): number => hargaTingkat(papan)[indeks(tingkat)];

/** Seconds for which a gift of the tier pushes. */
export const durTingkatDuaKubu = (tingkat: unknown, papan?: unknown): number =>
  detikPapan(papan, 'dur', DUR_BAWAAN, tingkat) || DUR_BAWAAN[indeks(tingkat)];

/** Seconds for which a gift of the tier holds the other camp. */
export const detikTahan = (tingkat: unknown, papan?: unknown): number =>
  Math.max(0, detikPapan(papan, 'tahan', TAHAN_BAWAAN, tingkat));

/** A camp's first gift on the board, which viewers send to join it. */
export const giftUtamaDuaKubu = giftUtama;
