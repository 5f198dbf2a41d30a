import type { EventLive } from '../../inti/toko/keadaan';

/** What the phone start-up lets happen with live events; empty elsewhere. */
export const kaitLivePonsel: {
  /** Reads an event aloud. */
  ev?: (e: EventLive) => void;
  /** A live has ended. */
  selesai?: () => void;
} = {};
