/*
 * Paints one frame of the running track for the current scroll. gambarLintasanKualibelanga turns
 * the race position into gx, in pixels, and hands it to the painters, which work from back to
 * front, so their order decides what covers what. Pebbles and fence posts repeat and wrap gx by
 * their own period, whereas the distance posts belong to real metres and are cut off at both ends
 * of the race.
 */
import { modulo } from '../../../runtime/kanvas/easing';
import { type GayaPapan, gambarPapanMerek } from '../../../runtime/kanvas/papan-merek';
import { campur } from '../../../shared/kurva';
import { PANJANG } from '../../../shared/lomba';
import {
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  gradienTetapLomba,
  type OpsiTeksLomba,
  tulisTeksLomba,
} from '../../mesin/kanvas';
import { acakBenihLomba } from '../../mesin/pentas';
import { HURUF_TEKS_LOMBA } from '../../mesin/tetapan';
import { PALET_KUALIBELANGA as PALET } from '../palet';
import type { PentasKualibelanga } from '../pentas';
import {
  LAJUR_LOMBA,
  PIKSEL_PER_METER_KUALIBELANGA,
  TEPI_LINTASAN_LOMBA,
  X_PELARI_LOMBA,
  Y_PAGAR_PENONTON_LOMBA,
} from '../tetapan';
import { gambarGapuraBelakangKualibelanga } from './gapura';
import { geserDunia, LEBAR_DUNIA, X_KANAN_DUNIA, X_KIRI_DUNIA } from './geser';

const [TEPI_JAUH, TEPI_DEKAT] = TEPI_LINTASAN_LOMBA;
const TANAH = gradienTetapLomba(0, TEPI_JAUH, 0, TEPI_DEKAT, [PALET.tanahGelap, PALET.tanah, '#B88F58']);
const Y_KAPUR = Object.values(LAJUR_LOMBA);
const KAYU = '#8A5A2B';
const PERIODE_KERIKIL = 960;
/** The dark ground on which the crowd stands. */
const TINGGI_PELATARAN = 132;
const JARAK_PAGAR = 240;
/** Metres between two posts. */
const JARAK_PATOK = 10;
/** A post's board may reach into view from this far outside. */
const JANGKAUAN_PAPAN = 100;
/**
 * The index is the number of hundreds, so entry 1 reads "100 M". Entry 0 is not shown, but keeps
 * the index equal to meter / 100. The texts are made once, not in each frame.
 */
const TEKS_PAPAN = Array.from({ length: PANJANG / 100 }, (_, i) => `${100 * i} M`);
const TANPA_GARIS: OpsiTeksLomba = { tebal: 0 };
const PAPAN_MEREK: GayaPapan = {
  px: 15,
  font: HURUF_TEKS_LOMBA,
  papan: '#2B6F78',
  teks: '#FFF4DC',
  garis: PALET.garis,
  tebal: 3,
  tiang: '#C9A35B',
  tinggi: 40,
};

function buatKerikil() {
  const acak = acakBenihLomba(5);
  return Array.from({ length: 26 }, () => ({
    x: PERIODE_KERIKIL * acak(),
    y: campur(TEPI_JAUH + 8, TEPI_DEKAT - 8, acak()),
    r: campur(10, 26, acak()),
  }));
}
/**
 * Filled at the first draw and then kept, so the pebbles hold their places from frame to frame.
 */
let kerikil: ReturnType<typeof buatKerikil> | undefined;

function gambarTanah(ctx: Ctx, gx: number) {
  ctx.fillStyle = TANAH(ctx);
  ctx.fillRect(X_KIRI_DUNIA, TEPI_JAUH, LEBAR_DUNIA, Y_PAGAR_PENONTON_LOMBA - TEPI_JAUH);
  // The sky reaches further down than the track, and would show under the rail.
  ctx.fillStyle = '#24142E';
  ctx.fillRect(X_KIRI_DUNIA, Y_PAGAR_PENONTON_LOMBA, LEBAR_DUNIA, TINGGI_PELATARAN);
  kerikil ??= buatKerikil();
  for (const { x, y, r } of kerikil) {
    // A pebble wraps at x = -120. Even the widest, reaching 26 to each side, then ends at -94, out
    // of sight beyond the world's left edge at -60.
    gambarElipsLomba(ctx, modulo(x - gx, PERIODE_KERIKIL) - 120, y, r, 2.5, 'rgba(122,84,40,.35)');
  }
  ctx.fillStyle = PALET.kapur;
  for (const y of Y_KAPUR) ctx.fillRect(X_KIRI_DUNIA, y - 2, LEBAR_DUNIA, 4);
}

function gambarPatok(ctx: Ctx, x: number, meter: number) {
  gambarPelatLomba(ctx, x - 4, 430, 8, 26, 2, PALET.kapur, 2.5);
  if (meter % 100 === 50) gambarPapanMerek(ctx, x, 448, PAPAN_MEREK);
  // Posts at 50, 150 and so on have got their brand board by now. From here on only whole hundreds
  // go further, without the start and the finish.
  if (meter % 100 !== 0 || meter === 0 || meter === PANJANG) return;
  gambarPelatLomba(ctx, x - 4, 382, 8, 52, 2, KAYU, 2.5);
  gambarPelatLomba(ctx, x - 40, 354, 80, 34, 8, '#FFF4DC', 3);
  tulisTeksLomba(ctx, TEKS_PAPAN[meter / 100], x, 372, 22, '#6B3F2A', TANPA_GARIS);
}

function gambarSemuaPatok(ctx: Ctx, gx: number) {
  const jarak = JARAK_PATOK * PIKSEL_PER_METER_KUALIBELANGA;
  // Where metre 0 stands on the stage. The post of metre m meets the hero's x just when rata
  // equals m.
  const xNol = X_PELARI_LOMBA - gx;
  // The first post that can reach into view. If posts stood 400 px apart and xNol were -1000,
  // (-160 + 1000) / 400 = 2.1 would give post 3, at x = 200; post 2, at -200, is too far out. The
  // upper bound may be a fraction, since the loop only compares with it.
  const pertama = Math.max(0, Math.ceil((X_KIRI_DUNIA - JANGKAUAN_PAPAN - xNol) / jarak));
  const terakhir = Math.min(PANJANG / JARAK_PATOK, (X_KANAN_DUNIA + JANGKAUAN_PAPAN - xNol) / jarak);
  for (let i = pertama; i <= terakhir; i++) gambarPatok(ctx, xNol + i * jarak, i * JARAK_PATOK);
}

function gambarPagar(ctx: Ctx, gx: number) {
  // The first post lies between -240 and 0: with gx = 500 it stands at -20. The one before it
  // would be at -240 or further left, so the margin of 60 beside the stage misses nothing.
  for (let x = -modulo(gx, JARAK_PAGAR); x < X_KANAN_DUNIA; x += JARAK_PAGAR) {
    gambarPelatLomba(ctx, x, 536, 10, 44, 3, KAYU, 3);
  }
  ctx.fillStyle = '#E8D6A8';
  ctx.fillRect(X_KIRI_DUNIA, 542, LEBAR_DUNIA, 4);
}

/** The sand with its lines, the posts and signs, the gates' far side, and the fence. */
export function gambarLintasanKualibelanga(pentas: PentasKualibelanga) {
  const { ctx } = pentas.konteks;
  const gx = geserDunia(pentas.keadaan);
  gambarTanah(ctx, gx);
  gambarSemuaPatok(ctx, gx);
  gambarGapuraBelakangKualibelanga(pentas);
  gambarPagar(ctx, gx);
}
