// Where the teams touch the host, and the chain that holds each ground vehicle's bumper to the one before it.
import { jepit } from '../../../shared/bersih/saring';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import { type Pentas2d, posisiHost, setengahHost } from '../keadaan';
import {
  ambilKendaraan2d,
  geserPose,
  JARI_RODA_CADANGAN,
  type PoseKendaraan,
  poseDiJalan,
  poseRigRata,
  TINGGI_BEMPER,
  titikPose,
  titikPoseArah,
} from '../kendaraan';
import { JARAK_TAPAK } from '../kendaraan/lukis-sprite';
import { type Proyeksi2d, pxPerMeter, type Titik2d } from '../kuas';
import type { Pendorong2d, Tata2d } from './tata';

/** Metres from its place within which a vehicle joins the chain. */
const JARAK_TEMPEL = 3;
/** The most that the host is lifted to keep its neighbours' wheels out of the road, m. */
const ANGKAT_MAKS = 3;

/** The piece that the next vehicle is fitted to, facing up the road. */
const depan = { pm: { x: 0, y: 0 }, sudut: 0 };

/** The end of the host that a team pushes: -1 is the rear. */
export const sisiDorong = (tim: Tim) => (tim === 'maju' ? -1 : 1);

/** In canvas pixels, with the direction of the hit. */
export function titikDorong(pentas: Pentas2d, tim: Tim): Titik2d & { arah: number } {
  const { V, P } = pentas;
  const sisi = sisiDorong(tim);
  const px = pxPerMeter(P);
  if (V.pose) return { ...titikPose(V.pose, sisi, setengahHost(pentas) * px, TINGGI_BEMPER * px), arah: -sisi };
  const x = posisiHost(pentas) + sisi * setengahHost(pentas);
  return { x: P.sx(x), y: P.syH(x, 0.9), arah: -sisi };
}

export function angkatPose({ pm, pr, pf }: PoseKendaraan, piksel: number): void {
  pm.y -= piksel;
  pr.y -= piksel;
  pf.y -= piksel;
}

/** Its resting pose, levelled by `rata`. One without a rig gets that of a body on two points of the road. */
function poseDiam(P: Proyeksi2d, p: Pendorong2d, rata: number): PoseKendaraan {
  const pose = poseRigRata(P, ambilKendaraan2d(p.jenis)?.rig ?? p.jenis, p.x, p.dir, rata);
  p.diJalan = null;
  if (pose) return pose;
  p.diJalan = poseDiJalan(P, p.x, p.dir, JARAK_TAPAK * p.len, JARI_RODA_CADANGAN);
  const miring = Math.atan(Math.tan(p.diJalan.sudut));
  return { ...p.diJalan, sudut: p.diJalan.sudut - miring * rata };
}

/** Gives the pixels by which the first vehicle's wheels lie below the road. */
function rantaiTim(pentas: Pentas2d, host: PoseKendaraan, { darat }: Tata2d, tim: Tim): number {
  const { V, P } = pentas;
  const px = pxPerMeter(P);
  const bemper = TINGGI_BEMPER * px;
  depan.pm.x = host.pm.x + V.shake.x;
  depan.pm.y = host.pm.y + V.shake.y;
  depan.sudut = host.sudut;
  let tengahDepan = 0;
  let tenggelam: number | undefined;
  for (const p of darat) {
    if (p.tim !== tim) continue;
    const diam = poseDiam(P, p, V.diam);
    const tujuan = titikPose(depan, sisiDorong(tim), (p.tujuan - p.len / 2 - tengahDepan) * px, bemper);
    const sendiri = titikPoseArah(diam, p.dir, 1, (p.len / 2) * px, bemper);
    const tempel = jepit(1 - p.ekstra / JARAK_TEMPEL, 0, 1);
    // Wheels that are part of the picture cannot stay on the road while the body moves.
    const bobot = p.diJalan ? tempel * V.diam : tempel;
    const pose = geserPose(P, diam, (tujuan.x - sendiri.x) * bobot, (tujuan.y - sendiri.y) * bobot, V.diam);
    p.pose = pose;
    p.nempel = tempel >= 1;
    const rM = pose.rM ?? JARI_RODA_CADANGAN;
    tenggelam ??= Math.max(pose.pr.y - P.syH(pose.xr, rM), pose.pf.y - P.syH(pose.xf, rM));
    depan.pm.x = pose.pm.x;
    depan.pm.y = pose.pm.y;
    depan.sudut = p.dir === 1 ? pose.sudut : pose.sudut + Math.PI;
    tengahDepan = p.tujuan;
  }
  return tenggelam ?? 0;
}

/** Gives every ground vehicle its pose. In the fast mode it may lift the host's. */
export function rantaiPose(pentas: Pentas2d, tata: Tata2d): void {
  const { V, P } = pentas;
  if (!V.pose) return;
  const dalam = Math.max(rantaiTim(pentas, V.pose, tata, 'maju'), rantaiTim(pentas, V.pose, tata, 'mundur'));
  if (V.diam < 0.001 || dalam <= 0.5) return;
  angkatPose(V.pose, Math.min(dalam, ANGKAT_MAKS * pxPerMeter(P)) * V.diam);
  for (const tim of DAFTAR_TIM) rantaiTim(pentas, V.pose, tata, tim);
}
