/*
 * Reads and saves a streamer's settings, and lets him try out actions, joins, wins and donations
 * on his own game. A save takes the version that the client started from, except for the plain
 * documents, and then announces the new version over the control channel. The trials build a
 * message from checked fields and hand it to the live service. Names of documents, games and
 * choices are matched against fixed lists before they are used.
 */
import { Hono } from 'hono';
import { sebutUji } from '../../sv-game/shared/aturan/penonton';
import { rapikanTeks, saringInt } from '../../sv-game/shared/bersih/saring';
import type { Jawaban } from '../../sv-game/shared/live/jawaban';
import type { PesanGame } from '../../sv-game/shared/live/pesan';
import { adaModulRoblox } from '../../sv-game/shared/roblox';
import { DAFTAR_TIM } from '../../sv-game/shared/tim';
import { GalatLayanan } from '../galat';
import { DAFTAR_GIFT } from '../gift';
import { cariAturanHalaman, cariGame } from '../live/daftar-game';
import { NAMA_DOK } from '../setelan';
import { catatanAkun } from './akun';
import { badan, type Ctx, type Layanan, type Lingkup } from './konteks';

/**
 * What the client may ask for, and the command that the game gets for it.
 */
const CMD_WIN = { tambah: 'win_tambah', kurang: 'win_kurang', reset: 'win_reset' } as const;

export function jalurSetelan(layanan: Layanan) {
  const { setelan, live, siaran } = layanan;
  const jalur = new Hono<Lingkup>();

  // The name comes from the path, so only listed documents can be read or written through it.
  function namaDok(c: Ctx) {
    const nama = c.req.param('nama') ?? '';
    if (!NAMA_DOK.includes(nama)) throw new GalatLayanan('jalur_tidak_ada');
    return nama;
  }
  // The address is built on the origin of the request itself. It and the version are put in last
  // and win over fields of the same name in the settings.
  const overlay = (c: Ctx) => {
    const { overlayUrl } = catatanAkun(layanan, c.get('akun'), new URL(c.req.url).origin);
    const { id } = c.get('akun');
    return { ...setelan.overlay(id), url: overlayUrl, version: setelan.versi(id, 'overlay') };
  };
  const profil = (akun: string): Jawaban['profil'] => ({
    profile: setelan.profil(akun),
    version: setelan.versi(akun, 'game/royale'),
  });
  // Values and version are read in one go, without a wait between them, so they belong together.
  const setelanGame = (akun: string, game: string): Jawaban['setelanGame'] => ({
    settings: setelan.game(akun, game),
    version: setelan.versi(akun, `game/${game}`),
  });
  const idGame = (c: Ctx) => {
    const id = c.req.param('id') ?? '';
    if (!cariGame(id)) throw new GalatLayanan('game_tidak_dikenal');
    return id;
  };

  // Order matters: Hono takes the first route that answers, so the paths of royale have to stand
  // before those with :id, which would match them too.
  return jalur
    .get('/docs/:nama', (c) => c.json<Jawaban['dok']>(setelan.dok(c.get('akun').id, namaDok(c))))
    .put('/docs/:nama', async (c) => {
      const kind = namaDok(c);
      const { id } = c.get('akun');
      const version = await setelan.simpanDok(id, kind, await badan(c));
      // Sent only once the save is through; if it fails, no device is told of a version.
      siaran.kirimKontrol(id, { t: 'doc', kind, version });
      return c.json<Jawaban['simpanDok']>({ version });
    })
    .get('/overlay', (c) => c.json(overlay(c)))
    .put('/overlay', async (c) => {
      // The address is made anew for each answer and is not a setting, so it is dropped from what
      // gets saved. The version goes along separately, as the one the changes are based on.
      const { url: _, version: dari, ...isi } = await badan(c);
      const { id } = c.get('akun');
      // Here as below the answer is made before the disk is waited for: meanwhile another device may save, too, and this
      // one would take that for its own version.
      const [version, jawab] = await Promise.all([setelan.simpanOverlay(id, isi, dari), overlay(c)]);
      siaran.kirimKontrol(id, { t: 'doc', kind: 'overlay', version });
      return c.json(jawab);
    })
    .post('/overlay/guide-state', (c) => c.json({}))
    .get('/gifts', (c) => c.json<Jawaban['gift']>({ gifts: DAFTAR_GIFT }))
    .get('/games/royale/settings', (c) => c.json(profil(c.get('akun').id)))
    .put('/games/royale/settings', async (c) => {
      const { id } = c.get('akun');
      const { patch, version: dari } = await badan(c);
      // The two stand in this order on purpose: the save is called first and runs up to its first
      // wait, and only then is the answer read. Swapped, the client would get the values from
      // before its change.
      const [version, jawab] = await Promise.all([setelan.ubahProfil(id, patch, dari), profil(id)]);
      siaran.kirimKontrol(id, { t: 'doc', kind: 'game/royale', version });
      return c.json(jawab);
    })
    .get('/games/:id/settings', (c) => c.json(setelanGame(c.get('akun').id, idGame(c))))
    .put('/games/:id/settings', async (c) => {
      const { id } = c.get('akun');
      // An unknown game is refused before the body is read.
      const game = idGame(c);
      const { settings, version: dari } = await badan(c);
      const [version, jawab] = await Promise.all([setelan.simpanGame(id, game, settings, dari), setelanGame(id, game)]);
      // The running game hears of the change as well, not only the streamer's devices.
      live.kabariSetelan(id, game);
      siaran.kirimKontrol(id, { t: 'doc', kind: `game/${game}`, version });
      return c.json(jawab);
    })
    .post('/games/:id/uji', async (c) => {
      const isi = await badan(c);
      // Yields one of the three fixed words or undefined, so nothing else the client sends can end
      // up in the event's name.
      const gratis = ['like', 'follow', 'share'].find((cara) => cara === isi.gratis);
      const kind = rapikanTeks(isi.kind, 40);
      const n = saringInt(isi.n, 1, 1000, 1);
      const game = idGame(c);
      // Games with a Roblox module take a path of their own: only kind and n count there, the
      // coins and the free action are ignored.
      if (adaModulRoblox(game)) {
        live.roblox.uji(c.get('akun').id, game, kind, n);
        return c.json({});
      }
      const aturan = cariAturanHalaman(game);
      const info = aturan?.aksi(kind);
      if (!info) throw new GalatLayanan('aksi_tidak_dikenal');
      // A free action of team maju tried as a like gets the ev gratis-maju-like; without one it
      // stays empty.
      const aksi: PesanGame = {
        t: 'tn_aksi',
        kind,
        n,
        by: sebutUji('Coba'),
        av: '',
        ev: gratis ? `gratis-${info.tim}-${gratis}` : '',
        at: Date.now(),
      };
      const koin = saringInt(isi.koin, 0, 1_000_000, 0);
      if (koin > 0) aksi.koin = koin;
      // A game without a threshold gets infinity, which no amount reaches. With one of 500, 499
      // coins leave the field out and 500 set it.
      if (koin >= (aturan?.koinBesar ?? Number.POSITIVE_INFINITY)) aksi.besar = koin;
      if (isi.km) aksi.km = rapikanTeks(isi.km, 40);
      live.uji(c.get('akun').id, game, aksi);
      return c.json({});
    })
    .post('/games/:id/uji-join', async (c) => {
      const { tim: diminta } = await badan(c);
      const tim = DAFTAR_TIM.find((satu) => satu === diminta);
      if (!tim) throw new GalatLayanan('pilihan_tidak_dikenal');
      // The time in the id makes each try a new viewer, where a fixed id would be the same one
      // joining again.
      const baru = { id: `uji-${Date.now().toString(36)}`, nama: 'Coba', av: '', tim, cara: 'komentar' };
      live.uji(c.get('akun').id, idGame(c), { t: 'tn_tim', baru });
      return c.json({});
    })
    .post('/games/:id/win', async (c) => {
      const aksi = (await badan(c)).aksi;
      // Searching the entries instead of indexing with the client's word finds nothing but the
      // three keys, whatever type aksi has.
      const perintah = Object.entries(CMD_WIN).find(([nama]) => nama === aksi)?.[1];
      if (!perintah) throw new GalatLayanan('pilihan_tidak_dikenal');
      live.perintah(c.get('akun').id, idGame(c), [{ t: 'tn_cmd', do: perintah, at: Date.now() }]);
      return c.json({});
    })
    .post('/games/tanjakan/go', async (c) => {
      const { aksi } = await badan(c);
      if (aksi !== 'mulai' && aksi !== 'batal') throw new GalatLayanan('pilihan_tidak_dikenal');
      live.go(c.get('akun').id, aksi);
      return c.json({});
    })
    .post('/dev/bawaan/:id', async (c) => {
      // Checked first, since the step turns this account's settings of the game into the default.
      if (!layanan.adalahAdmin(c.get('akun'))) throw new GalatLayanan('bukan_admin');
      return c.json<Jawaban['bawaanGame']>(await setelan.jadikanBawaan(c.get('akun').id, idGame(c)));
    })
    .get('/donations', (c) => c.json({ local: null, links: {}, batas: null }))
    .post('/donations/test', async (c) => {
      const { rp, name, message, platform } = await badan(c);
      // The id follows from the name, so tries under the same name come from one and the same
      // donor.
      const user = { id: `uji:${rapikanTeks(name)}`, name, handle: '' };
      const nilai = saringInt(rp, 1000, 10_000_000, 1000);
      const uji = { t: 'donasi', rp: nilai, text: message, user, src: platform };
      // The donation goes through the same entrance in either case; the first effect reported back
      // is what the answer names.
      const [fx = 'tanpa efek'] = live.masuk(c.get('akun').id, [uji], true);
      // Below the streamer's minimum the answer speaks of an alert only, whatever came back. With
      // a minimum of 5000, 4999 is an alert and 5000 is charged.
      if (nilai < setelan.donasi(c.get('akun').id).minEffectRp) {
        return c.json<Jawaban['ujiDonasi']>({ status: 'alert', fx: 'alert saja' });
      }
      return c.json<Jawaban['ujiDonasi']>({ status: 'charged', fx });
    });
}
