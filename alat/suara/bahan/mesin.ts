// Engines, horns, brakes and sheet metal.
import { desis, gabung, type Kurva, type Lapis, nada, pada, pita, rendah, tinggi, ulang, vokal } from '../lapis';
import { batu, debum, kertak, klik, ledakan, logam, puing } from './benda';

/** Layers as one that is over after `lama` seconds; it swells in over the first `naik`. */
export const sepanjang = (lama: number, lapis: readonly Lapis[], naik = 0): Lapis =>
  gabung(lapis, {
    selubung: [
      [0, naik ? 0.1 : 1],
      [naik || 0.001, 1],
      [0.72 * lama, 1],
      [0.88 * lama, 0.35],
      [lama, 0],
    ],
  });

/** A sound as a tune of even steps: semitones above its own pitch, or null for a rest. */
export const tangga = (bunyi: Lapis, jarak: number, semiton: readonly (number | null)[]): Lapis =>
  ulang(
    bunyi,
    semiton.flatMap((naik, i) => (naik === null ? [] : [{ t: i * jarak, laju: 2 ** (naik / 12) }])),
  );

/** The exhaust's resonance, how unevenly it fires, and the pitch and level of the clatter that comes with each stroke. */
type Watak = readonly [knalpot: number, serak: number, hzKetuk: number, dbKetuk: number];

const WATAK = {
  skuter: [760, 0.12, 3600, -15],
  duaTak: [980, 0.55, 2700, -7],
  bensin: [400, 0.3, 2100, -15],
  tua: [520, 0.8, 1500, -8],
  diesel: [290, 0.45, 1800, -8],
  berat: [210, 0.6, 1150, -7],
  baling: [560, 0.08, 1400, -9],
} satisfies Record<string, Watak>;

/** An engine that fires `hz` times a second. */
export function motor(jenis: keyof typeof WATAK, lama: number, hz: Kurva): Lapis {
  const [knalpot, serak, hzKetuk, dbKetuk] = WATAK[jenis];
  const forman = [0.6, 1.15, 2.2, 4.3].map((rasio) => rasio * knalpot);
  return gabung([
    vokal(lama, hz, forman, { serak, napas: 0.01, kotor: 2.2, saring: [rendah(9 * knalpot), tinggi(0.55 * knalpot)] }),
    vokal(lama, hz, [0.22 * knalpot, 0.66 * knalpot], { serak, napas: 0, db: -9 }),
    gabung([desis(lama, [pita(hzKetuk, 1.3), rendah(6000)], { getar: [hz, 1] })], { getar: [hz, 1], db: dbKetuk }),
  ]);
}

/** Electric or air horns that sound together; `corong` is the resonance of their bell. */
export const terompet = (lama: number, hz: readonly number[], corong: number): Lapis =>
  gabung(
    hz.map((satu) =>
      nada(
        lama,
        [
          [0, 0.93 * satu],
          [0.025, satu],
        ],
        { bentuk: 'gergaji' },
      ),
    ),
    {
      kotor: 2,
      saring: [pita(corong, 1.1), rendah(6000)],
      selubung: [
        [0, 0],
        [0.01, 1],
        [lama - 0.03, 0.9],
        [lama, 0],
      ],
    },
  );

/** Rubber or a brake shoe that squeals. */
export const decit = (lama: number, hz: readonly number[]): Lapis =>
  gabung(
    [
      vokal(lama, hz, [hz[0], 2 * hz[0], 3 * hz[0]], { serak: 0.5, napas: 0.1, ayun: [[31, 17], 0.5] }),
      desis(lama, pita(hz, 3), { db: -9 }),
    ],
    { selubung: [0, 0.8, 1, 1, 0.7, 0] },
  );

/** A turbine, a pump or a winch. */
export const desing = (lama: number, hz: readonly number[]): Lapis =>
  gabung([nada(lama, hz, { bentuk: 'segitiga', kotor: 1.5, ayun: [11, 0.08] }), desis(lama, pita(hz, 6), { db: -6 })], {
    selubung: [0, 0.8, 1, 1, 0.9, 0],
  });

/** Rotor blades that slap the air. */
export const rotor = (lama: number, hz: Kurva): Lapis =>
  gabung([
    vokal(lama, hz, [170, 380, 820], { napas: 0, kotor: 3 }),
    gabung([desis(lama, [pita(700, 0.7), rendah(2500)], { getar: [hz, 1] })], { getar: [hz, 1], db: -2 }),
  ]);

/** A body panel is dented. */
export const penyok = (hz: number, lama: number): Lapis =>
  gabung([logam(hz, lama), logam(1.37 * hz, 0.6 * lama), pada(0, -4, kertak(9, 0.3 * lama, 5 * hz))], { kotor: 2.5 });

export const kaca = (n: number, lama: number): Lapis => puing(logam(3300, 0.16), n, lama);

export const guntur = (lama: number): Lapis =>
  gabung([
    pada(0, -2, kertak(26, 0.22, 1900)),
    pada(0.03, 0, ledakan(0.6 * lama, 85)),
    desis(lama, [rendah([1500, 600, 420, 260], 1.1), tinggi(60)], {
      getar: [[9, 3], 0.7],
      kotor: 1.5,
      selubung: [0.2, 1, 0.45, 0.8, 0.35, 0.4, 0],
      db: -2,
    }),
  ]);

/** A wall is struck and holds. */
export const tembokKena = (lama: number): Lapis =>
  gabung([debum(135, 0.5 * lama), batu(430, 0.22), pada(0.06, -9, puing(batu(1300, 0.06), 12, 0.7 * lama))]);

export const tembokRetak = (lama: number): Lapis =>
  gabung([
    klik(2600, 0.07),
    pada(0, -2, batu(760, 0.14)),
    pada(0.03, -2, kertak(34, 0.75 * lama, 2300)),
    pada(0.3 * lama, -3, batu(520, 0.18)),
  ]);

export const tembokRuntuh = (lama: number): Lapis =>
  sepanjang(lama, [
    ledakan(0.7 * lama, 90),
    pada(0.02, -4, tembokRetak(0.5)),
    pada(0.2, -3, puing(gabung([batu(480, 0.16), debum(170, 0.14)]), 24, 0.7 * lama)),
    pada(0.3, -9, puing(batu(1700, 0.05), 60, 0.8 * lama)),
    desis(lama, [pita([900, 2600], 0.6), rendah(5000)], { selubung: [0, 1, 0.5, 0.2, 0], db: -14 }),
  ]);
