/*
 * Computes the posture of a simple drawn figure from a pose name and a time. Each entry of SIKAP
 * writes one shared record through badan and anggota, which between them set every field, so
 * nothing is left over from the pose before. sikapCadangan runs an entry and returns that record,
 * while POSE_CADANGAN reduces the host's states to these fewer poses. The ball has no entry, so
 * callers must handle it themselves.
 */
import type { KeadaanHost } from './tipe';

// The poses of the stand-in figure. A limb's angle counts from straight down, positive towards where he faces.

export type WajahCadangan = 'biasa' | 'kaget' | 'x' | 'spiral' | 'senang' | 'tegang';

export interface SikapCadangan {
  /**
   * In radians about the feet, positive leaning forward. Limbs turn with the body, so one is seen
   * at its angle minus this: in dorong the back leg's 0.2 shows as -0.15.
   */
  miring: number;
  turun: number;
  kakiDepan: number;
  kakiBelakang: number;
  lenganDepan: number;
  lenganBelakang: number;
  /** With the spiral eyes he sits dizzy; with the tense face he sweats. */
  wajah: WajahCadangan;
}

const sikap: SikapCadangan = {
  ...{ miring: 0, turun: 0, wajah: 'biasa' },
  ...{ kakiDepan: 0, kakiBelakang: 0, lenganDepan: 0, lenganBelakang: 0 },
};

function badan(wajah: WajahCadangan, miring: number, turun: number) {
  sikap.wajah = wajah;
  sikap.miring = miring;
  sikap.turun = turun;
}

function anggota(kakiDepan: number, kakiBelakang: number, lenganDepan: number, lenganBelakang: number) {
  sikap.kakiDepan = kakiDepan;
  sikap.kakiBelakang = kakiBelakang;
  sikap.lenganDepan = lenganDepan;
  sikap.lenganBelakang = lenganBelakang;
}

const { sin, cos, abs } = Math;

const SIKAP = {
  diam(t: number) {
    badan('biasa', 0, 1.2 * sin(3 * t));
    anggota(0, 0, -0.2 + 0.05 * sin(3 * t), 0.3);
  },
  // Arms swing against the legs, and the body is highest as the legs pass: ayun 0 lifts him by 3,
  // ayun 1 leaves him at 0 with legs at 0.7 and -0.7.
  jalan(t: number) {
    const ayun = sin(15 * t);
    badan('biasa', 0, -3 * abs(cos(15 * t)));
    anggota(0.7 * ayun, -0.7 * ayun, -0.8 * ayun, 0.8 * ayun);
  },
  lompat() {
    badan('biasa', 0, 0);
    anggota(-0.9, -0.4, -2.4, -2);
  },
  bawa(t: number) {
    badan('kaget', 0.1 * sin(4 * t), 0);
    anggota(0.45 * sin(9 * t), -0.45 * sin(9 * t), -2.8, -2.6);
  },
  lemas(t: number) {
    badan('x', 0.35 + 0.1 * sin(5 * t), 0);
    anggota(0.3 + 0.3 * sin(6 * t), -0.2, 0.4, 0.9);
  },
  luncur() {
    badan('kaget', -1, -6);
    anggota(-1.2, -1, -2.6, -2.2);
  },
  // The zero leg angles have no effect, since the spiral face makes gambarKaki seat him.
  pusing(t: number) {
    badan('spiral', 0.12 * sin(5 * t), 0);
    anggota(0, 0, 0.9, -0.9);
  },
  menang(t: number) {
    const loncat = abs(sin(6 * t));
    badan('senang', 0, -14 * loncat);
    anggota(-0.4 * loncat, 0.4 * loncat, -2.7 - 0.3 * loncat, -2.1 + 0.3 * loncat);
  },
  dorong(t: number) {
    badan('tegang', 0.35, 1.5 * sin(50 * t));
    anggota(-0.7, 0.2, -1.2, -1.4);
  },
  tegang(t: number) {
    badan('tegang', 0.05 * sin(38 * t), 1.4 * sin(55 * t));
    anggota(0.62, -0.55, -2.95 + 0.1 * sin(31 * t), -2.55 - 0.1 * sin(27 * t));
  },
  berjuang(t: number) {
    const ayun = sin(24 * t);
    badan('tegang', 0.3, -3 * abs(cos(24 * t)));
    anggota(0.85 * ayun, -0.85 * ayun, -1.3 - 0.7 * ayun, -1.3 + 0.7 * ayun);
  },
};

export type PoseCadangan = keyof typeof SIKAP | 'bola';

// biome-ignore format: a table
export const POSE_CADANGAN: Readonly<Record<KeadaanHost, PoseCadangan>> = {
  diam: 'diam', pusing: 'pusing', bola: 'bola', tegang: 'tegang', takut: 'dorong', terpeleset: 'luncur',
  jalan: 'jalan', jalanSemangat: 'jalan', menangJalan: 'jalan', berjuang: 'berjuang', mundur: 'berjuang',
  balon: 'bawa', angin: 'bawa', roket: 'bawa', pegas: 'lompat', lompat: 'lompat',
  terseret: 'lemas', tergantung: 'lemas', terjungkal: 'lemas', kalah: 'lemas',
  siaga: 'menang', menang: 'menang', menangAngkat: 'menang', menangPukul: 'menang',
};

/** All poses share one record. */
export function sikapCadangan(pose: keyof typeof SIKAP, t: number): Readonly<SikapCadangan> {
  // Overwrites what an earlier call returned, so a caller must finish with one posture before
  // asking for the next.
  SIKAP[pose](t);
  return sikap;
}
