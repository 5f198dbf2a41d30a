// A zone between the sky and the road: far layer, grass, tree rows and middle layer.
import {
  acakTetap,
  ambilGambar2d,
  type Ctx,
  type EntriUbin,
  type Gambar2d,
  GUDANG_2D,
  PX_PER_METER_2D,
} from '../../kuas';
import { dirikan, elips, gradienTegak, masuk, petak, pilih, pitaTegak, pulas } from '../coret';
import { type KualitasDunia, LAJU_LAPIS } from '../kamera';
import { LATAR_JAUH_ZONA, POHON_BARIS_ZONA, type Zona2d } from '../tabel-zona';
import { gambarToko, LEBAR_SLOT_TOKO, type TokoSlot, tokoDiSlot } from './toko';

/**
 * The backdrop refills one object for each call, so read these values during the draw and do not
 * keep the reference.
 */
export interface InfoLapis {
  W: number;
  H: number;
  /** The horizon's canvas y. */
  yTengah: number;
  /** Scrolls of the road, of the far layer and of the middle layer, px. */
  camPx: number;
  offJauh: number;
  offTengah: number;
  kual: KualitasDunia;
}

/**
 * Rows run back to front. `turun` is px below the horizon, `laju` the share of the road's scroll
 * and `slot` the spacing in px. The plain setting has a single row with wider slots, so fewer
 * trees are drawn.
 */
const BARIS_POHON = {
  rinci: [
    { turun: 34, skala: 0.42, laju: LAJU_LAPIS.baris1, slot: 120 },
    { turun: 86, skala: 0.62, laju: LAJU_LAPIS.baris2, slot: 150 },
  ],
  ringkas: [{ turun: 60, skala: 0.5, laju: LAJU_LAPIS.baris1, slot: 170 }],
};
const TINGGI_SAWIT = 520;
/**
 * Multiplies the middle layer's scroll, so the palms lag behind the strip drawn in front of them.
 */
const LAJU_SAWIT = 0.82;

/**
 * Refilled for each slot to spare an allocation; a shop must be drawn before the next slot is
 * asked for.
 */
const tokoKini: TokoSlot = { jenis: '', r: 0, jitter: 0 };

function gambarKabut(ctx: Ctx, zona: Zona2d, W: number, y: number, tinggi: number, alfa: number) {
  pitaTegak(ctx, gradienTegak('rgba(255,255,255,0)', zona.langit[1], 0), W, y - tinggi, y + 6, alfa);
}

/** One pixel wider than `w`, which hides the seam. */
function gambarUbin(ctx: Ctx, gambar: Gambar2d, x: number, w: number, h: number, cermin: boolean, bawah: number) {
  dirikan(ctx, gambar, x + (w + 1) / 2, bawah, w + 1, h, cermin);
}

/** Every other tile is mirrored, so that any picture meets itself. False without the picture. */
function gambarDeretUbin(ctx: Ctx, entri: EntriUbin | undefined, W: number, geser: number, bawah: number): boolean {
  const gambar = ambilGambar2d(entri?.berkas);
  if (!entri || !gambar) return false;
  const { w, h } = entri;
  // `k` counts tiles from the scroll's origin, so a tile keeps its mirroring as it moves. With
  // `geser` 950 and `w` 400 it starts at k = 2, x = -150. The test is `!== 0` because an odd
  // negative `k` leaves -1.
  for (let k = Math.floor(geser / w); k * w - geser < W; k++)
    gambarUbin(ctx, gambar, k * w - geser, w, h, k % 2 !== 0, bawah);
  return true;
}

/**
 * Offset from the base line, between -90 and -10, so the ridge stays above it. Two waves of unlike
 * length keep the repeat from showing.
 */
const puncakBukit = (x: number) => -50 - 26 * Math.sin(x / 190) - 14 * Math.sin(x / 71 + 1.3);

function gambarBukitJauh(
  ctx: Ctx,
  { jauh, siluet }: Zona2d,
  W: number,
  y0: number,
  geser: number,
  rinci: boolean,
  bawah: number,
) {
  ctx.beginPath();
  ctx.moveTo(0, bawah);
  for (let x = 0; x <= W + 12; x += 12) ctx.lineTo(x, y0 + puncakBukit(x + geser));
  ctx.lineTo(W + 12, bawah);
  ctx.fillStyle = jauh;
  ctx.fill();
  if (!rinci || siluet === 'bukit' || siluet === 'laut') return;
  const jarak = siluet === 'gedung' ? 46 : 38;
  // One extra slot at both ends covers shapes that are partly in view or pushed aside by the hash.
  for (let k = Math.floor(geser / jarak) - 1; k <= Math.floor((geser + W) / jarak) + 1; k++) {
    const x = k * jarak - geser + 10 * acakTetap(k, 1, 2);
    // The foot uses the same ridge function and scroll as the outline, so shapes ride on the hill
    // instead of sliding over it.
    masuk(ctx, x, y0 + puncakBukit(x + geser));
    if (siluet === 'gedung') {
      const tinggi = 40 + 70 * acakTetap(k, 3, 3);
      // Reaches 6 px below the ridge, so no gap opens under a building on a slope.
      petak(ctx, -15, 6 - tinggi, 30, tinggi, jauh);
    } else if (siluet === 'rumah') pulas(ctx, 'M-12 5V-17H-15L0 -29L15 -17H12V5Z', jauh);
    else {
      petak(ctx, -1.5, -30, 3, 34, jauh);
      // Five leaves fan out from the trunk's top: the outer ones sit 8 px lower than the middle
      // one and tilt further.
      for (let j = -2; j <= 2; j++) elips(ctx, 9 * j, 4 * Math.abs(j) - 33, 12, 3.5, jauh, 0.28 * j);
    }
    ctx.restore();
  }
}

function gambarBarisPohon(ctx: Ctx, zona: Zona2d, W: number, yTengah: number, camPx: number, kual: KualitasDunia) {
  const baris = kual.rinci ? BARIS_POHON.rinci : BARIS_POHON.ringkas;
  for (let c = 0; c < baris.length; c++) {
    const { turun, skala, laju, slot } = baris[c];
    const geser = camPx * laju;
    for (let k = Math.floor(geser / slot) - 1; k * slot - geser < W + 80; k++) {
      // The hash depends on slot and row, so gaps and trees stay the same from frame to frame. A
      // slot without a loaded picture is left empty too.
      if (acakTetap(k, c, 41) > 0.72) continue;
      const entri = GUDANG_2D.tumbuhan?.[pilih(POHON_BARIS_ZONA[zona.id], acakTetap(k, c, 42))];
      const gambar = ambilGambar2d(entri?.berkas);
      if (!entri || !gambar) continue;
      const h = entri.m * PX_PER_METER_2D * skala * (0.8 + 0.4 * acakTetap(k, c, 43));
      const x = (k + 0.5 * acakTetap(k, c, 44)) * slot - geser;
      dirikan(ctx, gambar, x, yTengah + turun, h * entri.asp, h);
    }
    // Mist follows each row, so with two rows the back one lies under both veils and looks farther
    // away.
    gambarKabut(ctx, zona, W, yTengah + turun + 6, 120 + turun, 0.14);
  }
}

function gambarKebunSawit(ctx: Ctx, W: number, geser: number, bawah: number) {
  const gambar = ambilGambar2d(GUDANG_2D.sawit?.tengah?.berkas);
  if (!gambar) return;
  const w = (TINGGI_SAWIT * gambar.width) / gambar.height;
  for (let x = Math.floor(geser / w) * w - geser; x < W; x += w)
    gambarUbin(ctx, gambar, x, w, TINGGI_SAWIT, false, bawah);
}

function gambarDeretToko(ctx: Ctx, zona: Zona2d, W: number, geser: number, y: number) {
  // The 260 px margin keeps shops that are partly in view. With `geser` 1000 and W 1280 the slots
  // run from 1 to 6.
  const akhir = Math.floor((geser + W + 260) / LEBAR_SLOT_TOKO);
  for (let k = Math.floor((geser - 260) / LEBAR_SLOT_TOKO); k <= akhir; k++) {
    const toko = tokoDiSlot(zona, k, tokoKini);
    if (toko) gambarToko(ctx, toko.jenis, (k + 0.5) * LEBAR_SLOT_TOKO + toko.jitter - geser, y, toko.r);
  }
}

export function gambarLapisZona(ctx: Ctx, zona: Zona2d, alfa: number, lapis: InfoLapis): void {
  const { W, H, yTengah, offJauh, offTengah, kual } = lapis;
  ctx.save();
  ctx.globalAlpha *= alfa;
  // Without the far picture, painted hills take its place. They are filled down to below the
  // canvas, and the grass then covers their lower part.
  if (!gambarDeretUbin(ctx, GUDANG_2D.latar?.[LATAR_JAUH_ZONA[zona.id] ?? ''], W, offJauh, yTengah + 4)) {
    gambarBukitJauh(ctx, zona, W, yTengah - 60, offJauh, kual.rinci, H + 10);
  }
  gambarKabut(ctx, zona, W, yTengah - 20, 150, 0.55);

  petak(ctx, 0, yTengah + 2, W, H - yTengah, zona.rumput);
  petak(ctx, 0, yTengah + 2, W, 26, 'rgba(255,255,255,0.10)');
  pitaTegak(ctx, gradienTegak(zona.rumput, 'rgba(0,0,0,0.55)', 0.35), W, yTengah + 2, H, 0.55);
  gambarBarisPohon(ctx, zona, W, yTengah, lapis.camPx, kual);

  if (zona.id === 'sawit') gambarKebunSawit(ctx, W, LAJU_SAWIT * offTengah, yTengah + 10);
  const bergambar = gambarDeretUbin(ctx, GUDANG_2D.zona?.[zona.id], W, offTengah, yTengah + 8);
  // Single shops stand in for the zone's picture strip, so the two are not drawn over each other.
  if (!bergambar) gambarDeretToko(ctx, zona, W, offTengah, yTengah + 8);
  gambarKabut(ctx, zona, W, yTengah + 8, 90, bergambar ? 0.18 : 0.14);
  ctx.restore();
}
