import { buatBusGift } from '../sv-game/runtime/bus-gift';
import { GOLONGAN_AKSI } from '../sv-game/shared/tanjakan/tabel';
import { buatIntiTanjakan } from '../sv-game/tanjakan/inti';
import type { IntiTanjakan } from '../sv-game/tanjakan/tipe';
import { median, palingBanyak, palingSedikit, type Ukuran } from './ukuran';

const GIFT_PER_BINGKAI = 5000 / 60;
const PENONTON = Array.from({ length: 500 }, (_, i) => `Penonton${i}`);
const JENIS = Object.values(GOLONGAN_AKSI).flat();
const EV = JENIS.map((kind) => `gift-${kind}`);

/** Runs the core as a page does: two steps, one drawing and one HUD state a frame, one snapshot a second. */
function mainkan(inti: IntiTanjakan, detik: number, tiapBingkai = () => {}) {
  for (let bingkai = 1; bingkai <= detik * 60; bingkai++) {
    tiapBingkai();
    inti.step(1 / 120);
    inti.step(1 / 120);
    inti.render(1 / 60);
    inti.keadaanHud();
    if (bingkai % 60 === 0) inti.potret();
  }
}

/** A game and the flood that loads it: gift after gift of another kind from another viewer. */
function buatGame() {
  const bus = buatBusGift();
  const inti = buatIntiTanjakan({ bus, input: { gas: false, rem: false }, demo: true });
  let ke = 0;
  const banjir = () => {
    for (const sampai = ke + GIFT_PER_BINGKAI; ke < sampai; ke++) {
      const jenis = ke % JENIS.length;
      bus.ingest(JENIS[jenis], 1, PENONTON[(ke * 7919) % PENONTON.length], EV[jenis]);
    }
  };
  return { inti, banjir };
}

/** Seconds of game for each second of processor time; the engine's own threads count too. */
function ukurLaju(detik: number, jalan: () => void) {
  const mulai = process.cpuUsage();
  jalan();
  const { user, system } = process.cpuUsage(mulai);
  return detik / ((user + system) / 1e6);
}

function laju(detik: number, banyakGift: boolean) {
  const { inti, banjir } = buatGame();
  const isi = banyakGift ? banjir : undefined;
  mainkan(inti, 20, isi);
  // The least disturbed of several runs: other programs share the processor's caches.
  return Math.max(...Array.from({ length: 5 }, () => ukurLaju(detik, () => mainkan(inti, detik, isi))));
}

/** Megabytes by which the heap grows over 20 flooded rounds, once the first ones have filled what stays all live. */
function pertumbuhan() {
  const { inti, banjir } = buatGame();
  const heap: number[] = [];
  for (let ronde = 0; ronde < 25; ronde++) {
    mainkan(inti, 20, banjir);
    inti.rondeBaru();
    globalThis.gc?.();
    heap.push(process.memoryUsage().heapUsed / 2 ** 20);
  }
  return median(heap.slice(-5)) - median(heap.slice(5, 10));
}

/** How fast the tanjakan core runs by itself, and whether a flood of gifts leaves anything behind. */
export async function ukur(): Promise<Ukuran[]> {
  const satuan = 's of game / s of processor';
  return [
    palingSedikit('Tanjakan core at rest', laju(600, false), 1000, satuan),
    palingSedikit('Tanjakan core, 5,000 gifts a second', laju(60, true), 100, satuan),
    palingBanyak('Tanjakan heap growth over 20 flooded rounds', pertumbuhan(), 1, 'MB'),
  ];
}
