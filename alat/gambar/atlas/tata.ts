import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import type { Lembar, Tata, Tempat } from './tipe';

/** Pixels between two frames, so that a scaled one takes nothing in from its neighbour. */
const JARAK = 2;
const LEBAR_DICOBA = [256, 384, 512, 768, 1024, 1536, 2048, 3072, 4096];
/** What the graphics of every phone can hold. */
const SISI_MAKS = 4096;

function terpakai(tempat: Tempat[]): Tata {
  return { w: Math.max(...tempat.map(({ x, w }) => x + w)), h: Math.max(...tempat.map(({ y, h }) => y + h)), tempat };
}

/** Null when they do not fit. A sheet that `tumbuh` grows with its frames, which can leave gaps that a full one uses. */
function kemas(tempat: readonly Tempat[], lebar: number, tinggi: number, tumbuh = true): Tata | null {
  if (tempat.some(({ w, h }) => w > lebar || h > tinggi)) return null;
  const kotak = tempat.map(({ w, h }) => ({ x: 0, y: 0, width: w, height: h }));
  const pengemas = new MaxRectsPacker<(typeof kotak)[number]>(lebar, tinggi, JARAK, {
    smart: tumbuh,
    pot: false,
    square: false,
  });
  // Added one by one, since the packer's own order among frames of equal size is not fixed.
  for (const satu of kotak.toSorted((a, b) => b.height - a.height || b.width - a.width)) pengemas.add(satu);
  if (pengemas.bins.length > 1) return null;
  return terpakai(tempat.map((satu, i) => ({ ...satu, x: kotak[i].x, y: kotak[i].y })));
}

function kemasTerkecil(tempat: readonly Tempat[]): Tata | undefined {
  const muat = LEBAR_DICOBA.flatMap((lebar) => kemas(tempat, lebar, SISI_MAKS) ?? []);
  return muat.sort((a, b) => a.w * a.h - b.w * b.h)[0];
}

function kisi(tempat: readonly Tempat[], kolom: number): Tata {
  const [{ w, h }] = tempat;
  const lain = tempat.find((satu) => satu.w !== w || satu.h !== h);
  if (lain) throw new Error(`${lain.id} is not ${w} × ${h} like the other cells`);
  return terpakai(tempat.map((satu, i) => ({ ...satu, x: (i % kolom) * w, y: Math.floor(i / kolom) * h })));
}

/** Where each frame lies in its sheet. It follows from the sizes alone, and is the same every time. */
export function tataLembar({ berkas, awalan = '', susun, size, bingkai }: Lembar): Tata {
  const tempat = bingkai.map((satu) => {
    const [w, h] = satu.size;
    const id = awalan + satu.kunci;
    if (![w, h].every((sisi) => Number.isInteger(sisi) && sisi > 0)) throw new Error(`${id} has the size ${w} × ${h}`);
    return { id, x: 0, y: 0, w, h, bingkai: satu };
  });
  if (!tempat.length) throw new Error(`${berkas} has no frame`);
  if (susun === 'utuh') return terpakai(tempat);
  if (susun) return kisi(tempat, susun.kolom);
  const tata = size ? (kemas(tempat, ...size) ?? kemas(tempat, ...size, false)) : kemasTerkecil(tempat);
  if (!tata) throw new Error(`the frames of ${berkas} do not fit into ${(size ?? [SISI_MAKS, SISI_MAKS]).join(' × ')}`);
  return size ? { ...tata, w: size[0], h: size[1] } : tata;
}
