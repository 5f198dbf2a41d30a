/*
 * Turns a host state and the clock into the numbers of a rig pose. `poseRig` refills the one
 * module-level record with the rest pose, then runs the state's function from a table, which
 * overwrites just the fields that matter to it. Fields it leaves alone thus hold resting values,
 * not leftovers of the last frame. The result lasts until the next call, so whoever blends two
 * poses has to copy the first.
 */
import { DERAJAT } from '../../../runtime/kanvas/jalur';
import { keadaanTangga as S } from '../../keadaan';
import type { KeadaanHost, KeadaanRig, PoseHost, PoseRig } from './tipe';
import { R_BADAN_HOST } from './ukuran';

// The rig's poses as functions of the clock. An arm's angle is where its hand points: 0 forward, 90 down. A leg hangs
// down at 0, and a positive angle swings the foot back.

const BUKA = 'tangan-buka';
const KEPAL = 'tangan-kepal';
const GENGGAM = 'tangan-genggam';
const LURUS = 'kaki-lurus';

const anggotaBaru = () => ({ nama: '', sudut: 0 });

// biome-ignore format: a line for the limbs, one for the rest
const pose: PoseRig = {
  tb: anggotaBaru(), td: anggotaBaru(), kb: anggotaBaru(), kd: anggotaBaru(),
  wajah: 'senang', rot: 0, sembunyi: false, tutupY: 0, tutupA: 0, angkat: 0, sx: 1, sy: 1, sudut: 0,
};

/**
 * Takes degrees and stores radians, writing into the limb's existing object.
 */
function arahkan(anggota: PoseRig['tb'], nama: string, derajat: number) {
  anggota.nama = nama;
  anggota.sudut = derajat * DERAJAT;
}

/** Wider and lower by this share; a negative one stretches him. */
function pipihkan(kadar: number) {
  pose.sx = 1 + kadar;
  pose.sy = 1 - kadar;
}

/** He stands and breathes. Every pose begins as this one; all share one record. */
export function poseIstirahat(t: number): PoseRig {
  // Since 1 + napas runs from 0 to 2, breathing only enlarges him: sx reaches 1.012 and sy 1.03.
  const napas = Math.sin(2 * Math.PI * 1.2 * t);
  arahkan(pose.tb, BUKA, 116 + 3 * napas);
  arahkan(pose.td, KEPAL, 64 - 3 * napas);
  arahkan(pose.kb, LURUS, 4);
  arahkan(pose.kd, LURUS, -4);
  pose.wajah = 'senang';
  pose.sembunyi = false;
  pose.rot = pose.tutupY = pose.tutupA = pose.angkat = pose.sudut = 0;
  pose.sx = 1 + 0.006 * (1 + napas);
  pose.sy = 1 + 0.015 * (1 + napas);
  return pose;
}

/** Left alone, he waves every six seconds. */
function diam() {
  const bosan = S.diamT - 3.5;
  // The wave fills the first 1.4 of each 6 seconds. At diamT 10, bosan is 6.5 and the remainder
  // 0.5, so he waves; at 12 the remainder is 2.5 and he rests.
  if (bosan <= 0 || bosan % 6 >= 1.4) return;
  arahkan(pose.td, BUKA, -62 + 16 * Math.sin(13 * bosan));
  pose.wajah = 'semangat';
}

function siaga(t: number) {
  // The absolute sine gives a hop each π/5.5 seconds, the same time in which the arms' sin(11t)
  // makes one full swing.
  const loncat = Math.abs(Math.sin(5.5 * t));
  arahkan(pose.tb, BUKA, -118 + 14 * Math.sin(11 * t));
  arahkan(pose.td, BUKA, -62 - 14 * Math.sin(11 * t));
  arahkan(pose.kb, LURUS, 6 * loncat);
  arahkan(pose.kd, LURUS, -6 * loncat);
  pose.wajah = 'semangat';
  pose.angkat = 5 * loncat;
  pipihkan(-0.03 * (1 - loncat));
}

function melangkah(ayun: number, lebar: number, wajah: string, miring: number) {
  arahkan(pose.kd, LURUS, -lebar * ayun);
  arahkan(pose.kb, LURUS, lebar * ayun);
  pose.wajah = wajah;
  pose.sudut = miring * DERAJAT;
  // The even power treats both strides alike and keeps the squash to their ends: at ayun 0.5 it is
  // about 0.0005, at 1 or -1 it is 0.03.
  pipihkan(0.03 * ayun ** 6);
}

/**
 * The swing follows the stored walk phase, not the clock. At ayun 1 the front foot is forward
 * (-28) while the front arm is back (102), so arm and leg of a side oppose each other.
 */
const berjalan = (wajah: string, miring: number) => (_t: number, hp: PoseHost) => {
  const ayun = Math.sin(hp.fase);
  melangkah(ayun, 28, wajah, miring);
  arahkan(pose.td, KEPAL, 70 + 32 * ayun);
  arahkan(pose.tb, BUKA, 110 - 32 * ayun);
};

function berjuang(_t: number, hp: PoseHost) {
  const ayun = Math.sin(hp.fase);
  melangkah(ayun, 32, 'tekad', 12);
  arahkan(pose.td, KEPAL, 40 + 40 * ayun);
  arahkan(pose.tb, KEPAL, 140 - 40 * ayun);
}

function tegang(t: number) {
  const getar = Math.sin(41 * t);
  const gigil = Math.sin(37 * t);
  // A tie counts as holding his own, so he looks resolute until the downward rate is strictly
  // greater.
  const unggul = S.lajuNow.naik >= S.lajuNow.turun;
  arahkan(pose.kb, LURUS, 20);
  arahkan(pose.kd, 'kaki-tekuk', -14);
  arahkan(pose.tb, GENGGAM, -116 + 6 * getar);
  arahkan(pose.td, GENGGAM, -64 - 6 * gigil);
  pose.wajah = unggul ? 'tekad' : 'takut';
  // The lean is converted from degrees; the tremble of 0.03 is already in radians.
  pose.sudut = (unggul ? -4 : 4) * DERAJAT + 0.03 * getar;
  pose.tutupY = -1.6 * Math.abs(gigil);
  pipihkan(0.02 * Math.abs(getar));
}

function pusing(t: number) {
  const limbung = Math.sin(6 * t);
  arahkan(pose.tb, BUKA, 165 + 12 * limbung);
  arahkan(pose.td, BUKA, 15 - 12 * limbung);
  arahkan(pose.kb, LURUS, 6 + 6 * limbung);
  arahkan(pose.kd, LURUS, -6 + 6 * limbung);
  pose.wajah = 'pusing';
  pose.sudut = 0.12 * Math.sin(5 * t);
  pose.tutupA = (16 + 6 * Math.sin(7 * t)) * DERAJAT;
}

function bola(t: number, hp: PoseHost) {
  pose.sembunyi = true;
  pose.wajah = 'takut';
  // A frame is drawn facing right and mirrored for left, which would reverse the roll; the
  // opposite sign cancels that.
  pose.rot = hp.hadapS < 0 ? -S.vis.rot : S.vis.rot;
  pose.tutupY = 0.07 * R_BADAN_HOST;
  pose.angkat = 3 * Math.abs(Math.sin(11 * t));
  // Resets the scales that the rest pose has set, so the ball doesn't breathe.
  pipihkan(0);
}

const KEADAAN_RIG: Record<KeadaanRig, (t: number, hp: PoseHost) => void> = {
  ...{ diam, siaga, berjuang, tegang, pusing, bola },
  jalan: berjalan('senang', 4),
  jalanSemangat: berjalan('semangat', 4),
  menangJalan: berjalan('semangat', 4),
  mundur: berjalan('takut', -6),
};

export const keadaanRig = (keadaan: KeadaanHost): keadaan is KeadaanRig => keadaan in KEADAAN_RIG;

export function poseRig(keadaan: KeadaanRig, t: number, hp: PoseHost): PoseRig {
  poseIstirahat(t);
  KEADAAN_RIG[keadaan](t, hp);
  return pose;
}
