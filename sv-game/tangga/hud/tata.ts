import { ruangAtas } from '../kamera/layar';
import { keadaanTangga as S } from '../keadaan';
import { TINGGI } from '../tetapan';

// The places of the HUD that others keep clear of, or draw over.

/** The coin bar's row. */
export const BARIS_KOIN = { x: 20, lebar: 604, tinggi: 38 } as const;
export const yBarisKoin = (): number => 0.285 * TINGGI + ruangAtas();

/** The middle of the duel bar. */
export const yBarAdu = (): number => (S.fokus + 0.085) * TINGGI + ruangAtas() / 2;
