import { AKSI_TANJAKAN, JENIS_LIKE, pasangKoin } from '../../shared/tanjakan/tabel';
import type { Golongan, KedatanganPendorong } from '../tipe';

/** One gift of one sender queues at most this many pushers; the last of them stands for the rest. */
export const MAKS_ANTRE_KIRIMAN = 300;
const TUNDA_BAWAAN = 0.9;

/** What one sender gave: at least one unit. */
export interface Kiriman {
  nama: string;
  av: string;
  n: number;
}

/** The waiting pushers of one gift, which follow each other at an even distance, sender by sender. */
interface Rombongan {
  /** Order over all lanes. */
  urut: number;
  kiriman: readonly Kiriman[];
  /** The sender whose pushers come next, and how many of these have appeared. */
  ke: number;
  lewat: number;
  koin?: number;
  /** Queue time of the next pusher, and the distance to the one after it. */
  mulai: number;
  jarak: number;
  berikut?: Rombongan;
}

/** The waiting gifts of one kind and group. */
interface Jalur {
  kind: string;
  tim: Golongan;
  pertama?: Rombongan;
  terakhir?: Rombongan;
  /** Pushers that have not appeared yet. */
  banyak: number;
  /** Earliest time of the next gift's first pusher, and of the next appearance. */
  jadwal: number;
  jeda: number;
}

/** Pushers that a sender's gift queues. A like pusher carries all its likes; of others each stands for one unit. */
const banyakPendorong = (kind: string, { n }: Kiriman) => (JENIS_LIKE.has(kind) ? 1 : Math.min(n, MAKS_ANTRE_KIRIMAN));

/** From one pusher of a kind to the next, s. */
const jedaMuncul = (kind: string) => (AKSI_TANJAKAN[kind]?.tunda || TUNDA_BAWAAN) / 30;
/** How long a sender's pushers keep those behind them waiting, s. */
export const lamaMuncul = (kind: string, kiriman: Kiriman) => banyakPendorong(kind, kiriman) * jedaMuncul(kind);

/** The next pusher: the first of a sender carries the whole push, the last stands for what is left of the units. */
function berikutnya({ kind, tim }: Jalur, { kiriman, ke, lewat, mulai, koin }: Rombongan): KedatanganPendorong {
  const { nama, av, n } = kiriman[ke];
  const banyak = banyakPendorong(kind, kiriman[ke]);
  const unit = lewat === banyak - 1 ? n - lewat : 1;
  return pasangKoin<KedatanganPendorong>({ kind, tim, nama, av, n: unit, dorong: lewat === 0 ? n : 0, mulai }, koin);
}

/** Turns to the pusher after the next one; false when it was the gift's last. */
function majukan(kind: string, r: Rombongan) {
  r.mulai += r.jarak;
  if (++r.lewat === banyakPendorong(kind, r.kiriman[r.ke])) {
    r.ke++;
    r.lewat = 0;
  }
  return r.ke < r.kiriman.length;
}

/**
 * Spreads a burst of gifts into an even stream of pushers. A gift waits as one record however many pushers it sends,
 * and only the first gift of each lane is looked at, so that a flood costs no more than a trickle.
 */
export function buatAntreDatang() {
  const jalur: Jalur[] = [];
  let urut = 0;

  function cari(kind: string, tim: Golongan) {
    for (const j of jalur) if (j.kind === kind && j.tim === tim) return j;
    return undefined;
  }

  function tambah(kind: string, tim: Golongan, kiriman: readonly Kiriman[], jam: number, koin?: number) {
    let j = cari(kind, tim);
    if (!j) {
      j = { kind, tim, banyak: 0, jadwal: 0, jeda: 0 };
      jalur.push(j);
    }
    let total = 0;
    for (const satu of kiriman) total += banyakPendorong(kind, satu);
    j.banyak += total;
    const jarak = Math.min(0.2, 2.5 / total);
    const mulai = Math.max(jam, j.jadwal);
    j.jadwal = mulai + total * jarak;
    const r: Rombongan = { urut: ++urut, kiriman, ke: 0, lewat: 0, koin, mulai, jarak, berikut: undefined };
    if (j.terakhir) j.terakhir.berikut = r;
    else j.pertama = r;
    j.terakhir = r;
  }

  /** The waiting like pusher of a sender. */
  function cariSuka(kind: string, tim: Golongan, nama: string): Kiriman | undefined {
    for (let r = cari(kind, tim)?.pertama; r; r = r.berikut) if (r.kiriman[0].nama === nama) return r.kiriman[0];
    return undefined;
  }

  function banyakSuka(kind: string, tim: Golongan) {
    let hasil = 0;
    for (let r = cari(kind, tim)?.pertama; r; r = r.berikut) hasil++;
    return hasil;
  }

  /** Takes out the pusher that appears next, in the order of the gifts; `undefined` when none is due. */
  function ambil(jam: number, penuh: (tim: Golongan) => boolean): KedatanganPendorong | undefined {
    let j: Jalur | undefined;
    for (const calon of jalur) {
      const r = calon.pertama;
      if (!r || r.mulai > jam || calon.jeda > jam || penuh(calon.tim)) continue;
      if (!j?.pertama || r.urut < j.pertama.urut) j = calon;
    }
    const r = j?.pertama;
    if (!j || !r) return undefined;
    j.jeda = Math.max(j.jeda, jam - 0.05) + jedaMuncul(j.kind);
    j.banyak--;
    const hasil = berikutnya(j, r);
    if (!majukan(j.kind, r)) {
      j.pertama = r.berikut;
      if (!j.pertama) j.terakhir = undefined;
    }
    return hasil;
  }

  /** Every waiting pusher by itself. */
  function daftar(): KedatanganPendorong[] {
    const hasil: { urut: number; isi: KedatanganPendorong }[] = [];
    for (const j of jalur) {
      for (let r = j.pertama; r; r = r.berikut) {
        const salinan = { ...r };
        do hasil.push({ urut: r.urut, isi: berikutnya(j, salinan) });
        while (majukan(j.kind, salinan));
      }
    }
    return hasil.sort((a, b) => a.urut - b.urut).map(({ isi }) => isi);
  }

  /** How long a gift that joins now waits, s: by the schedule, by the delay at the front, or by the pushers before it. */
  function tunggakan(kind: string, tim: Golongan, jam: number) {
    const j = cari(kind, tim);
    return j?.pertama ? Math.max(j.jadwal - jam, jam - j.pertama.mulai, j.banyak * jedaMuncul(kind)) : 0;
  }

  return {
    tambah,
    tunggakan,
    cariSuka,
    banyakSuka,
    ambil,
    daftar,
    ada: (kind: string, tim: Golongan) => cari(kind, tim)?.pertama !== undefined,
    kosongkan() {
      jalur.length = 0;
    },
  };
}
