import type { Group, Mesh, Vector3 } from 'three';

/** What a pusher's model offers to whoever animates it; points are in the model's own frame. */
export interface KaitModel {
  /** Turns the wheels (and a mixer's drum) to this angle. */
  putar?(sudut: number): void;
  /** Idle motion: bobbing, swaying, or the blinking of the light bar. */
  goyang?(t: number): void;
  /** Running legs. */
  lari?(t: number): void;
  /** Scrolls tracks. */
  trek?(geser: number): void;
  /** Flames; their length is their `scale.y`. */
  api?: Mesh[];
  /** Where fire and smoke leave a rocket or a jet. */
  nozzle?: Vector3;
  /** Exhaust pipe, and whether its smoke is black. */
  knalpot?: Vector3;
  asapHitam?: boolean;
  /** A lit fuse. */
  sumbu?: Vector3;
  /** Where a rear wheel or foot touches the ground. */
  rodaBelakang?: Vector3;
}

/** Built at scale 1, standing on y = 0, centred on z = 0, with the face that pushes towards -x. */
export type ModelPendorong = Group & KaitModel;
