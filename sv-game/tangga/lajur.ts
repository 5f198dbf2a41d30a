import { ambilMilik } from '../shared/bersih/saring';
import { LIKE_TANGGA } from '../shared/tangga/aksi';
import { AKSI_M, type AksiMelayang, type IdMelayang, KIND_MELAYANG, lajurDariKindM } from '../shared/tangga/melayang';
import { type Sisi, sisiDariTim } from '../shared/tangga/sisi';
import type { Tim } from '../shared/tim';
import { type Golongan, giftLajur, TABEL_GIFT } from './tabel-gift';

// Every action has a lane. Pushes of one lane follow one another; those of different lanes flow at once and add up.

export const POLA_LAJUR = /^(?:(?:naik|turun)(?:[1-4]|\.[A-Za-z]{2,30})|likeNaik|likeTurun)$/;

export const sisiLajur = (lajur: string): Sisi => (lajur.startsWith('naik') || lajur === 'likeNaik' ? 'naik' : 'turun');

/** The engine's view of a melayang action. */
export interface AksiLajurM
  extends Pick<
    AksiMelayang,
    'tingkat' | 'koin' | 'tangga' | 'pendek' | 'baru' | 'sinema' | 'kuasai' | 'glyph' | 'aksen'
  > {
  km: IdMelayang;
  lajur: string;
  sisi: Sisi;
  tim: Tim;
  /** The classic tier, 1 to 4, whose timing and splash it has. */
  vt: number;
  nama: string;
  like: boolean;
}

/** By melayang tier, from the likes' 0. */
const TIER_VISUAL = [1, 1, 1, 2, 2, 3, 4, 4, 4, 4, 4];

function aksiLajur(aksi: AksiMelayang): Readonly<AksiLajurM> {
  const { id, golongan, tingkat, koin, tangga, label, pendek, baru, sinema, kuasai, glyph, aksen } = aksi;
  return Object.freeze({
    ...{ km: id, lajur: lajurDariKindM(id), sisi: sisiDariTim(golongan), tim: golongan },
    ...{ tingkat, vt: TIER_VISUAL[tingkat], koin, tangga, nama: label, pendek },
    ...{ like: tingkat === 0, baru, sinema, kuasai, glyph, aksen },
  });
}

const SEMUA = Object.values(AKSI_M).map(aksiLajur);

/** By melayang id. An id from outside goes through `kindMelayangAda` first. */
export const KATALOG_M: Readonly<Record<string, Readonly<AksiLajurM>>> = Object.freeze(
  Object.fromEntries(SEMUA.map((aksi) => [aksi.km, aksi])),
);

const ID_LAJUR = Object.fromEntries(SEMUA.map(({ lajur, km }) => [lajur, km]));

export const kindMelayangDariLajur = (lajur: unknown): IdMelayang | '' => ambilMilik(ID_LAJUR, lajur) ?? '';

/** The twelve actions without a classic counterpart. */
export const AKSI_BARU: readonly IdMelayang[] = SEMUA.filter(({ baru }) => baru).map(({ km }) => km);

/** The melayang actions as the test panel lists them. */
export const URUT_PANDUAN_M: Readonly<Record<Golongan, readonly IdMelayang[]>> = {
  bantuan: [...KIND_MELAYANG.maju, LIKE_TANGGA.maju],
  musuh: [...KIND_MELAYANG.mundur, LIKE_TANGGA.mundur],
};

/** Gives the gift table the new actions' lanes, and the classic lanes their melayang ids. */
export function tambahAksiMKeTabel() {
  for (const { km, lajur, vt, like } of SEMUA) {
    if (like) continue;
    TABEL_GIFT[lajur] ??= giftLajur(AKSI_M[km], vt);
    TABEL_GIFT[lajur].km = km;
  }
}
