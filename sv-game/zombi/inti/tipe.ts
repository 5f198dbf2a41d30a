import type { EntriBusGift } from '../../runtime/bus-gift';
import type { AturanMainZombi, HasilZombi, KindZombi, TimZombi } from '../../shared/zombi';
import type { BonusLintasan, JenisBonus, JenisRintangan, PolaZombi, RintanganLintasan } from './lintasan';

export type FaseZombi = 'ayo' | 'main' | 'akhir' | 'hasil';
export type PerTim<T> = Record<TimZombi, T>;

/** A number a viewer, in the order in which they came. A record would list a viewer called "2024" first. */
export type PetaNama = Map<string, number>;

export interface RintanganRonde extends RintanganLintasan {
  /** The zombie's front has crossed it. */
  lewat: boolean;
  kena: boolean;
  tersapu: boolean;
  /** Where the animals are across the road, and whether they have set out. */
  rx: number;
  jalan: boolean;
}

export interface BonusRonde extends BonusLintasan {
  diambil: boolean;
}

/** The one running push of a kind. */
export interface DorongZombi {
  kind: KindZombi;
  tim: TimZombi;
  /** Metres still to move. */
  m: number;
  /** Metres of one unit, and the speed that moves them in the kind's seconds. */
  D: number;
  v0: number;
  /** The speed at which a flood ends in time. It is kept until all has moved, or the last metres would take longest. */
  buru: number;
  /** Coins a metre; 0 for a free kind. */
  r: number;
}

/** Metres that wait for the end of a pause or for the next round. */
export interface EntriAntre {
  kind: KindZombi;
  m: number;
  /** It gets a card when it is released. */
  tampil: boolean;
  n: number;
  /** Of a push that a round's end has stopped: the speed at which it was hurrying. */
  buru?: number;
  /** How many of these follows have earned. */
  ikut: number;
  per: PetaNama;
}

/** Big gifts of one kind that wait for a pause of their own. */
export interface EntriTunggu extends Omit<EntriAntre, 'tampil'> {
  tim: TimZombi;
}

export interface GiftZombi extends Pick<EntriBusGift, 'n' | 'names' | 'per' | 'ev' | 'kg'> {
  kind: KindZombi;
  /** The share of the tier's price that one unit counts for; 1 when missing. */
  isi?: number;
}

/** A gift before it is split; `koin` is what one unit of it counts for. */
export interface GiftMasuk extends GiftZombi, Pick<EntriBusGift, 'koin'> {}

export interface EventGift extends GiftZombi {
  t: 'gift';
  tim: TimZombi;
  ikut: number;
  /** It is held back, and a `jalan` or `jeda` event will tell when it runs. */
  ditunda: boolean;
  /** It has joined the pause of its own sender. */
  gabung?: true;
  /** It waits for a pause of its own. */
  tunggu?: true;
  /** It has paused the race for this many seconds, or has taken over a pause of which these are left. */
  jeda?: number;
  /** A big gift that runs at once, because too many wait. */
  tanpaJeda?: true;
}

/** Held gifts of one kind that now run. */
export interface GiftLepas {
  kind: KindZombi;
  tim: TimZombi;
  n: number;
  ikut: number;
  nama: string;
  /** The top three senders, highest first, then the rest under the empty name. */
  per: PetaNama;
}

export type EventZombi =
  | { t: 'ronde'; ronde: number; pola: PolaZombi }
  | { t: 'mulai'; ronde: number }
  | EventGift
  | ({ t: 'jalan' } & GiftLepas)
  | ({ t: 'jeda'; lama: number } & GiftLepas)
  | { t: 'jedaSelesai'; kind: KindZombi | ''; tim: TimZombi | '' }
  | { t: 'kena' | 'sapu' | 'mental'; jenis: JenisRintangan; i: number }
  | { t: 'lolos'; jenis: JenisRintangan; i: number; beruntun: number }
  | { t: 'bonus'; jenis: JenisBonus; i: number }
  | { t: 'lompat' | 'darat' | 'menoleh' | 'otomatis' }
  | { t: 'ambang'; sisi: 'pintu' | 'tenaga'; p: number }
  | { t: 'akhir'; hasil: HasilZombi };

/** The zombie itself; every round starts it anew. Timers hold the seconds that are left. */
export interface GerakZombi {
  pos: number;
  x: number;
  vx: number;
  y: number;
  vy: number;
  diUdara: boolean;
  /** The lock after a landing, and the memory of a jump press. */
  jedaDarat: number;
  penyangga: number;
  /** Forward speed of the last step, pushes and walking together. */
  vMaju: number;
  otomatis: boolean;
  menoleh: boolean;
  /** Seconds without input. */
  diam: number;
  henti: number;
  mundurLaju: number;
  /** Speed factor while `lambatSisa` runs. */
  lambat: number;
  lambatSisa: number;
  kipas: number;
  pegas: number;
  bantal: number;
  /** While it runs, obstacles are swept aside. */
  matiRintangan: number;
  lolosBeruntun: number;
  /** A push of that team moved the zombie in the last step. */
  dorongLapar: boolean;
  dorongKebun: boolean;
}

export interface KeadaanZombi extends GerakZombi {
  aturan: AturanMainZombi;
  fase: FaseZombi;
  /** Seconds in the phase. */
  t: number;
  ronde: number;
  win: number;
  /** Seconds of the main phase, without the pauses. */
  waktu: number;
  pola: PolaZombi;

  hpPintu: number;
  hpPintuMax: number;
  tenaga: number;
  tenagaMax: number;

  dorong: DorongZombi[];
  /** Metres moved by pushes in the page's life. */
  mJalan: number;
  /** Gifts that came outside the main phase. */
  tunda: GiftMasuk[];
  /** What the last round left unspent; released when `ayoTahan` runs out. */
  tundaDorong: EntriAntre[];
  ayoTahan: number;

  /** Seconds left of the pause; 0 is none. */
  jeda: number;
  jedaLama: number;
  jedaKind: KindZombi | '';
  jedaNama: string;
  antreJeda: EntriAntre[];
  jedaTunggu: EntriTunggu[];
  /** The main phase's clock with the pauses, and its reading when the last pause began. */
  jedaJam: number;
  jedaAwal: number;
  /** Seconds for which the race has lately stood still beyond those that it ran, and the metres for which it did. */
  jedaLebih: number;
  jedaMeter: number;

  rintangan: RintanganRonde[];
  bonus: BonusRonde[];

  /** This round: coins and metres a viewer, coins a team. */
  mvp: PerTim<PetaNama>;
  mvpM: PerTim<PetaNama>;
  koinRonde: PerTim<number>;
  mvpLive: PerTim<PetaNama>;
  koinLive: PerTim<number>;
  /** Changes whenever a board may have changed. */
  mvpV: number;
  /** Actions received. */
  terapan: number;

  hasil: HasilZombi | null;
  ev: EventZombi[];
}

export interface MasukanZombi {
  /** -1 (left) to 1. */
  geser: number;
  lompat: boolean;
  /** The streamer has touched a control since the last step. */
  aktif: boolean;
}

export type StatusZombi = {
  fase: FaseZombi;
  ronde: number;
  win: number;
  jarak: number;
  panjang: number;
  hp: number;
  hpMax: number;
  tenaga: number;
  tenagaMax: number;
  pola: PolaZombi;
  waktu: number;
};
