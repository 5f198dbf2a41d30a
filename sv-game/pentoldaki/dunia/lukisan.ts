// What all painters of the world share.
import { hafalkan, ingat } from '../../runtime/kanvas/hafalan';
import { type Ctx, jalurLingkaran } from '../../runtime/kanvas/jalur';
import { gambarSprite, type OpsiSprite } from '../../runtime/kanvas/sprite/letak';
import { buatTint } from '../../runtime/kanvas/sprite/tint';
import type { Sprite } from '../../runtime/kanvas/sprite/tipe';
import type { IdTemaPentoldaki } from '../../shared/pentoldaki';
import type { KameraPentoldaki } from '../kamera';
import type { LerengPentoldaki } from '../lereng';
import { type PaletTemaPentoldaki, type PresetKualitasPentoldaki, WARNA_KILAU_PENTOLDAKI } from '../rupa';
import { ATLAS_PENTOLDAKI, ambilSpritePentoldaki, lampuAtlasPentoldaki } from '../seni';

/** The frame that is being painted; one record, filled anew each time. */
export interface Lukisan {
  readonly ctx: Ctx;
  readonly kam: KameraPentoldaki;
  readonly lereng: LerengPentoldaki;
  tema: IdTemaPentoldaki;
  palet: PaletTemaPentoldaki;
  malam: boolean;
  preset: PresetKualitasPentoldaki;
  /** Seconds. */
  t: number;
}

/** The outline of the vector drawings, in their centimetres. */
export const TEPI = 4.5;

/** Until `ctx.restore()`, draws in centimetres from a point on the screen, y downward. `meter` is pixels a metre. */
export function mulaiSentimeter(ctx: Ctx, x: number, y: number, meter: number) {
  ctx.save();
  ctx.translate(x, y);
  ctx.scale(meter / 100, meter / 100);
}

/** The same from a point of the world. */
export const mulaiDiDunia = ({ ctx, kam }: Lukisan, x: number, tinggi: number) =>
  mulaiSentimeter(ctx, kam.keX(x), kam.keY(tinggi), kam.skala());

const salinanMalam = buatTint();

/** A sprite of the road, dimmed to indigo at night. */
export function spriteMalamPentoldaki({ malam }: Lukisan, id: string): Sprite | null {
  const sprite = ambilSpritePentoldaki(id);
  return malam ? salinanMalam.rata(sprite, 'rgb(28,22,72)', 0.48) : sprite;
}

/** The factor that draws a sprite at its true size where a metre is this many pixels. */
export const skalaSprite = (sprite: Sprite, meter: number) => meter / ATLAS_PENTOLDAKI[sprite.id].pxm;

const opsi: OpsiSprite = { skala: 1, sudut: 0, alpha: 1 };

/** Draws a sprite at a point of the screen; nothing without one. */
export function taruh(ctx: Ctx, sprite: Sprite | null, x: number, y: number, meter: number, sudut = 0, alpha = 1) {
  if (!sprite) return false;
  opsi.skala = skalaSprite(sprite, meter);
  opsi.sudut = sudut;
  opsi.alpha = alpha;
  return gambarSprite(ctx, sprite, x, y, opsi);
}

/** Draws a sprite of the road at a point of the world, `kali` times its size. */
export function taruhDiDunia(lukisan: Lukisan, id: string, x: number, tinggi: number, kali = 1, sudut = 0, alpha = 1) {
  const { ctx, kam } = lukisan;
  return taruh(ctx, spriteMalamPentoldaki(lukisan, id), kam.keX(x), kam.keY(tinggi), kali * kam.skala(), sudut, alpha);
}

export const warnaLampu = (nomor: number) => WARNA_KILAU_PENTOLDAKI[nomor % WARNA_KILAU_PENTOLDAKI.length];

/** A light: a faint halo and a brighter core. */
export function gambarPendar(ctx: Ctx, x: number, y: number, r: number, warna: string, alpha: number) {
  ctx.fillStyle = warna;
  ctx.globalAlpha = 0.35 * alpha;
  jalurLingkaran(ctx, x, y, 2.4 * r);
  ctx.fill();
  ctx.globalAlpha = 0.75 * alpha;
  jalurLingkaran(ctx, x, y, 1.2 * r);
  ctx.fill();
  ctx.globalAlpha = 1;
}

/** How the lamps of one thing shine: the middle and the swing of their opacity, its rate, and a factor on their radius. */
export interface Kelip {
  pekat: number;
  ayun: number;
  laju: number;
  jari: number;
}

const daftarLampu = ingat(lampuAtlasPentoldaki);

/** Lights the lamps of a sprite that was drawn at (x, y). Their colours begin at `warnaAwal`. */
export function nyalakanLampu(
  { ctx, t }: Lukisan,
  sprite: Sprite,
  x: number,
  y: number,
  meter: number,
  kelip: Kelip,
  warnaAwal = 0,
) {
  const skala = skalaSprite(sprite, meter);
  const lampu = daftarLampu(sprite.id);
  ctx.globalCompositeOperation = 'lighter';
  for (let i = 0; i < lampu.length; i++) {
    const lampuX = x + (lampu[i][0] - sprite.pivot[0]) * skala;
    const lampuY = y + (lampu[i][1] - sprite.pivot[1]) * skala;
    const pekat = kelip.pekat + kelip.ayun * Math.sin(kelip.laju * t + i);
    gambarPendar(ctx, lampuX, lampuY, lampu[i][2] * skala * kelip.jari, warnaLampu(i + warnaAwal), pekat);
  }
  ctx.globalCompositeOperation = 'source-over';
}

const gradasiTegak = hafalkan((ctx: Ctx, atas: string, bawah: string) => {
  const gradasi = ctx.createLinearGradient(0, 0, 0, 1);
  gradasi.addColorStop(0, atas);
  gradasi.addColorStop(1, bawah);
  return gradasi;
});

/** Fills the current path with a blend from one y to another. Each pair of colours makes its gradient once. */
export function isiGradasi(ctx: Ctx, atas: string, bawah: string, dariY: number, keY: number) {
  ctx.save();
  ctx.transform(1, 0, 0, Math.max(1, keY - dariY), 0, dariY);
  ctx.fillStyle = gradasiTegak(ctx, atas, bawah);
  ctx.fill();
  ctx.restore();
}
