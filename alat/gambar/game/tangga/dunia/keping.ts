// Rows of the world's sheets. A piece is drawn in canvas units, at the size at which the game shows it, so that all
// outlines come out equally wide on screen.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { bingkai, type Rancangan } from '../../../atlas/bingkai';
import type { Bingkai } from '../../../atlas/tipe';

interface Keping extends Omit<Rancangan, 'skala' | 'pivot'> {
  /** The scale at which the game draws it. A `logis` in `ciri` goes into the table in its place. */
  logis: number;
}

/** A piece whose pivot is its drawing's origin. */
export const keping = ({ logis, ciri, ...sisa }: Keping): Bingkai =>
  bingkai({ ...sisa, skala: 1 / logis, ciri: { hadap: 'netral', logis, ...ciri } });

export const ASAL: Titik = [0, 0];

/** A piece that stands on its origin. */
export const berdiri = (satu: Keping) =>
  keping({ ...satu, titik: { alasTengah: ASAL, atasTengah: [0, satu.kotak[1]], ...satu.titik } });

/** A piece that floats or hangs. */
export function mengambang(satu: Keping): Bingkai {
  const [, atas, , bawah] = satu.kotak;
  return keping({ ...satu, titik: { massa: [0, (atas + bawah) / 2], bawahTengah: [0, bawah], ...satu.titik } });
}

/** Puts rows into one family, which is both the middle of their ids and their sub-group. */
export const keluarga = (nama: string, baris: readonly Bingkai[]): Bingkai[] =>
  baris.map((satu) => ({ ...satu, kunci: `${nama}.${satu.kunci}`, ciri: { sub: nama, ...satu.ciri } }));

/** The letter that tells variant i from its fellows. */
export const huruf = (i: number) => 'abcdef'[i];
