import type { Tim } from '../shared/tim';

/** The side that an action works for: `bantuan` helps the streamer's car up, `musuh` pushes it back. */
export type Golongan = 'bantuan' | 'musuh';

/** Something of each team. */
export type PerTim<T> = Record<Tim, T>;

/** One pending push. */
export interface Dorongan {
  /** Action kind, or `bonus` for the push that a duel's winner gets. */
  kind: string;
  g: Golongan;
  /** Signed calibrated acceleration a unit, m/s²; feeds only the tug display. */
  A: number;
  n: number;
  /** 1 while metres remain, else 0. */
  sisa: number;
  /** Signed top push speed ÷ n. */
  rate: number;
  /** Signed world metres still to move, positive towards the finish. */
  m: number;
  /** Display metres in total. */
  mT?: number;
  /** Flow speed of a like push, m/s. */
  v: number;
  by: string;
  bonus?: boolean;
  /** Held until the round starts. */
  tahan?: boolean;
  /** The duel's bookkeeping: counted, and the display metres counted so far. */
  aduHitung?: boolean;
  aduM?: number;
}

export interface PengirimDorong {
  n: number;
  av: string;
}

/** A vehicle that drives up to the streamer's car and pushes it. Views may add fields of their own. */
export interface AktorPendorong {
  kind: string;
  tim: Golongan;
  /** Facing: 1 for `bantuan`, -1 for `musuh`. */
  hadap: 1 | -1;
  /** Units it stands for. */
  n: number;
  /** Units of push that it applies when it reaches the car; 0 for one that is only shown. */
  dorong: number;
  koin?: number;
  nama: string;
  av: string;
  /** Seconds since it appeared. */
  t: number;
  /** Arrival time, s. */
  tunda: number;
  fase: 'datang' | 'dorong' | 'pergi';
  pushes: Dorongan[];
  urut: number;
  /** Senders by name; the one last added to is last. */
  siapa: Map<string, PengirimDorong>;
  /** Units of senders without a name. */
  anon: number;
  lamaPergi: number;
  /** Seconds since it began to leave. */
  pt?: number;
  selesai?: boolean;
  /** Bounce added by a lost duel. */
  pentalan?: number;
}

/** Gifts that were taken out of the bus and have not acted yet. */
export interface EntriTertunda {
  kind: string;
  n: number;
  names: string[];
  koin?: number;
  siapa?: Record<string, PengirimDorong>;
}

/** A pushing vehicle as it is carried over or stored; `P` is a push, or its index in a snapshot. */
export interface SlotPendorong<P = number> {
  kind: string;
  tim: Golongan;
  n: number;
  anon: number;
  /** [name, units, avatar] */
  siapa: [string, number, string][];
  p: P[];
}

/** Senders of a gift by name: the gift bus's `per`, or a stored gift's `siapa`. */
export type PetaPengirim = Record<string, { n: number; av?: string }>;

export interface AntrePendorong {
  /** Live pushers and waiting arrivals; read-only for others. */
  readonly aktor: readonly AktorPendorong[];
  readonly antre: readonly KedatanganPendorong[];
  trigger(kind: string, n: number, names?: readonly string[], pengirim?: PetaPengirim | null, koin?: number): void;
  update(dt: number): void;
  /** Clears the queue and returns the gifts that have not acted yet. */
  bersihkan(): EntriTertunda[];
  tertunda(): EntriTertunda[];
  potretSlot(pushes: readonly Dorongan[]): SlotPendorong[];
  pulihkanSlot(slot: readonly SlotPendorong<Dorongan>[]): void;
  count(): number;
  punya(kind: string): boolean;
  /** The pushers of a group that are pushing. */
  barisan(tim: Golongan): AktorPendorong[];
  pental(tim: Golongan, kuat: number): void;
  /** Live pushers by kind. */
  perJenis(): Record<string, number>;
  masihDatang(kind: string, tim: Golongan): boolean;
}

/** A pusher that has not appeared yet. */
export interface KedatanganPendorong {
  kind: string;
  tim: Golongan;
  nama: string;
  av: string;
  n: number;
  dorong: number;
  /** Earliest queue time at which it may appear. */
  mulai: number;
  koin?: number;
}

/** A timed effect that waits for its delay. Views may add fields of their own. */
export interface AksiTunda {
  kind: string;
  n: number;
  names: string[];
  /** Age, s. */
  t: number;
  tunda: number;
  applied: boolean;
  ended: boolean;
  /** Size for drawing. */
  s: number;
  vx: number;
  vy: number;
  koin?: number;
  /** Lifetime, s. */
  selesai: number;
}
