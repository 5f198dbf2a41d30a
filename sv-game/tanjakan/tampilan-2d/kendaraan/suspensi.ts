// The host car's suspension. It is for the eye only: the core's physics never hear of it.
import { ambilMilik, jepit } from '../../../shared/bersih/saring';
import { dekati } from '../../../shared/kurva';
import type { Proyeksi2d } from '../kuas/tipe';
import { type PoseKendaraan, poseDiJalan, type UkuranRig } from './pose';

export interface KeadaanSuspensi {
  /** Travel in metres (up is positive) and speed of the rear and the front spring. */
  yR: number;
  vR: number;
  yF: number;
  vF: number;
  lx: number | null;
  /** Smoothed speed and acceleration; `aS` is smoothed twice and drives the pitch. */
  v: number;
  a: number;
  aS: number;
  /** The highest lift since the wheels left the road. */
  angkatL: number;
  /** Wheelspin 0 to 1, load from the slope -1 to 1, and the shake of a steep climb. */
  selip: number;
  beban: number;
  getar: number;
  t: number;
}

export interface MasukanSuspensi {
  x: number;
  h(x: number): number;
  wb: number;
  dt: number;
  /** The blend into the fast mode, in which all motion fades out. */
  diam: number;
  kuat?: number;
  kasar?: number;
  angkat: number;
}

export interface PoseHost extends PoseKendaraan {
  /** The road's angle between the wheels. */
  jalan: number;
  /** Pixels by which the body was raised to keep the wheels out of the road. */
  naik: number;
}

const FREKUENSI_PEGAS = 1.7;
const REDAM_PEGAS = 0.62;
const LANGKAH_PEGAS_MAKS = 0.11;
const ANGGUK_PER_PERCEPATAN = 0.006;
const ANGGUK_MAKS = 0.075;
const AMPLITUDO_KASAR = 0.03;
const SUDUT_BODI_MAKS = (40 * Math.PI) / 180;
/** A move of so many metres in one frame is a new round, not driving. */
const LOMPATAN = 50;
const OMEGA = 2 * Math.PI * FREKUENSI_PEGAS;

export const KEKUATAN_GERAK = Object.freeze({ halus: 0.5, sedang: 1, kuat: 1.7 });
export const kekuatanGerak = (kunci: unknown): number =>
  ambilMilik<number>(KEKUATAN_GERAK, kunci) ?? KEKUATAN_GERAK.sedang;

const kasarJalan = (x: number) =>
  0.6 * Math.sin(1.9 * x) + 0.3 * Math.sin(4.3 * x + 1.1) + 0.1 * Math.sin(9.7 * x + 2.3);

export const buatSuspensi = (): KeadaanSuspensi => ({
  yR: 0,
  vR: 0,
  yF: 0,
  vF: 0,
  lx: null,
  v: 0,
  a: 0,
  aS: 0,
  angkatL: 0,
  selip: 0,
  beban: 0,
  getar: 0,
  t: 0,
});

function ayunPegas(s: KeadaanSuspensi, tujuanR: number, tujuanF: number, dt: number) {
  const n = Math.max(1, Math.ceil(dt * 240));
  const e = dt / n;
  for (let i = 0; i < n; i++) {
    s.vR += (OMEGA ** 2 * (tujuanR - s.yR) - 2 * REDAM_PEGAS * OMEGA * s.vR) * e;
    s.vF += (OMEGA ** 2 * (tujuanF - s.yF) - 2 * REDAM_PEGAS * OMEGA * s.vF) * e;
    s.yR += s.vR * e;
    s.yF += s.vF * e;
  }
  s.yR = jepit(s.yR, -LANGKAH_PEGAS_MAKS, LANGKAH_PEGAS_MAKS);
  s.yF = jepit(s.yF, -LANGKAH_PEGAS_MAKS, LANGKAH_PEGAS_MAKS);
}

export function langkahSuspensi(s: KeadaanSuspensi, masukan: MasukanSuspensi): KeadaanSuspensi {
  const { x, h, wb, angkat, kuat = 1, kasar = 1 } = masukan;
  const e = jepit(masukan.dt, 0, 0.05);
  const hidup = 1 - jepit(masukan.diam, 0, 1);
  if (s.lx === null || Math.abs(x - s.lx) >= LOMPATAN) {
    s.v = s.a = s.aS = s.yR = s.yF = s.vR = s.vF = 0;
    s.lx = x;
    s.angkatL = angkat;
    return s;
  }
  if (e === 0) return s;

  s.t += e;
  const v = dekati(s.v, (x - s.lx) / e, 14, e);
  s.a = dekati(s.a, jepit((v - s.v) / e, -60, 60), 9, e);
  s.aS = dekati(s.aS, s.a, 5, e);
  s.v = v;
  s.lx = x;
  s.beban = dekati(s.beban, jepit((3.2 * (h(x + wb / 2) - h(x - wb / 2))) / wb, -1, 1), 4, e);
  const selip = jepit((Math.abs(s.a) - 9) / 22, 0, 1) * Math.min(1, kuat) * hidup;
  s.selip = dekati(s.selip, selip, selip > s.selip ? 10 : 2.5, e);

  const menapak = angkat < 0.02;
  if (menapak && s.angkatL > 0.05) {
    const mendarat = Math.min(1.4, 5 * s.angkatL) * kuat * hidup;
    s.vR -= mendarat;
    s.vF -= 0.85 * mendarat;
  }
  // The lift is smoothed, so that of the frame before a landing is always next to nothing.
  s.angkatL = menapak ? angkat : Math.max(s.angkatL, angkat);
  const angguk = jepit(s.aS * ANGGUK_PER_PERCEPATAN * kuat, -ANGGUK_MAKS, ANGGUK_MAKS) * hidup;
  const gundukan = AMPLITUDO_KASAR * kasar * kuat * hidup;
  ayunPegas(s, gundukan * kasarJalan(x - wb / 2) - angguk, gundukan * kasarJalan(x + wb / 2) + angguk, e);
  s.getar = Math.max(0, s.beban - 0.35) * hidup;
  return s;
}

/** The kick of a ram: the end that is hit dips and the other rises. `sisi` -1 is a hit from behind. */
export function hentakSuspensi(s: KeadaanSuspensi, sisi: number, kuatBenturan = 0.5, faktor = 1): void {
  const hentak = (0.35 + 0.5 * Math.min(1.5, kuatBenturan)) * faktor;
  s.vR += sisi === -1 ? -hentak : 0.55 * hentak;
  s.vF += sisi === -1 ? 0.55 * hentak : -hentak;
}

export function poseHost(
  P: Proyeksi2d,
  x: number,
  geo: Pick<UkuranRig, 'wb' | 'rM'>,
  s: KeadaanSuspensi,
  diam: number,
  px: number,
  angkat: number,
): PoseHost {
  const hidup = 1 - jepit(diam, 0, 1);
  const { pr, pf, pm, sudut: jalan, xr, xf } = poseDiJalan(P, x, 1, geo.wb, geo.rM + angkat);
  const dR = s.yR * px * hidup;
  const dF = s.yF * px * hidup;
  const sudut = jepit(Math.atan2(pf.y - dF - (pr.y - dR), pf.x - pr.x) * hidup, -SUDUT_BODI_MAKS, SUDUT_BODI_MAKS);
  const turun = (Math.tan(sudut) * (pf.x - pr.x)) / 2;
  const tengah = pm.y - (dR + dF) / 2;
  const naik = Math.max(0, tengah - turun + dR - pr.y, tengah + turun + dF - pf.y);
  pm.y = tengah - naik;
  pr.y = Math.min(pr.y, pm.y - turun + dR);
  pf.y = Math.min(pf.y, pm.y + turun + dF);
  return { pr, pf, pm, sudut, xr, xf, jalan, naik };
}
