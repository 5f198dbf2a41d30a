import { afterEach, expect, it, vi } from 'vitest';
import { buatPenyimpanan } from '../../../uji/penyimpanan';
import { buatJendelaUtama } from './jendela-utama';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('counts the window that was opened first, until it closes or is hidden', () => {
  vi.useFakeTimers();
  vi.stubGlobal('document', { hidden: false });
  const lokal = buatPenyimpanan();
  function buka(milik = buatPenyimpanan(), wseq = 0) {
    const utama = buatJendelaUtama('tanjakan', 'rara', milik, () => ({ sesi: 'a', wseq }), lokal);
    return { milik, utama, siapa: utama.siapa, tutup: utama.tutup };
  }
  /** Each window asks every second; `tampak` says which of them is on the screen. */
  function selama(detik: number, ...jendela: { siapa(): string; tampak?: boolean }[]) {
    let jawaban: boolean[] = [];
    for (; detik > 0; detik--) {
      vi.advanceTimersByTime(1000);
      jawaban = jendela.map(({ siapa, tampak = true }) => {
        vi.stubGlobal('document', { hidden: !tampak });
        return siapa() !== 'lain';
      });
    }
    return jawaban;
  }

  const pertama = buka(undefined, 7);
  expect(selama(5, pertama)).toEqual([true]);
  const kedua = buka();
  expect(selama(30, kedua, pertama)).toEqual([false, true]);
  expect(selama(16, { ...pertama, tampak: false }, kedua)).toEqual([false, true]);
  expect(selama(2, kedua, pertama)).toEqual([false, true]);
  // The second one, which is new to the live, had gone on from a WIN that held all.
  expect(pertama.utama.sampai).toBe(7);
  // Loaded anew it is the same window.
  const lagi = buka(pertama.milik);
  expect(selama(2, kedua, lagi)).toEqual([false, true]);
  expect(selama(16, kedua)).toEqual([true]);
  // It was frozen meanwhile, and goes on from the WIN of the one that has counted.
  expect([lagi.siapa(), lagi.siapa()]).toEqual(['ganti', 'ini']);
  expect(selama(16, { ...kedua, tampak: false })).toEqual([true]);
  // A page that starts reads the WIN of a closed one before it takes its place.
  vi.advanceTimersByTime(16_000);
  const ketiga = buka();
  expect([ketiga.siapa(), ketiga.siapa(), ketiga.siapa()]).toEqual(['lain', 'ganti', 'ini']);
  // Between two lives the next one counts at once.
  ketiga.tutup();
  expect(selama(1, buka())).toEqual([true]);
});
