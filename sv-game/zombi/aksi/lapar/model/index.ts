import type { BufferGeometry, Material, Object3D } from 'three';
import { buatInstans, pasangMesh } from '../../../kit';
import { BAHAN_LAPAR, INSTANS } from './bahan';

export * from './bahan';
export { WARNA } from './bentuk';
export * from './gambar';
export * from './jajanan';
export * from './kendaraan';
export * from './mainan';

/** Adds a model that casts a shadow. */
export function pasangModel(induk: Object3D, geometri: BufferGeometry, bahan: Material = BAHAN_LAPAR.cat()) {
  const mesh = pasangMesh(induk, geometri, bahan);
  mesh.rotation.order = 'YXZ';
  mesh.castShadow = true;
  return mesh;
}

/** Adds up to `kapasitas` copies of a model in its own colours. */
export const pasangSalinan = (
  induk: Object3D,
  geometri: BufferGeometry,
  kapasitas: number,
  bayangan = false,
  warna?: readonly string[],
) => buatInstans(induk, geometri, BAHAN_LAPAR.cat(INSTANS), kapasitas, bayangan, warna);
