/*
 * Builds the road as a height function of x with its slope; the seed shifts the phases of three
 * sine waves, so equal seeds give equal hills.
 */
import { jepit } from '../../shared/bersih/saring';
import { DASAR_TANJAKAN } from '../../shared/tanjakan/tabel';
import type { Lintasan } from '../tipe';

const halus = (t: number) => {
  const u = jepit(t, 0, 1);
  return u * u * (3 - 2 * u);
};

/** A hill road: flat at the start wall, hills that grow along the way, a level run-out at the finish. */
export function buatLintasan(seed = 1, panjang: number = DASAR_TANJAKAN.panjang): Lintasan {
  const level = 0.028 * panjang;
  const p1 = 1.7 * seed;
  const p2 = 2.9 * seed + 1;
  const p3 = 0.83 * seed + 2;

  function h(x: number) {
    if (x <= 25) return 0;
    // Rises from 0 to 1 between 70 and 10 m before the finish, blending the hills into the level
    // run-out.
    const datar = halus((x - (panjang - 70)) / 60);
    if (datar === 1) return level;
    const m = Math.min(x, panjang);
    const gelombang = 0.55 * Math.sin(x / 31 + p1) + 0.3 * Math.sin(x / 13.7 + p2) + 0.15 * Math.sin(x / 7.3 + p3);
    const bukit = 0.028 * m + halus((x - 40) / 260) * (5 + (7 * m) / panjang) * gelombang;
    return bukit * halus((x - 25) / 55) * (1 - datar) + level * datar;
  }

  return {
    h,
    // Slope measured across 0.1 m around x.
    dh: (x) => (h(x + 0.05) - h(x - 0.05)) / 0.1,
    panjang,
    finish: panjang,
    ujung: panjang + DASAR_TANJAKAN.zonaFinish,
    tembok: 0,
    level,
    seed,
  };
}
