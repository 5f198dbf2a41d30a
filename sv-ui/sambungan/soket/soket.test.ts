/*
 * Runs the socket modules against a fake service on a fake clock, and checks how they connect,
 * reconnect, ping and pass messages on. A test calls buka for a signed-in world whose first socket
 * is made but not yet opened, then plays the service itself: it opens the socket, greets with
 * hello, sends messages or cuts the line. What follows is read from the store, the messages sent
 * and the sockets made so far. The functions that would act on live events are mocks, so their
 * calls show which events ran, were only counted, or were replayed.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol, SoketUji } from '../../../uji/dunia-kontrol';
import { hitungEventLive, jalankanEventLive, putarUlangEvent } from '../../aksi/masukan-live';
import type { SesiLive } from '../../inti/toko/keadaan';

// The result of putarUlangEvent stands for the number of actions skipped: none for an event that
// is young enough, two for one that is too old. The log test further down adds these up.
vi.mock('../../aksi/masukan-live', () => ({
  hitungEventLive: vi.fn(),
  jalankanEventLive: vi.fn(),
  putarUlangEvent: vi.fn((_e: unknown, muda: boolean) => (muda ? 0 : 2)),
}));

beforeEach(() => {
  vi.useFakeTimers({ now: 1_000_000 });
  // Fixes the random part of the delays, without which exact figures such as 290 could not be
  // expected.
  vi.spyOn(Math, 'random').mockReturnValue(0.99);
  vi.clearAllMocks();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * The async form also lets promises settle between timers, which the token refresh and the
 * reconnects depend on.
 */
const maju = (ms: number) => vi.advanceTimersByTimeAsync(ms);

/**
 * Builds the world first and imports the modules afterwards, so that code run on import meets the
 * fakes and the given storage. Messages go through the real urusPesanSoket, and the last wait of 0
 * ms lets the first socket come into being before a test asks for it.
 */
async function buka(simpanan?: Map<string, string>) {
  const dunia = bukaDuniaKontrol({ 'POST /v1/auth/refresh': () => ({ access: 'baru', refresh: 'r' }) }, simpanan);
  vi.stubGlobal('addEventListener', vi.fn());
  const token = await import('../../inti/api/token');
  token.simpanToken({ access: 'a', refresh: 'r' });
  const soket = await import('./index');
  const toko = await import('../../inti/toko');
  toko.ubahKeadaan({ auth: 'in' });
  soket.mulaiSoket((await import('./urus-pesan')).urusPesanSoket);
  soket.sambungSoket();
  await maju(0);
  // The given fields are spread last and so replace the defaults. The default features lack
  // 'pelaku', which means that ev_mulai gives this page the turn at once.
  const hello = (isi: Record<string, unknown> = {}) =>
    dunia.soket().terima({ t: 'hello', me: { admin: true }, fitur: ['seq', 'tt_ok', 'aksi_stat'], ...isi });
  return {
    ...dunia,
    ...soket,
    ...toko,
    hello,
    /** Waits until another socket is made, and tells how long that took, in steps of 10 ms. */
    async jeda() {
      // Advances 1 ms at a time until the count of sockets changes, then rounds down, so 295 would
      // be told as 290. The loop has no limit of its own: it needs a reconnect that really comes.
      const [banyak, mulai] = [SoketUji.semua.length, Date.now()];
      while (SoketUji.semua.length === banyak) await maju(1);
      return Math.floor((Date.now() - mulai) / 10) * 10;
    },
    // Looks only at the socket in use now, so the count begins again after a reconnect.
    kirim: (t: string) => dunia.soket().terkirim.filter((pesan) => pesan.t === t),
  };
}

const SESI: SesiLive = { id: 's1', gameCode: 'tanjakan', gameId: 'tanjakan', startedAt: 1, handle: 'budi' };

describe('the connection', () => {
  it('greets the service with the token and the position in the events', async () => {
    const simpanan = new Map([['sv.ev', JSON.stringify({ sesi: 's1', ep: 'e', seq: 41 })]]);
    const { ambilKeadaan, hello, kirim, soket } = await buka(simpanan);
    expect(soket().url).toBe('wss://api.test/v1/ws');
    soket().buka();
    expect(kirim('hello')).toMatchObject([
      { token: 'a', device: { desktop: false }, jendela: 1, seqSesi: 's1', lastEp: 'e', lastSeq: 41 },
    ]);
    // An open socket is not enough to be 'on'; that takes the greeting.
    expect(ambilKeadaan().net.ws).toBe('connecting');
    hello();
    expect(ambilKeadaan()).toMatchObject({ net: { ws: 'on', error: '' }, me: { admin: true }, dataVersion: 1 });
    expect(kirim('game_dibuka')).toEqual([{ t: 'game_dibuka', game: 'royale' }]);
    // The pong in each second keeps the connection alive, so that only the pace of the pings is
    // measured.
    for (let i = 0; i < 30; i++) {
      await maju(1000);
      soket().terima({ t: 'pong' });
    }
    expect(kirim('ping')).toHaveLength(4);
  });

  it('comes back after 0.3, 1, 2, 4, 8 and 15 s, whether it never opens or never gets a greeting', async () => {
    const { jeda, soket } = await buka();
    const jedaan: number[] = [];
    // Odd rounds open the socket before it drops, even ones do not. Neither is greeted, so the
    // delay keeps growing and then stays at 15 s.
    for (let i = 0; i < 7; i++) {
      if (i % 2) soket().buka();
      soket().putus();
      jedaan.push(await jeda());
    }
    expect(jedaan).toEqual([290, 1000, 2000, 4000, 8000, 15_000, 15_000]);
  });

  it('gives up a socket that does not open within 10 s', async () => {
    const { jeda, soket } = await buka();
    const pertama = soket();
    // Made up of 10 s of waiting and the first delay of 0.3 s, which reads as 290 after rounding.
    expect(await jeda()).toBe(10_290);
    expect([pertama.kodeTutup, pertama.alasanTutup]).toEqual([4000, 'buka']);
    // Nothing that still comes from it counts.
    pertama.putus();
    // Again 10 s, now with the second delay of 1 s. Had the late close of the first socket
    // counted, another one would have come sooner.
    expect(await jeda()).toBe(11_000);
  });

  it('gives up a socket that opens and is not greeted within 10 s', async () => {
    const { ambilKeadaan, hello, jeda, soket } = await buka();
    soket().buka();
    expect(await jeda()).toBe(10_290);
    soket().buka();
    hello();
    // Longer than the 10 s allowed for a greeting, yet shorter than the 16 s after which a socket
    // outside a live is dropped for missing pongs. One that is still there shows that hello ended
    // the wait.
    await maju(11_000);
    expect([SoketUji.semua.length, ambilKeadaan().net.ws]).toEqual([2, 'on']);
  });

  it('renews the sign-in after close code 4001: three times at once, then at the normal pace', async () => {
    const { apa, hello, jeda, kirim, soket } = await buka();
    const jedaan: number[] = [];
    for (let i = 0; i < 4; i++) {
      soket().buka();
      soket().putus(4001);
      jedaan.push(await jeda());
    }
    // The three quick attempts count as failures too: the fourth waits 4 s, which is the fourth
    // step of 0.3, 1, 2 and 4.
    expect(jedaan).toEqual([0, 0, 0, 4000]);
    expect(apa().filter((isi) => isi.endsWith('/refresh'))).toHaveLength(4);
    soket().buka();
    expect(kirim('hello')).toMatchObject([{ token: 'baru' }]);
    hello();
    soket().putus();
    // The greeting has set the row of delays back to its first step.
    expect(await jeda()).toBe(290);
  });

  // The last figure is the time until the drop; 0 means that the socket is still there after a
  // minute, as happens when the service does not name the feature 'seq'.
  it.each([
    [true, ['seq'], 6000],
    [false, ['seq'], 16_000],
    [true, [], 0],
  ])('in a live %s with features %j it drops a socket that answers no ping after %i ms', async (live, fitur, ms) => {
    const { hello, soket, ubahKeadaan } = await buka();
    ubahKeadaan({ session: live ? SESI : null });
    const ini = soket();
    ini.buka();
    hello({ fitur, session: undefined });
    const mulai = Date.now();
    // Steps of a second make the measured time a multiple of 1000, and the limit ends the loop for
    // the row that never drops.
    while (!ini.kodeTutup && Date.now() - mulai < 60_000) await maju(1000);
    expect([ini.alasanTutup, ini.kodeTutup && Date.now() - mulai]).toEqual([ms ? 'pong' : '', ms]);
  });

  it('keeps the socket of a live in which nothing happens', async () => {
    const { hello, kirim, soket, ubahKeadaan } = await buka();
    ubahKeadaan({ session: SESI });
    soket().buka();
    await maju(500);
    hello({ session: undefined });
    for (let i = 0, dijawab = 0; i < 600; i++) {
      await maju(100);
      // Sends one pong for each ping not answered yet, at most 100 ms late, over 600 steps, which
      // make one minute.
      while (dijawab < kirim('ping').length && ++dijawab) soket().terima({ t: 'pong' });
    }
    expect(SoketUji.semua).toHaveLength(1);
  });

  it('does not take its own sleep for a dead connection, and finds one that has died meanwhile', async () => {
    const { hello, soket, ubahKeadaan } = await buka();
    ubahKeadaan({ session: SESI });
    soket().buka();
    hello({ session: undefined });
    // As for a page in the background, whose timers are woken once a minute.
    const semenit = async () => {
      // Setting the clock fires no timers. The page therefore sees a minute go by while its timers
      // have run for one second only.
      vi.setSystemTime(Date.now() + 59_000);
      await maju(1000);
    };
    for (let i = 0; i < 3; i++) {
      await semenit();
      soket().terima({ t: 'pong' });
      await maju(100);
    }
    expect(SoketUji.semua).toHaveLength(1);
    await semenit();
    // Enough for the 2 s that a check waits for its pong and the 0.3 s until the next socket.
    await maju(2500);
    expect([SoketUji.semua.length, SoketUji.semua[0]?.alasanTutup]).toEqual([2, 'cek']);
  });

  it('is checked when the network comes back', async () => {
    const { cekSambunganLayanan, hello, jeda, soket } = await buka();
    soket().buka();
    hello();
    await maju(10);
    cekSambunganLayanan();
    await maju(100);
    soket().terima({ t: 'pong' });
    await maju(3000);
    expect(SoketUji.semua).toHaveLength(1);
    cekSambunganLayanan();
    // The first check was answered after 100 ms and left the socket alone. This one gets no pong:
    // 2 s of waiting and 0.3 s of delay, rounded down.
    expect(await jeda()).toBe(2290);
    expect(SoketUji.semua[0]?.alasanTutup).toBe('cek');
  });

  it('ends with the sign-out', async () => {
    const { ambilKeadaan, hentikanSoket, hello, kirimSoket, soket } = await buka();
    soket().buka();
    hello();
    hentikanSoket();
    // Comes after the stop and must not reach the store, so overlays stays 0.
    soket().terima({ t: 'overlays', count: 3 });
    await maju(60_000);
    expect([SoketUji.semua.length, ambilKeadaan().net.ws, ambilKeadaan().overlays]).toEqual([1, 'off', 0]);
    expect(kirimSoket({ t: 'ping' })).toBe(false);
  });

  it('reports the queue every minute of a live', async () => {
    const { hello, kirim, soket, ubahKeadaan } = await buka();
    soket().buka();
    hello();
    const detik = async (n: number) => {
      // Without these pongs the socket would be dropped after 6 s of the live, and the reports
      // with it.
      for (let i = 0; i < n; i++) {
        await maju(1000);
        soket().terima({ t: 'pong' });
      }
    };
    await detik(70);
    expect(kirim('aksi_stat')).toEqual([]);
    ubahKeadaan({ session: SESI });
    await detik(70);
    expect(kirim('aksi_stat')).toHaveLength(2);
  });
});

describe('what the service says', () => {
  async function siap() {
    const isi = await buka();
    isi.soket().buka();
    isi.hello();
    return isi;
  }

  it('keeps the newest lines of each list', async () => {
    const { ambilKeadaan, soket } = await siap();
    for (let i = 0; i < 250; i++) {
      soket().terima({ t: 'feed', row: { at: i } }, { t: 'log', line: `${i}` }, { t: 'warn', text: `w${i}` });
    }
    const { feed, logLines, toasts, warns } = ambilKeadaan();
    expect([feed.length, feed[0]?.at, logLines.length, logLines.at(-1)]).toEqual([60, 249, 200, '249']);
    expect([warns.length, warns[0]?.text, toasts.at(-1)?.text]).toEqual([20, 'w249', 'w249']);
    // A full list is cut to 60 rows as well, and a logAll without lines empties the log.
    soket().terima({ t: 'feedAll', rows: Array(99).fill({}) }, { t: 'logAll' });
    expect([ambilKeadaan().feed.length, ambilKeadaan().logLines.length]).toEqual([60, 0]);
  });

  it('ignores kinds that it does not know and text that is no message', async () => {
    const { soket } = await siap();
    // 'constructor' exists on every plain object, so a careless lookup by kind would find a
    // function to call. The test has no expectation: it passes when nothing throws.
    soket().terima({ t: 'constructor' }, { t: 'entah' }, {});
    soket().onmessage?.({ data: 'x' });
    soket().onmessage?.({ data: 'null' });
  });

  it('runs each live event once, and replayed ones only while they are young', async () => {
    const { ambilKeadaan, soket } = await siap();
    const ev = (seq: number, t: string, lain = {}) => ({ t: 'ev', seq, e: { t }, ...lain });
    // The second event with number 1 is a repeat and is dropped.
    soket().terima({ t: 'ev_mulai', sesi: 's1', ep: 'e', seq: 0 }, ev(1, 'gift'), ev(1, 'gift'), ev(2, 'chat'));
    expect(vi.mocked(jalankanEventLive).mock.calls.map(([e]) => e?.t)).toEqual(['gift', 'chat']);

    // A gift may be up to 60 s old here, so 59 s passes and 61 s does not; a chat has a shorter
    // limit and is too old at 11 s.
    soket().terima(
      ev(3, 'gift', { replay: true, umurMs: 59_000 }),
      ev(4, 'gift', { replay: true, umurMs: 61_000 }),
      ev(5, 'chat', { replay: true, umurMs: 11_000 }),
    );
    expect(vi.mocked(putarUlangEvent).mock.calls.map(([, muda]) => muda)).toEqual([true, false, false]);
    // The summary is written 1.5 s after the last addition: two skipped actions from each of the
    // two old events make 4, aged 11 to 61 s.
    await maju(1500);
    expect(ambilKeadaan().aksiLog).toMatchObject([
      { text: '4 aksi terlewat (11–61 dtk), tidak dijalankan', ok: false },
    ]);
  });

  it('keeps the events that come before the actions are loaded', async () => {
    const { soket, ubahKeadaan } = await siap();
    ubahKeadaan({ docs: { aksi: { state: 'memuat' } } });
    soket().terima({ t: 'ev', seq: 1, e: { t: 'gift' } }, { t: 'ev', seq: 2, e: { t: 'chat' } });
    expect(jalankanEventLive).not.toHaveBeenCalled();
    vi.spyOn(console, 'error').mockImplementationOnce(() => {});
    // The first event fails on purpose; the second must run all the same.
    vi.mocked(jalankanEventLive).mockImplementationOnce(() => {
      throw new Error('an odd action');
    });
    ubahKeadaan({ docs: { aksi: { state: 'siap', data: { v: 1, actions: [], points: [] } } } });
    expect(vi.mocked(jalankanEventLive).mock.calls.map(([e]) => e?.t)).toEqual(['gift', 'chat']);
  });

  it('leaves the events to the page whose turn it is, and goes on where that one stopped', async () => {
    const { hello, kirim, soket } = await buka();
    const ev = (seq: number, msgId = `${seq}`) => ({ t: 'ev', seq, e: { t: 'gift', msgId } });
    const dijalankan = () => vi.mocked(jalankanEventLive).mock.calls.map(([e]) => e?.msgId);
    soket().buka();
    hello({ fitur: ['seq', 'pelaku'] });
    // This page has no turn yet, so the three events wait. The ev_ok then settles 1 and 2, which
    // are counted but not run, and 3 goes on waiting.
    soket().terima({ t: 'ev_mulai', sesi: 's1', ep: 'e', seq: 0 }, ev(1), ev(2), ev(3), { t: 'ev_ok', upto: 2 });
    expect([dijalankan(), vi.mocked(hitungEventLive).mock.calls.length]).toEqual([[], 2]);
    // The viewers message comes before the turn and is not kept for later, so only 3 and 4 run.
    soket().terima({ t: 'viewers', count: 3 }, { t: 'pelaku', ya: true }, ev(4));
    expect(dijalankan()).toEqual(['3', '4']);
    expect(kirim('ev_ok').at(-1)).toEqual({ t: 'ev_ok', upto: 4, serius: null });

    // After a sleep the news may be old: first the service says whose turn it is.
    vi.setSystemTime(Date.now() + 8000);
    soket().terima(ev(5), { t: 'pelaku', ya: false }, { t: 'ev_ok', upto: 5 }, { t: 'pong' });
    // Event 5 was still waiting when the turn was taken away, so the report stops at 4. The ev_ok
    // after it settles 5, which is why 5 is missing from the final list.
    expect(kirim('ev_ok').at(-1)).toEqual({ t: 'ev_ok', upto: 4, lepas: true, serius: null });
    soket().terima(ev(6), { t: 'pelaku', ya: true });
    vi.setSystemTime(Date.now() + 8000);
    // Here the pong alone confirms that the turn is still this page's, and 7 runs.
    soket().terima(ev(7), { t: 'pong' });
    expect(dijalankan()).toEqual(['3', '4', '6', '7']);
  });

  it('does not act in the next live because it has acted in the last one', async () => {
    const { hello, soket } = await buka();
    const ev = (seq: number) => ({ t: 'ev', seq, e: { t: 'gift', msgId: `${seq}` } });
    const mulai = (sesi: string) => ({ t: 'ev_mulai', sesi, ep: sesi, seq: 0 });
    soket().buka();
    hello({ fitur: ['seq', 'pelaku'] });
    // The start of s2 takes the turn back and begins the numbers anew: its events 1 and 2 wait,
    // and 1 is no repeat of the one in s1.
    soket().terima(mulai('s1'), { t: 'pelaku', ya: true }, ev(1), mulai('s2'), ev(1), ev(2));
    expect(jalankanEventLive).toHaveBeenCalledTimes(1);
    soket().terima({ t: 'pelaku', ya: true });
    expect(jalankanEventLive).toHaveBeenCalledTimes(3);
  });

  it('leaves a live of the phone to the phone', async () => {
    const { soket, ubahKeadaan } = await siap();
    ubahKeadaan({ session: { ...SESI, asal: 'hp' } });
    soket().terima({ t: 'ev', seq: 1, e: { t: 'gift' } }, { t: 'viewers', count: 3 });
    expect(jalankanEventLive).not.toHaveBeenCalled();
  });
});
