import { jepitSatu } from '../../runtime/kanvas/easing';
import { hafalkan } from '../../runtime/kanvas/hafalan';
import { buatPermukaan } from '../../runtime/kanvas/permukaan';
import { ambilSprite } from '../aset/pemuat';
import { PALET } from '../gaya';
import { type Ctx, garisi, isiJalur, jalurElips, jalurKotakBulatTangga, jalurLingkaran, SEPUTARAN } from './kanvas';
import { gambarSpriteTangga, titikSpriteTangga } from './sprite';

// The things that gifts bring, drawn from their sprites where they have any and by hand where not.

const BALON_KORAL = 'naik.properti.balon-koral';
const SPRITE_BALON: Readonly<Record<string, string>> = {
  '#FF4D6D': BALON_KORAL,
  '#FFC93C': 'naik.properti.balon-emas',
  '#2CC8EE': 'naik.properti.balon-toska',
};
const SPRITE_JIMAT = { emas: 'naik.properti.jimat-angin-depan', ungu: 'turun.properti.cakram-bayang-depan' };
const WARNA_CAKRAM = {
  emas: { dasar: '#FFC93C', cincin: '#B8860B', pilin: '#C8202A' },
  ungu: { dasar: '#3A1A5E', cincin: '#9B5BFF', pilin: '#D8A6FF' },
};
const LAPIS_API = [
  { besar: 1, warna: '#FF5A1F' },
  { besar: 0.7, warna: '#FFB02E' },
  { besar: 0.4, warna: '#FFF3B0' },
];

const PEGAS_MAKS = 240;
const LILITAN = 12;
/** Room above the coil in a spring's picture, which has twice the stage's resolution. */
const ATAS_PEGAS = 8;

const opsi = { skala: 1, sudut: 0 };
const simpul: [number, number] = [0, 0];

const capPegas = hafalkan((tinggi: number, lebar: number) => {
  const ctx = buatPermukaan(2 * (lebar + 24), 2 * (tinggi + 21));
  ctx.scale(2, 2);
  ctx.translate(lebar / 2 + 12, ATAS_PEGAS + tinggi);
  ctx.beginPath();
  for (let i = 0; i <= LILITAN; i++) ctx.lineTo(i % 2 ? lebar / 2 : -lebar / 2, (-tinggi * i) / LILITAN);
  garisi(ctx, 11);
  garisi(ctx, 6, '#C8D3E0');
  garisi(ctx, 2, '#FFFFFF');
  jalurKotakBulatTangga(ctx, -lebar / 2 - 4, -5, lebar + 8, 10, 4);
  isiJalur(ctx, PALET.turun, 3);
  return ctx.canvas;
}, PEGAS_MAKS);

/** Saves the context and moves its origin; the caller restores it. */
function pindahKe(ctx: Ctx, x: number, y: number, sudut: number) {
  ctx.save();
  ctx.translate(x, y);
  if (sudut) ctx.rotate(sudut);
}

/** A spring that stands on (x, y). Heights go in steps of two, so that a bouncing one needs few pictures. */
export function gambarPegas(ctx: Ctx, x: number, y: number, tinggi: number, lebar: number, sudut = 0) {
  const genap = Math.max(4, Math.round(tinggi / 2) * 2);
  const gambar = capPegas(genap, Math.max(4, Math.round(lebar)));
  pindahKe(ctx, x, y, sudut);
  ctx.drawImage(gambar, -gambar.width / 4, -ATAS_PEGAS - genap, gambar.width / 2, gambar.height / 2);
  ctx.restore();
}

/** The amulet by hand: gold for "emas", else the purple shadow disc. */
export function gambarCakramRune(ctx: Ctx, x: number, y: number, r: number, sudut: number, jenis: string) {
  const warna = jenis === 'emas' ? WARNA_CAKRAM.emas : WARNA_CAKRAM.ungu;
  pindahKe(ctx, x, y, sudut);
  jalurLingkaran(ctx, 0, 0, r);
  isiJalur(ctx, warna.dasar, Math.max(2, 0.16 * r));
  jalurLingkaran(ctx, 0, 0, 0.74 * r);
  garisi(ctx, Math.max(1.5, 0.08 * r), warna.cincin);
  ctx.beginPath();
  for (let i = 0; i <= 24; i++) {
    const jarak = (0.6 * r * i) / 24;
    ctx.lineTo(jarak * Math.cos(0.5 * i), jarak * Math.sin(0.5 * i));
  }
  garisi(ctx, Math.max(1.5, 0.1 * r), warna.pilin);
  ctx.restore();
}

/** The amulet or the shadow disc, 1.2 times `ukuran` across but no more than `maks`. */
export function gambarJimat(
  ctx: Ctx,
  x: number,
  y: number,
  ukuran: number,
  maks: number,
  sudut: number,
  jenis: string,
) {
  const lebar = Math.min(1.2 * ukuran, maks);
  const sprite = ambilSprite(jenis === 'emas' ? SPRITE_JIMAT.emas : SPRITE_JIMAT.ungu);
  if (!sprite) return gambarCakramRune(ctx, x, y, lebar / 2, sudut, jenis);
  opsi.skala = lebar / Math.max(sprite.w, sprite.h);
  opsi.sudut = sudut;
  gambarSpriteTangga(ctx, sprite, x, y, opsi);
}

/** A magic circle: two rings with a six-pointed star inside and twelve marks between them. */
export function gambarLingkaranRune(
  ctx: Ctx,
  x: number,
  y: number,
  r: number,
  sudut: number,
  warna: string,
  alpha = 1,
) {
  const dalam = 0.72 * r;
  pindahKe(ctx, x, y, sudut);
  ctx.globalAlpha *= jepitSatu(alpha);
  jalurLingkaran(ctx, 0, 0, r);
  garisi(ctx, 3, warna);
  jalurLingkaran(ctx, 0, 0, dalam);
  for (let i = 0; i < 6; i++) {
    const dari = (i * SEPUTARAN) / 6;
    const ke = dari + SEPUTARAN / 3;
    ctx.moveTo(dalam * Math.cos(dari), dalam * Math.sin(dari));
    ctx.lineTo(dalam * Math.cos(ke), dalam * Math.sin(ke));
  }
  ctx.stroke();
  ctx.fillStyle = warna;
  for (let i = 0; i < 12; i++) {
    const arah = (i * SEPUTARAN) / 12;
    ctx.fillRect(0.86 * r * Math.cos(arah) - 2, 0.86 * r * Math.sin(arah) - 2, 4, 4);
  }
  ctx.restore();
}

function gambarTali(ctx: Ctx, x0: number, y0: number, x: number, y: number, warna: string) {
  ctx.beginPath();
  ctx.moveTo(x0, y0);
  ctx.quadraticCurveTo((x0 + x) / 2 + 8, (y0 + y) / 2, x, y);
  garisi(ctx, 2, warna);
}

function gambarBalonCadangan(ctx: Ctx, x: number, y: number, r: number, warna: string) {
  jalurElips(ctx, x, y, 0.86 * r, r);
  isiJalur(ctx, warna, 3.5);
  jalurElips(ctx, x - 0.3 * r, y - 0.35 * r, 0.22 * r, 0.32 * r, -0.4);
  isiJalur(ctx, 'rgba(255,255,255,.6)');
  ctx.beginPath();
  ctx.moveTo(x - 4, y + r + 4);
  ctx.lineTo(x + 4, y + r + 4);
  ctx.lineTo(x, y + r - 2);
  isiJalur(ctx, warna);
}

/** A balloon at (x, y) on a string from (x0, y0). */
export function gambarBalon(ctx: Ctx, x0: number, y0: number, x: number, y: number, r: number, warna: string) {
  const sprite = ambilSprite(SPRITE_BALON[warna] ?? BALON_KORAL);
  if (!sprite) {
    gambarTali(ctx, x0, y0, x, y + r, '#3A2214');
    gambarBalonCadangan(ctx, x, y, r, warna);
    return;
  }
  opsi.skala = (2.6 * r) / sprite.h;
  opsi.sudut = 0;
  titikSpriteTangga(sprite, sprite.titik.simpul ? 'simpul' : [sprite.pivot[0], sprite.h], x, y, opsi, simpul);
  gambarTali(ctx, x0, y0, simpul[0], simpul[1], PALET.garis);
  gambarSpriteTangga(ctx, sprite, x, y, opsi);
}

/** A flickering flame that hangs from (x, y); with `arah` -1 it points up. */
export function gambarApiRoket(
  ctx: Ctx,
  x: number,
  y: number,
  panjang: number,
  lebar: number,
  waktu: number,
  arah = 1,
) {
  const kedip = 1 + 0.15 * Math.sin(40 * waktu) + 0.1 * Math.sin(23 * waktu);
  for (const { besar, warna } of LAPIS_API) {
    const pangkal = lebar * besar;
    const jangkau = arah * panjang * besar * kedip;
    ctx.beginPath();
    ctx.moveTo(x - pangkal / 2, y);
    ctx.quadraticCurveTo(x - 0.3 * pangkal, y + 0.6 * jangkau, x, y + jangkau);
    ctx.quadraticCurveTo(x + 0.3 * pangkal, y + 0.6 * jangkau, x + pangkal / 2, y);
    isiJalur(ctx, warna);
  }
}
