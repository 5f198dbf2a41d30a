/*
 * Fills the slots of the common frame with this version's drawing. Most slots pass straight on to
 * one room; the others set the order within a slot, fade what would collide, or fall back on the
 * common drawing. The pill's box and the podium's opacity link slots that otherwise know nothing
 * of each other.
 */
import { gambarProyektil } from '../efek';
import type { LapisVersi, Lukis } from '../game/tipe';
import { gambarHost } from '../host/gambar';
import { pudarkan } from '../host/lukis';
import { segarkanTitikHost } from '../host/rig/letak';
import { gambarPitaArus } from '../hud/kanvas';
import { keadaanTangga as S } from '../keadaan';
import type { KartuSplash } from '../tipe-visual';
import { gambarAksiBelakang, gambarAksiDepan, gambarProyektilBaru } from './aksi';
import { gambarDuniaMelayang } from './batu/dunia';
import {
  gambarAvatarSinema,
  gambarBarKuasai,
  gambarKabarGabung,
  gambarPilAdu,
  gambarPodiumM,
  gambarSplashM,
  pekatPodium,
} from './hud';
import { keadaanMelayang } from './keadaan';
import { presetKualitasM } from './kualitas';
import type { LapisPenonton } from './penonton/lapis';
import { tanpaKameraSinema } from './sinema';
import { gambarSorotHost } from './sorot-host';

/** The podium would lie on it. */
const diBawahPodium =
  (lukis: Lukis): Lukis =>
  (ctx, t) => {
    // The factor runs against the podium's own, so at 0.3 of its opacity this layer keeps 0.7. The
    // restore below closes the state that pudarkan opens.
    pudarkan(ctx, 1 - pekatPodium(t));
    lukis(ctx, t);
    ctx.restore();
  };

const kartuMega = ({ hidup, tier }: KartuSplash) => hidup && tier === 4;

/** What this version puts into the common frame. */
export const buatLapisMelayang = (penonton: LapisPenonton, saatPodium: () => void): LapisVersi => ({
  dunia(ctx, t) {
    segarkanTitikHost();
    gambarDuniaMelayang(ctx, t);
    gambarAksiBelakang(ctx, t);
  },
  setelahDunia: penonton.gambar,
  // The preset is read in every frame, so a change of quality alters the number of cards at once,
  // between 1 and 3 a side.
  splash: (ctx, t) => gambarSplashM(ctx, t, presetKualitasM().splashSisi),
  bungkusSinema: tanpaKameraSinema,
  host(ctx, t) {
    gambarSorotHost(ctx, t);
    gambarHost(ctx, t);
    // A ship's side hangs where a mega card has its face.
    pudarkan(ctx, S.splash.some(kartuMega) ? 1 - 0.85 * S.besarA : 1);
    gambarAksiDepan(ctx, t);
    ctx.restore();
  },
  // The new actions get the first chance; the common projectile is drawn only if they did not
  // handle this one.
  proyektil(ctx, prop) {
    if (!gambarProyektilBaru(ctx, prop)) gambarProyektil(ctx, prop);
  },
  setelahKotak: diBawahPodium(gambarBarKuasai),
  pita: diBawahPodium(gambarPitaArus),
  adu(ctx) {
    // Null is stored as well, which frees the space again once the pill has faded.
    keadaanMelayang.pilKotak = gambarPilAdu(ctx);
  },
  setelahPetunjuk(ctx, t) {
    gambarKabarGabung(ctx, t);
    gambarPodiumM(ctx, t, saatPodium);
  },
  palingAtas: gambarAvatarSinema,
});
