/*
 * Tests a live from its start to its end: the question about the channel, the request to the
 * service, the state that follows from a session, and the ways in which it closes. Each test calls
 * buka, which prepares the test world with a signed-in account and, if asked, a desktop host made
 * of mocks. Sessions come in through terapkanSesi and ends through terapkanAkhirSesi, as they
 * would from the service. The tests then compare requests, toasts, the state and the calls to the
 * host.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';
import type { SesiLive } from '../../inti/toko/keadaan';

beforeEach(() => {
  // The expected start and end times below are all worked out from this clock of 1,000,000 ms.
  vi.useFakeTimers({ now: 1_000_000 });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const SESI: SesiLive = { id: 's1', gameCode: 'tanjakan', gameId: 'tanjakan', startedAt: 5, handle: 'budi' };
const MULAI = 'POST /v1/sessions';

async function buka(desktop = false) {
  const dunia = bukaDuniaKontrol({ [MULAI]: { session: SESI } });
  const host = {
    live: { mulai: vi.fn(async () => {}), selesai: vi.fn(async () => {}) },
    mini: vi.fn(async () => {}),
    tiktok: { start: vi.fn(async () => {}), stop: vi.fn(async () => {}), onEvents: vi.fn(), onStatus: vi.fn() },
  };
  // The host has to be in place before the imports: the code under test reads diDesktop as a plain
  // value, not through a call.
  if (desktop) vi.stubGlobal('sv', { ...host, isDesktop: true, exe: { server: 'https://api.test' } });
  (await import('../../inti/api/token')).simpanToken({ access: 'a' });
  const toko = await import('../../inti/toko');
  // The linked handle is what makes mulaiSesiLive ask about the channel; without one it would go
  // straight to the request.
  toko.ubahKeadaan({ me: { tiktok: { handle: 'budi' }, perGameV: 1 }, auth: 'in' });
  const pesan = () => toko.ambilKeadaan().toasts.map(({ text }) => text);
  return { ...dunia, ...toko, ...(await import('./sesi')), ...(await import('./ikuti-sesi')), host, pesan };
}

describe('starting a live', () => {
  it('asks for the channel first on the desktop, then creates the session', async () => {
    const { ambilKeadaan, mulaiSesiLive, permintaan, pesan } = await buka();
    // Without channelOk the call only stores the question in channelAsk and returns; nothing is
    // sent until the second call confirms it.
    expect(await mulaiSesiLive('tanjakan')).toBeUndefined();
    expect(ambilKeadaan().channelAsk).toMatchObject({ game: 'tanjakan', opsi: {} });
    expect(permintaan).toEqual([]);
    expect(await mulaiSesiLive('tanjakan', { channelOk: true, channelId: 3 })).toEqual(SESI);
    expect(permintaan[0]?.body).toEqual({ game: 'tanjakan', gameId: 'tanjakan', channelId: '3' });
    expect(ambilKeadaan()).toMatchObject({ starting: false, session: { id: 's1' }, live: { on: true } });
    expect(pesan()).toHaveLength(1);
  });

  it.each([
    ['the phone', 'tanjakan', { asal: 'hp' as const }, { asal: 'hp', hp: { versionCode: 0 } }],
    ['an own game', 'ml', { channelOk: true }, { game: 'luar', gameId: 'ml', title: 'Mobile Legends' }],
    ['a test by an admin', 'tanjakan', { handle: ' @sari ' }, { handle: 'sari' }],
  ])('tells the service of %s', async (_nama, game, opsi, body) => {
    const { mulaiSesiLive, permintaan } = await buka();
    await mulaiSesiLive(game, opsi);
    expect(permintaan[0]?.body).toMatchObject(body);
  });

  it('starts one at a time, and nothing for a game that the catalogue does not show', async () => {
    const { buatSesiLive, permintaan, pesan } = await buka();
    // Plain objects inherit a member called constructor, so the catalogue lookup must not take
    // that name for a game.
    expect(await buatSesiLive('constructor')).toBeUndefined();
    expect([permintaan.length, pesan()]).toEqual([0, ['Game ini belum tersedia di server.']]);
    // The first call sets starting before it waits for the service, so the second one finds it set
    // and returns without a request.
    await Promise.all([buatSesiLive('tanjakan'), buatSesiLive('tanjakan')]);
    expect(permintaan).toHaveLength(1);
  });

  // The code passes '#/g/koneksi/tiktok' to pindahRute, which ends up at the address expected
  // here. For sudah_live the page stays and the account is loaded, which brings the running
  // session along.
  it.each([
    ['tiktok_belum_terhubung', '#/akun/perangkat/tiktok', []],
    ['roblox_belum_terhubung', '#/akun/perangkat/roblox', []],
    ['sudah_live', '', ['GET /v1/me']],
  ])('leads on from the refusal %s', async (error, hash, lalu) => {
    const { ambilKeadaan, apa, buatSesiLive, jawaban, pesan } = await buka();
    Object.assign(jawaban, { [MULAI]: [409, { error, pesan: 'Tidak bisa.' }], 'GET /v1/me': { session: SESI } });
    await buatSesiLive('tanjakan');
    // buatSesiLive does not wait for the reload of the account, so the pending promises get a turn
    // here before the checks.
    await vi.advanceTimersByTimeAsync(0);
    expect([location.hash, pesan(), ambilKeadaan().starting]).toEqual([hash, ['Tidak bisa.'], false]);
    expect(apa().slice(1)).toEqual(lalu);
    expect(ambilKeadaan().session?.id).toBe(lalu.length ? 's1' : undefined);
  });
});

describe('following the live', () => {
  it('empties the feeds for another live only', async () => {
    const { ambilKeadaan, terapkanSesi, ubahKeadaan } = await buka();
    terapkanSesi(SESI);
    ubahKeadaan({ logLines: ['x'], rekorCombo: null, viewers: 900 });
    // The same id is an update of the running live and keeps its feeds; only a different id
    // empties them.
    terapkanSesi({ ...SESI, status: 'jalan' });
    expect(ambilKeadaan()).toMatchObject({ logLines: ['x'], viewers: 900 });
    terapkanSesi({ ...SESI, id: 's2' });
    expect(ambilKeadaan()).toMatchObject({ logLines: [], viewers: null });
  });

  it('knows how long it has run, whatever the time is on this device', async () => {
    const { ambilKeadaan, terapkanSesi } = await buka();
    // The start is the clock minus lamaMs, 1,000,000 − 60,000 = 940,000, and not the startedAt
    // that was sent. The second reading would give 939,700, but so small a difference is ignored,
    // which keeps the shown time from jumping.
    for (const lamaMs of [60_000, 60_300]) {
      terapkanSesi({ ...SESI, startedAt: 400_000, lamaMs });
      expect([ambilKeadaan().session?.startedAt, ambilKeadaan().live.startedAt]).toEqual([940_000, 940_000]);
    }
    // 1,000,000 − 660,000 = 340,000 is far from the known start, so this time it is taken over.
    terapkanSesi({ ...SESI, startedAt: 400_000, lamaMs: 660_000 });
    expect(ambilKeadaan().live.startedAt).toBe(340_000);
  });

  it('knows a game that only an admin may pick while it is being played, and an own game once its list is there', async () => {
    const { ambilKeadaan, pantauGameLuar, terapkanSesi, ubahKeadaan } = await buka();
    // With this watch running, live.game is worked out again when the list of own games arrives,
    // and changes from luar to ff without a new session.
    pantauGameLuar();
    terapkanSesi({ ...SESI, gameCode: 'zombi', gameId: 'zombi' });
    expect(ambilKeadaan().live.game).toBe('zombi');
    terapkanSesi({ ...SESI, id: 's2', gameCode: 'luar', gameId: 'ff', title: 'Free Fire' });
    expect(ambilKeadaan().live.game).toBe('luar');
    const data = { v: 1, actions: [], points: [], games: [{ id: 'ff', name: 'Free Fire' }] };
    ubahKeadaan({ docs: { aksi: { data, state: 'siap' } } });
    expect(ambilKeadaan().live.game).toBe('ff');
  });

  // The end is the clock plus sisaMs, so 5000 gives 1,005,000, and a negative rest counts as now.
  // A pada of 0, a cancelled plan or a missing sisaMs gives 0, which means that no end is planned.
  it.each([
    [{ pada: 9, sisaMs: 5000 }, 1_005_000],
    [{ pada: 9, sisaMs: -1 }, 1_000_000],
    [{ pada: 0, sisaMs: 5000 }, 0],
    [{ pada: 9, sisaMs: 5000, batal: true }, 0],
    [{ pada: 9 }, 0],
  ])('knows when the service will end it: %j', async (akhirOtomatis, pada) => {
    const { ambilKeadaan, terapkanSesi } = await buka();
    terapkanSesi({ ...SESI, akhirOtomatis });
    expect(ambilKeadaan().akhirSampai).toBe(pada);
  });

  it('tells the desktop host of each live once, and starts and stops its reader', async () => {
    const { host, kabariHostLive, terapkanAkhirSesi, terapkanSesi } = await buka(true);
    terapkanSesi(SESI);
    // A copy with the same id must not reach the host again. Only the true passed to
    // kabariHostLive further down repeats the call for a live already announced.
    terapkanSesi({ ...SESI });
    expect(host.live.mulai.mock.calls).toEqual([[{ sesi: 's1', game: 'tanjakan' }]]);
    expect(host.tiktok.start.mock.calls).toEqual([['budi']]);
    kabariHostLive(SESI, true);
    expect(host.live.mulai).toHaveBeenCalledTimes(2);
    terapkanAkhirSesi({ session: 's1', reason: 'selesai' });
    expect([host.live.selesai, host.tiktok.stop, host.mini].map((f) => f.mock.calls.length)).toEqual([1, 1, 1]);
  });
});

describe('the end of a live', () => {
  // An unknown reason has no phrase and selesai would only repeat the sentence, so neither gets
  // brackets.
  it.each([
    ['selesai', 'Live selesai. Laporan ada di Riwayat live.'],
    ['entah', 'Live selesai. Laporan ada di Riwayat live.'],
    ['aplikasi_terputus', 'Live selesai (aplikasi terputus lebih dari 10 menit). Laporan ada di Riwayat live.'],
  ])('closes it here and says why: %s', async (reason, teks) => {
    const { ambilKeadaan, pesan, terapkanAkhirSesi, terapkanSesi } = await buka();
    terapkanSesi(SESI);
    terapkanAkhirSesi({ session: 's1', reason, summary: { durationS: 9 } });
    expect(ambilKeadaan()).toMatchObject({ session: null, live: { on: false }, lastEnded: { id: 's1', reason } });
    expect(pesan()).toEqual([teks]);
  });

  it('is not taken for the end of the next one', async () => {
    const { ambilKeadaan, pesan, terapkanAkhirSesi, terapkanSesi } = await buka();
    terapkanSesi({ ...SESI, id: 's2' });
    // The news is about s1 while s2 runs: it is noted in lastEnded, but s2 goes on and no toast
    // appears.
    terapkanAkhirSesi({ session: 's1', reason: 'selesai' });
    expect(ambilKeadaan()).toMatchObject({ session: { id: 's2' }, live: { on: true }, lastEnded: { id: 's1' } });
    expect(pesan()).toEqual([]);
  });

  // Success alone does not close the live here; that waits for the service's ended message.
  // sesi_tidak_ada clears it at once, since there is nothing left to end. Any other failure keeps
  // it and returns the same text that the toast shows.
  it.each([
    [200, {}, 's1', 0],
    [404, { error: 'sesi_tidak_ada' }, undefined, 0],
    [500, {}, 's1', 1],
  ])('is asked of the service, which answers %i', async (status, isi, id, toast) => {
    const { akhiriSesiLive, ambilKeadaan, jawaban, pesan, terapkanSesi } = await buka();
    jawaban['POST /v1/sessions/s1/end'] = [status, isi];
    terapkanSesi(SESI);
    const galat = await akhiriSesiLive();
    expect([ambilKeadaan().session?.id, pesan().length]).toEqual([id, toast]);
    expect(galat).toBe(pesan()[0] ?? '');
  });

  it('leads to a new sign-in when the old one is over, and waits for it', async () => {
    const { akhiriSesiLive, ambilKeadaan, jawaban, terapkanSesi } = await buka();
    const token = await import('../../inti/api/token');
    (await import('../akun/masuk')).pasangKaitMasuk();
    // The access token is about to run out, so the request to end the live first needs a refresh,
    // which is refused with 401.
    token.simpanToken({ access: 'a', accessExpiresIn: 1, refresh: 'r' });
    jawaban['POST /v1/auth/refresh'] = [401, { error: 'perlu_masuk' }];
    terapkanSesi(SESI);
    // The promise is not awaited yet: the fake clock has to move first, or the waits inside the
    // call would never finish.
    const galat = akhiriSesiLive();
    await vi.advanceTimersByTimeAsync(20_000);
    expect(await galat).toBe('Sesi masuk berakhir. Silakan masuk lagi.');
    expect([ambilKeadaan().auth, ambilKeadaan().session, location.hash]).toEqual(['out', null, '#/masuk']);
    expect(token.adaMasukTersimpan()).toBe(false);
  });

  it('can be called off while the service only plans it', async () => {
    const { ambilKeadaan, batalkanAkhirOtomatis, jawaban, terapkanSesi } = await buka();
    // Without a running live the answer is null, and no request is made.
    expect(await batalkanAkhirOtomatis()).toBeNull();
    terapkanSesi({ ...SESI, akhirOtomatis: { pada: 9, sisaMs: 5000 } });
    // The empty answer makes the code build the cancelled plan itself: it keeps pada at 9, adds
    // batal and sets akhirSampai to 0.
    jawaban['POST /v1/sessions/s1/akhir-otomatis'] = {};
    await batalkanAkhirOtomatis();
    expect(ambilKeadaan()).toMatchObject({ akhirSampai: 0, session: { akhirOtomatis: { pada: 9, batal: true } } });
  });
});
