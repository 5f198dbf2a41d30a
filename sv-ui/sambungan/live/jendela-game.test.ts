/*
 * Checks the two steps behind the game window's status: reading the service's count of windows,
 * and joining that count with the app's own window record into flags and a note. The second step
 * runs through a table in which each row is asked about the game `tanjakan`. Matching is partial,
 * so a row names only the fields it is about.
 */
import { expect, it } from 'vitest';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';
import { bacaJendelaServer, statusJendelaGame } from './jendela-game';

it('reads the service’s count of game windows', () => {
  // JSON.parse makes `__proto__` an own key, where an object literal would set the prototype. The
  // 2.9 is floored to 2, and `zombi` goes because its count is 0.
  const game = JSON.parse('{"tanjakan":2.9,"zombi":0,"Besar":1,"__proto__":1}');
  const hasil = bacaJendelaServer({ count: '3.5', game, dunia: 'tanjakan' });
  expect(hasil).toMatchObject({ count: 3, game: { tanjakan: 2 }, dunia: 'tanjakan' });
  expect(Object.keys(hasil.game ?? {})).not.toContain('zombi');
  // A list is no record, so `game` becomes null and not an empty object.
  expect(bacaJendelaServer({ count: -1, game: [], dunia: 'A' })).toEqual({ count: 0, game: null, dunia: null });
});

type Jendela = KeadaanAplikasi['jendelaGame'];

it.each<[string, Jendela, Record<string, number> | null, object]>([
  ['no window', null, null, { ok: false, note: 'Buka jendela game, lalu tangkap jendelanya (Window Capture)' }],
  [
    'one opened outside the app',
    null,
    { tanjakan: 1 },
    { ok: true, luar: true, note: 'Jendela game tersambung (dibuka di luar aplikasi ini)' },
  ],
  [
    'a ready one',
    { terbuka: true, game: 'tanjakan', memuat: false, layar: 'tegak', kualitas: 'tinggi' },
    {},
    {
      ok: true,
      ini: true,
      layar: 'tegak',
      kualitas: 'tinggi',
      note: 'Tegak 9:16 · tangkap di OBS / TikTok LIVE Studio',
    },
  ],
  [
    'one that has not reached the service',
    { terbuka: true, game: 'tanjakan' },
    {},
    { ok: false, tunggu: true, layar: 'datar', note: expect.stringMatching(/^Menunggu/) },
  ],
  [
    'one that loads',
    { terbuka: true, game: 'tanjakan', memuat: true },
    null,
    { ok: false, note: 'Memuat jendela game…' },
  ],
  [
    'one that failed',
    { terbuka: true, game: 'tanjakan', galat: 'lambat' },
    null,
    { ok: false, galat: 'lambat', note: expect.stringMatching(/lama sekali/) },
  ],
  ['another game’s', { terbuka: true, game: 'zombi', layar: 'tegak' }, {}, { terbuka: true, ini: false, layar: '' }],
])('describes %s', (_nama, jendelaGame, game, status) => {
  // Null stays null, for a service that has not reported. An empty object is a report without
  // windows, and only with a report can an open window count as waiting.
  const jendelaServer = game && { count: 1, game, dunia: null };
  expect(statusJendelaGame({ jendelaGame, jendelaServer }, 'tanjakan')).toMatchObject(status);
});
