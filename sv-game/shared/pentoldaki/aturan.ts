import { bentuk, boolean, bulat, type IsiTabel, pecahan, pilihan, pilihanAngka } from '../bersih/bentuk';
import { cleanSetelanSuara } from '../suara/setelan';
import { BATAS_GRATIS_PENTOLDAKI, PANJANG_PENTOLDAKI } from './tetapan';

export const PILIHAN_HP_PENTOLDAKI: readonly number[] = [300, 500, 1000, 2000];
export const PILIHAN_DURASI_PENTOLDAKI: readonly number[] = [240, 300, 360];
export const PILIHAN_OTOMATIS_PENTOLDAKI: readonly number[] = [0, 20, 30, 60];
export const PILIHAN_TOKOH_PENTOLDAKI: readonly number[] = [10, 20, 30];

const DORONG_GRATIS = { min: 1, maks: 1000 };

const TABEL = {
  mode: () => 'hp' as const,
  /** Of the gate and of the cart, in coins. */
  hp: pilihanAngka(PILIHAN_HP_PENTOLDAKI, 1000),
  panjang: () => PANJANG_PENTOLDAKI,
  /** Seconds in which the seller alone climbs the slope; it is no time limit. */
  durasi: pilihanAngka(PILIHAN_DURASI_PENTOLDAKI, 300),
  jedaHasil: bulat(6, { min: 3, maks: 30 }),
  winTarget: bulat(10, { min: 1, maks: 99 }),
  /** Idle seconds before the seller jumps by himself; 0 is never. */
  lompatOtomatis: pilihanAngka(PILIHAN_OTOMATIS_PENTOLDAKI, 30),
  aduDorong: boolean(true),
  /** Figures drawn of each team. */
  barisanMaks: pilihanAngka(PILIHAN_TOKOH_PENTOLDAKI, 20),
  sinematik: pilihan(['penuh', 'singkat', 'mati'], 'penuh'),
  suara: cleanSetelanSuara,
  followSekali: () => true,
  shareJeda: (): number => BATAS_GRATIS_PENTOLDAKI.shareJeda,
  /** Straight metres a coin; 0 takes those of the tiers. */
  mKoin: pecahan(0, { min: 0, maks: 10, desimal: 3 }),
  /** For the service: pushes a follow, pushes a share, and the most like pushes of a team in a second. */
  followDorong: bulat(5, DORONG_GRATIS),
  shareDorong: bulat(1, DORONG_GRATIS),
  likeMaksDtk: bulat(10, DORONG_GRATIS),
};

export type AturanPentoldaki = IsiTabel<typeof TABEL>;

const BENTUK = bentuk(TABEL);
export const bersihkanAturanPentoldaki: (masuk?: unknown) => AturanPentoldaki = BENTUK.bersihkan;
export const RENTANG_ATURAN_PENTOLDAKI = BENTUK.rentang;

export const ATURAN_PENTOLDAKI_BAWAAN: Readonly<AturanPentoldaki> = Object.freeze(bersihkanAturanPentoldaki());
