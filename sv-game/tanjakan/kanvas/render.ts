import { ADEGAN_25 } from '../../shared/tanjakan/kanvas-25d';
import { KUALITAS_25, type Kualitas25 } from '../../shared/tanjakan/tabel-25d';
import type { ArahLayar } from '../tipe';
import { buatProyeksi, type Proyeksi } from './proyeksi';

/** What the view's canvas is, and how it is scaled in this frame. It is written in place, never replaced. */
export interface Render25 {
  kanvas: HTMLCanvasElement | null;
  g: CanvasRenderingContext2D | null;
  /** Size in drawing units. */
  W: number;
  H: number;
  arah: ArahLayar;
  /** Backing pixels a CSS pixel, and a drawing unit. */
  dpr: number;
  pxs: number;
  kualitas: Kualitas25['aset'];
  /** The sum of the frame times, s. */
  waktu: number;
  frameN: number;
  readonly proj: Proyeksi;
  /** The user prefers reduced motion. */
  kurangGerak: boolean;
}

export const RENDER_25: Render25 = {
  kanvas: null,
  g: null,
  W: 720,
  H: 1280,
  arah: 'tegak',
  dpr: 1,
  pxs: 1,
  kualitas: 'sedang',
  waktu: 0,
  frameN: 0,
  proj: buatProyeksi(),
  kurangGerak: false,
};

export const ambilKualitas25 = (): Readonly<Kualitas25> => KUALITAS_25[RENDER_25.kualitas] ?? KUALITAS_25.sedang;

export function guncangKamera(kuat: number): void {
  const { kamera } = ADEGAN_25;
  kamera.getar = Math.max(kamera.getar, RENDER_25.kurangGerak ? 0.4 * kuat : kuat);
}

/** Of two flashes in one frame the stronger strength and the later colour stay. */
export function kilatLayar(kuat: number, warna = '#FFFFFF'): void {
  ADEGAN_25.kilat = Math.max(ADEGAN_25.kilat, RENDER_25.kurangGerak ? Math.min(0.15, 0.3 * kuat) : kuat);
  ADEGAN_25.kilatWarna = warna;
}

/** The screen flash: the last layer of a frame. */
export function gambarKilatLayar(ctx: CanvasRenderingContext2D): void {
  if (ADEGAN_25.kilat <= 0.01) return;
  ctx.save();
  ctx.globalAlpha = Math.min(0.8, ADEGAN_25.kilat);
  ctx.fillStyle = ADEGAN_25.kilatWarna;
  ctx.fillRect(0, 0, RENDER_25.W, RENDER_25.H);
  ctx.restore();
}
