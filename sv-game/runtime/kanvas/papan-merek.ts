/*
 * Draws a signboard on two posts, with the web address as its text. The board is painted once for
 * each style into a canvas kept in a module-wide map, while posts, tilt and scale are applied anew
 * at each call. A board painted before its font was ready remembers that font and is painted again
 * on the first request after the font has arrived.
 */
import { ALAMAT_WEB } from '../../shared/alamat-web';
import { buatKanvas } from './lukis-spanduk';

export interface GayaPapan {
  /** Font size. */
  px?: number;
  font?: string;
  berat?: number | string;
  papan?: string;
  teks?: string;
  garis?: string;
  tebal?: number;
  /** Space left and right of the text. */
  pad?: number;
  serat?: boolean;
  /** Corner radius. */
  sudut?: number;
  skala?: number;
  /** Height of the posts. */
  tinggi?: number;
  /** Tilt in radians. */
  miring?: number;
  tiang?: string;
}

/**
 * `lebar` and `tinggi` are in drawing units; the canvas has twice as many pixels each way.
 */
interface Papan {
  /** The font it was painted in, while that is still on its way. */
  menunggu: string;
  gambar: HTMLCanvasElement;
  lebar: number;
  tinggi: number;
}

const HURUF = '"Plus Jakarta Sans", "Segoe UI", system-ui, sans-serif';
/** The pictures are drawn at twice their size, so that a scaled sign stays sharp. */
const RAPAT = 2;
const papanJadi = new Map<string, Papan>();

function lukisPapan(gaya: GayaPapan): Papan {
  const { px = 12, font = HURUF, berat = 800, tebal = 2.5, pad = 0.7 * px, serat = true } = gaya;
  const huruf = `${berat} ${px}px ${font}`;
  const ukur = buatKanvas(1, 1);
  ukur.font = huruf;
  // The size covers the text, its padding and the border on both sides. With the defaults the
  // height is 1.75 * 12 + 2 * 2.5 = 26 units, so 52 pixels.
  const lebar = Math.ceil(ukur.measureText(ALAMAT_WEB).width + 2 * pad + 2 * tebal);
  const tinggi = Math.ceil(1.75 * px + 2 * tebal);
  const ctx = buatKanvas(lebar * RAPAT, tinggi * RAPAT);
  ctx.scale(RAPAT, RAPAT);

  const bentuk = new Path2D();
  // Inset by half the border's width, so that the stroke centred on this edge stays inside the
  // picture.
  bentuk.roundRect(tebal / 2, tebal / 2, lebar - tebal, tinggi - tebal, gaya.sudut ?? Math.min(6, 0.3 * tinggi));
  ctx.fillStyle = gaya.papan ?? '#F3DDB0';
  ctx.fill(bentuk);
  if (serat) {
    ctx.save();
    // Keeps grain and sheen inside the rounded corners. The restore below lifts the clip before
    // the border is stroked, or its outer half would be cut away.
    ctx.clip(bentuk);
    ctx.strokeStyle = 'rgba(122,72,30,.18)';
    ctx.lineWidth = 1;
    for (const [y, naik] of [
      [tinggi / 3, -1],
      [(2 * tinggi) / 3, 1],
    ]) {
      ctx.beginPath();
      ctx.moveTo(0, y + naik);
      ctx.bezierCurveTo(0.3 * lebar, y - 2 * naik, 0.6 * lebar, y + 2 * naik, lebar, y);
      ctx.stroke();
    }
    ctx.fillStyle = 'rgba(255,255,255,.18)';
    ctx.fillRect(0, tebal, lebar, 0.28 * tinggi);
    ctx.restore();
  }
  ctx.strokeStyle = gaya.garis ?? '#42170E';
  ctx.lineWidth = tebal;
  ctx.stroke(bentuk);
  ctx.font = huruf;
  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
  ctx.fillStyle = gaya.teks ?? '#5A2A14';
  ctx.fillText(ALAMAT_WEB, lebar / 2, tinggi / 2 + 0.05 * px);
  return { gambar: ctx.canvas, lebar, tinggi, menunggu: document.fonts.check(huruf) ? '' : huruf };
}

function ambilPapan(gaya: GayaPapan): Papan {
  // The key must name every field that `lukisPapan` reads, or two styles would share one picture.
  // `skala`, `tinggi`, `miring` and `tiang` are left out because they only matter while drawing.
  const { px, font, berat, papan, teks, garis, tebal, pad, serat, sudut } = gaya;
  const kunci = `${px}|${font}|${berat}|${papan}|${teks}|${garis}|${tebal}|${pad}|${serat}|${sudut}`;
  const ada = papanJadi.get(kunci);
  if (ada && !(ada.menunggu && document.fonts.check(ada.menunggu))) return ada;
  const baru = lukisPapan(gaya);
  papanJadi.set(kunci, baru);
  return baru;
}

/** Draws a wooden sign with the web address, whose two posts stand on (x, y). */
export function gambarPapanMerek(ctx: CanvasRenderingContext2D, x: number, y: number, gaya: GayaPapan = {}): void {
  const { gambar, lebar, tinggi } = ambilPapan(gaya);
  const { skala = 1, miring, garis = '#42170E', tiang = '#8A5A2B' } = gaya;
  const tinggiTiang = gaya.tinggi ?? 1.6 * tinggi;
  ctx.save();
  // Moving to the foot first makes the sign tilt and scale about the ground point (x, y), so the
  // posts stay planted there.
  ctx.translate(x, y);
  if (miring) ctx.rotate(miring);
  ctx.scale(skala, skala);
  ctx.fillStyle = tiang;
  ctx.strokeStyle = garis;
  ctx.lineWidth = 1.6;
  ctx.beginPath();
  for (const sisi of [-0.32, 0.32]) ctx.roundRect(sisi * lebar - 2.5, -tinggiTiang, 5, tinggiTiang, 2);
  ctx.fill();
  ctx.stroke();
  // Drawn after the posts to cover their tops. For a board 26 high the posts default to 41.6, and
  // the board spans from 50.7 to 24.7 above the ground.
  ctx.drawImage(gambar, -lebar / 2, -tinggiTiang - 0.35 * tinggi, lebar, tinggi);
  ctx.restore();
}
