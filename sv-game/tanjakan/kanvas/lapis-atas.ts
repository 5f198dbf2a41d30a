import { buatElemen } from '../../runtime/elemen';
import { RENDER_25 } from './render';
import { siapkanKonteks } from './ukuran';

export interface LapisAtas {
  /** Clears and shows it, and gives its context in drawing units. Null when there can be none: draw on the main one. */
  siapkan(): CanvasRenderingContext2D | null;
  /** Clears and hides it; free of cost while it is empty. */
  kosongkan(): void;
  /** Takes it off the page; the next `siapkan` makes another. */
  lepas(): void;
  readonly kanvas: HTMLCanvasElement | null;
  readonly berisi: boolean;
}

/** A canvas over the page HUD, made when it is first needed. `tingkat` raises it above the others. */
export function buatLapisAtas(kelas = '', tingkat?: number): LapisAtas {
  let ctx: CanvasRenderingContext2D | null = null;
  let berisi = false;

  function buat(induk: HTMLElement) {
    const kanvas = buatElemen('canvas', ['t25-atas', kelas, 'kosong'].filter(Boolean).join(' '));
    kanvas.setAttribute('aria-hidden', 'true');
    if (tingkat !== undefined) kanvas.style.zIndex = String(tingkat);
    const baru = kanvas.getContext('2d');
    if (baru) induk.append(kanvas);
    return baru;
  }

  function hapus(g: CanvasRenderingContext2D) {
    g.setTransform(1, 0, 0, 1, 0, 0);
    g.clearRect(0, 0, g.canvas.width, g.canvas.height);
  }

  return {
    siapkan() {
      const utama = RENDER_25.kanvas;
      if (!utama?.parentElement) return null;
      ctx ??= buat(utama.parentElement);
      if (!ctx) return null;
      const { canvas } = ctx;
      if (canvas.width !== utama.width) canvas.width = utama.width;
      if (canvas.height !== utama.height) canvas.height = utama.height;
      if (berisi) hapus(ctx);
      else canvas.classList.remove('kosong');
      berisi = true;
      siapkanKonteks(ctx);
      return ctx;
    },
    kosongkan() {
      if (!ctx || !berisi) return;
      berisi = false;
      hapus(ctx);
      ctx.canvas.classList.add('kosong');
    },
    lepas() {
      ctx?.canvas.remove();
      ctx = null;
      berisi = false;
    },
    get kanvas() {
      return ctx?.canvas ?? null;
    },
    get berisi() {
      return berisi;
    },
  };
}
