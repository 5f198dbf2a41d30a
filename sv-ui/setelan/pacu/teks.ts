import { AMBANG_LEVEL } from '../../../sv-game/shared/hud/level';
import type { AturanPacu } from '../../../sv-game/shared/pacu';
import { formatAngka } from '../../inti/dasar/angka';

export function teksLamaLomba({ panjang, laju }: Pick<AturanPacu, 'panjang' | 'laju'>): string {
  // Rounded as a whole, or 299.85 s would read "4 menit 60 detik".
  const detik = Math.round(panjang / laju);
  return `${Math.floor(detik / 60)} menit ${detik % 60} detik`;
}

export const teksLevelPendayung = (): string =>
  AMBANG_LEVEL.map((koin, i) => {
    const ujung = i === 0 || i === AMBANG_LEVEL.length - 1;
    return `Lv${i + 2} ${formatAngka(koin)}${ujung ? ' koin' : ''}`;
  }).join(' · ');
