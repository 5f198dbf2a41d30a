import { TINGGI_BADAN_HOST } from '../host/rig/ukuran';
import type { TitikGambar } from '../jalur';
import { konteksTangga, keadaanTangga as S } from '../keadaan';
import type { Ctx } from '../seni/kanvas';
import { LEBAR, TINGGI } from '../tetapan';

// From the world's drawing to the screen, as the last step left the camera.

/** The height that is kept free at the top for the streamer's own overlay. */
export const ruangAtas = (): number => (TINGGI * konteksTangga.ov.ruangAtas) / 100;

/** The height on the screen of the point that the camera looks at. */
export const garisFokus = (): number => TINGGI * S.fokus + ruangAtas() / 2;

/** Adds the camera to the context's transform; (dx, dy) is the frame's shake. */
export function pasangKamera(ctx: Ctx, dx = 0, dy = 0) {
  ctx.translate(LEBAR / 2 + dx, garisFokus() + dy);
  ctx.scale(S.zoom, S.zoom);
  ctx.translate(-S.cam.x, -S.cam.y);
}

/** Leaves the shake out. On the frame path, hand in a `keluar` of your own to be filled. */
export function keLayarTangga(x: number, y: number, keluar: TitikGambar = { x: 0, y: 0 }): TitikGambar {
  keluar.x = (x - S.cam.x) * S.zoom + LEBAR / 2;
  keluar.y = (y - S.cam.y) * S.zoom + garisFokus();
  return keluar;
}

// Each of the host's points is one record that is filled anew: copy what has to outlast the step.
const badan = { x: 0, y: 0 };
const badanLayar = { x: 0, y: 0 };
const kakiLayar = { x: 0, y: 0 };

/** Where his feet are drawn, in the world. */
export const titikHost = (): Readonly<TitikGambar> => S.vis;

export function titikBadanHost(): Readonly<TitikGambar> {
  const { titik, x, y } = S.vis;
  badan.x = titik?.badan?.x ?? x;
  badan.y = titik?.badan?.y ?? y - TINGGI_BADAN_HOST;
  return badan;
}

export function titikBadanLayar(): Readonly<TitikGambar> {
  const { x, y } = titikBadanHost();
  return keLayarTangga(x, y, badanLayar);
}

/** His base on the stair, which does not bounce with him. */
export const titikKakiLayar = (): Readonly<TitikGambar> => keLayarTangga(S.vis.bx, S.vis.by, kakiLayar);
