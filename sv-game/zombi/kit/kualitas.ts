import type { Kualitas } from '../../runtime/jembatan/jembatan-aktif';

/** The value for a quality level; an unknown level counts as the middle one. */
export function nilaiKualitas<T>(kualitas: unknown, nilai: readonly [rendah: T, sedang: T, tinggi: T]): T {
  if (kualitas === 'rendah') return nilai[0];
  return kualitas === 'tinggi' ? nilai[2] : nilai[1];
}

/** For the renderer, which would take an unknown level as the highest. */
export const bersihkanKualitasZombi = (kualitas: unknown) =>
  nilaiKualitas<Kualitas>(kualitas, ['rendah', 'sedang', 'tinggi']);

/** On particle budgets, crowds and rates of emission. */
export const FAKTOR_PARTIKEL_ZOMBI: Readonly<Record<Kualitas, number>> = { rendah: 0.35, sedang: 0.7, tinggi: 1 };
