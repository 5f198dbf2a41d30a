/*
 * Plays the game without a page: `gameUji` builds it, the tests feed it gifts, joiners, scenes and
 * taps, and `jalan` moves its clock by seconds. What is checked is the state `S`, the list of
 * reported results and the bus's total. Gifts that are sent wait until `serap` or a step of the
 * clock takes them in.
 */
import { expect, it, vi } from 'vitest';
import type { AlatPenguji } from '../mesin/uji/penguji';
import { gameUji } from './bantu-uji';
import { pasangPengujiPacu3 } from './uji/penguji';

it('keeps a free gift apart from a paid one of the same kind and price', () => {
  const { game, S } = gameUji();
  game.kirim('maju3', 1, 'Ani', 'p-maju-3', '', 10);
  game.kirim('maju3', 2, 'Budi', 'gratis-maju-komentar', '', 10);
  game.kirim('maju3', 1, 'Cici', 'p-maju-3', '', 10);
  game.kirim('likeMaju', 3, 'Dedi', 'gratis-maju-share');
  game.kirim('likeMaju', 1, 'Eka');
  game.serap();
  // The paid gifts add up to 1 + 1 although a free one came between them. The likes join to 3 + 1,
  // as a like without a gift id counts as free too.
  expect(S.tunda.map(({ kind, n, gratis }) => [kind, n, gratis])).toEqual([
    ['maju3', 2, false],
    ['maju3', 2, true],
    ['likeMaju', 4, true],
  ]);
});

it('seats followers in gold and new members plainly, and never a test viewer', () => {
  const { game, S } = gameUji();
  game.kirim('likeMundur', 3, 'Ani', 'gratis-mundur-follow');
  game.kirim('likeMundur', 1, 'Ani', 'gratis-mundur-like');
  game.kirim('likeMaju', 3, 'uji · Budi', 'gratis-maju-follow');
  // The first call sets the starting point, so its joiner is not seated. The third is a test
  // viewer, whose prefix counts in capitals and without spaces as well.
  for (const [id, nama] of ['Lama', 'Cici', 'UJI·Dedi'].entries()) game.setTim({ baru: { id, nama, tim: 'maju' } });
  expect(S.kursi).toMatchObject({ maju: [{ nama: 'Cici', emas: false }], mundur: [{ nama: 'Ani', emas: true }] });
  expect([...S.follower]).toEqual(['Ani']);
});

it('seats the last joiner in the other boat when he changes sides, and not again for a repeat', () => {
  const { game, S, jalan } = gameUji();
  // An empty first call, so that the joiner that follows counts as new.
  game.setTim({});
  for (const tim of ['maju', 'mundur', 'mundur']) {
    game.setTim({ baru: { id: 'u1', nama: 'Ani', tim } });
    jalan(1);
  }
  // The joins come at 0, 1 and 2 seconds. A `t0` near 1 shows that the repeat at 2 did not seat
  // him anew.
  expect(S.kursi).toMatchObject({ maju: [{ nama: 'Ani' }], mundur: [{ nama: 'Ani', t0: expect.closeTo(1) }] });
});

it('calls the drum troupe by the likes that the service counts for a push', () => {
  const { game, S, jalan } = gameUji();
  game.setTim({ cara: { likeTiap: 100 } });
  game.kirim('likeMaju', 10, 'Ani');
  jalan();
  expect(S.kompangV).toMatchObject({ n: 2 });
  jalan(2.7);
  expect(S.kompangV).toBeNull();
});

it.each([
  ['seri', { hasil: 'seri', gap: 0 }],
  ['foto', { hasil: 'menang', gap: 0.4 }],
  [
    'kalah',
    {
      hasil: 'kalah',
      podiumTim: {
        mundur: [
          { nama: 'Joko', koin: 5 },
          { nama: 'Sari', koin: 2 },
        ],
      },
    },
  ],
  ['piala', { hasil: 'menang', pialaBaru: 'maju' }],
])('ends the race in the scene "%s"', (nama, harapan) => {
  const { skenario, jalan, hasil, S } = gameUji();
  skenario.adegan('main');
  jalan(4);
  expect(skenario.adegan(nama)).toBe(true);
  jalan(1);
  // The array must match in length too, so the race has to report its result exactly once.
  expect(hasil).toMatchObject([harapan]);
  expect(S.galat).toBe(0);
});

it.each([
  ['serentak', { keadaan: 'KAYUH', rantai: 10, kacauN: 0 }],
  ['jarang', { rantai: 5, kacauN: 0 }],
  ['kacau', { keadaan: 'KACAU', rantaiMaks: 0, kacauN: 10 }],
  ['diam', { keadaan: 'CAPEK', tekanN: 0 }],
])('taps by the pattern "%s"', (pola, host) => {
  const { skenario, jalan, S } = gameUji();
  skenario.jalankanLomba();
  skenario.ketukOtomatis(pola);
  // At 100 beats a minute a beat comes every 0.6 s, so 5.9 s hold about ten: a full chain has 10,
  // and one with every other beat 5.
  jalan(5.9);
  expect(S.host).toMatchObject(host);
});

it('plans the demo anew for every race, and leaves out what a short one has no room for', () => {
  const { jalan, hasil, bus } = gameUji({ demo: true });
  // Two rounds of 3 + 60 + 2 + 4 = 69 seconds, 138 in all. Both have to bring the full 54 gifts,
  // or the total below falls short of 108.
  jalan(2 * (3 + 60 + 2 + 4));
  expect(hasil).toHaveLength(2);
  // Up to the maju5 at 37 s, and the three closing gifts.
  expect(bus.total).toBe(2 * (51 + 3));
});

it('shows no test panel in the phone app’s live game, whatever the address says', () => {
  const { game, bus } = gameUji();
  const buat = vi.fn();
  vi.stubGlobal('document', { createElement: buat });
  // The panel is asked for by `berpanel` but barred by `alatBoleh`, and the bar has to win. The
  // stubbed `document` would show an attempt to build it.
  const alat = { bus, suara: null, berpanel: true, alatBoleh: false } as unknown as AlatPenguji;
  expect(pasangPengujiPacu3(game, alat)).toBe(PACU3_UJI);
  vi.unstubAllGlobals();
  expect(buat).not.toHaveBeenCalled();
});
