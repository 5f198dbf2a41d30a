import {
  BoxGeometry,
  BufferAttribute,
  type BufferGeometry,
  CircleGeometry,
  ConeGeometry,
  CylinderGeometry,
  DodecahedronGeometry,
  IcosahedronGeometry,
  SphereGeometry,
  TorusGeometry,
} from 'three';
import { mergeGeometries } from 'three/addons/utils/BufferGeometryUtils.js';

type Letak = readonly [x: number, y: number, z: number];

/** One geometry of many pieces, so that one draw and one colour cover all of them. */
function satukan(...bagian: BufferGeometry[]): BufferGeometry {
  const hasil = mergeGeometries(bagian);
  for (const satu of bagian) satu.dispose();
  return hasil;
}

/** A cylinder that stands on the ground. */
const batang = (atas: number, bawah: number, tinggi: number, sisi: number) =>
  new CylinderGeometry(atas, bawah, tinggi, sisi).translate(0, tinggi / 2, 0);
const bola = (jari: number, letak: Letak) => new IcosahedronGeometry(jari).translate(...letak);
const semak = (jari: number, letak: Letak) => new DodecahedronGeometry(jari).translate(...letak);
const kerucut = (jari: number, tinggi: number, y: number, sisi = 7) =>
  new ConeGeometry(jari, tinggi, sisi).translate(0, y, 0);

/** Shades a whole piece, from 0 (black) to 1. */
function cat(geometri: BufferGeometry, terang: number): BufferGeometry {
  const warna = new Float32Array(3 * geometri.attributes.position.count).fill(terang);
  return geometri.setAttribute('color', new BufferAttribute(warna, 3));
}

/** What grows and lies beside the road; sizes in metres, standing on the origin. */
export const GEOMETRI = {
  batangBulat: () => batang(0.2, 0.34, 2.6, 6),
  batangTinggi: () => batang(0.16, 0.28, 3.6, 6),
  tajukBulat: () =>
    satukan(
      bola(1.9, [0, 3.7, 0]),
      bola(1.35, [1.2, 4.4, 0.4]),
      bola(1.2, [-1.1, 4.7, -0.3]),
      bola(1.05, [0.15, 5.4, 0.1]),
    ),
  tajukTinggi: () => satukan(bola(1.3, [0, 3.6, 0]), bola(1.1, [0.1, 4.8, 0]), bola(0.85, [-0.05, 5.8, 0])),
  pinus: () => satukan(kerucut(1.9, 3.2, 3.2), kerucut(1.5, 2.8, 4.7), kerucut(1.05, 2.4, 6.1)),
  topiSalju: () => satukan(kerucut(1.4, 1, 4.2), kerucut(1.05, 0.9, 5.6), kerucut(0.7, 0.8, 6.85)),
  semak: () => satukan(semak(0.9, [0, 0.45, 0]), semak(0.65, [0.7, 0.3, 0.2]), semak(0.55, [-0.6, 0.35, -0.1])),
  tangkai: () => batang(0.03, 0.035, 0.5, 4),
  bunga: () => new SphereGeometry(0.17, 6, 5).translate(0, 0.52, 0),
  rumput: () =>
    satukan(kerucut(0.2, 0.85, 0.425, 4), new ConeGeometry(0.16, 0.65, 4).translate(0.22, 0.32, 0.1).rotateZ(-0.35)),
  batuPadang: () => bola(0.9, [0, 0.4, 0]),
  kaktus: () =>
    satukan(
      batang(0.42, 0.48, 3.6, 8),
      new CylinderGeometry(0.28, 0.3, 1.4, 8).translate(0.85, 2.3, 0),
      new CylinderGeometry(0.24, 0.26, 1.1, 8).translate(-0.8, 1.7, 0),
    ),
  semakGurun: () => new IcosahedronGeometry(0.8, 1),
  rumputKering: () => kerucut(0.2, 0.8, 0.4, 4),
  batuGurun: () => semak(0.9, [0, 0.3, 0]),
  bongkah: () => semak(1.4, [0, 0.2, 0]),
  batuBulan: () => semak(0.8, [0, 0.1, 0]),
  /** A ring that lies on the ground, dark inside; its scale means length, height and width. */
  kawah: () =>
    satukan(
      cat(new TorusGeometry(1.4, 0.22, 5, 14).rotateX(-Math.PI / 2).scale(1, 3, 1), 1),
      cat(new CircleGeometry(1.4, 14).rotateX(-Math.PI / 2).translate(0, 0.1, 0), 0.35),
    ),
  tiangPagar: () => new BoxGeometry(0.18, 1.25, 0.18).translate(0, 0.62, 0),
  bilahPagar: () => new BoxGeometry(1, 0.1, 0.08),
} as const;
