import type { PerspectiveCamera } from 'three';
import type { KotakBidang } from '../tipe';
import { keLayar } from './ruang';

export type KotakLayar = ReturnType<typeof buatKotakLayar>;

/** The boxes of a frame around what the name tags must leave free; the records are reused. */
export function buatKotakLayar(camera: PerspectiveCamera) {
  const cadangan: KotakBidang[] = [];
  const daftar: KotakBidang[] = [];
  return {
    daftar: daftar as readonly KotakBidang[],
    kosongkan() {
      daftar.length = 0;
    },
    /** Around a part of the road's world, in metres. */
    tambah(kiri: number, bawah: number, kanan: number, atas: number, z = 1) {
      const indeks = daftar.length;
      cadangan[indeks] ??= { x: 0, y: 0, w: 0, h: 0 };
      const kotak = cadangan[indeks];
      ({ x: kotak.x, y: kotak.y } = keLayar(camera, kiri, atas, z));
      const { x, y } = keLayar(camera, kanan, bawah, z);
      kotak.w = x - kotak.x;
      kotak.h = y - kotak.y;
      daftar.push(kotak);
    },
  };
}
