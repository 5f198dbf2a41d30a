import { campur, halusSatu } from '../../../runtime/kanvas/easing';
import { jepit } from '../../../shared/bersih/saring';
import type { TitikGambar } from '../../jalur';
import { keadaanTangga as S } from '../../keadaan';
import type { Ctx } from '../../seni/kanvas';
import { putarDari, setelTitik, titikBaru } from '../geometri';
import { NAMA_TITIK, titikHostBaru } from './tata';
import type { BingkaiHost, PoseHost, TitikJangkarHost } from './tipe';

// From a frame into the world. The drawing and the points go the same way, so that props sit where he is seen.

/** Seconds in which the points glide from the last frame to a new one. */
export const LAMA_PUDAR = 0.12;

/** The facing's sign, the scale across that mirrors him and narrows him in a turn, and the squash. */
const dasar = { f: 1, lintang: 1, sqx: 1, sqy: 1 };
const titikLama = titikBaru();
const tabuh = titikBaru();

/** How far a bump has flattened him: the share by which he is wider and lower. */
export const pipihHost = (): number => 0.7 * jepit(S.vis.sq, -0.45, 0.45);

function ukurDasar({ hadapS }: PoseHost) {
  const lurus = Math.min(1, Math.abs(hadapS));
  dasar.f = hadapS < 0 ? -1 : 1;
  dasar.lintang = dasar.f * (0.62 + 0.38 * lurus);
  dasar.sqx = 1 + pipihHost();
  dasar.sqy = (1 - pipihHost()) * (1 + 0.07 * (1 - lurus));
}

function keDunia({ dx, dy, pv, sx, sy, sudut }: BingkaiHost, { x, y }: TitikGambar, hasil: TitikGambar) {
  putarDari(hasil, pv, (x - pv.x) * sx * dasar.sqx, (y - pv.y) * sy * dasar.sqy, sudut);
  return setelTitik(hasil, S.vis.x + (hasil.x + dx) * dasar.lintang, S.vis.y + hasil.y + dy);
}

/** Makes the context's coordinates those of the current frame. */
export function masukBingkai(ctx: Ctx, hp: PoseHost) {
  const { dx, dy, pv, sx, sy, sudut } = hp.bingkai;
  ukurDasar(hp);
  ctx.translate(S.vis.x, S.vis.y);
  ctx.scale(dasar.lintang, 1);
  ctx.translate(dx + pv.x, dy + pv.y);
  ctx.rotate(sudut);
  ctx.scale(sx * dasar.sqx, sy * dasar.sqy);
  ctx.translate(-pv.x, -pv.y);
}

/** Works out the host's points from his frame and place as they are now. Null before his first step. */
export function segarkanTitikHost(): TitikJangkarHost | null {
  const { hp } = S.vis;
  if (!hp) return null;
  const { bingkai, lama } = hp;
  S.vis.titik ??= { ...titikHostBaru(), f: 1, sudut: 0, keadaan: hp.kunci, sx: 1, sy: 1 };
  const { titik } = S.vis;
  const baru = halusSatu((S.now - hp.tPudar) / LAMA_PUDAR);
  ukurDasar(hp);
  for (const nama of NAMA_TITIK) {
    const hasil = keDunia(bingkai, bingkai.titikL[nama], titik[nama]);
    if (!lama || baru >= 1) continue;
    keDunia(lama, lama.titikL[nama], titikLama);
    setelTitik(hasil, campur(titikLama.x, hasil.x, baru), campur(titikLama.y, hasil.y, baru));
  }
  titik.tabuh = bingkai.titikL.tabuh && keDunia(bingkai, bingkai.titikL.tabuh, tabuh);
  titik.f = dasar.f;
  titik.sudut = dasar.f * bingkai.sudut;
  titik.keadaan = hp.kunci;
  titik.sx = dasar.sqx * bingkai.sx;
  titik.sy = dasar.sqy * bingkai.sy;
  return titik;
}
