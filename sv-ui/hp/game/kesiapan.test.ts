/*
 * Pins down which readiness items are missing for a given account, game and phone state, and which
 * of those hold the start back. `keadaan` builds an app state, one of the checks turns it into a
 * list, and `kurang` reduces that list to its missing keys. Arrays are compared in order, so the
 * expectations fix the order of the items too.
 */
import { expect, it } from 'vitest';
import type { AkunSaya, KeadaanAplikasi } from '../../inti/toko/keadaan';
import { keadaanAwal } from '../../inti/toko/keadaan-awal';
import { itemBelumSiapBeranda } from '../beranda/kartu-mulai';
import type { StatusPonsel } from '../host/jembatan-ponsel';
import { cekKesiapanRoblox } from '../roblox/kartu-roblox';
import { cekKesiapanLive, cekKesiapanLiveHp, type DaftarKesiapan, ringkasKesiapan } from './kesiapan';

/**
 * An account with nothing missing for a phone live of `tanjakan`: it has a channel, the phone
 * service and that one game. The cases below take parts of it away.
 */
const AKUN: AkunSaya = { tiktok: { handle: 'budi' }, hp: { games: [{ id: 'tanjakan' }], boleh: true } };

/**
 * `isi` is spread last and not merged deeper, so a case that changes `me` or `net` has to give the
 * whole object.
 */
const keadaan = (isi: Partial<KeadaanAplikasi> = {}): KeadaanAplikasi => ({
  ...keadaanAwal(),
  me: AKUN,
  net: { ws: 'on', ping: 0, error: '', fitur: [] },
  ...isi,
});

/** The items that are not ready, with a "!" where they hold the start back. */
const kurang = ({ items }: DaftarKesiapan) =>
  items.filter(({ ok }) => !ok).map(({ key, level }) => (level === 'wajib' ? `${key}!` : key));
const catatan = ({ items }: DaftarKesiapan, kunci: string) => items.find(({ key }) => key === kunci)?.note;

it('lists what a game of the streamer needs, by the actions that are switched on for it', () => {
  // Makes one tap step for each name given, so `ketuk('a', 'a', 'b')` is three steps on two
  // points.
  const ketuk = (...titik: string[]) => titik.map((point) => ({ t: 'hp', k: 'ketuk', point }));
  // Action 1 has no scope, 2 belongs to the tested game and 3 is global, so all three count.
  // Action 4 belongs to another game and 5 is switched off; only these two use OBS, so an OBS item
  // in the result would mean that the filter had let one through.
  const actions = [
    { id: '1', name: 'Satu', on: true, steps: ketuk('a', 'a', 'b') },
    { id: '2', name: 'Dua', on: true, scope: 'ml', steps: ketuk('a', 'sudah', 'lama', 'tidak ada') },
    { id: '3', name: 'Tiga', on: true, scope: 'global', steps: [{ t: 'pc', k: 'tombol', win: { title: ' ' } }] },
    { id: '4', on: true, scope: 'lain', steps: [{ t: 'obs', k: 'scene' }] },
    { id: '5', on: false, steps: [{ t: 'obs', k: 'scene' }] },
  ];
  // Only `cek: false` marks a position as an estimate. The point without the flag is not reported,
  // nor is the name `tidak ada`, which action 2 taps but this list does not hold.
  const points = [
    { id: 'a', name: 'Serang', cek: false },
    { id: 'b', name: 'Lompat', cek: false },
    { id: 'sudah', name: 'Lari', cek: true },
    { id: 'lama', name: 'Diam' },
  ];
  const games = [{ id: 'ml', name: 'Game Luar' }];
  const data = { v: 1, games, points, actions } as never;
  const docs = { aksi: { data, version: 1, state: 'siap', error: '' } } as const;

  const daftar = cekKesiapanLive(keadaan({ docs }), 'ml');
  expect(kurang(daftar)).toEqual(['overlay', 'hp', 'pc', 'titik', 'pcJendela']);
  // The 2 counts actions, not taps: point `a` is used by actions 1 and 2 and `b` by action 1,
  // whose second tap on `a` adds nothing.
  expect(catatan(daftar, 'titik')).toMatch(/^"Serang", "Lompat" masih posisi perkiraan \(dipakai 2 aksi\)/);
  // A window title of a single space counts as no title, and the note begins with the name of the
  // action that has it.
  expect(catatan(daftar, 'pcJendela')).toMatch(/^Tiga: /);
  // None of the five missing items carries a "!", so they remain suggestions and the list is ready
  // all the same.
  expect([daftar.ready, ringkasKesiapan(daftar)]).toEqual([true, 'Siap live · 5 saran']);

  // Without any action the streamer may still start; without the service nobody can.
  const kosong = { aksi: { ...docs.aksi, data: { v: 1, games, points: [], actions: [] } } };
  expect(cekKesiapanLive(keadaan({ docs: kosong }), 'ml')).toMatchObject({
    ready: false,
    blocked: [],
    forceable: true,
  });
  const putus = keadaan({ docs: kosong, net: { ws: 'off', ping: 0, error: '', fitur: [] } });
  expect(cekKesiapanLive(putus, 'ml')).toMatchObject({ blocked: [{ key: 'server' }], forceable: false });
});

// These cases pass no documents of their own, so the expected lists differ by the game alone.
it.each([
  ['tanjakan', ['jendela!']],
  ['lari', ['roblox!', 'overlay']],
  ['royale', ['roblox!', 'overlay']],
])('asks for what %s runs in', (game, harap) => expect(kurang(cekKesiapanLive(keadaan(), game))).toEqual(harap));

const status = (isi: Partial<StatusPonsel>) => ({ status: isi });

// Each row holds a title, changes to the app state, options for the phone check and the keys
// expected to be missing. The battery rows test both sides of the limit: 29 is reported and 30 is
// not, while 12 passes because the phone is charging.
it.each([
  ['all is well', {}, {}, []],
  ['no channel', { me: { ...AKUN, tiktok: null } }, {}, ['tiktok!']],
  ['the phone is not offered', { me: { tiktok: AKUN.tiktok } }, {}, ['layananHp!']],
  ['TikTok lacks the menu', {}, { gameSeluler: 'tidak' }, ['gameSeluler!']],
  ['nobody has looked for the menu', {}, { gameSeluler: 'belum' }, []],
  ['the app is outdated', {}, { versiOk: false }, ['versi!']],
  ['29 % and no cable', {}, status({ baterai: 29, dicas: false }), ['baterai']],
  ['30 %', {}, status({ baterai: 30, dicas: false }), []],
  ['12 % on the cable', {}, status({ baterai: 12, dicas: true }), []],
  [
    'advice only',
    {},
    status({ janganGanggu: false, jaringan: 'tidak', izinNotif: false }),
    ['janganGanggu', 'internet', 'notifikasi'],
  ],
  ['the phone tells nothing', {}, status({ baterai: null, janganGanggu: null, jaringan: '' }), []],
] as const)('phone: %s', (_, isi, opsi, harap) => {
  const daftar = cekKesiapanLiveHp(keadaan(isi as Partial<KeadaanAplikasi>), 'tanjakan', opsi);
  expect(kurang(daftar)).toEqual(harap);
  expect(daftar.ready).toBe(!harap.some((key) => key.endsWith('!')));
});

// The account offers only `tanjakan`, so `bendungan` counts as no game and the list carries a
// placeholder with an empty id.
it('holds the start back without a game that the phone offers', () => {
  const daftar = cekKesiapanLiveHp(keadaan(), 'bendungan');
  expect(daftar).toMatchObject({ ready: false, game: { id: '', name: 'Belum ada game' } });
  expect(catatan(daftar, 'game')).toBe('Pilih game yang mau dimainkan');
  // The start card's tiles tell about the game; its list keeps the menu that nobody has looked for.
  expect(itemBelumSiapBeranda(daftar, '').map(({ key }) => key)).toEqual(['gameSeluler']);
  expect(itemBelumSiapBeranda(daftar, 'ada')).toEqual([]);
});

// This account has a channel but no `hp` part. That stops a live that shows a game from the phone,
// yet not the Roblox check, which still fails when TikTok lacks the menu.
it('lets a phone control a Roblox live that could not show a game itself', () => {
  const lama = keadaan({ me: { tiktok: AKUN.tiktok } });
  expect(cekKesiapanLiveHp(lama, 'lari').ready).toBe(false);
  expect(cekKesiapanRoblox(lama, 'lari', {}).ready).toBe(true);
  expect(cekKesiapanRoblox(lama, 'lari', { gameSeluler: 'tidak' }).ready).toBe(false);
});
