import { modulo } from '../../../runtime/kanvas/easing';
import { DERAJAT, SEPUTARAN } from '../../../runtime/kanvas/jalur';
import { jepit } from '../../../shared/bersih/saring';
import { PX_PER_M, SUDUT_JALAN } from '../proyeksi';
import { GAMBAR } from '../seni/gambar';
import type { Titik25 } from '../seni/tipe';
import { ukuranKendaraan } from '../seni/ukuran';
import type { TitikLayar } from './nilai';
import { ambilTitik } from './sprite';

/** How a vehicle's picture has to be drawn to be of its real size and to stand along the road. */
export interface PoseKendaraan {
  k: number;
  putar: number;
  /** m. */
  panjang: number;
  tinggi: number;
  /** It faces up the road. */
  naik: boolean;
  /** Front and rear bumper in the picture. */
  bD: Titik25;
  bB: Titik25;
}

/** A sprite as it is placed: its pixel (ax, ay) lies on (X, Y), and it is scaled by s and turned by th about that. */
export interface PoseSprite {
  id: string;
  X: number;
  Y: number;
  s: number;
  th: number;
  ax: number;
  ay: number;
  /** Where a named point or a pixel of the picture lands; null for a name that it lacks. */
  titik(titik: string | readonly number[], keluar?: TitikLayar): TitikLayar | null;
}

/** While the road slopes, the view gives here the further tilt of a vehicle at a screen x. */
export const KEMIRINGAN_JALAN: { fn: ((x: number) => number) | null } = { fn: null };

const KOREKSI_MAKS = 10 * DERAJAT;
/** A smaller tilt only blurs the picture. */
const MIRING_MIN = 0.03;
const sudah = new Map<string, PoseKendaraan | null>();

function ukurPose(id: string): PoseKendaraan | null {
  const bD = ambilTitik(id, 'bemperDepan');
  const bB = ambilTitik(id, 'bemperBelakang');
  if (!bD || !bB) return null;
  const [dx, dy] = [bD[0] - bB[0], bD[1] - bB[1]];
  const jarak = Math.hypot(dx, dy) || 1;
  const ukuran = ukuranKendaraan(id);
  const panjang = ukuran?.[0] ?? (jarak * GAMBAR[id].k) / PX_PER_M;
  const naik = dx > 0;
  const meleset = modulo(SUDUT_JALAN + (naik ? Math.PI : 0) - Math.atan2(dy, dx), SEPUTARAN) - Math.PI;
  const putar = jepit(meleset, -KOREKSI_MAKS, KOREKSI_MAKS);
  return { k: (panjang * PX_PER_M) / jarak, putar, panjang, tinggi: ukuran?.[2] ?? 2, naik, bD, bB };
}

/** Null for a sprite without both bumpers. */
export function hitungPoseKendaraan(id: string): Readonly<PoseKendaraan> | null {
  // An id that is not registered yet may still come.
  if (!sudah.has(id) && GAMBAR[id]) sudah.set(id, ukurPose(id));
  return sudah.get(id) ?? null;
}

/** A record to be filled again and again, so that a frame makes none. */
export function buatPoseSprite(): PoseSprite {
  const pose: PoseSprite = {
    id: '',
    X: 0,
    Y: 0,
    s: 1,
    th: 0,
    ax: 0,
    ay: 0,
    titik(titik, keluar = { x: 0, y: 0 }) {
      const piksel = typeof titik === 'string' ? ambilTitik(pose.id, titik) : titik;
      if (!piksel || !Number.isFinite(piksel[0] + piksel[1])) return null;
      const dx = (piksel[0] - pose.ax) * pose.s;
      const dy = (piksel[1] - pose.ay) * pose.s;
      keluar.x = pose.X + dx * Math.cos(pose.th) - dy * Math.sin(pose.th);
      keluar.y = pose.Y + dx * Math.sin(pose.th) + dy * Math.cos(pose.th);
      return keluar;
    },
  };
  return pose;
}

/** Puts a sprite's named point on (X, Y); "pivot", and a name that it lacks, mean its pivot. */
export function hitungPoseSprite(
  id: string,
  jangkar: string,
  X: number,
  Y: number,
  skala: number,
  putar = 0,
  pose = buatPoseSprite(),
): PoseSprite {
  const kendaraan = hitungPoseKendaraan(id);
  const titik = ambilTitik(id, jangkar) ?? GAMBAR[id]?.pivot;
  const miring = (kendaraan?.putar ?? 0) + putar + (KEMIRINGAN_JALAN.fn?.(X) ?? 0);
  pose.id = id;
  pose.X = X;
  pose.Y = Y;
  pose.s = (kendaraan?.k ?? GAMBAR[id]?.k ?? 1) * skala;
  pose.th = Math.abs(miring) < MIRING_MIN ? 0 : miring;
  pose.ax = titik?.[0] ?? 0;
  pose.ay = titik?.[1] ?? 0;
  return pose;
}
