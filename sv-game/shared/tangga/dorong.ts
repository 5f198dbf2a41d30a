import { fmtMenitDetik } from '../angka';
import { hitungMeterKoin } from '../aturan/penonton';
import { bulatkan, jepit, saringReal } from '../bersih/saring';
import { buatKurvaDur } from '../kurva';
import { tanggaDariKoin } from './aksi';

// From coins to steps and from steps to seconds, for both versions.

/** Steps a second that no push exceeds, unless the streamer's rules say otherwise. */
export const LAJU_MAKS_M = 100;
/** The most coins of one push, and the most pushes of one action. */
export const KOIN_MAKS_M = 1_000_000;

const TITIK_DUR = [
  [10, 5],
  [140, 8],
  [500, 12],
  [2000, 20],
] as const;

/** Seconds over which a push of so many steps flows. */
export const durDorong = buatKurvaDur(TITIK_DUR, { lajuBawaan: LAJU_MAKS_M, ekorSebanding: true, batasSemua: true });

function koinSah(nilai: unknown, desimal: number, terkecil: number): number {
  const koin = typeof nilai === 'boolean' ? 0 : saringReal(nilai, 0, KOIN_MAKS_M, 0);
  return koin > 0 ? jepit(bulatkan(koin, desimal), terkecil, KOIN_MAKS_M) : 0;
}

/** Whole coins from 1 up, or 0 when the value names none. */
export const koinSahM = (nilai: unknown): number => koinSah(nilai, 0, 1);
/** As `koinSahM` with two decimals: a donation may be worth part of a coin. */
export const koinGiftSahM = (nilai: unknown): number => koinSah(nilai, 2, 0.01);

type AturanKoin = { readonly tanggaKoin?: number } | null | undefined;

/** Steps of so many coins: at the streamer's own rate, or by the curve when that is 0. */
export const tanggaDariKoinAturan = (aturan: AturanKoin, koin: unknown): number =>
  hitungMeterKoin(aturan?.tanggaKoin, koin, tanggaDariKoin);

/** Whole steps of one melayang push, as the core moves them and the guide promises them. */
export const tanggaGiftM = (aturan: AturanKoin, koin: number): number =>
  Math.max(1, Math.round(tanggaDariKoinAturan(aturan, koin)));

/** Seconds of the push that the coins buy. */
export const lamaGiftM = (koin: unknown, lajuMaks = LAJU_MAKS_M, aturan: AturanKoin = null): number =>
  durDorong(tanggaDariKoinAturan(aturan, koinSahM(koin) || 1), lajuMaks);

/** "m:ss" or "h:mm:ss". A countdown takes the mode "atas", so that it shows 0:00 only at its end. */
export function fmtJam(detik: number, mode: 'dekat' | 'atas' = 'dekat'): string {
  const t = Math.max(0, detik) || 0;
  const bulat = mode === 'atas' ? Math.ceil(t - 1e-9) : Math.round(t);
  const jam = Math.floor(bulat / 3600);
  const sisa = fmtMenitDetik(bulat % 3600);
  return jam > 0 ? `${jam}:${sisa.padStart(5, '0')}` : sisa;
}

export const teksKuasaiM = (detik: number): string => `MENGUASAI ${fmtJam(detik)}`;
