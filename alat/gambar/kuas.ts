// Paths and flat marks that the drawings of every game are made of.
import type { Titik } from '../../sv-game/runtime/kanvas/sprite/tipe';
import { potong } from './cat';
import { b } from './lapis';

/** The three tones of a material. */
export type Bahan = readonly [terang: string, dasar: string, gelap: string];

/** Path data of an ellipse. Clockwise like `persegi`, so that several in one path join into one shape. */
export const bulat = (x: number, y: number, rx: number, ry = rx) =>
  `M${b(x - rx)} ${b(y)}a${b(rx)} ${b(ry)} 0 1 1 ${b(2 * rx)} 0a${b(rx)} ${b(ry)} 0 1 1 ${b(-2 * rx)} 0Z`;

/** Path data of a box with round corners. */
export function persegi(x: number, y: number, w: number, h: number, r = 0): string {
  const sudut = (dx: number, dy: number) => `a${b(r)} ${b(r)} 0 0 1 ${b(dx * r)} ${b(dy * r)}`;
  const [lebar, tinggi] = [b(w - 2 * r), b(h - 2 * r)];
  return `M${b(x + r)} ${b(y)}h${lebar}${sudut(1, 1)}v${tinggi}${sudut(-1, 1)}h${-lebar}${sudut(-1, -1)}v${-tinggi}${sudut(1, -1)}Z`;
}

/** Path data of a polygon. */
export const segi = (titik: readonly Titik[]) => `M${titik.map(([x, y]) => `${b(x)} ${b(y)}`).join('L')}Z`;

/** Path data of a closed curve that rounds off the corners of a polygon. */
export function luwes(titik: readonly Titik[]): string {
  const tengah = (i: number) => {
    const [[x0, y0], [x1, y1]] = [titik[i % titik.length], titik[(i + 1) % titik.length]];
    return `${b((x0 + x1) / 2)} ${b((y0 + y1) / 2)}`;
  };
  return `M${tengah(titik.length - 1)}${titik.map(([x, y], i) => `Q${b(x)} ${b(y)} ${tengah(i)}`).join('')}Z`;
}

const tembus = (pekat: number) => (pekat < 1 ? ` opacity="${b(pekat)}"` : '');

/** A flat patch of colour. */
export const pulas = (d: string, warna: string, pekat = 1) => `<path d="${d}" fill="${warna}"${tembus(pekat)}/>`;

/** A line with round ends. */
export const gores = (d: string, warna: string, tebal: number, pekat = 1) =>
  `<path d="${d}" fill="none" stroke="${warna}" stroke-width="${b(tebal)}" stroke-linecap="round" stroke-linejoin="round"${tembus(pekat)}/>`;

/** Shows a drawing only inside a path. */
export const diDalam = (d: string, isi: string) => `<g clip-path="${potong(d)}">${isi}</g>`;

export const geser = (x: number, y: number, isi: string) => `<g transform="translate(${b(x)} ${b(y)})">${isi}</g>`;

/** A glint of four points. */
export const kilau = (x: number, y: number, r: number, warna = '#FFFFFF') =>
  geser(x, y, pulas(`M0 ${-r}Q0 0 ${r} 0Q0 0 0 ${r}Q0 0 ${-r} 0Q0 0 0 ${-r}Z`, warna));

/** The drawings for 0 to `jumlah` - 1, one over the other. */
export const ulang = (jumlah: number, gambar: (i: number) => string) =>
  Array.from({ length: jumlah }, (_, i) => gambar(i)).join('');
