import { keRekam } from '../../shared/bersih/saring';
import { bacaTeks, type Penyimpanan, tulisTeks, uraiJson } from '../penyimpanan';
import { keCsv } from './csv';

export const KUNCI_UKUR = 'sv.ukur';
const MAKS_BARIS = 1000;
const MAKS_BINGKAI = 4000;
const MAKS_KEJADIAN = 40;
const MAKS_WAKTU_AKSI = 50;

/** A page event or link event: ms after the row's start, name and, for a close, its code. */
type Kejadian = [ms: number, nama: string, kode?: number];

/** What the page adds to every row. */
export interface InfoUkur {
  kanvas: string;
  css: string;
  dpr: number;
  kualitas: string;
  batasFps: number;
  tampak: boolean;
  terlihat: boolean;
  /** The device; the collector keeps it in a page's first row only. */
  perangkat?: object;
  heapMb?: number;
  baterai?: number;
  cas?: boolean;
}

/** Ten seconds of a running game. */
export interface BarisUkur extends Partial<InfoUkur> {
  at: number;
  /** Seconds that the row covers. */
  dtk: number;
  fps: number;
  /** Rate of the slowest hundredth of the frames. */
  fps1: number;
  ftRata: number;
  ftMaks: number;
  f50: number;
  f100: number;
  fpsLayar: number;
  lt: number;
  ltMs: number;
  aksi: number;
  aksiT: number[];
  /** Delay of the service's last heartbeat in ms. */
  hb: number | null;
  vis: Kejadian[];
  ws: Kejadian[];
}

export interface OpsiUkur {
  jam?: { now(): number };
  penyimpanan?: Penyimpanan | null;
  info?(): Partial<InfoUkur>;
}

export interface Ukur {
  frame(ms: number): void;
  layar(): void;
  longtask(ms: number): void;
  kejadian(nama: string): void;
  ws(jenis: string, data?: unknown): void;
  /** Closes the row and returns it. */
  ringkas(tambahan?: object): BarisUkur;
  /** A glance at the open row. */
  sekilas(): Pick<BarisUkur, 'fps' | 'fps1' | 'f50' | 'aksi'> & { ws: Kejadian | null };
  baris(): BarisUkur[];
  csv(): string;
}

const satu = (nilai: number) => Math.round(nilai * 10) / 10;
const jumlah = (daftar: readonly number[]) => daftar.reduce((a, b) => a + b, 0);

/** Collects the figures of a running game, a row at a time; it knows no page. */
export function createUkur({ jam = Date, penyimpanan = null, info }: OpsiUkur = {}): Ukur {
  const lama = uraiJson(bacaTeks(penyimpanan, KUNCI_UKUR));
  let semua: BarisUkur[] = Array.isArray(lama) ? lama.slice(-MAKS_BARIS) : [];
  let hb: number | null = null;
  let pertama = true;
  let kini = barisBaru();

  function barisBaru() {
    return {
      mulai: jam.now(),
      bingkai: [] as number[],
      layar: 0,
      lt: 0,
      ltMs: 0,
      aksi: 0,
      aksiT: [] as number[],
      vis: [] as Kejadian[],
      ws: [] as Kejadian[],
    };
  }
  const sejakMulai = () => Math.round(jam.now() - kini.mulai);

  function hitungFps() {
    const dtk = Math.max(0.001, (jam.now() - kini.mulai) / 1000);
    const urut = [...kini.bingkai].sort((a, b) => b - a);
    const terlama = urut.slice(0, Math.max(1, Math.ceil(urut.length / 100)));
    return {
      dtk,
      urut,
      fps: satu(urut.length / dtk),
      fps1: urut.length > 0 ? satu(1000 / (jumlah(terlama) / terlama.length)) : 0,
      f50: urut.filter((ms) => ms > 50).length,
    };
  }

  /** A full storage costs the older half of the rows. */
  function simpan() {
    if (!penyimpanan || tulisTeks(penyimpanan, KUNCI_UKUR, JSON.stringify(semua))) return;
    semua = semua.slice(Math.floor(semua.length / 2));
    tulisTeks(penyimpanan, KUNCI_UKUR, JSON.stringify(semua));
  }

  function ringkas(tambahan: object = {}): BarisUkur {
    const { dtk, urut, fps, fps1, f50 } = hitungFps();
    const baris: BarisUkur = {
      at: jam.now(),
      dtk: satu(dtk),
      fps,
      fps1,
      ftRata: urut.length > 0 ? satu(jumlah(urut) / urut.length) : 0,
      ftMaks: satu(urut[0] ?? 0),
      f50,
      f100: urut.filter((ms) => ms > 100).length,
      fpsLayar: satu(kini.layar / dtk),
      lt: kini.lt,
      ltMs: Math.round(kini.ltMs),
      aksi: kini.aksi,
      aksiT: kini.aksiT,
      hb,
      vis: kini.vis,
      ws: kini.ws,
      ...info?.(),
      ...tambahan,
    };
    if (!pertama) delete baris.perangkat;
    pertama = false;
    semua = [...semua, baris].slice(-MAKS_BARIS);
    simpan();
    kini = barisBaru();
    return baris;
  }

  return {
    frame(ms) {
      if (ms > 0 && Number.isFinite(ms) && kini.bingkai.length < MAKS_BINGKAI) kini.bingkai.push(ms);
    },
    layar() {
      kini.layar++;
    },
    longtask(ms) {
      kini.lt++;
      kini.ltMs += ms;
    },
    kejadian(nama) {
      if (kini.vis.length < MAKS_KEJADIAN) kini.vis.push([sejakMulai(), nama]);
    },
    ws(jenis, data) {
      const { t, at, kode } = keRekam(data);
      if (jenis !== 'pesan') {
        if (kini.ws.length === MAKS_KEJADIAN) return;
        kini.ws.push(jenis === 'tutup' ? [sejakMulai(), jenis, Number(kode) || 0] : [sejakMulai(), jenis]);
      } else if (t === 'tn_aksi') {
        kini.aksi++;
        if (kini.aksiT.length < MAKS_WAKTU_AKSI) kini.aksiT.push(sejakMulai());
      } else if (t === 'hb' && typeof at === 'number' && Number.isFinite(at)) {
        hb = Math.round(jam.now() - at);
      }
    },
    ringkas,
    sekilas() {
      const { fps, fps1, f50 } = hitungFps();
      return { fps, fps1, f50, aksi: kini.aksi, ws: kini.ws.at(-1) ?? null };
    },
    baris: () => structuredClone(semua),
    csv: () => keCsv(semua),
  };
}
