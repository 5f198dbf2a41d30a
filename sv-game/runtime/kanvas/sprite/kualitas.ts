import type { BentukSprite } from './tipe';

const KUALITAS = ['rendah', 'sedang', 'tinggi'] as const;
export type Kualitas = (typeof KUALITAS)[number];

export const SKALA_BITMAP: Readonly<Record<Kualitas, number>> = { rendah: 0.7, sedang: 1, tinggi: 1 };
/** A frame whose longer side is below this stays sharp at every quality. */
const SISI_KECIL = 64;

/** A quality by its name or its number; anything else is "sedang". */
export const kualitasAset = (nilai: unknown): Kualitas =>
  KUALITAS.find((nama, i) => nilai === nama || nilai === i) ?? 'sedang';

export const skalaBitmap = ({ w, h }: BentukSprite, kualitas: Kualitas, maks = 1): number =>
  Math.max(w, h) < SISI_KECIL ? 1 : Math.min(maks, SKALA_BITMAP[kualitas]);
