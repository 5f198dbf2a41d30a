/*
 * Draws a simple person from the side and turns that figure into a roadside painter that strolls
 * to and fro. The drawing has its own space of 100 units a metre with the feet near y = 0, entered
 * through masuk and left by the closing restore. The strolling painter works out place, facing,
 * shirt and load from v and waktu on each call, so nothing is remembered between frames. Other
 * scenes call the figure directly with a phase of 0, which leaves the legs straight and the person
 * standing.
 */
import { type Ctx, lingkaran, tarikGaris, WARNA_CERIA, WARNA_KULIT } from '../../kuas';
import { masuk, petakBulat, pilih, pulas } from '../coret';
import { type Coretan, TEDUH } from './tipe';

type Topi = 'caping' | 'helm' | '';

export const CAPING = 'M-42 -176L0 -206L42 -176Q0 -182 -42 -176Z';

/** `skala` is units a metre; `fase` swings the legs. */
export function gambarOrang(
  ctx: Ctx,
  x: number,
  y: number,
  skala: number,
  fase: number,
  baju: string,
  topi: Topi,
  hadap: 1 | -1,
  bawa: boolean,
): void {
  const ayun = 28 * Math.sin(5 * fase);
  // The skin tone hangs on the shirt colour's third character, so a given shirt keeps the same
  // skin in every frame: for '#3F7AD9' it is 'F', code 70, taken modulo the number of tones. baju
  // needs at least three characters, or the index becomes NaN.
  const kulit = WARNA_KULIT[baju.charCodeAt(2) % WARNA_KULIT.length];
  masuk(ctx, x, y, 0, (hadap * skala) / 100);
  tarikGaris(ctx, -6, -80, -6 + ayun, -7, '#2C3A5A', 15);
  tarikGaris(ctx, 6, -80, 6 - ayun, -7, '#2C3A5A', 15);
  petakBulat(ctx, -22, -150, 44, 78, 14, baju);
  // The arm swings half as far as the legs and against the first of them, from a hand position of
  // 4.
  tarikGaris(ctx, 0, -134, 4 - 0.5 * ayun, -96, TEDUH, 13);
  lingkaran(ctx, 3, -168, 19, kulit);
  lingkaran(ctx, 13, -168, 2.6, '#241626');
  if (topi === 'caping') pulas(ctx, CAPING, '#D9B45A');
  else pulas(ctx, 'M-15 -158Q-24 -190 3 -190Q22 -190 23 -174Q4 -178 -4 -172Z', topi ? '#F5C518' : '#2E2233');
  if (bawa) petakBulat(ctx, 18 + 0.3 * ayun, -88, 22, 26, 5, '#C77D3A');
  ctx.restore();
}

export const berjalan =
  (topi: Topi): Coretan =>
  (ctx, v, waktu) => {
    // v is fixed for a slot, so the facing is too. The shirt uses 7.7 * v modulo 1, so that
    // walkers facing the same way still differ in colour. Those with a load have v below 0.4 and
    // so all get -1.
    const hadap = v > 0.5 ? 1 : -1;
    gambarOrang(
      ctx,
      hadap * 70 * Math.sin(0.35 * waktu + 9 * v),
      0,
      100,
      waktu + 9 * v,
      pilih(WARNA_CERIA, (7.7 * v) % 1),
      topi,
      hadap,
      v < 0.4,
    );
  };
