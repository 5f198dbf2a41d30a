/*
 * Joins the camera aim, the two giants and the overlay into one object that works from the
 * cinematic in the state. Only the meatball and the overlay keep something between frames, so both
 * are built once here; the king is drawn afresh from the state.
 */
import type { Ctx } from '../../runtime/kanvas/jalur';
import type { KeadaanPentoldaki } from '../inti';
import { buatBaksoSinema } from './bakso';
import { bidikSinema } from './bidik';
import { buatLayarSinema } from './layar';
import { raksasaTampil } from './panggung';
import { gambarRajaRaksasaSinema } from './raja';
import type { BahanRaksasa, RaksasaPentoldaki } from './tipe';

/** Stages the cinematics. Giants and faces exist only as art: without it, camera and vignette play alone. */
export function buatRaksasaPentoldaki(bahan: BahanRaksasa): RaksasaPentoldaki {
  const { kamera } = bahan;
  const bakso = buatBaksoSinema(bahan);
  const gambarLayar = buatLayarSinema(kamera);

  function gambar(ctx: Ctx, S: KeadaanPentoldaki) {
    // Frames without a cinematic clear what the meatball remembers, so that the next one starts
    // anew.
    if (!S.sinema) return bakso.lupakan();
    ctx.save();
    // Keeps the giants out of the streamer's top space: with `atas` at 0.12 and a height of 960,
    // nothing shows above 115.2.
    if (kamera.atas > 0) {
      ctx.beginPath();
      ctx.rect(0, kamera.atas * kamera.H, kamera.W, kamera.H);
      ctx.clip();
    }
    // In a duel the order puts the king over the meatball.
    if (raksasaTampil(S, 'maju')) bakso.gambar(ctx, S, S.sinema);
    if (raksasaTampil(S, 'mundur')) gambarRajaRaksasaSinema(ctx, bahan, S, S.sinema);
    ctx.restore();
  }

  return {
    gambar,
    bidik(S) {
      if (S.sinema) bidikSinema(kamera, S, S.sinema);
    },
    gambarLayar(ctx, S) {
      if (S.sinema) gambarLayar(ctx, S, S.sinema);
    },
  };
}
