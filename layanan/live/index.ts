import { randomUUID } from 'node:crypto';
import { join } from 'node:path';
import { keRekam, rapikanTeks } from '../../sv-game/shared/bersih/saring';
import type { SesiLayanan } from '../../sv-game/shared/live/akun';
import type { MasukMentah, PesanEvOk, PesanGame, PesanHello, StatusPembacaTt } from '../../sv-game/shared/live/pesan';
import { adaModulRoblox } from '../../sv-game/shared/roblox';
import { type Akun, channelAktif } from '../akun';
import { aman } from '../aman';
import { GalatLayanan } from '../galat';
import type { Gudang } from '../gudang';
import { acak } from '../kunci';
import { type BukaDunia, buatRoblox } from '../roblox';
import type { LayananSetelan } from '../setelan';
import type { Siaran, UjungKontrol } from '../siaran';
import type { LayananSuaraBawaan } from '../suara-bawaan';
import { bisaLive, cariAturan } from './daftar-game';
import { buatGo } from './go';
import { buatJendela } from './jendela';
import { TENGGANG_DETIK } from './keadaan';
import { buatLaporan, catatanUtuh, masihUtuh } from './laporan';
import { buatPelaku } from './pelaku';
import { buatPenerima } from './penerima';
import { buatPengirim } from './pengirim';
import { hapusCatatanLive, rawatPotret } from './potret';
import { bukaLive, type CatatanSesi, ditahan, type Live } from './sesi';
import { susulkanKontrol } from './susulan';

export type { CatatanSesi };

const KABAR_SESI_MS = 2000;

/** The record of the live that the control app asks to start. */
function sesiBaru(akun: Akun, masuk: unknown, idMasuk: string): CatatanSesi {
  const { game, gameId, title, channelId, handle, asal } = keRekam(masuk);
  const luar = game === 'luar';
  const id = rapikanTeks(gameId, 24) || rapikanTeks(game, 24);
  if (!luar && !bisaLive(id)) throw new GalatLayanan('game_tidak_dikenal');
  const channel = akun.channels.find((satu) => satu.id === channelId) ?? channelAktif(akun);
  const dibaca = rapikanTeks(handle, 40).replace(/^@/, '') || channel?.handle;
  if (!dibaca) throw new GalatLayanan('tiktok_belum_terhubung');
  return {
    id: randomUUID(),
    akun: akun.id,
    status: 'live',
    startedAt: Date.now(),
    endedAt: 0,
    gameCode: luar ? 'luar' : id,
    gameId: id,
    title: rapikanTeks(title, 80),
    handle: dibaca,
    // The phone only controls the live of a Roblox game.
    asal: asal === 'hp' && !adaModulRoblox(id) ? 'hp' : 'pc',
    masuk: idMasuk,
    ep: acak(6),
  };
}

/** The running lives, one an account: their start and end, and the doors to what happens in between. */
export function buatLayananLive(
  gudang: Gudang,
  folder: string,
  siaran: Siaran,
  setelan: LayananSetelan,
  suaraBawaan: LayananSuaraBawaan,
  bukaDunia: BukaDunia,
) {
  const semua = new Map<string, Live>();
  let nomorUji = 0;
  const berkas = (id: string) => join(folder, 'live', `${id}.jsonl`);
  const laporan = buatLaporan(gudang, join(folder, 'laporan'));
  const pengirim = buatPengirim(siaran, setelan);
  const roblox = buatRoblox({ data: folder, gudang, siaran, setelan, pengirim, lives: semua, bukaDunia });
  const go = buatGo(semua, setelan, pengirim);
  const pelaku = buatPelaku(siaran);
  /** One event that fails must neither take the rest of its batch along nor keep the reader waiting for an answer. */
  const terima = aman(buatPenerima(siaran, setelan, pengirim, roblox, go));
  const { kabariPendukung, kirimSetelan, sapaJendela, ...jendela } = buatJendela({
    siaran,
    setelan,
    pengirim,
    roblox,
    go,
    suaraBawaan,
    cariLive: (akun) => semua.get(akun),
    liveGame,
  });

  /** The account's running live of this game. */
  function liveGame(akun: string, game: string) {
    const live = semua.get(akun);
    return live?.sesi.gameId === game ? live : undefined;
  }

  function jalankan(live: Live) {
    const { akun, gameId } = live.sesi;
    semua.set(akun, live);
    roblox.selaraskan(akun, gameId);
  }

  const buangCatatan = (id: string) => aman(hapusCatatanLive)(berkas(id));

  /** Writes a live's end, with all that remains of it. */
  async function simpanAkhir({ sesi, keadaan, catatan }: Live, endReason: string, endedAt: number) {
    const summary = keadaan.ringkasan(sesi.startedAt, endedAt);
    const ringkas: CatatanSesi = { ...sesi, status: 'ended', endReason, endedAt, summary };
    const akhir = catatanUtuh(ringkas, { rekap: keadaan.rekap(), gifts: keadaan.gifts() });
    const tertulis = await gudang.ingat(`sesi/${sesi.id}`, akhir);
    catatan.tutup();
    // Without a written end, a restarted service goes on with the live from its log. Another program may hold the file;
    // the control app waits for the end all the same.
    if (tertulis) buangCatatan(sesi.id);
    laporan.pindahkan([akhir]);
    return summary;
  }

  /** Of an account's lives only the newest goes on: a full disk may have kept out the end of one before. */
  function lanjutkan(sesi: CatatanSesi, terbaru: CatatanSesi) {
    const live = bukaLive(sesi, berkas(sesi.id));
    if (sesi === terbaru) jalankan(live);
    else simpanAkhir(live, 'server_mati', terbaru.startedAt).catch(console.error);
  }

  const tersimpan = gudang.daftar<CatatanSesi>('sesi/').sort((a, b) => a.startedAt - b.startedAt);
  const berjalan = new Map(tersimpan.flatMap((sesi) => (sesi.status === 'live' ? [[sesi.akun, sesi]] : [])));
  for (const sesi of tersimpan) {
    const terbaru = berjalan.get(sesi.akun);
    // One log that cannot be read must not keep the others' lives from going on.
    if (sesi.status === 'live' && terbaru) aman(lanjutkan)(sesi, terbaru);
    else buangCatatan(sesi.id);
  }
  // A former service kept all of it in the store. To make that short takes seconds then, which no page waits for.
  laporan.pindahkan(tersimpan.filter(masihUtuh)).then(() => {
    // What had no room to move would be read and written whole, and a running live would wait for it.
    if (!gudang.daftar<CatatanSesi>('sesi/').some(masihUtuh)) gudang.rapatkan();
  });

  /** The session as the control app knows it. */
  function untukAplikasi(akun: string): SesiLayanan | null {
    const live = semua.get(akun);
    if (!live) return null;
    const { id, status, startedAt, gameCode, gameId, title, handle, asal } = live.sesi;
    const { anggota, peserta, tim, hitung } = live.keadaan;
    const adaJendela = siaran.jendela(akun, gameId).some((ujung) => asal !== 'hp' || ujung.sesi === id);
    const links = {
      cloud: { connected: true, error: '' },
      local: live.lokal,
      roblox: { connected: roblox.tersambung(akun), error: '' },
      jendela: { connected: adaJendela, error: '' },
    };
    const game = {
      ...live.game,
      joined: Math.max(anggota.size, peserta.size),
      tim: { maju: tim.maju.n, mundur: tim.mundur.n },
    };
    const stats = { gifts: hitung.gifts, koin: hitung.koin };
    const terlihat = !live.sembunyi && !ditahan(live) && adaJendela;
    const dunia = asal === 'hp' && live.game ? { terlihat, ...live.keadaan.tertahan() } : undefined;
    const lamaMs = live.jam() - startedAt;
    return { id, status, startedAt, lamaMs, gameCode, gameId, title, handle, asal, links, stats, game, dunia };
  }

  const kabariSesi = (akun: string) => siaran.kirimKontrol(akun, { t: 'session', session: untukAplikasi(akun) });

  function mulai(akun: Akun, masuk: unknown, idMasuk = '') {
    if (semua.has(akun.id)) throw new GalatLayanan('sudah_live');
    const sesi = sesiBaru(akun, masuk, idMasuk);
    const live = bukaLive(sesi, berkas(sesi.id));
    try {
      // It comes last: what the streamer was told had not begun would run after a restart.
      gudang.simpan(`sesi/${sesi.id}`, sesi);
    } catch (galat) {
      live.catatan.tutup();
      buangCatatan(sesi.id);
      throw galat;
    }
    jalankan(live);
    siaran.kirimKontrol(akun.id, { t: 'ev_mulai', sesi: sesi.id, ep: sesi.ep, seq: 0 });
    kabariSesi(akun.id);
    pelaku.catat(live, 0);
    pelaku.tentukan(live);
    sapaJendela(sesi);
    return untukAplikasi(akun.id);
  }

  async function akhiri(akun: string, id: string, alasan: string) {
    const live = semua.get(akun);
    if (live?.sesi.id !== id) throw new GalatLayanan('sesi_tidak_ada');
    const tersimpan = simpanAkhir(live, alasan, live.jam());
    go.batal(live);
    pengirim.kirim(live, [{ t: 'tn_dunia', sesi: '', wseq: 0 }]);
    semua.delete(akun);
    roblox.selaraskan(akun, live.sesi.gameId);
    siaran.kirimKontrol(akun, { t: 'ended', session: id, reason: alasan, summary: await tersimpan });
    // Its ticket is dead; windows of the account's own token stay for tests and the next live.
    for (const ujung of siaran.jendela(akun)) if (ujung.sesi === id) ujung.tutup(4001, 'live selesai');
  }

  const rawat = aman((live: Live) => {
    const kini = live.jam();
    live.keadaan.pangkas(kini);
    const lama = live.sembunyi > 0 && kini - live.sembunyi >= TENGGANG_DETIK * 1000;
    if (lama && !ditahan(live)) pengirim.jalankan(live, { b: 'tahan', at: kini, on: true });
    live.pelacak.pangkas(kini);
    pelaku.periksa(live);
    if (live.berubah) kabariSesi(live.sesi.akun);
    live.berubah = false;
    // Last, since a full disk ends it with an error.
    rawatPotret(live);
  });
  const detak = setInterval(() => {
    for (const live of semua.values()) rawat(live);
  }, KABAR_SESI_MS);

  const detakPendukung = setInterval(() => {
    for (const live of semua.values()) aman(kabariPendukung)(live);
  }, 1000);

  function wajibJendela(akun: string, game: string) {
    if (siaran.jendela(akun, game).length === 0) throw new GalatLayanan('jendela_game_tertutup');
  }

  return {
    ...jendela,
    roblox,
    mulai,
    akhiri,
    untukAplikasi,
    berjalan: (akun: string) => semua.get(akun)?.sesi,
    semua: () => [...semua.values()].map(({ sesi }) => sesi),
    timPenonton: (akun: string, id: string) => semua.get(akun)?.keadaan.anggota.get(id)?.tim,
    susulkan(akun: string, ujung: UjungKontrol, hello: MasukMentah<PesanHello>) {
      const live = semua.get(akun);
      const beres = live && susulkanKontrol(live, ujung, hello, pelaku.beres(live));
      if (live && beres !== undefined) pelaku.catat(live, beres);
    },
    /** Pages have come or gone: another one may have to act. */
    tentukanPelaku(akun: string) {
      const live = semua.get(akun);
      if (live) pelaku.tentukan(live);
    },
    terimaEvOk(ujung: UjungKontrol, pesan: MasukMentah<PesanEvOk>) {
      const live = semua.get(ujung.akun);
      if (live) pelaku.terima(live, ujung, pesan);
    },
    /** Events of the account's running live, or the streamer's tests of them, and what its game does with each. */
    masuk(akun: string, events: readonly unknown[], uji = false) {
      const live = semua.get(akun);
      return live ? events.map((e) => terima(live, e, uji)) : [];
    },
    /** What the streamer has the game do. In a live of that game it is kept and numbered like a viewer's action. */
    perintah(akun: string, game: string, pesan: PesanGame[]) {
      wajibJendela(akun, game);
      const live = liveGame(akun, game);
      if (live) pengirim.jalankan(live, { b: 'game', at: live.jam(), game: pesan });
      else siaran.kirimGame(akun, game, pesan);
    },
    /** Starts or cancels tanjakan's vote; without a live the window only shows how one goes. */
    go(akun: string, aksi: 'mulai' | 'batal') {
      wajibJendela(akun, 'tanjakan');
      const live = liveGame(akun, 'tanjakan');
      if (live) go[aksi](live);
      else siaran.kirimGame(akun, 'tanjakan', [{ t: 'tn_cmd', do: `go_${aksi}`, at: Date.now() }]);
    },
    kataGo(akun: string) {
      const live = semua.get(akun);
      return live && go.kata(live);
    },
    /** A test for the game's open windows, of which the live keeps nothing. */
    uji(akun: string, game: string, pesan: PesanGame) {
      const live = liveGame(akun, game);
      if (live && cariAturan(game)?.tolakUjiSaatLive) throw new GalatLayanan('uji_saat_live');
      wajibJendela(akun, game);
      // By its number a game tells news from a repeated state. In a live the numbers are those of its log.
      const baru = live ? pesan : { ...pesan, wseq: ++nomorUji };
      pengirim.kirimKe(akun, game, [baru], live?.keadaan.tim);
    },
    /** The settings of a game have changed. */
    kabariSetelan(akun: string, game: string) {
      if (adaModulRoblox(game)) return roblox.kabariSetelan(akun, game);
      kirimSetelan(akun, game);
      // The join words and the teams' gifts travel with the teams.
      const live = liveGame(akun, game);
      if (!live || !ditahan(live)) pengirim.kirimKe(akun, game, [{ t: 'tn_tim' }], live?.keadaan.tim);
    },
    statusLokal(akun: string, { connected, error }: MasukMentah<StatusPembacaTt>) {
      const live = semua.get(akun);
      if (!live) return;
      live.lokal = { connected: connected === true, error: rapikanTeks(error) };
      kabariSesi(akun);
    },
    sesi: (id: string) => gudang.ambil<CatatanSesi>(`sesi/${id}`),
    riwayat: (akun: string) =>
      gudang
        .daftar<CatatanSesi>('sesi/')
        .filter((sesi) => sesi.akun === akun)
        .sort((a, b) => b.startedAt - a.startedAt),
    async gifts(sesi: CatatanSesi) {
      const live = semua.get(sesi.akun);
      return live?.sesi.id === sesi.id ? live.keadaan.gifts() : ((await laporan.baca(sesi, 'gifts')) ?? []);
    },
    /** Who gave what, also in the running live: a board that leaves it out knows nobody of this evening. */
    rekap: async (sesi: CatatanSesi) => {
      const live = semua.get(sesi.akun);
      return live?.sesi.id === sesi.id ? live.keadaan.rekap() : laporan.baca(sesi, 'rekap');
    },
    /** An ended live's summary, or the running one's so far. */
    ringkasan(sesi: CatatanSesi) {
      const live = semua.get(sesi.akun);
      return live?.sesi.id === sesi.id ? live.keadaan.ringkasan(sesi.startedAt, live.jam()) : sesi.summary;
    },
    async tutup() {
      clearInterval(detak);
      clearInterval(detakPendukung);
      go.tutup();
      roblox.tutup();
      for (const { catatan } of semua.values()) catatan.tutup();
      // What still comes, from the simulator's crowd say, must not write to a closed log.
      semua.clear();
      await laporan.tutup();
    },
  };
}

export type LayananLive = ReturnType<typeof buatLayananLive>;
