/*
 * Collects rectangles for one frame and tells whether a new one would overlap any of them. A frame
 * empties the list, then adds boxes and asks in turn.
 */
import type { Kotak } from '../shared/tanjakan/zona';

/**
 * Edges that only touch do not overlap: a box ending at x = 10 leaves room for one starting there.
 */
export const menimpa = (k: Kotak | null, x: number, y: number, w: number, h: number): boolean =>
  k !== null && x < k.x + k.w && x + w > k.x && y < k.y + k.h && y + h > k.y;

export type DaftarKotak = ReturnType<typeof buatDaftarKotak>;

/** Boxes that are entered anew in every frame; the records are reused. */
export function buatDaftarKotak() {
  const cadangan: Kotak[] = [];
  const daftar: Kotak[] = [];
  return {
    daftar: daftar as readonly Kotak[],
    kosongkan() {
      // Only the list is emptied. The records stay in cadangan and are overwritten by the next
      // frame, so a box must not be kept beyond its frame.
      daftar.length = 0;
    },
    tambah(x: number, y: number, w: number, h: number) {
      const i = daftar.length;
      cadangan[i] ??= { x, y, w, h };
      const satu = cadangan[i];
      satu.x = x;
      satu.y = y;
      satu.w = w;
      satu.h = h;
      daftar.push(satu);
    },
    menimpa(x: number, y: number, w: number, h: number) {
      for (const satu of daftar) if (menimpa(satu, x, y, w, h)) return true;
      return false;
    },
  };
}
