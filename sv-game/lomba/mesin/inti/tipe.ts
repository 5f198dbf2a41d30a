import type { Peta } from '../../../runtime/keadaan/jepit';
import type { AturanLomba, KindLomba, TierLomba } from '../../../shared/lomba';
import type { Tim } from '../../../shared/tim';

// The records of the race core. Distances are metres, times seconds of race time; all of it is plain data.

export type PerTim<T> = Record<Tim, T>;
export type FaseLomba = 'siap' | 'main' | 'akhir' | 'finis' | 'hasil';

/** One viewer's share of a gift. */
export interface PemberiLomba {
  n: number;
  ev: string;
  av: string;
}

/** Gifts of one kind and price that arrived together. */
export interface GiftLomba {
  id: number;
  /** The kind as received, and the one that is shown: a gift's look follows its coins. */
  kind: KindLomba;
  akey: KindLomba;
  sisi: Tim;
  tier: TierLomba | 0;
  like: boolean;
  /** Cost nothing; only ever set in a game that tells such pushes apart. */
  gratis: boolean;
  /** The first giver. */
  nama: string;
  /** Coins and metres of one of the `n` gifts. */
  koin: number;
  unit: number;
  /** What one has cost, where it counts for more. */
  kg?: number;
  n: number;
  per: Peta<PemberiLomba>;
  ev: string;
  av: string;
  t0: number;
  /** Held for the next race; booked out of the held list. */
  tunda: boolean;
  dariTunda: boolean;
}

/** A gift that has hit and pays its metres into the gap, a share each step. */
export interface ArusGift
  extends Pick<GiftLomba, 'id' | 'sisi' | 'kind' | 'akey' | 'tier' | 'nama' | 'koin' | 'gratis'> {
  /** Metres of one gift, the gifts carried, their total, and what is still to pay. */
  unit: number;
  mult: number;
  delta: number;
  sisa: number;
  dur: number;
  /** Metres per second: on average, and in the last step. */
  laju: number;
  lajuNow: number;
  /** Steps in all, and steps done. */
  n: number;
  k: number;
  /** The weights of the steps done, and of all steps. */
  cw: number;
  S: number;
  /** Race time and race step of its start. */
  t0: number;
  kAwal: number;
  /** Shortened to end with the race. */
  padat: boolean;
  /** Phase and relative size of the wobble. */
  fase: number;
  amp: number;
  /** Seconds of rising and of ebbing. */
  ramp: number;
  surut: number;
}

/** A throw is due at a time, a hit at a step of the race. */
export type AcaraLomba = { seq: number; g: GiftLomba } & ({ jenis: 'lepas'; t: number } | { jenis: 'kena'; k: number });

export interface AduLomba {
  on: boolean;
  /** Seconds for which both sides have pressed before it starts, and for which one has let go before it ends. */
  calon: number;
  padam: number;
  lv: number;
  mulai: number;
}

/** The ledger: gap = alirMaju − alirMundur + host − karet − buang + atur. */
export interface AkunLomba {
  /** Received with gifts, and paid out by streams. */
  terimaMaju: number;
  terimaMundur: number;
  alirMaju: number;
  alirMundur: number;
  host: number;
  karet: number;
  /** Gaps dropped between rounds, and changes by hand. */
  buang: number;
  atur: number;
  /** A count, not metres. */
  gift: number;
  /** Settled at once at a finish. */
  galatMeter: number;
}

export interface PialaLomba extends PerTim<number> {
  /** Round wins towards the next trophy. */
  seri: PerTim<number>;
  /** Each giver's metres since the last trophy. */
  top: PerTim<Peta<number>>;
}

export interface SumbanganLomba {
  koin: number;
  meter: number;
  av: string;
}

export interface NamaMeter {
  nama: string;
  meter: number;
}

export interface HasilLomba {
  /** As team maju, the streamer's side, sees it. */
  hasil: 'menang' | 'kalah' | 'seri';
  ronde: number;
  win: number;
  streak: number;
  /** To a tenth, and unrounded. */
  gap: number;
  gapPersis: number;
  durasi: number;
  /** Who decided it; nobody in a draw. */
  penentu: string | null;
  rantaiMaks: number;
  salip: number;
  mvp: PerTim<{ nama: string; m: number } | null>;
  top: PerTim<(SumbanganLomba & { nama: string })[]>;
  meter: PerTim<number>;
  piala: PerTim<number>;
  seriPiala: PerTim<number>;
  pialaBaru: Tim | null;
  pialaTop: NamaMeter[] | null;
  juara: boolean;
  /** Races of this session. */
  menang: number;
  kalah: number;
  /** The session's best givers, with every fifth race. */
  malam: PerTim<NamaMeter[]> | null;
  lanjut: boolean;
}

/** What the core reads of a game's host model. */
export interface HostLomba {
  keadaan: string;
  /** Metres per second that the streamer adds to the gap. */
  laju: number;
  rantai: number;
  rantaiMaks: number;
}

/** The core's fields of the page's state record. */
export interface KeadaanInti {
  A: AturanLomba;
  /** Runs in every phase. */
  now: number;
  fase: FaseLomba;
  faseT: number;
  ronde: number;
  /** Wins less losses. */
  win: number;
  /** A run of wins, or below 0 of losses. */
  streak: number;
  juaraSudah: boolean;
  /** Steps of this race: done, and in all. */
  k: number;
  K: number;
  /** The race position `rata` runs with the clock at `laju` metres a second; `sisa` is the seconds left. */
  laju: number;
  rata: number;
  sisa: number;
  /** What the teams fight over: above 0 team maju leads. */
  gap: number;
  tMulai: number;
  /** For the loop, which does the slow motion. */
  timeScale: number;
  /** The last counts told, of the final phase and of the ready phase. */
  hitungN: number;
  lambat: boolean;
  siapN: number;
  /** The clock was restarted in this race. */
  lanjut: boolean;
  arus: ArusGift[];
  /** Always in the order of `seq`. */
  acara: AcaraLomba[];
  seq: number;
  tunda: GiftLomba[];
  host: HostLomba;
  /** Sums of the streams' `laju` and `lajuNow`; `net` is maju's `lajuNom` less mundur's. */
  lajuNom: PerTim<number>;
  lajuNow: PerTim<number>;
  net: number;
  /** The fastest stream of the side that pushes harder. */
  dominan: Pick<ArusGift, 'sisi' | 'kind' | 'akey' | 'tier' | 'nama' | 'id'> | null;
  adu: AduLomba;
  pemimpin: Tim | null;
  salipJeda: number;
  salipN: number;
  /** The books of this race; `akhir10` has the metres of its final phase. */
  koin: PerTim<number>;
  meter: PerTim<number>;
  top: PerTim<Peta<SumbanganLomba>>;
  akhir10: PerTim<Peta<number>>;
  gelarSudah: Record<number, boolean>;
  rekorSudah: boolean;
  /** Races won and lost in this session. */
  mk: { menang: number; kalah: number };
  piala: PialaLomba;
  /** The longest chain of this race, this session, and ever. */
  rekor: { lomba: number; live: number; semua: number };
  /** Each giver's metres in this session. */
  malam: PerTim<Peta<number>>;
  sesi: string;
  hasil: HasilLomba | null;
  hasilDur: number;
  /** Finishes at which metres were still owed. */
  galat: number;
  akun: AkunLomba;
  /** Races finished in this session. */
  lombaN: number;
}

/** What the service is told every second; a game adds its host's chain. */
export interface StatusLomba {
  fase: FaseLomba;
  ronde: number;
  win: number;
  streak: number;
  gap: number;
  sisa: number;
  rata: number;
  adu: 0 | 1;
  maju: number;
  mundur: number;
  pialaMaju: number;
  pialaMundur: number;
}
