/*
 * Draws single-line outlined text on a canvas and measures or shortens it beforehand. A size and a
 * kind of letter become a font string through `hurufKulit`, which remembers its results, and every
 * width goes through `lebarTeks`, which stores it by font and text. `gambarTeks` and the measuring
 * helpers pick the font from the HUD's current skin, while `hurufJudul` and `gambarTeksGaris` stay
 * out of it. The stored widths are the state that the functions share, so `lupakanUkuranTeks` has
 * to run once a font has loaded.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { denganElipsis } from '../../../shared/bersih/nama';
import { ambilGayaHud, ambilHurufGaya } from '../../../shared/tanjakan/gaya-hud';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import { ambilGayaTeks } from '../../hud/kulit';
import { HURUF_JUDUL, HURUF_TEKS } from './nilai';

export type Huruf = 'judul' | 'teks';

export interface OpsiTeks {
  huruf?: Huruf;
  alfa?: number;
  align?: CanvasTextAlign;
  base?: CanvasTextBaseline;
  /** A wider text is scaled down to this. */
  maksW?: number;
  /** Colour and width of the outline; a skin may make it wider. */
  garis?: string;
  tebal?: number;
}

const TANPA_OPSI: OpsiTeks = {};
const INGAT_LEBAR_MAKS = 3000;

/**
 * `kulit` is an argument although `ambilHurufGaya` is not given it: it keeps the remembered fonts
 * of different skins apart. An empty one skips the skin's lookup.
 */
const hurufKulit = hafalkan((kulit: string, px: number, huruf: Huruf) => {
  const milikKulit = kulit ? ambilHurufGaya(px, huruf)?.font : undefined;
  const font = milikKulit ?? (huruf === 'teks' ? `800 ${px}px ${HURUF_TEKS}` : `${px}px ${HURUF_JUDUL}`);
  return { font, bergaya: milikKulit !== undefined || kulit === 'stiker' };
});
/**
 * Rounding first lets sizes such as 30.2 and 30.4 share one font and its measured widths.
 */
const pilihHuruf = (ukuran: number, huruf: Huruf = 'judul') => hurufKulit(ambilGayaHud(), Math.round(ukuran), huruf);
/** The title font whatever the skin. */
export const hurufJudul = (ukuran: number): string => hurufKulit('', Math.round(ukuran), 'judul').font;

/**
 * The record starts at -1, as 0 is a valid width; `lebarTeks` fills it in on first use.
 */
const buatCatatanLebar = () => hafalkan((_font: string, _teks: string) => ({ lebar: -1 }), INGAT_LEBAR_MAKS);
let catatanLebar = buatCatatanLebar();

/** For when a font has arrived: what was measured with its stand-in is wrong now. */
export function lupakanUkuranTeks(): void {
  catatanLebar = buatCatatanLebar();
}

/** A text's width in a font, laid out only once. */
export function lebarTeks(ctx: Ctx, teks: string, font: string): number {
  const catatan = catatanLebar(font, teks);
  if (catatan.lebar < 0) {
    ctx.save();
    ctx.font = font;
    catatan.lebar = ctx.measureText(teks).width;
    ctx.restore();
  }
  return catatan.lebar;
}

/** As much of a name as fits, with "…" when that is not all of it. */
export function singkatNama(ctx: Ctx, nama: string, font: string, maksW: number): string {
  // Spreading splits by code points, so no surrogate pair is cut in half. The last one always
  // stays, even if it is wider than `maksW`.
  const huruf = [...nama];
  let hasil = nama;
  while (huruf.length > 1 && lebarTeks(ctx, hasil, font) > maksW) {
    huruf.pop();
    hasil = denganElipsis(huruf.join('').trimEnd());
  }
  return hasil;
}

export const ukurTeks = (ctx: Ctx, teks: string, ukuran: number, huruf: Huruf = 'judul'): number =>
  lebarTeks(ctx, teks, pilihHuruf(ukuran, huruf).font);

export const singkatTeks = (ctx: Ctx, teks: string, ukuran: number, huruf: Huruf | undefined, maksW: number) =>
  singkatNama(ctx, teks, pilihHuruf(ukuran, huruf).font, maksW);

function garisi(ctx: Ctx, teks: string, x: number, y: number, warna: string, tebal: number) {
  ctx.strokeStyle = warna;
  ctx.lineWidth = tebal;
  ctx.strokeText(teks, x, y);
}

/** Outlined text in the HUD's skin. Returns the width drawn. */
export function gambarTeks(
  ctx: Ctx,
  teks: string | null | undefined,
  x: number,
  y: number,
  ukuran: number,
  warna = '#FFFFFF',
  opsi = TANPA_OPSI,
): number {
  if (!teks) return 0;
  const { alfa = 1, maksW = 0, garis, tebal } = opsi;
  const { font, bergaya } = pilihHuruf(ukuran, opsi.huruf);
  const penuh = lebarTeks(ctx, teks, font);
  const lebar = maksW > 0 ? Math.min(maksW, penuh) : penuh;
  // The width is returned for invisible text too, so a caller's layout doesn't shift during a
  // fade. The negated test also catches NaN.
  if (!(alfa > 0)) return lebar;
  const gaya = bergaya ? ambilGayaTeks(ukuran, warna, garis ?? WARNA_TIM.garis) : null;
  // A skin's outline is a minimum that `tebal` can only widen. Without a skin the default is 16%
  // of the size but at least 3: 8 at size 50, 3 at size 10. A `tebal` of 0 then means no outline.
  const lebarGaris = Math.max(gaya?.tebal ?? 0, tebal ?? (gaya ? 0 : Math.max(3, 0.16 * ukuran)));

  ctx.save();
  if (alfa < 1) ctx.globalAlpha *= alfa;
  if (lebar < penuh) {
    const f = lebar / penuh;
    // Scales about (x, y), so the anchor stays put. With x = 100, a width of 200 and `maksW` 150,
    // f is 0.75 and the shift 25: 100 lands on 75 + 25 = 100.
    ctx.transform(f, 0, 0, f, x * (1 - f), y * (1 - f));
  }
  ctx.font = font;
  ctx.textAlign = opsi.align ?? 'center';
  ctx.textBaseline = opsi.base ?? 'middle';
  ctx.lineJoin = 'round';
  if (gaya?.bayangan && gaya.bayanganWarna) {
    ctx.fillStyle = gaya.bayanganWarna;
    ctx.fillText(teks, x + gaya.bayangan, y + gaya.bayangan);
  }
  if (lebarGaris > 0) {
    // The white stroke lies under the coloured one and shows as a rim of 0.35 line widths on
    // either side.
    if (gaya?.putih) garisi(ctx, teks, x, y, '#FFFFFF', 1.7 * lebarGaris);
    garisi(ctx, teks, x, y, garis ?? gaya?.garis ?? WARNA_TIM.garis, lebarGaris);
  }
  // Set only after the strokes, so that the fill alone glows.
  if (gaya?.glow) {
    ctx.shadowColor = gaya.glow;
    ctx.shadowBlur = gaya.blur ?? 0;
  }
  ctx.fillStyle = warna;
  ctx.fillText(teks, x, y);
  ctx.restore();
  return lebar;
}

/** Centred outlined text in the title font, whatever the skin. */
export function gambarTeksGaris(
  ctx: Ctx,
  teks: string,
  x: number,
  y: number,
  ukuran: number,
  warna = '#FFFFFF',
  garis: string = WARNA_TIM.garis,
  alfa = 1,
): void {
  ctx.save();
  ctx.globalAlpha *= jepitSatu(alfa);
  ctx.font = hurufJudul(ukuran);
  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
  ctx.lineJoin = 'round';
  // Stroked before the fill, which covers the inner half: at size 50 the line is 9 wide and 4.5 of
  // it shows outside the letters.
  garisi(ctx, teks, x, y, garis, Math.max(3, 0.18 * ukuran));
  ctx.fillStyle = warna;
  ctx.fillText(teks, x, y);
  ctx.restore();
}
