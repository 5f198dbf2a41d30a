// What the action scenes draw with. Places and widths are metres of the world.
import { campur } from '../../runtime/kanvas/easing';
import { ingat } from '../../runtime/kanvas/hafalan';
import type { Ctx } from '../../runtime/kanvas/jalur';
import type { OpsiSprite } from '../../runtime/kanvas/sprite/letak';
import type { Acak } from '../../shared/acak';
import { jepit } from '../../shared/bersih/saring';
import type { Tim } from '../../shared/tim';
import type { KameraPentoldaki } from '../kamera';
import { WARNA_BULU_PENTOLDAKI, WARNA_KAOS_PENTOLDAKI, WARNA_KULIT_PENTOLDAKI, WARNA_RAMBUT_PENTOLDAKI } from '../rupa';
import { ambilSpritePentoldaki, gambarSpritePentoldaki, type SpritePentoldaki } from '../seni';
import type { PoseKucing, SifatKucing, SifatPembeli } from '../tokoh';
import { GAMBAR_TOKOH_PENTOLDAKI, PENEMPATAN_PENTOLDAKI } from '../tokoh';
import type { KolamPartikelPentoldaki } from './partikel';
import type { TulisMelayang } from './tipe';

/** One record, filled anew for each scene of each frame. */
export interface Adegan {
  ctx: Ctx;
  kam: KameraPentoldaki;
  /** Seconds of the picture, and of the scene; and the share of the scene that has run. */
  tv: number;
  t: number;
  maju: number;
  tim: Tim;
  n: number;
  /** Pixels a metre, and of an outline. */
  meter: number;
  tebal: number;
  /** Where the cart, the seller and the end of each line-up stand. */
  gerobak: number;
  penjual: number;
  ekorMaju: number;
  ekorMundur: number;
  efekKali: number;
  readonly partikel: KolamPartikelPentoldaki;
  readonly teks: TulisMelayang;
  readonly acak: Acak;
  tanah(x: number): number;
  /** True with this chance in each sixtieth of a second, whatever the frame rate. */
  peluang(besar: number): boolean;
}

/** From this count on, the props are golden. */
export const EMAS_MULAI = 5;

/** How many of a thing a scene shows: one more for each gift, fewer at a low quality. */
export const banyak = (adegan: Adegan, dasar: number, maks: number, paling = 0.6) =>
  Math.round(jepit(dasar + adegan.n, dasar, maks) * Math.max(paling, adegan.efekKali));

export const giliran = <T>(daftar: readonly T[], nomor: number): T => daftar[nomor % daftar.length];

/** Null when the art is off or the sprite has not come. */
export const seni = (id: string) => (PENEMPATAN_PENTOLDAKI.seni ? ambilSpritePentoldaki(id) : null);

const idEmas = ingat((id: string) => `${id}-emas`);
export const seniEmas = (adegan: Adegan, id: string) => (adegan.n >= EMAS_MULAI && seni(idEmas(id))) || seni(id);

const opsi: OpsiSprite = { skala: 1, sudut: 0, alpha: 1, cermin: false };

/** Draws a sprite `lebar` metres wide, mirrored for a negative width. False without one. */
export function taruh(
  { ctx, kam, meter }: Adegan,
  sprite: SpritePentoldaki | null,
  x: number,
  y: number,
  lebar: number,
  sudut = 0,
  alpha = 1,
): boolean {
  if (!sprite) return false;
  opsi.skala = (Math.abs(lebar) * meter) / sprite.w;
  opsi.cermin = lebar < 0;
  opsi.sudut = sudut;
  opsi.alpha = alpha;
  return gambarSpritePentoldaki(ctx, sprite, kam.keX(x), kam.keY(y), opsi);
}

const pembeli: SifatPembeli = {};
const kucing: SifatKucing = {};

/** The look of the next buyer; the record is the same one every time. `s` is his size in metres. */
export function rupaPembeli(adegan: Adegan, s: number, nomor: number, kaos: number, desain: number): SifatPembeli {
  pembeli.s = s * adegan.meter;
  pembeli.kaos = giliran(WARNA_KAOS_PENTOLDAKI, kaos);
  pembeli.rambut = giliran(WARNA_RAMBUT_PENTOLDAKI, nomor);
  pembeli.kulit = giliran(WARNA_KULIT_PENTOLDAKI, nomor);
  pembeli.desain = desain % 8;
  pembeli.condong = 0.05;
  pembeli.sorak = true;
  return pembeli;
}

/** Likewise for a cat. */
export function rupaKucing(adegan: Adegan, s: number, nomor: number, pose: PoseKucing): SifatKucing {
  kucing.s = s * adegan.meter;
  kucing.warna = giliran(WARNA_BULU_PENTOLDAKI, nomor);
  kucing.desain = nomor % 4;
  kucing.pose = pose;
  kucing.rebahan = pose === 'rebahan';
  kucing.tv = adegan.tv;
  kucing.fase = 6 * adegan.tv + nomor;
  kucing.senang = true;
  kucing.raja = false;
  return kucing;
}

export function gambarPembeli(
  { ctx, kam, meter, tebal }: Adegan,
  x: number,
  y: number,
  uk: number,
  rupa: SifatPembeli,
) {
  const layarX = kam.keX(x);
  if (kam.tampak(layarX, meter)) GAMBAR_TOKOH_PENTOLDAKI.pembeli(ctx, layarX, kam.keY(y), uk * meter, tebal, rupa);
}

export function gambarKucing({ ctx, kam, meter, tebal }: Adegan, x: number, y: number, uk: number, rupa: SifatKucing) {
  const layarX = kam.keX(x);
  if (!kam.tampak(layarX, Math.max(1, uk) * meter)) return;
  GAMBAR_TOKOH_PENTOLDAKI.kucing(ctx, layarX, kam.keY(y), uk * meter, tebal, rupa);
}

/** A giant's entrance: in the first 1.4 s a band of light crosses the screen. `warna` is its core and its clear edge. */
export function sapuanCahayaPentoldaki({ ctx, kam, t }: Adegan, warna: { inti: string; tepi: string }) {
  const jauh = t / 1.4;
  if (jauh <= 0 || jauh >= 1) return;
  const kiri = (campur(-0.3, 1.3, jauh) - 0.25) * kam.W;
  const pita = ctx.createLinearGradient(kiri, 0, kiri + 0.5 * kam.W, 0);
  pita.addColorStop(0, warna.tepi);
  pita.addColorStop(0.5, warna.inti);
  pita.addColorStop(1, warna.tepi);
  ctx.fillStyle = pita;
  ctx.fillRect(kiri, 0, 0.5 * kam.W, kam.H);
}
