/*
 * Checks the count badge and the name classes around the values where their output changes.
 */
import { expect, test } from 'vitest';
import { fmtKaliPentoldaki, kelasPanjangNama } from './teks';

test('a count is cut, never rounded up', () => {
  // 12,399 is cut to 123 hundreds, hence 12,3rb; rounding would give 12,4rb.
  const teks = [9999, 10_000, 12_399, 999_999, 1_000_000, 1_250_000].map(fmtKaliPentoldaki);
  expect(teks).toEqual(['×9.999', '×10rb', '×12,3rb', '×999,9rb', '×1jt', '×1,2jt']);
});

test('a name is measured in characters, an emoji as one', () => {
  expect([9, 10, 14, 19].map((n) => kelasPanjangNama('🐱'.repeat(n)))).toEqual(['', 'p1', 'p2', 'p3']);
});
