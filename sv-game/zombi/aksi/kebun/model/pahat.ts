import {
  type BufferGeometry,
  Color,
  CylinderGeometry,
  type Material,
  type Mesh,
  type Object3D,
  Quaternion,
  Vector3,
} from 'three';
import { jepitSatu } from '../../../../runtime/kanvas/easing';
import { cacheGeometri, gabungKeping, kepingWarna, pasangMesh } from '../../../kit';

// The modeller's tools. They run when a model is built, never in a frame.

/** A shape that is built on first use and kept. */
export const bentuk = (nama: string, buat: () => BufferGeometry) => () => cacheGeometri(`kebun:${nama}`, buat);

/** The same, merged from coloured pieces. */
export const model = (nama: string, buat: () => BufferGeometry[]) => bentuk(nama, () => gabungKeping(buat()));

export const campurWarna = (dari: string, ke: string, bagian: number): Color =>
  new Color(dari).lerp(new Color(ke), jepitSatu(bagian));

/** A piece whose colour follows from each point's place. */
export function kepingGradasi(geometri: BufferGeometry, warna: (titik: Vector3) => Color): BufferGeometry {
  const keping = kepingWarna(geometri, '#ffffff');
  const { position, color } = keping.attributes;
  const titik = new Vector3();
  for (let i = 0; i < position.count; i++) warna(titik.fromBufferAttribute(position, i)).toArray(color.array, 3 * i);
  return keping;
}

/** Moves every point, and works the normals out anew. */
export function lenturkan(geometri: BufferGeometry, geser: (titik: Vector3, i: number) => void): BufferGeometry {
  const { position } = geometri.attributes;
  const titik = new Vector3();
  for (let i = 0; i < position.count; i++) {
    geser(titik.fromBufferAttribute(position, i), i);
    titik.toArray(position.array, 3 * i);
  }
  geometri.computeVertexNormals();
  return geometri;
}

/** Turns what stands along y to point in a direction of length 1. */
export const arahkan = (geometri: BufferGeometry, arah: Vector3): BufferGeometry =>
  geometri.applyQuaternion(new Quaternion().setFromUnitVectors(new Vector3(0, 1, 0), arah));

/** An open stick from its foot to its tip. */
export function batang(
  kaki: Vector3,
  ujung: Vector3,
  jariKaki: number,
  jariUjung = jariKaki,
  sisi = 5,
): BufferGeometry {
  const panjang = kaki.distanceTo(ujung);
  const tabung = new CylinderGeometry(jariUjung, jariKaki, panjang, sisi, 1, true).translate(0, panjang / 2, 0);
  return arahkan(tabung, ujung.clone().sub(kaki).normalize()).translate(kaki.x, kaki.y, kaki.z);
}

const SUDUT_EMAS = 2.39996;

/** Direction i of n that cover a ball evenly. */
export const arahSpiral = (i: number, n: number): Vector3 =>
  new Vector3().setFromSphericalCoords(1, Math.acos(1 - (2 * i + 1) / n), i * SUDUT_EMAS);

/** Adds a mesh that casts a shadow. */
export function pasangProp(induk: Object3D, geometri: BufferGeometry, bahan: Material, y = 0): Mesh {
  const mesh = pasangMesh(induk, geometri, bahan, 0, y);
  mesh.castShadow = true;
  return mesh;
}

/** Draws only the first part of a tube, in whole triangles. */
export function gambarSebagian(geometri: BufferGeometry, bagian: number) {
  const { count } = geometri.index ?? geometri.attributes.position;
  geometri.setDrawRange(0, 3 * Math.floor((count / 3) * jepitSatu(bagian)));
}
