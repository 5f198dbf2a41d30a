import { buatBusGift } from '../../sv-game/runtime/bus-gift';
import { GOLONGAN_AKSI } from '../../sv-game/shared/tanjakan/tabel';
import { buatIntiTanjakan } from '../../sv-game/tanjakan/inti';
import type { PeganganTanjakan } from '../../sv-game/tanjakan/sambungkan';
import type { IntiTanjakan } from '../../sv-game/tanjakan/tipe';
import type { BarisBench } from '../bantu/baris-game';
import { median, palingBanyak } from '../ukuran';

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

const pemain = (banyakGift: boolean) => () => {
  const { inti, banjir } = buatGame();
  return (detik: number) => mainkan(inti, detik, banyakGift ? banjir : undefined);
};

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

/** Ten kinds a side, so that each has a vehicle of its own. */
const PENDORONG = [
  ['gokartKawan', 'gokartLawan'],
  ['trukKawan', 'trukLawan'],
  ['buldoserKawan', 'buldoserLawan'],
  ['roket', 'tnt'],
  ['jetKawan', 'jet'],
  ['ojol', 'sapi'],
  ['bajaj', 'mobil'],
  ['pikapSayur', 'angkotNgetem'],
  ['busTelolet', 'ekskavator'],
  ['barongsai', 'trukSawit'],
].flat();
const pendorong = (koin: number) => PENDORONG.map((kind) => [kind, koin] as const);

/** Puts the car on the slope, with the countdown over. */
function taruhMobil() {
  const { car, track, S } = (SV as PeganganTanjakan).game;
  if (!car || !track) return;
  Object.assign(car, { x: 400, y: track.h(400) + 1.4, vx: 0, vy: 0 });
  S.faseT = 3;
}

export const BARIS: BarisBench = {
  judul: 'Tanjakan 3D',
  query: 'kualitas=rendah',
  fps: 30,
  // The length of the arena that the built-in settings ask for, and all that idle time would prepare.
  siapkan() {
    const { game, atur, loop } = SV as PeganganTanjakan;
    atur({ aturan: { panjangArena: 10_000 } });
    game.rondeBaru();
    while (game.effects.panaskanSatu()) loop.maju(0);
  },
  adegan: [
    { nama: 'at rest', mulai: taruhMobil, batas: { skrip: 4, panggilan: 150, segitiga: 300_000 } },
    {
      nama: 'ten pushers a side',
      gift: { perDetik: PENDORONG.length, aksi: pendorong(300), sekali: true },
      batas: { skrip: 4, panggilan: 300 },
    },
    {
      nama: '20 gifts a second',
      gift: { perDetik: 20, aksi: pendorong(30) },
      batas: { skrip: 4, panggilan: 300 },
    },
  ],
  ronde: { aksi: pendorong(1), mulai: taruhMobil },
  unduhan: { skrip: 330, gambar: 1000 },
  inti: [
    { nama: 'at rest', buat: pemain(false), detik: 600, batas: 1000 },
    { nama: 'under 5,000 gifts a second', buat: pemain(true), detik: 60, batas: 100 },
  ],
  lain: () => [palingBanyak("core's heap left by 20 flooded rounds", pertumbuhan(), 1, 'MB')],
};
