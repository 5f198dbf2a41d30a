// Pictures bent along the slope.
import { jepitSatu, modulo } from '../../../../runtime/kanvas/easing';
import { ingat } from '../../../../runtime/kanvas/hafalan';
import { ambilGambar2d, type Ctx, GUDANG_2D, PX_PER_METER_2D } from '../../kuas';
import { gradienTegak } from '../coret';
import { JALAN_ZONA, type Zona2d } from '../tabel-zona';
import { JARAK_SAMPEL, type JalurJalan, jalurBawah } from './jalur';

const TINGGI_PUDAR = 90;
const TINGGI_TANAH_SAWIT = 190;

/**
 * The '00' is appended as an alpha pair, so the colour must be written as six-digit hex.
 */
const gradienPudar = ingat((warna: string) => gradienTegak(`${warna}00`, warna, 0));
const entriJalan = (zona: Zona2d) => GUDANG_2D.jalan?.[JALAN_ZONA[zona.id] ?? ''];

export const adaTeksturJalan = (zona: Zona2d): boolean => ambilGambar2d(entriJalan(zona)?.berkas) !== null;

/** False, and nothing is drawn, when the zone has no road picture or it has not come. */
export function gambarJalanTekstur(ctx: Ctx, zona: Zona2d, jalur: JalurJalan, zoom: number, H: number): boolean {
  const entri = entriJalan(zona);
  const gambar = ambilGambar2d(entri?.berkas);
  if (!entri || !gambar) return false;
  const { n, sx, wx, sy } = jalur;
  const tinggi = entri.h * zoom;
  // The entry's y is the share of the picture above the road line. With h = 100, y = 0.3 and zoom
  // 1, 30 px stand above the line and 70 px below it.
  const bawah = tinggi * (1 - entri.y);
  // The fill starts 2 px above the picture's lower edge and is painted first, so no gap shows
  // between them.
  jalurBawah(ctx, jalur, bawah - 2, H);
  ctx.fillStyle = entri.bawah;
  ctx.fill();
  ctx.fillStyle = gradienPudar(entri.bawah)(ctx);
  for (let k = 0; k + 2 < n; k += 2) {
    const u0 = (wx[k] * PX_PER_METER_2D) / entri.w;
    const u1 = (wx[k + 2] * PX_PER_METER_2D) / entri.w;
    // The middle of the strip picks the tile. A strip from 0.95 to 1.01 belongs to tile 0 and
    // shows only its last 0.05, stretched to the full width.
    const ubin = Math.floor((u0 + u1) / 2);
    const dari = jepitSatu(u0 - ubin);
    const bagian = jepitSatu(u1 - ubin) - dari;
    if (bagian <= 0) continue;
    const lebar = sx[k + 2] - sx[k];
    // Every second tile is mirrored, so equal edges meet at each join. Comparing with 0 also works
    // left of the road's zero, where the remainder is -1.
    const cermin = ubin % 2 !== 0;
    ctx.save();
    // This shears instead of rotating: columns stay upright while the strip follows the slope.
    ctx.transform(1, (sy[k + 2] - sy[k]) / lebar, 0, 1, sx[k], sy[k] + bawah);
    if (cermin) ctx.transform(-1, 0, 0, 1, lebar + 1, 0);
    // Under the flip the source is counted from the other end: a start of 0.2 with a share of 0.1
    // reads from 0.7.
    const kolom = (cermin ? 1 - dari - bagian : dari) * gambar.width;
    ctx.drawImage(gambar, kolom, 0, bagian * gambar.width, gambar.height, 0, -tinggi, lebar + 1, tinggi);
    // One unit of height becomes 90 px, so the fade covers the picture's lowest 90 px, and the
    // rectangle runs 4 px past its edge.
    ctx.transform(1, 0, 0, TINGGI_PUDAR, 0, -TINGGI_PUDAR);
    ctx.fillRect(0, 0, lebar + 1, 1 + 4 / TINGGI_PUDAR);
    ctx.restore();
  }
  return true;
}

/** The estate's soil, which moves a little slower than its road. */
export function gambarTanahSawit(ctx: Ctx, { n, sx, wx, sy }: JalurJalan, px: number): void {
  const gambar = ambilGambar2d(GUDANG_2D.sawit?.tanah?.berkas);
  if (!gambar) return;
  const f = TINGGI_TANAH_SAWIT / gambar.height;
  for (let k = 0; k < n; k++) {
    const kolom = modulo(wx[k] * px * 0.9, gambar.width * f) / f;
    // The width is cut at the picture's right edge, so no column is read beyond it. With a scale
    // of 2, a strip takes 8 / 2 + 1 = 5 source columns.
    const lebar = Math.min(JARAK_SAMPEL / f + 1, gambar.width - kolom);
    ctx.drawImage(gambar, kolom, 0, lebar, gambar.height, sx[k], sy[k] + 6, JARAK_SAMPEL + 1, TINGGI_TANAH_SAWIT);
  }
}
