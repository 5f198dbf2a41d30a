/*
 * Draws the turun1 lane: a peel under the feet for the first flow, circling peels for further
 * ones, and the smears left while sliding. langkahLicin adds and removes smears in S.vis.licin,
 * and gambarLicin fades them by age, so they can remain after the flow has ended.
 */
import { ambilSprite } from '../../aset/pemuat';
import { keadaanTangga as S } from '../../keadaan';
import type { Ctx } from '../../seni/kanvas';
import { gambarSpriteTangga } from '../../seni/sprite';
import { opsiSprite, pudarkan } from '../lukis';
import { lajurBerjalan } from './kelompok';
import { PROPERTI_LAJUR, SKALA_PROPERTI } from './tabel';
import type { PelukisProperti } from './tipe';

const BEKAS_LICIN = 'turun.properti.bekas-licin';
const UMUR_LICIN = 1.1;
const LICIN_MAKS = 10;

/** He leaves smears behind while he slides. */
export function langkahLicin() {
  const { vis, now } = S;
  const { licin } = vis;
  // Smears come at least 0.1 seconds apart, and none is gathered while its sprite is absent.
  if (lajurBerjalan('turun1') && Math.abs(vis.kec) > 0.3 && now - vis.licinT >= 0.1 && ambilSprite(BEKAS_LICIN)) {
    vis.licinT = now;
    // The angle follows the list's length: 0, 1 and 2 smears give -0.05, 0 and 0.05.
    licin.push({ x: vis.bx, y: vis.by + 1, t: now, r: (licin.length % 3) * 0.05 - 0.05 });
    if (licin.length > LICIN_MAKS) licin.shift();
  }
  if (licin.length && now - licin[0].t > UMUR_LICIN) licin.shift();
}

export function gambarLicin(ctx: Ctx, t: number) {
  for (const bekas of S.vis.licin) {
    // Opacity falls evenly from 0.7 to 0 at 1.1 seconds, with 0.35 left at 0.55.
    pudarkan(ctx, 0.7 * (1 - (t - bekas.t) / UMUR_LICIN));
    gambarSpriteTangga(ctx, BEKAS_LICIN, bekas.x, bekas.y, opsiSprite(SKALA_PROPERTI.licin, bekas.r));
    ctx.restore();
  }
}

/** The first flow's peel lies under his feet. */
export const gambarPisangDiKaki: PelukisProperti = (ctx, { k, pop }, { kaki0, kaki1, f, sudut }, t) => {
  if (k) return;
  const opsi = opsiSprite(SKALA_PROPERTI.pisang * pop, 0.06 * Math.sin(10 * t) + 0.5 * sudut, f < 0, 'bawahTengah');
  // Since y grows downwards, the larger value is the lower foot, and the peel lies beneath both.
  gambarSpriteTangga(ctx, PROPERTI_LAJUR.turun1, (kaki0.x + kaki1.x) / 2 + 4 * f, Math.max(kaki0.y, kaki1.y) + 3, opsi);
};

/** A further one circles above him. */
export const gambarPisangTerbang: PelukisProperti = (ctx, { k, pop }, { badan }, t) => {
  if (!k) return;
  // Adding k sets the peels one radian apart on their flat orbit.
  const sudut = 4.6 * t + k;
  const opsi = opsiSprite(SKALA_PROPERTI.pisangTerbang * pop, 9 * t);
  gambarSpriteTangga(
    ctx,
    'turun.properti.kulit-pisang-terbang',
    badan.x + 44 * Math.cos(sudut),
    badan.y - 38 + 12 * Math.sin(sudut),
    opsi,
  );
};
