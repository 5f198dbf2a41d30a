import { jepitSatu } from '../easing';
import { type Isi, isiGaris } from '../isi-garis';
import type { Ctx, WarnaTeks } from './tipe';

export const EMAS = '#FFC93C';
export const EMAS_TERANG = '#FFE27A';
export const JINGGA = '#FF9F1C';
export const KREM = '#FFF4DC';
export const PANEL_GELAP = 'rgba(26,14,10,.86)';
export const GARIS_BILAH = '#1A0E0A';
export const GRADASI_EMAS: WarnaTeks = [EMAS_TERANG, JINGGA];
/** Rings of the first three places. */
export const MEDALI = [EMAS, '#E3E8EE', '#E0A36A'];
/** Where nobody won. */
export const NETRAL = { a: '#5B4A6E', b: '#9C8BB5' };

/** Middle of the 720 × 1280 canvas that the pieces are designed for. */
export const TENGAH = 360;

/** Opacity of a piece that appears for `masuk` seconds and leaves in the last 0.4 s of its life. */
export const alfaUmur = (umur: number, dur: number, masuk: number) =>
  (masuk > 0 ? Math.min(1, umur / masuk) : 1) * jepitSatu((dur - umur) / 0.4);

/** A rounded box: filled, then outlined. */
export function kotak(
  ctx: Ctx,
  x: number,
  y: number,
  w: number,
  h: number,
  r: number,
  isi: Isi | null,
  tebal = 0,
  garis: Isi = '#fff',
) {
  ctx.beginPath();
  ctx.roundRect(x, y, w, h, r);
  isiGaris(ctx, isi, tebal, garis);
}

export function gradasi(ctx: Ctx, x0: number, y0: number, x1: number, y1: number, dari: string, ke: string) {
  const hasil = ctx.createLinearGradient(x0, y0, x1, y1);
  hasil.addColorStop(0, dari);
  hasil.addColorStop(1, ke);
  return hasil;
}

export const gradasiTegak = (ctx: Ctx, y0: number, y1: number, atas: string, bawah: string) =>
  gradasi(ctx, 0, y0, 0, y1, atas, bawah);

export const panelGelap = (ctx: Ctx, x: number, y: number, w: number, h: number) =>
  kotak(ctx, x, y, w, h, 16, PANEL_GELAP, 3, 'rgba(255,236,200,.22)');

/** Paints the whole canvas, whatever the transform. */
export function layarPenuh(ctx: Ctx, isi: Isi) {
  ctx.save();
  ctx.setTransform(1, 0, 0, 1, 0, 0);
  ctx.fillStyle = isi;
  ctx.fillRect(0, 0, ctx.canvas?.width || 720, ctx.canvas?.height || 1280);
  ctx.restore();
}
