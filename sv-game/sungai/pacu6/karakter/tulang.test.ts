/*
 * Sets up an arm with bones of 0.4 and 0.3 and checks where ikDuaTulang brings the hand and elbow,
 * for a target within reach and one beyond it.
 */
import { Bone, Group, Vector3 } from 'three';
import { expect, it } from 'vitest';
import { ikDuaTulang } from './tulang';

it.each([
  ['reaches a near target', [0.2, 0.1, 0.3], [0.2, 0.1, 0.3], 1e-6],
  ['stretches towards a far one', [0, 0, 5], [0, 0, 0.7], 0.02],
])('an arm %s, its elbow towards the pole', (_, sasaran, harapan, meleset) => {
  const [bahu, siku, tangan] = [0, 0.4, 0.3].map((x) => new Bone().translateX(x));
  // The turned parent makes local and world axes differ.
  new Group().rotateY(1).add(bahu.add(siku.add(tangan)));
  ikDuaTulang(bahu, siku, tangan, new Vector3(...sasaran), new Vector3(0, -1, 0));
  expect(tangan.getWorldPosition(new Vector3()).distanceTo(new Vector3(...harapan))).toBeLessThan(meleset);
  expect(siku.getWorldPosition(new Vector3()).y).toBeLessThan(0);
});
