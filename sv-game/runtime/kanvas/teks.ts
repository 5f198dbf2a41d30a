/**
 * Writes a text with an outline and, with `bayangan`, a solid drop shadow. A list of colours fills it from top to
 * bottom. The horizontal alignment is the caller's.
 */
export function tulisTeksGradien(
  ctx: CanvasRenderingContext2D,
  teks: string,
  x: number,
  y: number,
  px: number,
  isi: string | readonly string[],
  warnaGaris: string,
  tebalGaris: number,
  bayangan: boolean,
  huruf: string,
): void {
  ctx.font = huruf;
  ctx.textBaseline = 'middle';
  ctx.lineJoin = 'round';
  ctx.miterLimit = 2;
  if (tebalGaris > 0) {
    ctx.lineWidth = tebalGaris;
    ctx.strokeStyle = warnaGaris;
    if (bayangan) {
      const turun = y + Math.max(1.5, 0.07 * px);
      ctx.fillStyle = warnaGaris;
      ctx.strokeText(teks, x, turun);
      ctx.fillText(teks, x, turun);
    }
    ctx.strokeText(teks, x, y);
  }
  if (typeof isi === 'string') ctx.fillStyle = isi;
  else {
    const gradien = ctx.createLinearGradient(0, y - 0.45 * px, 0, y + 0.4 * px);
    for (const [i, warna] of isi.entries()) gradien.addColorStop(i / Math.max(1, isi.length - 1), warna);
    ctx.fillStyle = gradien;
  }
  ctx.fillText(teks, x, y);
}
