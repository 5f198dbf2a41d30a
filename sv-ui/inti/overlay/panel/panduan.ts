import { modeHp } from '../../../host/info-hp';
import { GalatApi, panggilApi } from '../../api';
import { kiniMaju } from '../../dasar/jam';
import { ambilKeadaan, pantauKeadaan } from '../../toko';
import type { ItemAntrean, KeadaanAplikasi } from '../../toko/keadaan';
import { aksiBawaan, buatKeadaanPanduan, type JedaAntrean, type KeadaanPanduan } from './isi-panduan';
import { selaraskanPanduan } from './isi-panel-aksi';

export * from './isi-panduan';

// Keeps the overlay's action panel informed: its items follow the settings, its running actions the queue.

const JEDA_KIRIM_MS = 340;

/** What is remembered of one live. Late answers of an older one find only its own record. */
const catatanBaru = () => ({
  /** Of the last payload, "" while none has arrived. */
  tanda: '',
  /** The service has no such endpoint. */
  tanpaJalur: false,
  jeda: new Map() as JedaAntrean,
});

let catatan = catatanBaru();
let liveOn = false;
let kunciSelaras = '';
let dilihat: unknown[] = [];

let timer: ReturnType<typeof setTimeout> | undefined;
let kirimPada = 0;
let mengirim = false;
let kirimLagi = false;

// ---------------------------------------------------------------- sending

function jadwalkanKirim(): void {
  timer ??= setTimeout(kirimKeadaanPanduan, Math.max(0, kirimPada + JEDA_KIRIM_MS - kiniMaju()));
}

/** Changes with what is shown, but not with the time that runs down. */
function buatTanda({ jalan, serius }: KeadaanPanduan, queue: readonly ItemAntrean[], jeda: JedaAntrean): string {
  const berjalan = queue.filter((item) => item.state === 'jalan' && !aksiBawaan(item));
  return JSON.stringify([
    jalan.map(({ sisaMs, ...tetap }) => tetap),
    berjalan.map(({ id, startedAt }) => [id, startedAt, jeda.get(id)?.total ?? 0]),
    serius,
  ]);
}

async function kirimKeadaanPanduan(): Promise<void> {
  clearTimeout(timer);
  timer = undefined;
  if (mengirim) {
    kirimLagi = true;
    return;
  }
  const keadaan = ambilKeadaan();
  const milik = catatan;
  if (!keadaan.live.on || milik.tanpaJalur) return;
  const kini = kiniMaju();
  const isi = buatKeadaanPanduan(keadaan, kini, milik.jeda);
  const tanda = buatTanda(isi, keadaan.queue, milik.jeda);
  if (tanda === milik.tanda) return;
  milik.tanda = tanda;
  kirimPada = kini;
  mengirim = true;
  try {
    await panggilApi('/v1/overlay/guide-state', { method: 'POST', body: isi });
  } catch (galat) {
    if (galat instanceof GalatApi && galat.status === 404) milik.tanpaJalur = true;
    else milik.tanda = '';
  }
  mengirim = false;
  if (kirimLagi) jadwalkanKirim();
  kirimLagi = false;
}

// ---------------------------------------------------------------- watching

/** Adds up how long each item of the queue has been paused. */
function catatJedaAntrean(queue: readonly ItemAntrean[], kini: number, jeda: JedaAntrean = catatan.jeda): void {
  for (const { id, state } of queue) {
    if (state !== 'jeda' && !jeda.size) continue;
    const isi = jeda.get(id);
    if (state === 'jeda') {
      if (!isi?.at) jeda.set(id, { at: kini, total: isi?.total ?? 0 });
    } else if (isi?.at) jeda.set(id, { at: 0, total: isi.total + kini - isi.at });
  }
  for (const id of jeda.keys()) if (!queue.some((item) => item.id === id)) jeda.delete(id);
}

/** Runs after every update of the store. */
function pantauPanduan(keadaan: KeadaanAplikasi): void {
  const { look, docs, gifts, live, queue, serius } = keadaan;
  const aksi = docs.aksi?.data;
  const kunci = `${look !== null} ${aksi ? docs.aksi?.version : -1} ${gifts?.length ?? 0}`;
  if (kunci !== kunciSelaras) {
    kunciSelaras = kunci;
    if (look && aksi) queueMicrotask(selaraskanPanduan);
  }

  if (live.on !== liveOn) {
    liveOn = live.on;
    catatan = catatanBaru();
    clearTimeout(timer);
    timer = undefined;
  }
  // The phone runs no actions: its empty list must not replace what the desktop shows.
  if (!live.on || modeHp || catatan.tanpaJalur) return;
  const kini = [queue, serius, look, live, docs];
  if (catatan.tanda && kini.every((isi, i) => isi === dilihat[i])) return;
  dilihat = kini;
  catatJedaAntrean(queue, kiniMaju());
  jadwalkanKirim();
}

export function mulaiPanduan(): void {
  pantauKeadaan(pantauPanduan);
  pantauPanduan(ambilKeadaan());
}
