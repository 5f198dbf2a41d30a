import { hafalkan, ingat } from '../../runtime/kanvas/hafalan';
import type { PerSisi, Sisi } from '../../shared/tangga/sisi';
import { PALET } from '../gaya';
import type { OpsiTeksHias } from '../seni/teks';

export { singkatkanNama as potongNama } from '../../shared/bersih/nama';

// Texts that are drawn in every frame are put together once.

export const PUTIH = '#FFFFFF';
export const TANDA_SISI: Readonly<PerSisi<string>> = { naik: '+', turun: '−' };
export const NAMA_SISI: Readonly<PerSisi<string>> = { naik: 'NAIK', turun: 'TURUN' };
export const WARNA_TEKS_SISI: Readonly<PerSisi<string>> = { naik: PALET.naikTeks, turun: PALET.turunTeks };

/** How many texts of one kind are remembered. */
export const TEKS_MAKS = 400;

/** A whole number, with a true minus sign. */
export const teksBulat = ingat((n: number) => (n < 0 ? `−${-n}` : String(n)));

/** A sender in a lane: the key of his chip and of his combo. */
export const kunciPengirim = hafalkan((nama: string, lajur: string) => `${nama}|${lajur}`, TEKS_MAKS);

/** Text options for both sides: NAIK's texts start at their x, TURUN's end there. */
export const rataSisi = (opsi: OpsiTeksHias): PerSisi<OpsiTeksHias> => ({
  naik: { ...opsi, align: 'left' },
  turun: { ...opsi, align: 'right' },
});

/** 1 for NAIK, which comes from the left, and -1 for TURUN. */
export const arahSisi = (sisi: Sisi): number => (sisi === 'naik' ? 1 : -1);

/** Sets the width limit of options that one text has to itself. */
export function dibatasi(opsi: OpsiTeksHias, maksW: number): OpsiTeksHias {
  opsi.maksW = maksW;
  return opsi;
}

export const teksLaju = ingat((laju: number) => `${laju}/dtk`);
