/*
 * Checks how gifts, presses and the gap move the runners, their props, the finish gate and the
 * spectators, without drawing anything. A test builds its own race with `adeganUji`, sends gifts
 * with `beri` and lets time pass with `jalan`, whose callback samples the state after a step. What
 * shows only for a moment, such as a flight or a peak, has to be caught in that callback; what
 * must remain is read afterwards. Nothing moves between two calls of `jalan`, so the seconds given
 * to it set the moment that is tested.
 */
import { describe, expect, it } from 'vitest';
import { tambahPenontonKualibelanga } from '../dunia';
import { posisiGapuraKualibelanga } from '../dunia/gapura';
import { pulihkanAdeganKualibelanga } from '.';
import { adeganUji } from './bantu-uji';

describe('actions', () => {
  it.each([
    ['maju1', 'pantul', 'kbKrenyes'],
    ['maju2', 'luncur', 'kbKletak'],
    ['maju3', 'dorong', 'kbWuss'],
    ['maju4', 'terbang', 'kbTampah'],
    ['maju5', 'tunggang', 'kbKomodo'],
    ['mundur1', 'peleset', 'kbSret'],
    ['mundur2', 'mundur-loncat', 'kbHah'],
    ['mundur3', 'seret', 'kbSoang'],
    ['mundur4', 'gerobak', 'kbGerobak'],
    ['mundur5', 'lempar', 'kbOseng'],
  ] as const)('%s flies, sticks, plays its style, and leaves nothing behind', (kind, gaya, suara) => {
    const { keadaan, beri, jalan, bunyi } = adeganUji();
    const terlihat = new Set<unknown>();
    beri(kind);
    // Thirty seconds are enough for the gift to fly, stick, run out and leave, so the checks below
    // see the rest state.
    jalan(30, () => {
      // In the air means that a projectile exists and its prop has not stuck yet.
      if (keadaan.proyektil.length && !keadaan.tempel[kind]) terlihat.add('melayang');
      // `akhir` stays null while the prop holds, so styles that are seen while it leaves do not
      // count.
      if (keadaan.tempel[kind]?.akhir === null) terlihat.add(keadaan.vis.gaya);
    });
    expect([...terlihat]).toEqual(expect.arrayContaining(['melayang', gaya]));
    expect(bunyi[0]).toBe(suara);
    expect([keadaan.tempel, keadaan.proyektil, keadaan.vis.gaya, keadaan.vis.lempar]).toEqual([{}, [], null, null]);
    expect(Math.abs(keadaan.vis.rot) + Math.abs(keadaan.vis.dx) + keadaan.vis.angkat).toBeCloseTo(0);
  });

  it('tosses him once for two woks, over any other style, and lands him upright', () => {
    const { keadaan, beri, jalan } = adeganUji();
    beri('maju5');
    jalan(1);
    beri('mundur5');
    // At 0.9 s the toss is under way, and its object is kept to be compared by identity after the
    // second wok.
    jalan(0.9);
    const { lempar } = keadaan.vis;
    beri('mundur5', 'Sari');
    let puncak = 0;
    jalan(1.5, () => {
      puncak = Math.max(puncak, keadaan.vis.angkat);
    });
    // The second wok raises the count to 2, but `lempar` must still be the same object: a new one
    // would mean that the toss began again.
    expect(keadaan.tempel.mundur5?.n).toBe(2);
    expect(keadaan.vis.lempar).toBe(lempar);
    expect(puncak).toBeCloseTo(192, 0);
    // It is now 2.4 s since the first wok: he is upright again but still in the toss style, and
    // turns to `gencet` within the next 0.5 s.
    expect(keadaan.vis).toMatchObject({ gaya: 'lempar', rot: 0, ekspresi: 'pusing' });
    jalan(0.5);
    expect(keadaan.vis.gaya).toBe('gencet');
  });

  it('pops once for a flood of likes', () => {
    const { beri, jalan, bunyi } = adeganUji();
    // Sends a like after each step for a second, and still a single sound may come of it.
    jalan(1, () => beri('likeMaju'));
    expect(bunyi).toEqual(['kbPop']);
  });

  it('gives a restored race its props back, which leave with their streams or with a reset', () => {
    const lama = adeganUji();
    lama.beri('mundur5');
    lama.jalan(1);
    const { pentas, keadaan, inti, jalan, beri } = adeganUji();
    // The core takes its state back first, for the props are rebuilt from what it then holds.
    inti.dariPotret(lama.inti.potret());
    pulihkanAdeganKualibelanga(pentas);
    jalan(0.1);
    expect(keadaan.tempel.mundur5).toMatchObject({ n: 1, akhir: null });
    // The style is back, but he stays on the ground: a restore does not play the toss again.
    expect(keadaan.vis).toMatchObject({ gaya: 'lempar', angkat: 0, rot: 0 });
    jalan(30);
    expect(keadaan.tempel).toEqual({});
    beri('maju4');
    jalan(1);
    // No step follows the reset, so the props must go at once and not in the next update.
    inti.reset();
    expect(keadaan.tempel).toEqual({});
  });
});

describe('poses', () => {
  // A boost of the first tier lifts the hop from 46 to 46 × 1.4 = 64.4, while under `maju4` a
  // press gives no hop at all. A Set keeps the order of insertion, so the list also checks the
  // order in which the sack's shapes first appear.
  it.each([
    [null, 46, ['tinggi', 'regang', 'tegak', 'mampat']],
    ['maju1', 46 * 1.4, ['tinggi', 'regang', 'tegak', 'mampat']],
    ['maju4', 0, ['terbang']],
  ] as const)('a hop under %s peaks at %d', (kind, tinggi, karung) => {
    const { keadaan, inti, beri, jalan } = adeganUji();
    if (kind) beri(kind);
    jalan(kind === 'maju4' ? 1 : 0.5);
    inti.tekan();
    const bentuk = new Set<string>();
    let puncak = 0;
    jalan(0.45, () => {
      bentuk.add(keadaan.vis.karung);
      puncak = Math.max(puncak, keadaan.vis.y);
    });
    expect(puncak).toBeCloseTo(tinggi, 0);
    expect([...bentuk]).toEqual(karung);
  });

  it.each([
    ['mundur3', 'pamer'],
    ['maju4', 'kaget'],
  ] as const)('%s during a show-off leaves the rival %s', (kind, wajah) => {
    const { keadaan, inti, beri, jalan } = adeganUji();
    // A negative gap puts the rival ahead, where he shows off.
    inti.setGap(-300);
    beri(kind);
    jalan(0.9);
    expect(keadaan.belanga.ekspresiNow).toBe(wajah);
    expect(keadaan.belanga.x).toBeGreaterThan(570);
  });
});

describe('world', () => {
  it.each([50, -300])('brings the finish to the leader’s nose with a gap of %d m', (gap) => {
    const { pentas, inti, jalan } = adeganUji();
    expect(posisiGapuraKualibelanga(pentas)[0]).toMatchObject({ label: 'START', x: 430 });
    inti.setGap(gap);
    // Runs the full 60 s that `adeganUji` sets as the duration, so the gate has arrived. With the
    // rival behind, the leader is the hero at 400 and the gate stands at 430.
    jalan(60);
    expect(posisiGapuraKualibelanga(pentas)[1].x).toBeCloseTo(Math.max(400, pentas.xSaingan()) + 30);
  });

  it('has the winner in front for the photo when a last gift turns the race', () => {
    const { pentas, keadaan, inti, beri, jalan } = adeganUji();
    inti.setGap(-400);
    jalan(59.2);
    // The gift comes 0.8 s before the end of the 60 s, so the rival has to fall back behind 400 in
    // that time.
    beri('maju5');
    jalan(0.8);
    expect(keadaan.hasil?.hasil).toBe('menang');
    expect(pentas.xSaingan()).toBeLessThan(400);
  });

  it('adds nobody twice, and makes room by who has passed, then by level', () => {
    const { pentas, keadaan } = adeganUji();
    const masuk = (...nama: string[]) => {
      for (const satu of nama) tambahPenontonKualibelanga(pentas, satu, 'maju');
      return keadaan.penonton.map((orang) => orang.nama[0]).join('');
    };
    const panjang = 'a'.repeat(30);
    keadaan.kt[panjang] = 500;
    // The long name counts once and the empty one not at all, which makes twelve with the eleven
    // letters after it.
    expect(masuk(panjang, panjang, '', ...'bcdefghijkl')).toBe('abcdefghijkl');
    // The thirteenth takes the place of `b`, since `a` is protected by its 500; the place in the
    // list is kept.
    expect(masuk('X')).toBe('aXcdefghijkl');
    // `f` is now far off to the left, so Y takes its place before anybody still in view has to go.
    // Z then replaces `c`.
    keadaan.penonton[5].x = -100;
    expect(masuk('Y', 'Z')).toBe('aXZdeYghijkl');
  });
});
