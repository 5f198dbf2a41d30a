// The camera, and the scroll that the scenery layers share.
import { jepit } from '../../../shared/bersih/saring';
import { PX_PER_METER_2D } from '../kuas';

export interface Kamera2d {
  /** The focus and the road's height there, m. */
  x: number;
  y: number;
  /** The zoom, its target and its speed. */
  zoom: number;
  zT: number;
  zv: number;
  vx: number;
}

export interface GeserLapis {
  /** How far the road has moved on screen, px. */
  cam: number;
  camX: number;
  jauh: number;
  awal: boolean;
}

/** The fields of a quality preset that the scenery reads. */
export interface KualitasDunia {
  awan: number;
  tepi: number;
  rinci: boolean;
}

/** A layer's speed as a share of the road's. */
export const LAJU_LAPIS = {
  langit: 0.05,
  jauh: 0.2,
  tengah: 0.55,
  baris1: 0.75,
  baris2: 0.9,
  depan: 1,
  rumput: 1.5,
} as const;
type GeserTiapLapis = Record<keyof typeof LAJU_LAPIS, number>;

const LAJU_PEGAS = 4.2;
const LAJU_ZOOM_MAKS = 0.55;
const LOMPATAN_M = 50;
/** What must stay in view fits, with this much road beyond it, into this share of the width. */
const TEPI_PANDANG = 3.2;
const BAGIAN_PANDANG = 0.46;

/** The `rentang` with which `ikutiKamera2d` shows a stretch of road. */
export const rentangUntuk = (panjang: number): number => BAGIAN_PANDANG * panjang - TEPI_PANDANG;

export const buatKamera2d = (): Kamera2d => ({ x: 3.4, y: 0, zoom: 1, zT: 1, zv: 0, vx: 0 });

/** `rentang` is the distance from the focus that must stay in view, `lebarPandang` the canvas width at zoom 1; both in m. */
export function ikutiKamera2d(
  kam: Kamera2d,
  x: number,
  h: (x: number) => number,
  vx: number,
  dt: number,
  rentang: number,
  lebarPandang: number,
  yPaksa?: number,
  diam = 0,
): void {
  kam.x = x;
  kam.y = yPaksa ?? h(x);
  kam.vx = vx;
  const perlu = (rentang + TEPI_PANDANG) / (BAGIAN_PANDANG * lebarPandang);
  kam.zT = jepit(1 / Math.max(1, perlu), 0.5, 1) * (1 - 0.1 * diam);
  const langkah = Math.min(dt, 0.05);
  const tarikan = LAJU_PEGAS * (LAJU_PEGAS * (kam.zT - kam.zoom) - 2 * kam.zv);
  kam.zv = jepit(kam.zv + tarikan * langkah, -LAJU_ZOOM_MAKS, LAJU_ZOOM_MAKS);
  kam.zoom = jepit(kam.zoom + kam.zv * langkah, 0.45, 1);
}

export const buatGeserLapis = (): GeserLapis => ({ cam: 0, camX: 0, jauh: 0, awal: false });

/** The scroll is summed, not taken from the position, so that a change of zoom moves no layer. */
export function perbaruiGeserLapis(st: GeserLapis, camX: number, zoom: number): void {
  const px = PX_PER_METER_2D * zoom;
  const maju = camX - st.camX;
  st.cam = st.awal && Math.abs(maju) <= LOMPATAN_M ? st.cam + maju * px : camX * px;
  st.awal = true;
  st.camX = camX;
  st.jauh = st.cam * LAJU_LAPIS.jauh;
}

const tiapLapis = (px: number) =>
  Object.fromEntries(Object.entries(LAJU_LAPIS).map(([lapis, laju]) => [lapis, px * laju])) as GeserTiapLapis;

export const ambilGeserLapis = (st: GeserLapis): GeserTiapLapis => tiapLapis(st.cam);
export const hitungGeserLapis = (meter: number, zoom = 1): GeserTiapLapis => tiapLapis(meter * PX_PER_METER_2D * zoom);
