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
 * What one live has counted so far. The matcher advances it; the runtime makes a fresh one for each live. Keys are made
 * of the action's id and the trigger's (`idPemicu`), joined by ":", and the viewer's key where each viewer counts alone.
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

  // The runtime's own.
  /** When an action last started, and when a run of it was last queued. */
  lastRun: Map<string, number>;
  lastTouch: Map<string, number>;
  /** Whole intervals that a timer trigger has seen. */
  timer: Map<string, number>;
}

/** Counters at zero; of a given record only what is missing or unusable is set. */
export function siapkanPenghitung(isi: Partial<PenghitungLive> = {}): PenghitungLive {
  const angka = (nilai: number | undefined) => (Number.isFinite(nilai) ? nilai! : 0);
  const { tot } = isi;
  return Object.assign(isi, {
    likes: angka(isi.likes),
    koin: angka(isi.koin),
    tot: {
      gift: angka(tot?.gift),
      penonton: angka(tot?.penonton),
      donasi: angka(tot?.donasi),
      follow: angka(tot?.follow),
      share: angka(tot?.share),
      komentar: angka(tot?.komentar),
      masuk: angka(tot?.masuk),
      langganan: angka(tot?.langganan),
    },
    likeFired: isi.likeFired ?? new Map(),
    target: isi.target ?? new Map(),
    n: isi.n ?? new Map(),
    once: isi.once ?? new Set(),
    lastRun: isi.lastRun ?? new Map(),
    lastTouch: isi.lastTouch ?? new Map(),
    timer: isi.timer ?? new Map(),
  });
}
