import type { Group, Mesh, Vector3 } from 'three';
import { pasangBayangan } from '../../../runtime/tiga-d/kit';
import { padatkan, salinPadat } from '../bantu';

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

type PasangKait = (model: Group) => KaitModel;

const KAIT = new WeakMap<Group, PasangKait>();

/** Finishes a model; `kait` finds the moving parts by their names, in this model and in each copy of it. */
export function jadikanModel(grup: Group, kait: PasangKait): ModelPendorong {
  KAIT.set(grup, kait);
  return Object.assign(padatkan(pasangBayangan(grup)), kait(grup));
}

/** Makes a builder that builds its model once, keeps it as it came, and hands out copies of it. */
export function cetak(buat: () => ModelPendorong): () => ModelPendorong {
  let asal: ModelPendorong | undefined;
  return () => {
    asal ??= buat();
    const salinan = salinPadat<Group>(asal);
    return Object.assign(salinan, KAIT.get(asal)!(salinan));
  };
}
