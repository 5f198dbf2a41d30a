/*
 * Serves a page and a small API that feed simulated events into running lives. A request may name
 * an account, which is resolved to a live session; its events then go through one channel, to a
 * page reading that session or else straight into the live. A busy live is a timer per session,
 * held in a map that the routes share, and it stops itself once its session is no longer the
 * account's running one.
 */
import { readFile } from 'node:fs/promises';
import { Hono } from 'hono';
import { saringReal } from '../../sv-game/shared/bersih/saring';
import { adaModulRoblox } from '../../sv-game/shared/roblox';
import type { SetelanTanjakan } from '../../sv-game/shared/tanjakan';
import { aman } from '../aman';
import { GalatLayanan } from '../galat';
import { DAFTAR_GIFT } from '../gift';
import { BADAN_MAKS, batasBadan } from '../http/batas-badan';
import { badan, type Layanan, type LingkupDasar } from '../http/konteks';
import type { CatatanSesi } from '../live';
import { asalSendiri, dariKomputerIni } from '../pengunjung';
import { buatSaluran } from './pembaca';
import { buatRamai, buatTakaran } from './ramai';
import type { TiruanRoblox } from './roblox';
import { jalurTiruanRoblox } from './roblox/jalur';

const DETAK_MS = 50;
const PER_DETIK_MAKS = 2000;
const PENONTON = 500;
const EVENT_PER_KIRIMAN = 500;

/** Stands in for the viewers of a TikTok live: what it sends takes the same road as real events. */
export function jalurSimulator(layanan: Layanan, tiruanRoblox: TiruanRoblox) {
  const { live, setelan } = layanan;
  const saluran = buatSaluran(live);
  /** The busy lives, by their ids. */
  const ramai = new Map<string, ReturnType<typeof setInterval>>();

  /** The running lives, the newest first: that is the one somebody means who names none. */
  const terbaru = () => live.semua().sort((a, b) => b.startedAt - a.startedAt);

  // Without a name the newest live is meant. A name with no live throws even while others run, so
  // events can't land with another account.
  function tujuan(nama: unknown) {
    const sesi = terbaru().find(({ akun }) => !nama || akun === nama);
    if (!sesi) throw new GalatLayanan('sesi_tidak_ada');
    return sesi;
  }

  /** The words that join the teams of this live now. */
  function kataGabung({ akun, gameId }: CatatanSesi) {
    if (adaModulRoblox(gameId)) return setelan.caraRoblox(akun, gameId).kata;
    // A game without rules, or whose rules give no joining words, falls back to maju and mundur.
    const { kataMaju = 'maju', kataMundur = 'mundur' } = setelan.main(akun, gameId)?.gabung ?? {};
    return { maju: kataMaju, mundur: kataMundur };
  }

  /** The gifts that decide their sender's team in this live. */
  function timGift({ akun, gameId }: CatatanSesi) {
    const main = adaModulRoblox(gameId) ? setelan.caraRoblox(akun, gameId) : setelan.main(akun, gameId);
    return Object.fromEntries(
      DAFTAR_GIFT.map(({ id, name, coin }) => [id, main?.timGift({ gift: name, giftId: Number(id), koin: coin })]),
    );
  }

  function setelRamai(sesi: CatatanSesi, perDetik: number) {
    // Clearing first makes a second call replace the timer; two for one session would add up their
    // paces. A pace of zero just stops it.
    clearInterval(ramai.get(sesi.id));
    ramai.delete(sesi.id);
    if (perDetik <= 0) return;
    // The words are looked up anew for the comments that need them, so changed settings reach a
    // stream that already runs.
    const berikut = buatRamai(Date.now(), PENONTON, () => Object.values(kataGabung(sesi)));
    /** While a vote runs, that is all that the viewers write. */
    function ikutMemilih() {
      const e = berikut();
      return e.t === 'chat' ? { ...e, text: live.kataGo(sesi.akun) ?? e.text } : e;
    }
    // Carries fractions from tick to tick: at 10 a second, 50 ms owe half an event, so every
    // second tick sends one; at 2000 a second each tick sends 100.
    const takar = buatTakaran();
    const langkah = aman(() => {
      // The account may have ended this live or begun another, which must not inherit the stream.
      if (live.berjalan(sesi.akun)?.id !== sesi.id) return setelRamai(sesi, 0);
      saluran.kirim(sesi, Array.from({ length: takar(perDetik, DETAK_MS) }, ikutMemilih));
    });
    ramai.set(sesi.id, setInterval(langkah, DETAK_MS).unref());
  }

  // Hono runs handlers in the order of registration, so the checks and the body limit must stay
  // ahead of the routes, the mounted ones included.
  const jalur = new Hono<LingkupDasar>();
  // There is no sign-in here, and it reaches every live: neither another computer nor another site's page may use it.
  jalur.use('*', async ({ env: { incoming } }, lanjut) => {
    if (!dariKomputerIni(incoming)) throw new GalatLayanan('hanya_komputer_ini');
    if (!asalSendiri(incoming)) throw new GalatLayanan('asal_ditolak');
    await lanjut();
  });
  jalur.use('*', batasBadan(BADAN_MAKS));
  return jalur
    .route('/roblox', jalurTiruanRoblox(layanan, tiruanRoblox))
    .get('/', async (c) => c.html(await readFile(new URL('./halaman.html', import.meta.url), 'utf8')))
    .get('/keadaan', (c) => {
      const lives = terbaru().map((sesi) => {
        const { id, akun, handle, gameId: game } = sesi;
        const go = game === 'tanjakan' ? (setelan.game(akun, game) as SetelanTanjakan).aturan.go.kata : undefined;
        return { akun, handle, game, kata: kataGabung(sesi), tim: timGift(sesi), go, ramai: ramai.has(id) };
      });
      return c.json({ lives, gifts: DAFTAR_GIFT });
    })
    .get('/pembaca/:sesi', (c) => {
      const id = c.req.param('sesi');
      if (live.sesi(id)?.status !== 'live') throw new GalatLayanan('sesi_tidak_ada');
      return saluran.alirkan(c, id);
    })
    .post('/event', async (c) => {
      const { account, e, events } = await badan(c);
      // A list wins over a single event. 500 events pass; 501 are refused as a whole, before any
      // is sent.
      const daftar: unknown[] = Array.isArray(events) ? events : [e];
      if (daftar.length > EVENT_PER_KIRIMAN) throw new GalatLayanan('terlalu_besar', { maks: EVENT_PER_KIRIMAN });
      saluran.kirim(tujuan(account), daftar);
      return c.json({});
    })
    .post('/go', async (c) => {
      const { account, aksi } = await badan(c);
      live.go(tujuan(account).akun, aksi === 'batal' ? 'batal' : 'mulai');
      return c.json({});
    })
    .post('/ramai', async (c) => {
      const { account, perDetik } = await badan(c);
      setelRamai(tujuan(account), saringReal(perDetik, 0, PER_DETIK_MAKS, 0));
      return c.json({});
    });
}
