/*
 * Paints a whole frame from back to front. `gambarFrame` first settles the values of the frame,
 * then draws the scene, the HUD and finally the flash and the demo label. Both versions share this
 * order and supply their own parts through `lapis`, where an optional part is skipped or has a
 * default. Whatever belongs to the world is drawn between `masukDunia` and a matching
 * `ctx.restore()`.
 */
import { laporkan } from '../../runtime/coba';
import { gambarSpanduk } from '../../runtime/kanvas/gambar-spanduk';
import { mulaiPanggung } from '../../runtime/kanvas/panggung';
import { gambarAwan } from '../dunia/langit/awan';
import { gambarKabutLembah } from '../dunia/langit/kabut';
import { gambarMenang } from '../host/puncak/gambar';
import {
  gambarBanner,
  gambarHitung,
  gambarKotakHud,
  gambarLapisHud,
  gambarPanah,
  gambarPetunjukKendali,
  gambarPitaArus,
} from '../hud/kanvas';
import { pasangKamera, titikBadanLayar } from '../kamera/layar';
import { gambarWarp } from '../kamera/warp';
import { keadaanTangga as S } from '../keadaan';
import { gambarPartikel } from '../partikel';
import { acakVisual } from '../seni/acak';
import type { Ctx } from '../seni/kanvas';
import { gambarBannerSinema, gambarRoketSinema, gambarSinema } from '../sinema';
import { LEBAR, TINGGI } from '../tetapan';
import { gambarLatar, pulihkanLatar } from './latar';
import type { LapisVersi, Lukis } from './tipe';
import { gambarIris, gambarKilat, gambarLabelDemo } from './tirai';

/**
 * Chosen once per frame and used for both passes through the world; separate values would make the
 * host tremble against the ground.
 */
const guncang = { x: 0, y: 0 };
const spanduk = { W: LEBAR, y: 0.62 * TINGGI, tahan: false };
/** Below this step the valley's fog rises. */
const BATAS_KABUT = 40;

/**
 * With `S.getar` at 0.5 the offset lies within 8 units either way; at 0.01 or less there is none.
 */
const acakGuncang = () => (S.getar > 0.01 ? (acakVisual() * 2 - 1) * S.getar * 16 : 0);

function mulaiBingkai(ctx: Ctx) {
  mulaiPanggung(ctx);
  const { x } = titikBadanLayar();
  // Follows the host by 12% of the gap per frame: from 100 towards 200 it moves to 112. A gap
  // above 400 is taken as a jump and closed at once.
  S.hxLayar = Math.abs(x - S.hxLayar) <= 400 ? S.hxLayar + 0.12 * (x - S.hxLayar) : x;
  guncang.x = acakGuncang();
  guncang.y = acakGuncang();
  S.frameN++;
}

function gambarSpandukTangga(ctx: Ctx, t: number) {
  // The banner is left out while the host is below step 0.
  if (S.vis.p < 0) return;
  spanduk.tahan = S.rayakan > 0 || S.sinema?.jeda === true;
  gambarSpanduk(ctx, t, spanduk);
}

function masukDunia(ctx: Ctx) {
  ctx.save();
  pasangKamera(ctx, guncang.x, guncang.y);
}

const lukisLangsung = (lukis: Lukis, ctx: Ctx, t: number) => lukis(ctx, t);

function gambarAdegan(ctx: Ctx, t: number, lapis: LapisVersi) {
  const { bungkusSinema = lukisLangsung } = lapis;
  gambarLatar(ctx, t);
  gambarSpandukTangga(ctx, t);
  masukDunia(ctx);
  lapis.dunia(ctx, t);
  ctx.restore();
  lapis.setelahDunia?.(ctx, t, guncang);

  gambarWarp(ctx, t);
  if (S.vis.p < BATAS_KABUT) gambarKabutLembah(ctx, S.vis.p, t);
  lapis.splash(ctx, t);
  bungkusSinema(gambarRoketSinema, ctx, t);
  // The world is entered a second time so that the host stands in front of the cards and the
  // cutscene's rocket, which are drawn in between.
  masukDunia(ctx);
  lapis.host(ctx, t);
  gambarMenang(ctx);
  ctx.restore();

  gambarAwan(ctx, S.vis.p, S.cam.x, S.cam.y, t, true);
  for (const prop of S.proyektil) lapis.proyektil(ctx, prop);
  gambarPartikel(ctx, true, false);
  bungkusSinema(gambarSinema, ctx, t);
  gambarIris(ctx);
}

function gambarHud(ctx: Ctx, t: number, lapis: LapisVersi) {
  gambarKotakHud(ctx, t);
  lapis.setelahKotak?.(ctx, t);
  // A version's own `pita` replaces the default one; the two are never drawn together.
  (lapis.pita ?? gambarPitaArus)(ctx, t);
  gambarPanah(ctx);
  lapis.adu(ctx, t);
  gambarLapisHud(ctx);
  // The scene made this call with `false` at the end; this second pass puts its particles above
  // the HUD drawn so far.
  gambarPartikel(ctx, true, true);
  gambarPetunjukKendali(ctx, t);
  lapis.setelahPetunjuk?.(ctx, t);
  gambarHitung(ctx);
  gambarBanner(ctx);
  gambarBannerSinema(ctx);
  lapis.palingAtas?.(ctx, t);
}

/** One frame of either version. One that fails stays as far as it got; `mulaiPanggung` drops what it left behind. */
export function gambarFrame(ctx: Ctx, lapis: LapisVersi) {
  try {
    mulaiBingkai(ctx);
    gambarAdegan(ctx, S.now, lapis);
    gambarHud(ctx, S.now, lapis);
    gambarKilat(ctx);
    if (S.labelDemo) gambarLabelDemo(ctx);
  } catch (galat) {
    pulihkanLatar();
    laporkan(galat);
  }
}
