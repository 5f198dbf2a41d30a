import { Vector3 } from 'three';

// Each writes into `hasil`: the frame path passes a vector of its own.

/** The point at t of a rope from a to b that sags by `kendur` in its middle. */
export function titikLengkung(a: Vector3, b: Vector3, kendur: number, t: number, hasil = new Vector3()): Vector3 {
  hasil.lerpVectors(a, b, t);
  hasil.y -= 4 * kendur * t * (1 - t);
  return hasil;
}

export function titikBezier2(a: Vector3, b: Vector3, c: Vector3, t: number, hasil = new Vector3()): Vector3 {
  const u = 1 - t;
  return hasil
    .copy(a)
    .multiplyScalar(u * u)
    .addScaledVector(b, 2 * u * t)
    .addScaledVector(c, t * t);
}

/** The curve's direction over the ground; not of length 1. */
export function arahBezier2(a: Vector3, b: Vector3, c: Vector3, t: number, hasil = new Vector3()): Vector3 {
  const u = 1 - t;
  return hasil.set(2 * u * (b.x - a.x) + 2 * t * (c.x - b.x), 0, 2 * u * (b.z - a.z) + 2 * t * (c.z - b.z));
}

/** The yaw that turns a model's front (-z) towards a direction. */
export const sudutHadap = (x: number, z: number): number => (x * x + z * z < 1e-8 ? 0 : Math.atan2(-x, -z));
