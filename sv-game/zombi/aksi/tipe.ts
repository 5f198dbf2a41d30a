import type { Object3D, PerspectiveCamera } from 'three';
import type { Kualitas } from '../../runtime/jembatan/jembatan-aktif';
import type { EfekPartikel } from '../../runtime/tiga-d/partikel';
import type { Pengolah3d } from '../../runtime/tiga-d/penggambar';
import type { KindZombi } from '../../shared/zombi/aksi';
import type { DuniaZombi, TokohZombi } from '../dunia';
import type { KeadaanZombi } from '../inti';

/** What the managers, their scenes and the supporters get of the game. */
export interface KonteksAksiZombi {
  scene: Object3D;
  fx: EfekPartikel | null;
  camera: PerspectiveCamera;
  /** The warm-up's has no renderer. */
  rend: Pick<Pengolah3d, 'pulseBloom'> & Partial<Pick<Pengolah3d, 'renderer'>>;
  zombi: TokohZombi;
  dunia: DuniaZombi | null;
  S: Readonly<KeadaanZombi>;
  kualitas: Kualitas;
  /** As much of the synthesiser as a scene needs. */
  suara: { aksi(kind: KindZombi, tingkat: number): void } | null;
  /** Every scene is being built once, out of sight. */
  pemanasan?: boolean;
}

export interface OpsiAksiZombi {
  n: number;
  /** The leading sender. */
  nama: string;
  av: string;
  tingkat: number;
  khusus: boolean;
  /** The gift is held back: only its small prop shows. */
  ditunda: boolean;
  /** The race stops for it: a scene that still runs starts anew, or there would be nothing to see. */
  awal?: boolean;
}

export type Titik3 = [x: number, y: number, z: number];

export interface PoseKamera {
  pos: Titik3;
  lihat: Titik3;
  /** In a wide picture the scene lies by this part of its width to the right, or left, clear of the gift's card. */
  samping?: number;
}

/** The camera's pose at the seconds since a ride began, null outside it. The next call overwrites the pose. */
export type JalurKameraZombi = (t: number) => PoseKamera | null;

export interface HasilAksiZombi {
  /** Seconds for which the scene still shows; at least 3. */
  lama: number;
  kamera: JalurKameraZombi | null;
}

/** One scene, as the pool drives it. It is built once and started again for every gift of its kind. */
export interface AktorAksiZombi {
  readonly obj?: Object3D | null;
  mulai(opsi: OpsiAksiZombi): Partial<HasilAksiZombi>;
  /** One more gift of its kind while it runs. */
  gabung(opsi: OpsiAksiZombi): Partial<HasilAksiZombi>;
  /** False when it has finished. */
  update(dt: number, t: number): boolean;
  /** Hides it at once. */
  diam(): void;
  buang?(): void;
}

/** The scenes of one team. */
export interface PengelolaAksiZombi {
  /** Starts or joins a kind's scene. One that is refused is only not shown. */
  mulai(kind: string, opsi?: Partial<OpsiAksiZombi>): HasilAksiZombi;
  /** Once a drawn frame, with the time after slow motion. */
  update(dt: number, t: number): void;
  /** Running scenes. */
  jumlah(): number;
  /** Stops and frees all that it has built. */
  bersih(): void;
}
