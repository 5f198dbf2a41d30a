/*
 * Saves a round snapshot into a fresh store and restores it under varied conditions. Each case
 * looks at three things together: the state handed back, the link's stored position, which may
 * move only with a successful restore, and whether the record is still there afterwards.
 */
import { expect, it } from 'vitest';
import { buatPenyimpanan } from '../../../uji/penyimpanan';
import { tulisUrutan } from '../sambungan/urutan';
import { buatGudangRonde } from './gudang-ronde';

const KINI = 1_000_000;
const gudang = buatGudangRonde({ game: 'lomba', kunci: 'sv.lomba.ronde' });

// The two flags are whether the state comes back and whether the record stays. Of these refusals
// only a differing `sesi` deletes it.
it.each([
  ['119 s old', { at: KINI - 119_000 }, {}, true, true],
  ['121 s old', { at: KINI - 121_000 }, {}, false, true],
  ['121 s old, in the phone app', { at: KINI - 121_000 }, { umurMaks: 900_000 }, true, true],
  ['4 s ahead', { at: KINI + 4000 }, {}, true, true],
  ['6 s ahead', { at: KINI + 6000 }, {}, false, true],
  ['of this live in other letters', {}, { sesi: 'abc' }, true, true],
  ['of another live', {}, { sesi: 'xyz' }, false, false],
  ['of another format', { tambahan: { v: 2 } }, {}, false, true],
  ['that is a list', { S: [] }, {}, false, true],
  ['that the game refuses', {}, { pakai: () => false }, false, true],
])('a snapshot %s', (_nama, tulisan, syarat, pulih, tinggal) => {
  const penyimpanan = buatPenyimpanan();
  // `tulisan` is spread last to replace the defaults; `simpan` does the same with `tambahan`, so
  // its `v: 2` overwrites the record's own 1.
  gudang.simpan({ penyimpanan, S: { pos: 4 }, sesi: 'ABC', wseq: 7, at: KINI, ...tulisan });
  const catatan = gudang.pulihkan({ penyimpanan, kini: KINI, pakai: () => true, ...syarat });
  expect(catatan?.S).toEqual(pulih ? { pos: 4 } : undefined);
  expect(penyimpanan.getItem('sv.wseq.lomba')).toBe(pulih ? '{"sesi":"ABC","wseq":7}' : null);
  expect(penyimpanan.getItem('sv.lomba.ronde') !== null).toBe(tinggal);
});

it.each(['', 'xyz'])('no snapshot goes on once the window has heard of the live "%s"', (sesi) => {
  const penyimpanan = buatPenyimpanan();
  gudang.simpan({ penyimpanan, S: { pos: 4 }, sesi: 'abc', at: KINI });
  // Written after the snapshot, so the window's newer knowledge of the live must win even though
  // `pulihkan` is given no `sesi`.
  tulisUrutan(penyimpanan, 'lomba', { sesi, wseq: 0 });
  expect(gudang.pulihkan({ penyimpanan, kini: KINI, pakai: () => true })).toBeNull();
});
