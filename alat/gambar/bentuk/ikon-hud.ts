// The six signs of the game's head-up display in its five skins, each in a square of 96 units.
import type { GayaHud, IKON_GAYA_HUD } from '../../../sv-game/shared/tanjakan/gaya-hud';
import { gradasi, kabur, liat } from '../cat';
import { b, stiker, taruh } from '../lapis';

/**
 * Derived from the list itself, so a name added there makes the tables keyed by IkonHud fail to
 * compile until they have an entry for it.
 */
export type IkonHud = (typeof IKON_GAYA_HUD)[number];

/** Plain signs on a 24-unit grid: the figure, and what is cut out of it or drawn into it. */
const TANDA: Record<IkonHud, { isi: string; dalam: string }> = {
  bensin: {
    isi: 'M4 5a2 2 0 0 1 2-2h7a2 2 0 0 1 2 2v6h1a2.5 2.5 0 0 1 2.5 2.5v3a1 1 0 0 0 2 0v-6l-3-3l1.5-1.5l3 3a2 2 0 0 1 .5 1.3v6.2a3 3 0 0 1-6 0v-3.5h-1.5v8h-11z',
    dalam: 'M6.5 5.5h6v4.5h-6z',
  },
  win: {
    isi: 'M3 7.5l4.8 3.8l4.2-7.3l4.2 7.3l4.8-3.8l-1.7 11.5h-14.6z',
    dalam: 'M5.5 16.2h13v1.5h-13z',
  },
  bendera: {
    isi: 'M4 3h16v11h-13.5v7.5h-2.5z',
    dalam: 'M8 3h4v3.7h-4zM16 3h4v3.7h-4zM4 6.7h4v3.7h-4zM12 6.7h4v3.7h-4zM8 10.4h4v3.6h-4zM16 10.4h4v3.6h-4z',
  },
  piala: {
    isi: 'M6.5 3h11v2h3.5v3a4 4 0 0 1-4 4a5.5 5.5 0 0 1-3.7 2.8v2.7h3.2v3.5h-9v-3.5h3.2v-2.7a5.5 5.5 0 0 1-3.7-2.8a4 4 0 0 1-4-4v-3h3.5z',
    dalam: 'M4.7 6.7h1.8v3a2 2 0 0 1-1.8-1.7zM17.5 6.7h1.8v1.3a2 2 0 0 1-1.8 1.7z',
  },
  tembok: {
    isi: 'M3 4h18v16h-18z',
    dalam:
      'M3 8.5h18v1.4h-18zM3 14.1h18v1.4h-18zM11.3 4h1.4v4.5h-1.4zM7 9.9h1.4v4.2h-1.4zM15.6 9.9h1.4v4.2h-1.4zM11.3 15.5h1.4v4.5h-1.4z',
  },
  jam: {
    isi: 'M12 2.5a9.5 9.5 0 1 0 .01 0z',
    dalam: 'M10.9 6.5h2.2v5l3.6 2.2l-1.2 1.8l-4.6-2.9z',
  },
};

/**
 * From the 24-unit grid of TANDA to the 96-unit square, a factor of 4.
 */
const SKALA = 96 / 24;
/**
 * The scaling also applies to strokes, so widths in atribut are given in grid units: a
 * stroke-width of 2.6 comes out 10.4 units wide.
 */
const gambar = (d: string, atribut: string) => `<path d="${d}" ${atribut} transform="scale(${SKALA})"/>`;

/** Glowing lines, as on the dashboard of a racing car. */
const neon = (ikon: IkonHud) => {
  // Stroke, fill and halo share this one colour, and the sign's identity rests on it together with
  // the shape.
  const warna = {
    bensin: '#ffb02e',
    win: '#ffe14a',
    bendera: '#eafcff',
    piala: '#ffd23f',
    tembok: '#ff5c8a',
    jam: '#3ee8ff',
  }[ikon];
  // One pass of the sign: the figure as an outline, its inner part filled. It is called twice,
  // with a thick line for the blurred halo and a thinner one for the sharp tube.
  const garis = (tebal: number, w: string) =>
    gambar(TANDA[ikon].isi, `fill="none" stroke="${w}" stroke-width="${tebal}" stroke-linejoin="round"`) +
    gambar(TANDA[ikon].dalam, `fill="${w}"`);
  // Painted from back to front: blurred halo, faint fill, sharp line, and a thin white core that
  // makes the tube look lit. The scale of 0.81 shrinks 96 units to 77.76, set 9 in from the edge,
  // which leaves a margin for the glow to spread into.
  return taruh(
    `<g filter="${kabur(5)}" opacity=".9">${garis(2.6, warna)}</g>${gambar(TANDA[ikon].isi, `fill="${warna}" opacity=".16"`)}${garis(1.7, warna)}<g opacity=".75">${gambar(TANDA[ikon].isi, 'fill="none" stroke="#fff" stroke-width=".55" stroke-linejoin="round"')}</g>`,
    { x: 9, y: 9, skala: 0.81 },
  );
};

/**
 * The first two colours are the gradient of the figure, in the order light, dark. The third fills
 * the inner part.
 */
const WARNA_STIKER: Record<IkonHud, readonly [string, string, string]> = {
  bensin: ['#ff7a5c', '#d81f3c', '#c8f3ff'],
  win: ['#ffe45c', '#ff9f1a', '#ff5a7a'],
  bendera: ['#ffffff', '#dcd6ea', '#33264f'],
  piala: ['#ffe45c', '#ff9f1a', '#fff6d0'],
  tembok: ['#ff9a5c', '#d8502c', '#ffe0c0'],
  jam: ['#7fd8ff', '#2a86f0', '#ffffff'],
};

/**
 * The figure and its inner part go into stiker as one string, so the white and the dark border are
 * asked for around the whole sign. At scale 0.75 the sign takes 72 units, from 12 to 84, and the
 * borders get the margin.
 */
const tempelan = (ikon: IkonHud) => {
  const [terang, gelap, dalam] = WARNA_STIKER[ikon];
  return taruh(
    stiker(
      `<g filter="${liat(8, '#3a0a3a', 0.5)}">${gambar(TANDA[ikon].isi, `fill="${gradasi(0, terang, gelap)}"`)}</g>${gambar(TANDA[ikon].dalam, `fill="${dalam}"`)}`,
      [5, '#ffffff'],
      [2.5, '#2a1230'],
    ),
    { x: 12, y: 12, skala: 0.75 },
  );
};

/** A broadcaster's bug: a white sign on a slanted, metallic plate. */
const siaran = (ikon: IkonHud) => {
  // The dark tone does double duty: it ends the plate's gradient and also fills the sign's inner
  // part, which therefore looks cut through to the plate.
  const [terang, gelap] = {
    bensin: ['#ff6a55', '#a80f24'],
    win: ['#ffc93c', '#c97800'],
    bendera: ['#4a6dff', '#1a2a9a'],
    piala: ['#ffc93c', '#c97800'],
    tembok: ['#ff6a55', '#a80f24'],
    jam: ['#4a6dff', '#1a2a9a'],
  }[ikon];
  // A metallic parallelogram, a smaller coloured one on top of it, and a pale band over the upper
  // part of the colour. The outer plate runs from x 24 to 90 at the top and from 6 to 72 at the
  // bottom. The sign itself stays upright, halved to 48 units and centred at 24 to 72.
  return (
    `<path d="M24 6h66l-18 84h-66z" fill="${gradasi(20, '#ffffff', '#8d93a8', '#e6e9f2')}"/>` +
    `<path d="M27 10h58l-16 76h-58z" fill="${gradasi(0, terang, gelap)}"/><path d="M27 10h58l-7 34h-58z" fill="#fff" opacity=".2"/>` +
    taruh(`${gambar(TANDA[ikon].isi, 'fill="#fff"')}${gambar(TANDA[ikon].dalam, `fill="${gelap}"`)}`, {
      x: 24,
      y: 24,
      skala: 0.5,
    })
  );
};

/** Sprites of 12 by 12 points. */
const TITIK: Record<IkonHud, { warna: Record<string, string>; peta: string }> = {
  bensin: {
    warna: { h: '#2a0a12', m: '#ff3d4a', t: '#ff9a8a', k: '#ffd23f', p: '#ffffff' },
    peta: '............|...hhhhh.hh.|..hmmmmmhkkh|..hmhhhmmhh.|.hhmmmmmmh..|.htmmppmmh..|.htmpppmmh..|.htmpppmmh..|.htmmppmmh..|.htmmmmmmh..|.hhmmmmmhh..|..hhhhhhh...',
  },
  win: {
    warna: { h: '#3a1a00', m: '#ffd23f', t: '#fff3a0', k: '#ff3d6a', p: '#4ad6ff' },
    peta: '............|.....hh.....|....hkkh....|hh..hkkh..hh|hmh.hmmh.hmh|hmmhhmmhhmmh|htmmmmmmmmmh|htmmmmmmmmmh|htmkmmpmmkmh|htmmmmmmmmmh|hhhhhhhhhhhh|............',
  },
  bendera: {
    warna: { h: '#101018', m: '#ffffff', t: '#c98a4a' },
    peta: 'ht..........|hthhhhhhhhh.|htmmhhmmhhmh|htmmhhmmhhmh|hthhmmhhmmhh|hthhmmhhmmhh|htmmhhmmhhmh|htmmhhmmhhmh|hthhhhhhhhh.|ht..........|ht..........|ht..........',
  },
  piala: {
    warna: { h: '#3a1a00', m: '#ffc21f', t: '#fff3a0', k: '#a8541a' },
    peta: '..hhhhhhhh..|hhhtmmmmhhhh|hmhtmmmmhmmh|h.htmmmmh.mh|hmhtmmmmhmh.|.hhtmmmmhh..|...htmmh....|....hmh.....|....hmh.....|...hkkkh....|..hkkkkkh...|..hhhhhhh...',
  },
  tembok: {
    warna: { h: '#3a1208', m: '#e0582c', t: '#ff9a6a', k: '#ffd0a0' },
    peta: 'hhhhhhhhhhhh|httthttttthh|hmmmhmmmmmhm|hhhhhhhhhhhh|htthttttthtt|hmmhmmmmmhmm|hhhhhhhhhhhh|httthttttthh|hmmmhmmmmmhm|hhhhhhhhhhhh|htthttttthtt|hhhhhhhhhhhh',
  },
  jam: {
    warna: { h: '#0a1a3a', m: '#3f9dff', p: '#ffffff', k: '#ff3d4a' },
    peta: '...hhhhhh...|..hmmmmmmh..|.hmppppppmh.|hmpppkppppmh|hmpppkppppmh|hmpppkppppmh|hmpppkkkppmh|hmppppppppmh|hmppppppppmh|.hmppppppmh.|..hmmmmmmh..|...hhhhhh...',
  },
};

/**
 * Rows are parted by a bar and each character is looked up in the sprite's own colours. A
 * character without an entry, such as the dot, draws nothing and stays transparent.
 */
const piksel = (ikon: IkonHud) => {
  const { warna, peta } = TITIK[ikon];
  // A point is 8 units, so 12 of them fill the 96. In bensin the first h stands in row 1, column
  // 3, and lands at x 24, y 8. The squares are 8.2 wide so that neighbours overlap a little, since
  // edges that merely touch can show hairline gaps when the picture is scaled.
  return peta
    .split('|')
    .flatMap((baris, y) =>
      [...baris].map((t, x) =>
        warna[t] ? `<rect x="${x * 8}" y="${y * 8}" width="8.2" height="8.2" fill="${warna[t]}"/>` : '',
      ),
    )
    .join('');
};

/** A sign carved into a wooden disc. */
const kayu = (ikon: IkonHud) =>
  `<g filter="${liat(9, '#2a0f00', 0.6)}"><circle cx="48" cy="48" r="45" fill="${gradasi(25, '#d99a58', '#96592a')}"/></g>` +
  `<circle cx="48" cy="48" r="36" fill="${gradasi(25, '#a5662f', '#c98746')}"/>` +
  [22, 36, 52, 68]
    .map(
      (y, i) =>
        `<path d="M${b(48 - Math.sqrt(36 ** 2 - (y - 48) ** 2))} ${y}q${24 + i * 3} ${i % 2 ? -5 : 5} ${b(2 * Math.sqrt(36 ** 2 - (y - 48) ** 2))} 0" fill="none" stroke="#7a4318" stroke-width="1.8" opacity=".45"/>`,
    )
    .join('') +
  taruh(
    `<g transform="translate(2 3)" opacity=".55">${gambar(TANDA[ikon].isi, 'fill="#3a1a06"')}</g>${gambar(TANDA[ikon].isi, `fill="${gradasi(0, '#fff3d6', '#f3cf94')}"`)}${gambar(TANDA[ikon].dalam, 'fill="#8a5226"')}`,
    { x: 24, y: 24, skala: 0.5 },
  );

/**
 * One drawing function per skin, each taking a sign and returning markup for the same 96-unit
 * square, so callers can swap skins without changing the layout. The Record type demands an entry
 * for every GayaHud. Nothing is drawn until a function is called.
 */
export const IKON_GAYA: Record<GayaHud, (ikon: IkonHud) => string> = {
  balap: neon,
  stiker: tempelan,
  tv: siaran,
  arcade: piksel,
  papan: kayu,
};
