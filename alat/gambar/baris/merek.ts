/*
 * Draws the towing plane, its cloth banner and the logo, and lists them as rows for output. Plane
 * and banner are each built once, by a function called on the spot, and end in the same kind of
 * rim. The banner takes its edges, stripes and folds from one table of heights, so they all bend
 * together when the table changes.
 */
import { logo } from '../bentuk/logo';
import { gradasi, liat, potong } from '../cat';
import { type Baris, b, stiker, taruh } from '../lapis';

/**
 * Plane and banner share this rim colour, so that they look like one piece when shown together.
 */
const GARIS_LUAR = '#42170E';

/** The propeller plane that tows the banner, flying left. The hook of its tail ends at (520, 158). */
const pesawat = (() => {
  // The outline serves twice, as the painted hull and as the clip for the cream stripe, which
  // therefore ends exactly at the hull's edge.
  const badan =
    'M58 112C60 74 112 58 176 58C262 58 330 76 404 92C440 98 470 94 486 92C500 92 502 112 490 122C450 158 330 188 208 188C110 188 56 160 58 112Z';
  // Parts go from far to near. The pot has to come before the red cockpit rim, which hides its
  // lower part.
  return stiker(
    // Far wing and tail fin
    `<g filter="${liat(8, '#5a0a2a', 0.5)}"><path d="M420 104L454 22C458 12 480 12 484 24L492 108Z" fill="${gradasi(0, '#ffd45a', '#f59a1c')}"/></g>` +
      `<g filter="${liat(10, '#5a0a2a', 0.5)}"><path d="M186 78L250 30C258 24 300 24 308 34L318 80Z" fill="#c9302f"/></g>` +
      `<path d="M452 122L514 155" stroke="#b07a45" stroke-width="9" stroke-linecap="round"/><circle cx="512" cy="154" r="6.5" fill="#ffd45a"/>` +
      `<g filter="${liat(22, '#5a0a2a', 0.5)}"><path d="${badan}" fill="${gradasi(0, '#ff8a3f', '#f4502c', '#d42a35')}"/></g>` +
      `<g clip-path="${potong(badan)}"><path d="M40 132C160 158 340 152 500 96L500 112C350 176 170 180 40 152Z" fill="#fff1d2"/></g>` +
      // Cockpit with the pot as its pilot
      taruh(logo(), { x: 196, y: -2, skala: 0.72 }) +
      `<g filter="${liat(6, '#0a3a6a', 0.4)}"><path d="M176 66C186 34 200 28 214 28L206 72Z" fill="#bfeaff" fill-opacity=".9"/></g>` +
      `<g filter="${liat(6, '#5a0a2a', 0.5)}"><path d="M164 66C200 82 290 84 318 72L322 96C280 108 200 106 160 92Z" fill="#e23a2e"/></g>` +
      // Nose and propeller
      `<g filter="${liat(8, '#3a1400', 0.5)}"><path d="M60 86C40 92 34 104 34 114S42 138 62 144Z" fill="#ffd45a"/></g>` +
      `<ellipse cx="34" cy="114" rx="11" ry="92" fill="#fff" opacity=".55"/><g filter="${liat(5, '#3a1400', 0.5)}"><path d="M26 116C20 80 24 34 34 28C44 34 44 80 40 116ZM42 112C48 150 44 194 34 200C24 194 24 150 28 112Z" fill="#8a5a3a"/><circle cx="34" cy="114" r="13" fill="#ffe9c4"/></g>` +
      // Near wing and wheel
      `<g filter="${liat(8, '#1a1030', 0.5)}"><path d="M196 184L186 204" stroke="#7a5a4a" stroke-width="9"/><circle cx="184" cy="205" r="15" fill="#4a4058"/></g><circle cx="184" cy="205" r="6" fill="#ffe9c4"/>` +
      `<g filter="${liat(12, '#5a0a2a', 0.5)}"><path d="M150 136C150 122 170 118 196 120L330 130C352 132 352 148 332 152L196 168C166 170 150 154 150 136Z" fill="${gradasi(0, '#ffe07a', '#ffab2a')}"/></g>` +
      `<path d="M176 136q60 -6 120 4" fill="none" stroke="#fff" stroke-opacity=".7" stroke-width="6" stroke-linecap="round"/>`,
    [3, GARIS_LUAR],
  );
})();

/** Height of the cloth's centre line, one value every 8 units from x 48 on: the lettering follows the same line. */
const GARIS_TENGAH = [
  124, 123, 122, 121, 120, 119, 118, 117, 116, 115, 115, 114, 114, 114, 113, 113, 113, 114, 114, 114, 114, 116, 116,
  117, 118, 119, 120, 121, 122, 122, 123, 124, 124, 124, 124, 124, 124, 124, 123, 122, 122, 121, 120, 119, 118, 117,
  116, 115, 114, 113, 112, 112, 111, 110, 110, 110, 110, 110, 110, 110, 111, 112, 112, 113, 114, 116, 116, 117, 118,
  120, 121,
];

const spanduk = (() => {
  // Takes the nearest table entry and holds the end values outside the table: x 100 gives index 7
  // and height 117, while x 620 gives 72, cut to 70, and height 121.
  const tengah = (x: number) => GARIS_TENGAH[Math.max(0, Math.min(GARIS_TENGAH.length - 1, Math.round((x - 48) / 8)))];
  // 75 points from 28 to 620, the last one on the cloth's right end.
  const xs = Array.from({ length: 75 }, (_, i) => 28 + i * 8);
  // The result has no leading command, so the caller puts M or L before it.
  const garis = (naik: number, urut = xs) => urut.map((x) => `${x} ${tengah(x) + naik}`).join('L');
  // The lower edge runs right to left, or the closed outline would cross itself. The copy matters
  // because reverse() works in place and `xs` is still used forward.
  const balik = [...xs].reverse();
  // A stripe between two offsets from the centre line. It runs on to x 640, and the clip trims it
  // to the cloth's end.
  const pita = (atas: number, bawah: number) =>
    `M${garis(atas)}L640 ${tengah(640) + atas}L640 ${tengah(640) + bawah}L${garis(bawah, balik)}Z`;
  const [kanan, yKanan] = [620, tengah(620)];
  // The right end is a swallowtail: corners at x 626, notch at (586, 121).
  const kain = `M${garis(-80)}L${kanan + 6} ${yKanan - 80}L${kanan - 34} ${yKanan}L${kanan + 6} ${yKanan + 80}L${garis(80, balik)}Z`;
  // Folds: light where the cloth rises toward the viewer, shade where it falls away.
  const lereng = Array.from({ length: 26 }, (_, i) => tengah(28 + i * 23 + 24) - tengah(28 + i * 23 - 24));
  // One call paints the falling slopes and one the rising, as the other sign is held at 0. A slope
  // of -4 gives white 0.14 and brown 0.
  const lipatan = (arah: number, warna: string) =>
    `<rect x="28" width="592" height="239" fill="${gradasi(90, ...lereng.map((l, i) => [warna, b(i / 25), b(Math.max(0, l * arah) * 0.035)] as const))}"/>`;
  // The pole is drawn after the cloth and covers its left edge at x 28.
  return stiker(
    `<path d="${kain}" fill="${gradasi(0, '#fff6e0', '#ffe3ac')}"/>` +
      `<g clip-path="${potong(kain)}"><path d="${pita(-80, -62)}${pita(62, 80)}" fill="#ff7a2e"/><path d="${pita(-58, -54)}${pita(54, 58)}" fill="#ffb14a"/>${lipatan(1, '#7a2a00')}${lipatan(-1, '#ffffff')}</g>` +
      `<g filter="${liat(6, '#3a1400', 0.6, 0.2)}"><rect x="19" y="20" width="14" height="204" rx="7" fill="#a8703c"/><circle cx="26" cy="20" r="11" fill="#ffd45a"/><circle cx="26" cy="223" r="11" fill="#ffd45a"/></g>` +
      `<path d="M18 44h17M18 200h17" stroke="#b07a45" stroke-width="8" stroke-linecap="round"/><path d="M18 44h17M18 200h17" stroke="#e6b778" stroke-width="3" stroke-linecap="round"/>`,
    [3, GARIS_LUAR],
  );
})();

/**
 * The logo is drawn in 128 units, so no `kotak` is needed.
 */
const gambarLogo = (path: string): Baris => ({ path, size: [128, 128], layers: [logo()] });

/**
 * Sizes match the drawings' own units: the plane's wheel reaches down to 205 + 15 = 220 of 225.
 */
export const BARIS_MEREK: Baris[] = [
  { path: 'sv-game/merek/pesawat.webp', size: [520, 225], layers: [pesawat] },
  { path: 'sv-game/merek/spanduk.webp', size: [640, 239], layers: [spanduk] },
  gambarLogo('sv-game/merek/logo.svg'),
  gambarLogo('sv-ui/logo.svg'),
];
