import type { Vector3 } from 'three';
import type { AktorPendorong } from '../../tipe';
import type { ModelPendorong } from '../benda/pendorong';
import type { BarisPendorong3d } from './tabel';

/** A place in the train of pushers; all of one kind share it. */
export interface SlotBarisan {
  /** Where the model stands, and its pitch. */
  tx: number;
  ty: number;
  tAng: number;
  /** The car has lifted the train off the road. */
  tUdara: boolean;
  /** The end that pushes, and the tail. */
  ujungX: number;
  ujungY: number;
  ekorX: number;
  ekorY: number;
  /** Which place of its train it is, from the car on. */
  idx: number;
  /** Distance from the car along the train, what is left of a gap that closes, and the smoothed slope; none at first. */
  arc?: number;
  kendur: number;
  jang?: number;
}

export const buatSlot = (): SlotBarisan => ({
  tx: 0,
  ty: 0,
  tAng: 0,
  tUdara: false,
  ujungX: 0,
  ujungY: 0,
  ekorX: 0,
  ekorY: 0,
  idx: 0,
  arc: undefined,
  kendur: 0,
  jang: undefined,
});

/** A pusher of the core's queue with what draws it. */
export interface Aktor3d extends AktorPendorong {
  d: BarisPendorong3d;
  slot: SlotBarisan;
  /** Scale. */
  s: number;
  m: ModelPendorong;
  /** Smoothed pitch; none before the first frame. */
  ang?: number;
  /** Wheel angle. */
  putar: number;
  kontakT: number;
  /** Particles that each stream owes. */
  acc: Record<string, number>;
  /** One of a crowd: drawn without particles. */
  ramai: boolean;
  /** Speeds away from the car and up while it leaves. */
  pv: number;
  pvy: number;
}

/** A point of the model in the world; models look towards -x, and those that push forward are turned round. */
export function titikModel({ m, s, ang = 0, hadap }: Aktor3d, titik: Vector3, hasil: Vector3): Vector3 {
  const c = Math.cos(ang);
  const d = Math.sin(ang);
  const x = -hadap * titik.x;
  return hasil.set(
    m.position.x + s * (c * x - d * titik.y),
    m.position.y + s * (d * x + c * titik.y),
    -hadap * s * titik.z,
  );
}
