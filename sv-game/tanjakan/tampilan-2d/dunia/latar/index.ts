// The backdrop: all that lies behind the road, with the coming zone blended over the present one.
import { campur } from '../../../../runtime/kanvas/easing';
import { ingat } from '../../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../kuas';
import { gradienTegak, isiTegak, pitaTegak } from '../coret';
import { type GeserLapis, type KualitasDunia, LAJU_LAPIS } from '../kamera';
import { siapkanZona } from '../muat';
import { RONA_ZONA, ZONA_2D, type Zona2d } from '../tabel-zona';
import { type CampuranZona, campurZona } from '../zona';
import { gambarLangitZona, gradienLangit } from './langit';
import { gambarLapisZona, type InfoLapis } from './lapis';
import type { InfoLangit } from './tabel-langit';

export interface InfoLatar {
  W: number;
  H: number;
  camX: number;
  /** The horizon's canvas y. */
  yTengah: number;
  off: GeserLapis;
  kual: KualitasDunia;
  panjangArena: number;
  waktu: number;
  /** The backdrop looks the same at every zoom. */
  zoom?: number;
  /** The start zone's id. */
  awal: string;
}

export interface HasilLatar {
  z: Zona2d;
  zd: CampuranZona;
  gelap: number;
}

/** The last share of a blend, in which the old zone fades; else its hills would vanish at once at the boundary. */
const BAGIAN_PUDAR = 0.25;

const hasil: HasilLatar = { z: ZONA_2D[0], zd: { i: 0, a: ZONA_2D[0], b: ZONA_2D[0], t: 0 }, gelap: 0 };
const pandang: InfoLangit & InfoLapis = {
  W: 0,
  H: 0,
  camPx: 0,
  waktu: 0,
  yTengah: 0,
  offJauh: 0,
  offTengah: 0,
  kual: { awan: 0, tepi: 0, rinci: false },
};

const gradienRona = ingat(([rgb, kuat]: readonly [string, number]) =>
  gradienTegak(`rgba(${rgb},${1.6 * kuat})`, `rgba(${rgb},${0.4 * kuat})`, 0),
);

/** The answer holds until the next call. */
export function gambarLatar(ctx: Ctx, info: InfoLatar): HasilLatar {
  const { W, H, off } = info;
  const { a, b, t } = campurZona(info.camX, info.panjangArena, info.awal, hasil.zd);
  pandang.W = W;
  pandang.H = H;
  pandang.waktu = info.waktu;
  pandang.kual = info.kual;
  pandang.yTengah = info.yTengah;
  pandang.camPx = off.cam;
  pandang.offJauh = off.jauh;
  pandang.offTengah = off.cam * LAJU_LAPIS.tengah;

  ctx.beginPath();
  // Beyond the canvas, since a shaking frame is drawn moved.
  ctx.rect(-20, -20, W + 40, H + 40);
  isiTegak(ctx, gradienLangit(a), 0, 0.7 * H);
  if (t > 0) isiTegak(ctx, gradienLangit(b), 0, 0.7 * H, t);
  siapkanZona(a);
  siapkanZona(b);
  gambarLangitZona(ctx, a, 1 - t, pandang);
  gambarLangitZona(ctx, b, t, pandang);
  gambarLapisZona(ctx, a, Math.min(1, (1 - t) / BAGIAN_PUDAR), pandang);
  if (t > 0) gambarLapisZona(ctx, b, t, pandang);

  hasil.z = a;
  hasil.gelap = campur(a.gelap ?? 0, b.gelap ?? 0, t);
  return hasil;
}

export function gambarRonaZona(ctx: Ctx, zona: Zona2d, W: number, H: number, kuat: number): void {
  const rona = RONA_ZONA[zona.id];
  if (rona && kuat > 0.01) pitaTegak(ctx, gradienRona(rona), W, 0, H, kuat);
}
