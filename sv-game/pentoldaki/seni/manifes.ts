// The pictures that are shown whole. The picture build reads this too, so it must not import a frame table.
import type { IdTemaPentoldaki, KindPentoldaki } from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';

export type KunciPitaPentoldaki = `${IdTemaPentoldaki}-${'jauh' | 'dekat'}`;

export interface BentukPitaPentoldaki {
  /** The picture's width, after which it repeats, and its height. */
  readonly ulang: number;
  readonly garisDasar: number;
  /** Fills the screen below the band. */
  readonly warnaBawah: string;
  readonly paralaks: number;
  /** Share of the screen's height. */
  readonly saranTinggi: number;
}

const JAUH = { paralaks: 0.12, saranTinggi: 0.2 };
const DEKAT = { paralaks: 0.25, saranTinggi: 0.15 };

export const BENTUK_PITA_PENTOLDAKI: Readonly<Record<KunciPitaPentoldaki, BentukPitaPentoldaki>> = {
  'kampung-jauh': { ulang: 4096, garisDasar: 244, warnaBawah: '#84b0a5', ...JAUH },
  'kampung-dekat': { ulang: 2113, garisDasar: 271, warnaBawah: '#4f8d4f', ...DEKAT },
  'kebunteh-jauh': { ulang: 4096, garisDasar: 254, warnaBawah: '#578583', ...JAUH },
  'kebunteh-dekat': { ulang: 1585, garisDasar: 274, warnaBawah: '#599254', ...DEKAT },
  'pantai-jauh': { ulang: 3920, garisDasar: 276, warnaBawah: '#78c9ca', ...JAUH },
  'pantai-dekat': { ulang: 4096, garisDasar: 294, warnaBawah: '#e5ad74', ...DEKAT },
  'pasarmalam-jauh': { ulang: 4096, garisDasar: 244, warnaBawah: '#352758', ...JAUH },
  'pasarmalam-dekat': { ulang: 2413, garisDasar: 260, warnaBawah: '#2c2e57', ...DEKAT },
};

/** Sides of the square pictures, in pixels. */
export const SISI_SPLASH_PENTOLDAKI = 720;
export const SISI_IKON_PENTOLDAKI = 256;

type KotakIsi = readonly [kiri: number, atas: number, kanan: number, bawah: number];

export interface SplashPentoldaki {
  readonly b: string;
  /** The corner that the subject stands in, and that corner of its box. */
  readonly sudut: 'kiri-bawah' | 'kanan-bawah';
  readonly pivot: readonly [x: number, y: number];
  readonly kotakIsi: KotakIsi;
  readonly tim: Tim | 'dua kubu';
  readonly tingkat: number;
}

function splash(nama: string, tim: SplashPentoldaki['tim'], tingkat: number, kotakIsi: KotakIsi): SplashPentoldaki {
  const [kiri, , kanan, bawah] = kotakIsi;
  const sudut = tim === 'mundur' ? 'kanan-bawah' : 'kiri-bawah';
  return { b: `splash/${nama}.webp`, sudut, pivot: [tim === 'mundur' ? kanan : kiri, bawah], kotakIsi, tim, tingkat };
}

export const SPLASH_PENTOLDAKI = {
  pentol: splash('pentol', 'maju', 1, [36.2, 79, 683.8, 683.8]),
  mangkok: splash('mangkok', 'maju', 2, [36, 36, 615.7, 684]),
  rombongan: splash('rombongan', 'maju', 3, [35.9, 90.1, 683.7, 684.1]),
  turbo: splash('turbo', 'maju', 4, [36.2, 178.7, 683.8, 683.8]),
  baksoRaksasa: splash('baksoRaksasa', 'maju', 5, [36, 36, 489.3, 684]),
  meong: splash('meong', 'mundur', 1, [36.2, 90.2, 683.8, 683.8]),
  benang: splash('benang', 'mundur', 2, [109, 36.5, 684.1, 684.1]),
  kardus: splash('kardus', 'mundur', 3, [36, 177.7, 684, 684]),
  rebahan: splash('rebahan', 'mundur', 4, [211.7, 36.4, 684.1, 684.1]),
  rajaRaksasa: splash('rajaRaksasa', 'mundur', 5, [93.2, 36.2, 683.8, 683.8]),
  pantul: splash('pantul', 'dua kubu', 1, [36.2, 44.1, 683.8, 683.8]),
  kentongan: splash('kentongan', 'dua kubu', 2, [35.8, 134.3, 683.6, 684.2]),
} as const;

/** The free kinds of both teams share a splash picture. */
export const SPLASH_KHUSUS_PENTOLDAKI: Readonly<Partial<Record<KindPentoldaki, keyof typeof SPLASH_PENTOLDAKI>>> = {
  pantulMaju: 'pantul',
  pantulMundur: 'pantul',
  kentonganMaju: 'kentongan',
  kentonganMundur: 'kentongan',
};

export const berkasIkonPentoldaki = (kind: KindPentoldaki) => `ikon/${kind}.webp`;
