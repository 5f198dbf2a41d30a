import { type Acak, buatAcak } from '../../shared/acak';
import { JARAK_LARI_ZOMBI, LEBAR_JALAN_ZOMBI } from '../../shared/zombi/aksi';

export const POLA_ZOMBI = ['A', 'B', 'C'] as const;
export type PolaZombi = (typeof POLA_ZOMBI)[number];

const BENIH: Readonly<Record<PolaZombi, number>> = { A: 1103, B: 2207, C: 3301 };

const HEWAN_ZOMBI = { A: 'bebek', B: 'ayam', C: 'kucing' } as const;
export type HewanZombi = (typeof HEWAN_ZOMBI)[PolaZombi];

/**
 * `dalam` is the depth along the road. A hit stops the zombie for `henti` seconds, in which it slides back `mundur`
 * metres, or slows it by the factor `lambat`. A course has `banyak` of the kind.
 */
export const RINTANGAN_ZOMBI = {
  palang: { nama: 'Palang Rendah', banyak: 5, dalam: 0.4, tinggi: 0.35, henti: 0.9, mundur: 0.6 },
  tumpuk: { nama: 'Tumpukan Tinggi', banyak: 5, dalam: 1, tinggi: 1.8, henti: 1.1, mundur: 1 },
  lumpur: { nama: 'Lumpur Lengket', banyak: 5, dalam: 3, tinggi: 0, lambat: 0.5, sesudah: 0.5 },
  rombongan: { nama: 'Rombongan Lewat', banyak: 4, dalam: 0.6, tinggi: 9, henti: 1.3, mundur: 0 },
  jemuran: { nama: 'Jemuran Melintang', banyak: 5, dalam: 0.3, tinggi: 9, lambat: 0.3, lama: 1.5 },
  pagar: { nama: 'Celah Pagar', banyak: 4, dalam: 0.3, tinggi: 9, henti: 1, mundur: 0.8 },
} as const;
export type JenisRintangan = keyof typeof RINTANGAN_ZOMBI;

export const BONUS_ZOMBI = {
  kipas: { kali: 1.3, lama: 6 },
  pegas: { maju: 5, lama: 0.9 },
  bantal: { lama: 20 },
} as const;
export type JenisBonus = keyof typeof BONUS_ZOMBI;

/** The animals that cross: their speed, the length of their line, and how far off the centre they set out. */
export const ROMBONGAN_ZOMBI = { laju: 0.8, panjang: 2.5, mulai: 3.6 } as const;

/** A blocked stretch across the road. */
export type Rentang = readonly [dari: number, sampai: number];

export interface RintanganLintasan {
  readonly i: number;
  readonly jenis: JenisRintangan;
  /** Metres from MULAI to its centre. */
  readonly z: number;
  /** -1 left, 1 right. */
  readonly sisi: number;
  readonly tutup: readonly Rentang[];
  readonly hewan: HewanZombi;
}

export interface BonusLintasan {
  readonly i: number;
  readonly jenis: JenisBonus;
  readonly z: number;
  readonly x: number;
}

export interface LintasanZombi {
  readonly huruf: PolaZombi;
  readonly rintangan: readonly RintanganLintasan[];
  readonly bonus: readonly BonusLintasan[];
}

const TEPI = LEBAR_JALAN_ZOMBI / 2;
const RINTANGAN_PERTAMA = 44;
const BONUS_TERJAUH = JARAK_LARI_ZOMBI - 50;
const BENTANG_MAKS = BONUS_TERJAUH - 12 - RINTANGAN_PERTAMA;
const URUTAN_RINTANGAN: readonly JenisRintangan[] = ['palang', 'tumpuk', 'lumpur', 'rombongan', 'jemuran', 'pagar'];
const URUTAN_BONUS: readonly JenisBonus[] = ['kipas', 'pegas', 'bantal'];
const CELAH_JEMURAN = [
  [-1.9, 0.9],
  [-0.9, 1.9],
  [-1.9, 1.9],
];

const undi = <T>(acak: Acak, daftar: readonly T[]): T => daftar[Math.floor(acak() * daftar.length)];
const undiSisi = (acak: Acak) => (acak() < 0.5 ? -1 : 1);
const sekitar = (tengah: number, separuh: number): Rentang[] => [[tengah - separuh, tengah + separuh]];

/** The whole road but for gaps round the given places. */
function selainCelah(celah: readonly number[], separuh: number): Rentang[] {
  const awal = [-TEPI, ...celah.map((x) => x + separuh)];
  const akhir = [...celah.map((x) => x - separuh), TEPI];
  return awal.map((dari, i): Rentang => [dari, akhir[i]]).filter(([dari, sampai]) => sampai - dari > 0.05);
}

function rentangTutupZombi(jenis: JenisRintangan, sisi: number, acak: Acak): Rentang[] {
  switch (jenis) {
    case 'palang':
      return [sisi < 0 ? [-TEPI, 0.9] : [-0.9, TEPI]];
    case 'tumpuk':
      return sekitar(undi(acak, [-1.6, 0, 1.6]), 0.9);
    case 'lumpur':
      return sekitar(undi(acak, [-1.5, 0, 1.5]), 1.2);
    case 'jemuran':
      return selainCelah(undi(acak, CELAH_JEMURAN), 0.7);
    case 'pagar':
      return selainCelah([sisi * 1.6], 0.9);
    case 'rombongan':
      return [];
  }
}

/** All obstacles in an order in which no kind follows itself. */
function kocok(acak: Acak): JenisRintangan[] {
  const kantong = URUTAN_RINTANGAN.flatMap((jenis) =>
    Array.from({ length: RINTANGAN_ZOMBI[jenis].banyak }, () => jenis),
  );
  let urutan = kantong;
  for (let coba = 0; coba < 400; coba++) {
    urutan = [...kantong];
    for (let i = urutan.length - 1; i > 0; i--) {
      const j = Math.floor(acak() * (i + 1));
      [urutan[i], urutan[j]] = [urutan[j], urutan[i]];
    }
    if (urutan.every((jenis, i) => jenis !== urutan[i - 1])) break;
  }
  return urutan;
}

// Snapshots name a course by its letter only: one draw more or less here would put a restored round on another road.
function tebarRintangan(huruf: PolaZombi): RintanganLintasan[] {
  const acak = buatAcak(BENIH[huruf]);
  const urutan = kocok(acak);
  const sela = urutan.map(() => 22 + acak() * 14);
  const skala = Math.min(1, BENTANG_MAKS / sela.slice(1).reduce((a, b) => a + b));
  let sisiPagar = undiSisi(acak);
  let z = RINTANGAN_PERTAMA;
  return urutan.map((jenis, i) => {
    if (i > 0) z += sela[i] * skala;
    if (jenis === 'pagar') sisiPagar = -sisiPagar;
    const sisi = jenis === 'pagar' ? sisiPagar : undiSisi(acak);
    const tutup = rentangTutupZombi(jenis, sisi, acak);
    return { i, jenis, z: Math.round(z * 10) / 10, sisi, tutup, hewan: HEWAN_ZOMBI[huruf] };
  });
}

function tebarBonus(rintangan: readonly RintanganLintasan[]): BonusLintasan[] {
  const sesak = (z: number) => rintangan.some((r) => Math.abs(r.z - z) < 10 + RINTANGAN_ZOMBI[r.jenis].dalam / 2);
  const semua = Array.from({ length: 7 }, (_, i) => {
    let z = 115 * (i + 1) - 10;
    for (let geser = 0; geser < 40 && sesak(z); geser++) z += 2.5;
    return { i, jenis: URUTAN_BONUS[i % 3], z, x: i % 2 ? 1.8 : -1.8 };
  });
  return semua.filter(({ z }) => z <= BONUS_TERJAUH);
}

const JADI = new Map<PolaZombi, LintasanZombi>();

/** The course of a pattern: always the same record. */
export function buatLintasanZombi(huruf: PolaZombi = 'A'): LintasanZombi {
  let lintasan = JADI.get(huruf);
  if (!lintasan) {
    const rintangan = tebarRintangan(huruf);
    lintasan = { huruf, rintangan, bonus: tebarBonus(rintangan) };
    JADI.set(huruf, lintasan);
  }
  return lintasan;
}

/** Whether the plain auto-pilot steers round obstacle i: about six in ten, always the same ones. */
export const hindarPolosZombi = (pola: PolaZombi, i: number): boolean => (i * 37 + BENIH[pola]) % 100 < 60;
