// A building without its picture.
import { type Ctx, poligon, tarikGaris } from '../../kuas';
import { garisi, petak, petakBulat, tulis } from '../coret';
import type { Gedung2d } from './tabel';

const TABIR_HANGUS = 'rgba(20,12,8,0.55)';
const GARIS = 'rgba(46,28,14,0.8)';
const KACA = '#BFE3F5';

/** Outlines the current path, and chars it in a burning building. */
function tepikan(ctx: Ctx, gelap: boolean) {
  garisi(ctx, GARIS, 2);
  // The stroke leaves the path in place, so the fill below covers the same shape. Each part has to
  // call this again after it is drawn, or it stays uncharred.
  if (!gelap) return;
  ctx.fillStyle = TABIR_HANGUS;
  ctx.fill();
}

/**
 * The origin is the middle of the foot and up is negative y. The main summit stands at (-0.1w,
 * -h), a lower one at 0.7h to its right.
 */
function lukisGunung(ctx: Ctx, b: Gedung2d, w: number, h: number, gelap: boolean) {
  poligon(ctx, b.dinding, -w / 2, 0, -0.1 * w, -h, 0.1 * w, -0.5 * h, 0.22 * w, -0.7 * h, w / 2, 0);
  tepikan(ctx, gelap);
  // The outer corners of the cap lie on the slopes: at 0.75h the left slope has reached -0.2w and
  // the right one 0. It comes after the outline, so fire does not darken it.
  poligon(ctx, b.atap, -0.2 * w, -0.75 * h, -0.1 * w, -h, 0, -0.75 * h, -0.06 * w, -0.8 * h, -0.12 * w, -0.72 * h);
  // The pole adds 44 px above h, so the mountain is the one shape that rises beyond its given
  // height.
  tarikGaris(ctx, -0.1 * w, -h, -0.1 * w, -h - 44, GARIS, 3);
  poligon(ctx, b.aksen, -0.1 * w, -h - 44, 34 - 0.1 * w, -h - 34, -0.1 * w, -h - 24);
}

function lukisTenda(ctx: Ctx, b: Gedung2d, x: number, r: number, h: number, gelap: boolean) {
  poligon(ctx, b.dinding, x - r, 0, x, -h, x + r, 0);
  tepikan(ctx, gelap);
  poligon(ctx, b.aksen, x - 0.3 * r, 0, x, -0.6 * h, x + 0.3 * r, 0);
  tepikan(ctx, gelap);
}

function lukisPasar(ctx: Ctx, b: Gedung2d, w: number, h: number, gelap: boolean) {
  petakBulat(ctx, -w / 2, -0.55 * h, w, 0.55 * h, 0, b.dinding);
  tepikan(ctx, gelap);
  // The stripe count is odd, so both ends get the roof colour. The awning flares downwards: at w =
  // 560 the first stripe runs from -255 to about -209 at the top and from -292 to about -239 at
  // the bottom.
  for (let i = 0; i < 11; i++) {
    const kiri = i / 11 - 0.5;
    const kanan = kiri + 1 / 11;
    poligon(
      ctx,
      i % 2 ? '#FFFFFF' : b.atap,
      kiri * (w + 24),
      -0.55 * h,
      kiri * (w - 50),
      -0.95 * h,
      kanan * (w - 50),
      -0.95 * h,
      kanan * (w + 24),
      -0.55 * h,
    );
    tepikan(ctx, gelap);
  }
}

function lukisBangunan(ctx: Ctx, b: Gedung2d, w: number, h: number, gelap: boolean) {
  const tinggi = 0.78 * h;
  petak(ctx, -w / 2, -tinggi, w, tinggi, b.dinding);
  if (b.bentuk === 'gudang') {
    petak(ctx, -0.2 * w, -0.7 * tinggi, 0.4 * w, 0.7 * tinggi, '#8D959C');
    for (let i = 0; i < 2; i++) petak(ctx, w * (i ? 0.25 : -0.45), -0.66 * tinggi, 0.2 * w, 22, KACA);
  } else {
    // The limit is strict: a height of 220 gives three rows, while exactly 200 gives two.
    const baris = h > 200 ? 3 : 2;
    for (let j = 0; j < baris; j++) {
      for (let i = -2; i <= 2; i++) petak(ctx, 0.18 * w * i - 15, -38 - (j * (tinggi - 46)) / baris, 30, 28, KACA);
    }
  }
  // The door and windows were painted since the wall, so its path is laid again. The veil then
  // darkens them together with the wall.
  ctx.beginPath();
  ctx.rect(-w / 2, -tinggi, w, tinggi);
  tepikan(ctx, gelap);
  petakBulat(ctx, -w / 2 - 10, -tinggi - 14, w + 20, 16, 3, b.atap);
  tepikan(ctx, gelap);
}

/** Centred on the origin and standing on it. */
export function gambarGedungSederhana(ctx: Ctx, b: Gedung2d, w: number, h: number, gelap: boolean): void {
  if (b.bentuk === 'gunung') lukisGunung(ctx, b, w, h, gelap);
  else if (b.bentuk === 'tenda') {
    // The tents span -0.5w to 0.06w and about 0.05w to 0.49w, so the pair stays within w and the
    // smaller one overlaps the edge of the larger.
    lukisTenda(ctx, b, -0.22 * w, 0.28 * w, h, gelap);
    lukisTenda(ctx, b, 0.27 * w, 0.8 * 0.28 * w, 0.8 * h, gelap);
  } else {
    (b.bentuk === 'pasar' ? lukisPasar : lukisBangunan)(ctx, b, w, h, gelap);
    petakBulat(ctx, -0.28 * w, 2 - 0.78 * h, 0.56 * w, 30, 7, b.aksen);
    tepikan(ctx, gelap);
    tulis(ctx, b.nama, 0, 17 - 0.78 * h, 20, '#fff', 0.56 * w - 16);
  }
}
