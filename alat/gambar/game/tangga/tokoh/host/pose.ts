// Si Kuali's whole poses, in rig units. The ground under him is the origin and he faces right.
import type { TelapakRig } from '../../../../bentuk/rig-kuali';
import type { EkspresiRig } from '../../../../bentuk/wajah-kuali';
import type { Titik } from '../bentuk';
import { SATUAN_KANVAS } from './rig';

/** Elbow and hand, measured from the body's middle. */
export type Lengan = readonly [siku: Titik, tangan: Titik, telapak: TelapakRig];
/** Knee and sole, measured from the origin, and the shoe's turn in degrees. */
export type Kaki = readonly [lutut: Titik, telapak: Titik, putar: number];

export interface PoseKuali {
  badan: Titik;
  miring: number;
  wajah: EkspresiRig;
  /** The back one, then the front one. */
  lengan: readonly [Lengan, Lengan];
  kaki: readonly [Kaki, Kaki];
  /** How far the lid has jumped off the pot, and its turn. */
  tutup?: readonly [naik: number, putar: number];
  /** Soup slops out from under the lid. */
  tumpah?: boolean;
  /** The head of the mallet in his front hand. */
  tabuh?: Titik;
  /** He holds a balloon in each hand. */
  balon?: boolean;
}

/** The summit scene puts him where this point meets the gong's boss. */
const KENA_GONG: Titik = [24.5 * SATUAN_KANVAS, -82.3 * SATUAN_KANVAS];

// biome-ignore format: a line for the body, one for the arms, one for the legs
const BERGANTUNG: PoseKuali = {
  badan: [0, -168], miring: -3, wajah: 'semangat',
  lengan: [[[-160, -40], [-122, -128], 'kepal'], [[160, -44], [120, -134], 'kepal']],
  kaki: [[[-30, -40], [-52, -2], 38], [[58, -52], [34, -8], 28]],
};

// biome-ignore format: a line for the body, one for the arms, one for the legs
export const POSE_KUALI: Readonly<Record<string, PoseKuali>> = {
  diam: {
    badan: [0, -163], miring: 0, wajah: 'senang',
    lengan: [[[-136, 34], [-130, 72], 'buka'], [[136, 34], [130, 72], 'kepal']],
    kaki: [[[-35, -40], [-34, 0], 0], [[34, -40], [38, 0], 0]],
  },
  jalan: {
    badan: [0, -158], miring: 5, wajah: 'senang',
    lengan: [[[-146, 16], [-156, 54], 'buka'], [[150, 56], [166, 10], 'kepal']],
    kaki: [[[-44, -40], [-76, -10], 28], [[58, -54], [74, -6], -16]],
  },
  lompat: {
    badan: [0, -166], miring: 8, wajah: 'semangat', tutup: [16, -12],
    lengan: [[[-150, 10], [-168, 44], 'buka'], [[160, 0], [158, -66], 'kepal']],
    kaki: [[[-44, -36], [-84, -16], 52], [[96, -92], [78, -28], 8]],
  },
  takut: {
    badan: [-6, -150], miring: -8, wajah: 'takut', tutup: [12, -14],
    lengan: [[[-160, 14], [-146, -50], 'buka'], [[156, 10], [142, -58], 'buka']],
    kaki: [[[-6, -44], [-50, 0], 0], [[26, -44], [62, -2], -10]],
  },
  angin: {
    badan: [0, -170], miring: 6, wajah: 'semangat', tutup: [24, 12],
    lengan: [[[-146, 6], [-180, -34], 'buka'], [[150, 26], [184, -18], 'buka']],
    kaki: [[[-34, -44], [-70, -14], 50], [[62, -62], [22, -10], 42]],
  },
  'dibawa-balon': { ...BERGANTUNG, balon: true },
  'dibawa-balon-kosong': BERGANTUNG,
  'pegas-jongkok': {
    badan: [0, -136], miring: 6, wajah: 'tekad',
    lengan: [[[-156, -8], [-160, 44], 'kepal'], [[152, 62], [160, 14], 'kepal']],
    kaki: [[[-96, -44], [-46, 0], 0], [[104, -46], [50, 0], 0]],
  },
  'pegas-lenting': {
    badan: [0, -178], miring: -2, wajah: 'semangat', tutup: [26, -12],
    lengan: [[[-152, -14], [-160, -82], 'buka'], [[152, -18], [158, -88], 'buka']],
    kaki: [[[-38, -46], [-44, 0], 0], [[38, -46], [48, 0], 0]],
  },
  roket: {
    badan: [0, -150], miring: 60, wajah: 'tekad', tutup: [2, -6],
    lengan: [[[-112, -80], [-150, -56], 'kepal'], [[110, 132], [172, 92], 'kepal']],
    kaki: [[[-130, -130], [-176, -128], 104], [[-100, -50], [-146, -58], 104]],
  },
  terpeleset: {
    badan: [-34, -134], miring: -26, wajah: 'takut', tutup: [28, -20], tumpah: true,
    lengan: [[[-146, 56], [-176, 6], 'buka'], [[140, -48], [132, -116], 'buka']],
    kaki: [[[-6, -26], [44, -4], -18], [[84, -84], [128, -58], -58]],
  },
  terseret: {
    badan: [14, -132], miring: 24, wajah: 'takut', tutup: [10, -18],
    lengan: [[[-140, -50], [-128, -110], 'buka'], [[140, 74], [184, 96], 'genggam']],
    kaki: [[[-92, -52], [-142, -26], 62], [[-26, -14], [-84, -6], 48]],
  },
  tergantung: {
    badan: [0, -172], miring: 0, wajah: 'takut', tutup: [6, 0],
    lengan: [[[-168, -44], [-86, -100], 'genggam'], [[168, -44], [84, -102], 'genggam']],
    kaki: [[[-64, -54], [-66, -8], 44], [[70, -66], [72, -18], -14]],
  },
  terjungkal: {
    badan: [-22, -116], miring: -28, wajah: 'pusing', tutup: [40, -30], tumpah: true,
    lengan: [[[-138, 70], [-168, 84], 'buka'], [[132, -64], [112, -124], 'buka']],
    kaki: [[[50, -14], [104, -22], -64], [[96, -96], [146, -92], -78]],
  },
  kalah: {
    badan: [-8, -108], miring: 7, wajah: 'sedih', tutup: [0, 10],
    lengan: [[[-138, 36], [-140, 80], 'buka'], [[138, 50], [146, 82], 'buka']],
    kaki: [[[-24, -8], [-6, -20], -70], [[56, -8], [104, -20], -72]],
  },
  'menang-angkat': {
    badan: [-44, -166], miring: -8, wajah: 'semangat', tutup: [12, -10], tabuh: [44, -388],
    lengan: [[[-160, 20], [-166, -44], 'jempol'], [[160, -44], [130, -122], 'kepal']],
    kaki: [[[-74, -44], [-88, 0], 0], [[24, -66], [22, -8], -10]],
  },
  'menang-pukul': {
    badan: [-78, -152], miring: 6, wajah: 'semangat', tutup: [18, -16], tabuh: KENA_GONG,
    lengan: [[[-150, 6], [-170, 40], 'kepal'], [[150, 30], [146, -44], 'kepal']],
    kaki: [[[-126, -40], [-156, -8], 24], [[10, -66], [2, 0], 0]],
  },
};
