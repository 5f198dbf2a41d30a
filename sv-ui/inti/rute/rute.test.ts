/*
 * Checks the routing as tables of address and expected result: a hash goes through a parser, and
 * the phone's guard and "back" tables feed the parsed route on to the next function. The phone's
 * own addresses come first, then the phone's counterparts of desktop pages, then desktop parsing
 * and the renewal of old desktop addresses. These work on plain values; the last test alone fills
 * the store and reads the route context from it.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';
import type { AksiKustom } from '../model-aksi';
import {
  jagaRuteHp,
  type KonteksRute,
  type RuteHp,
  rapikanHashAwal,
  ruteKembali,
  tabBilahAktif,
  tabelLayarHp,
  tabRelAktif,
  tentukanLayarAwal,
  ubahRuteDesktopLama,
  ubahRuteLama,
  uraiRuteDesktop,
  uraiRuteHp,
} from './index';

afterEach(() => {
  vi.unstubAllGlobals();
});

describe('phone addresses', () => {
  // The edge rows matter most. "constructor" must count as unknown although every object inherits
  // that name, "Tanjakan" loses its id because game ids are lower case, the unknown settings tab
  // "foo" becomes "gift", and an end screen without an id turns into home without being marked
  // unknown.
  it.each<[string, RuteHp | null]>([
    ['#/hp', { layar: 'beranda' }],
    ['#hp/beranda/mulai?x=1', { layar: 'beranda', fokus: 'mulai' }],
    ['#/hp/xyz', { layar: 'beranda', tidakDikenal: true }],
    ['#/hp/constructor', { layar: 'beranda', tidakDikenal: true }],
    ['#/hp/game/Tanjakan', { layar: 'game' }],
    ['#/hp/game/tanjakan/lain', { layar: 'game', id: 'tanjakan' }],
    ['#/hp/game/tanjakan/atur/foo', { layar: 'game', id: 'tanjakan', tab: 'gift' }],
    ['#/hp/game/tanjakan/atur/suara', { layar: 'game', id: 'tanjakan', tab: 'suara' }],
    ['#/hp/selesai', { layar: 'beranda' }],
    ['#/hp/selesai/aB-1/rinci', { layar: 'selesai', id: 'aB-1', rinci: true }],
    ['#/hp/riwayat/live', { layar: 'riwayat', tab: 'live' }],
    ['#/hp/riwayat/aB-1', { layar: 'riwayat', id: 'aB-1' }],
    ['#/akun', null],
  ])('%s', (hash, rute) => expect(uraiRuteHp(hash)).toEqual(rute));

  // Each path is parsed first, so the guard sees real routes; "" means the screen may stay open.
  // The two live groups differ on purpose: the live screen opens only on the phone that started
  // the live, and the gift settings close only there, while the account screen closes in both.
  it.each([
    // Signed out.
    ['bantuan', {}, ''],
    ['beranda', {}, '#/hp/masuk'],
    ['lab', {}, '#/hp/masuk'],
    ['lab', { lab: true }, ''],
    // Signed in.
    ['kode', { masuk: true }, '#/hp/beranda'],
    ['live', { masuk: true }, '#/hp/beranda'],
    ['akun', { masuk: true }, ''],
    // While a live of this phone runs.
    ['game/tanjakan/atur/gift', { masuk: true, sesi: true, sesiHp: true }, '#/hp/beranda'],
    ['game/tanjakan/atur/suara', { masuk: true, sesi: true, sesiHp: true }, ''],
    ['akun', { masuk: true, sesi: true, sesiHp: true }, '#/hp/beranda'],
    ['live', { masuk: true, sesi: true, sesiHp: true }, ''],
    // While a live of the desktop runs.
    ['live', { masuk: true, sesi: true }, '#/hp/beranda'],
    ['akun', { masuk: true, sesi: true }, '#/hp/beranda'],
    ['game/tanjakan/atur/gift', { masuk: true, sesi: true }, ''],
  ])('%s with %j', (jalur, keadaan, ke) => expect(jagaRuteHp(uraiRuteHp(`#/hp/${jalur}`), keadaan)).toBe(ke));

  // The session "baru" stands for the live that has just ended, "lama" for an older one. From its
  // history entry the first goes back to its end screen, the second to the history list.
  it.each([
    ['beranda', ''],
    ['masuk', ''],
    ['kode', '#/hp/masuk'],
    ['game', '#/hp/beranda'],
    ['game/zombi', '#/hp/game'],
    ['game/zombi/atur/gift', '#/hp/beranda'],
    ['selesai/baru/rinci', '#/hp/selesai/baru'],
    ['selesai/lama/rinci', '#/hp/beranda'],
    ['selesai/baru', '#/hp/beranda'],
    ['riwayat/baru', '#/hp/selesai/baru'],
    ['riwayat/lama', '#/hp/riwayat'],
    ['riwayat', '#/hp/beranda'],
    ['akun', '#/hp/beranda'],
  ])('back from %s', (jalur, ke) =>
    expect(ruteKembali(uraiRuteHp(`#/hp/${jalur}`)!, { baruSelesai: 'baru' })).toBe(ke),
  );

  it('light one entry of the bars', () => {
    // Signed in, because the help screen has a rail only then; its last row below depends on it.
    const menyala = (Object.keys(tabelLayarHp) as RuteHp['layar'][]).map((layar) => [
      layar,
      tabBilahAktif({ layar }),
      tabRelAktif({ layar }, { masuk: true }),
    ]);
    // Screens with neither bar drop out, "live" among them: it is listed as a tab but has no bar
    // of its own. The rows follow the key order of the screen table, so reordering that table
    // breaks this check.
    expect(menyala.filter(([, bilah, rel]) => bilah !== null || rel !== null)).toEqual([
      ['beranda', 'beranda', 'beranda'],
      ['lainnya', 'beranda', 'lainnya'],
      ['game', 'game', 'game'],
      ['peringkat', '', 'peringkat'],
      ['statistik', '', ''],
      ['moderasi', '', ''],
      ['bacaan', '', ''],
      ['sedang', '', ''],
      ['kabar', '', ''],
      ['riwayat', 'riwayat', 'riwayat'],
      ['akun', 'akun', 'akun'],
      ['bantuan', null, ''],
    ]);
    // An open settings tab hides the bottom bar, yet the rail keeps "game" lit.
    const atur: RuteHp = { layar: 'game', id: 'zombi', tab: 'gift' };
    expect([tabBilahAktif(atur), tabRelAktif(atur), tabRelAktif({ layar: 'bantuan' })]).toEqual([null, 'game', null]);
  });

  // The TikTok step comes before readiness is looked at; any one of verified, admin or skipped
  // passes it, and only then does "siap" choose between home and the setup screen.
  it.each([
    [{}, 'tiktok'],
    [{ verified: true }, 'siap'],
    [{ lewatiTiktok: true, siap: true }, 'beranda'],
    [{ admin: true, siap: true }, 'beranda'],
  ])('after a sign-in with %j', (keadaan, layar) => expect(tentukanLayarAwal(keadaan)).toBe(`#/hp/${layar}`));
});

// A third value of true marks a page without a counterpart on the phone. The action page is
// matched by its ending, so "tn-tangga" opens the tab "lain" and "x-gratis" the tab "gratis".
// "a%20b" fails the session pattern because of the percent sign, which leaves the plain history.
it.each([
  ['', 'beranda'],
  ['#/masuk', 'masuk'],
  ['#/mulai/2', 'tiktok'],
  ['#/sv/x', 'beranda'],
  ['#/g', 'beranda'],
  ['#/g/ruang', 'beranda'],
  ['#/g/riwayat', 'riwayat'],
  ['#/g/koneksi/tiktok', 'tiktok'],
  ['#/g/koneksi/obs', 'beranda', true],
  ['#/g/akun/bantuan', 'bantuan'],
  ['#/g/akun', 'akun'],
  ['#/akun/perangkat/tiktok', 'tiktok'],
  ['#/akun/perangkat/obs', 'akun', true],
  ['#/akun/perangkat', 'akun'],
  ['#/akun/bantuan', 'bantuan'],
  ['#/game/zombi', 'beranda'],
  ['#/game/zombi/aksigame/tn-tangga', 'game/zombi/atur/lain'],
  ['#/game/zombi/aksigame/lain', 'game/zombi/atur/lain'],
  ['#/game/zombi/aksigame/donasi', 'game/zombi/atur/donasi'],
  ['#/game/zombi/aksigame/x-gratis', 'game/zombi/atur/gratis'],
  ['#/game/zombi/aksigame', 'game/zombi/atur/gift'],
  ['#/game/zombi/jendela', 'game/zombi/atur/aturan'],
  ['#/game/zombi/suaragame', 'game/zombi/atur/suara'],
  ['#/game/zombi/riwayat/a%20b', 'riwayat'],
  ['#/game/zombi/riwayat/s1', 'riwayat/s1'],
  ['#/game/zombi/overlay', 'game/zombi'],
  ['#/game/Zombi', 'beranda', true],
  ['#/entah', 'beranda', true],
])('the phone opens the desktop’s %s as %s', (hash, ke, cip = false) => {
  expect(ubahRuteLama(hash)).toEqual({ ke: `#/hp/${ke}`, cip });
  // No row starts with "hp", so the start-up path has to land on the same address as the
  // conversion.
  expect(rapikanHashAwal(hash)).toBe(`#/hp/${ke}`);
});

it('loads a phone address as it is, without its query', () => {
  expect([rapikanHashAwal('#/hp/akun?x=1'), rapikanHashAwal('#/hp/entah')]).toEqual(['#/hp/akun', '#/hp/beranda']);
});

describe('desktop addresses', () => {
  // "#/game" without an id is the global home. The step is a number for "mulai" but stays text for
  // "tambah-game".
  it.each([
    ['', { scope: 'global', page: 'beranda', sub: '', sub2: '' }],
    ['#/mulai', { scope: 'mulai', step: 1 }],
    ['#/mulai/3', { scope: 'mulai', step: 3 }],
    ['#/game', { scope: 'global', page: 'beranda', sub: '', sub2: '' }],
    ['#/game/zombi', { scope: 'game', game: 'zombi', page: 'beranda', sub: '', sub2: '' }],
    ['#/game/zombi/aksi/a/b', { scope: 'game', game: 'zombi', page: 'aksi', sub: 'a', sub2: 'b' }],
    ['#/akun', { scope: 'akun', page: 'aplikasi', sub: '', sub2: '' }],
    ['#/tambah-game/ml', { scope: 'tambah', page: 'tambah-game', step: 'ml', sub: 'ml' }],
    ['#/sv/uji', { scope: 'sv', page: 'sv', sub: 'uji' }],
    ['#/g/koneksi/tiktok', { scope: 'global', page: 'koneksi', sub: 'tiktok', sub2: '' }],
  ])('%s', (hash, rute) => expect(uraiRuteDesktop(hash)).toEqual(rute));

  // The current game and the live one differ so that a row shows which of them was used:
  // "#/g/ruang" goes to "pacu", "#/g/simulator" to "tangga".
  const konteks: KonteksRute = {
    cur: 'tangga',
    live: 'pacu',
    hasGame: (id) => id === 'zombi',
    actionScope: (id) => (id === 'a1' ? 'zombi' : ''),
    sessionGame: (id) => (id === 's1' ? 'menara' : ''),
  };
  // Null marks an address that is already in its present form, for which the conversion answers
  // "".
  it.each([
    ['', 'game/tangga/beranda'],
    ['#/', 'game/tangga/beranda'],
    ['#/game', 'game/tangga/beranda'],
    ['#/game/zombi', 'game/zombi/beranda'],
    ['#/game/zombi/sasaran/hp/1', 'game/zombi/perangkat/hp/1'],
    ['#/game/zombi/aksi', null],
    ['#/akun', null],
    ['#/g/koneksi/tiktok', 'akun/perangkat/tiktok'],
    ['#/g/akun/bantuan', 'akun/bantuan'],
    ['#/g/akun/x', 'akun/aplikasi'],
    ['#/g/kontrol', 'akun/kontrol'],
    ['#/g/katalog', 'tambah-game'],
    ['#/g/simulator', 'game/tangga/aksi/coba'],
    ['#/g/ruang', 'game/pacu/ruang'],
    ['#/g/aksi/baru-zombi', 'game/zombi/aksi/baru-zombi'],
    ['#/g/aksi/baru-entah', 'game/tangga/aksi/baru-entah'],
    ['#/g/aksi/a1', 'game/zombi/aksi/a1'],
    ['#/g/riwayat/s1', 'game/menara/riwayat/s1'],
    ['#/g/tampilan/alert', 'game/tangga/overlay/alert'],
    ['#/g/donasi/x', 'game/tangga/donasi'],
    ['#/g/peta', 'game/tangga/beranda'],
    ['#/g/constructor', 'game/tangga/beranda'],
  ])('%s is now %s', (hash, baru) => {
    expect(ubahRuteDesktopLama(hash, konteks)).toBe(baru ? `#/${baru}` : '');
    // A renewed address must not change again. The hash listener replaces the address whenever the
    // conversion gives a different one, and each replacement raises the event anew, so an unstable
    // result would never settle.
    if (baru) expect(ubahRuteDesktopLama(`#/${baru}`, konteks)).toBe('');
  });

  it('find the game of an action and of a live', async () => {
    bukaDuniaKontrol();
    const { ambilKeadaan, ubahKeadaan } = await import('../toko');
    const { konteksRute } = await import('./index');
    const actions: AksiKustom[] = [
      { id: 'a', scope: 'tangga' },
      { id: 'b', scope: 'global' },
      { id: 'c', scope: 'entah' },
    ];
    // Session 1 carries a game id besides the code "luar", session 2 the code alone, and session 3
    // a code that names a game.
    ubahKeadaan({
      docs: { aksi: { state: 'siap', data: { v: 1, actions, points: [] } } },
      sessionRows: [
        { id: '1', game_id: 'ml', game_code: 'luar' },
        { id: '2', game_code: 'luar' },
        { id: '3', game_code: 'tangga' },
      ],
    });
    const { cur, live, actionScope, sessionGame } = konteksRute(ambilKeadaan());
    expect([cur, live]).toEqual(['royale', '']);
    // Only "a" yields a game: "b" is global, "c" names an unknown game and "d" does not exist.
    expect(['a', 'b', 'c', 'd'].map((id) => actionScope?.(id))).toEqual(['tangga', '', '', '']);
    // The id wins over the code for session 1; "luar" alone names no game, and neither does the
    // absent session 4.
    expect(['1', '2', '3', '4'].map((id) => sessionGame?.(id))).toEqual(['ml', '', 'tangga', '']);
  });
});
