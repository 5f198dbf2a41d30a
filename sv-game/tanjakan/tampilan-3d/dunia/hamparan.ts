import { Box3, BufferAttribute, BufferGeometry, type Color, Frustum, type Material, Matrix4, Mesh } from 'three';

export interface OpsiHamparan {
  fromX: number;
  toX: number;
  langkah: number;
  /** Depth of each column; columns at one z stand upright and face the viewer when the first is the top. */
  z: readonly number[];
  tinggi(x: number, kolom: number): number;
  /** Colour of a point; the answer is copied at once. */
  warna?(x: number, kolom: number): Color;
  /** Width of the picture, which stands upright from the last column to the first. */
  lebarGambar?: number;
}

/** Cross-sections that are drawn or left out together. */
const IRISAN_RUAS = 64;

/**
 * A strip along the whole track: cross-sections at even steps of x, each with a point at every z. It is one mesh, but
 * draws only the part that the camera sees, so that a long track costs no more than a short one.
 */
export function buatHamparan<T extends Material>(opsi: OpsiHamparan, bahan: T): Mesh<BufferGeometry, T> {
  const { fromX, toX, langkah, z, tinggi, warna, lebarGambar } = opsi;
  const irisan = Math.ceil((toX - fromX) / langkah) + 1;
  const kolom = z.length;
  const posisi = new Float32Array(3 * irisan * kolom);
  const cat = new Float32Array(warna ? posisi.length : 0);
  const gambar = new Float32Array(lebarGambar ? 2 * irisan * kolom : 0);
  const perIrisan = 6 * (kolom - 1);
  const urutan = new Uint32Array(perIrisan * (irisan - 1));
  // Whether the columns come nearer or go away, the faces point up.
  const menjauh = z[kolom - 1] < z[0];

  for (let i = 0, n = 0; i < irisan; i++) {
    const x = fromX + i * langkah;
    for (let j = 0; j < kolom; j++) {
      const p = i * kolom + j;
      posisi[3 * p] = x;
      posisi[3 * p + 1] = tinggi(x, j);
      posisi[3 * p + 2] = z[j];
      if (warna) warna(x, j).toArray(cat, 3 * p);
      if (lebarGambar) {
        gambar[2 * p] = x / lebarGambar;
        gambar[2 * p + 1] = j / (kolom - 1);
      }
      if (i === irisan - 1 || j === kolom - 1) continue;
      const a = menjauh ? p + kolom : p + 1;
      const b = menjauh ? p + 1 : p + kolom;
      urutan[n] = p;
      urutan[n + 1] = urutan[n + 4] = a;
      urutan[n + 2] = urutan[n + 3] = b;
      urutan[n + 5] = p + kolom + 1;
      n += 6;
    }
  }

  const geometri = new BufferGeometry();
  geometri.setIndex(new BufferAttribute(urutan, 1));
  geometri.setAttribute('position', new BufferAttribute(posisi, 3));
  if (warna) geometri.setAttribute('color', new BufferAttribute(cat, 3));
  if (lebarGambar) geometri.setAttribute('uv', new BufferAttribute(gambar, 2));
  geometri.computeVertexNormals();

  const ruas: Box3[] = [];
  for (let i = 0; i < irisan - 1; i += IRISAN_RUAS) {
    ruas.push(new Box3().setFromArray(posisi.subarray(3 * i * kolom, 3 * (i + IRISAN_RUAS + 1) * kolom)));
  }
  const pandang = new Frustum();
  const matriks = new Matrix4();
  const mesh = new Mesh(geometri, bahan);
  mesh.onBeforeRender = (_renderer, _scene, kamera) => {
    matriks.multiplyMatrices(kamera.projectionMatrix, kamera.matrixWorldInverse).multiply(mesh.matrixWorld);
    pandang.setFromProjectionMatrix(matriks);
    let dari = 0;
    while (dari < ruas.length && !pandang.intersectsBox(ruas[dari])) dari++;
    let sampai = ruas.length;
    while (sampai > dari && !pandang.intersectsBox(ruas[sampai - 1])) sampai--;
    geometri.setDrawRange(dari * IRISAN_RUAS * perIrisan, (sampai - dari) * IRISAN_RUAS * perIrisan);
  };
  return mesh;
}
