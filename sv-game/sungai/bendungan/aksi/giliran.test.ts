/*
 * Checks, on one scene whose clock stays at 0 so that later entries join it, how givers are
 * listed: equal amounts in order of arrival, a larger one first.
 */
import { expect, it } from 'vitest';
import { serahkan } from './giliran';

it('names over a shared scene who has given more than all before him', () => {
  const kapal = { jalan: false, t: 0, n: 0, names: [] as string[], koin: 0 };
  const setelah = (nama: string, koin: number) => {
    const aktor = serahkan([kapal], { n: 1, names: [nama], koin });
    aktor.jalan = true;
    return aktor.names.join(', ');
  };
  expect(['Ani', 'Budi', 'Cici'].map((nama) => setelah(nama, 99)).at(-1)).toBe('Ani, Budi, Cici');
  expect([setelah('Sultan', 44_999), setelah('Dedi', 99)]).toEqual(['Sultan, Ani, Budi', 'Sultan, Ani, Budi']);
});
