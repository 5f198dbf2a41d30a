import { PerspectiveCamera, Vector3 } from 'three';
import { expect, test } from 'vitest';
import { buatBocorBendungan } from '../inti/bocor';
import { buatKameraBendungan } from './kamera';

test.each([
  [9 / 20, 0.1],
  [9 / 16, 0],
  [16 / 9, 0.04],
])('at aspect %f with %f of each edge covered, every leak is in the free part', (aspek, tertutup) => {
  const camera = new PerspectiveCamera(50, aspek);
  const kamera = buatKameraBendungan(camera);
  kamera.ukur(tertutup);
  kamera.arahkan(0, 0);
  const bocor = buatBocorBendungan();
  for (let i = 0; i < 16; i++) {
    bocor.buka();
    const [{ x, y, z }] = bocor.tambal('semua');
    expect(Math.abs(new Vector3(x, y, z).project(camera).x)).toBeLessThan(0.97 - 2 * tertutup);
  }
});
