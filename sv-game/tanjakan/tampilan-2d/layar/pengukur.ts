// The speedometer and the fuel gauge.
import { DERAJAT } from '../../../runtime/kanvas/jalur';
import { jepit } from '../../../shared/bersih/saring';
import { RENDER_25 } from '../../kanvas';
import type { KotakBidang } from '../../tipe';
import { petakBulat } from '../dunia/coret';
import { ambilDialP2, type Ctx, formatAngka, lingkaran, poligon, tulisTeks } from '../kuas';
import { gambarGambarBayang, judul, rentangkanP2, tulisan } from './cetakan';

const BENSIN_TIPIS = 0.2;

/**
 * Math.round(NaN) is NaN and would pass through Math.max, so `|| 0` turns it into 0 first; a
 * negative number also shows as 0.
 */
export const formatAngkaPositif = (n: number): string => formatAngka(Math.max(0, Math.round(n) || 0));

/** `sudut` is in degrees from straight up. */
function gambarJarum(ctx: Ctx, x: number, y: number, sudut: number, L: number) {
  // The needle is drawn pointing up from the origin, so translate puts its pivot in place and
  // rotate swings it clockwise for a positive angle. Its tail reaches 0.16 of `L` behind the
  // pivot.
  const w = 0.085 * L;
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(sudut * DERAJAT);
  poligon(ctx, '#7A0A0A', -w, 0.16 * L, -0.25 * w, -L, 0.25 * w, -L, w, 0.16 * L);
  poligon(ctx, '#E12823', -0.55 * w, 0.12 * L, -0.1 * w, -0.97 * L, 0.1 * w, -0.97 * L, 0.55 * w, 0.12 * L);
  lingkaran(ctx, 0, 0, 0.11 * L, '#28282C', '#96969B');
  ctx.restore();
}

/** The number plate at the bottom of a gauge's box. */
function gambarPlat(ctx: Ctx, kotak: KotakBidang, teks: string, satuan = '', warna = '#FFFFFF') {
  const { x, w } = kotak;
  const h = 0.22 * kotak.h;
  const y = kotak.y + kotak.h - h;
  if (!gambarGambarBayang(ctx, 'hud-plat-biru', x, y, w, h)) petakBulat(ctx, x, y, w, h, 0.2 * h, '#1D3A8A');
  // Without a unit the text stands in the middle and is held to 0.86 of the plate; with one it
  // moves left to make room.
  if (!satuan) return tulisTeks(ctx, teks, x + 0.5 * w, y + 0.53 * h, 0.42 * h, warna, tulisan('', 0, 0.86 * w));
  tulisTeks(ctx, teks, x + 0.42 * w, y + 0.52 * h, 0.62 * h, warna, judul('#0A1640', 0.08 * h));
  tulisTeks(ctx, satuan, x + 0.78 * w, y + 0.58 * h, 0.32 * h, '#C8D7FF', tulisan());
}

/** Speeds are km/h. */
export function gambarSpeedo(ctx: Ctx, kotak: KotakBidang, laju: number, lajuMaks: number): void {
  // The dial takes at most 0.76 of the height, so the plate's 0.22 at the bottom stays free.
  const sisi = Math.min(kotak.w, 0.76 * kotak.h);
  const x = kotak.x + (kotak.w - sisi) / 2;
  const { y } = kotak;
  if (!gambarGambarBayang(ctx, 'hud-speedo', x, y, sisi, sisi)) {
    lingkaran(ctx, x + sisi / 2, y + sisi / 2, sisi / 2, '#1A1A1E');
  }
  // A top speed of 0 or NaN counts as 200, and none goes below 60, so the division for the angle
  // never meets zero.
  const puncak = Math.max(60, lajuMaks || 200);
  const nilai = jepit(Math.abs(laju), 0, puncak);
  const poros = ambilDialP2('speedo');
  // The scale sweeps 270 degrees: with a top of 200, a speed of 50 gives -135 + 67.5 = -67.5, and
  // 100 points straight up.
  gambarJarum(ctx, x + poros[0] * sisi, y + poros[1] * sisi, -135 + (270 * nilai) / puncak, 0.4 * sisi);
  gambarPlat(ctx, kotak, formatAngkaPositif(nilai), 'km/j');
}

/** `isi` runs from 0 to 1. */
export function gambarBensin(ctx: Ctx, kotak: KotakBidang, isi: number): void {
  const sisi = Math.min(kotak.w, 0.72 * kotak.h);
  const x = kotak.x + (kotak.w - sisi) / 2;
  const { y } = kotak;
  gambarGambarBayang(ctx, 'hud-bensin', x, y, sisi, sisi);
  const poros = ambilDialP2('bensin');
  gambarJarum(ctx, x + poros[0] * sisi, y + poros[1] * sisi, -55 + 110 * isi, 0.36 * sisi);
  const tipis = isi < BENSIN_TIPIS;
  // The lamp is lit and dark for a third of a second in turn: at 0.2 s the floor is 0 and it
  // shows, at 0.4 s it is 1 and it does not.
  if (tipis && Math.floor(3 * RENDER_25.waktu) % 2 === 0) {
    rentangkanP2(ctx, 'hud-lampu-merah', x + 0.72 * sisi, y + 0.42 * sisi, 0.4 * sisi, 0.4 * sisi);
  }
  // The colour follows the unrounded level, so 0.196 reads 20% and is already in the warning
  // colour.
  gambarPlat(ctx, kotak, `BENSIN ${Math.round(100 * isi)}%`, '', tipis ? '#FF8A7A' : '#BEFFC8');
}
