import type { EventLive } from '../../sv-game/shared/live/event';
import { adaModulRoblox, type IdGameRoblox } from '../../sv-game/shared/roblox';
import type { PesanOverlayRoblox } from '../../sv-game/shared/roblox/pesan';
import { aman } from '../aman';
import { GalatLayanan } from '../galat';
import type { Gudang } from '../gudang';
import type { PesanLive } from '../live/keadaan';
import type { Pengirim } from '../live/pengirim';
import type { Live } from '../live/sesi';
import type { LayananSetelan } from '../setelan';
import type { Siaran } from '../siaran';
import { DAFTAR_ROBLOX, infoGameRoblox } from './daftar';
import { putuskanRoblox, susunPop } from './putusan';
import { buatSambunganRoblox } from './sambungan';
import type { DuniaRoblox, OpsiDunia, PendengarDunia, Peserta } from './tipe';

const PAPAN_TIAP_MS = 1000;
const PENGUJI: Peserta = { id: '', nama: 'Coba', avatar: '' };

export type BukaDunia = (game: IdGameRoblox, opsi: OpsiDunia) => DuniaRoblox;

interface Kebutuhan {
  gudang: Gudang;
  siaran: Siaran;
  setelan: LayananSetelan;
  pengirim: Pengirim;
  /** The running lives by account. */
  lives: ReadonlyMap<string, Live>;
  /** Starts the game on a linked server. */
  bukaDunia: BukaDunia;
}

/** The service's side of the games that are played in Roblox: their links, their viewers' actions and their overlays. */
export function buatRoblox({ gudang, siaran, setelan, pengirim, lives, bukaDunia }: Kebutuhan) {
  const sambungan = buatSambunganRoblox(gudang);
  /** The games that run now, by account: each needs a live and a link. */
  const berjalan = new Map<string, { live: Live; server: string; dunia: DuniaRoblox }>();

  const kunciNama = (akun: string, penonton: string) => `roblox/nama/${akun}/${penonton}`;
  const sedangLive = (akun: string, game: string) => lives.get(akun)?.sesi.gameId === game;
  const cariDunia = (akun: string, game: string) => (sedangLive(akun, game) ? berjalan.get(akun)?.dunia : undefined);

  function keOverlay(akun: string, game: string, ...pesan: PesanOverlayRoblox[]) {
    siaran.kirimGame(akun, game, pesan, 'hud');
  }

  const pesanTangga = (akun: string, game: IdGameRoblox): PesanOverlayRoblox => ({
    t: 'lr_tangga',
    ...setelan.caraRoblox(akun, game).tangga(),
  });

  const pesanPapan = (akun: string, game: IdGameRoblox): PesanOverlayRoblox => ({
    t: 'lr_papan',
    ...(cariDunia(akun, game)?.papan() ?? DAFTAR_ROBLOX[game].papanKosong()),
  });

  /** In a live a board follows at once: until one comes, the overlay shows its demo's invented names. */
  function pesanKeadaan(akun: string, game: IdGameRoblox): PesanOverlayRoblox[] {
    const live = sedangLive(akun, game);
    return [{ t: 'lr_live', live }, ...(live ? [pesanPapan(akun, game)] : [])];
  }

  function dengarkan(live: Live): PendengarDunia {
    const { akun, gameId } = live.sesi;
    return {
      efek: (efek) => keOverlay(akun, gameId, { t: 'lr_efek', ...efek }),
      hasil(hasil, catatan) {
        const podium = { t: 'lr_hasil' as const, ...hasil };
        pengirim.jalankan(live, {
          b: 'hasil',
          hasil: { ...catatan, ronde: hasil.ronde, win: 0, at: live.jam(), podium },
        });
        keOverlay(akun, gameId, podium);
      },
    };
  }

  function mulaiDunia(live: Live, game: IdGameRoblox, server: string) {
    const { akun } = live.sesi;
    const dunia = bukaDunia(game, {
      server,
      host: { nama: setelan.namaHost(akun), avatar: '' },
      ronde: live.keadaan.hasil.length + 1,
      aturan: setelan.caraRoblox(akun, game).aturanDunia(),
      pendengar: dengarkan(live),
    });
    for (const siapa of live.keadaan.peserta.values()) dunia.ikut(siapa);
    berjalan.set(akun, { live, server, dunia });
  }

  /** A live or a link of that game has begun or ended. */
  function selaraskan(akun: string, game: string) {
    if (!adaModulRoblox(game)) return;
    const live = lives.get(akun);
    const server = live && sambungan.cari(akun, live.sesi.gameId);
    const lama = berjalan.get(akun);
    if (lama?.live !== live || lama?.server !== server?.id) {
      lama?.dunia.tutup();
      berjalan.delete(akun);
      if (live && server) mulaiDunia(live, server.game, server.id);
    }
    if (live) live.berubah = true;
    keOverlay(akun, game, ...pesanKeadaan(akun, game));
  }

  const kirimPapan = aman((akun: string, live: Live, dunia: DuniaRoblox) => {
    keOverlay(akun, live.sesi.gameId, { t: 'lr_papan', ...dunia.papan() });
    live.berubah ||= live.game?.phase !== dunia.fase();
    live.game = { phase: dunia.fase() };
  });
  const detak = setInterval(() => {
    for (const [akun, { live, dunia }] of berjalan) kirimPapan(akun, live, dunia);
  }, PAPAN_TIAP_MS);

  return {
    selaraskan,
    tersambung: (akun: string) => berjalan.has(akun),
    /** Every open game, linked or not. */
    semuaServer: sambungan.daftar,
    bukaServer: sambungan.buka,
    tutupServer(id: unknown) {
      const server = sambungan.daftar().find((satu) => satu.id === id);
      if (!server) return;
      sambungan.tutup(server.id);
      selaraskan(server.akun, server.game);
    },
    sambung(akun: string, kode: unknown) {
      const { game } = sambungan.sambung(akun, kode);
      selaraskan(akun, game);
      return { live: sedangLive(akun, game) };
    },
    serverAkun: (akun: string) =>
      sambungan
        .daftar()
        .flatMap(({ game, ...server }) => (server.akun === akun ? [{ game, live: sedangLive(akun, game) }] : [])),

    /** Before the game is linked viewers can join, and their gifts count for the streamer, but they run nothing. */
    putuskan(live: Live, game: IdGameRoblox, e: EventLive, kini: number): PesanLive[] {
      const { akun } = live.sesi;
      if (!e.user) return [];
      const cara = setelan.caraRoblox(akun, game);
      const namaDiingat = cara.gabung.ingat ? gudang.ambil<string>(kunciNama(akun, e.user.id)) : undefined;
      const isi = {
        cara,
        namaDiingat,
        moderasi: setelan.moderasi(akun),
        minEffectRp: setelan.donasi(akun).minEffectRp,
      };
      const pesan = putuskanRoblox(live, isi, e, e.user, kini);
      return berjalan.has(akun) ? pesan : pesan.filter(({ t }) => t !== 'rb_aksi');
    },

    /** Hands on what has been written into the live's log. */
    teruskan({ sesi: { akun } }: Live, game: IdGameRoblox, semua: readonly PesanLive[]) {
      const dunia = berjalan.get(akun)?.dunia;
      for (const pesan of semua) {
        if (pesan.t === 'rb_aksi') {
          if (pesan.pop) keOverlay(akun, game, { t: 'lr_efek', ...pesan.pop });
          dunia?.aksi(pesan);
        } else if (pesan.t === 'rb_ikut') {
          const { id, roblox } = pesan.siapa;
          const baru = roblox && roblox !== gudang.ambil(kunciNama(akun, id));
          if (baru && setelan.caraRoblox(akun, game).gabung.ingat) gudang.ingat(kunciNama(akun, id), roblox);
          dunia?.ikut(pesan.siapa);
        }
      }
    },

    /** The streamer's test, of which the live keeps nothing. */
    uji(akun: string, game: IdGameRoblox, kind: string, n: number) {
      if (!infoGameRoblox(game)?.aksi(kind)) throw new GalatLayanan('aksi_tidak_dikenal');
      const dunia = cariDunia(akun, game);
      if (!dunia) throw new GalatLayanan('roblox_belum_live');
      const putusan = setelan.caraRoblox(akun, game).uji(kind, n);
      keOverlay(akun, game, { t: 'lr_efek', ...susunPop(putusan, PENGUJI) });
      dunia.aksi({ ...putusan.aksi, siapa: PENGUJI, koin: 0, uji: true });
    },

    /** The first messages of an overlay. */
    pembuka(akun: string, game: IdGameRoblox): PesanOverlayRoblox[] {
      const [live, ...papan] = pesanKeadaan(akun, game);
      return [live, pesanTangga(akun, game), ...papan];
    },
    /** A new ladder wipes the overlay's countdown, so a board follows it. */
    kabariSetelan(akun: string, game: IdGameRoblox) {
      cariDunia(akun, game)?.atur(setelan.caraRoblox(akun, game).aturanDunia());
      keOverlay(akun, game, pesanTangga(akun, game));
      if (sedangLive(akun, game)) keOverlay(akun, game, pesanPapan(akun, game));
    },
    tutup() {
      clearInterval(detak);
      for (const { dunia } of berjalan.values()) dunia.tutup();
      berjalan.clear();
    },
  };
}

export type LayananRoblox = ReturnType<typeof buatRoblox>;
