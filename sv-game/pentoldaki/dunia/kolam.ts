/*
 * Draws the pond at the foot of the slope, from sprites or else as vector ellipses, and then lays
 * moving ripples over it. Both versions take their place and size from the slope's KOLAM, so the
 * picture matches the pond that the rest of the game uses.
 */
import { campur } from '../../runtime/kanvas/easing';
import { jalurElips } from '../../runtime/kanvas/jalur';
import { gambarSprite, type OpsiSprite } from '../../runtime/kanvas/sprite/letak';
import { KOLAM_PENTOLDAKI as KOLAM } from '../lereng';
import { elipsPentoldaki, lingkaranPentoldaki } from '../rupa';
import { type Lukisan, mulaiDiDunia, skalaSprite, spriteMalamPentoldaki, TEPI, taruhDiDunia } from './lukisan';
import { gambarPohonBulat } from './pemandangan-vektor';

const TEPI_KIRI = KOLAM.x - KOLAM.rx;
/** Metres of water in the pond's frame. */
const LEBAR_AIR_SENI = 6.6;
/** Centimetres from the pond's centre; the last one is in flower. */
// biome-ignore format: a short table
const TERATAI = [[-160, -5], [90, 12], [190, -10]];
/**
 * The flattening stays fixed; `skala` is set before each drawing.
 */
const opsiKolam: OpsiSprite = { skala: 1, sy: 0.8 };

function gambarKolamSprite(lukisan: Lukisan): boolean {
  const { ctx, kam } = lukisan;
  const kolam = spriteMalamPentoldaki(lukisan, 'rintangan.kolam');
  if (!kolam) return false;
  taruhDiDunia(lukisan, 'rintangan.pohon-kolam', TEPI_KIRI - 1.4, 0.02, 0.9);
  taruhDiDunia(lukisan, 'rintangan.bangku', TEPI_KIRI - 3.4, 0.02);
  // Fits the 6.6 m of painted water to the pond's real width: with an `rx` of 2.64 the frame is
  // drawn at 0.8 of its size.
  opsiKolam.skala = skalaSprite(kolam, (kam.skala() * 2 * KOLAM.rx) / LEBAR_AIR_SENI);
  // The result tells gambarKolam whether the vector pond is still needed.
  return gambarSprite(ctx, kolam, kam.keX(KOLAM.x), kam.keY(KOLAM.air), opsiKolam);
}

function gambarKolamVektor(lukisan: Lukisan) {
  const { ctx } = lukisan;
  mulaiDiDunia(lukisan, TEPI_KIRI - 1.6, 0);
  gambarPohonBulat(ctx, 220, 85, lukisan.malam, TEPI);
  ctx.restore();
  // The tree has its own origin on the bank; from here on everything is measured from the pond's
  // centre.
  mulaiDiDunia(lukisan, KOLAM.x, KOLAM.air);
  // The stone rim is this larger ellipse, of which the water leaves 25 cm showing at the sides and
  // 12 above and below.
  elipsPentoldaki(ctx, 0, 0, 100 * KOLAM.rx + 25, 100 * KOLAM.ry + 12, '#a89e9a', TEPI);
  elipsPentoldaki(ctx, 0, 0, 100 * KOLAM.rx, 100 * KOLAM.ry, '#5ab8d8', 0.7 * TEPI);
  for (const daun of TERATAI) elipsPentoldaki(ctx, daun[0], daun[1], 22, 9, '#58b85a', 0.6 * TEPI);
  lingkaranPentoldaki(ctx, TERATAI[2][0], TERATAI[2][1] - 7, 9, '#ff9ec0', 0.6 * TEPI);
  ctx.restore();
}

function gambarRiak(lukisan: Lukisan) {
  const { ctx, t } = lukisan;
  mulaiDiDunia(lukisan, KOLAM.x, KOLAM.air);
  ctx.strokeStyle = 'rgba(255,255,255,.55)';
  ctx.lineWidth = TEPI;
  for (let i = 0; i < 3; i++) {
    // Three ripples a third of a cycle apart: at t = 1 their ages are 0.35, 0.68 and 0.02. Each
    // grows while it fades, so its jump back to the start is not seen.
    const umur = (0.35 * t + i / 3) % 1;
    ctx.globalAlpha = 1 - umur;
    jalurElips(ctx, (i - 1) * 120, 0, campur(30, 100, umur), campur(8, 23, umur));
    ctx.stroke();
  }
  ctx.restore();
}

/** The pond at the foot of the slope, with its tree. */
export function gambarKolam(lukisan: Lukisan) {
  // The pond lies at the start of the slope, so it is skipped once the view's left edge is 2 m
  // past its right end.
  if (lukisan.kam.kiri() >= KOLAM.x + KOLAM.rx + 2) return;
  if (!gambarKolamSprite(lukisan)) gambarKolamVektor(lukisan);
  gambarRiak(lukisan);
}
