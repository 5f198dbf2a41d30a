/*
 * Draws the numbered signposts and the waving flags at the positions the caller gives. Both take
 * their text from labelTangga and fall back on drawn shapes where a picture is missing. The flag
 * is painted in its own scaled coordinates, with the foot of the pole at the origin and the cloth
 * above it, so heights there are negative. Its outline, pattern and number follow the same wave,
 * kibar, and have to be given the same time.
 */
import { hafalkan } from '../../runtime/kanvas/hafalan';
import { PALET } from '../gaya';
import { type Ctx, garisi, isiJalur, jalurElips, jalurKotakBulatTangga, jalurLingkaran } from '../seni/kanvas';
import { titikSpriteTangga } from '../seni/sprite';
import { hurufLabel, teksGaris, ukurLabel } from '../seni/teks';
import { taruh } from './taruh';

// What tells the height: a signpost on every tenth step and a flag on every hundredth.

const TIANG = 'dunia.dekal.tiang-penanda';
const OPSI_TIANG = { skala: 0.62 };
const UKURAN_PELAT = 17;

/** The cloth and its pattern, by the hundred. */
// biome-ignore format: a table
const WARNA_BENDERA = [['#0E8FB0', '#5FD0E8'], ['#E0603A', '#FFD3A8'], ['#C2378F', '#FFC2E2'], ['#3F8E4A', '#C6EFA0']];
const WARNA_BENDERA_LEMBAH = ['#5B3A9A', '#C9B0FF'];
const TINGGI_TIANG_BENDERA = 130;
const [LEBAR_KAIN, TINGGI_KAIN, ATAS_KAIN] = [104, 50, -124];

/**
 * Negative steps get a true minus sign, not a hyphen; it counts as one character in the label's
 * length.
 */
const labelTangga = hafalkan((n: number) => (n < 0 ? `−${-n}` : `${n}`), 400);
/**
 * Scratch pair that titikSpriteTangga fills for each post. It holds good only until the next call.
 */
const papan: [number, number] = [0, 0];

function gambarPelatCadangan(ctx: Ctx, n: number, x: number, y: number) {
  const label = labelTangga(n);
  // Short numbers still get a plate 36 wide; longer ones widen it, with 7 units free on either
  // side.
  const lebar = Math.max(36, ukurLabel(label, UKURAN_PELAT) + 14);
  jalurKotakBulatTangga(ctx, x - lebar / 2, y - 12, lebar, 24, 7);
  isiJalur(ctx, n <= 0 ? '#E3D6FF' : '#FFF0CC', 3);
  ctx.font = hurufLabel(UKURAN_PELAT);
  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
  ctx.fillStyle = PALET.garis;
  ctx.fillText(label, x, y + 1);
}

/** Without its picture the number hangs on the block's face, which lies to the right of a post at the left end. */
export function gambarTiangPenanda(ctx: Ctx, n: number, x: number, y: number, diKiri: boolean) {
  if (!taruh(ctx, TIANG, x, y + 2, OPSI_TIANG.skala))
    return gambarPelatCadangan(ctx, n, x + (diKiri ? 18 : -18), y + 22.04);
  const label = labelTangga(n);
  titikSpriteTangga(TIANG, 'papan', x, y + 3, OPSI_TIANG, papan);
  // Labels such as 1000 or −100 have four characters and are set smaller, to fit the board.
  teksGaris(ctx, label, papan[0], papan[1], label.length >= 4 ? 13 : 15, '#FFF2D6');
}

function gambarTiangBendera(ctx: Ctx) {
  ctx.beginPath();
  ctx.moveTo(0, 0);
  ctx.lineTo(0, -TINGGI_TIANG_BENDERA);
  // The wide stroke goes first, and the narrower one over it leaves 2 units of outline on each
  // side.
  garisi(ctx, 9);
  garisi(ctx, 5, '#C9B25E');
  ctx.fillStyle = '#8E7A32';
  for (let i = 1; i <= 4; i++) ctx.fillRect(-2.5, -26 * i - 1, 5, 2);
  if (taruh(ctx, 'dunia.dekal.ukiran-puncak', 0, -TINGGI_TIANG_BENDERA, 0.42)) return;
  jalurLingkaran(ctx, 0, -TINGGI_TIANG_BENDERA - 3, 7);
  isiJalur(ctx, PALET.emas, 3);
}

/** How far the cloth has swung at a tenth of its width. */
const kibar = (t: number, i: number) => (5 * Math.sin(5 * t + 0.7 * i) * i) / 10;

function jalurKain(ctx: Ctx, t: number) {
  ctx.beginPath();
  // The first lineTo on an empty path only sets the starting point, so no moveTo is needed.
  for (let i = 0; i <= 10; i++) ctx.lineTo((LEBAR_KAIN * i) / 10, ATAS_KAIN + kibar(t, i));
  // Goes back along the lower edge, which rises one unit at each tenth: the cloth is 50 high at
  // the pole and 40 at its end.
  for (let i = 10; i >= 0; i--) ctx.lineTo((LEBAR_KAIN * i) / 10, ATAS_KAIN + TINGGI_KAIN - i + kibar(t, i));
  ctx.closePath();
}

export function gambarBenderaRatusan(ctx: Ctx, n: number, x: number, y: number, t: number) {
  // Needs a multiple of 100, or the index is a fraction and finds no colours. 100 takes the second
  // pair, and 400 starts again at the first.
  const warna = n < 0 ? WARNA_BENDERA_LEMBAH : WARNA_BENDERA[(n / 100) % WARNA_BENDERA.length];
  ctx.save();
  ctx.translate(x, y);
  ctx.scale(0.8, 0.8);
  gambarTiangBendera(ctx);
  jalurKain(ctx, t);
  isiJalur(ctx, warna[0]);
  ctx.save();
  // Clips to the cloth's path, still current after the fill, so the spots can't spill over its
  // edge.
  ctx.clip();
  ctx.globalAlpha *= 0.35;
  for (let i = 0; i < 5; i++) {
    jalurElips(ctx, 12 + 22 * i, ATAS_KAIN + (i % 2 ? 12 : 38), 7, 4, 0.6);
    isiJalur(ctx, warna[1]);
  }
  ctx.restore();
  // The spots have replaced the current path, so the cloth is traced again for its outline.
  // Stroking it last, outside the clip, keeps the line at full width.
  jalurKain(ctx, t);
  garisi(ctx, 4);
  // Rides the wave at the fifth tenth, close to where the number is centred, and so moves with the
  // cloth beneath it.
  teksGaris(ctx, labelTangga(n), 50, -99 + kibar(t, 5), 28, '#FFFFFF');
  ctx.restore();
}
