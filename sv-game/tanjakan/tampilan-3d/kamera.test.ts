/*
 * Checks the camera rig through a real perspective camera, mostly by setting goals on the rig,
 * jumping or stepping it, and reading the camera's place. Each test starts from a fresh 38 m wide
 * landscape rig that has already snapped, so no glide from the default place disturbs the numbers.
 */
import { PerspectiveCamera, Vector3 } from 'three';
import { beforeEach, expect, test } from 'vitest';
import { buatRigKamera, type RigKamera } from './kamera';

let kamera: PerspectiveCamera;
let rig: RigKamera;

function buat(aspek = 16 / 9, width = 38) {
  kamera = new PerspectiveCamera(30, aspek, 0.5, 4000);
  rig = buatRigKamera(kamera);
  rig.width = width;
  rig.snap();
}
beforeEach(() => buat());

const jarak = () => kamera.position.z - rig.target.z;

// Landscape: 19 / (tan 15° × 16/9) gives a distance of 39.9; height is 3.6 of lift plus 2.4 of
// tilt, and far is 30 times the distance.
test.each([
  ['landscape', 16 / 9, 38, 39.9, 6.0, 1197],
  ['portrait', 9 / 16, 24, 79.6, 12.0, 2389],
])('shows the asked width of the world in %s', (_nama, aspek, width, z, y, far) => {
  buat(aspek, width);
  expect(jarak()).toBeCloseTo(z, 1);
  expect(kamera.position.y).toBeCloseTo(y, 1);
  expect(kamera.far).toBeCloseTo(far, 0);
  const tepi = new Vector3(width / 2, 0, 0).setY(rig.aim.y).project(kamera);
  expect(tepi.x).toBeCloseTo(1, 1);
});

test('overlapping punches and close-ups keep the strongest goal until the latest end', () => {
  // Punches keep the larger factor and close-ups the smaller, each with its latest end: 1.25 until
  // 9, 0.84 until 5.
  rig.punch(1.25, 9, 0);
  rig.punch(1.1, 1, 0);
  rig.dekatkan(0.84, 0.9, 0);
  rig.dekatkan(0.88, 5, 0);
  rig.update(0.1, 4.9);
  expect([rig.zoomTo, rig.dekatTo]).toEqual([1.25, 0.84]);
  rig.update(0.1, 5.1);
  expect([rig.zoomTo, rig.dekatTo]).toEqual([1.25, 1]);
  rig.update(0.1, 9.1);
  expect(rig.zoomTo).toBe(1);
});

test('a jump leaves no shake and no glide behind', () => {
  // Energy is capped at 1, and the jump counts as a step of one second, which takes off 1.3.
  rig.shake(5);
  rig.target.set(300, 20, 0);
  rig.snap();
  const { x, y } = kamera.position;
  expect(x).toBe(300);
  rig.update(0.016, 1);
  expect(kamera.position).toMatchObject({ x, y });
});

// The look ahead of 8 shrinks to nothing at a shift of 6: for 3 it is 8 × 0.5 + 3 = 7.
test.each([
  [0, 8],
  [3, 7],
  [-6, -6],
  [9, 9],
])('moving the picture by %d m fades out the look ahead', (geser, x) => {
  rig.lookAhead = 8;
  rig.geserTo = geser;
  rig.snap();
  expect(kamera.position.x).toBeCloseTo(x);
});

test('trails a leaping car by at most a tenth of the picture, whatever the close-up', () => {
  rig.sDekat = 0.75;
  rig.target.set(50, 40, 0);
  // A step this short hardly glides, so the limit on trailing does the work.
  rig.update(0.001, 0);
  const { x, y } = rig.pos;
  rig.snap();
  expect(rig.pos.x - x).toBeCloseTo(0.1 * 38);
  expect(rig.pos.y - y).toBeCloseTo((0.1 * 38 * 9) / 16);
});

test('a place or a goal that is not a number holds the picture and no more', () => {
  // A clone, because the rig changes the camera's position in place.
  const sebelum = kamera.position.clone();
  for (const sumbu of ['x', 'y', 'z'] as const) {
    rig.target[sumbu] = Number.NaN;
    rig.update(0.016, 1);
    expect(kamera.position).toEqual(sebelum);
    rig.target[sumbu] = 0;
  }
  rig.geserTo = rig.muatTo = rig.lookAhead = Number.NaN;
  rig.update(0.016, 1);
  rig.geserTo = rig.lookAhead = 0;
  rig.muatTo = 1;
  // A spoilt smoothed place is replaced by the goal at once, as blending from NaN would stay NaN.
  rig.pos.x = rig.aim.x = Number.NaN;
  rig.target.x = 10;
  rig.update(0.016, 1);
  expect(kamera.position.x).toBe(10);
  expect(rig).toMatchObject({ geser: 0, muat: 1 });
});
