/*
 * Checks the settings that one game keeps apart from the account's: how its copy is made, how that
 * copy is laid over the account's when read, how edits stay within it, and how the one-time
 * migration behaves. Tests get their modules and a filled store from buka, so the two fixtures
 * below decide the expected values. Several checks use toBe instead of toEqual, because handing
 * back the same object for unchanged input is part of what is promised.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';
import type { DokKontrol, DokSuara } from '../../inti/toko/keadaan';

// The migration stops waiting after a while, so the clock has to be moved by hand instead of
// really waiting.
beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * The four slots take different ways through the slot lookup: an action without a scope, a global
 * one that tanjakan has copied, one that belongs to zombi, and an id that no action has. maxQueue
 * stands for a safety field that a game can't set for itself.
 */
const KONTROL: DokKontrol = {
  v: 1,
  pengaman: { hpOn: true, hpApps: ['a'], zones: [], maxQueue: 7 },
  live: { akhirOtomatisMenit: 2, replayGiftDetik: 60 },
  slots: ['g', 'g2', 'lain', 'hilang'],
};

/**
 * In zombi, 'a' repeats the default volume of 100, 'b' really differs from the account's 80, and
 * 'z' exists in the game alone.
 */
const SUARA: DokSuara = {
  v: 1,
  sounds: [{ id: 'a' }, { id: 'b', vol: 80 }],
  tts: { rate: 2 },
  games: { zombi: { sounds: [{ id: 'a', vol: 100 }, { id: 'b', vol: 40 }, { id: 'z' }] } },
};

/**
 * The world is set up before the store and the settings are imported, and the state is filled
 * last. Tests take every function from the returned object, so they work on that same store.
 */
async function buka() {
  bukaDuniaKontrol();
  const toko = await import('../../inti/toko');
  const setelan = await import('./setelan-game');
  const actions = [
    { id: 'g' },
    { id: 'g2', scope: 'global' },
    { id: 'salin', scope: 'tanjakan', from: 'g2' },
    { id: 'lain', scope: 'zombi' },
  ];
  toko.ubahKeadaan({
    docs: {
      aksi: { state: 'siap', data: { v: 1, actions, points: [] } },
      kontrol: { state: 'siap', data: KONTROL },
      suara: { state: 'siap', data: SUARA },
      tangga: { state: 'siap', data: { v: 1, tiers: null, games: {} } },
    },
    look: { theme: { key: 'neon' }, widgets: { guide: { on: false } }, games: { zombi: { theme: { key: 'kaca' } } } },
  });
  return { ...toko, ...setelan };
}

describe('a game’s own copy', () => {
  it('is made once for each area, and not for all games together', async () => {
    const { ambilKeadaan, siapkanSetelanGame } = await buka();
    for (const bidang of ['tangga', 'suara', 'look', 'kontrol']) {
      // The second call finds the part that the first one wrote, so it returns false and changes
      // nothing.
      expect([siapkanSetelanGame(bidang, 'tanjakan'), siapkanSetelanGame(bidang, 'tanjakan')]).toEqual([true, false]);
      expect(siapkanSetelanGame(bidang, 'global')).toBe(false);
    }
    // Every plain object inherits a property with this name, so the lookup of an area must count
    // own keys only.
    expect(siapkanSetelanGame('constructor', 'tanjakan')).toBe(false);
    const { docs, look } = ambilKeadaan();
    // 'g' is global and stays, 'g2' becomes 'salin' because that action names it in from, 'lain'
    // belongs to another game and 'hilang' to none, so both turn empty. The fifth slot is filled
    // up with an empty text. maxQueue stays with the account.
    expect(docs.kontrol?.data?.games?.tanjakan).toEqual({
      pengaman: { hpOn: true, hpApps: ['a'], zones: [] },
      slots: ['g', 'salin', '', '', ''],
    });
    expect(docs.suara?.data?.games?.tanjakan).toEqual({ sounds: SUARA.sounds, tts: SUARA.tts });
    // The account has its guide switched off; here it is on, because the game's defaults are
    // applied after the account's look was copied.
    expect(look?.games?.tanjakan).toMatchObject({
      theme: { key: 'neon' },
      widgets: { guide: { on: true, gaya: 'chip' } },
    });
  });

  it('fills up an overlay look that lacks its widgets', async () => {
    const { ambilKeadaan, siapkanSetelanGame } = await buka();
    // zombi has a theme but no widgets, so only the widgets come from the account. The game's
    // defaults are not applied on this path, and the guide stays off.
    expect(siapkanSetelanGame('look', 'zombi')).toBe(true);
    expect(ambilKeadaan().look?.games?.zombi).toMatchObject({
      theme: { key: 'kaca' },
      widgets: { guide: { on: false } },
    });
  });
});

it('lays a game’s phone safety over the account’s', async () => {
  const { ambilKeadaan, ambilPengamanGame, ubahKeadaan } = await buka();
  // Without a part of its own, a game gets the account's object itself and not a copy.
  expect(ambilPengamanGame(ambilKeadaan(), 'zombi')).toBe(KONTROL.pengaman);
  const data = { ...KONTROL, games: { zombi: { pengaman: { hpOn: false, maxQueue: 99 } } } };
  ubahKeadaan(({ docs }) => ({ docs: { ...docs, kontrol: { state: 'siap', data } } }));
  const pengaman = ambilPengamanGame(ambilKeadaan(), 'zombi');
  // Only hpOn is taken over: the game's maxQueue of 99 is ignored and the account's 7 stays.
  expect(pengaman).toEqual({ ...KONTROL.pengaman, hpOn: false });
  expect(ambilPengamanGame(ambilKeadaan(), 'zombi')).toBe(pengaman);
});

it('merges a game’s sounds into the account’s, and edits only its own part', async () => {
  const { ambilKeadaan, dokSuaraUntukGame, ubahSuaraGame } = await buka();
  expect(dokSuaraUntukGame(ambilKeadaan(), 'tanjakan')).toBe(SUARA);
  const zombi = dokSuaraUntukGame(ambilKeadaan(), 'zombi');
  expect(zombi).toMatchObject({ sounds: [{ id: 'a' }, { id: 'b', vol: 40 }, { id: 'z' }], tts: { rate: 2 } });
  // A volume of 100 equals a missing one, so the account's entry is passed on untouched.
  expect(zombi.sounds?.[0]).toBe(SUARA.sounds[0]);
  expect(dokSuaraUntukGame(ambilKeadaan(), 'zombi')).toBe(zombi);

  // tanjakan has no part yet, and an edit must not create one; the check below finds zombi alone.
  ubahSuaraGame('tanjakan', () => ({ aktif: false }));
  ubahSuaraGame('zombi', (bagian) => ({ ...bagian, aktif: false }));
  expect(ambilKeadaan().docs.suara?.data?.games).toEqual({ zombi: { ...SUARA.games?.zombi, aktif: false } });
  // The account's switch counts for games without one, also after it was turned.
  ubahSuaraGame('zombi', ({ aktif: _, ...bagian }) => bagian);
  expect(dokSuaraUntukGame(ambilKeadaan(), 'zombi').aktif).toBeUndefined();
  // zombi's part is the same object before and after this edit. The merged result may therefore
  // not be remembered by that part alone, or the old switch would come back.
  ubahSuaraGame(null, (data) => ({ ...data, aktif: false }));
  expect(dokSuaraUntukGame(ambilKeadaan(), 'zombi').aktif).toBe(false);
});

describe('the one-time migration', () => {
  async function bukaMigrasi(post: () => Promise<unknown>) {
    const { buatMigrasiPerGame } = await buka();
    const kait = { post: vi.fn(post), muatUlang: vi.fn(async () => {}), selesai: vi.fn() };
    return { ...kait, migrasi: buatMigrasiPerGame(kait) };
  }

  it('waits for the end of a live and then runs again', async () => {
    const { migrasi, muatUlang, post, selesai } = await bukaMigrasi(async () => ({}));
    const { GalatApi } = await import('../../inti/api');
    // An account that already carries the version needs no request, and the end of a live then has
    // nothing to repeat.
    expect(await migrasi.sebelumMuat({ perGameV: 1 })).toBe('mati');
    expect(await migrasi.liveSelesai()).toBe('mati');
    // Only the first request fails; the next one falls back to the function given above and
    // succeeds.
    post.mockRejectedValueOnce(new GalatApi('bentrok', 409));
    expect(await migrasi.sebelumMuat({})).toBe('live');
    expect(await migrasi.liveSelesai()).toBe('ok');
    expect([selesai, muatUlang].map((isi) => isi.mock.calls.length)).toEqual([1, 1]);
  });

  it('lets the settings load after a while and loads them again when it is done', async () => {
    let jawab = (_: unknown) => {};
    const { migrasi, muatUlang, post } = await bukaMigrasi(() => new Promise((isi) => (jawab = isi)));
    const hasil = Promise.all([migrasi.sebelumMuat({}), migrasi.sebelumMuat({})]);
    await vi.advanceTimersByTimeAsync(20_000);
    // Both callers share one request, and both are let go when the waiting time is over.
    expect([await hasil, post.mock.calls.length]).toEqual([['lambat', 'lambat'], 1]);
    // The late answer still counts: it makes the settings load again.
    jawab({ already: true });
    await vi.advanceTimersByTimeAsync(0);
    expect(muatUlang).toHaveBeenCalled();
  });

  it('does not take the answer for an account that has signed out for the next one’s', async () => {
    const jawab: ((isi: unknown) => void)[] = [];
    const { migrasi, selesai } = await bukaMigrasi(() => new Promise((isi) => jawab.push(isi)));
    const lama = migrasi.sebelumMuat({});
    migrasi.lupakan();
    const baru = migrasi.sebelumMuat({});
    // The first answer arrives after lupakan, so it must end as 'mati' without calling selesai.
    // The second caller has sent a request of its own, which jawab[1] answers.
    jawab[0]({});
    expect(await lama).toBe('mati');
    expect(selesai).not.toHaveBeenCalled();
    jawab[1]({});
    expect(await baru).toBe('ok');
  });
});
