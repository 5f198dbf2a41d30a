/*
 * Fills the host's frame with what to draw at time t, chosen by the state in the record's kunci.
 * isiBingkai sends rig states to isiRig, which blends limb angles and lays out separate parts;
 * other states go to a filler in POSE_UTUH, which shows one whole picture. Frames are rewritten in
 * place, so pasangPose must run first: it clears the shift and scale that geser and regang set
 * after it.
 */
import { campur, EASING, halusSatu, jepitSatu } from '../../../runtime/kanvas/easing';
import { jepit } from '../../../shared/bersih/saring';
import { keadaanTangga as S } from '../../keadaan';
import { setelTitik, titikBaru } from '../geometri';
import { keadaanRig, poseRig } from './pose-rig';
import { tataBaru, tataRig } from './tata';
import type { BingkaiHost, KeadaanPose, KeadaanRig, NamaAnggota, PoseHost } from './tipe';
import { titikPoseHost } from './titik';
import { TINGGI_PEGAS } from './ukuran';

// The frame that shows a state at a moment.

/** Seconds in which the limbs swing over from one rig state to the next. */
const LAMA_BAUR_RIG = 0.15;
/** One lift and one strike of the mallet, and the lift alone. */
export const DAUR_MENANG = 1.1;
/**
 * pukulGong counts from this same offset, so the first gong sounds at 0.42 s and the second at
 * 1.52 s, as the strike picture comes in.
 */
export const LAMA_ANGKAT = 0.42;

const ANGGOTA: readonly NamaAnggota[] = ['tb', 'td', 'kb', 'kd'];

export const bingkaiBaru = (): BingkaiHost => ({
  ...{ jenis: 'pose', id: 'diam', tata: null, titikL: titikPoseHost('diam') },
  ...{ dx: 0, dy: 0, sudut: 0, pv: titikBaru(), sx: 1, sy: 1 },
});

/** Makes a frame show a whole pose, unmoved and unscaled. It tilts about the body's middle, the hands or the knob. */
export function pasangPose(bingkai: BingkaiHost, id: string, sudut = 0, poros: 'badan' | 'tangan' | 'kenop' = 'badan') {
  const titik = titikPoseHost(id);
  bingkai.jenis = 'pose';
  bingkai.id = id;
  bingkai.titikL = titik;
  bingkai.sudut = sudut;
  bingkai.dx = bingkai.dy = 0;
  bingkai.sx = bingkai.sy = 1;
  const { tangan0, tangan1 } = titik;
  if (poros === 'tangan') setelTitik(bingkai.pv, (tangan0.x + tangan1.x) / 2, (tangan0.y + tangan1.y) / 2);
  else setelTitik(bingkai.pv, titik[poros].x, titik[poros].y);
  return bingkai;
}

function geser(bingkai: BingkaiHost, dx: number, dy: number) {
  bingkai.dx = dx;
  bingkai.dy = dy;
  return bingkai;
}

function regang(bingkai: BingkaiHost, sx: number, sy: number) {
  bingkai.sx = sx;
  bingkai.sy = sy;
}

type Pengisi = (bingkai: BingkaiHost, t: number, hp: PoseHost) => void;

/**
 * The squash acts only in the lowest 0.12 of the bounce: at pegasB 0.06 tekan is 0.5, giving
 * scales of 1.025 and 0.965.
 */
const pegas: Pengisi = (bingkai, t, hp) => {
  hp.pegasB = Math.abs(Math.sin(9 * t));
  const tekan = Math.max(0, 1 - hp.pegasB / 0.12);
  pasangPose(bingkai, hp.pegasB < 0.28 ? 'pegas-jongkok' : 'pegas-lenting');
  bingkai.dy = -TINGGI_PEGAS * jepitSatu(1.4 * (S.vis.amp?.naik2 ?? 1));
  regang(bingkai, 1 + 0.05 * tekan, 1 - 0.07 * tekan);
};

/**
 * The hop ends before the tilt does: it peaks at maju 0.31 and lands at 0.625, while the lean
 * eases from -0.38 to 0 over the whole fall. The floor of 0.1 s keeps a zero duration from
 * dividing by zero.
 */
const terjungkal: Pengisi = (bingkai, t, hp) => {
  const maju = jepitSatu((t - hp.sejak) / Math.max(0.1, hp.jungkalDur));
  pasangPose(bingkai, 'terjungkal', -0.38 * (1 - EASING.outCubic(maju)));
  bingkai.dy = -16 * Math.sin(Math.PI * Math.min(1, 1.6 * maju));
};

/** The strike's tilt, which he recovers from as `pulih` goes to 1. */
const memukul = (bingkai: BingkaiHost, pulih: number) =>
  pasangPose(bingkai, 'menang-pukul', 0.07 * (1 - EASING.outCubic(jepitSatu(pulih))));

function bersorak(bingkai: BingkaiHost, t: number) {
  const loncat = Math.abs(Math.sin(6.2 * t));
  geser(pasangPose(bingkai, 'menang-angkat', 0.06 * Math.sin(6.2 * t)), 0, -11 * loncat);
  regang(bingkai, 1 + 0.04 * (1 - loncat), 1 - 0.04 * (1 - loncat));
}

/**
 * After the lift, pukul runs from 0 to 1 over the remaining 0.68 s. At lewat 0.76 it is 0.5: the
 * tilt has recovered, since 3 * pukul is past 1, and he is about 6 pixels up in a hop that lands
 * just before the cycle repeats.
 */
function menabuh(bingkai: BingkaiHost, lewat: number) {
  if (lewat < LAMA_ANGKAT) {
    const angkat = lewat / LAMA_ANGKAT;
    regang(pasangPose(bingkai, 'menang-angkat', -0.12 * EASING.outCubic(angkat)), 1 - 0.03 * angkat, 1 + 0.05 * angkat);
    return;
  }
  const pukul = (lewat - LAMA_ANGKAT) / (DAUR_MENANG - LAMA_ANGKAT);
  geser(memukul(bingkai, 3 * pukul), 0, -9 * Math.sin(Math.PI * jepitSatu(1.6 * (pukul - 0.35))));
}

const { sin, abs } = Math;

const POSE_UTUH: Record<KeadaanPose, Pengisi> = {
  pegas,
  terjungkal,
  takut: (b, t) => regang(geser(pasangPose(b, 'takut'), 1.3 * sin(53 * t), 0), 1, 0.985 + 0.015 * sin(31 * t)),
  lompat: (b) => pasangPose(b, 'lompat'),
  // Sideways speed adds a lean capped at 0.08 rad, which it reaches at vx 200.
  balon: (b, t) =>
    pasangPose(b, 'dibawa-balon-kosong', 0.07 * sin(2.1 * t) - jepit(0.0004 * S.vis.vx, -0.08, 0.08), 'tangan'),
  angin: (b, t) => geser(pasangPose(b, 'angin', 0.09 * sin(2.6 * t)), 0, 2 * sin(3.3 * t)),
  roket: (b, t) =>
    geser(pasangPose(b, 'roket', -0.5 - 0.45 * S.ekspres + 0.015 * sin(23 * t)), 0.9 * sin(61 * t), 0.8 * sin(47 * t)),
  terpeleset: (b, t) => geser(pasangPose(b, 'terpeleset', 0.08 + 0.05 * sin(8 * t)), 0, -1),
  terseret: (b, t) => geser(pasangPose(b, 'terseret', 0.06 * sin(6.5 * t)), -2.2 * abs(sin(13 * t)), 0),
  tergantung: (b, t) => pasangPose(b, 'tergantung', 0.2 * sin(3.4 * t), 'kenop'),
  menangAngkat: (b, t) => regang(pasangPose(b, 'menang-angkat', -0.08 + 0.012 * sin(31 * t)), 0.98, 1.03),
  menangPukul: (b, t, hp) => memukul(b, 4 * (t - hp.sejak)),
  menang: (b, t, hp) => (S.menangV.dipukul ? bersorak(b, t) : menabuh(b, (t - hp.tMenang) % DAUR_MENANG)),
  kalah: (b, t) => regang(geser(pasangPose(b, 'kalah'), 0.8 * sin(9 * t), 0), 1, 1 - 0.025 * abs(sin(4.5 * t))),
};

function isiRig(bingkai: BingkaiHost, keadaan: KeadaanRig, t: number, hp: PoseHost) {
  const pose = poseRig(keadaan, t, hp);
  const baur = halusSatu((t - hp.sejak) / LAMA_BAUR_RIG);
  for (const nama of ANGGOTA) {
    if (hp.rigDari && baur < 1) pose[nama].sudut = campur(hp.rigDari[nama], pose[nama].sudut, baur);
    // Storing the blended angle lets a change in mid-swing start from where the limbs are seen,
    // not from a pose they never reached.
    hp.rigNow[nama] = pose[nama].sudut;
  }
  bingkai.jenis = 'rig';
  // Laid out after the loop, because it must see the blended angles.
  bingkai.tata = tataRig(bingkai.tata ?? tataBaru(), pose, hp.tutupY);
  bingkai.titikL = bingkai.tata.titik;
  bingkai.sudut = pose.sudut;
  setelTitik(bingkai.pv, 0, 0);
  regang(geser(bingkai, 0, 0), pose.sx, pose.sy);
}

/** Brings the record's frame up to this moment of its state. */
export function isiBingkai(hp: PoseHost, t: number) {
  if (keadaanRig(hp.kunci)) isiRig(hp.bingkai, hp.kunci, t, hp);
  else POSE_UTUH[hp.kunci](hp.bingkai, t, hp);
}
