/*
 * Runs the backup mode in a made-up world: a fake clock, an engine that records what it gets, and
 * a game window whose answers the test chooses. Tests start the world, cut the connection, let
 * time pass and then compare what reached the engine, the window, the live feed and the log. The
 * central rule under test is that a gift takes effect once, whether it came before, during or
 * after the outage. The world's fields are read through functions, so a test changes them midway
 * simply by assigning.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { buatPenyimpanan } from '../../../uji/penyimpanan';
import type { HostDesktop } from '../../host/desktop';
import type { BarisFeed, EventLive, StatusCadangan } from '../../inti/toko/keadaan';
import { buatModeCadangan } from './mode';
import type { KebutuhanCadangan, ModulMesin, OpsiMesin, StatusMesin } from './tipe';

beforeEach(() => {
  vi.useFakeTimers({ now: Date.parse('2026-08-17T20:15:00') });
  vi.stubGlobal('sessionStorage', buatPenyimpanan());
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const sari = { id: 'u1', name: 'Sari', handle: 'sari' } as NonNullable<EventLive['user']>;
/**
 * Within one groupId, repeat is the running total of the streak and not an increment: 1, then 3,
 * then 7 stands for 1, 2 and 4 new roses.
 */
const rose = (repeat: number, isi: Partial<EventLive> = {}): EventLive => {
  return { t: 'gift', user: sari, giftId: 5655, gift: 'Rose', repeat, streak: true, ...isi };
};

/** An engine that turns every gift into one action of the game window. */
class MesinTiruan {
  /**
   * Collects the engines that the mode builds, so that a test can get at them; buatDunia empties
   * it for each world.
   */
  static dibuat: MesinTiruan[] = [];
  gifts: [n: number | undefined, unit: number][] = [];
  events: EventLive[] = [];
  setelan: unknown;
  detik = 0;
  /**
   * Equal to what statusGame answers in the world below. A test that changes it makes the engine
   * and the service disagree about the teams.
   */
  tim: StatusMesin = { joined: 2, tim: { maju: 1, mundur: 1 } };
  constructor(readonly opsi: OpsiMesin) {
    this.setelan = opsi.settings;
    MesinTiruan.dibuat.push(this);
  }
  setSettings(setelan: unknown) {
    this.setelan = setelan;
  }
  status = () => this.tim;
  tick(detik: number) {
    this.detik += detik;
  }
  /**
   * Records the count it is given, sends one action carrying the same count, and returns the label
   * that the feed row shows as fx.
   */
  gift({ repeat }: EventLive, unit: number) {
    this.gifts.push([repeat, unit]);
    this.opsi.sendWorld({ t: 'tn_aksi', kind: 'sapi', n: repeat });
    return 'Sapi';
  }
  liveEvent(e: EventLive) {
    this.events.push(e);
  }
}

const MODUL: ModulMesin = {
  gameWeb: () => ({ Engine: MesinTiruan }),
  moderation: (setelan) => ({
    active: Boolean(setelan?.words?.length),
    // Active only with at least one word, so blockedText may rely on the list being there.
    blockedUser: () => false,
    blockedText: (teks) => setelan!.words!.some((kata) => teks.includes(kata)),
    maskUser: (penonton) => ({ ...penonton, name: penonton.name.replace('Sari', 'S***') }),
  }),
};

/** A live of a web game with its window, in which the service can go away. */
function buatDunia(ubahan: Partial<KebutuhanCadangan> = {}) {
  // Must happen before the mode is built, or the first engine in the list would belong to an
  // earlier world.
  MesinTiruan.dibuat = [];
  const dunia = {
    ws: true,
    sesi: { id: 's1', game: 'tanjakan' } as ReturnType<KebutuhanCadangan['sesi']>,
    setelan: { v: 1 } as unknown,
    moderasi: { words: [] as string[] },
    tertunda: [] as EventLive[],
    kirim: [] as { id: string | null; daftar: Record<string, unknown>[] }[],
    log: [] as string[],
    live: [] as EventLive[],
    feed: [] as BarisFeed[],
    status: null as StatusCadangan | null,
    /** What the game window answers. */
    jawab: ({ daftar }: { daftar: unknown[] }): object | Promise<object> => ({
      tersambung: dunia.ws,
      diterapkan: daftar.length,
    }),
  };
  const sv: HostDesktop = {
    fitur: ['game_pesan'],
    game: {
      async pesan(kiriman) {
        // Noted before the answer is worked out, so a message whose answer fails is in the list as
        // well.
        dunia.kirim.push(kiriman as (typeof dunia.kirim)[0]);
        return (await dunia.jawab(kiriman)) as never;
      },
    },
  };
  const mode = buatModeCadangan({
    akun: () => ({ boleh: true }),
    sesi: () => dunia.sesi,
    gameWeb: () => true,
    wsOn: () => dunia.ws,
    sv: () => sv,
    muat: async () => MODUL,
    setelan: () => dunia.setelan,
    ambilSetelan: async () => ({ v: 0 }),
    statusGame: () => ({ joined: 2, tim: { maju: 1, mundur: 1 } }),
    moderasi: () => dunia.moderasi,
    // Only gift 5655 has a catalogue price; unit 0 stands for a gift the catalogue does not know.
    harga: (id) => (id === 5655 ? { unit: 1, img: 'rose.png' } : { unit: 0, img: '' }),
    liveEvent: (e) => dunia.live.push(e),
    penonton() {},
    feed: (baris) => dunia.feed.push(baris),
    ubah: (status) => {
      dunia.status = status;
    },
    log: (teks) => dunia.log.push(teks),
    // Hands over the matching events and removes them from the queue in the same go, so that they
    // cannot be delivered a second time.
    ambilTertunda(pilih) {
      const diambil = dunia.tertunda.filter(pilih);
      dunia.tertunda = dunia.tertunda.filter((e) => !diambil.includes(e));
      return diambil;
    },
    jendelaGame: () => true,
    ...ubahan,
  });
  /** Lets the time run as the socket's clock and the relay's pump do. */
  async function jalan(ms: number) {
    for (let lewat = 0; lewat < ms; lewat += 100) {
      await vi.advanceTimersByTimeAsync(100);
      mode.pompa(Date.now());
      if (Date.now() % 1000 === 0) mode.detak(Date.now());
    }
    // Lets promises settle that the last pump or tick started.
    await vi.advanceTimersByTimeAsync(0);
  }
  /** The reader delivers events; those that go to the service wait in the relay while it is away. */
  function agen(...events: EventLive[]) {
    const sisa = mode.agen(events);
    if (!dunia.ws) dunia.tertunda.push(...sisa);
    return sisa.length;
  }
  // Leaves the connection down afterwards; a test that wants it back sets ws itself.
  async function putus(ms: number) {
    dunia.ws = false;
    await jalan(ms);
  }
  // Two seconds of normal connection give the mode time to prepare its engine before a test breaks
  // anything. If the engine cannot be loaded, mesin is undefined.
  async function mulai() {
    mode.statusAgen({ connected: true });
    await jalan(2000);
    return { ...isi, mesin: MesinTiruan.dibuat[0] };
  }
  // Flattens all batches into pairs of type and count, or type and command where there is no
  // count, so batch limits do not matter to the comparison.
  const aksi = () => dunia.kirim.flatMap(({ daftar }) => daftar).map(({ t, n, do: perintah }) => [t, n ?? perintah]);
  const isi = { agen, aksi, dunia, jalan, mode, mulai, putus };
  return isi;
}

describe('an outage', () => {
  it('runs every gift once: held ones, new ones, and none that the service delivers later', async () => {
    const { agen, aksi, dunia, jalan, mesin, mode, putus } = await buatDunia().mulai();
    expect([agen(rose(1, { groupId: 'g' })), mode.aktif]).toEqual([1, false]);
    // The service has already charged the first rose, so of the later total of 3 only 2 are still
    // to be run.
    mode.bayangan({ t: 'gift', user: sari, run: 1, unit: 1, status: 'charged' });
    await putus(5000);
    agen(rose(3, { groupId: 'g' }));
    const digantikan = Date.now();
    await jalan(5000);
    // After ten seconds the mode is not active yet, but the window has already been sent
    // something; two seconds later it has taken over.
    expect([mode.aktif, dunia.kirim.length > 0]).toEqual([false, true]);

    await jalan(2000);
    expect(mode.aktif).toBe(true);
    expect(dunia.tertunda).toEqual([]);
    // The held gift is replayed with its increase, 3 - 1 = 2, and with the time at which it was
    // read rather than that of the takeover.
    expect(dunia.live).toMatchObject([{ t: 'gift', run: 2, repeat: 3, first: true, koin: 2, at: digantikan }]);
    // The repeated total of 3 adds nothing, and 7 adds 7 - 3 = 4.
    expect(agen(rose(3, { groupId: 'g' }), rose(7, { groupId: 'g', end: true }))).toBe(0);
    await jalan(1000);
    // The engine also followed the first rose while the service was there, but that action does
    // not appear among those sent to the window: just 2 and 4 do.
    expect(mesin.gifts.map(([n]) => n)).toEqual([1, 2, 4]);
    expect(aksi()).toEqual([
      ['tn_aksi', 2],
      ['tn_aksi', 4],
    ]);
    // One feed row covers the streak, with 2 + 4 = 6.
    expect(dunia.feed).toMatchObject([{ repeat: 6, koin: 6, fx: 'Sapi', flags: ['cadangan'] }]);
    expect(dunia.status).toMatchObject({ aktif: true, gift: 6, aksi: 6, jendela: 'ada' });

    const akhir = Date.now();
    dunia.ws = true;
    await mode.hello();
    // After the reconnect the caller gets a hold: a time limit, and a promise that here resolves
    // once the window has been told that the local run is over.
    const tahan = mode.tahanTt();
    expect(tahan?.sampai).toBe(akhir + 3250);
    await jalan(100);
    expect([await tahan?.penanda, aksi().at(-1)]).toEqual(['ok', ['tn_cmd', 'lokal_selesai']]);
    await jalan(10_000);
    // Gifts from the service are skipped when their time falls in the local run or shortly after
    // it. Donations pass, and so does a time from before the takeover, such as digantikan.
    const lewati = (at: number, t: EventLive['t'] = 'gift') => mode.lewatiEv({ t }, at);
    expect([lewati(akhir - 1000), lewati(akhir + 2000), lewati(akhir + 4000)]).toEqual([true, true, false]);
    expect([lewati(akhir - 1000, 'donasi'), lewati(digantikan)]).toEqual([false, false]);
    expect(dunia.log).toEqual([
      'Mode cadangan aktif: server Sorvani tidak terjangkau sejak 20.15. Gift dibaca dari PC ini dan efeknya dijalankan di sini.',
      'Mode cadangan: 1 event live yang belum diterima server dijalankan dari PC ini',
      'Mode cadangan selesai (tersambung lagi): 6 gift dijalankan dari PC ini · 6 aksi game',
    ]);
    expect(dunia.status).toBeNull();
  });

  it('ends when the game window reaches the service by itself', async () => {
    const { dunia, jalan, mode, putus } = await buatDunia().mulai();
    await putus(11_000);
    expect(mode.aktif).toBe(true);
    dunia.jawab = () => ({ tersambung: true });
    // The socket of the page is still down here; the window's own answer ends the mode, and it
    // stays off for the following minute.
    await jalan(1500);
    expect([mode.aktif, dunia.log.at(-1)]).toEqual([
      false,
      'Mode cadangan selesai (jendela game tersambung ke server): 0 gift dijalankan dari PC ini · 0 aksi game',
    ]);
    await jalan(60_000);
    expect(mode.aktif).toBe(false);
  });

  it.each([
    ['the app has no engine', { muat: () => Promise.reject(new Error('tidak_didukung')) }],
    ['the account may not', { akun: () => ({ boleh: false }) }],
    ['the game is no web game', { gameWeb: () => false }],
    [
      'the desktop app is too old',
      { sv: () => ({ game: { pesan: async () => ({ diterapkan: 0, tersambung: false }) } }) },
    ],
  ] satisfies [string, Partial<KebutuhanCadangan>][])('changes nothing when %s', async (_nama, ubahan) => {
    const { agen, dunia, mode, putus } = await buatDunia(ubahan).mulai();
    // Far longer than the 11 seconds that are enough elsewhere, so a late takeover would show. The
    // gift comes back for the relay and nothing is shown as live.
    await putus(120_000);
    expect([mode.aktif, agen(rose(1)), dunia.live]).toEqual([false, 1, []]);
    const log = 'muat' in ubahan ? ['Mode cadangan: mesin game tanjakan tidak bisa disiapkan (tidak_didukung)'] : [];
    expect(dunia.log).toEqual(log);
  });
});

describe('while it runs', () => {
  // Checks the takeover itself, so that a test cannot pass with the mode idle, and empties the
  // message list so that only later messages are counted.
  async function aktifkan(ubahan?: Partial<KebutuhanCadangan>) {
    const isi = await buatDunia(ubahan).mulai();
    await isi.putus(11_000);
    expect(isi.mode.aktif).toBe(true);
    isi.dunia.kirim = [];
    return isi;
  }

  it('masks viewers, drops blocked comments and follows the settings', async () => {
    const { agen, dunia, jalan, mesin } = await aktifkan();
    dunia.moderasi = { words: ['jelek'] };
    dunia.setelan = { v: 2 };
    // The next tick picks up the new word list and settings; only then are the events delivered.
    await jalan(1000);
    const komentar = (text: string): EventLive => ({ t: 'chat', user: sari, text });
    // Two of the four get through: the comment with the blocked word and the follow without a user
    // are dropped, and a like with count 0 is counted as 1.
    agen(komentar('halo'), komentar('jelek'), { t: 'like', user: sari, count: 0 }, { t: 'follow' });
    expect(mesin.events.map(({ t, user }) => [t, user?.name])).toEqual([
      ['chat', 'S***'],
      ['like', 'S***'],
    ]);
    const user = expect.objectContaining({ name: 'S***', asli: { name: 'Sari', handle: 'sari' } });
    expect(dunia.live).toEqual([
      { t: 'chat', at: Date.now(), user, text: 'halo' },
      { t: 'like', at: Date.now(), user, count: 1 },
    ]);
    expect(mesin.setelan).toEqual({ v: 2 });
  });

  it('skips a gift without a price and takes the reader’s where the catalogue has none', async () => {
    const { agen, dunia, mesin } = await aktifkan();
    // The first has no price anywhere, the second brings its own unit of 30, the third has no
    // user. Only the second is run.
    agen(rose(1, { giftId: 1 }), rose(1, { giftId: 2, unit: 30 }), rose(1, { user: undefined }));
    expect([mesin.gifts, dunia.live.length]).toEqual([[[1, 30]], 1]);
  });

  it('sends in batches that the window can take, and no team list that the service does not have', async () => {
    const { dunia, jalan, mesin } = await aktifkan();
    const { sendWorld } = mesin.opsi;
    sendWorld({ t: 'tn_tim', on: false });
    sendWorld({ t: 'tn_tim', on: true });
    // Too large for the window: it must be left out without holding up the actions behind it.
    sendWorld({ t: 'tn_aksi', kind: 'x'.repeat(40_000) });
    for (let i = 0; i < 250; i++) sendWorld({ t: 'tn_aksi', kind: 'sapi' });
    sendWorld({ t: 'tn_dunia', sesi: '', wseq: 0 });
    await jalan(300);
    // The later tn_tim replaces the earlier one, and neither the oversized action nor tn_dunia is
    // sent: 1 + 250 = 251, split into 200 and 51.
    expect(dunia.kirim.map(({ daftar }) => daftar.length)).toEqual([200, 51]);
    expect(dunia.kirim[0].daftar[0]).toEqual({ t: 'tn_tim', on: true });
  });

  it('does not trust a team list that was not the service’s when the connection broke', async () => {
    const { dunia, jalan, mesin, putus } = await buatDunia().mulai();
    // Set while the service is still there and left for 20 seconds, so the mismatch of 9 against 2
    // players is known before the connection breaks.
    mesin.tim = { joined: 9 };
    await jalan(20_000);
    await putus(11_000);
    mesin.opsi.sendWorld({ t: 'tn_tim' });
    await jalan(300);
    expect(dunia.kirim.flatMap(({ daftar }) => daftar)).toEqual([]);
    expect(dunia.log.at(-1)).toContain('daftar tim di PC ini belum sama dengan server');
  });

  it('repeats a batch whose answer was lost, under the same id, and counts it once', async () => {
    const { agen, dunia, jalan } = await aktifkan();
    // First an answer that confirms nothing, then a refusal, then the window's word that it had
    // this batch before. After these, answers confirm no new actions.
    const jawaban: (() => object)[] = [
      () => ({}),
      () => Promise.reject(new Error('terlalu_sering')),
      () => ({ tersambung: false, ulang: true, sebelumnya: 1 }),
    ];
    dunia.jawab = () => jawaban.shift()?.() ?? { tersambung: false, diterapkan: 0 };
    agen(rose(4));
    await jalan(900);
    const [pertama, ...lain] = dunia.kirim;
    expect(lain.map(({ id }) => id)).toEqual([pertama.id, pertama.id]);
    // The single action carries n = 4, so three deliveries of it must still give 4 and not 12.
    expect(dunia.status?.aksi).toBe(4);
  });

  it('goes on after a reload of the page: what it ran stays run', async () => {
    const lama = await aktifkan();
    const mulai = Date.now();
    await lama.jalan(5000);
    // A second world over the same sessionStorage plays the reloaded page. It has had no outage of
    // its own, so all it knows of the earlier run comes from there.
    const { dunia, mode } = buatDunia();
    await mode.hello();
    const tahan = mode.tahanTt();
    await vi.advanceTimersByTimeAsync(0);
    expect([await tahan?.penanda, dunia.kirim[0].daftar[0].do]).toEqual(['ok', 'lokal_selesai']);
    expect(mode.lewatiEv({ t: 'gift' }, mulai)).toBe(true);

    // Forgetting must remove the stored record as well, or the next reload would take the old run
    // up again.
    mode.lupakan();
    expect([mode.tahanTt(), sessionStorage.getItem('sv.cadangan.jendela')]).toEqual([null, null]);
  });

  it('ends with the live', async () => {
    const { agen, dunia, jalan, mode } = await aktifkan();
    // The next tick notices that the session is gone. The engine and the hold go with it, and the
    // gift is returned to the caller.
    dunia.sesi = null;
    await jalan(1000);
    expect([mode.aktif, mode.mesin, mode.tahanTt(), agen(rose(1))]).toEqual([false, null, null, 1]);
  });
});
