/*
 * Builds a picture frame of a given size from eight sprites. The pieces are gathered as a full set
 * or not at all, so the drawing need not look for gaps. The corner width then fixes one scale, at
 * which the edge pieces are repeated between the corners.
 */
import type { Sprite } from '../../../runtime/kanvas/sprite/tipe';
import type { Ctx } from '../kanvas';
import { gambarPotonganLomba } from './sprite';

export type KepingBingkai = Record<
  'kiriAtas' | 'kananAtas' | 'kiriBawah' | 'kananBawah' | 'atas' | 'bawah' | 'kiri' | 'kanan',
  Sprite
>;

type IdKeping = `ui.bingkai-${`sudut-${'ki' | 'ka' | 'kib' | 'kb'}` | `tepi-${'atas' | 'bawah' | 'kiri' | 'kanan'}`}`;

const utuh = (keping: Record<keyof KepingBingkai, Sprite | null>): keping is KepingBingkai =>
  Object.values(keping).every(Boolean);

/** A game's eight pieces, or null while one is missing. */
export function kepingBingkaiLomba(ambil: (id: IdKeping) => Sprite | null): KepingBingkai | null {
  const keping = {
    kiriAtas: ambil('ui.bingkai-sudut-ki'),
    kananAtas: ambil('ui.bingkai-sudut-ka'),
    kiriBawah: ambil('ui.bingkai-sudut-kib'),
    kananBawah: ambil('ui.bingkai-sudut-kb'),
    atas: ambil('ui.bingkai-tepi-atas'),
    bawah: ambil('ui.bingkai-tepi-bawah'),
    kiri: ambil('ui.bingkai-tepi-kiri'),
    kanan: ambil('ui.bingkai-tepi-kanan'),
  };
  return utuh(keping) ? keping : null;
}

/** A run of edge pieces ends when less than this is left of it. */
const SISA_MIN = 0.5;

/**
 * From 100 to 150 with a piece 40 wide at scale 0.5, pieces start at 100, 120 and 140; the last
 * has 10 left and so takes 20 of the sprite's 40 pixels.
 */
function deretDatar(ctx: Ctx, keping: Sprite, dari: number, sampai: number, y: number, skala: number) {
  for (let x = dari; sampai - x >= SISA_MIN; x += keping.w * skala) {
    gambarPotonganLomba(ctx, keping, x, y, skala, Math.min(keping.w, (sampai - x) / skala), keping.h);
  }
}

function deretTegak(ctx: Ctx, keping: Sprite, dari: number, sampai: number, x: number, skala: number) {
  for (let y = dari; sampai - y >= SISA_MIN; y += keping.h * skala) {
    gambarPotonganLomba(ctx, keping, x, y, skala, keping.w, Math.min(keping.h, (sampai - y) / skala));
  }
}

/** A picture frame of any size from four corners, `sudut` wide, and edges whose last piece is cut, not squeezed. */
export function gambarBingkaiFotoLomba(
  ctx: Ctx,
  keping: KepingBingkai,
  x: number,
  y: number,
  w: number,
  h: number,
  sudut: number,
) {
  // At zero or below, the runs would step nowhere or backwards and never end; the negated test
  // turns NaN away too.
  if (!(sudut > 0)) return;
  const skala = sudut / keping.kiriAtas.w;
  // In a frame no wider than two corners this is not past `x + sudut`, so the level runs draw
  // nothing.
  const kanan = x + w - sudut;
  const bawah = y + h - sudut;
  deretDatar(ctx, keping.atas, x + sudut, kanan, y, skala);
  // The scaled height is taken off so that the piece's lower side meets the frame's.
  deretDatar(ctx, keping.bawah, x + sudut, kanan, y + h - keping.bawah.h * skala, skala);
  deretTegak(ctx, keping.kiri, y + sudut, bawah, x, skala);
  deretTegak(ctx, keping.kanan, y + sudut, bawah, x + w - keping.kanan.w * skala, skala);
  ctx.drawImage(keping.kiriAtas.bmp, x, y, sudut, sudut);
  ctx.drawImage(keping.kananAtas.bmp, kanan, y, sudut, sudut);
  ctx.drawImage(keping.kiriBawah.bmp, x, bawah, sudut, sudut);
  ctx.drawImage(keping.kananBawah.bmp, kanan, bawah, sudut, sudut);
}
