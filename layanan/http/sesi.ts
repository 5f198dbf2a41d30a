/*
 * Serves a streamer's lives: starting and ending them, their history, the ticket for the game
 * page, the public list of who is live, and the reports. Requests on a single life pass through a
 * check of its owner, and those that act on it also need it to be running. The reports walk the
 * account's lives, take each one's summary and recap, and merge the rows by viewer, gift, donor or
 * day. That merging relies on the lives coming newest first. The account must already be set on
 * the context.
 */
import { Hono } from 'hono';
import { alamatHalaman } from '../../sv-game/shared/alamat-halaman';
import { jepit, keRekam } from '../../sv-game/shared/bersih/saring';
import { levelDariKoin } from '../../sv-game/shared/hud/level';
import type { BarisRiwayat, Jawaban } from '../../sv-game/shared/live/jawaban';
import { channelAktif } from '../akun';
import { GalatLayanan } from '../galat';
import type { CatatanSesi } from '../live';
import { cariGame } from '../live/daftar-game';
import type { Donatur, KeadaanLive, Pemberi } from '../live/keadaan';
import { buatNamaLaporan } from '../live/sebutan';
import { badan, bearer, type Ctx, type Layanan, type Lingkup } from './konteks';

/**
 * The stored record in the field names of the answer. An end time of 0 or none becomes null, and a
 * life without a summary shows 0 gifts.
 */
const baris = ({
  id,
  status,
  startedAt,
  endedAt,
  gameCode,
  gameId,
  title,
  summary,
  endReason,
}: CatatanSesi): BarisRiwayat => ({
  id,
  status,
  started_at: startedAt,
  ended_at: endedAt || null,
  game_code: gameCode,
  game_id: gameId,
  title,
  gifts: summary?.stats.gifts ?? 0,
  summary: summary ?? null,
  end_reason: endReason ?? null,
});

/**
 * Counts ended lives only; a running one is listed on top of these.
 */
const RIWAYAT_MAKS = 50;

type Rekap = ReturnType<KeadaanLive['rekap']>;

/** Adds up what several lives, the newest first, say of the same viewer, gift or donor, who keeps his newest name. */
function buatGabungan<A extends string, T extends Record<A, number>>(kunci: (isi: T) => string, ...angka: A[]) {
  // The first row of a key is stored as a copy, since later rows are added onto it and would
  // otherwise change the recap that was passed in. Only the named numbers grow; all other fields
  // stay as the first, newest row had them.
  const hasil = new Map<string, T>();
  return {
    tambah(daftar: readonly T[]) {
      for (const satu of daftar) {
        const lama: Record<A, number> | undefined = hasil.get(kunci(satu));
        if (!lama) hasil.set(kunci(satu), { ...satu });
        else for (const medan of angka) lama[medan] += satu[medan];
      }
    },
    /** The one with the most of it first. */
    urut: (medan: A) => [...hasil.values()].sort((a, b) => b[medan] - a[medan]),
  };
}

const gabunganPemberi = () => buatGabungan(({ id }: Pemberi) => id, 'koin', 'gifts');

/** The local midnight that begins the last n days, today included. */
function awalHari(n: number) {
  // The Date constructor carries a day below 1 over into the month before, so no case is needed
  // for it. On the 10th, n = 7 gives the 4th at midnight, and n = 1 gives today.
  const d = new Date();
  return new Date(d.getFullYear(), d.getMonth(), d.getDate() - n + 1).getTime();
}

/**
 * The day in local time, as in awalHari, so that a life is booked on the same calendar that the
 * limit is cut by. The padding lets the text sort in order of time: month 3 becomes 03 and comes
 * before 10.
 */
const hari = (ms: number) => {
  const d = new Date(ms);
  return [d.getFullYear(), d.getMonth() + 1, d.getDate()].map((n) => String(n).padStart(2, '0')).join('-');
};

export function jalurSesi(layanan: Layanan) {
  const { akun, live, setelan, tiket } = layanan;
  const jalur = new Hono<Lingkup>();

  // A life of another account gets the same answer as one that does not exist, since a missing one
  // has no owner that could match.
  function milik(c: Ctx) {
    const sesi = live.sesi(c.req.param('id') ?? '');
    if (sesi?.akun !== c.get('akun').id) throw new GalatLayanan('sesi_tidak_ada');
    return sesi;
  }
  // An ended life counts as not found here, too.
  function berjalan(c: Ctx) {
    const sesi = milik(c);
    if (sesi.status !== 'live') throw new GalatLayanan('sesi_tidak_ada');
    return sesi;
  }

  return jalur
    .post('/sessions', async (c) => {
      const isi = await badan(c);
      return c.json<Jawaban['mulaiSesi']>({
        session: live.mulai(c.get('akun'), isi, akun.bacaAkses(bearer(c))?.masuk),
      });
    })
    .get('/sessions', (c) => {
      const game = c.req.query('game');
      const semua = live.riwayat(c.get('akun').id).filter(({ gameId }) => !game || gameId === game);
      // The limit is taken after the game filter, so a streamer who asks for one game gets up to
      // fifty of that game.
      const selesai = semua.filter(({ status }) => status === 'ended').slice(0, RIWAYAT_MAKS);
      // Goes through the whole list again instead of joining two, which keeps the running life at
      // its place in the order.
      return c.json<Jawaban['riwayat']>({
        rows: semua.filter((sesi) => sesi.status === 'live' || selesai.includes(sesi)).map(baris),
      });
    })
    .get('/sessions/:id', (c) => c.json<Jawaban['sesi']>({ session: baris(milik(c)) }))
    .get('/sessions/:id/gifts', async (c) => c.json<Jawaban['giftSesi']>({ rows: await live.gifts(milik(c)) }))
    .post('/sessions/:id/end', async (c) => {
      // The check throws before anything is ended, and the answer waits until the end is through.
      await live.akhiri(c.get('akun').id, berjalan(c).id, 'diakhiri_streamer');
      return c.json({});
    })
    .post('/sessions/:id/tiket', (c) => {
      const { id, akun: pemilik, asal, gameId } = berjalan(c);
      // Only a life begun from the source hp gets a ticket for the page.
      if (asal !== 'hp') throw new GalatLayanan('bukan_sesi_hp');
      return c.json<Jawaban['tiket']>({
        tiket: tiket.buat(pemilik, id, akun.bacaAkses(bearer(c))?.masuk ?? ''),
        alamat: alamatHalaman(gameId, keRekam(setelan.game(pemilik, gameId)).aturan),
      });
    })
    .post('/sessions/:id/detak', (c) => {
      // Changes nothing: the caller learns from the error that its life has ended.
      berjalan(c);
      return c.json({});
    })
    .post('/sessions/:id/akhir-otomatis', (c) => {
      berjalan(c);
      return c.json<Jawaban['akhirOtomatis']>({ akhirOtomatis: { pada: 0, sisaMs: 0, batal: true } });
    })
    .post('/sessions/:id/sambung-tiktok', (c) => {
      berjalan(c);
      return c.json<Jawaban['sambungTiktok']>({ dimulai: false, alasan: 'sudah_tersambung' });
    })
    .get('/sedang-live', (c) => {
      // Runs over the lives of all accounts, so whoever has not switched on tampilSedangLive, or
      // has no account any more, is left out here.
      const items = live.semua().flatMap((sesi) => {
        const siapa = akun.ambil(sesi.akun);
        if (!siapa?.tampilSedangLive) return [];
        const { gameId: game, title, startedAt: mulai, handle: tiktok } = sesi;
        // Without an active channel the account's own name stands in, with no picture.
        const { nama, foto } = channelAktif(siapa) ?? { nama: siapa.nama, foto: '' };
        return [{ akun: siapa.id, nama, foto, game, gameNama: title || cariGame(game)?.nama || game, mulai, tiktok }];
      });
      return c.json<Jawaban['sedangLive']>({ items });
    })
    .get('/stats', async (c) => {
      // Missing, unreadable and 0 all give 30 days, because NaN and 0 are both falsy. 0.5 is
      // rounded down to 0 first and so gives 30 as well.
      const batas = awalHari(jepit(Math.floor(Number(c.req.query('days'))) || 30, 1, 3650));
      const game = c.req.query('game');
      const semua = live
        .riwayat(c.get('akun').id)
        .filter((sesi) => sesi.startedAt >= batas && (!game || sesi.gameId === game))
        .flatMap((sesi) => {
          // Asked of the live service rather than read off the record, so that the running life
          // counts too. A life without a summary drops out of every figure, the number of lives
          // included.
          const summary = live.ringkasan(sesi);
          return summary ? [{ sesi, summary }] : [];
        });
      const pemberi = gabunganPemberi();
      // The id decides where there is one, then the handle, then the name. Two donors who have
      // neither id nor handle and share a name are therefore added up as one.
      const donatur = buatGabungan(({ id, handle, nama }: Donatur) => id ?? (handle || nama), 'count', 'rp');
      const gift = buatGabungan(({ name }: Rekap['gift'][number]) => name, 'count', 'koin');
      const harian = buatGabungan(({ day }: { day: string; koin: number }) => day, 'koin');
      // One after the other and in the given order: the first row of a viewer sets his name, so
      // the newest life has to come first.
      for (const { sesi, summary } of semua) {
        // Booked before the recap is looked at, so that the coins of a life without one still show
        // on its day.
        harian.tambah([{ day: hari(sesi.startedAt), koin: summary.stats.koin }]);
        const rekap = await live.rekap(sesi);
        if (!rekap) continue;
        pemberi.tambah(rekap.pendukung);
        donatur.tambah(rekap.donatur);
        gift.tambah(rekap.gift);
      }
      const gifters = pemberi.urut('koin');
      // Gets the whole list, not just the twenty that are shown, as do the donors below.
      const sebut = buatNamaLaporan(gifters);
      const donors = donatur.urut('rp');
      const sebutDonatur = buatNamaLaporan(donors);
      // Sorting by coins is only the way to get the rows out; the second sort puts them by day.
      // Days without a life have no row.
      const perDay = harian.urut('koin').sort((a, b) => a.day.localeCompare(b.day));
      const jumlah = (nilai: (satu: (typeof semua)[number]) => number) => semua.reduce((n, satu) => n + nilai(satu), 0);
      // Coins and gifts are summed from the summaries, but gifters and donations from the merged
      // recaps, so a life without a recap adds nothing to the latter. Donor ids are taken out of
      // the rows.
      return c.json<Jawaban['statistik']>({
        summary: {
          lives: semua.length,
          seconds: jumlah(({ summary }) => summary.durationS),
          koin: jumlah(({ summary }) => summary.stats.koin),
          gifts: jumlah(({ summary }) => summary.stats.gifts),
          gifters: gifters.length,
          donations: donors.reduce((n, { count }) => n + count, 0),
          donationRp: donors.reduce((n, { rp }) => n + rp, 0),
        },
        perDay,
        topGifters: gifters
          .slice(0, 20)
          .map((siapa) => ({ name: sebut(siapa), handle: siapa.handle, koin: siapa.koin, gifts: siapa.gifts })),
        topGifts: gift.urut('count').slice(0, 20),
        topDonors: donors.slice(0, 20).map(({ id, ...siapa }) => ({ ...siapa, nama: sebutDonatur(siapa) })),
      });
    })
    .get('/games/:id/penonton', async (c) => {
      // No limit of time here: every life of this game counts towards a viewer's coins, and
      // thereby his level.
      const semua = live.riwayat(c.get('akun').id).filter(({ gameId }) => gameId === c.req.param('id'));
      const pemberi = gabunganPemberi();
      for (const sesi of semua) pemberi.tambah((await live.rekap(sesi))?.pendukung ?? []);
      const gifters = pemberi.urut('koin');
      const sebut = buatNamaLaporan(gifters);
      // Cut only after the names are made; missing or 0 gives 10.
      const n = jepit(Number(c.req.query('n')) || 10, 1, 100);
      return c.json<Jawaban['penonton']>({
        daftar: gifters.slice(0, n).map((siapa) => ({
          nama: sebut(siapa),
          handle: siapa.handle,
          koin: siapa.koin,
          level: levelDariKoin(siapa.koin),
        })),
      });
    });
}
