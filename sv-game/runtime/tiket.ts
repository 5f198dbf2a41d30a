import { ambilPenyimpanan, bacaTeks, type Penyimpanan, tulisTeks } from './penyimpanan';

// The ticket says which streamer and which service session this page plays for. It is never shown or logged.

const TIKET_GAME = /^g1(?:\.[^.]*){5}$/;
const UUID = /^[0-9a-f-]{36}$/i;

/** Tickets seen on this page, for browsers that block session storage. */
const diIngat = new Map<string, string>();

export interface OpsiToken {
  lokasi?: Pick<Location, 'hash' | 'search' | 'pathname'>;
  riwayat?: Pick<History, 'replaceState'>;
  penyimpanan?: Penyimpanan | null;
}

export const kunciToken = (game = '') => `sv.t.${game || 'tanjakan'}`;

/** The `t` of a location fragment, "" when there is none. */
export const tokenDariHash = (hash: string): string => new URLSearchParams(hash.replace(/^#/, '')).get('t') ?? '';

/** The service session that a ticket belongs to, "" when the ticket is not well formed. */
export function tiketDariToken(token: string): string {
  const sesi = TIKET_GAME.test(token) ? token.split('.')[2] : '';
  return UUID.test(sesi) ? sesi.toLowerCase() : '';
}

const sesiHalaman = () => ambilPenyimpanan('sessionStorage');
const tokenDariQuery = (query: string) => new URLSearchParams(query).get('t') ?? '';

/** The page's ticket for a game. One that came in the fragment is stored and leaves the address. */
export function bacaToken(
  game = '',
  { lokasi = location, riwayat = history, penyimpanan = sesiHalaman() }: OpsiToken = {},
): string {
  const kunci = kunciToken(game);
  const baru = tokenDariHash(lokasi.hash);
  if (!baru) return bacaTeks(penyimpanan, kunci) || diIngat.get(kunci) || tokenDariQuery(lokasi.search);
  diIngat.set(kunci, baru);
  tulisTeks(penyimpanan, kunci, baru);
  try {
    riwayat.replaceState(null, '', lokasi.pathname + lokasi.search);
  } catch {
    // Some web views refuse it; the ticket is known all the same.
  }
  return baru;
}

/** Whether a ticket is known; changes nothing. */
export function adaToken(game = '', { lokasi = location, penyimpanan = sesiHalaman() }: OpsiToken = {}): boolean {
  const kunci = kunciToken(game);
  return Boolean(
    tokenDariHash(lokasi.hash) || diIngat.get(kunci) || bacaTeks(penyimpanan, kunci) || tokenDariQuery(lokasi.search),
  );
}
