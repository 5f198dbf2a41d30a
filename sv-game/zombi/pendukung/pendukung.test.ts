/*
 * Runs the supporters with no renderer, at sixty updates a second, and reads most results from the
 * name pins. `bangun` sets up a scene with the wanted number in each team, `jalan` moves the
 * zombie and updates, and `ketua` looks up the first pin anew on each call, as the list is
 * refilled every frame.
 */
import { Group, PerspectiveCamera, Texture } from 'three';
import { expect, test } from 'vitest';
import type { RintanganRonde } from '../inti';
import { siapkan } from '../inti/bantu-uji';
import { cacheTekstur, deret } from '../kit';
import { buatPendukungZombi } from '.';
import { tujuanFormasi } from './formasi';

// The shirt's picture needs a canvas.
cacheTekstur('kemeja', () => new Texture());

const daftar = (banyak: number) => deret(banyak, (i) => ({ nama: `p${i}` }));

function bangun(lapar: number, kebun: number) {
  const { S } = siapkan();
  const scene = new Group();
  const camera = new PerspectiveCamera();
  // High above the road, because a runner close to the camera shrinks away and would lose his
  // pin's `tampil`.
  camera.position.y = 50;
  const pendukung = buatPendukungZombi({ scene, S, camera, kualitas: 'rendah', fx: null });
  pendukung.setTim({ lapar: daftar(lapar), kebun: daftar(kebun) });
  /** The zombie walks on at that speed. */
  function jalan(detik: number, laju = 0, tiapFrame?: () => void) {
    for (let i = 0; i < Math.round(detik * 60); i++) {
      S.pos += laju / 60;
      pendukung.update(1 / 60, 0);
      tiapFrame?.();
    }
  }
  return { S, scene, camera, pendukung, jalan, ketua: () => pendukung.label()[0] };
}

test('the first three of each team carry pins, the leaders a crown, and clearing leaves nothing', () => {
  const { pendukung, jalan, scene } = bangun(20, 2);
  jalan(1);
  expect(pendukung.label().map(({ tim, nama, mahkota }) => `${tim} ${nama}${mahkota ? '*' : ''}`)).toEqual([
    ...['lapar p0*', 'lapar p1', 'lapar p2'],
    ...['kebun p0*', 'kebun p1'],
  ]);
  // Leaving Kebun out empties that team, so one pin remains.
  pendukung.setTim({ lapar: daftar(1) });
  jalan(0.1);
  expect(pendukung.label()).toHaveLength(1);
  pendukung.bersih();
  expect(scene.children).toEqual([]);
});

test('a gifter who takes the lead walks there from his old place', () => {
  const { pendukung, jalan, ketua } = bangun(6, 0);
  jalan(1);
  pendukung.setTim({ lapar: daftar(6).reverse() });
  jalan(1 / 60);
  expect(ketua()).toMatchObject({ nama: 'p5', tampil: 1 });
  // He held x = -1.15 in rank 5 and wants 0.85. One frame closes a fifteenth of those 2 m, which
  // brings him to about -1.02.
  expect(ketua().pos.x).toBeLessThan(-0.9);
  jalan(2);
  expect([ketua().pos.x, ketua().pos.z]).toEqual([expect.closeTo(0.85), expect.closeTo(-6)]);
});

test('at the edge of the road a rank changes sides, and comes back only when there is room', () => {
  const pelari = { cermin: false };
  // Rank 2 wants to be 1.3 to the side, but the road ends at 2.6. At 1.7 the gap is 0.9 and he
  // stays; at 1.9 it is 0.7, under 0.8, and he changes. Back at 1.7 the 0.9 is still under 1.05;
  // at 1.5 the gap of 1.1 lets him return.
  const sisi = [0, 1.7, 1.9, 1.7, 1.5].map((x) => Math.sign(tujuanFormasi(pelari, 2, x, false) - x));
  expect(sisi).toEqual([1, 1, -1, -1, 1]);
});

test('they hop a bar, steer round a pile, and gather before the kitchen steps', () => {
  const { S, jalan, ketua } = bangun(1, 0);
  const rintangan = (jenis: RintanganRonde['jenis'], z: number) => ({
    ...S.rintangan[0],
    jenis,
    z,
    tutup: [[0, 2] as const],
  });
  S.rintangan = [rintangan('palang', 12), rintangan('tumpuk', 30)];
  jalan(2, 3);
  expect(ketua().pos.y).toBeGreaterThan(0.75 + 1.2);
  jalan(6, 3);
  // With an obstacle ahead the leader aims for 1.5. The pile covers 0 to 2, so he goes to its
  // nearer edge, 2 + 0.4.
  expect(ketua().pos.x).toBeCloseTo(2.4, 1);
  S.pos = 900;
  jalan(0.1);
  expect([ketua().pos.x, ketua().pos.z]).toEqual([expect.closeTo(1.55), expect.closeTo(-899)]);
});

test('a plant sinks before the zombie reaches it, is planted further on, and keeps off the boards', () => {
  const { S, jalan, ketua } = bangun(0, 1);
  S.pos = 19;
  // A new round sets the anchor nine metres ahead. `jalan` moves the zombie before it updates, so
  // that is 19.05 + 9 = 28.05; the next places follow at 16 m, and 60.05 is pushed from a board to
  // 61.8.
  S.ronde++;
  const meter = new Set<number>();
  jalan(15, 3, () => {
    if (!ketua()) return;
    meter.add(-ketua().pos.z);
    expect(-ketua().pos.z - S.pos).toBeGreaterThan(2.5);
  });
  expect([...meter]).toEqual([28.05, 44.05, 61.8, 76.05].map((m) => expect.closeTo(m)));
});

test('a runner right before the camera makes way', () => {
  const { camera, jalan, ketua } = bangun(1, 0);
  jalan(1);
  // The pin hangs about 1.34 m above his feet, within the 1.6 m at which a runner is gone.
  camera.position.copy(ketua().pos);
  jalan(1 / 60);
  expect(ketua().tampil).toBe(0);
});

test('a second cheer within a second is ignored', () => {
  const { pendukung, jalan, ketua } = bangun(0, 1);
  jalan(1);
  const diam = ketua().pos.y;
  pendukung.sorak('kebun');
  jalan(0.9);
  pendukung.sorak('kebun');
  // By now 1.5 s have passed since the first cheer, which lasts 1.45 s at most with its delay. Had
  // the second counted, the plant would still be stretched.
  jalan(0.6);
  expect(ketua().pos.y).toBe(diam);
  pendukung.sorak('kebun');
  jalan(0.3);
  expect(ketua().pos.y).toBeGreaterThan(diam);
});
