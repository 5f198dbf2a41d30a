import { tuang } from '../../../runtime/kanvas/sprite/tint';
import { buatKanvasLomba, GARIS_LOMBA } from './cat';
import { type Ctx, PUTARAN } from './jalur';

/** A die-cut picture of an action. Drawn at `w` × `h` from (−w / 2, `padBawah` − h), its figure stands on the origin. */
export interface StikerLomba {
  c: HTMLCanvasElement;
  w: number;
  h: number;
  padBawah: number;
}

/** What a sticker shows: a drawing that stands on the origin, within a box of width and height. */
export interface AdeganStiker {
  kotak: readonly [w: number, h: number];
  gambar(ctx: Ctx): void;
  /** A finished picture, which more pixels would not sharpen. */
  jadi?: boolean;
  /** The widths of the light and the dark outline, as shares of the height. */
  garis?: readonly [dalam: number, luar: number];
}

/** A game's `stikerAksiLomba`. */
export type AmbilStiker = (kind: string, tinggi?: number, emas?: boolean, cermin?: boolean) => StikerLomba;

const STIKER_MAKS = 120;
/** Up to this height a drawn sticker gets half as many pixels again. */
const TINGGI_RAPAT = 300;
const GARIS_STIKER = [0.035, 0.022] as const;

/** A picture's shape in one colour. */
export function siluetLomba(sumber: HTMLCanvasElement, warna: string): HTMLCanvasElement {
  const ctx = buatKanvasLomba(sumber.width, sumber.height);
  ctx.drawImage(sumber, 0, 0);
  tuang(ctx, warna, 'source-in');
  return ctx.canvas;
}

/** Stamps a shape so many times round a circle, which gives it an outline. */
export function capMelingkar(ctx: Ctx, siluet: HTMLCanvasElement, jari: number, kali: number) {
  for (let i = 0; i < kali; i++) {
    const sudut = (i / kali) * PUTARAN;
    ctx.drawImage(siluet, jari * Math.cos(sudut), jari * Math.sin(sudut));
  }
}

/** Draws a sticker with its figure standing on the origin. */
export function gambarStikerLomba(ctx: Ctx, { c, w, h, padBawah }: StikerLomba) {
  ctx.drawImage(c, -w / 2, padBawah - h, w, h);
}

function lukisStiker(
  { kotak, gambar, jadi, garis = GARIS_STIKER }: AdeganStiker,
  tinggi: number,
  emas: boolean,
  cermin: boolean,
): StikerLomba {
  const rapat = jadi || tinggi > TINGGI_RAPAT ? 1 : 1.5;
  const skala = (tinggi / kotak[1]) * rapat;
  const dalam = Math.max(4, garis[0] * tinggi);
  const luar = Math.max(3, garis[1] * tinggi);
  const tepi = Math.ceil((dalam + luar + 4) * rapat);
  const w = Math.ceil(kotak[0] * skala) + 2 * tepi;
  const h = Math.ceil(tinggi * rapat) + 2 * tepi;

  const sosok = buatKanvasLomba(w, h);
  sosok.setTransform(cermin ? -skala : skala, 0, 0, skala, w / 2, h - tepi);
  try {
    gambar(sosok);
  } catch {
    // A card with half a picture is better than a gift without a card.
  }
  const ctx = buatKanvasLomba(w, h);
  capMelingkar(ctx, siluetLomba(sosok.canvas, GARIS_LOMBA), (dalam + luar) * rapat, 20);
  capMelingkar(ctx, siluetLomba(sosok.canvas, emas ? '#FFE27A' : '#FFFFFF'), dalam * rapat, 16);
  ctx.drawImage(sosok.canvas, 0, 0);
  if (emas) tuang(ctx, 'rgba(255,201,60,.22)', 'source-atop');
  return { c: ctx.canvas, w: w / rapat, h: h / rapat, padBawah: tepi / rapat };
}

/** A game's stickers. Each costs 36 stamps of its whole size, so it is kept until the art changes its `versiSeni`. */
export function buatStikerLomba(adeganDari: (kind: string) => AdeganStiker, versiSeni: () => number) {
  /** By kind, and then by height and flags as one number: a look-up builds no key. */
  const cacheStikerLomba = new Map<string, Map<number, StikerLomba>>();
  let jumlah = 0;
  let byte = 0;
  let versi = 0;

  function kosongkan() {
    cacheStikerLomba.clear();
    jumlah = 0;
    byte = 0;
    versi = versiSeni();
  }

  const ambil: AmbilStiker = (kind, tinggi = 180, emas = false, cermin = false) => {
    if (versi !== versiSeni()) kosongkan();
    const kunci = 4 * Math.round(100 * tinggi) + (emas ? 2 : 0) + (cermin ? 1 : 0);
    const ada = cacheStikerLomba.get(kind)?.get(kunci);
    if (ada) return ada;
    const stiker = lukisStiker(adeganDari(kind), tinggi, emas, cermin);
    if (jumlah > STIKER_MAKS) kosongkan();
    cacheStikerLomba.set(kind, (cacheStikerLomba.get(kind) ?? new Map<number, StikerLomba>()).set(kunci, stiker));
    jumlah++;
    byte += 4 * stiker.c.width * stiker.c.height;
    return stiker;
  };

  return { ambil, /** Bytes of the stickers that are kept. */ memori: () => (versi === versiSeni() ? byte : 0) };
}
