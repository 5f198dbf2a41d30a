import { URUT_PODIUM } from '../../shared/tangga/pendukung';
import { el, type Isi, kotak, type Simpul } from './simpul';

// How both overlays show a viewer. Addresses and colours come here cleaned.

const WARNA_NAMA = ['#ffd23f', '#5be37d', '#5ac8ff', '#ff8ad8', '#b98cff', '#ff9a3c'];

function warnaDariNama(nama: string): string {
  let hash = 0;
  for (const huruf of nama) hash = (hash * 31 + huruf.charCodeAt(0)) >>> 0;
  return WARNA_NAMA[hash % WARNA_NAMA.length];
}

/** A picture, or nothing without an address. */
export const gambar = (kelas: string, src: string, title = ''): Simpul | null =>
  src
    ? {
        ...el('img', kelas),
        kunci: src,
        atribut: { alt: '', referrerpolicy: 'no-referrer', src, ...(title && { title }) },
      }
    : null;

export interface Penonton {
  nama: string;
  avatar: string;
}

/** A viewer's picture, over the disc with an initial that shows when there is none. */
export function fotoPenonton({ nama, avatar }: Penonton, cincin = ''): Simpul {
  const [huruf = '?'] = nama.replace(/^@/, '');
  return {
    ...el('span', ['foto', cincin !== '' && 'bercincin'], huruf.toUpperCase(), gambar('', avatar)),
    gaya: `background:${warnaDariNama(nama)}${cincin && `;--cincin:${cincin}`}`,
  };
}

/** A name that is cut off at the end of its room, and whose writing direction is its own affair. */
export const namaPenonton = (nama: string): Simpul => el('bdi', 'nama', nama);

/** One step of a podium: who stands on it, above a pillar with the place. */
export const tempatPodium = (peringkat: number, ...isi: Isi[]): Simpul =>
  kotak(['tempat', `ke${peringkat}`], ...isi, kotak('pilar', String(peringkat)));

/** The first three of a list, the first in the middle. */
export const podium = <T>(daftar: readonly T[], tempat: (isi: T, peringkat: number) => Isi): Simpul =>
  kotak('podium', ...URUT_PODIUM.map((i) => i < daftar.length && tempat(daftar[i], i + 1)));
