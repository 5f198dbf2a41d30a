import { dekati } from '../../shared/kurva';
import {
  BUFFER_LOMPAT,
  HX_MAKS,
  HX_MIN,
  JEDA_LOMPAT,
  JEDA_LOMPAT_BELOK,
  LAJU_JALAN,
  LAMA_LOMPAT,
  LAMA_LOMPAT_BELOK,
  LANGKAH_DT,
  LEBAR_ANAK_TANGGA,
} from '../tetapan';
import { diPuncak, type Ruang } from './ruang';
import type { HopTangga, InputKendali, KeadaanInti } from './tipe';

// What the host does by himself: he walks along his tread and hops to the next.

/** Seconds between two jump presses when he climbs by himself. */
const JEDA_LOMPAT_PANJAT = 0.36;
/** Seconds at the tread's edge before holding forward makes him hop. */
const TAHAN_UJUNG = 0.12;

function hopBaru({ pos, hx }: KeadaanInti, belok: boolean): HopTangga {
  const dur = belok ? LAMA_LOMPAT_BELOK : LAMA_LOMPAT;
  const hx1 = Math.max(HX_MIN, hx - 0.55 * LEBAR_ANAK_TANGGA);
  return { n: Math.round(dur / LANGKAH_DT), k: 0, jalan: 0, dur, belok, hx0: hx, hx1, dari: Math.round(pos) };
}

/** Tries a hop. At the summit it is only a gesture. */
export function lompat({ S, J, pancar }: Ruang): boolean {
  if (S.jedaLompat > 0 || S.hop) return false;
  const puncak = diPuncak(S);
  S.tLompatAkhir = S.now;
  S.hop = puncak ? null : hopBaru(S, J.akanBelok(S.pos));
  S.jedaLompat = S.hop?.belok ? JEDA_LOMPAT_BELOK : JEDA_LOMPAT;
  pancar('lompat', { puncak });
  return true;
}

/** The share of the step that a hop climbs in this tick. */
export function langkahHop(hop: HopTangga): number {
  hop.k += 1;
  const bagian = hop.k >= hop.n ? 1 - hop.jalan : 1 / hop.n;
  hop.jalan += bagian;
  return bagian;
}

function jalanMaju(ruang: Ruang, dt: number) {
  const { S } = ruang;
  S.jalan = S.hx < HX_MAKS || S.laju.net < -0.5;
  S.hx = Math.min(HX_MAKS, S.hx + LAJU_JALAN * dt);
  const diUjung = S.A.dOtomatis && S.hx >= HX_MAKS - 0.5 && !diPuncak(S);
  S.ujungT = diUjung ? S.ujungT + dt : 0;
  if (S.ujungT >= TAHAN_UJUNG && lompat(ruang)) S.ujungT = 0;
}

function jalanMundur(S: KeadaanInti, dt: number) {
  S.jalan = S.hx > HX_MIN;
  S.hx = Math.max(HX_MIN, S.hx - LAJU_JALAN * dt);
}

function tekanSendiri(S: KeadaanInti, dt: number) {
  S.sim.tL -= dt;
  if (S.sim.tL > 0) return;
  S.sim.tL = JEDA_LOMPAT_PANJAT;
  S.bufferLompat = BUFFER_LOMPAT;
}

export function langkahInput(ruang: Ruang, dt: number, input?: Partial<InputKendali> | null) {
  const { S } = ruang;
  S.jedaLompat = Math.max(0, S.jedaLompat - dt);
  const sendiri = S.sim.kanan || S.A.bantuJalan || input?.auto === true;
  if (sendiri) tekanSendiri(S, dt);
  if (input?.lompat) S.bufferLompat = BUFFER_LOMPAT;

  const maju = sendiri || input?.maju === true;
  const mundur = !sendiri && input?.mundur === true;
  S.jalan = false;
  if (!S.hop && maju && !mundur) jalanMaju(ruang, dt);
  else if (!S.hop && mundur && !maju) jalanMundur(S, dt);

  if (S.bufferLompat > 0) S.bufferLompat = lompat(ruang) ? 0 : Math.max(0, S.bufferLompat - dt);
  S.berusaha = maju || S.hop !== null || S.now - S.tLompatAkhir < 0.45;
  S.diamT = S.berusaha || S.jalan || S.arus.length > 0 ? 0 : S.diamT + dt;
}

/** A push draws him to his tread's middle, a wall presses him to its back. */
export function seretDiTapak(S: KeadaanInti, dt: number) {
  if (!S.hop && Math.abs(S.laju.naik - S.laju.turun) > 0.5) S.hx = dekati(S.hx, 0, 5, dt);
  if (S.now - S.gesekT < 0.12) S.hx = dekati(S.hx, HX_MIN, 8, dt);
}
