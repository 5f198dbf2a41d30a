// The obstacles without sprites, in centimetres from their foot.
import type { Ctx } from '../../runtime/kanvas/jalur';
import { type JenisRintanganPentoldaki, RINTANGAN_PENTOLDAKI } from '../inti';
import { elipsPentoldaki, garisPentoldaki, isiTepiPentoldaki, WARNA_GARIS_PENTOLDAKI } from '../rupa';
import { TEPI } from './lukisan';

/**
 * The table is in metres; the painters below draw in centimetres.
 */
const tinggiDari = (jenis: JenisRintanganPentoldaki) => 100 * RINTANGAN_PENTOLDAKI[jenis].tinggi;

/** A body that stands at `x` and is `bawah` wide at its foot and `atas` at its top. */
function jalurTirus(ctx: Ctx, x: number, bawah: number, atas: number, tinggi: number) {
  ctx.beginPath();
  ctx.moveTo(x - bawah / 2, 0);
  ctx.lineTo(x - atas / 2, -tinggi);
  ctx.lineTo(x + atas / 2, -tinggi);
  ctx.lineTo(x + bawah / 2, 0);
  ctx.closePath();
}

function jalurKubah(ctx: Ctx, lebar: number, tinggi: number) {
  ctx.beginPath();
  // Going from pi to 0 passes over the top, as y points down. `tinggi` is the full vertical
  // radius, so the dome is exactly that high.
  ctx.ellipse(0, 0, lebar / 2, tinggi, 0, Math.PI, 0);
  ctx.closePath();
}

function batu(ctx: Ctx) {
  const tinggi = 1.1 * tinggiDari('batu');
  ctx.beginPath();
  ctx.moveTo(-30, 0);
  ctx.bezierCurveTo(-32, -0.7 * tinggi, -16, -tinggi, 0, -tinggi);
  ctx.bezierCurveTo(20, -tinggi, 30, -0.5 * tinggi, 30, 0);
  ctx.closePath();
  isiTepiPentoldaki(ctx, '#9a9aa2', TEPI);
  elipsPentoldaki(ctx, -9, -0.68 * tinggi, 10, 5, '#d0d0d8', 0, -0.5);
}

function lubang(ctx: Ctx) {
  const tinggi = 1.6 * tinggiDari('lubang');
  elipsPentoldaki(ctx, 0, 6, 42, 10, '#3a2a26', TEPI);
  elipsPentoldaki(ctx, 4, 9, 26, 4, 'rgba(130,200,230,.7)');
  // The cone's foot spans 46 to 66, just clear of the hole, which ends at 42.
  jalurTirus(ctx, 56, 20, 4, tinggi);
  isiTepiPentoldaki(ctx, '#ff7f22', 0.8 * TEPI);
  garisPentoldaki(ctx, 53, -tinggi / 2, 59, -tinggi / 2, 6, '#fff');
}

function polisi(ctx: Ctx) {
  const tinggi = tinggiDari('polisi');
  jalurKubah(ctx, 90, tinggi);
  isiTepiPentoldaki(ctx, '#ffd23f');
  ctx.save();
  // The clip takes the dome that is still the current path, so nothing may begin a new path
  // between the fill and this line.
  ctx.clip();
  // Stripes lean 18 to the right, so they start left of the dome's edge at -45 to fill that corner
  // too.
  for (let x = -56; x < 45; x += 16) garisPentoldaki(ctx, x, 2, x + 18, -tinggi, 6.5, '#2f2a30');
  ctx.restore();
  // The stripes have replaced the path, so the dome is traced again. Its outline comes after
  // `restore`, or the clip would cut away the outer half.
  jalurKubah(ctx, 90, tinggi);
  isiTepiPentoldaki(ctx, 'transparent', TEPI);
}

function ember(ctx: Ctx) {
  const tinggi = tinggiDari('ember');
  ctx.beginPath();
  // The handle is drawn before the body, which then covers its ends.
  ctx.arc(0, -tinggi, 20, Math.PI, 0);
  ctx.lineWidth = 0.7 * TEPI;
  ctx.strokeStyle = WARNA_GARIS_PENTOLDAKI;
  ctx.stroke();
  jalurTirus(ctx, 0, 32, 44, tinggi);
  isiTepiPentoldaki(ctx, '#4a90e4', TEPI);
  elipsPentoldaki(ctx, 6, 3 - tinggi, 14, 8, '#ff9ec0', 0.7 * TEPI, 0.4);
}

/**
 * The `Record` type demands a painter for each kind. Painters draw at the origin;
 * `gambarRintanganVektor` sets place, tilt and opacity.
 */
export const RINTANGAN_VEKTOR: Record<JenisRintanganPentoldaki, (ctx: Ctx) => void> = { batu, lubang, polisi, ember };
