/*
 * Moves a swarm of short-lived points that is drawn in one call and, apart from that, paints a
 * glow texture. The pool keeps place, speed and remaining life in flat arrays, one slot per point.
 * `lepas` fills the next slot and shows the points; `step` must then run in each frame to move
 * them, and hides them when no life is left.
 */
import {
  BufferAttribute,
  BufferGeometry,
  CanvasTexture,
  DynamicDrawUsage,
  Points,
  PointsMaterial,
  type PointsMaterialParameters,
  SRGBColorSpace,
} from 'three';

/** A soft round white glow. */
export function buatTeksturKilau(ukuran = 64): CanvasTexture {
  const kanvas = Object.assign(document.createElement('canvas'), { width: ukuran, height: ukuran });
  const ctx = kanvas.getContext('2d')!;
  const r = ukuran / 2;
  const gradien = ctx.createRadialGradient(r, r, 0, r, r, r);
  gradien.addColorStop(0, '#fff');
  gradien.addColorStop(0.35, 'rgba(255,255,255,.55)');
  gradien.addColorStop(1, 'rgba(255,255,255,0)');
  ctx.fillStyle = gradien;
  ctx.fillRect(0, 0, ukuran, ukuran);
  return Object.assign(new CanvasTexture(kanvas), { colorSpace: SRGBColorSpace });
}

export interface OpsiKolamTitik {
  banyak: number;
  bahan: PointsMaterialParameters;
  /** m/s². */
  gravitasi?: number;
  /** A point that falls below this height is gone. */
  lantai?: number;
}

export interface KolamTitik {
  readonly points: Points<BufferGeometry, PointsMaterial>;
  /** Starts a point in place of the oldest one. */
  lepas(x: number, y: number, z: number, vx: number, vy: number, vz: number, umur: number): void;
  step(dt: number): void;
}

/** Far below every camera's reach. */
const PARKIR = -1e4;

/** A fixed ring of falling points in one draw: spray, drops, sparks. While none flies it costs nothing. */
export function buatKolamTitik({ banyak, bahan, gravitasi = 9, lantai = 0 }: OpsiKolamTitik): KolamTitik {
  const letak = new Float32Array(3 * banyak).fill(PARKIR);
  const laju = new Float32Array(3 * banyak);
  const sisa = new Float32Array(banyak);
  const atribut = new BufferAttribute(letak, 3).setUsage(DynamicDrawUsage);
  const points = new Points(
    new BufferGeometry().setAttribute('position', atribut),
    new PointsMaterial({ transparent: true, depthWrite: false, ...bahan }),
  );
  // Culling would go by a bounding sphere that is not reckoned anew as the points move, and could
  // drop them while they are in view.
  points.frustumCulled = false;
  let giliran = 0;

  return {
    points,
    lepas(x, y, z, vx, vy, vz, umur) {
      const j = 3 * giliran;
      letak[j] = x;
      letak[j + 1] = y;
      letak[j + 2] = z;
      laju[j] = vx;
      laju[j + 1] = vy;
      laju[j + 2] = vz;
      sisa[giliran] = umur;
      // After the last slot comes the first again, so a full pool overwrites a point even if it
      // still flies.
      giliran = (giliran + 1) % banyak;
      points.visible = true;
    },
    step(dt) {
      // `visible` doubles as the sign that something flies. It starts out true, and the first step
      // without a living point clears it.
      if (!points.visible) return;
      let terbang = false;
      for (let i = 0, j = 0; i < banyak; i++, j += 3) {
        if (sisa[i] <= 0) continue;
        sisa[i] -= dt;
        // The speed changes before the place does: with gravity 9 and dt 0.1, a rise of 2 becomes
        // 1.1 and lifts the point by 0.11.
        laju[j + 1] -= gravitasi * dt;
        for (let k = j; k < j + 3; k++) letak[k] += laju[k] * dt;
        if (letak[j + 1] < lantai) sisa[i] = 0;
        if (sisa[i] > 0) terbang = true;
        else letak[j + 1] = PARKIR;
      }
      points.visible = terbang;
      // Also needed in the step that hides the points, so that the parked heights reach the
      // graphics card before the next `lepas` shows them.
      atribut.needsUpdate = true;
    },
  };
}
