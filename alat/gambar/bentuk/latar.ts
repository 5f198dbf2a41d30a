// Sets for the games' scenes, in a frame of 960 by 540 units.
import { gradasi, gradasiBulat, kabur } from '../cat';
import { b, emoji, type Letak, taruh } from '../lapis';
import { buatAcak, pendar } from './benda';

/**
 * Not the only place that holds the frame's size: garisLaju and untaian also have its width or
 * centre written as plain numbers, so a change here must be carried over there.
 */
export const LEBAR = 960;
export const TINGGI = 540;

export const langit = (...warna: string[]) =>
  `<rect width="${LEBAR}" height="${TINGGI}" fill="${gradasi(0, ...warna)}"/>`;

/**
 * The glow reaches 3.4 times the radius and is painted first, so the disc stays sharp on top of
 * it.
 */
export const matahari = (x: number, y: number, r: number, warna = '#fff1b8') =>
  pendar(r * 3.4, warna, { x, y }, 0.55) +
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${gradasi(0, '#ffffff', warna)}"/>`;

export function awan(x: number, y: number, skala = 1, warna = '#ffffff', pekat = 0.9): string {
  // The arcs end at the height where they began, y 22, so closing the path gives the cloud a flat
  // base from x -92 to 90.
  return taruh(
    `<path d="M-92 22a26 26 0 0 1 10 -50a40 40 0 0 1 70 -24a34 34 0 0 1 58 18a28 28 0 0 1 44 56z" fill="${gradasi(0, [warna, 0], [warna, 0.55], [warna, 1, 0.45])}"/>`,
    { x, y, skala, pekat },
  );
}

/** Rolling land: heights at even steps from left to right, filled down to the bottom. */
export function bukit(tinggi: readonly number[], warna: readonly [string, string]): string {
  // Needs at least two heights for the land to have any width. Five heights make four steps of 240
  // units.
  const langkah = LEBAR / (tinggi.length - 1);
  let d = `M0 ${tinggi[0]}`;
  for (let i = 1; i < tinggi.length; i++) {
    const [x0, x1] = [(i - 1) * langkah, i * langkah].map(b);
    const tengah = b((x0 + x1) / 2);
    // Both control points sit halfway across, each at the height of its own end. The curve is
    // therefore level at every given height, and neighbouring pieces meet without a corner. From
    // 400 to 360 over the first 240 units this gives C120 400 120 360 240 360.
    d += `C${tengah} ${tinggi[i - 1]} ${tengah} ${tinggi[i]} ${x1} ${tinggi[i]}`;
  }
  return `<path d="${d}V${TINGGI}H0Z" fill="${gradasi(0, ...warna)}"/>`;
}

export function bintangMalam(jumlah: number, tinggi: number, benih = 3): string {
  // Each star takes its numbers from one generator in a fixed order: x, y, radius, opacity. An
  // added or swapped draw would rearrange the stars that follow.
  const acak = buatAcak(benih);
  return Array.from(
    { length: jumlah },
    () =>
      `<circle cx="${b(acak() * LEBAR)}" cy="${b(acak() * tinggi)}" r="${b(0.8 + acak() * 2.2)}" fill="#fff" opacity="${b(0.35 + acak() * 0.65)}"/>`,
  ).join('');
}

/** Darkens the corners, so that the middle holds the eye. */
export const vinyet = (pekat = 0.5, warna = '#0a0410') =>
  `<rect width="${LEBAR}" height="${TINGGI}" fill="${gradasiBulat(0.5, 0.46, 0.72, [warna, 0.5, 0], [warna, 1, pekat])}"/>`;

/** Streaks that fly past, thicker toward the viewer. */
export function garisLaju(jumlah: number, warna: string, benih = 5, sudut = 0, pekat = 0.6): string {
  const acak = buatAcak(benih);
  const isi = Array.from({ length: jumlah }, () => {
    const panjang = 60 + acak() * 190;
    // Starting points range from -100 to 1060 across and from -40 to 580 down, beyond the frame,
    // so that turning the streaks about its centre leaves fewer bare corners.
    return `<rect x="${b(acak() * 1160 - 100)}" y="${b(acak() * 620 - 40)}" width="${b(panjang)}" height="${b(2 + acak() * 6)}" rx="4" fill="${gradasi(90, [warna, 0, 0], [warna, 1, pekat])}"/>`;
  }).join('');
  return `<g transform="rotate(${sudut} 480 270)">${isi}</g>`;
}

/** Bits of earth, sparks or snow thrown about a point. */
export function percik(
  x: number,
  y: number,
  jauh: number,
  jumlah: number,
  warna: readonly string[],
  besar = 7,
  benih = 9,
) {
  const acak = buatAcak(benih);
  return Array.from({ length: jumlah }, (_, i) => {
    const a = acak() * Math.PI * 2;
    // No bit lands closer than a quarter of jauh, which keeps the middle open. The height is
    // squeezed to 0.8, so the cloud is wider than tall. Opacity falls with distance, from 0.875 at
    // the nearest to 0.5 at the farthest.
    const r = jauh * (0.25 + acak() * 0.75);
    const s = besar * (0.4 + acak());
    return `<circle cx="${b(x + Math.cos(a) * r)}" cy="${b(y + Math.sin(a) * r * 0.8)}" r="${b(s)}" fill="${warna[i % warna.length]}" opacity="${b(1 - (r / jauh) * 0.5)}"/>`;
  }).join('');
}

export function asap(x: number, y: number, skala = 1, warna = '#fff4e4', pekat = 0.85): string {
  const gumpal = [
    [0, 0, 34],
    [-38, 10, 26],
    [36, 12, 28],
    [-14, -24, 24],
    [22, -20, 22],
    [-66, 20, 16],
    [66, 22, 17],
  ];
  return taruh(
    gumpal
      .map(([gx, gy, r]) => `<circle cx="${gx}" cy="${gy}" r="${r}" fill="${gradasi(20, warna, [warna, 1, 0.55])}"/>`)
      .join(''),
    { x, y, skala, pekat },
  );
}

/** The comic flash where two forces meet. */
export function benturan(
  x: number,
  y: number,
  r: number,
  warna: readonly [string, string] = ['#fff7c4', '#ffb01f'],
): string {
  // Makes n spikes from 2n points: even ones are tips at 0.78 to 1.08 of the radius, odd ones are
  // notches at a fixed share of it. The spike count is also the seed. The two stars use 13 and 11
  // spikes and different turns, so their points do not line up.
  const duri = (jari: number, dalam: number, n: number, putar: number) => {
    const acak = buatAcak(n);
    return Array.from({ length: n * 2 }, (_, i) => {
      const a = putar + (i * Math.PI) / n;
      const j = i % 2 ? jari * dalam : jari * (0.78 + acak() * 0.3);
      return `${b(Math.cos(a) * j)} ${b(Math.sin(a) * j)}`;
    }).join('L');
  };
  return taruh(
    pendar(r * 1.9, warna[1], {}, 0.7) +
      `<path d="M${duri(r, 0.56, 13, 0.2)}Z" fill="${warna[1]}"/><path d="M${duri(r * 0.68, 0.58, 11, 0.5)}Z" fill="${warna[0]}"/>`,
    { x, y },
  );
}

/** Something close to the viewer, out of focus. */
export const dekat = (isi: string, letak: Letak = {}, sebar = 5) =>
  taruh(`<g filter="${kabur(sebar)}">${isi}</g>`, letak);

/**
 * Painted in list order, so a later entry covers an earlier one.
 */
export const deretEmoji = (
  daftar: readonly (readonly [kode: string, ukuran: number, x: number, y: number, putar?: number])[],
) => daftar.map(([kode, ukuran, x, y, putar]) => emoji(kode, ukuran, { x, y, putar })).join('');

/** A string of coloured lamps or pennants across the picture. */
export function untaian(y: number, turun: number, jenis: 'lampu' | 'panji', jumlah = 15): string {
  const warna = ['#ffd23f', '#ff6a5c', '#62dcff', '#8dff8a', '#ff9ae0'];
  // The same curve as the wire drawn below. Its control point lies 2 × turun down, so the wire
  // sags by turun in the middle, and x runs evenly with t. Change one formula and the lamps leave
  // the wire.
  const letak = (t: number) => b(y + 4 * turun * t * (1 - t));
  const butir = Array.from({ length: jumlah }, (_, i) => {
    // Each piece hangs in the middle of its share of the width: of 15, the first is at t = 1/30, x
    // 32.
    const t = (i + 0.5) / jumlah;
    const [x, yy] = [b(t * LEBAR), letak(t)];
    const w = warna[i % warna.length];
    return jenis === 'lampu'
      ? `${pendar(26, w, { x, y: yy + 11 }, 0.7)}<circle cx="${x}" cy="${yy + 10}" r="7.5" fill="${gradasi(0, '#ffffff', w)}"/>`
      : `<path d="M${x - 17} ${yy}h34l-17 32z" fill="${w}"/>`;
  }).join('');
  return `<path d="M0 ${y}Q480 ${y + 2 * turun} 960 ${y}" fill="none" stroke="#1a1020" stroke-opacity=".6" stroke-width="3"/>${butir}`;
}
