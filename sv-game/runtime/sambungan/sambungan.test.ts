/*
 * Tests bukaSambungan against a fake socket class and fake timers, so that waits can be checked to
 * the millisecond. A test plays the service: it opens the newest socket, sends messages through it
 * or cuts it, then looks at the sockets created, the messages sent and the actions that reached
 * the game. The groups cover reconnecting, the order and uniqueness of actions, and actions that
 * the host applied in place of the service.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { buatPenyimpanan } from '../../../uji/penyimpanan';
import type { JembatanHp } from '../jembatan/jembatan-aktif';
import { bukaSambungan, type OpsiSambungan } from '.';

/** The service's end of a socket, driven by the test. */
class Soket {
  /**
   * Holds the sockets in the order of their creation, so its length tells how often the link has
   * connected. It is emptied before each test.
   */
  static semua: Soket[] = [];
  readyState = 0;
  keluar: Record<string, unknown>[] = [];
  onopen?: () => void;
  onmessage?: (e: { data: string }) => void;
  onclose?: (e: { code: number }) => void;
  constructor(readonly alamat: string) {
    Soket.semua.push(this);
  }
  send = (teks: string) => this.keluar.push(JSON.parse(teks));
  /**
   * Does not call onclose; a test that wants the link to see a loss uses putus.
   */
  close = () => {
    this.readyState = 3;
  };
  buka() {
    this.readyState = 1;
    this.onopen?.();
  }
  kirim(...pesan: object[]) {
    for (const satu of pesan) this.onmessage?.({ data: JSON.stringify(satu) });
  }
  putus(code = 1006) {
    this.readyState = 3;
    this.onclose?.({ code });
  }
}
const soketKini = () => Soket.semua.at(-1)!;

function buka(opsi: Partial<OpsiSambungan> = {}) {
  const aksi: [string | undefined, number | undefined][] = [];
  const link = bukaSambungan({
    srv: 'https://layanan.test/',
    token: 'a b',
    WebSocket: Soket as unknown as typeof WebSocket,
    penyimpanan: null,
    onAksi: (_kind, n, _by, ev) => aksi.push([ev, n]),
    ...opsi,
  });
  return { link, aksi };
}
/** A link that has heard the service. */
function bukaTersambung(opsi?: Partial<OpsiSambungan>) {
  const hasil = buka(opsi);
  soketKini().buka();
  soketKini().kirim({ t: 'tn_dunia', sesi: 's', wseq: 0 });
  return hasil;
}
const aksi = (ev: string, tambahan: object = {}) => ({ t: 'tn_aksi', kind: 'truk', n: 1, ev, ...tambahan });

beforeEach(() => {
  Soket.semua = [];
  vi.useFakeTimers({ now: 1e12 });
  // Fixes the first wait after a loss at its longest: 250 + floor(0.999 * 251) = 500 ms.
  vi.spyOn(Math, 'random').mockReturnValue(0.999);
});
afterEach(() => vi.useRealTimers());

describe('the connection', () => {
  it('names its ticket, role and the point where it goes on', () => {
    buka();
    expect(soketKini().alamat).toBe('wss://layanan.test/v1/game/ws?t=a%20b&v=2&umur=0&hal=999000000&wseq=0');
    buka({ peran: 'hud', game: 'tangga' });
    expect(soketKini().alamat).toBe('wss://layanan.test/v1/game/ws?t=a%20b&peran=hud&game=tangga&v=2');
    // The new address must carry the last number received and the session, since the service goes
    // on from there.
    bukaTersambung();
    soketKini().kirim(aksi('a', { wseq: 7 }));
    soketKini().putus();
    vi.advanceTimersByTime(500);
    expect(soketKini().alamat).toMatch(/&wseq=7&wsesi=s$/);
  });

  // After the random first wait the delay is 400 * 2^k: 800, 1600, 3200. A known session caps it
  // at 2000 ms, otherwise the cap is 5000. Code 4010 has a fixed wait that does not count as an
  // attempt, so the 1006 after two of them still gets the first wait of 500 ms.
  it.each([
    ['a known session', [1006, 1006, 1006, 1006], [500, 800, 1600, 2000], true],
    ['no session', [1006, 1006, 1006, 1006, 1006], [500, 800, 1600, 3200, 5000], false],
    ['a busy service', [4010, 4010, 1006], [2000, 2000, 500], true],
  ])('comes back after growing waits with %s', (_nama, kode, jeda, bersesi) => {
    if (bersesi) bukaTersambung();
    else buka();
    // The new sockets are never opened, because opening one would start the waits from the
    // beginning.
    for (const [i, ms] of jeda.entries()) {
      const lama = soketKini();
      lama.putus(kode[i]);
      vi.advanceTimersByTime(ms - 1);
      expect(soketKini()).toBe(lama);
      vi.advanceTimersByTime(1);
      expect(soketKini()).not.toBe(lama);
    }
  });

  it('stays away once the service has ended the session', () => {
    bukaTersambung();
    soketKini().putus(4001);
    vi.advanceTimersByTime(60_000);
    expect(Soket.semua).toHaveLength(1);
  });

  it('drops a socket whose heartbeat stops, but no quiet service', () => {
    bukaTersambung();
    // Silence alone is no reason to drop a socket: the limit of 25 seconds holds only after a
    // first heartbeat, and must be exceeded, not just reached. The two seconds at the end leave
    // room for the drop and the 500 ms wait.
    vi.advanceTimersByTime(120_000);
    expect(Soket.semua).toHaveLength(1);
    soketKini().kirim({ t: 'hb', at: 1 });
    vi.advanceTimersByTime(25_000);
    expect(Soket.semua).toHaveLength(1);
    vi.advanceTimersByTime(2_000);
    expect(Soket.semua).toHaveLength(2);
  });

  it('gives up an attempt that hangs in a dead network', () => {
    buka();
    vi.advanceTimersByTime(10_000);
    expect(Soket.semua).toHaveLength(1);
    vi.advanceTimersByTime(2_000);
    expect(Soket.semua).toHaveLength(2);
  });

  it('tells the phone app and the service how the game runs', () => {
    const hp = { aktif: true, tampak: false, ws: vi.fn() } as unknown as JembatanHp;
    // The wseq given by the game must not replace the link's own number. The first status goes out
    // on opening, before the session is known, so wsesi is still empty, and a page out of sight
    // reports no frame rate.
    bukaTersambung({ hp, status: () => ({ fps: 59.6, wseq: 'x', ronde: 3 }) });
    expect(soketKini().keluar).toEqual([
      { t: 'tn_status', ronde: 3, v: 2, wseq: 0, wsesi: '', fps: null, terlihat: false },
    ]);
    hp.tampak = true;
    vi.advanceTimersByTime(1_000);
    expect(soketKini().keluar.at(-1)).toMatchObject({ wsesi: 's', fps: 60, terlihat: true });
    soketKini().putus(4001);
    expect(vi.mocked(hp.ws).mock.calls).toEqual([
      ['buka', undefined],
      ['pesan', { t: 'tn_dunia' }],
      ['tutup', { kode: 4001 }],
    ]);
  });
});

describe('actions', () => {
  it('arrive once, whatever the service repeats after a resync', () => {
    const { aksi: masuk, link } = buka();
    soketKini().buka();
    // The early action with number 9 arrives before a session is known. It is applied, but must
    // not block the numbers from 1 on that follow.
    soketKini().kirim(aksi('dini', { wseq: 9 }), { t: 'tn_dunia', sesi: 's', wseq: 0 });
    soketKini().kirim(...[1, 2, 2, 3].map((wseq) => aksi(`a${wseq}`, { wseq })));
    // The same session steps back to 1, so number 1 is a duplicate while 2 counts as new again.
    // With the second 2 above that makes two duplicates. A new session starts its numbers over, so
    // 1 passes although 50 was announced.
    soketKini().kirim({ t: 'tn_dunia', sesi: 's', wseq: 1 }, aksi('a1', { wseq: 1 }), aksi('ulang', { wseq: 2 }));
    soketKini().kirim({ t: 'tn_dunia', sesi: 'baru', wseq: 50 }, aksi('b1', { wseq: 1 }));
    expect(masuk.map(([ev]) => ev)).toEqual(['dini', 'a1', 'a2', 'a3', 'ulang', 'b1']);
    expect(link.keadaan()).toMatchObject({ sesi: 'baru', wseq: 1, dobel: 2 });
  });

  it('that come late are merged by streak and keep their place', () => {
    const { aksi: masuk, link } = bukaTersambung();
    const telat = { umurMs: 3_000 };
    // Late actions are held to be merged, 4 + 6 = 10 for the first streak. The fresh action at the
    // end releases them first and so stays last.
    soketKini().kirim(aksi('a', { ...telat, n: 4 }), aksi('a', { ...telat, n: 6 }), aksi('b', telat), aksi('kini'));
    expect(masuk).toEqual([
      ['a', 10],
      ['b', 1],
      ['kini', 1],
    ]);
    // A kg of 0 differs from a missing one, so the two are not merged: the second pushes out the
    // first and itself waits for siram.
    soketKini().kirim(aksi('c', { ...telat, kg: 0 }), aksi('c', telat));
    expect(masuk).toHaveLength(4);
    link.siram();
    expect(masuk).toHaveLength(5);
  });

  it('survive an error in the game that an earlier one causes', () => {
    const galat = vi.spyOn(console, 'error').mockImplementation(() => {});
    const masuk: string[] = [];
    bukaTersambung({
      onAksi(_kind, _n, _by, ev) {
        masuk.push(ev);
        if (ev === 'a') throw new Error('x');
      },
    });
    soketKini().kirim(aksi('a', { umurMs: 3_000 }), aksi('b'));
    expect(masuk).toEqual(['a', 'b']);
    expect(galat).toHaveBeenCalledOnce();
  });
});

describe('actions that the host applied itself', () => {
  const kumpulan = (id: string, ...daftar: object[]) => ({ id, daftar });

  it('count while the service is out of reach, and once', () => {
    const { aksi: masuk } = bukaTersambung();
    const lokal = globalThis.__svLokal!;
    expect(lokal([aksi('x')])).toEqual({ diterapkan: 0, tersambung: true });
    soketKini().putus(4001);
    // The host's actions are refused until the service has been gone for 5 seconds. Code 4001
    // keeps the link from connecting again in the meantime.
    vi.advanceTimersByTime(4_999);
    expect(lokal([aksi('x')])).toMatchObject({ tersambung: true });
    vi.advanceTimersByTime(1);
    const isi = kumpulan(
      'k1',
      aksi('a'),
      { t: 'tn_kt', by: ' ', kt: 5 },
      { t: 'tn_tim', maju: { n: 0 } },
      { t: 'lain' },
    );
    // The blank name and the team without members are the two ignored ones. The unknown type is
    // filtered out earlier and is not counted.
    expect(lokal(isi)).toEqual({ diterapkan: 1, tersambung: false, diabaikan: 2 });
    expect(lokal(isi)).toEqual({ diterapkan: 0, tersambung: false, ulang: true, sebelumnya: 1 });
    expect(masuk).toEqual([['a', 1]]);
  });

  it('are not counted again when the service sends them', () => {
    const penyimpanan = buatPenyimpanan();
    const { aksi: masuk, link } = bukaTersambung({ penyimpanan });
    // The socket stays open here; 16 seconds of silence are enough for the host's actions to be
    // accepted.
    vi.advanceTimersByTime(16_000);
    expect(link.lokal([aksi('lokal')])).toMatchObject({ diterapkan: 1 });
    const selesai = { t: 'tn_cmd', do: 'lokal_selesai', at: Date.now() + 10_000 };
    vi.advanceTimersByTime(12_000);
    // The host acted at second 16 and it is now second 28. The period reaches 3 seconds back, to
    // 13, so the action from second 14 is dropped and the one from 12 counts.
    soketKini().kirim(aksi('2 s before', { umurMs: 14_000 }), aksi('4 s before', { umurMs: 16_000 }));
    soketKini().kirim(aksi('margin'));
    // The host names second 26 as the end, and that end has no margin. An action from second 27
    // therefore counts, while the one sent before this command was still dropped.
    expect(link.lokal([selesai])).toEqual({ diterapkan: 1, tersambung: true });
    soketKini().kirim(aksi('1 s after the end', { umurMs: 1_000 }));
    expect(masuk.map(([ev]) => ev)).toEqual(['lokal', '4 s before', '1 s after the end']);
    expect(link.keadaan()).toMatchObject({ dibuangLokal: 2, lokalSelesai: 1 });

    // The next page knows of it too.
    link.tutup();
    const lanjut = bukaTersambung({ penyimpanan });
    soketKini().kirim(aksi('2 s before', { umurMs: 14_000 }), aksi('baru'));
    expect(lanjut.aksi).toEqual([['baru', 1]]);
  });
});
