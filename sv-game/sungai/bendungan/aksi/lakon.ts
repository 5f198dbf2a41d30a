import { MathUtils, type Object3D, type Vector3 } from 'three';
import type { OpsiBunyi } from '../../../shared/suara/mesin';
import type { DuniaBendungan } from '../dunia';

export type NamaModel = 'heli' | 'truk' | 'kapalIkan' | 'kapalSedot' | 'bebek' | 'berang';

/** What the actors play with. */
export interface Panggung {
  dunia: DuniaBendungan;
  /** A seeded number between two bounds. */
  ac(a: number, b: number): number;
  bunyi(nama: string, opsi?: OpsiBunyi): void;
  /** A burst of `n` drops: how high they fly, how wide they start, how fast they go downstream. */
  sembur(x: number, y: number, z: number, n: number, angkat: number, jari: number, maju: number): void;
  guncang(kuat: number): void;
  /** Puts a copy of a model into `induk` once it has loaded; never, when it fails. */
  pakai(nama: NamaModel, induk: Object3D, lalu?: (salinan: Object3D) => void): void;
  taruhBeton(x: number): void;
  /** The middle of the wall is gone. */
  readonly runtuh: boolean;
  /** `x`, or a place beside the gap where the wall no longer stands there. */
  diTembok(x: number): number;
}

/** The present frame of an actor. */
export interface Saat {
  /** Seconds since its start, in the frame before and now. */
  lalu: number;
  t: number;
  dt: number;
  /** Sixtieths of a second that have begun in this frame: what happens "every frame" happens so often. */
  ketuk: number;
}

/** One scene, built once into its group and played again and again. */
export interface Lakon {
  dur: number;
  /** `c` counts all actors so far, `n` is the number of actions. */
  mulai(c: number, n: number): void;
  update(saat: Saat): void;
}

export type PembuatLakon = (P: Panggung, grup: Object3D, label: Vector3) => Lakon;

/** From 0 to 1, softly, between two moments. */
export const halus = MathUtils.smoothstep;

/** True in the one frame that passes a moment. */
export const lewat = ({ lalu, t }: Saat, kapan: number): boolean => lalu < kapan && t >= kapan;
