import { ancang, cebur, gelembung, kepak, ombak, siul, wus } from '../bahan/alam';
import {
  bonang,
  cekrek,
  debum,
  derit,
  detak,
  gemerisik,
  gong,
  kayu,
  klakson,
  klik,
  ledakan,
  letup,
  pegas,
  peluit,
} from '../bahan/benda';
import { beruntun, juara, kalah, kartu, menang, piala } from '../bahan/isyarat';
import { raung, sorak } from '../bahan/makhluk';
import {
  DEKAT,
  deret,
  desis,
  frasa,
  gabung,
  LAPANG,
  type Lapis,
  MEGAH,
  nada,
  pada,
  pita,
  resep,
  tinggi,
  ulang,
  vokal,
} from '../lapis';

/** From C up to D, the key of the race tune. */
const KUNCI = 2;

/** A frame drum slapped with the flat hand. */
const kompang = (hz: number): Lapis =>
  gabung([nada(0.16, [1.25 * hz, hz, 0.96 * hz], { luruh: 0.17, kotor: 2 }), pada(0, -2, klik(1700, 0.07))]);

const cicit = nada(0.075, [2900, 4700, 3800], { ayun: [90, 0.5], selubung: [0, 1, 0.8, 0] });

/** A duck's quack is flatter and drier than a goose's honk, and falls. */
const wek = (lama: number, hz: number): Lapis =>
  vokal(lama, [0.9 * hz, hz, 0.94 * hz, 0.74 * hz], [[650, 1050, 1000, 800], [1500, 1900, 1700], 2900], {
    serak: 0.5,
    kotor: 3,
    saring: [tinggi(500)],
    selubung: [0.3, 1, 1, 0.6, 0],
  });

/** A breath drawn through a trunk, rising. */
const tarikNapas = (lama: number, hz: number): Lapis =>
  vokal(lama, [hz, 1.2 * hz, 1.5 * hz], [700, 1150, 2400], { napas: 0.55, serak: 0.2, selubung: [0, 0.6, 1, 0] });

const terompetGajah = (lama: number): Lapis =>
  vokal(lama, [380, 620, 660, 600, 520, 330], [1100, 1750, 2900], {
    serak: 0.4,
    kotor: 4,
    ayun: [24, 0.6],
    selubung: [0.2, 1, 1, 0.8, 0.5, 0],
  });

/** Each note of a bus horn is two trumpets a third apart. */
const telolet = (lama: number, hz: number): Lapis => gabung([klakson(lama, hz), pada(0, -4, klakson(lama, 1.26 * hz))]);

export const EFEK = {
  /** The crack of the stick carries the beat on a phone's speaker, where the skin's own note is lost. */
  lpGendang: resep([debum(165, 0.62), pada(0, -5, kompang(294)), pada(0, -9, kayu(880, 0.06))], { ...DEKAT, keras: 1 }),
  lpPercik: resep([cebur(0.4, 0.15)], { keras: -2 }),
  /** All blades bite at once. The game raises its pitch with the chain. */
  lpSerentak: resep([pada(0, -9, cebur(0.3, 0.35)), bonang(587, 0.42), pada(0.05, -3, bonang(880, 0.38))], {
    keras: -1,
  }),
  /** Paddles knock against each other and slap the water. */
  lpKacau: resep(
    [
      ulang(kayu(420, 0.13), [0, { t: 0.07, laju: 0.8 }, { t: 0.17, laju: 1.2, db: -3 }, { t: 0.23, laju: 0.7 }]),
      pada(0.14, -5, cebur(0.5, 0.5)),
      pada(0.1, -9, siul(0.35, [520, 400, 260])),
    ],
    DEKAT,
  ),
  lpSorak: resep([sorak(2.7)], LAPANG),
  lpGong: resep([gong(147, 4), pada(0, -8, bonang(587, 1.6))], { ...LAPANG, keras: 2 }),
  lpKompang: resep([ulang(kompang(330), [0, { t: 0.012, laju: 1.14, db: -3 }, { t: 0.11, laju: 1.4, db: -4 }])], {
    keras: -2,
  }),
  lpCuit: resep(
    [
      ulang(cicit, [0, { t: 0.1, laju: 1.1 }, { t: 0.3, laju: 0.95 }, { t: 0.38, laju: 1.05 }, { t: 0.46, laju: 1.2 }]),
      deret(kepak(1100, 0.06), 8, 0.06, { db: -11 }),
    ],
    { ...DEKAT, keras: -3 },
  ),
  /** The engine coughs into life under the horn. */
  lpTelolet: resep(
    [
      deret(debum(150, 0.08), 22, 0.075, { lajuAkhir: 1.5, db: -7, selubung: [1, 0.8, 0.7, 0.6, 0] }),
      pada(0.3, 0, telolet(0.17, 587)),
      pada(0.48, 0, telolet(0.17, 440)),
      pada(0.66, 0, telolet(0.24, 587)),
      pada(0.96, 0, telolet(0.15, 440)),
      pada(1.12, 0, telolet(0.45, 587)),
    ],
    DEKAT,
  ),
  /** Two breaths in, and the sneeze at 1.15 s, when the scene shows it. */
  lpBersin: resep(
    [
      pada(0, -9, tarikNapas(0.42, 170)),
      pada(0.55, -6, tarikNapas(0.5, 215)),
      pada(1.15, 0, desis(0.55, pita([4200, 2600, 1200], 0.8), { selubung: [1, 0.8, 0.3, 0.1, 0] })),
      pada(1.15, -3, debum(130, 0.45)),
      pada(1.21, -1, terompetGajah(0.95)),
      pada(1.45, -8, cebur(1, 0.6)),
    ],
    { ...LAPANG, keras: 1 },
  ),
  lpBono: resep(
    [
      ombak(1.75),
      pada(0.55, -4, cebur(1.1, 1)),
      frasa('harpa', 0.6, 'D4 F#4 A4 B4 D5 F#5 A5 D6', { db: -7, tahan: 4, luruh: 2.2 }),
    ],
    { ...DEKAT, keras: 1 },
  ),
  lpBlup: resep([gelembung(330, 0.16), pada(0.13, -4, gelembung(480, 0.11)), pada(0.02, -12, cebur(0.36, 0.2))], {
    keras: -2,
  }),
  lpWek: resep([wek(0.16, 300), pada(0.23, -1, wek(0.2, 275))], DEKAT),
  /** The net flies, lands on the water, and its rope draws tight. */
  lpSrak: resep(
    [
      pada(0, -2, wus(0.4, [900, 3000, 1800])),
      pada(0.12, 0, gemerisik(0.5, 2800)),
      pada(0.3, -5, cebur(0.6, 0.3)),
      pada(0.65, -3, derit(0.8, [38, 62, 85, 70], 620)),
    ],
    DEKAT,
  ),
  /** A snout meets the hull. */
  lpBuk: resep([debum(135, 0.38), pada(0, -5, kayu(210, 0.25)), pada(0.03, -13, cebur(0.33, 0.7))]),
  lpAum: resep([raung(1.55, 104), pada(0, -8, debum(110, 0.45))], { ...LAPANG, keras: 2 }),
  lpBoing: resep([pegas(0.85, 196)], { keras: -2 }),
  lpTok: resep([kayu(880, 0.26)], { keras: -3 }),
  lpWus: resep([wus(0.8, [350, 1800, 2800, 900])], { ...DEKAT, keras: -2 }),
  lpSplash1: resep([gelembung(700, 0.1), frasa('kalimba', 0.1, 'A5', { t: 0.015, db: -5, luruh: 0.16 })], {
    keras: -3,
  }),
  lpSplash2: kartu(2, 'kecapi', KUNCI),
  lpSplash3: kartu(3, 'kecapi', KUNCI),
  lpSplash4: kartu(4, 'kecapi', KUNCI),
  lpSplash5: kartu(5, 'kecapi', KUNCI),
  lpPop: resep([letup(1100, 0.09)], { keras: -4 }),
  lpDetak: resep([detak()]),
  lpCekrek: resep([cekrek()], { keras: -5 }),
  /** The steersman's whistle, twice, as the other boat slides by. */
  lpSalip: resep([peluit(0.15), pada(0.22, 0, peluit(0.38)), pada(0, -6, wus(0.72, [600, 2200, 500], 0.5))], {
    ...DEKAT,
    keras: -3,
  }),
  lpMenang: menang(KUNCI),
  lpKalah: kalah(KUNCI),
  lpJuara: juara(KUNCI),
  lpPiala: piala(KUNCI),
  lpBeruntun: resep([beruntun('kalimba', KUNCI)], { ...DEKAT, keras: -2 }),
  /** The carbide cannon at the finish, and the great gong behind it. */
  lpFinis: resep([pada(0, -10, ancang(0.05)), pada(0.04, 0, ledakan(1.6)), pada(0.06, -1, gong(110, 3.9))], MEGAH),
};
