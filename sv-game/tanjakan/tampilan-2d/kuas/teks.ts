import { type Ctx, jalurKotakBulat } from '../../../runtime/kanvas/jalur';
import { ambilGayaHud, ambilHurufGaya } from '../../../shared/tanjakan/gaya-hud';
import { ambilGayaTeks, gambarPanelGaya } from '../../hud/kulit';
import { singkatNama } from '../../kanvas/gambar/teks';

export { fmtAngka as formatAngka } from '../../../shared/angka';

export const HURUF_JUDUL_2D = '"Lilita One","Plus Jakarta Sans",system-ui,sans-serif';
export const HURUF_TEKS_2D = '"Plus Jakarta Sans",system-ui,sans-serif';

const GARIS_TEKS = '#1A1228';
const UKURAN_HURUF = /[\d.]+(?=px)/;

export interface OpsiTeks {
  align?: CanvasTextAlign;
  /** A wider text is set smaller, to fit. */
  maksW?: number;
  /** One that would get smaller than this ends in "…". */
  terkecil?: number;
  /** Outline colour and width. */
  garis?: string;
  garisTebal?: number;
  /** Weight, slant and font stack; a skin's own font overrules them. */
  tebal?: string | number;
  miring?: boolean;
  font?: string;
  /** Takes the skin's text font in place of its title font. */
  teks?: boolean;
}

const TANPA_OPSI: OpsiTeks = {};

/** The browser builds a font for every new size, which a zoom or a running number would ask for in each frame. */
const keAnakTangga = (px: number) => Math.max(1, Math.floor(2 * px + 1e-6) / 2);

/** One line of text around (x, y), in the manner of the HUD's skin. */
export function tulisTeks(
  ctx: Ctx,
  teks: string,
  x: number,
  y: number,
  ukuran: number,
  warna = '#fff',
  opsi = TANPA_OPSI,
) {
  const { maksW, terkecil, garis, garisTebal } = opsi;
  const px = keAnakTangga(ukuran);
  const hurufGaya = ambilHurufGaya(px, opsi.teks || opsi.font ? 'teks' : 'judul');
  const font =
    hurufGaya?.font ?? `${opsi.miring ? 'italic ' : ''}${opsi.tebal ?? 'bold'} ${px}px ${opsi.font ?? HURUF_JUDUL_2D}`;
  ctx.save();
  ctx.font = font;
  ctx.textAlign = opsi.align ?? 'center';
  ctx.textBaseline = 'middle';
  ctx.lineJoin = 'round';
  const isi = maksW && terkecil ? singkatNama(ctx, teks, font, (maksW * px) / Math.min(px, terkecil)) : teks;
  if (maksW) {
    const lebar = ctx.measureText(isi).width;
    if (lebar > maksW)
      ctx.font = font.replace(UKURAN_HURUF, (asal) => String(keAnakTangga((Number(asal) * maksW) / lebar)));
  }

  const gaya = hurufGaya || ambilGayaHud() === 'stiker' ? ambilGayaTeks(ukuran, warna, garis || GARIS_TEKS) : null;
  if (gaya?.bayangan) {
    ctx.fillStyle = gaya.bayanganWarna ?? GARIS_TEKS;
    ctx.fillText(isi, x + gaya.bayangan, y + gaya.bayangan);
  }
  if (garis || gaya) {
    const tebal = gaya ? Math.max(gaya.tebal ?? 0, garisTebal ?? 0) : garisTebal || Math.max(2, 0.16 * ukuran);
    if (gaya?.putih) {
      ctx.strokeStyle = '#fff';
      ctx.lineWidth = 1.7 * tebal;
      ctx.strokeText(isi, x, y);
    }
    ctx.strokeStyle = garis || gaya?.garis || GARIS_TEKS;
    ctx.lineWidth = tebal;
    ctx.strokeText(isi, x, y);
  }
  if (gaya?.glow) {
    ctx.shadowColor = gaya.glow;
    ctx.shadowBlur = gaya.blur ?? 0;
  }
  ctx.fillStyle = warna;
  ctx.fillText(isi, x, y);
  ctx.restore();
}

/** A panel in the HUD's skin. False without a skin: the caller then draws its plain shape. */
export const gambarPanelSkin = (
  ctx: Ctx,
  x: number,
  y: number,
  w: number,
  h: number,
  radius: number,
  isi: string,
  tebalGaris: number,
  warnaGaris: string,
): boolean => gambarPanelGaya(ctx, x, y, w, h, radius, isi, tebalGaris, warnaGaris, jalurKotakBulat);
