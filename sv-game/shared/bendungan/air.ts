import { type PapanGift, tingkatTerdekat } from '../aturan/papan-gift';
import { hitungMeterKoin } from '../aturan/penonton';
import { ambilMilik, saringReal } from '../bersih/saring';
import { AKSI_BENDUNGAN, TANGGA_KIND_BENDUNGAN } from './aksi';

type AturanAir = { readonly airKoin?: number } | null | undefined;

/** Metres of water of one action that was paid with so many coins; without coins, at the kind's own price. */
export function airAksiBendungan(aturan: AturanAir, kind: string, koin?: unknown): number {
  const aksi = ambilMilik(AKSI_BENDUNGAN, kind);
  if (!aksi) return 0;
  const { air, koin: harga } = aksi;
  if (!harga) return air;
  const dibayar = saringReal(koin, 0, Number.POSITIVE_INFINITY, 0) || harga;
  return Math.sign(air) * hitungMeterKoin(aturan?.airKoin, dibayar, (n) => (Math.abs(air) * n) / harga);
}

/** Metres of water that so many coins move either way: the board's prices say by which action, and each has its own rate. */
export const airKoinBendungan = (setelan: { aturan: AturanAir; papan: PapanGift }, koin: number): number =>
  Math.abs(
    airAksiBendungan(setelan.aturan, TANGGA_KIND_BENDUNGAN.maju[tingkatTerdekat(koin, setelan.papan) - 1], koin),
  );

const angka = new Intl.NumberFormat('id-ID', { maximumFractionDigits: 1 });

/** 11 × 0.015 comes out just below 0.165, and is still a half that goes up. */
const bulatNaik = (nilai: number) => Math.round(nilai + 1e-9);

/** Such as "+55 cm" and "−1,2 m". */
export function teksAirBendungan(meter: number): string {
  const besar = Math.abs(meter);
  const teks = besar < 1 ? `${bulatNaik(besar * 100)} cm` : `${angka.format(bulatNaik(besar * 10) / 10)} m`;
  return `${meter < 0 ? '−' : '+'}${teks}`;
}

/** What n actions do to the water, such as "−55 cm air"; empty for an unknown kind. */
export const efekAksiBendungan = (kind: string, n = 1, aturan: AturanAir = null, koin: unknown = 0): string =>
  ambilMilik(AKSI_BENDUNGAN, kind) ? `${teksAirBendungan(airAksiBendungan(aturan, kind, koin) * n)} air` : '';
