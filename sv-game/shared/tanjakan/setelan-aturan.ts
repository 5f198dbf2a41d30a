import { bentuk, berentang, boolean, bulat, type IsiTabel, type MedanAngka, pecahan, pilihan } from '../bersih/bentuk';
import { adalahRekam, keRekam, type Rekam } from '../bersih/saring';
import { cleanSetelanSuara } from '../suara/setelan';
import { type BatasLaju, bersihkanBatasLaju, positif } from './batas-laju';
import { DOKUMEN_BAWAAN } from './dokumen-bawaan';
import { bersihkanGiftMenang, bersihkanGiftWilayah } from './gift-khusus';
import {
  idPilihan,
  KEKUATAN_DORONG,
  KEKUATAN_DORONG_BAWAAN,
  MOBIL_TANJAKAN_LAIN,
  MOBIL_TANJAKAN_UTAMA,
  MODE_MENANG,
  MODE_MENANG_BAWAAN,
  PILIHAN_SOPIR,
  RENTANG_BATAS_LIKE,
  RENTANG_METER_GRATIS,
  RENTANG_METER_LIKE,
  TEMA_GERBANG_FINIS,
  versiPilihSah,
} from './pilihan';
import { bersihkanTantanganGo } from './tantangan-go';

export { type BatasLaju, bersihkanBatasLaju, hitungLajuMaksMs, ubahKmjKeMs } from './batas-laju';

/** Only numbers above 0 are cleaned and kept; the others, 0 among them, take the default. */
const positifAtau = (bawaan: number, isi: MedanAngka): MedanAngka =>
  berentang(isi.rentang, (masuk) => (positif(masuk) ? isi(masuk) : bawaan));

const antara = ([min, maks]: readonly [number, number]) => pecahan(0, { min, maks, desimal: 1 });

const B = DOKUMEN_BAWAAN.aturan;

const MEDAN = {
  /** The side that the plain `like` pushes for. */
  likeTim: pilihan(['bantuan', 'musuh'], B.likeTim),
  followSekali: boolean(B.followSekali),
  /** Pauses between two counted shares or comments of a viewer, s. */
  shareJeda: bulat(B.shareJeda, { min: 0, maks: 600 }),
  komentarJeda: bulat(B.komentarJeda, { min: 0, maks: 600 }),
  /** Hit points of the start wall before scaling. */
  hpTembok: bulat(B.hpTembok, { min: 100, maks: 100_000 }),
  /** How long the car must stay past the finish line, s. */
  tahanFinish: bulat(B.tahanFinish, { min: 3, maks: 60 }),
  /** The last seconds of a hold that run as the final countdown. */
  akhirDetik: bulat(3, { min: 1, maks: 10 }),
  aduKuat: boolean(B.aduKuat),
  sinematik: boolean(B.sinematik),
  gerakMobil: pilihan(idPilihan(KEKUATAN_DORONG), KEKUATAN_DORONG_BAWAAN),
  momenAdu: boolean(B.momenAdu),
  /** Percent of the duel winner's score that is given as a push. */
  bonusAdu: bulat(B.bonusAdu, { min: 0, maks: 100 }),
  jedaHasil: bulat(B.jedaHasil, { min: 5, maks: 20 }),
  /** The contributor board counts since the live began, not since the round. */
  papanLive: boolean(B.papanLive),
  suara: (masuk: unknown) => cleanSetelanSuara(masuk || B.suara),
  mobil: pilihan([...idPilihan(MOBIL_TANJAKAN_UTAMA), ...idPilihan(MOBIL_TANJAKAN_LAIN)], B.mobil),
  finish: pilihan(idPilihan(TEMA_GERBANG_FINIS), B.finish),
  /** 0 = no target. */
  targetWin: bulat(B.targetWin, { min: 0, maks: 9999 }),
  panjangArena: bulat(B.panjangArena, { min: 1000, maks: 10_000, langkah: 100 }),
  /** Metres of push a coin; 0 follows the length of the arena. */
  meterKoin: positifAtau(0, bulat(0, { min: 10, maks: 10_000 })),
  lajuMaks: bulat(B.lajuMaks, { min: 20, maks: 200 }),
  /** Metres of a like push; 0 follows the length of the arena. */
  meterLike: positifAtau(0, antara(RENTANG_METER_LIKE)),
  /** A team's likes push at most as much a second as a gift of this many coins. */
  likeMaksKoin: positifAtau(1, antara(RENTANG_BATAS_LIKE)),
  tampilan: pilihan(['2.5d', '3d'], '3d'),
  tampilanPilih: (masuk: unknown) => masuk === true,
  versi: pilihan(['poles', 'lama'], 'lama'),
  versiPilih: versiPilihSah,
  versiCadang: (): Record<string, never> => ({}),
  /** Wall hit points typed by the streamer; 0 = computed. */
  hpManual: bulat(0, { min: 0, maks: 1_000_000 }),
  go: bersihkanTantanganGo,
  menang: pilihan(MODE_MENANG, MODE_MENANG_BAWAAN),
  /** Metres of a follow or share push; 0 = the join ladder's step. */
  meterFollow: positifAtau(0, antara(RENTANG_METER_GRATIS)),
  meterShare: positifAtau(0, antara(RENTANG_METER_GRATIS)),
  winGift: bersihkanGiftMenang,
  wilayahGift: bersihkanGiftWilayah,
  sopir: pilihan(PILIHAN_SOPIR, ''),
};
const ATURAN = bentuk(MEDAN);
export const RENTANG_ATURAN_TANJAKAN = ATURAN.rentang;

export type AturanTanjakan = IsiTabel<typeof MEDAN> & BatasLaju;

const KUNCI_TAMPILAN = ['tampilan', 'tampilanPilih', 'versi', 'versiPilih', 'versiCadang'];

/** Older documents kept the rules of the new version aside while another one was chosen; they count again. */
function pakaiVersiCadang(aturan: Rekam): Rekam {
  const cadang = aturan.versiCadang;
  if (!adalahRekam(cadang) || Object.keys(cadang).length === 0) return aturan;
  if (aturan.versiPilih === 'baru' || !adalahRekam(cadang.baru)) return { ...aturan, versiCadang: {} };
  const tampilan = KUNCI_TAMPILAN.filter((kunci) => Object.hasOwn(aturan, kunci)).map((kunci) => [
    kunci,
    aturan[kunci],
  ]);
  return { ...cadang.baru, ...Object.fromEntries(tampilan), versiCadang: {} };
}

export function bersihkanAturanTanjakan(masuk?: unknown): AturanTanjakan {
  const aturan = pakaiVersiCadang(keRekam(masuk));
  return { ...ATURAN.bersihkan(aturan), ...bersihkanBatasLaju(aturan, B) };
}
