import { saringReal } from '../../../shared/bersih/saring';
import { JUMLAH_TINGKAT_DUAKUBU } from '../../../shared/dua-kubu';
import type { Tim } from '../../../shared/tim';

// Places are in stage units and times in seconds. A runner's own drawings have their origin at his foot.

type PerTim<T> = Readonly<Record<Tim, T>>;

interface Lajur {
  atas: number;
  bawah: number;
  kaki: number;
  skala: number;
  /** The lane lies under the HUD, so a lifted runner's name fades. */
  zonaHud: boolean;
  /** The highest place of a metre pop, and its rise above the foot from start to end. */
  yPopMin: number;
  pop: readonly [dari: number, ke: number];
}

export const LAJUR_DUAKUBU_KUALIBELANGA: PerTim<Lajur> = {
  mundur: { atas: 480, bawah: 640, kaki: 606, skala: 1.05, zonaHud: true, yPopMin: 372, pop: [176, 206] },
  maju: { atas: 640, bawah: 890, kaki: 866, skala: 0.9, zonaHud: false, yPopMin: 656, pop: [190, 232] },
};
/** The far lane first. */
export const URUTAN_LAJUR = ['mundur', 'maju'] as const;

export const TINGGI_PELARI_DUAKUBU: PerTim<number> = { maju: 210, mundur: 161 };
/** How far a runner's name stands above his origin. */
export const TINGGI_PIL: PerTim<number> = { maju: 236, mundur: 216 };
export const NAMA_PELARI_DUAKUBU: PerTim<string> = { maju: 'SI KUALI', mundur: 'SI BELANGA' };

/** The leader is further right; neither leaves 375 to 625. */
const xPelariDuaKubu = (tim: Tim, gap: number): number => 500 + (tim === 'maju' ? 125 : -125) * Math.tanh(gap / 40);

/** Where a runner stands once the camera has moved. */
export const xDiPanggung = (tim: Tim, { gap, geser }: { gap: number; geser: number }): number =>
  xPelariDuaKubu(tim, gap) - geser;

/** How far the tray, the cart, the komodo and the airship reach ahead of their rider, with a cinema's zoom. */
const JANGKAU_DORONG: Readonly<Record<number, number | undefined>> = { 7: 190, 8: 150, 9: 190, 10: 175 };
const TEPI_KANAN = 714;

/** How far the camera has to move ahead, so that all of a runner's push is on the stage. */
export const geserUntukDorong = (tim: Tim, gap: number, tingkat = 0): number =>
  Math.max(
    0,
    xPelariDuaKubu(tim, gap) + (JANGKAU_DORONG[tingkat] ?? 0) * LAJUR_DUAKUBU_KUALIBELANGA[tim].skala - TEPI_KANAN,
  );

export const jepitTingkat = (tingkat: unknown): number => Math.floor(saringReal(tingkat, 1, JUMLAH_TINGKAT_DUAKUBU, 1));

// biome-ignore format: by tier
const JENIS_TAHAN_DUAKUBU = [
  'gelembungKecil', 'gelembungKecil', 'gelembungKecil', 'gelembungKecil', 'gelembung', 'soang', 'tampah', 'gerobak', 'komodo', 'kerupuk',
] as const;
export type JenisTahan = (typeof JENIS_TAHAN_DUAKUBU)[number];

export const jenisTahan = (tingkat: unknown): JenisTahan => JENIS_TAHAN_DUAKUBU[jepitTingkat(tingkat) - 1];
export const berupaGelembung = (jenis?: JenisTahan): boolean => jenis === 'gelembung' || jenis === 'gelembungKecil';

// biome-ignore format: a table
export const MASUK_TAHAN_DUAKUBU: Readonly<Record<JenisTahan, number>> = { gelembungKecil: 0.5, gelembung: 0.5, soang: 0.5, tampah: 0.6, gerobak: 0.6, komodo: 0.6, kerupuk: 1.2 };
// biome-ignore format: a table
export const KELUAR_TAHAN_DUAKUBU: Readonly<Record<JenisTahan, number>> = { gelembungKecil: 1, gelembung: 1, soang: 1.4, tampah: 1.1, gerobak: 1.6, komodo: 2.4, kerupuk: 1.6 };

export const TATA_HUD_DUAKUBU_KUALIBELANGA = {
  bilah: { xa: 70, xb: 650, y: 18, h: 26, px: 24, chipH: 42, pxAngka: 18 },
  panelY: 60,
  timX: { maju: 14, mundur: 536 },
  lombaX: 192,
  cara: { y: 152, px: 15 },
  kabarY: 188,
  kabarGeser: 30,
  kartu: { x: { maju: 10, mundur: 464 }, y: 262, jarak: 70, skala: 0.82, maks: 2 },
  splash: {
    maju: { cx: 410, cy: 300, tata: { avatar: [-330, -1, 62], info: -50, lencana: -84 } },
    mundur: { cx: 310, cy: 300, tata: { avatar: [330, -1, 62], info: -50, lencana: -84 } },
  },
  adu: { x: 360, y: 186 },
  siap: { yBanner: 338, yAngka: 306, kata: 'YA!' },
  habis: { y: 290, yPita: 900 },
  sisa: { x: 442, y: 82, w: 160 },
  hitung: { x: 360, y: 300, px: 130 },
  like: { x: 704, y: 1030, jarak: 40, maksW: 150 },
  tunda: { x: 360, y: 970 },
  label: { y: 1246 },
} as const;

export const PUTIH_EMAS = ['#FFFFFF', '#FFE27A'] as const;
