/*
 * Checks that a giver's single gift is still named long enough to read while another giver of the
 * same team keeps giving.
 */
import { expect, it } from 'vitest';
import { bukaBaris } from '../../../../uji/momen/main';

/** So long it takes to read a name, s. */
const TERBACA = 1.9;

it.each([
  ['kualibelanga', [999], 2.3],
  ['pacu3', [99, 999], 1],
  ['kualibelanga-duakubu', [999, 2999, 29_999], 1.7],
  ['pacu3-duakubu', [199, 999], 1.3],
])('%s: a fan goes on giving %j coins every %d s, and who gives once is named too', async (baris, koin, selang) => {
  // `tampak` falls back to 0 whenever Ani's name is missing, so only an unbroken showing counts.
  const { permainan, jalan, kirim } = await bukaBaris(baris);
  let [ke, t, tampak, terbaca] = [0, 0, 0, 0];
  jalan(60, () => {
    t += 0.1;
    if (t >= ke * selang) kirim({ by: 'Budi', tim: 'maju', koin: koin[ke++ % koin.length] });
    if (Math.round(10 * t) === 105) kirim({ by: 'Ani', tim: 'maju', koin: 99 });
    tampak = permainan.sebutan().some(({ nama }) => nama === 'Ani') ? tampak + 0.1 : 0;
    if (tampak >= TERBACA) terbaca ||= t;
  });
  // Still 0 if no showing lasted `TERBACA` seconds.
  expect(terbaca).toBeGreaterThan(0);
});
