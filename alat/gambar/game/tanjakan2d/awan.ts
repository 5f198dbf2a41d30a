import { bulat, persegi, ulang } from '../../kuas';
import { lukisan, pejal, sebar } from './gaya';
import type { BarisManifes } from './manifes';

/** A heap cloud with a flat base; each seed gives another. */
export function awan(w: number, h: number, benih: number) {
  const gumpalan = (n: number, besar: number, geseran: number) =>
    ulang(n, (i) => {
      const u = (i + 0.5) / n;
      const puncak = besar * h * (0.3 + 0.68 * Math.sin(Math.PI * u) ** 1.5) * (0.78 + 0.22 * sebar(i, benih, geseran));
      const r = Math.min(0.5 * puncak, 0.3 * h);
      return bulat(w * (0.06 + 0.88 * u), h - 4 - puncak + r, r);
    });
  const alas =
    persegi(0.04 * w, 0.72 * h, 0.92 * w, 0.28 * h - 4, 0.13 * h) + bulat(w / 2, 0.66 * h, 0.34 * w, 0.28 * h);
  return lukisan(w, h, pejal(gumpalan(7, 1, 0) + alas, '#E4EEFF', 18), pejal(gumpalan(6, 0.6, 1), '#F4F8FF', 12));
}

/** The storm is made of these three. */
export const REAL_AWAN: Readonly<Record<string, BarisManifes>> = {
  awan1: [awan(420, 240, 1), { m: 3.6 }],
  awan2: [awan(400, 210, 2), { m: 2.8 }],
  awan4: [awan(400, 230, 4), { m: 3.2 }],
};
