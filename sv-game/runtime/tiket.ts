import { ambilPenyimpanan, bacaTeks, type Penyimpanan, tulisTeks } from './penyimpanan';

// The ticket says which streamer and which service session this page plays for. It is never shown or logged.

const TIKET_GAME = /^g1(?:\.[^.]*){5}$/;
const UUID = /^[0-9a-f-]{36}$/i;

/** Tickets seen on this page, for browsers that block session storage. */
const diIngat = new Map<string, string>();

type Alamat = Pick<Location, 'hash' | 'search'>;

export interface OpsiToken {
  lokasi?: Pick<Location, 'hash' | 'search' | 'pathname'>;
  riwayat?: Pick<History, 'replaceState'>;
  penyimpanan?: Penyimpanan | null;
}

export const kunciToken = (game = '') => `sv.t.${game || 'tanjakan'}`;
const kunciAsal = (game: string) => `sv.srv.${game || 'tanjakan'}`;

/** The `t` of a location fragment, "" when there is none. */
export const tokenDariHash = (hash: string): string => new URLSearchParams(hash.replace(/^#/, '')).get('t') ?? '';

/** The service session that a ticket belongs to, "" when the ticket is not well formed. */
export function tiketDariToken(token: string): string {
  const sesi = TIKET_GAME.test(token) ? token.split('.')[2] : '';
  return UUID.test(sesi) ? sesi.toLowerCase() : '';
}

const sesiHalaman = () => ambilPenyimpanan('sessionStorage');
const dariQuery = (query: string, nama: string) => new URLSearchParams(query).get(nama) ?? '';

/** The service's address without trailing slashes; what is not http or https is the page's own origin. */
export function saringSrv(srv: string | null): string {
  try {
    const { protocol, origin, pathname } = new URL(srv ?? '');
    if (/^https?:$/.test(protocol)) return origin + pathname.replace(/\/+$/, '');
  } catch {
    // Absent or no address.
  }
  return location.origin;
}

const asalSrv = (lokasi: { search: string }) => new URL(saringSrv(dariQuery(lokasi.search, 'srv'))).origin;

/**
 * The ticket that outlived its address. It goes only to the service that it came with, since anybody can write a link
 * that names another one.
 */
function tokenTersimpan(game: string, lokasi: { search: string }, penyimpanan: Penyimpanan | null): string {
  const kunci = kunciToken(game);
  const token = bacaTeks(penyimpanan, kunci) || diIngat.get(kunci) || '';
  const asal = token && bacaTeks(penyimpanan, kunciAsal(game));
  return asal && asal !== asalSrv(lokasi) ? '' : token;
}

/** The page's ticket for a game. One that came in the fragment is stored and leaves the address. */
export function bacaToken(
  game = '',
  { lokasi = location, riwayat = history, penyimpanan = sesiHalaman() }: OpsiToken = {},
): string {
  const baru = tokenDariHash(lokasi.hash);
  if (!baru) return tokenTersimpan(game, lokasi, penyimpanan) || dariQuery(lokasi.search, 't');
  diIngat.set(kunciToken(game), baru);
  tulisTeks(penyimpanan, kunciAsal(game), asalSrv(lokasi));
  tulisTeks(penyimpanan, kunciToken(game), baru);
  try {
    riwayat.replaceState(null, '', lokasi.pathname + lokasi.search);
  } catch {
    // Some web views refuse it; the ticket is known all the same.
  }
  return baru;
}

/** The ticket that `bacaToken` gives; changes nothing. */
export const lihatToken = (
  game = '',
  { lokasi = location, penyimpanan = sesiHalaman() }: Pick<OpsiToken, 'penyimpanan'> & { lokasi?: Alamat } = {},
): string => tokenDariHash(lokasi.hash) || tokenTersimpan(game, lokasi, penyimpanan) || dariQuery(lokasi.search, 't');

/** Whether a ticket is known. */
export const adaToken = (game = '', opsi?: Parameters<typeof lihatToken>[1]): boolean =>
  Boolean(lihatToken(game, opsi));

/** The account of a live's ticket, "" for another token. */
export const akunDariToken = (token: string): string => (tiketDariToken(token) ? token.split('.')[1] : '');
