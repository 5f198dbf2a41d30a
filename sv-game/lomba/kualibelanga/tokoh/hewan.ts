/*
 * Draws two animals, a komodo that runs to the right and a goose that faces left. Each has one
 * module record that is refilled on every call and offered to the sprite set; the path version
 * follows when that declines. The path versions compute all motion from `t` and the strength
 * arguments, so the same arguments give the same picture. Helpers paint one body part each, and
 * the order in which the exported functions call them puts the far parts behind the near ones.
 */
import { jalurGaris, jalurLengkung } from '../../../runtime/kanvas/jalur';
import {
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  goresBatangLomba,
  isiGarisLomba,
  jalurElipsLomba,
  taruhLomba,
} from '../../mesin/kanvas';
import { PALET_KUALIBELANGA as PALET } from '../palet';
import { cobaSeniKualibelanga, type PoseKomodo, type PoseSoang } from './seni';

// ---------------------------------------------------------------- komodo

const SISIK = '#7C9A4E';
const SISIK_GELAP = '#5C7839';
const komodo: PoseKomodo = {};

function gambarKakiKomodo(ctx: Ctx, x: number, ayun: number, warna: string) {
  // Moves the origin to the hip, so that `ayun` swings the whole leg about its upper end.
  taruhLomba(ctx, x, -46, 1, ayun);
  jalurLengkung(ctx, 0, 0, -10, 20, -2, 36);
  ctx.lineTo(12, 37);
  goresBatangLomba(ctx, warna, 15, 3.5);
  ctx.restore();
}

function gambarBadanKomodo(ctx: Ctx, t: number) {
  jalurLengkung(ctx, -84, -79, -150, -52, -210, -66 + 8 * Math.sin(11 * t));
  // The tail is left open at its root: the fill closes it, but no line is drawn there. The body
  // ellipse that follows covers the joint.
  ctx.quadraticCurveTo(-156, -24, -80, -35);
  isiGarisLomba(ctx, SISIK);
  gambarElipsLomba(ctx, 0, -58, 112, 34, SISIK, 4);
  gambarElipsLomba(ctx, 6, -36, 66, 9, '#C9CF8E');
  // Six spots run from x = -132 on the tail to -57 on the body; the odd ones sit 9 higher, which
  // gives a zigzag.
  for (let i = 0; i < 6; i++) gambarElipsLomba(ctx, -132 + 15 * i, -52 - 2 * i - 9 * (i % 2), 4, 3, SISIK_GELAP);
}

function gambarKepalaKomodo(ctx: Ctx) {
  ctx.beginPath();
  ctx.moveTo(84, -80);
  ctx.bezierCurveTo(112, -108, 148, -102, 170, -86);
  ctx.bezierCurveTo(182, -76, 176, -62, 158, -59);
  // The path ends at the neck without being closed, so the outline does not cut the head off from
  // the body.
  ctx.quadraticCurveTo(124, -58, 100, -44);
  isiGarisLomba(ctx, SISIK);
  jalurLengkung(ctx, 132, -74, 150, -66, 174, -72);
  isiGarisLomba(ctx, null, 3);
  gambarElipsLomba(ctx, 138, -89, 8, 8, PALET.putih, 3);
  gambarElipsLomba(ctx, 141, -89, 3.5, 4, PALET.kumis);
  gambarElipsLomba(ctx, 165, -81, 2, 2, PALET.garis);
}

function gambarPakaianKomodo(ctx: Ctx, kibar: number) {
  gambarPelatLomba(ctx, -44, -95, 84, 46, 12, PALET.kuali, 3.5);
  jalurGaris(ctx, -34, -59, 30, -59);
  isiGarisLomba(ctx, null, 4, PALET.emas);
  // `kibar` enters with opposite signs at the middle and at the loose end, so the scarf ripples
  // and does not just move up and down as one piece.
  jalurLengkung(ctx, 98, -90, 76, -114 - kibar, 46, -116 + kibar);
  ctx.lineTo(54, -100 + kibar);
  ctx.quadraticCurveTo(76, -98 - kibar, 96, -82);
  isiGarisLomba(ctx, PALET.kualiTerang, 3);
  jalurLengkung(ctx, 98, -89, 96, -66, 108, -50);
  goresBatangLomba(ctx, PALET.kualiTerang, 10);
}

/** `lari` is how hard it runs, from 0; only the sprite art opens its mouth. */
export function gambarKomodoKualibelanga(ctx: Ctx, skala = 1, t = 0, lari = 1, buka = false) {
  komodo.skala = skala;
  komodo.t = t;
  komodo.lari = lari;
  komodo.buka = buka;
  if (cobaSeniKualibelanga('komodo', ctx, komodo)) return;
  // Each leg of a pair is half a stride behind the other, and the front pair a quarter ahead of the hind one.
  const belakang = 0.6 * lari * Math.sin(22 * t);
  const depan = 0.6 * lari * Math.cos(22 * t);
  taruhLomba(ctx, 0, 0, skala);
  // The far legs are darker and go behind the body, the near ones in front. Swings stay within 0.6
  // * `lari` radians, so at 0 the legs and the scarf stand still while the tail goes on waving.
  gambarKakiKomodo(ctx, -30, -belakang, SISIK_GELAP);
  gambarKakiKomodo(ctx, 92, -depan, SISIK_GELAP);
  gambarBadanKomodo(ctx, t);
  gambarKakiKomodo(ctx, -62, belakang, SISIK);
  gambarKakiKomodo(ctx, 62, depan, SISIK);
  gambarKepalaKomodo(ctx);
  gambarPakaianKomodo(ctx, 7 * lari * Math.sin(16 * t));
  ctx.restore();
}

// ---------------------------------------------------------------- goose

const PARUH = '#FF9A2A';
const soang: PoseSoang = {};

function gambarBadanSoang(ctx: Ctx) {
  ctx.beginPath();
  // Both legs go into one path, for one stroke. The body is painted later and hides their tops.
  for (let x = -4; x <= 16; x += 20) {
    ctx.moveTo(x, -24);
    ctx.lineTo(x, -4);
    ctx.lineTo(x - 11, -4);
  }
  goresBatangLomba(ctx, PARUH, 4, 2.5);
  jalurLengkung(ctx, 30, -58, 46, -58, 58, -68);
  ctx.quadraticCurveTo(58, -42, 36, -30);
  isiGarisLomba(ctx, PALET.putih, 3.5);
  gambarElipsLomba(ctx, 6, -43, 40, 25, PALET.putih, 4);
}

function gambarKepalaSoang(ctx: Ctx, t: number) {
  // Only the tip of the lower beak moves, 2 units each way, which makes it chatter.
  const ceriwis = 2 * Math.sin(20 * t);
  jalurGaris(ctx, -9, 2, -28, 9 + ceriwis);
  ctx.lineTo(-7, 9);
  isiGarisLomba(ctx, '#E07A12', 2.5);
  gambarElipsLomba(ctx, 0, 0, 14, 13, PALET.putih, 3.5);
  jalurLengkung(ctx, -10, -6, -22, -5, -32, 3);
  ctx.lineTo(-9, 4);
  ctx.closePath();
  isiGarisLomba(ctx, PARUH, 2.5);
  gambarElipsLomba(ctx, -2, -2, 2.6, 3, PALET.kumis);
  jalurGaris(ctx, -7, -5, 5, -10);
  isiGarisLomba(ctx, null, 3);
}

/** A goose that faces left; `patuk` and `sayap`, from 0 to 1, are how far it pecks and lifts its wing. */
export function gambarSoangKualibelanga(ctx: Ctx, skala = 1, t = 0, patuk = 0, sayap = 0) {
  soang.skala = skala;
  soang.t = t;
  soang.patuk = patuk;
  soang.sayap = sayap;
  if (cobaSeniKualibelanga('soang', ctx, soang)) return;
  // The head goes from (-36, -108) at rest to (-62, -74) at a full peck. The neck's end is
  // computed from the same `x` and `y`, so the two stay joined.
  const x = -36 - 26 * patuk;
  const y = -108 + 34 * patuk;
  taruhLomba(ctx, 0, 0, skala);
  jalurLengkung(ctx, -18, -48, -20 - 8 * patuk, -84 + 10 * patuk, x + 2, y + 2);
  goresBatangLomba(ctx, PALET.putih, 14, 3.5);
  gambarBadanSoang(ctx);
  // Paints over the outline between neck and body.
  gambarElipsLomba(ctx, -20, -60, 6.5, 9, PALET.putih);
  // The wing turns about its shoulder because the ellipse lies off centre in this frame. From rest
  // to fully lifted the angle goes from -0.2 to -1 radian, and a negative turn raises the wing's
  // outer end.
  taruhLomba(ctx, -6, -46, 1, -0.2 - 0.8 * sayap);
  jalurElipsLomba(ctx, 22, 0, 26, 12);
  isiGarisLomba(ctx, '#ECE7E0', 3);
  ctx.restore();
  // Needs no save of its own, as the last restore undoes this move together with the scale.
  ctx.translate(x, y);
  gambarKepalaSoang(ctx, t);
  ctx.restore();
}
