import { jepitSatu } from '../../../runtime/kanvas/easing';
import { hafalkan, ingat } from '../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { buatPermukaan } from '../../../runtime/kanvas/permukaan';
import { perluCermin } from '../../../shared/tanjakan/kanvas-25d';
import type { Tim } from '../../../shared/tim';
import { sprite } from '../aset';
import { GAMBAR } from '../seni/gambar';
import { POTONG_IKON } from '../seni/ikon-besar';
import { cacheKanvas } from './lukisan';
import { formatAngka, TANDA_TIM } from './nilai';

export interface OpsiIkonBesar {
  skala?: number;
  alfa?: number;
  putar?: number;
  sx?: number;
  sy?: number;
  /** Its shadow's blur and how far down that lies, in drawing units. */
  bayang?: { kabur: number; turun: number };
}

const TANPA_OPSI: OpsiIkonBesar = {};
const UTUH = [0, 0, 1, 1];
/** A shadow is soft, so a small picture of it does for every size. */
const SISI_BAYANG = 128;
const TEPI_BAYANG = 24;
const ukuran = { lebar: 0, tinggi: 0 };

const idIkon = ingat((ikon: string) => (GAMBAR[`poles.ikonb.${ikon}`] ? `poles.ikonb.${ikon}` : `poles.ikon.${ikon}`));

const bayangIkon = cacheKanvas((id, kabur: number) => {
  const sisi = SISI_BAYANG + 2 * TEPI_BAYANG;
  const ctx = buatPermukaan(sisi, sisi);
  const bmp = sprite(id)?.bmp;
  ctx.shadowColor = 'rgba(0,0,0,0.5)';
  ctx.shadowBlur = kabur;
  // The picture itself stays beside the canvas.
  ctx.shadowOffsetX = sisi;
  if (bmp) ctx.drawImage(bmp, TEPI_BAYANG - sisi, TEPI_BAYANG, SISI_BAYANG, SISI_BAYANG);
  return { img: ctx.canvas, w: sisi, h: sisi };
});

/** Such as "+1.200 m". */
export const teksMeter = hafalkan((tim: Tim, meter: number) => `${TANDA_TIM[tim]}${formatAngka(meter)} m`, 100);

/** The size at which the visible part of a tier's icon fills a box; it holds until the next call. Null while not loaded. */
export function ukurIkonBesar(ikon: string, lebar: number, tinggi: number): Readonly<typeof ukuran> | null {
  const gambar = sprite(idIkon(ikon));
  if (!gambar) return null;
  const potong = POTONG_IKON[ikon] ?? UTUH;
  const w = (potong[2] - potong[0]) * gambar.w;
  const h = (potong[3] - potong[1]) * gambar.h;
  const s = Math.min(lebar / w, tinggi / h);
  ukuran.lebar = w * s;
  ukuran.tinggi = h * s;
  return ukuran;
}

/** A tier's icon, facing its team's way and standing on (x, y). False while it is not loaded. */
export function gambarIkonBesar(
  ctx: Ctx,
  ikon: string,
  tim: Tim,
  x: number,
  y: number,
  lebar: number,
  tinggi: number,
  { skala = 1, alfa = 1, putar = 0, sx = 1, sy = 1, bayang } = TANPA_OPSI,
): boolean {
  const gambar = sprite(idIkon(ikon));
  const pas = ukurIkonBesar(ikon, lebar, tinggi);
  if (!gambar || !pas) return false;
  const potong = POTONG_IKON[ikon] ?? UTUH;
  const w = pas.lebar / (potong[2] - potong[0]);
  const h = pas.tinggi / (potong[3] - potong[1]);
  const kiri = (-w * (potong[0] + potong[2])) / 2;
  const atas = -h * potong[3];
  ctx.save();
  ctx.globalAlpha *= jepitSatu(alfa);
  ctx.translate(x, y);
  ctx.rotate(putar);
  ctx.scale((perluCermin(ikon, tim) ? -skala : skala) * sx, skala * sy);
  if (bayang) {
    const { img } = bayangIkon(gambar.id, Math.ceil((bayang.kabur * SISI_BAYANG) / w));
    const f = TEPI_BAYANG / SISI_BAYANG;
    ctx.drawImage(img, kiri - f * w, atas - f * h + bayang.turun, (1 + 2 * f) * w, (1 + 2 * f) * h);
  }
  ctx.drawImage(gambar.bmp, kiri, atas, w, h);
  ctx.restore();
  return true;
}
