// The shops of the middle layer. Signs are painted onto the pictures, so that two chains can share one.
import { cacheKanvas, lukisKanvas } from '../../../kanvas';
import {
  acakTetap,
  ambilGambar2d,
  type Ctx,
  GARIS_GELAP,
  type Gambar2d,
  GUDANG_2D,
  type OpsiTeks,
  poligon,
  tarikGaris,
  tulisTeks,
} from '../../kuas';
import { elips, garisi, masuk, petak, petakBulat, pilih, tulis } from '../coret';
import type { Zona2d } from '../tabel-zona';
import { KATALOG_TOKO, KOTAK_PAPAN_TOKO, kunciGambarToko } from './tabel-toko';

/**
 * Slots are numbered from the scroll's origin; the number alone picks a zone's shop, so changing
 * this width moves the whole street.
 */
export const LEBAR_SLOT_TOKO = 420;

const BIRU = '#1F5FC4';
const MERAH = '#D8282A';
const KUNING = '#FFD23F';
const WARNA_DINDING = ['#E8D8B8', '#D6E4C8', '#E4C9C0', '#CBD9E6'];
const WARNA_ATAP = ['#B5523A', '#8A5A33', '#6E7A86'];
const ALUR = 'rgba(0,0,0,0.25)';

/**
 * Shared between calls; `maksW` must be set just before each use, as the sign's width differs.
 */
const opsiMiring: OpsiTeks = { miring: true };

export interface TokoSlot {
  jenis: string;
  r: number;
  /** Offset from the slot's centre, px. */
  jitter: number;
}

/**
 * Fills and returns `keluar`, so a caller that passes its own record must use the answer before
 * the next call. The same zone and slot give the same shop each time, with nothing stored. Null
 * leaves the record as it was.
 */
export function tokoDiSlot(
  zona: Zona2d,
  slot: number,
  keluar: TokoSlot = { jenis: '', r: 0, jitter: 0 },
): TokoSlot | null {
  // A sparse zone keeps the odd slots alone; the test holds for negative slots as well.
  if (zona.jarang && slot % 2 === 0) return null;
  keluar.jenis = pilih(zona.toko, acakTetap(slot, 7, 3));
  keluar.r = acakTetap(slot, 11, 5);
  // Spreads the hash over -30 to 30 px: 0.75 gives 15.
  keluar.jitter = (acakTetap(slot, 13, 9) - 0.5) * 60;
  return keluar;
}

/**
 * Serves both painted fronts and pictures, whose sign boxes differ in size, so text and most
 * positions follow `w` and `h`. The stripe thicknesses are fixed px. Kinds without a case get the
 * brown WARUNG board.
 */
function gambarPapanNama(ctx: Ctx, jenis: string, x: number, y: number, w: number, h = 30) {
  masuk(ctx, x, y);
  switch (jenis) {
    case 'minimarketBiru':
      petakBulat(ctx, 0, 0, w, h, 4, BIRU);
      petak(ctx, 0, h - 6, w, 3, KUNING);
      petak(ctx, 0, h - 3, w, 3, MERAH);
      opsiMiring.maksW = w - 14;
      tulisTeks(ctx, 'Mampir Dulu', w / 2, (h - 6) / 2, 0.62 * h, '#fff', opsiMiring);
      break;
    case 'minimarketMerah':
      petakBulat(ctx, 0, 0, w, h, 4, MERAH);
      petak(ctx, 0, h - 6, w, 6, BIRU);
      petak(ctx, 0, h - 6, 0.3 * w, 2, KUNING);
      tulis(ctx, 'SERBA KOMPLIT', w / 2, (h - 6) / 2, 0.62 * h, '#fff', w - 14);
      break;
    case 'spbu':
      petakBulat(ctx, 0, 0, w, h, 4, '#fff');
      petak(ctx, 0, 0, w, 5, MERAH);
      petak(ctx, 0, h - 5, w, 5, BIRU);
      tulis(ctx, 'TETES JAYA', w / 2, h / 2, 0.46 * h, '#1B1B1F', w - 12);
      break;
    case 'bengkel':
      petakBulat(ctx, 0, 0, w, h, 4, '#F5C518');
      petak(ctx, 0, h - 5, w, 5, '#C8102E');
      tulis(ctx, 'BENGKEL', w / 2, (h - 5) / 2, 0.58 * h, '#A50F1F', w - 12);
      break;
    case 'konter':
      petakBulat(ctx, 0, 0, w, h, 4, '#12A150');
      tulis(ctx, 'KONTER', w / 2, 0.33 * h, 0.4 * h, '#fff', w - 10);
      tulis(ctx, 'PULSA · DATA', w / 2, 0.72 * h, 0.3 * h, '#FFF3B0', w - 10);
      break;
    default:
      petakBulat(ctx, 0, 0, w, h, 3, '#8A5A33');
      for (let i = 1; i < 3; i++) tarikGaris(ctx, 0, (i * h) / 3, w, (i * h) / 3, ALUR, 1);
      tulis(ctx, 'WARUNG', w / 2, h / 2, 0.52 * h, '#FFE9B0', w - 10);
  }
  ctx.restore();
}

function bidang(ctx: Ctx, x: number, y: number, w: number, h: number, warna: string, r = 0) {
  // Strokes the path that petakBulat has left, so nothing may start a new path in between.
  petakBulat(ctx, x, y, w, h, r, warna);
  garisi(ctx, GARIS_GELAP, 2);
}

function jendela(ctx: Ctx, x: number, y: number, w: number, h: number, warna = '#CFE8F5') {
  petakBulat(ctx, x, y, w, h, 0, warna);
  // Adds the middle bar to the frame's path without a beginPath, so one stroke draws both.
  ctx.moveTo(x + w / 2, y);
  ctx.lineTo(x + w / 2, y + h);
  garisi(ctx, 'rgba(0,0,0,0.35)', 2);
}

/** Like every painted front: from its top left corner, the ground at `h`. */
function lukisSpbu(ctx: Ctx, w: number, h: number) {
  for (let i = 0; i < 2; i++) {
    bidang(ctx, i ? w - 30 : 18, 30, 12, h - 30, '#EDEDED');
    const x = i ? w - 92 : 62;
    bidang(ctx, x, h - 46, 22, 46, MERAH, 3);
    petak(ctx, x + 4, h - 40, 14, 12, '#fff');
  }
  // The canopy comes after the posts and covers their tops, which begin at 30 while it reaches 36.
  bidang(ctx, 0, 14, w, 22, '#fff');
  petak(ctx, 0, 26, w, 5, MERAH);
  petak(ctx, 0, 31, w, 5, BIRU);
  // Pole and sign rise above y = 0, outside the front's nominal box. That works because painted
  // fronts go straight onto the scene, not onto a canvas of w by h.
  petak(ctx, w - 6, -22, 4, h + 22, '#9AA0A6');
  gambarPapanNama(ctx, 'spbu', w - 70, -28, 66, 24);
}

function lukisMuka(ctx: Ctx, jenis: string, w: number, h: number, v: number) {
  const minimarket = kunciGambarToko(jenis) === 'minimarket';
  // Read for the two minimarkets alone; other kinds take wall and roof from `v`, so one number
  // fixes both colours.
  const atapRantai = jenis === 'minimarketBiru' ? BIRU : MERAH;
  bidang(ctx, 0, 0, w, h, minimarket ? '#F2F2EE' : pilih(WARNA_DINDING, v));
  poligon(ctx, minimarket ? atapRantai : pilih(WARNA_ATAP, v), -8, 0, 14, -14, w - 14, -14, w + 8, 0);
  garisi(ctx, GARIS_GELAP, 2);
  if (minimarket) {
    gambarPapanNama(ctx, jenis, 6, 6, w - 12);
    jendela(ctx, 12, 46, 0.45 * w, h - 56, '#BFE6F5');
    bidang(ctx, w - 56, 50, 36, h - 50, '#3B7EA1');
    petak(ctx, w - 52, 54, 28, h - 58, 'rgba(255,255,255,0.45)');
  } else if (jenis === 'bengkel') {
    gambarPapanNama(ctx, jenis, 8, 8, w - 16, 26);
    bidang(ctx, 14, 44, 0.55 * w, h - 44, '#8D959C');
    // Five grooves cut the shutter into six equal slats: at `h` 105 the 61 px give about 10 px
    // each.
    for (let i = 1; i <= 5; i++) petak(ctx, 14, 44 + (i * (h - 44)) / 6, 0.55 * w, 1, ALUR);
    for (let i = 0; i < 3; i++) elips(ctx, w - 28, h - 8 - 14 * i, 18, 7, '#222');
  } else if (jenis === 'konter') {
    gambarPapanNama(ctx, jenis, 8, 6, w - 16, 34);
    jendela(ctx, 14, 48, w - 28, h - 58);
  } else if (jenis === 'warung') {
    // Six stripes span the front plus 6 px on either side: for `w` 140, 152 / 6 is about 25 px
    // each.
    for (let i = 0; i < 6; i++)
      petak(ctx, -6 + (i * (w + 12)) / 6, 40, (w + 12) / 6, 22, i % 2 ? '#FFF2D0' : '#E8651A');
    gambarPapanNama(ctx, jenis, 14, 8, w - 28, 26);
    petak(ctx, 10, h - 28, w - 20, 8, '#6B4A2B');
    for (let i = 0; i < 2; i++) petak(ctx, i ? w - 20 : 14, h - 20, 6, 20, '#6B4A2B');
  } else {
    // Kinds with no branch of their own, such as `rumah` and `masjid`, end here as a plain house.
    jendela(ctx, 16, 34, 36, 32);
    jendela(ctx, w - 52, 34, 36, 32);
    bidang(ctx, w / 2 - 14, h - 50, 28, 50, '#7A4F2B');
  }
}

/** A shop's picture with its sign on it. */
const cetakanToko = cacheKanvas((jenis, gambar: Gambar2d, w: number, h: number) =>
  lukisKanvas(w, h, (ctx) => {
    ctx.drawImage(gambar, 0, 0, w, h);
    // The box holds shares of the picture: for `bengkel` at 200 by 100 the sign starts at (160,
    // 29) and measures 38 by 17. A kind without a box keeps its picture unchanged.
    const kotak = KOTAK_PAPAN_TOKO[kunciGambarToko(jenis)];
    if (kotak) gambarPapanNama(ctx, jenis, kotak[0] * w, kotak[1] * h, kotak[2] * w, kotak[3] * h);
  }),
);

/** A shop standing on (x, y). `v` picks the colours of a painted one. */
export function gambarToko(ctx: Ctx, jenis: string, x: number, y: number, v = 0.5): void {
  const entri = GUDANG_2D.toko?.[kunciGambarToko(jenis)];
  const gambar = ambilGambar2d(entri?.berkas);
  // The stored size counts only once the picture is there too; until then the painted size
  // applies, and an unknown kind takes that of `rumah`.
  const { w, h } = entri && gambar ? entri : (KATALOG_TOKO[jenis] ?? KATALOG_TOKO.rumah);
  if (gambar) {
    const cetakan = cetakanToko(jenis, gambar, w, h);
    // Centres the print on `x` and puts its bottom edge on `y`, as the painted branch does through
    // its transform.
    ctx.drawImage(cetakan.img, x - w / 2, y - h, cetakan.w, cetakan.h);
    return;
  }
  masuk(ctx, x - w / 2, y - h);
  if (jenis === 'spbu') lukisSpbu(ctx, w, h);
  else lukisMuka(ctx, jenis, w, h, v);
  ctx.restore();
}
