/*
 * Checks the track's geometry against fixed numbers: points along the zig-zag path, then turns,
 * walls and summit in both shapes.
 */
import { expect, it } from 'vitest';
import { buatJalur } from './jalur';

const dekat = (...angka: number[]) => angka.map((satu) => expect.closeTo(satu, 6));

// At 10.4 the crossing is a third done, which the sine easing makes a quarter: z goes from 20 to
// 40 on its way to 100, and `arah` has not flipped yet.
it.each([
  [1, 28, 32, 20, 1],
  [9.5, 504, 304, 20, 1],
  [10.15, 560, 320, 20, 1],
  [10.4, 588, 320, 40, 1],
  [10.8, 560, 336, 100, -1],
  [20, 28, 640, 100, -1],
  [0.15, 0, 0, 100, -1],
  [-10, 532, -320, 20, 1],
  [-1000.8, 72.8, -32025.6, 100, -1],
])('finds step %d of the zig-zag', (p, ...harap) => {
  const { x, y, z, arah } = buatJalur().titikJalur(p);
  expect([x, y, z, arah]).toEqual(dekat(...harap));
});

it('turns after every tenth step, and places wall and summit in both shapes', () => {
  const jalur = buatJalur({ bawah: 300 });
  const tempat = () => [jalur.posTembok(1), jalur.posPuncak()].flatMap(({ x, y }) => [x, y]);
  expect([10, 10.5, 0, -10, 9.9999999, 9.99, 11].map(jalur.akanBelok)).toEqual([
    true,
    true,
    true,
    true,
    true,
    false,
    false,
  ]);
  expect(tempat()).toEqual(dekat(-18, -8.4, -26, -32025.2));
  // A `puncak` of 0 is ignored, so the summit stays at step 1000; `bawah` keeps its -300.
  jalur.setel({ bentuk: 'lurus', puncak: 0 });
  expect(tempat()).toEqual(dekat(-12.4, -11.6, 56096, -32010.08));
  expect([jalur.akanBelok(10), jalur.pTembok(2)]).toEqual([false, -300.9]);
});
