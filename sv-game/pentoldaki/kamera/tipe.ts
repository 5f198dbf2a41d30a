import type { KeadaanPentoldaki } from '../inti';
import type { TataPentoldaki } from '../rupa';

export interface KameraPentoldaki {
  /** The canvas in CSS pixels. */
  W: number;
  H: number;
  tegak: boolean;
  tata: TataPentoldaki;
  /** Share of the height that is kept free at the top. */
  atas: number;
  /** Pixels a metre at zoom 1. */
  K: number;
  /** Where the ground at the camera's point lies on the screen; `CX0` is `CX` at zoom 1. */
  CX0: number;
  CX: number;
  CY: number;
  /** The metre that it looks at. */
  x: number;
  /** The zoom, and the one it is going to. */
  z: number;
  zTo: number;
  /** The cart's speed, smoothed. */
  v: number;
  /** A close-up holds until this `tv`, on this metre if it has one. */
  dekatSampai: number;
  dekatX: number | null;
  /** What the cinematic wants to see. */
  sin: { x: number; z: number } | null;
  /** The shake's strength, and its offset in pixels. */
  getar: number;
  gx: number;
  gy: number;
  /** Its own clock, in seconds. */
  tv: number;

  ukur(W: number, H: number, atas?: number): void;
  /** The canvas pixel of a metre along the slope, and of a height. */
  keX(x: number): number;
  keY(tinggi: number): number;
  /** Whether a figure of so many pixels a metre, standing at this x of the canvas, can reach into it. */
  tampak(layarX: number, meter: number): boolean;
  /** Pixels a metre at the present zoom. */
  skala(): number;
  /** The metres at the screen's edges, with some to spare. */
  kiri(): number;
  kanan(): number;
  /** The canvas y of a share of the height that the top space leaves. */
  yPita(bagian: number): number;
  dekat(zoom?: number, detik?: number, x?: number | null): void;
  /** Without a metre it ends the cinematic's framing. */
  sinema(x?: number | null, zoom?: number, potong?: boolean): void;
  guncang(kuat: number): void;
  /** A cut. */
  potong(x: number): void;
  /** Once a drawn frame, before any painting. */
  perbarui(dt: number, S: KeadaanPentoldaki): void;
}
