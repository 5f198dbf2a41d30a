import { adalahRekam, type Rekam } from '../shared/bersih/saring';

export type Penyimpanan = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;

/** The page's web storage, or null where the browser blocks it (the mere access may throw). */
export function ambilPenyimpanan(jenis: 'localStorage' | 'sessionStorage'): Storage | null {
  try {
    return globalThis[jenis] ?? null;
  } catch {
    return null;
  }
}

/** A stored text, "" when there is none or it cannot be read. */
export function bacaTeks(penyimpanan: Penyimpanan | null, kunci: string): string {
  try {
    return penyimpanan?.getItem(kunci) ?? '';
  } catch {
    return '';
  }
}

export function tulisTeks(penyimpanan: Penyimpanan | null, kunci: string, isi: string): boolean {
  try {
    penyimpanan?.setItem(kunci, isi);
    return penyimpanan !== null;
  } catch {
    return false;
  }
}

export function hapusSimpanan(penyimpanan: Penyimpanan | null, kunci: string) {
  try {
    penyimpanan?.removeItem(kunci);
  } catch {
    // What cannot be removed is refused by its age or session when it is read.
  }
}

export function uraiJson(teks: unknown): unknown {
  try {
    return JSON.parse(String(teks));
  } catch {
    return undefined;
  }
}

export function bacaRekam(penyimpanan: Penyimpanan | null, kunci: string): Rekam | null {
  const isi = uraiJson(bacaTeks(penyimpanan, kunci));
  return adalahRekam(isi) ? isi : null;
}
