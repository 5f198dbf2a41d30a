/*
 * Pins what the dam's settings cleaner, water amounts and guide give for chosen inputs. Raw
 * settings pass through the cleaner before the rate of a gift is read from them, while the amount
 * of a single action is asked with bare rules. The guide case starts from null, so its numbers are
 * those of the defaults.
 */
import { describe, expect, it } from 'vitest';
import { bulatkan } from '../bersih/saring';
import {
  airAksiBendungan,
  airKoinBendungan,
  bersihkanSetelanBendungan,
  efekAksiBendungan,
  panduanBendungan,
  teksAirBendungan,
} from '.';

describe('the settings of the dam', () => {
  it('clamps the rules, fixes the ladder and takes the gift rules from the board', () => {
    const setelan = bersihkanSetelanBendungan({
      aturan: { durasi: '45', airAwal: 12, naikAlami: 0.0125, aduKuat: 'ya' },
      join: { tangga: [2, 4, 8, 16, 32], tanggaAksi: { maju: ['heli'] } },
      events: [{ id: 'lama', pemicu: { gift: 'Rosa' }, aksi: { kind: 'badai' } }],
    });
    // The text '45' counts as a number, 12 metres stops at the maximum of 9.5, and 'ya' is no
    // boolean, so aduKuat falls back to true.
    expect(setelan.aturan).toMatchObject({ durasi: 45, airAwal: 9.5, naikAlami: 0.0125, aduKuat: true });
    expect([setelan.join.tangga, setelan.join.tanggaAksi.maju[0]]).toEqual([[1, 5, 10, 30, 100], 'karung']);
    expect(setelan.events.map((e) => [e.id, e.aksi.kind])).toEqual([['p-mundur-5', 'badai']]);
  });

  // With airKoin above 0 the water is straight: 5 coins at 0.05 give 0.25 m, downwards for karung.
  // A like kind keeps its 0.015 m whatever the coins, and an inherited name such as constructor
  // gives 0.
  it.each([
    [null, 'karung', 5, -0.5],
    [{ airKoin: 0.05 }, 'karung', 5, -0.25],
    [{ airKoin: 1 }, 'likeBanjir', 99, 0.015],
    [null, 'ombak', -3, 1.2],
    [null, 'constructor', 5, 0],
  ])('with %j one %s of %i coins is %f m', (aturan, kind, koin, meter) => {
    expect(airAksiBendungan(aturan, kind, koin)).toBeCloseTo(meter, 9);
  });

  it.each([
    [{}, [1.2, 14]],
    [{ papan: { koin: [1, 2, 4, 6, 8, 200, 300, 400, 500, 600] } }, [1.3, 13]],
    [{ aturan: { airKoin: 0.5 } }, [5, 50]],
  ])('takes the rate of 10 and of 100 coins from the action that the board gives them: %j', (ubah, meter) => {
    const setelan = bersihkanSetelanBendungan(ubah);
    expect([10, 100].map((koin) => bulatkan(airKoinBendungan(setelan, koin), 6))).toEqual(meter);
  });

  it('rounds a half up', () => {
    // The unit is chosen before the rounding, so 0.995 m reads as 100 cm and not as 1 m.
    expect([0.995, 1, 2.449, -1399].map(teksAirBendungan)).toEqual(['+100 cm', '+1 m', '+2,4 m', '−1.399 m']);
    expect(efekAksiBendungan('likeBanjir', 11)).toBe('+17 cm air');
  });

  it('shows the water of each tier and of the free ways in the guide', () => {
    const ket = Object.fromEntries(panduanBendungan(null).map((baris) => [baris.id, baris.ket]));
    // A follow is worth 7 likes of 1.5 cm; the 10.5 is rounded by its size to 11, whichever way
    // the water goes.
    expect(ket).toMatchObject({
      'p-maju-4': '−2,4 m air',
      'p-mundur-10': '+139,9 m air',
      'gratis-maju-follow': '−11 cm air',
      'gratis-mundur-share': '+5 cm air',
      'gratis-maju-like': '−1,5 cm',
    });
  });
});
