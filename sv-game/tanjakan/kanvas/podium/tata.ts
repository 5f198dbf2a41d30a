/*
 * Supplies the timing curves and the places of all parts of the result. Painters pass the moment's
 * time to `tahap` or to one of the eased forms built on it, and take positions from `tataPodium`,
 * which picks the upright or the wide arrangement by the canvas's shape.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { EASING } from '../gambar/nilai';

export const KREM = '#F7EBD3';

/** From 0 at `mulai` to 1 after `lama` seconds of the moment's time w. */
export const tahap = (w: number, mulai: number, lama: number): number => jepitSatu((w - mulai) / lama);
/**
 * Overshoots 1 shortly before settling, so use it for size and not for opacity.
 */
export const tumbuh = (w: number, mulai: number, lama: number): number => EASING.outBack(tahap(w, mulai, lama));
export const naikAngka = (w: number, mulai: number, lama: number): number => EASING.outCubic(tahap(w, mulai, lama));

const tegak = (W: number, H: number) => ({
  judul: { x: W / 2, y: 0.11 * H, ukuran: 76, w: 0.92 * W },
  sub: { x: W / 2, y: 0.11 * H + 58, ukuran: 24, w: 0.9 * W },
  /** The picture stands on (x, y), and so do the podiums. */
  seni: { x: W / 2, y: 0.49 * H, w: 0.9 * W, h: 0.29 * H },
  rekap: { x: 0.04 * W, y: 0.505 * H, w: 0.92 * W, h: 66 },
  podium: { maju: 0.26 * W, mundur: 0.74 * W, y: 0.86 * H, w: 0.47 * W },
  lain: { y: 0.875 * H, ukuran: 17 },
  bawah: { x: W / 2, y: 0.955 * H, ukuran: 22 },
});
/**
 * Taken from the upright layout, so `datar` must offer the same fields.
 */
export type TataPodium = ReturnType<typeof tegak>;

/** Title and picture on the left, the teams on the right. */
function datar(W: number, H: number): TataPodium {
  // The two columns take 0.47 and 0.51 of the width, which leaves 0.02 free at the right edge.
  const kiri = 0.47 * W;
  const kanan = 0.51 * W;
  return {
    judul: { x: kiri / 2, y: 0.11 * H, ukuran: 70, w: 0.45 * W },
    sub: { x: kiri / 2, y: 0.11 * H + 52, ukuran: 22, w: 0.92 * kiri },
    seni: { x: kiri / 2, y: 0.97 * H, w: 0.94 * kiri, h: 0.72 * H },
    rekap: { x: kiri, y: 0.06 * H, w: kanan, h: 62 },
    podium: { maju: kiri + 0.25 * kanan, mundur: kiri + 0.75 * kanan, y: 0.8 * H, w: 0.48 * kanan },
    lain: { y: 0.82 * H, ukuran: 16 },
    bawah: { x: kiri + kanan / 2, y: 0.955 * H, ukuran: 21 },
  };
}

/**
 * A square canvas counts as upright.
 */
export const tataPodium = hafalkan((W: number, H: number) => (H >= W ? tegak(W, H) : datar(W, H)), 8);
