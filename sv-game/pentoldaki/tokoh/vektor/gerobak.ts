/*
 * Draws the cart from canvas shapes in a space where one size is 100 units and the origin is the
 * point where the right wheel touches the ground. The roof, the body, the wheels and the steam are
 * painted in that order, so later parts cover the joints of earlier ones. All share the outline
 * width returned on entering the space, and the last restore leaves it again.
 */
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { jalurLengkung } from '../../../runtime/kanvas/jalur';
import {
  garisPentoldaki,
  HURUF_BADAN_PENTOLDAKI,
  isiTepiPentoldaki,
  kotakBulatPentoldaki,
  lingkaranPentoldaki,
} from '../../rupa';
import type { PelukisGerobak } from '../tipe';
import { goresAnggota, masukRuang } from './pena';

const KAYU = '#a8693a';
const BAJA = '#c5cedc';
const HURUF = `800 15px ${HURUF_BADAN_PENTOLDAKI}`;
/** The wheel's radius, in sizes. */
export const JARI_RODA = 0.28;

/**
 * From 0 to pi the arc runs through the bottom, so the half disc hangs below `y` and closes with a
 * flat top.
 */
function setengahLingkaran(ctx: Ctx, x: number, y: number, r: number, warna: string, garis: number) {
  ctx.beginPath();
  ctx.arc(x, y, r, 0, Math.PI);
  ctx.closePath();
  isiTepiPentoldaki(ctx, warna, garis);
}

function atap(ctx: Ctx, garis: number) {
  for (let x = -124; x <= 24; x += 148) kotakBulatPentoldaki(ctx, x - 3.5, -182, 7, 70, 2, KAYU, 0.6 * garis);
  // Six half discs of radius 15 stand 30 apart, so they touch edge to edge from -140 to 40.
  for (let i = 0; i < 6; i++) setengahLingkaran(ctx, -125 + i * 30, -180, 15, '#f5a3c4', 0.7 * garis);
  kotakBulatPentoldaki(ctx, -142.5, -195, 185, 15, 7, '#8fdcf2', garis);
}

function bak(ctx: Ctx, garis: number) {
  // The handle starts inside the body's outline; the body, drawn later, hides that end.
  jalurLengkung(ctx, -128, -84, -135, -85, -180, -95);
  goresAnggota(ctx, 7, KAYU, garis);
  kotakBulatPentoldaki(ctx, -116, -156, 82, 42, 5, 'rgba(205,240,250,.6)', 0.7 * garis);
  for (let i = 0; i < 3; i++) setengahLingkaran(ctx, -100 + i * 25, -128, 11, '#fff', 0.5 * garis);
  kotakBulatPentoldaki(ctx, -26, -142, 40, 30, 6, BAJA, garis);
  garisPentoldaki(ctx, -17, -135, -17, -121, 4, '#fff');
  kotakBulatPentoldaki(ctx, -130, -115, 160, 75, 10, '#ffeec8', garis);
  kotakBulatPentoldaki(ctx, -130, -98, 160, 28, 0, '#35ae66', 0.6 * garis);
  ctx.font = HURUF;
  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
  ctx.fillStyle = '#fff';
  ctx.fillText('BAKSO', -50, -83);
}

function roda(ctx: Ctx, x: number, putar: number, garis: number) {
  // The radius is 28 units and the centre lies 28 above the ground, so the rim just touches it.
  const r = 100 * JARI_RODA;
  lingkaranPentoldaki(ctx, x, -r, r, '#433c4c', garis);
  lingkaranPentoldaki(ctx, x, -r, 0.7 * r, '#fff3d8');
  // Each line is a whole diameter, so three of them 60 degrees apart make six spokes.
  for (let i = 0; i < 3; i++) {
    const dx = 0.7 * r * Math.cos(putar + (i * Math.PI) / 3);
    const dy = 0.7 * r * Math.sin(putar + (i * Math.PI) / 3);
    garisPentoldaki(ctx, x - dx, -r - dy, x + dx, -r + dy, 3, KAYU);
  }
  lingkaranPentoldaki(ctx, x, -r, 5, '#e8403a');
}

function kepulUap(ctx: Ctx, tv: number) {
  const pekat = ctx.globalAlpha;
  for (let i = 0; i < 3; i++) {
    // Each puff is a third of a cycle from the next, and a cycle lasts 1.25 s. At `tv` 1 the
    // second puff has u = 0.8 + 0.33 - 1 = 0.13, so it has risen about 11 units.
    const u = (0.8 * tv + i / 3) % 1;
    // Scales the alpha that was already set, so a faded cart has faded steam. The painter's final
    // restore puts the alpha back, which is why the steam comes last.
    ctx.globalAlpha = pekat * 0.7 * (1 - u);
    lingkaranPentoldaki(ctx, -6 + 10 * Math.sin(6 * u + i), -148 - 80 * u, 10 + 12 * u, '#fff');
  }
}

export const gambarGerobakVektor: PelukisGerobak = (ctx, x, y, ukuran, tebal, miring, putar, tv, uap) => {
  const garis = masukRuang(ctx, x, y, ukuran, tebal, miring);
  atap(ctx, garis);
  bak(ctx, garis);
  roda(ctx, -90, putar, garis);
  roda(ctx, 0, putar, garis);
  if (uap) kepulUap(ctx, tv);
  ctx.restore();
};
