/*
 * Pins the exact wording of the action cards and the sample donations. It runs on the real
 * definitions of two games, so a change to their tiers, distances or labels shows up here as well.
 */
import { expect, test } from 'vitest';
import { cleanTangga } from '../../../sv-game/shared/tangga';
import { KUALIBELANGA } from '../kualibelanga/game';
import { TANGGA } from '../tangga/game';
import { contohDonasi } from './contoh-donasi';
import { efekKartuAksi } from './game';

// The columns are the card, the row's action and count, and the gift's coins. In the second case
// the count of 3 belongs to turun2, so the card of turun1 is reckoned with 1 and still follows the
// coins.
test.each([
  ['of the gift’s tier', TANGGA, 'naik1', 'naik1', 1, 5, '+67 tangga · sesuai koin gift'],
  ['of that tier beside a repeated one', TANGGA, 'turun1', 'turun2', 3, 5, '−67 tangga · sesuai koin gift'],
  ['of another tier', TANGGA, 'naik4', 'naik1', 1, 5, '+2.000 tangga · tetap (cocok untuk gift 100 koin)'],
  ['that is repeated', KUALIBELANGA, 'maju3', 'maju3', 2, 15, '+35 m · tetap, ×2 per gift'],
  ['that is not', KUALIBELANGA, 'maju3', 'maju3', 1, 15, '+56 m · sesuai koin gift'],
  ['for a gift without a price', KUALIBELANGA, 'maju1', 'maju1', 1, 0, '+3 m · tetap (cocok untuk gift 1 koin)'],
])('the card of an action %s', (_, game, kartu, kind, n, koin, teks) => {
  expect(efekKartuAksi(game, kartu, { aksi: { kind, n } }, koin)).toBe(teks);
});

test.each([
  [{}, 1000, 'Masuk Tim NAIK. 100 koin → +2.000 tangga'],
  [{ donasiKata: false }, 25_000, '250 koin → +5.000 tangga'],
  [{ rpKoin: 20_000 }, 1000, 'Masuk Tim NAIK. 1 koin → +10 tangga'],
])('the sample donation under %o from Rp%i', (join, minEffectRp, efek) => {
  // An array of one also checks the length: with no code switched on there must be no second
  // sample.
  expect(contohDonasi(TANGGA, cleanTangga({ join }), { minEffectRp, maksJalan: 10 })).toMatchObject([{ efek }]);
});

// Rp12,000 pays a price of 5,000 twice. A cap of 1 leaves 1 × 3 = 3, a cap of 10 leaves 2 × 3 = 6.
test.each([
  [1, 3],
  [10, 6],
])('with at most %i runs the sample code runs its action %i times', (maksJalan, kali) => {
  const baris = (on: boolean, kode: string) => ({
    on,
    pemicu: { gift: kode },
    aksi: { kind: 'turun2', n: 3 },
    donasi: { on: true, kode, harga: 5000 },
  });
  // The row that is off stands first, so taking a code without regard to its switch would give
  // "mati" and fail.
  const d = cleanTangga({ format: 1, events: [baris(false, 'mati'), baris(true, 'badak')] });
  expect(contohDonasi(TANGGA, d, { minEffectRp: 12_000, maksJalan })[1]).toMatchObject({
    rp: 12_000,
    pesan: '#badak gas!',
    efek: `Seruduk Badak ×${kali} · masuk Tim TURUN`,
  });
});
