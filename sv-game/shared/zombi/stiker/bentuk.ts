// What stickers are drawn with, in a square of 100 units.

export const TINTA = '#3a1e0e';
export const TEBAL_GARIS = 2.6;

/** The three tones of a material. */
export type Warna = readonly [terang: string, badan: string, gelap: string];

export type Bentuk =
  /** A solid, lit from the upper left; `dalam` is painted on it and cut at its edge. */
  | { jenis: 'padat'; d: string; warna: Warna; volume: number; tepi: number; dalam: Seni }
  | { jenis: 'datar'; d: string; warna: string; tepi: number; pekat: number }
  | { jenis: 'garis'; d: string; warna: string; lebar: number }
  | { jenis: 'grup'; ubah: string; isi: Seni };

/** Back to front. */
export type Seni = readonly Bentuk[];

/** `volume` is the width of its shaded side. Small things get a finer outline. */
export const padat = (d: string, warna: Warna, volume: number, ...dalam: Seni): Bentuk => ({
  jenis: 'padat',
  d,
  warna,
  volume,
  tepi: volume < 2.5 ? 1.7 : TEBAL_GARIS,
  dalam,
});

export const datar = (d: string, warna: string, tepi = 1.7): Bentuk => ({ jenis: 'datar', d, warna, tepi, pekat: 1 });

/** A patch of colour without an outline. */
export const polos = (d: string, warna: string, pekat = 1): Bentuk => ({ jenis: 'datar', d, warna, tepi: 0, pekat });

export const garis = (d: string, warna: string, lebar: number): Bentuk => ({ jenis: 'garis', d, warna, lebar });

export const taruh = (x: number, y: number, putar: number, ...isi: Seni): Bentuk => ({
  jenis: 'grup',
  ubah: `translate(${angka(x)} ${angka(y)}) rotate(${angka(putar)})`,
  isi,
});

export const cermin = (...isi: Seni): Bentuk => ({ jenis: 'grup', ubah: 'scale(-1 1)', isi });

/** A rod, stem or plume: a line with an outline. */
export const batang = (d: string, warna: string, lebar: number): Bentuk =>
  taruh(0, 0, 0, garis(d, TINTA, lebar + 3.4), garis(d, warna, lebar));

export const kilap = (d: string, lebar = 2.6): Bentuk => garis(d, '#fffbe9', lebar);

export const ulang = <T>(banyak: number, buat: (i: number) => T): T[] =>
  Array.from({ length: banyak }, (_, i) => buat(i));

const angka = (nilai: number) => Number(nilai.toFixed(2));

/** Path text from a template, its numbers cut to two decimals. */
export const jalur = (teks: TemplateStringsArray, ...nilai: number[]): string => String.raw(teks, ...nilai.map(angka));

/** The point at a distance and an angle (radians, clockwise from straight up) from a centre. */
export const kutub = (x: number, y: number, jarak: number, sudut: number): string =>
  jalur`${x + jarak * Math.sin(sudut)} ${y - jarak * Math.cos(sudut)}`;

export const bulat = (x: number, y: number, rx: number, ry = rx): string =>
  jalur`M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0Z`;

export const kotak = (x: number, y: number, lebar: number, tinggi: number, r: number): string =>
  jalur`M${x + r} ${y}h${lebar - 2 * r}q${r} 0 ${r} ${r}v${tinggi - 2 * r}q0 ${r} ${-r} ${r}h${2 * r - lebar}q${-r} 0 ${-r} ${-r}v${2 * r - tinggi}q0 ${-r} ${r} ${-r}Z`;

/** Several dots as one path: x, y and radius of each. */
export const bintik = (...titik: [number, number, number][]): string =>
  titik.map(([x, y, r]) => bulat(x, y, r)).join('');

/** A round outline of `banyak` bumps. */
export const bergelombang = (x: number, y: number, r: number, banyak: number, rTonjolan: number): string =>
  `M${kutub(x, y, r, 0)}${ulang(banyak, (i) => `${jalur`A${rTonjolan} ${rTonjolan} 0 0 1 `}${kutub(x, y, r, ((i + 1) * 2 * Math.PI) / banyak)}`).join('')}Z`;
