/*
 * Paints the action icons on a canvas, each by a function that draws in a square of 160 units; the
 * caller scales the context to the real size. The painters layer simple shapes from back to front,
 * so the order of their calls decides what covers what. They leave colours and line styles changed
 * on the context, but undo a dash pattern or a rotation. The table at the end makes them available
 * by name.
 */
import { type Ctx, jalurBintang, jalurHati } from '../../runtime/kanvas/jalur';
import {
  elipsPentoldaki,
  garisPentoldaki,
  HURUF_JUDUL_PENTOLDAKI,
  kotakBulatPentoldaki,
  lingkaranPentoldaki,
  pakaiHurufPentoldaki,
  tulisBertepiPentoldaki,
  WARNA_GARIS_PENTOLDAKI,
} from '../rupa';
import {
  gambarBolaPentoldaki,
  gambarKepalaKucing,
  gambarMahkotaPentoldaki,
  gambarMangkokPentoldaki,
  gambarOrangPentoldaki,
  isiGarisPentoldaki,
  OYEN,
} from './bentuk';

/** The side of the square that every icon is drawn in. */
export const SISI_IKON = 160;

const PENTOL = '#a36a3c';
const BAKSO = '#9a5e34';
const PUTIH = '#ffffff';

/** Strokes a path given as SVG data. */
function gores(ctx: Ctx, jalur: string, warna: string, tebal: number) {
  // These styles stay set after the call. The path is an object of its own, so the context's
  // current path is left alone.
  ctx.strokeStyle = warna;
  ctx.lineWidth = tebal;
  ctx.lineCap = ctx.lineJoin = 'round';
  ctx.stroke(new Path2D(jalur));
}

function keping(ctx: Ctx, jalur: string, warna: string, tebal: number) {
  ctx.fillStyle = warna;
  ctx.fill(new Path2D(jalur));
  // A canvas ignores a line width of 0 and keeps the last one, so without this test the small
  // flame in turbo would get an edge of 5 from the large one.
  if (tebal > 0) gores(ctx, jalur, WARNA_GARIS_PENTOLDAKI, tebal);
}

function huruf(ctx: Ctx, teks: string, x: number, y: number, px: number) {
  pakaiHurufPentoldaki(ctx, HURUF_JUDUL_PENTOLDAKI, 400, px);
  tulisBertepiPentoldaki(ctx, teks, x, y, PUTIH, 6);
}

function pentol(ctx: Ctx) {
  // The stick goes first, so that the balls at (58, 104), (84, 75) and (110, 46) cover it.
  garisPentoldaki(ctx, 30, 135, 125, 30, 7, '#7a5230');
  for (let i = 0; i < 3; i++) gambarBolaPentoldaki(ctx, 58 + 26 * i, 104 - 29 * i, 22, PENTOL);
}

function mangkok(ctx: Ctx) {
  gores(ctx, 'M52 56q-9-10 0-18t0-18M80 44q-9-9 0-17t0-17M108 56q-9-10 0-18t0-18', PUTIH, 6);
  gambarBolaPentoldaki(ctx, 80, 68, 16, BAKSO);
  // The middle ball comes last to lie over both neighbours: the centres are 28 apart, the radii
  // add up to 32. The bowl, with its rim at 96, then hides their lower parts.
  for (const x of [52, 108, 80]) gambarBolaPentoldaki(ctx, x, 88, 16, BAKSO);
  gambarMangkokPentoldaki(ctx, 80, 96, 60);
}

function rombongan(ctx: Ctx) {
  gambarOrangPentoldaki(ctx, 40, 80, 22, '#f7d35a');
  gambarOrangPentoldaki(ctx, 120, 80, 22, '#b8a3f0');
  gambarOrangPentoldaki(ctx, 80, 90, 26, '#5fd2e0');
}

function turbo(ctx: Ctx) {
  gores(ctx, 'M12 46h30M6 62h26M14 128h28', '#8fe3ee', 6);
  keping(ctx, 'M56 78Q30 68 6 94q24 24 50 14Z', '#ff8a2a', 5);
  keping(ctx, 'M56 86q-16-4-30 8q14 11 30 7Z', '#ffe07a', 0);
  // The posts run from 44 to 72, so the roof, which ends at 46, and the body, which starts at 70,
  // cover both ends.
  for (const x of [66, 136]) garisPentoldaki(ctx, x, 44, x, 72, 6);
  kotakBulatPentoldaki(ctx, 50, 30, 102, 16, 7, '#4f8fe0', 6);
  kotakBulatPentoldaki(ctx, 54, 70, 94, 46, 7, '#fff1d6', 6);
  kotakBulatPentoldaki(ctx, 57, 86, 88, 11, 0, '#4fae62');
  for (const x of [78, 126]) lingkaranPentoldaki(ctx, x, 122, 15, '#7a5230', 6);
}

// biome-ignore format: x, y and radius
const HIASAN_BAKSO = {
  bintik: [[98, 58, 6], [112, 84, 7], [86, 88, 5], [98, 112, 6], [68, 116, 7], [50, 96, 5]],
  kilau: [[22, 28, 16], [138, 26, 13], [142, 136, 13]],
};

function baksoRaksasa(ctx: Ctx) {
  gambarBolaPentoldaki(ctx, 80, 84, 56, BAKSO);
  for (const [x, y, r] of HIASAN_BAKSO.bintik) lingkaranPentoldaki(ctx, x, y, r, '#764422');
  for (const [x, y, r] of HIASAN_BAKSO.kilau) {
    jalurBintang(ctx, x, y, r, 0, 4, 0.35);
    isiGarisPentoldaki(ctx, '#fff3b0', 0);
  }
}

function meong(ctx: Ctx) {
  gambarKepalaKucing(ctx, 70, 100, 42);
  jalurHati(ctx, 130, 36, 24);
  isiGarisPentoldaki(ctx, '#ff8fb0', 5);
}

function benang(ctx: Ctx) {
  // The loose thread starts just inside the ball's edge, so the ball has to be drawn over it.
  gores(ctx, 'M100 116q24 34 42 20t-6-20t16-22', '#d86a9a', 6);
  lingkaranPentoldaki(ctx, 72, 76, 50, '#f5a3c4', 6);
  gores(ctx, 'M36 50q44-2 76 46M54 36q40 4 62 40M29 72q38 0 66 42M34 100q20 2 34 20', '#d86a9a', 5);
}

function kardus(ctx: Ctx) {
  // The head reaches down to 90 and the box starts at 80, so drawing the box later makes the cat
  // sit in it.
  gambarKepalaKucing(ctx, 84, 62, 28);
  keping(ctx, 'M34 82L8 62l16-14l30 34Z', '#dcae72', 6);
  kotakBulatPentoldaki(ctx, 34, 80, 100, 62, 4, '#c8955a', 6);
  kotakBulatPentoldaki(ctx, 75, 83, 18, 24, 0, '#e8c998');
}

function rebahan(ctx: Ctx) {
  elipsPentoldaki(ctx, 94, 116, 58, 28, OYEN, 6);
  gores(ctx, 'M90 92v14M108 93v14M126 98v12', '#b8601a', 5);
  gambarKepalaKucing(ctx, 40, 108, 26);
  huruf(ctx, 'z', 92, 58, 34);
  huruf(ctx, 'Z', 124, 38, 44);
}

function rajaRaksasa(ctx: Ctx) {
  gambarKepalaKucing(ctx, 80, 104, 46);
  // The crown's base at 66 lies 8 units below the top of the head, so it has to be drawn after the
  // head.
  gambarMahkotaPentoldaki(ctx, 80, 66, 70);
}

function pantul(ctx: Ctx) {
  ctx.setLineDash([10, 10]);
  ctx.strokeStyle = PUTIH;
  ctx.lineWidth = 6;
  ctx.stroke(new Path2D('M10 136Q34 20 64 136Q84 56 118 52'));
  // Without this reset the ball's outline, and whatever is stroked later, would be dashed too.
  ctx.setLineDash([]);
  gambarBolaPentoldaki(ctx, 124, 52, 22, PENTOL);
}

function kentongan(ctx: Ctx) {
  // The turn of about 20 degrees to the left is for the drum alone; the notes after restore()
  // stand upright at plain icon coordinates.
  ctx.save();
  ctx.translate(76, 82);
  ctx.rotate(-0.35);
  kotakBulatPentoldaki(ctx, -22, -60, 44, 120, 14, '#d9b46a', 6);
  kotakBulatPentoldaki(ctx, -5, -36, 10, 72, 5, '#4a2c14');
  ctx.restore();
  huruf(ctx, '♪', 122, 42, 30);
  huruf(ctx, '♫', 28, 112, 30);
}

// biome-ignore format: a row a team
export const IKON_KANVAS_PENTOLDAKI = {
  pentol, mangkok, rombongan, turbo, baksoRaksasa,
  meong, benang, kardus, rebahan, rajaRaksasa,
  pantul, kentongan,
};
