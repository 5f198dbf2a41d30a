// Places along the hill road, each as a loop of `p` seconds. They are short, so nothing stands out enough to be counted.
import {
  alas,
  deret,
  desis,
  frasa,
  gabung,
  type Kurva,
  LAPANG,
  type Lapis,
  MEGAH,
  nada,
  pita,
  type Resep,
  rendah,
  resep,
  tabur,
  tinggi,
  ulang,
  vokal,
} from '../lapis';
import { gelembung, ombak, wus } from './alam';
import { batu, debum, derit, gemerisik, kayu, kentongan, keramik, kertak, klik, kring, logam, puing } from './benda';
import { camar, jangkrik, riuh, ucap } from './makhluk';
import { desing, motor, terompet } from './mesin';

/** Air or a distant hum that swells `n` times in a loop. */
const dasar = (p: number, hz: Kurva, db: number, n = 2, q = 0.6): Lapis =>
  alas(p, (lama) => desis(lama, [pita(hz, q), rendah(5000), tinggi(70)], { getar: [n / p, 0.35] }), { db });

const lewat = (jenis: Parameters<typeof motor>[0], lama: number, hz: number): Lapis =>
  gabung([motor(jenis, lama, [hz, 1.04 * hz, hz, 0.8 * hz, 0.76 * hz]), wus(lama, [700, 1400, 600], 0.5)], {
    selubung: [0, 0.3, 1, 0.4, 0],
    saring: [rendah(2200)],
  });

const PIPIT = nada(0.06, [3600, 5200, 4100], { selubung: [0, 1, 0] });
const KUTILANG = ulang(nada(0.11, [1900, 2900, 2500], { selubung: [0, 1, 0.6, 0] }), [
  0,
  { t: 0.14, laju: 1.2 },
  { t: 0.3, laju: 0.9 },
  { t: 0.41, laju: 1.1 },
]);
const KATAK = vokal(0.16, [34, 46], [620, 1350], { napas: 0, selubung: [0, 1, 0.8, 0] });
const PETOK = vokal(0.08, [330, 470, 300], [800, 1500, 2900], { serak: 0.4, selubung: [0.2, 1, 0] });
const UHU = nada(0.34, [400, 430, 380], { kotor: 1, selubung: [0, 1, 0.8, 0] });
const tonggeret = (p: number, hz: number, db: number): Lapis =>
  alas(p, (lama) => gabung([desis(lama, [pita(hz, 9), pita(hz, 6)], { getar: [87, 0.9] })], { getar: [2 / p, 0.75] }), {
    db,
  });

// biome-ignore format: a line a layer
export const TEMPAT = {
  /** Hens, sparrows, a broom and a bicycle. */
  kampung: (p) => resep([
    dasar(p, [600, 900, 600], -20),
    tabur(deret(PIPIT, 4, 0.09), 7, p, { db: -7, sebar: 3 }),
    tabur(deret(PETOK, 4, 0.17, { lajuAkhir: 1.25 }), 3, p, { t: 0.7, db: -7, sebar: 2 }),
    deret(gemerisik(0.4, 2600), 4, 0.75, { t: 3.2, db: -13 }),
    { ...kring(2500, 0.6), t: 1.9, db: -17 },
  ], LAPANG),
  /** Wind in the rice, a runnel, frogs, and the bamboo that scares the birds. */
  sawah: (p) => resep([
    dasar(p, [1900, 3000, 1900], -16, 1),
    tabur(gelembung(1100, 0.05), 110, p, { db: -10, sebar: 9 }),
    tabur(deret(KATAK, 3, 0.24), 5, p, { t: 0.4, db: -6, sebar: 4 }),
    ulang(deret(kayu(880, 0.12), 5, 0.1, { lajuAkhir: 0.8 }), [2.2, { t: 6.1, laju: 1.1, db: -4 }], { db: -10 }),
    ulang(KUTILANG, [1, 4.7], { db: -12 }),
  ], LAPANG),
  /** Cicadas, drops from the leaves, a gibbon far off. */
  hutan: (p) => resep([
    dasar(p, [320, 480, 320], -17, 1, 1.2),
    tonggeret(p, 5200, -13),
    deret(nada(0.3, [560, 700, 1150], { kotor: 0.8, selubung: [0, 1, 1, 0] }), 5, 0.42, { t: 1.1, lajuAkhir: 1.2, db: -11 }),
    frasa('burung', p, '. . G3 - . C4? - .', { db: -5 }),
    tabur(gelembung(1700, 0.04), 9, p, { db: -13 }),
  ], MEGAH),
  pantai: (p) => resep([
    dasar(p, 380, -12),
    ulang(ombak(5.2), [0, { t: 0.52 * p, laju: 1.12, db: -3 }]),
    ulang(camar(), [1.4, { t: 1.8, laju: 0.93, db: -3 }, { t: 5.9, laju: 1.1, db: -5 }], { db: -12 }),
  ], LAPANG),
  /** By day: talk, a vendor's call, the cleaver and the scales. */
  pasar: (p) => resep([
    riuh(p, 38),
    dasar(p, 520, -12),
    ulang(ucap(0.7, [220, 300, 300, 240], 'aioo'), [1.3, { t: 5.2, laju: 1.2 }], { db: -8, saring: [rendah(2200)] }),
    ulang(deret(kayu(330, 0.1), 5, 0.2), [0.2, 3.6], { db: -9 }),
    tabur(logam(1500, 0.2), 5, p, { t: 0.8, db: -15 }),
  ], LAPANG),
  /** By night: talk, a generator, a wok, and a merry-go-round. */
  pasarMalam: (p) => resep([
    riuh(p, 34),
    alas(p, (lama) => motor('bensin', lama, 50), { db: -17, saring: [rendah(900)] }),
    frasa('organ', p / 4, 'D5 F#5 A5 | B5 A5 F#5 | G5 E5 C#5 | D5 - .', { db: -12, tahan: 0.7, saring: [rendah(2000)] }),
    tabur(keramik(2100, 0.3), 6, p, { t: 0.5, db: -12, sebar: 3 }),
    ulang(deret(logam(480, 0.2), 4, 0.16), [2.3, 6.4], { db: -14 }),
  ], MEGAH),
  kota: (p) => resep([
    dasar(p, 300, -6, 3),
    { ...lewat('bensin', 3, 72), db: -2 },
    { ...lewat('skuter', 2.2, 135), t: 2.6, db: -5 },
    { ...lewat('diesel', 3.6, 46), t: 4.4, db: -3 },
    ulang(deret(terompet(0.13, [415, 523], 1500), 2, 0.19), [1.7, { t: 5.5, laju: 1.22, db: -4 }], { db: -13 }),
  ], MEGAH),
  /** A rock drill, the crusher, a load that is tipped, a lorry backing. */
  tambang: (p) => resep([
    alas(p, (lama) => motor('berat', lama, 24), { db: -12, saring: [rendah(1100)] }),
    ulang(deret(gabung([batu(900, 0.05), logam(1300, 0.05)]), 20, 0.062), [0.5, { t: 4.3, db: -3 }], { db: -7 }),
    { ...puing(batu(620, 0.1), 46, 1.6), t: 2.2, db: -5 },
    deret(nada(0.22, 1050, { bentuk: 'segitiga' }), 4, 0.5, { t: 5.6, db: -17 }),
    { ...desing(1.6, [420, 640, 560]), t: 1.4, db: -17 },
  ], MEGAH),
  /** Water that laps at walls, a drain, a moored boat, a pump. */
  rob: (p) => resep([
    dasar(p, 450, -13, 3),
    tabur(desis(0.8, [pita([450, 1300, 700], 1.6), rendah(3000)], { getar: [[13, 7], 0.5], selubung: [0, 1, 0.4, 0] }), 10, p, { sebar: 4 }),
    tabur(gelembung(340, 0.13), 26, p, { db: -5, sebar: 8 }),
    ulang(derit(0.7, [38, 62, 44], 520), [1.6, { t: 5.4, laju: 0.88 }], { db: -12 }),
    deret(debum(120, 0.14), 22, p / 22, { db: -16 }),
  ], LAPANG),
  /** Crickets, an owl, the night watch's slit drum. */
  malam: (p) => resep([
    dasar(p, 260, -22, 1),
    deret(jangkrik(), 20, p / 20, { db: -7 }),
    deret(deret(jangkrik(3500), 2, 0.16), 7, p / 7, { t: 0.2, db: -12 }),
    ulang(UHU, [1.2, { t: 1.7, laju: 0.93 }], { db: -8 }),
    deret(kentongan(520), 3, 0.32, { t: 4.8, db: -14 }),
  ], MEGAH),
  kebakaran: (p) => resep([
    alas(p, (lama) => desis(lama, [rendah([520, 1100, 600, 950, 520], 1.1), tinggi(80)], { getar: [13, 0.35] })),
    tabur(klik(2900, 0.018), 150, p, { db: 4, sebar: 12 }),
    tabur(gabung([kayu(560, 0.09), kertak(7, 0.15, 1900)]), 6, p, { t: 0.3, db: -3 }),
    dasar(p, 4200, -17, 3),
  ], LAPANG),
  /** Dry fronds, insects, a bulbul, and a bunch that is cut and falls. */
  sawit: (p) => resep([
    dasar(p, [800, 1300, 800], -18),
    tabur(gemerisik(1.2, 3400), 5, p, { db: -9, sebar: 3 }),
    tonggeret(p, 6600, -17),
    ulang(KUTILANG, [0.4, { t: 3.1, laju: 1.08, db: -3 }, { t: 6.3, laju: 0.94, db: -5 }], { db: -6 }),
    gabung([deret(kayu(420, 0.08), 2, 0.4), { ...debum(130, 0.25), t: 1.1 }], { t: 4, db: -9 }),
  ], LAPANG),
} satisfies Record<string, (p: number) => Resep>;
