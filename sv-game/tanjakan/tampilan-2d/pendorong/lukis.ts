/*
 * Paints the pushers at the places the layout gave them, and leaves in each `jangkar` the point
 * for its label. Ground vehicles take their `pose` from the bumper chain, so that must have run
 * for the same frame. Flyers hang at their height and are roped to the host if it has a pose.
 */
import { gambarTali, RENDER_25, type RupaTali } from '../../kanvas';
import { type Pentas2d, setengahHost } from '../keadaan';
import { ambilKendaraan2d, gambarKendaraan2d, langkahPantul, type OpsiGambarKendaraan, titikPose } from '../kendaraan';
import { type Ctx, type Proyeksi2d, pxPerMeter } from '../kuas';
import { GELAP_TIM_2D, WARNA_TIM_2D } from '../tetapan';
import type { Pendorong2d, Tata2d } from './tata';

const TALI: RupaTali = { warna: '#2A1A12', tebal: 4, warnaIsi: '#B58B55', tebalIsi: 2 };

/**
 * Refilled for each vehicle; two records, so that a flyer's lift and name never reach a ground
 * vehicle.
 */
const diDarat: OpsiGambarKendaraan = {};
const diUdara: OpsiGambarKendaraan = {};

/** A long queue reaches far beyond the canvas. */
export const dalamLayar = (P: Proyeksi2d, { x, len }: Pendorong2d): boolean =>
  Math.abs(P.sx(x) - RENDER_25.W / 2) < RENDER_25.W / 2 + (len / 2 + 4) * pxPerMeter(P);

function gambarSatu(ctx: Ctx, P: Proyeksi2d, p: Pendorong2d) {
  const { pose, diJalan } = p;
  diDarat.dir = p.dir;
  diDarat.alfa = p.alfa;
  diDarat.pantul = p.pantul;
  diDarat.waktu = RENDER_25.waktu;
  diDarat.pose = diJalan ? null : pose;
  diDarat.tanpaPantulY = Boolean(diDarat.pose);
  // One without a rig is painted where it stands on the road, and the canvas is moved so that
  // `diJalan.pm` falls on `pose.pm`, turned by the difference of the angles.
  if (!pose || !diJalan) return gambarKendaraan2d(ctx, P, p.jenis, p.x, diDarat).atas;
  ctx.save();
  ctx.translate(pose.pm.x, pose.pm.y);
  ctx.rotate(pose.sudut - diJalan.sudut);
  ctx.translate(-diJalan.pm.x, -diJalan.pm.y);
  const { atas } = gambarKendaraan2d(ctx, P, p.jenis, p.x, diDarat);
  ctx.restore();
  return { x: atas.x + pose.pm.x - diJalan.pm.x, y: atas.y + pose.pm.y - diJalan.pm.y };
}

export function gambarPendorongDarat(ctx: Ctx, P: Proyeksi2d, { darat }: Tata2d, dt: number): void {
  for (const p of darat) {
    // The springs also run off the canvas, where nothing is painted.
    langkahPantul(p.pantul, p.x, dt);
    p.jangkar = dalamLayar(P, p) ? gambarSatu(ctx, P, p) : null;
  }
}

/** The flyers, each with its rope to the host: `maju` pulls at the front, `mundur` at the rear. */
export function gambarPendorongUdara(ctx: Ctx, pentas: Pentas2d, { udara }: Tata2d): void {
  const { V, P } = pentas;
  const px = pxPerMeter(P);
  for (const p of udara) {
    diUdara.dir = p.dir;
    diUdara.alfa = p.alfa;
    diUdara.angkat = p.angkat;
    diUdara.waktu = RENDER_25.waktu;
    diUdara.warna = WARNA_TIM_2D[p.tim];
    diUdara.warnaGelap = GELAP_TIM_2D[p.tim];
    diUdara.nama = p.a.nama;
    const { pm } = gambarKendaraan2d(ctx, P, p.jenis, p.x, diUdara);
    p.jangkar = { x: pm.x, y: pm.y - 40 * P.zoom };
    // The label's point is already set, so a flyer without a rope keeps its name.
    if (!V.pose || ambilKendaraan2d(p.jenis)?.tanpaTali) continue;
    const kait = titikPose(V.pose, p.dir, setengahHost(pentas) * px, 0.1 * px);
    // The pose is without the shake, which the chain adds too.
    kait.x += V.shake.x;
    kait.y += V.shake.y;
    ctx.save();
    ctx.globalAlpha *= p.alfa;
    gambarTali(ctx, pm.x, pm.y + 8, kait, TALI, 1, p.a.urut, p.tim === 'maju');
    ctx.restore();
  }
}
