import {
  type BufferGeometry,
  Color,
  type ColorRepresentation,
  type InstancedMesh,
  type Material,
  type Object3D,
  Vector3,
} from 'three';
import { buatInstans } from './instans';
import { acakTengah } from './semburan';

export interface OpsiKolamSerpih {
  scene: Object3D;
  geometri: BufferGeometry;
  bahan: Material;
  cap?: number;
  /** The part of its fall that a piece keeps when it bounces. */
  pantul?: number;
  grav?: number;
  /** Range of the spin, rad/s. */
  putar?: number;
  /** How high the middle of a piece of size 1 lies above the road. */
  jari?: number;
}

export interface KolamSerpih {
  readonly mesh: InstancedMesh;
  /** Launches a piece in the place of the oldest one. A `Color` costs nothing; a text is parsed each time. */
  emit(
    x: number,
    y: number,
    z: number,
    vx: number,
    vy: number,
    vz: number,
    ukuran?: number,
    umur?: number,
    warna?: ColorRepresentation,
  ): void;
  update(dt: number): void;
  /** Pieces alive at the last update. */
  jumlah(): number;
  kosongkan(): void;
  bersih(): void;
}

const GESEK = 0.6;
const cat = new Color();

/** Pieces of one shape that tumble, bounce on the road and shrink away. An empty pool costs no draw. */
export function buatKolamSerpih(opsi: OpsiKolamSerpih): KolamSerpih {
  const { cap = 32, pantul = 0.35, grav = 14, putar = 10, jari = 0.5 } = opsi;
  const instans = buatInstans(opsi.scene, opsi.geometri, opsi.bahan, cap);
  const semua = Array.from({ length: cap }, () => ({
    umur: 0,
    ukuran: 0,
    posisi: new Vector3(),
    laju: new Vector3(),
    sudut: new Vector3(),
    pusing: new Vector3(),
  }));
  let slot = 0;
  let hidup = 0;
  let kosong = true;

  function gerakkan({ posisi, laju, sudut, pusing, ukuran }: (typeof semua)[number], dt: number) {
    laju.y -= grav * dt;
    posisi.addScaledVector(laju, dt);
    if (posisi.y < ukuran * jari) {
      posisi.y = ukuran * jari;
      laju.set(laju.x * GESEK, Math.abs(laju.y) * pantul, laju.z * GESEK);
      pusing.multiplyScalar(GESEK);
    }
    sudut.addScaledVector(pusing, dt);
  }

  return {
    mesh: instans.mesh,
    emit(x, y, z, vx, vy, vz, ukuran = 1, umur = 1.5, warna) {
      const keping = semua[slot];
      keping.umur = umur;
      keping.ukuran = ukuran;
      keping.posisi.set(x, y, z);
      keping.laju.set(vx, vy, vz);
      keping.sudut.random().multiplyScalar(6);
      keping.pusing.set(acakTengah(), acakTengah(), acakTengah()).multiplyScalar(putar);
      if (warna !== undefined) {
        cat.set(warna);
        instans.warnai(slot, cat.r, cat.g, cat.b);
      }
      slot = (slot + 1) % cap;
      kosong = false;
    },
    update(dt) {
      if (kosong) return;
      hidup = 0;
      for (let i = 0; i < cap; i++) {
        const keping = semua[i];
        keping.umur = Math.max(0, keping.umur - dt);
        if (keping.umur > 0) {
          hidup++;
          gerakkan(keping, dt);
        }
        const { posisi, sudut, ukuran, umur } = keping;
        instans.taruh(i, posisi.x, posisi.y, posisi.z, sudut.x, sudut.y, sudut.z, ukuran * Math.min(1, 3 * umur));
      }
      kosong = hidup === 0;
      instans.selesai(kosong ? 0 : cap);
    },
    jumlah: () => hidup,
    kosongkan() {
      for (const keping of semua) keping.umur = 0;
      hidup = 0;
      instans.selesai(0);
    },
    bersih: instans.buang,
  };
}
