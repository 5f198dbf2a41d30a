// The twenty pushers of the hill road. Each is known by how it comes (`tiba`) and by its call (`khas`), at any length.
import type { KataAksiT2 } from '../../../sv-game/shared/tanjakan/suara-2d';
import { deret, desis, frasa, gabung, type Lapis, nada, pada, pita, rendah, tabur, tinggi, ulang } from '../lapis';
import { angin, cebur, gelembung, kepak, ombak, uap, wus } from './alam';
import {
  batu,
  bonang,
  debum,
  derit,
  gelinding,
  gemerisik,
  gong,
  kayu,
  keramik,
  kertak,
  klakson,
  klik,
  ledakan,
  letup,
  logam,
  puing,
} from './benda';
import { dengus, lenguh, ucap } from './makhluk';
import { decit, desing, guntur, motor, penyok, rotor, sepanjang, tangga, terompet } from './mesin';

type Suara = (lama: number) => Lapis;

/** The first layer of an arrival swells in; a call starts at once. */
const suara = (tiba: (lama: number) => Lapis[], khas: (lama: number) => Lapis[]): { tiba: Suara; khas: Suara } => ({
  tiba: (lama) => sepanjang(lama, tiba(lama), 0.08),
  khas: (lama) => sepanjang(lama, khas(lama)),
});

const muat = (lama: number, jarak: number) => Math.max(1, Math.floor(lama / jarak));

export const TIN = terompet(0.11, [520], 2900);
export const BIP = terompet(0.17, [349, 440], 1700);
export const TET = terompet(0.09, [622, 659], 2200);
const TELOLET = terompet(0.125, [587, 590], 1900);
const CENG = gabung([logam(610, 0.4), desis(0.35, pita(5200, 0.9), { luruh: 0.35, db: -1 })]);
const TAMBUR = gabung([debum(135, 0.3), kayu(310, 0.1)]);
const GENTA = logam(690, 0.35);
const KUKU = gabung([kayu(400, 0.07), debum(170, 0.09)]);
const TANDAN = gabung([debum(165, 0.18), pada(0, -6, kayu(280, 0.1)), pada(0, -12, gemerisik(0.12, 2200))]);
const PELUIT_UAP = (lama: number) =>
  gabung(
    [784, 988, 1175].flatMap((hz) => [nada(lama, [0.94 * hz, hz, hz, hz]), desis(lama, pita(hz, 14), { db: -7 })]),
    { selubung: [0, 1, 1, 0.9, 0] },
  );

/** The sound truck's beat, at the rate at which its speakers are drawn. */
const KETUK_HOREG = 1 / 2.1;
const JEDUG = gabung(
  [
    nada(
      0.42,
      [
        [0, 240],
        [0.05, 75],
        [0.42, 49],
      ],
      { luruh: 0.9 },
    ),
  ],
  { kotor: 16, saring: [rendah(2600, 1.5), tinggi(130)] },
);
const TET_SINTESIS = gabung(
  [440, 443.5, 880].map((hz) => nada(0.11, hz, { bentuk: 'gergaji' })),
  { saring: [rendah([5000, 1500], 2)], luruh: 0.4 },
);

const hujan = (lama: number): Lapis =>
  gabung([
    desis(lama, [pita(4200, 0.6), rendah(8000)]),
    tabur(klik(2800, 0.012), Math.ceil(60 * lama), lama, { sebar: 9, db: -2 }),
  ]);

// biome-ignore format: a line a layer
export const KENDARAAN: Readonly<Record<KataAksiT2, { tiba: Suara; khas: Suara }>> = {
  /** A scooter; its horn, and the chime of a new order. */
  Ojol: suara(
    (lama) => [motor('skuter', lama, [60, 105, 150, 165, 110])],
    () => [deret(TIN, 2, 0.16), pada(0.36, -5, tangga(keramik(1760, 0.3), 0.09, [0, 5]))],
  ),
  /** Crates rattle, and the greengrocer calls "sayuuur". */
  Pikap: suara(
    (lama) => [motor('bensin', lama, [42, 78, 92, 58, 74]), pada(0.1, -2, tabur(kayu(520, 0.08), 11, 0.8 * lama))],
    (lama) => [
      deret(BIP, 2, 0.23),
      pada(0.46, -13, uap(0.09, 6000)),
      pada(0.53, -2, ucap(0.15, [215, 235], 'aa')),
      pada(0.67, -1, ucap(lama - 0.67, [250, 330, 335, 325, 270], 'iuuuu')),
    ],
  ),
  /** Two strokes in a tin can, and a bulb horn. */
  Bajaj: suara(
    (lama) => [motor('duaTak', lama, [15, 24, 36, 21, 33, 26]), pada(0, -11, deret(logam(1150, 0.06), muat(lama, 0.085), 0.085))],
    (lama) => [ulang(klakson(0.24, 370), [0, { t: 0.27, laju: 0.8 }, { t: 0.58, laju: 1.06 }]), pada(0, -12, motor('duaTak', lama, 17))],
  ),
  Bus: suara(
    (lama) => [motor('diesel', lama, [38, 62, 70, 44, 34]), pada(0.55 * lama, -2, uap(0.4 * lama, [5200, 3400]))],
    (lama) => [tangga(TELOLET, 0.112, [0, 4, 7, 4, 0, 4, 7, 12, 7, 4, 7, 12].slice(0, muat(lama - 0.15, 0.112)))],
  ),
  /** A turbo's whistle; an air horn, and the load that slops. */
  Tanki: suara(
    (lama) => [motor('berat', lama, [27, 38, 50, 56, 40]), pada(0, -5, desing(lama, [1500, 2900, 4300, 3300]))],
    (lama) => [
      terompet(0.2, [175, 220, 262], 900),
      pada(0.27, 0, terompet(0.55 * lama, [175, 220, 262], 900)),
      pada(0.5 * lama, -8, tabur(gelembung(260, 0.16), 7, 0.4 * lama)),
    ],
  ),
  /** The fairground train: chuffs and a bell; its whistle and its nursery tune. */
  Kereta: suara(
    (lama) => [
      deret(ulang(desis(0.13, pita(1500, 0.9), { luruh: 0.2 }), [0, { t: 0.11, laju: 0.8, db: -5 }]), muat(lama, 0.22), 0.22, { lajuAkhir: 1.2 }),
      pada(0.05, -3, deret(keramik(1568, 0.5), muat(lama, 0.44), 0.44)),
    ],
    (lama) => [
      PELUIT_UAP(0.2),
      pada(0.25, 0, PELUIT_UAP(0.42)),
      frasa('glockenspiel', lama - 0.9, 'G5 E5 G5 A5 G5 E5 C6 -', { t: 0.7, db: -2 }),
      frasa('akordeon', lama - 0.9, 'C4 E4+G4 C4 E4+G4', { t: 0.7, db: -7, tahan: 0.6 }),
    ],
  ),
  /** Blades and turbine; the winch runs out and the hook bites. */
  Heli: suara(
    (lama) => [{ ...rotor(lama, [11, 13, 14, 13]), selubung: [0.3, 0.8, 1, 1, 0.8] }, pada(0, -13, desing(lama, [3300, 4100, 4200, 3900]))],
    (lama) => [
      pada(0, -3, desing(0.55 * lama, [420, 780, 820, 600])),
      pada(0, -4, deret(batu(2100, 0.03), muat(0.55 * lama, 0.055), 0.055)),
      pada(0.56 * lama, 1, ulang(logam(880, 0.5), [0, { t: 0.11, laju: 1.19, db: -4 }])),
      pada(0, -10, rotor(lama, 13)),
    ],
  ),
  /** The lion dance: a roll on the big drum; then drum and cymbals, and firecrackers. */
  Barong: suara(
    (lama) => [
      { ...deret(TAMBUR, muat(0.55 * lama, 0.07), 0.07), selubung: [0.4, 0.6, 1, 1] },
      pada(0.57 * lama, 1, gabung([TAMBUR, CENG, gong(260, 0.6 * lama)])),
    ],
    (lama) => [
      tangga(TAMBUR, 0.125, [0, null, 0, 0, 0, null, 0, null, 0, 0, null, 0, 0, null, 0, null].slice(0, muat(lama - 0.3, 0.125))),
      pada(0.25, -1, deret(CENG, muat(lama - 0.4, 0.25), 0.25)),
      pada(0.55 * lama, -3, tabur(klik(2400, 0.05), 16, 0.35 * lama, { sebar: 7 })),
    ],
  ),
  /** Going home for the feast: bikes pass one after another; everybody hoots over the mosque's drum. */
  Konvoi: suara(
    (lama) =>
      [1, 0.72, 1.3].map((nadanya, i) => ({
        ...motor(i === 1 ? 'bensin' : 'skuter', 0.55 * lama, [112, 122, 124, 92, 84].map((hz) => hz * nadanya)),
        t: 0.22 * i * lama,
        selubung: [0.1, 0.5, 1, 0.5, 0],
      })),
    (lama) => [
      tabur(deret(TIN, 2, 0.14), 4, 0.7 * lama, { sebar: 4 }),
      pada(0.2, -2, tabur(BIP, 4, 0.65 * lama, { sebar: 3, benih: 9 })),
      frasa('bedug', 0.8 * lama, 'C4 . C4 C4 . C4 C4 C4', { db: -3, saring: [tinggi(110)] }),
    ],
  ),
  /** A propeller passes and drops in pitch; the cabin's chime, and the banner in the wind. */
  Pesawat: suara(
    (lama) => [
      { ...motor('baling', lama, [150, 158, 162, 156, 112, 98, 94]), selubung: [0.1, 0.3, 0.7, 1, 0.8, 0.5, 0.3] },
      pada(0, -5, wus(lama, [900, 2600, 1500, 700], 0.5)),
    ],
    (lama) => [
      frasa('vibrafon', 0.8, 'E5 C5', { tahan: 2 }),
      pada(0.3, -7, tabur(kepak(900, 0.07), muat(lama, 0.075), lama - 0.4, { sebar: 3 })),
      pada(0.2, -8, { ...motor('baling', lama - 0.2, [96, 130, 190]), selubung: [0, 0.7, 1, 1] }),
    ],
  ),
  /** It stops short and its door slides; the conductor calls "ayo, ayo". */
  Angkot: suara(
    (lama) => [
      motor('tua', lama, [70, 62, 36, 28, 30]),
      pada(0.1, 0, decit(0.4 * lama, [2500, 2350, 2100])),
      pada(0.62 * lama, 1, penyok(330, 0.25)),
    ],
    () => [deret(TET, 3, 0.12), pada(0.42, 0, deret(ucap(0.32, [190, 210, 290, 240], 'aaioo'), 2, 0.35, { lajuAkhir: 1.1 }))],
  ),
  Sapi: suara(
    (lama) => [
      deret(ulang(KUKU, [0, { t: 0.07, laju: 1.15, db: -4 }, { t: 0.15, laju: 0.9 }]), muat(lama, 0.29), 0.29),
      pada(0.05, -5, tabur(GENTA, 5, 0.7 * lama, { sebar: 0.3 })),
      pada(0.62 * lama, -2, dengus()),
    ],
    (lama) => [lenguh(0.92 * lama, 135), pada(0, -13, deret(GENTA, 2, 0.21))],
  ),
  /** Overloaded springs; the bunches come tumbling. */
  Sawit: suara(
    (lama) => [
      motor('diesel', lama, [52, 44, 26, 40, 47, 30]),
      pada(0.1, 2, deret(derit(0.32, [45, 95, 60], 820), muat(lama, 0.45), 0.45, { lajuAkhir: 0.85 })),
    ],
    (lama) => [penyok(190, 0.35), pada(0.08, 1, tabur(TANDAN, 15, 0.75 * lama, { condong: 1.3 })), pada(0.1, -8, gelinding(0.85 * lama, 9))],
  ),
  /** Tracks and hydraulics; it beeps, digs in and lets the bucket fall. */
  Ekskavator: suara(
    (lama) => [
      deret(ulang(logam(410, 0.13), [0, { t: 0.05, laju: 1.5, db: -5 }]), muat(lama, 0.115), 0.115),
      pada(0, -4, motor('berat', lama, 33)),
      pada(0.3 * lama, -5, desing(0.65 * lama, [520, 900, 940, 700])),
    ],
    (lama) => [
      pada(0, -4, deret(nada(0.12, 1180, { bentuk: 'kotak', saring: [rendah(4000)] }), 2, 0.22)),
      pada(0.2 * lama, -1, gabung([derit(0.4 * lama, [70, 130, 55], 600), kertak(30, 0.36 * lama, 1300)])),
      pada(0.58 * lama, 2, gabung([penyok(150, 0.45 * lama), debum(110, 0.4)])),
    ],
  ),
  /** The microphone howls and the bass drops; then the beat. */
  Horeg: suara(
    (lama) => [
      nada(0.35 * lama, [2300, 2480, 2500], { selubung: [0, 0.4, 1, 0], db: -9 }),
      nada(0.72 * lama, [190, 80, 52, 42], { t: 0.28 * lama, kotor: 16, saring: [rendah([3000, 900], 3), tinggi(130)], getar: [[5, 14], 0.6] }),
    ],
    (lama) => [
      deret(JEDUG, muat(lama + 0.1, KETUK_HOREG), KETUK_HOREG),
      pada(0, -5, tangga(TET_SINTESIS, KETUK_HOREG / 4, [null, null, 7, 7, null, 3, 7, null, null, null, 10, 7, null, 5, 3, 0])),
      pada(KETUK_HOREG / 2, -11, deret(desis(0.09, tinggi(6000), { luruh: 0.12 }), muat(lama, KETUK_HOREG), KETUK_HOREG)),
    ],
  ),
  Rob: suara(
    (lama) => [ombak(lama), pada(0.35 * lama, -8, tabur(gelembung(520, 0.09), 16, 0.5 * lama, { sebar: 9 }))],
    (lama) => [cebur(0.7 * lama, 1), pada(0.35 * lama, -4, tabur(gelembung(230, 0.17), 11, 0.5 * lama, { sebar: 6 }))],
  ),
  /** It coughs, backfires and dies; the starter grinds in vain while the hazard lights tick. */
  Mogok: suara(
    (lama) => [
      { ...motor('tua', 0.7 * lama, [58, 30, 48, 20, 30, 9]), getar: [[7, 4], 0.85] },
      pada(0.3 * lama, 1, ulang(ledakan(0.22, 210), [0, { t: 0.32 * lama, laju: 0.8 }])),
      pada(0.66 * lama, -7, uap(0.34 * lama, 3000)),
    ],
    (lama) => [
      nada(0.72 * lama, [250, 240, 205, 130], { bentuk: 'gergaji', ayun: [[7.5, 4], 3], getar: [[7.5, 4], 0.75], kotor: 2, saring: [pita(1100, 1.2)] }),
      pada(0, -7, motor('tua', 0.72 * lama, [15, 14, 8])),
      pada(0.1, -6, deret(ulang(kayu(1900, 0.03), [0, { t: 0.22, laju: 0.75 }]), muat(lama, 0.44), 0.44)),
      pada(0.74 * lama, -2, penyok(260, 0.3)),
    ],
  ),
  Badai: suara(
    (lama) => [angin(lama, [380, 720, 980, 600, 760], 1.3), pada(0, -6, { ...hujan(lama), selubung: [0, 0.6, 1, 1] })],
    (lama) => [guntur(lama), pada(0.2, -16, hujan(lama - 0.2))],
  ),
  /** Gravel turns in the drum; the chute opens and the concrete slops out. */
  Molen: suara(
    (lama) => [
      { ...tabur(batu(1500, 0.05), Math.ceil(75 * lama), lama, { sebar: 9 }), getar: [2.2, 0.9] },
      pada(0, -3, gelinding(lama, 2.2, 420)),
      pada(0, -5, deret(logam(170, 0.4), muat(lama, 0.455), 0.455)),
    ],
    (lama) => [
      pada(0, -2, logam(300, 0.4)),
      desis(0.8 * lama, [pita([1500, 700, 420], 2.5), rendah(2500)], { t: 0.12, getar: [[17, 7], 0.8], selubung: [0, 1, 1, 0.6, 0], db: -3 }),
      pada(0.3, 0, tabur(gabung([letup(170, 0.14), debum(140, 0.14)]), 8, 0.62 * lama, { sebar: 6 })),
      pada(0.3, -12, puing(batu(1500, 0.05), 20, 0.6 * lama)),
    ],
  ),
  /** The giant puppet: heavy steps, tinsel and kettle gongs; then the fiddle of its band. */
  Ondel: suara(
    (lama) => [
      deret(gabung([debum(105, 0.35), pada(0.04, -10, gemerisik(0.25, 6000))]), muat(lama, 0.4), 0.4),
      pada(0, -2, tangga(bonang(587, 0.4), 0.2, [0, -3, 0, -3, 2, 0, -3].slice(0, muat(lama - 0.2, 0.2)))),
    ],
    (lama) => [
      frasa('biola', 0.85 * lama, 'A5 B5,A5 F#5 A5 E5 F#5,E5 D5 E5 F#5,A5 D5 - -', { tahan: 1 }),
      frasa('perkusi', 0.85 * lama, 'dut tak,tak dang dut tak dang,dang dut tak tung dut . .', { db: -4 }),
      pada(0.64 * lama, -4, gong(147, 0.7 * lama)),
    ],
  ),
};
