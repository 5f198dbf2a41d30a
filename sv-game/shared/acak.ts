/** Returns the next number in [0, 1). */
export type Acak = () => number;

/** A seeded source of chance (Mulberry32): the same seed gives the same sequence on every page. */
export function buatAcak(benih = 1): Acak {
  let keadaan = benih >>> 0;
  return () => {
    keadaan = (keadaan + 0x6d2b79f5) >>> 0;
    let t = keadaan;
    t = Math.imul(t ^ (t >>> 15), t | 1);
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61);
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** The Park–Miller generator, with which the river games lay out their scenery. The seed is a whole number from 1. */
export function buatAcakParkMiller(benih: number): Acak {
  const MODULUS = 2 ** 31 - 1;
  let keadaan = benih;
  return () => {
    keadaan = (keadaan * 16807) % MODULUS;
    return keadaan / MODULUS;
  };
}

/** Unseeded: for sparks and shakes, never for what a rule decides. */
export const acakAntara = (dari: number, ke: number): number => dari + (ke - dari) * Math.random();

/** Unseeded too, up to `jauh` on either side of zero. */
export const acakSekitar = (jauh: number): number => (2 * Math.random() - 1) * jauh;
