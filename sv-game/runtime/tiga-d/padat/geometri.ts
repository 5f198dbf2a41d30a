/*
 * Bakes many meshes into one geometry, whose vertices carry what used to be set on separate
 * materials. `gabungkan` first prepares and counts all pieces, then allocates arrays of the exact
 * size, and lets `tulis` fill them piece by piece at the running offsets `t` and `k`. The numbers
 * of the moving part and of the glow go along, for the shader to look up.
 */
import {
  Box3,
  BufferAttribute,
  BufferGeometry,
  Color,
  DoubleSide,
  Matrix3,
  type Matrix4,
  MeshBasicMaterial,
  MeshPhysicalMaterial,
  type MeshStandardMaterial,
  Sphere,
  Vector3,
} from 'three';
import type { Atlas } from './atlas';

export type BahanPadat = MeshStandardMaterial | MeshBasicMaterial;

export interface Potongan {
  geometri: BufferGeometry;
  bahan: BahanPadat;
  /** Place within its moving part, and within the model at rest. */
  matriks: Matrix4;
  /**
   * Differs from `matriks` only below a moving part, whose own transform `matriks` leaves out
   * because the shader adds it.
   */
  diam: Matrix4;
  /** Numbers of its moving part and of its changing glow; 0 = neither. */
  gerak: number;
  nyala: number;
}

/** What the shader knows of a material; a negative clear coat means unlit. */
function sifat(bahan: BahanPadat, nyala: number) {
  // A changing glow is stored as white, since the shader multiplies it by the live colour from its
  // table.
  const cahaya = new Color();
  if (bahan instanceof MeshBasicMaterial) {
    if (nyala) cahaya.set(1, 1, 1);
    else cahaya.copy(bahan.color);
    // Black, fully rough and fully metallic: no light of the scene shows on it, and only `cahaya`
    // is left.
    return { warna: new Color(0, 0, 0), kasar: 1, logam: 1, pernis: -1, cahaya };
  }
  if (nyala) cahaya.set(1, 1, 1);
  else cahaya.copy(bahan.emissive).multiplyScalar(bahan.emissiveIntensity);
  const pernis = bahan instanceof MeshPhysicalMaterial ? bahan.clearcoat : 0;
  return { warna: bahan.color, kasar: bahan.roughness, logam: bahan.metalness, pernis, cahaya };
}

/** Moving parts swing out of the shape that the model has at rest. */
const KELUWESAN = 1.2;

/** One geometry of many, with the looks of their materials in its vertices. */
export function gabungkan(semua: readonly Potongan[], atlas: Atlas): BufferGeometry {
  const bagian = semua.map((potongan) => {
    let { geometri } = potongan;
    // The merged material shades smoothly, so flat faces need corners of their own: a box of 24
    // vertices and 36 indices becomes 36 vertices. The copy also keeps `computeVertexNormals` from
    // changing a geometry that other meshes may use. Basic materials have no `flatShading`, hence
    // the `in`.
    if ('flatShading' in potongan.bahan && potongan.bahan.flatShading) {
      geometri = geometri.index ? geometri.toNonIndexed() : geometri.clone();
      geometri.computeVertexNormals();
    }
    const titik = geometri.attributes.position.count;
    return { ...potongan, geometri, titik, indeks: geometri.index?.count ?? titik };
  });
  // The merged material draws front faces only, so a two-sided piece is written twice, the second
  // time turned inside out. Both sums must count it the same way as the loop below writes it.
  const kali = ({ bahan }: Potongan) => (bahan.side === DoubleSide ? 2 : 1);
  const titik = bagian.reduce((n, satu) => n + satu.titik * kali(satu), 0);
  const indeks = bagian.reduce((n, satu) => n + satu.indeks * kali(satu), 0);

  const posisi = new Float32Array(3 * titik);
  const arah = new Float32Array(3 * titik);
  const warna = new Float32Array(4 * titik);
  const sifatTitik = new Float32Array(4 * titik);
  const cahaya = new Float32Array(4 * titik);
  const uv = new Float32Array(2 * titik);
  // 16 bits are enough up to 65535 vertices, whose highest index is 65534; one vertex more
  // switches to 32 bits.
  const urutan = titik > 65535 ? new Uint32Array(indeks) : new Uint16Array(indeks);
  const normal = new Matrix3();
  const n = new Vector3();
  let t = 0;
  let k = 0;

  function tulis(satu: (typeof bagian)[number], balik: boolean) {
    const { position, normal: arahAsal, uv: uvAsal } = satu.geometri.attributes;
    const { warna: w, kasar, logam, pernis, cahaya: c } = sifat(satu.bahan, satu.nyala);
    const gambar = atlas.tempat(satu.bahan.map);
    const m = satu.matriks.elements;
    // The normal matrix keeps normals upright on their faces even under uneven scaling, where the
    // plain matrix would tilt them.
    normal.getNormalMatrix(satu.matriks);
    if (balik) normal.multiplyScalar(-1);
    for (let i = 0; i < satu.titik; i++) {
      const x = position.getX(i);
      const y = position.getY(i);
      const z = position.getZ(i);
      const i3 = 3 * (t + i);
      const i4 = 4 * (t + i);
      posisi[i3] = m[0] * x + m[4] * y + m[8] * z + m[12];
      posisi[i3 + 1] = m[1] * x + m[5] * y + m[9] * z + m[13];
      posisi[i3 + 2] = m[2] * x + m[6] * y + m[10] * z + m[14];
      n.fromBufferAttribute(arahAsal, i).applyMatrix3(normal).normalize();
      arah[i3] = n.x;
      arah[i3 + 1] = n.y;
      arah[i3 + 2] = n.z;
      warna[i4] = w.r;
      warna[i4 + 1] = w.g;
      warna[i4 + 2] = w.b;
      warna[i4 + 3] = satu.bahan.opacity;
      sifatTitik[i4] = kasar;
      sifatTitik[i4 + 1] = logam;
      sifatTitik[i4 + 2] = pernis;
      sifatTitik[i4 + 3] = satu.gerak;
      cahaya[i4] = c.r;
      cahaya[i4 + 1] = c.g;
      cahaya[i4 + 2] = c.b;
      cahaya[i4 + 3] = satu.nyala;
      // Without a picture the width is 0, and `&&` then skips `uvAsal`, which such a geometry need
      // not have. Otherwise 0..1 is squeezed into the picture's place: u 0.25, width 0.5 and a
      // source of 0.5 give 0.5. Coordinates beyond 0..1 would reach into a neighbour.
      uv[2 * (t + i)] = gambar.u + (gambar.lebar && gambar.lebar * uvAsal.getX(i));
      uv[2 * (t + i) + 1] = gambar.v + (gambar.tinggi && gambar.tinggi * uvAsal.getY(i));
    }
    // A mirrored part, and the inside of a two-sided one, turn the other way round.
    const tukar = satu.matriks.determinant() < 0 !== balik;
    const { index } = satu.geometri;
    // Swapping the second and third corner of each triangle turns it round: 0, 1, 2 becomes 0, 2,
    // 1.
    for (let i = 0; i < satu.indeks; i++) {
      const dari = tukar ? i + [0, 1, -1][i % 3] : i;
      urutan[k + i] = t + (index ? index.getX(dari) : dari);
    }
    // Moved on only now, because the indices above still need the start of this piece.
    t += satu.titik;
    k += satu.indeks;
  }
  const kotak = new Box3();
  const kotakBagian = new Box3();
  for (const satu of bagian) {
    satu.geometri.computeBoundingBox();
    // Measured with `diam`, because the positions written for a moving part are relative to that
    // part and not to the model.
    kotak.union(kotakBagian.copy(satu.geometri.boundingBox!).applyMatrix4(satu.diam));
    tulis(satu, false);
    if (kali(satu) === 2) tulis(satu, true);
    // Frees GPU buffers only; the arrays stay, so a later piece with the same geometry can still
    // be read.
    satu.geometri.dispose();
  }

  const hasil = new BufferGeometry();
  hasil.setIndex(new BufferAttribute(urutan, 1));
  hasil.setAttribute('position', new BufferAttribute(posisi, 3));
  hasil.setAttribute('normal', new BufferAttribute(arah, 3));
  hasil.setAttribute('color', new BufferAttribute(warna, 4));
  hasil.setAttribute('aSifat', new BufferAttribute(sifatTitik, 4));
  hasil.setAttribute('aCahaya', new BufferAttribute(cahaya, 4));
  hasil.setAttribute('aAtlas', new BufferAttribute(uv, 2));
  // Set by hand, or three would compute bounds from the raw positions and cull by a wrong place.
  // The wider sphere leaves room for motion: radius 5 becomes 6.
  hasil.boundingBox = kotak;
  hasil.boundingSphere = kotak.getBoundingSphere(new Sphere());
  hasil.boundingSphere.radius *= KELUWESAN;
  return hasil;
}
