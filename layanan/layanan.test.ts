/*
 * Starts the whole service inside the test process, on a fresh temporary folder, and talks to it
 * as its clients do: over HTTP, as the control app and as a game page. Each test gets its own
 * service from `beforeEach`; a restart is `tutup` followed by `mulai` on the same folder, after
 * which clients must be built anew. The sockets collect what they receive in `pesan`, and `tunggu`
 * waits there for a message, so tests wait for a sign of readiness before they send events. Tests
 * of sudden death run the service as a child process instead, since only that can be killed.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { appendFileSync, mkdirSync, mkdtempSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { EventLive } from '../sv-game/shared/live/event';
import { buatKlien, type Pesan } from '../uji/klien';
import { jalankanLayanan } from '.';
import { alamatPemakai } from './folder-sendiri';

/**
 * Shared by all tests and replaced by `mulai`; `data` alone stays the same over a restart within a
 * test.
 */
let data: string;
let layanan: Awaited<ReturnType<typeof jalankanLayanan>>;
let asal: string;

/**
 * Port 0 lets the system choose a free one, so the address changes with every start and a client
 * made before a restart no longer reaches the service.
 */
async function mulai() {
  layanan = await jalankanLayanan({ port: 0, data, diam: true });
  asal = layanan.asal;
}

beforeEach(async () => {
  data = mkdtempSync(join(tmpdir(), 'sorvani-'));
  await mulai();
});
afterEach(async () => {
  // Comes first, so that closing runs on the real clock and a test that failed halfway leaves no
  // false one to the next.
  vi.useRealTimers();
  // The service must let go of its files before the folder is removed.
  await layanan.tutup();
  rmSync(data, { recursive: true });
});

/**
 * A finished gift of one Rose from one of seven viewers: `gift(1)` and `gift(8)` both come from
 * u1. The message id follows `i`, so the same `i` sent twice is a repeated report unless `lain`
 * gives another `msgId`.
 */
const gift = (i: number, lain = {}) => ({
  t: 'gift',
  user: { id: `u${i % 7}`, name: `Sari ${i % 7}` },
  gift: 'Rose',
  giftId: 5655,
  repeat: 1,
  end: true,
  msgId: `m${i}`,
  ...lain,
});
/**
 * Collects one field of all messages of a type in the order of their arrival, which lets a test
 * check order and number at once.
 */
const nomor = (pesan: Pesan[], t: string, medan: string) => pesan.filter((p) => p.t === t).map((p) => p[medan]);

describe('answers to bad requests', () => {
  /** fetch() would tidy the path before it sends it. */
  const mentah = (path: string, headers = {}) =>
    new Promise<{ status?: number; isi: string }>((jawab, gagal) => {
      const { port } = new URL(asal);
      const minta = request({ port, path, headers }, async (hasil) => {
        let isi = '';
        for await (const potong of hasil) isi += potong;
        jawab({ status: hasil.statusCode, isi });
      });
      minta.on('error', gagal).end();
    });

  it('names what is wrong and goes on', async () => {
    const { panggil, masuk } = await buatKlien(asal);
    const kirim = async (jalur: string, body: BodyInit, header = {}) => {
      const jawab = await fetch(`${asal}${jalur}`, { method: 'POST', body, headers: header });
      return [jawab.status, (await jawab.json()).error];
    };
    expect(await kirim('/v1/auth/email/start', '{"email":')).toEqual([400, 'json_rusak']);
    expect(await kirim('/v1/auth/email/start', '{"email":"bukan email"}')).toEqual([400, 'email_tidak_valid']);
    // The origin is neither the service's own nor an allowed one, so the request is refused
    // whatever its body holds.
    expect(await kirim('/sim/event', '{}', { origin: 'https://situs.lain' })).toEqual([403, 'asal_ditolak']);
    const besar = new Uint8Array(20 * 1024 * 1024);
    const bearer = { authorization: `Bearer ${masuk.access}` };
    expect(await kirim('/v1/media', besar, bearer)).toEqual([413, 'media_terlalu_besar']);
    // The same body without a sign-in gets 401 and not 413, because the sign-in check is
    // registered ahead of the size limit.
    expect(await kirim('/v1/media', besar)).toEqual([401, 'perlu_masuk']);
    // Asked while signed in, as a stranger would get 401 for this path before anything looks for a
    // route.
    expect((await panggil('GET', '/v1/tidak-ada')).isi).toEqual({ error: 'jalur_tidak_ada' });
    expect((await panggil('GET', '/v1/docs/lain')).status).toBe(404);
    expect((await panggil('GET', '/v1/sessions/punya-orang')).isi).toEqual({ error: 'sesi_tidak_ada' });
    expect((await fetch(`${asal}/v1/me`)).status).toBe(401);
    // Three spellings of a way out of the media folder: plain, with encoded dots and with an
    // encoded slash. The store lies one level up, and its keys, such as `kunci/tiket`, must not
    // show in an answer.
    for (const jalur of ['/media/../gudang.jsonl', '/media/%2e%2e/gudang.jsonl', '/media/..%2fgudang.jsonl']) {
      expect((await mentah(jalur)).isi).not.toContain('kunci/');
    }
    // After all these refusals the service still answers an ordinary request.
    expect((await panggil('GET', '/v1/me')).status).toBe(200);
  });

  // The file has ten bytes, 0 to 9. An end beyond it is cut to 9, "-3" means the last three bytes,
  // and a start at 10 lies outside and gives 416. A range that runs backwards is no valid range,
  // so it is ignored and the whole file comes with 200.
  it.each([
    ['bytes=4-', 206, 'bytes 4-9/10', '456789'],
    ['bytes=8-12', 206, 'bytes 8-9/10', '89'],
    ['bytes=-3', 206, 'bytes 7-9/10', '789'],
    ['bytes=10-', 416, 'bytes */10', '{"error":"di_luar_berkas"}'],
    ['bytes=5-3', 200, null, '0123456789'],
  ])('gives of a sound what there is of %s', async (range, status, rentang, isi) => {
    writeFileSync(join(data, 'media', 'a.mp3'), '0123456789');
    const jawab = await fetch(`${asal}/media/a.mp3`, { headers: { range } });
    expect([jawab.status, jawab.headers.get('content-range'), await jawab.text()]).toEqual([status, rentang, isi]);
  });

  it('turns a forged ticket and a wrong code away', async () => {
    const klien = await buatKlien(asal);
    const { tiket } = await klien.mulaiLive();
    // Only the account in the ticket is exchanged and the old signature stays, so the two no
    // longer belong together.
    const palsu = tiket.replace(/^g1\.[^.]+/, 'g1.orangLain');
    expect(await klien.game(palsu).selesai).toBe(4001);
    expect(await klien.game(`${tiket}x`).selesai).toBe(4001);
    const { isi } = await klien.panggil('POST', '/v1/auth/email/start', { email: 'b@contoh.id' });
    // One above the right code, hence surely wrong; the remainder turns 999999 into 000000, and
    // the padding keeps six digits.
    const salah = String((Number(isi.devCode) + 1) % 1_000_000).padStart(6, '0');
    const coba = () => klien.panggil('POST', '/v1/auth/email/verify', { email: 'b@contoh.id', code: salah });
    // The code allows five wrong tries. The sixth is refused by the count kept with the code
    // itself, as the wait for the asker starts only at ten wrong codes.
    for (let i = 0; i < 5; i++) expect((await coba()).isi.error).toBe('kode_salah');
    expect((await coba()).isi.error).toBe('terlalu_banyak_percobaan');
  });
});

describe('a live', () => {
  it('brings a gift to the control app and to the game, and its result into the history', async () => {
    const klien = await buatKlien(asal);
    const { sesi, tiket } = await klien.mulaiLive();
    const kontrol = klien.kontrol();
    const game = klien.game(tiket);
    // Both sockets must be ready before the first event: the control app has counted the game's
    // window and the game has its settings.
    await Promise.all([
      kontrol.tunggu((p) => p.t === 'jendela_game' && p.count === 1),
      game.tunggu((p) => p.t === 'tn_set'),
    ]);
    expect(game.pesan[0]).toMatchObject({ t: 'tn_dunia', sesi, wseq: 0 });

    const chat = (text: string) => ({ t: 'chat', user: { id: 'b' }, text });
    // The gift puts Sari 1 into the team "maju" and the second comment puts viewer b into
    // "mundur". The first comment is a swear word in spaced letters, and the first chat the game
    // gets must be the other one, trimmed.
    await klien.acara(gift(1, { repeat: 3 }), chat('b a n g s a t'), chat(' MUNDUR! '));
    expect(await game.tunggu((p) => p.t === 'tn_aksi')).toMatchObject({
      kind: 'gokartKawan',
      km: 'ojol',
      n: 3,
      by: 'Sari 1',
      koin: 1,
      tp: 'maju',
    });
    // The action's `ev` names the settings row that caused it, here the row for Rose.
    const baris = game.pesan.find((p) => p.t === 'tn_set')?.items as { id: string; gift: string }[];
    expect(baris.find(({ gift }) => gift === 'Rose')?.id).toBe(game.pesan.find((p) => p.t === 'tn_aksi')?.ev);
    expect(await game.tunggu((p) => p.t === 'tn_tim' && (p.baru as Pesan)?.id === 'b')).toMatchObject({
      on: true,
      maju: { n: 1 },
      mundur: { n: 1, akhir: [{ id: 'b' }] },
    });
    expect(await game.tunggu((p) => p.t === 'tn_chat')).toMatchObject({ teks: 'MUNDUR!' });
    // Three Roses of one coin each: the action gives the coins of one, the control app's event the
    // sum.
    expect(await kontrol.tunggu((p) => p.t === 'ev')).toMatchObject({
      seq: 1,
      e: { run: 3, koin: 3, user: { team: 'maju' } },
    });
    // A page that has heard no answer sends its result again: it is answered again and counts once.
    for (const banyak of [1, 2]) {
      const mvp = { maju: { nama: 'Sari 1', m: 30 }, mundur: null };
      game.kirim({ t: 'tn_hasil', hasil: 'menang', ronde: 1, win: 1, mvp });
      // The number of podiums grows with each sending, while the summary below still counts a
      // single round.
      await expect.poll(() => nomor(game.pesan, 'tn_podium', 'hasil')).toHaveLength(banyak);
    }

    await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
    await kontrol.tunggu((p) => p.t === 'ended');
    // Ending the live closes the game's socket with 4001, the code that a forged ticket gets too.
    expect(await game.selesai).toBe(4001);
    const { isi } = await klien.panggil('GET', `/v1/sessions/${sesi}`);
    expect(isi.session).toMatchObject({
      status: 'ended',
      gifts: 3,
      summary: { rounds: 1, hostScore: { host: 1, viewers: 0 }, timGift: { maju: 3, mundur: 0 } },
    });
  });

  it('tells the control app who has given most, so that their comments are read first', async () => {
    const klien = await buatKlien(asal);
    await klien.mulaiLive();
    const kontrol = klien.kontrol();
    await kontrol.tunggu((p) => p.t === 'hello');
    // The coins are 5, 1, 30 and 99 for v0 to v3, while v4 gives nothing and only comments.
    const beri = [5, 1, 30, 99].map((unit, i) => ({ t: 'gift', user: { id: `v${i}` }, gift: 'Rose', unit, end: true }));
    await klien.acara(...beri, ...[0, 1, 2, 3, 4].map((i) => ({ t: 'chat', user: { id: `v${i}` }, text: 'halo' })));
    const komentar = () =>
      kontrol.pesan.flatMap(({ t, e }) => (t === 'ev' && (e as EventLive).t === 'chat' ? [e] : []));
    // By comment order: v0 is third, v1 fourth and therefore without a rank, v2 second, v3 first,
    // v4 without a gift. Rank 0 stands for everybody outside the first three.
    const pangkat = [3, 0, 2, 1, 0].map((rank) => ({ user: { rank } }));
    await expect.poll(komentar).toMatchObject(pangkat);
  });

  it('ranks on each podium what a team got, by gifts and donations, of every viewer apart', async () => {
    const klien = await buatKlien(asal);
    const { tiket } = await klien.mulaiLive();
    const game = klien.game(tiket);
    await game.tunggu((p) => p.t === 'tn_set');
    const donasi = (id: string, text = 'maju', name = 'Budi Santoso') => ({
      t: 'donasi',
      rp: 50_000,
      text,
      user: { id, name },
    });
    // The last gift comes from u1 again but counts for the other team, so Sari 1 stands on both
    // podiums. It needs its own `msgId`, as it would otherwise pass for a repeat of the first.
    await klien.acara(gift(1, { repeat: 50 }), gift(2), gift(1, { gift: 'TikTok', giftId: 5269, msgId: 'pindah' }));
    // A test donation must not count. At the rate of the others, 100 rupiah a coin, it would bring
    // 900 coins and take second place.
    await klien.panggil('POST', '/v1/donations/test', { rp: 90_000, name: 'Donatur uji', message: 'maju' });
    // Viewers a and b share a name but have separate ids: a gets 2 × 500 coins, b 500, and the
    // podium tells them apart by a number. A real donor whose name begins with "UJI" counts like
    // any other.
    await klien.acara(donasi('a'), donasi('b'), donasi('a'), donasi('c', 'mundur', 'UJI · · Rina'));
    game.kirim({ t: 'tn_hasil', hasil: 'menang', ronde: 1, win: 1 });
    // Sari 2 gave one coin to "maju" and is left out as the fourth, since a podium has three
    // places.
    expect(await game.tunggu((p) => p.t === 'tn_podium')).toMatchObject({
      maju: [
        { nama: 'Budi Santoso', koin: 1000 },
        { nama: 'Budi S… 2', koin: 500 },
        { nama: 'Sari 1', koin: 50 },
      ],
      mundur: [
        { nama: 'UJI Rina', koin: 500 },
        { nama: 'Sari 1', koin: 1 },
      ],
    });
  });

  it('gives a page that comes back what it missed, also after a restart', async () => {
    let klien = await buatKlien(asal);
    const { sesi, tiket } = await klien.mulaiLive();
    await klien.acara(...Array.from({ length: 20 }, (_, i) => gift(i)));
    await layanan.tutup();
    await mulai();
    klien = await buatKlien(asal);
    // A report that the reader sends again after the restart counts no second time.
    await klien.acara(gift(19), gift(20));

    // The page says that it has seen everything up to number 10 of this very live.
    const game = klien.game(tiket, `&wseq=10&wsesi=${sesi}`);
    await game.tunggu((p) => p.t === 'tn_aksi' && p.wseq === 28);
    const aksi = nomor(game.pesan, 'tn_aksi', 'wseq') as number[];
    expect(aksi).toEqual([...aksi].sort((a, b) => a - b));
    expect(aksi[0]).toBeGreaterThan(10);
    // The opening message carries the number just before the first action, so the page can count
    // on without a gap.
    expect(Number(game.pesan[0].wseq)).toBe(aksi[0] - 1);

    const pertama = klien.kontrol();
    const mulaiEv = await pertama.tunggu((p) => p.t === 'ev_mulai');
    expect(mulaiEv.seq).toBe(21);
    // The epoch is still the current one, so the device gets exactly what follows 15, up to 21.
    const kontrol = klien.kontrol({ seqSesi: sesi, lastEp: mulaiEv.ep, lastSeq: 15 });
    await kontrol.tunggu((p) => p.t === 'jendela_game');
    expect(nomor(kontrol.pesan, 'ev', 'seq')).toEqual([16, 17, 18, 19, 20, 21]);
  });

  it('gives a device what it missed, also when several know numbers that a full disk has lost', async () => {
    const klien = await buatKlien(asal);
    const { sesi } = await klien.mulaiLive();
    // Waits for `jendela_game`, by which time the missed events have to be there, and returns all
    // that came.
    const sambung = async (lastEp: unknown, lastSeq: number) => {
      const soket = klien.kontrol({ seqSesi: sesi, lastEp, lastSeq });
      await soket.tunggu((p) => p.t === 'jendela_game');
      return soket.pesan;
    };
    const ep = (pesan: Pesan[]) => nomor(pesan, 'ev_mulai', 'ep')[0];
    const lama = ep(await sambung('', 0));
    // This device knows number 9 while the service has counted none, so the old numbering cannot
    // go on and a new epoch begins.
    const baru = ep(await sambung(lama, 9));
    expect(baru).not.toBe(lama);
    // A second device comes with the same outdated numbers. The first, already in the new epoch at
    // 0, must still get event 1 afterwards.
    await sambung(lama, 9);
    await klien.acara(gift(1));
    expect(nomor(await sambung(baru, 0), 'ev', 'seq')).toEqual([1]);
  });

  it('gives a page that still names the live before the first gifts of this one', async () => {
    const klien = await buatKlien(asal);
    const { sesi: lama } = await klien.mulaiLive();
    await klien.panggil('POST', `/v1/sessions/${lama}/end`);
    const { tiket } = await klien.mulaiLive();
    await klien.acara(gift(1));
    // Number 40 belongs to the ended live. Taken for this one, it would make the first gift look
    // like something already seen.
    const game = klien.game(tiket, `&wseq=40&wsesi=${lama}`);
    const { wseq } = await game.tunggu((p) => p.t === 'tn_aksi');
    expect(Number(game.pesan[0].wseq)).toBeLessThan(Number(wseq));
  });

  it('counts the next streak of a viewer anew, also when the service died in between', async () => {
    let klien = await buatKlien(asal);
    const { sesi } = await klien.mulaiLive();
    let nomorPesan = 0;
    // Reports carry the running total of a streak, not an increase, and each has its own message
    // id so that none is dropped as a repeat.
    const lapor = (repeat: number, end: boolean) => gift(1, { streak: true, msgId: `s${++nomorPesan}`, repeat, end });
    await klien.acara(lapor(1, false), lapor(3, false), lapor(3, true));
    await layanan.tutup();
    // Only `Date` is faked, so sockets and timers go on as usual. The six seconds stand for the
    // time the service was away.
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 6000 });
    await mulai();
    klien = await buatKlien(asal);
    await klien.acara(lapor(1, false), lapor(2, true));
    vi.useRealTimers();
    await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
    const { isi } = await klien.panggil('GET', `/v1/sessions/${sesi}/gifts`);
    // The first streak ends at 3 and the second at 2, which makes 5. Had the second been taken for
    // the first one going on, its 1 and 2 would add nothing and leave 3.
    expect(isi.rows).toMatchObject([{ nickname: 'Sari 1', gift_name: 'Rose', repeat_count: 5, koin: 5 }]);
  });

  it('keeps gifts for the return of a streamer who is in another app, also over a restart', async () => {
    // `setTimeout` stays real, so moving the clock ahead fires no timer, and the test really waits
    // for the service's next look.
    vi.useFakeTimers({ toFake: ['Date', 'performance'] });
    let klien = await buatKlien(asal);
    const { sesi, tiket } = await klien.mulaiLive();
    let [game, kontrol] = [klien.game(tiket), klien.kontrol()];
    await game.tunggu((p) => p.t === 'tn_set');
    game.kirim({ t: 'tn_status', terlihat: false });
    // The game has only just gone out of sight, so this gift still goes through at once.
    await klien.acara(gift(1));
    const { wseq } = await game.tunggu((p) => p.t === 'tn_aksi');
    const dunia = (p: Pesan) => (p.session as { dunia?: Record<string, unknown> } | undefined)?.dunia;
    await kontrol.tunggu((p) => dunia(p)?.terlihat === false);
    vi.advanceTimersByTime(31_000);
    // Whoever looks after the lives does so every two seconds.
    await new Promise((lanjut) => setTimeout(lanjut, 2100));
    await klien.acara(gift(2), gift(3, { repeat: 12 }));
    // One gift from Sari 2 and twelve from Sari 3 are held back.
    await kontrol.tunggu((p) => dunia(p)?.tunda === 13);
    expect(nomor(game.pesan, 'tn_aksi', 'by')).toEqual(['Sari 1']);

    await layanan.tutup();
    await mulai();
    klien = await buatKlien(asal);
    // Names the last action seen, so the gift of Sari 1 is not sent again and whatever arrives
    // from here on is new.
    game = klien.game(tiket, `&wseq=${wseq}&wsesi=${sesi}`);
    kontrol = klien.kontrol();
    await game.tunggu((p) => p.t === 'tn_set');
    // The game plays on unseen, and its rounds are won by those whose gifts have pushed in them.
    const pendukung = async (ronde: number) => {
      // Reports the end of a round and returns the sorted names on the podium of "maju".
      game.kirim({ t: 'tn_hasil', hasil: 'menang', ronde, win: ronde, mvp: null });
      // Podiums of earlier rounds stay in `pesan`, so only messages from position `sebelum` on may
      // match.
      const podium = await game.tunggu((p) => p.t === 'tn_podium' && game.pesan.indexOf(p) >= sebelum);
      sebelum = game.pesan.length;
      return (podium.maju as { nama: string }[]).map(({ nama }) => nama).sort();
    };
    let sebelum = 0;
    // The new connection has to say again that the game is out of sight, or the held gifts would
    // be let go.
    game.kirim({ t: 'tn_status', terlihat: false });
    // Only Sari 1 has pushed so far; the held gifts belong to the round in which they are played.
    expect(await pendukung(1)).toEqual(['Sari 1']);
    expect(nomor(game.pesan, 'tn_aksi', 'by')).toEqual([]);
    // Join words that were changed in the meantime are there when viewers see the game again.
    const alamat = '/v1/games/tanjakan/settings';
    const { settings } = (await klien.panggil('GET', alamat)).isi;
    await klien.panggil('PUT', alamat, { settings: { ...settings, join: { ...settings.join, kataMaju: 'gas' } } });

    game.kirim({ t: 'tn_status', terlihat: true });
    await game.tunggu((p) => p.t === 'tn_tim' && (p.cara as Pesan & { kataMaju: string }).kataMaju === 'gas');
    await game.tunggu((p) => p.t === 'tn_aksi' && p.by === 'Sari 3');
    // The held actions arrive once each and in their old order, announced by a single `tn_tunda`.
    expect(nomor(game.pesan, 'tn_aksi', 'by')).toEqual(['Sari 2', 'Sari 3']);
    expect(nomor(game.pesan, 'tn_tunda', 'putar')).toEqual([true]);
    expect(await pendukung(2)).toEqual(['Sari 2', 'Sari 3']);
    await kontrol.tunggu((p) => dunia(p)?.terlihat === true && dunia(p)?.tunda === 0);
  });

  it('sends 500 events a second in order and without a jam', async () => {
    const klien = await buatKlien(asal);
    const { tiket } = await klien.mulaiLive();
    const soket = [klien.kontrol(), klien.game(tiket)];
    await Promise.all(soket.map((ws) => ws.tunggu((p) => p.t === 'hello' || p.t === 'tn_set')));
    const tunda: number[] = [];
    // A hundred batches of five, one every 10 ms, make 500 events in about a second.
    for (let i = 0; i < 100; i++) {
      const dikirim = performance.now();
      const kirim = klien.acara(...Array.from({ length: 5 }, (_, j) => gift(i * 5 + j)));
      // The last event of batch `i` has number i × 5 + 5, so the time measured covers the whole
      // batch.
      const terakhir = (p: Pesan) => p.t === 'ev' && p.seq === i * 5 + 5;
      await soket[0].tunggu(terakhir);
      tunda.push(performance.now() - dikirim);
      await kirim;
      // Waits for the rest of the 10 ms; after a slower batch the value is negative and the next
      // one follows almost at once.
      await new Promise((lanjut) => setTimeout(lanjut, 10 - tunda[i]));
    }
    const urut = Array.from({ length: 500 }, (_, i) => i + 1);
    expect(nomor(soket[0].pesan, 'ev', 'seq')).toEqual(urut);
    // The last action has number 507, as seven other messages of this live take numbers as well.
    await soket[1].tunggu((p) => p.t === 'tn_aksi' && p.wseq === 507);
    const game = soket[1].pesan.filter((p) => p.t === 'tn_aksi').map((p) => Number(p.wseq));
    expect(game).toHaveLength(500);
    expect(game).toEqual([...game].sort((a, b) => a - b));
    // The exact delay is measured by the bench; here a busy machine must not fail a sound service.
    expect(tunda.sort((a, b) => a - b)[50]).toBeLessThan(50);
  });
});

it('sends a file again only when it has changed, since viewers wait while a game loads anew', async () => {
  const berkas = join(data, 'media', 'a.mp3');
  const ambil = async (tanda = '') => {
    // The empty tag of the first call matches no file, so the whole content comes back with its
    // tag.
    const jawab = await fetch(`${asal}/media/a.mp3`, { headers: { 'if-none-match': tanda } });
    return { isi: [jawab.status, await jawab.text()], tanda: jawab.headers.get('etag') ?? '' };
  };
  writeFileSync(berkas, 'lama');
  const { isi, tanda } = await ambil();
  const lagi = await ambil(tanda);
  writeFileSync(berkas, 'lebih baru');
  // With an unchanged tag the answer is 304 without a body; after the change the same old tag
  // brings the new content.
  expect([isi, lagi.isi, (await ambil(tanda)).isi]).toEqual([
    [200, 'lama'],
    [304, ''],
    [200, 'lebih baru'],
  ]);
});

it('keeps every document that it answered as saved when it is killed', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'sorvani-'));
  let proses: ChildProcess | undefined;
  const jalankan = () =>
    new Promise<string>((siap) => {
      // A process of its own, since SIGKILL would otherwise end the tests too. Its first output is
      // the address it listens on.
      proses = spawn(process.execPath, ['--import', 'tsx', 'uji/layanan-proses.ts', '0', folder]);
      proses.stdout?.once('data', (teks) => siap(String(teks).trim()));
    });
  let tersimpan = 0;
  for (let putaran = 0; putaran < 4; putaran++) {
    const { panggil } = await buatKlien(await jalankan());
    const { isi } = await panggil('GET', '/v1/docs/aksi');
    // One more than answered may be there: saved, but killed before the answer left.
    expect([tersimpan, tersimpan + 1]).toContain(isi.version);
    // The content names its own version, so a document that was saved in part or under a wrong
    // number would show here.
    if (isi.version > 0) expect(isi.data).toEqual({ isi: 'x'.repeat(50_000), ke: isi.version });
    tersimpan = isi.version;
    try {
      for (let ke = 1; ; ke++) {
        // The kill is set off at the fourth write, after 0, 3, 6 or 9 ms depending on the round,
        // so that it strikes at different points of saving. The endless loop ends when a request
        // fails.
        if (ke === 4) setTimeout(() => proses?.kill('SIGKILL'), 3 * putaran);
        const data = { isi: 'x'.repeat(50_000), ke: tersimpan + 1 };
        // An answer that was cut off in the middle tells no version.
        tersimpan = (await panggil('PUT', '/v1/docs/aksi', { data, version: tersimpan })).isi.version ?? tersimpan;
      }
    } catch {}
  }
  // Three writes are answered in each round before the kill is set, and four rounds make at least
  // 12.
  expect(tersimpan).toBeGreaterThanOrEqual(12);
  rmSync(folder, { recursive: true });
}, 180_000);

it('lets no second service into its folder, where one would lose what the other keeps', async () => {
  // The service from `beforeEach` still holds this folder, and the error has to name it.
  await expect(jalankanLayanan({ port: 0, data, diam: true })).rejects.toThrow(data);
});

it('lets one of two services that start at once into the folder of a killed one', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'sorvani-'));
  const mati = spawn(process.execPath, ['--import', 'tsx', 'uji/layanan-proses.ts', '0', folder]);
  // The first output shows that the service is up and holds the folder; killed earlier, it might
  // leave nothing to take over.
  await once(mati.stdout, 'data');
  mati.kill('SIGKILL');
  await once(mati, 'exit');
  // `allSettled` waits for both, as one of them is expected to fail.
  const semua = await Promise.allSettled([1, 2].map(() => jalankanLayanan({ port: 0, data: folder, diam: true })));
  const jalan = semua.flatMap((satu) => (satu.status === 'fulfilled' ? [satu.value] : []));
  // Closed before the count is checked, so that a failed check leaves no service running.
  for (const { tutup } of jalan) await tutup();
  expect(jalan).toHaveLength(1);
  rmSync(folder, { recursive: true });
});

it.skipIf(process.platform === 'win32')(
  'starts although it cannot clear what is left at its folder’s address',
  async () => {
    const folder = mkdtempSync(join(tmpdir(), 'sorvani-'));
    const alamat = alamatPemakai(folder);
    // A directory stands where the service wants its own address, and it must start all the same.
    mkdirSync(alamat);
    const { tutup } = await jalankanLayanan({ port: 0, data: folder, diam: true });
    await tutup();
    // Without `force` this throws if the directory is gone, so it also shows that the service has
    // left it alone.
    for (const satu of [alamat, folder]) rmSync(satu, { recursive: true });
  },
);

it('starts with lines in its store and in a live’s log that are no entries, and leaves them out', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const klien = await buatKlien(asal);
  const { sesi } = await klien.mulaiLive();
  await klien.acara(gift(1));
  // Stopped first, so that the lines are added to files nobody is writing to.
  await layanan.tutup();
  for (const berkas of ['gudang.jsonl', `live/${sesi}.jsonl`]) {
    // All four lines are valid JSON, yet none has the form of an entry, so parsing alone does not
    // sort them out.
    appendFileSync(join(data, berkas), 'null\n5\n{}\n[5,5]\n');
    // One line of 64 MiB, to show that a huge one does not stop the start either.
    appendFileSync(join(data, berkas), `"${'x'.repeat(2 ** 26)}"\n`);
  }
  await mulai();
  const lagi = await buatKlien(asal);
  await lagi.acara(gift(2));
  // One gift from before the restart and one from after it, in the same live: the good entries
  // around the bad lines were kept.
  expect((await lagi.panggil('GET', '/v1/me')).isi.session).toMatchObject({ id: sesi, stats: { gifts: 2 } });
});

it('keeps the store short, however large what is saved again and again', async () => {
  const { panggil } = await buatKlien(asal);
  const data64 = 'x'.repeat(500_000);
  // Each save names the version before it. Together they write 15 million characters, so a size
  // below 6 million shows that outdated versions are cleared away.
  for (let version = 0; version < 30; version++) await panggil('PUT', '/v1/docs/suara', { version, data: data64 });
  expect(statSync(join(data, 'gudang.jsonl')).size).toBeLessThan(6_000_000);
});

it.each([
  ['back', -3600_000],
  ['forward', 3 * 3600_000],
])('counts the gifts and the length of a live on when the clock is set %s', async (_, geser) => {
  vi.useFakeTimers({ toFake: ['Date', 'performance'] });
  const { panggil, mulaiLive, acara } = await buatKlien(asal);
  const { sesi } = await mulaiLive();
  // Without a message id the service can tell the reports of a streak apart only by their content
  // and time.
  const { msgId, ...mawar } = gift(1, { streak: true, end: false });
  await acara({ ...mawar, repeat: 2 });
  // Moves the date but not `performance`, as when somebody sets the computer's clock during a
  // live.
  vi.setSystemTime(Date.now() + geser);
  // Still the same streak, now at 3. If the jump passed for a pause, this would count as three
  // more gifts.
  await acara({ ...mawar, repeat: 3, end: true });
  vi.advanceTimersByTime(10_000);
  // After a pause a streak without an id is a new one.
  await acara({ ...mawar, repeat: 1 });
  vi.setSystemTime(Date.now() - geser);
  await panggil('POST', `/v1/sessions/${sesi}/end`);
  const { summary } = (await panggil('GET', `/v1/sessions/${sesi}`)).isi.session;
  // Three gifts of the first streak and one of the second make 4, and the length holds just the
  // ten seconds that were let pass, not the jump.
  expect(summary).toMatchObject({ durationS: 10, stats: { gifts: 4 } });
});
