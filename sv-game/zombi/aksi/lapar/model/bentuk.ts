import {
  BoxGeometry,
  type BufferGeometry,
  CylinderGeometry,
  LatheGeometry,
  Quaternion,
  SphereGeometry,
  TorusGeometry,
  Vector2,
  Vector3,
} from 'three';
import { cacheGeometri, gabungKeping, kepingWarna, WARNA_PROPERTI_ZOMBI, WARNA_TIM_ZOMBI } from '../../../kit';
import type { Titik3 } from '../../tipe';

// The solids that Tim Lapar's props are made of. Metres; y is up, and a vehicle's front is towards -z.

export const WARNA = {
  ...WARNA_TIM_ZOMBI.lapar,
  krem: WARNA_PROPERTI_ZOMBI.krem,
  jerami: WARNA_PROPERTI_ZOMBI.jerami,
  kayu: WARNA_PROPERTI_ZOMBI.kayu,
  kayuGelap: WARNA_PROPERTI_ZOMBI.kayuGelap,
  putih: '#ffffff',
  hitam: '#3a2f28',
  abu: '#9aa0a8',
  ruas: '#a8903c',
  kuning: '#ffe08a',
  pucat: '#fff0d6',
  kuah: '#9a5a2a',
  merahMuda: '#ff6fa8',
  ungu: '#9b6bff',
} as const;

/** The quarter turn that lays an upright solid down. */
export const REBAH = Math.PI / 2;

type Letak = [
  x?: number,
  y?: number,
  z?: number,
  rx?: number,
  ry?: number,
  rz?: number,
  sx?: number,
  sy?: number,
  sz?: number,
];

/** Gives what builds the model on first use; all scenes share it. */
export const model = (nama: string, keping: () => BufferGeometry[]) => () =>
  cacheGeometri(`lapar:${nama}`, () => gabungKeping(keping()));

export const kotak = (lebar: number, tinggi: number, panjang: number, warna: string, ...letak: Letak) =>
  kepingWarna(new BoxGeometry(lebar, tinggi, panjang), warna, ...letak);

/** Larger solids get more faces. */
const sisiUntuk = (jari: number) => Math.min(32, Math.round(7 + 40 * jari));

export const tabung = (jari: number, tinggi: number, warna: string, ...letak: Letak) =>
  kepingWarna(new CylinderGeometry(jari, jari, tinggi, sisiUntuk(jari)), warna, ...letak);

export const bola = (jari: number, warna: string, ...letak: Letak) =>
  kepingWarna(new SphereGeometry(jari, sisiUntuk(jari), Math.round(0.6 * sisiUntuk(jari))), warna, ...letak);

/** A ring that faces z. */
export const gelang = (jari: number, tebal: number, warna: string, ...letak: Letak) =>
  kepingWarna(new TorusGeometry(jari, tebal, 6, sisiUntuk(jari) + 4), warna, ...letak);

/** The upper half of a ring. */
export const busur = (jari: number, tebal: number, warna: string, ...letak: Letak) =>
  kepingWarna(new TorusGeometry(jari, tebal, 6, sisiUntuk(jari), Math.PI), warna, ...letak);

/** A turned shape through pairs of radius and height. */
export const bubut = (profil: [jari: number, y: number][], sisi: number, warna: string) =>
  kepingWarna(
    new LatheGeometry(
      profil.map(([jari, y]) => new Vector2(jari, y)),
      sisi,
    ),
    warna,
  );

export function batang(dari: Titik3, ke: Titik3, jari: number, warna: string) {
  const arah = new Vector3(...ke).sub(new Vector3(...dari));
  const panjang = arah.length();
  const putar = new Quaternion().setFromUnitVectors(new Vector3(0, 1, 0), arah.normalize());
  return tabung(jari, panjang, warna, 0, panjang / 2)
    .applyQuaternion(putar)
    .translate(...dari);
}

/** A bamboo pole with its rings. */
export const bambu = (x: number, jari: number, tinggi: number, ruas: number[]) => [
  tabung(jari, tinggi, WARNA.jerami, x, tinggi / 2),
  ...ruas.map((y) => tabung(1.22 * jari, 0.6 * jari, WARNA.ruas, x, y)),
];
