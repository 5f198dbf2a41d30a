/** Totals of a live beside its likes and coins. */
export interface TotalLive {
  gift: number;
  /** The highest viewer count seen. */
  penonton: number;
  /** Rupiah. */
  donasi: number;
  follow: number;
  share: number;
  komentar: number;
  masuk: number;
  langganan: number;
}

/**
 * What one live has counted so far. The matcher advances it; the runtime makes a fresh one for each live. The keys of
 * triggers are the action's id and the trigger's (`idPemicu`) joined by ":", and the viewer's key where viewers count
 * alone.
 */
export interface PenghitungLive {
  likes: number;
  /** Gift coins. */
  koin: number;
  tot: TotalLive;
  /** Whole steps that a like trigger has fired. */
  likeFired: Map<string, number>;
  /** The multiple that a target trigger has fired. */
  target: Map<string, number>;
  /** Gifts of a viewer that an "every N gifts" trigger has counted. */
  n: Map<string, number>;
  /** What fires only once per viewer and has fired. */
  once: Set<string>;

  // The runtime's own: when an action last started and was last queued, and the whole intervals of timer triggers.
  lastRun: Map<string, number>;
  lastTouch: Map<string, number>;
  timer: Map<string, number>;
}

/** Counters as a caller may hand them in: any part can be missing. */
export type PenghitungAwal = Partial<Omit<PenghitungLive, 'tot' | 'once'>> & {
  tot?: Partial<TotalLive>;
  once?: Set<string> | readonly string[];
};

const ANGKA = ['likes', 'koin'] as const;
const TOTAL = ['gift', 'penonton', 'donasi', 'follow', 'share', 'komentar', 'masuk', 'langganan'] as const;
const PETA = ['likeFired', 'target', 'n', 'lastRun', 'lastTouch', 'timer'] as const;

/** Completes the counters in place, so that their owner sees what is counted. Complete ones stay as they are. */
export function siapkanPenghitung(hitung: PenghitungAwal): asserts hitung is PenghitungLive {
  for (const nama of ANGKA) if (!Number.isFinite(hitung[nama])) hitung[nama] = 0;
  hitung.tot ??= {};
  for (const nama of TOTAL) if (!Number.isFinite(hitung.tot[nama])) hitung.tot[nama] = 0;
  for (const nama of PETA) if (!(hitung[nama] instanceof Map)) hitung[nama] = new Map();
  if (!(hitung.once instanceof Set)) hitung.once = new Set(Array.isArray(hitung.once) ? hitung.once : []);
}

export function buatPenghitungLive(): PenghitungLive {
  const hitung: PenghitungAwal = {};
  siapkanPenghitung(hitung);
  return hitung;
}
