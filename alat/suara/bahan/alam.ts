// Air, fire and water.
import { desis, gabung, type Kurva, type Lapis, nada, pada, pita, rendah, tabur, tinggi } from '../lapis';
import { debum, kertak } from './benda';

/** Something that flies past; it is loudest at the share `puncak` of its length. */
export const wus = (lama: number, hz: readonly number[], puncak = 0.35): Lapis =>
  gabung(
    [
      desis(lama, pita(hz, 2.2)),
      desis(
        lama,
        [
          pita(
            hz.map((f) => f / 2.2),
            1.2,
          ),
          rendah(2500),
        ],
        { db: -5 },
      ),
    ],
    {
      saring: [rendah(7000)],
      selubung: [
        [0, 0],
        [0.55 * puncak * lama, 0.3],
        [puncak * lama, 1],
        [(0.35 + 0.65 * puncak) * lama, 0.3],
        [lama, 0],
      ],
    },
  );

/** A rush that swells and breaks off, just ahead of a hit. */
export const ancang = (lama: number, dari = 300, sampai = 3000): Lapis =>
  desis(lama, [pita([dari, sampai], 1.8), rendah(7000)], { selubung: [0.03, 0.08, 0.16, 0.28, 0.45, 0.7, 1, 0.6] });

/** Wind that howls round a corner. */
export const angin = (lama: number, hz: readonly number[], putar: Kurva = 0.5): Lapis =>
  gabung(
    [
      desis(lama, [pita(hz, 9), pita(hz, 5)]),
      desis(
        lama,
        pita(
          hz.map((f) => 1.6 * f),
          12,
        ),
        { db: -7 },
      ),
      desis(lama, rendah(hz), { db: -5 }),
    ],
    { getar: [putar, 0.55], selubung: [0, 0.8, 1, 1, 0.9, 0.5, 0] },
  );

/** A slide whistle. */
export const siul = (lama: number, hz: readonly number[]): Lapis =>
  gabung([nada(lama, hz, { ayun: [6.5, 0.25], kotor: 0.8 }), desis(lama, pita(hz, 8), { db: -13 })], {
    selubung: [
      [0, 0],
      [0.03, 1],
      [0.7 * lama, 0.8],
      [lama, 0],
    ],
  });

/** One beat of a wing, a fan or a sail. */
export const kepak = (hz = 520, lama = 0.16): Lapis =>
  desis(lama, [pita([0.7 * hz, 1.6 * hz, 0.6 * hz], 1.1), rendah(3000)], { selubung: [0, 0.5, 1, 0.3, 0.1, 0] });

export const kobar = (lama: number): Lapis =>
  gabung(
    [
      desis(lama, [rendah([400, 1900, 1100, 500], 1.2), tinggi(90)], { getar: [[23, 13], 0.45] }),
      pada(0.05, -12, kertak(Math.ceil(22 * lama), 0.9 * lama, 2600)),
    ],
    { selubung: [0.1, 1, 0.8, 0.5, 0.25, 0] },
  );

export const uap = (lama: number, hz: Kurva = 4200): Lapis =>
  desis(lama, [pita(hz, 1.1), tinggi(1200)], {
    selubung: [
      [0, 0],
      [0.02, 1],
      [0.5 * lama, 0.6],
      [lama, 0],
    ],
  });

/** Hot oil. */
export const desir = (lama: number): Lapis =>
  gabung([
    uap(lama, 6000),
    tabur(desis(0.008, tinggi(3500), { luruh: 0.008 }), Math.ceil(110 * lama), 0.9 * lama, { condong: 1.4 }),
  ]);

/** A bubble rises in pitch as it reaches the surface. */
export const gelembung = (hz: number, lama = 0.08): Lapis =>
  nada(lama, [hz, 1.15 * hz, 1.9 * hz], { luruh: 1.3 * lama });

/** Water that is hit: the slap, the spray, and drops that fall back. `berat` is 0 for a spoonful, 1 for a cart. */
export const cebur = (lama: number, berat: number): Lapis =>
  gabung([
    pada(0, -12 + 11 * berat, debum(260 - 120 * berat, 0.3)),
    desis(lama, [pita([1300, 3400, 2600, 2000], 0.8), rendah(8000)], { luruh: 1.1 * lama, getar: [[27, 14], 0.4] }),
    pada(0.04, -3, gelembung(620 - 400 * berat, 0.18)),
    tabur(gelembung(1300 - 500 * berat, 0.06), Math.ceil(30 * lama), 0.75 * lama, {
      t: 0.08,
      db: -5,
      sebar: 11,
      condong: 1.5,
    }),
  ]);

/** A wave builds, breaks and runs back through the sand. */
export const ombak = (lama: number): Lapis =>
  gabung([
    desis(lama, [rendah([300, 700, 2400, 1500, 800, 400]), tinggi(110)], { selubung: [0, 0.35, 1, 0.6, 0.25, 0] }),
    desis(lama, pita([2500, 3500, 6000], 0.8), { selubung: [0, 0, 0.3, 1, 0.6, 0.25, 0], db: -9 }),
  ]);
