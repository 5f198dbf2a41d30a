/*
 * Draws the sack that both runners stand in, with its bottom on y = 0 and its lip at `-tinggi`.
 * The sprite set is asked first. The path version fills the sack, weaves over it, prints the
 * number, and then draws the outline and the ribbon on top. The outline is built twice, because
 * the weave replaces the current path.
 */
import { jalurLengkung } from '../../../runtime/kanvas/jalur';
import { type Ctx, gradienTetapLomba, isiGarisLomba, type OpsiTeksLomba, tulisTeksLomba } from '../../mesin/kanvas';
import { PALET_KUALIBELANGA as PALET } from '../palet';
import { cobaSeniKualibelanga, type PoseKarung } from './seni';

/** Half its width at the bottom and at the lip. */
const DASAR = 64;
const BIBIR = 75;
const SUDUT = 18;
const LEKUK = 6;
const JAHITAN = [7, 6];
const GONI = gradienTetapLomba(-BIBIR, 0, BIBIR, 0, [PALET.goni, PALET.goni, PALET.goniGelap]);
const CETAK: OpsiTeksLomba = { tebal: 0 };
const POLOS: PoseKarung = {};

/**
 * `atas` is the lip's y and is negative. The lip has six scallops, each 150 / 6 = 25 wide; a
 * control point 11 higher lifts the middle of each by 5.5.
 */
function jalurKarung(ctx: Ctx, atas: number) {
  const lebarLekuk = (2 * BIBIR) / LEKUK;
  ctx.beginPath();
  ctx.moveTo(-BIBIR, atas);
  for (let i = 0; i < LEKUK; i++) {
    ctx.quadraticCurveTo(-BIBIR + (i + 0.5) * lebarLekuk, atas - 11, -BIBIR + (i + 1) * lebarLekuk, atas);
  }
  // Each `arcTo` draws a side up to a corner and rounds it. The second aims back at the lip's left
  // end, and closing the path adds that last side.
  ctx.arcTo(DASAR, 0, 0, 0, SUDUT);
  ctx.arcTo(-DASAR, 0, -BIBIR, atas, SUDUT);
  ctx.closePath();
}

/** Weave and seams, within the current path. */
function gambarTenunan(ctx: Ctx, tinggi: number) {
  ctx.save();
  // Clips to whatever path is current, so the caller must have just built the sack's outline.
  ctx.clip();
  ctx.beginPath();
  // Begins one sack height to the left, so that the strands that lean right also fill the upper
  // left corner.
  for (let x = -BIBIR - tinggi; x < BIBIR; x += 12) {
    ctx.moveTo(x, 0);
    ctx.lineTo(x + tinggi, -tinggi);
    ctx.moveTo(x + tinggi, 0);
    ctx.lineTo(x, -tinggi);
  }
  isiGarisLomba(ctx, null, 1.2, 'rgba(154,122,69,.28)');
  ctx.beginPath();
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    ctx.moveTo(sisi * (BIBIR - 13), 22 - tinggi);
    ctx.lineTo(sisi * (DASAR - 10), -10);
  }
  // The restore below ends the dashes along with the clip; later lines are solid again.
  ctx.setLineDash(JAHITAN);
  isiGarisLomba(ctx, null, 2.5, PALET.jahitan);
  ctx.restore();
}

export function gambarKarungKualibelanga(ctx: Ctx, pose = POLOS) {
  if (cobaSeniKualibelanga('karung', ctx, pose)) return;
  const { pita = PALET.kuali, tinggi = 112, nomor = '' } = pose;
  jalurKarung(ctx, -tinggi);
  isiGarisLomba(ctx, GONI(ctx), 0);
  gambarTenunan(ctx, tinggi);
  tulisTeksLomba(ctx, nomor, 4, -50, 36, '#6B4A22', CETAK);
  jalurKarung(ctx, -tinggi);
  isiGarisLomba(ctx, null);
  jalurLengkung(ctx, -BIBIR, 4 - tinggi, 0, 12 - tinggi, BIBIR, 4 - tinggi);
  ctx.lineTo(BIBIR - 1, 16 - tinggi);
  ctx.quadraticCurveTo(0, 24 - tinggi, 1 - BIBIR, 16 - tinggi);
  ctx.closePath();
  isiGarisLomba(ctx, pita, 3);
}
