import { buatBusGift } from '../sv-game/runtime/bus-gift';
import { GOLONGAN_AKSI } from '../sv-game/shared/tanjakan/tabel';
import { buatIntiTanjakan } from '../sv-game/tanjakan/inti';
import type { IntiTanjakan } from '../sv-game/tanjakan/tipe';

/** One measured figure; `batas` is the least or the most that it may be. */
export interface BarisUkur {
  nama: string;
  nilai: number;
  satuan: string;
  batas: number;
  baik: boolean;
}

const LANGKAH = 1 / 120;
const BINGKAI = 1 / 60;
const GIFT_PER_DETIK = 5000;
const PENONTON = 2000;
const JENIS = Object.values(GOLONGAN_AKSI).flat();

const bus = () => buatBusGift();
type Bus = ReturnType<typeof bus>;

function buat(b: Bus) {
  return buatIntiTanjakan({ bus: b, input: { gas: false, rem: false }, demo: true });
}

/** Runs the core as a page does: two steps and one drawing a frame, one snapshot a second. */
function mainkan(inti: IntiTanjakan, detik: number, saatBingkai: (bingkai: number) => void = () => {}) {
  for (let bingkai = 0; bingkai < detik * 60; bingkai++) {
    saatBingkai(bingkai);
    inti.step(LANGKAH);
    inti.step(LANGKAH);
    inti.render(BINGKAI);
    inti.keadaanHud();
    if (bingkai % 60 === 59) inti.potret();
  }
}

/** Every gift comes from another viewer and is of another kind, as in the test panel's flood. */
function buatBanjir(b: Bus) {
  let ke = 0;
  return () => {
    const sampai = ke + GIFT_PER_DETIK * BINGKAI;
    for (; ke < sampai; ke++) b.ingest(JENIS[ke % JENIS.length], 1, `Penonton${ke % PENONTON}`, `ev${ke % 40}`);
  };
}

/** Seconds of processor time that a run takes. */
function ukurProsesor(jalan: () => void) {
  const mulai = process.cpuUsage();
  jalan();
  const { user, system } = process.cpuUsage(mulai);
  return (user + system) / 1e6;
}

const mb = () => {
  globalThis.gc?.();
  return process.memoryUsage().heapUsed / 2 ** 20;
};

function ukurDiam() {
  const inti = buat(bus());
  mainkan(inti, 60);
  return 1200 / ukurProsesor(() => mainkan(inti, 1200));
}

function ukurBanjir() {
  const b = bus();
  const inti = buat(b);
  const banjir = buatBanjir(b);
  mainkan(inti, 10, banjir);
  return 120 / ukurProsesor(() => mainkan(inti, 120, banjir));
}

/** Heap after each of 20 flooded rounds; the first ones fill what stays for the whole live. */
function ukurTumpukan() {
  const b = bus();
  const inti = buat(b);
  const banjir = buatBanjir(b);
  const heap: number[] = [];
  for (let ronde = 0; ronde < 20; ronde++) {
    mainkan(inti, 20, banjir);
    inti.rondeBaru();
    heap.push(mb());
  }
  const rata = (bagian: number[]) => bagian.reduce((a, b) => a + b, 0) / bagian.length;
  return { tumbuh: rata(heap.slice(-5)) - rata(heap.slice(5, 10)), heap };
}

/** How fast the tanjakan core runs by itself, and whether a flood of gifts leaves anything behind. */
export async function ukur(): Promise<BarisUkur[]> {
  const diam = ukurDiam();
  const banjir = ukurBanjir();
  const { tumbuh, heap } = ukurTumpukan();
  if (process.env.RINCI) console.log(heap.map((n) => n.toFixed(1)).join(' '));
  const satuan = 'detik permainan per detik prosesor';
  return [
    { nama: 'Inti tanjakan diam', nilai: Math.round(diam), satuan, batas: 1000, baik: diam >= 1000 },
    { nama: 'Inti tanjakan, 5.000 gift/detik', nilai: Math.round(banjir), satuan, batas: 100, baik: banjir >= 100 },
    {
      nama: 'Tumbuhnya memori selama 20 ronde banjir',
      nilai: Math.round(tumbuh * 10) / 10,
      satuan: 'MB',
      batas: 2,
      baik: tumbuh <= 2,
    },
  ];
}
