/*
 * Keeps the list of open leaks in the wall: it picks where the next one opens, closes them by age
 * or one by one, and finds the one that a sack would hit. Opening and restoring both go through
 * one function that adds the depth and a free slot, and closing goes through one that takes the
 * leak off the shared list. The list is changed in place, so its holders keep seeing the current
 * leaks.
 */
import { mukaBendungan } from '../tetapan';

/** Where leaks open, in the order in which they are tried. */
const TITIK_BOCOR_BENDUNGAN = [
  [-7.5, 5.8],
  [1.2, 4.2],
  [8.5, 7.2],
  [-3.6, 7.4],
  [5, 2.9],
  [-10.5, 3.6],
  [11, 4.8],
  [-1.4, 2.6],
  [3.8, 6.4],
  [-6, 2.4],
  [7.4, 5.4],
  [-11.6, 6.6],
  [0, 6.9],
  [-4.4, 4.4],
  [10, 2.4],
  [-8.8, 7.6],
] as const;

export const SLOT_BOCOR = 8;
const JANGKAU_BIDIK_DEREK = 1.3;

export interface PotretBocor {
  giliran: number;
  seq: number;
  aktif: { id: number; x: number; y: number; umur: number }[];
}

export type BocorAktif = PotretBocor['aktif'][number] & { z: number; slot: number; tertutup: boolean };

/** The open leaks of the wall, the oldest first. */
export function buatBocorBendungan() {
  const aktif: BocorAktif[] = [];
  let giliran = 0;
  let seq = 0;

  function pasang(isi: PotretBocor['aktif'][number]) {
    let slot = 0;
    // Takes the lowest free slot: if 0, 1 and 2 are taken and 1 closes, the next leak gets 1. With
    // at most eight leaks the slot stays within 0 to 7.
    while (aktif.some((b) => b.slot === slot)) slot++;
    aktif.push({ ...isi, z: mukaBendungan(isi.y) + 0.05, slot, tertutup: false });
  }

  function bukaSatu(): boolean {
    const { length } = TITIK_BOCOR_BENDUNGAN;
    for (let i = 0; i < length && aktif.length < SLOT_BOCOR; i++) {
      const [x, y] = TITIK_BOCOR_BENDUNGAN[(giliran + i) % length];
      if (aktif.some((b) => Math.abs(b.x - x) < 2.2 && Math.abs(b.y - y) < 1.6)) continue;
      // The next search starts behind the spot just used: from 14 with i at 2, spot 0 opens and
      // the turn goes to 1. A search that fails leaves the turn alone.
      giliran = (giliran + i + 1) % length;
      pasang({ id: ++seq, x, y, umur: 0 });
      return true;
    }
    return false;
  }

  /** Answers how many found a place. */
  function buka(n = 1): number {
    let terbuka = 0;
    while (terbuka < n && bukaSatu()) terbuka++;
    return terbuka;
  }

  function tutup(bocor: BocorAktif): boolean {
    const i = aktif.indexOf(bocor);
    if (i < 0) return false;
    aktif.splice(i, 1);
    bocor.tertutup = true;
    return true;
  }

  // Works on a copy, since tutup takes leaks out of the list while the filter walks it.
  const tambal = (n: number | 'semua') => aktif.slice(0, n === 'semua' ? SLOT_BOCOR : n).filter(tutup);

  /** The highest leak within reach, which a falling sack meets first. */
  function bidik(x: number, jangkau = JANGKAU_BIDIK_DEREK): BocorAktif | null {
    let terbaik: BocorAktif | null = null;
    for (const b of aktif) if (Math.abs(b.x - x) <= jangkau && (!terbaik || b.y > terbaik.y)) terbaik = b;
    return terbaik;
  }

  // Leaves seq as it is, so ids go on rising and a new leak never takes the id of an older one.
  function reset() {
    tambal('semua');
    giliran = 0;
  }

  return {
    aktif,
    buka,
    tutup,
    tambal,
    bidik,
    reset,
    update(dt: number) {
      for (const b of aktif) b.umur += dt;
    },
    potret: (): PotretBocor => ({ giliran, seq, aktif: aktif.map(({ id, x, y, umur }) => ({ id, x, y, umur })) }),
    pulihkan(potret: PotretBocor) {
      reset();
      for (const isi of potret.aktif.slice(0, SLOT_BOCOR)) pasang(isi);
      giliran = potret.giliran % TITIK_BOCOR_BENDUNGAN.length;
      seq = Math.max(seq, potret.seq);
    },
  };
}

export type BocorBendungan = ReturnType<typeof buatBocorBendungan>;
