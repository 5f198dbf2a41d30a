// What the wide layers of the night market have in common.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { utuh } from '../../../atlas/bingkai';
import type { Bingkai } from '../../../atlas/tipe';
import { bulat, pulas } from '../../../kuas';
import { berulangTiap } from '../../lomba/alam';
import { pendar } from '../../lomba/gaya';

export const LEBAR_LATAR = 1440;

/** The page lets each glow: x, y and radius. */
export type Lampu = readonly [x: number, y: number, jari: number];

export const lapisDunia = (
  nama: string,
  size: Bingkai['size'],
  pivot: Titik,
  gambar: () => string,
  titik?: Bingkai['titik'],
) =>
  utuh(`dunia/${nama}.webp`, { kunci: `dunia.${nama}`, size, pivot, titik, gambar, ciri: { logis: 1, grup: 'dunia' } });

export const berulang = berulangTiap(LEBAR_LATAR);

export const bohlam = ([x, y, jari]: Lampu) =>
  pendar(x, y, jari * 3.6, '#FFC24A', 0.6) +
  pulas(bulat(x, y, jari), '#FFD76A') +
  pulas(bulat(x, y, jari * 0.62), '#FFFBE6');
