import { type GeserHud, LEBAR_DASAR, type LetakHud } from '../../shared/letak';
import type { Kualitas } from '../jembatan/jembatan-aktif';

/** A canvas's size in its own pixels. */
export interface UkuranRender {
  w: number;
  h: number;
}

export interface OpsiUkuranRender {
  /** The canvas's size on the page, in CSS pixels. */
  cw: number;
  ch: number;
  dpr?: number;
  /** The quality preset's density limit. */
  batasDpr?: number;
  kualitas?: Kualitas;
  /** Host mode: the phone draws the game and broadcasts its screen, so the width is capped. */
  hp?: boolean;
}

const LEBAR_HP: Readonly<Record<Kualitas, number>> = { rendah: 540, sedang: 720, tinggi: 720 };

export function hitungUkuranRender({
  cw,
  ch,
  dpr = 1,
  batasDpr = 1,
  kualitas = 'sedang',
  hp = false,
}: OpsiUkuranRender): UkuranRender {
  const padat = dpr > 0 ? dpr : 1;
  if (!hp) {
    const skala = Math.min(padat, batasDpr);
    return { w: Math.round(cw * skala), h: Math.round(ch * skala) };
  }
  const w = Math.max(1, Math.min(LEBAR_HP[kualitas] ?? LEBAR_HP.sedang, Math.round(cw * padat)));
  return { w, h: Math.max(1, Math.round((w * ch) / Math.max(1, cw))) };
}

/** The part of a game's overlay settings that these operations read. */
export interface OverlayBerletak {
  letak?: LetakHud;
}

const geserDari = (overlay: OverlayBerletak | null | undefined, id: string): GeserHud | undefined =>
  overlay?.letak && Object.hasOwn(overlay.letak, id) ? overlay.letak[id] : undefined;

/** Base pixels in the HUD unit `--u`, which is a hundredth of the stage's width. */
const keUnit = (px: number) => Math.round(((px * 100) / LEBAR_DASAR) * 100) / 100;

export function terapkanLetakCss(
  elemen: HTMLElement | null | undefined,
  overlay: OverlayBerletak | null | undefined,
  id: string,
) {
  if (!elemen) return;
  const geser = geserDari(overlay, id);
  const unit = (px: number) => `calc(${keUnit(px)} * var(--u, 5.4px))`;
  elemen.style.translate = geser ? `${unit(geser.x)} ${unit(geser.y)}` : '';
  elemen.style.scale = geser && geser.s !== 1 ? String(geser.s) : '';
}

/**
 * Draws with the element's shift and scale around its box; the shift is in the canvas's own units. The painter gets
 * the context and `waktu`, so that a frame needs no closure.
 */
export function terapkanLetakKanvas<T>(
  ctx: CanvasRenderingContext2D,
  overlay: OverlayBerletak | null | undefined,
  id: string,
  [x, y, w, h]: readonly [x: number, y: number, w: number, h: number],
  gambar: (ctx: CanvasRenderingContext2D, waktu: number) => T,
  waktu = 0,
): T {
  const geser = geserDari(overlay, id);
  if (!geser) return gambar(ctx, waktu);
  ctx.save();
  try {
    ctx.translate(x + w / 2 + geser.x, y + h / 2 + geser.y);
    ctx.scale(geser.s, geser.s);
    ctx.translate(-x - w / 2, -y - h / 2);
    return gambar(ctx, waktu);
  } finally {
    ctx.restore();
  }
}
