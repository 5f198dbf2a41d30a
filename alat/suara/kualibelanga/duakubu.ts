import { gelembung, kepak, kobar, siul, wus } from '../bahan/alam';
import { debum, gelinding, gerobak, kayu, keramik, kertak, klakson, letup, puing } from '../bahan/benda';
import { dengkur } from '../bahan/makhluk';
import { DEKAT, deret, desis, LAPANG, nada, pada, pita, rendah, resep, tabur, ulang, vokal } from '../lapis';

const hah = vokal(0.2, [330, 260], [850, 1300, 2700], { napas: 0.7, selubung: [0.2, 1, 0.7, 0] });

export const EFEK_DUAKUBU = {
  /** Two gasps from the chilli, then the flame. */
  kbDkHah: resep([ulang(hah, [0, { t: 0.23, laju: 1.15 }]), pada(0.42, -2, kobar(0.55))], DEKAT),
  /** Wooden clogs clatter and their wheels take over. */
  kbDkBakiak: resep(
    [
      deret(kayu(620, 0.1), 4, 0.17, { lajuAkhir: 1.2 }),
      pada(0.07, -2, deret(kayu(450, 0.1), 4, 0.17, { lajuAkhir: 1.2 })),
      pada(0.35, -4, gelinding(0.8, [9, 22], 620)),
    ],
    DEKAT,
  ),
  /** The satay fan beats faster and faster into a gale. */
  kbDkKipas: resep(
    [
      ulang(kepak(760, 0.11), [0, 0.17, 0.31, 0.43, 0.53, 0.62, 0.7]),
      pada(0.4, -1, wus(0.85, [400, 1400, 2800, 900], 0.5)),
    ],
    DEKAT,
  ),
  /** A long breath, and soap that swells into a wobbling ball. */
  kbDkSembur: resep(
    [
      desis(0.6, pita([900, 2200], 1.2), { selubung: [0, 1, 0.6, 0], db: -5 }),
      pada(0.05, -3, tabur(gelembung(700), 12, 0.6, { sebar: 8 })),
      nada(0.75, [220, 420, 640], { ayun: [9, 1.5], selubung: [0, 1, 1, 0], t: 0.3 }),
    ],
    DEKAT,
  ),
  kbDkPop: resep([letup(480, 0.14), pada(0.04, -9, tabur(gelembung(1900, 0.04), 7, 0.26))], DEKAT),
  /** The meatball seller taps his bowl with a spoon, over his rolling cart. */
  kbDkBel: resep(
    [ulang(keramik(1850, 0.45), [0, 0.15, 0.3, 0.62, 0.77, 0.92]), pada(0.1, -8, gerobak(1.4, keramik(1200, 0.15)))],
    DEKAT,
  ),
  /** A snore in, a whistle out. */
  kbDkDengkur: resep([dengkur(1.6), pada(1.55, -9, siul(0.65, [1300, 1000, 620]))], DEKAT),
  /** The airship's two horns over its propeller. */
  kbDkKapal: resep(
    [
      ulang(klakson(0.55, 220), [0, { t: 0.65, laju: 0.75 }]),
      nada(2.2, [80, 125, 110], {
        bentuk: 'gergaji',
        saring: [rendah(1100)],
        getar: [[11, 24], 0.7],
        selubung: [0, 1, 1, 0.7, 0],
        db: -4,
      }),
    ],
    LAPANG,
  ),
  /** A load of crackers falls, lands and crumbles. */
  kbDkKerupuk: resep(
    [
      pada(0, -8, siul(0.35, [1900, 1200, 700])),
      pada(0.35, -2, debum(140, 0.3)),
      pada(0.35, 0, kertak(60, 0.3, 3000)),
      pada(0.5, -3, puing(kertak(6, 0.05, 3800), 18, 0.95)),
    ],
    DEKAT,
  ),
};
