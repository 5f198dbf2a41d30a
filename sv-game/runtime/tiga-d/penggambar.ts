import type { PerspectiveCamera, Scene, WebGLRenderer } from 'three';
import type { Kualitas } from '../jembatan/jembatan-aktif';

/** What a quality level allows; the worlds of the games size themselves by it. */
export interface PresetGambar {
  /** Factor on particles, crowds and plants, 1 at full quality. */
  partikel: number;
  /** Side of the sun's square shadow map in pixels. */
  shadow: number;
  /** The most pixels that are drawn: short and long side. */
  px: readonly [number, number];
  bloom: boolean;
}

export interface Penggambar3d {
  readonly renderer: WebGLRenderer;
  readonly q: PresetGambar;
  /** Once, when the first scene is built. */
  setup(scene: Scene, camera: PerspectiveCamera): void;
  /** Fits the drawing buffer to the canvas and the camera's aspect to it. */
  resize(camera: PerspectiveCamera): void;
  render(dt: number): void;
  /** A short swell of the glow; strengths 0.25 to 1.4. */
  pulseBloom(kuat: number): void;
  /** Cinema look: weight 0 to 1, height of each black bar as a part of the screen's height. */
  sinema(bobot: number, bilah: number): void;
}
export type Pengolah3d = Penggambar3d;
export type Render3d = Penggambar3d;

/** The renderer that all 3D games share. */
export declare function buatPenggambar3d(kanvas: HTMLCanvasElement, kualitas?: Kualitas | string | null): Penggambar3d;
