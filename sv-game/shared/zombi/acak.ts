import type { Acak } from '../acak';

/** The linear congruential source that scatters speckles, sparkles and confetti the same way on every page. */
export function buatAcakZombi(benih: number): Acak {
  let keadaan = benih >>> 0 || 1;
  return () => {
    keadaan = (Math.imul(keadaan, 1664525) + 1013904223) >>> 0;
    return keadaan / 2 ** 32;
  };
}
