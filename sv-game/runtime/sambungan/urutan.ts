import { hashTeks } from '../../shared/hash';
import type { PesanGameMasuk } from '../../shared/live/pesan';
import { bacaRekam, bacaTeks, type Penyimpanan, tulisTeks } from '../penyimpanan';
import { tiketDariToken } from '../tiket';

/** The service session and the last sequence number of it that the game has applied. */
export interface KeadaanUrutan {
  sesi: string;
  wseq: number;
}

/** Names the page that the service last took in the role `game`; one key for all games. */
export const KUNCI_JENDELA = 'sv.jendela.game';
const kunciUrutan = (game: string) => `sv.wseq.${game || 'tanjakan'}`;

/**
 * Game and ticket of a page, without showing the ticket. A live counts as one window whatever its ticket: the phone gets
 * a new one whenever its page loads anew, and the round has to go on.
 */
export const buatIdJendela = (game: string, token: string) =>
  `${game || 'tanjakan'}|${hashTeks(tiketDariToken(token) || token).toString(36)}`;

const KUNCI_SEJAK = 'sv.jendela.sejak';

/** When this window was opened. A reload leaves it as it is: of a live's windows, the service counts the first. */
export function bacaSejak(penyimpanan: Penyimpanan | null, kini: number): number {
  const lama = Number(bacaTeks(penyimpanan, KUNCI_SEJAK));
  if (lama > 0) return lama;
  tulisTeks(penyimpanan, KUNCI_SEJAK, String(kini));
  return kini;
}

/** Whether a round that this window has kept may be this page's. The mark of another game says nothing about it. */
export function milikJendela(penyimpanan: Penyimpanan | null, game: string, token: string): boolean {
  const jendela = bacaTeks(penyimpanan, KUNCI_JENDELA);
  const id = buatIdJendela(game, token);
  return jendela === id || jendela.split('|')[0] !== id.split('|')[0];
}

export const wseqSah = (nilai: unknown): nilai is number => Number.isSafeInteger(nilai) && (nilai as number) >= 0;

export function bacaUrutan(penyimpanan: Penyimpanan | null, game: string): KeadaanUrutan {
  const isi = bacaRekam(penyimpanan, kunciUrutan(game));
  if (!isi || typeof isi.sesi !== 'string' || !wseqSah(isi.wseq)) return { sesi: '', wseq: 0 };
  return { sesi: isi.sesi.slice(0, 64), wseq: isi.wseq };
}

/** The window has heard of another live since a record of the live `sesi` was written. */
export function sesiBerganti(penyimpanan: Penyimpanan | null, game: string, sesi: string): boolean {
  const isi = bacaRekam(penyimpanan, kunciUrutan(game));
  return typeof isi?.sesi === 'string' && isi.sesi !== sesi;
}

export const tulisUrutan = (penyimpanan: Penyimpanan | null, game: string, { sesi, wseq }: KeadaanUrutan) =>
  tulisTeks(penyimpanan, kunciUrutan(game), JSON.stringify({ sesi, wseq }));

export interface Urutan {
  readonly kini: KeadaanUrutan;
  /** A service session is known, if only from an earlier page. */
  readonly dikenal: boolean;
  /** The service has named its session on the current connection. */
  readonly dunia: boolean;
  /** Messages that came again. */
  readonly dobel: number;
  /** The service says which session runs and where it will go on. */
  mulai(pesan: PesanGameMasuk<'tn_dunia'>): void;
  /** True for a message that this page has had before; a new one moves the sequence on. */
  sudah(wseq: unknown): boolean;
  putus(): void;
}

export function buatUrutan(penyimpanan: Penyimpanan | null, game: string): Urutan {
  let kini = bacaUrutan(penyimpanan, game);
  let dikenal = kini.sesi !== '';
  let dunia = false;
  let dobel = 0;

  function ubah(sesi: string, wseq: number) {
    if (sesi === kini.sesi && wseq === kini.wseq) return;
    kini = { sesi, wseq };
    tulisUrutan(penyimpanan, game, kini);
  }

  return {
    get kini() {
      return kini;
    },
    get dikenal() {
      return dikenal;
    },
    get dunia() {
      return dunia;
    },
    get dobel() {
      return dobel;
    },
    mulai({ sesi: kiriman, wseq }) {
      const sesi = typeof kiriman === 'string' ? kiriman.slice(0, 64) : '';
      dunia = dikenal = true;
      if (sesi !== kini.sesi) ubah(sesi, 0);
      else if (wseqSah(wseq) && wseq < kini.wseq) ubah(sesi, wseq);
    },
    sudah(wseq) {
      if (!dunia || typeof wseq !== 'number' || !Number.isSafeInteger(wseq)) return false;
      if (wseq <= kini.wseq) {
        dobel++;
        return true;
      }
      ubah(kini.sesi, wseq);
      return false;
    },
    putus() {
      dunia = false;
    },
  };
}
