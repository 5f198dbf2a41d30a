/*
 * Builds the parts from which car bodies are put together: an extruded side outline with wheel
 * arches, pieces for the flanks, lamps, boxes and bars. Stickers and lettering first become
 * textures and then take the same path as plain paint, through `pasangBidangSisi`, which trims
 * them at the arches. The shell and that trimming read the same arch constants, so a changed wheel
 * position or radius moves both.
 */
import {
  CylinderGeometry,
  Group,
  type Material,
  Mesh,
  MeshPhysicalMaterial,
  type Object3D,
  PlaneGeometry,
  Quaternion,
  Vector3,
} from 'three';
import { bahanStandar, buatTeksturKanvas, type Lukis } from '../../../runtime/tiga-d/kit';
import {
  bahanCeruk,
  bahanKaca,
  bentuk,
  kacaSisi,
  keduaSisi,
  kotak,
  type OpsiTulisanSisi,
  pasangCeruk,
  type Titik2,
  taruh,
  tebalkan,
  teksturTulisan,
} from '../bantu';

/** Materials that all bodies share with the running gear. */
export interface TrimMobil {
  hitam: Material;
  krom: Material;
}

export type Titik3 = readonly [x: number, y: number, z: number];

/** Side decals and panes lie just outside the shell. */
const Z_SISI = 0.876;
/**
 * Height of the shell's lower edge and of the arch centres, so an arch is a half circle standing
 * on that edge.
 */
const ALAS = -0.22;
const X_RODA = 1.35;
const JARI_LENGKUNG = 0.74;

export const bahanCat = (warna: number, setelan = {}) =>
  new MeshPhysicalMaterial({
    color: warna,
    metalness: 0.3,
    roughness: 0.32,
    clearcoat: 1,
    clearcoatRoughness: 0.12,
    ...setelan,
  });

/**
 * The outline drops from the front of the profile to the lower edge at `depan`, then returns
 * rearwards. `depan` must lie ahead of the front arch, which starts at 1.35 + 0.74 = 2.09.
 */
function cangkang(grup: Group, profil: readonly Titik2[], material: Material, depan: number, belakang: Titik2[]) {
  const garis = bentuk([...profil, [depan, ALAS]]);
  // The front arch comes first because the path is heading rearwards. Running from 0 to pi, an arc
  // enters at its front foot and leaves at its rear one; straight lines join the feet.
  for (const x of [X_RODA, -X_RODA]) garis.absarc(x, ALAS, JARI_LENGKUNG, 0, Math.PI, false);
  for (const titik of belakang) garis.lineTo(...titik);
  garis.closePath();
  const bulat = { bevelThickness: 0.07, bevelSize: 0.06, bevelSegments: 3, curveSegments: 20 };
  const bodi = taruh(grup, new Mesh(tebalkan(garis, 1.6, bulat), material));
  bodi.castShadow = bodi.receiveShadow = true;
  const gelap = bahanCeruk();
  for (const x of [X_RODA, -X_RODA]) pasangCeruk(grup, x, ALAS, JARI_LENGKUNG, 1.3, gelap);
}

/** The shell of a body: its side view from the rear over the roof to the front, on two wheel arches. */
export const buatCangkangBodi3d = (grup: Group, profil: readonly Titik2[], material: Material) =>
  cangkang(grup, profil, material, 2.12, []);

/** The same for a long pickup. */
export const buatCangkangPanjang3d = (grup: Group, profil: readonly Titik2[], material: Material) =>
  cangkang(grup, profil, material, 2.72, [[-2.95, ALAS]]);

/** One piece on each flank, facing outwards. */
const pasangKiriKanan = (grup: Group, buat: () => Object3D, x: number, y: number, ekstra = 0) =>
  keduaSisi(grup, buat, x, y, Z_SISI + ekstra);

export const pasangKacaSisi = (grup: Group, titik: readonly Titik2[]) => kacaSisi(grup, titik, Z_SISI, bahanKaca());

/** A flat piece of paint on both flanks; it ends where a wheel arch begins. */
export function pasangBidangSisi(
  grup: Group,
  material: Material,
  [lebar, tinggi]: Titik2,
  x: number,
  y: number,
  ekstra?: number,
): void {
  // Only the lower edge moves, so one segment is enough in height, while 48 across let it follow
  // the curve.
  const geometri = new PlaneGeometry(lebar, tinggi, 48, 1);
  const { position, uv } = geometri.attributes;
  // A vertex below the arch rises to its edge and its v follows, so a picture is cropped there,
  // not squeezed. Above the axle `atap` is -0.22 + 0.74 = 0.52: a piece 0.6 high at y 0.4 has its
  // lower edge lifted from -0.3 to 0.12, where v is 0.7. `Math.max(0, ...)` keeps the root real
  // away from the wheel.
  for (let i = 0; i < position.count; i++) {
    const dariRoda = Math.abs(Math.abs(x + position.getX(i)) - X_RODA);
    const atap = ALAS + Math.sqrt(Math.max(0, JARI_LENGKUNG ** 2 - dariRoda ** 2));
    position.setY(i, Math.min(tinggi / 2, Math.max(position.getY(i), atap - y)));
    uv.setY(i, position.getY(i) / tinggi + 0.5);
  }
  pasangKiriKanan(grup, () => new Mesh(geometri, material), x, y, ekstra);
}

export const pasangLisSisi = (grup: Group, warna: number, x0: number, x1: number, y: number, tinggi: number) =>
  pasangBidangSisi(grup, bahanStandar(warna, { roughness: 0.45 }), [x1 - x0, tinggi], (x0 + x1) / 2, y);

export function pasangKacaDepan(grup: Group, x0: number, y0: number, x1: number, y1: number): void {
  // The pane is as long as the slope between the two points: from (0.5, 0.6) to (0.2, 1) that is
  // 0.5.
  const kaca = kotak(bahanKaca(), Math.hypot(x1 - x0, y1 - y0), 0.05, 1.5);
  taruh(grup, kaca, (x0 + x1) / 2, (y0 + y1) / 2, 0, Math.atan2(y1 - y0, x1 - x0));
}

/** A painted picture on both flanks; its canvas is `piksel` wide. */
export function pasangStikerSisi(
  grup: Group,
  lebar: number,
  tinggi: number,
  x: number,
  y: number,
  lukis: Lukis,
  piksel = 1400,
): void {
  // The canvas takes the proportions of the piece, so shapes keep theirs: 2 by 0.5 gives 1400 by
  // 350.
  const map = buatTeksturKanvas(piksel, Math.round((piksel * tinggi) / lebar), lukis);
  const bahan = bahanStandar(0xffffff, { map, transparent: true, roughness: 0.45 });
  // The extra 0.004 lifts the picture off paint at the plain flank depth, which would flicker
  // through it.
  pasangBidangSisi(grup, bahan, [lebar, tinggi], x, y, 0.004);
}

export interface OpsiTulisan extends Omit<OpsiTulisanSisi, 'warna'> {
  x: number;
  y: number;
  warna?: string;
}

export function pasangTulisanSisi(grup: Group, teks: string, { x, y, warna = '#ffffff', ...opsi }: OpsiTulisan): void {
  const map = teksturTulisan(teks, { ukuran: 0.74, warna, ...opsi });
  const bahan = bahanStandar(0xffffff, { map, transparent: true, roughness: 0.5 });
  pasangBidangSisi(grup, bahan, [opsi.lebar, opsi.tinggi], x, y, 0.004);
}

export const bahanLampuDepan = () => bahanStandar(0xfff6d0, { emissive: 0xfff0b0, emissiveIntensity: 2.2 });
export const bahanLampuBelakang = () => bahanStandar(0xff3030, { emissive: 0xff1010, emissiveIntensity: 1.6 });

/** Boxes at +z and -z. */
export function pasangKembar(grup: Group, material: Material, ukuran: Titik3, x: number, y: number, z: number): void {
  for (const sisi of [z, -z]) taruh(grup, kotak(material, ...ukuran), x, y, sisi);
}

/** A little narrower than the shell, whose sides it would flicker through. */
export const pasangKolong = (grup: Group, hitam: Material) => taruh(grup, kotak(hitam, 1.15, 0.14, 1.72), 0, -0.2);

export function pasangLampuBemper(grup: Group, hitam: Material, depanX: number, belakangX: number, y = 0.2): void {
  pasangKembar(grup, bahanLampuDepan(), [0.06, 0.16, 0.3], depanX, y, 0.55);
  pasangKembar(grup, bahanLampuBelakang(), [0.05, 0.18, 0.24], belakangX, y + 0.12, 0.55);
  // Only the lamps follow `depanX` and `belakangX`; both bars keep fixed places.
  taruh(grup, kotak(hitam, 0.22, 0.22, 1.9), 2.22, -0.08);
  taruh(grup, kotak(hitam, 0.22, 0.22, 1.9), -2.14, -0.02);
  pasangKolong(grup, hitam);
}

/** A box whose two long sides carry a picture. */
export function buatKotakBergambar(material: Material, gambar: Material, [x, y, z]: Titik3): Group {
  const hasil = new Group();
  const isi = taruh(hasil, kotak(material, x, y, z));
  isi.castShadow = true;
  const muka = new PlaneGeometry(x, y);
  keduaSisi(hasil, () => new Mesh(muka, gambar), 0, 0, z / 2 + 0.004);
  return hasil;
}

const ATAS = new Vector3(0, 1, 0);

/** A round bar between two points. */
export function buatBatang3d(grup: Group, a: Titik3, b: Titik3, jari: number, material: Material): Mesh {
  const dari = new Vector3(...a);
  const arah = new Vector3(...b).sub(dari);
  const panjang = arah.length();
  const batang = new Mesh(new CylinderGeometry(jari, jari, panjang, 8), material);
  // The midpoint needs the full vector, so it is taken before `divideScalar` shortens `arah` in
  // place to the unit length that `setFromUnitVectors` expects. The two points must differ, as a
  // zero length has no direction.
  batang.position.copy(dari).addScaledVector(arah, 0.5);
  batang.quaternion.copy(new Quaternion().setFromUnitVectors(ATAS, arah.divideScalar(panjang)));
  batang.castShadow = true;
  grup.add(batang);
  return batang;
}
