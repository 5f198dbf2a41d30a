import { mintaKodeMasuk } from '../../sambungan/akun/minta-kode';

// What the sign-in screens remember between them.

/** What the browser would not store: without it the code screen would not know whom it signs in. */
const salinan = new Map<string, string>();

/** Texts of this browsing session. */
export const penyimpananSesi = {
  get(kunci: string): string {
    try {
      return salinan.get(kunci) ?? sessionStorage.getItem(kunci) ?? '';
    } catch {
      return '';
    }
  },
  /** An empty text removes the key. */
  set(kunci: string, nilai: string): void {
    salinan.delete(kunci);
    try {
      if (nilai) sessionStorage.setItem(kunci, nilai);
      else sessionStorage.removeItem(kunci);
    } catch {
      salinan.set(kunci, nilai);
    }
  },
};

const KUNCI_EMAIL = 'sv_hp_email';
export const KUNCI_KODE_DEV = 'sv_hp_kode_dev';
/** When the last code was sent: ms since the epoch, as text. */
export const KUNCI_KIRIM_AT = 'sv_hp_kirim_at';
export const KUNCI_SETUJU = 'sv_hp_setuju';

export const emailMasukTersimpan = (): string => penyimpananSesi.get(KUNCI_EMAIL);
/** The sign-in code that a development service hands out. */
export const kodeDevTersimpan = (): string => penyimpananSesi.get(KUNCI_KODE_DEV);

export function sudahSetujuHp(): boolean {
  try {
    return localStorage.getItem(KUNCI_SETUJU) === '1';
  } catch {
    return false;
  }
}

/** Has the service send a sign-in code; only then the address counts as the one that signs in. */
export async function kirimKodeMasuk(email: string): Promise<{ devCode?: string }> {
  const jawaban = await mintaKodeMasuk(email);
  penyimpananSesi.set(KUNCI_EMAIL, email);
  penyimpananSesi.set(KUNCI_KODE_DEV, '');
  penyimpananSesi.set(KUNCI_KIRIM_AT, String(Date.now()));
  return jawaban;
}
