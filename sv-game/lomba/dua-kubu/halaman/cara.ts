/*
 * Keeps how viewers join the two camps: a word and a gift for each team, and whether joining by
 * comment is on. caraAwal makes the record, ubahCara then changes it in place, and giftGabung
 * reads both gifts off a ladder.
 */
import { potongAwal, type Rekam } from '../../../shared/bersih/saring';
import { GIFT_GABUNG, giftUtamaDuaKubu } from '../../../shared/dua-kubu';
import type { PerTim } from '../inti';
import type { CaraDuaKubu } from './tipe';

const TEKS_MAKS = 24;

export const caraAwal = (kata: PerTim<string>): CaraDuaKubu => ({
  kataMaju: kata.maju,
  kataMundur: kata.mundur,
  giftMaju: GIFT_GABUNG.maju,
  giftMundur: GIFT_GABUNG.mundur,
  komentar: true,
});

export const giftGabung = (papan: unknown) => ({
  giftMaju: giftUtamaDuaKubu(papan, 'maju').gift,
  giftMundur: giftUtamaDuaKubu(papan, 'mundur').gift,
});

const teks = (nilai: unknown) => (typeof nilai === 'string' ? potongAwal(nilai.trim(), TEKS_MAKS) : null);

/** The loading screen's word on joining, while comments do it. */
export const tipsIkut = ({ komentar, kataMaju, kataMundur }: CaraDuaKubu, untuk: string): string[] =>
  komentar ? [`Ketik ${kataMaju.toUpperCase()} atau ${kataMundur.toUpperCase()} untuk ${untuk}, gratis`] : [];

/** A team may be without a gift, but never without its word. */
export function ubahCara(cara: CaraDuaKubu, baru: Rekam) {
  // An empty or non-string word falls through || and leaves the old one standing.
  for (const kata of ['kataMaju', 'kataMundur'] as const) cara[kata] = teks(baru[kata]) || cara[kata];
  // Here ?? lets an empty string through, so '  ' clears the gift, while a number or a missing
  // field keeps it.
  for (const gift of ['giftMaju', 'giftMundur'] as const) cara[gift] = teks(baru[gift]) ?? cara[gift];
  if (baru.komentar !== undefined) cara.komentar = baru.komentar !== false;
}
