/*
 * Feeds one bus a mix of plain and odd input, then checks its entries, the null of a second drain
 * and the two counters.
 */
import { expect, it } from 'vitest';
import { buatBusGift } from './bus-gift';

it('merges actions by kind and coin value and remembers who sent them', () => {
  const bus = buatBusGift();
  for (const [i, by] of ['Ani', 'Budi', 'Cici', 'constructor'].entries()) {
    bus.ingest('truk', 2.9, by, `e${i}`, i ? 'https://a/b' : 'http://a/b', 1);
  }
  bus.ingest('truk', 1, '', '', '', 5);
  bus.ingest('truk', 'x' as unknown as number);
  for (const kg of [5, 2]) bus.ingest('bus', 1, 'Ani', '', '', 5, kg);
  const entri = bus.drain();
  // Four calls of 2.9 count 2 each, hence the 8. The `bus` calls stay apart because one cost 5,
  // equal to its value and so left out, and the other 2.
  expect(entri?.map(({ n, koin, kg }) => [n, koin, kg])).toEqual([
    [8, 1, undefined],
    [1, 5, undefined],
    [1, undefined, undefined],
    [1, 5, undefined],
    [1, 5, 2],
  ]);
  expect(entri?.[0]).toMatchObject({ names: ['Ani', 'Budi', 'Cici'], ev: 'e3' });
  expect(entri?.[0].per).toMatchObject({ Ani: { n: 2, ev: 'e0' }, constructor: { n: 2, av: 'https://a/b' } });
  expect(entri?.[0].per.Ani.av).toBeUndefined();
  expect(bus.drain()).toBeNull();
  expect([bus.total, bus.applied]).toEqual([12, 12]);
});
