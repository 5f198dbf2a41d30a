/*
 * Compares wall hit points, tier costs, metre texts and picture names with expected values, one
 * table row per case.
 */
import { expect, it } from 'vitest';
import { hpTembokTanjakan, ikonAksiTanjakan, koinTingkatTanjakan, teksMeterTanjakan } from './tanjakan';

// The wall of 500 is scaled by 3 to 1500. Tier 12 is clamped to the last, and '2.9' is floored to
// 2.
it.each([
  [hpTembokTanjakan({ hpManual: 0, panjangArena: 2000 }), 2000],
  [hpTembokTanjakan({ hpTembok: 500, meterKoin: 30 }), 1500],
  [hpTembokTanjakan({ hpManual: 750, panjangArena: 2000 }), 750],
  [koinTingkatTanjakan(null, 0), 1],
  [koinTingkatTanjakan(null, 12), 999],
  [koinTingkatTanjakan({ koin: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] }, '2.9'), 2],
  [koinTingkatTanjakan({ koin: [1, 1] }, 2), 5],
  [teksMeterTanjakan({}, 'mundur', 5), '−50 m'],
  [teksMeterTanjakan({ meterKoin: 12.5 }, 'maju', 1), '+12,5 m'],
  [ikonAksiTanjakan('ojol'), 'maju-1.webp'],
  [ikonAksiTanjakan('constructor'), ''],
])('case %#', (hasil, harap) => expect(hasil).toBe(harap));
