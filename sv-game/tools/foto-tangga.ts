// Icons and logo of Undakan Langit, from the game's own sprites.
import { jalurHati } from '../runtime/kanvas/jalur';
import { ambilMilik } from '../shared/bersih/saring';
import type { SpriteTangga } from '../tangga/aset/atlas';
import { muatSprite } from '../tangga/aset/pemuat';
import { FONT_JUDUL, PALET } from '../tangga/gaya';
import { buatKuasJudul, lebarTeks, muatHuruf, penulisJudul } from './bersama/huruf';
import { berurutan, buatKuas, gradasiTegak, isiJalur, type Kanvas, lonjong, simpanKanvas } from './bersama/kanvas';
import { simpanLogo } from './bersama/logo';
import { pangkas, paskan } from './bersama/pangkas';
import { beriTepian } from './bersama/stiker';

export { pangkas };

const SISI = 512;
const SPRITE_AKSI = {
  naik1: 'naik.naik1-balon-peri.samping-A',
  naik2: 'naik.naik2-sepatu-pegas.samping-A',
  naik3: 'naik.naik3-jimat-angin.samping-B',
  naik4: 'naik.naik4-roket-langit.samping-A',
  turun1: 'turun.turun1.monyet-samping-B',
  turun2: 'turun.turun2.badak-samping-A',
  turun3: 'turun.turun3.bayang-samping-B',
  turun4: 'turun.turun4.naga-samping-A',
};
const [KATA_AWAL, KATA_AKHIR] = ['UNDAKAN', 'LANGIT'];
const EMAS = ['#FFF4B0', PALET.emas, PALET.emasTua];
/**
 * Left, top, width and height of the ribbon's text box in sprite units, for an emblem that brings
 * none.
 */
const PITA_BAWAAN = [62, 360, 386, 90];

const tulis = penulisJudul(FONT_JUDUL, PALET.garis);

/**
 * The blank 24 units on each side are room for the outlines, the outer of which reaches 20. White
 * then covers the inner 12, leaving a dark ring of about 8. Fitting to the square comes last and
 * scales the lines too, so a small sprite ends with thicker ones.
 */
function stiker({ bmp, w, h }: SpriteTangga) {
  const [lebar, tinggi] = [1.15 * w, 1.15 * h];
  const ctx = buatKuas(lebar + 48, tinggi + 48);
  ctx.drawImage(bmp, 24, 24, lebar, tinggi);
  return paskan(beriTepian(ctx.canvas, [PALET.garis, 28, 20], ['#FFFFFF', 24, 12]), SISI, 14);
}

function hati() {
  const ctx = buatKuas(SISI);
  const [x, y, r] = [SISI / 2, 0.54 * SISI, 0.3 * SISI];
  function garisi(jari: number, strokeStyle: string, tebal: number) {
    jalurHati(ctx, x, y, jari);
    Object.assign(ctx, { strokeStyle, lineWidth: tebal * SISI, lineJoin: 'round' });
    ctx.stroke();
  }
  // The order builds the border from wide to narrow. The white line is 51 pixels wide, half of it
  // outside the shape; the dark one lies further out, over its edge. The fill then hides the inner
  // half of the white, and the last line sharpens the seam.
  garisi(r, '#FFFFFF', 0.1);
  garisi(r + 0.045 * SISI, PALET.garis, 0.035);
  jalurHati(ctx, x, y, r);
  ctx.fillStyle = gradasiTegak(ctx, y - r, y + r, '#FF8FB1', '#E0283F');
  ctx.fill();
  garisi(r, PALET.garis, 0.025);
  isiJalur(ctx, 'rgba(255,255,255,.75)', lonjong(x - 0.55 * r, y - 0.55 * r, 0.22 * r, 0.13 * r, -0.6));
  return ctx.canvas;
}

export async function kanvasIkon(kind: string): Promise<Kanvas> {
  if (kind.startsWith('like')) return hati();
  const id = ambilMilik(SPRITE_AKSI, kind);
  // Unknown kinds skip the load and share the error below with sprites that didn't arrive; it
  // names the sprite if there is one, else the kind.
  const sprite = id && (await muatSprite(id));
  if (!sprite) throw new Error(`seni ${id ?? kind} belum termuat`);
  return stiker(sprite);
}

export const fotoAksi = ({ folder = 'tangga-aksi' } = {}) =>
  berurutan([...Object.keys(SPRITE_AKSI), 'like'], async (kind) =>
    simpanKanvas(`${folder}/${kind}.webp`, await kanvasIkon(kind)),
  );

/** The emblem with the title on its ribbon; the small one has room for one word. */
function ikonEmblem({ bmp, w, h, titik }: SpriteTangga, sisi: number, kecil: boolean) {
  const ctx = buatKuas(sisi);
  // Fits the longer side and centres the other. A sprite of 1000 by 800 at 512 pixels gets 0.512
  // and is moved down by 51.2. From here on, units are those of the sprite, which the ribbon's box
  // is given in.
  const skala = sisi / Math.max(w, h);
  ctx.setTransform(skala, 0, 0, skala, (sisi - skala * w) / 2, (sisi - skala * h) / 2);
  ctx.drawImage(bmp, 0, 0, w, h);
  const [x, y, lebar, tinggi] = (titik.kotakTeksPita ?? PITA_BAWAAN) as readonly number[];
  // The origin moves to the ribbon, slightly above its middle, so both layouts can write around 0.
  ctx.translate(x + lebar / 2, y + 0.47 * tinggi);
  if (kecil) {
    tulis(ctx, KATA_AKHIR, 0, 0, { px: 0.95 * tinggi, isi: EMAS, tebal: 0.24 * tinggi });
    return ctx.canvas;
  }
  const px = 0.78 * tinggi;
  // The words are measured apart because they differ in colour and are drawn one by one.
  const [awal, spasi, akhir] = [KATA_AWAL, ' ', KATA_AKHIR].map((teks) => lebarTeks(ctx, teks, px, FONT_JUDUL));
  const semua = awal + spasi + akhir;
  // The title takes up at most 86 percent of the ribbon: about 332 of the default 386. A shorter
  // title isn't enlarged.
  const susut = Math.min(1, (0.86 * lebar) / semua);
  ctx.scale(susut, susut);
  // Each word is placed by its middle so that the pair is centred: widths of 300, 20 and 240 give
  // -130 and 160.
  tulis(ctx, KATA_AWAL, (awal - semua) / 2, 0, { px, isi: '#FFF6E6', tebal: 0.22 * px });
  tulis(ctx, KATA_AKHIR, (semua - akhir) / 2, 0, { px, isi: EMAS, tebal: 0.22 * px });
  return ctx.canvas;
}

export function tulisan(): Kanvas {
  const ctx = buatKuasJudul(1400, 640, 700, 330);
  tulis(ctx, KATA_AWAL, 0, -120, { px: 190, isi: ['#FFFFFF', '#F2E6D2'], tebal: 40 });
  tulis(ctx, KATA_AKHIR, 0, 110, { px: 260, isi: EMAS, tebal: 50 });
  return ctx.canvas;
}

export async function fotoLogo({ folder = 'tangga-logo' } = {}) {
  // The font may fail and the logo is still made, but without the emblem there is nothing to
  // letter, so that is an error.
  await muatHuruf(FONT_JUDUL).catch(() => {});
  const emblem = await muatSprite('dunia.logo.emblem-judul');
  if (!emblem) throw new Error('emblem belum termuat');
  const besar = ikonEmblem(emblem, SISI, false);
  return simpanLogo(folder, {
    'ikon.webp': besar,
    'ikon.png': besar,
    'ikon-128.webp': ikonEmblem(emblem, 128, true),
    'tulisan.webp': pangkas(tulisan(), 10),
  });
}
