/*
 * Drives a live of the race in its classic mode, where the streamer's rules say what a gift runs.
 * Actions are compared as short texts: the kind, how often, the coins if they go along, and the id
 * of the rule or way that caused them. The events of a case run in order in one live, so a chat
 * word chooses the team for what follows it. The later tests look at the messages that the page
 * gets, also after a reconnection.
 */
import { expect, it } from 'vitest';
import type { Rekam } from '../../../sv-game/shared/bersih/saring';
import { saringUrlGambar } from '../../../sv-game/shared/hud';
import { eventGift, type SetelanKualibelanga } from '../../../sv-game/shared/kualibelanga';
import { ACARA, bukaLiveGame } from '../../../uji/live-game';

const { gift, chat, like, donasi, follow, share } = ACARA;

/**
 * Adds two rules for the same gift, which must both run, and one that is off, whose gift must fall
 * back to its coins. The first also answers a donation keyword, at Rp10,000 a run.
 */
function ubah({ events, join }: SetelanKualibelanga) {
  events.push(
    { ...eventGift('kuat', 'Perfume', 0, 20, 'maju5'), donasi: { on: true, kode: 'komodo', harga: 10_000 } },
    { ...eventGift('balas', 'Perfume', 0, 20, 'mundur3'), aksi: { kind: 'mundur3', n: 2 } },
    { ...eventGift('mati', 'Corgi', 0, 299, 'maju1'), on: false },
  );
  // The tier is an index from 0 into the team's ladder, so 2 makes a share run `maju3`.
  join.share = { on: true, tingkat: 2 };
}

// Of Rp21,000 with the keyword, two runs take 20,000 and the 1,000 left pushes as 10 coins, for
// the rule's team and not for the one named in the text. Twenty likes make a push and the
// remainder is kept: 19 + 40,001 = 40,020 gives 2001. A rule with n = 2 runs four times for a
// streak of two.
it.each<[string, Rekam[], string[]]>([
  ['a streak of a rule’s gift', [gift('Rose', { repeat: 3 })], ['maju1 ×3 koin=1 rose']],
  [
    'a rule’s gift, whatever team its sender had',
    [chat('kuali'), gift('Confetti')],
    ['mundur5 ×1 koin=100 emvc4m6y4uy'],
  ],
  [
    'two rules that promise other metres than the coins',
    [gift('Perfume', { repeat: 2 })],
    ['maju5 ×2 kuat', 'mundur3 ×4 balas'],
  ],
  ['a gift whose rule is off', [chat('belanga'), gift('Corgi')], ['mundur5 ×1 koin=299 tangga-mundur']],
  ['a donation with a join word', [donasi(3000, 'ayo kuali!')], ['maju4 ×1 koin=30 donasi-maju']],
  [
    'a donation with a keyword',
    [donasi(21_000, 'belanga #Komodo,gas')],
    ['maju5 ×2 kuat', 'maju3 ×1 koin=10 donasi-maju'],
  ],
  ['a keyword that is only a word', [donasi(10_000, 'kalahkan komodo')], ['mundur5 ×1 koin=100 donasi-mundur']],
  [
    'a donor who came to his keyword’s team',
    [chat('belanga'), donasi(10_000, '#komodo'), gift('Corgi')],
    ['maju5 ×1 kuat', 'maju5 ×1 koin=299 tangga-maju'],
  ],
  [
    'likes of a viewer who has chosen after being placed',
    [follow, chat('kuali'), like(20)],
    ['mundur1 ×1 gratis-mundur-follow', 'likeMaju ×1 gratis-maju-like'],
  ],
  ['likes, without a cap', [chat('kuali'), like(19), like(40_001)], ['likeMaju ×2001 gratis-maju-like']],
  ['one follow', [chat('belanga'), follow, follow], ['mundur1 ×1 gratis-mundur-follow']],
  ['shares in a row', [chat('kuali'), share, share], ['maju3 ×1 gratis-maju-share']],
])('decides %s', async (_, events, aksi) => {
  const live = await bukaLiveGame('kualibelanga', ubah);
  expect(await live.aksi(...events)).toEqual(aksi);
});

it('pushes with what is left of a donation whose keyword may not run that often', async () => {
  const live = await bukaLiveGame('kualibelanga', ubah);
  await live.klien.panggil('PUT', '/v1/docs/donasi', { data: { maksJalan: 3 }, version: 0 });
  // The money would pay for ten runs; three are allowed, so Rp70,000 is left and pushes as 700
  // coins.
  expect(await live.aksi(donasi(100_000, '#komodo'))).toEqual(['maju5 ×3 kuat', 'maju5 ×1 koin=700 donasi-maju']);
});

it('tells a viewer’s coins before the action, and a window that was away their last total', async () => {
  const { kirim, klien, tiket, sesi } = await bukaLiveGame('kualibelanga');
  const pesan = await kirim(gift('Rose', { repeat: 3 }), gift('Doughnut'));
  // Three Roses make the total 3 and the Doughnut brings it to 33; each total precedes the action
  // of its gift.
  expect(pesan.map(({ t, kt }) => kt ?? t)).toEqual(['tn_tim', 3, 'tn_aksi', 33, 'tn_aksi']);
  const kembali = klien.game(tiket, `&wseq=0&wsesi=${sesi}`);
  await kembali.tunggu((p) => p.kind === 'maju4');
  // Messages sent again carry `umurMs`. Both actions return, but of the totals only the latest:
  // the 3 is gone, and 33 stands before the action that it belongs to.
  expect(kembali.pesan.filter((p) => p.umurMs !== undefined).map(({ kind, kt }) => kind ?? kt)).toEqual([
    'maju1',
    33,
    'maju4',
  ]);
});

it('gives the page gift pictures that it will show', async () => {
  const { jendela } = await bukaLiveGame('kualibelanga');
  const { items } = await jendela.tunggu((p) => p.t === 'tn_set');
  const gambar = (items as Rekam[]).filter((baris) => baris.gift).map(({ img }) => saringUrlGambar(img));
  // Rows without a usable picture are dropped and a shared picture counts once, so a picture that
  // the page's own filter turns away can lower this number.
  expect(new Set(gambar.filter(Boolean)).size).toBe(10);
  expect((await jendela.tunggu((p) => p.t === 'tn_tim')).cara).toMatchObject({
    kataMundur: 'belanga',
    giftMaju: 'Rose',
    imgMaju: './hadiah/5655.webp',
  });
});
