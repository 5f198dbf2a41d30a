/** Times (ms) and sizes of the control socket and of what travels on it. */
export const BATAS_SOKET = {
  pingMs: 10_000,
  /** In a live, whose silence counts sooner: the answers must keep a quiet one from looking dead. */
  pingLiveMs: 5000,
  /** A pong later than this counts as missed. */
  pongBatasMs: 5000,
  /** Silence that counts as a dead socket, with and without a live session. */
  diamLiveMs: 10_000,
  diamIdleMs: 25_000,
  /** Random spread of the first reconnect. */
  jitterSambungMs: 300,
  cekNetMs: 2000,
  bukaBatasMs: 10_000,
  /** Most events of the TikTok reader that wait for the service. */
  ttGiftMaks: 5000,
  ttLainMaks: 2000,
  ttBatch: 200,
  /** Most unacknowledged batches. */
  ttTerbangMaks: 25,
  ttUmurMaksMs: 300_000,
  /** Sequence numbers that are remembered. */
  dilihatMaks: 2000,
  /** Immediate reconnects with a renewed sign-in after close code 4001. */
  perluMasukMaks: 3,
  tickMs: 1000,
  /** A page that did nothing for so long has slept. The service waits a little longer before another one acts. */
  tidurMs: 4000,
} as const;
