// These loops are short, so nothing in them stands out enough to be counted.
import { ombak } from '../bahan/alam';
import { kayu, keramik, logam } from '../bahan/benda';
import { camar, jangkrik, riuh } from '../bahan/makhluk';
import { alas, deret, desis, frasa, LAPANG, MEGAH, nada, pita, rendah, resep, tabur, tinggi, ulang } from '../lapis';

/**
 * Seconds of the two loops on land. Starts written as plain numbers, such as 5.1 and 4.9, do not
 * follow it and have to be moved by hand if it changes.
 */
const DARAT = 7.4;
const PANTAI = 5.4;

const cicit = nada(0.07, [3100, 4700, 3600], { selubung: [0, 1, 0] });
/**
 * Four coos of 0.13 s, set 0.17 s apart, so a short gap of 0.04 s parts them.
 */
const perkutut = deret(nada(0.13, [690, 780, 720], { kotor: 1, selubung: [0, 1, 0.7, 0] }), 4, 0.17, {
  lajuAkhir: 0.94,
});

/**
 * What runs through a whole loop is fitted to its length. The wind's `getar` of 2 / DARAT makes
 * two full swells, and its band starts and ends at 700, so the end meets the beginning. The ride's
 * four bars take DARAT / 4 each, 1.85 s, and the 18 crickets are spaced DARAT / 18 apart. On the
 * beach the second wave comes in at 2.9 s, before the first, 4.6 s long, has died away.
 */
export const SUASANA = {
  /** Leaves, sparrows, a dove, and bamboo that knocks in the wind. */
  pdSuasanaKampung: resep(
    [
      alas(
        DARAT,
        (lama) => desis(lama, [pita([700, 1100, 600, 900, 700], 0.6), rendah(3500)], { getar: [2 / DARAT, 0.4] }),
        { db: -15 },
      ),
      frasa('burung', DARAT, 'C4 - . G4? - . . E4 - . A3? -', { db: -2 }),
      tabur(deret(cicit, 3, 0.11), 6, DARAT, { t: 0.6, db: -6, sebar: 3 }),
      ulang(perkutut, [1.5, { t: 5.1, laju: 1.05, db: -4 }], { db: -6 }),
      tabur(kayu(720), 5, DARAT, { t: 0.9, db: -14 }),
    ],
    LAPANG,
  ),
  pdSuasanaPantai: resep(
    [
      alas(PANTAI, (lama) => desis(lama, [rendah(650), tinggi(90)]), { db: -13 }),
      ulang(ombak(4.6), [0, { t: 2.9, laju: 1.15, db: -4 }]),
      ulang(camar(), [0.5, { t: 0.88, laju: 0.95, db: -3 }, { t: 3.7, laju: 1.08, db: -5 }], { db: -11 }),
    ],
    LAPANG,
  ),
  /** Talk, spoons and a wok, crickets, and a fairground ride far off. */
  pdSuasanaPasar: resep(
    [
      riuh(DARAT, 44),
      alas(DARAT, (lama) => desis(lama, [pita(500, 0.7), rendah(2000)]), { db: -11 }),
      tabur(keramik(2300, 0.3), 7, DARAT, { t: 0.3, db: -13, sebar: 4 }),
      ulang(deret(logam(520, 0.2), 3, 0.19), [1.2, 4.9], { db: -16 }),
      deret(jangkrik(), 18, DARAT / 18, { db: -21 }),
      frasa('akordeon', DARAT / 4, 'G4 D5 D5 | G4 D5 D5 | D4 A4 A4 | D4 G4 G4', {
        db: -17,
        tahan: 0.6,
        saring: [rendah(1400)],
      }),
    ],
    MEGAH,
  ),
};
