import { saringInt } from '../bersih/saring';
import type { OverlayTanjakan } from './setelan-overlay';
import type { Kotak } from './zona';

export interface ElemenKanvas {
  id: string;
  label: string;
  /** Help text of the layout editor. */
  ket: string;
  /** Default box in fractions of the canvas. */
  kotak: Readonly<Kotak>;
  /** Whether the streamer may move and scale it. */
  atur: boolean;
  /** Axes along which it can be resized: "w", "h", both or none. */
  sumbu: '' | 'w' | 'h' | 'wh';
}

const elemen = /* @__NO_SIDE_EFFECTS__ */ <const I extends string>(
  id: I,
  label: string,
  ket: string,
  [x, y, w, h]: readonly [number, number, number, number],
  sumbu: ElemenKanvas['sumbu'] = '',
  atur = true,
) => Object.freeze({ id, label, ket, kotak: Object.freeze({ x, y, w, h }), atur, sumbu });

/** What the 2.5D and 2D views draw of the HUD on their canvas. */
export const ELEMEN_BARU = Object.freeze([
  elemen(
    'pita',
    'Pita aksi pengirim',
    'Pita miring + kendaraan besar, foto & nama pengirim tiap gift',
    [0.03, 0.2, 0.94, 0.17],
    'h',
  ),
  elemen(
    'besar',
    'Aksi besar (gift besar)',
    'Kendaraan raksasa 99+ yang melintas & menabrak mobil host, lengkap dengan WAR!, meter & pengirim. Arah selalu dari sisi timnya; atur garis lintas, titik benturan & ukuran',
    [0.06, 0.2, 0.88, 0.56],
  ),
  elemen(
    'tengah',
    'Tulisan GAS! / WAR!',
    'Tulisan besar di tengah saat gift tingkat atas masuk',
    [0.22, 0.35, 0.56, 0.1],
  ),
  elemen(
    'timer',
    'Hitung mundur (start & finis)',
    'SATU angka besar di tengah layar untuk start dan finis, berdenyut & berdetak',
    [0.3, 0.32, 0.4, 0.22],
  ),
  elemen('tembok', 'HP tembok finis', 'Bilah HP tembok finis (cara menang Tembok)', [0.2, 0.17, 0.6, 0.06], 'w'),
  elemen('go', 'Papan tantangan GO', 'Hitungan mundur komentar GO, target & pemenang', [0.1, 0.23, 0.8, 0.08], 'w'),
  elemen(
    'sisa',
    'Sisa dorongan',
    'Lencana kecil di dekat kendaraan pendorong: foto & nama pengirim (maks 3) + sisa meter yang menghitung turun',
    [0.2, 0.4, 0.3, 0.12],
    'wh',
  ),
  elemen(
    'war',
    'Bar WAR (Maju vs Mundur)',
    'Bar kecil saat kedua kubu mendorong bersamaan: sisa meter Maju vs Mundur dan siapa yang unggul',
    [0.2, 0.365, 0.6, 0.055],
    'wh',
  ),
  elemen(
    'vs',
    'Panel VS (mode lurus)',
    'Panel di bawah kendaraan saat mode lurus / WAR besar: total meter Tim Maju vs Tim Mundur + bar tarik-menarik',
    [0.19, 0.625, 0.62, 0.08],
    'wh',
  ),
  elemen('top3', 'TOP 3 pendukung', 'Tiga pengirim koin terbanyak ronde ini, di sisi kanan', [0.76, 0.5, 0.23, 0.14]),
  elemen('podium', 'Podium 3 besar', 'Podium akhir ronde: juara tiap tim dengan foto', [0.1, 0.3, 0.8, 0.4]),
  elemen(
    'penonton',
    'Penonton di pinggir jalan',
    'Foto & nama pendukung yang berdiri menonton (hanya nyala / mati)',
    [0.02, 0.6, 0.7, 0.14],
    '',
    false,
  ),
  elemen(
    'hasil',
    'Layar hasil MENANG / KALAH',
    'Layar akhir ronde: tulisan MENANG / KALAH, rekap & podium kecil. Atur letak & ukurannya',
    [0.06, 0.14, 0.88, 0.66],
  ),
  elemen(
    'kartu',
    'Kartu pengirim (splash besar)',
    'Kartu besar gift tingkat atas: foto & nama pengirim, nama aksi, angka meter',
    [0.05, 0.43, 0.9, 0.3],
  ),
  elemen(
    'pesawat',
    'Pesawat merek',
    'Pesawat dengan spanduk yang melintas di atas arena sesuai jadwal. Atur tinggi jalur terbang & ukuran',
    [0, 0.24, 1, 0.12],
  ),
]);
export type IdElemen = (typeof ELEMEN_BARU)[number]['id'];

export interface AturanElemen {
  on: boolean;
  /** Scale, and shift from the default box in fractions of the canvas. */
  uk: number;
  x: number;
  y: number;
  lw: number;
  lh: number;
  /** The streamer placed it by hand: the view's own offset no longer applies. */
  atur: boolean;
  /** `top3` only: whether the 2D view shows it. */
  on2d?: boolean;
}

export const ELEMEN_BAWAAN: Readonly<AturanElemen> = Object.freeze({
  on: true,
  uk: 1,
  x: 0,
  y: 0,
  lw: 1,
  lh: 1,
  atur: false,
});

type Geser = readonly [x: number, y: number];
/** How far each view moves an element that the streamer has not placed: 2.5D, then 2D. */
const GESER_BAWAAN: Partial<Record<IdElemen, readonly [Geser, Geser]>> = {
  pita: [
    [0, 0.395],
    [0, 0.46],
  ],
  war: [
    [-0.185, -0.1],
    [0, -0.09],
  ],
  tembok: [
    [-0.185, 0.158],
    [0, 0.168],
  ],
  top3: [
    [0, -0.28],
    [0, 0.335],
  ],
  go: [
    [0, 0.18],
    [0, 0.18],
  ],
  kartu: [
    [0, 0.03],
    [0, 0.18],
  ],
};

export function geserElemenBawaan(id: IdElemen, tampilan = '2.5d'): { x: number; y: number } {
  const [x, y] = GESER_BAWAAN[id]?.[tampilan === '2d' ? 1 : 0] ?? [0, 0];
  return { x, y };
}

type OverlayElemen = Partial<Pick<OverlayTanjakan, 'baru'>> | null | undefined;

/** An element's settings as the streamer left them. */
export function ambilElemenBaruMentah(overlay: OverlayElemen, id: IdElemen, tampilan?: string): AturanElemen {
  const hasil = { ...ELEMEN_BAWAAN, ...overlay?.baru?.[id] };
  if (id === 'top3' && tampilan === '2d') hasil.on = hasil.on2d ?? false;
  return hasil;
}

/** An element's settings as a view draws it. */
export function ambilElemenBaru(overlay: OverlayElemen, id: IdElemen, tampilan = '2.5d'): AturanElemen {
  const hasil = ambilElemenBaruMentah(overlay, id, tampilan);
  if (hasil.atur) return hasil;
  const { x, y } = geserElemenBawaan(id, tampilan);
  hasil.x += x;
  hasil.y += y;
  return hasil;
}

type OverlayRuang = Partial<Pick<OverlayTanjakan, 'ruangAtas' | 'ruangSisi'>> | null | undefined;
const bagianRuang = (overlay: OverlayRuang) => saringInt(overlay?.ruangAtas, 0, 40, 0) / 100;

/** The default layouts leave this share of the height free at the top. */
const BEBAS_ATAS = 0.095;
const BATAS_GESER = 0.55;

/** How far an item at height y moves down, out of the space kept free for the live app. */
export function geserRuangAtas(overlay: OverlayRuang, y = 0): number {
  if (overlay?.ruangSisi === 'kiri' || overlay?.ruangSisi === 'kanan' || y >= BATAS_GESER) return 0;
  return Math.max(0, bagianRuang(overlay) - BEBAS_ATAS);
}

/** How far an item of width w at x moves sideways, out of a side kept free but never past the other edge. */
export function geserRuangSisi(overlay: OverlayRuang, x = 0, w = 0): number {
  const r = bagianRuang(overlay);
  if (r === 0) return 0;
  if (overlay?.ruangSisi === 'kiri') return x < r ? Math.max(0, Math.min(r - x, 1 - w - x)) : 0;
  if (overlay?.ruangSisi === 'kanan') return x + w > 1 - r ? Math.min(0, Math.max(1 - r - (x + w), -x)) : 0;
  return 0;
}
