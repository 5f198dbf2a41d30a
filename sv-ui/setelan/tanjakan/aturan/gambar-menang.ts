/*
 * Draws the picture for each win mode in code, as an SVG packed into a data URI, so that a card
 * can use it like any image path. `gambar` paints sky and road, lets `ujung` set one drawing at
 * each end, and puts the car between them. The three finished strings are built once, when the
 * module loads.
 */
import type { ModeMenang } from '../../../../sv-game/shared/tanjakan/pilihan';

// What waits at the two ends of the road in each win mode. Both are drawn around x = 0, standing on the road.

const TEMBOK = `<rect x="-16" y="34" width="32" height="52" rx="2" fill="#c8563a"/>
<path d="M-16 47h32m-32 13h32m-32 13h32M0 34v13m-8 0v13m16-13v13M0 60v13m-8 0v13m16-13v13" stroke="#6e2a1c" stroke-width="2"/>`;

const ZONA = `<rect x="-24" y="62" width="48" height="24" rx="4" fill="#ffd23f" fill-opacity=".2" stroke="#ffd23f" stroke-width="2" stroke-dasharray="5 4"/>
<circle cy="45" r="11" fill="#fff" stroke="#ffd23f" stroke-width="3"/>
<path d="M0 38v7l5 3" fill="none" stroke="#17264d" stroke-width="2" stroke-linecap="round"/>`;

/**
 * Unlike the two end drawings, the car has its final coordinates: it spans x 94 to 146, centred on
 * 120, and its wheels reach y 86 (79 + 5 + half the stroke), where the road begins.
 */
const MOBIL = `<path d="M94 78v-9q0-4 5-5l8-11h20l10 11q9 1 9 7v7z" fill="#ffd23f"/>
<path d="m104 64 5-8h7v8zm15 0v-8h7l7 8z" fill="#bfe6ff"/>
<g fill="#cfd6e4" stroke="#0c1020" stroke-width="4"><circle cx="106" cy="79" r="5"/><circle cx="135" cy="79" r="5"/></g>`;

/**
 * The shift moves drawing and captions together: at x = 54 a wall from -16 to 16 stands at 38 to
 * 70.
 */
const ujung = (x: number, isi: string, nama: string, hasil: string, warna: string) =>
  `<g transform="translate(${x})">${isi}<text y="26" fill="#dfe8ff">${nama}</text><text y="102" fill="${warna}">${hasil}</text></g>`;

function gambar(start: string, finis: string): string {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 120" width="240" height="120" font-family="sans-serif" font-size="12" font-weight="800" text-anchor="middle">
<rect width="240" height="120" rx="12" fill="#17264d"/><path d="M0 86h240v22q0 12-12 12H12Q0 120 0 108z" fill="#364158"/>
${ujung(54, start, 'START', 'KALAH', '#ff7b7b')}${ujung(186, finis, 'FINIS', 'MENANG', '#6ee787')}${MOBIL}</svg>`;
  // The colours contain `#`, which would start a URL fragment and cut the picture short if left
  // unencoded.
  return `data:image/svg+xml;utf8,${encodeURIComponent(svg)}`;
}

export const GAMBAR_MENANG_TANJAKAN: Readonly<Record<ModeMenang, string>> = {
  timer: gambar(ZONA, ZONA),
  dinding: gambar(TEMBOK, TEMBOK),
  keduanya: gambar(TEMBOK, ZONA),
};
