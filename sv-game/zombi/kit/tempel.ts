import { Matrix4 } from 'three';
import type { InstansZombi } from './instans';

const milikAnak = new Matrix4();
const milikInduk = new Matrix4();

/** Hangs copy i, just placed as if its wearer stood at the origin, on the wearer's copy j: a hat on its scarecrow. */
export function tempelInstans(anak: InstansZombi, i: number, induk: InstansZombi, j: number) {
  anak.mesh.getMatrixAt(i, milikAnak);
  induk.mesh.getMatrixAt(j, milikInduk);
  anak.mesh.setMatrixAt(i, milikInduk.multiply(milikAnak));
}
