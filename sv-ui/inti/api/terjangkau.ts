import { alamatApi } from './permintaan';

const JEDA_PERIKSA_MS = 2000;
/** A dead network may swallow a request without a word. */
const BATAS_JAWAB_MS = 8000;

/** A small answer that needs no sign-in. */
export const ALAMAT_PERIKSA = `${alamatApi}/v1/publik/pengumuman`;

/** True when the address answers; of other origins no more can be seen than that they do. */
async function cekTerjangkau(alamat: string): Promise<boolean> {
  try {
    const signal = AbortSignal.timeout(BATAS_JAWAB_MS);
    const { ok, type } = await fetch(alamat, { mode: 'no-cors', cache: 'no-store', signal });
    return ok || type === 'opaque';
  } catch {
    return false;
  }
}

export interface OpsiTerjangkau {
  /** ms before the first look. */
  tunda?: number;
  /** It does not answer now. */
  saatPutus?: () => void;
}

/** Calls `lanjut` once, as soon as the address answers. Returns the function that ends the waiting. */
export function saatTerjangkau(
  alamat: string,
  lanjut: () => void,
  { tunda = JEDA_PERIKSA_MS, saatPutus }: OpsiTerjangkau = {},
): () => void {
  let berlaku = true;
  let timer = setTimeout(periksa, tunda);

  async function periksa() {
    const ada = await cekTerjangkau(alamat);
    if (!berlaku) return;
    if (ada) return lanjut();
    saatPutus?.();
    timer = setTimeout(periksa, JEDA_PERIKSA_MS);
  }

  return () => {
    berlaku = false;
    clearTimeout(timer);
  };
}
