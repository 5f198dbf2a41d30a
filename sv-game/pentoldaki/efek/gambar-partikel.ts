/*
 * Paints the living particles of a pool in two passes. `gambarPartikelDunia` takes all but the
 * confetti, turns metres into pixels through the camera and leaves out what is not in view;
 * `gambarKonfeti` takes the confetti, whose places are pixels already. Both go through one
 * painter, which derives opacity, growth and turn from the share of life left. Both set the
 * context's opacity back to 1 when they are done, as the painter leaves it changed.
 */
import { type Ctx, jalurHati, jalurLingkaran } from '../../runtime/kanvas/jalur';
import type { KameraPentoldaki } from '../kamera';
import { ambilSpritePentoldaki, gambarBagianPentoldaki } from '../seni';
import type { PartikelPentoldaki } from './partikel';

/** How steeply each shape fades: its opacity is this many times the share of life that is left. */
const PUDAR = { kepulan: 0.8, kilau: 2, hati: 2, bulat: 2, sprite: 2.5, konfeti: 3 };

function jalurKilau(ctx: Ctx, x: number, y: number, uk: number) {
  ctx.beginPath();
  ctx.moveTo(x, y - 1.6 * uk);
  ctx.lineTo(x + 0.45 * uk, y);
  ctx.lineTo(x, y + 1.6 * uk);
  ctx.lineTo(x - 0.45 * uk, y);
}

/**
 * (dx, dy) is half the long side; the same vector turned by a right angle and cut to 0.45 is half
 * the short side.
 */
function jalurKertas(ctx: Ctx, x: number, y: number, uk: number, sudut: number) {
  const dx = uk * Math.cos(sudut);
  const dy = uk * Math.sin(sudut);
  ctx.beginPath();
  ctx.moveTo(x + dx - 0.45 * dy, y + dy + 0.45 * dx);
  ctx.lineTo(x + dx + 0.45 * dy, y + dy - 0.45 * dx);
  ctx.lineTo(x - dx + 0.45 * dy, y - dy - 0.45 * dx);
  ctx.lineTo(x - dx - 0.45 * dy, y - dy + 0.45 * dx);
}

/** Place and size are pixels; `nomor`, its slot, turns each one differently. */
function gambarPartikelPentoldaki(
  ctx: Ctx,
  butir: PartikelPentoldaki,
  nomor: number,
  x: number,
  y: number,
  uk: number,
) {
  const sisa = 1 - butir.t / butir.umur;
  // With a factor of 2 a sparkle stays opaque until half its life is gone; at a quarter left it is
  // at 0.5. A puff starts at 0.8.
  ctx.globalAlpha = Math.min(1, PUDAR[butir.jenis] * sisa);
  if (butir.jenis === 'sprite') {
    const sprite = ambilSpritePentoldaki(butir.warna);
    if (sprite) gambarBagianPentoldaki(ctx, sprite, x, y, (1.6 * uk) / sprite.w, nomor + 6 * sisa);
    return;
  }
  // `sisa` falls from 1 to 0, so a puff swells from 0.8 to 1.6 times `uk`.
  if (butir.jenis === 'kepulan') jalurLingkaran(ctx, x, y, uk * (1.6 - 0.8 * sisa));
  else if (butir.jenis === 'kilau') jalurKilau(ctx, x, y, uk);
  else if (butir.jenis === 'hati') jalurHati(ctx, x, y, uk);
  else if (butir.jenis === 'konfeti') jalurKertas(ctx, x, y, uk, nomor + 9 * sisa);
  else jalurLingkaran(ctx, x, y, uk);
  ctx.fillStyle = butir.warna;
  ctx.fill();
}

export function gambarPartikelDunia(ctx: Ctx, kam: KameraPentoldaki, isi: readonly PartikelPentoldaki[]) {
  for (let i = 0; i < isi.length; i++) {
    const butir = isi[i];
    if (!butir.hidup || butir.jenis === 'konfeti') continue;
    const x = kam.keX(butir.x);
    const uk = butir.u0 * kam.skala();
    if (kam.tampak(x, 2 * uk)) gambarPartikelPentoldaki(ctx, butir, i, x, kam.keY(butir.y), uk);
  }
  ctx.globalAlpha = 1;
}

export function gambarKonfeti(ctx: Ctx, isi: readonly PartikelPentoldaki[]) {
  for (let i = 0; i < isi.length; i++) {
    const butir = isi[i];
    if (butir.hidup && butir.jenis === 'konfeti') gambarPartikelPentoldaki(ctx, butir, i, butir.x, butir.y, butir.u0);
  }
  ctx.globalAlpha = 1;
}
