/*
 * Checks which givers are named, and in what order, as their amounts grow.
 */
import { expect, it } from 'vitest';
import { ikutkan, sebutPemberi } from './pemberi';

it('names three of a scene’s givers, first who has given by far the most', () => {
  const ke = { nama: '', per: new Map<string, number>() };
  const beri = (nama: string, koin: number) => ikutkan(ke, { per: { [nama]: { n: 1, ev: '' } } }, koin);
  for (const nama of ['Ani', 'Budi', 'Cici', 'Dedi']) beri(nama, 99);
  expect(sebutPemberi(ke)).toBe('Ani, Budi, Cici');
  beri('Sultan', 44_999);
  // A second 99 neither unseats Sultan nor moves Dedi ahead of those who came earlier.
  beri('Dedi', 99);
  expect(sebutPemberi(ke)).toBe('Sultan, Ani, Budi');
});
