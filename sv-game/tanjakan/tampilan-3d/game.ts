import { buatIntiTanjakan } from '../inti';
import type { IntiTanjakan, OpsiInti } from '../tipe';
import { buatKaitTanjakan3d } from './kait';
import type { Panggung3d, Ruang3d } from './ruang';

export interface Tanjakan3d extends IntiTanjakan {
  G: Ruang3d;
}

/** The tanjakan core with the 3D view on it. */
export function buatGameTanjakan3d(opsi: OpsiInti & Panggung3d): Tanjakan3d {
  const { scene, camera, rig, fx, rend } = opsi;
  const inti = buatIntiTanjakan(opsi, (konteks) => buatKaitTanjakan3d(konteks, { scene, camera, rig, fx, rend }));
  // The hooks have completed the shared record.
  return inti as Tanjakan3d;
}
