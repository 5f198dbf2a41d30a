import type { EntriAtlas, Titik } from '../../../runtime/kanvas/sprite/tipe';
import type { Kotak, UkuranBingkai } from './daftar';

/** A point of a frame from its pivot, on the stage. */
export const dariPivot = ({ pivot }: EntriAtlas, [x, y]: readonly number[], skala: number): Titik => [
  (x - pivot[0]) * skala,
  (y - pivot[1]) * skala,
];

/** A frame as a set shows it: its scale, and how far it is moved along x. */
export interface BingkaiTampil {
  entri: EntriAtlas;
  skala: number;
  geser?: number;
}

function ukur({ entri, skala, geser = 0 }: BingkaiTampil) {
  const titik = new Map<string, Titik>();
  for (const [nama, nilai] of Object.entries({ ...entri.titik, pivot: entri.pivot })) {
    if (!Array.isArray(nilai)) continue;
    const [x, y] = dariPivot(entri, nilai, skala);
    titik.set(nama, [x + geser, y]);
  }
  const kotak: Kotak = [entri.w * skala, entri.h * skala];
  return { titik, kotak };
}

/** The points and sizes of a set's frames, worked out once: the scenes ask for them in every frame. */
export function ukurBingkai(bingkai: ReadonlyMap<string, BingkaiTampil>): UkuranBingkai {
  const ukuran = new Map([...bingkai].map(([nama, satu]) => [nama, ukur(satu)]));
  return {
    titik: (nama, titik) => ukuran.get(nama)?.titik.get(titik) ?? null,
    kotak: (nama) => ukuran.get(nama)?.kotak ?? null,
  };
}

/** A frame's name without its sheet's. */
export const namaBingkai = (id: string): string => id.slice(id.indexOf('.') + 1);
