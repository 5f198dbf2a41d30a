import { type BufferGeometry, Group, type Material, Mesh, type Object3D } from 'three';

/** Adds a mesh to a model. */
export function pasangMesh<G extends BufferGeometry, B extends Material>(
  induk: Object3D,
  geometri: G,
  bahan: B,
  x = 0,
  y = 0,
  z = 0,
): Mesh<G, B> {
  const mesh = new Mesh(geometri, bahan);
  mesh.position.set(x, y, z);
  induk.add(mesh);
  return mesh;
}

/** Adds an empty group, for parts that turn about its origin. */
export function pasangPoros(induk: Object3D, x = 0, y = 0, z = 0): Group {
  const poros = new Group();
  poros.position.set(x, y, z);
  induk.add(poros);
  return poros;
}
