// Placing sprites the way the races' rigs are written: scale first, angles in degrees, clockwise.

import { DERAJAT } from '../../../runtime/kanvas/jalur';
import { gambarSprite, type OpsiSprite, titikSprite } from '../../../runtime/kanvas/sprite/letak';
import type { BentukSprite, Sprite, Titik } from '../../../runtime/kanvas/sprite/tipe';
import { type Ctx, isiGarisLomba, jalurBintangLomba } from '../kanvas';

const opsi: OpsiSprite = {};
const hasil: [number, number] = [0, 0];

function atur(skala: number, putar: number, cermin: boolean, jangkar?: Titik): OpsiSprite {
  opsi.skala = skala;
  opsi.sudut = putar * DERAJAT;
  opsi.cermin = cermin;
  opsi.jangkar = jangkar;
  return opsi;
}

/** Draws a sprite with its pivot, or with `jangkar`, on (x, y). A missing one draws nothing. */
export function gambarSpriteLomba(
  ctx: Ctx,
  sprite: Sprite | null,
  x: number,
  y: number,
  skala: number,
  putar = 0,
  cermin = false,
  jangkar?: Titik,
) {
  gambarSprite(ctx, sprite, x, y, atur(skala, putar, cermin, jangkar));
}

/** Where a point of the frame lands when it is drawn so. The answer is overwritten by the next call. */
export const titikSpriteLomba = (
  sprite: BentukSprite,
  titik: Titik,
  x: number,
  y: number,
  skala: number,
  putar = 0,
  cermin = false,
  jangkar?: Titik,
): Titik => titikSprite(sprite, titik, x, y, atur(skala, putar, cermin, jangkar), hasil);

/** The direction from one point to another, in degrees. */
export const sudutArahLomba = (dari: Titik, ke: Titik): number =>
  Math.atan2(ke[1] - dari[1], ke[0] - dari[0]) / DERAJAT;

/** Draws a part of a frame, given in its full-size pixels, with that part's upper left corner on (x, y). */
export function gambarPotonganLomba(
  ctx: Ctx,
  { bmp, w, h }: Sprite,
  x: number,
  y: number,
  skala: number,
  lebar: number,
  tinggi: number,
  kiri = 0,
  atas = 0,
) {
  const rapatX = bmp.width / w;
  const rapatY = bmp.height / h;
  ctx.drawImage(
    bmp,
    kiri * rapatX,
    atas * rapatY,
    lebar * rapatX,
    tinggi * rapatY,
    x,
    y,
    lebar * skala,
    tinggi * skala,
  );
}

/** The white twinkle on metal. */
export function gambarKilauLomba(ctx: Ctx, x: number, y: number, r: number) {
  jalurBintangLomba(ctx, x, y, r, 0, 4, 0.3);
  isiGarisLomba(ctx, '#FFFFFF', 0);
}

export function gambarKeringatLomba(ctx: Ctx, x: number, y: number) {
  ctx.beginPath();
  ctx.moveTo(x, y - 9);
  ctx.bezierCurveTo(x + 6, y - 1, x + 6, y + 4, x, y + 4);
  ctx.bezierCurveTo(x - 6, y + 4, x - 6, y - 1, x, y - 9);
  isiGarisLomba(ctx, '#9EDBFF', 2);
}
