import type { Sambungan } from '../sambungan';
import { muatUlangHalaman } from './muat-ulang';

/** So long after it was built a game in which nobody has done anything is as good as new. */
const MASIH_BARU_MS = 10_000;

export interface OpsiLiveBaru {
  /** The live that the game's restored round belongs to, "" for none; undefined without such a round. */
  sesi: string | undefined;
  link(): Sambungan | null;
  /** From now on no message reaches the game, and nothing of it is stored. */
  tinggalkan(): void;
}

export interface LiveBaru {
  /** A live runs, as far as the page knows; one whose connection was lost still does. */
  readonly berjalan: boolean;
  /** The round is that of a live which has ended. */
  readonly lewat: boolean;
  /** The service has named the live that runs, "" for none. */
  saatSesi(sesi: string): void;
  /** Somebody has done something in the game. */
  dimainkan(): void;
}

/**
 * A new live finds every game as a freshly opened window does: the streamer's settings, the stored WIN, and none of the
 * viewers, tests and rounds before it. A fresh page forgets by itself what no list could name in full.
 */
export function buatLiveBaru({ sesi: sesiPulihan, link, tinggalkan }: OpsiLiveBaru): LiveBaru {
  const dibangun = performance.now();
  let sesi = sesiPulihan;
  let dimainkan = sesi !== undefined;
  let terdengar = false;
  let berjalan = true;
  let lewat = false;

  const sepertiBaru = () => sesi === undefined || (!dimainkan && performance.now() - dibangun < MASIH_BARU_MS);

  return {
    get berjalan() {
      return berjalan;
    },
    get lewat() {
      return lewat;
    },
    saatSesi(kini) {
      const pertama = !terdengar;
      terdengar = true;
      berjalan = kini !== '';
      if (kini === sesi && !lewat) return;
      if (sesi && !berjalan && !pertama) {
        // Its end may still be on air: the winner stays until the next live.
        lewat = true;
      } else if (!lewat && sepertiBaru()) {
        sesi = kini;
      } else {
        tinggalkan();
        // The new page asks for all that this live's viewers have given.
        link()?.tutup();
        void muatUlangHalaman();
      }
    },
    dimainkan() {
      dimainkan = true;
    },
  };
}
