// How a cinema's giant moves: in, wind up, ram, rebound and out, with a wobble of its own on top.
import { campur, jepitSatu } from '../../../runtime/kanvas/easing';
import { SEPUTARAN } from '../../../runtime/kanvas/jalur';
import { EASING } from '../../kanvas';

export interface TataSerbu {
  /** 1 from the left, -1 from the right. */
  arah: number;
  W: number;
  H: number;
  /** The vehicle's box. */
  lebar: number;
  tinggi: number;
  /** Where it hits, and the ground. */
  temu: number;
  gy: number;
}

/** Shares of the span at which each phase ends. */
const FASE_SERBU = { masuk: 0.2, isi: 0.34, anti: 0.42, tabrak: 0.5, pantul: 0.72 };
/** It stands still so long at the impact, s. */
const JEDA_TABRAK = 0.18;
const SKALA_MASUK_SERBU = 0.35;

const POSE_DIAM = { skala: 1, putar: 0, sx: 1, sy: 1, laju: 0 };
const pose = { cx: 0, gy: 0, ...POSE_DIAM };
const lewatJauh = (q: number) => 1 + 3.4 * (q - 1) ** 3 + 2.4 * (q - 1) ** 2;
const bagian = (p: number, dari: number, sampai: number) => (p - dari) / (sampai - dari);

export const waktuTabrak = (rentang: number): number => FASE_SERBU.tabrak * rentang;

/** `laju` is the strength of the speed lines. The record holds until the next call. */
export function hitungPoseSerbu(t: number, rentang: number, tata: TataSerbu): Readonly<typeof pose> {
  const { arah, W, H, lebar, tinggi, temu, gy } = tata;
  const { masuk, isi, anti, tabrak, pantul } = FASE_SERBU;
  const p = jepitSatu(t / rentang);
  const tahan = temu - arah * 0.05 * W;
  const ancang = tahan - arah * 0.05 * W;
  Object.assign(pose, POSE_DIAM);
  pose.cx = tahan;
  pose.gy = gy;
  if (p < masuk) {
    const q = p / masuk;
    pose.cx = campur(arah > 0 ? -0.3 * lebar : W + 0.3 * lebar, tahan, EASING.outCubic(q));
    pose.gy = campur(H + 0.5 * tinggi, gy, EASING.outCubic(q));
    pose.skala = campur(SKALA_MASUK_SERBU, 1, lewatJauh(q));
    pose.putar = -arah * 0.1 * (1 - q);
    pose.laju = 1 - 0.3 * q;
  } else if (p < isi) {
    const napas = Math.sin(Math.PI * bagian(p, masuk, isi));
    pose.gy = gy - 0.012 * H * napas;
    pose.skala = 1 + 0.03 * napas;
  } else if (p < anti) {
    const q = EASING.inOut(bagian(p, isi, anti));
    pose.cx = campur(tahan, ancang, q);
    pose.skala = campur(1, 1.08, q);
    pose.sx = campur(1, 0.93, q);
    pose.sy = campur(1, 1.06, q);
    pose.putar = -arah * 0.05 * q;
  } else if (p < tabrak) {
    const q = EASING.inCubic(bagian(p, anti, tabrak));
    pose.cx = campur(ancang, temu, q);
    pose.skala = campur(1.08, 1.14, q);
    pose.sx = campur(0.93, 1.14, q);
    pose.sy = campur(1.06, 0.92, q);
    pose.putar = arah * (-0.05 + 0.17 * q);
    pose.laju = 1;
  } else if (p < pantul) {
    const lama = Math.max(0.01, (pantul - tabrak) * rentang - JEDA_TABRAK);
    const q = EASING.outCubic(jepitSatu((t - waktuTabrak(rentang) - JEDA_TABRAK) / lama));
    pose.cx = campur(temu, tahan, q);
    pose.skala = campur(1.14, 1, q);
    pose.putar = arah * 0.08 * (1 - q);
  } else {
    const q = bagian(p, pantul, 1);
    pose.cx = campur(tahan, arah > 0 ? W + 0.75 * lebar : -0.75 * lebar, EASING.inCubic(q));
    pose.gy = gy - 0.2 * H * q * q;
    pose.skala = campur(1, 1.12, q);
    pose.putar = arah * 0.06 * q;
    pose.laju = q;
  }
  return pose;
}

/** Sway and constant tilt in rad; hop and constant lift in heights; squash; sideways jitter in widths. */
type Gaya = Partial<Record<'hz' | 'goyang' | 'miring' | 'pantul' | 'naik' | 'kenyal' | 'getar', number>>;

const TANPA_GAYA: Gaya = {};
const GAYA_KENDARAAN: Readonly<Record<string, Gaya>> = {
  keretaKelinci: { hz: 8, goyang: 0.035, pantul: 0.012, kenyal: 0.03 },
  heliDerek: { hz: 3, goyang: 0.03, kenyal: 0.02, naik: -0.12, miring: 0.1 },
  barongsai: { hz: 2.6, goyang: 0.05, pantul: 0.16, kenyal: 0.14 },
  konvoiMudik: { hz: 11, goyang: 0.02, pantul: 0.03, kenyal: 0.04 },
  pesawatPenarik: { hz: 2, goyang: 0.02, naik: -0.1, miring: -0.12 },
  banjirRob: { hz: 2.2, goyang: 0.02, pantul: 0.05, kenyal: 0.12 },
  mogokBeruntun: { hz: 23, goyang: 0.03, getar: 0.008 },
  hujanBadai: { hz: 1.6, pantul: 0.06, kenyal: 0.05, naik: -0.15 },
  trukMolen: { hz: 3.5, goyang: 0.05, pantul: 0.02 },
  ondelOndel: { hz: 3, goyang: 0.1, pantul: 0.05, kenyal: 0.05 },
};

const goyangan = { dx: 0, dy: 0, putar: 0, sx: 1, sy: 1 };

/** The record holds until the next call. */
export function hitungGoyang(km: string, t: number, sejakTabrak: number): Readonly<typeof goyangan> {
  const gaya = GAYA_KENDARAAN[km] ?? TANPA_GAYA;
  const { hz = 3, goyang = 0, pantul = 0, kenyal = 0, naik = 0, miring = 0, getar = 0 } = gaya;
  const fase = SEPUTARAN * hz * Math.max(0, t);
  const s = Math.max(0, sejakTabrak - JEDA_TABRAK) * 9;
  const penyok = sejakTabrak < 0 ? 0 : Math.max(-0.4, Math.exp(-0.9 * s) * Math.cos(2.2 * s));
  goyangan.dx = getar * Math.sin(1.3 * fase);
  goyangan.dy = naik - Math.abs(Math.sin(fase)) * pantul;
  goyangan.putar = Math.sin(fase) * goyang + miring;
  goyangan.sx = 1 + Math.sin(2 * fase) * kenyal - 0.22 * penyok;
  goyangan.sy = 1 - Math.sin(2 * fase) * kenyal + 0.18 * penyok;
  return goyangan;
}
