/*
 * Draws the duel pill: one bar split between the two sides in proportion to their rates, with a
 * title over its middle. gambarPilAdu eases the opacity kept in M.pilA, takes its height from
 * yKenop, fills the shared kotak and paints plates and texts from back to front. It has to run in
 * hidden frames too, since the fade moves only when it is called.
 */
import { campur, jepitSatu } from '../../../runtime/kanvas/easing';
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { fmtAngka } from '../../../shared/angka';
import { bulatkan } from '../../../shared/bersih/saring';
import type { Sisi } from '../../../shared/tangga/sisi';
import { PALET } from '../../gaya';
import { CELAH_CHIP } from '../../hud/kanvas/pita';
import { gambarPelat, masukKe, PELAT_PEKAT } from '../../hud/pelat';
import { PUTIH, rataSisi, TANDA_SISI, TEKS_MAKS } from '../../hud/teks';
import { keLayarTangga, titikKakiLayar } from '../../kamera/layar';
import { keadaanTangga as S } from '../../keadaan';
import type { Ctx } from '../../seni/kanvas';
import { type OpsiTeksHias, teksHias } from '../../seni/teks';
import { type KotakLayar, keadaanMelayang as M } from '../keadaan';
import { kuasaiKini } from './kuasai';

const [TINGGI_PIL, TEPI] = [26, 3];
/** From chip to chip: any wider or further to a side, it would hide a sender. */
const KIRI = CELAH_CHIP.kiri + TEPI + 2;
/**
 * The frame adds TEPI on both sides, so the whole box ends 2 px short of either chip: a gap of 200
 * gives a pill of 190 and a box of 196.
 */
const LEBAR_PIL = CELAH_CHIP.kanan - TEPI - 2 - KIRI;
const LAJU = rataSisi({ huruf: 'teks', tebal: 3, maksW: 48 });
const JUDUL: OpsiTeksHias = { tebal: 4 };

const kotak: [x: number, y: number, lebar: number, tinggi: number] = [
  KIRI - TEPI,
  0,
  LEBAR_PIL + 2 * TEPI,
  TINGGI_PIL + 2 * TEPI,
];
const jangkar = { x: 0, y: 0 };

const teksBulatan = hafalkan(
  (sisi: Sisi, laju: number) => TANDA_SISI[sisi] + (laju >= 10 ? fmtAngka(laju) : String(laju).replace('.', ',')),
  TEKS_MAKS,
);
/**
 * Rounding comes before the text is looked up, so close rates share one entry: 3.46 reads "3,5". A
 * rate of 9.96 rounds to 10 and so gets the form without a decimal.
 */
const teksLaju = (sisi: Sisi) => teksBulatan(sisi, bulatkan(S.laju[sisi], S.laju[sisi] >= 10 ? 0 : 1));

function yKenop(): number {
  const kenop = S.vis.titik?.kenop;
  return kenop ? keLayarTangga(kenop.x, kenop.y, jangkar).y : titikKakiLayar().y - 100;
}

/** The two sides' rates above the host during a duel. Returns its box, which the next call refills. */
export function gambarPilAdu(ctx: Ctx): KotakLayar | null {
  M.pilA = campur(M.pilA, S.adu.on && S.rayakan <= 0 && !S.sinema?.jeda ? 1 : 0, 0.15);
  if (M.pilA < 0.02) return null;
  // Rates of 3 and 1 give NAIK three quarters of the width. The floor of 0.1 keeps two zero rates
  // from dividing by zero; the split is then 0, and TURUN's plate, drawn later, covers the whole
  // pill.
  const belah = LEBAR_PIL * jepitSatu(S.laju.naik / Math.max(0.1, S.laju.naik + S.laju.turun));
  const tengah = TINGGI_PIL / 2;
  kotak[1] = yKenop() - 46 - TEPI;
  masukKe(ctx, KIRI, kotak[1] + TEPI, 1, M.pilA);
  gambarPelat(ctx, -TEPI, -TEPI, kotak[2], kotak[3], 16, PELAT_PEKAT);
  gambarPelat(ctx, 0, 0, Math.max(TINGGI_PIL, belah), TINGGI_PIL, tengah, PALET.naik);
  gambarPelat(ctx, belah, 0, LEBAR_PIL - belah, TINGGI_PIL, tengah, '#9149C8');
  teksHias(ctx, teksLaju('naik'), 8, tengah, 15, PUTIH, LAJU.naik);
  teksHias(ctx, teksLaju('turun'), LEBAR_PIL - 8, tengah, 15, PUTIH, LAJU.turun);
  const judul = kuasaiKini().jenis === 'raksasa' ? 'RAKSASA' : 'ADU KUAT';
  teksHias(ctx, judul, LEBAR_PIL / 2, tengah, 17, PALET.emasTerang, JUDUL);
  ctx.restore();
  return kotak;
}
