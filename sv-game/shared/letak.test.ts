/*
 * Pins how stored HUD shifts are clamped, defaulted and dropped when they move nothing or belong
 * to no listed element.
 */
import { expect, it } from 'vitest';
import { cleanLetak } from './letak';

it('keeps the offsets that move a known element', () => {
  const letak = { win: { x: 900, y: 'a', s: 3 }, meter: { x: 0, y: 0.2, s: 1 }, lain: { x: 5 }, papan: { y: -3.6 } };
  expect(cleanLetak(letak, [{ id: 'win' }, { id: 'meter' }, { id: 'papan' }, { id: 'constructor' }])).toEqual({
    win: { x: 720, y: 0, s: 1.8 },
    papan: { x: 0, y: -4, s: 1 },
  });
});
