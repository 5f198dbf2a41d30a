import {
  type BufferGeometry,
  InstancedMesh,
  type Material,
  Matrix4,
  Mesh,
  MeshBasicMaterial,
  MeshStandardMaterial,
  NormalBlending,
  type Object3D,
  type Texture,
} from 'three';
import { buatAtlas } from './atlas';
import { buatKeadaanPadat, MAKS_GERAK, MAKS_NYALA } from './bahan';
import { type BahanPadat, gabungkan, type Potongan } from './geometri';

interface Catatan {
  gerak: readonly Object3D[];
  nyala: readonly (BahanPadat | null)[];
  atlas: Texture;
  meshes: readonly Mesh[];
}
const CATATAN = new WeakMap<Object3D, Catatan>();

/**
 * Marks a part that moves, or a material whose colour or glow changes, after `padatkan`. Such a part keeps its place in
 * the model: whoever turns it, or sets `emissiveIntensity`, sees the change in the next frame.
 */
export function hidup<T extends Object3D | Material>(bagian: T): T {
  bagian.userData.hidup = true;
  return bagian;
}

const bisaPadat = (benda: Object3D): benda is Mesh<BufferGeometry, BahanPadat> =>
  benda instanceof Mesh &&
  !(benda instanceof InstancedMesh) &&
  benda.visible &&
  (benda.material instanceof MeshStandardMaterial || benda.material instanceof MeshBasicMaterial) &&
  benda.material.blending === NormalBlending &&
  !benda.userData.sendiri;

/**
 * Draws a model that was built of many meshes in one call, and its transparent pictures in a second one. Colour,
 * roughness, metal, clear coat and glow of every material travel with the vertices; all pictures share one canvas. What
 * cannot be merged stays as it is: additive flames, instanced and hidden meshes, and those with `userData.sendiri`.
 */
export function padatkan<T extends Object3D>(akar: T): T {
  const gerak: Object3D[] = [akar];
  const nyala: (BahanPadat | null)[] = [null];
  const isi: Potongan[] = [];
  const stiker: Potongan[] = [];

  function nomorNyala(bahan: BahanPadat) {
    if (!bahan.userData.hidup) return 0;
    const nomor = nyala.indexOf(bahan);
    return nomor < 0 ? nyala.push(bahan) - 1 : nomor;
  }

  function telusuri(induk: Object3D, nomorInduk: number, dari: Matrix4, diamInduk: Matrix4) {
    for (const anak of [...induk.children]) {
      anak.updateMatrix();
      const bergerak = anak.userData.hidup === true;
      const nomor = bergerak ? gerak.push(anak) - 1 : nomorInduk;
      const matriks = bergerak ? new Matrix4() : new Matrix4().multiplyMatrices(dari, anak.matrix);
      const diam = new Matrix4().multiplyMatrices(diamInduk, anak.matrix);
      telusuri(anak, nomor, matriks, diam);
      if (!bisaPadat(anak)) continue;
      const bahan = anak.material;
      const potongan = { geometri: anak.geometry, bahan, matriks, diam, gerak: nomor, nyala: nomorNyala(bahan) };
      (bahan.transparent ? stiker : isi).push(potongan);
      // A moving mesh stays as the handle that its owner turns; it draws nothing itself.
      if (bergerak || anak.children.length > 0) anak.layers.disableAll();
      else induk.remove(anak);
    }
  }
  telusuri(akar, 0, new Matrix4(), new Matrix4());
  if (gerak.length > MAKS_GERAK || nyala.length > MAKS_NYALA) throw new Error('padatkan: too many moving parts');

  const atlas = buatAtlas([...isi, ...stiker].map(({ bahan }) => bahan.map));
  const pakai = buatKeadaanPadat(gerak, nyala, atlas.tekstur);
  const meshes = [isi, stiker].flatMap((potongan) => {
    if (!potongan.length) return [];
    const mesh = new Mesh(gabungkan(potongan, atlas));
    pakai(mesh, potongan === stiker);
    akar.add(mesh);
    return mesh;
  });
  CATATAN.set(akar, { gerak, nyala, atlas: atlas.tekstur, meshes });
  return akar;
}

/**
 * A second model like one that `padatkan` has merged: shapes, pictures and changing lights are shared, the moving parts
 * are its own. It costs a hundredth of building one.
 */
export function salinPadat<T extends Object3D>(asal: T): T {
  const { gerak, nyala, atlas, meshes } = CATATAN.get(asal)!;
  const salinan = asal.clone();
  const pasangan = new Map<Object3D, Object3D>();
  (function sandingkan(a: Object3D, b: Object3D) {
    pasangan.set(a, b);
    for (const [i, anak] of a.children.entries()) sandingkan(anak, b.children[i]);
  })(asal, salinan);
  const pakai = buatKeadaanPadat(
    gerak.map((bagian) => pasangan.get(bagian)!),
    nyala,
    atlas,
  );
  for (const mesh of meshes) pakai(pasangan.get(mesh) as Mesh, (mesh.material as Material).transparent);
  return salinan;
}
