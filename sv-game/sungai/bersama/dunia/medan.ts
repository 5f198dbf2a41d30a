import {
  BufferGeometry,
  Color,
  Float32BufferAttribute,
  type Group,
  MathUtils,
  Mesh,
  MeshStandardMaterial,
  type Object3D,
  Vector3,
} from 'three';
import type { Acak } from '../../../shared/acak';
import { berkasSlotAset } from '../../aset/pustaka';
import { LEBAR_SUNGAI_PACU } from '../../pacu/tetapan';
import { indeksKisi, muatPeta, NORMAL_RATA, sekali } from './alat';

const { smoothstep } = MathUtils;

/** Where the world begins, behind the start line. */
export const AWAL_DUNIA = 160;
export const PITA = 100;
export const SISI = [-1, 1];
/** Metres ahead of the focus up to which each kind of scenery shows. */
export const JARAK_TAMPAK_PACU = { detail: 170, penonton: 260, pohon: 430 };

/** What the parts of one world are built on. */
export interface Lahan {
  akar: Group;
  panjang: number;
  /** The z of the world's far end. */
  ujung: number;
  partikel: number;
  acak: Acak;
  antara(a: number, b: number): number;
  /** Adds a piece that shows only while its band is near the focus. */
  pasang(benda: Object3D, pita: number, jarak: number, belakang?: number): void;
}

export function perPita<T extends { z: number }>(daftar: readonly T[], lebar = PITA): Map<number, T[]> {
  const peta = new Map<number, T[]>();
  for (const isi of daftar) {
    const pita = Math.floor(-isi.z / lebar);
    if (!peta.has(pita)) peta.set(pita, []);
    peta.get(pita)!.push(isi);
  }
  return peta;
}

export function tinggiTepiSungai(x: number, z: number): number {
  const e = Math.abs(x) - LEBAR_SUNGAI_PACU;
  const gelombang = e > 6 ? 0.5 * Math.sin(0.11 * x + 0.05 * z) + 0.7 * Math.sin(0.023 * z - 0.07 * x) : 0;
  return -1.2 + 3.6 * smoothstep(e, -1.5, 7) + gelombang;
}

const KOLOM = 71;
const RUMPUT = [0.55, 0.72, 0.36];
const TANAH = [0.42, 0.34, 0.24];

// The low sun leaves level ground little light: without this factor the banks are a dull brown.
const TERANG_TEPI = new Color(1.35, 2.4, 0.9);

const petaTepi = sekali(() => {
  const peta = (nama: string, polos: string) =>
    muatPeta(berkasSlotAset('pacu', 'tanah-tepi', nama), polos, [0.25, 0.25], nama === 'warna');
  return { map: peta('warna', '#b5c48a'), normalMap: peta('normal', NORMAL_RATA), roughnessMap: peta('kasar', '#fff') };
});

/** Both banks between two z. Normals come from the height function, so that the bands meet without a seam. */
function geometriTepi(dari: number, ke: number): BufferGeometry {
  const baris = Math.max(1, Math.round((dari - ke) / 5)) + 1;
  const [letak, normal, uv, warna, indeks]: number[][] = [[], [], [], [], []];
  const n = new Vector3();
  for (const sisi of SISI) {
    indeks.push(...indeksKisi(baris, KOLOM, sisi < 0, letak.length / 3));
    for (let j = 0; j < baris; j++) {
      const z = dari + ((ke - dari) * j) / (baris - 1);
      for (let k = 0; k < KOLOM; k++) {
        const x = sisi * (13 + 117 * (k / (KOLOM - 1)) ** 1.6);
        const y = tinggiTepiSungai(x, z);
        n.set(
          tinggiTepiSungai(x - 0.5, z) - tinggiTepiSungai(x + 0.5, z),
          1,
          y - tinggiTepiSungai(x, z + 1),
        ).normalize();
        const terang = 0.9 + 0.2 * Math.sin(0.3 * x + 0.17 * z) * Math.sin(0.05 * z);
        const [r, g, b] = Math.abs(x) <= LEBAR_SUNGAI_PACU + 2.5 ? RUMPUT : TANAH;
        letak.push(x, y, z);
        normal.push(n.x, n.y, n.z);
        uv.push(x, z);
        warna.push(r * terang, g * terang, b * terang);
      }
    }
  }
  return new BufferGeometry()
    .setIndex(indeks)
    .setAttribute('position', new Float32BufferAttribute(letak, 3))
    .setAttribute('normal', new Float32BufferAttribute(normal, 3))
    .setAttribute('uv', new Float32BufferAttribute(uv, 2))
    .setAttribute('color', new Float32BufferAttribute(warna, 3));
}

export function bangunTepi({ ujung, pasang }: Lahan): void {
  const bahan = new MeshStandardMaterial({ ...petaTepi(), color: TERANG_TEPI, vertexColors: true, roughness: 1 });
  for (let pita = Math.floor(-AWAL_DUNIA / PITA); -pita * PITA > ujung; pita++) {
    const tepi = new Mesh(geometriTepi(Math.min(AWAL_DUNIA, -pita * PITA), Math.max(ujung, -(pita + 1) * PITA)), bahan);
    tepi.receiveShadow = true;
    // Several shots look back up the river: the ground must reach the fog both ways.
    pasang(tepi, pita, 500, 550);
  }
}
