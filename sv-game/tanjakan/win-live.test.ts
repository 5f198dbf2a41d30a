/*
 * Stores a WIN of 12 at action 50, then opens another window that has 7 of its own on the same
 * storage.
 */
import { expect, it } from 'vitest';
import { buatPenyimpanan } from '../../uji/penyimpanan';
import type { PesanAksi } from '../shared/live/pesan';
import type { KeadaanRonde } from './tipe';
import { buatWinLive } from './win-live';

const gift = (wseq: number) => ({ t: 'tn_aksi', kind: 'winTambah', wseq }) as PesanAksi;

it.each([
  ['a window that is new to the live', 0, 12, [true, true, false]],
  ['one that was closed while another counted on', 40, 12, [true, true, false]],
  ['one that was loaded anew', 50, 7, [false, false, false]],
])('%s begins with the WIN that holds most gifts, and counts the others', (_, wseq, win, sudah) => {
  const penyimpanan = buatPenyimpanan();
  buatWinLive({} as KeadaanRonde, penyimpanan).simpan(12, { sesi: 'a', wseq: 50 });
  const S = { win: 7, antreBus: [] };
  const kini = buatWinLive(S, penyimpanan);
  // The stored position must be greater: 50 beats 0 and 40, so 12 is adopted. At 50 against 50 the
  // window keeps its 7 and counts no gift as already held.
  kini.mulai({ sesi: 'a', wseq });
  expect([S.win, [20, 50, 51].map((n) => kini.sudah(gift(n)))]).toEqual([win, sudah]);
});
