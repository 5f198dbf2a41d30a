// How a wheeled vehicle stands on the road, in canvas pixels.
import { GUDANG_2D } from '../kuas/gudang';
import { type Proyeksi2d, pxPerMeter, type Titik2d } from '../kuas/tipe';
import { panjangKendaraan } from './tabel';

export interface UkuranRig {
  /** Metres a rig unit. */
  km: number;
  /** Wheelbase and wheel radius in metres. */
  wb: number;
  rM: number;
}

export interface PoseKendaraan {
  /** The centres of the rear and the front wheel, and the body's pivot. */
  pr: Titik2d;
  pf: Titik2d;
  pm: Titik2d;
  /** From the rear wheel to the front one: about pi for a vehicle that faces left. */
  sudut: number;
  /** The wheels' road positions, and their radius in metres. */
  xr: number;
  xf: number;
  rM?: number;
}

export interface OpsiPose {
  /** -1 faces left. */
  dir?: number;
  panjang?: number;
  /** Metres above the resting height; a given pose overrules it. */
  angkat?: number;
  pose?: (Omit<PoseKendaraan, 'xr' | 'xf'> & Partial<PoseKendaraan>) | null;
}

/** For a vehicle whose rig is not known. */
export const JARI_RODA_CADANGAN = 0.4;

export const arahHadap = (dir: number | undefined): 1 | -1 => (dir === -1 ? -1 : 1);

export function ukurRig(rig: string, panjang?: number): UkuranRig | null {
  const entri = GUDANG_2D.rig?.[rig];
  if (!entri?.rodaPos) return null;
  const km = (panjang ?? panjangKendaraan(rig)) / entri.w;
  return { km, wb: (entri.rodaPos[1][0] - entri.rodaPos[0][0]) * km, rM: (entri.rodaR ?? 0) * km };
}

/** Two points `naik` metres above the road, `jarak` metres apart around x; the body follows the chord between them. */
export function poseDiJalan(P: Proyeksi2d, x: number, dir: number, jarak: number, naik: number): PoseKendaraan {
  const xr = x - (dir * jarak) / 2;
  const xf = x + (dir * jarak) / 2;
  const pr = { x: P.sx(xr), y: P.syH(xr, naik) };
  const pf = { x: P.sx(xf), y: P.syH(xf, naik) };
  const pm = { x: (pr.x + pf.x) / 2, y: (pr.y + pf.y) / 2 };
  return { pr, pf, pm, sudut: Math.atan2(pf.y - pr.y, pf.x - pr.x), xr, xf };
}

export function poseRig(P: Proyeksi2d, rig: string, x: number, opsi: OpsiPose = {}): PoseKendaraan | null {
  const ukuran = ukurRig(rig, opsi.panjang);
  if (!ukuran) return null;
  const dir = arahHadap(opsi.dir);
  if (!opsi.pose) return poseDiJalan(P, x, dir, ukuran.wb, ukuran.rM + (opsi.angkat ?? 0));
  const { pr, pf, pm, sudut, xr = x - (dir * ukuran.wb) / 2, xf = x + (dir * ukuran.wb) / 2 } = opsi.pose;
  return { pr: { ...pr }, pf: { ...pf }, pm: { ...pm }, sudut, xr, xf };
}

/** The resting pose, turned level by `rata` (0 to 1) and lifted so that no wheel sinks into the road. */
export function poseRigRata(P: Proyeksi2d, rig: string, x: number, dir: number, rata: number): PoseKendaraan | null {
  const ukuran = ukurRig(rig);
  if (!ukuran) return null;
  const pose = poseDiJalan(P, x, arahHadap(dir), ukuran.wb, ukuran.rM);
  pose.rM = ukuran.rM;
  if (!(rata > 0)) return pose;

  const { pr, pf, pm } = pose;
  const datar = dir === -1 ? Math.PI : 0;
  const miring = Math.atan2(Math.sin(pose.sudut - datar), Math.cos(pose.sudut - datar));
  pose.sudut = datar + miring * (1 - Math.min(1, rata));
  const separuh = Math.hypot(pf.x - pr.x, pf.y - pr.y) / 2;
  const dx = separuh * Math.cos(pose.sudut);
  const dy = separuh * Math.sin(pose.sudut);
  pm.y -= Math.max(0, pm.y - dy - pr.y, pm.y + dy - pf.y);
  pr.x = pm.x - dx;
  pr.y = pm.y - dy;
  pf.x = pm.x + dx;
  pf.y = pm.y + dy;
  return pose;
}

/** A pose moved by canvas pixels. At `ikut` 0 its wheels follow the road, at 1 they move with the body. */
export function geserPose(P: Proyeksi2d, pose: PoseKendaraan, dx: number, dy: number, ikut: number): PoseKendaraan {
  const meter = dx / pxPerMeter(P);
  const rM = pose.rM ?? JARI_RODA_CADANGAN;
  const geserRoda = (roda: Titik2d, x: number) => ({
    x: roda.x + dx,
    y: roda.y + (P.syH(x + meter, rM) - P.syH(x, rM)) * (1 - ikut) + dy * ikut,
  });
  return {
    ...pose,
    pr: geserRoda(pose.pr, pose.xr),
    pf: geserRoda(pose.pf, pose.xf),
    pm: { x: pose.pm.x + dx, y: pose.pm.y + dy },
    xr: pose.xr + meter,
    xf: pose.xf + meter,
  };
}

type Sumbu = Pick<PoseKendaraan, 'pm' | 'sudut'>;

/** `jarak` pixels forward (k = 1) or back (k = -1) from the pivot, and `tinggi` across: up, when it faces right. */
export function titikPose({ pm, sudut }: Sumbu, k: number, jarak: number, tinggi: number): Titik2d {
  const c = Math.cos(sudut);
  const s = Math.sin(sudut);
  return { x: pm.x + k * jarak * c + tinggi * s, y: pm.y + k * jarak * s - tinggi * c };
}

/** As `titikPose`, with `tinggi` up whichever way the vehicle faces. */
export const titikPoseArah = (pose: Sumbu, dir: number, k: number, jarak: number, tinggi: number): Titik2d =>
  titikPose(pose, k, jarak, dir === 1 ? tinggi : -tinggi);
