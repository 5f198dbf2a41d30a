// Stripes and badges for the host's flank. Each has a light and a dark tone, to show on every body colour.
import { gradasi } from '../../../cat';
import { gores, pulas, segi, ulang } from '../../../kuas';
import { kutub } from '../../../kuas-padat';
import { stiker, teks } from '../../../lapis';
import { ARANG, BIRU, HIJAU, KUNING, type Lukisan, lukisan, MERAH, noktah, PUTIH, petak } from '../gaya';

/**
 * The layers are joined first, so `stiker` gets the whole stripe as one drawing and not layer by
 * layer.
 */
const garis = (...lapis: string[]) => lukisan(480, 100, stiker(lapis.join(''), [3, PUTIH]));
/**
 * The three discs leave a white ring 5 wide and a dark ring 6 wide around the colour. The dark one
 * gives `livery-03`, white inside and out, its edge. `isi` is painted last, over the discs.
 */
const lencana = (warna: string, isi: string) =>
  lukisan(128, 128, noktah(64, 64, 63, PUTIH), noktah(64, 64, 58, ARANG), noktah(64, 64, 52, warna), isi);
/**
 * One closed outline, used twice in `livery-01`: the dark stroke is painted before the gradient,
 * so the fill covers its inner half.
 */
const API =
  'M474 50Q470 94 390 92Q280 94 170 84Q240 82 280 70Q140 76 8 52Q150 56 250 44Q200 30 120 24Q230 14 330 30Q310 16 270 8Q470 0 474 50Z';

/**
 * In `livery-08`, `i` runs down columns of three. Three is odd, so leaving out the odd numbers
 * gives a chequerboard. The last square, i = 62, stands in column 20 at x 450 and ends at 472,
 * just where the white field (108 + 364) ends.
 */
export const LIVERY: Readonly<Record<string, Lukisan>> = {
  'livery-01': garis(gores(API, ARANG, 4), pulas(API, gradasi(90, MERAH, '#FF7A1F', KUNING))),
  'livery-04': garis(
    pulas('M8 70Q120 0 240 40T472 16V46Q360 110 240 66T8 70Z', BIRU),
    pulas('M30 86Q130 46 240 76T472 56V74Q360 108 240 90T30 86Z', '#3BD6FF'),
  ),
  'livery-07': garis(
    petak(8, 22, 464, 56, '#5A2A14'),
    ulang(10, (i) => gores(`M${20 + i * 45} 68q20 4 18 -18t18 -18`, '#FFD98A', 7) + noktah(22 + i * 45, 36, 5, PUTIH)),
  ),
  'livery-08': garis(
    petak(108, 17, 364, 66, PUTIH),
    ulang(63, (i) => (i % 2 ? '' : petak(10 + Math.floor(i / 3) * 22, 17 + (i % 3) * 22, 22, 22, ARANG))),
  ),
  'livery-11': garis(
    ulang(9, (i) =>
      pulas(`M${10 + i * 50} 14h${14 + i * 2}l28 36l-28 36h${-14 - i * 2}l28 -36Z`, [HIJAU, ARANG, MERAH][i % 3]),
    ),
  ),
  'livery-02': lencana(
    MERAH,
    pulas(segi(Array.from({ length: 10 }, (_, i) => kutub(i * 36 - 90, i % 2 ? 19 : 45, [64, 67]))), KUNING),
  ),
  'livery-03': lencana(PUTIH, teks('45', { tinggi: 54, isi: MERAH, miring: 6 }, { x: 61, y: 91 })),
  'livery-05': lencana(
    '#58C4F5',
    noktah(86, 42, 12, KUNING) +
      pulas('M20 92L56 32L76 66L86 56L108 92Q64 138 20 92Z', '#1F7A4A') +
      pulas('M56 32L69 54L58 50L52 58L44 52Z', PUTIH),
  ),
  'livery-06': lencana('#6A2AA8', pulas('M74 18L34 72H58L50 110L94 54H68Z', KUNING)),
};
