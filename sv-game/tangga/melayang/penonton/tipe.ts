import type { Pendukung } from '../../../shared/aturan/penonton';
import type { PendukungTampil } from '../../../shared/tangga/pendukung';
import type { PerSisi, Sisi } from '../../../shared/tangga/sisi';
import type { TitikGambar } from '../../jalur';
import type { KotakLayar } from '../keadaan';

// All points are on the screen, in canvas units.

export interface PendukungM extends Pendukung {
  av: string;
  /** When his joining was announced. */
  gabung?: number;
}

export type PendukungTim = PendukungTampil<PendukungM>;
export type AnggotaRegu = PendukungTim['tampil'][number];

/** The scene in which the spectators find their places. */
export interface MasukanRegu {
  /** Seconds since the last update. They also pass while a cutscene holds the engine's clock. */
  dt: number;
  /** The host's step, his feet, and his speed in steps a second. */
  p: number;
  host: TitikGambar;
  laju: number;
  /** The camera's zoom, and the height of the line that it looks at. */
  z: number;
  fokusY: number;
  tim: PerSisi<PendukungTim>;
  /** The top of a step's stone, good until the next call; null without one. */
  titikBatu(n: number): Readonly<TitikGambar> | null;
  hindar: readonly KotakLayar[];
  nMin: number;
  nMax: number;
  /** The teams whose supporters ride in a vehicle. */
  kendaraan: Partial<PerSisi<boolean>>;
  /** No head reaches above this. */
  atas: number;
}

/** A spectator, by his feet. */
export interface PenontonTampil extends TitikGambar {
  nama: string;
  tim: Sisi;
  /** His rank in his team. */
  i: number;
  /** He stands on a cloud; he cheers in the formation. */
  awan: boolean;
  formasi: boolean;
  /** The step of his seat. */
  n: number | null;
  o: AnggotaRegu;
}

/** Stands for the `n` supporters of a team who are not shown. */
export interface GelembungTim extends TitikGambar {
  tim: Sisi;
  n: number;
}

/** The next update refills it. */
export interface HasilRegu {
  penonton: PenontonTampil[];
  plus: GelembungTim[];
  /** How far the formation has gathered, 0 to 1. */
  F: number;
}

export interface ReguPenonton {
  update(masukan: MasukanRegu): HasilRegu;
  reset(): void;
}
