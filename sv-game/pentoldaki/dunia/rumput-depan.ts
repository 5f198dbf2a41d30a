/*
 * Lays a strip of grass along the bottom edge, from a repeated sprite if there is one and
 * otherwise from drawn tufts. Both ways shift by 1.35 times the camera's distance, and both start
 * at or left of the left edge, so no gap opens while scrolling.
 */
import { modulo } from '../../runtime/kanvas/easing';
import type { Ctx } from '../../runtime/kanvas/jalur';
import { lingkaranPentoldaki } from '../rupa';
import { type Lukisan, mulaiSentimeter, skalaSprite, spriteMalamPentoldaki } from './lukisan';

/** It is nearer than the road, and passes faster. */
const PARALAKS = 1.35;
const JARAK_RUMPUN = 2.3;

function gambarRumputSprite(lukisan: Lukisan): boolean {
  const { ctx, kam } = lukisan;
  const rumput = spriteMalamPentoldaki(lukisan, 'tanah.rumput-depan');
  if (!rumput) return false;
  const skala = skalaSprite(rumput, 0.85 * kam.skala());
  const lebar = rumput.w * skala;
  const tinggi = rumput.h * skala;
  // The first tile starts between -`lebar` and 0.
  for (let x = -modulo(PARALAKS * kam.x * kam.skala(), lebar); x < kam.W; x += lebar) {
    // Each tile is drawn two pixels wider, so that neighbours overlap and no seam shows.
    ctx.drawImage(rumput.bmp, x - 1, kam.H + 0.12 * kam.skala() - tinggi, lebar + 2, tinggi);
  }
  return true;
}

function gambarRumpun(ctx: Ctx, nomor: number, warna: string) {
  ctx.beginPath();
  for (let helai = 0; helai < 5; helai++) {
    const x = (helai - 2) * 14;
    // Blades are 45, 63 or 81 high, in an order that shifts with `nomor`.
    const tinggi = 45 + 18 * modulo(helai + nomor, 3);
    ctx.moveTo(x - 9, 0);
    ctx.quadraticCurveTo(x - 4, -0.6 * tinggi, 1.7 * x, -tinggi);
    ctx.quadraticCurveTo(x + 8, -0.5 * tinggi, x + 9, 0);
  }
  ctx.fillStyle = warna;
  ctx.fill();
  if (modulo(nomor, 5) === 0) lingkaranPentoldaki(ctx, 0, -72, 9, '#ffd35a');
}

function gambarRumputVektor({ ctx, kam, palet, malam }: Lukisan) {
  const jarak = JARAK_RUMPUN * kam.K;
  const geser = PARALAKS * kam.x * kam.K;
  // Numbers belong to the world, so a tuft keeps its shape as it passes. One tuft beyond the right
  // edge is included because blades lean outward: with a spacing of 230, a shift of 500 and a
  // width of 800, tufts 2 to 6 stand at -40 to 880.
  for (let nomor = Math.floor(geser / jarak); (nomor - 1) * jarak - geser < kam.W; nomor++) {
    mulaiSentimeter(ctx, nomor * jarak - geser, kam.H, kam.K);
    gambarRumpun(ctx, nomor, malam ? '#1f4a30' : palet.rumput);
    ctx.restore();
  }
}

/** The grass along the foot of the screen. */
export function gambarRumputDepan(lukisan: Lukisan) {
  if (!gambarRumputSprite(lukisan)) gambarRumputVektor(lukisan);
}
