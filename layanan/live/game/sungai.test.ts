/*
 * Checks the decisions of two games side by side: one that goes by a list of rules and splits
 * loose coins over fixed prices, and one that goes by a gift board. The last test follows the
 * running total of a viewer's coins.
 */
import { expect, it } from 'vitest';
import type { Rekam } from '../../../sv-game/shared/bersih/saring';
import { ACARA, bukaLiveGame } from '../../../uji/live-game';

const { gift, chat, like, donasi, follow, share } = ACARA;

// The 47 coins without a rule become several actions under one id, and none carries coins because
// each has its own price. In the board game a viewer may change team at once, so likes and follow
// go to the second word's team.
it.each<[string, string, Rekam[], string[]]>([
  ['pacu', 'a gift with a rule', [chat('kawan'), gift('TikTok', { repeat: 2 })], ['sorakLawan ×2 tiktok']],
  [
    'pacu',
    'another gift',
    [chat('kawan'), gift('Galaxy', { unit: 47 })],
    ['gajah ×1', 'meriam ×1', 'layang ×1', 'sorak ×2'].map((aksi) => `${aksi} tangga-maju`),
  ],
  ['pacu', 'a donation', [donasi(1000, 'lawan')], ['jaring ×1 donasi-mundur']],
  [
    'pacu',
    'the free ways',
    [chat('lawan'), like(3), share],
    ['likeLawan ×3 gratis-mundur-like', 'gendangPerang ×1 gratis-mundur-share'],
  ],
  ['bendungan', 'a gift of the board', [gift('Traffic Cone', { unit: 20 })], ['ombak ×1 koin=20 p-mundur-4']],
  ['bendungan', 'a donation', [donasi(4700, 'jaga')], ['heli ×1 koin=47 donasi-maju']],
  [
    'bendungan',
    'the free ways, after a change of team',
    [chat('jaga'), chat('banjir'), like(500), follow],
    ['likeBanjir ×30 gratis-mundur-like', 'likeBanjir ×7 gratis-mundur-follow'],
  ],
])('%s decides %s', async (game, _, events, aksi) => {
  const live = await bukaLiveGame(game);
  expect(await live.aksi(...events)).toEqual(aksi);
});

it('tells the boat race what a viewer has given in the whole live, after each gift', async () => {
  const live = await bukaLiveGame('pacu');
  await live.kirim(chat('kawan'), gift('Galaxy', { unit: 100 }));
  const pesan = await live.kirim(gift('Galaxy', { unit: 5 }));
  // The total spans both calls, 100 + 5, and comes after the action because this page adds up the
  // gifts itself.
  expect(pesan.map(({ t, kt }) => [t, kt])).toEqual([
    ['tn_aksi', undefined],
    ['tn_kt', 105],
  ]);
});
