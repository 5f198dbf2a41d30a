/*
 * Paints the sky from back to front: gradient, stars, moon, sun, hills, islands, haze and cloud
 * sea. The weights of the blended skies set how strongly the parts show, and a lower quality drops
 * the hills first, then the islands. The steps leave opacity and fill changed, and the closing
 * restore puts them back.
 */
import { isiPanggung } from '../../../runtime/kanvas/panggung';
import type { TitikGambar } from '../../jalur';
import { presetKualitas } from '../../keadaan';
import type { Ctx } from '../../seni/kanvas';
import { gambarBintangLangit, gambarBulan, gambarMatahari } from './angkasa';
import { BOBOT_MIN, bobotZona, LANGIT } from './bobot';
import { gambarBukit, gambarPulauParalaks } from './kejauhan';
import { gambarLautAwan } from './laut-awan';
import { ATAS_KABUT, suasanaLangit } from './suasana';

function tirai(ctx: Ctx, isi: string | CanvasGradient, pekat: number, dari?: number) {
  ctx.globalAlpha = pekat;
  ctx.fillStyle = isi;
  isiPanggung(ctx, dari);
}

/** The whole sky for the host's step `pos`, in screen units, on a canvas that the screen fills. */
export function gambarLangit(ctx: Ctx, pos: number, cam: TitikGambar, t: number) {
  const suasana = suasanaLangit(ctx, pos);
  // Must follow suasanaLangit, which may call bobotZona for a rounded step and so overwrite this
  // same list.
  const bobot = bobotZona(pos);
  const senja = bobot[LANGIT.senja];
  const jurang = bobot[LANGIT.jurang];
  const { paralaks } = presetKualitas();
  ctx.save();
  tirai(ctx, suasana.langit, 1);
  gambarBintangLangit(ctx, Math.max(senja, 0.85 * jurang), cam, t);
  gambarBulan(ctx, Math.max(senja, 0.6 * jurang));
  gambarMatahari(ctx, suasana.matahari, t);
  if (paralaks >= 2) gambarBukit(ctx, pos, bobot, cam, suasana.bukit);
  if (paralaks > 0) gambarPulauParalaks(ctx, bobot, cam, t);
  tirai(ctx, suasana.kabut, 1, ATAS_KABUT);
  gambarLautAwan(ctx, bobot, cam, t);
  if (senja > BOBOT_MIN) tirai(ctx, 'rgb(36,14,58)', 0.14 * senja);
  ctx.restore();
}
