/*
 * Checks the event buffer by itself, with a clock that the test moves by hand, and then the whole
 * relay in a simulated desktop app. The second part uses fake timers and a fake socket, and plays
 * both the service and the TikTok reader. Modules are imported inside the helpers, after the test
 * world and its globals have been set up.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';
import type { EventLive } from '../../inti/toko/keadaan';

beforeEach(() => {
  bukaDuniaKontrol();
});
afterEach(() => vi.unstubAllGlobals());

/**
 * A new buffer for each test. The clock is an object, so a later change of `kini` reaches the
 * buffer through the closure.
 */
async function buka() {
  const { buatPengumpulTt } = await import('./pengumpul-tt');
  const log: string[] = [];
  const jam = { kini: 0 };
  const pengumpul = buatPengumpulTt(
    (teks) => log.push(teks),
    () => jam.kini,
  );
  return { pengumpul, log, jam };
}

/**
 * `awal` shifts the ids, so that later events continue an earlier row: one gift from 200 on is
 * 'gift200'.
 */
const buat = (t: EventLive['t'], banyak: number, awal = 0): EventLive[] =>
  Array.from({ length: banyak }, (_, i) => ({ t, msgId: `${t}${awal + i}` }));

it('hands events on in numbered batches of 200 and repeats what is not acknowledged', async () => {
  const { pengumpul } = await buka();
  pengumpul.tambah(buat('gift', 1000));
  // 1000 events fill exactly five batches, so the sixth call finds an empty queue.
  const semua = Array.from({ length: 6 }, () => pengumpul.batch(true));
  expect(semua.map((batch) => batch && [batch.n, batch.events.length])).toEqual([
    [1, 200],
    [2, 200],
    [3, 200],
    [4, 200],
    [5, 200],
    null,
  ]);
  pengumpul.ack(3);
  // A string is no valid acknowledgement. Had it counted as 9, batches 4 and 5 would be gone
  // below.
  pengumpul.ack('9');
  const ulang = pengumpul.kirimUlang();
  expect(ulang.map(({ n }) => n)).toEqual([4, 5]);
  // Three batches of 200 came before, so the fourth begins at 600.
  expect(ulang[0]?.events[0]?.msgId).toBe('gift600');
  pengumpul.kosongkan();
  pengumpul.tambah(buat('like', 1));
  // Clearing the buffer doesn't restart the numbers: five were used, so this is 6.
  expect(pengumpul.batch(true)?.n).toBe(6);
});

it('waits with new batches while 25 are unacknowledged', async () => {
  const { pengumpul } = await buka();
  // The 26th event is queued but gets no batch, which leaves 25 in flight and 1 waiting.
  for (let i = 0; i < 26; i++) {
    pengumpul.tambah(buat('like', 1));
    pengumpul.batch(true);
  }
  expect([pengumpul.terbang, pengumpul.panjang]).toEqual([25, 1]);
  // The limit holds only for batches that expect an acknowledgement.
  expect(pengumpul.batch(false)).toMatchObject({ events: [{ t: 'like' }] });
});

it('drops the oldest when it is full, and says so for gifts', async () => {
  const { pengumpul, log } = await buka();
  // One more than the limit of each kind, 2000 and 5000. The oldest of each goes, but only the
  // gift is logged.
  pengumpul.tambah([...buat('like', 2001), ...buat('gift', 5001)]);
  expect([pengumpul.panjang, pengumpul.gift]).toEqual([7000, 5000]);
  expect(log).toEqual(['1 gift dari pembaca TikTok di PC ini dibuang karena tampungan penuh (5000)']);
  expect(pengumpul.batch(false)?.events[0]?.msgId).toBe('like1');
  expect(pengumpul.ambil(({ t }) => t === 'gift')[0]?.msgId).toBe('gift1');
});

it('gives up events after 5 minutes, waiting or unacknowledged', async () => {
  const { pengumpul, log, jam } = await buka();
  // The batch below takes the first 200 gifts; 2 gifts and the like keep waiting, so both lists
  // hold events from time 0.
  pengumpul.tambah([...buat('gift', 200), ...buat('gift', 2), ...buat('like', 1)]);
  pengumpul.batch(true);
  // One millisecond past the limit; at 300,000 nothing would expire yet.
  jam.kini = 300_001;
  pengumpul.tambah(buat('chat', 1));
  expect(pengumpul.batch(true)?.events).toMatchObject([{ t: 'chat' }]);
  // Only the batch with the chat is left. The 200 gifts expire here, in a log line of their own
  // after that of the waiting events.
  expect(pengumpul.kirimUlang()).toHaveLength(1);
  expect(log).toEqual([
    '3 event dari pembaca TikTok di PC ini (2 gift) tidak dikirim ulang: sudah lebih dari 5 menit',
    '200 event dari pembaca TikTok di PC ini (200 gift) tidak dikirim ulang: sudah lebih dari 5 menit',
  ]);
});

it('gives events back, the unacknowledged ones first', async () => {
  const { pengumpul } = await buka();
  pengumpul.tambah(buat('gift', 200));
  pengumpul.batch(true);
  pengumpul.tambah([...buat('gift', 1, 200), ...buat('like', 1)]);
  // The throwing predicate must not lose the like: it stays as the one waiting event, while 200
  // gifts in flight and one from the queue come out.
  const diambil = pengumpul.ambil((e) => {
    if (e.t === 'like') throw new Error('x');
    return true;
  });
  expect([diambil.length, diambil.at(-1)?.msgId]).toEqual([201, 'gift200']);
  expect([pengumpul.terbang, pengumpul.panjang, pengumpul.gift]).toEqual([0, 1, 0]);
});

describe('in the desktop app', () => {
  beforeEach(() => {
    vi.useFakeTimers({ now: 1_000_000 });
  });
  afterEach(() => {
    vi.useRealTimers();
  });

  // The async variant also lets promises settle between timers, which opening the socket needs
  // because it awaits a token.
  const maju = (ms: number) => vi.advanceTimersByTimeAsync(ms);

  /** The app in a live, with the reader's callbacks in the test's hands. */
  async function mulai() {
    const dunia = bukaDuniaKontrol();
    // Stands in for the desktop bridge. The relay registers its callbacks on these mocks, and the
    // test later calls them as the reader would.
    const tiktok = { start: vi.fn(async () => {}), stop: vi.fn(async () => {}), onEvents: vi.fn(), onStatus: vi.fn() };
    vi.stubGlobal('sv', { isDesktop: true, exe: { server: 'https://api.test' }, tiktok });
    (await import('../../inti/api/token')).simpanToken({ access: 'a' });
    const relai = await import('./relai-tiktok');
    const { mulaiSoket, sambungSoket } = await import('./index');
    const { ubahKeadaan } = await import('../../inti/toko');
    ubahKeadaan({ auth: 'in' });
    // mulaiSoket registers a network listener on the global object, so this has to be in place
    // before it is called.
    vi.stubGlobal('addEventListener', () => {});
    mulaiSoket((await import('./urus-pesan')).urusPesanSoket);
    relai.mulaiRelaiTiktok();
    const sambung = async () => {
      sambungSoket();
      // The socket is created only after the token has been awaited; without this step there would
      // be none to open yet.
      await maju(0);
      dunia.soket().buka();
      const session = { id: 's1', gameCode: 'tanjakan', gameId: 'tanjakan', handle: 'budi' };
      // The greeting brings the session, whose handle the reader is started with, and the feature
      // that turns on acknowledgements.
      dunia.soket().terima({ t: 'hello', me: { session }, fitur: ['tt_ok'] });
    };
    await sambung();
    return {
      ...relai,
      sambung,
      terima: (events: EventLive[]) => tiktok.onEvents.mock.calls[0]![0](events),
      status: (isi: object) => tiktok.onStatus.mock.calls[0]![0](isi),
      tiktok,
      soket: dunia.soket,
      kirim: (t: string) => dunia.soket().terkirim.filter((pesan) => pesan.t === t),
    };
  }

  it('carries the reader’s events to the service, again after a reconnect until they are acknowledged', async () => {
    const { kirim, sambung, soket, status, terima, tiktok } = await mulai();
    expect(tiktok.start).toHaveBeenCalledWith('budi');
    status({ connected: true });
    // 300 events make one full batch, which leaves at once; the other 100 follow within the next
    // 200 ms.
    terima(buat('gift', 300));
    // The clock of a page in the background may be a minute late.
    expect(kirim('tt')).toHaveLength(1);
    await maju(200);
    expect(kirim('tt_status')).toEqual([{ t: 'tt_status', connected: true }]);
    expect(kirim('tt').map(({ n, session, events }) => [n, session, (events as unknown[]).length])).toEqual([
      [1, 's1', 200],
      [2, 's1', 100],
    ]);
    soket().terima({ t: 'tt_ok', upto: 1 });
    soket().putus();
    // Arrives while there is no connection, so it has to wait in the buffer for the next one.
    terima(buat('like', 1));
    await maju(200);
    await sambung();
    await maju(100);
    // Batch 1 was acknowledged and isn't repeated. Batch 2 comes again under its old number, and
    // the like follows as 3.
    expect(kirim('tt').map(({ n }) => n)).toEqual([2, 3]);
    expect(kirim('tt_status')).toHaveLength(1);
  });

  it('holds them back while the fallback mode hands over, for 8 s at most', async () => {
    const { kirim, tahanKirimUlangTt, terima } = await mulai();
    const cepat = Promise.resolve();
    // The marker's failure neither ends the wait early nor prolongs it: nothing is sent at 2900
    // ms, and the gift is out by 3100 ms.
    tahanKirimUlangTt(cepat, { sampai: Date.now() + 3000, penanda: Promise.reject(new Error('x')) });
    terima(buat('gift', 1));
    await maju(2900);
    expect(kirim('tt')).toEqual([]);
    await maju(200);
    expect(kirim('tt')).toHaveLength(1);

    // The time is already past but the marker never settles, so only the upper limit ends this
    // wait, between 7900 and 8200 ms.
    tahanKirimUlangTt(cepat, { sampai: 0, penanda: new Promise(() => {}) });
    terima(buat('gift', 1));
    await maju(7900);
    expect(kirim('tt')).toHaveLength(1);
    await maju(300);
    // The one that is still unacknowledged comes again, then the new one.
    expect(kirim('tt').map(({ n }) => n)).toEqual([1, 1, 2]);
  });
});
