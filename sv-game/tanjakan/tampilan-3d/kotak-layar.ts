import type { PerspectiveCamera } from 'three';
import { buatDaftarKotak } from '../daftar-kotak';
import { keLayar } from './ruang';

export type KotakLayar = ReturnType<typeof buatKotakLayar>;

/** The boxes of a frame around what the name tags must leave free, in fractions of the screen. */
export function buatKotakLayar(camera: PerspectiveCamera) {
  const { daftar, kosongkan, tambah } = buatDaftarKotak();
  return {
    daftar,
    kosongkan,
    /** Around a part of the road's world, in metres. */
    tambah(kiri: number, bawah: number, kanan: number, atas: number, z = 1) {
      const { x, y } = keLayar(camera, kiri, atas, z);
      const ujung = keLayar(camera, kanan, bawah, z);
      tambah(x, y, ujung.x - x, ujung.y - y);
    },
  };
}
