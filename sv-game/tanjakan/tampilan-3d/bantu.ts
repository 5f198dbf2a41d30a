import {
  BoxGeometry,
  type BufferGeometry,
  type ColorRepresentation,
  CylinderGeometry,
  ExtrudeGeometry,
  type ExtrudeGeometryOptions,
  InstancedMesh,
  type Material,
  Mesh,
  MeshPhysicalMaterial,
  type MeshPhysicalMaterialParameters,
  MeshStandardMaterial,
  type Object3D,
  Shape,
  ShapeGeometry,
  Texture,
} from 'three';
import { RoundedBoxGeometry } from 'three/addons/geometries/RoundedBoxGeometry.js';
import { bahanStandar, buatTeksturKanvas } from '../../runtime/tiga-d/kit';

export { hidup, padatkan, salinPadat } from '../../runtime/tiga-d/padat';

export type Titik2 = readonly [x: number, y: number];
export type Sumbu = 'x' | 'y' | 'z';

// Materials

/** Car paint under a clear coat. */
export const bahanCat = (warna: ColorRepresentation, setelan: MeshPhysicalMaterialParameters = {}) =>
  new MeshPhysicalMaterial({
    color: warna,
    metalness: 0.3,
    roughness: 0.35,
    clearcoat: 1,
    clearcoatRoughness: 0.15,
    ...setelan,
  });
export const bahanKaca = () =>
  new MeshPhysicalMaterial({ color: 0x1a2a3a, metalness: 0.6, roughness: 0.08, clearcoat: 1 });
export const bahanKrom = (roughness = 0.22) => bahanStandar(0xd8dde4, { metalness: 1, roughness });
export const bahanKaret = () => bahanStandar(0x1c1c1f, { roughness: 0.95 });
/** A lamp: its colour is also the light it gives. */
export const bahanNyala = (warna: ColorRepresentation, kuat = 2.2) =>
  new MeshStandardMaterial({ color: warna, emissive: warna, emissiveIntensity: kuat, roughness: 1, metalness: 0 });

// Pieces

/** Adds a part at its place, turned by `putar` about z, and hands it back. */
export function taruh<T extends Object3D>(induk: Object3D, benda: T, x = 0, y = 0, z = 0, putar = 0): T {
  benda.position.set(x, y, z);
  benda.rotation.z = putar;
  induk.add(benda);
  return benda;
}

export const kotak = (bahan: Material, x: number, y: number, z: number) => new Mesh(new BoxGeometry(x, y, z), bahan);

/** A box of the same size whose edges catch the light. */
export const kotakTumpul = (bahan: Material, x: number, y: number, z: number, jari = 0.06) =>
  new Mesh(new RoundedBoxGeometry(x, y, z, 1, jari), bahan);

/** Lays a geometry that stands upright along another axis: its top then points to -x, or to +z. */
export function rebahkan<T extends BufferGeometry>(geometri: T, sumbu: Sumbu): T {
  if (sumbu === 'x') geometri.rotateZ(Math.PI / 2);
  if (sumbu === 'z') geometri.rotateX(Math.PI / 2);
  return geometri;
}

/** A cylinder or cone; `atas` is the radius of its top, which lies towards -x when it lies along x. */
export const silinder = (
  bahan: Material,
  atas: number,
  bawah: number,
  panjang: number,
  sisi: number,
  sumbu: Sumbu = 'y',
  terbuka = false,
) => new Mesh(rebahkan(new CylinderGeometry(atas, bawah, panjang, sisi, 1, terbuka), sumbu), bahan);

/** Makes a flat piece for each flank of a vehicle, `z` metres out; the far one is turned so that it faces outwards. */
export function keduaSisi(induk: Object3D, buat: () => Object3D, x: number, y: number, z: number): void {
  taruh(induk, buat(), x, y, z);
  taruh(induk, buat(), x, y, -z).rotation.y = Math.PI;
}

export const bentuk = (titik: readonly Titik2[]): Shape => {
  const hasil = new Shape();
  for (const [i, [x, y]] of titik.entries()) i ? hasil.lineTo(x, y) : hasil.moveTo(x, y);
  return hasil;
};

/** Panes of this outline on both flanks, the far one mirrored. */
export function kacaSisi(induk: Object3D, titik: readonly Titik2[], z: number, bahan: Material): void {
  const geometri = new ShapeGeometry(bentuk(titik));
  taruh(induk, new Mesh(geometri, bahan), 0, 0, z);
  taruh(induk, new Mesh(geometri, bahan), 0, 0, -z).scale.z = -1;
}

/**
 * Side view of a vehicle: the profile from left to right, down to the base line, and back along it over the wheel
 * arches, which come in order of falling x.
 */
export function bentukSisi(
  profil: readonly Titik2[],
  alas: number,
  lengkung: readonly (readonly [x: number, jari: number])[],
): Shape {
  const hasil = bentuk(profil);
  hasil.lineTo(profil.at(-1)![0], alas);
  for (const [x, jari] of lengkung) {
    hasil.lineTo(x + jari, alas);
    hasil.absarc(x, alas, jari, 0, Math.PI, false);
  }
  hasil.lineTo(profil[0][0], alas);
  hasil.closePath();
  return hasil;
}

/** A dark well behind a wheel: the arches run through the whole shell, and the scenery would show in them. */
export function pasangCeruk(induk: Object3D, x: number, alas: number, jari: number, dalam: number, bahan: Material) {
  const ceruk = new CylinderGeometry(jari, jari, dalam, 16, 1, false, Math.PI / 2, Math.PI);
  taruh(induk, new Mesh(rebahkan(ceruk, 'z'), bahan), x, alas);
}

export const bahanCeruk = () => bahanStandar(0x101114, { roughness: 1 });

/** Gives an outline thickness, centred on z. */
export function tebalkan(bentuk: Shape, tebal: number, opsi: ExtrudeGeometryOptions = {}): ExtrudeGeometry {
  return new ExtrudeGeometry(bentuk, { depth: tebal, ...opsi }).translate(0, 0, -tebal / 2);
}

// Lettering

export interface OpsiTulisan {
  ukuran: number;
  warna: string;
  garis?: string;
  /** Width of the outline, 0.16 of the size unless given. */
  tebal?: number;
  /** Wider text is squeezed, not cut. */
  maks?: number;
  huruf?: string;
  berat?: 'bold' | 'normal';
}

export const HURUF_PAPAN = '"Lilita One", Arial';

/** Writes a word centred on (x, y), with a rounded outline below it when one is asked for. */
export function tulis(ctx: CanvasRenderingContext2D, teks: string, x: number, y: number, opsi: OpsiTulisan): void {
  ctx.font = `${opsi.berat ?? 'bold'} ${opsi.ukuran}px ${opsi.huruf ?? HURUF_PAPAN}`;
  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
  if (opsi.garis) {
    ctx.lineJoin = 'round';
    ctx.lineWidth = opsi.tebal ?? 0.16 * opsi.ukuran;
    ctx.strokeStyle = opsi.garis;
    ctx.strokeText(teks, x, y, opsi.maks);
  }
  ctx.fillStyle = opsi.warna;
  ctx.fillText(teks, x, y, opsi.maks);
}

export interface OpsiTulisanSisi {
  lebar: number;
  tinggi: number;
  warna: string;
  garis?: string;
  latar?: string;
  /** Size of the letters as a part of the height. */
  ukuran?: number;
}

/** A word on clear ground, in the proportions of the plane that will carry it. */
export function teksturTulisan(teks: string, opsi: OpsiTulisanSisi) {
  const tinggi = Math.round((512 * opsi.tinggi) / opsi.lebar);
  return buatTeksturKanvas(512, tinggi, (ctx) => {
    if (opsi.latar) {
      ctx.fillStyle = opsi.latar;
      ctx.fillRect(0, 0, 512, tinggi);
    }
    const ukuran = Math.round((opsi.ukuran ?? 0.72) * tinggi);
    const { warna, garis } = opsi;
    tulis(ctx, teks, 256, 0.54 * tinggi, { ukuran, warna, garis, tebal: 0.12 * tinggi, maks: 0.94 * 512 });
  });
}

// End of life

/** Takes an object out of its parent and frees every geometry, material and texture below it; reflections are shared. */
export function lepaskan(akar: Object3D): void {
  akar.removeFromParent();
  akar.traverse((benda) => {
    const { geometry, material, customDepthMaterial } = benda as Partial<Mesh>;
    geometry?.dispose();
    // The shadow materials of instanced meshes serve all worlds.
    if (benda instanceof InstancedMesh) benda.dispose();
    else customDepthMaterial?.dispose();
    for (const bahan of [material ?? []].flat()) {
      for (const [nama, nilai] of Object.entries(bahan)) {
        if (nilai instanceof Texture && nama !== 'envMap') nilai.dispose();
      }
      bahan.dispose();
    }
  });
}
