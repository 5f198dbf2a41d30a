/*
 * Draws the phone view's pictures as strings of SVG and lists them as rows of path, size and
 * layers. The small helpers at the top return pieces of markup, the constants join them back to
 * front, since what is added later covers what came before, and the exported list gives each
 * drawing its file name and size. Everything is worked out once, when the module loads.
 */
import { alas, jalurBintang, konfeti, lencana, pendar, sinar } from '../bentuk/benda';
import { IKON_3D_GAMBAR } from '../bentuk/ikon3d';
import { kuali } from '../bentuk/kuali';
import { logo } from '../bentuk/logo';
import { ponsel } from '../bentuk/ponsel';
import { maskot } from '../bentuk/pose';
import { bayangan, gradasi, gradasiBulat, kabur, liat } from '../cat';
import { type Baris, b, emoji, taruh } from '../lapis';

/**
 * The drawing square stays 256 units whatever `sisi` is, so a picture can change its output size
 * without new coordinates: at 192 one unit is 0.75 pixel, at 512 it is 2.
 */
const hp = (nama: string, sisi: number, ...layers: string[]): Baris => ({
  path: `sv-ui/hp/${nama}.webp`,
  size: [sisi, sisi],
  kotak: [256, 256],
  layers,
});

/**
 * The point given is the foot of the wisp. It climbs 28 and then 30 units, bending left and then
 * right, so at scale 1.1 it is 63.8 high.
 */
const uap = (x: number, y: number, skala = 1) =>
  taruh(
    '<path d="M0 0q-14 -14 0 -28t0 -30" fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="9" stroke-linecap="round"/>',
    { x, y, skala },
  );

/**
 * The star's path is laid out round the origin, so the translate puts its centre at (x, y).
 */
const kilau = (x: number, y: number, r: number, warna = '#ffe27a') =>
  `<path d="${jalurBintang(r, 4, 0.28)}" fill="${warna}" transform="translate(${x} ${y})"/>`;

/**
 * The upright hand leans left by 18 degrees, so its place has to be to the right of and below what
 * it should point at.
 */
const jari = (x: number, y: number) => emoji('1f446', 74, { x, y, putar: -18, saring: bayangan(4, 3, 0.45) });

/**
 * At 0.88 the 256 square shrinks to about 225 units; moved by (15, 26) it stands in the middle
 * with the spare room above. Glow, rays and steam go in as `belakang`, so they shrink and move
 * along with the pot.
 */
const pembuka = taruh(
  kuali({
    mata: 'senang',
    mulut: 'tawa',
    tutup: { naik: 34, putar: 14, geser: 10 },
    belakang:
      pendar(120, '#ffb347', { x: 128, y: 84 }, 0.55) +
      sinar(128, 12, '#ffd27a', { x: 128, y: 90 }, 0.9) +
      uap(104, 84) +
      uap(140, 78, 1.1),
    kiri: { siku: [10, 150], tangan: [30, 104], telapak: 'buka', putar: -14 },
    kanan: { siku: [246, 150], tangan: [226, 104], telapak: 'buka', putar: 14 },
  }),
  { x: 15, y: 26, skala: 0.88 },
);

/**
 * The cable halves begin outside the square, at x -4 and 260, so they seem to come in from the
 * sides. The prongs end at x 109 and the socket starts at 158, which leaves the gap for the two
 * sparks.
 */
const galat =
  alas(92, 13, { x: 128, y: 232 }) +
  taruh(maskot('bingung'), { x: 20, y: 8, skala: 0.84 }) +
  // A cable pulled apart in front of the feet
  '<path d="M-4 214C20 196 34 236 66 222" fill="none" stroke="#5b5178" stroke-width="9" stroke-linecap="round"/><path d="M260 206C236 196 226 236 194 224" fill="none" stroke="#5b5178" stroke-width="9" stroke-linecap="round"/>' +
  `<g filter="${liat(6, '#000018', 0.5, 0.3)}"><rect x="62" y="208" width="34" height="28" rx="9" fill="#8d7fc0"/><path d="M94 216h15M94 228h15" stroke="#ffd23f" stroke-width="6" stroke-linecap="round"/><rect x="158" y="206" width="38" height="32" rx="10" fill="#8d7fc0"/></g>` +
  kilau(130, 214, 13, '#ffd23f') +
  kilau(140, 234, 8, '#ff8a5c');

/**
 * What is drawn on the phone counts from its centre: the mascot at 0.48 is about 123 wide, so x
 * -62 centres it. Dashes of 1 with round caps turn the signal arcs into dots.
 */
const kosongLive =
  alas(92, 13, { x: 128, y: 238 }) +
  ponsel(
    `${taruh(maskot('tidur'), { x: -62, y: -56, skala: 0.48 })}${lencana('LIVE', 22, ['#b9b0d8', '#8f84b8'], { y: 76 })}`,
    ['#564a86', '#2c2450'],
    { x: 128, y: 128, putar: -6 },
  ) +
  '<path d="M38 104a46 46 0 0 0 0 56M20 88a72 72 0 0 0 0 88M218 104a46 46 0 0 1 0 56M236 88a72 72 0 0 1 0 88" fill="none" stroke="#a79ad6" stroke-width="9" stroke-linecap="round" stroke-dasharray="1 17"/>';

/**
 * Bullet colours and line lengths are picked by the row's index, so a fifth row needs an entry in
 * both lists, or "undefined" lands in the markup. The mascot comes last and covers the sheet's
 * lower right corner.
 */
const kosongRiwayat =
  alas(96, 13, { x: 128, y: 236 }) +
  `<g filter="${bayangan(6, 6, 0.35)}"><g filter="${liat(8, '#5a2a10', 0.45)}"><rect x="22" y="20" width="142" height="196" rx="16" fill="${gradasi(20, '#c98d5a', '#96592f')}"/></g><rect x="34" y="38" width="118" height="166" rx="8" fill="#fffaf0"/></g>` +
  `<g filter="${liat(5, '#3a2a5a', 0.5)}"><rect x="64" y="10" width="58" height="26" rx="10" fill="#b7aed6"/></g>` +
  [66, 98, 130, 162]
    .map(
      (y, i) =>
        `<circle cx="52" cy="${y}" r="8" fill="${['#ffb14a', '#ff7a5c', '#7cc7ff', '#b79bff'][i]}" opacity=".75"/><path d="M68 ${y}h${[66, 50, 60, 40][i]}" stroke="#e3d6c2" stroke-width="9" stroke-linecap="round"/>`,
    )
    .join('') +
  taruh(maskot('menunggu'), { x: 92, y: 92, skala: 0.62 });

/**
 * The plus button is centred at (0, 76) on the phone, which is (118, 198) in the square. The hand
 * is added outside the phone and so uses the square's own coordinates.
 */
const panduan1 =
  ponsel(
    `${[0, 1, 2].map((i) => `<rect x="-52" y="${-62 + i * 34}" width="${[70, 92, 56][i]}" height="11" rx="5.5" fill="#fff" opacity=".28"/>`).join('')}<rect x="-66" y="58" width="132" height="40" fill="#120c24" opacity=".65"/><rect x="-25" y="62" width="50" height="28" rx="10" fill="#fff"/><path d="M0 69v14M-7 76h14" stroke="#1c1630" stroke-width="5" stroke-linecap="round"/>${lencana('LIVE', 24, ['#ff5368', '#e0142f'], { y: 34 })}`,
    ['#4a3f8c', '#20183e'],
    { x: 118, y: 122 },
  ) + jari(150, 222);

/**
 * The tick runs from (14, -4) to (28, -9) and has to stay inside the green button, which spans x
 * -2 to 44 and y -12 to 5.
 */
const panduan2 =
  ponsel(
    `<rect x="-54" y="-54" width="108" height="66" rx="12" fill="#fff"/><rect x="-42" y="-42" width="66" height="9" rx="4.5" fill="#cfc6e6"/><rect x="-42" y="-27" width="48" height="9" rx="4.5" fill="#e4def2"/><rect x="-2" y="-12" width="46" height="17" rx="8.5" fill="#1fbf74"/><path d="M14 -4l5 5l9 -10" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>${lencana('LIVE', 32, ['#ff5368', '#e0142f'], { y: 56 })}`,
    ['#ff9a72', '#c93a6a'],
    { x: 118, y: 122 },
  ) + jari(166, 218);

/**
 * The phone stands right of the middle to leave room for the arrow, which rises from the lower
 * left and ends with its tip at (126, 182), over the phone.
 */
const panduan3 =
  ponsel(taruh(logo(), { x: -38, y: -78, skala: 0.66 }), ['#ffcf7a', '#ff8a3f'], { x: 138, y: 126 }) +
  `<g filter="${bayangan(4, 4, 0.4)}"><g filter="${liat(7, '#0a3a1a', 0.5, 0.3)}"><path d="M14 232C14 182 44 166 82 166L82 144L126 182L82 220L82 198C60 198 44 204 40 232Z" fill="${gradasi(0, '#7fe86a', '#22b04a')}" stroke="#5fd65a" stroke-width="6" stroke-linejoin="round"/></g></g>`;

/**
 * The waves are drawn before the phone, so it covers them where they meet. The tick follows
 * outside the filtered group and stays a flat white line on the shaded disc.
 */
const panduan4 =
  '<path d="M38 98a46 46 0 0 0 0 58M18 80a74 74 0 0 0 0 94M218 98a46 46 0 0 1 0 58M238 80a74 74 0 0 1 0 94" fill="none" stroke="#3fd68a" stroke-width="11" stroke-linecap="round"/>' +
  ponsel(
    taruh(maskot('rayakan'), { x: -58, y: -72, skala: 0.46 }) + taruh(konfeti(14, 120, 50, 9, 5), { x: -60, y: -90 }),
    ['#3a6ad8', '#1f2a6a'],
    { x: 128, y: 126, skala: 0.96 },
  ) +
  `<g filter="${bayangan(4, 4, 0.4)}"><circle cx="178" cy="202" r="40" fill="${gradasi(20, '#6af08a', '#14a85a')}" filter="${liat(9, '#003a1a', 0.5)}"/></g><path d="M160 203l13 13l24 -27" fill="none" stroke="#fff" stroke-width="11" stroke-linecap="round" stroke-linejoin="round"/>`;

/** Both backgrounds are see-through: the theme's own colour carries them, in the dark as in the light. */
const latarBeranda: Baris = {
  path: 'sv-ui/hp/latar-beranda.webp',
  size: [1080, 720],
  layers: [
    `<rect width="1080" height="720" fill="${gradasiBulat(0.92, 0.08, 0.85, ['#ff7a2e', 0, 0.42], ['#ff3b5c', 0.45, 0.16], ['#ff3b5c', 1, 0])}"/>`,
    [150, 240, 330, 420, 510]
      .map(
        (r, i) =>
          `<circle cx="985" cy="90" r="${r}" fill="none" stroke="#ffb37a" stroke-width="${26 - i * 3}" opacity="${b(0.2 - i * 0.032)}"/>`,
      )
      .join(''),
    kilau(930, 96, 24),
    kilau(1000, 196, 14, '#ff9a72'),
    kilau(846, 170, 11),
  ],
};

/**
 * Without a `kotak` the coordinates are those of the 1600 by 1200 picture itself. Rings get
 * thinner and fainter outward, from 34 wide at 0.09 to 16 at 0.039; a seventh would bring both
 * below zero.
 */
const latarPad: Baris = {
  path: 'sv-ui/hp/latar-pad.webp',
  size: [1600, 1200],
  layers: [
    `<rect width="1600" height="1200" fill="${gradasiBulat(0.88, 0.06, 0.7, ['#ff7a2e', 0, 0.26], ['#ff3b5c', 0.5, 0.08], ['#ff3b5c', 1, 0])}"/>`,
    `<rect width="1600" height="1200" fill="${gradasiBulat(0.06, 0.96, 0.6, ['#7a4dff', 0, 0.2], ['#7a4dff', 1, 0])}"/>`,
    [260, 420, 580, 740]
      .map(
        (r, i) =>
          `<circle cx="1440" cy="70" r="${r}" fill="none" stroke="#ff9a5c" stroke-width="${34 - i * 6}" opacity="${b(0.09 - i * 0.017)}"/>`,
      )
      .join(''),
    `<path d="M0 1080C260 960 480 1120 800 1040S1340 900 1600 1010V1200H0Z" fill="${gradasi(90, ['#ff6a3c', 0, 0.05], ['#ff6a3c', 1, 0.14])}"/><path d="M0 1140C320 1050 620 1180 940 1110S1400 1030 1600 1090V1200H0Z" fill="${gradasi(90, ['#7a4dff', 0, 0.14], ['#ff6a3c', 1, 0.12])}"/>`,
    `<g opacity=".5" filter="${kabur(0.6)}">${[
      [180, 160, 16],
      [520, 90, 10],
      [930, 210, 13],
      [300, 620, 9],
      [1290, 560, 12],
      [1500, 820, 17],
      [760, 760, 9],
    ]
      .map(([x, y, r]) => kilau(x, y, r, '#ffb37a'))
      .join('')}</g>`,
  ],
};

/**
 * The keys of IKON_3D_GAMBAR become file names, so renaming a key renames its picture. Those rows
 * carry no `kotak`, unlike the ones made by hp().
 */
export const BARIS_HP: Baris[] = [
  hp('pembuka', 512, pembuka),
  hp('galat', 384, galat),
  hp('kosong-live', 384, kosongLive),
  hp('kosong-riwayat', 384, kosongRiwayat),
  hp('panduan-1', 192, panduan1),
  hp('panduan-2', 192, panduan2),
  hp('panduan-3', 192, panduan3),
  hp('panduan-4', 192, panduan4),
  latarBeranda,
  latarPad,
  ...Object.entries(IKON_3D_GAMBAR).map(
    ([nama, isi]): Baris => ({ path: `sv-ui/hp/ikon3d/${nama}.webp`, size: [128, 128], layers: [isi] }),
  ),
];
