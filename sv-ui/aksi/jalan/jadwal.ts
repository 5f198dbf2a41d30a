import type { ItemAntrean, JalurAksi } from '../../inti/keadaan';
import { ambilKeadaan, ubahKeadaan } from '../../inti/toko';
import { tulisLogAksi } from '../log';
import { cekItemGratis } from '../model';
import { jalankanItem } from '../pelari';
import { pesanDari } from '../suara/pesan-galat';
import { berjalan, daftarkanJalan } from './berjalan';
import { catatanLive } from './catatan-live';
import { jalankanPenutupTertunda } from './penutup';
import { siapkanSuaraAntrean } from './siap-suara';

// Decides which queued runs may start, by their lanes and their action's run mode.

let timerJeda: ReturnType<typeof setTimeout> | undefined;

// ---------------------------------------------------------------- giving the page its turn

/**
 * One gift may ask for 45,000 runs. This much is done at a stretch: runs that start without waiting for a lane, and
 * queue entries that passes look at.
 */
const BEBAS_MAKS = 50;
const DILIHAT_MAKS = 200_000;

let bebas = 0;
let dilihat = 0;
let menungguGiliran = false;

/** Goes on when the page has done what it has to do. */
function lanjutNanti(): void {
  if (menungguGiliran) return;
  menungguGiliran = true;
  setTimeout(() => {
    menungguGiliran = false;
    bebas = dilihat = 0;
    jadwalkanAntrean();
  });
}

// ---------------------------------------------------------------- a scheduling pass

interface Rencana {
  mulai: ItemAntrean[];
  /** Free runs that lost the draw. */
  gugur: ItemAntrean[];
  /** ms until the first cooldown ends. */
  jedaMs: number;
}

export const cooldownMs = ({ cooldown }: { cooldown?: number }): number => Math.max(0, Number(cooldown) || 0) * 1000;

function sisaCooldown({ force, actionId, action }: ItemAntrean, kini: number): number {
  const terakhir = force ? undefined : catatanLive().hitung.lastRun.get(actionId);
  return terakhir === undefined ? 0 : Math.max(0, terakhir + cooldownMs(action) - kini);
}

const kalahUndian = (item: ItemAntrean): boolean => {
  const peluang = item.action.peluang || 100;
  return !item.host && peluang < 100 && cekItemGratis(item) && Math.random() * 100 >= peluang;
};

function susunRencana(queue: readonly ItemAntrean[], serius: boolean, kini: number): Rencana {
  const rencana: Rencana = { mulai: [], gugur: [], jedaMs: Number.POSITIVE_INFINITY };
  /** Lanes of running items, and lanes that earlier items wait for. */
  const sibuk = new Set<JalurAksi>();
  const ditahan = new Set<JalurAksi>();
  let sendirian = false;
  let adaYangMenungguSemua = false;

  const tempati = ({ lanes, cara }: ItemAntrean) => {
    for (const jalur of lanes) sibuk.add(jalur);
    if (cara === 'tunggu' && lanes.length) sendirian = true;
  };
  const mulai = (item: ItemAntrean) => {
    if (kalahUndian(item)) return rencana.gugur.push(item);
    catatanLive().hitung.lastRun.set(item.actionId, kini);
    rencana.mulai.push(item);
    if (item.cara !== 'langsung') tempati(item);
  };

  for (const { item, jeda } of berjalan.values()) if (!jeda.paused) tempati(item);
  for (const item of queue) {
    if (item.state !== 'antre' || (serius && !item.host)) continue;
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
        mulai(item);
      }
      continue;
    }
    const menunggu = sendirian || adaYangMenungguSemua || lanes.some((jalur) => sibuk.has(jalur) || ditahan.has(jalur));
    if (cara === 'tunggu') {
      if (menunggu || sibuk.size || ditahan.size) adaYangMenungguSemua = true;
      else mulai(item);
    } else if (menunggu) for (const jalur of lanes) ditahan.add(jalur);
    else mulai(item);
  }
  return rencana;
}

function terapkanRencana({ mulai, gugur }: Rencana, kini: number): void {
  if (!mulai.length && !gugur.length) return;
  const buang = new Set(gugur);
  const dimulai = new Map(mulai.map((item) => [item, { ...item, state: 'jalan' as const, startedAt: kini }]));
  ubahKeadaan(({ queue }) => ({
    queue: queue.filter((item) => !buang.has(item)).map((item) => dimulai.get(item) ?? item),
  }));
  for (const { name, ctx, action } of gugur) {
    tulisLogAksi(`${name}${ctx.by && ` · ${ctx.by}`}: tidak jalan (peluang ${action.peluang}%)`, false);
  }
  for (const item of dimulai.values()) mulaiItem(item);
}

/** One scheduling pass: after every change of the queue, and when a cooldown ends. */
export function jadwalkanAntrean(): void {
  clearTimeout(timerJeda);
  const { queue, queuePaused, serius } = ambilKeadaan();
  if (queuePaused || !queue.length) {
    jalankanPenutupTertunda();
    return;
  }
  if (dilihat > DILIHAT_MAKS) {
    lanjutNanti();
    return;
  }
  dilihat += queue.length;
  const kini = Date.now();
  const rencana = susunRencana(queue, serius !== null, kini);
  terapkanRencana(rencana, kini);
  if (Number.isFinite(rencana.jedaMs)) timerJeda = setTimeout(jadwalkanAntrean, rencana.jedaMs + 10);
  jalankanPenutupTertunda();
  siapkanSuaraAntrean();
}

export const batalkanJadwal = (): void => clearTimeout(timerJeda);

// ---------------------------------------------------------------- starting and finishing

/** Starts an item that the queue already shows as running. */
export function mulaiItem(item: ItemAntrean): void {
  jalankanItem(daftarkanJalan(item))
    .catch((galat: unknown) => tulisLogAksi(`${item.name}: ${pesanDari(galat)}`, false))
    .finally(() => selesaikanItem(item.id));
}

const selesai = new Set<string>();

/** Runs that end together leave the queue together. */
function selesaikanItem(id: string): void {
  berjalan.delete(id);
  if (!selesai.size) queueMicrotask(buangSelesai);
  selesai.add(id);
}

function buangSelesai(): void {
  const id = new Set(selesai);
  selesai.clear();
  ubahKeadaan(({ queue }) => ({ queue: queue.filter((item) => !id.has(item.id)) }));
  jadwalkanAntrean();
}
