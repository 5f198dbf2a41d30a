import { fmtMenitDetik } from '../angka';
import { boolean, bulat, type IsiTabel, type Medan, pecahan, pilihan } from '../bersih/bentuk';
import { adalahRekam } from '../bersih/saring';
import { cleanAturanDuaKubu, cleanCara } from '../dua-kubu';
import { cleanSetelanSuara } from '../suara/setelan';
import {
  KARET_PILIH,
  LANGKAH_PER_DETIK,
  PANJANG,
  RENTANG_LOMBA as RENTANG,
  type RentangAturan,
  SINEMATIK,
} from './tetapan';

export const angkaAturan = (bawaan: number, [min, maks, pecah]: RentangAturan): Medan<number> =>
  pecah ? pecahan(bawaan, { min, maks, desimal: 2 }) : bulat(bawaan, { min, maks });

/**
 * The rules that every race has. A game lists them among its own, in the order of its document, and adds `durasi`, whose
 * default differs.
 */
export const MEDAN_ATURAN_LOMBA = {
  karet: pilihan(KARET_PILIH, 'mati'),
  /** Per cent of the host's own speed. */
  hostKuat: angkaAturan(100, RENTANG.hostKuat),
  /** The host's speed doubles in the final phase. */
  sprintAkhir: boolean(true),
  /** Seconds of the final phase. */
  hitungAkhir: angkaAturan(10, RENTANG.hitungAkhir),
  /** Seconds of slow motion before the finish, and its time scale. */
  lambatAkhir: angkaAturan(3, RENTANG.lambatAkhir),
  skalaLambat: angkaAturan(0.4, RENTANG.skalaLambat),
  /** Seconds of the result phase. */
  jedaHasil: angkaAturan(4, RENTANG.jedaHasil),
  likeMeter: angkaAturan(1, RENTANG.likeMeter),
  /** The win count that crowns the champion. */
  targetWin: angkaAturan(10, RENTANG.targetWin),
  /** Round wins for a trophy; 0 has none. */
  seriPiala: angkaAturan(3, RENTANG.seriPiala),
  sinematik: pilihan(SINEMATIK, 'penuh'),
  /** This one and `shareJeda` are for the service; the page only carries them. */
  followSekali: boolean(true),
  shareJeda: angkaAturan(15, RENTANG.shareJeda),
  suara: cleanSetelanSuara,
  cara: cleanCara,
  duakubu: (masuk: unknown) => cleanAturanDuaKubu(adalahRekam(masuk) ? masuk : undefined),
};

export type AturanLomba = IsiTabel<typeof MEDAN_ATURAN_LOMBA> & { durasi: number };

/** Steps and pace of a race; `durasiBawaan` stands in for rules that give no length. */
export function ukuranLomba(durasiBawaan: number) {
  const durasi = (aturan?: { durasi?: number } | null) => Number(aturan?.durasi) || durasiBawaan;
  return {
    langkahFinis: (aturan?: { durasi?: number } | null) => Math.round(durasi(aturan) * LANGKAH_PER_DETIK),
    /** Metres of race position in a second. */
    lajuLomba: (aturan?: { durasi?: number } | null) => PANJANG / durasi(aturan),
  };
}

export const fmtDurasi = (detik: unknown): string => fmtMenitDetik(Math.round(Number(detik)));
