/*
 * Checks that royale's tier minimums and the account's coin ladder settle on the same numbers, and
 * with how few profile writes. Each case fills a fresh store, starts the watcher, and lets the
 * queued microtask run before comparing. Fake timers hold the clock still meanwhile.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../../uji/dunia-kontrol';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const BAWAAN = [1, 10, 30, 99, 500, 1000];
const SENDIRI = [2, 12, 40, 120, 600, 1200];
const tingkat = (min: number[]) => min.map((satu) => ({ min: satu }));
const minDari = (daftar: unknown) => (daftar as { min: number }[] | null)?.map(({ min }) => min) ?? null;
const tenang = () => vi.advanceTimersByTimeAsync(0);

async function buka(royale: number[], tangga: number[] | null, state: 'siap' | 'memuat' = 'siap') {
  bukaDuniaKontrol();
  const { ambilKeadaan, ubahKeadaan, pantauKeadaan } = await import('../../../inti/toko');
  const { pantauTingkatRoyale } = await import('./selaras');
  const data = { v: 1, tiers: tangga && tingkat(tangga), games: {} };
  const aturRoyale = (min: number[]) => ubahKeadaan({ royale: { roblox: { royale: { tiers: tingkat(min) } } } });
  const aturDok = (baru: typeof state) => ubahKeadaan({ docs: { tangga: { data, state: baru } } });
  ubahKeadaan({ me: { account: { email: 'rani@contoh.id' } } });
  aturRoyale(royale);
  aturDok(state);
  // Collects profiles by identity, so the size less the starting one counts the replacements.
  // Changes made by the test itself count too.
  const profil = new Set([ambilKeadaan().royale]);
  pantauKeadaan((keadaan) => profil.add(keadaan.royale));
  pantauTingkatRoyale();
  await tenang();
  const lihat = () =>
    [ambilKeadaan().royale?.roblox?.royale?.tiers, ambilKeadaan().docs.tangga?.data?.tiers].map(minDari);
  return { lihat, aturRoyale, aturDok, ditulis: () => profil.size - 1 };
}

// Columns are the tiers, the ladder, the expected pair of both, and the writes. With three tiers
// against six minimums the lists never become equal, yet one write must be enough.
it.each([
  ['the defaults', BAWAAN, null, [BAWAAN, null], 0],
  [
    'a short ladder',
    BAWAAN,
    [1, 10, 30, 99],
    [
      [1, 10, 30, 99, 999_999, 1_000_000],
      [1, 10, 30, 99],
    ],
    1,
  ],
  ['own tiers without a ladder', SENDIRI, null, [SENDIRI, SENDIRI], 0],
  ['own tiers beside a ladder', SENDIRI, BAWAAN, [BAWAAN, BAWAAN], 1],
  ['tiers that are no ladder', [5, 5, 5, 5, 5, 5], null, [BAWAAN, null], 1],
  ['a profile that can never match', [3, 4, 5], null, [[1, 10, 30], null], 1],
])('settles %s', async (_, royale, tangga, harapan, tulis) => {
  const { lihat, ditulis } = await buka(royale, tangga);
  expect([lihat(), ditulis()]).toEqual([harapan, tulis]);
});

// The total is one write for the first sync, three made by the test, and one answering them. The
// account's only move was already tried, so SENDIRI does not become a ladder.
it('waits for the ladder, tries the move once, and answers a burst with one write', async () => {
  const { lihat, aturDok, aturRoyale, ditulis } = await buka([3, 3, 3, 3, 3, 3], null, 'memuat');
  expect(ditulis()).toBe(0);
  aturDok('siap');
  await tenang();
  expect(ditulis()).toBe(1);
  for (let i = 0; i < 3; i++) aturRoyale(SENDIRI);
  await tenang();
  expect([lihat(), ditulis()]).toEqual([[BAWAAN, null], 1 + 3 + 1]);
});
