import { BINGKAI } from '../../aset/bingkai-tokoh.buatan';

// The host's measures come from the atlas's numbers, so they hold with and without the pictures.

const PREFIKS_POSE_HOST = 'host.pose.';
const PREFIKS_POSE_KIRI = 'host.pose-kiri.';
const PREFIKS_RIG_HOST = 'host.rig.';

/** Gives the same text for the same name, so that a frame joins none. */
function berawalan(awalan: string): (nama: string) => string {
  const id: Record<string, string> = Object.create(null);
  return (nama) => (id[nama] ??= awalan + nama);
}

export const idPose = berawalan(PREFIKS_POSE_HOST);
export const idPoseKiri = berawalan(PREFIKS_POSE_KIRI);
export const idRig = berawalan(PREFIKS_RIG_HOST);
export const idWajah = berawalan(`${PREFIKS_RIG_HOST}wajah-`);

export const SKALA_RIG: number = BINGKAI['host.rig.badan'].logis;
export const R_BADAN_HOST = BINGKAI['host.rig.badan'].rBadan * SKALA_RIG;
/** The scale of the stand-in figure and its props. */
export const SKALA_HOST = 1.3;
/** The body's middle above the feet, where no point of his is known. */
export const TINGGI_BADAN_HOST = 44 * SKALA_HOST;

const PEGAS = BINGKAI['naik.properti.pegas-pendek'];
export const SKALA_PEGAS = 25 / PEGAS.h;
/** How far the spring shoes lift him. */
export const TINGGI_PEGAS = (PEGAS.titik.alas[1] - PEGAS.titik.soketKaki[1]) * SKALA_PEGAS - 4;

const PUKUL = BINGKAI['host.pose.menang-pukul'];
const keTabuh = (sumbu: 0 | 1) =>
  Math.round((PUKUL.titik.kepala_tabuh[sumbu] - PUKUL.pivot[sumbu]) * PUKUL.logis * 10) / 10;

/** From his feet to the mallet's head at the moment of the strike. */
export const TITIK_TABUH_PUKUL = { x: keTabuh(0), y: keTabuh(1) } as const;
