import { ambilDefinisi } from './cat';
import { ambilBeku, type Baris } from './lapis';
import { POLA_SISIPAN, UKURAN_BEKU } from './sisipan';

/** The picture as one SVG text. What it takes in still stands in it by name. */
export function susunSvg({ size, kotak = size, layers }: Baris): string {
  const isi = layers.join('');
  const definisi = ambilDefinisi(isi);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${size[0]}" height="${size[1]}" viewBox="0 0 ${kotak.join(' ')}">${definisi && `<defs>${definisi}</defs>`}${isi}</svg>`;
}

const KOTAK_BEKU = [256, 256] as const;

/** All that it takes to draw one picture, without the table. */
export interface Tugas {
  path: string;
  size: readonly [number, number];
  /** Pixels a drawing unit. */
  skala: number;
  svg: string;
  /** The finished drawings that it takes in, each as an SVG text. */
  beku: Record<string, string>;
}

export function buatTugas(baris: Baris): Tugas {
  const beku: Record<string, string> = {};
  const kumpulkan = (svg: string) => {
    for (const [, jenis, nama] of svg.matchAll(POLA_SISIPAN)) {
      if (jenis === 'beku' && !Object.hasOwn(beku, nama)) {
        beku[nama] = susunSvg({
          path: nama,
          size: [UKURAN_BEKU, UKURAN_BEKU],
          kotak: KOTAK_BEKU,
          layers: [ambilBeku(nama)],
        });
        kumpulkan(beku[nama]);
      }
    }
  };
  const svg = susunSvg(baris);
  kumpulkan(svg);
  const { path, size, kotak = size } = baris;
  return { path, size, skala: size[0] / kotak[0], svg, beku };
}
