/*
 * Turns a pose name into a drawing of the pot. Each name maps to a ready description of face,
 * limbs and props, which the pot's drawing function then assembles. Props are markup placed behind
 * or in front of the body, in the same 256-unit square as the hands, so a prop and the hand that
 * holds it must be moved together. The table is built when the module loads, while the figure is
 * drawn on each request.
 */
import type { PoseMaskot } from '../../../sv-ui/icons/maskot';
import { bayangan, gradasi, liat } from '../cat';
import { emoji, taruh } from '../lapis';
import { jalurBintang, koin, konfeti, lencana, pendar, sinar } from './benda';
import { kuali, type Lengan, type PoseKuali } from './kuali';

/**
 * The left arm hanging at rest, shared by several poses; an edit here changes all of them.
 */
const turunKiri: Lengan = { siku: [28, 176], tangan: [36, 198] };

/**
 * A bare stroke with round ends, used for motion marks and, in heavier widths and other colours,
 * for the broadcast waves and speed lines.
 */
const gerak = (d: string, warna = '#ffd9a0', tebal = 6) =>
  `<path d="${d}" fill="none" stroke="${warna}" stroke-width="${tebal}" stroke-linecap="round"/>`;

/** The lid on its own, for a hand to hold. */
const tutupLepas = `<g filter="${liat(8, '#7a1030', 0.4)}"><path d="M-56 0C-53 -27 -27 -36 0 -36S53 -27 56 0Z" fill="${gradasi(0, '#ffb45c', '#f2622e')}"/></g><g filter="${liat(5, '#a8572a', 0.5)}"><rect x="-60" y="-3" width="120" height="12" rx="6" fill="#ffe9c4"/><circle cy="-41" r="9" fill="#ffe9c4"/></g>`;

/**
 * Drawn in the coordinates of the whole square, because a topi is not shifted the way the lid is.
 * Its lower edge is at y 92, which the rim, painted again over a closed lid, covers from 88 to
 * 107. The bobble comes last, to cover the cap's tip at (226, 100).
 */
const topiTidur =
  `<g filter="${liat(10, '#1a0b5a', 0.5)}"><path d="M58 92C62 40 110 16 158 22C206 28 232 62 226 100C216 78 200 68 186 70C196 78 198 86 198 92Z" fill="${gradasi(20, '#8f8bff', '#4b45d8')}"/></g>` +
  `${[
    [86, 66],
    [116, 44],
    [154, 48],
    [132, 74],
    [176, 70],
  ]
    .map(([x, y]) => `<path d="${jalurBintang(9)}" transform="translate(${x} ${y})" fill="#ffe27a"/>`)
    .join('')}` +
  `<g filter="${liat(6, '#6a5ac0', 0.5)}"><circle cx="226" cy="106" r="15" fill="#fff"/></g>`;

/**
 * The Record type demands an entry for every pose name, so a new name fails to compile until it is
 * described here. Coordinates are those before miring, skala, turun and samping take effect. Since
 * depan is painted after the arms, a prop there covers the hands: 'koin' therefore draws two
 * circles over the coin's edge to bring the hands back in front, and 'ide' lays the loose lid at
 * (22, 122), close to the left hand at (26, 132), while the bulb takes the lid's place.
 */
const POSE: Record<PoseMaskot, PoseKuali> = {
  halo: {
    mulut: 'tawa',
    alis: 'naik',
    kiri: turunKiri,
    kanan: { siku: [246, 150], tangan: [222, 82], telapak: 'buka', putar: 12, besar: 1.5 },
    depan: gerak('M184 62q4 -16 18 -24') + gerak('M244 40q10 10 9 24'),
    miring: -4,
    skala: 0.93,
    samping: -6,
  },
  rayakan: {
    mata: 'senang',
    mulut: 'tawa',
    tutup: { naik: 26, putar: 12, geser: 4 },
    kiri: { siku: [8, 140], tangan: [24, 84], telapak: 'buka', putar: -14, besar: 1.25 },
    kanan: { siku: [248, 140], tangan: [232, 84], telapak: 'buka', putar: 14, besar: 1.25 },
    kaki: 'lompat',
    turun: 10,
    skala: 0.9,
    belakang: konfeti(46, 256, 120, 15, 7),
    depan: taruh(konfeti(10, 256, 60, 14, 3), { y: 190 }),
  },
  bingung: {
    mata: 'pusing',
    mulut: 'gelombang',
    alis: 'satu',
    tutup: { naik: 2, putar: -9, geser: -6 },
    kiri: turunKiri,
    kanan: { siku: [238, 196], tangan: [184, 196], telapak: 'tunjuk', putar: -20 },
    depan:
      emoji('2753', 84, { x: 214, y: 44, putar: 12, saring: bayangan(3, 3) }) +
      emoji('2753', 52, { x: 36, y: 48, putar: -16, saring: bayangan(2, 2) }),
  },
  menunggu: {
    mata: 'biasa',
    arah: [0.9, 0.55],
    mulut: 'datar',
    kiri: { siku: [16, 190], tangan: [58, 200] },
    kanan: { siku: [250, 176], tangan: [236, 196] },
    alis: 'satu',
    samping: -14,
    depan: emoji('23f0', 106, { x: 208, y: 200, putar: 8, saring: bayangan(4, 4) }),
  },
  live: {
    mulut: 'tawa',
    alis: 'naik',
    kiri: { siku: [20, 190], tangan: [52, 190] },
    kanan: { siku: [246, 190], tangan: [216, 186] },
    belakang:
      gerak('M30 66a44 44 0 0 0 0 -52', '#ff4d5e', 9) +
      gerak('M226 66a44 44 0 0 1 0 -52', '#ff4d5e', 9) +
      gerak('M50 54a24 24 0 0 0 0 -28', '#ff8a7a', 9) +
      gerak('M206 54a24 24 0 0 1 0 -28', '#ff8a7a', 9),
    depan:
      `<path d="M40 116C26 20 230 20 216 116" fill="none" stroke="#2c2440" stroke-width="11" stroke-linecap="round"/>` +
      `<g filter="${liat(7, '#000', 0.5)}"><rect x="22" y="104" width="30" height="48" rx="14" fill="#5b5178"/><rect x="204" y="104" width="30" height="48" rx="14" fill="#5b5178"/></g>` +
      lencana('LIVE', 50, ['#ff5368', '#e0142f'], { x: 128, y: 222, saring: bayangan(4, 4) }),
  },
  koin: {
    mata: 'senang',
    mulut: 'tawa',
    kiri: { siku: [22, 200], tangan: [80, 218] },
    kanan: { siku: [234, 200], tangan: [176, 218] },
    depan:
      koin(46, { x: 128, y: 207, saring: bayangan(4, 5) }) +
      emoji('2728', 60, { x: 212, y: 52 }) +
      `<g filter="${liat(5, '#a8572a', 0.5)}"><circle cx="84" cy="218" r="13" fill="#fff1d8"/><circle cx="172" cy="218" r="13" fill="#fff1d8"/></g>`,
  },
  tidur: {
    mata: 'tidur',
    mulut: 'dengkur',
    topi: topiTidur,
    kiri: { siku: [30, 190], tangan: [62, 204] },
    kanan: { siku: [226, 190], tangan: [194, 204] },
    kaki: 'duduk',
    miring: -9,
    depan: emoji('1f4a4', 78, { x: 44, y: 44, cermin: false }),
  },
  maaf: {
    mata: 'biasa',
    arah: [0, 0.7],
    alis: 'sedih',
    mulut: 'sedih',
    miring: 9,
    turun: 4,
    kiri: { siku: [30, 212], tangan: [112, 218] },
    kanan: { siku: [226, 212], tangan: [144, 218] },
    depan:
      `<g filter="${liat(6, '#a8572a', 0.55)}"><path d="M128 184q-13 6 -15 24v14a8 8 0 0 0 8 8h14a8 8 0 0 0 8 -8v-14q-2 -18 -15 -24z" fill="#fff1d8"/></g><path d="M128 190v34" stroke="#c98a55" stroke-width="3" stroke-linecap="round"/>` +
      emoji('1f4a7', 54, { x: 212, y: 74, putar: 8 }),
  },
  ide: {
    mulut: 'tawa',
    alis: 'naik',
    arah: [0.1, -0.8],
    topi: emoji('1f4a1', 104, { x: 128, y: 52 }),
    belakang: sinar(92, 9, '#ffc93c', { x: 128, y: 44, putar: 10 }, 1) + pendar(70, '#fff0a8', { x: 128, y: 40 }),
    kiri: { siku: [8, 176], tangan: [26, 132] },
    kanan: { siku: [248, 170], tangan: [230, 108], telapak: 'tunjuk', besar: 1.35 },
    depan: taruh(tutupLepas, { x: 22, y: 122, putar: -70, skala: 0.7 }),
    turun: 14,
    skala: 0.88,
  },
  jempol: {
    mata: 'kedip',
    mulut: 'tawa',
    kiri: turunKiri,
    kanan: { siku: [236, 210], tangan: [196, 186], telapak: 'jempol', besar: 2.3, putar: 6 },
  },
  aman: {
    alis: 'marah',
    mulut: 'senyum',
    kiri: { siku: [10, 186], tangan: [48, 204] },
    kanan: { siku: [244, 200], tangan: [200, 206], telapak: 'bulat' },
    samping: 14,
    depan:
      emoji('1f6e1-fe0f', 124, { x: 54, y: 194, putar: -6, saring: bayangan(4, 5) }) +
      `<path d="M28 194l18 18l35 -38" fill="none" stroke="#fff" stroke-width="13" stroke-linecap="round" stroke-linejoin="round"/>`,
  },
  lari: {
    mata: 'biasa',
    arah: [0.8, 0],
    alis: 'marah',
    mulut: 'tawa',
    tutup: { naik: 10, putar: -10, geser: -10 },
    kiri: { siku: [14, 176], tangan: [26, 136] },
    kanan: { siku: [250, 190], tangan: [236, 138] },
    kaki: 'lari',
    miring: 10,
    skala: 0.87,
    samping: 12,
    turun: 2,
    belakang:
      emoji('1f4a8', 74, { x: 4, y: 232, cermin: true, putar: -10 }) +
      gerak('M4 92h30M-4 120h26M12 64h26', '#ffd9a0', 8),
  },
};

/**
 * Only looks up the entry and passes it on. The poses set no warna, so they are drawn in
 * WARNA_KUALI.
 */
export const maskot = (pose: PoseMaskot) => kuali(POSE[pose]);
