// The props without sprites. Places, sizes and the outline's `tebal` are pixels.
import type { Ctx } from '../../runtime/kanvas/jalur';
import {
  elipsPentoldaki,
  garisPentoldaki,
  isiTepiPentoldaki,
  kotakBulatPentoldaki,
  lingkaranPentoldaki,
  WARNA_GARIS_PENTOLDAKI,
} from '../rupa';

/**
 * The length of this list also sets the number of flames and the distance between them.
 */
const WARNA_API = ['#ffd35a', '#ff9a3c', '#8fe3ee'];

export function gambarPentolVektor(ctx: Ctx, x: number, y: number, r: number, tebal: number) {
  lingkaranPentoldaki(ctx, x, y, r, '#b9855a', tebal);
  lingkaranPentoldaki(ctx, x - 0.3 * r, y - 0.3 * r, 0.3 * r, 'rgba(255,238,214,.7)');
}

/**
 * Works from an origin in the middle of the rim, which the caller has set. The control points lean
 * to opposite sides by `ayun`, so the wisp bends like an S while both ends stay in place.
 */
function gambarUap(ctx: Ctx, x: number, s: number, ayun: number) {
  ctx.beginPath();
  ctx.moveTo(x, -0.42 * s);
  ctx.bezierCurveTo(x + ayun, -0.62 * s, x - ayun, -0.8 * s, x, -s);
  ctx.lineWidth = 0.1 * s;
  ctx.lineCap = 'round';
  ctx.strokeStyle = 'rgba(255,255,255,.85)';
  ctx.stroke();
}

/** (x, y) is the middle of the rim, `s` half its width. */
export function gambarMangkokVektor(ctx: Ctx, x: number, y: number, s: number, tebal: number, sudut = 0, tv = 0) {
  // Rim, balls and steam turn together around (x, y); `restore` also takes back the line styles
  // that the steam sets.
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(sudut);
  // The balls come first and reach 0.12 `s` below the rim, where the bowl then covers them.
  for (let i = -1; i <= 1; i++) gambarPentolVektor(ctx, 0.48 * s * i, -0.12 * s, 0.24 * s, 0.7 * tebal);
  ctx.beginPath();
  // As y grows downwards, 0 to π is the lower half; `closePath` adds the straight rim.
  ctx.ellipse(0, 0, s, 0.45 * s, 0, 0, Math.PI);
  ctx.closePath();
  isiTepiPentoldaki(ctx, '#fffaf0', tebal);
  garisPentoldaki(ctx, -0.72 * s, 0.17 * s, 0.72 * s, 0.17 * s, 0.07 * s, '#e8403a');
  gambarUap(ctx, -0.3 * s, s, 0.25 * s * Math.sin(4 * tv));
  // The offset of 2 radians keeps the two wisps from swaying in step.
  gambarUap(ctx, 0.3 * s, s, 0.25 * s * Math.sin(4 * tv + 2));
  ctx.restore();
}

function gambarKepalaIntip(ctx: Ctx, x: number, y: number, r: number, tebal: number, bulu: string) {
  // The ears go first, so that the disc of the head covers their lower edges; `sisi` mirrors them.
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    ctx.beginPath();
    ctx.moveTo(x + sisi * 0.95 * r, y - 0.2 * r);
    ctx.lineTo(x + sisi * 0.85 * r, y - 1.4 * r);
    ctx.lineTo(x + sisi * 0.15 * r, y - 0.9 * r);
    isiTepiPentoldaki(ctx, bulu, tebal);
  }
  lingkaranPentoldaki(ctx, x, y, r, bulu, tebal);
  lingkaranPentoldaki(ctx, x - 0.4 * r, y - 0.15 * r, 0.14 * r, WARNA_GARIS_PENTOLDAKI);
  lingkaranPentoldaki(ctx, x + 0.4 * r, y - 0.15 * r, 0.14 * r, WARNA_GARIS_PENTOLDAKI);
}

/** It stands on (x, y); `intip`, 0 to 1, raises the cat in it. */
export function gambarKardusVektor(
  ctx: Ctx,
  x: number,
  y: number,
  s: number,
  tebal: number,
  intip = 0,
  bulu = '#f39a3c',
) {
  // Painted before the box, which hides the lower part of the head. Its middle climbs from 0.75
  // `s`, just under the box's top at 0.8 `s`, to 1.1 `s`; at exactly 0 there is no cat.
  if (intip > 0) gambarKepalaIntip(ctx, x, y - (0.75 + 0.35 * intip) * s, 0.32 * s, tebal, bulu);
  kotakBulatPentoldaki(ctx, x - s / 2, y - 0.8 * s, s, 0.8 * s, 0.05 * s, '#d9a866', tebal);
  kotakBulatPentoldaki(ctx, x - 0.54 * s, y - 0.8 * s, 1.08 * s, 0.24 * s, 0.04 * s, '#b8834a', tebal);
}

export function gambarBenangVektor(ctx: Ctx, x: number, y: number, r: number, tebal: number, sudut = 0) {
  lingkaranPentoldaki(ctx, x, y, r, '#f58ab4', tebal);
  ctx.lineWidth = 0.11 * r;
  ctx.lineCap = 'round';
  ctx.strokeStyle = '#c9528a';
  for (let i = 0; i < 4; i++) {
    ctx.beginPath();
    // Each open arc lies about a quarter turn from the last, which looks like wound thread;
    // `sudut` turns them all, so the ball can roll.
    ctx.ellipse(x, y, 0.7 * r, 0.4 * r, sudut + 1.57 * i, 0.2, 2.7);
    ctx.stroke();
  }
}

export function gambarKentonganVektor(ctx: Ctx, x: number, y: number, s: number, tebal: number, pita: string) {
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(-0.4);
  // The body reaches from -0.3 `s` to 0.3 `s`, so (x, y) is its middle and not its foot.
  kotakBulatPentoldaki(ctx, -0.1 * s, -0.3 * s, 0.2 * s, 0.6 * s, 0.06 * s, '#ddb95c', tebal);
  garisPentoldaki(ctx, 0, -0.08 * s, 0, 0.18 * s, 0.05 * s);
  kotakBulatPentoldaki(ctx, -0.1 * s, -0.23 * s, 0.2 * s, 0.07 * s, 0, pita);
  ctx.restore();
}

/** The turbo's three flames, which slide back from (x, y). `meter` is pixels a metre. */
export function gambarApiVektor(ctx: Ctx, x: number, y: number, meter: number, tv: number) {
  for (let i = 0; i < WARNA_API.length; i++) {
    // `jauh` runs from 0 to 1 four times a second and starts over. The flames are a third apart:
    // at tv = 0 they stand at 0, 0.33 and 0.67.
    const jauh = (4 * tv + i / WARNA_API.length) % 1;
    // A flame shrinks on its way, from 0.35 to 0.15 metres in half its width.
    const rx = (0.35 - 0.2 * jauh) * meter;
    elipsPentoldaki(ctx, x - 1.2 * jauh * meter, y, rx, (0.16 - 0.08 * jauh) * meter, WARNA_API[i]);
  }
}
