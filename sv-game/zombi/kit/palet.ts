/*
 * Keeps the colours that models and particles share. Solids take hex texts, while particles take
 * frozen triples of linear values that may pass 1. warnaPartikel leads from the first kind to the
 * second and remembers its answers in a map for the whole module.
 */
import { Color, type ColorRepresentation } from 'three';
import type { Warna3 } from '../../runtime/tiga-d/partikel';

export const WARNA_ZOMBI = {
  kulit: '#9fe0c4',
  rambut: '#17181c',
  celana: '#2c3a8c',
  sandal: '#2f5fd0',
  rantang: '#c9ced6',
  pipi: '#f3a0a0',
  /** Of the kitchen house. */
  kayuGelap: '#6e4122',
} as const;

export const WARNA_TIM_ZOMBI = {
  lapar: { terang: '#ffc145', utama: '#ff8a1f', gelap: '#e0560b' },
  kebun: { terang: '#a6e36a' },
} as const;

/**
 * Several entries point to WARNA_ZOMBI, so props that show the zombie's things follow a change
 * there. kayuGelap has a value of its own in each table.
 */
export const WARNA_PROPERTI_ZOMBI = {
  kayu: '#a8642c',
  kayuGelap: '#6e3a15',
  jerami: '#cbb059',
  krem: '#f3e6c8',
  karung: '#e3d3a8',
  biruKemeja: '#4a7fcf',
  biruKemejaGelap: '#2e5fa8',
  mint: WARNA_ZOMBI.kulit,
  rambut: WARNA_ZOMBI.rambut,
  celana: WARNA_ZOMBI.celana,
  sandal: WARNA_ZOMBI.sandal,
  rantang: WARNA_ZOMBI.rantang,
} as const;

/**
 * Frozen because one triple is handed to many callers; a write by one would recolour the others.
 */
const rgb = (r: number, g: number, b: number): Warna3 => Object.freeze([r, g, b] as const);

/** Linear colours; what passes 1 glows. */
export const WARNA_PARTIKEL_ZOMBI = {
  lapar: rgb(1.8, 0.9, 0.35),
  laparTerang: rgb(1.9, 1.35, 0.5),
  kebun: rgb(0.5, 1.4, 0.45),
  kebunTerang: rgb(1, 1.6, 0.55),
  debu: rgb(0.78, 0.66, 0.5),
  tanah: rgb(0.55, 0.4, 0.28),
  uap: rgb(1.2, 1.12, 1),
  daunKering: rgb(0.85, 0.6, 0.3),
  jerami: rgb(0.95, 0.85, 0.45),
  cabai: rgb(1.4, 0.4, 0.15),
  limau: rgb(0.95, 1.25, 0.4),
  merahMuda: rgb(1.6, 0.7, 1),
  amber: rgb(1.6, 1, 0.35),
  emas: rgb(1.9, 1.5, 0.45),
} as const;

const PARTIKEL = new Map<string, Warna3>();

/** A colour as a particle's, k times as bright. Ask once when a scene is built, not in every frame. */
export function warnaPartikel(warna: Exclude<ColorRepresentation, Color>, k = 1): Warna3 {
  // '#ffc145' with k = 1.5 gives the key '#ffc145|1.5'. The type keeps Color objects out, as they
  // would all turn into the same text.
  const kunci = `${warna}|${k}`;
  let hasil = PARTIKEL.get(kunci);
  if (!hasil) {
    const { r, g, b } = new Color(warna).multiplyScalar(k);
    hasil = rgb(r, g, b);
    PARTIKEL.set(kunci, hasil);
  }
  return hasil;
}
