/*
 * Draws one island from back to front: shadow, pennants, ground, lamp, stone, plaque and number.
 * The resting centre comes from pusatPulau, and a small sine bob with the step number as its phase
 * is added, so that neighbouring islands do not move in unison. The stone alone is placed from n
 * and t by its own function.
 */
import { taruh } from '../../dunia/taruh';
import { zonaDekal } from '../../dunia/zona';
import { PALET } from '../../gaya';
import { teksBulat } from '../../hud/teks';
import { type Ctx, isiJalur, jalurElips } from '../../seni/kanvas';
import { type OpsiTeksHias, teksHias } from '../../seni/teks';
import { PIJAKAN_MULAI } from '../aset';
import { gambarBatu, gambarBayanganApung } from './batu';
import { pusatPulau } from './letak';

const HIASAN_BAWAH = { umbul: 'dunia.dekal.umbul-kawung', lampu: 'dunia.dekal.obor-bambu' };
const HIASAN_ATAS = { umbul: 'dunia.dekal.umbul-megamendung', lampu: 'dunia.dekal.lentera' };
const NOMOR: OpsiTeksHias = { tebal: 6 };

const pusat = { x: 0, y: 0 };

/** The island of a hundredth step, with its pennants, its lamp, the step's stone and its number. */
export function gambarPulau(ctx: Ctx, n: number, t: number) {
  const { x, y: diam } = pusatPulau(n, pusat);
  const y = diam + 1.6 * Math.sin(1.2 * t + n);
  const { umbul, lampu } = zonaDekal(n) <= 1 ? HIASAN_BAWAH : HIASAN_ATAS;
  gambarBayanganApung(ctx, x - 110, y + 120, 220, 50, 0.5);
  taruh(ctx, umbul, x - 62, y - 14, 0.36);
  taruh(ctx, umbul, x + 50, y - 22, 0.36, true);
  // A falsy result from taruh means that a plain brown ellipse is filled, so the stone still has
  // ground beneath it.
  if (!taruh(ctx, PIJAKAN_MULAI, x, y, 0.37)) {
    jalurElips(ctx, x, y + 8, 90, 26);
    isiJalur(ctx, '#C99A72');
  }
  taruh(ctx, lampu, x + 70, y + 12, 0.42, false, 0, 'alasTengah');
  gambarBatu(ctx, n, 'pulau', t);
  taruh(ctx, 'dunia.ui.plakat-batu', x, y + 64, 0.3);
  teksHias(ctx, teksBulat(n), x, y + 63, 30, PALET.emasTerang, NOMOR);
}
