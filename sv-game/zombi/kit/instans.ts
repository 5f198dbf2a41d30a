/*
 * Draws many copies of one geometry through a single `InstancedMesh`, and builds crowds and ropes
 * on top of that. In a frame the caller first writes the matrices with `taruh` and then calls
 * `selesai`, which sets how many copies are drawn and marks the matrices for upload. Without that
 * last call the new places do not show. A crowd keeps two such meshes in step, and a rope uses one
 * copy for each of its segments.
 */
import {
  type BufferGeometry,
  Color,
  type ColorRepresentation,
  CylinderGeometry,
  DynamicDrawUsage,
  Euler,
  InstancedBufferAttribute,
  InstancedMesh,
  type Material,
  Matrix4,
  type Object3D,
  Quaternion,
  Vector3,
} from 'three';
import { cacheGeometri } from './cache';
import { titikLengkung } from './lengkung';
import { bahanZombiMini, geometriZombiMini } from './model-mini';

/** Many copies of a prop in one draw, placed anew in every frame. */
export interface InstansZombi {
  readonly mesh: InstancedMesh;
  /** Turned by the roll `rz` first, then the pitch `rx`, then the yaw `ry`. */
  taruh(
    i: number,
    x: number,
    y: number,
    z: number,
    rx?: number,
    ry?: number,
    rz?: number,
    sx?: number,
    sy?: number,
    sz?: number,
  ): void;
  /** Linear components. */
  warnai(i: number, r: number, g: number, b: number): void;
  /** Draws the first n copies. */
  selesai(n: number): void;
  /** Takes the mesh out of the scene and frees it; geometry and material stay. */
  buang(): void;
}

/**
 * Scratch objects shared by all instances in this module, so that placing copies allocates
 * nothing. Their values hold only until the next call; `setMatrixAt` copies the numbers out.
 */
const posisi = new Vector3();
const sudut = new Euler(0, 0, 0, 'YXZ');
const putar = new Quaternion();
const skala = new Vector3();
const matriks = new Matrix4();

export function buatInstans(
  induk: Object3D,
  geometri: BufferGeometry,
  bahan: Material,
  kapasitas: number,
  bayangan = false,
  warna: readonly ColorRepresentation[] = ['#ffffff'],
): InstansZombi {
  const mesh = new InstancedMesh(geometri, bahan, kapasitas);
  // Every set has colours from the start: a first tint in mid-game would call for another shader.
  const cat = new InstancedBufferAttribute(new Float32Array(3 * kapasitas), 3).setUsage(DynamicDrawUsage);
  const palet = warna.map((satu) => new Color(satu));
  // The colours repeat along the copies: with three of them, copy 4 gets colour 1. The list must
  // not be empty.
  for (let i = 0; i < kapasitas; i++) palet[i % palet.length].toArray(cat.array, 3 * i);
  mesh.instanceColor = cat;
  mesh.instanceMatrix.setUsage(DynamicDrawUsage);
  // The copies move in every frame, so a bounding sphere computed once would go stale and hide
  // copies that are in view.
  mesh.frustumCulled = false;
  mesh.castShadow = bayangan;
  // Nothing is drawn until the first `selesai`, as the copies have no places yet.
  mesh.count = 0;
  induk.add(mesh);

  return {
    mesh,
    // `sy` and `sz` follow `sx`, so a single factor of 2 scales evenly to 2, 2, 2.
    taruh(i, x, y, z, rx = 0, ry = 0, rz = 0, sx = 1, sy = sx, sz = sx) {
      putar.setFromEuler(sudut.set(rx, ry, rz));
      mesh.setMatrixAt(i, matriks.compose(posisi.set(x, y, z), putar, skala.set(sx, sy, sz)));
    },
    warnai(i, r, g, b) {
      cat.setXYZ(i, r, g, b).needsUpdate = true;
    },
    selesai(n) {
      mesh.count = Math.min(n, kapasitas);
      if (n > 0) mesh.instanceMatrix.needsUpdate = true;
    },
    buang() {
      mesh.removeFromParent();
      mesh.dispose();
    },
  };
}

export interface KerumunMini extends Pick<InstansZombi, 'selesai' | 'buang'> {
  readonly badan: InstansZombi;
  /** Its `warnai` tints a shirt. */
  readonly kemeja: InstansZombi;
  taruh(i: number, x: number, y: number, z: number, yaw?: number, skala?: number, pitch?: number, roll?: number): void;
}

/** A crowd of mini zombies. */
export function buatKerumunMini(induk: Object3D, kapasitas: number): KerumunMini {
  const badan = buatInstans(induk, geometriZombiMini().badan, bahanZombiMini().badan, kapasitas, true);
  const kemeja = buatInstans(induk, geometriZombiMini().kemeja, bahanZombiMini().kemeja, kapasitas, true);
  return {
    badan,
    kemeja,
    taruh(i, x, y, z, yaw = 0, besar = 1, pitch = 0, roll = 0) {
      badan.taruh(i, x, y, z, pitch, yaw, roll, besar);
      // The shirt takes over the finished matrix of the body, so both share one pose without
      // composing it twice. Index i must therefore mean the same zombie in both meshes.
      badan.mesh.getMatrixAt(i, matriks);
      kemeja.mesh.setMatrixAt(i, matriks);
    },
    selesai(n) {
      badan.selesai(n);
      kemeja.selesai(n);
    },
    buang() {
      badan.buang();
      kemeja.buang();
    },
  };
}

export interface TaliZombi extends Pick<InstansZombi, 'mesh' | 'buang'> {
  /** `tebal` is the rope's radius. */
  atur(a: Vector3, b: Vector3, kendur: number, tebal: number): void;
  sembunyi(): void;
}

const ATAS = new Vector3(0, 1, 0);
const langkah = new Vector3();

/** A sagging rope. */
export function buatTali(induk: Object3D, ruas: number, bahan: Material): TaliZombi {
  // An open pipe of radius 1 from y = 0 to y = 1. With its foot at the origin, each copy can be
  // set at a segment's start and stretched to its length. The cached geometry is shared by all
  // ropes.
  const pipa = cacheGeometri('tali', () => new CylinderGeometry(1, 1, 1, 5, 1, true).translate(0, 0.5, 0));
  const { mesh, selesai, buang } = buatInstans(induk, pipa, bahan, ruas);
  return {
    mesh,
    buang,
    atur(a, b, kendur, tebal) {
      for (let i = 0; i < ruas; i++) {
        titikLengkung(a, b, kendur, i / ruas, posisi);
        titikLengkung(a, b, kendur, (i + 1) / ruas, langkah).sub(posisi);
        // Keeps the division below from dividing by zero when both ends of a segment fall
        // together.
        const panjang = Math.max(1e-4, langkah.length());
        putar.setFromUnitVectors(ATAS, langkah.divideScalar(panjang));
        mesh.setMatrixAt(i, matriks.compose(posisi, putar, skala.set(tebal, panjang, tebal)));
      }
      selesai(ruas);
    },
    sembunyi: () => selesai(0),
  };
}
