/*
 * Checks that the camera from `buatKameraBendungan` keeps the leaks of `buatBocorBendungan` clear
 * of the covered edges, on tall and wide screens.
 */
import { PerspectiveCamera, Vector3 } from 'three';
import { expect, test } from 'vitest';
import { buatBocorBendungan } from '../inti/bocor';
import { buatKameraBendungan } from './kamera';

test.each([
  [9 / 20, 0.1, true],
  [9 / 16, 0, true],
  [16 / 9, 0.04, false],
])('at aspect %f with %f of each edge covered, every leak is in the free part', (aspek, tertutup, mundur) => {
  const camera = new PerspectiveCamera(50, aspek);
  const kamera = buatKameraBendungan(camera);
  expect(kamera.ukur(tertutup) > 1).toBe(mundur);
  kamera.arahkan(0, 0);
  const bocor = buatBocorBendungan();
  for (let i = 0; i < 16; i++) {
    bocor.buka();
    const [{ x, y, z }] = bocor.tambal('semua');
    // Projected x runs from -1 to 1, so each covered edge takes `2 * tertutup` off its half: 0.1
    // leaves a limit of 0.77.
    expect(Math.abs(new Vector3(x, y, z).project(camera).x)).toBeLessThan(0.97 - 2 * tertutup);
  }
});
