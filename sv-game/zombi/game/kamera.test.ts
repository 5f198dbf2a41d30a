/*
 * Checks that the camera keeps the zombie in the picture once a ride ends, whether the ride looked
 * at him from behind or from the front.
 */
import { PerspectiveCamera, Vector3 } from 'three';
import { expect, it } from 'vitest';
import type { DuniaZombi } from '../dunia';
import { buatIntiZombi } from '../inti';
import { buatRigKameraZombi } from './kamera';

it.each([
  ['from behind', 9],
  ['in the face', -10],
])('a ride that ended looking at the zombie %s never loses him on the way back', (_, jarak) => {
  const { S } = buatIntiZombi();
  S.pos = 300;
  const camera = new PerspectiveCamera(50, 9 / 20);
  const rig = buatRigKameraZombi(camera, S, {} as DuniaZombi, 0);
  rig.ikuti(0, 0, null, 0);
  rig.mulaiAksi(() => ({ pos: [1.5, 4, jarak - S.pos], lihat: [0, 2.2, -S.pos] }), 1);
  const tepi = Array.from({ length: 50 }, (_, i) => {
    rig.ikuti(0.03, 0.03, null, 0);
    camera.updateMatrixWorld();
    const { x, y, z } = new Vector3(0, 1.4, -S.pos).project(camera);
    // Frames 0 to 29 belong to the ride and aren't judged. The ride of 1 s lasts through frame 32,
    // so the way back is covered in full.
    return i < 30 || (z < 1 && Math.max(Math.abs(x), Math.abs(y)) < 1);
  });
  expect(tepi).not.toContain(false);
});
