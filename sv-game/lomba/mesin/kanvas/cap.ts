import { modulo } from '../../../runtime/kanvas/easing';
import { buatKanvasLomba, isiGarisLomba } from './cat';
import { type Ctx, jalurBintangLomba, jalurHatiLomba, PUTARAN } from './jalur';

// Stars, hearts and glows are stamped by the hundred, so each look is painted once.

/** The radius at which stars and hearts are painted. */
const JARI = 20;
const JARI_PENDAR = 32;
const SPRITE_MAKS = 400;
/** A star looks the same after a fifth of a turn, which is painted in so many steps: the shapes 0 to 7. */
const LANGKAH_BINTANG = 8;
const SUDUT_LANGKAH = PUTARAN / 5 / LANGKAH_BINTANG;
const HATI = 8;
const PENDAR = 9;

interface SpriteKecil {
  bentuk: number;
  tebal: number;
  gambar: HTMLCanvasElement;
}

/** By colour, so that a look-up builds no key. */
const cacheSpriteKecilLomba = new Map<string, SpriteKecil[]>();
let jumlah = 0;

function lukisPendar(warna: string): Ctx {
  const ctx = buatKanvasLomba(2 * JARI_PENDAR, 2 * JARI_PENDAR);
  const gradien = ctx.createRadialGradient(JARI_PENDAR, JARI_PENDAR, 0, JARI_PENDAR, JARI_PENDAR, JARI_PENDAR);
  gradien.addColorStop(0, warna);
  gradien.addColorStop(1, 'rgba(0,0,0,0)');
  ctx.fillStyle = gradien;
  ctx.fillRect(0, 0, 2 * JARI_PENDAR, 2 * JARI_PENDAR);
  return ctx;
}

function lukisBergaris(bentuk: number, warna: string, tebal: number): Ctx {
  const hati = bentuk === HATI;
  const garis = (tebal * JARI) / (hati ? 10 : 9);
  const sisi = Math.ceil((hati ? 3 * JARI + garis : 2 * (JARI + garis)) + 4);
  const ctx = buatKanvasLomba(sisi, sisi);
  if (hati) jalurHatiLomba(ctx, sisi / 2, sisi / 2, JARI);
  else jalurBintangLomba(ctx, sisi / 2, sisi / 2, JARI, bentuk * SUDUT_LANGKAH);
  isiGarisLomba(ctx, warna, garis);
  return ctx;
}

function ambilSprite(bentuk: number, warna: string, tebal: number): HTMLCanvasElement {
  const daftar = cacheSpriteKecilLomba.get(warna);
  for (let i = 0; daftar && i < daftar.length; i++) {
    if (daftar[i].bentuk === bentuk && daftar[i].tebal === tebal) return daftar[i].gambar;
  }
  if (jumlah > SPRITE_MAKS) {
    cacheSpriteKecilLomba.clear();
    jumlah = 0;
  }
  const gambar = (bentuk === PENDAR ? lukisPendar(warna) : lukisBergaris(bentuk, warna, tebal)).canvas;
  cacheSpriteKecilLomba.set(warna, [...(cacheSpriteKecilLomba.get(warna) ?? []), { bentuk, tebal, gambar }]);
  jumlah++;
  return gambar;
}

function cap(ctx: Ctx, gambar: HTMLCanvasElement, x: number, y: number, skala: number) {
  const sisi = gambar.width * skala;
  ctx.drawImage(gambar, x - sisi / 2, y - sisi / 2, sisi, sisi);
}

/** `tebal` is the outline of a star of radius 9; it grows with the star. */
export function gambarBintangLomba(
  ctx: Ctx,
  x: number,
  y: number,
  r: number,
  putar: number,
  warna: string,
  tebal = 2.5,
) {
  const langkah = modulo(Math.round(putar / SUDUT_LANGKAH), LANGKAH_BINTANG) || 0;
  cap(ctx, ambilSprite(langkah, warna, tebal), x, y, r / JARI);
}

/** `tebal` is the outline of a heart of scale 10. */
export function gambarHatiLomba(ctx: Ctx, x: number, y: number, s: number, warna: string, tebal = 2.5) {
  cap(ctx, ambilSprite(HATI, warna, tebal), x, y, s / JARI);
}

export function gambarPendarLomba(ctx: Ctx, x: number, y: number, r: number, warna: string) {
  cap(ctx, ambilSprite(PENDAR, warna, 0), x, y, r / JARI_PENDAR);
}
