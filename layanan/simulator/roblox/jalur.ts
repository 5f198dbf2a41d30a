/*
 * Builds the routes by which the simulator's page watches and steers the pretended games. GET `/`
 * takes the servers from the live service and adds phase and speed from `tiruan`, matched by
 * server id. Opening and closing go through the live service; the other commands act directly on
 * the running game.
 */
import { Hono } from 'hono';
import { adaModulRoblox, GAME_ROBLOX } from '../../../sv-game/shared/roblox';
import { GalatLayanan } from '../../galat';
import { badan, type Layanan, type LingkupDasar } from '../../http/konteks';
import type { TiruanRoblox } from '.';

/** What a streamer would do in Roblox itself: open a game, read its code, start a race, close it. */
export function jalurTiruanRoblox({ live: { roblox }, setelan, tiket }: Layanan, tiruan: TiruanRoblox) {
  // Throws for a server that was never opened or is already closed, so the commands below never
  // touch undefined.
  function berjalan(server: unknown) {
    const satu = tiruan.cari(server);
    if (!satu) throw new GalatLayanan('roblox_belum_live');
    return satu;
  }

  const PERINTAH: Record<string, (isi: Record<string, unknown>) => unknown> = {
    buka({ game }) {
      if (!adaModulRoblox(game)) throw new GalatLayanan('game_tidak_dikenal');
      return roblox.bukaServer(game);
    },
    tutup: ({ server }) => roblox.tutupServer(server),
    mulai: ({ server }) => berjalan(server).tiruan.mulai?.(),
    akhiri: ({ server }) => berjalan(server).tiruan.akhiri(),
    cepat({ server, kali }) {
      // The timer reads this same object at its next tick: 10 gives ten steps of 0.25 s, so 2.5
      // game seconds every 250 ms. Anything else, even the string '10', gives 1.
      berjalan(server).cepat = kali === 10 ? 10 : 1;
    },
  };

  const jalur = new Hono<LingkupDasar>().get('/', (c) =>
    c.json({
      games: Object.values(GAME_ROBLOX).map(({ GAME: id, NAMA: nama }) => ({ id, nama })),
      server: roblox.semuaServer().map(({ id, game, kode, akun }) => ({
        ...{ id, game, kode },
        nama: GAME_ROBLOX[game].NAMA,
        host: akun && setelan.namaHost(akun),
        overlay: akun && `/game/?game=${game}&mode=hud&t=${encodeURIComponent(tiket.overlay(akun))}`,
        fase: tiruan.cari(id)?.tiruan.fase() ?? '',
        cepat: tiruan.cari(id)?.cepat ?? 1,
      })),
    }),
  );
  for (const [nama, kerja] of Object.entries(PERINTAH)) {
    // Commands that return nothing still answer with an empty object.
    jalur.post(`/${nama}`, async (c) => c.json(kerja(await badan(c)) ?? {}));
  }
  return jalur;
}
