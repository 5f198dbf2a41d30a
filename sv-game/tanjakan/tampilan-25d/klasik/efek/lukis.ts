/*
 * Paints each small show from its record, its age and an anchor point on the car, without ageing
 * or removing anything itself. Position, size and opacity follow from t against the delay or the
 * lifetime, so the same record at the same t gives the same picture, apart from the scene's state.
 * Sizes scale with the current zoom. Scratch objects are shared between calls, so a function sets
 * the fields it needs before it draws.
 */
import { jepitSatu } from '../../../../runtime/kanvas/easing';
// The small shows over the car: cans, the fuel meter, trophies, new team members and rising texts.
import type { Ctx } from '../../../../runtime/kanvas/jalur';
import { campur } from '../../../../shared/kurva';
import { WARNA_TIM } from '../../../../shared/tanjakan/tabel-25d';
import type { Tim } from '../../../../shared/tim';
import {
  ADEGAN_25,
  EASING,
  gambarAvatar,
  gambarKilau,
  gambarKotakBulat,
  gambarMeteranBensin,
  gambarSprite,
  gambarTeks,
  gambarTeksGaris,
  isiBergaris,
  type OpsiTeks,
  RENDER_25,
  TERANG_TIM,
  type TitikLayar,
  titikSprite,
} from '../../../kanvas';
import type { AksiTunda } from '../../../tipe';
import { gambarJerikenPolos } from '../dunia/jeriken';
import { SKALA_PROPERTI } from '../skala';

/**
 * t is the age and umur the whole life, in seconds; the caller must raise t and drop the record at
 * the end.
 */
interface Berumur {
  t: number;
  umur: number;
}

export interface TeksApung extends Berumur {
  teks: string;
  u: number;
  z: number;
  warna: string;
  ukuran: number;
}

/** Shares of a full tank. */
export interface MeterBensin extends Berumur {
  dari: number;
  ke: number;
}

export interface Piala extends Berumur {
  naik: boolean;
  n: number;
  teks: string;
  nama: string;
}

export interface Gabung extends Berumur {
  tim: Tim;
  nama: string;
  av?: string;
  teks: string;
}

const LENCANA_TIM = { maju: 'ui.lencana-maju', mundur: 'ui.lencana-mundur' };
const NAMA_PIALA: OpsiTeks = { huruf: 'teks', tebal: 3 };

const titik = { x: 0, y: 0 };
/**
 * Shared by the parachute and the trophy, so each sets putar anew; otherwise one would inherit the
 * other's tilt.
 */
const letak = { putar: 0 };
const meteran = { alfa: 1, kilau: 0, merah: 0 };
const teksGabung: OpsiTeks = { huruf: 'teks', tebal: 0, align: 'left' };

/**
 * Lowers the can from 260 zoomed units above the roof onto it, just as the delay ends. With an
 * ease-out cubic, half the delay leaves 0.125 × 260 = 32.5 to fall. Sway and tilt shrink with the
 * rest of the way, so it lands straight.
 */
export function gambarParasut(ctx: Ctx, atap: TitikLayar, { t, tunda, s }: AksiTunda): void {
  const { zoom } = RENDER_25.proj;
  // The floor of 0.05 prevents a division by zero when the delay is 0.
  const p = jepitSatu(t / Math.max(0.05, tunda));
  const x = atap.x + Math.sin(3 * t) * 10 * zoom * (1 - p);
  const y = atap.y - (1 - EASING.outCubic(p)) * 260 * zoom;
  const skala = SKALA_PROPERTI * zoom * Math.min(1.5, s);
  letak.putar = Math.sin(5 * t) * 0.12 * (1 - p);
  if (!gambarSprite(ctx, 'properti.jeriken-parasut', x, y, skala, letak)) gambarJerikenPolos(ctx, x, y);
}

export function gambarBocor(ctx: Ctx, tangki: TitikLayar, { t, selesai }: AksiTunda): void {
  const { zoom } = RENDER_25.proj;
  const id = 'properti.jeriken-tumpah';
  const x = tangki.x - 30 * zoom;
  const y = tangki.y + 26 * zoom;
  const skala = SKALA_PROPERTI * 1.15 * zoom * EASING.outBack(jepitSatu(t / 0.3));
  ctx.save();
  // Multiplying keeps an opacity that the caller has set; the can fades over the last 0.3 s before
  // selesai.
  ctx.globalAlpha *= jepitSatu((selesai - t) / 0.3);
  // The stream needs the picture and its mouth point, which titikSprite puts into titik. The 0.2 s
  // wait lets the can nearly finish growing.
  if (gambarSprite(ctx, id, x, y, skala) && t > 0.2 && titikSprite(id, 'mulut', x, y, skala, false, titik)) {
    ctx.globalAlpha *= 0.85;
    ctx.lineCap = 'round';
    ctx.beginPath();
    ctx.moveTo(titik.x, titik.y);
    ctx.quadraticCurveTo(titik.x + 8 * zoom, titik.y + 14 * zoom, titik.x + 4 * zoom, titik.y + 26 * zoom);
    isiBergaris(ctx, '', 3 * zoom, '#F2B233');
  }
  ctx.restore();
}

export function gambarMeter(ctx: Ctx, atap: TitikLayar, { dari, ke, t, umur }: MeterBensin): void {
  const { zoom } = RENDER_25.proj;
  // The needle rests at the old level for 0.15 s and arrives at 1.05 s, which leaves time to read
  // the new one before the fade.
  const isi = campur(dari, ke, EASING.inOut(jepitSatu((t - 0.15) / 0.9)));
  meteran.alfa = jepitSatu(t / 0.2) * jepitSatu((umur - t) / 0.3);
  // A gain shines and a loss turns red; equal levels do neither.
  meteran.kilau = ke > dari ? 0.8 : 0;
  meteran.merah = ke < dari ? 0.6 : 0;
  gambarMeteranBensin(ctx, atap.x + 46 * zoom, atap.y - 40 * zoom, SKALA_PROPERTI * 0.4 * zoom, isi, meteran);
}

export function gambarPiala(ctx: Ctx, atap: TitikLayar, { naik, teks, nama, t, umur }: Piala): void {
  const { zoom } = RENDER_25.proj;
  const id = naik ? 'ui.piala' : 'ui.piala-retak';
  const p = EASING.outBack(jepitSatu(t / 0.45));
  const { x } = atap;
  // Below the car while the countdown or a cinema's words stand above it; sideways the polished look's bars hang there.
  const { adaHitung, adaSinema, polesDunia } = ADEGAN_25;
  const turun = (RENDER_25.arah === 'tegak' ? adaHitung || adaSinema : polesDunia) ? 340 : 0;
  // The trophy rises from 30 to 90 above the roof while it grows; with the shift of 340 it ends
  // 250 below the roof.
  const y = atap.y + (turun - 30 - 60 * p) * zoom;
  const skala = SKALA_PROPERTI * 0.32 * zoom * (0.6 + 0.4 * p);
  ctx.save();
  ctx.globalAlpha *= jepitSatu((umur - t) / 0.4);
  // A cracked trophy shakes for its first 0.6 s; otherwise the shared tilt goes back to 0.
  letak.putar = !naik && t < 0.6 ? 0.08 * Math.sin(40 * t) : 0;
  // Without the picture a golden block stands in, and the sparkle is left out because it needs a
  // point of the picture.
  if (!gambarSprite(ctx, id, x, y, skala, letak)) {
    ctx.fillStyle = WARNA_TIM.emas;
    ctx.fillRect(x - 12 * zoom, y - 40 * zoom, 24 * zoom, 40 * zoom);
  } else if (naik && titikSprite(id, 'kilau', x, y, skala, false, titik)) {
    gambarKilau(ctx, titik.x, titik.y, 22 * zoom * (0.8 + 0.4 * Math.sin(8 * t)), 1, 3 * t);
  }
  // The floor of 16 keeps the words readable when the zoom is small.
  gambarTeks(ctx, teks, x, y - 84 * zoom, Math.max(16, 30 * zoom), naik ? WARNA_TIM.emas : TERANG_TIM.mundur);
  gambarTeks(ctx, nama, x, y + 20 * zoom, Math.max(16, 22 * zoom), '#FFFFFF', NAMA_PIALA);
  ctx.restore();
}

export function gambarGabung(ctx: Ctx, bemper: TitikLayar, { tim, nama, av, teks, t, umur }: Gabung, nomor: number) {
  const { zoom } = RENDER_25.proj;
  const w = 150 * zoom;
  const kiri = bemper.x + (tim === 'maju' ? -30 : 30) * zoom - w / 2;
  // The card climbs from 60 to 130 above the bumper in its life, and each further card in the list
  // sits 8 higher so that they don't fully cover each other.
  const y = bemper.y - (60 + 70 * EASING.outCubic(t / umur) + 8 * nomor) * zoom;
  ctx.save();
  ctx.globalAlpha *= jepitSatu(t / 0.2) * jepitSatu((umur - t) / 0.4);
  gambarKotakBulat(ctx, kiri, y - 16 * zoom, w, 32 * zoom, 16 * zoom, 'rgba(22,14,10,0.85)', 2, WARNA_TIM[tim]);
  gambarSprite(ctx, LENCANA_TIM[tim], kiri + 14 * zoom, y, SKALA_PROPERTI * 0.3 * zoom);
  gambarAvatar(ctx, nama, av, kiri + 40 * zoom, y, 11 * zoom);
  // The text starts at 55 of 150 and may be 88 wide, which leaves 7 free at the right edge.
  teksGabung.maksW = w - 62 * zoom;
  gambarTeks(ctx, teks, kiri + 55 * zoom, y, Math.max(11, 14 * zoom), '#FFFFFF', teksGabung);
  ctx.restore();
}

export function gambarTeksApung(ctx: Ctx, { teks, u, z, t, umur, warna, ukuran }: TeksApung): void {
  const { proj } = RENDER_25;
  const j = t / umur;
  // Pops up from 0.7 to full size in the first 12% of its life; 0.7 + 2.5 × 0.12 = 1, so there is
  // no jump.
  const besar = ukuran * proj.zoom * (j < 0.12 ? 0.7 + 2.5 * j : 1);
  proj.keLayar(u, 0, z + 0.8 * t, titik);
  // The last argument drops below 1 only in the last 30% of the life: at j = 0.85 it is 0.5.
  gambarTeksGaris(ctx, teks, titik.x, titik.y, besar, warna, WARNA_TIM.garis, (1 - j) / 0.3);
}
