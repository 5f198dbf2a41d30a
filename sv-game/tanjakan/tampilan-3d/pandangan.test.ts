import { PerspectiveCamera, Sphere, Vector3 } from 'three';
import { expect, it } from 'vitest';
import { buatPandangan } from './pandangan';

// The picture shows the road from x = -12 to 12; shadows fall to the right and to the back.
it.for([
  ['in the picture', [0, 1, 0], true],
  ['across its right edge', [13, 1, 0], true],
  ['left of it, with its shadow inside', [-17, 8, 0], true],
  ['above it, with its shadow inside', [-15, 35, 25], true],
  ['right of it', [17, 8, 0], false],
  ['far to the left', [-60, 1, 0], false],
] as const)('tells whether a thing shows that is %s', ([, [x, y, z], tampak]) => {
  const kamera = new PerspectiveCamera(30, 9 / 16, 0.5, 4000);
  kamera.position.set(0, 0, 80);
  kamera.updateMatrixWorld();
  const pandangan = buatPandangan();
  pandangan.atur(kamera);
  expect(pandangan.kena(new Sphere(new Vector3(x, y, z), 2))).toBe(tampak);
});
