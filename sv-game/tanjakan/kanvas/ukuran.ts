import { kualitasAset } from '../../runtime/kanvas/sprite/kualitas';
import { LEBAR_DASAR_25 } from '../../shared/tanjakan/tabel-25d';
import { skalaLayar, tajamkan } from './aset';
import { lupakanUkuranTeks } from './gambar/teks';
import { ambilKualitas25, RENDER_25 } from './render';

const SELANG_UKUR = 0.25;

/** The view time of the next look at the canvas's size; never while the page reports changes. */
let ukurLagi = 0;

/** Sets the drawing size from the canvas's size on the page: the short side is always the same. */
export function ukurKanvas25(): void {
  const { kanvas } = RENDER_25;
  if (!kanvas) return;
  const lebar = Math.max(1, kanvas.clientWidth || globalThis.innerWidth || 0);
  const tinggi = Math.max(1, kanvas.clientHeight || globalThis.innerHeight || 0);
  const tegak = tinggi >= lebar;
  const skala = skalaLayar();
  RENDER_25.arah = tegak ? 'tegak' : 'datar';
  RENDER_25.W = tegak ? LEBAR_DASAR_25 : Math.round((LEBAR_DASAR_25 * lebar) / tinggi);
  RENDER_25.H = tegak ? Math.round((LEBAR_DASAR_25 * tinggi) / lebar) : LEBAR_DASAR_25;
  RENDER_25.dpr = Math.min(globalThis.devicePixelRatio || 1, ambilKualitas25().dpr);
  RENDER_25.pxs = (lebar * RENDER_25.dpr) / RENDER_25.W;
  const w = Math.round(RENDER_25.W * RENDER_25.pxs);
  const h = Math.round(RENDER_25.H * RENDER_25.pxs);
  // Assigning a size clears the canvas, even the same one.
  if (kanvas.width !== w) kanvas.width = w;
  if (kanvas.height !== h) kanvas.height = h;
  if (skalaLayar() > skala) tajamkan();
}

/** A view takes the render state over, and gets the context to draw on. An unknown quality is "sedang". */
export function pasangKanvas25(kanvas: HTMLCanvasElement, kualitas?: unknown): CanvasRenderingContext2D {
  const g = kanvas.getContext('2d', { alpha: false });
  if (!g) throw new Error('the canvas has no 2D context');
  const kurangGerak = globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches ?? false;
  Object.assign(RENDER_25, { kanvas, g, kualitas: kualitasAset(kualitas), kurangGerak, waktu: 0, frameN: 0 });
  const diamati = typeof ResizeObserver === 'function';
  ukurLagi = diamati ? Number.POSITIVE_INFINITY : SELANG_UKUR;
  // Resized at the next frame's start, so that the cleared canvas is never shown.
  if (diamati) {
    new ResizeObserver(() => {
      ukurLagi = 0;
    }).observe(kanvas);
  }
  // A skin's font comes when it is first drawn with.
  globalThis.document?.fonts?.addEventListener('loadingdone', lupakanUkuranTeks);
  ukurKanvas25();
  return g;
}

/** The first call of a frame: moves the clock on, and sizes the canvas when that is due. */
export function mulaiBingkai25(dt: number): void {
  RENDER_25.waktu += dt;
  RENDER_25.frameN++;
  if (RENDER_25.waktu < ukurLagi) return;
  ukurLagi = typeof ResizeObserver === 'function' ? Number.POSITIVE_INFINITY : RENDER_25.waktu + SELANG_UKUR;
  ukurKanvas25();
}

/** Puts a context into drawing units, with nothing left over from the last frame. */
export function siapkanKonteks(ctx: CanvasRenderingContext2D): void {
  ctx.setTransform(RENDER_25.pxs, 0, 0, RENDER_25.pxs, 0, 0);
  ctx.globalAlpha = 1;
  ctx.globalCompositeOperation = 'source-over';
}

/** All that a frame shows until the art is there. */
export function gambarLatarTunggu(ctx: CanvasRenderingContext2D): void {
  siapkanKonteks(ctx);
  ctx.fillStyle = '#13301f';
  ctx.fillRect(0, 0, RENDER_25.W, RENDER_25.H);
}
