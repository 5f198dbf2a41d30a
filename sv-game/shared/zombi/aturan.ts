import { koinSah } from '../aturan/papan-gift';
import {
  bentuk,
  berentang,
  bulat,
  type IsiTabel,
  type Medan,
  type MedanAngka,
  pecahan,
  pilihanAngka,
} from '../bersih/bentuk';
import { keRekam, saringReal } from '../bersih/saring';
import { cleanSetelanSuara } from '../suara/setelan';
import { KOIN_TINGKAT_ZOMBI } from './aksi';

/** Shares of one viewer that push in a live. */
export const SHARE_MAKS_ZOMBI = 3;

export const PILIHAN_HP_ZOMBI: readonly number[] = [500, 1000, 2000];
export const PILIHAN_JALAN_OTOMATIS_ZOMBI: readonly number[] = [0, 10, 20, 30];

const bacaAngka = (masuk: unknown) => saringReal(masuk, Number.NEGATIVE_INFINITY, Number.POSITIVE_INFINITY, Number.NaN);

/** On unless something false is given. */
const hidup: Medan<boolean> = (masuk) => masuk === undefined || Boolean(masuk);

/** Zero counts as not given. */
const bukanNol = (medan: MedanAngka): MedanAngka =>
  berentang(medan.rentang, (masuk) => medan(bacaAngka(masuk) || undefined));

const DORONG_GRATIS = { min: 1, maks: 1000 };

const TABEL = {
  mode: () => 'hp' as const,
  /** Of the door and of the zombie's stamina. */
  hp: pilihanAngka(PILIHAN_HP_ZOMBI, 1000),
  /** Idle seconds before the auto-pilot takes over; 0 is never. */
  jalanOtomatis: pilihanAngka(PILIHAN_JALAN_OTOMATIS_ZOMBI, 10),
  tandaOtomatis: hidup,
  jedaHasil: bukanNol(pecahan(6, { min: 3, maks: 30 })),
  winTarget: bukanNol(bulat(10, { min: 1, maks: 99 })),
  followSekali: hidup,
  shareJeda: bulat(15, { min: 0, maks: 600 }),
  tampilKoin: (masuk: unknown) => Boolean(masuk),
  /** The boards show the whole live instead of the round. */
  papanLive: (masuk: unknown) => Boolean(masuk),
  /** Straight metres a coin; 0 takes those of the tiers. */
  mKoin: pecahan(0, { min: 0, maks: 100, desimal: 1 }),
  /** For the service: pushes a follow, pushes a share, and the most like pushes of a team in a second. */
  followDorong: bulat(5, DORONG_GRATIS),
  shareDorong: bulat(1, DORONG_GRATIS),
  likeMaksDtk: bulat(10, DORONG_GRATIS),
  suara: cleanSetelanSuara,
};

export type AturanZombi = IsiTabel<typeof TABEL>;

const BENTUK = bentuk(TABEL);
export const bersihkanAturanZombi: (masuk?: unknown) => AturanZombi = BENTUK.bersihkan;

/** The rules as the page plays them: the board's prices are those of its actions. */
export interface AturanMainZombi extends AturanZombi {
  koinTingkat: readonly number[];
}
export const bersihkanAturanMainZombi = (masuk?: unknown): AturanMainZombi => ({
  ...bersihkanAturanZombi(masuk),
  koinTingkat: koinSah(keRekam(masuk).koinTingkat) ?? KOIN_TINGKAT_ZOMBI,
});

export const RENTANG_ATURAN_ZOMBI = BENTUK.rentang;

export const ATURAN_ZOMBI_BAWAAN: Readonly<AturanZombi> = bersihkanAturanZombi();
