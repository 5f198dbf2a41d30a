import { jepitSatu } from '../../runtime/kanvas/easing';
import { hafalkan } from '../../runtime/kanvas/hafalan';
import { buatPermukaan } from '../../runtime/kanvas/permukaan';
import { warnaAlfa } from '../../shared/warna';
import { type Ctx, isiJalur, jalurBintang, jalurHati, SEPUTARAN } from './kanvas';

// Small shapes that are painted once and stamped by the hundred.

const CAP_MAKS = 400;
/** The size at which stars and hearts are painted. */
const JARI_CAP = 20;
/** A star repeats after a fifth of a turn, which is cut into so many pictures. */
const PUTARAN_BINTANG = 8;
const LANGKAH_PUTAR = SEPUTARAN / 5 / PUTARAN_BINTANG;

const capBintang = hafalkan((warna: string, putaran: number, garis: number) => {
  const tebal = (garis * JARI_CAP) / 9;
  const sisi = Math.ceil((JARI_CAP + tebal) * 2 + 4);
  const ctx = buatPermukaan(sisi, sisi);
  jalurBintang(ctx, sisi / 2, sisi / 2, JARI_CAP, putaran * LANGKAH_PUTAR);
  isiJalur(ctx, warna, tebal);
  return ctx.canvas;
}, CAP_MAKS);

const capHati = hafalkan((warna: string, garis: number) => {
  const sisi = Math.ceil(64 + 2 * garis);
  const ctx = buatPermukaan(sisi, sisi);
  jalurHati(ctx, sisi / 2, sisi / 2, JARI_CAP);
  isiJalur(ctx, warna, 2 * garis);
  return ctx.canvas;
}, CAP_MAKS);

/** Draws a canvas with its middle on (x, y). */
export function gambarDiTengah(ctx: Ctx, gambar: HTMLCanvasElement, x: number, y: number, skala = 1) {
  const lebar = gambar.width * skala;
  const tinggi = gambar.height * skala;
  ctx.drawImage(gambar, x - lebar / 2, y - tinggi / 2, lebar, tinggi);
}

export function gambarBintang(ctx: Ctx, x: number, y: number, r: number, sudut: number, warna: string, garis = 2.5) {
  const putaran = Math.round(sudut / LANGKAH_PUTAR) & (PUTARAN_BINTANG - 1);
  gambarDiTengah(ctx, capBintang(warna, putaran, garis), x, y, r / JARI_CAP);
}

export function gambarHati(ctx: Ctx, x: number, y: number, r: number, warna: string, garis = 2.5) {
  gambarDiTengah(ctx, capHati(warna, garis), x, y, r / JARI_CAP);
}

function lukisCakram(sisi: number, henti: readonly (readonly [letak: number, warna: string])[]) {
  const ctx = buatPermukaan(sisi, sisi);
  const gradien = ctx.createRadialGradient(sisi / 2, sisi / 2, 0, sisi / 2, sisi / 2, sisi / 2);
  for (const [letak, warna] of henti) gradien.addColorStop(letak, warna);
  ctx.fillStyle = gradien;
  ctx.fillRect(0, 0, sisi, sisi);
  return ctx.canvas;
}

// biome-ignore format: the stops on one line
const cakramPijar = hafalkan((warna: string) => lukisCakram(64, [[0, warna], [1, warnaAlfa(warna, 0)]]), CAP_MAKS);

/** The soft disc of a shadow on the ground. */
// biome-ignore format: the stops on one line
export const bayanganBulat = hafalkan(() =>
  lukisCakram(128, [[0, 'rgba(25,8,30,.6)'], [0.55, 'rgba(25,8,30,.28)'], [1, 'rgba(25,8,30,0)']]));

/** Adds light around (x, y). Vary `kuat`, not the colour: each colour is a picture of its own. */
export function pijar(ctx: Ctx, x: number, y: number, r: number, warna: string, kuat: number) {
  if (kuat <= 0.01) return;
  const { globalAlpha, globalCompositeOperation } = ctx;
  ctx.globalCompositeOperation = 'lighter';
  ctx.globalAlpha = jepitSatu(globalAlpha * kuat);
  ctx.drawImage(cakramPijar(warna), x - r, y - r, 2 * r, 2 * r);
  ctx.globalCompositeOperation = globalCompositeOperation;
  ctx.globalAlpha = globalAlpha;
}

export function gambarBayanganBulat(ctx: Ctx, x: number, y: number, r: number, alpha: number) {
  const { globalAlpha } = ctx;
  ctx.globalAlpha = jepitSatu(globalAlpha * alpha);
  ctx.drawImage(bayanganBulat(), x - r, y - 0.34 * r, 2 * r, 0.68 * r);
  ctx.globalAlpha = globalAlpha;
}
