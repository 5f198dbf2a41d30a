import { ancang, cebur, gelembung, kobar, siul, uap, wus } from '../bahan/alam';
import {
  batu,
  cekrek,
  debum,
  derit,
  detak,
  gelinding,
  gemerisik,
  gerobak,
  gong,
  kayu,
  kentongan,
  keramik,
  kertak,
  ledakan,
  letup,
  logam,
  pegas,
  peluit,
  puing,
} from '../bahan/benda';
import { beruntun, fanfar, juara, kalah, kartu, kilau, menang, piala, simbal } from '../bahan/isyarat';
import { dengkur, meong, riuh, sorak, ucap } from '../bahan/makhluk';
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
  resep,
  tabur,
  ulang,
} from '../lapis';

/** From C down to G, the key of the tune. */
const KUNCI = -5;

/** The cart's stack of bowls. */
const denting = (n: number, lama: number) => puing(keramik(2300, 0.22), n, lama);

/** Something that bounces to rest: each hop is shorter and softer by `susut`. */
const memantul = (n: number, jarak: number, susut: number) =>
  Array.from({ length: n }, (_, i) => ({ t: (jarak * (1 - susut ** i)) / (1 - susut), db: -2.2 * i }));

const kardus = gabung([
  debum(190, 0.2),
  desis(0.16, pita(430, 3), { luruh: 0.16 }),
  pada(0, -8, kertak(6, 0.05, 1500)),
]);

export const EFEK = {
  pdBuk: resep([debum(135, 0.4), pada(0, -7, kayu(260, 0.12))], DEKAT),
  /** A tin bucket is kicked and tumbles. */
  pdEmber: resep([ulang(logam(360, 0.4), memantul(6, 0.22, 0.7)), pada(0, -5, debum(220, 0.15))], DEKAT),
  pdGerobak: resep([gerobak(1.7, keramik(2200, 0.25))], DEKAT),
  /** The cart is hit: planks, bowls, and the seller's "aduh". */
  pdKena: resep(
    [
      gabung([kayu(190, 0.3), debum(160, 0.3)]),
      pada(0.04, -5, denting(12, 0.8)),
      pada(0.14, -5, ucap(0.14, [230, 250], 'aa')),
      pada(0.31, -4, ucap(0.36, [290, 250, 170], 'uuo')),
    ],
    DEKAT,
  ),
  pdKilau: resep([kilau(KUNCI)], DEKAT),
  pdLoncat: resep(
    [pada(0, -5, kayu(300, 0.1)), siul(0.3, [392, 620, 988]), pada(0.02, -8, wus(0.48, [700, 2200], 0.3))],
    DEKAT,
  ),
  /** One wheel, the other, and the bowls. */
  pdMendarat: resep(
    [
      ulang(gabung([debum(165, 0.25), pada(0, -4, kayu(280))]), [0, { t: 0.07, db: -4 }]),
      pada(0.05, -11, denting(5, 0.3)),
    ],
    DEKAT,
  ),
  pdPercik: resep([cebur(0.4, 0)], { keras: -1 }),
  pdPop: resep([letup(820)], { keras: -1 }),
  /** A ball of yarn bounces in, unwinds and pulls tight. */
  pdBenang: resep(
    [
      ulang(debum(260, 0.12), memantul(5, 0.2, 0.72)),
      desis(0.95, pita([900, 1700, 3000], 4), {
        t: 0.12,
        getar: [[14, 42], 0.9],
        selubung: [0, 0.8, 1, 0.9, 0.2],
        db: -3,
      }),
      frasa('petik', 0.3, 'B3+E4', {
        t: 1.05,
        laju: [
          [0, 0.85],
          [0.1, 1],
        ],
        luruh: 0.9,
      }),
    ],
    { ...DEKAT, keras: -1 },
  ),
  pdBoing: resep([pegas(0.85, 196)], DEKAT),
  pdDengkur: resep([ulang(dengkur(1.45), [0, { t: 1.48, laju: 1.03 }])], { keras: -2 }),
  pdGelinding: resep(
    [
      gelinding(3.55, [2.5, 4, 6], 380),
      deret(debum(115, 0.35), 9, 0.36, { t: 0.1, db: -3, lajuAkhir: 1.2, selubung: [0.6, 1, 1, 0.4] }),
    ],
    DEKAT,
  ),
  /** A box drops, its flaps shake, and claws scratch inside. */
  pdKardus: resep(
    [
      ulang(kardus, memantul(3, 0.19, 0.6)),
      deret(desis(0.1, pita([1500, 2800], 2), { getar: [90, 0.7], selubung: [0, 1, 0] }), 4, 0.13, { t: 0.48, db: -8 }),
    ],
    DEKAT,
  ),
  pdKentongan: resep([ulang(kentongan(520), [0, { t: 0.15, db: -2 }, { t: 0.3, db: -1 }, 0.6])], {
    ...DEKAT,
    keras: -1,
  }),
  /** The seller's call: a spoon on a bowl. */
  pdMangkok: resep([ulang(keramik(1976, 0.6), [0, { t: 0.13, db: -3 }, 0.26])], { ...DEKAT, keras: -2 }),
  pdMeong: resep([meong(1.02)], { ...DEKAT, keras: -1 }),
  pdMeongRaja: resep([meong(1.15, 300, 1.05, 0.45), pada(0.02, -7, meong(1.12, 151, 0.75, 0.8))], {
    ...LAPANG,
    keras: 1,
  }),
  /** A meatball is flicked, and bounces wetly. */
  pdPentol: resep(
    [
      letup(480),
      ulang(gabung([gelembung(330, 0.12), pada(0, -5, debum(240, 0.1))]), memantul(3, 0.16, 0.65), { t: 0.2, db: -1 }),
    ],
    { ...DEKAT, keras: -1 },
  ),
  /** A small court fanfare, and the new king has the last word. */
  pdRajaBaru: resep(
    [
      fanfar(1.1, KUNCI, [
        'E5 E5,E5 A5 C6! - .',
        'A4+C5 . . A4+C5+E5! - .',
        'A2 . E3 A2 - .',
        'snar snar?,snar? snar dum+ting . .',
      ]),
      pada(1, -3, meong(0.7, 480, 1.3)),
    ],
    LAPANG,
  ),
  /** Buyers come running, calling and rattling their bowls. */
  pdRombongan: resep(
    [
      tabur(debum(220, 0.1), 40, 2.3, { sebar: 4, selubung: [0.4, 1, 1, 0.2], db: -2 }),
      pada(0, -3, riuh(0.7, 9)),
      pada(0.5, 0, sorak(2)),
      tabur(keramik(2000, 0.3), 9, 1.9, { t: 0.2, db: -9, sebar: 3 }),
    ],
    DEKAT,
  ),
  /** A long slurp, a gulp, and "aah". */
  pdSeruput: resep(
    [
      desis(0.85, [pita([900, 1500, 2300, 3300], 6)], { getar: [[24, 46], 0.85], selubung: [0, 0.8, 1, 1, 0.2] }),
      tabur(gelembung(1100, 0.035), 26, 0.78, { db: -5, sebar: 8, laju: [0.8, 1.4] }),
      pada(0.95, -2, gelembung(210, 0.13)),
      pada(1.2, -4, ucap(0.55, [190, 165, 120], 'aaa')),
    ],
    { ...DEKAT, keras: -2 },
  ),
  /** The burner catches and the pot whistles. */
  pdTurbo: resep(
    [
      pada(0, -2, debum(150, 0.3)),
      kobar(1.55),
      nada(1.45, [80, 200, 330, 390], {
        t: 0.08,
        bentuk: 'gergaji',
        saring: [pita([500, 1900], 1.5)],
        getar: [[20, 45], 0.5],
        selubung: [0, 1, 0.9, 0.5, 0],
        db: -3,
      }),
      pada(0.3, -9, siul(1.1, [1500, 2200, 2500])),
      pada(0.1, -9, uap(1.3)),
    ],
    DEKAT,
  ),
  pdWus: resep([{ ...wus(0.8, [500, 2500, 900]), getar: [16, 0.4] }], { ...DEKAT, keras: -1 }),
  pdSplash1: resep([pada(0, -3, letup(700)), frasa('xilofon', 0.12, 'D6 G6', { t: 0.02, luruh: 0.7 })], {
    ...DEKAT,
    keras: -2,
  }),
  pdSplash2: kartu(2, 'xilofon', KUNCI),
  pdSplash3: kartu(3, 'xilofon', KUNCI),
  pdSplash4: kartu(4, 'xilofon', KUNCI),
  pdSplash5: kartu(5, 'xilofon', KUNCI),
  /** Ladle against claw. */
  pdAdu: resep([logam(740, 0.42), pada(0, -2, debum(190, 0.22)), pada(0.03, -7, uap(0.25, 3600))]),
  /** A plank groans and splits. */
  pdRetak: resep([pada(0, -3, derit(0.3, [60, 150], 560)), pada(0.2, 0, gabung([kayu(340), kertak(30, 0.32, 2100)]))], {
    ...DEKAT,
    keras: -1,
  }),
  pdTegang: resep(
    [
      deret(detak(), 4, 2.75 / 4),
      alas(2.75, (lama) => frasa('tremolo', lama + 0.2, 'E3+B3+F4', { tahan: 1 }), { db: -3 }),
      deret(kayu(1200, 0.07), 16, 2.75 / 16, { db: -13 }),
    ],
    DEKAT,
  ),
  pdSinemaHantam: resep(
    [
      ledakan(1.5, 115),
      frasa('hentakOrkes', 0.3, 'E4+E3', { db: -2 }),
      pada(0, -7, simbal(2)),
      pada(0.1, -11, denting(10, 0.9)),
    ],
    { ...LAPANG, keras: 1 },
  ),
  /** It swells up to 1.75 s, where the game lays its blow on it, and rings out under that. */
  pdSinemaNaik: resep(
    [
      frasa('timpani', 1.75, `${'B2 '.repeat(21)}B2`, {
        selubung: [
          [0, 0.25],
          [1.7, 1],
          [2.6, 0],
        ],
        db: -2,
      }),
      frasa('tremolo', 1.75, 'E3+B3 G3+E4 B3+G4 D#4+B4', {
        tahan: 1,
        selubung: [
          [0, 0.4],
          [1.7, 1],
        ],
        db: -2,
      }),
      pada(0, -3, ancang(1.75, 200, 4500)),
      frasa('paduan', 0.8, 'E4+B4+E5', { t: 1.72, db: -4 }),
    ],
    MEGAH,
  ),
  /** The lid slams and wobbles to rest. */
  pdTutupKuali: resep(
    [
      logam(310, 1.1),
      pada(0, -3, debum(170, 0.25)),
      ulang(logam(465, 0.2), memantul(9, 0.13, 0.82), { t: 0.18, db: -6 }),
    ],
    DEKAT,
  ),
  pdBeruntun: resep([beruntun('xilofon', KUNCI + 12)], { ...DEKAT, keras: -2 }),
  pdCekrek: resep([cekrek()], { keras: -5 }),
  pdDetak: resep([detak(), pada(0, -9, kayu(1100, 0.08))]),
  /** The gate bursts and its planks rain down. */
  pdGerbang: resep(
    [
      ledakan(0.9, 130),
      kertak(45, 0.3, 1700),
      pada(0.1, -2, puing(kayu(330, 0.2), 16, 1.05)),
      pada(0.2, -12, puing(batu(1600, 0.05), 12, 1)),
    ],
    { ...DEKAT, keras: 1 },
  ),
  pdGong: resep([gong(130.81, 7), pada(0, -13, simbal(3))], MEGAH),
  pdJuara: juara(KUNCI),
  pdKalah: kalah(KUNCI),
  pdMenang: menang(KUNCI),
  /** The cart goes into the pond, and bubbles up. */
  pdNyebur: resep(
    [
      cebur(1.7, 1),
      pada(0.15, -13, gemerisik(1.1, 5000)),
      tabur(gelembung(300, 0.13), 13, 1.4, { t: 0.95, db: -7, sebar: 7, condong: 1.3 }),
    ],
    LAPANG,
  ),
  pdPeluit: resep([peluit(0.18), pada(0.28, 0, peluit(0.18)), pada(0.56, 0, peluit(0.95))], { ...LAPANG, keras: -3 }),
  pdPiala: piala(KUNCI),
  pdSorak: resep([sorak(2.7)], { ...LAPANG, keras: -1 }),
};
