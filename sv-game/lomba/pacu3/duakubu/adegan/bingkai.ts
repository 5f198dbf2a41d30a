/*
 * Paints one frame of the mode with two teams from back to front: river, boats, near river, name
 * pills, shouts, supporters, effects and HUD. Positions come from `D.V`, so the step that moves
 * the boats has to run before this.
 */
import { isiPanggung } from '../../../../runtime/kanvas/panggung';
import type { Ctx } from '../../../mesin/kanvas';
import { PALET_PACU3 as PALET } from '../../palet';
import type { AnimasiAksiDuaKubuPacu3 as Animasi } from '../aksi';
import type { EfekDuaKubuPacu3 } from '../efek';
import { gambarHudDuaKubuPacu3 } from '../hud';
import { gambarTandaLajur } from '../hud/tanda-lajur';
import { tampakNamaDekat } from '../hud/tata-splash';
import type { KonteksDuaKubuPacu3 as Konteks } from '../konteks';
import { LAJUR_DUAKUBU_PACU3 as LAJUR } from '../lajur';
import { gambarPendukungDuaKubuPacu3 } from './pendukung';
import { gambarPerahuDuaKubuPacu3 } from './perahu';
import { gambarSungaiBelakang, gambarSungaiDepan } from './sungai';

/** One frame, from the sky to the HUD. */
export function gambarBingkaiDuaKubuPacu3(ctx: Ctx, D: Konteks, K: Animasi, efek: EfekDuaKubuPacu3) {
  const { T, V } = D;
  ctx.fillStyle = PALET.latar;
  isiPanggung(ctx);
  gambarSungaiBelakang(ctx, D);
  // `mundur` has the far lane and goes first, so that the near boat covers it where they overlap.
  gambarPerahuDuaKubuPacu3(ctx, D, K, 'mundur');
  gambarPerahuDuaKubuPacu3(ctx, D, K, 'maju');
  gambarSungaiDepan(ctx, D);
  T.pil(ctx, V.xTampil.mundur - 18.4, LAJUR.mundur.air + 30, T.PELARI.mundur, 'mundur', 18);
  ctx.globalAlpha = tampakNamaDekat(D);
  T.pil(ctx, V.xTampil.maju - 138, LAJUR.maju.air + 30, T.PELARI.maju, 'maju', 18);
  // Without this reset the shouts and what follows would inherit the fading of the near boat's
  // pill.
  ctx.globalAlpha = 1;
  K.gambarSeru(ctx);
  gambarPendukungDuaKubuPacu3(ctx, D, 'mundur');
  gambarPendukungDuaKubuPacu3(ctx, D, 'maju');
  gambarTandaLajur(ctx, D, K, 'mundur', null);
  efek.gambar(ctx);
  gambarHudDuaKubuPacu3(ctx, D, K);
}
