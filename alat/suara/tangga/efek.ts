/*
 * Holds a table of recipes, each a stack of layers set at a time and a level and mixed with
 * settings for the whole cue. Small helpers build the families that differ only in pitch, in
 * amount of debris or in a glide, so a change to a helper changes each of its variants. The table
 * is joined by key to the game's sound rows, and `rekamCue` later turns a recipe into samples.
 * That step also sets the final loudness, so the levels in here balance the layers of a cue
 * against each other, while `keras` moves the cue as a whole.
 */
import { ancang, angin, kobar, siul, uap, wus } from '../bahan/alam';
import {
  batu,
  bonang,
  debum,
  derit,
  detak,
  gelinding,
  gemerisik,
  gong,
  kayu,
  kentongan,
  kertak,
  klik,
  ledakan,
  letup,
  logam,
  pegas,
  puing,
} from '../bahan/benda';
import { beruntun, kilau, simbal } from '../bahan/isyarat';
import { bisik, dengus, monyet, raung } from '../bahan/makhluk';
import {
  alas,
  DEKAT,
  deret,
  desis,
  frasa,
  gabung,
  LAPANG,
  MEGAH,
  nada,
  pada,
  pita,
  rendah,
  resep,
  tabur,
  ulang,
} from '../lapis';

/** From C up to D, the key of the tune. */
export const KUNCI = 2;

/** A clay foot on gritty stone. */
const langkah = (hz: number) =>
  resep([debum(hz, 0.11), pada(0, -6, batu(3.7 * hz, 0.06)), pada(0.015, -12, gemerisik(0.07, 14 * hz))], {
    keras: -3,
  });

/**
 * The struck overtone is tied to the gong at four times its frequency, two octaves up, and 9 dB
 * lower: 146.83 Hz gets 587.32, 98 gets 392 and 220 gets 880. Passing another `hz` therefore moves
 * both layers and keeps the interval. `keras` stands after the spread so that it wins over a value
 * that `MEGAH` may carry, and it lifts the loudness target by 1 dB.
 */
const gongPuncak = (hz: number) => resep([gong(hz, 7), pada(0, -9, bonang(4 * hz, 3))], { ...MEGAH, keras: 1 });

/**
 * Thud, crack and debris scale together from `hz`: at 165 the stone layers lie at 495 and 1485, at
 * 125 they lie at 375 and 1125. The lower wall hit also asks for more debris, 13 against 9. Only
 * the thud and the crack start at 0; the grit follows at 0.03 s and the debris at 0.08 s, both
 * much quieter, so they do not blur the blow itself.
 */
const kenaTembok = (hz: number, n: number) =>
  resep(
    [
      debum(hz, 0.4),
      batu(3 * hz, 0.22),
      pada(0.08, -9, puing(batu(9 * hz, 0.06), n, 0.7)),
      pada(0.03, -15, gemerisik(0.6)),
    ],
    DEKAT,
  );

/** A peel is trodden on and shoots away. */
const pisang = (jalur: readonly number[]) =>
  resep(
    [
      desis(0.13, pita([600, 2400], 5), { getar: [55, 0.7], selubung: [0.6, 1, 0] }),
      pada(0.07, 0, siul(0.45, jalur)),
      pada(0.55, -3, debum(210, 0.22)),
      pada(0.56, -13, logam(700, 0.35)),
    ],
    DEKAT,
  );

/**
 * One gallop is three hoofbeats within 0.15 s, the first as it is and the other two changed in
 * rate and level. `tgSeruduk` repeats it at 0.2, 0.5, 0.78, 1.02 and 1.2 s, so the gaps shrink
 * from 0.3 to 0.18 s while each repeat gains 2 dB, from -5 up to +3. A gap under 0.15 s would make
 * one gallop run into the next. The last hoofbeat falls at 1.35 s, ahead of the butt at 1.469 s.
 */
const derap = ulang(debum(135, 0.16), [0, { t: 0.075, laju: 1.15, db: -4 }, { t: 0.15, laju: 0.92, db: -1 }]);

/**
 * Keys must match those of the sound table, as a row without a recipe throws. Where a row names a
 * `sinkron` time, the rendered cue needs an accent within the 50 ms from it, so a blow cannot be
 * moved on its own. Its neighbours are timed around it too: in `tgSplashBesar` the rush starts at
 * 0, the brass enters at 0.585, the thud and cymbal land at 0.594, and the bell notes follow from
 * there every 0.07 s. `tgTarik` is built on 4 s, two drum bars of 2 s under a 4 s bed, so those
 * lengths change together.
 */
export const EFEK = {
  /** A balloon swells, and its string is caught. */
  tgPluk: resep(
    [
      desis(0.4, pita([700, 1900], 5), { selubung: [0, 0.5, 1, 0.2], db: -13 }),
      nada(0.38, [300, 620], { selubung: [0, 0.6, 1, 0], db: -15 }),
      pada(0.437, 0, letup(590, 0.12)),
      frasa('kalimba', 0.1, 'A5', { t: 0.437, db: -5, luruh: 0.22 }),
    ],
    { keras: -1 },
  ),
  tgMelayang: resep(
    [
      frasa('harpa', 0.9, 'D4 F#4 A4 C#5 D5 F#5 A5 D6', { tahan: 2.5, luruh: 4 }),
      pada(0, -7, wus(1.6, [500, 1100, 2200], 0.45)),
      pada(0.1, -12, siul(1.2, [587, 740, 1175])),
    ],
    LAPANG,
  ),
  tgPop: resep([klik(1900, 0.11), nada(0.08, [620, 190], { luruh: 0.11 })], { keras: -2 }),
  tgPop2: resep([klik(2700, 0.08), nada(0.07, [880, 300], { luruh: 0.09 })], { keras: -2 }),
  tgBoing: resep([pegas(0.85, 235)], DEKAT),
  /** The wind charm gathers, chimes and whirls off. */
  tgJurus: resep(
    [
      pada(0, -8, ancang(0.42, 400, 2600)),
      pada(0.45, 0, gabung([bonang(880), bonang(1175), debum(190, 0.25)])),
      pada(0.45, -6, angin(1.15, [1500, 900, 1700, 1100], 7)),
      pada(0.55, -8, kilau(KUNCI)),
    ],
    LAPANG,
  ),
  /** The fuse, a rising whine, the blast, and the rocket climbing out of hearing. */
  tgRoket: resep(
    [
      pada(0, -12, uap(1.1, [3000, 6000])),
      pada(0, -11, kertak(40, 1.1, 3500)),
      nada(1.2, [110, 220, 660], {
        bentuk: 'gergaji',
        saring: [rendah([400, 2500], 2)],
        selubung: [0, 0.4, 0.7, 1, 1, 0.3],
        db: -10,
      }),
      pada(1.258, 0, ledakan(1.4)),
      pada(1.3, -4, kobar(1.6)),
      pada(1.4, -11, siul(1.4, [700, 1500, 2600])),
    ],
    { ...LAPANG, keras: 1 },
  ),
  tgPisang: pisang([500, 1700, 1100, 420]),
  tgPisang2: pisang([1800, 900, 1250, 350]),
  tgMonyet: resep([monyet()], DEKAT),
  /** Down the stairs, step after step. */
  tgMeluncur: resep(
    [
      pada(0, -3, siul(1.45, [1700, 1000, 560, 280])),
      deret(gabung([kayu(520, 0.12), pada(0, -4, debum(230, 0.1))]), 10, 0.145, { t: 0.08, lajuAkhir: 0.55 }),
      pada(0, -9, wus(1.6, [2600, 1200, 500], 0.25)),
    ],
    DEKAT,
  ),
  /** The rhino snorts, gallops up and butts. */
  tgSeruduk: resep(
    [
      pada(0, -6, dengus(0.35)),
      ulang(
        derap,
        [0.2, 0.5, 0.78, 1.02, 1.2].map((t, i) => ({ t, db: 2 * i })),
        { db: -5 },
      ),
      pada(0.75, -9, raung(0.6, 120)),
      pada(1.469, 0, gabung([ledakan(0.55, 140), kayu(210, 0.3), pada(0, -6, logam(380, 0.5))])),
    ],
    DEKAT,
  ),
  /** A whisper, a hollow chord that sinks, and a chain. */
  tgBayang: resep(
    [
      bisik(0.5, [1.3, 0.7]),
      gabung([nada(0.62, [440, 262]), nada(0.62, [466, 270]), nada(0.62, [622, 370])], {
        getar: [13, 0.5],
        selubung: [0.4, 1, 0.5, 0],
        db: -2,
      }),
      tabur(logam(1500, 0.1), 8, 0.4, { t: 0.08, db: -7, sebar: 3 }),
    ],
    DEKAT,
  ),
  /** The roar is over by 1.58 s, where the game enters the cue again for the strike. */
  tgNaga: resep(
    [
      pada(0, -2, raung(1.55, 105)),
      pada(0.1, -7, raung(1.3, 235)),
      pada(1.55, -8, ancang(0.19, 500, 3500)),
      pada(1.757, 2, ledakan(1.2, 120)),
      pada(1.8, -4, kobar(1.1)),
    ],
    { ...LAPANG, keras: 1 },
  ),
  tgWus: resep(
    [wus(0.8, [450, 1500, 3200], 0.3), frasa('kalimba', 0.18, 'A4 D5', { t: 0.16, db: -2, luruh: 1.2 })],
    DEKAT,
  ),
  tgWus2: resep(
    [wus(0.88, [2800, 1000, 330], 0.25), frasa('kalimba', 0.18, 'Eb4 A3', { t: 0.16, db: -2, luruh: 1.2 })],
    DEKAT,
  ),
  tgSplashBesar: resep(
    [
      pada(0, -8, ancang(0.57)),
      pada(0.594, 0, debum(150, 0.5)),
      frasa('tiup', 0.5, 'D4+A4+D5+F#5', { t: 0.585, db: -2 }),
      pada(0.594, -8, simbal(1.8)),
      ulang(
        bonang(587, 0.9),
        [1, 1.26, 1.5, 2].map((laju, i) => ({ t: 0.07 * i, laju })),
        { t: 0.594, db: -5 },
      ),
    ],
    { ...LAPANG, keras: 2 },
  ),
  tgSplashBesarTurun: resep(
    [
      pada(0, -8, ancang(0.68, 2600, 300)),
      pada(0.708, 0, ledakan(1.1)),
      frasa('trombon', 0.7, 'D3+Eb3+A3', { t: 0.7, db: -3, laju: [1, 1, 0.9] }),
      pada(0.708, -4, gong(110, 2)),
    ],
    { ...LAPANG, keras: 2 },
  ),
  tgTembokKena: kenaTembok(165, 9),
  tgTembokKena2: kenaTembok(125, 13),
  tgRetak: resep(
    [
      batu(760, 0.16),
      kertak(44, 0.4, 1900),
      pada(0, -6, derit(0.3, [90, 45], 500)),
      pada(0.25, -10, puing(batu(1900, 0.05), 7, 0.38)),
    ],
    { ...DEKAT, keras: -2 },
  ),
  tgJebol: resep(
    [
      ledakan(2.2, 100),
      pada(0, -3, kertak(50, 0.35, 1500)),
      pada(0.15, -4, puing(batu(420, 0.2), 24, 1.9)),
      pada(0.3, -9, puing(batu(1500, 0.06), 50, 2.3)),
      pada(0.2, -7, gelinding(2.2, [9, 4], 260)),
    ],
    { ...LAPANG, keras: 2 },
  ),
  tgTik: resep([kayu(1320, 0.2)], { ...DEKAT, keras: -4 }),
  tgTok: resep([kayu(880, 0.24)], { ...DEKAT, keras: -4 }),
  tgDetak: resep([detak()]),
  tgGong: gongPuncak(146.83),
  tgGongDalam: gongPuncak(98),
  tgGongTinggi: gongPuncak(220),
  /** The flute sinks through the dark mode, and the gong is choked. */
  tgKalah: resep(
    [
      frasa('suling', 1.5, 'A5 F5 Eb5 D5 - -', {
        laju: [
          [1, 1],
          [1.7, 0.9],
        ],
      }),
      frasa('fagot', 1.5, 'D4 Bb3 A3 D3 - -', {
        db: -3,
        laju: [
          [1, 1],
          [1.7, 0.9],
        ],
      }),
      pada(0.75, -3, gong(98, 1.8)),
    ],
    { ...LAPANG, keras: -1 },
  ),
  tgLangkah1: langkah(230),
  tgLangkah2: langkah(270),
  tgLangkah3: langkah(205),
  tgLangkah4: langkah(250),
  tgHop: resep(
    [
      nada(0.22, [294, 520, 740], { bentuk: 'segitiga', selubung: [0.5, 1, 0.6, 0] }),
      pada(0, -9, wus(0.45, [800, 2400], 0.25)),
      pada(0, -9, batu(800, 0.05)),
    ],
    DEKAT,
  ),
  /** The feet, and then the lid. */
  tgMendarat: resep(
    [
      debum(175, 0.28),
      pada(0, -7, batu(560)),
      ulang(logam(830, 0.3), [0, { t: 0.08, db: -6 }], { t: 0.05, db: -14 }),
      pada(0.02, -16, gemerisik(0.3)),
    ],
    DEKAT,
  ),
  tgCombo: resep([beruntun('kalimba', KUNCI)], { ...DEKAT, keras: -1 }),
  /** Two blades meet. */
  tgAdu: resep([ulang(logam(620, 0.45), [0, { t: 0.041, laju: 1.5 }]), pada(0, -3, debum(180, 0.25))]),
  /** A rope under strain, over a drum that does not let up. */
  tgTarik: resep(
    [
      ulang(derit(0.8, [45, 95, 130, 70], 620), [
        0,
        { t: 0.95, laju: 1.2 },
        { t: 2, laju: 0.9 },
        { t: 2.9, laju: 1.3 },
        { t: 3.5, db: -4 },
      ]),
      frasa('bedug', 2, 'D3! D3? D3 D3? D3! D3? D3 D3?,D3? | D3! D3? D3 D3? D3! D3? D3,D3? D3,D3?', {
        geser: 12,
        db: -1,
      }),
      alas(4, (lama) => desis(lama, pita(290, 4), { getar: [8, 0.6] }), { db: -7 }),
    ],
    DEKAT,
  ),
  tgUiPop: resep([letup(1050, 0.09)], { keras: -2 }),
  tgKilau: resep([kilau(KUNCI)], { ...DEKAT, keras: -1 }),
  tgKentongan: resep([ulang(kentongan(), [0, 0.345, 0.692])], { ...DEKAT, keras: -1 }),
};
