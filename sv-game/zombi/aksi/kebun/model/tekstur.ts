/*
 * Paints three small pictures on canvases and hands them out as textures. Each export is a
 * function that looks its name up through cacheTekstur and passes the painter along for when the
 * picture has to be made. The wavy line is shared by the leaf and the balloon, and it strokes with
 * whatever colour, width and caps the painter has set before.
 */
import { buatAcak, buatTeksturKanvas, type Lukis } from '../../../../runtime/tiga-d/kit';
import { cacheTekstur } from '../../../kit';
import { antara } from '../undi';

const tekstur = (nama: string, lebar: number, tinggi: number, lukis: Lukis) => () =>
  cacheTekstur(nama, () => buatTeksturKanvas(lebar, tinggi, lukis));

function lukisOmbak(
  ctx: CanvasRenderingContext2D,
  dari: number,
  sampai: number,
  y: number,
  tinggi: number,
  fase: number,
) {
  ctx.beginPath();
  // The first lineTo after beginPath only sets the starting point, so no moveTo is needed.
  for (let x = dari; x <= sampai; x += 2) ctx.lineTo(x, y + tinggi * Math.sin(0.25 * x + fase));
  ctx.stroke();
}

/** A snake plant's leaf; the yellow stripes fall on the blade's two edges. */
export const teksturMertua = tekstur('teks.mertua', 64, 256, (ctx, lebar, tinggi) => {
  const acak = buatAcak(23);
  ctx.fillStyle = '#2e6b2a';
  ctx.fillRect(0, 0, lebar, tinggi);
  ctx.lineWidth = 4;
  for (let y = 0; y < tinggi; y += antara(7, 13, acak)) {
    ctx.strokeStyle = acak() < 0.5 ? '#3f8a35' : '#1f4d1d';
    lukisOmbak(ctx, 0, lebar, y, 2, 6 * acak());
  }
  ctx.fillStyle = '#c9c24a';
  // On the 64 pixel width the stripes cover 11 to 21 and 43 to 53.
  for (const bagian of [0.25, 0.75]) ctx.fillRect(bagian * lebar - 5, 0, 10, tinggi);
});

/** A speech balloon full of scribbles. */
export const teksturBalon = tekstur('teks.balon', 160, 128, (ctx, lebar, tinggi) => {
  ctx.lineCap = ctx.lineJoin = 'round';
  ctx.fillStyle = '#fff1d2';
  ctx.strokeStyle = '#5b2f12';
  ctx.lineWidth = 7;
  // The outline leaves a gap at the lower left, which the tail closes.
  ctx.beginPath();
  // The arc sweeps 1.86 PI and ends just left of the bottom, since canvas angles run clockwise
  // from the right.
  ctx.ellipse(lebar / 2, 0.42 * tinggi, 0.44 * lebar, 0.34 * tinggi, 0, 0.68 * Math.PI, 2.54 * Math.PI);
  ctx.lineTo(0.2 * lebar, 0.95 * tinggi);
  ctx.closePath();
  ctx.fill();
  ctx.stroke();
  ctx.lineWidth = 6;
  // The middle line falls on 0.42 of the height, the balloon's own centre.
  ['#3db54a', '#7a4a1e', '#3db54a'].forEach((warna, i) => {
    ctx.strokeStyle = warna;
    lukisOmbak(ctx, 0.22 * lebar, 0.78 * lebar, (0.27 + 0.15 * i) * tinggi, 3.5, 2 * i);
  });
});

/** White, clear at the top and dense near the ground. */
export const teksturGradasi = tekstur('teks.gradasi', 8, 64, (ctx, lebar, tinggi) => {
  const gradasi = ctx.createLinearGradient(0, 0, 0, tinggi);
  for (const [letak, alfa] of [
    [0, 0],
    [0.55, 0.35],
    [0.92, 1],
    [1, 0.6],
  ]) {
    gradasi.addColorStop(letak, `rgba(255,255,255,${alfa})`);
  }
  ctx.fillStyle = gradasi;
  ctx.fillRect(0, 0, lebar, tinggi);
});
