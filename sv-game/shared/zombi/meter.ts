import { hitungMeterKoin } from '../aturan/penonton';
import { ambilMilik } from '../bersih/saring';
import { AKSI_ZOMBI, type AksiZombi, KOIN_TINGKAT_ZOMBI } from './aksi';

const METER_PER_KOIN = [3, 3.2, 3.5, 3.6, 3.8, 4, 4.1, 4.2, 4.25, 4.3];

/** Per tier the seconds that set the speed of its push. */
const LAMA_DORONG_ZOMBI: readonly number[] = [3, 3.2, 3.5, 3.8, 4, 5, 6, 7, 8, 10];

/** Index (0 to 9) of the highest tier whose price the coins reach. */
const tingkatKoinZombi = (koin: number): number =>
  Math.max(
    0,
    KOIN_TINGKAT_ZOMBI.findLastIndex((harga) => koin >= harga),
  );

export const meterKoinZombi = (koin: number): number => Math.max(0, koin || 0) * METER_PER_KOIN[tingkatKoinZombi(koin)];

export const lamaDorongZombi = (koin: number): number => LAMA_DORONG_ZOMBI[tingkatKoinZombi(koin)];

/**
 * Coins as units of the tier prices, the largest first; `tingkat` counts from 1. What is left below the lowest price is
 * one more unit of that tier, worth just so many coins.
 */
export function pecahKoinZombi(
  koin: unknown,
  harga: readonly number[] = KOIN_TINGKAT_ZOMBI,
): { tingkat: number; koin: number; n: number }[] {
  let sisa = Math.max(1, Math.trunc(Number(koin)) || 1);
  const bagian: ReturnType<typeof pecahKoinZombi> = [];
  for (let i = harga.length - 1; i >= 0; i--) {
    const n = Math.floor(sisa / harga[i]);
    if (n > 0) bagian.push({ tingkat: i + 1, koin: harga[i], n });
    sisa -= n * harga[i];
  }
  if (sisa > 0) bagian.push({ tingkat: 1, koin: sisa, n: 1 });
  return bagian;
}

type AturanMeter = { readonly mKoin?: number; readonly koinTingkat?: readonly number[] } | null | undefined;

/** Metres of a gift: by the streamer's rate, else those of the game's own tiers, over which its coins are split. */
export const meterGiftZombi = (aturan: AturanMeter, koin: number): number =>
  hitungMeterKoin(aturan?.mKoin, koin, (utuh) =>
    pecahKoinZombi(utuh).reduce((meter, { n, koin: harga }) => meter + n * meterKoinZombi(harga), 0),
  );

/** What an action costs on the streamer's board. */
export const hargaAksiZombi = (aturan: AturanMeter, { khusus, koin, tingkat }: AksiZombi): number =>
  khusus ? koin : (aturan?.koinTingkat?.[tingkat - 1] ?? koin);

/** Metres of one unit of a kind. The streamer's rate holds for the paid kinds only. */
export function meterAksiZombi(aturan: AturanMeter, aksi: AksiZombi | null | undefined): number {
  if (!aksi) return meterKoinZombi(0);
  return aksi.khusus ? meterKoinZombi(aksi.koin) : meterGiftZombi(aturan, hargaAksiZombi(aturan, aksi));
}

/** What n units do, such as "maju 1.631,8 m"; empty for an unknown kind. */
export function teksAksiZombi(kind: string, n = 1, aturan?: AturanMeter): string {
  const aksi = ambilMilik(AKSI_ZOMBI, kind);
  if (!aksi) return '';
  const meter = Math.round(meterAksiZombi(aturan, aksi) * n * 10) / 10;
  return `${aksi.golongan} ${meter.toLocaleString('id-ID')} m`;
}
