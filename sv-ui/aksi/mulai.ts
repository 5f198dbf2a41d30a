/*
 * Gives the rest of the program control over running and waiting actions, and keeps a one-second
 * clock during a live. Running actions are found in `berjalan` and waiting ones in the state's
 * queue, so stopping, pausing and dropping each pick their items from the right one. `mulaiAksi`
 * puts these methods into `kendaliAksi`, then ties the clock to the live's state.
 */
import { ambilHost } from '../host/desktop';
import { kiniMaju } from '../inti/dasar/jam';
import { ambilKeadaan, pantauKeadaan, ubahKeadaan } from '../inti/toko';
import { antrekanAksi, ID_BACA_KOMENTAR, peringatkanAntreanLama, resetPenghitungLive } from './antrean';
import { batalkanJadwal, jadwalkanAntrean, jalankanPenutupTertunda } from './antrean/jadwal';
import { resetSerius } from './antrean/serius';
import { berjalan, diLangkahUtama, hentikanJalan, jedakanJalan } from './jalan/berjalan';
import { type KendaliAksi, kendaliAksi } from './kendali';
import { periksaPemicuTimer } from './masukan-live';
import { mulaiIzin } from './persetujuan/izin';
import { bukaBunyiSaatGestur } from './suara/bunyi';
import { bukaElemenSaatGestur } from './suara/elemen';

// The runtime behind `kendaliAksi`.

function abort(): void {
  // A copy, so that both loops go over the same runs whatever stopping does to the map.
  const semua = [...berjalan.values()];
  for (const run of semua) if (run.fase === 'penutup') run.remPenutup = true;
  for (const run of semua) hentikanJalan(run, 'rem');
  const hp = ambilHost('hp');
  hp?.pulihkan?.().catch(() => {});
  hp?.jariBatal?.().catch(() => {});
  ubahKeadaan({ queue: [] });
  jalankanPenutupTertunda();
}

function jeda(on: boolean, { except = '', saat = 'jeda' }: { except?: string; saat?: 'jeda' | 'paksa' } = {}): number {
  if (!on) {
    // Resumes every paused run, whichever call paused it.
    const dijeda = [...berjalan.values()].filter((run) => run.jeda.paused);
    jedakanJalan(dijeda, false);
    jadwalkanAntrean();
    return dijeda.length;
  }
  // Waiting comment readings are dropped, not held, so they don't come back after the pause.
  ubahKeadaan(({ queue }) => ({
    queue: queue.filter(({ actionId, state }) => actionId !== ID_BACA_KOMENTAR || state !== 'antre'),
  }));
  // Spares the streamer's own runs, protected ones, the excepted one and those outside their main
  // steps.
  const kena = [...berjalan.values()].filter(
    (run) => diLangkahUtama(run) && !run.item.host && !run.item.lindung && run.item.id !== except,
  );
  if (saat === 'paksa') return kena.filter((run) => hentikanJalan(run, 'paksa')).length;
  // Runs that were paused before aren't counted: of three, one already paused, the result is 2.
  const baru = kena.filter((run) => !run.jeda.paused);
  jedakanJalan(baru, true);
  return baru.length;
}

const runtime: KendaliAksi = {
  pump: jadwalkanAntrean,
  abort,
  enqueue: (aksi, by, gift) => antrekanAksi(aksi, { by, gift, force: true, host: true }),
  reset() {
    abort();
    batalkanJadwal();
    resetPenghitungLive();
    resetSerius();
  },
  cancel(id) {
    const run = berjalan.get(id);
    if (run) hentikanJalan(run, 'batal');
    else runtime.buang((item) => item.id === id);
  },
  jeda,
  hentikan(saring, alasan) {
    const runs = [...berjalan.values()].filter(diLangkahUtama);
    const stopped = runs.filter((run) => saring(run.item) && hentikanJalan(run, alasan));
    const kept = runs.filter((run) => !stopped.includes(run));
    return { stopped: stopped.map(({ item }) => item), kept: kept.map(({ item }) => item) };
  },
  buang(saring) {
    const { queue } = ambilKeadaan();
    // Only waiting items can go; a started one stays even if `saring` picks it.
    const sisa = queue.filter((item) => item.state !== 'antre' || !saring(item));
    if (sisa.length === queue.length) return 0;
    ubahKeadaan({ queue: sisa });
    jadwalkanAntrean();
    return queue.length - sisa.length;
  },
};

const DETAK_MS = 1000;
let detak: ReturnType<typeof setInterval> | undefined;

/** A clock that runs as long as a live does. */
function aturDetakLive(liveOn: boolean): void {
  // Without this, state changes less than a second apart would keep restarting the interval, and
  // it might not tick.
  if (liveOn === (detak !== undefined)) return;
  clearInterval(detak);
  detak = undefined;
  if (!liveOn) return;
  detak = setInterval(() => {
    periksaPemicuTimer();
    peringatkanAntreanLama(kiniMaju());
  }, DETAK_MS);
}

/** Starts the action engine, once, from the page's entry. */
export function mulaiAksi(): void {
  Object.assign(kendaliAksi, runtime);
  pantauKeadaan(({ live }) => aturDetakLive(live.on));
  // Covers a live that is already on when the page starts.
  aturDetakLive(ambilKeadaan().live.on);
  mulaiIzin();
  bukaBunyiSaatGestur();
  bukaElemenSaatGestur();
}
