import { adalahRekam, type Rekam } from '../../../sv-game/shared/bersih/saring';

const TANPA_ISI: Rekam = Object.freeze({});

/**
 * A cleaner that reads each stored record once: they are replaced, never changed in place. Clean records come back as
 * they are.
 */
export function ingatBersih<T extends object>(bersihkan: (masuk: Rekam) => T): (masuk: unknown) => T {
  const ingatan = new WeakMap<object, T>();
  return (masuk) => {
    const kunci = adalahRekam(masuk) ? masuk : TANPA_ISI;
    let hasil = ingatan.get(kunci);
    if (!hasil) {
      hasil = bersihkan(kunci);
      ingatan.set(kunci, hasil).set(hasil, hasil);
    }
    return hasil;
  };
}
