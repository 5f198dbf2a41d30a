/*
 * Paints a panel box on a canvas in one of five skins, chosen through a table by gambarPanelGaya.
 * Each painter works from back to front, with shadow, body and shine first and the edge last, and
 * skips the body when the fill colour is empty. Sizes mostly scale with the shorter side, with
 * lower limits that keep lines visible on small boxes. The painters leave colours, line widths and
 * even a canvas shadow set, relying on the save and restore around the call.
 */
import { campurWarna, type GayaHud, warnaTegas } from '../../../shared/tanjakan/tabel';

/** Starts a new path with a rounded rectangle. */
export type Jalur = (g: CanvasRenderingContext2D, x: number, y: number, w: number, h: number, r: number) => void;

export interface KotakPanel {
  g: CanvasRenderingContext2D;
  x: number;
  y: number;
  w: number;
  h: number;
  /**
   * A wish rather than a fixed size: balap and papan cap it, and tv and arcade ignore it.
   */
  r: number;
  /** Fill colour; empty for an outline only. */
  isi: string;
  /** The caller's line. */
  tebal: number;
  garis: string;
  jalur: Jalur;
  /** The shorter side. */
  v: number;
}

/**
 * Spreads the colours evenly from top to bottom, so three land at 0, 0.5 and 1. It needs at least
 * two: a single one gives 0 / 0, and addColorStop throws on NaN.
 */
function gradasi({ g, y, h }: KotakPanel, ...warna: string[]) {
  const hasil = g.createLinearGradient(0, y, 0, y + h);
  warna.forEach((w, i) => {
    hasil.addColorStop(i / (warna.length - 1), w);
  });
  return hasil;
}

/**
 * Shares its name with the field k.isi, so a painter must not destructure that field. Filling
 * keeps the path, which lets a stroke follow on the same outline.
 */
function isi(g: CanvasRenderingContext2D, gaya: string | CanvasGradient) {
  g.fillStyle = gaya;
  g.fill();
}

function coret(g: CanvasRenderingContext2D, warna: string, tebal: number) {
  g.strokeStyle = warna;
  g.lineWidth = tebal;
  g.stroke();
}

/** A glassy box with a glowing neon edge. */
function balap(k: KotakPanel) {
  const { g, x, y, w, h, v, jalur } = k;
  const tepi = warnaTegas(k.isi, warnaTegas(k.garis, '#38e8ff'));
  // With k.r = 20 and v = 40 this is min(16, 12) = 12.
  const r = Math.min(0.8 * k.r, 0.3 * v);
  if (k.isi) {
    jalur(g, x, y, w, h, r);
    isi(g, gradasi(k, campurWarna(k.isi, '#0b1424', 0.82, 0.86), campurWarna(k.isi, '#050a16', 0.9, 0.9)));
    jalur(g, x + 1, y + 1, w - 2, 0.45 * h, r);
    isi(g, 'rgba(255,255,255,0.06)');
  }
  if (!k.isi && k.tebal <= 0) return;
  // Set after the fills, so that only the edge glows.
  g.shadowColor = tepi;
  g.shadowBlur = Math.max(5, 0.28 * v);
  jalur(g, x, y, w, h, r);
  coret(g, tepi, Math.max(1.6, 0.045 * v));
}

/** A die-cut sticker with a white border. */
function stiker(k: KotakPanel) {
  const { g, x, y, w, h, r, jalur } = k;
  // For tebal 5 the white border reaches 3 px past the box on each side, and the shadow sits 1.5
  // px right and 7 px down.
  const p = Math.max(k.tebal, 2);
  if (k.isi) {
    jalur(g, x + 0.3 * p, y + 1.4 * p, w, h, r);
    isi(g, 'rgba(0,0,0,0.34)');
    jalur(g, x - 0.6 * p, y - 0.6 * p, w + 1.2 * p, h + 1.2 * p, r + 0.6 * p);
    isi(g, '#ffffff');
  }
  jalur(g, x, y, w, h, r);
  if (k.isi) isi(g, k.isi);
  if (k.tebal > 0) coret(g, k.garis, 0.8 * p);
}

/** A slanted broadcast plate with a colour stripe at its left. */
function tv(k: KotakPanel) {
  const { g, x, y, w, h, v } = k;
  // A 200 × 40 box slants by 12; a narrow 30 × 40 one by only 6, so the top edge keeps at least
  // 0.8 of the width.
  const miring = Math.min(0.3 * h, 0.2 * w);
  const pelat = (turun = 0) => {
    g.beginPath();
    g.moveTo(x + miring, y + turun);
    g.lineTo(x + w, y + turun);
    g.lineTo(x + w - miring, y + h + turun);
    g.lineTo(x, y + h + turun);
    g.closePath();
  };
  if (k.isi) {
    pelat(0.06 * h);
    isi(g, 'rgba(0,0,0,0.35)');
    pelat();
    isi(g, gradasi(k, campurWarna(k.isi, '#17306e', 0.8, 0.96), campurWarna(k.isi, '#08143a', 0.88, 0.96)));
    // A clip can only be undone by restore. Without this inner pair, the outer half of the edge
    // stroke below would be cut away.
    g.save();
    pelat();
    g.clip();
    g.fillStyle = warnaTegas(k.isi, '#ff3b4a');
    // The clip slants the stripe: at 200 × 40 it is 18.4 wide at the bottom, but 6.4 at the top.
    g.fillRect(x, y, miring + 0.16 * v, h);
    g.fillStyle = 'rgba(255,255,255,0.9)';
    g.fillRect(x, y, w, Math.max(1.5, 0.045 * h));
    g.fillStyle = 'rgba(255,255,255,0.07)';
    g.fillRect(x, y, w, 0.45 * h);
    g.restore();
  }
  if (!k.isi && k.tebal <= 0) return;
  pelat();
  coret(g, 'rgba(255,255,255,0.85)', Math.max(1.5, 0.035 * v));
}

/** A brushed metal plate with rivets. */
function papan(k: KotakPanel) {
  const { g, x, y, w, h, v, jalur } = k;
  const r = Math.min(k.r, 0.22 * v);
  if (k.isi) {
    jalur(g, x, y + 0.06 * v, w, h, r);
    isi(g, 'rgba(0,0,0,0.38)');
    jalur(g, x, y, w, h, r);
    // The body is always grey; the fill colour shows only in the inner line.
    isi(g, gradasi(k, '#6c7078', '#4a4e55', '#2f3237'));
    jalur(g, x + 1, y + 1, w - 2, 0.42 * h, r);
    isi(g, 'rgba(255,255,255,0.08)');
  }
  jalur(g, x, y, w, h, r);
  coret(g, '#1e2024', Math.max(2, 0.06 * v));
  const masuk = 0.08 * v;
  // Taking the inset off the radius keeps both corners concentric, and the minimum of 1 prevents a
  // negative radius.
  jalur(g, x + masuk, y + masuk, w - 2 * masuk, h - 2 * masuk, Math.max(1, r - masuk));
  coret(g, warnaTegas(k.isi, warnaTegas(k.garis, '#c9ced8')), Math.max(1.2, 0.035 * v));
  if (!k.isi || v <= 18) return;
  const tepi = 0.09 * v;
  for (const px of [x + tepi, x + w - tepi]) {
    for (const py of [y + tepi, y + h - tepi]) {
      g.beginPath();
      g.arc(px, py, Math.max(1.5, 0.045 * v), 0, 2 * Math.PI);
      isi(g, '#b9bec7');
    }
  }
}

/** A rectangle with a square notch of side `d` cut from each corner. */
function jalurTakik(g: CanvasRenderingContext2D, x: number, y: number, w: number, h: number, d: number) {
  // Runs clockwise from the top edge. The notch must stay below half of either side, or the edges
  // cross.
  const kanan = x + w;
  const bawah = y + h;
  g.beginPath();
  g.moveTo(x + d, y);
  g.lineTo(kanan - d, y);
  g.lineTo(kanan - d, y + d);
  g.lineTo(kanan, y + d);
  g.lineTo(kanan, bawah - d);
  g.lineTo(kanan - d, bawah - d);
  g.lineTo(kanan - d, bawah);
  g.lineTo(x + d, bawah);
  g.lineTo(x + d, bawah - d);
  g.lineTo(x, bawah - d);
  g.lineTo(x, y + d);
  g.lineTo(x + d, y + d);
  g.closePath();
}

/** A pixel panel with a hard shadow and scan lines. */
function arcade(k: KotakPanel) {
  const { g, w, h } = k;
  const p = Math.max(2, Math.round(0.09 * k.v));
  const tepi = warnaTegas(k.isi, warnaTegas(k.garis, '#ff3df2'));
  // Whole coordinates and a whole p put the top left notch on whole units.
  const x = Math.round(k.x);
  const y = Math.round(k.y);
  const tebal = Math.max(2, 0.7 * p);
  if (!k.isi) {
    if (k.tebal <= 0) return;
    jalurTakik(g, x, y, w, h, p);
    coret(g, tepi, tebal);
    return;
  }
  jalurTakik(g, x + p, y + p, w, h, p);
  isi(g, '#0a0420');
  jalurTakik(g, x, y, w, h, p);
  isi(g, '#0a0420');
  // At p = 9 the inset is 7.2 and the edge reaches 3.15 outwards from there, so 4.05 of the dark
  // plate stays visible as a rim.
  jalurTakik(g, x + 0.8 * p, y + 0.8 * p, w - 1.6 * p, h - 1.6 * p, 0.8 * p);
  isi(g, campurWarna(k.isi, '#140a35', 0.8, 1));
  coret(g, tepi, tebal);
  g.fillStyle = 'rgba(255,255,255,0.05)';
  // With y = 0, h = 100 and p = 9, six lines start at 18, 30.6 and so on up to 81. As p is at
  // least 2, the step is never zero.
  for (let baris = y + 2 * p; baris < y + h - 2 * p; baris += 1.4 * p) {
    g.fillRect(x + 1.6 * p, baris, w - 3.2 * p, 0.35 * p);
  }
}

export const PANEL: Record<GayaHud, (k: KotakPanel) => void> = { balap, stiker, tv, papan, arcade };
