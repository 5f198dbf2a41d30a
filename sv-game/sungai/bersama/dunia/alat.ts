// What the builders of the river's scenes share.
import {
  type BufferGeometry,
  Group,
  InstancedMesh,
  type Material,
  Mesh,
  type Object3D,
  RepeatWrapping,
  SRGBColorSpace,
  Texture,
} from 'three';
import { mergeGeometries } from 'three/addons/utils/BufferGeometryUtils.js';

export type Tiga = readonly [x: number, y: number, z: number];

/** Makes the thing at its first use, and keeps it for the page's life. */
export function sekali<T>(buat: () => T): () => T {
  let isi: T | undefined;
  return () => (isi ??= buat());
}

export function pasangMesh(
  induk: Object3D,
  geometri: BufferGeometry,
  bahan: Material,
  letak: Tiga = [0, 0, 0],
  putar: Tiga = [0, 0, 0],
): Mesh {
  const mesh = new Mesh(geometri, bahan);
  mesh.position.set(...letak);
  mesh.rotation.set(...putar);
  induk.add(mesh);
  return mesh;
}

export function pasangGrup(induk: Object3D, letak: Tiga = [0, 0, 0]): Group {
  const grup = new Group();
  grup.position.set(...letak);
  induk.add(grup);
  return grup;
}

/** Joins a group's own meshes into one for each material; they cast shadows. Child groups stay as they are. */
export function satukan<T extends Object3D>(grup: T): T {
  const perBahan = new Map<Material, BufferGeometry[]>();
  for (const mesh of grup.children.filter((anak): anak is Mesh<BufferGeometry, Material> => anak instanceof Mesh)) {
    mesh.updateMatrix();
    const daftar = perBahan.get(mesh.material) ?? [];
    perBahan.set(mesh.material, [...daftar, mesh.geometry.clone().applyMatrix4(mesh.matrix)]);
    grup.remove(mesh);
  }
  for (const [bahan, daftar] of perBahan) pasangMesh(grup, mergeGeometries(daftar), bahan).castShadow = true;
  return grup;
}

export function daftarMesh<M extends Material = Material>(akar: Object3D): Mesh<BufferGeometry, M>[] {
  const daftar: Mesh<BufferGeometry, M>[] = [];
  akar.traverse((anak) => anak instanceof Mesh && daftar.push(anak));
  return daftar;
}

/** Frees what the graphics card holds of everything below; a shared piece is sent again when it is next drawn. */
export function bebaskan(akar: Object3D): void {
  for (const mesh of daftarMesh(akar)) {
    if (mesh instanceof InstancedMesh) mesh.dispose();
    mesh.geometry.dispose();
    for (const bahan of [mesh.material].flat()) {
      for (const [nama, isi] of Object.entries(bahan)) if (isi instanceof Texture && nama !== 'envMap') isi.dispose();
      bahan.dispose();
    }
  }
  akar.removeFromParent();
}

/** Resolves to null when the picture does not come. */
export function muatGambar(jalur: string): Promise<HTMLImageElement | null> {
  const gambar = Object.assign(new Image(), { src: jalur });
  return gambar.decode().then(
    () => gambar,
    () => null,
  );
}

/** A repeating map. Until its picture is there, and when it fails, it is one plain colour: an empty map would be black. */
export function muatPeta(jalur: string, polos: string, ulang: readonly [number, number], warna = false): Texture {
  const kanvas = Object.assign(document.createElement('canvas'), { width: 1, height: 1 });
  Object.assign(kanvas.getContext('2d')!, { fillStyle: polos }).fillRect(0, 0, 1, 1);
  const peta = new Texture<HTMLCanvasElement | HTMLImageElement>(kanvas);
  Object.assign(peta, { wrapS: RepeatWrapping, wrapT: RepeatWrapping, anisotropy: 8, needsUpdate: true });
  peta.repeat.set(...ulang);
  if (warna) peta.colorSpace = SRGBColorSpace;
  void muatGambar(jalur).then((gambar) => {
    if (!gambar) return;
    // The card's storage has the old size.
    peta.dispose();
    Object.assign(peta, { image: gambar, needsUpdate: true });
  });
  return peta;
}

export const NORMAL_RATA = '#8080ff';

/** Two triangles for each cell of a grid whose vertices lie row after row. */
export function indeksKisi(baris: number, kolom: number, balik = false, awal = 0): number[] {
  const indeks: number[] = [];
  for (let j = 0; j < baris - 1; j++) {
    for (let k = 0; k < kolom - 1; k++) {
      const a = awal + j * kolom + k;
      const b = a + kolom;
      if (balik) indeks.push(a, b, a + 1, a + 1, b, b + 1);
      else indeks.push(a, a + 1, b, a + 1, b + 1, b);
    }
  }
  return indeks;
}
