/*
 * Reads a game's two-camp rules out of its settings document, shapes them into tier rows and
 * texts, and writes edits back through the settings store. Stored rules and the game's defaults
 * both pass through cleanAturanDuaKubu, so readers get one shape from either source. Edits start
 * from the cleaned rules too.
 */
import { keRekam } from '../../../sv-game/shared/bersih/saring';
import {
  type AturanDuaKubu,
  cleanAturanDuaKubu,
  detikTahan,
  meterTingkatDuaKubu,
  NAMA_TINGKAT_DUAKUBU,
  type PapanDuaKubu,
} from '../../../sv-game/shared/dua-kubu';
import { fmtMeter } from '../../../sv-game/shared/lomba';
import type { Tim } from '../../../sv-game/shared/tim';
import { formatAngka, formatDesimal } from '../../inti/dasar/angka';
import { type IdLomba, LABEL_TIM_DUAKUBU, modulKualiBelanga, modulPacu3 } from '../../inti/model-game/lomba';
import { SPASI_TETAP } from '../../kit/huruf';
import { jalurAsetGame } from '../kartu/gambar';
import { ubahSetelanGame } from '../toko';

// What the two-camp pages read and write, the same for both races.

export interface PropsLomba {
  gameId: IdLomba;
}

/**
 * Any id other than 'pacu3' counts as 'kualibelanga', so lookups by game always have an entry to
 * read.
 */
const keIdLomba = (gameId: string): IdLomba => (gameId === 'pacu3' ? gameId : 'kualibelanga');

export const ambilModelDuaKubu = (gameId: string) => (gameId === 'pacu3' ? modulPacu3 : modulKualiBelanga);
export const ambilNamaTimDuaKubu = (gameId: string) => LABEL_TIM_DUAKUBU[keIdLomba(gameId)];
export const teksTimDuaKubu = (gameId: string, sisi: Tim): string => `Tim ${ambilNamaTimDuaKubu(gameId)[sisi]}`;
export const teksJarakMeter = (meter: number): string => `${fmtMeter(meter)} m`;

/** Under a tier's picture, where a line may break only between its two halves. */
export const teksHargaJarak = (koin: number, jarak: string): string =>
  [`${formatAngka(koin)} koin`, jarak].map((teks) => teks.replace(' ', SPASI_TETAP)).join(' · ');

/** "<awal> 2,5 dtk" for a tier that holds the other camp, else nothing. */
export const teksTahan = (awal: string, detik: number): string =>
  detik > 0 ? `${awal} ${formatDesimal(detik)} dtk` : '';

/**
 * Takes the whole settings document, not its `aturan` part.
 */
export const ambilAturanDuaKubu = (dokumen: unknown): AturanDuaKubu =>
  cleanAturanDuaKubu(keRekam(keRekam(dokumen).aturan).duakubu);

export const bawaanDuaKubuGame = (gameId: string): AturanDuaKubu =>
  cleanAturanDuaKubu(ambilModelDuaKubu(gameId).ATURAN_BAWAAN.duakubu);

/** The edit returns the rules that change. The classic rules stay as they are. */
export const ubahDuaKubu = (gameId: string, ubah: (aturan: AturanDuaKubu) => Partial<AturanDuaKubu>): void =>
  ubahSetelanGame((dokumen) => {
    const kini = ambilAturanDuaKubu(dokumen);
    // The partial edit is laid over the cleaned rules, so one edit stores the complete two-camp
    // set, while the outer spreads keep the rest of the document and of `aturan`.
    return { ...dokumen, aturan: { ...dokumen.aturan, duakubu: { ...kini, ...ubah(kini) } } };
  }, gameId);

export interface BarisTingkatDuaKubu {
  no: number;
  koin: number;
  nama: string;
  gambar: string;
  meter: number;
  /** Seconds. */
  tahan: number;
}

export function barisTingkatDuaKubu(gameId: string, tangga: PapanDuaKubu, mKoin: number): BarisTingkatDuaKubu[] {
  const id = keIdLomba(gameId);
  // The names decide how many rows there are. The coins are read by index from 0, but metres and
  // hold are asked for by tier from 1: the first row has koin[0] and tier 1.
  return NAMA_TINGKAT_DUAKUBU[id].map(({ nama, gambar }, i) => ({
    no: i + 1,
    koin: tangga.koin[i],
    nama,
    gambar: jalurAsetGame(`${id}-aksi`, `${gambar}.webp`),
    meter: meterTingkatDuaKubu(i + 1, tangga, mKoin),
    tahan: detikTahan(i + 1, tangga),
  }));
}

/**
 * A tier with a hold of 0 shows the push alone, because teksTahan then adds nothing.
 */
export const teksEfekTingkatDuaKubu = ({ meter, tahan }: BarisTingkatDuaKubu): string =>
  `Dorong +${teksJarakMeter(meter)}${teksTahan(' · tahan', tahan)}`;
