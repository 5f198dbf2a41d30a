// Things that are struck, broken or rolled. A hit is a click, a body and a tail.
import {
  deret,
  desis,
  gabung,
  type Kurva,
  ketuk,
  type Lapis,
  type Moda,
  nada,
  pada,
  pita,
  rendah,
  tabur,
  tinggi,
  ulang,
  vokal,
} from '../lapis';

// biome-ignore format: a line a material
const MODA = {
  kayu: [[1, 1, 1], [1.58, 0.45, 0.6], [2.57, 0.6, 0.45], [4.1, 0.4, 0.28], [5.9, 0.25, 0.16]],
  batu: [[1, 1, 1], [1.47, 0.8, 0.7], [2.21, 0.7, 0.55], [3.13, 0.5, 0.4], [4.4, 0.4, 0.3]],
  keramik: [[1, 1, 1], [1.006, 0.5, 0.9], [2.32, 0.7, 0.6], [2.34, 0.4, 0.5], [4.1, 0.35, 0.3], [6.2, 0.2, 0.15]],
  logam: [
    [1, 0.8, 1], [1.012, 0.5, 0.9], [1.52, 0.9, 0.8], [2.14, 1, 0.7], [2.71, 0.7, 0.65], [2.74, 0.5, 0.6],
    [3.59, 0.7, 0.5], [4.63, 0.6, 0.4], [5.87, 0.5, 0.35], [7.31, 0.4, 0.25], [9.2, 0.3, 0.18], [12.4, 0.2, 0.1],
  ],
  // Pairs that lie a few hertz apart make a gong's slow throb.
  gong: [
    [1, 1, 1], [1.022, 0.6, 1], [2, 0.8, 0.9], [2.027, 0.55, 0.85], [2.93, 0.55, 0.7], [2.97, 0.35, 0.7],
    [3.81, 0.55, 0.7], [4.9, 0.5, 0.6], [6.17, 0.4, 0.5], [7.9, 0.3, 0.4], [10.3, 0.2, 0.3], [13.6, 0.12, 0.2],
  ],
  bonang: [[1, 1, 1], [1.007, 0.4, 1], [2.01, 0.22, 0.5], [2.92, 0.2, 0.3], [4.13, 0.1, 0.15], [5.4, 0.05, 0.08]],
} satisfies Record<string, Moda>;

export const klik = (hz: number, lama = 0.03): Lapis => desis(lama, pita(hz, 0.9), { luruh: lama });

const pukul = (bahan: keyof typeof MODA, lama: number, hz: number, hzKlik: number, dbKlik: number): Lapis =>
  gabung([ketuk(lama, hz, MODA[bahan]), pada(0, dbKlik, klik(hzKlik))]);

export const kayu = (hz: number, lama = 0.2): Lapis => pukul('kayu', lama, hz, 3 * hz, -7);
export const batu = (hz: number, lama = 0.1): Lapis => pukul('batu', lama, hz, 3200, -4);
export const keramik = (hz: number, lama = 0.6): Lapis => pukul('keramik', lama, hz, 6000, -12);
export const logam = (hz: number, lama = 0.9): Lapis => pukul('logam', lama, hz, 4000, -8);
export const gong = (hz: number, lama = 6): Lapis => pukul('gong', lama, hz, 400, -10);
export const bonang = (hz: number, lama = 1.2): Lapis => pukul('bonang', lama, hz, 1800, -20);

/** The slit drum: a hollow body that rings under the crack of the stick. */
export const kentongan = (hz = 560): Lapis =>
  gabung([kayu(hz, 0.32), nada(0.2, [hz * 0.66, hz * 0.63], { luruh: 0.2, db: -5 })]);

/** A soft, heavy thud. Its overtones carry it on a phone's speaker. */
export const debum = (hz = 150, lama = 0.35): Lapis =>
  gabung([
    gabung(
      [
        nada(
          lama,
          [
            [0, 1.7 * hz],
            [0.03, hz],
            [lama, 0.45 * hz],
          ],
          { luruh: lama },
        ),
      ],
      { kotor: 2.5 },
    ),
    desis(lama, [rendah([9 * hz, 2 * hz]), tinggi(1.5 * hz)], { luruh: 0.8 * lama, db: -3 }),
  ]);

export const detak = (): Lapis => ulang(debum(125, 0.2), [0, { t: 0.17, laju: 0.88, db: -3 }]);

export const ledakan = (lama: number, hz = 110): Lapis =>
  gabung([
    pada(0, -3, klik(2200, 0.09)),
    debum(hz, 0.5 * lama),
    gabung([desis(lama, rendah([3800, 900, 380, 200]), { luruh: lama, getar: [[31, 11], 0.35] })], { kotor: 2 }),
  ]);

/** Many small breaks in a row, as of a cracker or of stone. */
export const kertak = (n: number, lama: number, hz: number): Lapis =>
  tabur(desis(0.025, pita(hz, 1.6), { luruh: 0.025 }), n, lama, { sebar: 11, condong: 1.5 });

/** Pieces that fall, fewer and fewer. */
export const puing = (keping: Lapis, n: number, lama: number): Lapis =>
  tabur(keping, n, lama, { sebar: 9, condong: 1.9 });

/** Cloth, leaves or sand. */
export const gemerisik = (lama: number, hz = 3200): Lapis =>
  gabung([tabur(desis(0.05, pita(hz, 1), { selubung: [0, 1, 0.3, 0] }), Math.ceil(70 * lama), lama)], {
    selubung: [0.6, 1, 0.5, 0.2, 0],
  });

/** Rope or timber under strain: it sticks and slips so fast that it nearly has a pitch. */
export const derit = (lama: number, hz: Kurva, badan = 700): Lapis =>
  vokal(lama, hz, [badan, 1.9 * badan, 3.3 * badan], { serak: 0.7, napas: 0, selubung: [0, 0.8, 1, 0.9, 0] });

export const pegas = (lama: number, hz = 220): Lapis =>
  gabung([
    nada(
      lama,
      [
        [0, 0.6 * hz],
        [0.08, 1.25 * hz],
        [lama, 1.7 * hz],
      ],
      {
        bentuk: 'gergaji',
        ayun: [
          [19, 11],
          [4.5, 2.5, 1],
        ],
        saring: [
          rendah(
            [
              [0, 600],
              [0.07, 2400],
              [lama, 700],
            ],
            4,
          ),
        ],
        luruh: 1.3 * lama,
      },
    ),
    pada(0, -9, kayu(hz, 0.08)),
  ]);

/** A cork or a bubble. */
export const letup = (hz: number, lama = 0.1): Lapis =>
  gabung([
    nada(
      lama,
      [
        [0, 0.5 * hz],
        [0.025, hz],
        [lama, 1.5 * hz],
      ],
      { luruh: 1.2 * lama },
    ),
    pada(0, -14, klik(3 * hz, 0.015)),
  ]);

/** Something heavy that rolls: a rumble that swells with each turn. */
export const gelinding = (lama: number, putaran: Kurva, hz = 330): Lapis =>
  gabung(
    [
      desis(lama, [rendah(hz, 1.8), tinggi(70)], { getar: [putaran, 0.65], kotor: 1 }),
      tabur(batu(3 * hz, 0.05), Math.ceil(16 * lama), lama - 0.05, { db: -13, sebar: 9 }),
    ],
    { selubung: [0.2, 0.9, 1, 1, 1, 0.7, 0] },
  );

/** A wooden cart on the move: knocking wheels, a dry axle, and its `muatan` rattling. */
export const gerobak = (lama: number, muatan: Lapis): Lapis =>
  gabung(
    [
      pada(0, -5, gelinding(lama, 7)),
      deret(ulang(kayu(240, 0.12), [0, { t: 0.06, laju: 1.3, db: -4 }]), Math.floor(lama / 0.15), 0.15, {
        lajuAkhir: 1.15,
      }),
      deret(
        nada(0.16, [1500, 2100, 1800], { bentuk: 'segitiga', ayun: [45, 0.5], selubung: [0, 1, 0] }),
        3,
        lama / 3.5,
        { t: 0.12, db: -11 },
      ),
      tabur(muatan, 9, 0.75 * lama, { t: 0.05, db: -5, sebar: 3 }),
    ],
    {
      selubung: [
        [0, 0.8],
        [0.3, 1],
        [0.7 * lama, 0.9],
        [lama, 0],
      ],
    },
  );

/** A bicycle's bell: the clapper whirls round inside it. */
export const kring = (hz: number, lama: number): Lapis =>
  ulang(keramik(hz, lama), [0, { t: 0.033, db: -4 }, { t: 0.067, db: -2 }, { t: 0.1, db: -5 }]);

/** A camera: mirror, shutter, and the film wound on. */
export const cekrek = (): Lapis =>
  gabung([
    batu(1900, 0.04),
    pada(0.02, -13, deret(klik(5200, 0.008), 6, 0.011)),
    pada(0.095, 0, gabung([batu(1250, 0.09), desis(0.11, pita(3400, 1), { luruh: 0.14, db: -3 })])),
  ]);

/** A rubber bulb horn. */
export const klakson = (lama: number, hz: number): Lapis =>
  nada(lama, [0.86 * hz, hz, hz, 1.01 * hz, 0.93 * hz], {
    bentuk: 'gergaji',
    kotor: 2,
    saring: [pita(1500, 1.6)],
    selubung: [0.3, 1, 1, 0.9, 0.8, 0],
  });

/** A referee's whistle: its pea trills the tone. */
export const peluit = (lama: number): Lapis =>
  gabung(
    [
      nada(
        lama,
        [
          [0, 2300],
          [0.03, 2750],
          [lama - 0.04, 2780],
          [lama, 2450],
        ],
        { ayun: [38, 0.9] },
      ),
      nada(
        lama,
        [
          [0, 2600],
          [0.03, 3050],
          [lama, 3020],
        ],
        { ayun: [38, 0.7], db: -8 },
      ),
      desis(lama, pita(3000, 2), { db: -14 }),
    ],
    {
      getar: [38, 0.45],
      selubung: [
        [0, 0],
        [0.015, 1],
        [lama - 0.05, 0.9],
        [lama, 0],
      ],
    },
  );
