import { ancang, desir, kepak, kobar, siul, uap, wus } from '../bahan/alam';
import { cekrek, debum, detak, gemerisik, gerobak, kayu, kertak, klakson, kring, letup, logam } from '../bahan/benda';
import { beruntun, fanfar, juara, kalah, kartu, menang, piala } from '../bahan/isyarat';
import { raung, soang, sorak } from '../bahan/makhluk';
import { DEKAT, deret, desis, frasa, LAPANG, nada, pada, pita, resep, ulang } from '../lapis';

/** From C down to A, the key of the race tune. */
const KUNCI = -3;

export const EFEK = {
  /** A jute sack lands on packed earth, with a pot in it. */
  kbLoncat: resep([debum(150, 0.3), pada(0.01, -10, gemerisik(0.42, 2400)), pada(0.03, -19, logam(610, 0.3))], DEKAT),
  kbSorak: resep([sorak(2.7)], LAPANG),
  /** Two bites of a cracker. */
  kbKrenyes: resep(
    [
      kertak(46, 0.2, 3300),
      pada(0, -6, kertak(12, 0.1, 1100)),
      pada(0.24, -2, kertak(40, 0.3, 3900)),
      pada(0.24, -8, kertak(9, 0.12, 1300)),
    ],
    { keras: -1 },
  ),
  /** The satay fan flaps twice and its gust goes by. */
  kbWuss: resep([deret(kepak(700, 0.11), 2, 0.1, { db: -2 }), pada(0.1, 0, wus(0.72, [400, 2400, 1500, 700]))], DEKAT),
  /** The winnowing tray spins up and carries off. */
  kbTampah: resep(
    [
      pada(0, -4, kayu(310, 0.14)),
      pada(0, -9, gemerisik(0.35, 4200)),
      { ...wus(1.65, [300, 1300, 3000, 1600], 0.4), getar: [[7, 20], 0.75] },
      pada(0.15, -9, siul(1.1, [440, 880, 1320])),
      frasa('marimba', 0.5, 'A4 C#5 E5 A5', { t: 0.65, db: -6 }),
    ],
    LAPANG,
  ),
  /** It stamps, growls and hisses. */
  kbKomodo: resep(
    [
      ulang(debum(110, 0.4), [0, { t: 0.2, db: -3 }]),
      pada(0.1, 0, raung(0.85, 88)),
      pada(0.65, -7, uap(0.55, [3000, 4600])),
    ],
    { ...DEKAT, keras: 1 },
  ),
  /** A skid on oil. */
  kbSret: resep(
    [
      desis(0.35, pita([4200, 1600], 2), { selubung: [0.3, 1, 0.6, 0], getar: [60, 0.5], db: -2 }),
      nada(0.14, [1300, 2300, 2000], { bentuk: 'segitiga', ayun: [55, 0.8], selubung: [0, 1, 0], db: -3 }),
      pada(0.1, 0, siul(0.5, [1500, 800, 300])),
      pada(0.6, -4, debum(190, 0.25)),
    ],
    DEKAT,
  ),
  kbSoang: resep([soang(0.21), pada(0.28, 0, soang(0.29, 465)), deret(kepak(), 3, 0.15, { db: -14 })], DEKAT),
  kbGerobak: resep([gerobak(1.7, logam(520, 0.3)), pada(0.05, -5, kring(2090, 0.8))], DEKAT),
  /** The spatula strikes the wok and tosses; the oil flares. */
  kbOseng: resep(
    [
      ulang(logam(440, 0.6), [0, { t: 0.16, laju: 1.06, db: -4 }]),
      pada(0.03, -3, desir(0.76)),
      pada(0.16, -2, kobar(0.6)),
    ],
    { ...DEKAT, keras: 1 },
  ),
  kbSplash1: resep([letup(760), frasa('marimba', 0.1, 'E6', { t: 0.015, db: -6, luruh: 0.16 })], { keras: -3 }),
  kbSplash2: kartu(2, 'marimba', KUNCI),
  kbSplash3: kartu(3, 'marimba', KUNCI),
  kbSplash4: kartu(4, 'marimba', KUNCI),
  kbSplash5: kartu(5, 'marimba', KUNCI),
  kbSalip: resep(
    [klakson(0.2, 370), pada(0.27, 0, klakson(0.38, 440)), pada(0, -9, wus(0.7, [900, 2600, 600], 0.5))],
    DEKAT,
  ),
  kbBel: resep([kring(1760, 0.75)], { keras: -2 }),
  kbDetak: resep([detak()]),
  kbCekrek: resep([cekrek()], { keras: -5 }),
  kbMenang: menang(KUNCI),
  kbKalah: kalah(KUNCI),
  kbJuara: juara(KUNCI),
  kbPiala: piala(KUNCI),
  kbBeruntun: resep([beruntun('marimba', KUNCI)], { ...DEKAT, keras: -2 }),
  /** A marching band passes with the first notes of the race tune. */
  kbPawai: resep(
    [
      pada(0, -12, ancang(0.15)),
      {
        ...fanfar(0.97, KUNCI, [
          '. | G5 . E5 G5 A5 G5 E5 . | C5 D5 E5 . C5! - - .',
          '. | . E4+G4 . E4+G4 . F4+A4 . E4+G4 | . E4+G4 . . E4+G4! - - .',
          '. | C3 . G2 . F2 . G2 . | C3 . G2 . C3 - - .',
          'dum+snar snar?,snar? snar dum+tak dang dang dut+snar snar | dum+simbal snar? snar snar? dum snar? snar snar?,snar? | dum snar? snar snar dum+snar . . .',
        ]),
        selubung: [
          [2.8, 1],
          [3.2, 0.1],
        ],
      },
      pada(0.6, -8, sorak(2.5)),
    ],
    LAPANG,
  ),
  kbPop: resep([letup(980, 0.09)], { keras: -4 }),
};
