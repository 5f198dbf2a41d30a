// Houses, trees and stalls without sprites, in centimetres from their foot.
import type { Ctx } from '../../runtime/kanvas/jalur';
import { elipsPentoldaki, isiTepiPentoldaki, kotakBulatPentoldaki, lingkaranPentoldaki } from '../rupa';
import { type Lukisan, warnaLampu } from './lukisan';

/**
 * Thinner than `TEPI`, the 4.5 of the obstacles on the road.
 */
const TEPI_JAUH = 3.6;
/**
 * Wall size shared by house and stall. Both begin at x = 0 and extend to the right, whereas trees
 * stand around x = 0.
 */
const LEBAR = 160;
const TINGGI = 110;
const KAYU = '#8a5a32';
const JENDELA_NYALA = '#ffd35a';
const TENDA = ['#e8503f', '#f7c53a', '#4fc6d8'];

/** A striped awning with a scalloped hem, whose upper left corner is (x, y). */
export function gambarTendaBelang(ctx: Ctx, x: number, y: number, lebar: number, warna: string, tebal: number) {
  const belang = lebar / 7;
  for (let i = 0; i < 7; i++) {
    ctx.beginPath();
    ctx.moveTo(x + i * belang, y);
    ctx.lineTo(x + (i + 1) * belang, y);
    // With y downward, 0 to pi runs through the bottom and makes the scallop. `arc` also draws the
    // stripe's right side to its start, and `closePath` the left. For a width of 184 the radius is
    // about 13, so the hem hangs 41 below `y`.
    ctx.arc(x + (i + 0.5) * belang, y + 28, belang / 2, 0, Math.PI);
    ctx.closePath();
    isiTepiPentoldaki(ctx, i % 2 ? '#fff3da' : warna, tebal);
  }
}

/** A trunk under three discs of leaves. */
export function gambarPohonBulat(ctx: Ctx, tinggi: number, jari: number, gelap: boolean, tebal: number) {
  // The trunk goes first so that the leaves cover its top. A height of 95 and a radius of 48 put
  // the top of the crown at about 169.
  kotakBulatPentoldaki(ctx, -10, -tinggi, 20, tinggi, 4, KAYU, tebal);
  lingkaranPentoldaki(ctx, -0.7 * jari, -tinggi, 0.8 * jari, gelap ? '#27503a' : '#3f9a4c', tebal);
  lingkaranPentoldaki(ctx, 0.7 * jari, -tinggi, 0.8 * jari, gelap ? '#27503a' : '#3f9a4c', tebal);
  lingkaranPentoldaki(ctx, 0, -tinggi - 0.55 * jari, jari, gelap ? '#2f6244' : '#58b85a', tebal);
}

function gambarKelapa({ ctx, t }: Lukisan, nomor: number) {
  ctx.beginPath();
  ctx.moveTo(-9, 0);
  ctx.quadraticCurveTo(-6, -110, 30, -200);
  ctx.lineTo(40, -196);
  ctx.quadraticCurveTo(10, -110, 11, 0);
  ctx.closePath();
  isiTepiPentoldaki(ctx, KAYU, TEPI_JAUH);
  for (let i = 0; i < 5; i++) {
    // Five leaves, one radian apart, fan from lower left over the top to lower right. Each centre
    // lies 42 from the crown and each half length is 46, so the leaves overlap there. `nomor`
    // keeps neighbouring palms from swaying together.
    const arah = -3.55 + i + 0.07 * Math.sin(1.5 * t + nomor + i);
    elipsPentoldaki(ctx, 35 + 42 * Math.cos(arah), -200 + 42 * Math.sin(arah), 46, 12, '#4fa850', TEPI_JAUH, arah);
  }
}

function gambarLapak({ ctx, t, palet }: Lukisan, nomor: number) {
  kotakBulatPentoldaki(ctx, 0, -TINGGI, LEBAR, TINGGI, 4, palet.rumah[nomor % palet.rumah.length], TEPI_JAUH);
  kotakBulatPentoldaki(ctx, 16, -80, LEBAR - 32, 38, 4, JENDELA_NYALA, TEPI_JAUH);
  // Drawn last, it overlaps the wall by some 15 centimetres and ends above the window, whose top
  // is at -80.
  gambarTendaBelang(ctx, -12, -TINGGI - 26, LEBAR + 24, TENDA[nomor % 3], TEPI_JAUH);
  for (let i = 0; i < 4; i++) {
    ctx.globalAlpha = 0.65 + 0.35 * Math.sin(3 * t + i + nomor);
    // Bulbs 0 and 3 hang 14 higher than the two between them, which makes the string sag. The last
    // bulb's opacity stays set until `lukisVektor` restores the context.
    lingkaranPentoldaki(ctx, LEBAR + 48 + 42 * i, -TINGGI - (i % 3 ? 4 : 18), 8, warnaLampu(i + nomor));
  }
}

function gambarRumah({ ctx, palet, malam }: Lukisan, nomor: number) {
  kotakBulatPentoldaki(ctx, 0, -TINGGI, LEBAR, TINGGI, 3, palet.rumah[nomor % palet.rumah.length], TEPI_JAUH);
  ctx.beginPath();
  ctx.moveTo(-20, -TINGGI);
  ctx.lineTo(36, -TINGGI - 58);
  ctx.lineTo(LEBAR - 36, -TINGGI - 58);
  ctx.lineTo(LEBAR + 20, -TINGGI);
  ctx.closePath();
  isiTepiPentoldaki(ctx, malam ? '#6a2a2a' : palet.atap, TEPI_JAUH);
  for (let i = 0; i < 2; i++) {
    // The windows span 26 to 62 and 98 to 134, leaving 26 free at either end of the wall.
    kotakBulatPentoldaki(ctx, 26 + 72 * i, -82, 36, 38, 4, malam ? JENDELA_NYALA : '#eaf7ff', TEPI_JAUH);
  }
  elipsPentoldaki(ctx, LEBAR + 26, -22, 36, 26, palet.rumput, TEPI_JAUH);
}

/** What stands in a slot of the middle band. */
export function gambarPemandanganVektor(lukisan: Lukisan, nomor: number) {
  const { ctx, tema } = lukisan;
  const kelapa = tema === 'pantai' && nomor % 2 === 1;
  // Slots 0, 3, 6 and so on keep a house among the trees, as the even slots do on the beach.
  const pohon = tema === 'kebunteh' && nomor % 3 !== 0;
  const sempit = kelapa || pohon;
  // The shadow is painted first to lie underneath, and its centre follows where the piece stands:
  // 0 for a tree, 80 for a building.
  elipsPentoldaki(ctx, sempit ? 0 : LEBAR / 2, 0, sempit ? 45 : 0.75 * LEBAR, 10, 'rgba(20,30,40,.18)');
  if (kelapa) gambarKelapa(lukisan, nomor);
  else if (pohon) gambarPohonBulat(ctx, 95, 48, false, TEPI_JAUH);
  else if (tema === 'pasarmalam') gambarLapak(lukisan, nomor);
  else gambarRumah(lukisan, nomor);
}
