/*
 * Checks what zombi makes of gifts, donations, likes, follows and shares, each time in a newly
 * opened live. The table uses the default settings; the two tests after it cover the remainder of
 * a split gift and the limits on shares.
 */
import { expect, it } from 'vitest';
import type { Rekam } from '../../../sv-game/shared/bersih/saring';
import { ACARA, bukaLiveGame } from '../../../uji/live-game';

const { gift, chat, like, donasi, follow, share } = ACARA;

// Amounts are split over the tier prices: a donation of 1,500 is 15 coins and gives 10 + 5, and a
// gift of 1,000 gives 999 + 1.
it.each<[string, Rekam[], string[]]>([
  ['a gift of the board', [chat('lapar'), gift('Paper Crane', { repeat: 2 })], ['jengkol ×2 koin=99 p-mundur-6']],
  ['one whose price is not its cell’s', [gift('Corgi', { unit: 7, repeat: 3 })], ['bus ×3 koin=299 kg=7 p-maju-8']],
  [
    'another gift',
    [chat('kebun'), gift('Galaxy', { unit: 1000 })],
    ['bangkai ×1 koin=999 tangga-mundur', 'cabai ×1 koin=1 tangga-mundur'],
  ],
  ['a donation', [donasi(1500, 'lapar')], ['tahu ×1 koin=10 donasi-maju', 'sandal ×1 koin=5 donasi-maju']],
  ['likes, up to the cap', [chat('kebun'), like(500), like(5)], ['kerupukKebun ×10 gratis-mundur-like']],
  [
    'one follow, after a change of team',
    [chat('kebun'), chat('lapar'), follow, follow],
    ['kerupukLapar ×5 gratis-maju-follow'],
  ],
])('decides %s', async (_, events, aksi) => {
  const live = await bukaLiveGame('zombi');
  expect(await live.aksi(...events)).toEqual(aksi);
});

it('counts what is left of a gift below the lowest price for just so many coins', async () => {
  const live = await bukaLiveGame('zombi', ({ papan }: { papan: { koin: number[] } }) => {
    // The two lowest prices become 3 and 5. Of 7 coins, 5 buy pisang, and the 2 left over still
    // bring cabai at koin=2.
    papan.koin.splice(0, 2, 3, 5);
  });
  expect(await live.aksi(chat('kebun'), gift('Galaxy', { unit: 7 }))).toEqual([
    'pisang ×1 koin=5 tangga-mundur',
    'cabai ×1 koin=2 tangga-mundur',
  ]);
});

it('counts three shares of a viewer in a live, and none that comes too soon', async () => {
  const live = await bukaLiveGame('zombi');
  const terhitung: number[] = [];
  for (let detik = 0; detik <= 70; detik += 10) {
    if ((await live.aksi(share)).length > 0) terhitung.push(detik);
    // The share at 60 comes 20 seconds after the last counted one and still fails, so a new round
    // doesn't reset the three.
    if (detik === 50) await live.akhiriRonde({ hasil: 'kalah', ronde: 1, win: -1 });
    live.tunggu(10);
  }
  expect(terhitung).toEqual([0, 20, 40]);
});
