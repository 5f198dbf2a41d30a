/*
 * Draws the pot figure with its face to the viewer: the glow behind, then the pot on its legs, the
 * hopping lid and the arms. Glow and jump are in canvas pixels, so the jump is taken from `y`
 * before the figure's own space is entered. From there on everything is in hundredths of its size.
 */
import { type Ctx, jalurLengkung, jalurLingkaran } from '../../../runtime/kanvas/jalur';
import { bintangPentoldaki, isiTepiPentoldaki, kotakBulatPentoldaki, lingkaranPentoldaki } from '../../rupa';
import { sinarSambutan } from '../hiasan';
import type { Pelukis, SifatSiKuali } from '../tipe';
import { busur, goresAnggota, jalurTungkai, masukRuang, mataTitik } from './pena';

const JINGGA = '#f9752f';
const KREM = '#ffe9c4';

function panci(ctx: Ctx, garis: number) {
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    // Passing `sisi` as the direction makes each foot point outwards.
    jalurTungkai(ctx, 15 * sisi, -26, 15 * sisi, -5, sisi);
    goresAnggota(ctx, 10, KREM, garis);
    // The ring handles come before the pot, which hides their inner part.
    jalurLingkaran(ctx, 44 * sisi, -84, 9);
    goresAnggota(ctx, 4, KREM, garis);
  }
  ctx.beginPath();
  ctx.moveTo(-42, -100);
  ctx.lineTo(42, -100);
  // The two arcs round the lower corners with a radius of 18, and closing the path draws the left
  // side.
  ctx.arcTo(36, -22, 0, -22, 18);
  ctx.arcTo(-36, -22, -42, -100, 18);
  ctx.closePath();
  isiTepiPentoldaki(ctx, JINGGA, garis);
  kotakBulatPentoldaki(ctx, -34, -44, 68, 10, 3, '#f5a3c4');
  mataTitik(ctx, -15, -76, 6);
  mataTitik(ctx, 15, -76, 6);
  busur(ctx, 0, -62, 10, 6);
}

function tutup(ctx: Ctx, tv: number, garis: number) {
  ctx.save();
  // The absolute value lets the lid only rise, by up to 4 units, and fall back to its seat.
  ctx.translate(0, -106 - 4 * Math.abs(Math.sin(5 * tv)));
  ctx.rotate(0.18);
  lingkaranPentoldaki(ctx, 0, -22, 6, KREM, garis);
  ctx.beginPath();
  ctx.ellipse(0, 0, 42, 18, 0, Math.PI, 0);
  ctx.closePath();
  isiTepiPentoldaki(ctx, '#ffb45c', garis);
  // Without this restore the arms drawn next would take on the lid's shift and tilt.
  ctx.restore();
}

function lengan(ctx: Ctx, sudut: number, garis: number) {
  // This arm keeps still and holds up a board whose star sits above the hand.
  jalurLengkung(ctx, -38, -58, -64, -54, -64, -84);
  goresAnggota(ctx, 8, KREM, garis);
  kotakBulatPentoldaki(ctx, -82, -112, 36, 26, 5, '#fff', 0.8 * garis);
  bintangPentoldaki(ctx, -64, -98, 9, '#f9b42f');
  // The waving hand moves on a circle of 32 units about (44, -62).
  jalurLengkung(ctx, 40, -60, 46, -62, 44 + 32 * Math.cos(sudut), -62 + 32 * Math.sin(sudut));
  goresAnggota(ctx, 9, KREM, garis);
}

export const gambarSiKualiVektor: Pelukis<SifatSiKuali> = (ctx, x, y, ukuran, tebal, sifat) => {
  const { tv = 0, lambai = 1, lompat = 0, sinar = 0 } = sifat;
  sinarSambutan(ctx, x, y - lompat, ukuran, tv, sinar);
  const garis = masukRuang(ctx, x, y - lompat, ukuran, tebal);
  panci(ctx, garis);
  tutup(ctx, tv, garis);
  // With `lambai` 1 the angle runs between -0.95 and -1.85 radians; with 0 the arm rests at -0.9.
  lengan(ctx, -0.9 - lambai * (0.5 + 0.45 * Math.sin(7 * tv)), garis);
  ctx.restore();
};
