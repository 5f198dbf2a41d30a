// What the race's frame needs of the river, the boats and the actions' scenes.
import type { Object3D, PerspectiveCamera, Scene, Vector3, WebGLRenderer } from 'three';
import type { EntriBusGift } from '../../../runtime/bus-gift';
import type { PresetGambar } from '../../../runtime/tiga-d/penggambar';
import type { SisiPacu } from '../../../shared/pacu';
import type { MesinSuara } from '../../../shared/suara/mesin';
import type { LabelAksi } from '../../bersama/hud/label';
import type { Pendukung } from '../inti/regu';
import type { WarnaPerahuPacu } from '../tetapan';

/**
 * The race updates it from the first frame, before `siap` has settled, and goes on if that promise
 * fails.
 */
export interface DuniaSungai {
  siap: Promise<unknown>;
  update(dt: number, t: number, fokus: Vector3, sorak: number): void;
  /** Takes the world out of the scene and frees it; another length needs another world. */
  buang(): void;
}

export interface PendayungPacu {
  g: Object3D;
}

export interface PerahuPacu {
  g: Object3D;
  /** From the bow. */
  pendayung: readonly PendayungPacu[];
}

/**
 * One boat's pose for a frame. `fase` is in radians, a full turn to a stroke, and `naik` is the
 * height at which the hull floats. The stage refills one record for both boats, so it must be read
 * during the call.
 */
export interface GerakPerahu {
  fase: number;
  tenaga: number;
  gaya: 'dayung' | 'menang' | 'lesu' | 'diam';
  laju: number;
  naik: number;
}

/**
 * `susun` gets an empty list when names are switched off. Flashes are played right after a
 * seating, when the names have their places, and `timpaPose` follows the stroke's own pose in each
 * frame.
 */
export interface AwakPacu {
  readonly n: number;
  susun(pendukung: readonly Pendukung[]): void;
  sorak(nama: string): void;
  timpaPose(t: number): void;
  kilau(nama: string, lv: number): boolean;
  update(dt: number): void;
}

/**
 * Added to the boat's own bobbing, not put in its place: zeros leave just the bobbing. The three
 * turns are in radians.
 */
export interface GoyangPerahu {
  angkat: number;
  pitch: number;
  yaw: number;
  roll: number;
}

/**
 * The bows are z values and fall as a boat advances: 500 along the course is z -500.
 */
export interface KonteksAksiPacu {
  bowK: number;
  xK: number;
  bowL: number;
  xL: number;
  lajuK: number;
  perahuK: PerahuPacu;
}

export interface OpsiSutradaraPacu {
  scene: Scene;
  q: PresetGambar;
  suara: MesinSuara | null;
  cipratkan(titik: Vector3, kuat: number): void;
  onSorak(tim: SisiPacu, nama: readonly string[]): void;
}

/**
 * `update` gives back what the scenes do to the rest of the frame: shake, cheering and a sway for
 * either boat. It therefore runs before the boats are placed.
 */
export interface SutradaraAksiPacu {
  mulai(entri: Pick<EntriBusGift, 'kind' | 'n' | 'names'>): void;
  like(tim: SisiPacu, n: number): void;
  update(
    dt: number,
    t: number,
    konteks: KonteksAksiPacu,
  ): { guncang: number; sorak: number; goyang: GoyangPerahu; goyangL: GoyangPerahu };
  label(camera: PerspectiveCamera): readonly LabelAksi[];
  count(): number;
}

/** The points that it is given are scratch vectors. */
export interface PestaPacu {
  konfeti(titik: Vector3, warna: readonly string[], banyak: number): void;
  kembangApi(titik: Vector3, warna: readonly string[], ledakan: number, selang: number): void;
  update(dt: number): void;
}

export interface AdeganPacu {
  buatDuniaSungai(opsi: { scene: Scene; renderer: WebGLRenderer; q: PresetGambar; panjang: number }): DuniaSungai;
  buatPerahuPacu(warna: WarnaPerahuPacu, pendayung: number): PerahuPacu;
  gerakkanPerahuPacu(perahu: PerahuPacu, gerak: GerakPerahu): void;
  /**
   * Writes into `keluar`. Ask after the boat is posed, or the spray starts where the blade was a
   * frame ago.
   */
  posisiUjungDayung(pendayung: PendayungPacu, keluar: Vector3): unknown;
  buatAwakPacu(perahu: PerahuPacu, warna: { warnaTim: string; warnaGlow: number }): AwakPacu;
  buatSutradaraAksiPacu(opsi: OpsiSutradaraPacu): SutradaraAksiPacu;
  buatPestaPacu(scene: Scene, opsi: { partikel: number }): PestaPacu;
}
