import { ambilGayaHud, type GayaHud, warnaAlfa, warnaTegas } from '../../../shared/tanjakan/tabel';
import { type Jalur, PANEL } from './panel';

/** How a skin draws text; a field that is absent means none. */
export interface GayaTeks {
  /** Outline colour and width in px. */
  garis?: string;
  tebal?: number;
  /** Offset in px, right and down, of a solid copy drawn first. */
  bayangan?: number;
  bayanganWarna?: string;
  glow?: string;
  blur?: number;
  /** A white outline, 1.7 times as wide, lies under the coloured one. */
  putih?: boolean;
}

const TEKS: Record<GayaHud, (ukuran: number, isi: string, garis: string) => GayaTeks> = {
  papan: (ukuran, _isi, garis) => ({
    garis: garis || '#1A1410',
    tebal: Math.max(2, 0.15 * ukuran),
    bayangan: 0.06 * ukuran,
    bayanganWarna: 'rgba(0,0,0,0.45)',
  }),
  balap: (ukuran, isi) => ({
    garis: 'rgba(4,8,20,0.9)',
    tebal: Math.max(2, 0.09 * ukuran),
    glow: warnaAlfa(warnaTegas(isi, '#7fe9ff'), 0.9),
    blur: 0.35 * ukuran,
  }),
  tv: (ukuran) => ({ garis: 'rgba(6,16,48,0.95)', tebal: Math.max(2, 0.1 * ukuran) }),
  arcade: (ukuran) => ({
    garis: '#0a0420',
    tebal: Math.max(2, 0.14 * ukuran),
    bayangan: 0.1 * ukuran,
    bayanganWarna: '#0a0420',
  }),
  stiker: (ukuran, _isi, garis) => ({ garis, tebal: Math.max(3, 0.2 * ukuran), putih: true }),
};

/** The current skin's text style for a font size in px, a fill and the caller's outline; null without a skin. */
export function ambilGayaTeks(ukuran: number, isi: string, garis: string): GayaTeks | null {
  const gaya = ambilGayaHud();
  return gaya ? TEKS[gaya](ukuran, isi, garis) : null;
}

/**
 * Paints a panel box in the current skin. False means that nothing was painted: the caller then draws its plain box.
 * `jalur` starts a path with a rounded rectangle; an empty `isi` asks for an outline only.
 */
export function gambarPanelGaya(
  g: CanvasRenderingContext2D,
  x: number,
  y: number,
  w: number,
  h: number,
  r: number,
  isi: string,
  tebal: number,
  garis: string,
  jalur: Jalur,
): boolean {
  const gaya = ambilGayaHud();
  if (!gaya || w < 2 || h < 2) return false;
  g.save();
  PANEL[gaya]({ g, x, y, w, h, r, isi, tebal, garis, jalur, v: Math.min(w, h) });
  g.restore();
  return true;
}
