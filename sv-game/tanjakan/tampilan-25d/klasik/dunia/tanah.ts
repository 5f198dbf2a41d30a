// The garden and the road, and the sky with its hills beyond them.
import { ingat } from '../../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../../runtime/kanvas/jalur';
import { TEMA_LANGIT, type TemaLangit } from '../../../../shared/tanjakan/tabel-25d';
import { ADEGAN_25, gradienTetap, isiBergaris, RENDER_25 } from '../../../kanvas';
import { DUNIA } from '../../../kanvas/seni/dunia';
import { type GudangUbin, TENGAH_JALAN_M, type UbinTanah } from './ubin';

/** The v at which the garden ends. */
const GARIS_CAKRAWALA = -31;
const KAKI_BUKIT = -30.5;
/** The far band first. */
const BUKIT = [
  { warna: 1, tinggi: 3.2, gelombang: 40 },
  { warna: 0, tinggi: 1.8, gelombang: 23 },
];

const titik = { x: 0, y: 0 };
const rentang = { uMin: 0, uMax: 0, vMin: 0, vMax: 0 };

export const temaKini = (): Readonly<TemaLangit> => ADEGAN_25.tema ?? TEMA_LANGIT.rumput;

function garisKe(ctx: Ctx, u: number, v: number, z = 0) {
  RENDER_25.proj.keLayar(u, v, z, titik);
  ctx.lineTo(titik.x, titik.y);
}

/** Adds a rectangle of the ground to the path. */
export function jalurPetak(ctx: Ctx, u0: number, u1: number, v0: number, v1: number): void {
  RENDER_25.proj.keLayar(u0, v0, 0, titik);
  ctx.moveTo(titik.x, titik.y);
  garisKe(ctx, u1, v0);
  garisKe(ctx, u1, v1);
  garisKe(ctx, u0, v1);
  ctx.closePath();
}

/** In device pixels; `skala` is what the zoom asks beyond the tile's own step. */
function pasangUbin(ctx: Ctx, { img, ox, oy }: UbinTanah, u: number, v: number, skala: number) {
  const { proj, pxs, W, H } = RENDER_25;
  proj.keLayar(u, v, 0, titik);
  const x = titik.x * pxs + ox * skala;
  const y = titik.y * pxs + oy * skala;
  const w = img.width * skala;
  const h = img.height * skala;
  if (x > W * pxs || y > H * pxs || x + w < 0 || y + h < 0) return;
  if (Math.abs(skala - 1) < 1e-4) ctx.drawImage(img, Math.round(x), Math.round(y));
  else ctx.drawImage(img, x, y, w, h);
}

export function gambarTanah(ctx: Ctx, gudang: GudangUbin): void {
  const { proj, pxs, W, H } = RENDER_25;
  const { uMin, uMax, vMin, vMax } = proj.terlihat(W, H, 2, rentang);
  const { tingkat, kebun, jalan } = gudang.pilih(proj.zoom);
  const skala = proj.zoom / tingkat;
  ctx.save();
  ctx.setTransform(1, 0, 0, 1, 0, 0);
  if (kebun) {
    const pu = DUNIA.kebun.periodeM[0];
    const pv = DUNIA.kebun.periodeM[1];
    const awal = Math.floor(Math.max(GARIS_CAKRAWALA - pv, vMin) / pv) - 1;
    for (let i = Math.floor(uMin / pu) - 1; i <= uMax / pu; i++) {
      for (let j = awal; j <= vMax / pv; j++) pasangUbin(ctx, kebun, i * pu, j * pv, skala);
    }
  } else {
    ctx.fillStyle = '#5E8F3A';
    ctx.fillRect(0, 0, ctx.canvas.width, ctx.canvas.height);
  }
  if (jalan) {
    const pu = DUNIA.jalan.periodeM;
    for (let i = Math.floor(uMin / pu) - 1; i <= uMax / pu; i++) pasangUbin(ctx, jalan, i * pu, -TENGAH_JALAN_M, skala);
  } else {
    ctx.scale(pxs, pxs);
    ctx.beginPath();
    jalurPetak(ctx, uMin, uMax, -4.6, 4.9);
    isiBergaris(ctx, '#4A4A50', 0);
  }
  ctx.restore();
}

const gradienLangit = ingat(({ langit }: TemaLangit) =>
  gradienTetap(
    (ctx) => ctx.createLinearGradient(0, 0, 0, 1),
    [
      [0, langit[0]],
      [1, langit[1]],
    ],
  ),
);

function gambarBukit(ctx: Ctx, lapis: number, dari: number, sampai: number, seed: number) {
  const { warna, tinggi, gelombang } = BUKIT[lapis];
  ctx.beginPath();
  for (let u = dari; u <= sampai; u += 2) {
    const besar = 0.6 * Math.sin(u / gelombang + seed + 2 * lapis);
    const kecil = 0.25 * Math.sin(u / (0.37 * gelombang) + lapis);
    garisKe(ctx, u, -32.5, 2.2 * tinggi * (1.4 + besar + kecil));
  }
  garisKe(ctx, sampai, KAKI_BUKIT);
  garisKe(ctx, dari, KAKI_BUKIT);
  isiBergaris(ctx, temaKini().bukit[warna], 0);
}

export function gambarLangit(ctx: Ctx, seed: number): void {
  const { proj, W, H } = RENDER_25;
  if (proj.terlihat(W, H, 0, rentang).vMin > KAKI_BUKIT) return;
  const { uMin, uMax } = proj.terlihat(W, H, 30, rentang);
  const { x: kiri, y: rendah } = proj.keLayar(uMin - 40, GARIS_CAKRAWALA, 0, titik);
  ctx.beginPath();
  ctx.moveTo(kiri - 4000, -4000);
  ctx.lineTo(kiri, rendah);
  garisKe(ctx, uMax + 60, GARIS_CAKRAWALA);
  ctx.lineTo(titik.x + 4000, -4000);
  // The path is set; the scale only stretches the gradient.
  ctx.save();
  ctx.scale(1, Math.max(80, Math.min(H, rendah)));
  ctx.fillStyle = gradienLangit(temaKini())(ctx);
  ctx.fill();
  ctx.restore();
  for (let i = 0; i < BUKIT.length; i++) gambarBukit(ctx, i, Math.floor(uMin - 40), Math.ceil(uMax + 60), seed);
}
