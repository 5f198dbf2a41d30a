/*
 * Draws the gap between the boats as a tape with a label, in world coordinates under the camera.
 * The tape's ends are first cut to the visible screen, and the label then looks for a place near
 * those ends or near the dancer. Screen limits are turned into world ones by `xDunia`, and
 * candidates are turned back to the screen for testing. `TITIK` and `CALON` are scratch storage
 * reused by each call, so nothing may hold on to them.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
import { keLayarLomba } from '../../mesin/efek';
import {
  gambarPitaMeteranLomba,
  METERAN_TERPENDEK,
  meteranTampilLomba,
  WARNA_METERAN_LOMBA,
} from '../../mesin/hud/meteran';
import { jarakMeter, selebar } from '../../mesin/hud/teks';
import { gambarPelatLomba, tulisTeksLomba } from '../../mesin/kanvas';
import type { KameraLomba } from '../../mesin/pentas';
import { poseJalurBaru, titikJalurTuanPacu3, xHidungPacu3 } from '../jalur/pose';
import { PALET_PACU3 as PALET } from '../palet';
import type { PentasPacu3 } from '../pentas';

const Y_METERAN = 548;
const PITA = { tebal: 10, panjang: 7, pendek: 4 };
/** The label stays in this part of the screen, and so far from the dancer. */
const LAYAR_LABEL = { x0: 486, x1: 666 };
const JARAK_PENARI = 104;
/** A boat that is lifted further than this rises into the label. */
const TERANGKAT = 20;

const TITIK = poseJalurBaru();
const CALON = new Float64Array(4);

/**
 * Undoes the camera's zoom about `fx`: with `fx` 360 and zoom 2, screen x 4 lies at world x 360 -
 * 356 / 2 = 182.
 */
const xDunia = ({ fx, zoom }: KameraLomba, xLayar: number) => fx + (xLayar - fx) / zoom;

function xPenari(pentas: PentasPacu3): number {
  const { now, penari } = pentas.keadaan;
  const { gerak } = penari;
  // A move that has ended, or one that gives no `dx`, shifts the dancer by nothing.
  const geser = gerak && now < gerak.t0 + gerak.dur ? gerak.f(jepitSatu((now - gerak.t0) / gerak.dur)).dx : 0;
  return titikJalurTuanPacu3(pentas, 'dekLuan', TITIK).x + (geser ?? 0);
}

/** Beside an end of the tape, or else beside the dancer. */
function xLabel(pentas: PentasPacu3, kiri: number, kanan: number): number {
  const penari = xPenari(pentas);
  const terangkat = pentas.keadaan.vis.angkat > TERANGKAT;
  // The index is the order of preference. Normally the right end comes first, then the left; with
  // the boat lifted it is the left end, the dancer's left side and then the right end.
  CALON[terangkat ? 2 : 0] = kanan + 58;
  CALON[terangkat ? 0 : 1] = kiri - 58;
  // The extra 2 lets this place pass the strict distance test below: 106 is more than 104.
  CALON[terangkat ? 1 : 2] = penari - JARAK_PENARI - 2;
  CALON[3] = penari + JARAK_PENARI + 2;
  for (const x of CALON) {
    const diLayar = keLayarLomba(pentas, x, Y_METERAN, TITIK).x;
    if (diLayar >= LAYAR_LABEL.x0 && diLayar <= LAYAR_LABEL.x1 && Math.abs(x - penari) > JARAK_PENARI) return x;
  }
  // With no candidate fitting, the label stays on screen at its left limit, even if that is close
  // to the dancer.
  return xDunia(pentas.keadaan.cam, LAYAR_LABEL.x0);
}

/** The tape measure between the two boats' noses. It belongs under the camera. */
export function gambarMeteranLomba(pentas: PentasPacu3) {
  if (!meteranTampilLomba(pentas)) return;
  const { cam, vis, gap } = pentas.keadaan;
  const tuan = xHidungPacu3(pentas, 'maju');
  const saingan = xHidungPacu3(pentas, 'mundur');
  const kiri = Math.max(xDunia(cam, 4), Math.min(tuan, saingan));
  const kanan = Math.min(xDunia(cam, 716), Math.max(tuan, saingan));
  if (kanan - kiri < METERAN_TERPENDEK) return;
  const { ctx } = pentas.konteks;
  gambarPitaMeteranLomba(ctx, kiri, kanan, Y_METERAN, PITA);
  // Full up to a lift of 20, half at 32.5 and gone by 45.
  const alfa = 1 - jepitSatu((vis.angkat - TERANGKAT) / 25);
  if (alfa <= 0.02) return;
  const x = xLabel(pentas, kiri, kanan);
  ctx.globalAlpha = alfa;
  gambarPelatLomba(ctx, x - 50, Y_METERAN - 16, 100, 32, 10, PALET.pelat, 3, WARNA_METERAN_LOMBA);
  tulisTeksLomba(ctx, jarakMeter(gap), x, Y_METERAN + 1, 22, PALET.emasTerang, selebar(92));
  ctx.globalAlpha = 1;
}
