/*
 * Builds a table of finished SVG fragments, one string per key, put together once when the module
 * loads. Most pictures are made of flat shapes sent through a shared filter wrapper that gives
 * them volume, while some start from an emoji picture or borrow the coin and star of benda.
 * Strings are joined from back to front, so a piece added later covers what stands before it. The
 * helpers for gear, tile and bolt return path data or markup and must stand above the table,
 * because it uses them while loading.
 */
import { bayangan, gradasi, liat } from '../cat';
import { b, emoji, taruh } from '../lapis';
import { jalurBintang, koin } from './benda';

/**
 * The filter sits on a group, so shapes passed in one call are shaded together, like the two
 * buttons of game. The arguments go by position: to set tepi, besar and gelap must be given too.
 */
const liatan = (isi: string, besar = 10, gelap = '#3a0a4a', tepi = 0.15) =>
  `<g filter="${liat(besar, gelap, 0.5, tepi)}">${isi}</g>`;

/** A gear's outline with a hole, as path data for an even-odd fill. */
function jalurRodaGigi(r: number, gigi = 8, lubang = 0.36): string {
  // Collects the rim in order of rising angle. The order matters, because the points are joined by
  // straight lines in the order they were added.
  const titik: string[] = [];
  for (let i = 0; i < gigi; i++) {
    const a = (i * 2 * Math.PI) / gigi;
    // Half the pitch of a tooth, 22.5 degrees with eight teeth. The tip then spans 9 degrees to
    // either side at full radius, and the flanks meet 0.8 of r at 12.6 degrees. The first of the
    // five points lies in the gap before the tooth, at 0.78 of r, so the gap needs no point of its
    // own from the tooth before it.
    const l = Math.PI / gigi;
    for (const [sudut, jari] of [
      [a - l * 0.98, r * 0.78],
      [a - l * 0.56, r * 0.8],
      [a - l * 0.4, r],
      [a + l * 0.4, r],
      [a + l * 0.56, r * 0.8],
    ]) {
      // Five points per tooth, 40 for the default gear.
      titik.push(`${b(Math.cos(sudut) * jari)} ${b(Math.sin(sudut) * jari)}`);
    }
  }
  // For r 58 the hole has a radius of 20.88.
  const h = r * lubang;
  // The hole is a second closed figure made of two half circles, since an arc that ends where it
  // began draws nothing. It is an opening only under the even-odd rule, so whoever draws this path
  // must set fill-rule, as pengaturan does.
  return `M${titik.join('L')}ZM${-h} 0a${h} ${h} 0 1 0 ${2 * h} 0a${h} ${h} 0 1 0 ${-2 * h} 0Z`;
}

/**
 * x and y are the upper left corner. A corner radius of 24 is half the side and turns the tile
 * into a circle. With tiles at 10 and 70 the grid of lainnya has a gap of 12 and a margin of 10.
 */
const ubin = (x: number, y: number, warna: readonly [string, string], bulat = false) =>
  liatan(
    `<rect x="${x}" y="${y}" width="48" height="48" rx="${bulat ? 24 : 14}" fill="${gradasi(20, ...warna)}"/>`,
    10,
  );

/**
 * Spans x 22 to 106 and y 4 to 124. The 6-unit round stroke in aksi adds 3 on each side, so the
 * bolt still fits the height of 128, from 1 to 127.
 */
const petir = 'M74 4L22 72H56L46 124L106 50H70L84 4Z';

/** The feature pictures of the home screen, in a square of 128 units. */
export const IKON_3D_GAMBAR: Record<string, string> = {
  game:
    liatan(
      `<path d="M40 28H88C106 28 114 40 117 56L124 92C127 112 104 118 94 102L84 86H44L34 102C24 118 1 112 4 92L11 56C14 40 22 28 40 28Z" fill="${gradasi(0, '#ff9d5c', '#f04a34')}"/>`,
      13,
      '#6a0030',
    ) +
    liatan(
      '<path d="M38 46v22M27 57h22" stroke="#fff3dc" stroke-width="10" stroke-linecap="round"/>',
      3,
      '#8a3a20',
      0.5,
    ) +
    liatan(
      '<circle cx="82" cy="66" r="7.5" fill="#ffd23f"/><circle cx="98" cy="50" r="7.5" fill="#62dcff"/>',
      3,
      '#5a1a4a',
      0.3,
    ),
  aksi:
    `<circle cx="64" cy="64" r="54" fill="${gradasi(20, '#8f6bff', '#5b36e0')}" filter="${liat(12, '#1a0a5a', 0.5)}"/>` +
    `<g filter="${bayangan(4, 4, 0.4)}">${liatan(`<path d="${petir}" fill="${gradasi(0, '#fff07a', '#ffb41f')}" stroke="#ffc93c" stroke-width="6" stroke-linejoin="round"/>`, 9, '#b04a00')}</g>`,
  overlay: [
    [88, '#ff5f8d', '#e0276a'],
    [64, '#9b7bff', '#6a42ec'],
    [40, '#5ce0ff', '#1f9df0'],
  ]
    .map(([y, terang, gelap]) =>
      liatan(
        `<path d="M64 ${Number(y) - 32}L116 ${y}L64 ${Number(y) + 32}L12 ${y}Z" fill="${gradasi(0, String(terang), String(gelap))}" stroke="${terang}" stroke-width="9" stroke-linejoin="round"/>`,
        8,
      ),
    )
    .join(''),
  suara:
    liatan(
      `<path d="M14 48h20L66 20a7 7 0 0 1 12 5v78a7 7 0 0 1 -12 5L34 80H14a8 8 0 0 1 -8 -8V56a8 8 0 0 1 8 -8Z" fill="${gradasi(0, '#b89bff', '#7a4df5')}"/>`,
      12,
    ) +
    liatan(
      '<path d="M92 44a28 28 0 0 1 0 40M106 28a50 50 0 0 1 0 72" fill="none" stroke="#ffc93c" stroke-width="11" stroke-linecap="round"/>',
      5,
      '#b04a00',
      0.6,
    ),
  donasi:
    liatan(
      `<path d="M64 112C20 82 6 62 10 40C14 14 48 8 64 32C80 8 114 14 118 40C122 62 108 82 64 112Z" fill="${gradasi(0, '#ff7f96', '#ec2450')}"/>`,
      16,
      '#6a0030',
    ) + koin(32, { x: 88, y: 90, saring: bayangan(3, 3, 0.4) }),
  riwayat:
    liatan(
      '<path d="M24 38A50 50 0 1 1 15 74" fill="none" stroke="#ffc93c" stroke-width="14" stroke-linecap="round"/><path d="M8 20L14 56L46 42Z" fill="#ffc93c" stroke="#ffc93c" stroke-width="8" stroke-linejoin="round"/>',
      6,
      '#b04a00',
      0.2,
    ) +
    liatan(`<circle cx="64" cy="66" r="37" fill="${gradasi(20, '#4fe0c8', '#0f9f9a')}"/>`, 8, '#00304a') +
    '<circle cx="64" cy="66" r="27" fill="#f4fffb"/>' +
    '<path d="M64 49v18l11 8" fill="none" stroke="#f4502c" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"/>',
  peringkat: emoji('1f3c6', 126, { x: 64, y: 64 }),
  panduan:
    emoji('1f4d6', 128, { x: 64, y: 72 }) +
    liatan(`<path d="M80 34h20v44l-10 -9l-10 9Z" fill="${gradasi(0, '#ff7a5c', '#ee2f4a')}"/>`, 7, '#6a0030'),
  lainnya:
    ubin(10, 10, ['#ff9a5c', '#f4502c']) +
    ubin(70, 10, ['#ffdb5c', '#ffa41f']) +
    ubin(10, 70, ['#7fd0ff', '#2a86f0']) +
    ubin(70, 70, ['#b79bff', '#7040f0'], true),
  statistik:
    liatan(`<rect x="8" y="66" width="32" height="54" rx="10" fill="${gradasi(0, '#7fd8ff', '#2a86f0')}"/>`, 8) +
    liatan(
      `<rect x="48" y="38" width="32" height="82" rx="10" fill="${gradasi(0, '#ffdb5c', '#ff9a1f')}"/>`,
      8,
      '#8a2a00',
    ) +
    liatan(
      `<rect x="88" y="8" width="32" height="112" rx="10" fill="${gradasi(0, '#ff8a72', '#ee3450')}"/>`,
      8,
      '#6a0030',
    ),
  moderasi:
    emoji('1f6e1-fe0f', 134, { x: 64, y: 64 }) +
    liatan(
      '<path d="M40 64l18 18l32 -38" fill="none" stroke="#fff" stroke-width="14" stroke-linecap="round" stroke-linejoin="round"/>',
      4,
      '#1a4a9a',
      0.4,
    ),
  pengaturan:
    liatan(
      `<path d="${jalurRodaGigi(58)}" fill-rule="evenodd" fill="${gradasi(20, '#c3b5ff', '#7a62d8')}" stroke="#9c88ea" stroke-width="5" stroke-linejoin="round" transform="translate(64 64)"/>`,
      11,
    ) +
    taruh(
      liatan(
        `<path d="${jalurBintang(13, 5, 0.5)}" fill="#ffc93c" stroke="#ffc93c" stroke-width="4" stroke-linejoin="round"/>`,
        4,
        '#b04a00',
      ),
      { x: 64, y: 64 },
    ),
};
