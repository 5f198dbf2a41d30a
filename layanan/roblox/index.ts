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
import { buatPotret, type Potret } from './potret';
import { putuskanRoblox, susunPop } from './putusan';
import { buatSambunganRoblox } from './sambungan';
import type { DuniaRoblox, OpsiDunia, PendengarDunia, Peserta } from './tipe';

const PAPAN_TIAP_MS = 1000;
const PENGUJI: Peserta = { id: '', nama: 'Coba', avatar: '' };

export type BukaDunia = (game: IdGameRoblox, opsi: OpsiDunia) => DuniaRoblox;

interface Kebutuhan {
  /** The service's data folder. */
  data: string;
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
export function buatRoblox({ data, gudang, siaran, setelan, pengirim, lives, bukaDunia }: Kebutuhan) {
  const sambungan = buatSambunganRoblox(gudang);
  const potret = buatPotret(data);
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

  const simpanPotret = aman(({ sesi, keadaan }: Live, dunia: DuniaRoblox) =>
    potret.simpan(sesi.akun, { sesi: sesi.id, sampai: keadaan.wseq, isi: dunia.potret() }),
  );

  function dengarkan(live: Live): PendengarDunia {
    const { akun, gameId } = live.sesi;
    return {
      efek: (efek) => keOverlay(akun, gameId, { t: 'lr_efek', ...efek }),
      hasil(hasil, catatan) {
        // After a crash a game may decide its last round once more.
        if (live.keadaan.hasil.some(({ ronde }) => ronde === hasil.ronde)) return;
        const podium = { t: 'lr_hasil' as const, ...hasil };
        pengirim.jalankan(live, {
          b: 'hasil',
          hasil: { ...catatan, ronde: hasil.ronde, win: 0, at: live.jam(), podium },
        });
        keOverlay(akun, gameId, podium);
      },
    };
  }

  /** Gives the game what it has not had yet: at a late link, all that has waited for it. */
  function serahkan({ sesi: { akun }, keadaan }: Live, game: IdGameRoblox, dunia: DuniaRoblox) {
    for (const { isi } of keadaan.ambilUntukRoblox()) {
      if (isi.t === 'rb_ikut') dunia.ikut(isi.siapa);
      else {
        if (isi.pop) keOverlay(akun, game, { t: 'lr_efek', ...isi.pop });
        dunia.aksi(isi);
      }
    }
  }

  function mulaiDunia(live: Live, game: IdGameRoblox, server: string, lama: Potret | undefined) {
    const { akun } = live.sesi;
    const dunia = bukaDunia(game, {
      server,
      host: { nama: setelan.namaHost(akun), avatar: '' },
      ronde: live.keadaan.hasil.length + 1,
      aturan: setelan.caraRoblox(akun, game).aturanDunia(),
      pendengar: dengarkan(live),
      potret: lama?.isi,
    });
    berjalan.set(akun, { live, server, dunia });
    serahkan(live, game, dunia);
    simpanPotret(live, dunia);
  }

  /** A live or a link of that game has begun or ended. */
  function selaraskan(akun: string, game: string) {
    if (!adaModulRoblox(game)) return;
    const live = lives.get(akun);
    const server = live && sambungan.cari(akun, live.sesi.gameId);
    const berakhir = berjalan.get(akun);
    if (berakhir?.live !== live || berakhir?.server !== server?.id) {
      if (berakhir) simpanPotret(berakhir.live, berakhir.dunia);
      berakhir?.dunia.tutup();
      berjalan.delete(akun);
      const lama = live && potret.ambil(akun, live.sesi.id);
      if (lama) live.keadaan.ambilUntukRoblox(lama.sampai);
      if (live && server) mulaiDunia(live, server.game, server.id, lama);
    }
    if (live) live.berubah = true;
    keOverlay(akun, game, ...pesanKeadaan(akun, game));
  }

  const kirimPapan = aman((akun: string, live: Live, dunia: DuniaRoblox) => {
    keOverlay(akun, live.sesi.gameId, { t: 'lr_papan', ...dunia.papan() });
    live.berubah ||= live.game?.phase !== dunia.fase();
    live.game = { phase: dunia.fase() };
    simpanPotret(live, dunia);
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

    /** Before the game is linked, viewers can join and their gifts wait for it. Only what is free runs nothing then. */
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
      return berjalan.has(akun) ? pesan : pesan.filter((satu) => satu.t !== 'rb_aksi' || !satu.gratis);
    },

    /** An event has been written into the live's log, with what follows from it. */
    teruskan(live: Live, game: IdGameRoblox, { t, user }: EventLive, pesan: readonly PesanLive[]) {
      const { akun } = live.sesi;
      for (const { roblox, id } of pesan.flatMap((satu) => (satu.t === 'rb_ikut' ? [satu.siapa] : []))) {
        const baru = roblox && roblox !== gudang.ambil(kunciNama(akun, id));
        if (baru && setelan.caraRoblox(akun, game).gabung.ingat) gudang.ingat(kunciNama(akun, id), roblox);
      }
      const dunia = berjalan.get(akun)?.dunia;
      if (!dunia) return;
      serahkan(live, game, dunia);
      const siapa = user && live.keadaan.peserta.get(user.id);
      if (siapa && (t === 'chat' || t === 'like')) dunia.hadir?.(siapa, t);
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
      for (const { live, dunia } of berjalan.values()) {
        simpanPotret(live, dunia);
        dunia.tutup();
      }
      berjalan.clear();
    },
  };
}

export type LayananRoblox = ReturnType<typeof buatRoblox>;
