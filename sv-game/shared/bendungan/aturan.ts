import { bentuk, boolean, bulat, type IsiTabel, pecahan } from '../bersih/bentuk';
import { cleanSetelanSuara } from '../suara/setelan';

/** `pecahan` marks the rules that take decimals. */
const BATAS_ATURAN_BENDUNGAN = Object.freeze({
  durasi: { min: 30, maks: 1800 },
  airAwal: { min: 1, maks: 9.5, pecahan: true },
  naikAlami: { min: 0, maks: 0.2, pecahan: true },
  luapRusak: { min: 0, maks: 20, pecahan: true },
  bocorRusak: { min: 0, maks: 5, pecahan: true },
  bocorAlami: { min: 0, maks: 600 },
  bocorMaks: { min: 1, maks: 8 },
  bocorLebih: { min: 0, maks: 50, pecahan: true },
  slotKarung: { min: 1, maks: 8 },
  isiKarung: { min: 0.2, maks: 10, pecahan: true },
  lajuDerek: { min: 2, maks: 30, pecahan: true },
  jedaHasil: { min: 3, maks: 60 },
  targetWin: { min: 1, maks: 999 },
  bonusAdu: { min: 0, maks: 100 },
  shareJeda: { min: 0, maks: 600 },
  airKoin: { min: 0, maks: 10, pecahan: true },
  followDorong: { min: 1, maks: 1000 },
  shareDorong: { min: 1, maks: 1000 },
  likeMaksDtk: { min: 1, maks: 1000 },
});

const B = BATAS_ATURAN_BENDUNGAN;

const ATURAN = {
  /** Seconds of the rainy season: the guards win when the wall outlasts it. */
  durasi: bulat(180, B.durasi),
  /** The water at the start, in metres, and its own rise in a second. */
  airAwal: pecahan(7, B.airAwal),
  naikAlami: pecahan(0.012, B.naikAlami),
  /** Percent of the wall lost in a second: for a metre above the crest, and for an open leak. */
  luapRusak: pecahan(2, B.luapRusak),
  bocorRusak: pecahan(0.35, B.bocorRusak),
  /** Seconds of high water after which a leak opens by itself; 0 is never. */
  bocorAlami: bulat(25, B.bocorAlami),
  bocorMaks: bulat(8, B.bocorMaks),
  /** Percent of the wall lost for each leak that a gift cannot open any more. */
  bocorLebih: pecahan(3, B.bocorLebih),
  /** The crane: its sacks, the seconds to refill one, its speed in m/s. */
  slotKarung: bulat(4, B.slotKarung),
  isiKarung: pecahan(1.4, B.isiKarung),
  lajuDerek: pecahan(9, B.lajuDerek),
  jedaHasil: bulat(9, B.jedaHasil),
  targetWin: bulat(10, B.targetWin),
  aduKuat: boolean(true),
  /** Percent of its clash metres that the winner gets on top. */
  bonusAdu: bulat(25, B.bonusAdu),
  followSekali: boolean(true),
  shareJeda: bulat(15, B.shareJeda),
  /** Straight metres a coin; 0 scales each kind's own water. */
  airKoin: pecahan(0, B.airKoin),
  /** For the service: likes that a follow and a share are worth, and the most likes of a team in a second. */
  followDorong: bulat(7, B.followDorong),
  shareDorong: bulat(3, B.shareDorong),
  likeMaksDtk: bulat(30, B.likeMaksDtk),
  suara: cleanSetelanSuara,
};

export type AturanBendungan = IsiTabel<typeof ATURAN>;
export const bersihkanAturanBendungan: (masuk?: unknown) => AturanBendungan = bentuk(ATURAN).bersihkan;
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
