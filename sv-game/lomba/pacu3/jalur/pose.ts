import type { Tim } from '../../../shared/tim';
import { skalaSelisihLomba } from '../../mesin/pentas/hitung';
import type { KeadaanPacu3 } from '../keadaan';
import { SKALA_JALUR_PACU3, X_JALUR_TUAN_PACU3, Y_AIR_PACU3 } from '../tetapan';
import { type JangkarJalur, lenturJalur, titikJalur } from './titik';

// Where the boats are on the stage. On the frame path, bring a `hasil` to fill.

export interface LetakJalur {
  x: number;
  y: number;
  rot: number;
}

export interface PoseJalur extends LetakJalur {
  skala: number;
}

type Pentas = { readonly keadaan: KeadaanPacu3 };

/** How far the widest gap moves the rival from the host. */
const GESER_SAINGAN = 300;

export const poseJalurBaru = (): PoseJalur => ({ x: 0, y: 0, rot: 0, skala: 1 });

/** Where a gap puts the rival. */
export const sasaranSainganPacu3 = (gap: number): number => X_JALUR_TUAN_PACU3 - GESER_SAINGAN * skalaSelisihLomba(gap);

export const xSainganPacu3 = ({ saingan, gap }: KeadaanPacu3): number =>
  Number.isFinite(saingan.x) ? saingan.x : sasaranSainganPacu3(gap);

export function poseJalurTuanPacu3({ keadaan: { vis, now } }: Pentas, hasil = poseJalurBaru()): PoseJalur {
  hasil.x = X_JALUR_TUAN_PACU3 + vis.dx;
  hasil.y = Y_AIR_PACU3.maju - vis.angkat + 1.2 * Math.sin(2.1 * now);
  hasil.rot = -vis.angguk;
  hasil.skala = SKALA_JALUR_PACU3.maju;
  return hasil;
}

export function poseJalurSainganPacu3({ keadaan }: Pentas, hasil = poseJalurBaru()): PoseJalur {
  hasil.x = xSainganPacu3(keadaan);
  hasil.y = Y_AIR_PACU3.mundur + Math.sin(1.9 * keadaan.now + 1);
  hasil.rot = 0;
  hasil.skala = SKALA_JALUR_PACU3.mundur;
  return hasil;
}

/** Where a point of a hull is when its boat has this pose. `hasil` may be the pose itself. */
export function titikPadaPosePacu3(pose: LetakJalur, x: number, y: number, hasil: LetakJalur = poseJalurBaru()) {
  const cos = Math.cos(pose.rot);
  const sin = Math.sin(pose.rot);
  hasil.x = pose.x + x * cos - y * sin;
  hasil.y = pose.y + x * sin + y * cos;
  hasil.rot = pose.rot;
  return hasil;
}

const tuan = poseJalurBaru();

/** An anchor of the host's boat on the stage, with its bend and nod. */
export function titikJalurTuanPacu3(pentas: Pentas, nama: JangkarJalur, hasil?: LetakJalur): LetakJalur {
  const titik = titikJalur(nama);
  const y = titik[1] + lenturJalur(titik[0], pentas.keadaan.vis.lentur);
  return titikPadaPosePacu3(poseJalurTuanPacu3(pentas, tuan), titik[0], y, hasil);
}

/** The x of a boat's foremost point, which is what crosses a line. */
export const xHidungPacu3 = ({ keadaan }: Pentas, tim: Tim): number =>
  (tim === 'maju' ? X_JALUR_TUAN_PACU3 + keadaan.vis.dx : xSainganPacu3(keadaan)) +
  titikJalur('hidung', tim)[0] * SKALA_JALUR_PACU3[tim];
