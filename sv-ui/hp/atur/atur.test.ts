/*
 * Pins down the models behind the phone's game settings: which tab an address opens, when gifts
 * can be ordered, how free actions are stored and worded, and how rows move. The cases call the
 * functions directly on small documents or on a game's defaults and render no component. Many
 * expected values are exact Indonesian texts, so a change of wording fails here as well.
 */
import { describe, expect, it } from 'vitest';
import { buatSetelanBawaan } from '../../../sv-game/shared/tanjakan/setelan';
import type { Tim } from '../../../sv-game/shared/tim';
import { ambilDefinisiGame, type BarisEvent } from '../../inti/model-game/definisi';
import {
  bolehUrutGift,
  EFEK_BARIS_GAME,
  geserSaatSeret,
  koinBarisHp,
  pindahBarisKeKelompok,
  pindahBarisKelompok,
  posisiSeretUrut,
  urutanBawaan,
} from '../../setelan/hp/model-baris';
import {
  ATUR_GRATIS_HP,
  adaAksiGratisBesar,
  adaAksiGratisKhusus,
  aksiGratisTim,
  pemicuGratisBesar,
  pilihanAksiGratisTim,
  setAksiGratis,
  setPemicuGratis,
} from '../../setelan/hp/model-gratis';
import { efekBarisHp, ketPemicuGratisHp } from '../../setelan/hp/teks';
import { tabAturHp, tabAturHpTerlihat, tabTerkunciHp } from './tab';

// Unknown routes such as 'xyz' fall back to the gift part of aksi. The same route can also lead to
// different tabs: suara has its own in zombi but lands in aturan in lari.
it.each([
  ['tangga', 'urut', 'aksi', 'gift'],
  ['tangga', 'donasi', 'aksi', 'donasi'],
  ['zombi', 'lain', 'aksi', 'gift'],
  ['zombi', 'suara', 'suara', ''],
  ['pacu3', 'xyz', 'aksi', 'gift'],
  ['lari', 'suara', 'aturan', ''],
])('finds the tab of an address: %s/%s', (game, rute, atas, cip) => {
  expect(tabAturHp(game, rute)).toEqual({ atas, cip });
});

it('leaves only the sounds open during a live of this phone', () => {
  expect(tabAturHpTerlihat(true).map(([tab]) => tab)).toEqual(['suara']);
  expect([tabTerkunciHp('tangga', 'suara', ''), tabTerkunciHp('zombi', 'aksi', 'gratis')]).toEqual(['', '']);
});

// The answer can hang on a rule in the document as well as on the game: tangga gives false with
// versi 'lama' and true with 'melayang'.
it.each([
  ['zombi', {}, true],
  ['pentoldaki', {}, true],
  ['pacu', {}, false],
  ['tangga', { versi: 'lama' }, false],
  ['tangga', { versi: 'melayang' }, true],
  ['kualibelanga', { cara: 'duakubu' }, true],
])('shows the board where gift rows would not count: %s %j', (game, aturan, papan) => {
  expect(bolehUrutGift(game, { events: [], aturan })).toBe(papan);
});

describe('free actions', () => {
  it('keeps the tier of a trigger that is switched off and on', () => {
    // Switching off must keep the entry, since the next line switches this very result on again
    // and expects tier 3 back.
    const join = setPemicuGratis({ follow: { on: true, tingkat: 3 } }, 'follow', false);
    expect(setPemicuGratis(join, 'follow', true)).toEqual({ follow: { on: true, tingkat: 3 } });
    expect(setPemicuGratis({}, 'follow', true)).toEqual({ follow: { on: true } });
    // One and the same join gives follow for pacu3 and nothing for tangga, so the result depends
    // on the game too.
    expect([pemicuGratisBesar('pacu3', join), pemicuGratisBesar('tangga', join)]).toEqual([['follow'], []]);
  });

  it('gives each team of the stairs an action of its own', () => {
    // Both numbers return in the effect text below: 3 steps down for every 5 likes.
    const dokumen = { join: { likeTiap: 5 }, aturan: { likeTangga: 3 } };
    expect(aksiGratisTim(dokumen, 'like', 'mundur')).toEqual({
      kind: 'likeTurun',
      nama: 'Dorongan like',
      efek: '−3\u00a0tangga tiap 5\u00a0like',
    });
    // A likeTiap of its own is enough to count as special here; no aksiGratis is stored yet.
    expect(adaAksiGratisKhusus(dokumen.join)).toBe(true);
    // Works on a copy, so dokumen.join keeps its content. Setting maju alone also writes down
    // mundur with the action it had, likeTurun.
    const join = setAksiGratis({ ...dokumen.join }, 'like', 'maju', 'naik4');
    expect(join).toMatchObject({ likeTiap: 5, aksiGratis: { like: { maju: 'naik4', mundur: 'likeTurun' } } });
    expect([adaAksiGratisBesar(join), adaAksiGratisBesar({ ...join, like: false })]).toEqual([true, false]);
    expect(pilihanAksiGratisTim({ join }, 'share', 'maju').map(({ nama }) => nama)).toEqual([
      'Balon Peri',
      'Sepatu Pegas',
      'Jimat Angin',
      'Roket Langit',
      'Tidak ada',
    ]);
  });

  it.each([
    ['pentoldaki', 'follow', 'Sekali per penonton tiap ronde · 5 dorongan'],
    ['pentoldaki', 'share', 'Jeda 15 dtk · maks 3× per penonton tiap ronde · 1 dorongan'],
    ['zombi', 'share', 'Jeda 15 dtk · maks 3× per penonton tiap live · 1 dorongan'],
    ['bendungan', 'follow', 'Sekali per penonton · 7 dorongan'],
  ] as const)('says how often a viewer counts: %s, %s', (game, pemicu, teks) => {
    const dokumen = ambilDefinisiGame(game).setelanBawaan();
    // No-break spaces become plain ones before comparing, so the table above can be typed with
    // ordinary spaces.
    expect(ketPemicuGratisHp(game, dokumen, pemicu).replaceAll('\u00a0', ' ')).toBe(`${teks} untuk tim penonton`);
  });

  it('says how far a like reaches', () => {
    const { tanjakan, pacu3 } = ATUR_GRATIS_HP;
    expect(pacu3.teksLike(12)).toBe('12\u00a0m');
    // 0 stands for automatic, which comes to 3 m in an arena of 2000. In the case after it, 5 is
    // cut to 2, matching meterKoin 1 × likeMaksKoin 2.
    expect(tanjakan.teksLike(0, { panjangArena: 2000 })).toBe('otomatis 3\u00a0m');
    // No more than a second lets through.
    expect(tanjakan.teksLike(5, { meterKoin: 1, likeMaksKoin: 2 })).toBe('2\u00a0m');
  });
});

describe('gift rows', () => {
  const baris = (id: string, kind: string): BarisEvent => ({ id, aksi: { kind, n: 1 } });
  // The teams alternate: maju rows stand at indexes 0, 2 and 4, mundur rows at 1 and 3.
  const dokumen = { events: ['maju1', 'mundur1', 'maju2', 'mundur2', 'maju3'].map((kind) => baris(kind, kind)) };
  const tim = ({ aksi }: BarisEvent): Tim => (aksi.kind.startsWith('maju') ? 'maju' : 'mundur');
  const urut = ({ events }: typeof dokumen) => events.map(({ id }) => id).join(' ');

  it('moves a row among the rows of its team only', () => {
    // One step up means one step within the team: maju2 jumps over mundur1 and lands before maju1.
    expect(urut(pindahBarisKelompok(dokumen, 'maju2', -1, tim))).toBe('maju2 maju1 mundur1 mundur2 maju3');
    // The target 2 counts maju rows only, so maju1 becomes the third of them and ends up behind
    // maju3.
    expect(urut(pindahBarisKeKelompok(dokumen, 'maju1', 2, tim))).toBe('mundur1 maju2 mundur2 maju3 maju1');
    // A move that cannot happen returns the same object, which toBe checks by identity. mundur1 is
    // already first in its team, and place 3 lies beyond the three maju rows.
    expect(pindahBarisKelompok(dokumen, 'mundur1', -1, tim)).toBe(dokumen);
    expect(pindahBarisKeKelompok(dokumen, 'maju1', 3, tim)).toBe(dokumen);
  });

  // A row must pass a neighbour's position, not just reach it: from 0, exactly 50 changes nothing,
  // while from 2, 49 passes 50 and gives place 1. NaN or a start outside the list returns the
  // start.
  it.each([
    [0, 95, 2],
    [0, 50, 0],
    [2, 49, 1],
    [1, Number.NaN, 1],
    [5, 10, 5],
  ])('finds the place of a dragged row: from %i at %d', (dari, kini, ke) => {
    expect(posisiSeretUrut([10, 50, 90], dari, kini)).toBe(ke);
  });

  it('slides the rows between both places aside', () => {
    // From 0 to 2, rows 1 and 2 shift by -1; from 3 to 1, the same rows shift by 1. The dragged
    // row itself gets 0.
    expect([0, 1, 2, 3].map((i) => geserSaatSeret(i, 0, 2))).toEqual([0, -1, -1, 0]);
    expect([0, 1, 2, 3].map((i) => geserSaatSeret(i, 3, 1))).toEqual([0, 1, 1, 0]);
  });

  // For the same 20 coins, naik2 gives 320 steps when run once but 140 × 3 = 420 when run three
  // times, so the single figure is not simply multiplied.
  it.each([
    ['tangga', 'naik2', 1, 20, '+320 tangga · sesuai koin'],
    ['tangga', 'naik2', 3, 20, '+420 tangga (140 ×3)'],
    ['pacu3', 'mundur3', 1, 12, '−44 m · sesuai koin'],
    ['kualibelanga', 'maju1', 1, 30, '+3 m'],
    ['kualibelanga', 'tidakAda', 1, 30, ''],
  ])('says what a row does: %s %s ×%i for %i coins', (game, kind, n, koin, teks) => {
    expect(EFEK_BARIS_GAME[game][0]({ id: 'a', aksi: { kind, n } }, koin).teks).toBe(teks);
  });

  it('says how often a row runs its action', () => {
    const dokumen = ambilDefinisiGame('pacu').setelanBawaan();
    const [{ id, aksi }] = dokumen.events;
    // The count stands behind the effect of one run; it is not multiplied into 9 m.
    expect(efekBarisHp('pacu', { id, aksi: { ...aksi, n: 3 } }, dokumen)).toBe('Kawan +3\u00a0m ×3');
  });

  it("knows a row's coins, the game's own order, and who orders gifts on a board", () => {
    // The row says 3 coins but the result is 10, so the row's own number is not simply passed
    // through.
    expect(koinBarisHp('pacu3', { pemicu: { gift: 'Rosa', koin: 3 } })).toBe(10);
    expect(koinBarisHp('zombi', { pemicu: { gift: 'Rosa' } })).toBe(0);
    const setelan = buatSetelanBawaan();
    expect(urutanBawaan(setelan, ambilDefinisiGame('tanjakan'))).toBe(true);
    // toReversed returns a new array, so setelan keeps its order for the checks below.
    expect(urutanBawaan({ events: setelan.events.toReversed() }, ambilDefinisiGame('tanjakan'))).toBe(false);
    expect([bolehUrutGift('lari'), bolehUrutGift('pacu3'), bolehUrutGift('pacu3', setelan)]).toEqual([
      true,
      false,
      true,
    ]);
  });
});
