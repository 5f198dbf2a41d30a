/*
 * Serves sign-in and the signed-in account over HTTP, with one router for each. A change to the
 * account waits for the body, takes the stored account afresh, checks the request, and stores a
 * changed copy. The whole record then goes to the account's control connections, built by the same
 * function that answers `/me`, so both show the same fields.
 */
import { Hono } from 'hono';
import { rapikanTeks } from '../../sv-game/shared/bersih/saring';
import type { AkunLayanan } from '../../sv-game/shared/live/akun';
import type { Jawaban } from '../../sv-game/shared/live/jawaban';
import { adaModulRoblox } from '../../sv-game/shared/roblox';
import { type Akun, type Channel, channelAktif } from '../akun';
import { GalatLayanan } from '../galat';
import { acak } from '../kunci';
import { GAME_TERSEDIA } from '../live/daftar-game';
import { TENGGANG_DETIK } from '../live/keadaan';
import { lewatLoopback, pengunjung } from '../pengunjung';
import { badan, bearer, type Ctx, type Layanan, type Lingkup, type LingkupDasar } from './konteks';

/**
 * Counts additions, not channels held: removing a channel leaves `channelBaru` as it is, so
 * removing and adding in turn uses the day up as well.
 */
const CHANNEL_BARU_SEHARI = 5;
const SEHARI_MS = 24 * 3600_000;
const FITUR_SIAP = [
  'fitur:live_hp',
  'fitur:duakubu',
  'fitur:tangga_melayang',
  'fitur:tanjakan25',
  'fitur:tanjakan_poles',
  'fitur:tanjakan_2d',
];

/** The channels added within the last day, the oldest first. */
const channelBaruSehari = ({ channelBaru = [] }: Akun) =>
  channelBaru.filter((pada) => pada > Date.now() - SEHARI_MS).slice(-CHANNEL_BARU_SEHARI);

/**
 * With three additions in the last day, `sisa` is 2 and `bolehLagi` is null. With five, `sisa` is
 * 0 and `bolehLagi` is the oldest of them plus a day, the moment at which it leaves the window.
 * The list is cut to five, so `sisa` cannot fall below 0, and `baru[0]` exists whenever it is
 * read.
 */
function batasChannel(akun: Akun): AkunLayanan['channelBatas'] {
  const baru = channelBaruSehari(akun);
  const sisa = CHANNEL_BARU_SEHARI - baru.length;
  return { sisa, bolehLagi: sisa > 0 ? null : baru[0] + SEHARI_MS };
}

/** The account record, as the pages read it at start and with every change. */
export function catatanAkun({ tiket, live, adalahAdmin }: Layanan, akun: Akun, asal: string): AkunLayanan {
  const { id, email, nama, channels } = akun;
  const channel = channelAktif(akun);
  // One list of keys feeds both `boleh` and `keadaan` under `rilis`, so a game or feature added
  // here appears in both.
  const siap = [...GAME_TERSEDIA.map((game) => `game:${game}`), ...FITUR_SIAP];
  const boleh = Object.fromEntries(siap.map((kunci) => [kunci, true]));
  return {
    account: { id, email, display_name: nama },
    id,
    email,
    display_name: nama,
    tiktok: channel ? { ...channel, code: '' } : null,
    channels: channels.map((satu) => ({ ...satu, aktif: satu.id === akun.channel, belumTerbaca: false })),
    channelBatas: batasChannel(akun),
    overlayUrl: `${asal}/overlay?t=${encodeURIComponent(tiket.overlay(id))}`,
    tokenJendela: tiket.jendela(id),
    session: live.untukAplikasi(id),
    hp: {
      games: GAME_TERSEDIA.filter((game) => !adaModulRoblox(game)).map((game) => ({ id: game })),
      boleh: true,
      minVersionCode: 0,
      tenggangDetik: TENGGANG_DETIK,
    },
    rilis: { boleh, keadaan: Object.fromEntries(siap.map((kunci) => [kunci, 'semua'])) },
    perGameV: 1,
    admin: adalahAdmin(akun),
    dev: adalahAdmin(akun),
    overlays: live.jumlahOverlay(id),
    sedangLive: { boleh: true, tampil: akun.tampilSedangLive, saya: false, tampilWeb: akun.tampilWeb },
  };
}

export function jalurMasuk({ akun, siaran }: Layanan) {
  return new Hono<LingkupDasar>()
    .post('/email/start', async (c) => {
      const kode = akun.kirimKode((await badan(c)).email, pengunjung(c.env.incoming));
      // Only somebody at this computer may be handed the code that proves an address.
      return c.json<Jawaban['kode']>(lewatLoopback(c.env.incoming) ? { devCode: kode } : {});
    })
    .post('/email/verify', async (c) => {
      const { email, code } = await badan(c);
      return c.json<Jawaban['masuk']>(akun.periksaKode(email, code, pengunjung(c.env.incoming)));
    })
    .post('/refresh', async (c) => c.json<Jawaban['masuk']>(akun.segarkan((await badan(c)).refresh)))
    .post('/logout', (c) => {
      // Without a readable token there is nothing to end, and the answer is the same empty object.
      // Otherwise the sign-in is ended first, and then its connections are closed; both calls get
      // the id of this sign-in, not just the account.
      const token = akun.bacaAkses(bearer(c));
      if (token) {
        akun.keluar(token.masuk);
        siaran.tutupMasuk(token.akun, token.masuk);
      }
      return c.json({});
    });
}

export function jalurAkun(layanan: Layanan) {
  const { akun, live, siaran } = layanan;
  const jalur = new Hono<Lingkup>();

  /** The body, and the account as it is then: another device may have changed it while the body was on its way. */
  async function terima(c: Ctx) {
    // The order matters: the account is read after the wait for the body. The handlers then wait
    // for nothing until they call `simpan`, which stores the whole account; another `await` in
    // between would let them overwrite a change made meanwhile.
    const isi = await badan(c);
    return { isi, siapa: akun.ambil(c.get('akun').id) ?? c.get('akun') };
  }

  async function simpan(siapa: Akun) {
    // A failed save throws here, so no page is told of a change that was not kept.
    await akun.simpan(siapa);
    for (const { kirim, asal } of siaran.kontrol(siapa.id)) {
      // Built anew for each connection, because the overlay address in the record begins with the
      // origin of that connection.
      kirim({ t: 'me', me: catatanAkun(layanan, siapa, asal) });
    }
  }

  function bacaHandle(masuk: unknown) {
    const handle = rapikanTeks(masuk, 80).replace(/^@/, '').toLowerCase();
    if (!/^[a-z0-9._]{2,40}$/.test(handle)) throw new GalatLayanan('username_tidak_valid');
    return handle;
  }

  // Throws instead of answering false. While a live of the account runs, its channels can be
  // neither added, chosen, removed nor renamed.
  function bolehGanti({ id }: Akun) {
    if (live.berjalan(id)) throw new GalatLayanan('tiktok_sedang_live');
  }

  // Returns the very object from the list, which lets removing and renaming tell it from the
  // others by identity.
  function cari({ channels }: Akun, id: unknown) {
    const channel = channels.find((satu) => satu.id === id);
    if (!channel) throw new GalatLayanan('channel_tidak_ada');
    return channel;
  }

  return jalur
    .get('/me', (c) => c.json<Jawaban['akun']>(catatanAkun(layanan, c.get('akun'), new URL(c.req.url).origin)))
    .put('/me/tampil-sedang-live', async (c) => {
      const { isi, siapa } = await terima(c);
      // Only a literal `true` switches it on; a missing field or the text "true" switches it off.
      const boleh = isi.boleh === true;
      await simpan({ ...siapa, tampilSedangLive: boleh });
      return c.json<Jawaban['tampil']>({ boleh });
    })
    .put('/me/tampil-web-discord', async (c) => {
      const { isi, siapa } = await terima(c);
      const boleh = isi.boleh === true;
      await simpan({ ...siapa, tampilWeb: boleh });
      return c.json<Jawaban['tampil']>({ boleh });
    })
    .post('/links/tiktok', async (c) => {
      const { isi, siapa } = await terima(c);
      const handle = bacaHandle(isi.handle);
      bolehGanti(siapa);
      // A handle that the account already has is just made the active one again: it gets no second
      // entry and uses up none of the day's additions.
      const lama = siapa.channels.find((satu) => satu.handle === handle);
      if (!lama && batasChannel(siapa).sisa <= 0) throw new GalatLayanan('channel_terlalu_banyak');
      const channel: Channel = lama ?? { id: acak(6), handle, nama: handle, foto: '' };
      // False for a known channel, and spreading false adds no fields. For a new one the list of
      // times is cut to the last day before the new time joins it, so it holds five at most.
      const baru = !lama && {
        channels: [...siapa.channels, channel],
        channelBaru: [...channelBaruSehari(siapa), Date.now()],
      };
      await simpan({ ...siapa, ...baru, channel: channel.id });
      return c.json<Jawaban['channel']>({ channel });
    })
    .post('/links/tiktok/pilih', async (c) => {
      const { isi, siapa } = await terima(c);
      const channel = cari(siapa, isi.id);
      bolehGanti(siapa);
      await simpan({ ...siapa, channel: channel.id });
      return c.json<Jawaban['channel']>({ channel });
    })
    .post('/links/tiktok/hapus', async (c) => {
      const { isi, siapa } = await terima(c);
      const channel = cari(siapa, isi.id);
      bolehGanti(siapa);
      const channels = siapa.channels.filter((satu) => satu !== channel);
      // Removing the active channel passes its place to the first one left, or to an empty id when
      // none is. With a, b and c, and a active, removing a activates b, while removing c leaves a
      // active.
      const aktif = siapa.channel === channel.id ? (channels[0]?.id ?? '') : siapa.channel;
      await simpan({ ...siapa, channels, channel: aktif });
      return c.json<Jawaban['channel']>({ channel });
    })
    .post('/links/tiktok/perbarui', async (c) => {
      const { isi, siapa } = await terima(c);
      const lama = cari(siapa, isi.id);
      const handle = bacaHandle(isi.handle);
      bolehGanti(siapa);
      // The channel itself is left out of the comparison, so sending its present handle again is
      // no conflict.
      if (siapa.channels.some((satu) => satu !== lama && satu.handle === handle)) {
        throw new GalatLayanan('channel_akun_lain');
      }
      // The id stays, so a renamed channel that was active remains so, and the day's additions are
      // not touched. The shown name becomes the new handle.
      const channel = { ...lama, handle, nama: handle };
      const channels = siapa.channels.map((satu) => (satu === lama ? channel : satu));
      await simpan({ ...siapa, channels });
      return c.json<Jawaban['channel']>({ channel });
    })
    .get('/roblox/sambung', (c) =>
      c.json<Jawaban['serverRoblox']>({ server: live.roblox.serverAkun(c.get('akun').id) }),
    )
    .post('/roblox/sambung', async (c) =>
      c.json<Jawaban['sambungRoblox']>(live.roblox.sambung(c.get('akun').id, (await badan(c)).kode)),
    )
    .post('/pergame/migrasi', (c) => c.json({ already: true }));
}
