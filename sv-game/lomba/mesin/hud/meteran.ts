import { type Ctx, GARIS_LOMBA, gambarPelatLomba } from '../kanvas';
import { overlayAktifLomba, type PentasLomba } from '../pentas';

// The tape measure that shows the gap on the track.

export const WARNA_METERAN_LOMBA = '#FFD23F';
/** A shorter tape is left out. */
export const METERAN_TERPENDEK = 6;

export const meteranTampilLomba = (pentas: PentasLomba): boolean =>
  overlayAktifLomba(pentas, 'meteran') && pentas.keadaan.fase !== 'siap' && Math.abs(pentas.keadaan.gap) >= 1;

/** The tape's thickness, and the lengths of every fifth tick and of the others. */
export type BentukMeteran = Readonly<Record<'tebal' | 'panjang' | 'pendek', number>>;

export function gambarPitaMeteranLomba(ctx: Ctx, kiri: number, kanan: number, y: number, bentuk: BentukMeteran) {
  const atas = y - bentuk.tebal / 2;
  gambarPelatLomba(ctx, kiri, atas, kanan - kiri, bentuk.tebal, 3, WARNA_METERAN_LOMBA, 3);
  ctx.fillStyle = GARIS_LOMBA;
  for (let jauh = 8; kiri + jauh < kanan - 4; jauh += 12) {
    ctx.fillRect(kiri + jauh, atas, 2, jauh % 60 < 12 ? bentuk.panjang : bentuk.pendek);
  }
}
