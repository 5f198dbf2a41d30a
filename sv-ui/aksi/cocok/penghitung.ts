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

export const buatPenghitungLive = (): PenghitungLive => ({
  likes: 0,
  koin: 0,
  tot: { gift: 0, penonton: 0, donasi: 0, follow: 0, share: 0, komentar: 0, masuk: 0, langganan: 0 },
  likeFired: new Map(),
  target: new Map(),
  n: new Map(),
  once: new Set(),
  lastRun: new Map(),
  lastTouch: new Map(),
  timer: new Map(),
});
