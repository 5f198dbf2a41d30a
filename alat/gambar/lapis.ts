// The layers of a picture. Each function gives a piece of SVG; a picture is a list of them, the first one undermost.
import { createHash } from 'node:crypto';
import { tepian } from './cat';
import { jalurKontur, muatHuruf, type NamaHuruf } from './huruf';

export interface Baris {
  /** Page folder and path below its public folder: "sv-ui/hp/pembuka.webp". */
  path: string;
  /** Width and height in pixels. */
  size: readonly [lebar: number, tinggi: number];
  /** The drawing's own units, where they differ from the pixels. */
  kotak?: readonly [lebar: number, tinggi: number];
  layers: readonly string[];
}

export interface Letak {
  x?: number;
  y?: number;
  /** Degrees, clockwise. */
  putar?: number;
  skala?: number;
  /** Mirrored left to right. */
  cermin?: boolean;
  saring?: string;
  /** 0 to 1. */
  pekat?: number;
}

/** A number as it stands in a drawing: two decimals are enough. */
export const b = (x: number) => Number(x.toFixed(2));

/** Places a drawing: its own origin comes to (x, y). */
export function taruh(isi: string, { x = 0, y = 0, putar = 0, skala = 1, cermin = false, saring, pekat = 1 }: Letak) {
  const ubah = [
    (x || y) && `translate(${b(x)} ${b(y)})`,
    putar && `rotate(${b(putar)})`,
    (skala !== 1 || cermin) && `scale(${b(cermin ? -skala : skala)} ${b(skala)})`,
  ].filter(Boolean);
  const isiGrup = ubah.length ? `<g transform="${ubah.join(' ')}">${isi}</g>` : isi;
  if (!saring && pekat === 1) return isiGrup;
  return `<g${saring ? ` filter="${saring}"` : ''}${pekat < 1 ? ` opacity="${pekat}"` : ''}>${isiGrup}</g>`;
}

/** An emoji picture by its code, its centre at (x, y). The composer puts the picture itself in. */
export const emoji = (kode: string, ukuran: number, letak: Letak = {}) =>
  taruh(
    `<image href="emoji:${kode}" width="${b(ukuran)}" height="${b(ukuran)}" x="${b(-ukuran / 2)}" y="${b(-ukuran / 2)}"/>`,
    letak,
  );

const beku = new Map<string, string>();

/**
 * Takes a drawing of 256 by 256 units as one finished picture, which is drawn once however often it is used. Worth it
 * for a figure that stands in several pictures.
 */
export function bekukan(isi: string): string {
  const nama = createHash('sha1').update(isi).digest('hex').slice(0, 12);
  beku.set(nama, isi);
  return `<image href="beku:${nama}" width="256" height="256"/>`;
}

export function ambilBeku(nama: string): string {
  const isi = beku.get(nama);
  if (isi === undefined) throw new Error(`Unknown drawing ${nama}`);
  return isi;
}

export interface GayaTeks {
  huruf?: NamaHuruf;
  /** Height of the capital letters in drawing units. */
  tinggi: number;
  isi: string;
  /** Space between letters in drawing units. */
  renggang?: number;
  /** Bends the line upward (a positive rise of its middle) or downward. */
  lengkung?: number;
  /** Slant to the right in degrees. */
  miring?: number;
  /** Turn and lift of single letters, for a dancing line. */
  goyang?: (i: number, n: number) => { putar?: number; naik?: number; skala?: number };
  /** Outlines from the inside out. */
  tepi?: readonly (readonly [tebal: number, warna: string])[];
  /** Thickness below the letters: how far down, and its colour. */
  tebal?: readonly [turun: number, warna: string];
}

export interface Tulisan {
  d: string;
  lebar: number;
}

/** The letters' outlines, centred on x 0, their base line on y 0. */
export function jalurTeks(teks: string, gaya: GayaTeks): Tulisan {
  const { huruf: nama = 'lilita', tinggi, renggang = 0, lengkung = 0, miring = 0, goyang } = gaya;
  const huruf = muatHuruf(nama);
  const skala = tinggi / huruf.kapital;
  const karakter = [...teks];
  const glif = karakter.map((k) => huruf.ambil(k));
  const maju = glif.map((g) => g.maju * skala + renggang);
  const lebar = maju.reduce((a, c) => a + c, 0) - renggang;
  const geser = Math.tan((miring * Math.PI) / 180);
  let pena = -lebar / 2;
  let d = '';
  glif.forEach((g, i) => {
    const tengah = pena + (maju[i] - renggang) / 2;
    const t = lebar ? (2 * tengah) / lebar : 0;
    const g2 = goyang?.(i, glif.length) ?? {};
    const sudut = Math.atan2(4 * lengkung * t, lebar || 1) + ((g2.putar ?? 0) * Math.PI) / 180;
    const [cos, sin] = [Math.cos(sudut), Math.sin(sudut)];
    const dasar = -lengkung * (1 - t * t) - (g2.naik ?? 0);
    const s = skala * (g2.skala ?? 1);
    d += jalurKontur(g.kontur, (x, y) => {
      const lx = (x - g.maju / 2) * s - y * s * geser;
      const ly = y * s;
      return [tengah + lx * cos - ly * sin, dasar + lx * sin + ly * cos];
    });
    pena += maju[i];
  });
  return { d, lebar };
}

/** Lettering with outlines and thickness, centred at the place given. */
export function teks(kata: string, gaya: GayaTeks, letak: Letak = {}): string {
  const { d } = jalurTeks(kata, gaya);
  const { tepi = [], tebal } = gaya;
  const luar = tepi.reduce((jumlah, [t]) => jumlah + t, 0);
  let isi = '';
  if (tebal) {
    const [turun, warna] = tebal;
    const langkah = Math.max(1, Math.ceil(turun / 2));
    for (let i = langkah; i > 0; i--) {
      isi += `<path d="${d}" transform="translate(0 ${b((turun * i) / langkah)})" fill="${warna}" stroke="${warna}" stroke-width="${b(luar * 2)}" stroke-linejoin="round"/>`;
    }
  }
  let sampai = luar;
  for (const [t, warna] of [...tepi].reverse()) {
    isi += `<path d="${d}" fill="${warna}" stroke="${warna}" stroke-width="${b(sampai * 2)}" stroke-linejoin="round"/>`;
    sampai -= t;
  }
  return taruh(`${isi}<path d="${d}" fill="${gaya.isi}"/>`, letak);
}

/** A sticker's outline round a drawing. */
export const stiker = (isi: string, ...lapis: readonly [tebal: number, warna: string][]) =>
  `<g filter="${tepian(...lapis)}">${isi}</g>`;
