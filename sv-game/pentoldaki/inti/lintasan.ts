import { bulatkan } from '../../shared/bersih/saring';
import { PANJANG_PENTOLDAKI } from '../../shared/pentoldaki';

/** The seller clears it from `tinggi` metres up; when he hits it, the cart slides back `mundur` metres in `henti` seconds. */
export const RINTANGAN_PENTOLDAKI = Object.freeze({
  batu: { nama: 'Batu Nongol', tinggi: 0.35, henti: 1.2, mundur: 0.6 },
  lubang: { nama: 'Lubang Jalan', tinggi: 0.2, henti: 1.3, mundur: 0.4 },
  polisi: { nama: 'Polisi Tidur', tinggi: 0.3, henti: 1, mundur: 0.7 },
  ember: { nama: 'Ember Cucian', tinggi: 0.45, henti: 1.1, mundur: 0.6 },
} as const);

const POLA_PENTOLDAKI = Object.freeze(['A', 'B', 'C', 'D'] as const);

export type JenisRintanganPentoldaki = keyof typeof RINTANGAN_PENTOLDAKI;
export type PolaPentoldaki = (typeof POLA_PENTOLDAKI)[number];

export interface LetakRintanganPentoldaki {
  readonly i: number;
  readonly jenis: JenisRintanganPentoldaki;
  /** Metres from the pond. */
  readonly z: number;
}

export interface LintasanPentoldaki {
  readonly huruf: PolaPentoldaki;
  readonly rintangan: readonly LetakRintanganPentoldaki[];
}

const URUTAN: readonly JenisRintanganPentoldaki[] = ['batu', 'lubang', 'polisi', 'ember'];
const JARAK = [10, 13, 9, 12, 14, 11, 10, 13, 12, 11];
const PERTAMA = 24;
const GESER_POLA = 1.5;
const BEBAS_GERBANG = 25;

const HURUF: readonly string[] = POLA_PENTOLDAKI;
const nomorPola = (huruf: string) => Math.max(0, HURUF.indexOf(huruf));

function susunRintangan(pola: number, panjang: number): LetakRintanganPentoldaki[] {
  const rintangan: LetakRintanganPentoldaki[] = [];
  let z = PERTAMA + GESER_POLA * pola;
  for (let i = 0; z <= panjang - BEBAS_GERBANG; i++) {
    const jenis = URUTAN[(i + Math.floor(i / URUTAN.length) + pola) % URUTAN.length];
    rintangan.push(Object.freeze({ i, jenis, z: bulatkan(z, 1) }));
    z += JARAK[(i + 3 * pola) % JARAK.length];
  }
  return rintangan;
}

const tersusun = new Map<string, LintasanPentoldaki>();

/** The fixed course of a pattern; an unknown letter is A. */
export function buatLintasanPentoldaki(huruf = 'A', panjang = PANJANG_PENTOLDAKI): LintasanPentoldaki {
  const pola = nomorPola(huruf);
  const kunci = `${POLA_PENTOLDAKI[pola]}:${panjang}`;
  const lintasan =
    tersusun.get(kunci) ??
    Object.freeze({ huruf: POLA_PENTOLDAKI[pola], rintangan: Object.freeze(susunRintangan(pola, panjang)) });
  tersusun.set(kunci, lintasan);
  return lintasan;
}

/** The automatic jump takes on about six obstacles in ten; the rest is left to the streamer. */
export const lompatiOtomatisPentoldaki = (huruf: string, i: number): boolean =>
  (37 * i + 11 * nomorPola(huruf) + 7) % 100 < 60;
