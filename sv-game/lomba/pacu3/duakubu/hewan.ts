import { jepit } from '../../../shared/bersih/saring';
import { NAMA_TINGKAT_DUAKUBU } from '../../../shared/dua-kubu';
import type { Tim } from '../../../shared/tim';
import type { PeranSeni } from './seni/peran';

const HEWAN = [
  { kunci: 'serindit', bunyi: 'lpCuit', ukuran: 96 },
  { kunci: 'patin', bunyi: 'lpBlup', ukuran: 104 },
  { kunci: 'bebek', bunyi: 'lpWek', bunyi2: 'lpPercik', ukuran: 112 },
  { kunci: 'pompong', bunyi: 'lpPompong', ukuran: 120 },
  { kunci: 'berang', bunyi: 'lpBerang', ukuran: 150 },
  { kunci: 'tapir', bunyi: 'lpTapir', ukuran: 165 },
  { kunci: 'gajah', bunyi: 'lpBersin', ukuran: 180 },
  { kunci: 'buaya', bunyi: 'lpBuk', ukuran: 195 },
  { kunci: 'harimau', bunyi: 'lpAum', bunyi2: 'lpSorak', ukuran: 220 },
  { kunci: 'bono', bunyi: 'lpBono', bunyi2: 'lpSorak', ukuran: 190 },
] as const;

export type KunciHewan = (typeof HEWAN)[number]['kunci'];

interface HewanDuaKubu {
  kunci: KunciHewan;
  nama: string;
  bunyi: string;
  bunyi2?: string;
  /** The size from which its push is drawn. */
  ukuran: number;
}

/** The animal of each tier. */
export const HEWAN_DUAKUBU_PACU3: readonly Readonly<HewanDuaKubu>[] = HEWAN.map((hewan, i) => ({
  ...hewan,
  nama: NAMA_TINGKAT_DUAKUBU.pacu3[i].nama,
}));

/** From this tier on, a gift is shown in gold and may get a cinema. */
export const TINGKAT_EMAS = 9;

export const hewanTingkatDuaKubuPacu3 = (tingkat: number) =>
  HEWAN_DUAKUBU_PACU3[jepit(Math.floor(tingkat) || 1, 1, HEWAN.length) - 1];

export const PERAN_BONO = { maju: 'bono-maju', mundur: 'bono-mundur' } as const;

/** The picture that stands for a tier on cards and splashes. */
export function peranModelDuaKubuPacu3(tingkat: number, tim: Tim): PeranSeni {
  const { kunci } = hewanTingkatDuaKubuPacu3(tingkat);
  return kunci === 'bono' ? PERAN_BONO[tim] : kunci;
}

export const tinggiModelDuaKubuPacu3 = (tingkat: number): number => 200 + 12 * jepit(tingkat - 5, 0, 5);
