import { type BufferGeometry, Color, InstancedMesh, type Material, Object3D } from 'three';

/** One placement: metres, radians, and either one scale or one for each axis. */
export interface ItemInstans {
  x: number;
  y: number;
  z: number;
  rx?: number;
  ry?: number;
  rz?: number;
  s?: number;
  sx?: number;
  sy?: number;
  sz?: number;
  /** Colour, for sets that have one for each item. */
  c?: number;
}

export interface OpsiInstans {
  /** Casts shadows; on unless switched off. */
  bayangan?: boolean;
  /** Every item brings its own colour. */
  warna?: boolean;
}

/** Many copies of one piece in a single draw. */
export function buatInstans3d(
  geometri: BufferGeometry,
  bahan: Material,
  items: readonly ItemInstans[],
  { bayangan = true, warna = false }: OpsiInstans = {},
): InstancedMesh {
  const mesh = new InstancedMesh(geometri, bahan, Math.max(1, items.length));
  mesh.count = items.length;
  const letak = new Object3D();
  const cat = new Color();
  for (const [i, item] of items.entries()) {
    const { s = 1, sx = s, sy = sx, sz = sx } = item;
    letak.position.set(item.x, item.y, item.z);
    letak.rotation.set(item.rx ?? 0, item.ry ?? 0, item.rz ?? 0);
    letak.scale.set(sx, sy, sz);
    letak.updateMatrix();
    mesh.setMatrixAt(i, letak.matrix);
    if (warna) mesh.setColorAt(i, cat.set(item.c ?? 0xffffff));
  }
  mesh.castShadow = bayangan;
  mesh.receiveShadow = true;
  return mesh;
}
