import { jepitSatu } from '../../../../runtime/kanvas/easing';
import { buatKanvasLomba, type Ctx, taruhLomba } from '../../../mesin/kanvas';
import { capMelingkar, siluetLomba } from '../../../mesin/kanvas/stiker';
import { PALET_PACU3 as PALET } from '../../palet';
import { ambilPeranDuaKubuPacu3, type PeranSeni } from './peran';

/** A picture with three outlines round it. Size, anchor and margin are in stage units. */
export interface StikerDuaKubu {
  c: HTMLCanvasElement;
  w: number;
  h: number;
  ax: number;
  ay: number;
  pad: number;
}

const STIKER_MAKS = 140;
const KECIL = 50;

/** By role and colour, and then by size and flags as one number: a look-up builds no key. */
const cache = new Map<PeranSeni, Map<string, Map<number, StikerDuaKubu>>>();
/** The oldest first. */
const urutan: [rak: Map<number, StikerDuaKubu>, kunci: number][] = [];

const garisDalam = (h: number) => (h < KECIL ? Math.max(1.5, 0.04 * h) : Math.max(3, 0.03 * h));
const garisTengah = (h: number) => (h < KECIL ? Math.max(2, 0.05 * h) : Math.max(6, 0.045 * h));
const garisLuar = (h: number) => (h < KECIL ? 1.2 : Math.max(1.5, 0.012 * h));

/** All three outlines of a sticker of that height together. */
export const tebalGarisStikerDuaKubuPacu3 = (h: number): number => garisDalam(h) + garisTengah(h) + garisLuar(h);

function lukis(peran: PeranSeni, tinggi: number, warna: string, emas: boolean, cermin: boolean, rapat: number) {
  const seni = ambilPeranDuaKubuPacu3(peran);
  if (!seni) return null;
  const k = (tinggi / seni.h) * rapat;
  const [w, h] = [seni.w * k, seni.h * k];
  const luar = tebalGarisStikerDuaKubuPacu3(tinggi) * rapat;
  const tepi = Math.ceil(luar + 3);
  const kanvas = () => buatKanvasLomba(Math.ceil(w) + 2 * tepi, Math.ceil(h) + 2 * tepi);

  const sosok = kanvas();
  sosok.imageSmoothingQuality = 'high';
  sosok.setTransform(cermin ? -1 : 1, 0, 0, 1, cermin ? tepi + w : tepi, tepi);
  sosok.drawImage(seni.img, seni.x, seni.y, seni.w, seni.h, 0, 0, w, h);
  const ctx = kanvas();
  capMelingkar(ctx, siluetLomba(sosok.canvas, PALET.garis), luar, 24);
  capMelingkar(ctx, siluetLomba(sosok.canvas, warna), luar - garisLuar(tinggi) * rapat, 24);
  capMelingkar(ctx, siluetLomba(sosok.canvas, emas ? PALET.emasTerang : PALET.putih), garisDalam(tinggi) * rapat, 16);
  ctx.drawImage(sosok.canvas, 0, 0);
  const c = ctx.canvas;
  const ax = ((cermin ? w - seni.ax * k : seni.ax * k) + tepi) / rapat;
  return { c, w: c.width / rapat, h: c.height / rapat, ax, ay: (seni.ay * k + tepi) / rapat, pad: tepi / rapat };
}

/** Null while the role's picture is missing. A sticker costs 64 stamps of its whole size, so it is kept. */
export function buatStikerDuaKubuPacu3(
  peran: PeranSeni,
  tinggi: number,
  warna: string = PALET.putih,
  emas = false,
  cermin = false,
  resolusi = 1.25,
): StikerDuaKubu | null {
  const kunci = 4 * (1000 * Math.round(tinggi) + Math.round(100 * resolusi)) + (emas ? 2 : 0) + (cermin ? 1 : 0);
  const ada = cache.get(peran)?.get(warna)?.get(kunci);
  if (ada) return ada;
  const stiker = lukis(peran, Math.round(tinggi), warna, emas, cermin, resolusi);
  if (!stiker) return null;
  if (urutan.length > STIKER_MAKS) for (const [rak, tua] of urutan.splice(0, 1)) rak.delete(tua);
  const perWarna = cache.get(peran) ?? new Map<string, Map<number, StikerDuaKubu>>();
  const rak = perWarna.get(warna) ?? new Map<number, StikerDuaKubu>();
  cache.set(peran, perWarna.set(warna, rak.set(kunci, stiker)));
  urutan.push([rak, kunci]);
  return stiker;
}

/** For when pictures have arrived. */
export function kosongkanStikerDuaKubuPacu3() {
  cache.clear();
  urutan.length = 0;
}

/** Draws a sticker with its anchor on (x, y), turned and scaled about it. */
export function gambarStikerDuaKubuPacu3(
  ctx: Ctx,
  stiker: StikerDuaKubu | null,
  x: number,
  y: number,
  alpha = 1,
  putar = 0,
  skala = 1,
) {
  if (!stiker) return;
  taruhLomba(ctx, x, y, skala, putar);
  ctx.globalAlpha *= jepitSatu(alpha);
  ctx.drawImage(stiker.c, -stiker.ax, -stiker.ay, stiker.w, stiker.h);
  ctx.restore();
}
