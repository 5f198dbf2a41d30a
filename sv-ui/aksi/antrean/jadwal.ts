import { kiniMaju } from '../../inti/dasar/jam';
import { cekItemGratis } from '../../inti/model-aksi';
import { ambilKeadaan, ubahKeadaan } from '../../inti/toko';
import type { ItemAntrean, JalurAksi, KeadaanAplikasi } from '../../inti/toko/keadaan';
import { berjalan, daftarkanJalan } from '../jalan/berjalan';
import { catatanLive } from '../jalan/catatan-live';
import { jalankanItem } from '../jalan/pelari';
import { ambilPenutupTertunda } from '../jalan/penutup';
import { tulisLogAksi } from '../log';
import { pesanDari } from '../suara/pesan-galat';
import { siapkanSuaraAntrean } from './siap-suara';

// Decides which queued runs may start, by their lanes and their action's run mode.

let timerJeda: ReturnType<typeof setTimeout> | undefined;

/** Items that have ended since the last pass. */
const selesai = new Set<string>();

// ---------------------------------------------------------------- giving the page its turn

// One gift may ask for 45,000 runs. After this much the page does what else it has to do.

/** Runs that start without waiting for a lane. */
const BEBAS_MAKS = 50;
/** ms of scheduling. */
const KERJA_MAKS_MS = 8;

let bebas = 0;
let kerjaMs = 0;
/** The next pass is on its way; what changes until then waits for it. */
let istirahat = false;

function lanjutNanti(): void {
  if (istirahat) return;
  istirahat = true;
  setTimeout(() => {
    istirahat = false;
    bebas = kerjaMs = 0;
    jadwalkanAntrean();
  }, kerjaMs);
}

// ---------------------------------------------------------------- a scheduling pass

interface Rencana {
  /** Places in the queue: runs that start, free runs that lost the draw, and all that leave the queue. */
  mulai: number[];
  gugur: number[];
  keluar: Set<number>;
  /** ms until the first cooldown ends. */
  jedaMs: number;
}

export const cooldownMs = ({ cooldown }: { cooldown?: number }): number => Math.max(0, Number(cooldown) || 0) * 1000;

function sisaCooldown({ force, actionId, action }: ItemAntrean, kini: number): number {
  const cooldown = force ? 0 : cooldownMs(action);
  if (!cooldown) return 0;
  return Math.max(0, (catatanLive().hitung.lastRun.get(actionId) ?? 0) + cooldown - kini);
}

const kalahUndian = (item: ItemAntrean): boolean => {
  const peluang = item.action.peluang || 100;
  return !item.host && peluang < 100 && cekItemGratis(item) && Math.random() * 100 >= peluang;
};

function susunRencana({ queue, queuePaused, serius }: KeadaanAplikasi, kini: number): Rencana {
  const rencana: Rencana = { mulai: [], gugur: [], keluar: new Set(), jedaMs: Number.POSITIVE_INFINITY };
  /** Lanes of running items, and lanes that earlier items wait for. */
  const sibuk = new Set<JalurAksi>();
  const ditahan = new Set<JalurAksi>();
  let sendirian = false;
  let adaYangMenungguSemua = false;

  const tempati = ({ lanes, cara }: ItemAntrean) => {
    for (const jalur of lanes) sibuk.add(jalur);
    if (cara === 'tunggu' && lanes.length) sendirian = true;
  };
  /** Takes an item for start; false when it loses the draw. */
  const ambil = (item: ItemAntrean, ke: number): boolean => {
    if (kalahUndian(item)) {
      rencana.gugur.push(ke);
      rencana.keluar.add(ke);
      return false;
    }
    catatanLive().hitung.lastRun.set(item.actionId, kini);
    rencana.mulai.push(ke);
    return true;
  };

  for (const { item, jeda } of berjalan.values()) if (!jeda.paused) tempati(item);
  for (let ke = 0; ke < queue.length; ke++) {
    const item = queue[ke];
    if (item.state !== 'antre') {
      if (selesai.has(item.id)) rencana.keluar.add(ke);
      continue;
    }
    if (queuePaused || (serius && !item.host)) continue;
    const sisa = sisaCooldown(item, kini);
    if (sisa > 0) {
      rencana.jedaMs = Math.min(rencana.jedaMs, sisa);
      continue;
    }
    const { lanes, cara } = item;
    if (!lanes.length || cara === 'langsung') {
      if (bebas === BEBAS_MAKS) lanjutNanti();
      else {
        bebas++;
        ambil(item, ke);
      }
      continue;
    }
    const menunggu = sendirian || adaYangMenungguSemua || lanes.some((jalur) => sibuk.has(jalur) || ditahan.has(jalur));
    if (cara === 'tunggu' && (menunggu || sibuk.size || ditahan.size)) adaYangMenungguSemua = true;
    else if (menunggu) for (const jalur of lanes) ditahan.add(jalur);
    else if (ambil(item, ke)) tempati(item);
  }
  return rencana;
}

function terapkanRencana(lama: readonly ItemAntrean[], { mulai, gugur, keluar }: Rencana, kini: number): void {
  if (!mulai.length && !keluar.size) return;
  const queue = [...lama];
  for (const ke of mulai) queue[ke] = { ...lama[ke], state: 'jalan', startedAt: kini };
  const dimulai = mulai.map((ke) => queue[ke]);
  ubahKeadaan({ queue: keluar.size ? queue.filter((_, ke) => !keluar.has(ke)) : queue });
  for (const ke of gugur) {
    const { name, ctx, action } = lama[ke];
    tulisLogAksi(`${name}${ctx.by && ` · ${ctx.by}`}: tidak jalan (peluang ${action.peluang}%)`, false);
  }
  dimulai.forEach(mulaiItem);
}

/** One scheduling pass: after every change of the queue, and when a cooldown ends. */
export function jadwalkanAntrean(): void {
  if (istirahat) return;
  clearTimeout(timerJeda);
  const awal = performance.now();
  const keadaan = ambilKeadaan();
  const kini = kiniMaju();
  const rencana = susunRencana(keadaan, kini);
  selesai.clear();
  terapkanRencana(keadaan.queue, rencana, kini);
  if (Number.isFinite(rencana.jedaMs)) timerJeda = setTimeout(jadwalkanAntrean, rencana.jedaMs + 10);
  jalankanPenutupTertunda();
  if (!keadaan.queuePaused) siapkanSuaraAntrean();
  kerjaMs += performance.now() - awal;
  if (kerjaMs > KERJA_MAKS_MS) lanjutNanti();
}

export const batalkanJadwal = (): void => clearTimeout(timerJeda);

// ---------------------------------------------------------------- starting and finishing

/** Starts an item that the queue already shows as running. */
function mulaiItem(item: ItemAntrean): void {
  jalankanItem(daftarkanJalan(item))
    .catch((galat: unknown) => tulisLogAksi(`${item.name}: ${pesanDari(galat)}`, false))
    .finally(() => selesaikanItem(item.id));
}

/** Runs the closing steps that no later run of their action will do. */
export function jalankanPenutupTertunda(): void {
  for (const item of ambilPenutupTertunda()) {
    ubahKeadaan(({ queue }) => ({ queue: [...queue, item] }));
    mulaiItem(item);
  }
}

function selesaikanItem(id: string): void {
  berjalan.delete(id);
  // Runs that end together leave the queue together.
  if (!selesai.size) queueMicrotask(jadwalkanAntrean);
  selesai.add(id);
}
