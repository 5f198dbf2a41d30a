/*
 * Checks which stones a move marks, how marks, knocks and trails are bounded, and whom a real run
 * of the core credits. The tests share the module's state, so it is reset before each of them.
 */
import { beforeEach, expect, test } from 'vitest';
import { buatIntiMelayang } from '../../inti/melayang';
import { keadaanTangga as S } from '../../keadaan';
import { LANGKAH_DT } from '../../tetapan';
import { keadaanMelayang as M, resetMelayang } from '../keadaan';
import { tandaiBatu, tandaiGeseran } from './tanda';

const SARI = { id: 1, nama: 'Sari' };

beforeEach(resetMelayang);

// The stone left behind is not marked and the one reached is. From 1.5 to -1.5 the stones would be
// 1, 0 and -1, but 0 is skipped.
test.each([
  [1, 3.5, 'naik', [2, 3]],
  [3.2, 3.9, 'naik', []],
  [3, 1, 'turun', [2, 1]],
  [1.5, -1.5, 'turun', [1, -1]],
])('from %d to %d the side %s marks the stones %j', (dari, ke, sisi, batu) => {
  tandaiBatu(dari, ke, SARI);
  expect([...M.tandaM]).toEqual(batu.map((n) => [n, sisi]));
});

test('a slow flow is credited with every stone that it crosses', () => {
  // Steps of 1/32 add up exactly, and only one tick in 32 reaches a stone.
  for (let tick = 0; tick < 320; tick++) tandaiBatu(5 + tick / 32, 5 + (tick + 1) / 32, SARI);
  expect(M.jejakM).toMatchObject([{ nama: 'Sari', sisi: 'naik', n0: 6, n1: 15, jumlah: 10 }]);
});

test('marks, knocks and trails stay bounded, and last for a round', () => {
  tandaiBatu(0, 1000, SARI);
  expect([M.tandaM.size, M.goyangM.size]).toEqual([400, 30]);

  // These 98 flows offer 9800 more stones, well past the 4000 that are kept; stone 10 therefore
  // keeps its old side below.
  for (let id = 2; id < 100; id++) tandaiBatu(1000 * id, 1000 * id + 100, { id, nama: '' });
  tandaiBatu(11, 9.5, null);
  expect([M.tandaM.size, M.tandaM.get(10), M.jejakM.length]).toEqual([4000, 'naik', 80]);
  expect(M.goyangM.size).toBeLessThanOrEqual(300);
  expect(M.goyangM.has(10)).toBe(true);

  S.ronde++;
  tandaiBatu(11, 9.5, null);
  expect([[...M.tandaM], M.jejakM]).toEqual([[[10, 'turun']], []]);
});

test("the jump from the summit to a new round is nobody's push", () => {
  const inti = buatIntiMelayang({ S, aturan: { sinematik: 'mati', hitung: 3, lambatAkhir: 0 } });
  inti.ke(S.A.puncak);
  inti.terimaGift({ km: 'becakTerbang', by: 'Sari' });
  inti.terimaGift({ km: 'kulitPisang', by: 'Budi', n: 5 });
  // Position and round are read before the tick, since tandaiGeseran compares them with what the
  // tick left.
  while (S.ronde === 1 || S.pos < 10) {
    const { pos, ronde } = S;
    inti.langkah(LANGKAH_DT);
    tandaiGeseran(pos, ronde);
  }
  expect(new Set(M.tandaM.values())).toEqual(new Set(['naik']));
  expect(M.jejakM).toMatchObject([{ nama: 'Sari', n0: 2, jumlah: Math.floor(S.pos) - 1 }]);
});
