import { hafalkan } from '../../runtime/kanvas/hafalan';
import { buatPermukaan } from '../../runtime/kanvas/permukaan';
import { ambilMilik } from '../../shared/bersih/saring';
import { AKSI_TANGGA, type AksiTangga, KIND_TINGKAT_TANGGA, LIKE_TANGGA } from '../../shared/tangga/aksi';
import type { SpriteTangga } from '../aset/atlas';
import { ambilSprite } from '../aset/pemuat';
import { SENI_GIFT } from '../aset/seni-gift';
import { PALET } from '../gaya';
import { TABEL_GIFT } from '../tabel-gift';
import { gambarCakramRune, gambarPegas } from './benda';
import { type Ctx, isiJalur, jalurLingkaran } from './kanvas';
import { bingkaiStiker, glyphStiker, lapisiWarna, tulisEmoji } from './stiker';

/** The eight classic lanes that gifts feed. */
export const LAJUR_GIFT: readonly string[] = [...KIND_TINGKAT_TANGGA.maju, ...KIND_TINGKAT_TANGGA.mundur];

/** Only the classic lanes have a glyph and a face badge here; any other gets the glyph of the first. */
const ikonLajur = (lajur: string): AksiTangga => ambilMilik<AksiTangga>(AKSI_TANGGA, lajur) ?? AKSI_TANGGA.naik1;

function kartuWajah(lajur: string): SpriteTangga | null {
  const seni = LAJUR_GIFT.includes(lajur) ? SENI_GIFT[lajur] : undefined;
  return seni ? ambilSprite(seni.kartu) : null;
}

/** Painted at twice its size and reduced once, for a clean rim. */
const lencanaWajah = hafalkan((lajur: string, ukuran: number, wajah: SpriteTangga) => {
  const sisi = Math.ceil(2.7 * ukuran + 8);
  const tengah = sisi / 2;
  const jari = 1.24 * ukuran;
  const ctx = buatPermukaan(sisi, sisi);
  jalurLingkaran(ctx, tengah, tengah, jari + 8);
  isiJalur(ctx, PALET.garis);
  jalurLingkaran(ctx, tengah, tengah, jari + 3);
  isiJalur(ctx, '#FFFFFF');
  jalurLingkaran(ctx, tengah, tengah, jari - 1);
  isiJalur(ctx, TABEL_GIFT[lajur].sisi === 'naik' ? '#BFF3FF' : '#FFD0CC');
  ctx.clip();
  const lebar = 2.3 * jari;
  const tinggi = (wajah.h * lebar) / wajah.w;
  ctx.imageSmoothingQuality = 'high';
  ctx.drawImage(wajah.bmp, tengah - lebar / 2, tengah - 0.47 * tinggi, lebar, tinggi);
  const kecil = buatPermukaan(tengah, tengah);
  kecil.imageSmoothingQuality = 'high';
  kecil.drawImage(ctx.canvas, 0, 0, kecil.canvas.width, kecil.canvas.height);
  return kecil.canvas;
});

/** A lane's face in a badge, or its glyph as a sticker until the face has come. Each size is kept for good. */
export function ikonGift(lajur: string, ukuran: number): HTMLCanvasElement {
  const wajah = kartuWajah(lajur);
  if (wajah) return lencanaWajah(lajur, ukuran, wajah);
  const { glyph, tint } = ikonLajur(lajur);
  return glyphStiker(glyph, ukuran, true, tint);
}

const [LEBAR_KARTU, TINGGI_KARTU, UKURAN_GLYPH] = [374, 341, 220];

/** What a gift card shows behind its glyph and in front of it, about the card's middle. */
const HIASAN_KARTU: Readonly<Record<string, { belakang?(ctx: Ctx): void; depan?(ctx: Ctx): void }>> = {
  naik1: {
    depan(ctx) {
      tulisEmoji(ctx, '🎈', 121, -83.6, 83.6);
      tulisEmoji(ctx, '🎈', 145.2, -22, 66);
    },
  },
  naik2: { belakang: (ctx) => gambarPegas(ctx, -4, 114.4, 70, 46) },
  naik3: { depan: (ctx) => gambarCakramRune(ctx, 121, 11, 40, 0.35, 'emas') },
  naik4: { depan: (ctx) => tulisEmoji(ctx, '🚀', 114.4, 55, 110) },
  turun1: { belakang: (ctx) => tulisEmoji(ctx, '🍌', -110, 83.6, 99) },
  turun3: { depan: (ctx) => gambarCakramRune(ctx, -127.6, 17.6, 40, -0.35, 'ungu') },
};

function lukisLajur(lajur: string): HTMLCanvasElement {
  const { glyph, tint } = ikonLajur(lajur);
  const tokoh = buatPermukaan(LEBAR_KARTU, TINGGI_KARTU);
  tulisEmoji(tokoh, glyph, LEBAR_KARTU / 2, TINGGI_KARTU / 2, UKURAN_GLYPH);
  if (tint) lapisiWarna(tokoh, tint, 0.5);
  const hiasan = ambilMilik(HIASAN_KARTU, lajur);
  const ctx = buatPermukaan(LEBAR_KARTU, TINGGI_KARTU);
  ctx.translate(LEBAR_KARTU / 2, TINGGI_KARTU / 2);
  hiasan?.belakang?.(ctx);
  ctx.drawImage(tokoh.canvas, -LEBAR_KARTU / 2, -TINGGI_KARTU / 2);
  hiasan?.depan?.(ctx);
  return ctx.canvas;
}

const kartu = hafalkan((lajur: string, emas: boolean) => {
  const ctx = bingkaiStiker(lukisLajur(lajur), 10, 17);
  if (emas) {
    const gradien = ctx.createLinearGradient(0, 0, ctx.canvas.width, ctx.canvas.height);
    gradien.addColorStop(0, '#FFF2A8');
    gradien.addColorStop(0.5, PALET.emas);
    gradien.addColorStop(1, PALET.emasTua);
    lapisiWarna(ctx, gradien, 0.38);
  }
  return ctx.canvas;
});

/** The large picture of a splash card whose hero is not loaded. */
export const kartuGift = (lajur: string, emas = false): HTMLCanvasElement => kartu(lajur, emas);

const UKURAN_IKON = 26;
// biome-ignore format: a table
const STIKER_UMUM: readonly Parameters<typeof glyphStiker>[] = [
  ['🚀', 44, true], ['🚀', 70], ['🍌', 34, true], ['🍌', 62], ['🦏', 46, true], ['🦏', 96],
  ['🐉', 92, false, '#E0281F'], ['🐉', 120, false, '#E0281F'],
];

let sudahPanas = false;

/** Paints the common gift pictures ahead, so that the first gifts of a show cost the frame nothing. */
export function panaskanIkon() {
  if (sudahPanas) return;
  sudahPanas = true;
  try {
    for (const lajur of LAJUR_GIFT) {
      kartuGift(lajur);
      if (TABEL_GIFT[lajur].tier >= 2) kartuGift(lajur, true);
    }
    for (const lajur of [...LAJUR_GIFT, LIKE_TANGGA.maju, LIKE_TANGGA.mundur]) ikonGift(lajur, UKURAN_IKON);
    for (const stiker of STIKER_UMUM) glyphStiker(...stiker);
  } catch {
    // What is not made now is made when it is first shown.
  }
}
