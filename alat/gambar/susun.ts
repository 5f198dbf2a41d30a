import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { ambilDefinisi } from './cat';
import { ambilBeku, type Baris } from './lapis';

export const FOLDER_EMOJI = join(
  dirname(createRequire(import.meta.url).resolve('@lobehub/fluent-emoji-3d/package.json')),
  'assets',
);
export const UKURAN_BEKU = 640;

/** A picture that a drawing takes in by name: an emoji, or a drawing that is finished beforehand. */
export const POLA_SISIPAN = /href="(emoji|beku):([\w-]+)" width="([\d.]+)"/g;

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
  emoji: string[];
}

export function buatTugas(baris: Baris): Tugas {
  const beku: Record<string, string> = {};
  const emoji = new Set<string>();
  const kumpulkan = (svg: string) => {
    for (const [, jenis, nama] of svg.matchAll(POLA_SISIPAN)) {
      if (jenis === 'emoji') emoji.add(nama);
      else if (!Object.hasOwn(beku, nama)) {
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
  return { path, size, skala: size[0] / kotak[0], svg, beku, emoji: [...emoji] };
}
