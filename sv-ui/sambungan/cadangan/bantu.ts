import { berbatas } from '../../../sv-game/shared/tunggu';

/** Log lines that would come again and again are written the first time only. */
export function buatCatatSekali(log: (teks: string) => void): (kunci: string, teks: string) => void {
  const sudah = new Set<string>();
  return (kunci, teks) => {
    if (sudah.has(kunci)) return;
    sudah.add(kunci);
    log(teks);
  };
}

export type CatatSekali = ReturnType<typeof buatCatatSekali>;

export function teksGalat(galat: unknown): string {
  const { code, message } = Object(galat) as Record<string, unknown>;
  return String(code || message || 'galat').slice(0, 80);
}

export const BATAS_WAKTU = 'batas_waktu';

/** The promise, or a failure with `batas_waktu` when it takes longer. */
export const batasi = <T>(janji: Promise<T>, ms: number): Promise<T> => berbatas(janji, ms, BATAS_WAKTU);
