// The shapes that the action icons are put together from, in units of an icon.
import { type Ctx, jalurLingkaran, jalurPoligon } from '../../runtime/kanvas/jalur';
import { garisPentoldaki, isiTepiPentoldaki, kotakBulatPentoldaki, lingkaranPentoldaki } from '../rupa';

/**
 * Also the colour of the lying cat's body in lukisan.ts, which has to match the head drawn with
 * this default.
 */
export const OYEN = '#f39a3c';

/**
 * Works on the context's current path, so the shape must be traced just before the call.
 */
export const isiGarisPentoldaki = (ctx: Ctx, warna: string, tebal = 6) => isiTepiPentoldaki(ctx, warna, tebal);

export function gambarBolaPentoldaki(ctx: Ctx, x: number, y: number, r: number, warna: string) {
  // The edge grows with the ball but stays at least 3: a radius of 22 gives 4.84, one of 12 would
  // give only 2.64.
  lingkaranPentoldaki(ctx, x, y, r, warna, Math.max(3, 0.22 * r));
  lingkaranPentoldaki(ctx, x - 0.35 * r, y - 0.35 * r, 0.28 * r, 'rgba(255,255,255,.45)');
}

/** (x, y) is the middle of its rim. */
export function gambarMangkokPentoldaki(ctx: Ctx, x: number, y: number, r: number) {
  ctx.beginPath();
  // Canvas y grows downwards, so the angles 0 to π trace the lower half; closing the path adds the
  // flat rim.
  ctx.ellipse(x, y, r, 0.42 * r, 0, 0, Math.PI);
  ctx.closePath();
  isiGarisPentoldaki(ctx, '#f6f2e8');
  ctx.fillStyle = '#e8513a';
  ctx.fillRect(x - 0.9 * r, y + 0.13 * r, 1.8 * r, 0.08 * r);
}

// biome-ignore format: the corners from left to right, in widths
const MAHKOTA = [[-0.5, 0], [-0.44, 0.6], [-0.2, 0.28], [0, 0.7], [0.2, 0.28], [0.44, 0.6], [0.5, 0]];

/** (x, y) is the middle of its base. */
export function gambarMahkotaPentoldaki(ctx: Ctx, x: number, y: number, w: number) {
  // The rise is subtracted because y grows downwards. For a base at y 66 and a width of 70, the
  // middle point lies at 17.
  const sudut = MAHKOTA.map(([samping, naik]) => [x + samping * w, y - naik * w]);
  jalurPoligon(ctx, sudut);
  isiGarisPentoldaki(ctx, '#ffd35a', 5);
}

/**
 * (x, y) is the middle of the body's top edge. The head comes after the body to cover that edge,
 * and the hair last.
 */
export function gambarOrangPentoldaki(ctx: Ctx, x: number, y: number, r: number, warna: string) {
  kotakBulatPentoldaki(ctx, x - 0.75 * r, y, 1.5 * r, 1.3 * r, 0.5 * r, warna, 5);
  lingkaranPentoldaki(ctx, x, y - 0.35 * r, 0.75 * r, '#f2c79a', 5);
  ctx.beginPath();
  ctx.arc(x, y - 0.55 * r, 0.75 * r, 1.05 * Math.PI, 1.95 * Math.PI);
  isiGarisPentoldaki(ctx, '#3a2a22', 5);
}

export function gambarKepalaKucing(ctx: Ctx, x: number, y: number, r: number, warna = OYEN) {
  // The ears come before the head, whose circle then overlaps their lower edges.
  for (const sisi of [-0.6, 0.6]) {
    jalurPoligon(ctx, [
      [x + (sisi - 0.32) * r, y - 0.55 * r],
      [x + sisi * r, y - 1.35 * r],
      [x + (sisi + 0.32) * r, y - 0.55 * r],
    ]);
    isiGarisPentoldaki(ctx, warna);
  }
  jalurLingkaran(ctx, x, y, r);
  isiGarisPentoldaki(ctx, warna);
  for (const loreng of [x - 0.3 * r, x, x + 0.3 * r]) {
    garisPentoldaki(ctx, loreng, y - 0.95 * r, loreng, y - 0.6 * r, 0.12 * r, '#b8601a');
  }
  for (const sisi of [-0.35, 0.35]) lingkaranPentoldaki(ctx, x + sisi * r, y + 0.05 * r, 0.11 * r, '#2a1a10');
  lingkaranPentoldaki(ctx, x, y + 0.3 * r, 0.09 * r, '#d86a6a');
}
