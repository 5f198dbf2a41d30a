import { ancang, cebur, gelembung, siul, wus } from '../bahan/alam';
import { debum, kayu, kentongan, ledakan, letup, peluit } from '../bahan/benda';
import { beruntun, fanfar, juara, kalah, kilau, piala, simbal } from '../bahan/isyarat';
import { BIP, KENDARAAN, TET, TIN } from '../bahan/kendaraan';
import { sorak } from '../bahan/makhluk';
import { guntur, motor, penyok, sepanjang, tembokKena, tembokRetak, tembokRuntuh } from '../bahan/mesin';
import { alas, DEKAT, deret, frasa, gabung, LAPANG, type Lapis, MEGAH, nada, pada, resep, ulang } from '../lapis';

/** From C up to D, the key of the tune. */
const KUNCI = 2;
const { Ojol, Pikap, Bus, Tanki, Pesawat, Sapi, Sawit, Ekskavator, Horeg, Rob } = KENDARAAN;

/** A vehicle reaches the car: the bump, its engine, and its call, which takes the last `khas` seconds. */
const datang = (nama: keyof typeof KENDARAAN, lama: number, khas: number) =>
  resep(
    [
      pada(0, -4, debum(150, 0.3)),
      pada(0, -2, KENDARAAN[nama].tiba(lama - 0.55 * khas)),
      pada(lama - khas, 0, KENDARAAN[nama].khas(khas)),
    ],
    LAPANG,
  );

/** The attendant whistles through his fingers. */
const suit = (lama: number, ...hz: number[]): Lapis => siul(lama, hz);

// biome-ignore format: a line a layer
export const EFEK = {
  tnOjol: resep([deret(TIN, 2, 0.16), pada(0.1, -5, Ojol.tiba(0.6))], DEKAT),
  tnPikap: resep([deret(BIP, 2, 0.23), pada(0, -12, Pikap.tiba(0.5))], DEKAT),
  tnAngkot: resep([deret(TET, 2, 0.14)], DEKAT),
  tnTelolet: resep([Bus.khas(1.05)], DEKAT),
  tnTanki: resep([Tanki.khas(1.6), pada(0, -7, Tanki.tiba(1.7))], LAPANG),
  tnPesawat: resep([Pesawat.tiba(2.75)], LAPANG),
  tnSawit: resep([Sawit.khas(1.7), pada(0.3, -7, Sawit.tiba(1.7))], DEKAT),
  tnEkskavator: resep([pada(0, -1, penyok(210, 0.5)), pada(0, -4, Ekskavator.tiba(1.5)), pada(0.7, 0, Ekskavator.khas(1.7))], DEKAT),
  tnHoreg: resep([Horeg.khas(1.45)], DEKAT),
  tnBanjir: resep([cebur(1.3, 1), pada(0, -1, Rob.tiba(2.6))], LAPANG),
  tnSeruduk: resep([debum(130, 0.35), pada(0, -6, Sapi.tiba(0.9)), pada(0.3, 0, Sapi.khas(1.65))], DEKAT),
  tnBajaj: datang('Bajaj', 3, 1.1),
  tnKereta: datang('Kereta', 3, 2.1),
  tnHeli: datang('Heli', 4, 1.7),
  tnBarongsai: datang('Barong', 4, 2.5),
  tnKonvoi: datang('Konvoi', 3, 1.9),
  tnMogokBeruntun: datang('Mogok', 3, 1.7),
  tnMolen: datang('Molen', 4, 2.1),
  tnOndel: datang('Ondel', 3, 2.3),
  /** A whole number of strokes, so that they keep their step across the seam. */
  tnMesin: resep([alas(2.7503, (lama) => motor('bensin', lama, 170 / 2.7503))], { keras: 1 }),

  tnTembok: resep([tembokKena(1)], DEKAT),
  tnRetak: resep([tembokRetak(0.72)], DEKAT),
  tnJebol: resep([tembokRuntuh(3)], { ...LAPANG, keras: 1 }),

  tnPop: resep([letup(820, 0.11)], { keras: -3 }),
  tnTik: resep([kayu(1480, 0.26)], { ...DEKAT, keras: -3 }),
  tnTok: resep([kayu(880, 0.28)], { ...DEKAT, keras: -3 }),
  tnDetak: resep([kentongan(587), nada(0.3, 1175, { luruh: 0.4, db: -2 })], DEKAT),
  tnGlug: resep([deret(gabung([gelembung(250, 0.15), pada(0.03, -9, gelembung(640))]), 6, 0.155, { lajuAkhir: 1.5 })], DEKAT),
  tnWus: resep([wus(0.9, [500, 2800, 1900, 900], 0.25)], DEKAT),
  tnWus2: resep([{ ...wus(1, [1800, 900, 380, 240], 0.4), getar: [[26, 12], 0.5] }], DEKAT),
  tnPeluit: resep([deret(peluit(0.17), 2, 0.27), pada(0.62, 0, peluit(1))], { ...LAPANG, keras: -2 }),
  /** "Come on, come on": calls that rise, and the flat hand on the body. */
  tnTerus: resep([
    deret(gabung([suit(0.12, 1500, 1700), pada(0.15, 0, suit(0.3, 1600, 2300, 2500))]), 3, 0.6, { lajuAkhir: 1.12 }),
    pada(1.78, -1, deret(penyok(240, 0.16), 2, 0.16)),
  ], LAPANG),
  /** "Back, back... stop": calls that fall, and one that is cut short. */
  tnMundurTerus: resep([
    deret(gabung([suit(0.2, 2000, 2150), pada(0.23, 0, suit(0.34, 1900, 1400, 1200))]), 3, 0.72, { lajuAkhir: 0.92 }),
    pada(2.25, 1, suit(0.22, 1500, 2700, 2600)),
    pada(2.52, -1, penyok(200, 0.25)),
  ], LAPANG),
  tnSorak: resep([sorak(2.8)], { ...LAPANG, keras: 1 }),

  tnSplashBesar: resep([sepanjang(1.7, [
    pada(0, -4, ancang(0.2)),
    pada(0.2, -2, debum(140, 0.5)),
    frasa('tiup', 1.2, 'G3+C4+E4 C4+E4+G4 E4+G4+C5! - - - - -', { geser: KUNCI, t: 0.2 }),
    pada(0.5, -6, simbal(2)),
    pada(0.5, -6, kilau(KUNCI)),
  ])], { ...LAPANG, keras: 1 }),
  tnSplashTurun: resep([sepanjang(2.04, [
    pada(0, -5, ancang(0.2, 2600, 400)),
    pada(0.2, -1, ledakan(1.2, 95)),
    frasa('trombon', 1.5, 'A3+E4! G3+D4 D#3+A#3! - - - -', { geser: KUNCI, t: 0.2 }),
    frasa('timpani', 1.5, 'A2 G2 D#2! - - - -', { geser: KUNCI, t: 0.2, db: -4 }),
  ])], { ...LAPANG, keras: 1 }),
  /** A cinema opens: a rush, thunder, and the low brass. */
  tnSinema: resep([sepanjang(3, [
    pada(0, -4, ancang(0.35, 200, 4000)),
    pada(0.35, 0, guntur(2.6)),
    frasa('horn', 2, 'C3+G3+C4', { geser: KUNCI, t: 0.35, db: -4 }),
    frasa('hentakOrkes', 0.3, 'C4', { geser: KUNCI, t: 0.35, db: -3 }),
  ])], MEGAH),
  /** A lamp is switched on, and a choir looks up. */
  tnSorot: resep([sepanjang(2, [
    pada(0, -3, gabung([debum(190, 0.2), kayu(900, 0.06)])),
    frasa('paduan', 1.5, 'G4+C5+E5', { geser: KUNCI, t: 0.05, db: -2 }),
    frasa('celesta', 0.8, 'C5 G5 C6 D6 E6 G6', { geser: KUNCI, t: 0.1, tahan: 4 }),
  ])], MEGAH),
  /** All hands to the keyboard: a drum roll and a bugle. */
  tnGo: resep([sepanjang(2, [
    frasa('perkusi', 0.6, 'snar?,snar? snar?,snar? snar,snar snar,snar', { db: -5 }),
    frasa('trompet', 1.2, 'C5 C5 D5 E5! - G5 C6! - - -', { geser: KUNCI, t: 0.5, tahan: 0.85 }),
    frasa('perkusi', 1.2, 'dum . . dum . . dum+simbal . . .', { t: 0.5, db: -5 }),
  ])], LAPANG),

  tnBeruntun: resep([sepanjang(1, [beruntun('marimba', KUNCI)])], LAPANG),
  tnSalip: resep([sepanjang(0.82, [
    pada(0, -5, wus(0.4, [700, 3200, 2000])),
    pada(0, -6, motor('skuter', 0.3, [110, 240])),
    ulang(frasa('xilofon', 0.3, 'G5+C6', { geser: KUNCI }), [0.24, { t: 0.36, laju: 4 / 3 }]),
  ])], LAPANG),
  /** The tune's first bar, and its way home. */
  tnMenang: resep([sepanjang(2.98, [fanfar(1.1, KUNCI, [
    'C5 . C5 D5 E5 - G5 - | A5 - B5 - C6! - - - | - .',
    'E4+G4 . . . E4+G4 . . . | F4+A4 - G4+B4 - E4+G4+C5! - - - | - .',
    'C3 . G2 . | F2 G2 C3 - | - .',
    'dum+simbal tak dang,dang dut | dum+snar snar,snar dum+simbal! . | .',
  ])])], LAPANG),
  /** The finish is in sight: bells over the tune's chorus. */
  tnFinis: resep([sepanjang(4, [
    fanfar(1.2, KUNCI, [
      'A4 - - G4 A4 - C5 - | B4 - - C5 D5 - G5 - | E5! - - - - - - -',
      'F4+A4 . F4+A4 . | G4+B4 . G4+B4 . | E4+G4+C5! - - -',
      'F2 . C3 . | G2 . D3 . | C3 - - -',
      'dum snar? dum snar?,snar? | dum snar? snar,snar snar,snar | dum+simbal! . . .',
    ]),
    frasa('lonceng', 1.2, 'C5 . | D5 . | C5+G5 -', { geser: KUNCI, db: -5 }),
  ])], LAPANG),
  tnJuara: juara(KUNCI),
  tnKalah: kalah(KUNCI),
  tnPiala: piala(KUNCI),
};
