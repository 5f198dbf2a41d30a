/*
 * Exercises the tracker of numbered events, the socket watchdog, and the small helpers that word
 * lost actions and complete viewer records. Most tests feed calls in order to a fresh object and
 * compare what comes back, with times passed in as numbers, so no clock is involved. The tested
 * module is imported inside each test, after the control world has been set up, because it picks
 * its storage key while it loads. A second tracker over the same stored record plays the part of a
 * reloaded page.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../uji/dunia-kontrol';
import type { CatatanUrutan } from './urutan-event';

beforeEach(() => {
  bukaDuniaKontrol();
});
afterEach(() => vi.unstubAllGlobals());

describe('the event sequence', () => {
  /** A tracker over a stored record, as a page finds it when it loads. */
  async function buka(simpanan: { isi: unknown } = { isi: null }) {
    const { buatPelacakUrutan } = await import('./urutan-event');
    return buatPelacakUrutan(
      () => simpanan.isi,
      (catatan: CatatanUrutan | null) => {
        // A copy is kept because the tracker changes its record in place; a shared reference would
        // pick up new numbers even if nothing had been written.
        simpanan.isi = catatan && { ...catatan };
      },
    );
  }

  it('lets each number through once, also after the page was loaded again', async () => {
    const simpanan = { isi: null as unknown };
    const lama = await buka(simpanan);
    expect(lama.hello()).toEqual({ seqSesi: '', lastEp: '' });
    lama.mulai({ sesi: 's1', ep: 'e1', seq: 4 });
    // The session starts at 4 but without a floor, so 6 still passes after 7; only the second 5
    // and the second 7 are repeats.
    expect([5, 5, 7, 6, 7].map((seq) => lama.terima({ seq }))).toEqual([true, false, true, true, false]);
    // An event without a number cannot be compared with anything and passes each time.
    expect([lama.terima({}), lama.terima({})]).toEqual([true, true]);

    const baru = await buka(simpanan);
    expect(baru.hello()).toEqual({ seqSesi: 's1', lastEp: 'e1', lastSeq: 7 });
    // Announcing 9 does not move the position of 7 for the same session and epoch, otherwise 8
    // would be lost. The stored 7 is now the floor, which turns 6 and 7 away.
    baru.mulai({ sesi: 's1', ep: 'e1', seq: 9 });
    expect([6, 7, 8].map((seq) => baru.terima({ seq }))).toEqual([false, false, true]);
  });

  it('is the page’s own: what the phone page has seen, the desktop page beside it still gets', async () => {
    const penyimpanan = new Map<string, string>();
    async function halaman(pathname: string) {
      bukaDuniaKontrol({}, penyimpanan);
      // The path must be set before the import, since the choice between the phone key and the
      // desktop key is made once, at load.
      Object.assign(location, { pathname });
      return (await import('./urutan-event')).buatPelacakUrutan();
    }
    const mulai = { sesi: 's1', ep: 'e1', seq: 4 };
    (await halaman('/pc.html')).mulai(mulai);
    const hp = await halaman('/hp.html');
    hp.mulai(mulai);
    hp.terima({ seq: 5 });
    expect((await halaman('/pc.html')).hello()).toMatchObject({ lastSeq: 4 });
    expect((await halaman('/hp.html')).hello()).toMatchObject({ lastSeq: 5 });
  });

  it('starts over with a restarted service and with another live', async () => {
    const lacak = await buka({ isi: { sesi: 's1', ep: 'e1', seq: 7 } });
    // A new epoch within the same session drops the announced 3 and starts from 0, so that number
    // 1 gets through.
    lacak.mulai({ sesi: 's1', ep: 'e2', seq: 3 });
    expect(lacak.keadaan()).toEqual({ sesi: 's1', ep: 'e2', seq: 0, dilihat: 0 });
    expect(lacak.terima({ seq: 1 })).toBe(true);
    // Another session does take over the announced position, 40, yet with nothing marked as seen.
    // The later message without a session changes nothing, not even the epoch.
    lacak.mulai({ sesi: 's2', ep: 'e2', seq: 40 });
    expect(lacak.keadaan()).toMatchObject({ sesi: 's2', seq: 40, dilihat: 0 });
    lacak.mulai({ ep: 'e9' });
    expect(lacak.keadaan().ep).toBe('e2');
  });

  it('follows a restarted service that has lost its last numbers, as after a full disk', async () => {
    const lacak = await buka({ isi: { sesi: 's1', ep: 'e1', seq: 7 } });
    lacak.terima({ seq: 8 });
    // The announced 5 lies below the reached 8 under the same epoch, so the seen numbers are
    // cleared and 6, 7 and 8 count as new events.
    lacak.mulai({ sesi: 's1', ep: 'e1', seq: 5 });
    expect([6, 7, 8, 8].map((seq) => lacak.terima({ seq }))).toEqual([true, true, true, false]);
  });

  it.each([[null], ['x'], [{ sesi: 3 }]])('starts empty from a stored record of %j', async (isi) => {
    expect((await buka({ isi })).keadaan()).toEqual({ sesi: '', ep: '', seq: 0, dilihat: 0 });
  });

  it('remembers 2000 numbers', async () => {
    const lacak = await buka();
    // Past 2000 the oldest number is dropped for each new one, which leaves 501 to 2500; 600 is
    // therefore still known as a repeat.
    for (let seq = 1; seq <= 2500; seq++) lacak.terima({ seq });
    expect(lacak.keadaan()).toMatchObject({ seq: 2500, dilihat: 2000 });
    expect(lacak.terima({ seq: 600 })).toBe(false);
  });
});

describe('the watchdog', () => {
  // Each pair sits on both sides of a limit, 10 s in a live and 25 s outside one: silence of
  // exactly the limit is still accepted.
  it.each([
    [true, 10_001, 'diam'],
    [true, 10_000, ''],
    [false, 25_001, 'diam'],
    [false, 25_000, ''],
  ])('in a live %s, %i ms of silence mean "%s"', async (live, kini, hasil) => {
    const { buatPengawasSoket } = await import('./urutan-event');
    const pengawas = buatPengawasSoket(0);
    pengawas.mulai(0);
    expect(pengawas.cek(kini, live)).toBe(hasil);
  });

  it.each([
    [true, [1]],
    [false, [2]],
  ])('in a live %s, it takes %j missed pongs', async (live, [perlu]) => {
    const { buatPengawasSoket } = await import('./urutan-event');
    const pengawas = buatPengawasSoket(0);
    let terlewat = 0;
    // A message each second rules out silence, so only missing pongs can end the loop. The counter
    // goes up five seconds after each ping; a missed ping is cleared, which lets the one at 10 s
    // start a new wait.
    for (let t = 0; !pengawas.cek(t, live); t += 1000) {
      pengawas.pesan(t);
      if (t % 10_000 === 0) pengawas.ping(t);
      if (t % 10_000 === 5000) terlewat++;
    }
    expect(terlewat).toBe(perlu);
    // A pong wipes the missed count and also counts as a message, so half a second later neither
    // reason holds.
    pengawas.pong(99_000);
    expect(pengawas.cek(99_500, live)).toBe('');
  });
});

// A restart has its own sentence, equal ends give a single number, and too many events replaces
// the time limit as the reason.
it.each([
  [{ sebab: 'server_baru' }, 'Server sempat dimulai ulang; aksi selama jeda itu mungkin terlewat'],
  [
    { jenis: 'gratis', dari: 7, sampai: 9 },
    'Aksi komentar/like/follow/share untuk event #7–#9 terlewat (lebih dari 15 detik), tidak dijalankan',
  ],
  [
    { jenis: 'bayar', dari: 7, sampai: 7 },
    'Aksi gift/donasi untuk event #7 terlewat (lebih dari 3 menit), tidak dijalankan',
  ],
  [{ sebab: 'batas_jumlah' }, 'Aksi untuk event terlewat (terlalu banyak event selama terputus), tidak dijalankan'],
])('words a gap in the events: %j', async (pesan, teks) => {
  const { teksCelahEvent } = await import('./urutan-event');
  expect(teksCelahEvent(pesan)).toBe(teks);
});

it('sums up runs that came too late', async () => {
  const { buatCatatanTerlewat } = await import('./urutan-event');
  const catatan = buatCatatanTerlewat();
  expect(catatan.ambil()).toBe('');
  for (const [banyak, umur] of [
    [2, 40_000],
    [1, 12_000],
    [0, 90_000],
    [2, 40_000],
  ] as const) {
    catatan.tambah(banyak, umur);
  }
  // 2 + 1 + 2 runs make 5. The entry with no runs is skipped together with its 90 s, so the range
  // stays 12 to 40; taking the text empties the note.
  expect(catatan.ambil()).toBe('5 aksi terlewat (12–40 dtk), tidak dijalankan');
  catatan.tambah(1, 40_000);
  expect(catatan.ambil()).toBe('1 aksi terlewat (40 dtk), tidak dijalankan');
});

it('gives a viewer no rank, and notes the real name only when another one is shown', async () => {
  const { bersihkanPenonton } = await import('./urutan-event');
  const asli = { id: 'u1', name: 'Budi', handle: 'budi', rank: 2 };
  expect(bersihkanPenonton(asli, { ...asli })).toMatchObject({ name: 'Budi', lv: 0, mod: false, rank: 0 });
  // An equal copy is not a masked viewer: names and handles are compared, not just the objects.
  expect(bersihkanPenonton(asli, { ...asli }).asli).toBeUndefined();
  expect(bersihkanPenonton({ ...asli, name: 'B***' }, asli).asli).toEqual({ name: 'Budi', handle: 'budi' });
});
