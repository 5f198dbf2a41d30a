// Boards beside the road: seconds to hold, metres to go.
import { ambilReal, pxPerMeter } from '../../kuas';
import { dirikan, garisi, petakBulat, tulis } from '../coret';
import { gambarTiang } from './gerbang';
import { diLuar, type KonteksMarka } from './tipe';

const BESI = '#8A9098';

/** The display of the board that was drawn last; `x` is its middle. */
const panel = { x: 0, y: 0, w: 0, h: 0 };

/**
 * Writes into the one shared `panel`, so a board must finish its plate and texts before the next
 * board is placed.
 */
function aturPanel(x: number, y: number, w: number, h: number) {
  panel.x = x;
  panel.y = y;
  panel.w = w;
  panel.h = h;
}

/** A board's picture, at the size that makes its display `lebar` metres wide. False without it. */
function gambarRangka({ g, P }: KonteksMarka, nama: string, x: number, lebar: number): boolean {
  const sprite = ambilReal(nama);
  // Left, top, width and height of the display, as shares of the picture.
  const kotak = sprite?.entri.panel;
  if (!sprite || !kotak) return false;
  // Sized from the display outwards: 2.9 m at 40 px per metre is 116 px, and if the display takes
  // half of the picture, the picture becomes 232 px wide.
  const w = (lebar * pxPerMeter(P)) / kotak[2];
  const h = w / sprite.entri.asp;
  const dasar = P.syH(x, 0) + 5;
  dirikan(g, sprite.gambar, P.sx(x), dasar, w, h);
  // The picture stands centred on x with its foot at `dasar`. A display that starts at 0.2 and is
  // 0.6 wide has its middle at 0.2 + 0.3 - 0.5 = 0, right on the centre line.
  aturPanel(P.sx(x) + w * (kotak[0] + kotak[2] / 2 - 0.5), dasar - h * (1 - kotak[1]), w * kotak[2], h * kotak[3]);
  return true;
}

export function gambarPapanWaktu(k: KonteksMarka, x: number, angka: string, judul: string, merah = false): void {
  const { g, P } = k;
  if (diLuar(k, P.sx(x), 140)) return;
  // Either branch must set `panel` before the texts below read it. The painted frame takes the
  // warning colour; with a picture, only the digits turn red.
  if (!gambarRangka(k, 'rangkaTimer', x, 2.9)) {
    gambarTiang(k, x - 1, P.syH(x, 3.4), 7, BESI);
    gambarTiang(k, x + 1, P.syH(x, 3.4), 7, BESI);
    aturPanel(P.sx(x), P.syH(x, 5.4), 2.9 * pxPerMeter(P), 2.1 * pxPerMeter(P));
    petakBulat(g, panel.x - panel.w / 2, panel.y, panel.w, panel.h, 8, '#16181D');
    garisi(g, merah ? '#E2463A' : '#FFD23F', 4);
  }
  // Text sizes and places are shares of the display, so they fit the picture and the painted board
  // alike.
  tulis(g, judul, panel.x, panel.y + 0.2 * panel.h, 0.17 * panel.h, '#FFE9B0', 0.92 * panel.w);
  tulis(g, angka, panel.x, panel.y + 0.62 * panel.h, 0.55 * panel.h, merah ? '#FF5A4A' : '#9BF07A', 0.9 * panel.w);
}

export function gambarPapanJarak(k: KonteksMarka, x: number, teks: string, warna: string): void {
  const { g, P } = k;
  if (diLuar(k, P.sx(x), 100)) return;
  if (!gambarRangka(k, 'papanJarak', x, 2.2)) {
    gambarTiang(k, x, P.syH(x, 2), 6, BESI);
    aturPanel(P.sx(x), P.syH(x, 3), 2 * pxPerMeter(P), pxPerMeter(P));
  }
  // The coloured plate covers the display in both cases, because its colour depends on the
  // distance.
  petakBulat(g, panel.x - panel.w / 2, panel.y, panel.w, panel.h, 6, warna);
  garisi(g, '#fff', 2);
  tulis(g, teks, panel.x, panel.y + 0.38 * panel.h, 0.5 * panel.h, '#fff', 0.9 * panel.w);
  tulis(g, 'FINIS', panel.x, panel.y + 0.79 * panel.h, 0.26 * panel.h, '#fff', 0.9 * panel.w);
}
