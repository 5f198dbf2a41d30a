import { Hono } from 'hono';
import { saringInt } from '../../sv-game/shared/bersih/saring';
import { PENONTON } from '../../sv-game/shared/live/bersih-event';
import { GalatLayanan } from '../galat';
import { badan, type Ctx, type Layanan, type Lingkup } from './konteks';

/** The steps of the streamer's own actions that act on the broadcast. */
export function jalurEfek(layanan: Layanan) {
  const { live, setelan } = layanan;

  function berjalan(c: Ctx) {
    const sesi = live.berjalan(c.get('akun').id);
    if (!sesi || sesi.id !== c.req.param('id')) throw new GalatLayanan('sesi_tidak_ada');
    return sesi;
  }

  /** This service's overlay page is empty, and the streamer has to learn that nobody saw the step. */
  const tanpaOverlay = (apa: string) => (c: Ctx) => {
    berjalan(c);
    const pesan = `${apa} tidak tampil: layanan ini tidak punya overlay untuk menampilkannya.`;
    throw new GalatLayanan('overlay_tidak_ada', { pesan });
  };

  return new Hono<Lingkup>()
    .post('/sessions/:id/game-effect', async (c) => {
      const { tier, user } = await badan(c);
      const { akun, gameId, gameCode } = berjalan(c);
      const main = gameCode !== 'luar' && setelan.main(akun, gameId);
      if (!main) throw new GalatLayanan('game_tidak_dikenal');
      // It pushes for the viewer's team as that step of the game's coin ladder would, but nobody has paid for it.
      const { id, name: by, avatar: av, team } = PENONTON.bersihkan(user);
      const tp = live.timPenonton(akun, id) ?? (team === 'mundur' ? 'mundur' : 'maju');
      const { tangga } = main.gabung;
      const aksi = main.donasi(tangga[saringInt(tier, 1, tangga.length, 1) - 1], tp);
      const pesan = aksi.map((satu) => ({ t: 'tn_aksi' as const, n: 1, ...satu, ev: '', kg: 0, by, av, tp }));
      live.perintah(akun, gameId, pesan);
      return c.json({});
    })
    .post('/sessions/:id/alert', tanpaOverlay('Alert'))
    .post('/sessions/:id/media', tanpaOverlay('Media'));
}
