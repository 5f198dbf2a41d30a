/*
 * Draws a rower's body or his paddle, in separate calls so that the hull can come between them.
 * Both calls work out the same geometry from the phase and the pose, which is why the hands on the
 * shaft meet the arms. That geometry lives in one shared record, valid only until the next rower
 * is worked out. The sprite art is asked first here too.
 */
import { jalurGaris } from '../../../runtime/kanvas/jalur';
import {
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  goresBatangLomba,
  isiGarisLomba,
  jalurApiLomba,
  jalurElipsLomba,
  jalurPoligonLomba,
  PUTARAN,
  taruhLomba,
} from '../../mesin/kanvas';
import { PALET_PACU3 as PALET, WARNA_TIM_PACU3 } from '../palet';
import { type GayaDayung, gambarSeniPacu3, type PosePendayung } from '../seni/daftar';

/**
 * A new object for each point: they are written in place, and a shared one would make all four the
 * same.
 */
const titikBaru = () => ({ x: 0, y: 0 });

/** The lean, the shoulder, the blade's tip, both hands, and the direction from the upper hand down the shaft. */
const GEOMETRI = { lean: 0, bahu: titikBaru(), tip: titikBaru(), atas: titikBaru(), bawah: titikBaru(), ux: 0, uy: 0 };
type GeometriKayuh = Readonly<typeof GEOMETRI>;

/**
 * The lean is `tengah` plus `ayun` times the cosine of the phase. A normal stroke goes from 0.44
 * at the start to -0.2 halfway, while a pose with `ayun` 0 holds still.
 */
const CONDONG: Readonly<Record<GayaDayung, readonly [tengah: number, ayun: number]>> = {
  kayuh: [0.12, 0.32],
  runduk: [0.75, 0],
  capek: [-0.05, 0.08],
  sorak: [-0.08, 0],
};

function taruhTitik(titik: { x: number; y: number }, x: number, y: number) {
  titik.x = x;
  titik.y = y;
}

/** A rower at a phase of his stroke, from his seat: the blade pulls in the first half. The record is reused. */
function geometriKayuhPacu3({ u, pose = 'kayuh' }: PosePendayung): GeometriKayuh {
  const { bahu, tip, atas, bawah } = GEOMETRI;
  // It is 1 at the start of a stroke and -1 halfway, so the blade's x goes from 28 back to -20. In
  // the second half it returns, rising from y = 24 to 6 at its highest.
  const ayun = Math.cos(PUTARAN * u);
  GEOMETRI.lean = CONDONG[pose][0] + CONDONG[pose][1] * ayun;
  taruhTitik(bahu, 22 * Math.sin(GEOMETRI.lean), -22 * Math.cos(GEOMETRI.lean));
  if (pose === 'runduk') taruhTitik(tip, 22, 2);
  else if (pose === 'capek') taruhTitik(tip, -18, 22);
  else taruhTitik(tip, 4 + 24 * ayun, 24 - 18 * angkatDayungPacu3(u));
  taruhTitik(atas, bahu.x + 9, bahu.y + 6);
  // Should the tip fall on the upper hand, the length counts as 1. The direction is then 0, 0
  // instead of NaN.
  const panjang = Math.hypot(tip.x - atas.x, tip.y - atas.y) || 1;
  GEOMETRI.ux = (tip.x - atas.x) / panjang;
  GEOMETRI.uy = (tip.y - atas.y) / panjang;
  taruhTitik(bawah, atas.x + 14 * GEOMETRI.ux, atas.y + 14 * GEOMETRI.uy);
  return GEOMETRI;
}

/** How far the paddle is lifted, from 0 to 1: it is carried forward in the second half of a stroke. */
export const angkatDayungPacu3 = (u: number): number => (u < 0.5 ? 0 : Math.sin(PUTARAN * (u - 0.5)));

/**
 * The tip gives only the direction. The shaft has a fixed length, from 4 above the upper hand to
 * 52 below it, and the hands are painted last so that they close over it.
 */
function gambarDayung(ctx: Ctx, { atas, bawah, ux, uy }: GeometriKayuh, emas: boolean, kulit: string) {
  jalurGaris(ctx, atas.x - 4 * ux, atas.y - 4 * uy, atas.x + 52 * ux, atas.y + 52 * uy);
  goresBatangLomba(ctx, emas ? PALET.emas : '#C9935A', 2.6, 1.2);
  jalurElipsLomba(ctx, atas.x + 45 * ux, atas.y + 45 * uy, 11, 4.5, Math.atan2(uy, ux));
  isiGarisLomba(ctx, emas ? PALET.emas : '#B98450', 1.8);
  gambarElipsLomba(ctx, atas.x, atas.y, 3.2, 3.2, kulit, 1.4);
  gambarElipsLomba(ctx, bawah.x, bawah.y, 3.2, 3.2, kulit, 1.4);
}

/**
 * One path from hand to shoulder to hand, so the arms share their joint. A cheering rower holds
 * both hands above the shoulder and ignores those of the geometry.
 */
function gambarLengan(ctx: Ctx, { bahu, atas, bawah }: GeometriKayuh, sorak: boolean, kulit: string) {
  jalurGaris(ctx, sorak ? bahu.x + 12 : atas.x, sorak ? bahu.y - 18 : atas.y, bahu.x, bahu.y + 3);
  ctx.lineTo(sorak ? bahu.x - 6 : bawah.x, sorak ? bahu.y - 20 : bawah.y);
  goresBatangLomba(ctx, kulit, 3.6, 1.2);
}

// biome-ignore format: a polygon a line
const BENTUK = {
  selempang: [[-8, -20], [8, -6], [8, -1], [-8, -15]],
  destar: [[-8, -4], [8, -6], [3, -15], [-4, -11]],
};

function gambarKepala(ctx: Ctx, pose: GayaDayung, lv: number, warna: string, kulit: string) {
  // This opens a saved state that the restore at the end closes. The head is drawn inside the
  // body's lean and tilts with it.
  taruhLomba(ctx, 0, pose === 'runduk' ? -30 : -33);
  gambarElipsLomba(ctx, 1, 0, 7.5, 8, kulit, 2);
  gambarElipsLomba(ctx, 5, 0, 1.2, 1.4, PALET.garis);
  if (lv >= 2) {
    jalurPoligonLomba(ctx, BENTUK.destar);
    isiGarisLomba(ctx, warna, 1.6);
  } else gambarPelatLomba(ctx, -7.5, -6, 15, 4, 1, warna, 1.4);
  if (pose === 'capek') {
    jalurApiLomba(ctx, 10, -8, 3);
    isiGarisLomba(ctx, '#BFF3FF', 1);
  }
  ctx.restore();
}

function gambarBadan(ctx: Ctx, geometri: GeometriKayuh, pendayung: PosePendayung, kulit: string) {
  // `tim` has to stand before `warna`, whose default reads it.
  const { pose = 'kayuh', lv = 1, tim = 'maju', warna = WARNA_TIM_PACU3[tim].utama } = pendayung;
  // The arms come before the lean is applied, because their points already contain it. Inside it
  // they would be tilted twice.
  gambarLengan(ctx, geometri, pose === 'sorak', kulit);
  taruhLomba(ctx, 0, 0, 1, geometri.lean);
  gambarPelatLomba(ctx, -8, -24, 16, 26, 6, warna, 2.2);
  // The marks of rank add up: a rower of level 4 has the headcloth of level 2, this sash and the
  // gold collar.
  if (lv >= 3) {
    jalurPoligonLomba(ctx, BENTUK.selempang);
    isiGarisLomba(ctx, PALET.songket, 0);
  }
  if (lv >= 4) gambarPelatLomba(ctx, -9, -25, 18, 5, 2, PALET.emas, 1.2);
  gambarKepala(ctx, pose, lv, warna, kulit);
  ctx.restore();
}

/** A rower on his seat at the origin, or only his paddle, which lies in front of the hull. */
export function gambarPendayungPacu3(ctx: Ctx, pendayung: PosePendayung) {
  if (gambarSeniPacu3('pendayung', ctx, pendayung)) return;
  const { bagian, pose, emas = false, kulit = PALET.kulit } = pendayung;
  const geometri = geometriKayuhPacu3(pendayung);
  if (bagian === 'badan') gambarBadan(ctx, geometri, pendayung, kulit);
  else if (pose !== 'sorak') gambarDayung(ctx, geometri, emas, kulit);
}
