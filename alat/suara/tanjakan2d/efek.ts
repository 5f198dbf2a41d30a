/*
 * Builds the table of short effects and loops, each a `Resep` put together from layers that are
 * placed in time, repeated or merged, then closed with a room setting and a loudness. Single
 * sounds are written straight into the table, while the ten rams are generated from a list of five
 * lengths: the position in that list is the weight given to `benturan`, and the number beside the
 * length goes into the name alone. Loops share `PUTARAN`, and their engines divide a whole count
 * by it, as in 127 / 4.7, or about 27 firings a second.
 */
import { buatAcak } from '../../../sv-game/shared/acak';
import { angin, siul, uap, wus } from '../bahan/alam';
import {
  debum,
  derit,
  detak,
  gong,
  kayu,
  keramik,
  kertak,
  klik,
  ledakan,
  letup,
  logam,
  pegas,
  puing,
} from '../bahan/benda';
import { beruntun, fanfar, juara, kalah, kilau, piala, simbal } from '../bahan/isyarat';
import { riuh, sorak } from '../bahan/makhluk';
import {
  decit,
  desing,
  kaca,
  motor,
  penyok,
  rotor,
  sepanjang,
  tembokKena,
  tembokRetak,
  tembokRuntuh,
  terompet,
} from '../bahan/mesin';
import {
  alas,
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
  type Resep,
  resep,
  tinggi,
  ulang,
  vokal,
} from '../lapis';

/** Seconds of the engine's and the crowd's loops. An engine fires a whole number of times in it. */
const PUTARAN = 4.7;

/** A ram of weight 0 to 4: each adds a layer, rings longer and lies lower. The second of a pair hits other metal. */
function benturan(berat: number, lama: number, kedua: boolean): Resep {
  // Scales the pitches of the layers that set the ram's character. Weight 0 leaves them at 1 and
  // weight 4 brings them to 0.44, so the first thud falls from 190 to about 84 Hz. The second of a
  // pair is 1.22 times higher at the same weight.
  const hz = (kedua ? 1.22 : 1) * (1 - 0.14 * berat);
  // The order is the rule here, since a ram takes its layers from the front: the thud and the
  // knock come first because even the lightest ram needs them, and the late second blast stands
  // last, for weight 4 alone. The debris count grows with the weight too, and is first heard at
  // weight 2, with 6 * 2 = 12 pieces, or 16 of glass for the second of a pair.
  const lapis = [
    debum(190 * hz, 0.3 + 0.1 * berat),
    pada(0, -3, kedua ? logam(520 * hz, 0.9 * lama) : kayu(330 * hz, 0.9 * lama)),
    pada(kedua ? 0.05 : 0.005, -1, penyok(340 * hz, 0.85 * lama)),
    pada(0.07, -8, kedua ? kaca(8 * berat, 0.7 * lama) : puing(logam(1100, 0.14), 6 * berat, 0.7 * lama)),
    pada(0, 1, ledakan(lama, 130 * hz)),
    pada(0.26, -2, gabung([ledakan(0.75 * lama, 85), kedua ? gong(98, lama) : penyok(120, 0.7 * lama)])),
  ];
  // `berat + 2` layers are kept: two at weight 0, all six at weight 4. Loudness runs from -3 to 1
  // over the same range, and it is written after the spread so that it wins over a value in the
  // preset. From weight 3 on the ram sounds in the open.
  return resep([sepanjang(lama, lapis.slice(0, berat + 2))], { ...(berat < 3 ? DEKAT : LAPANG), keras: berat - 3 });
}

/** Many throats on one vowel, each on a pitch of its own that follows `jalur`. */
function koor(lama: number, jalur: readonly number[], forman: readonly number[]): Lapis {
  // The generator is made anew on each call, so one choir's draws do not depend on which choirs
  // were built before. Within a choir the draws are taken in order, and an extra one would shift
  // the values of every voice after it.
  const acak = buatAcak(5);
  const orang = Array.from({ length: 16 }, (_, i) => {
    // With draws from 0 to 1, the lowest voice lies between 115 and 129 Hz and the highest between
    // 280 and 294. The random part is wider than the step of 11, so neighbours may overlap and no
    // even ladder of pitches is heard. Each point of `jalur` is a ratio to this pitch, bent by up
    // to 3 percent, so the voices move together but not exactly.
    const hz = 115 + 11 * i + 14 * acak();
    return vokal(
      lama,
      jalur.map((rasio) => rasio * hz * (0.97 + 0.06 * acak())),
      forman.map((f) => f * (0.92 + 0.015 * i)),
      { db: -5 * acak(), serak: 0.2, napas: 0.25, ayun: [3 + 3 * acak(), 0.3] },
    );
  });
  // One merged layer lets a caller spread it and lay a single `selubung` over the whole crowd, as
  // the small cheer and the "huuu" do.
  return gabung(orang);
}

/**
 * A lamp's beep: a triangle tone with a quiet octave above, under one envelope so that both fade
 * to nothing together. The countdown plays it at 660 Hz at 0, 1 and 2 seconds, then at 1320 Hz, an
 * octave up and twice as long, at 3.
 */
const lampu = (lama: number, hz: number): Lapis =>
  gabung([nada(lama, hz, { bentuk: 'segitiga', kotor: 1.5 }), nada(lama, 2 * hz, { db: -12 })], {
    selubung: [1, 1, 0.8, 0],
  });

// biome-ignore format: a line a layer
export const EFEK: Readonly<Record<string, Resep>> = {
  /** The starter's horn, and away. */
  t2MomenStart: resep([sepanjang(1.6, [
    terompet(0.6, [523, 659, 784], 1800),
    pada(0, -5, simbal(1.5)),
    pada(0.25, -3, motor('bensin', 1.3, [45, 100, 135, 105, 150])),
    pada(0.35, -9, decit(0.6, [1150, 1300, 1050])),
  ])], LAPANG),
  t2MomenAduKuat: resep([sepanjang(2.4, [
    gong(110, 3.5),
    frasa('bedug', 1.2, 'C4! . C4 C4 G3! . C4,C4 G3!', { db: 0, saring: [tinggi(100)] }),
    frasa('tiup', 2, 'E3+B3+E4! - . E3+B3+E4 F3+C4+F4! - - -', { db: -1 }),
  ])], { ...LAPANG, keras: 1 }),
  /** The line is reached, and not yet held: bells, and a roll under a chord that does not come home. */
  t2MomenFinish: resep([sepanjang(2.6, [
    frasa('lonceng', 1.2, 'G4 C5 D5!', { tahan: 3 }),
    frasa('tremolo', 2.4, 'G3+C4+D4+G4', { db: -4, selubung: [0.3, 0.6, 1, 1] }),
    frasa('perkusi', 0.5, 'snar snar snar snar snar snar snar snar|'.repeat(3).concat('dum+simbal!'), { t: 0.4, db: -4, selubung: [0.15, 1, 1] }),
  ])], LAPANG),
  t2MomenMenang: resep([sepanjang(3, [fanfar(1.1, -5, [
    'C5 E5 G5 - G5 A5 G5 E5 | F5 A5 G5 B5 C6! - - - | - .',
    'E4+G4+C5 . E4+G4+C5 . | F4+A4+C5 G4+B4+D5 G4+C5+E5! - | - .',
    'C3 . G2 . | F2 G2 C3 - | - .',
    'dum+simbal snar? dum snar?,snar? | dum+snar snar,snar dum+simbal! . | .',
  ])])], LAPANG),
  t2MomenKalah: kalah(0),
  t2MomenWinPlus: piala(0),
  /** The cup cracks and its pieces fall. */
  t2MomenWinMinus: resep([sepanjang(2.2, [
    gabung([keramik(1250, 0.5), kertak(14, 0.15, 3000)]),
    pada(0.1, -5, kaca(26, 1.2)),
    pada(0.15, -7, siul(0.8, [1500, 1100, 420])),
    frasa('fagot', 1.6, 'D#3 D3 C#3 C3 - - -', { t: 0.45, db: -1 }),
  ])], LAPANG),
  t2MomenRekor: juara(0),
  t2TembokDetak: resep([lampu(0.24, 880), pada(0, -3, kayu(660, 0.3))], DEKAT),
  t2Tembok321: resep([deret(lampu(0.25, 660), 3, 1), pada(3, 1, lampu(0.5, 1320))], DEKAT),
  t2TembokBel: resep([sepanjang(1.8, [deret(gabung([keramik(1180, 1.8), pada(0, -8, logam(1180, 0.6))]), 3, 0.2)])], LAPANG),
  t2TembokKena: resep([tembokKena(0.7)], DEKAT),
  t2TembokRetak: resep([tembokRetak(0.8)], DEKAT),
  t2TembokRuntuh: resep([tembokRuntuh(2.8)], { ...LAPANG, keras: 1 }),

  ...Object.fromEntries([[1, 0.35], [5, 0.55], [10, 0.85], [30, 1.3], [100, 2]].flatMap(([n, lama], berat) => [
    [`t2Benturan${n}a`, benturan(berat, lama, false)],
    [`t2Benturan${n}b`, benturan(berat, lama, true)],
  ])),

  t2HudKartu: resep([pada(0, -7, wus(0.16, [1400, 4200])), pada(0.03, 0, gabung([letup(990, 0.08), kayu(1320, 0.22)]))], { ...DEKAT, keras: -3 }),
  t2HudWinnaik: resep([sepanjang(1, [beruntun('xilofon', 0), pada(0.24, -5, kilau(0))])], LAPANG),
  t2HudMeter: resep([deret(kayu(1200, 0.05), 9, 0.045, { lajuAkhir: 1.9 })], { ...DEKAT, keras: -4 }),
  /** A blade through the air. */
  t2HudAngin: resep([wus(0.55, [1300, 5200, 2400, 1200], 0.2), pada(0.05, -8, angin(0.6, [1700, 2600, 1100], 9))], DEKAT),
  t2HudPesawat: resep([wus(2, [1500, 3000, 1100, 500], 0.45), pada(0, -8, desing(1.9, [3900, 4000, 3800, 2500, 2200]))], LAPANG),
  t2HudHeli: resep([{ ...rotor(1.6, [17, 17, 14]), selubung: [0, 0.6, 1, 0.5, 0] }], LAPANG),

  t2MesinIdle: resep([alas(PUTARAN, (lama) => motor('bensin', lama, 127 / PUTARAN))], { keras: -2 }),
  /** In low gear: hoarse, with the gearbox's whine. */
  t2MesinTanjak: resep([
    alas(PUTARAN, (lama) => motor('tua', lama, 273 / PUTARAN)),
    alas(PUTARAN, (lama) => desis(lama, [pita(930, 30), pita(930, 20)]), { db: -11 }),
  ]),
  t2MesinKencang: resep([
    alas(PUTARAN, (lama) => motor('bensin', lama, 583 / PUTARAN)),
    alas(PUTARAN, (lama) => desis(lama, pita(1300, 0.7)), { db: -11 }),
  ]),
  t2MesinGas: resep([sepanjang(0.9, [motor('bensin', 0.9, [40, 95, 140, 120, 70])], 0.1)], { keras: -2 }),
  t2MesinRem: resep([decit(0.6, [2900, 2750, 2300]), pada(0.5, -8, uap(0.25))], { ...DEKAT, keras: -4 }),
  t2MesinSelip: resep([decit(0.95, [950, 1250, 1100, 1300, 900]), pada(0.05, -9, kertak(30, 0.8, 1700))], { ...DEKAT, keras: -3 }),
  t2MesinSuspensi: resep([debum(130, 0.2), pada(0.02, -6, pegas(0.36, 150)), pada(0.1, -9, derit(0.25, [90, 160], 1100))], { keras: -3 }),

  t2PenontonSorakkecil: resep([{ ...koor(1.3, [1.3, 1.9, 2, 1.8, 1.4], [520, 1900, 2600]), selubung: [0, 1, 0.9, 0.5, 0] }, pada(0.15, -10, siul(0.3, [1800, 2800, 2300]))], { ...LAPANG, keras: -4 }),
  t2PenontonSorakbesar: resep([sorak(2.9), pada(0.4, -11, ulang(terompet(0.4, [466], 1400), [0, 0.5]))], { ...LAPANG, keras: -1 }),
  t2PenontonHuuu: resep([{ ...koor(2.1, [1.2, 1.35, 1.25, 1.05, 0.85], [350, 780, 2400]), selubung: [0, 0.9, 1, 0.9, 0.5, 0] }], { ...LAPANG, keras: -3 }),
  t2PenontonTepuk: resep([sepanjang(3, [frasa('tepukTangan', 3, 'C4+G4'), pada(0, -3, puing(klik(1400, 0.04), 14, 1))])], { ...LAPANG, keras: -4 }),
  /** A held breath: a murmur, an "ooo", and hands that clap the pulse. */
  t2PenontonTegang: resep([
    alas(PUTARAN, (lama) => koor(lama, [1.15, 1.3, 1.15], [500, 880, 2550])),
    pada(0, -5, riuh(PUTARAN, 18)),
    deret(ulang(klik(1500, 0.07), [0, { t: 0.012, laju: 1.2 }, { t: 0.027, laju: 0.85 }]), 10, PUTARAN / 10, { db: -2 }),
    deret(detak(), 5, PUTARAN / 5, { db: -4 }),
  ], MEGAH),
};
