/*
 * Draws a buyer facing right, with the legs first and the arms last, over the shirt and the head.
 * Cheering changes the eye, the mouth and the arms, while surprise only opens the mouth wider. The
 * same lean tilts the figure and is taken out again for the pushing hand, so both uses need the
 * one value.
 */
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { jalurLengkung } from '../../../runtime/kanvas/jalur';
import {
  elipsPentoldaki,
  gelapkanWarnaPentoldaki,
  isiTepiPentoldaki,
  kotakBulatPentoldaki,
  lingkaranPentoldaki,
  WARNA_KAOS_PENTOLDAKI,
  WARNA_KULIT_PENTOLDAKI,
  WARNA_RAMBUT_PENTOLDAKI,
} from '../../rupa';
import type { Pelukis, SifatPembeli } from '../tipe';
import {
  busur,
  goresAnggota,
  jalurLenganDorong,
  jalurTungkai,
  masukRuang,
  mataTitik,
  WARNA_MULUT,
  WARNA_PIPI,
} from './pena';

const CELANA = '#46507a';
const KEPALA_Y = -108;

function kepala(ctx: Ctx, sifat: SifatPembeli, kulit: string, garis: number) {
  lingkaranPentoldaki(ctx, 0, KEPALA_Y, 27, kulit, garis);
  ctx.beginPath();
  // The arc goes from the back of the head over the crown to the brow; the curve then returns to
  // (-12, -104), which leaves the face free.
  ctx.arc(0, KEPALA_Y, 27, 0.88 * Math.PI, -0.14 * Math.PI);
  ctx.quadraticCurveTo(-10, KEPALA_Y - 16, -12, KEPALA_Y + 4);
  ctx.closePath();
  isiTepiPentoldaki(ctx, sifat.rambut ?? WARNA_RAMBUT_PENTOLDAKI[0], garis);
  elipsPentoldaki(ctx, 0, -98, 5.5, 3.5, WARNA_PIPI);
  if (sifat.sorak) busur(ctx, 12, -107, 5, -3);
  else mataTitik(ctx, 12, -108, 3.8);
  lingkaranPentoldaki(ctx, 13, -94, sifat.kaget || sifat.sorak ? 7 : 5, WARNA_MULUT);
}

export const gambarPembeliVektor: Pelukis<SifatPembeli> = (ctx, x, y, ukuran, tebal, sifat) => {
  const { kaos = WARNA_KAOS_PENTOLDAKI[0], kulit = WARNA_KULIT_PENTOLDAKI[0], fase = 0, condong = 0.25 } = sifat;
  const garis = masukRuang(ctx, x, y, ukuran, tebal, condong);
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    // The legs swing against each other and meet at phase 0.
    jalurTungkai(ctx, 0, -42, sisi * 22 * Math.sin(fase), -6);
    goresAnggota(ctx, 13, CELANA, garis);
  }
  kotakBulatPentoldaki(ctx, -24, -86, 48, 48, 15, kaos, garis);
  kotakBulatPentoldaki(ctx, -20, -51, 40, 9, 4, gelapkanWarnaPentoldaki(kaos, 0.85));
  kepala(ctx, sifat, kulit, garis);
  // One pass draws the single pushing arm; only a cheering buyer starts at -1 and gets two.
  for (let sisi = sifat.sorak ? -1 : 1; sisi <= 1; sisi += 2) {
    // The hands bob twice in each walk cycle, between -140 and -130.
    if (sifat.sorak) jalurLengkung(ctx, 18 * sisi, -76, 44 * sisi, -92, 40 * sisi, -135 + 5 * Math.sin(2 * fase));
    else jalurLenganDorong(ctx, -70, 45, -62, condong);
    goresAnggota(ctx, 11, kulit, garis);
  }
  ctx.restore();
};
