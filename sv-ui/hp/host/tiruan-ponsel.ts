/*
 * Answers the phone bridge's commands with browser APIs, so that the phone UI can run in an
 * ordinary page. A command goes through panggil to one table of handlers, and a failure comes back
 * as a GalatPonsel. Events go the other way: window and document listeners pass them to siarkan,
 * for whoever registered with pada. Commands without a browser counterpart are refused with
 * 'tidak_ada' or get a fixed answer. The two listeners are not removed again, so each bridge built
 * on a window adds another pair.
 */
import { keRekam } from '../../../sv-game/shared/bersih/saring';
import { versiAplikasi } from '../../inti/dasar/versi';
import { buatBicaraPeramban } from './ponsel/bicara-peramban';
import { GalatPonsel } from './ponsel/galat';
import type { HasilPerintah, JembatanPonsel, NamaPerintah, StatusPonsel } from './ponsel/kontrak';
import { bacaInfoLayar } from './ponsel/layar';
import { buatLayarMenyala } from './ponsel/layar-menyala';
import { buatPendengar } from './ponsel/pendengar';
import { bukaJendelaAsli, cekTautanBoleh } from './ponsel/tautan-boleh';

/** What some browsers tell about the device. */
interface NavigatorHp extends Navigator {
  getBattery?(): Promise<{ level: number; charging: boolean }>;
  /** GB. */
  deviceMemory?: number;
}

interface OpsiTiruan {
  jendela?: Window & typeof globalThis;
  /** Opens a link in a window of its own. */
  buka?: typeof window.open;
  /** Writes the host's log lines to the console. */
  dev?: boolean;
}

type Data = Record<string, unknown>;

const BERES = { ok: true };

/**
 * Throws instead of returning, so `return tolak(...)` fits a handler of any result type and ends
 * it there.
 */
function tolak(kode: string): never {
  throw new GalatPonsel(kode);
}

/** Does what the phone host does, as far as a browser can. */
export function buatJembatanPonselWeb({
  jendela = window as Window & typeof globalThis,
  buka = bukaJendelaAsli,
  dev = false,
}: OpsiTiruan = {}): JembatanPonsel & { siarkan(kejadian: string, data: object): void } {
  const { document: dokumen, screen: layar } = jendela;
  const navigator: NavigatorHp = jendela.navigator;
  const { pada, siarkan } = buatPendengar();
  const menyala = buatLayarMenyala(navigator);
  const bicara = buatBicaraPeramban(jendela);

  const infoHpPeramban = () => ({
    versi: versiAplikasi,
    versiNama: versiAplikasi,
    versionCode: 0,
    uji: false,
    saluran: 'situs',
    tampilan: { versi: 'web', nomor: 0, sumber: 'peramban' },
    perluApkBaru: false,
    android: null,
    sdk: 0,
    merek: '',
    model: '',
    webview: navigator.userAgent,
    peramban: true,
    layar: bacaInfoLayar(jendela),
  });

  // Read anew at each use, because the user can change the permission while the page is open. It
  // is undefined where the browser has no Notification.
  const izinNotif = () => jendela.Notification?.permission;
  const bukaBaru = (url: string) => buka(url, '_blank', 'noopener');
  const tidakAda = () => tolak('tidak_ada');
  const aturMenyala = (on: boolean) => {
    menyala.atur(on);
    return BERES;
  };

  // Acts only when the wanted state differs from the present one. Browsers refuse full screen
  // without a recent tap, and that refusal is swallowed, so BERES does not prove that the screen
  // changed.
  async function aturPenuh(on: boolean) {
    if (on && !dokumen.fullscreenElement) {
      await dokumen.documentElement.requestFullscreen?.({ navigationUI: 'hide' }).catch(() => {});
    } else if (!on && dokumen.fullscreenElement) await dokumen.exitFullscreen().catch(() => {});
    return BERES;
  }

  async function aturArah(nilai: unknown) {
    // Not in every browser, and not yet in the type library.
    const orientasi = layar.orientation as ScreenOrientation & { lock?(arah: string): Promise<void> };
    // Where `lock` is missing the whole chain is skipped, and where the browser rejects it the
    // error is dropped; both still end in BERES.
    if (nilai === 'tegak') await orientasi?.lock?.('portrait').catch(() => {});
    else if (nilai === 'bebas') orientasi?.unlock?.();
    else tolak('isi_salah');
    return BERES;
  }

  async function mintaIzin(jenis: unknown) {
    if (jenis === 'kamera') return { status: 'diizinkan' };
    if (jenis !== 'notifikasi') return tolak('isi_salah');
    const jawaban = await jendela.Notification?.requestPermission().catch(() => 'default');
    // Only 'denied' is reported as lasting. A prompt that was dismissed, a request that failed and
    // a browser without Notification all give 'ditolak'.
    return { status: jawaban === 'granted' ? 'diizinkan' : jawaban === 'denied' ? 'ditolak_tetap' : 'ditolak' };
  }

  async function status(): Promise<StatusPonsel> {
    // A missing or failing battery API leaves this empty, and then both `baterai` and `dicas` are
    // null. A level of 0.57 is reported as 57.
    const baterai = await navigator.getBattery?.().catch(() => null);
    // Unknown memory counts as infinite, so `ramRendah` is true only for a device that reports 4
    // GB or less. The network is 'tidak' only when the browser says outright that it is offline.
    return {
      baterai: baterai ? Math.round(baterai.level * 100) : null,
      dicas: baterai ? baterai.charging : null,
      suhu: null,
      termal: null,
      headroom: null,
      janganGanggu: null,
      jaringan: navigator.onLine === false ? 'tidak' : 'lain',
      izinKamera: true,
      izinNotif: izinNotif() === 'granted',
      hemat: false,
      ramRendah: (navigator.deviceMemory ?? Number.POSITIVE_INFINITY) <= 4,
    };
  }

  function kabar({ judul, isi }: Data) {
    const judulBersih = typeof judul === 'string' ? judul.trim() : '';
    if (!judulBersih) return tolak('isi_salah');
    // The constructor can throw even with permission granted, as Chrome on Android does; the
    // command then still answers, with `tampil: false`.
    try {
      if (izinNotif() === 'granted') {
        new jendela.Notification(judulBersih.slice(0, 80), { body: String(isi ?? '').slice(0, 240) });
        return { ok: true, tampil: true };
      }
    } catch {}
    return { ok: true, tampil: false, alasan: 'izin' };
  }

  // Handlers may return a value, return a promise or throw, since panggil awaits them inside its
  // own try.
  const PERINTAH: Record<string, (data: Data) => unknown> = {
    awal: infoHpPeramban,
    versi: infoHpPeramban,
    sidik: () => ({ sidik: '' }),
    adaMasuk: tidakAda,
    simpanMasuk: tidakAda,
    akses: tidakAda,
    keluarMasuk: tidakAda,
    pengaturan: tidakAda,
    lab: tidakAda,
    layarMenyala: ({ on }) => aturMenyala(Boolean(on)),
    mulaiLive: () => aturMenyala(true),
    selesaiLive: () => aturMenyala(false),
    rahasia: () => BERES,
    penuh: ({ on }) => aturPenuh(Boolean(on)),
    arah: ({ nilai }) => aturArah(nilai),
    bukaLuar({ url }) {
      // The check comes before the window opens, so a refused address has no effect beyond the
      // error.
      if (typeof url !== 'string' || !cekTautanBoleh(url)) return tolak('url_ditolak');
      bukaBaru(url);
      return BERES;
    },
    bukaTikTok() {
      bukaBaru('https://www.tiktok.com/');
      return { ok: true, cara: 'web' };
    },
    izin: ({ jenis }) => mintaIzin(jenis),
    status,
    catat({ k, data }) {
      if (dev) console.info('[hp]', k, data);
      return BERES;
    },
    async salin({ teks }) {
      // Not caught here: without clipboard access this throws, and the caller gets 'gagal'.
      await navigator.clipboard.writeText(String(teks ?? ''));
      return BERES;
    },
    async tempel() {
      // A refused read, a missing clipboard and an empty one all end as 'kosong'.
      const teks = await navigator.clipboard?.readText().catch(() => '');
      return teks ? { teks } : tolak('kosong');
    },
    periksaApk: () => ({ baru: false, alasan: 'peramban' }),
    keBelakang: () => BERES,
    kabar,
    kabarAtur: () => ({ aktif: false, izin: 'ditolak', tampil: 0, peramban: true }),
    bacakan: bicara.bacakan,
    bacaBerhenti() {
      bicara.berhenti();
      return BERES;
    },
  };

  jendela.addEventListener('resize', () => {
    const kini = bacaInfoLayar(jendela);
    if (kini) siarkan('layar', kini);
  });
  dokumen.addEventListener('visibilitychange', () => {
    siarkan('latar', { depan: !dokumen.hidden });
    if (!dokumen.hidden) menyala.minta();
  });

  async function panggil<N extends NamaPerintah>(perintah: N, data?: unknown): Promise<HasilPerintah<N>> {
    // Own keys only, so that an inherited name such as 'toString' is not run as a command.
    if (!Object.hasOwn(PERINTAH, perintah)) throw new GalatPonsel('perintah_tidak_dikenal');
    try {
      // The await has to stay inside the try; a promise returned directly would reject past the
      // catch and keep its raw error.
      return (await PERINTAH[perintah]!(keRekam(data))) as HasilPerintah<N>;
    } catch (galat) {
      throw galat instanceof GalatPonsel ? galat : new GalatPonsel('gagal');
    }
  }

  return { panggil, pada, siarkan, asli: false };
}
