import { cebur, gelembung } from '../bahan/alam';
import { debum, klik } from '../bahan/benda';
import { dengus } from '../bahan/makhluk';
import { DEKAT, deret, gabung, nada, pada, resep, tabur, ulang, vokal } from '../lapis';

const cuit = vokal(0.11, [1100, 1750, 1300], [1700, 3100, 4300], { serak: 0.1, selubung: [0, 1, 0.8, 0] });
const letusan = gabung([debum(135, 0.09), pada(0, -5, klik(900, 0.04))]);

export const EFEK_DUAKUBU = {
  /** Otters chatter and slip into the water one after the other. */
  lpBerang: resep(
    [
      deret(cuit, 4, 0.12, { lajuAkhir: 1.25 }),
      pada(0.6, -2, deret(cuit, 3, 0.11, { lajuAkhir: 0.85 })),
      pada(0.3, -5, ulang(cebur(0.5, 0.15), [0, { t: 0.36, laju: 1.15 }])),
    ],
    DEKAT,
  ),
  /** A tapir whistles, flops into its bath and snorts. */
  lpTapir: resep(
    [
      nada(0.42, [1500, 2500, 2300, 1400], { bentuk: 'segitiga', ayun: [28, 0.4], selubung: [0, 1, 1, 0], db: -4 }),
      pada(0.4, 0, cebur(1.1, 0.85)),
      pada(0.9, -9, tabur(gelembung(380, 0.1), 8, 0.6)),
      pada(1.35, -5, dengus(0.35)),
    ],
    DEKAT,
  ),
  /** A one-cylinder engine coughs, catches and runs up. */
  lpPompong: resep(
    [
      ulang(letusan, [0, 0.2, 0.36, 0.49]),
      pada(0.6, 0, deret(letusan, 18, 0.07, { lajuAkhir: 1.4, selubung: [1, 1, 0.9, 0.6, 0] })),
      pada(0.6, -9, cebur(1.1, 0.3)),
    ],
    DEKAT,
  ),
};
