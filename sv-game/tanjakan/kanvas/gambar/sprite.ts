import type { Ctx } from '../../../runtime/kanvas/jalur';
import { gambarSprite as letakkan } from '../../../runtime/kanvas/sprite/letak';
import { sprite } from '../aset';
import { GAMBAR } from '../seni/gambar';
import type { Jangkar25, Titik25 } from '../seni/tipe';
import type { TitikLayar } from './nilai';

/** All of them turn about the sprite's pivot. */
export interface OpsiSprite25 {
  putar?: number;
  cermin?: boolean;
  alfa?: number;
  sx?: number;
  sy?: number;
}

const TANPA_OPSI: OpsiSprite25 = {};
const letak = { skala: 1, sx: 1, sy: 1, cermin: false, sudut: 0, alpha: 1 };

/** Draws a sprite with its pivot on (x, y). False when it is not loaded, so that the caller can paint a stand-in. */
export function gambarSprite(ctx: Ctx, id: string, x: number, y: number, skala: number, opsi = TANPA_OPSI): boolean {
  const gambar = sprite(id);
  if (!gambar) return false;
  letak.alpha = opsi.alfa ?? 1;
  if (!(letak.alpha > 0.003)) return true;
  letak.skala = skala;
  letak.sx = opsi.sx ?? 1;
  letak.sy = opsi.sy ?? 1;
  letak.cermin = opsi.cermin ?? false;
  letak.sudut = opsi.putar ?? 0;
  return letakkan(ctx, gambar, x, y, letak);
}

const berupaTitik = (nilai: Jangkar25): nilai is Titik25 => typeof nilai[0] === 'number';

/** A sprite's named point in its own pixels; null when it has none, or a list under that name. */
export function ambilTitik(id: string, nama: string): Titik25 | null {
  const nilai = GAMBAR[id]?.titik?.[nama];
  return nilai && berupaTitik(nilai) ? nilai : null;
}

/** A sprite's named line, quad or outline. */
export function ambilBidang(id: string, nama: string): readonly Titik25[] | null {
  const nilai = GAMBAR[id]?.titik?.[nama];
  return nilai && !berupaTitik(nilai) ? nilai : null;
}

/** Where a named point of a sprite lands that is drawn unturned at (x, y). */
export function titikSprite(
  id: string,
  nama: string,
  x: number,
  y: number,
  skala: number,
  cermin = false,
  keluar: TitikLayar = { x: 0, y: 0 },
): TitikLayar | null {
  const titik = ambilTitik(id, nama);
  if (!titik) return null;
  const { pivot } = GAMBAR[id];
  keluar.x = x + (titik[0] - pivot[0]) * (cermin ? -skala : skala);
  keluar.y = y + (titik[1] - pivot[1]) * skala;
  return keluar;
}

/** Draws a sprite at a height, with its middle on (x, y), or its pivot. Gives its scale; 0 when it is not loaded. */
export function gambarSpriteTinggi(ctx: Ctx, id: string, x: number, y: number, tinggi: number, pivot = false): number {
  const gambar = sprite(id);
  if (!gambar) return 0;
  const { bmp, w, h, info } = gambar;
  const s = tinggi / h;
  ctx.drawImage(bmp, x - (pivot ? info.pivot[0] : w / 2) * s, y - (pivot ? info.pivot[1] : h / 2) * s, w * s, tinggi);
  return s;
}
