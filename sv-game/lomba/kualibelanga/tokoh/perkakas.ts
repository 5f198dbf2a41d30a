/*
 * Draws a ladle, a spatula and a trophy at a place given by arguments, as well as a twinkle and a
 * heart. The three tools each keep a pose record, which `letakkan` fills with the place before the
 * sprite set is asked; the fallback puts its paths into a frame at the same place. The trophy's
 * path version is built with the ladle and the twinkle, and both runners borrow from here too.
 */
import { jalurGaris, jalurLengkung } from '../../../runtime/kanvas/jalur';
import {
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  goresBatangLomba,
  gradienTetapLomba,
  isiGarisLomba,
  jalurBintangLomba,
  jalurHatiLomba,
  taruhLomba,
} from '../../mesin/kanvas';
import { PALET_KUALIBELANGA as PALET } from '../palet';
import { cobaSeniKualibelanga, type PoseAksiMundur, type PoseUi } from './seni';

// Ladle, spatula and trophy, which are told their place, and the heart of a like.

const EMAS = gradienTetapLomba(-54, 0, 54, 0, [PALET.emasTerang, PALET.emas, PALET.emasTua]);
const KILAP = 'rgba(255,255,255,.65)';

const centong: PoseUi = { kunci: 'centong' };
const piala: PoseUi = { kunci: 'piala' };
const sutil: PoseAksiMundur = { kunci: 'sutil' };

/**
 * Changes the given record and returns that same one, so it can be filled inside the call that
 * uses it. `rot` goes back to 0 when left out, and fields not named here, such as the trophy's
 * `t`, keep what the caller wrote.
 */
function letakkan<Pose extends PoseUi | PoseAksiMundur>(pose: Pose, x: number, y: number, skala: number, rot = 0) {
  pose.x = x;
  pose.y = y;
  pose.skala = skala;
  pose.rot = rot;
  return pose;
}

/** A white twinkle of four points. */
export function gambarKerlip(ctx: Ctx, x: number, y: number, r: number) {
  jalurBintangLomba(ctx, x, y, r, 0, 4, 0.3);
  isiGarisLomba(ctx, PALET.putih, 0);
}

export function gambarCentongKualibelanga(ctx: Ctx, x: number, y: number, skala = 1, rot = 0, emas = true) {
  // With `emas` false the sprite set is not asked at all, and the paths below paint the ladle in
  // plain wood colours.
  if (emas && cobaSeniKualibelanga('ui', ctx, letakkan(centong, x, y, skala, rot))) return;
  taruhLomba(ctx, x, y, skala, rot);
  // The origin lies on the handle, 10 below its top end, so a hand placed there grips the ladle
  // just under its bowl. The bowl is painted second and covers that end.
  gambarPelatLomba(ctx, -5, -10, 10, 70, 5, emas ? '#E9A92A' : '#C8955A', 3.5);
  gambarElipsLomba(ctx, 0, -26, 24, 20, emas ? PALET.emas : '#E8C48A', 3.5);
  gambarElipsLomba(ctx, -8, -32, 8, 5, KILAP);
  ctx.restore();
}

export function gambarSutilKualibelanga(ctx: Ctx, x: number, y: number, skala = 1, rot = 0) {
  if (cobaSeniKualibelanga('aksi-mundur', ctx, letakkan(sutil, x, y, skala, rot))) return;
  taruhLomba(ctx, x, y, skala, rot);
  // The handle comes before the blade, whose lower edge at y = 2 overlaps its top by 2 units.
  gambarPelatLomba(ctx, -6, 0, 12, 70, 6, '#8A5A2B', 3.5);
  jalurGaris(ctx, -13, 2, -22, -28);
  ctx.bezierCurveTo(-22, -44, 22, -44, 22, -28);
  ctx.lineTo(13, 2);
  ctx.closePath();
  isiGarisLomba(ctx, '#B9C0CC', 3.5);
  jalurGaris(ctx, -12, -28, -7, -9);
  isiGarisLomba(ctx, null, 3, KILAP);
  ctx.restore();
}

/** The "Piala Centong", standing on (x, y). */
export function gambarPialaKualibelanga(ctx: Ctx, x: number, y: number, skala = 1, t = 0) {
  piala.t = t;
  if (cobaSeniKualibelanga('ui', ctx, letakkan(piala, x, y, skala))) return;
  taruhLomba(ctx, x, y, skala);
  // `sisi` mirrors one curve into the left and right handles. They are painted first, so the cup
  // hides their inner ends.
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    ctx.beginPath();
    ctx.moveTo(sisi * 50, -138);
    ctx.bezierCurveTo(sisi * 92, -146, sisi * 82, -92, sisi * 32, -88);
    goresBatangLomba(ctx, PALET.emas, 7);
  }
  jalurLengkung(ctx, -30, -22, -6, -34, -9, -76);
  ctx.lineTo(9, -76);
  ctx.quadraticCurveTo(6, -34, 30, -22);
  isiGarisLomba(ctx, EMAS(ctx));
  // The foot reaches from -24 to 0, so its bottom edge rests on the given `y`.
  gambarPelatLomba(ctx, -46, -24, 92, 24, 6, '#8A5A2B');
  gambarElipsLomba(ctx, 0, -150, 54, 12, '#C9861A', 4);
  // Drawn inside the trophy's frame, so its 0.9 is multiplied by the trophy's own scale.
  gambarCentongKualibelanga(ctx, 22, -150, 0.9, 0.5);
  // The cup's front comes after the ladle, which so stands inside it.
  ctx.beginPath();
  // Follows the near half of the rim from right to left, then the bowl down to -68 and up again.
  // The far half of the dark mouth stays in view behind the ladle.
  ctx.ellipse(0, -150, 54, 12, 0, 0, Math.PI);
  ctx.bezierCurveTo(-54, -92, -30, -68, 0, -68);
  ctx.bezierCurveTo(30, -68, 54, -92, 54, -150);
  isiGarisLomba(ctx, EMAS(ctx));
  // The radius pulses between 5 and 11.
  gambarKerlip(ctx, -26, -124, 8 + 3 * Math.sin(10 * t));
  ctx.restore();
}

export function gambarHatiLikeKualibelanga(ctx: Ctx, ukuran: number, warna: string) {
  jalurHatiLomba(ctx, 0, 0, ukuran);
  isiGarisLomba(ctx, warna, 3);
}
