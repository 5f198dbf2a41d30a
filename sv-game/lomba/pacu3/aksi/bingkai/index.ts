import { type Ctx, taruhLomba } from '../../../mesin/kanvas';
import { gambarSeniPacu3, type PoseBingkaiAksi, seniTerpasangPacu3 } from '../../seni/daftar';
import { gambarBingkaiAksiKodePacu3 } from './kode';
import { BINGKAI_AKSI_PACU3, type BingkaiAksi, type TitikAksi } from './tabel';
import { titikBingkaiAksiPacu3 } from './ukuran';

// The figures of the scenes. They need no race, and fade by the context's alpha.

export * from './tabel';
export * from './ukuran';

const pose: PoseBingkaiAksi = { bingkai: '' };

const peranBingkaiAksiPacu3 = (bingkai: BingkaiAksi) => BINGKAI_AKSI_PACU3[bingkai].peran;

export const adaSeniBingkaiAksiPacu3 = (bingkai: BingkaiAksi): boolean =>
  seniTerpasangPacu3[peranBingkaiAksiPacu3(bingkai)]?.bingkai.includes(bingkai) ?? false;

/** Draws a frame with its pivot on the origin: from its picture, or else from paths, which move by the time `t`. */
function gambarBingkaiAksiPacu3(ctx: Ctx, bingkai: BingkaiAksi, t = 0) {
  pose.bingkai = bingkai;
  if (gambarSeniPacu3(peranBingkaiAksiPacu3(bingkai), ctx, pose)) return;
  ctx.save();
  gambarBingkaiAksiKodePacu3(ctx, bingkai, t);
  ctx.restore();
}

/** Draws a frame turned and scaled about one of its points (null: the pivot), which comes to lie on (x, y). */
export function gambarBingkaiAksiDiPacu3<B extends BingkaiAksi>(
  { ctx, t }: { ctx: Ctx; t: number },
  bingkai: B,
  nama: TitikAksi<B> | null,
  x: number,
  y: number,
  skala = 1,
  putar = 0,
) {
  taruhLomba(ctx, x, y, skala, putar);
  if (nama) {
    const titik = titikBingkaiAksiPacu3(bingkai, nama);
    ctx.translate(-titik.x, -titik.y);
  }
  gambarBingkaiAksiPacu3(ctx, bingkai, t);
  ctx.restore();
}
