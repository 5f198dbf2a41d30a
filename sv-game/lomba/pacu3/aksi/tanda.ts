import { keLayarLomba, teksMelayangLomba } from '../../mesin/efek';
import { selebar, teksKali } from '../../mesin/hud/teks';
import {
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  isiGarisLomba,
  jalurElipsLomba,
  tulisTeksLomba,
} from '../../mesin/kanvas';
import type { AksiTempel } from '../keadaan';
import { PALET_PACU3, WARNA_TIM_PACU3 } from '../palet';
import type { PentasPacu3 } from '../pentas';
import { Y_AIR_PACU3 } from '../tetapan';
import { halangiAngkaPacu3 } from './angka';
import { jumlahArusAksiPacu3 } from './konteks';
import type { KonteksAksi, KonteksJalur } from './tipe';

// Marks that the scenes share: the count, shouts, and where figures meet the water.

export const Y_AIR = Y_AIR_PACU3.maju;

/** Says how many gifts a scene stands for, from two on. It fades with the exit. */
export function gambarLencanaKaliPacu3(rec: AksiTempel, k: KonteksAksi, x: number, y: number) {
  const jumlah = jumlahArusAksiPacu3(rec, k);
  if (jumlah < 2) return;
  const { gelap, terang } = WARNA_TIM_PACU3[rec.sisi];
  const teks = teksKali(jumlah);
  const lebar = 22 + 11 * teks.length;
  k.ctx.globalAlpha = 1 - k.keluar;
  gambarPelatLomba(k.ctx, x - lebar / 2, y - 14, lebar, 28, 12, gelap, 3);
  tulisTeksLomba(k.ctx, teks, x, y, 20, terang, selebar(lebar - 6));
}

/** A shout at a point of the screen, which floating numbers make room for. */
export function teriakDiLayarPacu3(pentas: PentasPacu3, x: number, y: number, teks: string, warna: string, px: number) {
  teksMelayangLomba(pentas, x, y, teks, warna, px);
  halangiAngkaPacu3(pentas, x, y - 25, Math.min(320, teks.length * px * 0.62), px + 50);
}

/** A shout at a point of the world. */
export function teriakAksiPacu3(
  { pentas }: KonteksJalur,
  x: number,
  y: number,
  teks: string,
  warna: string,
  px: number,
) {
  const layar = keLayarLomba(pentas, x, y);
  teriakDiLayarPacu3(pentas, layar.x, layar.y, teks, warna, px);
}

/** From here on nothing is drawn below `y`: it is under water. */
export function potongDiAir(ctx: Ctx, y: number) {
  ctx.beginPath();
  ctx.rect(-400, y - 800, 1520, 800);
  ctx.clip();
}

/** Foam from x0 to x1, over the edge at which `potongDiAir` has cut a figure. */
export function gambarBuihPotong({ ctx, t }: KonteksJalur, x0: number, x1: number, y: number) {
  for (let i = 0, x = x0; x < x1; i++, x += 15) {
    gambarElipsLomba(ctx, x, y, 12, 4.5 + 2 * Math.sin(6 * t + 2.3 * i), PALET_PACU3.buih);
  }
}

/** The ring round something that floats. */
export function gambarRiak(ctx: Ctx, x: number, y: number, rx: number, ry: number, pekat: number) {
  const alfa = ctx.globalAlpha;
  ctx.globalAlpha *= pekat;
  jalurElipsLomba(ctx, x, y, rx, ry);
  isiGarisLomba(ctx, null, 2, PALET_PACU3.putih);
  ctx.globalAlpha = alfa;
}
