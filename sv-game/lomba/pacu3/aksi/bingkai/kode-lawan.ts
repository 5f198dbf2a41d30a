/*
 * Builds the hindrances' figures out of canvas shapes, some from the points of the frame table and
 * some from plain numbers around the pivot. Long bodies first move the origin to the mouth or
 * snout, after which lengths are fractions of the body. No function here undoes such a move, so
 * each call needs a save and restore around it, as the drawing of a frame gives it. Parts drawn
 * early are partly hidden by later ones.
 */
import { jalurGaris, jalurLengkung } from '../../../../runtime/kanvas/jalur';
import {
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  goresBatangLomba,
  isiGarisLomba,
  jalurElipsLomba,
} from '../../../mesin/kanvas';
import { PALET_PACU3 as PALET } from '../../palet';
import { baji, bulatan, mata, TEBAL } from './goresan';
import { kotakBingkaiAksiPacu3 as kotakDari, titikBingkaiAksiPacu3 as titikDari } from './ukuran';

// The hindrances from paths, facing left. They leave the context moved.

export function gambarPatin(ctx: Ctx, bingkai: `patin-${'a' | 'b'}`) {
  const mulut = titikDari(bingkai, 'mulut');
  const ekor = titikDari(bingkai, 'ekor');
  const panjang = Math.hypot(ekor.x - mulut.x, ekor.y - mulut.y);
  ctx.translate(mulut.x, mulut.y);
  // Lays the x axis along the body from mouth to tail, so the shapes below can be drawn as if it
  // lay flat. In 'patin-a' the tail is 46.5 pixels right of the mouth and 74.5 above it, a turn of
  // about 58 degrees anticlockwise.
  ctx.rotate(Math.atan2(ekor.y - mulut.y, ekor.x - mulut.x));
  // The fin is widest at the tail and narrows toward the body. Its tip at 0.7 is hidden, since the
  // body drawn next reaches 0.88 of the length.
  baji(ctx, '#6F85A3', panjang + 2, 0, 10, 0.7 * panjang, 0);
  bulatan(ctx, '#9AAAC4', 0.42 * panjang, 0, 0.46 * panjang, 13);
  mata(ctx, 8, -4);
}

function gambarKakiBebek(ctx: Ctx, x: number, atas: number, bawah: number) {
  jalurGaris(ctx, x, atas, x, bawah);
  // Continues the line from the bottom of the leg, so the toes point left, the way the bird faces.
  ctx.lineTo(x - 3, bawah);
  isiGarisLomba(ctx, null, TEBAL, PALET.emasTua);
}

/**
 * The pivot is at the feet, so y = 0 is the ground and the body is built upward from it. Only the
 * wing's tip comes from the table.
 */
export function gambarIndukBebek(ctx: Ctx) {
  const bulu = '#FFF6E8';
  const sayap = titikDari('induk-bebek', 'sayap');
  gambarKakiBebek(ctx, -4, -10, 0);
  gambarKakiBebek(ctx, 5, -10, 0);
  bulatan(ctx, bulu, 2, -22, 18, 15);
  baji(ctx, bulu, 0, -25, 7, sayap.x, sayap.y);
  baji(ctx, PALET.emasTua, -11, -45, 3.5, -22, -44);
  bulatan(ctx, bulu, -4, -46, 10);
  mata(ctx, -8, -48, 1.6);
}

export function gambarAnakBebek(ctx: Ctx, berenang: boolean, t: number) {
  const bulu = '#FFD84A';
  // The swimmer's pivot is at the water line. Without this shift the body would end at -4, above
  // the water; with it the body dips 1 below, and no legs are drawn.
  if (berenang) ctx.translate(0, 5);
  else {
    // The sine less 1 stays between -2 and 0, so a foot lifts by up to 2 but never sinks under the
    // ground. The other leg takes the opposite sign, so when one stands at 0 the other is at -2.
    gambarKakiBebek(ctx, -3, -6, Math.sin(18 * t) - 1);
    gambarKakiBebek(ctx, 2, -6, -Math.sin(18 * t) - 1);
  }
  bulatan(ctx, bulu, 0, -11, 9, 7);
  baji(ctx, PALET.emasTua, -9, -20, 2, -15, -19);
  bulatan(ctx, bulu, -4, -21, 6);
  mata(ctx, -6, -22, 1.2);
}

export function gambarJala(ctx: Ctx, bingkai: 'jala' | 'jala-nyangkut') {
  const { x0, y0, w, h } = kotakDari(bingkai);
  const kiri = titikDari(bingkai, 'bawahKiri');
  const kanan = titikDari(bingkai, 'bawahKanan');
  const tengah = (kiri.x + kanan.x) / 2;
  // The middle weight hangs 6 below the mean height of the two side weights.
  const dasar = (kiri.y + kanan.y) / 2 + 6;
  // The flying net is a circle about the pivot, its diameter 0.84 of the frame's shorter side.
  if (bingkai === 'jala') jalurElipsLomba(ctx, 0, 0, 0.42 * Math.min(w, h), 0.42 * Math.min(w, h));
  else {
    // The caught net hangs from its hook, which is the pivot and so the origin. The frame's left
    // and right edges serve as control points, so the sides bulge toward them without reaching
    // them.
    jalurLengkung(ctx, 0, 0, x0, kiri.y / 2, kiri.x, kiri.y);
    ctx.quadraticCurveTo(tengah, dasar + 6, kanan.x, kanan.y);
    ctx.quadraticCurveTo(x0 + w, kanan.y / 2, 0, 0);
  }
  isiGarisLomba(ctx, 'rgba(122,84,52,.18)', TEBAL, '#7A5434');
  ctx.save();
  // Clips to the outline that was just filled, so this must come before the next beginPath. The
  // save and restore around it let the weights, which sit across the edge, be drawn whole.
  ctx.clip();
  ctx.beginPath();
  // Starts a full height left of the frame because each line moves h sideways as it goes down h.
  // The first falling line thus ends in the lower left corner, and the lattice leaves no gap
  // there.
  for (let x = x0 - h; x < x0 + w; x += 10) {
    ctx.moveTo(x, y0);
    ctx.lineTo(x + h, y0 + h);
    ctx.moveTo(x + h, y0);
    ctx.lineTo(x, y0 + h);
  }
  isiGarisLomba(ctx, null, 1.2, 'rgba(122,84,52,.85)');
  ctx.restore();
  bulatan(ctx, '#5E6870', kiri.x, kiri.y, 3.5);
  bulatan(ctx, '#5E6870', kanan.x, kanan.y, 3.5);
  bulatan(ctx, '#5E6870', tengah, dasar, 3.5);
}

/**
 * The fish faces left before the turn, so a negative putar points its nose down: -1.2 is a steep
 * dive, and 0 leaves it level.
 */
export function gambarIkan(ctx: Ctx, ekor: string, badan: string, putar: number) {
  ctx.rotate(putar);
  baji(ctx, ekor, 14, 0, 5, 5, 0);
  bulatan(ctx, badan, -2, 0, 10, 6);
  mata(ctx, -7, -1, 1.4);
}

export function gambarSandal(ctx: Ctx) {
  ctx.rotate(-0.3);
  bulatan(ctx, '#4A6FB5', 0, 0, 12, 6.5);
  jalurLengkung(ctx, 2, -5, -14, 0, 2, 5);
  isiGarisLomba(ctx, null, TEBAL, '#2B3F6B');
}

export function gambarBuaya(ctx: Ctx, bingkai: `buaya-${'apung' | 'dorong'}`) {
  const { x0, w } = kotakDari(bingkai);
  const moncong = titikDari(bingkai, 'moncong');
  // From the snout to the frame's right edge, so the length follows the size of each frame.
  const panjang = x0 + w - moncong.x;
  ctx.translate(moncong.x, moncong.y);
  // It faces left, so a clockwise turn about the snout leaves the snout up.
  if (bingkai === 'buaya-dorong') ctx.rotate(0.42);
  // Six bumps from 0.36 to 0.81 of the length. They come before the body, which covers their lower
  // parts and leaves a ridge.
  for (let i = 0; i < 6; i++) bulatan(ctx, '#6C8C3C', (0.36 + 0.09 * i) * panjang, -8 + 0.6 * i, 3.5);
  jalurGaris(ctx, 0, -2, 0.3 * panjang, -8);
  ctx.lineTo(0.75 * panjang, -6);
  ctx.lineTo(panjang, 5);
  ctx.lineTo(0.7 * panjang, 12);
  ctx.lineTo(2, 8);
  ctx.closePath();
  isiGarisLomba(ctx, '#7FA14A', TEBAL);
  jalurGaris(ctx, 6, 5.5, 0.7 * panjang, 8.5);
  isiGarisLomba(ctx, null, 3, '#E9CF9B');
  bulatan(ctx, '#8FB257', 0.22 * panjang, -8, 5.5);
  mata(ctx, 0.22 * panjang - 1, -8);
}

export function gambarHarimau(ctx: Ctx, bingkai: `harimau-${'dorong-a' | 'dorong-b' | 'zapin'}`) {
  const bulu = '#F08A24';
  const { x, y: puncak } = titikDari(bingkai, 'kepala');
  const tapak = titikDari(bingkai, 'tapak');
  // The head's centre lies 36 below the kepala point. The ear sits 26 higher with radius 10, so
  // its top just meets that point.
  const y = puncak + 36;
  const badan = x / 2 + 10;
  bulatan(ctx, bulu, badan, -52, 48, 56);
  for (let i = 0; i < 4; i++) {
    jalurLengkung(ctx, badan + 8, -84 + 20 * i, badan + 22, -88 + 20 * i, badan + 38, -80 + 20 * i);
    isiGarisLomba(ctx, null, 5);
  }
  // Smaller y is higher, so in the dance the paw is never lower than 10 under the top of the head.
  // The pushing frames use the table's point as it is.
  const yTapak = bingkai === 'harimau-zapin' ? Math.min(tapak.y, puncak + 10) : tapak.y;
  jalurLengkung(ctx, badan - 20, -80, tapak.x + 30, -70, tapak.x + 12, yTapak);
  goresBatangLomba(ctx, bulu, 20, TEBAL);
  // The paw's centre is 12 right of tapak and its radius 13, so its left edge passes the contact
  // point by 1.
  bulatan(ctx, '#FFE2C0', tapak.x + 12, yTapak, 13);
  // Drawn before the head, which reaches 32 below its own centre and so hides the upper part of
  // this plate.
  gambarPelatLomba(ctx, x - 22, y + 22, 56, 16, 8, '#3E6FB5', TEBAL);
  bulatan(ctx, bulu, x + 20, y - 26, 10);
  bulatan(ctx, bulu, x, y, 32);
  gambarElipsLomba(ctx, x - 12, y + 11, 16, 11, '#FFF3E0', TEBAL);
  mata(ctx, x - 18, y - 7, 3);
  mata(ctx, x + 2, y - 7, 3);
}
