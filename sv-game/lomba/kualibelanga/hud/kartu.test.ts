/*
 * Plays gifts into a simulated HUD and checks which cards they become, where these stand and how
 * long they last. Gifts enter through beri or inti.terimaGift, jalan lets time pass, and the
 * result is read from the shared keadaan. Each test builds its own HUD, so no card carries over
 * from one to the next. The order of gifts and pauses is part of each case, because cards join,
 * wait or lapse by the time between them.
 */
import { expect, it } from 'vitest';
import { hudUji } from './bantu-uji';

it('counts a giver’s run of small gifts on one card, and keeps five cards a team', () => {
  const { keadaan, jalan, beri } = hudUji();
  for (let i = 0; i < 10; i++) {
    beri('maju1', 'Ani');
    jalan(1);
  }
  expect(keadaan.mini.maju).toMatchObject([{ nama: 'Ani', n: 10 }]);
  jalan(1);
  // A sixth card pushes out the oldest. F displaces Ani's card and the second Ani displaces B's,
  // so her last gift starts again at 1 instead of adding to her earlier run.
  for (const nama of ['Ani', 'B', 'C', 'D', 'E', 'F', 'Ani']) beri('maju1', nama);
  expect(keadaan.mini.maju.map(({ nama, n }) => nama + n)).toEqual(['C1', 'D1', 'E1', 'F1', 'Ani1']);
});

it('lets two new cards in at a step, the highest tier first, and names three givers of a gift', () => {
  const { keadaan, inti, jalan, beri } = hudUji();
  const per = Object.fromEntries(['A', 'B', 'UJI · C', 'D', 'E'].map((nama) => [nama, { n: 1 }]));
  // One call brings five givers with one gift each, as when several gifts fall into the same step.
  inti.terimaGift({ kind: 'maju2', n: 5, per });
  beri('mundur4', 'Raja');
  jalan();
  expect(keadaan.splash.map(({ nama }) => nama)).toEqual(['Raja', 'A']);
  jalan();
  // A and B get cards of their own. The third card names UJI · C and counts D and E in lain, which
  // makes 2.
  expect(keadaan.splash.slice(2)).toMatchObject([
    { nama: 'B', lain: 0, slot: 1, tumpuk: 0 },
    { nama: 'UJI · C', lain: 2, slot: 0, tumpuk: 0 },
  ]);
  // UJI · C has a card but stays out of the crowd, and so do D and E, who were only counted.
  expect(keadaan.penonton.map(({ nama }) => nama).sort()).toEqual(['A', 'B', 'Raja']);
});

it('gives a new side card the slot that the team’s newest does not hold', () => {
  const { keadaan, jalan, beri } = hudUji();
  for (const nama of ['A', 'B', 'C']) {
    // With 0.9 s between gifts the newest card alternates between the slots: B follows A into the
    // other one, and C returns to slot 0.
    beri('maju2', nama);
    jalan(0.9);
  }
  expect(keadaan.splash).toMatchObject([{ nama: 'C', slot: 0 }]);
});

it('turns a combo gold at the seventh gift, once, and sets two teams’ splashes against each other', () => {
  const { keadaan, bunyi, jalan, beri } = hudUji();
  const emas = Array.from({ length: 8 }, () => {
    beri('maju4', 'Ani');
    jalan(1);
    return keadaan.splash[0].emas;
  });
  // The index counts from zero, so 6 is the seventh gift. The eighth finds the card gold already
  // and must not sound kbBeruntun again.
  expect(emas.indexOf(true)).toBe(6);
  expect(bunyi.filter(({ kunci }) => kunci === 'kbBeruntun')).toEqual([{ kunci: 'kbBeruntun', kuat: 0.6 }]);
  beri('mundur5', 'Budi');
  jalan(0.25);
  expect(keadaan.splash).toMatchObject([
    { n: 8, duel: 1, dur: 2.5 },
    { nama: 'Budi', duel: 1, emas: false },
  ]);
  expect(keadaan).toMatchObject({ getar: 0.7, kilatWarna: '#D8ECFF', kilatBawah: true });
});

it('takes the small cards off the stage for a duel, three seconds at most, and gives them their time afterwards', () => {
  const { keadaan, jalan, beri } = hudUji();
  const umurKecil = () => [...keadaan.mini.maju, ...keadaan.splash.filter(({ jenis }) => jenis === 'samping')];
  // A card held back at age 0 yields its name and any other its age, so a list of names alone
  // proves that all small cards are fully withdrawn.
  const diluar = () => umurKecil().map(({ nama, t }) => (t === 0 ? nama : t));
  beri('maju1', 'Ani');
  beri('mundur3', 'Budi');
  jalan(0.8);
  beri('maju5', 'Raja');
  beri('mundur5', 'Ratu');
  jalan(0.5);
  beri('maju1', 'Cici');
  jalan(1.8);
  expect(diluar()).toEqual(['Ani', 'Cici', 'Budi']);
  jalan(1);
  expect(umurKecil().map(({ t }) => t > 0.5 && t < 1)).toEqual([true, true, true]);
  jalan(2);
  // Four duels 0.8 s apart make 3.2 s without a break, which is past MENGALAH_MAKS. Dedi's card
  // must therefore age normally although big splashes still stand.
  for (let i = 0; i < 4; i++) {
    beri('maju5', `Raja ${i}`);
    beri('mundur5', `Ratu ${i}`);
    jalan(0.8);
  }
  beri('maju1', 'Dedi');
  jalan(0.3);
  expect(keadaan.mini.maju.at(-1)?.t).toBeCloseTo(0.3);
});

it('shows a gift that is held once, when it arrives, and a like as a count and a heart', () => {
  const { keadaan, inti, jalan, beri } = hudUji();
  inti.keSisa(0.1);
  jalan(1);
  beri('maju3', 'Ani');
  // The set compares objects by identity: one card seen in many steps counts once, while a second
  // card for the same held gift would show up.
  const kartu = new Set<object>();
  jalan(12, () => keadaan.splash.forEach((satu) => void kartu.add(satu)));
  expect([keadaan.ronde, keadaan.meter.maju > 0]).toEqual([2, true]);
  expect([...kartu]).toMatchObject([{ tunda: true }]);
  beri('likeMundur', 'Budi', 4);
  jalan(2);
  beri('likeMundur', 'Cici', 6);
  expect(keadaan).toMatchObject({ like: { mundur: { n: 10 } }, splash: [], mini: { mundur: [] } });
  expect(keadaan.proyektil.at(-1)).toMatchObject({ masuk: 'hati', dari: 1 });
});

it('keeps the gifts of a finish and its result until the next ready phase, and then gives each of a team its time', () => {
  const { keadaan, inti, jalan, beri } = hudUji();
  inti.keSisa(0.1);
  jalan(0.2);
  beri('maju4', 'Ani');
  jalan(2.3);
  for (const nama of ['Budi', 'Cici', 'Dedi', 'Eka', 'Eka']) beri('maju4', nama);
  beri('maju5', 'Raja');
  beri('mundur2', 'Fani');
  // The key holds name, count and arrow, so a card whose count changed while it stood would be
  // listed twice. Eka's two gifts appear only as 2, which means that they were joined while
  // waiting.
  const mulai = new Map<string, number>();
  jalan(15, () => {
    if (keadaan.fase === 'hasil') expect(keadaan.splash).toEqual([]);
    // Those of the ready phase say that they are for the next race.
    for (const { nama, n, tunda } of keadaan.splash) {
      const kartu = `${nama} ${n}${tunda ? ' →' : ''}`;
      if (!mulai.has(kartu)) mulai.set(kartu, Math.round(keadaan.now));
    }
  });
  const [awal] = mulai.values();
  // Starts are relative to the first card. The teams run side by side, so Fani begins together
  // with Raja, while the cards of maju follow each other every 2 s. From the fourth second on the
  // arrow is gone.
  expect([...mulai].map(([kartu, t]) => [kartu, t - awal])).toEqual([
    ['Raja 1 →', 0],
    ['Fani 1 →', 0],
    ['Eka 2 →', 2],
    ['Ani 1', 4],
    ['Budi 1', 6],
    ['Cici 1', 8],
    ['Dedi 1', 10],
  ]);
});

it('gives each giver of a big gift a card, also when a slow frame brings them together', () => {
  const { keadaan, inti, jalan } = hudUji();
  const per = Object.fromEntries(['A', 'B', 'C', 'D', 'E'].map((nama) => [nama, { n: 1 }]));
  inti.terimaGift({ kind: 'maju4', n: 5, per });
  const kartu = new Map<string, number>();
  jalan(8, () => {
    for (const { nama, lain } of keadaan.splash) kartu.set(nama, lain);
  });
  // Unlike the tier 2 gift above, which folds its later givers into one card, a tier 4 gift leaves
  // lain at 0 for all five.
  expect(Object.fromEntries(kartu)).toEqual({ A: 0, B: 0, C: 0, D: 0, E: 0 });
});

it('folds a flood into the cards that stand, and keeps nothing of it afterwards', () => {
  const { keadaan, jalan, beri } = hudUji({ durasi: 200 });
  let urut = 0;
  const terbanyak = { kartu: 0, antre: 0, lain: 0 };
  jalan(12, () => {
    // Parity picks the team and the remainder by five the tier. As 2 and 5 share no factor, ten
    // gifts in a row bring every tier to both teams, each from a new name.
    for (let i = 0; i < 5; i++) beri(`${++urut % 2 ? 'maju' : 'mundur'}${1 + (urut % 5)}`, `penonton${urut}`);
    // The maxima are taken only from second 6, when the flood has filled the stage and the queue.
    if (keadaan.now < 6) return;
    terbanyak.kartu = Math.max(terbanyak.kartu, keadaan.splash.length);
    terbanyak.antre = Math.max(terbanyak.antre, keadaan.splashAntre.length);
    terbanyak.lain = Math.max(terbanyak.lain, ...keadaan.splash.map(({ lain }) => lain));
  });
  expect(terbanyak.kartu).toBeLessThanOrEqual(16);
  expect(terbanyak.antre).toBeLessThan(100);
  expect(terbanyak.lain).toBeGreaterThan(20);
  jalan(25);
  expect([keadaan.splash, keadaan.splashAntre, Object.keys(keadaan.combo)]).toEqual([[], [], []]);
});
