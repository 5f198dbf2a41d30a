// Where the page is still larger than the picture, as beside it in a wide window, the picture's edge flows on softly.

/** So few pixels that the page, which stretches them, makes them soft: across the edge, and along it. */
const PIKSEL = { lintang: 14, bujur: 40 };
/** The share of the picture next to its edge that is turned round the edge and stretched up to the page's. */
const BAGIAN = 0.3;
/** It is renewed every so many frames, and each time by this much, so that a flash does not leap to the page's edges. */
const JEDA_BINGKAI = 4;
const KADAR = 0.4;

interface Sisi {
  ctx: CanvasRenderingContext2D;
  /** The room is beside the picture, not above and below it. */
  datar: boolean;
  bingkai: number;
}

let sisi: Sisi | null = null;

/** To be told at every change of size: the page's, and that of the picture in its middle, whose canvas is positioned. */
export function ukurSisi(kanvas: HTMLCanvasElement, lebar: number, tinggi: number, w: number, h: number) {
  // A pixel or two beside it is only the rounding of its size.
  if (lebar - w <= 2 && tinggi - h <= 2) {
    sisi?.ctx.canvas.remove();
    sisi = null;
    return;
  }
  const ctx = sisi?.ctx ?? document.createElement('canvas').getContext('2d')!;
  const datar = lebar - w > 2;
  ctx.canvas.width = datar ? PIKSEL.lintang : PIKSEL.bujur;
  ctx.canvas.height = datar ? PIKSEL.bujur : PIKSEL.lintang;
  ctx.canvas.style.cssText = 'position:absolute;inset:0;width:100%;height:100%';
  ctx.imageSmoothingQuality = 'medium';
  kanvas.before(ctx.canvas);
  sisi = { ctx, datar, bingkai: 0 };
}

/** Takes over the frame that is on the screen. To be called before the next one is begun, when nothing waits to be drawn. */
export function salinSisi(kanvas: HTMLCanvasElement) {
  if (!sisi || kanvas.width === 0 || kanvas.height === 0) return;
  if (sisi.bingkai++ % JEDA_BINGKAI !== 0) return;
  const { ctx, datar } = sisi;
  const { width: w, height: h } = kanvas;
  const [lebar, tinggi] = datar ? [PIKSEL.lintang / 2, PIKSEL.bujur] : [PIKSEL.bujur, PIKSEL.lintang / 2];
  const [bagianW, bagianH] = datar ? [BAGIAN * w, h] : [w, BAGIAN * h];
  // The first frames may still be empty.
  ctx.globalAlpha = sisi.bingkai <= 2 * JEDA_BINGKAI ? 1 : KADAR;
  for (const ujung of [0, 1]) {
    if (datar) ctx.setTransform(-1, 0, 0, 1, (1 + ujung) * lebar, 0);
    else ctx.setTransform(1, 0, 0, -1, 0, (1 + ujung) * tinggi);
    ctx.drawImage(kanvas, ujung * (w - bagianW), ujung * (h - bagianH), bagianW, bagianH, 0, 0, lebar, tinggi);
  }
}
