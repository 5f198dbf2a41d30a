import { jepitKoinGift } from '../angka';
import { ambilMilik, saringReal, tabelKunci } from '../bersih/saring';
import { meterDariKoin, TITIK_KOIN } from '../dua-kubu';
import { DAFTAR_TIM, type Tim } from '../tim';

// The twelve actions of a race. What they are worth is the same in every race; a game only dresses them.

export type TierLomba = 1 | 2 | 3 | 4 | 5;
export type KindTingkat = `${Tim}${TierLomba}`;
export type KindLike = 'likeMaju' | 'likeMundur';
export type KindLomba = KindTingkat | KindLike;

/** What an action does to the race. */
export interface NilaiAksi {
  golongan: Tim;
  /** 0 for the like pushes. */
  tingkat: TierLomba | 0;
  koin: number;
  meter: number;
  /** A like push. */
  khusus?: true;
}

/** What a game calls an action. */
export interface RupaAksi {
  label: string;
  /** For narrow places. */
  pendek: string;
  desk: string;
  glyph: string;
  aksen: string | null;
}

export interface AksiLomba extends NilaiAksi, RupaAksi {
  efek: string;
}
/** Has no inherited keys; an unknown kind finds nothing. */
export type KatalogLomba = Readonly<Record<string, AksiLomba>>;

export const TIER_LOMBA: readonly TierLomba[] = [1, 2, 3, 4, 5];
/** The coin price of each tier. */
export const KOIN_TINGKAT: readonly number[] = TITIK_KOIN.map(([koin]) => koin);

/** A team's kinds; the index is the tier less one. */
export const KIND_TINGKAT: Readonly<Record<Tim, readonly KindTingkat[]>> = {
  maju: ['maju1', 'maju2', 'maju3', 'maju4', 'maju5'],
  mundur: ['mundur1', 'mundur2', 'mundur3', 'mundur4', 'mundur5'],
};
export const LIKE: Readonly<Record<Tim, KindLike>> = { maju: 'likeMaju', mundur: 'likeMundur' };

const nilaiTingkat = (golongan: Tim) =>
  TIER_LOMBA.map((tingkat, i): [KindLomba, NilaiAksi] => {
    const koin = KOIN_TINGKAT[i];
    return [KIND_TINGKAT[golongan][i], { golongan, tingkat, koin, meter: meterDariKoin(koin) }];
  });

export const NILAI_AKSI: Readonly<Record<string, NilaiAksi>> = tabelKunci<NilaiAksi>({
  ...Object.fromEntries(DAFTAR_TIM.flatMap(nilaiTingkat)),
  likeMaju: { golongan: 'maju', tingkat: 0, koin: 0, meter: 1, khusus: true },
  likeMundur: { golongan: 'mundur', tingkat: 0, koin: 0, meter: 1, khusus: true },
});

export const adalahKindLomba = (kind: unknown): kind is KindLomba => ambilMilik(NILAI_AKSI, kind) !== undefined;

export function tierDariKoin(koin: unknown): TierLomba {
  const utuh = jepitKoinGift(koin);
  return TIER_LOMBA.findLast((_, i) => KOIN_TINGKAT[i] <= utuh) ?? 1;
}

/** The tier kind that the coins buy for a team. */
export const kindGift = (koin: unknown, tim: string): KindTingkat =>
  KIND_TINGKAT[tim === 'mundur' ? 'mundur' : 'maju'][tierDariKoin(koin) - 1];

/** How often an action runs: whole, and at least once. */
export const jumlahAksi = (n: unknown): number => Math.floor(saringReal(n, 1, Number.MAX_SAFE_INTEGER, 1));

/** The size of a distance, whatever its sign; what is no number has none. */
export const besarMeter = (meter: unknown): number =>
  Math.abs(saringReal(meter, -Number.MAX_VALUE, Number.MAX_VALUE, 0));

const SATU_DESIMAL = new Intl.NumberFormat('id-ID', { maximumFractionDigits: 1 });
const BULAT = new Intl.NumberFormat('id-ID', { maximumFractionDigits: 0 });

/** Metres without sign or unit: one decimal below 10. */
export function fmtMeter(meter: unknown): string {
  const besar = besarMeter(meter);
  return besar < 10 ? SATU_DESIMAL.format(Math.round(besar * 10) / 10) : BULAT.format(Math.round(besar));
}

/** "+120 m": the team gives the sign, not the number. */
export const teksMeter = (tim: string, meter: unknown): string => `${tim === 'maju' ? '+' : '−'}${fmtMeter(meter)} m`;

/** True when a gift rule pays what the gift's own coins are worth: it runs its action once, and at the coins' tier. */
export function ikutKoin(kind: unknown, n: unknown, koin: unknown): boolean {
  const aksi = ambilMilik(NILAI_AKSI, kind);
  if (!aksi || aksi.khusus) return false;
  return jumlahAksi(n) === 1 && saringReal(koin, 0, 1, 0) > 0 && tierDariKoin(koin) === aksi.tingkat;
}

/** The metres of one gift under a rule. */
export function meterKolom(kind: unknown, n: unknown = 1, koin: unknown = 0): number {
  if (ikutKoin(kind, n, koin)) return meterDariKoin(koin);
  return (ambilMilik(NILAI_AKSI, kind)?.meter ?? 0) * jumlahAksi(n);
}

type BarisKatalog = readonly [label: string, pendek: string, glyph: string, aksen: string | null, desk: string];

/** A game's catalogue out of its names and pictures. */
export function katalogLomba(tabel: Readonly<Record<KindLomba, BarisKatalog>>): KatalogLomba {
  const entri = Object.entries(tabel).map(([kind, [label, pendek, glyph, aksen, desk]]): [string, AksiLomba] => {
    const nilai = NILAI_AKSI[kind];
    const efek = teksMeter(nilai.golongan, nilai.meter) + (nilai.khusus ? ' per dorongan like' : '');
    return [kind, { label, pendek, ...nilai, efek, desk, glyph, aksen }];
  });
  return tabelKunci(Object.fromEntries(entri));
}
