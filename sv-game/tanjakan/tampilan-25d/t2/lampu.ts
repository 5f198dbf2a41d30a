/*
 * Collects light spots during a frame and paints them together as additive glows. Callers empty
 * the list, note spots while drawing, then call gambar; its strength follows the theme's malam
 * value. One small gradient canvas, made on first use, is stretched for every glow.
 */
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { buatPermukaan } from '../../../runtime/kanvas/permukaan';
import { ADEGAN_25, ambilKualitas25, RENDER_25 } from '../../kanvas';

const LAMPU_MAKS = 60;
const LAMPU_MAKS_RENDAH = 16;

export type Lampu = ReturnType<typeof buatLampu>;

function lukisSinar() {
  const ctx: Ctx | null = buatPermukaan(64, 64);
  if (!ctx) return null;
  const gradien = ctx.createRadialGradient(32, 32, 0, 32, 32, 32);
  gradien.addColorStop(0, 'rgba(255,200,110,0.42)');
  gradien.addColorStop(1, 'rgba(255,200,110,0)');
  ctx.fillStyle = gradien;
  ctx.fillRect(0, 0, 64, 64);
  return ctx.canvas;
}

/** The glows of the night. They are noted while the scene is drawn, and added after its tint has darkened it. */
export function buatLampu() {
  /** x, y and radius of each. */
  const daftar = new Float32Array(3 * LAMPU_MAKS);
  let n = 0;
  // Undefined means not tried yet; null means no canvas was to be had, and it isn't tried again.
  let sinar: HTMLCanvasElement | null | undefined;

  const malam = () => ADEGAN_25.tema?.malam ?? 0;

  function pancar(ctx: Ctx, x: number, y: number, r: number) {
    if (sinar === undefined) sinar = lukisSinar();
    if (sinar) ctx.drawImage(sinar, x - r, y - r, 2 * r, 2 * r);
  }

  return {
    pancar,
    kosongkan() {
      n = 0;
    },
    tambah(x: number, y: number, r: number) {
      // Spots beyond the limit are dropped, so those noted first win. A malam of 0.3 or less notes
      // nothing.
      if (malam() <= 0.3 || n >= (ambilKualitas25().kabut ? LAMPU_MAKS : LAMPU_MAKS_RENDAH)) return;
      daftar[3 * n] = x;
      daftar[3 * n + 1] = y;
      daftar[3 * n + 2] = r;
      n++;
    },
    gambar(ctx: Ctx) {
      if (!n) return;
      ctx.save();
      ctx.globalCompositeOperation = 'lighter';
      ctx.globalAlpha = Math.min(1, malam());
      // The radius was noted unzoomed and is scaled here; x and y are used as noted.
      for (let i = 0; i < 3 * n; i += 3) pancar(ctx, daftar[i], daftar[i + 1], daftar[i + 2] * RENDER_25.proj.zoom);
      ctx.restore();
    },
  };
}
