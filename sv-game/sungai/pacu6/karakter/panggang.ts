// Plays a character's clips once and keeps every vertex of every frame in two textures.
import {
  BufferGeometry,
  DataTexture,
  Float32BufferAttribute,
  FloatType,
  Matrix3,
  Matrix4,
  type Mesh,
  RGBAFormat,
  SkinnedMesh,
  Vector3,
} from 'three';
import { daftarMesh } from '../../bersama/dunia/alat';
import { NAMA_DAYUNG } from './dayung';
import { type Karakter, NAMA_IKAT } from './karakter';
import { indeksDari } from './set';

/** The body's own codes are 0 to 2. */
const KODE_PERAN: Readonly<Record<string, number>> = { tanjak: 3, bilah: 5, emas: 7, samping: 8 };
const KODE_INDUK: Readonly<Record<string, number>> = { [NAMA_IKAT]: 3, [NAMA_DAYUNG]: 4 };
const KODE_LAIN = 6;

/**
 * Joins the meshes into one geometry in list order, with a code and a painted colour for each
 * vertex. Positions differ per frame and are left to the textures.
 */
function gabungkan(daftar: Mesh[]): BufferGeometry {
  const [indeks, bagian, warna]: number[][] = [[], [], []];
  for (const { geometry, userData, parent } of daftar) {
    const { position, pakaian, color } = geometry.attributes;
    const kode = KODE_PERAN[userData.peran] ?? KODE_INDUK[parent!.name] ?? KODE_LAIN;
    // Indices count from the mesh's own first vertex, so they shift by the vertices already
    // gathered: after a mesh of 100, index 0 becomes 100.
    const awal = bagian.length;
    for (const i of indeksDari(geometry)) indeks.push(awal + i);
    for (let i = 0; i < position.count; i++) {
      bagian.push(pakaian ? pakaian.getX(i) : kode);
      // A face keeps its painted eyes and mouth; the fourth value says so.
      if (kode === KODE_LAIN && color) warna.push(color.getX(i), color.getY(i), color.getZ(i), 1);
      else warna.push(0, 0, 0, 0);
    }
  }
  return new BufferGeometry()
    .setIndex(indeks)
    .setAttribute('bagian', new Float32BufferAttribute(bagian, 1))
    .setAttribute('lukisan', new Float32BufferAttribute(warna, 4));
}

/** Vertex i of frame f of clip c lies in column i mod `lebar`, row (c × bingkai + f) × baris + floor(i / lebar). */
export function panggangVat(
  { obj, mixer, main }: Karakter,
  klip: readonly string[],
  { bingkai = 24, lebar = 1024 } = {},
) {
  // gabungkan and tulis walk this same list in the same order, which is what ties a vertex index
  // to its texel.
  const daftar = daftarMesh(obj);
  const geo = gabungkan(daftar);
  const titik = geo.attributes.bagian.count;
  // 2500 vertices at width 1024 take 3 rows a frame, so 4 clips of 24 frames make textures 288
  // rows high.
  const baris = Math.ceil(titik / lebar);
  const tinggi = baris * bingkai * klip.length;
  const [letak, arah] = [new Float32Array(4 * lebar * tinggi), new Float32Array(4 * lebar * tinggi)];
  const [M, N, p, n, q] = [new Matrix4(), new Matrix3(), new Vector3(), new Vector3(), new Vector3()];

  function tulis(texel: number) {
    obj.updateMatrixWorld(true);
    let j = 4 * texel;
    for (const mesh of daftar) {
      const { position, normal, normalHalus, pakaian } = mesh.geometry.attributes;
      // Takes a vertex from the mesh into the space of `obj`, so the character's own place and
      // scale are not baked in.
      N.getNormalMatrix(M.copy(obj.matrixWorld).invert().multiply(mesh.matrixWorld));
      for (let i = 0; i < position.count; i++, j += 4) {
        p.fromBufferAttribute(position, i);
        // Shirt and trousers, codes 1 and 2, take the smoothed normals. A mesh without codes
        // compares as false and keeps its own.
        n.fromBufferAttribute(pakaian?.getX(i) > 0.5 ? normalHalus : normal, i);
        if (mesh instanceof SkinnedMesh) {
          // Bones move points, not directions, so a second point 0.02 out along the normal is
          // skinned too and the difference gives the new normal. It goes first because skinning
          // `p` overwrites it.
          mesh.applyBoneTransform(i, q.copy(p).addScaledVector(n, 0.02));
          n.subVectors(q, mesh.applyBoneTransform(i, p));
        }
        p.applyMatrix4(M).toArray(letak, j);
        letak[j + 3] = 1;
        n.applyNormalMatrix(N).toArray(arah, j);
      }
    }
  }

  for (const [c, nama] of klip.entries()) {
    mixer.stopAllAction();
    const aksi = main(nama, { fade: 0 });
    if (!aksi) throw new Error(`no clip ${nama} to bake`);
    for (let f = 0; f < bingkai; f++) {
      // Stops one step short of the end, so a loop doesn't show its first pose twice: 24 frames of
      // a 1.2 s clip run from 0 to 1.15 s. The zero update then applies the pose without moving
      // time on.
      aksi.time = (f / bingkai) * aksi.getClip().duration;
      mixer.update(0);
      tulis((c * bingkai + f) * baris * lebar);
    }
  }
  mixer.stopAllAction();

  // The shader reads neither; without normals it would shade flat.
  const terakhir = 4 * (tinggi - baris) * lebar;
  const xyz = (data: Float32Array) =>
    new Float32BufferAttribute(
      data.subarray(terakhir, terakhir + 4 * titik).filter((_, i) => i % 4 < 3),
      3,
    );
  geo.setAttribute('position', xyz(letak)).setAttribute('normal', xyz(arah)).computeBoundingSphere();
  // The sphere fits a single pose, the last one baked, so the margin leaves room for the others.
  geo.boundingSphere!.radius += 2;
  const tekstur = (data: Float32Array) =>
    Object.assign(new DataTexture(data, lebar, tinggi, RGBAFormat, FloatType), { needsUpdate: true });
  return { geo, tPos: tekstur(letak), tNor: tekstur(arah), lebar, baris, bingkai, klip, titik };
}

export type DataVat = ReturnType<typeof panggangVat>;
