// Small things that several pictures hold: coins, badges, stars, bursts of light.
import { gradasi, gradasiBulat, kabur, liat } from '../cat';
import { b, type Letak, taruh, teks } from '../lapis';

/** A star with rounded or sharp points, as path data. */
export function jalurBintang(r: number, sudut = 5, dalam = 0.45, putar = -90): string {
  // Tips and notches alternate: even steps lie at r, odd ones at r times dalam. With the defaults
  // there are ten points 36 degrees apart. The first is at -90 degrees, which is straight up
  // because y grows downward, and the next is at -54 degrees and 0.45 of r.
  const titik = Array.from({ length: sudut * 2 }, (_, i) => {
    const a = ((putar + (i * 180) / sudut) * Math.PI) / 180;
    const j = i % 2 ? r * dalam : r;
    return `${b(Math.cos(a) * j)} ${b(Math.sin(a) * j)}`;
  });
  return `M${titik.join('L')}Z`;
}

/**
 * The coin is centred on 0 0, so letak must move it into place. The star's stroke has its fill's
 * colour and only rounds the points. For r 32 the inner disc has radius 24.32.
 */
export const koin = (r: number, letak: Letak = {}) =>
  taruh(
    `<g filter="${liat(r * 0.22, '#a04a00', 0.6)}"><circle r="${r}" fill="${gradasi(30, '#ffe27a', '#ffb21f')}"/></g>` +
      `<circle r="${b(r * 0.76)}" fill="${gradasi(30, '#f59a12', '#ffcf4a')}"/>` +
      `<g filter="${liat(r * 0.1, '#a04a00', 0.5)}"><path d="${jalurBintang(r * 0.52)}" fill="#ffe99a" stroke="#ffe99a" stroke-width="${b(r * 0.12)}" stroke-linejoin="round"/></g>`,
    letak,
  );

/** Rays of light from one point, fading outward. */
export function sinar(r: number, jumlah: number, warna: string, letak: Letak = {}, pekat = 0.5) {
  const daun = Array.from({ length: jumlah }, (_, i) => {
    const a = (i * 2 * Math.PI) / jumlah;
    // Half a ray's width is a quarter of the step between rays, so light and gap are equally wide.
    // Twelve rays stand 30 degrees apart and are 15 degrees wide.
    const l = Math.PI / jumlah / 2;
    return `M0 0L${b(Math.cos(a - l) * r)} ${b(Math.sin(a - l) * r)}L${b(Math.cos(a + l) * r)} ${b(Math.sin(a + l) * r)}Z`;
  });
  return taruh(
    `<path d="${daun.join('')}" fill="${gradasiBulat(0.5, 0.5, 0.5, [warna, 0, pekat], [warna, 1, 0])}"/>`,
    letak,
  );
}

/** A soft glow. */
export const pendar = (r: number, warna: string, letak: Letak = {}, pekat = 0.8) =>
  taruh(`<circle r="${r}" fill="${gradasiBulat(0.5, 0.5, 0.5, [warna, 0, pekat], [warna, 1, 0])}"/>`, letak);

/** The flat shadow under something that stands on the ground. */
export const alas = (rx: number, ry: number, letak: Letak = {}, pekat = 0.35) =>
  taruh(`<ellipse rx="${rx}" ry="${ry}" fill="#1a0b05" opacity="${pekat}" filter="${kabur(ry * 0.35)}"/>`, letak);

export function lencana(kata: string, tinggi: number, warna: readonly [string, string], letak: Letak = {}) {
  // The width is reckoned from the letter count, not measured: four letters at height 20 give 20 *
  // 3.58 = 71.6.
  const lebar = tinggi * (0.62 * kata.length + 1.1);
  return taruh(
    `<g filter="${liat(tinggi * 0.18, '#3a0010', 0.5)}"><rect x="${b(-lebar / 2)}" y="${b(-tinggi / 2)}" width="${b(lebar)}" height="${tinggi}" rx="${b(tinggi * 0.32)}" fill="${gradasi(0, ...warna)}"/></g>` +
      teks(
        kata,
        { huruf: 'lilita', tinggi: tinggi * 0.52, isi: '#fff', renggang: tinggi * 0.03 },
        { y: tinggi * 0.26 },
      ),
    letak,
  );
}

/** Scattered paper snippets; the same numbers give the same scatter. */
export function konfeti(jumlah: number, lebar: number, tinggi: number, ukuran: number, benih = 1): string {
  const warna = ['#ffd23f', '#ff5a7a', '#4ad6ff', '#8dff6a', '#b48cff', '#ff9a4a'];
  const acak = buatAcak(benih);
  return Array.from({ length: jumlah }, (_, i) => {
    // Four draws per snippet, in the order x, y, turn and size. Adding or moving one changes the
    // whole scatter for a given benih.
    const [x, y, p] = [acak() * lebar, acak() * tinggi, acak() * 180];
    const w = ukuran * (0.7 + acak() * 0.6);
    return `<rect x="${b(-w / 2)}" y="${b(-w / 4)}" width="${b(w)}" height="${b(w / 2)}" rx="${b(w / 8)}" fill="${warna[i % warna.length]}" transform="translate(${b(x)} ${b(y)}) rotate(${b(p)})"/>`;
  }).join('');
}

/** A repeatable source of chance, 0 to 1. */
export function buatAcak(benih: number): () => number {
  // Zero would stay zero through every shift and xor below, so a seed that comes out as 0 is
  // replaced by 1.
  let s = (benih * 2654435761) >>> 0 || 1;
  return () => {
    s ^= s << 13;
    s ^= s >>> 17;
    s ^= s << 5;
    // The bitwise steps leave a signed number. This makes it unsigned again, so the quotient stays
    // above 0 and below 1.
    s >>>= 0;
    return s / 4294967296;
  };
}
