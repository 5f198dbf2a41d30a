import { pendukungTeratas, podiumTimDariDaftar } from '../../sv-game/shared/aturan/penonton';
import { type Rekam, rapikanTeks, saringInt } from '../../sv-game/shared/bersih/saring';
import { buatJamMaju } from '../../sv-game/shared/jam-maju';
import type { HasilMasuk, MasukMentah, PesanDariGame, PesanGame } from '../../sv-game/shared/live/pesan';
import { adaModulRoblox } from '../../sv-game/shared/roblox';
import type { Tim } from '../../sv-game/shared/tim';
import { rekamKecil } from '../json';
import type { LayananRoblox } from '../roblox';
import type { LayananSetelan } from '../setelan';
import type { Siaran, UjungGame } from '../siaran';
import type { LayananSuaraBawaan } from '../suara-bawaan';
import { cariAturan } from './daftar-game';
import type { Go } from './go';
import { bacaHasil, cariUlangan, hasilSerentak } from './hasil';
import type { HasilRonde, PesanLive } from './keadaan';
import type { Pengirim } from './pengirim';
import { type CatatanSesi, ditahan, type Live } from './sesi';
import { susulanGame } from './susulan';

const MEDAN_STATUS_MAKS = 48;
/** Windows that were opened at the same time, by clocks and connections that are never quite even: a tab and its copy. */
const SEZAMAN_MS = 1000;
/** A window that has been silent for so long has closed, and the next one counts. One that loads anew is back by then. */
const TUNGGU_KEMBALI_MS = 15_000;
/** The same while the phone app that shows it is still open: a phone may load a 3D game for long. */
const TUNGGU_HP_MS = 60_000;

interface Kebutuhan {
  siaran: Siaran;
  setelan: LayananSetelan;
  pengirim: Pengirim;
  roblox: LayananRoblox;
  go: Go;
  suaraBawaan: LayananSuaraBawaan;
  cariLive(akun: string): Live | undefined;
  /** Nothing for a window of another game than the live's, which takes part in nothing. */
  liveGame(akun: string, game: string): Live | undefined;
}

function pesanPendukung({ keadaan }: Live): PesanGame {
  const ronde = keadaan.pendukungRonde();
  const milik = (tim: Tim) => {
    const daftar = ronde.flatMap((siapa) => (siapa.tim === tim ? { ...siapa } : []));
    const semua = pendukungTeratas(daftar, tim, daftar.length);
    return { n: semua.length, top: semua.slice(0, 5).map(({ nama, av = '', koin }) => ({ nama, av, koin })) };
  };
  return { t: 'tn_pendukung', maju: milik('maju'), mundur: milik('mundur'), ronde: keadaan.hasil.length + 1 };
}

const kunciGame = ({ akun, game }: Pick<UjungGame, 'akun' | 'game'>) => `${akun}/${game}`;

/** The game windows and the overlays that mirror them: what they get when they connect, and what they report. */
export function buatJendela({ siaran, setelan, pengirim, roblox, go, suaraBawaan, cariLive, liveGame }: Kebutuhan) {
  const pendukungTerkirim = new WeakMap<Live, string>();
  const pelapor = new WeakMap<HasilRonde, UjungGame>();
  const kedatangan = new WeakMap<Live, { sejak: number; pada: number }[]>();
  const jam = buatJamMaju();
  /** The window that counts for each game of an account, and when it was heard last. */
  const utama = new Map<string, { ujung: UjungGame; pada: number }>();

  function kabariPendukung(live: Live) {
    const { akun, gameId } = live.sesi;
    // Without a window nobody ends the round, and its list grows all evening.
    if (gameId !== 'tanjakan' || siaran.jendela(akun, gameId).length === 0) return;
    const pesan = pesanPendukung(live);
    if (JSON.stringify(pesan) !== pendukungTerkirim.get(live)) pengirim.kirim(live, [pesan]);
    pendukungTerkirim.set(live, JSON.stringify(pesan));
  }

  const pesanJendela = (akun: string) => siaran.pesanJendela(akun, cariLive(akun)?.sesi.gameId ?? null);
  const jumlahOverlay = (akun: string) => siaran.jendela(akun, undefined, 'hud').length;
  const pesanCermin = ({ akun, game }: UjungGame): PesanLive => ({
    t: 'tn_hud_minta',
    n: siaran.jendela(akun, game, 'hud').length,
  });

  /** A window or an overlay has come or gone. */
  function kabari(ujung: UjungGame) {
    const { akun, game, peran } = ujung;
    if (peran === 'hud') {
      siaran.kirimKontrol(akun, { t: 'overlays', count: jumlahOverlay(akun) });
      return siaran.kirimGame(akun, game, [pesanCermin(ujung)]);
    }
    const live = cariLive(akun);
    if (live) live.berubah = true;
    siaran.kirimKontrol(akun, pesanJendela(akun));
  }

  const pesanSetelan = (akun: string, game: string) => setelan.main(akun, game)?.pesanSetelan() ?? [];
  /** Overlays mirror only the guide. */
  const pesanPanduan = (akun: string, game: string) => pesanSetelan(akun, game).filter(({ t }) => t === 'tn_set');

  /** Gives the open windows and overlays of a game its settings as they are now. */
  function kirimSetelan(akun: string, game: string) {
    siaran.kirimGame(akun, game, pesanSetelan(akun, game));
    siaran.kirimGame(akun, game, pesanPanduan(akun, game), 'hud');
  }

  /** How many ms ago a window came into a live. It may have been open for long before, as a phone's from an earlier live. */
  function lamaDiLive(live: Live, { sejak }: UjungGame, wsesi: string) {
    const kini = performance.timeOrigin + performance.now();
    const daftar = kedatangan.get(live) ?? [];
    if (wsesi !== live.sesi.id) {
      kedatangan.set(live, [...daftar, { sejak, pada: kini }]);
      return 0;
    }
    const datang = daftar.findLast((satu) => Math.abs(satu.sejak - sejak) < SEZAMAN_MS);
    return kini - (datang?.pada ?? sejak);
  }

  /** The first messages of a game window: where its numbers stand, the game's settings, and what it has missed. */
  function pembuka(ujung: UjungGame, wseq: number, wsesi: string): PesanLive[] {
    const live = liveGame(ujung.akun, ujung.game);
    const susulan = live && susulanGame(live, wseq, wsesi, lamaDiLive(live, ujung, wsesi));
    return [
      { t: 'tn_dunia', sesi: live?.sesi.id ?? '', wseq: susulan?.nomor ?? 0 },
      ...pesanSetelan(ujung.akun, ujung.game),
      pengirim.lengkapi(ujung.akun, ujung.game, { t: 'tn_tim' }, live?.keadaan.timLengkap()),
      { t: 'tn_host', nama: setelan.namaHost(ujung.akun).slice(0, 40) },
      suaraBawaan.pesan(ujung.akun, ujung.game),
      ...(live && ujung.game === 'tanjakan' ? [pesanPendukung(live), go.pesan(live)] : []),
      pesanCermin(ujung),
      ...(susulan?.pesan ?? []),
    ];
  }

  /** To a window that is open already, a live begins as to one that opens now. */
  function sapaJendela({ akun, gameId }: CatatanSesi) {
    utama.delete(kunciGame({ akun, game: gameId }));
    for (const ujung of siaran.jendela(akun, gameId)) for (const satu of pembuka(ujung, 0, '')) ujung.kirim(satu);
  }

  function bukaGame(ujung: UjungGame, wseq: number, wsesi: string) {
    const { akun, game, peran } = ujung;
    // The phone's own game counts from its connection on, however late its first picture is drawn.
    if (peran === 'game' && diAplikasi(ujung) && dihitung(ujung)) utama.set(kunciGame(ujung), { ujung, pada: jam() });
    const pesan = peran === 'hud' ? pesanPanduan(akun, game) : pembuka(ujung, wseq, wsesi);
    const untukRoblox = peran === 'hud' && adaModulRoblox(game) ? roblox.pembuka(akun, game) : [];
    for (const satu of [...pesan, ...untukRoblox]) ujung.kirim(satu);
    kabari(ujung);
  }

  /** In a live from the phone its own window comes first, then another device's of that live, else the one opened first. */
  function urutan({ akun, sesi, masuk, sejak }: UjungGame) {
    if (!sesi) return sejak;
    return masuk === cariLive(akun)?.sesi.masuk ? -2 * SEZAMAN_MS : -SEZAMAN_MS;
  }

  /** Whether a phone's app, which shows this window, is open. */
  const diAplikasi = ({ akun, masuk }: UjungGame) =>
    masuk !== '' && siaran.kontrol(akun).some((satu) => satu.hp && satu.masuk === masuk);

  /** So long a window that counts may load anew. */
  const tungguKembali = (ujung: UjungGame) => (diAplikasi(ujung) ? TUNGGU_HP_MS : TUNGGU_KEMBALI_MS);

  /** Whether this window is the one that counts: several that show the same game each play rounds of their own. */
  function dihitung(ujung: UjungGame) {
    const live = liveGame(ujung.akun, ujung.game);
    const semua = siaran.jendela(ujung.akun, ujung.game);
    // A phone that shows another app has not closed its game, however silent it is.
    if (live && (live.sembunyi > 0 || ditahan(live))) {
      return ujung.sesi !== '' && semua.every((satu) => urutan(satu) >= urutan(ujung));
    }
    const lama = utama.get(kunciGame(ujung));
    if (!lama || jam() - lama.pada >= tungguKembali(lama.ujung)) return true;
    const selisih = urutan(ujung) - urutan(lama.ujung);
    const { halaman } = lama.ujung;
    if (Math.abs(selisih) >= SEZAMAN_MS) return selisih < 0;
    return ujung.halaman === halaman || semua.every((satu) => satu.halaman !== halaman);
  }

  /** Tanjakan's guide tells how far each gift pushes, which goes with the road of the round. */
  function catatJalan({ akun, game }: UjungGame, { panjang }: Rekam) {
    const meter = saringInt(panjang, 1, 1e6, 0);
    if (game === 'tanjakan' && meter > 0 && setelan.aturJalan(akun, game, meter)) kirimSetelan(akun, game);
  }

  function catatStatus(live: Live, pesan: Rekam) {
    const status: Live['game'] = rekamKecil(pesan, MEDAN_STATUS_MAKS);
    live.berubah ||= live.game?.fase !== status.fase || live.game?.ronde !== status.ronde;
    live.game = status;
  }

  /** The phone says whether viewers see its game. */
  function catatTampak(live: Live, sembunyi: boolean) {
    live.berubah ||= sembunyi !== live.sembunyi > 0;
    live.sembunyi = sembunyi ? live.sembunyi || live.jam() : 0;
    if (!sembunyi && ditahan(live)) pengirim.lepaskan(live);
  }

  /** Whether the result may be this window's. Rounds of another one, which is still open, may have the same numbers. */
  function mungkinMilik(ujung: UjungGame, hasil: HasilRonde) {
    const lain = pelapor.get(hasil);
    if (!lain || Math.abs(lain.sejak - ujung.sejak) < SEZAMAN_MS) return true;
    return !siaran.jendela(ujung.akun, ujung.game).includes(lain);
  }

  /** Keeps a round's result and answers with its podium, which is the page's receipt. */
  function catatHasil(live: Live, ujung: UjungGame, pesan: HasilMasuk) {
    const at = live.jam();
    const isi = (cariAturan(ujung.game)?.hasil ?? bacaHasil)(pesan);
    const terhitung = dihitung(ujung);
    const { hasil: daftar } = live.keadaan;
    const milik = daftar.filter((satu) => mungkinMilik(ujung, satu));
    const lama = terhitung ? cariUlangan(milik, isi, at) : hasilSerentak(daftar, at);
    // A podium empties the page's list of supporters, also a repeated one.
    pendukungTerkirim.delete(live);
    if (lama) return ujung.kirim(lama.podium);
    const podiumTim = podiumTimDariDaftar(live.keadaan.pendukungRonde());
    const podium = { t: 'tn_podium' as const, ...podiumTim, hasil: isi.hasil };
    if (terhitung) {
      const hasil = { ...isi, at, podium };
      pelapor.set(hasil, ujung);
      pengirim.jalankan(live, { b: 'hasil', hasil });
    }
    ujung.kirim(podium);
  }

  function terimaGame(ujung: UjungGame, pesan: MasukMentah<PesanDariGame>) {
    const live = liveGame(ujung.akun, ujung.game);
    switch (pesan.t) {
      case 'tn_status':
        if (live && ujung.sesi && dihitung(ujung)) catatTampak(live, pesan.terlihat === false);
        // A window that draws nothing plays nothing: another one may count.
        if (pesan.fps === 0 || !dihitung(ujung)) break;
        utama.set(kunciGame(ujung), { ujung, pada: jam() });
        catatJalan(ujung, pesan);
        if (live) catatStatus(live, pesan);
        break;
      case 'tn_hasil':
        if (live) catatHasil(live, ujung, pesan);
        break;
      case 'tn_galat':
        console.warn(
          `Game page (${ujung.game}): ${rapikanTeks(pesan.jenis)}, ${rapikanTeks(pesan.pesan, 300)}`,
          pesan.jenis === 'macet' ? '(its picture stood still, as on a slow machine)' : '',
        );
        break;
      case 'tn_hud':
        if (!dihitung(ujung)) break;
        siaran.kirimGame(ujung.akun, ujung.game, [{ ...pesan, t: 'tn_hud', live: true }], 'hud');
    }
  }

  return {
    kabariPendukung,
    kirimSetelan,
    sapaJendela,
    bukaGame,
    terimaGame,
    tutupGame: kabari,
    pesanJendela,
    jumlahOverlay,
  };
}
