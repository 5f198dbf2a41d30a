import { EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import { jalurGaris } from '../../../runtime/kanvas/jalur';
import { luberan } from '../../../runtime/kanvas/panggung';
import { campur } from '../../../shared/kurva';
import type { GambarHias, PoseHias } from '../hud/rupa';
import { selebar, teksUnggul } from '../hud/teks';
import { buatKanvasLomba, type Ctx, gambarPelatLomba, tulisTeksLomba } from '../kanvas';
import { type FotoFinisLomba, jepitLomba, type PentasLomba, type Titik } from '../pentas';
import { DURASI_FOTO_LOMBA, LEBAR_PANGGUNG_LOMBA as LEBAR, TINGGI_PANGGUNG_LOMBA as TINGGI } from '../tetapan';

/** The strip: its top, its margin round the picture's subject, and its least and greatest height. */
const ATAS = 282;
const TEPI = 43;
const [TINGGI_MIN, TINGGI_MAKS] = [346, 430];
const PUTUS = [10, 8];
const BINGKAI: PoseHias = { kunci: 'bingkai', x: 6, y: ATAS, w: 708, h: 0, sudut: 52 };

/** The finish line in the picture: a point of it, and how far it runs to the right for each unit down. */
export interface GarisFoto extends Titik {
  miring: number;
}

/** What a game says of its photo finish. */
export interface KaitFoto {
  hias: GambarHias;
  garis(foto: FotoFinisLomba): Readonly<GarisFoto>;
  /** With this the picture pans until the line lies in that range, as far as it can while it covers the stage. */
  xTuju?: readonly [min: number, maks: number];
  /** Writes the gap and the label; the strip ends at `bawah`. */
  keterangan(foto: FotoFinisLomba, bawah: number): void;
}

/** The strip's edges on the screen, and the picture's scale and top left corner. */
const STRIP = { y0: 0, y1: 0, skala: 1, kiri: 0, atas: 0 };
type Strip = Readonly<typeof STRIP>;

export const fotoFinisAktifLomba = ({ keadaan: { foto, now } }: PentasLomba): boolean =>
  foto !== null && now - foto.t0 < DURASI_FOTO_LOMBA;

/** Makes the canvas as it is now the photo, whose subject reaches from `atas` down to `bawah` on the screen. */
export function bekukanFotoLomba({ keadaan: { foto }, konteks: { kanvas } }: PentasLomba, atas: number, bawah: number) {
  // A canvas without pixels cannot be drawn from.
  if (!foto || foto.beku || kanvas.width === 0 || kanvas.height === 0) return;
  const salinan = buatKanvasLomba(kanvas.width, kanvas.height);
  salinan.drawImage(kanvas, 0, 0);
  Object.assign(foto, { beku: salinan.canvas, atas, bawah });
}

const tinggiSubjek = ({ atas, bawah }: FotoFinisLomba) => Math.max(1, bawah - atas);
const zoomFoto = (foto: FotoFinisLomba) =>
  Math.max(1, Math.min(foto.zoom, (TINGGI_MAKS - 2 * TEPI) / tinggiSubjek(foto)));

/** Zooms on the finish line as the photo ages, and brings the subject into the strip. */
function tataStrip(pentas: PentasLomba, foto: FotoFinisLomba, xGaris: number, xTuju: KaitFoto['xTuju']): Strip {
  const maju = EASING.outCubic(jepitSatu((pentas.keadaan.now - foto.t0) / DURASI_FOTO_LOMBA / 0.5));
  const zoom = zoomFoto(foto);
  const subjek = tinggiSubjek(foto) * zoom;
  const tinggi = jepitLomba(subjek + 2 * TEPI, TINGGI_MIN, TINGGI_MAKS);
  const skala = campur(1, zoom, maju);
  const pusat = (foto.atas + foto.bawah) / 2;
  STRIP.y0 = ATAS + pentas.keadaan.atas;
  STRIP.y1 = STRIP.y0 + tinggi;
  STRIP.skala = skala;
  STRIP.kiri = xGaris * (1 - skala);
  STRIP.atas = campur(pusat, STRIP.y0 + TEPI + Math.max(tinggi - 2 * TEPI, subjek) / 2, maju) - pusat * skala;
  if (!xTuju) return STRIP;
  const geser = (jepitLomba(xGaris, xTuju[0], xTuju[1]) - xGaris) * maju;
  STRIP.kiri = jepitLomba(STRIP.kiri + geser, LEBAR * (1 - skala), 0);
  STRIP.atas = jepitLomba(STRIP.atas, TINGGI * (1 - skala), 0);
  return STRIP;
}

function gambarBeku(ctx: Ctx, beku: NonNullable<FotoFinisLomba['beku']>, { kiri, atas, skala, y0, y1 }: Strip) {
  // A unit further down, so that no seam shows between the two.
  const puncak = atas - luberan.atas * skala;
  const celah = puncak + luberan.atas;
  if (celah > 0) ctx.drawImage(beku, 0, 0, beku.width, 2, kiri, -luberan.atas, LEBAR * skala, celah + 1);
  ctx.drawImage(beku, kiri, puncak, LEBAR * skala, (TINGGI + luberan.atas + luberan.bawah) * skala);
  ctx.save();
  ctx.globalCompositeOperation = 'color';
  ctx.globalAlpha = 0.35;
  ctx.fillStyle = '#704214';
  ctx.fillRect(0, y0 + 18, LEBAR, y1 - y0 - 36);
  ctx.restore();
}

const xGarisPada = ({ x, y, miring }: GarisFoto, { kiri, atas, skala }: Strip, yLayar: number) =>
  kiri + x * skala + miring * (yLayar - atas - y * skala);

function gambarGaris({ konteks: { ctx }, rupa }: PentasLomba, garis: GarisFoto, strip: Strip) {
  const atas = strip.y0 + TEPI - 18;
  const bawah = strip.y1 - TEPI + 8;
  ctx.save();
  ctx.setLineDash(PUTUS);
  ctx.lineCap = 'butt';
  ctx.lineWidth = 4;
  ctx.strokeStyle = rupa.palet.putih;
  jalurGaris(ctx, xGarisPada(garis, strip, atas), atas, xGarisPada(garis, strip, bawah), bawah);
  ctx.stroke();
  ctx.restore();
}

/** The height of the gap's plate, its text's size, and how far below the plate's top that stands. */
export type BentukPelatFoto = Readonly<Record<'h' | 'px' | 'yTeks', number>>;

/** The final gap in the winner's colour, on a plate round `x` whose top is at `y`. */
export function gambarPelatSelisihLomba(
  { konteks: { ctx }, rupa }: PentasLomba,
  { h: hasil }: FotoFinisLomba,
  x: number,
  y: number,
  { h, px, yTeks }: BentukPelatFoto,
) {
  const seri = hasil.hasil === 'seri';
  const warna = seri ? rupa.palet.krem : rupa.warnaTim[hasil.hasil === 'menang' ? 'maju' : 'mundur'].terang;
  gambarPelatLomba(ctx, x - 110, y, 220, h, 14, rupa.palet.pelat, 5, warna);
  tulisTeksLomba(ctx, seri ? '0,0 m · SERI' : teksUnggul(hasil.gapPersis), x, y + yTeks, px, warna, selebar(196));
}

/** Draws the photo in place of the world; false while there is none yet. */
export function gambarKartuFotoFinisLomba(pentas: PentasLomba, kait: KaitFoto): boolean {
  const { foto } = pentas.keadaan;
  if (!foto?.beku) return false;
  const { ctx } = pentas.konteks;
  const garis = kait.garis(foto);
  const strip = tataStrip(pentas, foto, garis.x, kait.xTuju);
  gambarBeku(ctx, foto.beku, strip);
  gambarGaris(pentas, garis, strip);
  BINGKAI.y = strip.y0;
  BINGKAI.h = strip.y1 - strip.y0;
  if (!kait.hias(ctx, BINGKAI)) gambarPelatLomba(ctx, 14, strip.y0 + 8, 692, BINGKAI.h - 16, 10, null, 12, '#FFF8EC');
  kait.keterangan(foto, strip.y1);
  return true;
}
