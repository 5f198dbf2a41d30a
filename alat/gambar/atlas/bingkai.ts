import type { Titik } from '../../../sv-game/runtime/kanvas/sprite/tipe';
import type { Bingkai, Lembar } from './tipe';

type Koordinat = readonly number[];

/** A frame in the units of its drawing, around whatever origin suits that. */
export interface Rancangan extends Pick<Bingkai, 'kunci' | 'gambar' | 'luar' | 'ciri'> {
  /** The part of the drawing that the frame shows; outlines and shadows need room in it. */
  kotak: readonly [kiri: number, atas: number, kanan: number, bawah: number];
  /** Pixels a unit. */
  skala?: number;
  /** The drawing's origin, unless given. */
  pivot?: Titik;
  /** Points and lists of points. Numbers after x and y are lengths: a radius, or a width and a height. */
  titik?: Readonly<Record<string, Koordinat | readonly Koordinat[]>>;
}

export const isiBingkai = ({ gambar }: Pick<Bingkai, 'gambar'>) => (typeof gambar === 'string' ? gambar : gambar());

const berupaDaftar = (nilai: Koordinat | readonly Koordinat[]): nilai is readonly Koordinat[] =>
  typeof nilai[0] !== 'number';

/** Turns a drawing with its points into a frame, so that both go through the same shift and scale. */
export function bingkai({ kotak, skala = 1, pivot = [0, 0], titik, ...sisa }: Rancangan): Bingkai {
  const [kiri, atas, kanan, bawah] = kotak;
  const piksel = (nilai: Koordinat) => nilai.map((angka, i) => (angka - ([kiri, atas][i] ?? 0)) * skala);
  const [x, y] = piksel(pivot);
  const sisi = (panjang: number) => Math.ceil(panjang * skala - 1e-6);
  const semuaTitik = Object.entries(titik ?? {}).map(
    ([nama, nilai]) => [nama, berupaDaftar(nilai) ? nilai.map(piksel) : piksel(nilai)] as const,
  );
  return {
    ...sisa,
    size: [sisi(kanan - kiri), sisi(bawah - atas)],
    pivot: [x, y],
    titik: titik && Object.fromEntries(semuaTitik),
    gambar: () => `<g transform="scale(${skala}) translate(${-kiri} ${-atas})">${isiBingkai(sisa)}</g>`,
  };
}

/** A file that is one frame. */
export const utuh = (berkas: string, satu: Bingkai): Lembar => ({ berkas, susun: 'utuh', bingkai: [satu] });
