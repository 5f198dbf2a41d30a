import type { AlasanMenang, HasilRonde } from './tipe';

interface JudulHasil {
  judul: string;
  sub: string;
}

/** Titles of rounds that ended by a win mode's own rules; the others are named by each view. */
export const JUDUL_ALASAN: Readonly<Partial<Record<AlasanMenang, JudulHasil>>> = {
  tembokFinis: { judul: 'TEMBOK FINIS JEBOL!', sub: 'Tim Maju menjebol tembok finis' },
  zonaStart: { judul: 'KALAH', sub: 'Bertahan di zona start sampai hitungan habis' },
};

/** The side view has walls at both ends, and no fuel station. */
export const JUDUL_2D: Readonly<Record<Exclude<HasilRonde, ''>, JudulHasil>> = {
  menang: { judul: 'MENANG!', sub: 'Bertahan di finis' },
  kalah: { judul: 'TEMBOK JEBOL!', sub: 'Tim Mundur menjebol tembok start' },
};
