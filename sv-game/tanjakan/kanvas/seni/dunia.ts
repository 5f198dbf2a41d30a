// The world of the 2.5D view in metres: u runs along the road, v across it towards the viewer.

export type StatusPortal = 'utuh' | 'retak' | 'jebol';

/** A frame's name without its family, and its place from the line that it belongs to. */
export type LetakBenda = readonly [bingkai: string, u: number, v: number, opsi?: { readonly cermin: boolean }];

const CERMIN = { cermin: true };

const GALIAN: readonly LetakBenda[] = [
  ['galian', -4.6, -1],
  ['gundukan', -3.6, -6.6],
];
const PAPAN_KUNING: LetakBenda = ['papan-kuning', 1.6, -6.4];

const BENDA_PORTAL: Readonly<Record<StatusPortal, readonly LetakBenda[]>> = {
  utuh: [
    ...GALIAN,
    ['lubang-kecil', -2.4, 2.7],
    ['kerucut-tegak', -1.5, -3],
    ['kerucut-tegak', -1.6, 1.4],
    ['kerucut-tegak', -1.4, 3.2],
    ['barrier-utuh', -0.4, -2.3],
    ['barrier-utuh', -0.4, 0.1],
    ['barrier-utuh', -0.4, 2.5],
    ['gantry-utuh', 0, -4.9],
    PAPAN_KUNING,
  ],
  retak: [
    ...GALIAN,
    ['lubang-kecil', -2.4, 2.7],
    ['retak', -1.4, 0.6],
    ['kerucut-tegak', -1.5, -3],
    ['kerucut-jatuh', -1.8, 1.6],
    ['kerucut-tegak', -1.4, 3.2],
    ['barrier-penyok', -0.4, -2.3],
    ['barrier-utuh', -0.4, 0.1],
    ['barrier-penyok', -0.4, 2.5, CERMIN],
    ['gantry-utuh', 0, -4.9],
    PAPAN_KUNING,
  ],
  jebol: [
    ...GALIAN,
    ['lubang-besar', -3, 1.4],
    ['retak', -1.2, -0.6],
    ['kerucut-jatuh', -2.4, -2.6],
    ['kerucut-jatuh', -0.8, 2, CERMIN],
    ['kerucut-jatuh', -2.9, 3.4],
    ['barrier-roboh', -1.3, -2.8],
    ['barrier-roboh', -2, 0.4, CERMIN],
    ['barrier-roboh', -0.6, 3],
    ['gantry-miring', 0, -4.9],
    PAPAN_KUNING,
  ],
};

const HIASAN_FINIS: Readonly<Record<string, readonly LetakBenda[]>> = {
  klasik: [
    ['bendera-catur', 0, -4.5],
    ['bendera-catur', 0, 4.5],
  ],
  balon: [
    ['balon', 0, -4.6],
    ['balon', 0, 4.6],
  ],
  merdeka: [
    ['umbul-umbul', 0, -4.7],
    ['umbul-umbul', 0, 4.7, CERMIN],
  ],
  neon: [],
  podium: [],
};

/** By a row's v as text; `lainnya` for the rest. */
const SKALA_JAUH: Readonly<Record<string, number>> = { '-9': 1, lainnya: 0.8 };

export const DUNIA = {
  /** Screen offsets of a metre along the road, across it and up, and the host's place on the two reference canvases. */
  proyeksi: {
    L: 30,
    A: [26.8328, -13.4164],
    B: [26.8328, 13.4164],
    Z: [0, 27],
    hostTegak: [300, 760],
    hostDatar: [560, 450],
  },
  jalan: {
    pxPerM: 54,
    lebarM: 11.85,
    periodeM: 25.67,
    /** The tile's row of v = 0. */
    barisTengah: 320,
    pita: {
      aspal: [-3.47, 3.53],
      bahu: [
        [-4.67, -3.47],
        [3.53, 4.93],
      ],
      rumput: [
        [-5.93, -4.67],
        [4.93, 5.93],
      ],
      garisTepi: [-3, 3.09],
      garisTengah: -0.02,
    },
  },
  kebun: { pxPerM: 54, periodeM: [25.67, 12.78] },
  sawit: {
    bingkai: ['pohon-1', 'pohon-2', 'pohon-3', 'pohon-4'],
    /** Every second row is shifted by half of it. */
    jarakTanamM: 8,
    jauh: { baris: [-9, -15, -21, -27], skala: SKALA_JAUH, pilih: ['pohon-1', 'pohon-2', 'pohon-3'] },
    dekat: { baris: [18, 24], skala: 1, pilih: ['pohon-4', 'pohon-1', 'pohon-3'] },
    tiangBunting: { v: -5.5, jarakM: 6 },
    patokKm: { v: -5, tiapM: 50 },
    hias: {
      bingkai: ['pakis', 'rumput', 'pelepah', 'tumpukan-tbs', 'gundukan'],
      v: [
        [-8, -6.3],
        [6.3, 8.5],
      ],
    },
    pondok: { v: [-14, -11], tiapM: 60 },
  },
  portal: {
    u: -2.6,
    gantryV: -4.9,
    /** The v at which the gantry takes its place in the depth order. */
    urutGantryV: 0,
    status: BENDA_PORTAL,
    /** Shares of the wall's full HP at which it changes. */
    hpBatas: { retak: 0.5, jebol: 0 },
    papanTeks: { baris: ['MAAF PERJALANAN', 'ANDA TERGANGGU'], warna: '#2B1A12' },
    /** Drawn on the ground; the other props stand upright. */
    datar: ['galian', 'retak', 'lubang-kecil', 'lubang-air', 'lubang-besar'],
  },
  lubang: {
    bingkai: ['lubang-kecil', 'lubang-air', 'lubang-besar', 'retak'],
    v: [
      [-3.2, -1.4],
      [1.4, 3.2],
    ],
  },
  /** Its u counts from where the host stops, that of `tema` from the finish line. */
  pom: {
    zonaFinis: { mulaiU: -6, akhirU: 10 },
    garisFinisU: -6,
    pom: { bingkai: 'pom', u: 3, v: -5 },
    pompa: { bingkai: 'pompa', u: 0.8, v: -3.9 },
    hostBerhenti: { u: 0, v: 0 },
    tema: HIASAN_FINIS,
  },
} as const;

/** How the start portal looks for its wall. A wall without a full HP stands whole until it breaks. */
export function hitungStatusPortal(hp: number, hpMaks: number, jebol: boolean): StatusPortal {
  const batas = DUNIA.portal.hpBatas;
  if (jebol || hp <= batas.jebol) return 'jebol';
  return hpMaks > 0 && hp / hpMaks <= batas.retak ? 'retak' : 'utuh';
}
