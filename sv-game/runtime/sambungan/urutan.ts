import { hashTeks } from '../../shared/hash';
import { bacaRekam, type Penyimpanan, tulisTeks } from '../penyimpanan';

/** The service session and the last sequence number of it that the game has applied. */
export interface KeadaanUrutan {
  sesi: string;
  wseq: number;
}

/** Names the page that last opened a link in the role `game`; one key for all games. */
export const KUNCI_JENDELA = 'sv.jendela.game';
const kunciUrutan = (game: string) => `sv.wseq.${game || 'tanjakan'}`;

/** Game and ticket of a page, without showing the ticket. */
export const buatIdJendela = (game: string, token: string) => `${game || 'tanjakan'}|${hashTeks(token).toString(36)}`;

export const wseqSah = (nilai: unknown): nilai is number => Number.isSafeInteger(nilai) && (nilai as number) >= 0;

export function bacaUrutan(penyimpanan: Penyimpanan | null, game: string): KeadaanUrutan {
  const isi = bacaRekam(penyimpanan, kunciUrutan(game));
  if (!isi || typeof isi.sesi !== 'string' || !wseqSah(isi.wseq)) return { sesi: '', wseq: 0 };
  return { sesi: isi.sesi.slice(0, 64), wseq: isi.wseq };
}

export const tulisUrutan = (penyimpanan: Penyimpanan | null, game: string, { sesi, wseq }: KeadaanUrutan) =>
  tulisTeks(penyimpanan, kunciUrutan(game), JSON.stringify({ sesi, wseq }));
