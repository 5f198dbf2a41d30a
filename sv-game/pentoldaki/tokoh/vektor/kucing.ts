/*
 * Draws a cat that faces left, either lying down or upright; an upright one sits behind a bowl or
 * walks with a lean. The head opens a space of its own inside the body's, so its radius and
 * outline are given in the body's units and converted once more. Body, head and crown are layered
 * in that order, and each space that is entered is restored before its function returns.
 */
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { jalurLengkung } from '../../../runtime/kanvas/jalur';
import {
  elipsPentoldaki,
  garisPentoldaki,
  gelapkanWarnaPentoldaki,
  isiTepiPentoldaki,
  lingkaranPentoldaki,
  mahkotaPermataPentoldaki,
  WARNA_BULU_PENTOLDAKI,
} from '../../rupa';
import type { Pelukis, SifatKucing } from '../tipe';
import { busur, goresAnggota, jalurTungkai, masukRuang, mataTitik } from './pena';

/**
 * How far a closed eye bulges, as a share of the face's radius: -0.14 gives 24 * -0.14 = -3.4
 * units, an upward arc, and 0.1 gives a downward one of 2.4.
 */
const MATA = { buka: 0, senang: -0.14, tidur: 0.1 };

/** A cat's head of radius `r` round (x, y). */
function wajahKucing(
  ctx: Ctx,
  x: number,
  y: number,
  r: number,
  warna = WARNA_BULU_PENTOLDAKI[0],
  tebal = 0,
  mata: keyof typeof MATA = 'buka',
) {
  // The face is drawn with a radius of 24 units, and this size makes that come out as `r`: for r =
  // 22 the size is 91.7, and 24 * 0.917 = 22.
  const garis = masukRuang(ctx, x, y, r / 0.24, tebal);
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    ctx.beginPath();
    ctx.moveTo(22 * sisi, -6);
    ctx.lineTo(21 * sisi, -33);
    ctx.lineTo(2 * sisi, -21);
    isiTepiPentoldaki(ctx, warna, garis);
  }
  // Painted after the ears, so that it covers their lower ends.
  lingkaranPentoldaki(ctx, 0, 0, 24, warna, garis);
  elipsPentoldaki(ctx, -3, 11, 12, 8, '#ffe9c4');
  for (let i = -1; i <= 1; i++)
    garisPentoldaki(ctx, 7 * i - 1, -20, 6 * i - 2, -13, 3, gelapkanWarnaPentoldaki(warna, 0.72));
  // Runs twice, for eyes at -12 and 7: like the muzzle, they sit left of the centre, the way he
  // looks.
  for (let dx = -12; dx <= 7; dx += 19) {
    if (mata === 'buka') mataTitik(ctx, dx, -1, 3.8);
    else busur(ctx, dx, 0, 4.5, 24 * MATA[mata]);
  }
  elipsPentoldaki(ctx, -3, 6.5, 3.6, 2.6, '#ff7c96');
  ctx.restore();
}

function badan(ctx: Ctx, y: number, rx: number, ry: number, warna: string, garis: number) {
  elipsPentoldaki(ctx, 0, y, rx, ry, warna, garis);
  for (let i = 0; i < 3; i++) {
    // The stripes are shifted to the right, away from the head. With rx = 38 they start at about
    // -5, 7.5 and 20.
    const x = (i - 0.4) * 0.33 * rx;
    garisPentoldaki(ctx, x, y - 0.7 * ry, x - 2, y - 0.1 * ry, 5, gelapkanWarnaPentoldaki(warna, 0.72));
  }
}

function kepala(ctx: Ctx, x: number, y: number, r: number, sifat: SifatKucing, garis: number) {
  const terjaga = sifat.senang ? 'senang' : 'buka';
  // The colour may be undefined here; the face then falls back to the same first fur colour as the
  // body. Sleep wins over a glad look.
  wajahKucing(ctx, x, y, r, sifat.warna, garis, sifat.rebahan ? 'tidur' : terjaga);
  if (sifat.raja) mahkotaPermataPentoldaki(ctx, x, y - 0.9 * r, 36, 0.8 * garis);
}

function mangkok(ctx: Ctx, garis: number) {
  // The middle ball sits 4 units higher than its neighbours. The bowl comes afterwards and hides
  // the lower part of all three.
  for (let i = -1; i <= 1; i++) lingkaranPentoldaki(ctx, -30 + 11 * i, i ? -37 : -41, 7, '#b98a62', 0.5 * garis);
  ctx.beginPath();
  ctx.arc(-30, -35, 20, 0, Math.PI);
  ctx.closePath();
  isiTepiPentoldaki(ctx, '#fff', 0.8 * garis);
}

function tegak(ctx: Ctx, sifat: SifatKucing, warna: string, garis: number) {
  const { fase = 0, mangkok: duduk } = sifat;
  // A sitting cat skips this loop and shows no legs.
  for (let sisi = -1; sisi <= 1 && !duduk; sisi += 2) {
    // Both feet move outwards and inwards together, between 2 and 34 units from the middle. The
    // negative direction makes them point left.
    jalurTungkai(ctx, 18 * sisi, -28, sisi * (18 + 16 * Math.sin(fase)), -5, -0.6);
    goresAnggota(ctx, 10, warna, garis);
  }
  // The tail swings at half the pace of the legs, by up to 5 units.
  const kibas = 5 * Math.sin(fase / 2);
  jalurLengkung(ctx, 26, -36, 60, -44, 48 + kibas, -76);
  ctx.quadraticCurveTo(42 + kibas, -95, 55 + kibas, -92);
  goresAnggota(ctx, 9, warna, garis);
  if (duduk) badan(ctx, -30, 32, 30, warna, garis);
  else badan(ctx, -35, 38, 22, warna, garis);
  kepala(ctx, duduk ? -10 : -30, duduk ? -72 : -60, 24, sifat, garis);
  if (duduk) mangkok(ctx, garis);
}

export const gambarKucingVektor: Pelukis<SifatKucing> = (ctx, x, y, ukuran, tebal, sifat) => {
  const { warna = WARNA_BULU_PENTOLDAKI[0], rebahan } = sifat;
  const garis = masukRuang(ctx, x, y, ukuran, tebal);
  // Mirrors about the feet, so the cat turns to face right without moving from its spot.
  if (sifat.cermin) ctx.scale(-1, 1);
  if (rebahan) {
    badan(ctx, -22, 48, 22, warna, garis);
    kepala(ctx, -40, -24, 22, sifat, garis);
  } else {
    if (!sifat.mangkok) {
      // He leans downhill from a step back, or the cart would hide the head of the first in the row.
      ctx.translate(38, -4);
      // Turning after the shift makes the moved feet the pivot; a negative angle tips the top to
      // the left.
      ctx.rotate(-0.22);
    }
    tegak(ctx, sifat, warna, garis);
  }
  ctx.restore();
};
