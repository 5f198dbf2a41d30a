/*
 * Paints the canvas textures of fried food and of the shirt. The painters draw their random
 * numbers from a generator with a fixed seed, so a texture looks the same on every load. The
 * finished textures go through cacheTekstur, under a key for each picture.
 */
import { buatAcak, buatTeksturKanvas } from '../../runtime/tiga-d/kit';
import { cacheTekstur } from './cache';

export function lukisBulat(ctx: CanvasRenderingContext2D, x: number, y: number, rx: number, ry = rx, putar = 0) {
  ctx.beginPath();
  ctx.ellipse(x, y, rx, ry, putar, 0, 2 * Math.PI);
  ctx.fill();
}

/** Speckles, for what is fried. Their pattern follows from the key's length. */
export const teksturBintik = (
  kunci: string,
  dasar = '#f2b33d',
  bintik = '#c8862a',
  banyak = 160,
  ukuran = 128,
  jariMaks = 3,
) =>
  cacheTekstur(`bintik|${kunci}`, () =>
    buatTeksturKanvas(ukuran, ukuran, (ctx) => {
      // A key of four letters with 160 speckles gives the seed 684. The cache key holds only
      // kunci, so one kunci should go with one set of colours and sizes.
      const acak = buatAcak(kunci.length * 131 + banyak);
      ctx.fillStyle = dasar;
      ctx.fillRect(0, 0, ukuran, ukuran);
      ctx.fillStyle = bintik;
      for (let i = 0; i < banyak; i++) lukisBulat(ctx, acak() * ukuran, acak() * ukuran, 0.6 + acak() * jariMaks);
    }),
  );

const WARNA_ULIR = ['#18a99c', '#f7c531', '#1f9fb0', '#f4b02a'];

function lukisBatik(ctx: CanvasRenderingContext2D, sisi: number) {
  // The order of the calls to acak is part of the picture: one more call shifts everything painted
  // after it.
  const acak = buatAcak(41);
  ctx.fillStyle = '#f2862a';
  ctx.fillRect(0, 0, sisi, sisi);
  ctx.lineCap = ctx.lineJoin = 'round';
  for (let i = 0; i < 26; i++) {
    const x = acak() * sisi;
    const y = acak() * sisi;
    const jariAwal = 30 + 60 * acak();
    ctx.lineWidth = 14 + 16 * acak();
    ctx.strokeStyle = WARNA_ULIR[i % WARNA_ULIR.length];
    ctx.beginPath();
    for (let sudut = 0; sudut < 3.2 * Math.PI; sudut += 0.2) {
      // The line winds 1.6 turns inwards and stops at a ninth of its first radius. The path needs
      // no moveTo, since the first lineTo on an empty path only sets its start.
      const jari = jariAwal * (1 - sudut / (3.6 * Math.PI));
      ctx.lineTo(x + Math.cos(sudut + i) * jari, y + Math.sin(sudut + i) * jari);
    }
    ctx.stroke();
  }
  ctx.fillStyle = '#fbe7a6';
  for (let i = 0; i < 420; i++) lukisBulat(ctx, acak() * sisi, acak() * sisi, 2 + 4 * acak());
}

/** The batik of the zombie's shirt, and of the mini zombies'. */
export const teksturKemeja = () =>
  cacheTekstur('kemeja', () => buatTeksturKanvas(512, 512, lukisBatik, { repeat: [1, 1] }));
