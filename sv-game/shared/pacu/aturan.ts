import { bentuk, boolean, bulat, type IsiTabel, pecahan, pilihan } from '../bersih/bentuk';
import { adalahRekam } from '../bersih/saring';
import { VOLUME_BAWAAN } from '../suara/katalog';
import { cleanSetelanSuara } from '../suara/setelan';

export interface TingkatSulitPacu {
  readonly nama: string;
  /** Seconds before and after a beat in which a stroke counts. */
  readonly jendela: number;
  /** The most that the streamer's rhythm adds, as a share of the base speed. */
  readonly bonus: number;
  /** Any key counts, and a miss keeps the combo. */
  readonly bebas: boolean;
  /** The streamer also steers around logs. */
  readonly kemudi: boolean;
}

const DAFTAR_KESULITAN_PACU = ['mudah', 'sedang', 'sulit'] as const;
export type KesulitanPacu = (typeof DAFTAR_KESULITAN_PACU)[number];

export const TINGKAT_SULIT_PACU: Readonly<Record<KesulitanPacu, TingkatSulitPacu>> = Object.freeze({
  mudah: { nama: 'Mudah', jendela: 0.25, bonus: 0.2, bebas: true, kemudi: false },
  sedang: { nama: 'Sedang', jendela: 0.15, bonus: 0.4, bebas: false, kemudi: false },
  sulit: { nama: 'Sulit', jendela: 0.09, bonus: 0.6, bebas: false, kemudi: true },
});

export const RENTANG_ATURAN_PACU = Object.freeze({
  panjang: { min: 200, maks: 5000 },
  laju: { min: 2, maks: 20, desimal: 2 },
  arusBalik: { min: 0, maks: 5, desimal: 2 },
  lawanAuto: { min: 0, maks: 100 },
  bpm: { min: 60, maks: 160 },
  hitungMulai: { min: 1, maks: 10 },
  jedaHasil: { min: 3, maks: 60 },
  targetWin: { min: 1, maks: 999 },
  bonusAdu: { min: 0, maks: 100 },
  panggilTarget: { min: 10, maks: 100_000 },
  panggilBonus: { min: 0, maks: 2000 },
  shareJeda: { min: 0, maks: 600 },
});

const R = RENTANG_ATURAN_PACU;

const ATURAN = {
  /** Metres. */
  panjang: bulat(2000, R.panjang),
  /** The two boats' mean speed, m/s: with the length it fixes how long a race takes. */
  laju: pecahan(6.5, R.laju),
  /** Percent of the lead that the current takes in a second. */
  arusBalik: pecahan(1.5, R.arusBalik),
  /** The rival's own drive, in percent of the best that the streamer's rhythm can give. */
  lawanAuto: bulat(50, R.lawanAuto),
  kesulitan: pilihan(DAFTAR_KESULITAN_PACU, 'sedang'),
  bpm: bulat(96, R.bpm),
  hitungMulai: bulat(3, R.hitungMulai),
  jedaHasil: bulat(8, R.jedaHasil),
  targetWin: bulat(10, R.targetWin),
  aduKuat: boolean(true),
  /** Percent of its clash metres that the winner gets on top. */
  bonusAdu: bulat(25, R.bonusAdu),
  panggil: boolean(true),
  /** Coins that fill a call meter, and the metres of one call. */
  panggilTarget: bulat(300, R.panggilTarget),
  panggilBonus: bulat(150, R.panggilBonus),
  namaPendayung: boolean(true),
  sinematik: pilihan(['penuh', 'singkat', 'mati'], 'penuh'),
  /** For the service; the game reads neither. */
  followSekali: boolean(true),
  shareJeda: bulat(15, R.shareJeda),
  suara: (masuk: unknown) => cleanSetelanSuara(adalahRekam(masuk) ? masuk : { ...VOLUME_BAWAAN, musik: 2 }),
};

export type AturanPacu = IsiTabel<typeof ATURAN>;
export const bersihkanAturanPacu: (masuk?: unknown) => AturanPacu = bentuk(ATURAN).bersihkan;
export const ATURAN_PACU_BAWAAN: Readonly<AturanPacu> = Object.freeze(bersihkanAturanPacu());

const OVERLAY = {
  /** The guide, its size in percent, its effect texts, its gift pictures, and the flash of a row. */
  panduan: boolean(false),
  ukPanduan: bulat(100, { min: 60, maks: 160 }),
  ket: boolean(true),
  gift: boolean(true),
  sorot: boolean(true),
  /** The top strip and the team board. */
  papan: boolean(true),
  kartu: boolean(false),
  label: boolean(true),
  kendali: boolean(true),
  /** Percent of the picture's height that stays empty at the top. */
  ruangAtas: bulat(0, { min: 0, maks: 35 }),
};

export type OverlayPacu = IsiTabel<typeof OVERLAY>;
export const bersihkanOverlayPacu: (masuk?: unknown) => OverlayPacu = bentuk(OVERLAY).bersihkan;
