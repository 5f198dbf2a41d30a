/*
 * Checks how viewers' names are masked, hidden by handle and filtered for bad words, and that the
 * word filter is reused for the same list.
 */
import { expect, it } from 'vitest';
import { kataModerasi, namaDisembunyikanPapan, namaTampilPenonton, penyaringNama, samarkanNama } from './samaran';

it('masks a name down to its ends', () => {
  // A single letter is not repeated at the end, and an emoji counts as one character because the
  // name is split by code points.
  expect(['wawan', 'w', ' ', '😀ani'].map(samarkanNama)).toEqual(['w•••n', 'w•••', '•••', '😀•••i']);
});

it('shows viewers as the streamer wants them shown', () => {
  const sembunyi = namaDisembunyikanPapan({
    widgets: { leaderboard: { sembunyi: [' @WAWAN.id ', ''] } },
    games: { tangga: { widgets: { leaderboard: { sembunyi: ['sari'] } } } },
  });
  // Handles are compared without spaces, "@" or capitals, and the empty entry is dropped. Without
  // a game given, the lists of all games count.
  expect([...sembunyi]).toEqual(['wawan.id', 'sari']);
  // The one-letter word is too short for the filter and is ignored.
  const words = ['kecut', 'a'];
  const tampil = (baris: object, samar = false) => namaTampilPenonton(baris, { samar, sembunyi, words });
  expect([
    tampil({ nama: 'Si Kecut Ana' }),
    tampil({ name: 'Wawan', handle: 'Wawan.ID' }),
    tampil({ nama: ' ', handle: 'budi' }, true),
    tampil({ nama: 'Sari (@sari2)', handle: 'sari2' }, true),
    tampil({}),
    tampil({}, true),
  ]).toEqual([
    { nama: 'Si K**** Ana', disembunyikan: false },
    { nama: 'W•••n', disembunyikan: true },
    { nama: 'b•••i', disembunyikan: false },
    { nama: 'S•••i', disembunyikan: false },
    { nama: 'Penonton', disembunyikan: false },
    { nama: 'P•••n', disembunyikan: false },
  ]);
  expect([...namaDisembunyikanPapan({ games: { tangga: { widgets: null } } }, 'tangga')]).toEqual([]);
  expect(namaDisembunyikanPapan('rusak').size).toBe(0);
});

it('builds the word filter once for a list', () => {
  const words = kataModerasi({ kontrol: { state: 'siap', data: { moderasi: { words: ['kecut'] } } as never } });
  expect(penyaringNama(words)).toBe(penyaringNama(words));
  // Reuse goes by the list object, not its content, so an equal copy gets a new filter.
  expect(penyaringNama([...words])).not.toBe(penyaringNama(words));
  // Both get the same shared empty list, which keeps the filter reusable without any words.
  expect(kataModerasi({})).toBe(kataModerasi({ kontrol: { state: 'gagal' } }));
});
