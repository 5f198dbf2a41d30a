/*
 * Builds each cloud from two softly shaded layers: a tall heap of seven circles on a flat base,
 * and a lower heap of six in front.
 */
import { gradasi, liat } from '../../cat';
import { bulat, persegi, pulas, ulang } from '../../kuas';
import { taruh } from '../../lapis';
import { lukisan, sebar } from './gaya';
import type { BarisManifes } from './manifes';

/** A heap cloud with a flat base; each seed gives another. */
export function awan(w: number, h: number, benih: number) {
  const gumpalan = (n: number, besar: number, geseran: number) =>
    ulang(n, (i) => {
      const u = (i + 0.5) / n;
      // The sine makes the heap highest in the middle: for `h` 210 and `besar` 1 it gives 205.8
      // there, before the seed's variation.
      const puncak = besar * h * (0.3 + 0.68 * Math.sin(Math.PI * u) ** 1.5) * (0.78 + 0.22 * sebar(i, benih, geseran));
      // A capped circle no longer reaches the bottom, so `alas` has to fill the space beneath it.
      const r = Math.min(0.5 * puncak, 0.3 * h);
      return bulat(w * (0.06 + 0.88 * u), h - 4 - puncak + r, r);
    });
  const alas =
    persegi(0.04 * w, 0.72 * h, 0.92 * w, 0.28 * h - 4, 0.13 * h) + bulat(w / 2, 0.66 * h, 0.34 * w, 0.28 * h);
  const lembut = (d: string, bawah: string) =>
    taruh(pulas(d, gradasi(0, '#FFFFFF', bawah)), { saring: liat(16, '#8FB0E0', 0.4) });
  return lukisan(w, h, lembut(gumpalan(7, 1, 0) + alas, '#DCE9FB'), lembut(gumpalan(6, 0.6, 1), '#EEF5FF'));
}

/** The storm is made of these three. */
export const REAL_AWAN: Readonly<Record<string, BarisManifes>> = {
  awan1: [awan(420, 210, 1), { m: 3.6 }],
  awan2: [awan(400, 210, 2), { m: 2.8 }],
  awan4: [awan(400, 230, 4), { m: 3.2 }],
};
