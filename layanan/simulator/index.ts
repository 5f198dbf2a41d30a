import { readFile } from 'node:fs/promises';
import { Hono } from 'hono';
import { saringReal } from '../../sv-game/shared/bersih/saring';
import { GalatLayanan } from '../galat';
import { DAFTAR_GIFT } from '../gift';
import { badan, type Ctx, type Layanan } from '../http/konteks';
import type { CatatanSesi } from '../live';
import { cariAturan } from '../live/daftar-game';
import { buatRamai, buatTakaran } from './ramai';

const DETAK_MS = 50;
const PER_DETIK_MAKS = 2000;

/** Stands in for the viewers of a TikTok live: what it sends takes the same road as real events. */
export function jalurSimulator({ live, setelan }: Layanan) {
  const ramai = new Map<string, ReturnType<typeof setInterval>>();

  /** The running lives, the newest first: that is the one somebody means who names none. */
  const terbaru = () => live.semua().sort((a, b) => b.startedAt - a.startedAt);

  function tujuan(nama: unknown) {
    const sesi = terbaru().find(({ akun }) => !nama || akun === nama);
    if (!sesi) throw new GalatLayanan('sesi_tidak_ada');
    return sesi.akun;
  }

  /** The gifts that decide their sender's team in this live. */
  function timGift({ akun, gameId }: CatatanSesi) {
    const aturan = cariAturan(gameId);
    const isi = aturan && setelan.game(akun, gameId);
    if (!isi) return {};
    const tim = ({ name, id, coin }: (typeof DAFTAR_GIFT)[number]) =>
      aturan.timGift(isi, { t: 'gift', gift: name, giftId: Number(id), unit: coin });
    return Object.fromEntries(DAFTAR_GIFT.map((gift) => [gift.id, tim(gift)]));
  }

  function setelRamai(siapa: string, perDetik: number) {
    clearInterval(ramai.get(siapa));
    ramai.delete(siapa);
    if (perDetik <= 0) return;
    const berikut = buatRamai(Date.now());
    const takar = buatTakaran();
    const detak = setInterval(() => {
      if (!live.masuk(siapa, Array.from({ length: takar(perDetik, DETAK_MS) }, berikut))) setelRamai(siapa, 0);
    }, DETAK_MS);
    detak.unref();
    ramai.set(siapa, detak);
  }

  const jalur = new Hono();
  // No sign-in here, so that no page of another site may reach it either.
  jalur.use('*', async (c: Ctx, lanjut) => {
    const asal = c.req.header('origin');
    if (asal && asal !== new URL(c.req.url).origin) throw new GalatLayanan('akun_diblokir');
    await lanjut();
  });
  return jalur
    .get('/', async (c) => c.html(await readFile(new URL('./halaman.html', import.meta.url), 'utf8')))
    .get('/keadaan', (c) => {
      const lives = terbaru().map((sesi) => {
        const { akun, handle, gameId: game } = sesi;
        return { akun, handle, game, tim: timGift(sesi), ramai: ramai.has(akun) };
      });
      return c.json({ lives, gifts: DAFTAR_GIFT });
    })
    .post('/event', async (c) => {
      const { account, e, events } = await badan(c);
      live.masuk(tujuan(account), Array.isArray(events) ? events : [e]);
      return c.json({});
    })
    .post('/ramai', async (c) => {
      const { account, perDetik } = await badan(c);
      setelRamai(tujuan(account), saringReal(perDetik, 0, PER_DETIK_MAKS, 0));
      return c.json({});
    });
}
