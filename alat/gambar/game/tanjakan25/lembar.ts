import { ATLAS } from '../../../../sv-game/shared/tanjakan/tabel-25d';
import { bingkai, type Rancangan } from '../../atlas/bingkai';
import type { Bingkai, Ciri, Lembar } from '../../atlas/tipe';

/** The sheet of a role, with that role's file, family and scale. */
export const lembar = (peran: keyof typeof ATLAS, grup: string, isi: readonly Bingkai[]): Lembar => ({
  berkas: ATLAS[peran].b,
  awalan: `${peran}.`,
  ciri: { k: ATLAS[peran].k, grup },
  bingkai: isi,
});

/** A flat drawing in pixels round its pivot. */
export const datar = (
  kunci: string,
  kotak: Rancangan['kotak'],
  gambar: Rancangan['gambar'],
  titik?: Rancangan['titik'],
  ciri?: Ciri,
): Bingkai => bingkai({ kunci, kotak, gambar, titik, ciri: { kunci, ...ciri } });
