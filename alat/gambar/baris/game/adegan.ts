import { LEBAR, TINGGI } from '../../bentuk/latar';
import type { Baris } from '../../lapis';

/** A scene of a game under the control app's picture folder. Banners are larger; all share one frame of units. */
export const adegan = (nama: string, layers: readonly string[], ukuran: 'biasa' | 'spanduk' = 'biasa'): Baris => ({
  path: `sv-ui/${nama}.webp`,
  size: ukuran === 'spanduk' ? [1600, 900] : [960, 540],
  kotak: [LEBAR, TINGGI],
  layers,
});
