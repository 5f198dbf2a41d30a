/*
 * Plays a board game through a live and checks its actions, its limits on free actions within a
 * round, the comments passed on to the page and the settings that the window receives. Cases send
 * their events in order, so team words come before what depends on them.
 */
import { expect, it } from 'vitest';
import type { Rekam } from '../../../sv-game/shared/bersih/saring';
import type { SetelanPentoldaki } from '../../../sv-game/shared/pentoldaki';
import { ACARA, bukaLiveGame } from '../../../uji/live-game';

const { gift, chat, like, donasi, follow, share } = ACARA;

// A Corgi paid with 98 coins counts as the 299 of its cell, and `kg` keeps the 98. `besar` appears
// from the big-gift threshold on: 99 coins have it, 20 do not. The 500 likes already fill the cap
// of 10 pushes, so the 5 after them add nothing.
it.each<[string, Rekam[], string[]]>([
  ['a gift of the board', [chat('oyen'), gift('Perfume', { repeat: 2 })], ['rombongan ×2 koin=20 p-maju-4']],
  ['the cheapest big one', [gift('Paper Crane')], ['rebahan ×1 koin=99 besar=99 p-mundur-6']],
  [
    'one whose price is not its cell’s',
    [gift('Corgi', { unit: 98 })],
    ['baksoRaksasa ×1 koin=299 kg=98 besar=299 p-maju-8'],
  ],
  [
    'another gift',
    [chat('oyen'), gift('Galaxy', { unit: 1000 })],
    ['rajaRaksasa ×1 koin=1000 besar=1000 tangga-mundur'],
  ],
  ['a donation', [donasi(20_000, 'bakso')], ['baksoRaksasa ×1 koin=200 besar=200 donasi-maju']],
  ['likes, up to the cap', [chat('oyen'), like(500), like(5)], ['pantulMundur ×10 gratis-mundur-like']],
  [
    'one follow, after a change of team',
    [chat('oyen'), chat('bakso'), follow, follow],
    ['pantulMaju ×5 gratis-maju-follow'],
  ],
])('decides %s', async (_, events, aksi) => {
  const live = await bukaLiveGame('pentoldaki');
  expect(await live.aksi(...events)).toEqual(aksi);
});

it('marks a test of a big gift like the gift itself, so that its cinematic is seen', async () => {
  const { klien, jendela } = await bukaLiveGame('pentoldaki');
  // The test route must add `besar` itself, since the request names only the kind and the coins.
  await klien.panggil('POST', '/v1/games/pentoldaki/uji', { kind: 'rebahan', koin: 99 });
  expect(await jendela.tunggu(({ t }) => t === 'tn_aksi')).toMatchObject({ koin: 99, besar: 99 });
});

it('counts a follow and three shares of a viewer anew in each round, and no share that comes too soon', async () => {
  const live = await bukaLiveGame('pentoldaki');
  const terhitung: string[] = [];
  for (let detik = 0; detik <= 90; detik += 10) {
    // The id ends in the free way, so `gratis-maju-share` is noted as `share` with its second.
    for (const aksi of await live.aksi(share, follow)) terhitung.push(`${detik} ${aksi.split('-').at(-1)}`);
    // The round ends after the events of second 60, whose share is the fourth of the round and is
    // refused although 20 seconds have passed. At 70 the counts start anew, and the follow counts
    // again.
    if (detik === 60) await live.akhiriRonde({ hasil: 'kalah', ronde: 1, win: -1 });
    live.tunggu(10);
  }
  // The shares at 10, 30, 50 and 80 are missing because they come only 10 seconds after one that
  // counted.
  expect(terhitung).toEqual(['0 share', '0 follow', '20 share', '40 share', '70 share', '70 follow', '90 share']);
});

it('sends its members’ decent comments, each after the change of team that it makes', async () => {
  const live = await bukaLiveGame('pentoldaki');
  // The first comment comes before its sender has a team and the third is a swear word with spaces
  // between its letters, so neither reaches the page. A team word does, but after its `tn_tim`, so
  // that the comment already bears the new team.
  const pesan = await live.kirim(chat('halo'), chat('oyen'), chat('b a n g s a t'), chat('ayo'), chat('bakso'));
  expect(pesan.filter(({ t }) => t !== 'tn_chat')).toMatchObject([
    { t: 'tn_tim' },
    { t: 'pd_komentar', tim: 'mundur', by: 'Sari', teks: 'oyen' },
    { t: 'pd_komentar', tim: 'mundur', teks: 'ayo' },
    { t: 'tn_tim' },
    { t: 'pd_komentar', tim: 'maju', teks: 'bakso' },
  ]);
});

it('gives the window its rules and overlay', async () => {
  const { jendela } = await bukaLiveGame<SetelanPentoldaki>('pentoldaki', ({ aturan, overlay }) => {
    aturan.hp = 300;
    overlay.ruangAtas = 20;
  });
  // Rules and overlay travel in separate messages, so each change is looked for in its own.
  expect(await jendela.tunggu(({ t }) => t === 'tn_atur')).toMatchObject({ aturan: { hp: 300 } });
  expect(await jendela.tunggu(({ t }) => t === 'tn_set')).toMatchObject({ overlay: { ruangAtas: 20 } });
});
