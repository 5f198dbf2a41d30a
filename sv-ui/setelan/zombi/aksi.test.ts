/*
 * Holds the settings page and the live rules to the same answer: for one price list, the action
 * that the page names must be the first action that the rules return for a gift of that many
 * coins.
 */
import { expect, it } from 'vitest';
import { ATURAN_ZOMBI } from '../../../layanan/live/game/zombi';
import { setelanBawaanZombi } from '../../../sv-game/shared/zombi';
import { aksiKoinZombi } from './aksi';

it('the page names the action that a gift brings at the prices on the board', () => {
  const setelan = setelanBawaanZombi();
  // The prices are set before the rules are built from this same object, and they rise from tier
  // to tier. Both sides of the comparison therefore work from one known board.
  setelan.papan.koin = [1, 5, 10, 20, 50, 300, 400, 500, 600, 700];
  const main = ATURAN_ZOMBI.main(setelan);
  // The samples take in the lowest price (1), exact prices (50 and 300), amounts between two
  // prices (30 and 299) and an amount far above the highest price (5000).
  for (const koin of [1, 30, 50, 299, 300, 5000]) {
    // Only the first action is compared, since aksiKoinZombi also looks at the first part of the
    // split alone. If the rules returned nothing, aksi would be undefined and reading its kind
    // would fail the test.
    const [aksi] = main.gift({ gift: 'Lain', giftId: 0, koin }, 'mundur') ?? [];
    expect(aksiKoinZombi(setelan.papan.koin, 'mundur', koin)).toBe(aksi.kind);
  }
});
