// The result's picture, title, recap and countdown.
import { hafalkan, ingat } from '../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { campur } from '../../../shared/kurva';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import type { DataHasil } from '../../tipe';
import { sprite } from '../aset';
import { gambarKilau, gambarKotakBulat } from '../gambar/bentuk';
import { gambarCahaya, gradienBulat, gradienTetap } from '../gambar/cahaya';
import { formatAngka, NAMA_TIM, TERANG_TIM } from '../gambar/nilai';
import { ambilBidang, gambarSprite, titikSprite } from '../gambar/sprite';
import { gambarTeks, ukurTeks } from '../gambar/teks';
import { gambarTeksPanel } from '../gambar/teks-panel';
import { RENDER_25 } from '../render';
import { MOMEN } from '../seni/kotak';
import { KREM, naikAngka, type TataPodium, tahap, tumbuh } from './tata';

const pendar = (warna: string) =>
  gradienBulat([
    [0, warna],
    [1, 'rgba(255,200,120,0)'],
  ]);
/**
 * `kotak` is the box of the drawn part inside the sprite; `lukisSeni` fits that box, not the whole
 * image, to the layout.
 */
const MENANG = { id: 'momen.menang', kotak: MOMEN.menang.kotakIsi, pendar: pendar('rgba(255,220,120,0.38)') };
const KALAH = { id: 'momen.kalah', kotak: MOMEN.kalah.kotakIsi, pendar: pendar('rgba(255,120,100,0.22)') };
export const gambarHasil = (menang: boolean): string => (menang ? MENANG : KALAH).id;

const LAYAR_POMPA = { warna: '#7DFF8A', latar: '#10241A', isi: 0.92, langsung: true };
const STIKER = { warna: '#1E3A7A', isi: 0.9 };
/**
 * These style objects are kept and refilled rather than made anew for each frame. Every function
 * must therefore set the fields it relies on before drawing: `polos`, for one, serves both the
 * recap and the countdown.
 */
const pudar = { alfa: 1 };
const gayaJudul = { maksW: 0, tebal: 0 };
const nilai = { maksW: 0 };
const sub = { huruf: 'teks' as const, tebal: 4, maksW: 0, alfa: 1 };
const polos = { huruf: 'teks' as const, tebal: 0, maksW: 0 };
/**
 * Receives the point that `titikSprite` finds; it holds good only until the next call.
 */
const titik = { x: 0, y: 0 };
const angka = ingat(formatAngka);

/**
 * The radii follow the canvas, the inner from its shorter side and the outer from its longer, so
 * the dark rim reaches the corners in both orientations.
 */
const gradienLatar = hafalkan(
  (W: number, H: number) =>
    gradienTetap(
      (ctx) => ctx.createRadialGradient(W / 2, 0.42 * H, 0.1 * Math.min(W, H), W / 2, 0.42 * H, 0.75 * Math.max(W, H)),
      [
        [0, 'rgba(30,20,12,0.72)'],
        [1, 'rgba(8,6,4,0.9)'],
      ],
    ),
  8,
);

export function lukisLatar(ctx: Ctx): void {
  const { W, H } = RENDER_25;
  ctx.fillStyle = gradienLatar(W, H)(ctx);
  ctx.fillRect(0, 0, W, H);
}

/**
 * Relies on `lukisSeni` having just set `pudar.alfa`, so that the texts fade in with the sprite
 * beneath them.
 */
function hiasMenang(ctx: Ctx, x: number, y: number, s: number, w: number) {
  const { id } = MENANG;
  const pivot = sprite(id)?.pivot;
  if (!pivot) return;
  ctx.save();
  ctx.globalAlpha *= pudar.alfa;
  ctx.translate(x, y);
  // The pump counts from 0.0 to 60.0 between 0.3 s and 1.7 s, fast at first and then slowing.
  const liter = (60 * naikAngka(w, 0.3, 1.4)).toFixed(1);
  gambarTeksPanel(ctx, liter, ambilBidang(id, 'layarPompa'), pivot[0], pivot[1], s, LAYAR_POMPA);
  gambarTeksPanel(ctx, 'MOBIL\nBERGIZI', ambilBidang(id, 'stiker'), pivot[0], pivot[1], s, STIKER);
  ctx.restore();
  if (!titikSprite(id, 'wajah', x, y, s, false, titik)) return;
  // The sparkle's size swings by 30 percent either way while it turns.
  gambarKilau(ctx, titik.x + 70 * s, titik.y - 80 * s, 30 * s * (1 + 0.3 * Math.sin(6 * w)), 0.8, 2 * w);
}

function hiasKalah(ctx: Ctx, x: number, y: number, s: number, w: number) {
  if (!titikSprite(KALAH.id, 'bintang', x, y, s, false, titik)) return;
  for (let i = 0; i < 4; i++) {
    // A quarter turn apart, the four sparkles circle at 3 radians a second, about 2.1 s a round,
    // on a flat ellipse of 90 by 26 sprite units.
    const sudut = 3 * w + (i * Math.PI) / 2;
    gambarKilau(ctx, titik.x + 90 * s * Math.cos(sudut), titik.y + s * (30 + 26 * Math.sin(sudut)), 20 * s, 0.9, sudut);
  }
}

/** A view's own picture of the result. It stands on the origin, in a box of w by h. */
export type LukisHasil = (ctx: Ctx, w: number, h: number, menang: boolean) => void;

export function lukisSeni(
  ctx: Ctx,
  { seni }: TataPodium,
  menang: boolean,
  w: number,
  milikTampilan: LukisHasil | undefined,
): void {
  const muncul = tumbuh(w, 0.1, 0.5);
  // Nothing is painted until the growth has begun, at 0.1 s.
  if (muncul <= 0.001) return;
  const { id, kotak, pendar: cahaya } = menang ? MENANG : KALAH;
  const besar = campur(0.6, 1, muncul);
  // A slow bob of 4 pixels up and down; the glow, the picture and its decorations all take this y
  // and move together.
  const y = seni.y + 4 * Math.sin(2.2 * w);
  // Drawn first, so that it lies behind the picture.
  gambarCahaya(ctx, cahaya, seni.x, y - 0.55 * seni.h, 0.7 * seni.h, tahap(w, 0, 0.4));
  pudar.alfa = tahap(w, 0, 0.25);
  if (milikTampilan) {
    ctx.save();
    ctx.globalAlpha *= pudar.alfa;
    // The view's painter gets the box at full size and knows nothing of the growth, which this
    // transform applies around the point where the picture stands.
    ctx.transform(besar, 0, 0, besar, seni.x, y);
    milikTampilan(ctx, seni.w, seni.h, menang);
    ctx.restore();
    return;
  }
  // The tighter side decides, so the picture keeps its proportions. For a box 600 by 500 in a
  // place of 648 by 371, the scale is the smaller of 1.08 and 0.74, times the growth.
  const s = Math.min(seni.h / (kotak[3] - kotak[1]), seni.w / (kotak[2] - kotak[0])) * besar;
  gambarSprite(ctx, id, seni.x, y, s, pudar);
  // Placed with the same scale as the sprite, so that display, sticker and sparkles stay fixed to
  // their spots while it grows.
  (menang ? hiasMenang : hiasKalah)(ctx, seni.x, y, s, w);
}

export function lukisJudul(
  ctx: Ctx,
  tata: TataPodium,
  teks: { judul: string; sub: string },
  menang: boolean,
  w: number,
) {
  const muncul = tumbuh(w, 0, 0.45);
  if (muncul <= 0.001) return;
  const ukuran = tata.judul.ukuran * muncul;
  gayaJudul.maksW = tata.judul.w;
  // The outline grows with the letters but is never thinner than 5: at size 76 it is about 10.6.
  gayaJudul.tebal = Math.max(5, 0.14 * ukuran);
  ctx.save();
  ctx.translate(tata.judul.x, tata.judul.y);
  // The title starts tilted by 0.15 radians and levels out as it grows; where the easing
  // overshoots it tips slightly the other way.
  ctx.rotate(-0.15 * (1 - muncul));
  gambarTeks(ctx, teks.judul, 0, 0, ukuran, menang ? WARNA_TIM.emas : '#FF6B5E', gayaJudul);
  ctx.restore();
  sub.maksW = tata.sub.w;
  sub.alfa = tahap(w, 0.25, 0.3);
  gambarTeks(ctx, teks.sub, tata.sub.x, tata.sub.y, tata.sub.ukuran, KREM, sub);
}

const REKAP = [
  { label: NAMA_TIM.maju, garis: WARNA_TIM.maju, warna: TERANG_TIM.maju },
  { label: 'ADU KUAT', garis: '#C99A1F', warna: WARNA_TIM.emas },
  { label: NAMA_TIM.mundur, garis: WARNA_TIM.mundur, warna: TERANG_TIM.mundur },
];
/**
 * `f` is the share of the counting done, from 0 to 1. The signs depend on the final value and not
 * on the counted one, so they are there from the start, and a distance of 0 has none.
 */
const teksRekap = hafalkan(
  ({ tJ, tM, aduJ, aduM }: DataHasil, f: number) => [
    `${tJ ? '+' : ''}${angka(tJ * f)} m`,
    `${angka(aduJ * f)} – ${angka(aduM * f)}`,
    `${tM ? '−' : ''}${angka(tM * f)} m`,
  ],
  8,
);

export function lukisRekap(ctx: Ctx, { rekap }: TataPodium, data: DataHasil, w: number): void {
  const muncul = tahap(w, 0.7, 0.3);
  if (!muncul) return;
  const teks = teksRekap(data, naikAngka(w, 0.8, 1));
  // Without a staged duel there is nothing to tell between the teams.
  const langkah = data.aduJ + data.aduM > 0 ? 1 : 2;
  const kolom = langkah === 1 ? 3 : 2;
  const lebar = (rekap.w - 8 * (kolom - 1)) / kolom;
  // Slides up by 20 pixels while it fades in.
  const y = rekap.y + 20 * (1 - muncul);
  polos.maksW = nilai.maksW = lebar - 14;
  ctx.save();
  ctx.globalAlpha *= muncul;
  for (let i = 0; i < REKAP.length; i += langkah) {
    const { label, garis, warna } = REKAP[i];
    // Dividing by the step turns index 2 into the second place when the middle box is left out.
    const x = rekap.x + (i / langkah) * (lebar + 8);
    gambarKotakBulat(ctx, x, y, lebar, rekap.h, 14, 'rgba(22,14,10,0.88)', 3, garis);
    gambarTeks(ctx, label, x + lebar / 2, y + 0.3 * rekap.h, 0.27 * rekap.h, KREM, polos);
    gambarTeks(ctx, teks[i], x + lebar / 2, y + 0.68 * rekap.h, 0.42 * rekap.h, warna, nilai);
  }
  ctx.restore();
}

export function lukisHitungMundur(ctx: Ctx, { bawah }: TataPodium, teks: string, w: number): void {
  const alfa = tahap(w, 0.9, 0.4);
  if (!alfa) return;
  const { x, y, ukuran } = bawah;
  // Measured in the same font that `polos` draws with; 40 pixels of padding are added and the sum
  // is held to 0.9 of the canvas, where `maksW` then limits the text.
  const lebar = Math.min(0.9 * RENDER_25.W, ukurTeks(ctx, teks, ukuran, 'teks') + 40);
  polos.maksW = lebar - 30;
  ctx.save();
  ctx.globalAlpha *= alfa;
  // A corner radius of half the height gives fully round ends.
  gambarKotakBulat(ctx, x - lebar / 2, y - ukuran, lebar, 2 * ukuran, ukuran, 'rgba(22,14,10,0.85)', 2, '#6B4A2A');
  gambarTeks(ctx, teks, x, y, ukuran, '#FFFFFF', polos);
  ctx.restore();
}
