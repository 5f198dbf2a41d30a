import { pendukungTeratas, podiumTimDariDaftar } from '../../sv-game/shared/aturan/penonton';
import { type Rekam, rapikanTeks } from '../../sv-game/shared/bersih/saring';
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
import { bacaHasil, cariUlangan } from './hasil';
import type { PesanLive } from './keadaan';
import type { Pengirim } from './pengirim';
import { type CatatanSesi, ditahan, type Live } from './sesi';
import { susulanGame } from './susulan';

const MEDAN_STATUS_MAKS = 48;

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
  const milik = (tim: Tim) => {
    const daftar = keadaan.pendukungRonde().flatMap((siapa) => (siapa.tim === tim ? { ...siapa } : []));
    const semua = pendukungTeratas(daftar, tim, daftar.length);
    return { n: semua.length, top: semua.slice(0, 5).map(({ nama, av = '', koin }) => ({ nama, av, koin })) };
  };
  return { t: 'tn_pendukung', maju: milik('maju'), mundur: milik('mundur'), ronde: keadaan.hasil.length + 1 };
}

/** The game windows and the overlays that mirror them: what they get when they connect, and what they report. */
export function buatJendela({ siaran, setelan, pengirim, roblox, go, suaraBawaan, cariLive, liveGame }: Kebutuhan) {
  const pendukungTerkirim = new WeakMap<Live, string>();

  function kabariPendukung(live: Live) {
    if (live.sesi.gameId !== 'tanjakan') return;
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

  const pesanSetelan = ({ akun, game }: UjungGame) => setelan.main(akun, game)?.pesanSetelan() ?? [];

  /** The first messages of a game window: where its numbers stand, the game's settings, and what it has missed. */
  function pembuka(ujung: UjungGame, wseq: number, wsesi: string): PesanLive[] {
    const live = liveGame(ujung.akun, ujung.game);
    const susulan = live && susulanGame(live, wseq, wsesi);
    return [
      { t: 'tn_dunia', sesi: live?.sesi.id ?? '', wseq: susulan?.nomor ?? 0 },
      ...pesanSetelan(ujung),
      pengirim.lengkapi(ujung.akun, ujung.game, { t: 'tn_tim' }, live?.keadaan.tim),
      { t: 'tn_host', nama: setelan.namaHost(ujung.akun).slice(0, 40) },
      suaraBawaan.pesan(ujung.akun, ujung.game),
      ...(live && ujung.game === 'tanjakan' ? [pesanPendukung(live), go.pesan(live)] : []),
      pesanCermin(ujung),
      ...(susulan?.pesan ?? []),
    ];
  }

  /** To a window that is open already, a live begins as to one that opens now. */
  function bukaLive({ akun, gameId }: CatatanSesi) {
    for (const ujung of siaran.jendela(akun, gameId)) for (const satu of pembuka(ujung, 0, '')) ujung.kirim(satu);
  }

  function bukaGame(ujung: UjungGame, wseq: number, wsesi: string) {
    const pesan =
      ujung.peran === 'hud' ? pesanSetelan(ujung).filter(({ t }) => t === 'tn_set') : pembuka(ujung, wseq, wsesi);
    const untukRoblox =
      ujung.peran === 'hud' && adaModulRoblox(ujung.game) ? roblox.pembuka(ujung.akun, ujung.game) : [];
    for (const satu of [...pesan, ...untukRoblox]) ujung.kirim(satu);
    kabari(ujung);
  }

  function catatStatus(live: Live, pesan: Rekam) {
    const status: Live['game'] = rekamKecil(pesan, MEDAN_STATUS_MAKS);
    const sembunyi = status.terlihat === false;
    live.berubah ||= live.game?.fase !== status.fase || live.game?.ronde !== status.ronde;
    live.berubah ||= sembunyi !== live.sembunyi > 0;
    live.game = status;
    live.sembunyi = sembunyi ? live.sembunyi || live.jam() : 0;
    if (!sembunyi && ditahan(live)) pengirim.lepaskan(live);
  }

  /** Keeps a round's result and answers with its podium, which is the page's receipt. */
  function catatHasil(live: Live, ujung: UjungGame, pesan: HasilMasuk) {
    const at = live.jam();
    const isi = (cariAturan(ujung.game)?.hasil ?? bacaHasil)(pesan);
    const lama = cariUlangan(live.keadaan.hasil, isi, at);
    // A podium empties the page's list of supporters, also a repeated one.
    pendukungTerkirim.delete(live);
    if (lama) return ujung.kirim(lama.podium);
    const podiumTim = podiumTimDariDaftar(live.keadaan.pendukungRonde());
    const podium = { t: 'tn_podium' as const, ...podiumTim, hasil: isi.hasil };
    pengirim.jalankan(live, { b: 'hasil', hasil: { ...isi, at, podium } });
    pengirim.kirim(live, [podium]);
  }

  function terimaGame(ujung: UjungGame, pesan: MasukMentah<PesanDariGame>) {
    const live = liveGame(ujung.akun, ujung.game);
    switch (pesan.t) {
      case 'tn_status':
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
        siaran.kirimGame(ujung.akun, ujung.game, [{ ...pesan, t: 'tn_hud', live: true }], 'hud');
    }
  }

  return { kabariPendukung, bukaLive, bukaGame, terimaGame, tutupGame: kabari, pesanJendela, jumlahOverlay };
}
