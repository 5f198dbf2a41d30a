import type { Object3D } from 'three';
import type { Ruang3d } from './ruang';

export interface KolamMesh<T extends Object3D> {
  /** A shown, upright mesh at scale 1: one that nobody uses, or a new one. */
  ambil(): T;
  kembalikan(mesh: T): void;
  /** Lets the graphics card see the first mesh before it is needed; false when there already was one. */
  panaskan(): boolean;
}

/** Too small to be seen, but drawn. */
const SKALA_PANAS = 1e-4;

/** Keeps the meshes of one kind for the page's life; a hidden one is free. */
export function buatKolamMesh<T extends Object3D>(G: Ruang3d, buat: () => T): KolamMesh<T> {
  const semua: T[] = [];

  function tambah() {
    const baru = buat();
    semua.push(baru);
    G.scene.add(baru);
    return baru;
  }

  return {
    ambil() {
      const mesh = semua.find((satu) => !satu.visible) ?? tambah();
      mesh.visible = true;
      mesh.rotation.set(0, 0, 0);
      mesh.scale.setScalar(1);
      return mesh;
    },
    kembalikan(mesh) {
      mesh.visible = false;
    },
    panaskan() {
      if (semua.length > 0) return false;
      // Shapes, pictures and shaders reach the card when a mesh is first drawn, which takes longer than building it.
      const mesh = tambah();
      mesh.scale.setScalar(SKALA_PANAS);
      mesh.position.copy(G.model.root.position);
      G.setelahGambar.push(() => {
        mesh.visible = false;
      });
      return true;
    },
  };
}
