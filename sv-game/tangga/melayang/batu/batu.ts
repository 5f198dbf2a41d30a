/*
 * Draws a single stone of the floating track with its shadow and, when tandaM holds its step, a
 * glint along the edges or red cracks. gambarBatu takes the resting place from letak, adds the
 * bob, then draws either directly or inside a moved, tilted and faded context. The module's
 * scratch points are overwritten from stone to stone, so their values hold only while one stone is
 * being drawn.
 */
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import type { SpriteTangga } from '../../aset/atlas';
import { spriteDunia } from '../../aset/pemuat';
import { zonaDekal } from '../../dunia/zona';
import { masukKe } from '../../hud/pelat';
import { bayanganBulat } from '../../seni/cap';
import { type Ctx, garisi } from '../../seni/kanvas';
import { gambarSpriteTangga, type OpsiSprite, titikSpriteTangga } from '../../seni/sprite';
import { keadaanMelayang as M } from '../keadaan';
import { presetKualitasM } from '../kualitas';
import { goyangBatu, miringBatu, pusatBatu, pusatBelok } from './letak';

// One floating stone and its mark.

export type JenisBatu = 'kecil' | 'sedang' | 'belok' | 'pulau';

/**
 * Shared by the drawing and the corner lookup, so that marks land on the sprite's own edges.
 */
const DI_ATAS: OpsiSprite = { jangkar: 'atas' };
/** The opacity of a stone under the slide. */
const ALFA_SEMBUNYI = 0.18;

const idBatu = hafalkan((zona: number, jenis: JenisBatu) => `batu.z${zona}.${jenis}`);
const spriteBatu = (n: number, jenis: JenisBatu) => spriteDunia(idBatu(zonaDekal(n), jenis));

const pusat = { x: 0, y: 0 };
/** Corners of the top: front left, front right, back right. */
const [kiri, kanan, belakang] = Array.from({ length: 3 }, (): [x: number, y: number] => [0, 0]);

/** The soft shadow in the air under a stone or an island, by its top left corner. */
export function gambarBayanganApung(ctx: Ctx, x: number, y: number, lebar: number, tinggi: number, alfa: number) {
  if (!presetKualitasM().bayang) return;
  const pekat = ctx.globalAlpha;
  ctx.globalAlpha = pekat * alfa;
  ctx.drawImage(bayanganBulat(), x, y, lebar, tinggi);
  ctx.globalAlpha = pekat;
}

/**
 * Needs the corners that gambarTandaBatu has just filled in. One path is stroked twice: a wide
 * glow if the quality allows it, then a thin line on top.
 */
function gambarKilauNaik(ctx: Ctx, denyut: number) {
  ctx.beginPath();
  ctx.moveTo(kiri[0], kiri[1]);
  ctx.lineTo(kanan[0], kanan[1]);
  ctx.lineTo(belakang[0], belakang[1]);
  const pekat = ctx.globalAlpha;
  ctx.globalAlpha = pekat * denyut;
  if (presetKualitasM().kilauBatu) garisi(ctx, 5, 'rgba(44,200,238,.45)');
  garisi(ctx, 1.6, 'rgb(150,240,255)');
  ctx.globalAlpha = pekat;
}

/**
 * The cracks are fractions of tebal, the stone's thickness as drawn, so they fit thin and thick
 * stones alike.
 */
function gambarRetakTurun(ctx: Ctx, tebal: number) {
  const x = (kiri[0] + kanan[0]) / 2;
  const y = kiri[1];
  ctx.beginPath();
  ctx.moveTo(x - 6, y + 1);
  ctx.lineTo(x - 2, y + 0.45 * tebal);
  ctx.lineTo(x - 7, y + 0.8 * tebal);
  ctx.moveTo(x - 2, y + 0.45 * tebal);
  ctx.lineTo(x + 5, y + 0.7 * tebal);
  ctx.moveTo(kanan[0] - 8, kanan[1] + 1);
  ctx.lineTo(kanan[0] - 11, kanan[1] + 0.5 * tebal);
  garisi(ctx, 1.5, 'rgba(224,64,58,.9)');
}

/** (x, y) is the middle of the stone's top. */
function gambarTandaBatu(ctx: Ctx, sprite: SpriteTangga, n: number, x: number, y: number, t: number) {
  const sisi = M.tandaM.get(n);
  if (!sisi) return;
  titikSpriteTangga(sprite, 'FL', x, y, DI_ATAS, kiri);
  titikSpriteTangga(sprite, 'FR', x, y, DI_ATAS, kanan);
  titikSpriteTangga(sprite, 'BR', x, y, DI_ATAS, belakang);
  // pusat.x still holds the stone's place in the world, even when x is 0 in the moved context, so
  // stones at different places pulse out of step. The opacity runs from 0.3 to 0.8.
  if (sisi === 'naik') gambarKilauNaik(ctx, 0.55 + 0.25 * Math.sin(4 * t + 0.05 * pusat.x));
  else gambarRetakTurun(ctx, (sprite.info.data?.tebal ?? 13) * (sprite.logis ?? 1));
}

export function gambarBatu(ctx: Ctx, n: number, jenis: JenisBatu, t: number) {
  const { x, y: diam } = pusatBatu(n, pusat);
  const y = diam + goyangBatu(n, t);
  const sprite = spriteBatu(n, jenis);
  const sembunyi = M.batuSembunyi?.has(n);
  const alfa = sembunyi ? ALFA_SEMBUNYI : 1;
  // Drawn before the context is tilted, so the shadow stays level although it bobs with the stone.
  if (jenis !== 'pulau') gambarBayanganApung(ctx, x - 30, y + 60, 64, 16, 0.26 * alfa);
  const miring = miringBatu(n, t);
  // Most stones lie level, and need no state of the context.
  if (sprite && !sembunyi && miring === 0) {
    gambarSpriteTangga(ctx, sprite, x, y, DI_ATAS);
    gambarTandaBatu(ctx, sprite, n, x, y, t);
    return;
  }
  // From here the middle of the stone's top is the origin, hence the zeros below, until the
  // restore.
  masukKe(ctx, x, y, 1, alfa, miring);
  if (sprite) {
    gambarSpriteTangga(ctx, sprite, 0, 0, DI_ATAS);
    if (!sembunyi) gambarTandaBatu(ctx, sprite, n, 0, 0, t);
  } else {
    // A plain block keeps the step visible while there is no sprite for it.
    ctx.fillStyle = n <= 0 ? '#5E3F7A' : '#AE715C';
    ctx.fillRect(-22, -2, 45, 12);
  }
  ctx.restore();
}

/** The wide stone that ends a flight of the zig-zag at step n. */
export function gambarBatuBelok(ctx: Ctx, n: number, ruas: number, t: number) {
  const sprite = spriteBatu(n, 'belok');
  if (!sprite) return;
  const { x, y: diam } = pusatBelok(n, pusat);
  // It has a slower bob of its own, shifted by the flight's number; knocks and the buffalo's sink
  // play no part here.
  const y = diam + 2.2 * Math.sin(1.5 * t + 1.3 * ruas);
  gambarBayanganApung(ctx, x - 52, y + 72, 110, 24, 0.24);
  gambarSpriteTangga(ctx, sprite, x, y, DI_ATAS);
}
