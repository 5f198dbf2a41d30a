import type { AturanPacu } from '../../../sv-game/shared/pacu';

export function teksLamaLomba({ panjang, laju }: Pick<AturanPacu, 'panjang' | 'laju'>): string {
  // Rounded as a whole, or 299.85 s would read "4 menit 60 detik".
  const detik = Math.round(panjang / laju);
  return `${Math.floor(detik / 60)} menit ${detik % 60} detik`;
}
