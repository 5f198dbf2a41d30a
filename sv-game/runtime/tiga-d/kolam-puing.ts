/*
 * Simulates a fixed number of debris boxes and draws them as one instanced mesh. `emit` starts a
 * box in the next slot of a ring, and `update` moves every living box over the ground that the
 * caller describes and writes its matrix. The scratch objects for rotation, scale and matrix are
 * shared by all boxes, so each box has to be finished before the next one is begun.
 */
import {
  BoxGeometry,
  Color,
  type ColorRepresentation,
  DynamicDrawUsage,
  Euler,
  InstancedMesh,
  Matrix4,
  MeshStandardMaterial,
  Quaternion,
  type Scene,
  Vector3,
} from 'three';

/** Height of the ground at a distance along the track. */
export type TinggiTanah = (x: number) => number;

export interface KolamPuing {
  readonly kapasitas: number;
  readonly mesh: InstancedMesh;
  emit(
    x: number,
    y: number,
    z: number,
    vx: number,
    vy: number,
    vz: number,
    ukuran: number,
    warna: ColorRepresentation,
    umur?: number,
  ): void;
  update(dt: number, tanah: TinggiTanah): void;
}

const GRAVITASI = 18;
/** There is ground only this close to the line of the track. */
const LEBAR_TANAH = 6;

interface Keping {
  umur: number;
  posisi: Vector3;
  laju: Vector3;
  arah: Quaternion;
  /**
   * Turning speed about each axis, in radians per second.
   */
  putar: Vector3;
  ukuran: number;
}

/** Tumbling boxes that fall, bounce on the ground and shrink away. */
export function buatKolamPuing(scene: Scene, kapasitas: number): KolamPuing {
  const mesh = new InstancedMesh(new BoxGeometry(), new MeshStandardMaterial({ roughness: 0.85 }), kapasitas);
  mesh.castShadow = true;
  mesh.frustumCulled = false;
  mesh.instanceMatrix.setUsage(DynamicDrawUsage);
  mesh.visible = false;
  // Scale 0 hides every box that has not been emitted yet; later the same matrix serves as scratch
  // space in `update`.
  const matriks = new Matrix4().makeScale(0, 0, 0);
  const warnaPuing = new Color(0.5, 0.4, 0.3);
  const keping = Array.from({ length: kapasitas }, (_, i): Keping => {
    mesh.setMatrixAt(i, matriks);
    // The first call also creates `instanceColor`, which `emit` relies on being there.
    mesh.setColorAt(i, warnaPuing);
    return {
      umur: 0,
      posisi: new Vector3(),
      laju: new Vector3(),
      arah: new Quaternion(),
      putar: new Vector3(),
      ukuran: 0.2,
    };
  });
  scene.add(mesh);

  const sudut = new Euler();
  const putaran = new Quaternion();
  const skala = new Vector3();
  const acakPutar = () => Math.random() * 18 - 9;
  let slot = 0;

  function gerakkan(k: Keping, dt: number, tanah: TinggiTanah) {
    k.umur -= dt;
    k.laju.y -= GRAVITASI * dt;
    k.posisi.addScaledVector(k.laju, dt);
    // The lowest height for the box's centre: on ground at 2, a box of size 0.4 rests at 2.2. Its
    // tilt is left out of account.
    const lantai = tanah(k.posisi.x) + k.ukuran / 2;
    // Farther out than `LEBAR_TANAH` there is nothing to land on, and the box falls on until its
    // time is up.
    if (k.posisi.y < lantai && Math.abs(k.posisi.z) < LEBAR_TANAH) {
      k.posisi.y = lantai;
      // Taking the absolute value turns the fall upwards whatever its sign: a speed of -10 becomes
      // 3.2. Each contact also costs 40% of the sideways speed and of the spin.
      k.laju.set(k.laju.x * 0.6, Math.abs(k.laju.y) * 0.32, k.laju.z * 0.6);
      k.putar.multiplyScalar(0.6);
    }
    // Multiplying from the right turns the box about its own axes, not those of the world.
    k.arah.multiply(putaran.setFromEuler(sudut.set(k.putar.x * dt, k.putar.y * dt, k.putar.z * dt)));
    // Shrinks during the last half second: a box of 0.4 with 0.25 s left is drawn at 0.2. The
    // final step has to write 0, because `update` skips the box from then on and its last matrix
    // stays. The result is left in `skala` for the caller to use at once.
    skala.setScalar(k.umur <= 0 ? 0 : k.ukuran * Math.min(1, 2 * k.umur));
  }

  return {
    kapasitas,
    mesh,
    emit(x, y, z, vx, vy, vz, ukuran, warna, umur = 3) {
      // When all slots are in use, this takes over the box that was emitted longest ago, in
      // mid-flight if need be.
      const k = keping[slot];
      k.umur = umur;
      k.posisi.set(x, y, z);
      k.laju.set(vx, vy, vz);
      k.putar.set(acakPutar(), acakPutar(), acakPutar());
      k.arah.identity();
      k.ukuran = ukuran;
      mesh.setColorAt(slot, warnaPuing.set(warna));
      mesh.instanceColor!.needsUpdate = true;
      slot = (slot + 1) % kapasitas;
    },
    update(dt, tanah) {
      let hidup = 0;
      for (let i = 0; i < kapasitas; i++) {
        const k = keping[i];
        if (k.umur <= 0) continue;
        hidup++;
        gerakkan(k, dt, tanah);
        mesh.setMatrixAt(i, matriks.compose(k.posisi, k.arah, skala));
      }
      mesh.visible = hidup > 0;
      if (hidup > 0) mesh.instanceMatrix.needsUpdate = true;
    },
  };
}
