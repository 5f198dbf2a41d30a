import { keadaanTangga as S } from '../keadaan';
import { KATALOG_M } from '../lajur';

/**
 * Runs a piece of the cutscene as if its camera phase had not begun, when it belongs to a new action: that one arrives
 * by its own animation, and neither the rocket nor the dragon may fly for it.
 */
export function tanpaKameraSinema<A, B = undefined>(kerja: (a: A, b: B) => void, a: A, b: B) {
  const { sinema } = S;
  if (!sinema?.kamera || !sinema.km || !KATALOG_M[sinema.km].baru) return kerja(a, b);
  sinema.kamera = false;
  try {
    kerja(a, b);
  } finally {
    sinema.kamera = true;
  }
}
