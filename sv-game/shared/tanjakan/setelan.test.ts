/*
 * Feeds incomplete, mistyped and old documents to the cleaners and compares what comes out with
 * literal results. Whole documents go through `bersihkanSetelanTanjakan`, while rules, speed
 * limits and overlay also have cases that call their own cleaner directly. Many expected values
 * are defaults held elsewhere, so changing a default, a range or the order of a vehicle ladder
 * shows up here too. The cases share no state: each builds its input anew with the small helpers
 * at the top.
 */
import { describe, expect, it } from 'vitest';
import { buatSetelanBawaan, DOKUMEN_BAWAAN } from './bawaan';
import {
  bersihkanAturanTanjakan,
  bersihkanBatasLaju,
  bersihkanEventTanjakan,
  bersihkanOverlayTanjakan,
  bersihkanSetelanTanjakan,
} from './setelan';

/**
 * `lain` is spread last, at the top level of the rule, so it can also replace `pemicu` or `aksi`
 * whole.
 */
const hadiah = (id: string, gift: string, kind: string, lain = {}) => ({
  id,
  pemicu: { jenis: 'hadiah', gift },
  aksi: { kind },
  ...lain,
});
/**
 * Here `lain` lands inside the trigger, unlike in `hadiah`; a field of the rule itself, such as
 * `on`, has to be spread around the result.
 */
const bebas = (jenis: string, kind = 'like', lain = {}) => ({ pemicu: { jenis, ...lain }, aksi: { kind } });
const idEvent = (dok: unknown) => bersihkanSetelanTanjakan(dok).events.map(({ id }) => id);

describe('settings document', () => {
  it('comes complete out of any value, and cleans to itself', () => {
    const bawaan = buatSetelanBawaan();
    // None of these brings usable rules: format 4 without an `events` array falls back to the
    // built-in ones, and format 2 does so even with an array.
    for (const masuk of [undefined, null, [], 'x', 7, {}, { format: 4 }, { format: 2, events: [{}] }]) {
      expect(bersihkanSetelanTanjakan(masuk)).toEqual(bawaan);
    }
    const dok = {
      format: 4,
      events: [hadiah('a', 'Rose', 'sapi')],
      aturan: { panjangArena: '1549' },
      overlay: { gaya: 'tv' },
    };
    const sekali = bersihkanSetelanTanjakan(dok);
    // The JSON round trip imitates saving and loading. A second cleaning must change nothing, or
    // settings would drift with each save.
    expect(bersihkanSetelanTanjakan(JSON.parse(JSON.stringify(sekali)))).toEqual(sekali);
  });

  it('builds the built-in settings anew each time', () => {
    const bawaan = buatSetelanBawaan();
    expect(bawaan.events.filter((event) => event.on)).toHaveLength(6);
    // Ten cells are expected: `...Array(3)` spreads to three `undefined`, which is what
    // `sel[0]?.gift` gives for an empty cell.
    expect(bawaan.papan.gift.maju.map((sel) => sel[0]?.gift)).toEqual([
      'Rose',
      ...Array(3),
      'Doughnut',
      'Hand Heart',
      ...Array(4),
    ]);
    expect(bawaan.papan.gift.mundur[4][0].gift).toBe('Bouquet Flower');
    expect(bawaan.aturan).toMatchObject({ hpTembok: 10_000, mobil: 'mbg', momenAdu: false, menang: 'keduanya' });
    expect(bawaan.overlay.on).toMatchObject({ win: false, wintarget: true });
    expect(bawaan.join).toMatchObject({ likeTiap: 20, pindahJeda: 5, share: { on: false } });
    // Writes into the first copy; the next build and the shared default document must both still
    // show their old values.
    bawaan.join.tangga[0] = 3;
    bawaan.events[0].aksi.kind = 'jet';
    expect(buatSetelanBawaan().join.tangga[0]).toBe(1);
    expect(DOKUMEN_BAWAAN.events[0].aksi.kind).toBe('gokartKawan');
  });

  it('keeps gift rules of known actions, each with an id of its own', () => {
    const events = [
      hadiah('a', 'Rose', 'sapi'),
      hadiah('a', 'TikTok', 'tidak-ada'),
      hadiah('n', 'Corgi', 'nitro'),
      bebas('like', 'like', { tiap: 9 }),
      hadiah('', 'Coral', 'jet'),
      hadiah('a', 'Hearts', 'roket'),
    ];
    const dok = bersihkanSetelanTanjakan({ format: 4, events });
    // The unknown action comes out as `sapi`, `nitro` is dropped, and the free like rule has no
    // gift. The empty id becomes `e5` from its place in the input, counted before anything is
    // dropped. The third `a` finds `a` and `ax` taken and ends as `axx`.
    expect(dok.events.map(({ id, aksi }) => [id, aksi.kind])).toEqual([
      ['a', 'sapi'],
      ['ax', 'sapi'],
      ['e5', 'jet'],
      ['axx', 'roket'],
    ]);
    // A format 4 document without a join block gets the join cleaner's own defaults, not the
    // built-in document's 20 likes and 5 s. The like rule's `tiap: 9` is not folded in, as that
    // happens for format 3.
    expect(dok.join).toMatchObject({ like: true, likeTiap: 1, pindahJeda: 60, share: { on: true } });
    // The list is cut to 80 before unusable actions are dropped, so the ten `nitro` rules use up
    // places: 80 - 10 = 70.
    const banyak = Array.from({ length: 100 }, (_, i) => hadiah(`g${i}`, `Gift ${i}`, i < 10 ? 'nitro' : 'sapi'));
    expect(idEvent({ format: 4, events: banyak })).toHaveLength(70);
  });

  // In the first row "Gas!" would join a team, so `go` is tried and is free. In the second `go`
  // and `gas` are both join words, which leaves `ayo`. In the third the word is free and stays.
  it.each([
    [{ kataMaju: 'gas', kataMundur: 'rem' }, 'Gas!', 'go'],
    [{ kataMaju: 'go', kataMundur: 'gas' }, 'go', 'ayo'],
    [{}, 'dorong', 'dorong'],
  ])('with the join words %o the comment challenge takes "%s" as "%s"', (join, kata, keluar) => {
    const { events } = buatSetelanBawaan();
    expect(bersihkanSetelanTanjakan({ format: 4, events, join, aturan: { go: { kata } } }).aturan.go.kata).toBe(keluar);
  });

  it('reads every trigger of a single rule', () => {
    expect(
      bersihkanEventTanjakan({ pemicu: { jenis: 'komentar', kata: ' ' }, aksi: { kind: 'nitro', n: '5' } }, 2),
    ).toEqual({
      id: 'e3',
      on: true,
      pemicu: { jenis: 'komentar', kata: '!dorong' },
      aksi: { kind: 'nitro', n: 5 },
    });
    expect(bersihkanEventTanjakan(bebas('follow')).pemicu).toEqual({ jenis: 'follow' });
    // `constructor` exists on every plain object's prototype; it must not pass for a known
    // trigger.
    expect(bersihkanEventTanjakan(bebas('constructor')).pemicu.jenis).toBe('hadiah');
  });
});

describe('older documents', () => {
  it('formats 1 and 2 keep all but their rules', () => {
    const dok = bersihkanSetelanTanjakan({
      format: 2,
      events: [hadiah('a', 'Rose', 'sapi')],
      aturan: { hpTembok: 700 },
      overlay: { on: { win: true }, cara: 'link' },
      papan: { koin: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] },
    });
    expect(dok.events).toEqual(buatSetelanBawaan().events);
    expect(dok.join).toMatchObject({ likeTiap: 20, tampil: { komentar: false, like: false, tangga: false } });
    // `game.win` is false because the document has `on` but no `game` record, and its `cara:
    // 'link'` then turns the game window off for the widgets.
    expect([dok.aturan.hpTembok, dok.papan.koin[9], dok.overlay.on.win, dok.overlay.game.win]).toEqual([
      700,
      10,
      true,
      false,
    ]);
  });

  it('format 3 folds its free rules into the join block', () => {
    const events = [
      bebas('like', 'like', { tiap: 25 }),
      { ...bebas('share', 'tnt'), on: false },
      bebas('follow', 'buldoserKawan'),
      hadiah('a', 'Rose', 'roket'),
    ];
    const dok = bersihkanSetelanTanjakan({
      format: 3,
      events,
      overlay: { ph: { gratis: false } },
      join: { komentar: false },
    });
    expect(dok.events.map(({ id }) => id)).toEqual(['a']);
    // `tingkat` is the action's index in a team's ladder: `tnt` is at 3, `buldoserKawan` at 2.
    // Comments count although the document said false, and the panel's `gratis: false` hides the
    // free rows but leaves `tangga` on.
    expect(dok.join).toMatchObject({
      komentar: true,
      likeTiap: 25,
      share: { on: false, tingkat: 3 },
      follow: { on: true, tingkat: 2 },
      tampil: { komentar: false, follow: false, tangga: true },
    });
  });

  it('format 3 in join mode puts the gift that joined a team first', () => {
    const dok = {
      format: 3,
      mode: 'join',
      events: [hadiah('a', 'Corgi', 'jet'), hadiah('b', 'Rose', 'tnt'), hadiah('gabung-maju', 'TikTok', 'gokartLawan')],
      join: { giftMaju: { gift: 'rose', giftId: 5655 }, giftMundur: { gift: 'TIKTOK' }, komentar: false },
    };
    const { events, join } = bersihkanSetelanTanjakan(dok);
    // `b` gives the same gift as `giftMaju` but pushes for the other team, so it goes and a new
    // rule with the first vehicle takes its place. The TikTok rule already belongs to its team and
    // keeps its action; its id clashes with the new rule's and gets an `x`.
    expect(events.map(({ id, pemicu, aksi }) => [id, pemicu.gift, aksi.kind])).toEqual([
      ['gabung-maju', 'rose', 'gokartKawan'],
      ['gabung-majux', 'TikTok', 'gokartLawan'],
      ['a', 'Corgi', 'jet'],
    ]);
    expect(join.komentar).toBe(false);
  });

  it('the rules kept aside for the new version count again', () => {
    const cadang = { versiPilih: 'klasik', hpTembok: 900, tampilan: '2.5d', versiCadang: { baru: { hpTembok: 500 } } };
    // The kept rules replace the outer ones whole, so 500 beats 900; the display keys `tampilan`
    // and `versiPilih` still come from outside.
    expect(bersihkanAturanTanjakan(cadang)).toEqual({
      ...bersihkanAturanTanjakan({}),
      hpTembok: 500,
      tampilan: '2.5d',
      versiPilih: 'klasik',
    });
    expect(bersihkanAturanTanjakan({ ...cadang, versiPilih: 'baru' }).hpTembok).toBe(900);
  });
});

describe('rules', () => {
  // Length goes in steps of 100, so 1550 becomes 1600. A positive value below the range is raised
  // to the minimum (5 to 10), whereas zero, negative or unreadable input takes the default.
  it.each([
    [
      { panjangArena: 1550, meterKoin: 5, meterLike: 0.3 },
      { panjangArena: 1600, meterKoin: 10, meterLike: 0.5 },
    ],
    [
      { panjangArena: 50_000, meterKoin: -3, meterLike: 1.26 },
      { panjangArena: 10_000, meterKoin: 0, meterLike: 1.3 },
    ],
    [
      { meterLike: 'abc', likeMaksKoin: 0, meterFollow: 0.1 },
      { meterLike: 0, likeMaksKoin: 1, meterFollow: 0.5 },
    ],
    [
      { mobil: 'klasik', finish: 'x', menang: 'timer' },
      { mobil: 'klasik', finish: 'ganti', menang: 'timer' },
    ],
  ])('%o', (masuk, keluar) => expect(bersihkanAturanTanjakan(masuk)).toMatchObject(keluar));

  // The columns are comfortable, straight and top speed, in km/h; they never fall from left to
  // right unless the straight one is 0, meaning off. 5000 m in 100 s is 50 m/s, so 180 caps the
  // top speed. The older `batasTampil` values are in m/s: 30 x 3.6 = 108.
  it.each([
    [{}, 100, 180, 240],
    [{ kmjMaks: 50 }, 80, 80, 80],
    [{ kmjNyaman: 300, kmjMaks: 240 }, 240, 240, 240],
    [{ kmjLurus: 90 }, 100, 100, 240],
    [{ kmjLurus: 0 }, 100, 0, 240],
    [{ mobilDiamKencang: false }, 100, 0, 240],
    [{ panjangArena: 5000, waktuTercepat: 100 }, 100, 180, 180],
    [{ batasTampil1: 30, batasTampil2: 40 }, 108, 144, 240],
    [{ batasTampil2: 0 }, 100, 0, 240],
  ])('speed limits of %o', (masuk, kmjNyaman, kmjLurus, kmjMaks) => {
    expect(bersihkanBatasLaju(masuk)).toEqual({ kmjNyaman, kmjLurus, kmjMaks, mobilDiamKencang: kmjLurus > 0 });
  });
});

describe('overlay', () => {
  it('cleans positions, themes and panels, and drops what it does not know', () => {
    const overlay = bersihkanOverlayTanjakan({
      letak: { tegak: { win: { x: 1.5, y: '0.25', s: 3 }, tim: { w: 900.55 }, lain: { x: 0 } } },
      tema: { win: { gaya: 'terang' }, pahlawan: { gaya: 'led' }, tim: 'x' },
      ph: { kiri: ' ', warnaKiri: '#ABCDEF', warnaKanan: 'red', jarak: 99 },
      ruangAtas: '12.6',
      ruangSisi: 'bawah',
      cadangVersi: { klasik: { on: { win: true } }, '3d': {}, baru: 5 },
    });
    // `tim` gave a width alone, so its place and size come from the 3D defaults. Widgets without a
    // position stay absent, which leaves `datar` empty.
    expect(overlay.letak).toEqual({
      tegak: { win: { x: 1, y: 0.25, s: 2.5 }, tim: { x: 0.06, y: 0.6, s: 0.85, w: 200 } },
      datar: {},
    });
    expect(overlay.tema).toEqual({ win: { gaya: 'krom', aksen: '' } });
    expect(overlay.ph).toMatchObject({ kiri: 'PAHLAWAN', warnaKiri: '#abcdef', warnaKanan: '#ff6b5e', jarak: 30 });
    expect([overlay.ruangAtas, overlay.ruangSisi]).toEqual([13, 'atas']);
    // `3d` is not a version that can be chosen, and 5 is no record, so both are dropped.
    expect(Object.keys(overlay.cadangVersi)).toEqual(['klasik']);
  });

  it('cleans the canvas elements by what each may change', () => {
    const { baru } = bersihkanOverlayTanjakan({
      baru: {
        besar: { x: 0.5, uk: null },
        pita: { x: 0.5, y: 0.1, atur: false, lh: 9, lw: 9 },
        penonton: { uk: 1.4, on: false },
        top3: { on2d: true },
      },
    });
    // `uk: null` ends at the minimum 0.5, not at the default 1. `atur` was not given and turns on
    // because `x` is not 0.
    expect(baru.besar).toMatchObject({ x: 0.5, uk: 0.5, atur: true });
    // `pita` spans the width, so its `x` stays 0; it may stretch in height but not in width, so
    // `lw` stays 1.
    expect(baru.pita).toMatchObject({ x: 0, y: 0.1, atur: false, lh: 1.6, lw: 1 });
    expect(baru.penonton).toMatchObject({ uk: 1, on: false, atur: false });
    expect([baru.top3.on2d, baru.go.on2d]).toEqual([true, undefined]);
  });
});
