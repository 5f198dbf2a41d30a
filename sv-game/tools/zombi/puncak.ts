import { type Material, MeshBasicMaterial, type MeshStandardMaterial } from 'three';
import type { KindZombi } from '../../shared/zombi/aksi';
import type { Titik } from '../bersama/studio';

/** How an action is photographed. */
export interface Puncak {
  /** Seconds into its scene. */
  t: number;
  /** It plays at the kitchen, which is in the picture. */
  rumah?: boolean;
  /** From the subject to the camera. */
  arah?: Titik;
  /** What lies within `rf` of this point stays. It counts from the door, or from the zombie's place. */
  fokus?: Titik;
  rf?: number;
  /** False drops all that is transparent. */
  tembus?: boolean;
  sembunyi?(bahan: Material): boolean;
}

const siluetDiJendela = (bahan: Material) =>
  bahan instanceof MeshBasicMaterial && bahan.transparent && (bahan.map?.image as ImageBitmap)?.width === 128;
const bintangPusing = (bahan: Material) => (bahan as MeshStandardMaterial).color?.getHex() === 0xffd84a;

export const PUNCAK: Readonly<Record<KindZombi, Puncak>> = {
  esteh: { t: 1 },
  sandal: { t: 0.85 },
  tahu: { t: 1.6 },
  bakso: { t: 2.2 },
  skuter: { t: 2.4 },
  layangan: { t: 2.6, arah: [0.75, 0.3, 1], fokus: [-2.2, 5.2, -5.4], rf: 3.6 },
  odong: { t: 2, arah: [1.1, 0.55, -1], fokus: [2, 1, 1.5], rf: 5.5 },
  bus: { t: 4.6, arah: [1.1, 0.45, -1] },
  meteor: { t: 1.9 },
  nenek: { t: 6.5, rumah: true, fokus: [1.3, 0.6, 0], rf: 6.5, arah: [0.55, 0.3, 1], sembunyi: siluetDiJendela },
  kerupukLapar: { t: 0.35 },
  bakiakLapar: { t: 2 },
  cabai: { t: 0.8 },
  pisang: { t: 0.48 },
  durian: { t: 0.95, sembunyi: bintangPusing },
  mertua: { t: 2 },
  sapu: { t: 2 },
  jengkol: { t: 2.6, tembus: false },
  orangan: { t: 4, fokus: [-4.1, 1, -5], rf: 3.6, arah: [1, 0.3, 0.6] },
  putrimalu: { t: 4.6, fokus: [0, 0.4, -4], rf: 3.6, arah: [0.7, 0.85, 1] },
  padi: { t: 4.2, fokus: [0, 2, -3], rf: 4.5, arah: [1, 0.4, 0.8] },
  bangkai: { t: 5.5, arah: [0.8, 0.9, 0.7], tembus: false },
  kerupukKebun: { t: 0.35 },
  bakiakKebun: { t: 2 },
};
