import type { BentukSprite, Sprite, Titik } from './tipe';

/** A named point of a frame, or a point in its pixels. "pivot", and a name that the frame lacks, mean the pivot. */
export type Jangkar = string | readonly number[];

export interface OpsiSprite {
  /** The frame's `logis` unless given, else 1. */
  skala?: number;
  /** Further factors across and upward. */
  sx?: number;
  sy?: number;
  cermin?: boolean;
  /** The point that comes to lie on (x, y), and which one it is where the name holds a list. */
  jangkar?: Jangkar;
  indeks?: number;
  /** Radians, clockwise about the anchor. */
  sudut?: number;
  /** Multiplies the context's opacity. */
  alpha?: number;
  /** For `titikSprite`: which point of a list is asked for. */
  indeksTitik?: number;
}

const TANPA_OPSI: OpsiSprite = {};

const berupaTitik = (nilai: readonly unknown[]): nilai is readonly number[] => typeof nilai[0] === 'number';

/** Told of a name that a frame lacks. On the page that silently means the pivot; a test listens to find the slip. */
export const pengawasTitik: { hilang?(sprite: BentukSprite, nama: string): void } = {};

/** A point in the frame's pixels. A list that has no such index gives its first. */
export function titikJangkar(sprite: BentukSprite, jangkar: Jangkar = 'pivot', indeks = 0): readonly number[] {
  if (typeof jangkar !== 'string') return jangkar;
  if (jangkar === 'pivot') return sprite.pivot;
  const nilai = sprite.titik?.[jangkar];
  if (typeof nilai === 'object' && nilai.length) return berupaTitik(nilai) ? nilai : (nilai[indeks] ?? nilai[0]);
  pengawasTitik.hilang?.(sprite, jangkar);
  return sprite.pivot;
}

const skalaDasar = (sprite: BentukSprite, opsi: OpsiSprite) => opsi.skala ?? sprite.logis ?? 1;
const skalaX = (sprite: BentukSprite, opsi: OpsiSprite) =>
  skalaDasar(sprite, opsi) * (opsi.sx ?? 1) * (opsi.cermin ? -1 : 1);
const skalaY = (sprite: BentukSprite, opsi: OpsiSprite) => skalaDasar(sprite, opsi) * (opsi.sy ?? 1);

/** Draws a sprite with its anchor on (x, y). False without one, so that the caller can paint its stand-in. */
export function gambarSprite(
  ctx: CanvasRenderingContext2D,
  sprite: Sprite | null,
  x: number,
  y: number,
  opsi = TANPA_OPSI,
): boolean {
  if (!sprite) return false;
  const { bmp, w, h } = sprite;
  const fx = skalaX(sprite, opsi);
  const fy = skalaY(sprite, opsi);
  const jangkar = titikJangkar(sprite, opsi.jangkar, opsi.indeks);
  const pekat = opsi.alpha === undefined ? null : ctx.globalAlpha;
  // A context ignores an opacity outside 0 to 1, and would draw a sprite that has faded out at full strength.
  if (pekat !== null) ctx.globalAlpha = Math.min(1, Math.max(0, pekat * (opsi.alpha ?? 1)));
  if (!opsi.sudut && fx > 0 && fy > 0) ctx.drawImage(bmp, x - jangkar[0] * fx, y - jangkar[1] * fy, w * fx, h * fy);
  else {
    const cos = Math.cos(opsi.sudut ?? 0);
    const sin = Math.sin(opsi.sudut ?? 0);
    ctx.save();
    ctx.transform(fx * cos, fx * sin, -fy * sin, fy * cos, x, y);
    ctx.drawImage(bmp, -jangkar[0], -jangkar[1], w, h);
    ctx.restore();
  }
  if (pekat !== null) ctx.globalAlpha = pekat;
  return true;
}

/** Where a point lands when the frame is drawn so. On the frame path, hand in a `hasil` of your own to be filled. */
export function titikSprite(
  sprite: BentukSprite,
  titik: Jangkar,
  x: number,
  y: number,
  opsi = TANPA_OPSI,
  hasil: [x: number, y: number] = [0, 0],
): Titik {
  const jangkar = titikJangkar(sprite, opsi.jangkar, opsi.indeks);
  const tujuan = titikJangkar(sprite, titik, opsi.indeksTitik);
  const dx = (tujuan[0] - jangkar[0]) * skalaX(sprite, opsi);
  const dy = (tujuan[1] - jangkar[1]) * skalaY(sprite, opsi);
  const cos = Math.cos(opsi.sudut ?? 0);
  const sin = Math.sin(opsi.sudut ?? 0);
  hasil[0] = x + dx * cos - dy * sin;
  hasil[1] = y + dx * sin + dy * cos;
  return hasil;
}
