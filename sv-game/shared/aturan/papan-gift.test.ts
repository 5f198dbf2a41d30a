/*
 * Checks the gift board's rules on small hand-made boards, mostly through the functions of the
 * default ten-tier, two-team ladder. One helper turns keys such as "mundur-2" into a raw board,
 * and another flattens a board into strings that show at once where each gift stands. Expected
 * values lean on the default prices and gifts, so changing either changes the results here. The
 * last test builds a ladder of its own size and teams.
 */
import { describe, expect, it } from 'vitest';
import {
  buatTanggaGift,
  cekKoin,
  cleanPapan,
  gantiGift,
  giftUtama,
  hapusGift,
  koinDonasi,
  koinSah,
  papanBawaan,
  papanDariEvents,
  petaGift,
  putuskanGift,
  TANGGA_BAWAAN,
  type TandaGift,
  taruhGift,
  tingkatTerdekat,
} from './papan-gift';

/** A board with only the given gifts, by team and tier. */
function papan(isi: Record<string, TandaGift[]>) {
  // Ten cells a team match the default ladder. With another length the whole gift part would be
  // read as the default board.
  const kosong = () => Array.from({ length: 10 }, () => [] as TandaGift[]);
  const gift = { maju: kosong(), mundur: kosong() };
  for (const [sel, daftar] of Object.entries(isi)) {
    const [tim, tingkat] = sel.split('-');
    // The cast only satisfies the type checker; "mundur-2" still writes to the cell at index 1 of
    // mundur.
    gift[tim as 'maju'][Number(tingkat) - 1] = daftar;
  }
  return { gift };
}

/** Where the gifts of a board stand, as "team-tier:name". */
const letak = (p: ReturnType<typeof cleanPapan>) =>
  (['maju', 'mundur'] as const).flatMap((tim) =>
    p.gift[tim].flatMap((sel, i) => sel.map((g) => `${tim}-${i + 1}:${g.gift || g.giftId}`)),
  );

describe('cleaning a board', () => {
  it('keeps each gift once and one gift a cell, the lowest tier first', () => {
    const kotor = papan({
      'maju-3': [{ gift: 'Rosa' }],
      'mundur-2': [{ gift: ' ROSA ' }, { gift: 'Kedua' }],
      'maju-4': [{}, { giftId: 7 }],
      'mundur-4': [{ gift: 'Lain', giftId: 7 }],
    });
    // Tier 2 is read before tier 3, so ROSA takes the name and the later Rosa is dropped. Kedua
    // finds its cell full, the empty entry takes no place, and Lain loses because id 7 is already
    // used.
    expect(letak(cleanPapan(kotor))).toEqual(['maju-4:7', 'mundur-2:ROSA']);
  });

  it('falls back part by part', () => {
    const bawaan = papanBawaan();
    expect(letak(bawaan)).toHaveLength(20);
    // Both parts are unusable, one price instead of ten and a missing team, so each takes its
    // default. A bare array, as below, is read as the prices alone.
    expect(cleanPapan({ koin: [3], gift: { maju: [] } })).toEqual(bawaan);
    const koin = [2, 3, 4, 5, 6, 7, 8, 9, 10, 11];
    expect(cleanPapan(koin)).toEqual({ ...bawaan, koin });
  });

  it.each([
    [[1, 2, 3, 4, 5, 6, 7, 8, 9]],
    [[1, 5, 5, 6, 7, 8, 9, 10, 11, 12]],
    [[1, 2, 3, 4, 5, 6, 7, 8, 9, 100_000]],
    [[1, 2.5, 3, 4, 5, 6, 7, 8, 9, 10]],
    [[true, 2, 3, 4, 5, 6, 7, 8, 9, 10]],
  ])('refuses the prices %o', (koin) => {
    expect(koinSah(koin)).toBeNull();
  });
});

describe('a received gift', () => {
  it('gets the tier that its coins reach', () => {
    // 150 lies between 99 and 199 and so reaches tier 6. Coins below the first price, or
    // unreadable ones, still give tier 1.
    expect([0, 'x', 4, 150, 1000].map((n) => tingkatTerdekat(n))).toEqual([1, 1, 1, 6, 10]);
    expect(koinSah(TANGGA_BAWAAN.map(String))).toEqual(TANGGA_BAWAAN);
  });

  it('drives the team and tier of its cell, found by id before name', () => {
    // The cell decides the tier even when the coins fall short: 100.9 counts as 100, below tier
    // 8's 299, so `lurus` is false.
    expect(putuskanGift(null, { gift: 'Corgi', giftId: 6267 }, 100.9)).toEqual({
      tim: 'maju',
      tingkat: 8,
      dariPapan: true,
      lurus: false,
      koin: 100,
    });
    expect(putuskanGift(null, { gift: 'Baru' }, 250)).toEqual({
      tim: '',
      tingkat: 7,
      dariPapan: false,
      lurus: true,
      koin: 250,
    });
    expect(petaGift(null, { gift: 'rose', giftId: 5269 })).toEqual({ tim: 'mundur', tingkat: 1 });
    expect(petaGift(null, { gift: ' rose ', giftId: 1 })).toEqual({ tim: 'maju', tingkat: 1 });
    expect(giftUtama(papan({ 'maju-2': [{ giftId: 4 }] }), 'maju')).toEqual({ gift: '', giftId: 4, img: '' });
  });
});

describe('editing', () => {
  it('moves a gift and answers with the reason when it does not', () => {
    // `awal` serves every call below, which works because each edit returns a new board. Indexes
    // count from 0 and tiers from 1, so index 4 is tier 5.
    const awal = cleanPapan(papan({ 'maju-2': [{ gift: 'Rosa' }], 'mundur-5': [{ gift: 'Corgi' }] }));
    const pindah = taruhGift(awal, 'maju', 4, { gift: 'rosa' });
    expect([letak(pindah.papan), pindah.dari, pindah.galat]).toEqual([
      ['maju-5:rosa', 'mundur-5:Corgi'],
      { tim: 'maju', tingkat: 2 },
      '',
    ]);
    expect(taruhGift(awal, 'maju', 1, { gift: 'ROSA' }).galat).toBe('sama');
    expect(taruhGift(awal, 'mundur', 4, { gift: 'Rosa' }).galat).toBe('penuh');
    expect(letak(gantiGift(awal, 'mundur', 4, { gift: 'Rosa' }).papan)).toEqual(['mundur-5:Rosa']);
    expect(letak(hapusGift(awal, 'maju', 1))).toEqual(['mundur-5:Corgi']);
    for (const indeks of [10, -1, 1.5]) expect(taruhGift(awal, 'maju', indeks, { gift: 'X' }).galat).toBe('tidak sah');
    expect(taruhGift(awal, 'tengah', 1, { gift: 'X' }).galat).toBe('tidak sah');
  });

  it('keeps a gift whose id stands in one cell and whose name in another', () => {
    const awal = papan({ 'maju-1': [{ gift: 'A', giftId: 1 }], 'maju-2': [{ gift: 'B', giftId: 2 }] });
    // Id 2 matches the second cell and name A the first, and both must be emptied. An A left in
    // tier 1 would win the next cleaning and drop the new entry in tier 5.
    expect(letak(taruhGift(awal, 'maju', 4, { gift: 'A', giftId: 2 }).papan)).toEqual(['maju-5:A']);
  });

  it('checks a tier price against its neighbours', () => {
    // Index 5 must lie strictly between its neighbours 30 and 199, so 30 itself is refused.
    expect(cekKoin(TANGGA_BAWAAN, 5, 30)).toMatch(/^30 koin tidak disimpan/);
    expect([cekKoin(TANGGA_BAWAAN, 5, '150'), cekKoin(TANGGA_BAWAAN, 9, 99_999)]).toEqual(['', '']);
    // A rate of 0 falls back to 100 rupiah a coin, hence 1000 gives 10.
    expect([koinDonasi(25_000), koinDonasi(99), koinDonasi(1000, 0)]).toEqual([250, 0, 10]);
  });
});

it('builds a board from gift rules', () => {
  const aturan = (gift: string, koin: number, kind: string, on = true) => ({
    on,
    pemicu: { gift, koin },
    aksi: { kind },
  });
  const events = [
    aturan('Rosa', 10, 'u'),
    aturan('Topi', 0, 'm'),
    aturan('Penuh', 12, 'u'),
    aturan('rosa', 500, 'm'),
    aturan('Mati', 1, 'm', false),
    aturan('', 1, 'm'),
  ];
  const hasil = papanDariEvents(events, {
    timDari: (e) => (e.aksi.kind === 'u' ? 'mundur' : 'maju'),
    koinKind: () => 30,
  });
  // Topi has no price of its own and takes 30 from its kind, which is tier 5. Penuh at 12 coins
  // lands in Rosa's full tier 3 cell, and the second rosa is already on the board.
  expect(letak(hasil)).toEqual(['maju-5:Topi', 'mundur-3:Rosa']);
  expect(hasil.gift.maju[4][0].koin).toBe(30);
  expect(papanDariEvents([aturan('', 1, 'm')])).toEqual(papanBawaan());
});

it('serves boards of other sizes and teams', () => {
  const lima = buatTanggaGift({ jumlah: 5, bawaan: [1, 5, 10, 30, 100], tim: ['maju', 'ganggu'] });
  expect(lima.giftUtama(null, 'maju').gift).toBe('Rose');
  // The built-in pair of gifts covers maju and mundur only, so ganggu starts with an empty cell.
  expect(lima.barisPapan(null, { ganggu: [{ nama: 'Kabut' }] })[0]).toMatchObject({
    no: 1,
    koin: 1,
    kiri: { tim: 'maju', nama: 'Tingkat 1', gift: { gift: 'Rose' } },
    kanan: { tim: 'ganggu', nama: 'Kabut', gift: null },
  });
});
