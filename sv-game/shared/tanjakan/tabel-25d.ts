import { DASAR_TANJAKAN, type TemaArena } from './arena';

/** Short side of the canvas views' logical canvas. */
export const LEBAR_DASAR_25 = 720;

export interface Kualitas25 {
  /** Most backing pixels a CSS pixel. */
  dpr: number;
  /** Most particles drawn. */
  partikel: number;
  /** Level that the asset loader gets. */
  aset: 'rendah' | 'sedang' | 'tinggi';
  /** Distance fog. */
  kabut: boolean;
}

/** A level that is no key counts as `sedang`. */
export const KUALITAS_25: Readonly<Record<Kualitas25['aset'], Readonly<Kualitas25>>> = Object.freeze({
  rendah: { dpr: 1, partikel: 140, aset: 'rendah', kabut: false },
  sedang: { dpr: 1.25, partikel: 260, aset: 'sedang', kabut: true },
  tinggi: { dpr: 1.5, partikel: 380, aset: 'tinggi', kabut: true },
});

export const WARNA_TIM = Object.freeze({
  maju: '#36B35A',
  majuGelap: '#1F6B3A',
  mundur: '#E2463A',
  mundurGelap: '#8A1A12',
  /** Outlines, cream panels, gold accents. */
  garis: '#3A1A12',
  krem: '#F7EBD3',
  emas: '#FFD23F',
});

export const ZOOM_KAMERA_25 = Object.freeze({
  min: 0.82,
  maks: 1.25,
  /** Held during a duel moment, and while the car holds in the finish zone. */
  momen: 1.1,
  finis: 1.08,
});

/** Where the host car stops: a little before the road's end. */
export function hitungBerhentiHost(lintasan?: { ujung?: number; finish?: number } | null): number {
  const ujung = Number.isFinite(lintasan?.ujung) ? lintasan?.ujung : undefined;
  return (ujung ?? (lintasan?.finish ?? 1000) + DASAR_TANJAKAN.zonaFinish) - 2.1;
}

/** How long the 2.5D view waits for its pictures and fonts, s. */
export const BATAS_MUAT_DETIK = 8;

/** The places on the podium from left to right, which is also the order in which they rise. */
export const URUT_PERINGKAT_PODIUM: readonly number[] = Object.freeze([2, 1, 3]);

export interface TemaLangit {
  nama: string;
  /** Top of the screen, and horizon. */
  langit: readonly [string, string];
  /** Lower front band of hills, and taller back band. */
  bukit: readonly [string, string];
  kabut: string;
  /** A colour multiplied over the frame, and how strongly. */
  lapis: readonly [string, number] | null;
  /** Extra darkening. */
  gelap: number;
  /** On the sloped road: how far it is night, 0 to 1. */
  malam?: number;
}

export const TEMA_LANGIT: Readonly<Record<TemaArena['kunci'], Readonly<TemaLangit>>> = Object.freeze({
  rumput: {
    nama: 'siang',
    langit: ['#8FD3FF', '#DDF3FF'],
    bukit: ['#6FB46A', '#9CCB8E'],
    kabut: '#CFEFFF',
    lapis: null,
    gelap: 0,
  },
  gurun: {
    nama: 'sore',
    langit: ['#FF9E5E', '#FFE0A8'],
    bukit: ['#C98D55', '#E8B983'],
    kabut: '#FFD9A6',
    lapis: ['#FF9A4A', 0.16],
    gelap: 0,
  },
  salju: {
    nama: 'mendung',
    langit: ['#9DB2C9', '#E4ECF4'],
    bukit: ['#8FA6A0', '#B9C8C4'],
    kabut: '#DDE6EE',
    lapis: ['#6C86A8', 0.18],
    gelap: 0.04,
  },
  bulan: {
    nama: 'malam',
    langit: ['#0B1230', '#27335E'],
    bukit: ['#24304F', '#33416A'],
    kabut: '#1B2445',
    lapis: ['#1A2350', 0.42],
    gelap: 0.12,
  },
});

/** The art build, and the memory that it takes by its own account. */
export const VERSI_ASET = '2026-10-19-3eea05';
export const LAPORAN_MB = 62.01;

/** Sprite sheets by role: file, scale of its pictures, and the way they face. */
export const ATLAS = Object.freeze({
  host: { b: 'kendaraan/host.webp', k: 0.5, hadap: 'naik' },
  maju: { b: 'kendaraan/maju.webp', k: 0.5556, hadap: 'naik' },
  mundur: { b: 'kendaraan/mundur.webp', k: 0.5556, hadap: 'turun' },
  udara: { b: 'kendaraan/udara.webp', k: 0.5556, hadap: 'campur' },
  sawit: { b: 'dunia/sawit.webp', k: 0.8333, hadap: 'netral' },
  portal: { b: 'dunia/portal.webp', k: 0.6667, hadap: 'netral' },
  pom: { b: 'dunia/pom.webp', k: 0.8333, hadap: 'netral' },
  ui: { b: 'ui/ui.webp', k: 0.6667, hadap: 'netral' },
  properti: { b: 'aksi/properti.webp', k: 0.6667, hadap: 'netral' },
  tokoh: { b: 'aksi/tokoh.webp', k: 0.5556, hadap: 'netral' },
  kuali: { b: '../kualibelanga/kuali/rig.webp', k: 0.6667, hadap: 'kanan' },
});
