import type { GambarHias, PoseHias } from '../hud/rupa';
import { selebar, teksUnggul } from '../hud/teks';
import { buatKanvasLomba, type Ctx, gambarPelatLomba, jalurRuasLomba, tulisTeksLomba } from '../kanvas';
import { EASING_LOMBA, type FotoFinisLomba, jepit01Lomba, jepitLomba, type PentasLomba } from '../pentas';
import { DURASI_FOTO_LOMBA, LEBAR_PANGGUNG_LOMBA as LEBAR, TINGGI_PANGGUNG_LOMBA as TINGGI } from '../tetapan';

/** The strip: its top, its margin round the picture's subject, and its least and greatest height. */
const ATAS = 282;
const TEPI = 43;
const [TINGGI_MIN, TINGGI_MAKS] = [346, 430];
const ATAS_DALAM = ATAS + TEPI;
const PUTUS = [10, 8];
const BINGKAI: PoseHias = { kunci: 'bingkai', x: 6, y: ATAS, w: 708, h: 0, sudut: 52 };

/** What a game says of its photo finish. */
export interface KaitFoto {
  hias: GambarHias;
  /** The x of the finish line, and whether the winner stands where the gap's plate otherwise does. */
  xGaris(foto: FotoFinisLomba): number;
  pelatDiKiri(foto: FotoFinisLomba): boolean;
}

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

/** Zooms on the finish line by `maju`, from 0 to 1, and brings the subject into the strip. */
function gambarBeku(ctx: Ctx, foto: FotoFinisLomba, xGaris: number, tinggiStrip: number, maju: number) {
  if (!foto.beku) return;
  const zoom = zoomFoto(foto);
  const skala = 1 + (zoom - 1) * maju;
  const pusat = (foto.atas + foto.bawah) / 2;
  const sasaran = ATAS_DALAM + Math.max(tinggiStrip - 2 * TEPI, tinggiSubjek(foto) * zoom) / 2;
  const kiri = xGaris * (1 - skala);
  const atas = pusat * (1 - skala) + (sasaran - pusat) * maju;
  // A unit further down, so that no seam shows between the two.
  if (atas > 0) ctx.drawImage(foto.beku, 0, 0, foto.beku.width, 2, kiri, 0, LEBAR * skala, atas + 1);
  ctx.drawImage(foto.beku, kiri, atas, LEBAR * skala, TINGGI * skala);
}

function gambarSepiaDanGaris({ konteks: { ctx }, rupa }: PentasLomba, xGaris: number, bawah: number) {
  ctx.save();
  ctx.globalCompositeOperation = 'color';
  ctx.globalAlpha = 0.35;
  ctx.fillStyle = '#704214';
  ctx.fillRect(0, ATAS + 18, LEBAR, bawah - ATAS - 36);
  ctx.restore();

  ctx.save();
  ctx.setLineDash(PUTUS);
  ctx.lineCap = 'butt';
  ctx.lineWidth = 4;
  ctx.strokeStyle = rupa.palet.putih;
  jalurRuasLomba(ctx, xGaris, ATAS_DALAM - 18, xGaris, bawah - TEPI + 8);
  ctx.stroke();
  ctx.restore();
}

function gambarPelatSelisih({ konteks: { ctx }, rupa }: PentasLomba, { h: hasil }: FotoFinisLomba, x: number) {
  const seri = hasil.hasil === 'seri';
  const warna = seri ? rupa.palet.krem : rupa.warnaTim[hasil.hasil === 'menang' ? 'maju' : 'mundur'].terang;
  gambarPelatLomba(ctx, x - 110, 320, 220, 76, 14, rupa.palet.pelat, 5, warna);
  tulisTeksLomba(ctx, seri ? '0,0 m · SERI' : teksUnggul(hasil.gapPersis), x, 360, 52, warna, selebar(196));
}

/** Draws the photo in place of the world; false while there is none yet. */
export function gambarKartuFotoFinisLomba(pentas: PentasLomba, kait: KaitFoto): boolean {
  const { foto, now } = pentas.keadaan;
  if (!foto?.beku) return false;
  const { ctx } = pentas.konteks;
  const xGaris = kait.xGaris(foto);
  const tinggi = jepitLomba(tinggiSubjek(foto) * zoomFoto(foto) + 2 * TEPI, TINGGI_MIN, TINGGI_MAKS);
  gambarBeku(ctx, foto, xGaris, tinggi, EASING_LOMBA.outCubic(jepit01Lomba((now - foto.t0) / DURASI_FOTO_LOMBA / 0.5)));
  gambarSepiaDanGaris(pentas, xGaris, ATAS + tinggi);
  BINGKAI.h = tinggi;
  if (!kait.hias(ctx, BINGKAI)) gambarPelatLomba(ctx, 14, ATAS + 8, 692, tinggi - 16, 10, null, 12, '#FFF8EC');
  gambarPelatSelisih(pentas, foto, kait.pelatDiKiri(foto) ? 120 : 600);
  tulisTeksLomba(ctx, foto.label, LEBAR / 2, ATAS + tinggi + 12, 56, pentas.rupa.palet.emasTerang);
  return true;
}
