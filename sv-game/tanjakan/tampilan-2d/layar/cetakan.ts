// What the layers over the world draw with. A shadow or a glow is blurred once, into a picture that is then copied.
import { cacheKanvas, type Lukisan, lukisKanvas, RENDER_25 } from '../../kanvas';
import { ambilGambarP2, type Ctx, HURUF_TEKS_2D, type OpsiTeks, salinRedup, tulisTeks } from '../kuas';

/** Keep one as a constant: the cache knows it by its identity. Lengths are drawing units. */
export interface Bayang {
  warna: string;
  kabur: number;
  turun: number;
}

export const BAYANG_LEMBUT: Bayang = { warna: 'rgba(0,0,0,0.42)', kabur: 8, turun: 5 };

/** Room for the shadow on every side of a painted picture. */
const TEPI_CETAKAN = 22;

export function pasangBayang(ctx: Ctx, { warna, kabur, turun }: Bayang): void {
  // A canvas measures shadows in its own pixels, whatever its transform.
  ctx.shadowColor = warna;
  ctx.shadowBlur = kabur * RENDER_25.pxs;
  ctx.shadowOffsetY = turun * RENDER_25.pxs;
}

/** Paints a box of w by h from the origin, with room around it. */
export const cetak = (w: number, h: number, lukis: (ctx: Ctx) => unknown): Lukisan =>
  lukisKanvas(w + 2 * TEPI_CETAKAN, h + 2 * TEPI_CETAKAN, (ctx) => {
    ctx.translate(TEPI_CETAKAN, TEPI_CETAKAN);
    lukis(ctx);
  });

/** Puts the box of what `cetak` made at (x, y). */
export function tempel(ctx: Ctx, { img, w, h }: Readonly<Lukisan>, x: number, y: number): void {
  ctx.drawImage(img, x - TEPI_CETAKAN, y - TEPI_CETAKAN, w, h);
}

const buatCetakanP2 = (terang: number) =>
  cacheKanvas((nama, w: number, h: number, bayang: Bayang) =>
    cetak(w, h, (ctx) => {
      const gambar = ambilGambarP2(nama);
      pasangBayang(ctx, bayang);
      ctx.imageSmoothingQuality = 'high';
      if (gambar) ctx.drawImage(terang < 1 ? salinRedup(gambar, terang) : gambar, 0, 0, w, h);
    }),
  );
const cetakanP2 = buatCetakanP2(1);
const cetakanP2Redup = buatCetakanP2(0.75);

/** A p2 picture over a box, with its shadow; false while it is missing. Each size is painted once, so none may glide. */
export function gambarGambarBayang(
  ctx: Ctx,
  nama: string,
  x: number,
  y: number,
  w: number,
  h: number,
  bayang = BAYANG_LEMBUT,
  redup = false,
): boolean {
  if (!ambilGambarP2(nama)) return false;
  tempel(ctx, (redup ? cetakanP2Redup : cetakanP2)(nama, Math.round(w), Math.round(h), bayang), x, y);
  return true;
}

/** A p2 picture over a box; false while it is missing. */
export function rentangkanP2(ctx: Ctx, nama: string, x: number, y: number, w: number, h: number): boolean {
  const gambar = ambilGambarP2(nama);
  if (gambar) ctx.drawImage(gambar, x, y, w, h);
  return gambar !== null;
}

const opsi: OpsiTeks = {};

/** Options for `tulisTeks` in the title font; they hold until the next call. A 0 or "" leaves one out. */
export function judul(garis = '', tebal = 0, maksW = 0, align: CanvasTextAlign = 'center'): OpsiTeks {
  opsi.garis = garis;
  opsi.garisTebal = tebal;
  opsi.maksW = maksW;
  opsi.terkecil = 0;
  opsi.align = align;
  opsi.teks = false;
  opsi.font = undefined;
  return opsi;
}

/** The same in the text font. */
export function tulisan(garis = '', tebal = 0, maksW = 0, align: CanvasTextAlign = 'center'): OpsiTeks {
  judul(garis, tebal, maksW, align);
  opsi.teks = true;
  opsi.font = HURUF_TEKS_2D;
  return opsi;
}

/** For a name, which is cut before its letters get smaller than `terkecil`. */
export function namaOrang(garis: string, maksW: number, align: CanvasTextAlign, terkecil: number): OpsiTeks {
  tulisan(garis, 0, maksW, align);
  opsi.terkecil = terkecil;
  return opsi;
}

/** A constant, like `Bayang`. Outline width and blur are shares of the text's size. */
export interface RupaNyala {
  warna: string;
  garis: string;
  tebal: number;
  nyala: string;
  kabur: number;
}

const cetakanNyala = cacheKanvas((teks, ukuran: number, maksW: number, rupa: RupaNyala) =>
  cetak(maksW, 1.4 * ukuran, (ctx) => {
    const tulis = () =>
      tulisTeks(ctx, teks, maksW / 2, 0.7 * ukuran, ukuran, rupa.warna, judul(rupa.garis, rupa.tebal * ukuran, maksW));
    ctx.save();
    pasangBayang(ctx, { warna: rupa.nyala, kabur: rupa.kabur * ukuran, turun: 0 });
    tulis();
    ctx.restore();
    // The letters' own glow has washed out their outline.
    tulis();
  }),
);

/** A glowing text around (x, y). */
export function tulisNyala(
  ctx: Ctx,
  teks: string,
  x: number,
  y: number,
  ukuran: number,
  maksW: number,
  rupa: RupaNyala,
) {
  const px = Math.round(ukuran);
  const lebar = Math.round(maksW);
  tempel(ctx, cetakanNyala(teks, px, lebar, rupa), x - lebar / 2, y - 0.7 * px);
}
