/*
 * Plays two lives of each available game against a temporary service and holds what the service
 * reports against a ledger counted from the same events. The first live is cut in two: its data is
 * copied while it runs, and a second service goes on from the copy. Each live ends in a check of
 * its end message, feed, gift rows and session row; after the second, the statistics over both are
 * compared with the two ledgers merged. The helpers read `klien`, `kontrol` and `ganti` when they
 * are called, so assigning these anew redirects all later steps.
 */
import { cpSync, rmSync } from 'node:fs';
import { expect, onTestFinished, test } from 'vitest';
import { GAME_TERSEDIA } from '../layanan/live/daftar-game';
import { buatAcak } from '../sv-game/shared/acak';
import type { EventLive } from '../sv-game/shared/live/event';
import { adaModulRoblox } from '../sv-game/shared/roblox';
import { gifterTeratas, giftSering, timMvp } from '../sv-ui/hp/laporan/hitung';
import { buatKlien, type Pesan } from './klien';
import { layananSementara } from './layanan-sementara';
import { type Akun, buatBabak, buatPembukuan } from './pembukuan';

type Klien = Awaited<ReturnType<typeof buatKlien>>;

/**
 * Two of these differ only in case, and thirty viewers share the five, so a name alone never tells
 * who somebody is.
 */
const NAMA = ['Sari', 'Budi Santoso', 'sari', 'Ayu', 'Penonton Setia Banget'];
/** More than any list of a report holds. */
const RAMAI = 2100;

const turun = <T>(peta: Map<string, T>, nilai: (isi: T) => number) =>
  [...peta.values()].sort((a, b) => nilai(b) - nilai(a));
const jumlah = (angka: Iterable<number>) => [...angka].reduce((a, b) => a + b, 0);

/** Adds the newer live to the older one; who is in both has the newest name. */
function gabung<T extends object>(lama: Map<string, T>, baru: Map<string, T>, medan: (keyof T)[]) {
  const hasil = new Map(lama);
  for (const [id, isi] of baru) {
    const dulu = lama.get(id);
    // A viewer who is new in the later live starts from 0; 30 coins before and 12 now become 42.
    // The sums are spread last, over the newer live's own numbers.
    const tambah = medan.map((satu) => [satu, Number(dulu?.[satu] ?? 0) + Number(isi[satu])]);
    hasil.set(id, { ...isi, ...Object.fromEntries(tambah) });
  }
  return hasil;
}

/** Where viewers are rewarded, those of one name stand with their handles. */
const namaLaporan = (semua: Map<string, Akun>, nama: string, handle: string) =>
  [...semua.values()].filter((lain) => lain.nama === nama).length > 1 ? `${nama} (@${handle})` : nama;

/** The names by which a game's page was told of the viewers. */
function namaDiGame(pesan: Pesan[], nama: Map<string, Set<string>>) {
  for (const { baru } of pesan as { baru?: Akun }[]) {
    // A set keeps each different name once, so a viewer whom the game knows under two names shows
    // as a set of two.
    if (baru) nama.set(baru.id, (nama.get(baru.id) ?? new Set()).add(baru.nama));
  }
}

test.each(GAME_TERSEDIA)(
  'every number of two lives of %s is the one that its events add up to',
  { timeout: 240_000 },
  async (game) => {
    // The number comes from the game's name alone, so a game gets the same one in each run.
    const acak = buatAcak([...game].reduce((n, huruf) => n * 31 + huruf.charCodeAt(0), 7) % 1e6);
    const berhalaman = !adaModulRoblox(game);
    const awal = await layananSementara();
    let klien: Klien = await buatKlien(awal.asal);
    const namaGame = new Map<string, Set<string>>();
    let ganti = 0;
    /** Half of the viewers rename themselves now and then. */
    const akun = (i: number): Akun => {
      // Only odd viewers change: with `ganti` at 1, viewer 3 goes from "Ayu" to "Penonton Setia
      // Banget" and from `p3.v0` to `p3.v1`, while the id stays `p3`.
      const versi = i % 2 ? ganti : 0;
      return { id: `p${i}`, nama: NAMA[(i + versi) % NAMA.length], handle: `p${i}.v${versi}` };
    };

    async function babak(buku: ReturnType<typeof buatPembukuan>, awalan: string, tambahan: EventLive[] = []) {
      const events = [...buatBabak(acak, awalan, akun, 250), ...tambahan];
      for (const e of events) buku.catat(e);
      // `splice` takes the first half out of `events`, so what is left there is the second half;
      // of five events two go first, then three.
      const separuh = events.splice(0, events.length / 2);
      expect((await klien.acara(...(separuh as object[] as Record<string, unknown>[]))).status).toBe(200);
      // This test donation stays out of the ledger on purpose: if the service counted it, the sums
      // below would be off by its nine million rupiah.
      const uji = { rp: 9_000_000, name: NAMA[0], message: 'maju' };
      expect((await klien.panggil('POST', '/v1/donations/test', uji)).status).toBe(200);
      expect((await klien.acara(...(events as object[] as Record<string, unknown>[]))).status).toBe(200);
    }

    /** The feed and the end message against the ledger, then the report and the history. */
    async function akhiri(sesi: string, buku: ReturnType<typeof buatPembukuan>, feed: Pesan[], ronde: number) {
      const kontrol = klien.kontrol();
      // The connection has to stand before the live is ended, or it could miss the end message.
      await kontrol.tunggu(({ t }) => t === 'ev_mulai');
      await klien.panggil('POST', `/v1/sessions/${sesi}/end`);
      // What remains in `interaksi` is likes, comments and the peak of viewers.
      const { gifts, koin, ...interaksi } = buku.hitung;
      const { summary } = (await kontrol.tunggu(({ t }) => t === 'ended')) as unknown as {
        summary: Record<string, unknown>;
      };
      kontrol.tutup();
      expect(summary).toMatchObject({
        stats: { gifts, koin, pendukung: buku.dukungan.size },
        interaksi,
        rounds: ronde,
      });
      // The ledger's `koin` holds gifts only, so feed rows of donations must add nothing to this
      // sum.
      expect(jumlah(feed.map(({ row }) => (row as { koin: number }).koin))).toBe(koin);

      const { rows } = (await klien.panggil('GET', `/v1/sessions/${sesi}/gifts`)).isi;
      const gifter = gifterTeratas(rows);
      const semua = new Map<string, Akun>([...buku.donatur, ...buku.pemberi]);
      for (const { kunci, ...isi } of gifter.slice(0, 100)) {
        const { nama, handle } = semua.get(kunci)!;
        // Coins here are those of gifts and donations together; who only donated has no entry in
        // `pemberi` and so 0 gifts.
        const [koin, gift] = [buku.dukungan.get(kunci), buku.pemberi.get(kunci)?.gifts ?? 0];
        expect(isi).toEqual({ nama: namaLaporan(semua, nama, handle), handle, koin, gift });
      }
      // Only the coins are compared: the crowd's donors all stand at 100, and their order among
      // themselves is open.
      expect(gifter.slice(0, 30).map(({ koin }) => koin)).toEqual(
        [...buku.dukungan.values()].sort((a, b) => b - a).slice(0, 30),
      );
      expect(new Map(giftSering(rows, 1000).map(({ nama, jumlah }) => [nama, jumlah]))).toEqual(buku.gift);
      const [baris] = (await klien.panggil('GET', '/v1/sessions')).isi.rows;
      expect(baris).toMatchObject({ id: sesi, gifts, status: 'ended' });
      return summary;
    }

    // The first live: a crowd, and a service that is killed and goes on.
    const satu = buatPembukuan();
    let { sesi, tiket } = await klien.mulaiLive(game);
    let [kontrol, jendela] = [klien.kontrol(), klien.game(tiket)];
    await kontrol.tunggu(({ t }) => t === 'ev_mulai');
    // Seven of eight give one Rose of 1 coin, the eighth donates 10,000 rupiah: 1837 gifts and 263
    // donations, each from a viewer of his own.
    const ramai = Array.from({ length: RAMAI }, (_, i): EventLive => {
      const user = { id: `r${i}`, name: `Ramai ${i}`, handle: `r${i}` } as EventLive['user'];
      const isi =
        i % 8 ? { t: 'gift', gift: 'Rose', giftId: 5655, unit: 1, repeat: 1, end: true } : { t: 'donasi', rp: 10_000 };
      return { ...isi, user, msgId: `r${i}` } as EventLive;
    });
    await babak(satu, 'a', ramai);
    // Reads the connection of the moment, so the rows from before the restart must be saved in
    // `feedAwal` before `kontrol` is replaced.
    const feed = () => kontrol.pesan.filter(({ t }) => t === 'feed');
    /** All that has been sent so far has arrived when this has. */
    const lihat = async (count: number) => {
      // The counts 1 to 3 lie below the 100 or more of the generated events, so this marker cannot
      // be mistaken for one of them and does not raise the peak.
      await klien.acara({ t: 'viewers', count });
      await kontrol.tunggu((p) => p.t === 'viewers' && p.count === count, 30_000);
    };
    await lihat(1);
    const feedAwal = feed();
    namaDiGame(jendela.pesan, namaGame);

    const salinan = `${awal.data}-mati`;
    // The live has not been ended, so the copy holds just what was on disk at this moment, as
    // after a kill.
    cpSync(awal.data, salinan, { recursive: true });
    onTestFinished(() => rmSync(salinan, { recursive: true }));
    klien = await buatKlien((await layananSementara({ data: salinan })).asal);
    [kontrol, jendela] = [klien.kontrol(), klien.game(tiket, '', game)];
    await kontrol.tunggu(({ t }) => t === 'ev_mulai');
    ganti = 1;
    await babak(satu, 'b');
    await lihat(2);
    namaDiGame(jendela.pesan, namaGame);
    const nama = [...namaGame.values()].map((semua) => [...semua]);
    // Half of the viewers have renamed themselves by now, yet the game must have been told one
    // name for each.
    expect(nama.filter((semua) => semua.length > 1)).toEqual([]);
    // With one name for each viewer, as many names as viewers means that no two share one, even
    // when case is ignored.
    expect(new Set(nama.flat().map((satu) => satu.toLowerCase())).size).toBe(namaGame.size);

    const terbaik = [...namaGame].find(([id]) => satu.pemberi.has(id));
    if (berhalaman) {
      const mvp = { maju: { nama: terbaik![1].values().next().value, m: 5 }, mundur: null };
      // The page reports the name that it was given, which may differ from the account's; the
      // service has to find the id behind it.
      jendela.kirim({ t: 'tn_hasil', hasil: 'menang', ronde: 1, win: 1, mvp });
      // The round must have been taken in before the live ends, or it could be missing from
      // `rounds`.
      await jendela.tunggu(({ t }) => t === 'tn_podium');
    }
    const ringkasan = await akhiri(sesi, satu, [...feedAwal, ...feed()], Number(berhalaman));
    if (berhalaman) expect([...timMvp(ringkasan)]).toEqual([[terbaik![0], 'maju']]);

    // The second live: some of the same viewers, under new names.
    ganti = 2;
    const dua = buatPembukuan();
    ({ sesi, tiket } = await klien.mulaiLive(game));
    kontrol = klien.kontrol();
    await kontrol.tunggu(({ t }) => t === 'ev_mulai');
    await babak(dua, 'c');
    await lihat(3);
    await akhiri(sesi, dua, feed(), 0);

    // Merged by id, so a viewer of both lives counts once among the gifters, under his newest
    // name.
    const pemberi = gabung(satu.pemberi, dua.pemberi, ['koin', 'gifts']);
    const donatur = gabung(satu.donatur, dua.donatur, ['count', 'rp']);
    const { isi } = await klien.panggil('GET', `/v1/stats?days=7&game=${game}`);
    const koin = satu.hitung.koin + dua.hitung.koin;
    expect(isi.summary).toMatchObject({
      ...{ lives: 2, koin, gifts: satu.hitung.gifts + dua.hitung.gifts, gifters: pemberi.size },
      donations: jumlah([...donatur.values()].map(({ count }) => count)),
      donationRp: jumlah([...donatur.values()].map(({ rp }) => rp)),
    });
    // Summed over the days, since the lives may fall on two sides of midnight.
    expect(jumlah(isi.perDay.map((hari: { koin: number }) => hari.koin))).toBe(koin);
    // Keyed by handle, so that the order among equals does not matter.
    const menurutHandle = (daftar: { handle: string }[]) => new Map(daftar.map((siapa) => [siapa.handle, siapa]));
    const gifter = turun(pemberi, ({ koin }) => koin).slice(0, 20);
    expect(menurutHandle(isi.topGifters)).toEqual(
      menurutHandle(gifter.map(({ id, nama, ...isi }) => ({ ...isi, name: namaLaporan(pemberi, nama, isi.handle) }))),
    );
    const { daftar } = (await klien.panggil('GET', `/v1/games/${game}/penonton?n=10`)).isi;
    expect(daftar.map(({ koin }: { koin: number }) => koin)).toEqual(gifter.slice(0, 10).map(({ koin }) => koin));
    const rupiah = turun(donatur, ({ rp }) => rp).slice(0, 20);
    expect(isi.topDonors.map(({ rp }: { rp: number }) => rp)).toEqual(rupiah.map(({ rp }) => rp));
    // Counts pieces, not coins; the crowd's 1837 Roses alone set a floor for the largest.
    const kali = [...satu.gift].map(([nama, n]) => n + (dua.gift.get(nama) ?? 0));
    expect(isi.topGifts[0].count).toBe(Math.max(...kali));
  },
);
