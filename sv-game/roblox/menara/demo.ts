/*
 * Computes sample messages in the shape the service sends, so that the widgets need no separate
 * path for a demo. Pops follow from a running count and boards from the page's age; nothing is
 * remembered between calls, so the same input gives the same sample.
 */
import type { Sisi } from '../../shared/menara/aksi';
import type { EfekMenara, HasilMenara, PapanMenara } from '../../shared/roblox/pesan';
import { pengirimDemo, penontonDemo } from '../bersama/nama-demo';
import type { Tangga } from './pesan';

// What the overlay shows while no live runs.

const URUT_BARIS = [0, 1, 2, 3, 4, 5, 6, 0, 7, 1, 8, 9];
const GIFT_SEKOIN = { naik: 'Rose', turun: 'TikTok' };

/** The pop with a number, out of the ladder that is shown. */
export function sorotDemo(ke: number, tangga: Tangga): EfekMenara | null {
  const sisi = ke % 3 === 0 ? 'turun' : 'naik';
  // Count 8 takes entry 8, the eighth row of `naik`. Twelve entries against a turn of three leave
  // `turun` just the rows at 0, 3, 6 and 1. A shorter ladder falls back to its first row.
  const baris = tangga[sisi][URUT_BARIS[ke % URUT_BARIS.length]] ?? tangga[sisi][0];
  if (!baris) return null;
  return {
    by: pengirimDemo(ke),
    km: baris.id,
    pecah: [{ id: baris.id, n: 1 }],
    tangga: baris.tangga,
    kuasai: baris.kuasai ? baris.dur : 0,
    gift: baris.gifts[0] ?? { name: baris.koin === 1 ? GIFT_SEKOIN[sisi] : 'Gift', img: '' },
  };
}

const KOIN_TERATAS = { naik: [1298, 199, 30], turun: [499, 99, 5] };

const teratas = (sisi: Sisi, penonton: readonly number[]) =>
  penonton.map((i, tempat) => ({
    ...penontonDemo(i),
    ...{ sisi, peringkat: tempat + 1, koin: KOIN_TERATAS[sisi][tempat], tangga: 0 },
  }));

/** The board at an age of the page, in seconds. */
export function papanDemo(detik: number): PapanMenara {
  // The minute repeats: `naik` runs until 40, `turun` from 15 until 35. Both together make the big
  // duel; the small one shows from 0 to 4 and from 10 to 14.
  const t = detik % 60;
  const naik = t < 40 ? { ...penontonDemo(0), km: 'pinisiLangit', sisa: 199.8 - t, antre: t < 20 ? 1 : 0 } : null;
  const turun = t >= 15 && t < 35 ? { ...penontonDemo(3), km: 'guritaAwan', sisa: 99.8 - (t - 15), antre: 0 } : null;
  return {
    kuasai: { naik, turun },
    adu: naik && turun ? 'raksasa' : naik && t % 10 < 4 ? 'kecil' : '',
    jeda: false,
    top: { naik: teratas('naik', [0, 1, 4]), turun: teratas('turun', [3, 2, 6]) },
  };
}

const PODIUM_TIM = { naik: teratas('naik', [0, 1, 8]), turun: teratas('turun', [3, 2, 6]) };

export const HASIL_DEMO: HasilMenara = {
  ronde: 3,
  hasil: 'menang',
  podium: [...PODIUM_TIM.naik, ...PODIUM_TIM.turun],
  podiumTim: PODIUM_TIM,
  kuasaiBawa: { naik: 40, turun: 0 },
};
