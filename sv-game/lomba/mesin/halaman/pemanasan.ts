import { type Ctx, tanpaCacheTeksLomba, tulisTeksLomba } from '../kanvas';

const UKURAN_ANGKA = [16, 18, 20, 22, 24, 26, 28, 34, 36, 40, 44, 52, 58];

/** Has the browser shape the glyphs of the floating numbers, which are never cached as pictures. */
export function panaskanHurufLomba(ctx: Ctx, ukuran: readonly number[] = UKURAN_ANGKA) {
  tanpaCacheTeksLomba(() => {
    for (const px of ukuran) tulisTeksLomba(ctx, '+0123456789−× m', -999, -999, px, '#FFFFFF');
  });
}
