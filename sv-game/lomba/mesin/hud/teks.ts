import { ingat, ingatUntuk } from '../../../runtime/kanvas/hafalan';
import { denganElipsis } from '../../../shared/bersih/nama';
import { besarMeter, fmtMeter } from '../../../shared/lomba';
import { type OpsiTeksLomba, ukurTeksLomba } from '../kanvas';

// Texts that are drawn every frame are put together once.

export { ingat, ingatUntuk };

/** A text round a distance's size, made anew only when the figure that shows changes. */
export function ingatMeter(awal: string, akhir: string): (meter: number) => string {
  const teks = ingat((meter: number) => awal + fmtMeter(meter) + akhir);
  return (meter) => {
    const besar = besarMeter(meter);
    return teks(besar < 10 ? Math.round(besar * 10) / 10 : Math.round(besar));
  };
}

export const angkaMeter = ingatMeter('', '');
export const jarakMeter = ingatMeter('', ' m');
/** Always with a plus: the colour tells the side. */
export const teksUnggul = ingatMeter('+', ' m');
export const teksBulat = ingat((n: number) => String(n));
export const teksKali = ingat((n: number) => `×${n}`);

/** The smallest size of a name that can be read on a phone, in stage units. */
export const NAMA_TERKECIL = 15;
/** A line with a name shrinks to this share of its size, if it can still be read; beyond that the name is cut. */
const SUSUT_MAKS = 0.72;

/** A line in the text font whose name is shortened so far that the line fits and can still be read. */
export function muatNama(nama: string, px: number, maksW: number, awal = '', akhir = ''): string {
  const terkecil = Math.min(px, Math.max(NAMA_TERKECIL, Math.round(px * SUSUT_MAKS)));
  const muat = (baris: string) => ukurTeksLomba(baris, terkecil, 'teks') <= maksW;
  if (muat(awal + nama + akhir)) return awal + nama + akhir;
  const huruf = [...nama];
  const potong = (n: number) => awal + denganElipsis(huruf.slice(0, n).join('').trimEnd()) + akhir;
  let [bisa, tidak] = [1, huruf.length];
  while (tidak - bisa > 1) {
    const tengah = (bisa + tidak) >> 1;
    if (muat(potong(tengah))) bisa = tengah;
    else tidak = tengah;
  }
  return potong(bisa);
}

/** The name on a tag with `ruang` for it, which grows up to `maks` before the name is cut. */
export function muatLabel(nama: string, px: number, ruang: number, maks: number) {
  const lebar = Math.min(maks, Math.max(ruang, ukurTeksLomba(nama, Math.min(px, NAMA_TERKECIL), 'teks')));
  return { lebar, teks: muatNama(nama, px, lebar) };
}

const DIBATASI: OpsiTeksLomba = {};

/** Text options with a width limit, in one record that holds until the next call. */
export function selebar(maksW: number, opsi?: OpsiTeksLomba): OpsiTeksLomba {
  DIBATASI.maksW = maksW;
  DIBATASI.huruf = opsi?.huruf;
  DIBATASI.align = opsi?.align;
  DIBATASI.tebal = opsi?.tebal;
  DIBATASI.bayang = opsi?.bayang;
  return DIBATASI;
}

export const KIRI: OpsiTeksLomba = { align: 'left' };
export const KANAN: OpsiTeksLomba = { align: 'right' };
export const TEKS: OpsiTeksLomba = { huruf: 'teks' };
export const TEKS_KIRI: OpsiTeksLomba = { huruf: 'teks', align: 'left' };
export const TEKS_KANAN: OpsiTeksLomba = { huruf: 'teks', align: 'right' };
export const TEKS_TIPIS: OpsiTeksLomba = { huruf: 'teks', tebal: 3 };

/** The colour of a count below zero and of a warning. */
export const MERAH_HUD = '#FF8A80';
