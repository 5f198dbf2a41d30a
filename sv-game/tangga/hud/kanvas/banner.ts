/*
 * Draws the banners in the shared list, in three kinds: a big ribbon, a tilted stamp and a small
 * plate. `gambarBanner` looks up the kind, moves the origin to the banner's middle and sets its
 * fade; the kind's own function then draws around that point. All movement derives from the
 * banner's age `t`, so drawing keeps no state and does not remove banners whose time is over.
 */
import { campur, EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import { PALET } from '../../gaya';
import { ruangAtas } from '../../kamera/layar';
import { presetKualitas, keadaanTangga as S } from '../../keadaan';
import { type Ctx, garisi, isiJalur, jalurKotakBulatTangga, jalurPoligon } from '../../seni/kanvas';
import { gambarSpriteTangga, type OpsiSprite } from '../../seni/sprite';
import { type OpsiTeksHias, teksHias, ukurTeksTangga } from '../../seni/teks';
import { LEBAR, TINGGI } from '../../tetapan';
import type { BannerTangga } from '../../tipe-visual';
import { gambarPelat, gradienTegak, masukKe, PELAT_PEKAT } from '../pelat';
import { yBarisKoin } from '../tata';
import { PUTIH } from '../teks';
import { yBarisChip } from './pita';

// Each banner is drawn about its middle.

/** Half the big ribbon's width and height, and how far its edges arch. */
const [SISI, TEPI, LENGKUNG] = [300, 75, 22];
// biome-ignore format: a shape
const EKOR = [[SISI - 30, 18 - TEPI], [SISI + 34, 18 - TEPI], [SISI + 6, TEPI / 2 + 22], [SISI + 34, TEPI + 26], [SISI - 30, TEPI + 26]];
const EKOR_KIRI = EKOR.map(([x, y]) => [-x, y]);
// biome-ignore format: a shape
const SAPUAN = [[-30, -TEPI - 30], [26, -TEPI - 30], [-14, TEPI + 10], [-70, TEPI + 10]];

const PITA_MENANG = [PALET.emasTerang, PALET.emas, '#E08A0C'];
const PITA_KALAH = ['#C98AF0', PALET.ungu, '#4E2178'];
const PITA_LAIN = ['#FFC46B', '#FF8A2A', '#C8501B'];

const IKON: OpsiSprite = { skala: 92 / 256 };
const JUDUL_BESAR: OpsiTeksHias = { maksW: 550, tebal: 16 };
const SUB_BESAR: OpsiTeksHias = { huruf: 'teks', maksW: 620 };
const JUDUL_STEMPEL: OpsiTeksHias = { maksW: 420, tebal: 14 };
const SUB_STEMPEL: OpsiTeksHias = { maksW: 420 };
const JUDUL_KECIL: OpsiTeksHias = { maksW: 630 };
const SUB_KECIL: OpsiTeksHias = { huruf: 'teks', maksW: 630 };

/**
 * Both long edges bend upwards. A quadratic curve goes only half the way to its control point, so
 * the middle rises by 11, not 22.
 */
function jalurBadan(ctx: Ctx) {
  ctx.beginPath();
  ctx.moveTo(-SISI, -TEPI);
  ctx.quadraticCurveTo(0, -TEPI - LENGKUNG, SISI, -TEPI);
  ctx.lineTo(SISI, TEPI);
  ctx.quadraticCurveTo(0, TEPI - LENGKUNG, -SISI, TEPI);
  ctx.closePath();
}

/**
 * A slanted streak that crosses the ribbon from -420 to 420, strongest halfway at an alpha of
 * 0.55. At 0 and below, or from 1 on, there is none.
 */
function gambarSapuan(ctx: Ctx, lewat: number) {
  if (lewat <= 0 || lewat >= 1) return;
  masukKe(ctx, campur(-SISI - 120, SISI + 120, EASING.inOutQuad(lewat)), 0, 1, 0.55 * Math.sin(Math.PI * lewat));
  jalurPoligon(ctx, SAPUAN);
  isiJalur(ctx, PUTIH);
  ctx.restore();
}

function gambarPitaBanner(ctx: Ctx, warna: readonly string[], sapuan: number) {
  // The tails go first, in the darkest colour, so that the body covers their inner ends.
  jalurPoligon(ctx, EKOR);
  isiJalur(ctx, warna[2], 6);
  jalurPoligon(ctx, EKOR_KIRI);
  isiJalur(ctx, warna[2], 6);
  jalurBadan(ctx);
  isiJalur(ctx, gradienTegak(warna, -TEPI, TEPI));
  ctx.save();
  // Keeps the sheen and the streak inside the body, whose path is still the current one.
  ctx.clip();
  ctx.fillStyle = 'rgba(255,255,255,.25)';
  ctx.fillRect(-SISI, -TEPI - LENGKUNG, 2 * SISI, LENGKUNG + 0.6 * TEPI);
  gambarSapuan(ctx, sapuan);
  ctx.restore();
  // The streak has replaced the path by now, and the outline has to lie over the fills, unclipped.
  jalurBadan(ctx);
  garisi(ctx, 7);
}

/**
 * The choice hangs on the capital words in the title, with MENANG tested first. `gambarBesar` also
 * picks the icon by comparing the returned array itself, so this must hand out the shared constant
 * and not a copy.
 */
function warnaPita(teks: string): readonly string[] {
  if (teks.includes('MENANG')) return PITA_MENANG;
  return teks.includes('KALAH') ? PITA_KALAH : PITA_LAIN;
}

function gambarBesar(ctx: Ctx, { teks, sub, t }: BannerTangga) {
  const hias = presetKualitas().hiasHud;
  const pop = EASING.outBackKuat(jepitSatu(t / 0.35));
  const warna = warnaPita(teks);
  ctx.translate(0, hias ? 3 * Math.sin(2.4 * t) : 0);
  // Opens from a flat line: at age 0 the height is 0 while the width already has a fifth.
  ctx.scale(campur(0.2, 1, pop), pop);
  // The streak runs from the age of 0.3 to 0.8; at 0.55 it is halfway. Without decoration the 0
  // leaves it out.
  gambarPitaBanner(ctx, warna, hias ? (t - 0.3) / 0.5 : 0);
  gambarSpriteTangga(ctx, warna === PITA_MENANG ? 'dunia.ui.ikon-gong' : 'dunia.ui.perisai-retak', 0, -112, IKON);
  teksHias(ctx, teks, 0, -6, teks.length > 10 ? 70 : 92, PUTIH, JUDUL_BESAR);
  // Returning early is fine, because the caller restores the context.
  if (!sub) return;
  const lebar = Math.min(660, ukurTeksTangga(sub, 26, 'teks') + 44);
  gambarPelat(ctx, -lebar / 2, 72, lebar, 46, 23, PELAT_PEKAT, 4);
  teksHias(ctx, sub, 0, 95, 26, PALET.emasTerang, SUB_BESAR);
}

function gambarStempel(ctx: Ctx, { teks, sub, w: warna, t }: BannerTangga) {
  // Within 0.22 seconds the stamp falls from 2.4 times its size to 1 while it becomes opaque.
  const hantam = EASING.outCubic(jepitSatu(t / 0.22));
  masukKe(ctx, 0, 0, campur(2.4, 1, hantam), hantam, -0.06);
  gambarPelat(ctx, -244, -82, 488, 164, 30, PALET.garis);
  gambarPelat(ctx, -230, -68, 460, 136, 18, '#FFF6EA', 14, warna);
  teksHias(ctx, teks, 0, sub ? -17 : 0, 80, warna, JUDUL_STEMPEL);
  teksHias(ctx, sub, 0, 38, 28, PUTIH, SUB_STEMPEL);
  ctx.restore();
}

function gambarKecil(ctx: Ctx, { teks, sub, w: warna, t }: BannerTangga) {
  const pop = EASING.outBack(jepitSatu(t / 0.3));
  // The wider of the two lines sets the plate, with 32 to spare at either end: 300 gives 364. The
  // plate stops at 680 and the texts at 630, so a long line shrinks and stays inside.
  const lebar = Math.min(680, Math.max(ukurTeksTangga(teks, 34), ukurTeksTangga(sub, 20, 'teks')) + 64);
  const tinggi = sub ? 92 : 70;
  ctx.scale(pop, pop);
  gambarPelat(ctx, -lebar / 2, -tinggi / 2, lebar, tinggi, 22, PELAT_PEKAT, 5);
  jalurKotakBulatTangga(ctx, 6 - lebar / 2, 6 - tinggi / 2, lebar - 12, tinggi - 12, 17);
  garisi(ctx, 3, warna);
  teksHias(ctx, teks, 0, sub ? -14 : 0, 34, warna, JUDUL_KECIL);
  teksHias(ctx, sub, 0, 20, 20, PUTIH, SUB_KECIL);
}

/**
 * Gives a function, not a number, so that the free space at the top is read anew for each frame.
 */
const diLayar = (porsi: number) => () => porsi * TINGGI + ruangAtas() / 2;

const JENIS = {
  besar: { y: diLayar(0.39), gambar: gambarBesar },
  stempel: { y: diLayar(0.36), gambar: gambarStempel },
  /** Above the host and the senders' cards, as far as the boxes at the top let it. */
  kecil: { y: () => Math.max(yBarisChip(0) - 52, yBarisKoin() + 30), gambar: gambarKecil },
};
/** The last share of a banner's life, in which it fades. */
const PUDAR = 0.18;

export function gambarBanner(ctx: Ctx) {
  for (const banner of S.banner) {
    const { y, gambar } = JENIS[banner.jenis];
    // With a duration of 3 the value stays at 1 or above until the age of 2.46, is one half at
    // 2.73 and reaches 0 at the end.
    masukKe(ctx, LEBAR / 2, y(), 1, (1 - banner.t / banner.dur) / PUDAR);
    gambar(ctx, banner);
    ctx.restore();
  }
}
