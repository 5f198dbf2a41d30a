/*
 * Plays a round's result against a test canvas and reads the texts it painted and the ticks it
 * asked for. `lewat` moves the phase's clock and the moment's together, a tenth of a second a
 * frame, since the countdown reads one and the reveal the other. It returns the texts of the last
 * frame only, so each expectation describes one instant.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import type { DataHasil, FaseRonde } from '../../tipe';
import { buatMomenPodium, tandaiPodiumTim } from '..';
import { buatKanvasUji, pasangSeniUji } from '../bantu-uji';

/**
 * Pushes of 500 m for p2 down to 100 m for p6; the last is one more than the podium and its list
 * show.
 */
const lain = [2, 3, 4, 5, 6].map((n) => ({ nama: `p${n}`, av: '', m: 700 - 100 * n }));
const DATA: DataHasil = {
  ronde: 3,
  tJ: 12_000,
  tM: 0,
  aduJ: 2,
  aduM: 1,
  maju: { nama: 'p1', av: '', m: 9000, nGift: 1, ev: '', evN: 1, lain },
  mundur: null,
  berikut: { ronde: 4, tema: 'Gurun' },
  jeda: 9,
};

// The picture of a lost round is left out on purpose: it makes `tampil('kalah', ...)` refuse
// below.
beforeAll(() => pasangSeniUji({ 'momen.menang': {}, 'momen.podium': {} }));
afterAll(() => vi.unstubAllGlobals());

function buat(faseT: number) {
  const S = { fase: 'hasil' as FaseRonde, faseT, aturan: {} };
  const bunyi: string[] = [];
  // Each tick is noted with the phase's time, which includes the second of waiting.
  const momen = buatMomenPodium({ S, bunyi: (nama) => bunyi.push(`${nama} ${S.faseT.toFixed(1)}`) });
  function lewat(detik: number) {
    let kanvas = buatKanvasUji();
    for (let i = 0; i < Math.round(detik * 10); i++) {
      kanvas = buatKanvasUji();
      S.faseT += 0.1;
      momen.perbarui(0.1);
      momen.gambar(kanvas.ctx);
      expect(kanvas.bersih()).toBe(true);
    }
    return kanvas.teks();
  }
  return { ...momen, S, bunyi, lewat };
}

it('waits a second, reveals third, second and first with their ticks, and closes with the phase', () => {
  const { tampil, lewat, bunyi, ada, S } = buat(0);
  expect([tampil('kalah', 0, DATA), tampil('menang', 5, null), tampil('menang', 5, DATA)]).toEqual([
    false,
    false,
    true,
  ]);
  expect(lewat(0.9)).toEqual([]);
  const nama = (detik: number) => lewat(detik).filter((teks) => /^p\d/.test(String(teks)));
  // Read at 2.7, 3.0 and 3.4 s of the phase, just after the ticks at 2.6, 2.9 and 3.3.
  expect([nama(1.8), nama(0.3), nama(0.4)]).toEqual([['p3'], ['p2', 'p3'], ['p2', 'p1', 'p3']]);
  const teks = lewat(3.8);
  expect(teks).toEqual(
    expect.arrayContaining(['+12.000 m', '2 – 1', '+9.000 m', '5. p5  +200 m', 'Belum ada pendorong']),
  );
  // The clock stands at 7.2 of 9 seconds, and the remaining 1.8 is rounded up to 2.
  expect([teks[0], teks.at(-1)]).toEqual(['MENANG!', 'Ronde 4 · Sore dimulai dalam 2']);
  expect(teks.join()).not.toContain('p6');
  expect(bunyi).toEqual(['tnTok 2.6', 'tnTok 2.9', 'tnTik 3.3']);
  S.fase = 'siap';
  expect([lewat(0.1), ada()]).toEqual([[], false]);
});

it.each([
  [0, 0, false],
  [0, 1, true],
])('tells of %d and %d won duels: %s', (aduJ, aduM, ada) => {
  // Past 2.5 s the moment opens complete, so a single frame is enough to read the recap.
  const { tampil, lewat } = buat(3);
  tampil('menang', 1, { ...DATA, aduJ, aduM });
  const teks = lewat(0.1);
  expect([teks.includes('ADU KUAT'), teks.includes('TIM MUNDUR')]).toEqual([ada, true]);
});

it('is complete and silent when opened late, and gives way to the teams’ podium', () => {
  const { tampil, lewat, bunyi, ada } = buat(3);
  tampil('menang', 1, DATA);
  expect([lewat(0.1).includes('+9.000 m'), bunyi]).toEqual([true, []]);
  tandaiPodiumTim(true);
  // Hidden but not closed: nothing is painted, yet the moment is still held.
  expect([lewat(0.1), ada()]).toEqual([[], true]);
});
