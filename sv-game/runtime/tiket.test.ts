/*
 * Checks where a page's ticket may come from and which service it may go to. Each case opens an
 * invented address through a stubbed location, history and storage, so that one call after another
 * acts like later visits in the same tab.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { buatPenyimpanan } from '../../uji/penyimpanan';
import { bacaToken, saringSrv, tiketDariToken, tokenDariHash } from './tiket';

const isi = new Map<string, string>();
const penyimpanan = buatPenyimpanan(isi);
const riwayat = { replaceState: vi.fn() };
const buka = (alamat: string, simpanan: typeof penyimpanan | null = penyimpanan, game = 'tangga') => {
  const { hash, search, pathname, origin } = new URL(alamat, 'https://game.test/');
  // The service falls back to the global origin, not to the location handed in, so the global
  // needs a stub too.
  vi.stubGlobal('location', { origin });
  return bacaToken(game, { lokasi: { hash, search, pathname }, riwayat, penyimpanan: simpanan });
};

beforeEach(() => {
  isi.clear();
  riwayat.replaceState.mockClear();
});

describe('the ticket', () => {
  it('of the fragment wins, is kept and leaves the address', () => {
    expect(buka('/x?game=tangga&t=b#t=a%2Fb')).toBe('a/b');
    expect(riwayat.replaceState).toHaveBeenCalledWith(null, '', '/x?game=tangga&t=b');
    expect(buka('/x?t=b')).toBe('a/b');
    // With the stored copy gone and no storage given, the ticket comes from the module's own
    // memory. That is kept per game, so "pacu" finds nothing there and takes the query's ticket.
    isi.clear();
    expect(buka('/x?t=b', null)).toBe('a/b');
    expect(buka('/x?t=b', null, 'pacu')).toBe('b');
  });

  it('goes to no other service than the one that it came with', () => {
    buka('/x?srv=https://layanan.test/dasar/#t=rahasia');
    expect(buka('/x?srv=https://layanan.test')).toBe('rahasia');
    // Whole origins are compared: in the second address layanan.test is only the user name before
    // the @, and the third differs in its scheme alone.
    for (const srv of ['https://jahat.test', 'https://layanan.test@jahat.test', 'http://layanan.test']) {
      expect(buka(`/x?srv=${srv}`)).toBe('');
    }
  });

  it.each([
    ['g1.akun.0F8FAD5B-D9CB-469F-A165-70867728950E.x.y.z', '0f8fad5b-d9cb-469f-a165-70867728950e'],
    ['g1.akun.0f8fad5b-d9cb-469f-a165-70867728950e.x.y', ''],
    ['g1.akun.0f8fad5b-d9cb-469f-a165-70867728950.x.y.z', ''],
    ['x1.akun.0f8fad5b-d9cb-469f-a165-70867728950e.x.y.z', ''],
  ])('%s belongs to the session "%s"', (token, sesi) => {
    expect(tiketDariToken(token)).toBe(sesi);
  });

  it('is read from a fragment with or without its sign', () => {
    expect(['#t=a', 't=a&b=c', '#', 'lain'].map(tokenDariHash)).toEqual(['a', 'a', '', '']);
  });
});

// The javascript and wss addresses parse but fail the protocol check, while null becomes an empty
// string that URL refuses; both ways end at the page's own origin.
it.each([
  ['https://a.test///', 'https://a.test'],
  ['http://a.test:5206/dasar/?x=1', 'http://a.test:5206/dasar'],
  ['javascript:alert(1)', 'https://game.test'],
  ['wss://a.test', 'https://game.test'],
  [null, 'https://game.test'],
])('takes %s as the service %s', (srv, hasil) => {
  vi.stubGlobal('location', { origin: 'https://game.test' });
  expect(saringSrv(srv)).toBe(hasil);
});
