/*
 * Runs the press player and the core against a faked page clock, and expects the same jumps
 * whether a frame holds 1, 3 or 15 steps.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { LANGKAH_PENTOLDAKI } from '../inti';
import { siapkan } from '../inti/bantu-uji';
import { buatPemutarTekanan } from './tekanan';

afterEach(() => vi.restoreAllMocks());

it.each([1, 3, 15])('with %i steps a frame each press counts at its own moment', (langkah) => {
  const { inti, S } = siapkan();
  let halaman = 5000;
  vi.spyOn(performance, 'now').mockImplementation(() => halaman);
  const mulai = S.now;
  // The second press comes 0.13 s before the first jump lands, the third too early in the next one.
  const tekanan = [0.21, 0.21 + 0.65 - 0.13, 1.2].map((detik) => halaman + 1000 * detik);
  // Hands out each press once, as soon as the page clock has reached it. The times must ascend,
  // since it removes from the front.
  const sampaiKini = () => tekanan.splice(0, tekanan.filter((saat) => saat <= halaman).length);
  const pemutar = buatPemutarTekanan({ ambil: sampaiKini }, inti);
  while (S.now < mulai + 2.5) {
    // The page clock moves by the whole frame before its steps run, as it does when a frame
    // catches up.
    halaman += 1000 * langkah * LANGKAH_PENTOLDAKI;
    for (let i = 0; i < langkah; i++) {
      pemutar.langkah(LANGKAH_PENTOLDAKI);
      inti.langkah(LANGKAH_PENTOLDAKI);
    }
    pemutar.tergambar();
  }
  const lompatan = S.host.lompatT0.map((saat) => saat - mulai);
  // The press at 0.73 s gives the jump near 1 s, and the one at 1.2 s gives none.
  expect(lompatan).toEqual([expect.closeTo(0.22, 2), expect.closeTo(1, 1)]);
});
