/*
 * Tests how the action panel's entries are built from actions, resistance gifts and the tanjakan
 * game, and how stored panels are kept in line with them. `buka` writes the gifts and the action
 * document straight into the state, so no load takes place and the first request seen is a save.
 * The first group reads the built lists directly; the second runs `selaraskanPanduan` and checks
 * the look in the state or in the saved request.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { bukaDuniaKontrol } from '../../../../uji/dunia-kontrol';
import type { AksiKustom } from '../../model-aksi';
import type { Gift, KeadaanAplikasi } from '../../toko/keadaan';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * All cost one coin, so sorting by price leaves their order as it was built.
 */
const GIFTS: Gift[] = [
  { id: '5655', name: 'Rose', coin: 1, img: 'https://g/rose.png' },
  { id: '5269', name: 'TikTok', coin: 1, img: 'https://g/tiktok.png' },
  { id: '6064', name: 'GG', coin: 1, img: '' },
];

/**
 * `isi` is spread last and can replace the gifts or add other state, such as a look or an account.
 */
async function buka(actions: AksiKustom[], isi: Partial<KeadaanAplikasi> = {}, perlawanan = {}) {
  const dunia = bukaDuniaKontrol({ 'PUT /v1/overlay': ({ body }: { body: object }) => body });
  const toko = await import('../../toko');
  (await import('../../api/token')).simpanToken({ access: 'a' });
  const aksi = { state: 'siap' as const, version: 1, data: { v: 1, actions, points: [], perlawanan } };
  toko.ubahKeadaan({ gifts: GIFTS, docs: { aksi }, ...isi });
  return { ...dunia, ...toko, ...(await import('./isi-panel-aksi')) };
}

/**
 * `nama` goes into the trigger's gift field, where the tests put either a name or an id.
 */
const gift = (id: string, nama: string) => ({ id, type: 'gift' as const, gift: nama });

describe('the entries of the panel', () => {
  it('are one for each way to start an action', async () => {
    // Triggers 1 and 2 both mean Rose, so only the first makes an entry, and the second like
    // trigger is dropped the same way. The donation gets no entry of its own in "a", but its
    // amount and code appear on the others. In "b" it is the only trigger and does get one. "c" is
    // off, and a comment trigger alone gives "d" nothing to show.
    const { buatItemPanduan } = await buka([
      {
        id: 'a',
        on: true,
        name: ' Loncat ',
        triggers: [
          gift('1', 'rose'),
          gift('2', '5655'),
          { id: '3', type: 'like' },
          { id: '4', type: 'like', every: 50 },
          { id: '5', type: 'donasi', minRp: 5000, kode: 'kopi susu' },
          { id: '6', type: 'komentar', text: 'x' },
        ],
      },
      { id: 'b', on: true, triggers: [{ type: 'donasi', minRp: 1000 }] },
      { id: 'c', on: false, triggers: [gift('1', 'rose')] },
      { id: 'd', on: true, triggers: [{ type: 'komentar', text: 'x' }] },
    ]);
    // The code is cut to its first word, and the duration is at least 1.
    const umum = { act: 'Loncat', label: 'Loncat', actionId: 'a', rp: 5000, kode: 'kopi', dur: 1 };
    // Entries without a price come first, whatever action they belong to. The key "b:p0" uses the
    // trigger's position because it has no id.
    expect(buatItemPanduan()).toMatchObject([
      { key: 'a:3', ev: 'like', evN: 100, ...umum },
      { key: 'b:p0', act: 'Aksi', rp: 1000, ev: '', gift: '' },
      { key: 'a:1', gift: 'Rose', giftId: '5655', coin: 1, img: 'https://g/rose.png', ...umum },
    ]);
  });

  it('follow the game that is asked for', async () => {
    const aksi = ['global', 'zombi', 'tangga'].map((scope) => ({
      id: scope,
      scope,
      on: true,
      triggers: [gift('1', 'rose')],
    }));
    const { buatItemPanduan } = await buka(aksi);
    const id = (game?: string) => buatItemPanduan(game).map(({ actionId }) => actionId);
    // Without a game every scope is included; with one, only global actions and its own.
    expect([id(), id('zombi')]).toEqual([
      ['global', 'zombi', 'tangga'],
      ['global', 'zombi'],
    ]);
  });

  it('show a resistance gift once, whatever else it starts', async () => {
    // One is given by id and the other by a lower-case name, so both ways of finding a gift are
    // covered.
    const [rose, tiktok] = [{ id: 'rose' }, { name: 'tiktok', coin: 1 }];
    // Serious mode starts and ends with the same gift, Rose. The action's own Rose trigger must
    // give way to it, leaving only GG for the action.
    const { buatItemPanduan } = await buka(
      [{ id: 'a', on: true, triggers: [gift('1', 'Rose'), gift('2', 'GG')] }],
      {},
      { serius: { gift: rose, batal: { id: '5655' } }, skip: { gift: tiktok }, sapu: { gift: null } },
    );
    expect(buatItemPanduan()).toMatchObject([
      { actionId: 'a', gift: 'GG' },
      { actionId: '_serius', gift: 'Rose', label: 'Nyalakan / batal mode serius', aktifSerius: true, batal: true },
      { actionId: '_skip', gift: 'TikTok', giftId: '5269', label: 'Skip aksi', batal: false },
    ]);
  });

  it('are the 60 cheapest', async () => {
    // Prices run down from 70 to 1, so the cheapest gifts come last in the input.
    const gifts = Array.from({ length: 70 }, (_, i) => ({ id: `${i}`, name: `G${i}`, coin: 70 - i }));
    const aksi = gifts.map(({ id, name }) => ({ id, on: true, triggers: [gift('1', name)] }));
    // Added last, so only the sorting can bring it to the front. It takes one of the 60 places,
    // which leaves room for the gifts costing 1 to 59.
    aksi.push({ id: 'f', on: true, triggers: [{ id: '1', type: 'follow' }] } as never);
    const { buatItemPanduan } = await buka(aksi, { gifts });
    const items = buatItemPanduan();
    expect(items).toHaveLength(60);
    expect([items[0].ev, items[1].coin, items[59].coin]).toEqual(['follow', 1, 59]);
  });

  it('hold the tanjakan game’s own gifts and free events', async () => {
    // "e1" names its gift without an id, "e2" has the id as a number, and "e3" is off and must not
    // appear. Sharing is off too.
    const data = {
      format: 4,
      events: [
        { id: 'e1', pemicu: { jenis: 'hadiah', gift: 'GG', koin: 5 }, aksi: { kind: 'trukLawan', n: 2 } },
        { id: 'e2', pemicu: { jenis: 'hadiah', gift: 'Rose', giftId: 5655, koin: 1 }, aksi: { kind: 'bensin', n: 2 } },
        { id: 'e3', on: false, pemicu: { jenis: 'hadiah', gift: 'TikTok' }, aksi: { kind: 'sapi' } },
      ],
      aturan: { meterKoin: 20 },
      join: { likeTiap: 10, follow: { on: true, tingkat: 1 }, share: { on: false }, tampil: { like: true } },
    };
    // The picture address expected below has the origin of this overlay address.
    const { buatItemPanduan } = await buka([], {
      tanjakan: { data, simpan: '', error: '' },
      me: { overlayUrl: 'https://sv.test/o?t=1' },
    });
    const items = buatItemPanduan('tanjakan');
    expect(items.map(({ key }) => key)).toEqual([
      'tn:gratis-maju-like',
      'tn:gratis-maju-follow',
      'tn:gratis-mundur-like',
      'tn:gratis-mundur-follow',
      'tn:e1',
      'tn:e2',
    ]);
    expect(items).toMatchObject([
      { ev: 'like', evN: 10, tim: 'ki', act: 'Hati', ket: '+15 m per like' },
      { ev: 'follow', evN: 0, tim: 'ki', act: 'Ambulans', ket: '+100 m maju' },
      { tim: 'kn' },
      { tim: 'kn', ket: '−100 m mundur' },
      {
        gift: 'GG',
        giftId: '6064',
        tim: 'kn',
        act: 'Mobil derek ×2',
        ket: '−100 m mundur',
        aimg: 'https://sv.test/game/aksi/trukLawan.webp',
      },
      { gift: 'Rose', img: 'https://g/rose.png', tim: 'ki', ket: expect.stringMatching(/ ×2$/) },
    ]);
    // The tanjakan entries belong to that game alone, and there are no actions here, so another
    // game gets an empty panel.
    expect(buatItemPanduan('zombi')).toEqual([]);
  });
});

describe('keeping the panels in line', () => {
  const aksi = [{ id: 'a', on: true, triggers: [gift('1', 'rose')] }];
  // A function, so that each look gets its own panel object.
  const guide = () => ({ on: true, items: [] });
  // "pacu" has no panel and "tangga" no look at all; both must be passed over without an error.
  const look = () => ({
    widgets: { guide: guide() },
    games: {
      zombi: { widgets: { guide: guide() } },
      tanjakan: { widgets: { guide: guide() } },
      pacu: { widgets: {} },
      tangga: null as never,
    },
  });

  it('saves every changed panel at once, and nothing when none has changed', async () => {
    const { apa, permintaan, selaraskanPanduan } = await buka(aksi, { look: look() });
    selaraskanPanduan();
    // Longer than the 500 ms save delay, so the request has been made.
    await vi.advanceTimersByTimeAsync(600);
    const { widgets, games } = permintaan[0].body;
    expect([widgets.guide.items, games.zombi.widgets.guide.items].map((isi) => isi[0].gift)).toEqual(['Rose', 'Rose']);
    // The game's own gifts are not known yet.
    expect(games.tanjakan.widgets.guide.items).toEqual([]);
    // A panel is only refreshed, not created where a game has none.
    expect(games.pacu.widgets).not.toHaveProperty('guide');
    // The state now holds the new entries, so the second run finds no difference and makes no
    // further request.
    selaraskanPanduan();
    await vi.advanceTimersByTimeAsync(600);
    expect(apa()).toEqual(['PUT /v1/overlay']);
  });

  it('leaves the account’s panel alone once every game has its own', async () => {
    const { ambilKeadaan, selaraskanPanduan } = await buka(aksi, { look: look(), me: { perGameV: 1 } });
    selaraskanPanduan();
    const { widgets, games } = ambilKeadaan().look!;
    // Read without moving the clock, because a change reaches the state before it is saved.
    expect([widgets?.guide.items, games?.zombi.widgets?.guide.items]).toMatchObject([[], [{ gift: 'Rose' }]]);
  });

  it('does nothing without a panel of the account’s that games could follow', async () => {
    // The "zombi" look still has a panel, yet without the account's it is left alone as well.
    const { ambilKeadaan, selaraskanPanduan } = await buka(aksi, { look: { ...look(), widgets: {} } });
    const lama = ambilKeadaan().look;
    selaraskanPanduan();
    // The identical object shows that no edit was made at all, not merely one with equal content.
    expect(ambilKeadaan().look).toBe(lama);
  });
});
