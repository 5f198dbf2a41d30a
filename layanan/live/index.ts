import { randomUUID } from 'node:crypto';
import { unlinkSync } from 'node:fs';
import { join } from 'node:path';
import { podiumTimDariDaftar } from '../../sv-game/shared/aturan/penonton';
import { keRekam, rapikanTeks, saringInt } from '../../sv-game/shared/bersih/saring';
import type { EventLive } from '../../sv-game/shared/live/event';
import { buatPelacakGift } from '../../sv-game/shared/live/pelacak-gift';
import { buatPenyaringTetap } from '../../sv-game/shared/saring-kata';
import type { Tim } from '../../sv-game/shared/tim';
import { type Akun, channelAktif } from '../akun';
import { bukaCatatan, type Catatan } from '../catatan';
import { GalatLayanan } from '../galat';
import type { Gudang } from '../gudang';
import { acak } from '../kunci';
import type { LayananSetelan } from '../setelan';
import type { Siaran, Ujung, UjungGame } from '../siaran';
import { bernama, cariAturan } from './daftar-game';
import {
  type BarisGift,
  type Bernomor,
  buatKeadaanLive,
  efek,
  type HasilRonde,
  type KeadaanLive,
  type Langkah,
  type PesanGame,
  SIMPAN_BAYAR_MS,
  TENGGANG_DETIK,
} from './keadaan';
import { bersihkanEvent } from './masukan';
import { buatPemutus, ditolak } from './putusan';

export interface CatatanSesi {
  id: string;
  akun: string;
  status: 'live' | 'ended';
  startedAt: number;
  endedAt: number;
  gameCode: string;
  gameId: string;
  title: string;
  handle: string;
  asal: 'hp' | 'pc';
  /** Names this run of event numbers to the control app. */
  ep: string;
  endReason?: string;
  summary?: ReturnType<KeadaanLive['ringkasan']>;
  rekap?: ReturnType<KeadaanLive['rekap']>;
  gifts?: BarisGift[];
}

interface Live {
  sesi: CatatanSesi;
  keadaan: KeadaanLive;
  catatan: Catatan<Langkah>;
  pelacak: ReturnType<typeof buatPelacakGift>;
  putuskan: ReturnType<typeof buatPemutus>;
  penyaring: ReturnType<typeof buatPenyaringTetap>;
  /** The last status of the game page, and of the desktop's reader. */
  game?: Record<string, unknown>;
  lokal?: Record<string, unknown>;
  celah: { bayar: number; gratis: number };
  /** When the phone said that its game is out of sight, 0 while it shows. */
  sembunyi: number;
  berubah: boolean;
}

const KABAR_SESI_MS = 2000;
/** The ribbon that tells of late effects stays about as long as they take: a gift's pushers come 0.2 s apart. */
const PITA_TUNDA_MS = { sedikit: 3000, per: 200, maks: 20_000 };

/** The running lives: takes events in, keeps them, and sends what follows from them to the pages. */
export function buatLayananLive(gudang: Gudang, folder: string, siaran: Siaran, setelan: LayananSetelan) {
  const live = new Map<string, Live>();
  const berkas = (id: string) => join(folder, 'live', `${id}.jsonl`);

  function buka(sesi: CatatanSesi): Live {
    const catatan = bukaCatatan<Langkah>(berkas(sesi.id));
    const satu: Live = {
      sesi,
      catatan,
      keadaan: buatKeadaanLive(),
      sembunyi: 0,
      pelacak: buatPelacakGift(),
      putuskan: buatPemutus(),
      penyaring: buatPenyaringTetap(),
      celah: { bayar: 0, gratis: 0 },
      berubah: false,
    };
    for (const langkah of catatan.awal) {
      satu.keadaan.terapkan(langkah);
      // The streaks go on where they were, so that no gift of them counts again.
      if (langkah.b !== 'ev' && langkah.b !== 'tutup') continue;
      satu.pelacak[langkah.e.t === 'gift' ? 'gift' : 'baru'](langkah.e, langkah.at);
    }
    live.set(sesi.akun, satu);
    return satu;
  }

  for (const sesi of gudang.daftar<CatatanSesi>('sesi/')) if (sesi.status === 'live') buka(sesi);

  /** Team messages carry the state of both teams beside what changed. */
  function lengkapi({ sesi, keadaan }: Live, pesan: PesanGame): PesanGame {
    if (pesan.t !== 'tn_tim') return pesan;
    const aturan = cariAturan(sesi.gameId);
    const isi = aturan && setelan.game(sesi.akun, sesi.gameId);
    if (!isi) return pesan;
    const gabung = aturan.gabung(isi);
    const { maju, mundur } = aturan.giftUtama(isi);
    const cara = {
      komentar: gabung.komentar,
      kataMaju: gabung.kataMaju,
      kataMundur: gabung.kataMundur,
      giftMaju: maju.gift,
      giftMundur: mundur.gift,
      imgMaju: maju.img,
      imgMundur: mundur.img,
      likeTiap: gabung.like ? gabung.likeTiap : 0,
    };
    return { ...pesan, on: true, cara, ...keadaan.tim };
  }

  function jalankan(satu: Live, langkah: Langkah) {
    satu.catatan.tambah(langkah);
    const hasil = satu.keadaan.terapkan(langkah);
    satu.berubah = true;
    if (!ditahan(satu)) kirimNomor(satu, hasil.game);
    // The streamer's own commands don't wait. They go without a number, which would run ahead of what does.
    else
      kirimNomor(
        satu,
        hasil.game.filter(perintahHost).map(({ wseq, ...isi }) => isi),
      );
    return hasil;
  }

  const ditahan = ({ keadaan }: Live) => keadaan.batas !== Number.POSITIVE_INFINITY;
  const perintahHost = ({ t }: PesanGame) => t === 'tn_cmd';
  const kirimNomor = (satu: Live, pesan: readonly PesanGame[]) =>
    siaran.kirimGame(
      satu.sesi.akun,
      satu.sesi.gameId,
      pesan.map((isi) => lengkapi(satu, isi)),
    );

  /** Viewers see the game again: what has waited is played now, and they are told so. */
  function lepaskan(satu: Live) {
    const kini = Date.now();
    const isi = satu.keadaan.pesanSetelah(satu.keadaan.batas);
    jalankan(satu, { b: 'tahan', at: kini, on: false });
    const banyak = isi.filter((satu) => efek(satu.isi)).length;
    const pita = (putar: boolean) => siaran.kirimGame(satu.sesi.akun, satu.sesi.gameId, [{ t: 'tn_tunda', putar }]);
    if (banyak > 0) {
      const { sedikit, per, maks } = PITA_TUNDA_MS;
      pita(true);
      setTimeout(pita, Math.min(maks, sedikit + per * banyak), false).unref();
    }
    const susulan = isi.filter((satu) => !perintahHost(satu.isi));
    kirimNomor(
      satu,
      susulan.map((satu) => ({ ...satu.isi, umurMs: kini - satu.at })),
    );
  }

  /** The gifts of an event that are new, with their coins; null when it was handled before. */
  function hitungGift({ pelacak, catatan }: Live, e: EventLive, kini: number): EventLive | null {
    if (e.t !== 'gift') return pelacak.baru(e, kini) ? e : null;
    const hasil = pelacak.gift(e, kini);
    if (hasil?.run === 0 && hasil.akhir) catatan.tambah({ b: 'tutup', at: kini, e });
    if (!hasil?.run) return null;
    const unit = e.unit || setelan.hargaGift(e.giftId, e.gift);
    const { run, repeat, first, k } = hasil;
    return { ...e, run, repeat, first, streakId: k.id, unit, koin: unit * run };
  }

  function terima(satu: Live, masuk: unknown) {
    const kini = Date.now();
    const mentah = bersihkanEvent(masuk);
    const { akun, gameId, asal } = satu.sesi;
    const moderasi = setelan.moderasi(akun);
    if (!mentah || ditolak(moderasi, mentah)) return;
    const baru = hitungGift(satu, mentah, kini);
    if (!baru) return;
    const e: EventLive = { ...baru, at: baru.at ?? kini, src: baru.src ?? 'tiktok', status: 'charged' };
    const aturan = cariAturan(gameId);
    const isi = aturan && setelan.game(akun, gameId);
    const game = isi ? satu.putuskan(satu.keadaan, aturan, isi, moderasi, setelan.donasi(akun), e, kini) : [];
    if (e.t === 'donasi' && !game.some(({ t }) => t === 'tn_aksi')) e.status = 'alert';
    const masukTim = game.find(({ t }) => t === 'tn_tim')?.baru as { tim: Tim } | undefined;
    if (e.user) e.user.team = masukTim?.tim ?? satu.keadaan.anggota.get(e.user.id)?.tim ?? '';

    const { ev } = jalankan(satu, { b: 'ev', at: kini, e, game });
    if (e.t === 'viewers') siaran.kirimKontrol(akun, { t: 'viewers', count: e.count ?? 0 });
    if (ev) siaran.kirimKontrol(akun, { t: 'ev', seq: ev.no, e });
    // On the phone the game itself shows the comments: viewers see nothing but its screen.
    if (e.t === 'chat' && asal === 'hp' && !satu.penyaring(moderasi.words).ada(e.text ?? ''))
      siaran.kirimGame(akun, gameId, [{ t: 'tn_chat', id: e.msgId, nama: e.user?.name, teks: e.text }]);
    if (e.t === 'gift' && e.user) {
      const fx = game.filter(({ t }) => t === 'tn_aksi').map(({ km, kind }) => bernama(gameId, String(km ?? kind)));
      const { name: who, handle } = e.user;
      const baris = {
        at: kini,
        src: e.src,
        who,
        handle,
        gift: e.gift,
        repeat: e.repeat,
        koin: e.koin,
        status: e.status,
      };
      siaran.kirimKontrol(akun, { t: 'feed', row: { ...baris, fx: fx.join(', ') || 'tanpa efek', flags: [] } });
      siaran.kirimKontrol(akun, { t: 'combo', user: who, gift: e.gift, repeat: e.repeat });
    }
  }

  const tautan = ({ sesi, lokal }: Live) => ({
    cloud: { connected: true, error: '' },
    local: { connected: lokal?.connected === true, error: rapikanTeks(lokal?.error) },
    roblox: { connected: false, error: '' },
    jendela: { connected: siaran.jendela(sesi.akun, sesi.gameId).length > 0, error: '' },
  });

  /** The session as the control app knows it. */
  function untukAplikasi(akun: string) {
    const satu = live.get(akun);
    if (!satu) return null;
    const { id, status, startedAt, gameCode, gameId, title, handle, asal } = satu.sesi;
    const { anggota, tim, hitung } = satu.keadaan;
    const game = { ...satu.game, joined: anggota.size, tim: { maju: tim.maju.n, mundur: tim.mundur.n } };
    const stats = { gifts: hitung.gifts, koin: hitung.koin };
    const terlihat = !satu.sembunyi && !ditahan(satu) && siaran.jendela(akun, gameId).length > 0;
    const dunia = asal === 'hp' && satu.game ? { terlihat, ...satu.keadaan.tertahan() } : undefined;
    return { id, status, startedAt, gameCode, gameId, title, handle, asal, links: tautan(satu), stats, game, dunia };
  }

  const kabariSesi = (akun: string) => siaran.kirimKontrol(akun, { t: 'session', session: untukAplikasi(akun) });
  function kabariJendela(akun: string) {
    const satu = live.get(akun);
    if (satu) satu.berubah = true;
    siaran.kirimKontrol(akun, siaran.pesanJendela(akun, satu?.sesi.gameId ?? null));
  }

  function mulai(akun: Akun, masuk: unknown) {
    const { game, gameId, title, channelId, handle, asal } = keRekam(masuk);
    const luar = game === 'luar';
    const id = rapikanTeks(gameId, 24) || rapikanTeks(game, 24);
    if (live.has(akun.id)) throw new GalatLayanan('sudah_live');
    if (!luar && !cariAturan(id)) throw new GalatLayanan('game_tidak_dikenal');
    const channel = akun.channels.find((satu) => satu.id === channelId) ?? channelAktif(akun);
    const dibaca = rapikanTeks(handle, 40).replace(/^@/, '') || channel?.handle;
    if (!dibaca) throw new GalatLayanan('tiktok_belum_terhubung');
    const sesi: CatatanSesi = {
      id: randomUUID(),
      akun: akun.id,
      status: 'live',
      startedAt: Date.now(),
      endedAt: 0,
      gameCode: luar ? 'luar' : id,
      gameId: id,
      title: rapikanTeks(title, 80),
      handle: dibaca,
      asal: asal === 'hp' ? 'hp' : 'pc',
      ep: acak(6),
    };
    gudang.simpan(`sesi/${sesi.id}`, sesi);
    const satu = buka(sesi);
    siaran.kirimKontrol(akun.id, { t: 'ev_mulai', sesi: sesi.id, ep: sesi.ep, seq: 0 });
    kabariSesi(akun.id);
    siaran.kirimGame(akun.id, id, [{ t: 'tn_dunia', sesi: sesi.id, wseq: 0 }, lengkapi(satu, { t: 'tn_tim' })]);
    return untukAplikasi(akun.id);
  }

  async function akhiri(akun: string, id: string, alasan: string) {
    const satu = live.get(akun);
    if (satu?.sesi.id !== id) throw new GalatLayanan('sesi_tidak_ada');
    const { sesi, keadaan, catatan } = satu;
    const endedAt = Date.now();
    const selesai: CatatanSesi = {
      ...sesi,
      status: 'ended',
      endedAt,
      endReason: alasan,
      summary: keadaan.ringkasan(sesi.startedAt, endedAt),
      rekap: keadaan.rekap(),
      gifts: keadaan.gifts(),
    };
    live.delete(akun);
    await gudang.simpan(`sesi/${id}`, selesai);
    catatan.tutup();
    unlinkSync(berkas(id));
    siaran.kirimKontrol(akun, { t: 'ended', session: id, reason: alasan, summary: selesai.summary });
    // Its ticket is dead; windows of the account's own token stay for tests and the next live.
    for (const ujung of siaran.jendela(akun)) if (ujung.sesi === id) ujung.tutup(4001, 'live selesai');
  }

  /** What a control app has missed of the running live since the last number that it saw. */
  function susulkan(akun: string, ujung: Ujung, hello: Record<string, unknown>) {
    const satu = live.get(akun);
    if (!satu) return;
    const { sesi, keadaan, celah } = satu;
    const kirim = (pesan: Record<string, unknown>) => ujung.kirim(JSON.stringify(pesan));
    const sama = hello.seqSesi === sesi.id && hello.lastEp === sesi.ep;
    const terakhir = sama ? saringInt(hello.lastSeq, 0, keadaan.seq, keadaan.seq) : keadaan.seq;
    const kini = Date.now();
    keadaan.pangkas(kini);
    kirim({ t: 'ev_mulai', sesi: sesi.id, ep: sesi.ep, seq: keadaan.seq });
    for (const jenis of ['bayar', 'gratis'] as const) {
      const dari = Math.max(terakhir, celah[jenis]) + 1;
      const sampai = keadaan.hilang[jenis];
      if (sampai < dari) continue;
      kirim({ t: 'ev_celah', sebab: 'umur', jenis, dari, sampai });
      celah[jenis] = sampai;
    }
    for (const { no, at, isi } of keadaan.eventSetelah(terakhir)) {
      kirim({ t: 'ev', seq: no, e: isi, replay: true, umurMs: kini - at });
    }
  }

  /** The first messages of a game window: where its numbers stand, the game's settings, and what it has missed. */
  function bukaGame(ujung: UjungGame, wseq: number, wsesi: string) {
    const { akun, game, peran } = ujung;
    const kirim = (pesan: PesanGame) => ujung.kirim(JSON.stringify(pesan));
    const aturan = cariAturan(game);
    const isi = aturan && setelan.game(akun, game);
    const awal = isi ? aturan.pesanSetelan(isi) : [];
    if (peran === 'hud') {
      for (const pesan of awal) if (pesan.t === 'tn_set') kirim(pesan);
      siaran.kirimGame(akun, game, [{ t: 'tn_hud_minta', n: siaran.jendela(akun, game, 'hud').length }]);
      return;
    }
    const satu = live.get(akun);
    const ini = satu?.sesi.gameId === game ? satu : undefined;
    const kini = Date.now();
    ini?.keadaan.pangkas(kini);
    const lain = wsesi !== '' && wsesi !== ini?.sesi.id;
    // A window that is new to this live gets what viewers have just given, not the whole last quarter of an hour.
    const sejak = wsesi ? 0 : kini - SIMPAN_BAYAR_MS;
    const perlu = ({ at, isi }: Bernomor<PesanGame>) => isi.t === 'tn_aksi' && at >= sejak;
    const batas = Math.min(ini?.keadaan.wseq ?? 0, ini?.keadaan.batas ?? 0);
    const boleh = ini && !lain ? ini.keadaan.pesanSetelah(wseq).filter(({ no }) => no <= batas) : [];
    const susulan = boleh.filter(perlu);
    const nomor = susulan.length > 0 ? susulan[0].no - 1 : batas;
    kirim({ t: 'tn_dunia', sesi: ini?.sesi.id ?? '', wseq: nomor });
    for (const pesan of awal) kirim(pesan);
    if (ini) kirim(lengkapi(ini, { t: 'tn_tim' }));
    kirim({ t: 'tn_host', nama: setelan.namaHost(akun).slice(0, 40) });
    kirim({ t: 'suara_bawaan', isi: {} });
    kirim({ t: 'tn_hud_minta', n: siaran.jendela(akun, game, 'hud').length });
    for (const { at, isi } of susulan) kirim({ ...isi, umurMs: kini - at });
    kabariJendela(akun);
  }

  function tutupGame({ akun, game, peran }: UjungGame) {
    if (peran === 'game') kabariJendela(akun);
    else siaran.kirimGame(akun, game, [{ t: 'tn_hud_minta', n: siaran.jendela(akun, game, 'hud').length }]);
  }

  function terimaGame(ujung: UjungGame, pesan: Record<string, unknown>) {
    const satu = live.get(ujung.akun);
    const ini = satu?.sesi.gameId === ujung.game ? satu : undefined;
    switch (pesan.t) {
      case 'tn_status':
        if (ini) {
          ini.berubah ||= ini.game?.fase !== pesan.fase || ini.game?.ronde !== pesan.ronde;
          ini.game = pesan;
          ini.berubah ||= (pesan.terlihat === false) !== ini.sembunyi > 0;
          ini.sembunyi = pesan.terlihat === false ? ini.sembunyi || Date.now() : 0;
          if (!ini.sembunyi && ditahan(ini)) lepaskan(ini);
        }
        break;
      case 'tn_hasil':
        if (ini) catatHasil(ini, ujung, pesan);
        break;
      case 'tn_galat':
        console.warn(
          `Game page (${ujung.game}): ${rapikanTeks(pesan.jenis)}, ${rapikanTeks(pesan.pesan, 300)}`,
          pesan.jenis === 'macet' ? '(its picture stood still, as on a slow machine)' : '',
        );
        break;
      case 'tn_hud':
        siaran.kirimGame(ujung.akun, ujung.game, [{ ...pesan, t: 'tn_hud', live: true }], 'hud');
    }
  }

  /**
   * Keeps a round's result and answers with its podium. A page sends a result until it is answered, reports a round again
   * that it had to play on from a moment before the end, and a second window reports the same one.
   */
  function catatHasil(satu: Live, ujung: UjungGame, pesan: Record<string, unknown>) {
    const at = Date.now();
    const ronde = saringInt(pesan.ronde, 0, 1e9, 0);
    const win = saringInt(pesan.win, -1e9, 1e9, 0);
    const mvp = pesan.mvp ?? null;
    const { hasil: daftar } = satu.keadaan;
    const sama = (lama: HasilRonde, i: number) =>
      lama.ronde === ronde &&
      ((lama.win === win && JSON.stringify(lama.mvp) === JSON.stringify(mvp)) ||
        (i === daftar.length - 1 && (lama.win === win || at - lama.at < 15_000)));
    const lama = daftar.find(sama);
    if (lama) return ujung.kirim(JSON.stringify(lama.podium));
    const hasil = rapikanTeks(pesan.hasil, 10);
    const podium = { t: 'tn_podium', ...podiumTimDariDaftar(satu.keadaan.pendukungRonde()), hasil };
    jalankan(satu, { b: 'hasil', hasil: { at, ronde, win, hasil, mvp, podium } });
    siaran.kirimGame(satu.sesi.akun, satu.sesi.gameId, [podium]);
  }

  const detak = setInterval(() => {
    const kini = Date.now();
    for (const satu of live.values()) {
      satu.keadaan.pangkas(kini);
      const lama = satu.sembunyi > 0 && kini - satu.sembunyi >= TENGGANG_DETIK * 1000;
      if (lama && !ditahan(satu)) jalankan(satu, { b: 'tahan', at: kini, on: true });
      satu.pelacak.pangkas(kini);
      if (satu.berubah) kabariSesi(satu.sesi.akun);
      satu.berubah = false;
    }
  }, KABAR_SESI_MS);

  return {
    mulai,
    akhiri,
    susulkan,
    bukaGame,
    terimaGame,
    tutupGame,
    untukAplikasi,
    kabariJendela,
    pesanJendela: (akun: string) => siaran.pesanJendela(akun, live.get(akun)?.sesi.gameId ?? null),
    berjalan: (akun: string) => live.get(akun)?.sesi,
    semua: () => [...live.values()].map(({ sesi }) => sesi),
    /** Events of the account's running live; false without one. */
    masuk(akun: string, events: readonly unknown[]) {
      const satu = live.get(akun);
      for (const e of satu ? events : []) terima(satu as Live, e);
      return satu !== undefined;
    },
    /** Messages for the game that no viewer sent: tests and the streamer's own commands. */
    perintah(akun: string, game: string, pesan: PesanGame[]) {
      if (siaran.jendela(akun, game).length === 0) throw new GalatLayanan('jendela_game_tertutup');
      const satu = live.get(akun);
      const perintah = pesan.every(({ t }) => t === 'tn_cmd');
      if (satu?.sesi.gameId === game && perintah) jalankan(satu, { b: 'game', at: Date.now(), game: pesan });
      else siaran.kirimGame(akun, game, pesan);
    },
    statusLokal(akun: string, status: Record<string, unknown>) {
      const satu = live.get(akun);
      if (!satu) return;
      satu.lokal = status;
      kabariSesi(akun);
    },
    sesi: (id: string) => gudang.ambil<CatatanSesi>(`sesi/${id}`),
    riwayat: (akun: string) =>
      gudang
        .daftar<CatatanSesi>('sesi/')
        .filter((sesi) => sesi.akun === akun)
        .sort((a, b) => b.startedAt - a.startedAt),
    gifts: (sesi: CatatanSesi) =>
      live.get(sesi.akun)?.sesi.id === sesi.id ? (live.get(sesi.akun) as Live).keadaan.gifts() : (sesi.gifts ?? []),
    tutup() {
      clearInterval(detak);
      for (const { catatan } of live.values()) catatan.tutup();
    },
  };
}

export type LayananLive = ReturnType<typeof buatLayananLive>;
