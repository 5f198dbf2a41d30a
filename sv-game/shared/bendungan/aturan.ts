import { bentuk, boolean, bulat, type IsiTabel, pecahan } from '../bersih/bentuk';
import { cleanSetelanSuara } from '../suara/setelan';

const ATURAN = {
  /** Seconds of the rainy season: the guards win when the wall outlasts it. */
  durasi: bulat(180, { min: 30, maks: 1800 }),
  /** The water at the start, in metres, and its own rise in a second. */
  airAwal: pecahan(7, { min: 1, maks: 9.5 }),
  naikAlami: pecahan(0.012, { min: 0, maks: 0.2 }),
  /** Percent of the wall lost in a second: for a metre above the crest, and for an open leak. */
  luapRusak: pecahan(2, { min: 0, maks: 20 }),
  bocorRusak: pecahan(0.35, { min: 0, maks: 5 }),
  /** Seconds of high water after which a leak opens by itself; 0 is never. */
  bocorAlami: bulat(25, { min: 0, maks: 600 }),
  bocorMaks: bulat(8, { min: 1, maks: 8 }),
  /** Percent of the wall lost for each leak that a gift cannot open any more. */
  bocorLebih: pecahan(3, { min: 0, maks: 50 }),
  /** The crane: its sacks, the seconds to refill one, its speed in m/s. */
  slotKarung: bulat(4, { min: 1, maks: 8 }),
  isiKarung: pecahan(1.4, { min: 0.2, maks: 10 }),
  lajuDerek: pecahan(9, { min: 2, maks: 30 }),
  jedaHasil: bulat(9, { min: 3, maks: 60 }),
  targetWin: bulat(10, { min: 1, maks: 999 }),
  aduKuat: boolean(true),
  /** Percent of its clash metres that the winner gets on top. */
  bonusAdu: bulat(25, { min: 0, maks: 100 }),
  followSekali: boolean(true),
  shareJeda: bulat(15, { min: 0, maks: 600 }),
  /** Straight metres a coin; 0 scales each kind's own water. */
  airKoin: pecahan(0, { min: 0, maks: 10 }),
  /** For the service: likes that a follow and a share are worth, and the most likes of a team in a second. */
  followDorong: bulat(7, { min: 1, maks: 1000 }),
  shareDorong: bulat(3, { min: 1, maks: 1000 }),
  likeMaksDtk: bulat(30, { min: 1, maks: 1000 }),
  suara: cleanSetelanSuara,
};

export type AturanBendungan = IsiTabel<typeof ATURAN>;
const BENTUK = bentuk(ATURAN);
export const bersihkanAturanBendungan: (masuk?: unknown) => AturanBendungan = BENTUK.bersihkan;
export const RENTANG_ATURAN_BENDUNGAN = BENTUK.rentang;
export const ATURAN_BENDUNGAN_BAWAAN: Readonly<AturanBendungan> = Object.freeze(bersihkanAturanBendungan());

const OVERLAY = {
  /** The guide, its size in percent, its effect texts, its gift pictures, and the flash of a row. */
  panduan: boolean(true),
  ukPanduan: bulat(100, { min: 60, maks: 160 }),
  ket: boolean(true),
  gift: boolean(true),
  sorot: boolean(true),
  kartu: boolean(true),
  label: boolean(true),
  /** The team box and the join notices. */
  tim: boolean(true),
  kendali: boolean(true),
};

export type OverlayBendungan = IsiTabel<typeof OVERLAY>;
export const bersihkanOverlayBendungan: (masuk?: unknown) => OverlayBendungan = bentuk(OVERLAY).bersihkan;
export const OVERLAY_BENDUNGAN_BAWAAN: Readonly<OverlayBendungan> = Object.freeze(bersihkanOverlayBendungan());
