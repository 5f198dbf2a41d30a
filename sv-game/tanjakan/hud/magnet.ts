import { jepit } from '../../shared/bersih/saring';
import type { KotakBidang } from '../tipe';

const TETAP = [0, 0.022, 0.5, 0.978, 1];
/** How near a line pulls, px. */
const JANGKAUAN = 7;

/** Moves a span so that its start, middle or end lies on the nearest line within reach. */
function tarikKe(awal: number, panjang: number, garis: readonly number[], jangkauan: number) {
  let terdekat = jangkauan;
  let hasil = { awal, garis: null as number | null };
  for (const titik of [0, panjang / 2, panjang]) {
    for (const g of garis) {
      const jarak = Math.abs(awal + titik - g);
      if (jarak >= terdekat) continue;
      terdekat = jarak;
      hasil = { awal: g - titik, garis: g };
    }
  }
  return hasil;
}

const garisTepi = (awal: number, panjang: number) => [awal, awal + panjang / 2, awal + panjang];

/** Snaps a moved box to the screen's lines and to the edges and middles of the other boxes. */
export function tempelkan(kotak: KotakBidang, lain: readonly KotakBidang[], W: number, H: number) {
  const tegak = [...TETAP, ...lain.flatMap(({ x, w }) => garisTepi(x, w))];
  const datar = [...TETAP, ...lain.flatMap(({ y, h }) => garisTepi(y, h))];
  const x = tarikKe(kotak.x, kotak.w, tegak, JANGKAUAN / W);
  const y = tarikKe(kotak.y, kotak.h, datar, JANGKAUAN / H);
  return { x: x.awal, y: y.awal, garisX: x.garis, garisY: y.garis };
}

/** Keeps a box inside the HUD. */
export const dalamLayar = (awal: number, panjang: number): number => jepit(awal, 0, Math.max(0, 1 - panjang));
