/*
 * Paints the towed banner once into a canvas that can then be drawn in every frame. The lettering
 * is first laid out flat on a canvas of its own, with the font shrunk until logo and address fit
 * the text area. It is then copied onto the cloth in narrow strips, each shifted to the height of
 * the cloth's centre line at that place.
 */
import { POTONGAN_ALAMAT } from '../../shared/alamat-web';

const HURUF = '"Lilita One", "Segoe UI Black", "Arial Black", system-ui, sans-serif';
const GARIS_LUAR = '#42170E';
export const LEBAR_SPANDUK = 640;
export const TINGGI_SPANDUK = 239;
const TEKS_KIRI = 84;
const TEKS_KANAN = 528;
const TENGAH = TINGGI_SPANDUK / 2;

/** Height of the cloth's centre line in its picture, one value every 8 units from x 48 on. */
const GARIS_TENGAH = [
  124, 123, 122, 121, 120, 119, 118, 117, 116, 115, 115, 114, 114, 114, 113, 113, 113, 114, 114, 114, 114, 116, 116,
  117, 118, 119, 120, 121, 122, 122, 123, 124, 124, 124, 124, 124, 124, 124, 123, 122, 122, 121, 120, 119, 118, 117,
  116, 115, 114, 113, 112, 112, 111, 110, 110, 110, 110, 110, 110, 110, 111, 112, 112, 113, 114, 116, 116, 117, 118,
  120, 121,
];

function garisTengah(x: number): number {
  // Positions beyond the table take its first or last value; between two entries the height is
  // interpolated. For x 100 the index is 6.5, halfway between 118 and 117, which gives 117.5.
  const i = Math.min(GARIS_TENGAH.length - 1, Math.max(0, (x - 48) / 8));
  const kiri = Math.floor(i);
  const kanan = Math.min(GARIS_TENGAH.length - 1, kiri + 1);
  return GARIS_TENGAH[kiri] + (GARIS_TENGAH[kanan] - GARIS_TENGAH[kiri]) * (i - kiri);
}

export function buatKanvas(lebar: number, tinggi: number): CanvasRenderingContext2D {
  const kanvas = document.createElement('canvas');
  kanvas.width = lebar;
  kanvas.height = tinggi;
  return kanvas.getContext('2d')!;
}

/** The logo with a dark outline, `sisi` wide without it. */
function gambarLogo(logo: HTMLImageElement, sisi: number): HTMLCanvasElement {
  const tebal = 3.2;
  const luar = Math.ceil(sisi + 2 * tebal + 2);
  const datar = buatKanvas(luar, luar);
  datar.drawImage(logo, tebal + 1, tebal + 1, sisi, sisi);
  // Keeps the fill only where the logo has pixels, which makes a silhouette in the outline colour.
  datar.globalCompositeOperation = 'source-in';
  datar.fillStyle = GARIS_LUAR;
  datar.fillRect(0, 0, luar, luar);
  const hasil = buatKanvas(luar, luar);
  // Sixteen copies of the silhouette, set around a circle of radius 3.2, form the outline; the
  // logo drawn last covers their middle.
  for (let i = 0; i < 16; i++) {
    const sudut = (i * Math.PI) / 8;
    hasil.drawImage(datar.canvas, tebal * Math.cos(sudut), tebal * Math.sin(sudut));
  }
  hasil.drawImage(logo, tebal + 1, tebal + 1, sisi, sisi);
  return hasil.canvas;
}

/** The address, after the logo when there is one, as large as the cloth's text area allows. */
function gambarTulisan(logo: HTMLImageElement | null): HTMLCanvasElement {
  const ctx = buatKanvas(LEBAR_SPANDUK, TINGGI_SPANDUK);
  let px = 50;
  const lebarPotongan = () => {
    // Measuring also sets the context's font. The drawing below relies on this, as the last
    // measurement leaves the final size in place.
    ctx.font = `${px}px ${HURUF}`;
    return POTONGAN_ALAMAT.map(([teks]) => ctx.measureText(teks).width);
  };
  // The 2.2 is the logo's 1.95 plus the gap of 0.25 used below; change them together, or the line
  // is no longer centred.
  const penuh = () => lebarPotongan().reduce((a, b) => a + b, logo ? 2.2 * px : 0);
  // The room is 528 - 84 = 444 units. The size stops at 20 even if the text is still wider.
  while (px > 20 && penuh() > TEKS_KANAN - TEKS_KIRI) px -= 2;

  let x = TEKS_KIRI + (TEKS_KANAN - TEKS_KIRI - penuh()) / 2;
  if (logo) {
    const sisi = 1.95 * px;
    // The 4.2 is the margin that `gambarLogo` leaves around the logo for its outline, 3.2 + 1.
    ctx.drawImage(gambarLogo(logo, sisi), x - 4.2, TENGAH - sisi / 2 - 4.2);
    x += sisi + 0.25 * px;
  }
  const lebar = lebarPotongan();
  ctx.textBaseline = 'middle';
  ctx.lineJoin = 'round';
  ctx.lineWidth = 0.16 * px;
  ctx.strokeStyle = '#FFF3D6';
  for (const [i, [teks, warna]] of POTONGAN_ALAMAT.entries()) {
    const y = TENGAH + 0.06 * px;
    ctx.strokeText(teks, x, y);
    ctx.fillStyle = warna;
    ctx.fillText(teks, x, y);
    x += lebar[i];
  }
  return ctx.canvas;
}

/** The cloth with its lettering, which follows the sag of the cloth. */
export function lukisSpanduk(kain: HTMLImageElement, logo: HTMLImageElement | null): HTMLCanvasElement {
  const ctx = buatKanvas(LEBAR_SPANDUK, TINGGI_SPANDUK);
  ctx.drawImage(kain, 0, 0, LEBAR_SPANDUK, TINGGI_SPANDUK);
  const tulisan = gambarTulisan(logo);
  // Each strip takes the height at its middle. The first, at x 74, reads 120.5 for x 76 and moves
  // down by 120.5 - 119.5 = 1. The strips start and end 10 units outside the text area, which
  // leaves room for the letters' outline.
  for (let x = 74; x < 538; x += 4) {
    ctx.drawImage(tulisan, x, 0, 4, TINGGI_SPANDUK, x, garisTengah(x + 2) - TENGAH, 4, TINGGI_SPANDUK);
  }
  return ctx.canvas;
}

/** The lettering changes once its font is there. */
export const hurufSpandukSiap = () => document.fonts.check('50px "Lilita One"');
