import type { Kualitas } from '../runtime/jembatan/jembatan-aktif';

export interface PresetKualitas {
  nama: Kualitas;
  /** Particles that may live at once. */
  partikel: number;
  /** The canvas's highest pixel ratio. */
  dpr: number;
  awan: number;
  paralaks: number;
  /** Stair decals, light rays, ornaments of the HUD. */
  dekal: boolean;
  sinar: boolean;
  hiasHud: boolean;
  /** The pictures that are loaded. */
  aset: Kualitas;
}

// biome-ignore format: a table
export const PRESET_KUALITAS: readonly Readonly<PresetKualitas>[] = [
  { nama: 'rendah', partikel: 90, dpr: 1, awan: 6, paralaks: 0, dekal: false, sinar: false, hiasHud: false, aset: 'rendah' },
  { nama: 'sedang', partikel: 160, dpr: 1.25, awan: 10, paralaks: 2, dekal: true, sinar: true, hiasHud: true, aset: 'sedang' },
  { nama: 'tinggi', partikel: 220, dpr: 1.5, awan: 14, paralaks: 3, dekal: true, sinar: true, hiasHud: true, aset: 'tinggi' },
];

export const INDEKS_KUALITAS: Readonly<Record<Kualitas, number>> = { rendah: 0, sedang: 1, tinggi: 2 };
