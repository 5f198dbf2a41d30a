import {
  type BufferGeometry,
  type Material,
  Matrix4,
  Mesh,
  MeshBasicMaterial,
  MeshStandardMaterial,
  NormalBlending,
  type Object3D,
} from 'three';
import { buatAtlas } from './padat-atlas';
import { buatKeadaanPadat, MAKS_GERAK, MAKS_NYALA } from './padat-bahan';
import { type BahanPadat, gabungkan, type Potongan } from './padat-geometri';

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
  benda.type === 'Mesh' &&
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
  const keadaan = buatKeadaanPadat(gerak, nyala, atlas.tekstur);
  for (const [potongan, bening] of [
    [isi, false],
    [stiker, true],
  ] as const) {
    if (potongan.length) akar.add(keadaan.buatMesh(gabungkan(potongan, atlas), bening));
  }
  return akar;
}
