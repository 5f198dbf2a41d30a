// The kinds of row in the sheets of the gifts' characters and props.
import { bingkai, type Rancangan } from '../../../atlas/bingkai';
import type { Bingkai } from '../../../atlas/tipe';
import { stiker, taruh } from '../../../lapis';
import { keping } from '../dunia/keping';
import { GARIS } from '../gaya';
import type { Titik } from './bentuk';

export type Kotak = Rancangan['kotak'];

/** A posed character: its drawing, and the points that the drawing put its parts at. */
export interface Sosok {
  gambar: () => string;
  titik: Readonly<Record<string, Titik>>;
}

/** All rows of one gift's character. */
export interface Tokoh {
  /** Frames that are a file each, by that file's name. */
  utuh?: Readonly<Record<string, Bingkai>>;
  aksi: readonly Bingkai[];
  kartu: Bingkai;
}

/** A prop, drawn in canvas units round its pivot; `logis` is the scale at which it sits on the host. */
export const properti = (
  kunci: string,
  logis: number,
  kotak: Kotak,
  gambar: () => string,
  titik?: Rancangan['titik'],
) => keping({ kunci, logis, kotak, gambar, titik });

/** A hero that fills its file. It is posed in the file's pixels. */
export const pahlawan = (kunci: string, [w, h]: Titik, { gambar, titik }: Sosok, ciri?: Bingkai['ciri']): Bingkai => ({
  ...{ kunci, gambar, titik, size: [w, h], pivot: [w / 2, h] },
  ciri: { jenis: 'splash', sub: 'bawah', ...ciri },
});

/** A pose of a side card. The poses of one character stand on the same origin, so that a change of pose does not jump. */
export function samping(kunci: string, kotak: Kotak, skala: number, { gambar, titik }: Sosok): Bingkai {
  const [kiri, atas, kanan, bawah] = kotak;
  return bingkai({
    ...{ kunci, kotak, skala, gambar, pivot: [(kiri + kanan) / 2, (atas + bawah) / 2] },
    titik: { ...titik, bawahTengah: [0, 0] },
    ciri: { jenis: 'splash', sub: 'samping' },
  });
}

/** Widens the outline of a character that is shown far smaller than it was drawn. */
export const pertebal = (gambar: string, tebal: number) => stiker(gambar, [tebal, GARIS]);

/** A head for badges and ribbons; `tengah` is the point of the head that comes to the card's middle. */
export const kartuWajah = (lajur: string, kepala: () => string, tengah: Titik, skala: number): Bingkai =>
  bingkai({
    kunci: `${lajur}.kartu-wajah`,
    kotak: [-64, -64, 64, 64],
    gambar: () => taruh(kepala(), { x: -tengah[0] * skala, y: -tengah[1] * skala, skala }),
    ciri: { jenis: 'splash', sub: 'kartu-wajah' },
  });
