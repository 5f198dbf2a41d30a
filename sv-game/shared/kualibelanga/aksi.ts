import { jepitKoinGift } from '../angka';
import { tabelKunci } from '../bersih/saring';
import { meterDariKoin, TITIK_KOIN } from '../dua-kubu';
import type { Tim } from '../tim';

// The action catalogue of the sack race, and what all races that push by coins have in common.

export interface AksiLomba {
  label: string;
  golongan: Tim;
  /** 0 for the like pushes. */
  tingkat: number;
  koin: number;
  meter: number;
  /** A like push. */
  khusus?: true;
}
export type KatalogLomba = Readonly<Record<string, AksiLomba>>;

export const KOIN_TINGKAT: readonly number[] = TITIK_KOIN.map(([koin]) => koin);

export const tierDariKoin = (koin: unknown): number =>
  Math.max(1, KOIN_TINGKAT.findLastIndex((harga) => harga <= jepitKoinGift(koin)) + 1);

const SATU_DESIMAL = new Intl.NumberFormat('id-ID', { maximumFractionDigits: 1 });
const BULAT = new Intl.NumberFormat('id-ID', { maximumFractionDigits: 0 });

/** Metres as text: one decimal below 10. */
export const fmtMeter = (meter: number): string => (Math.abs(meter) < 10 ? SATU_DESIMAL : BULAT).format(meter);

/** "+120 m" */
export const teksMeter = (tim: string, meter: number): string => `${tim === 'mundur' ? '−' : '+'}${fmtMeter(meter)} m`;

/** The catalogue of a race: each team's five actions by name, lowest tier first, and its like push. */
export function katalogLomba(nama: Readonly<Record<Tim, readonly string[]>>): KatalogLomba {
  const tingkat = (golongan: Tim) =>
    nama[golongan].map((label, i): [string, AksiLomba] => {
      const koin = KOIN_TINGKAT[i];
      return [`${golongan}${i + 1}`, { label, golongan, tingkat: i + 1, koin, meter: meterDariKoin(koin) }];
    });
  const like = (golongan: Tim): AksiLomba => ({
    ...{ label: 'Like', golongan, tingkat: 0, koin: 0, meter: 1, khusus: true },
  });
  return tabelKunci({
    ...Object.fromEntries([...tingkat('maju'), ...tingkat('mundur')]),
    likeMaju: like('maju'),
    likeMundur: like('mundur'),
  });
}

export const AKSI = katalogLomba({
  maju: ['Kerupuk Pegas', 'Bakiak Roda', 'Kipas Sate', 'Tampah Terbang', 'Komodo Kilat'],
  mundur: ['Minyak Jelantah', 'Cabai Rawit', 'Soang Galak', 'Gerobak Bakso Mundur', 'Oseng Raksasa'],
});

/** Lowest and highest value of the rules that viewers' free events read. */
export const RENTANG = { likeMeter: [1, 20], shareJeda: [0, 600] } as const;
