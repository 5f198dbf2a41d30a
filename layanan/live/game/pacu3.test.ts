/*
 * Checks what a race with a gift board decides for gifts, donations and free actions. It then
 * sends the board's gifts through a live and feeds the resulting actions to the page's own core,
 * whose metres must equal those that the guide promises.
 */
import { expect, it } from 'vitest';
import { buatIntiPacu3 } from '../../../sv-game/lomba/pacu3/inti';
import type { Rekam } from '../../../sv-game/shared/bersih/saring';
import { panduanPacu3, type SetelanPacu3, setelanBawaan, teksMeter } from '../../../sv-game/shared/pacu3';
import { ACARA, bukaLiveGame } from '../../../uji/live-game';

const { gift, chat, like, donasi, follow, share } = ACARA;

// A board gift goes to its cell's team even if the sender is in the other; one off the board
// follows the sender. Follows and shares have no kind of their own here and come as three like
// pushes.
it.each<[string, Rekam[], string[]]>([
  ['a streak of a board gift', [chat('lawan'), gift('Rose', { repeat: 3 })], ['maju1 ×3 koin=1 p-maju-1']],
  ['a gift off the board', [chat('lawan'), gift('Confetti')], ['mundur5 ×1 koin=100 tangga-mundur']],
  ['a donation', [donasi(3000, 'ayo kawan!')], ['maju4 ×1 koin=30 donasi-maju']],
  ['likes, up to the cap of a second', [chat('kawan'), like(40_000)], ['likeMaju ×30 gratis-maju-like']],
  ['one follow', [chat('lawan'), follow, follow], ['likeMundur ×3 gratis-mundur-follow']],
  ['shares in a row', [chat('kawan'), share, share], ['likeMaju ×3 gratis-maju-share']],
])('decides %s', async (_, events, aksi) => {
  const live = await bukaLiveGame('pacu3');
  expect(await live.aksi(...events)).toEqual(aksi);
});

it.each([0, 2])('moves the boat by what the guide shows for each board gift, with mKoin %i', async (mKoin) => {
  const dok = setelanBawaan();
  dok.aturan.mKoin = mKoin;
  // The live gets the same settings as the core and the guide, so that all three calculate with
  // one `mKoin`.
  const live = await bukaLiveGame('pacu3', (setelan: SetelanPacu3) => Object.assign(setelan, dok));
  const inti = buatIntiPacu3({ aturan: dok.aturan });
  const papan = panduanPacu3(dok).filter(({ id }) => id.startsWith('p-'));
  // Without this check an empty list would let the loop pass with nothing compared.
  expect(papan).toHaveLength(20);
  for (const { gift: nama, tim, ket } of papan) {
    const aksi = (await live.kirim(gift(nama))).find(({ t }) => t === 'tn_aksi');
    const terima = inti.terimaGift({ kind: String(aksi?.kind), koin: Number(aksi?.koin) });
    // Cutting the last character off the kind leaves the team, as `maju1` becomes `maju`.
    expect([nama, terima?.aksi.slice(0, -1), teksMeter(tim, terima?.meter)]).toEqual([nama, tim, ket]);
  }
});
