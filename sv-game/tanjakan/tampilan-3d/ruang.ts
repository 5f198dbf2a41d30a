import { type PerspectiveCamera, type Scene, Vector3 } from 'three';
import type { EfekPartikel, Warna3 } from '../../runtime/tiga-d/partikel';
import type { Penggambar3d } from '../../runtime/tiga-d/penggambar';
import type { RuangInti } from '../tipe';
import type { Dunia3d } from './dunia';
import type { RigKamera } from './kamera';
import type { KotakLayar } from './kotak-layar';
import type { ModelMobilHost } from './mobil';

/** What the page builds once and the whole view draws with. */
export interface Panggung3d {
  scene: Scene;
  camera: PerspectiveCamera;
  rig: RigKamera;
  fx: EfekPartikel;
  rend: Penggambar3d;
}

/** The core's shared record with what the view keeps there. */
export interface Ruang3d extends RuangInti, Panggung3d {
  model: ModelMobilHost;
  /** What the name tags leave free in this frame. */
  bebas: KotakLayar;
  world?: Dunia3d;
  /** From the tail of the rear train to that of the front one, m. */
  kereta?: { kiri: number; kanan: number };
  /** The round's colours of dust, of debris and of leaves. */
  debu: Warna3;
  debuHex: number;
  daun: number;
  /** Moves the start wall along the road. */
  geserTembok(x: number): void;
  saatRonde?(): void;
}

/** How fast the car moves along the road: by itself and by what pushes it, m/s. */
export const lajuMobil = ({ car, S }: Ruang3d): number => (car?.vx ?? 0) + S.vGeser;

const titik = new Vector3();
const layar = { x: 0, y: 0, terlihat: false };

/** Where a point of the world shows, in fractions of the screen from its top left; the answer is reused. */
export function keLayar(camera: PerspectiveCamera, x: number, y: number, z = 0): Readonly<typeof layar> {
  titik.set(x, y, z).project(camera);
  layar.x = 0.5 + 0.5 * titik.x;
  layar.y = 0.5 - 0.5 * titik.y;
  layar.terlihat = titik.z < 1 && Math.abs(titik.x) <= 1.2;
  return layar;
}
