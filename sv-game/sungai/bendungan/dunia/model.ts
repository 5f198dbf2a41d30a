import { Box3, Group, type MeshStandardMaterial, type Object3D, Vector3 } from 'three';
import { buatInstans3d, type ItemInstans } from '../../../runtime/tiga-d/instans';
import { muatModel } from '../../aset/pemuat';
import { berkasSlotAset } from '../../aset/pustaka';
import { daftarMesh } from '../../bersama/dunia/alat';

/** Null when the file does not come: the game then plays without that piece. */
export const muatBerkas = (jalur: string): Promise<Object3D | null> =>
  muatModel(jalur).then(
    ({ scene }) => scene,
    () => null,
  );

export const muatSlot = (slot: string) => muatBerkas(berkasSlotAset('bendungan', slot));

export const ukuranBenda = (benda: Object3D): Vector3 => new Box3().setFromObject(benda).getSize(new Vector3());

/** A model turned, scaled to a height or to its larger side, centred, and stood on the ground. */
export function paskan(model: Object3D, ukuran: number, menurut: 'tinggi' | 'sisi', putar = 0): Group {
  model.rotation.y = putar;
  const { x, y, z } = ukuranBenda(model);
  model.scale.multiplyScalar(ukuran / (menurut === 'tinggi' ? y : Math.max(x, z)));
  const { min, max } = new Box3().setFromObject(model);
  model.position.sub(new Vector3((min.x + max.x) / 2, min.y, (min.z + max.z) / 2));
  for (const mesh of daftarMesh<MeshStandardMaterial>(model)) {
    mesh.castShadow = mesh.receiveShadow = true;
    mesh.material.metalness = Math.min(0.4, mesh.material.metalness);
  }
  return new Group().add(model);
}

/** Many copies of a model, in one draw for each of its meshes. */
export function sebar(induk: Object3D, model: Object3D, daftar: readonly ItemInstans[], bayangan: boolean): void {
  if (daftar.length === 0) return;
  model.updateMatrixWorld(true);
  for (const { geometry, material, matrixWorld } of daftarMesh(model)) {
    induk.add(buatInstans3d(geometry.clone().applyMatrix4(matrixWorld), material, daftar, { bayangan, warna: true }));
  }
}
