/*
 * Step handlers that open, close or restart an app on the phone through the desktop host. Each one
 * resolves the step's app to a package name first, so an unknown app fails before the phone is
 * asked for anything. Opening and restarting share one polling wait, which ends in a log line
 * instead of an error, so a slow app doesn't stop the steps after it.
 */
import { wajibHost } from '../../host/desktop';
import { paketAplikasi } from '../../inti/model-aksi/langkah/aplikasi-hp';
import { ambilKeadaan } from '../../inti/toko';
import { gameLive } from '../jalan/game-live';
import { lupakanAplikasiDepan } from '../jalan/jaga-hp';
import { tulisLogAksi } from '../log';
import { ambilPengamanGame } from '../per-game/pengaman-game';
import { tungguMs } from '../suara/jeda';
import { angkaLangkah, butuhFungsiHp, type TabelPenangan } from './alat';

// Opening, closing and restarting apps on the phone.

const RELOG_TUTUP_MS = 800;

function wajibPaket(app: string | undefined): string {
  const paket = paketAplikasi(app);
  if (!paket) throw new Error(`Aplikasi "${app ?? ''}" belum dikenali. Pilih ulang dari daftar aplikasi HP.`);
  return paket;
}

interface Tunggu {
  paket: string;
  /** As the step names it. */
  app: string | undefined;
  detik: number;
  /** ms between two looks at the phone. */
  tiapMs: number;
  aksi: string;
}

/** Waits until the app is in front. One that takes too long only leaves a line in the log. */
async function tungguTampil({ paket, app, detik, tiapMs, aksi }: Tunggu, signal: AbortSignal): Promise<void> {
  const batas = performance.now() + detik * 1000;
  // The deadline is only checked before a pause, so the last look may come after it. With detik 3
  // and tiapMs 700, and a host that answers at once, the looks come at 700, 1400, 2100, 2800 and
  // 3500 ms.
  while (performance.now() < batas) {
    await tungguMs(tiapMs, signal);
    if (signal.aborted) return;
    // A look that fails counts as "not in front yet", so one bad answer from the phone doesn't end
    // the wait.
    const depan = await wajibHost('hp')
      .foreground()
      .catch(() => '');
    if (depan === paket || signal.aborted) return;
  }
  tulisLogAksi(`${aksi}: ${app} belum tampil setelah ${detik} dtk, langkah berikutnya tetap jalan`, false);
}

/** Fails when the streamer's safety settings don't let steps reach the app. */
function cekAplikasiBoleh(paket: string, app: string | undefined): void {
  const { hpOn, hpApps } = ambilPengamanGame(ambilKeadaan(), gameLive());
  // The list restricts only while hpOn is true and it has entries; an empty or absent list lets
  // every app through.
  if (hpOn !== true || !hpApps?.length || hpApps.includes(paket)) return;
  const nama = app === paket ? 'aplikasi itu' : app;
  throw new Error(`Pengaman HP: ${nama} tidak diizinkan, relog dilewati`);
}

export const PENANGAN_APLIKASI: TabelPenangan = {
  async 'hp.app'({ app, mode, tunggu }, _, signal, { action }) {
    const paket = wajibPaket(app);
    if (mode === 'tutup') {
      const gagal = 'Tutup aplikasi butuh aplikasi desktop Sorvani terbaru. Perbarui aplikasinya.';
      await butuhFungsiHp('forceStop', gagal).forceStop(paket);
      lupakanAplikasiDepan();
      return;
    }
    await wajibHost('hp').openApp(paket);
    lupakanAplikasiDepan();
    // Without tunggu this is 0 and the step ends as soon as the host has answered.
    const detik = angkaLangkah(tunggu, 0, 300, 0);
    if (detik) await tungguTampil({ paket, app, detik, tiapMs: 700, aksi: action || 'Aksi' }, signal);
  },

  async 'hp.relog'({ app, sec }, _, signal, { action }) {
    const paket = wajibPaket(app);
    // Checked before the force stop, so a refused app keeps running.
    cekAplikasiBoleh(paket, app);
    const gagal = 'Relog game butuh aplikasi desktop Sorvani terbaru. Perbarui aplikasinya.';
    const hp = butuhFungsiHp('forceStop', gagal);
    await hp.forceStop(paket);
    lupakanAplikasiDepan();
    await tungguMs(RELOG_TUTUP_MS, signal);
    // A cancel during the pause leaves the app closed: it has been stopped and isn't opened again.
    if (signal.aborted) return;
    await hp.openApp(paket);
    const detik = angkaLangkah(sec, 3, 300, 30);
    await tungguTampil({ paket, app, detik, tiapMs: 1000, aksi: action || 'Relog' }, signal);
  },
};
