import {
  type Camera,
  InstancedMesh,
  MeshDepthMaterial,
  type MeshStandardMaterial,
  type Object3D,
  type Scene,
  SkinnedMesh,
} from 'three';
import type { Render3d } from '../../runtime/tiga-d/penggambar';
import { daftarMesh } from './dunia/alat';

const bahanBayangan: Record<string, MeshDepthMaterial> = {};

/**
 * Gives each sort of mesh a shadow material of its own. The one that all would share looks its shader up anew at every
 * change of sort, and a new order of actors would compile one in the middle of a round.
 */
function pisahkanBahanBayangan(akar: Object3D) {
  for (const mesh of daftarMesh<MeshStandardMaterial>(akar)) {
    const jenis = [
      mesh instanceof InstancedMesh && 1 + Number(!!mesh.instanceColor),
      mesh instanceof SkinnedMesh,
      !!mesh.material.map,
      mesh.material.side,
    ].join();
    bahanBayangan[jenis] ??= new MeshDepthMaterial();
    mesh.customDepthMaterial = bahanBayangan[jenis];
  }
}

/**
 * Draws all waiting actors once, so that the first gift finds shaders, shadow shaders, shapes and pictures on the
 * graphics card. A real frame must follow before the browser shows the canvas.
 */
export function panaskan(rend: Render3d, scene: Scene, camera: Camera, pemain: Object3D): void {
  pisahkanBahanBayangan(scene);
  const semula: [Object3D, Pick<Object3D, 'visible' | 'frustumCulled'>][] = [];
  pemain.traverse((benda) => {
    semula.push([benda, { visible: benda.visible, frustumCulled: benda.frustumCulled }]);
    Object.assign(benda, { visible: true, frustumCulled: false });
  });
  rend.renderer.compile(scene, camera);
  rend.render(0);
  for (const [benda, keadaan] of semula) Object.assign(benda, keadaan);
}
