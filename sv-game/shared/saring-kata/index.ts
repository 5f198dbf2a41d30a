import { cariKataKasar, type Temuan } from './cari';
import { adaSimbol, type IndeksKata, indeksBawaan, indeksKustom } from './indeks';
import { buangTakTerlihat, TEKS_SARING_MAKS } from './lipat';

export interface PenyaringKata {
  /** How many of the streamer's words were taken. */
  jumlah: number;
  ada(teks: string): boolean;
  /** The first 1000 characters of the text with every bad word masked. */
  samarkan(teks: string, samaran?: (kata: string) => string): string;
}

/** Keeps the first letter; of a symbol nothing. */
function samaranBawaan(kata: string): string {
  const huruf = buangTakTerlihat(kata);
  if (!huruf.length || adaSimbol(huruf[0])) return '*'.repeat(Math.max(1, huruf.length));
  return huruf[0] + '*'.repeat(Math.max(1, huruf.length - 1));
}

/** Overlapping finds as one, in the order of the text. */
function gabungTemuan(temuan: Temuan[]): Temuan[] {
  const hasil: Temuan[] = [];
  for (const isi of temuan.toSorted((x, y) => x.a - y.a || y.b - x.b)) {
    const akhir = hasil.at(-1);
    if (akhir && isi.a < akhir.b) akhir.b = Math.max(akhir.b, isi.b);
    else hasil.push({ ...isi });
  }
  return hasil;
}

/**
 * A filter for the streamer's words and, unless `bawaan` is off, the built-in ones. It also finds words that viewers
 * disguise: spelled out, held down, with digits or letters of other scripts, and with affixes.
 */
export function buatPenyaringKata(kata: readonly unknown[] = [], { bawaan = true } = {}): PenyaringKata {
  const { indeks, jumlah } = indeksKustom(kata);
  const semua: IndeksKata[] = bawaan ? [indeksBawaan().kasar, indeks] : [indeks];
  const kecuali = bawaan ? indeksBawaan().kecuali : null;

  return {
    jumlah,
    ada(teks) {
      try {
        return cariKataKasar(teks, semua, kecuali).length > 0;
      } catch {
        return false;
      }
    },
    samarkan(teks, samaran = samaranBawaan) {
      try {
        const isi = teks.slice(0, TEKS_SARING_MAKS);
        let hasil = '';
        let dari = 0;
        for (const { a, b } of gabungTemuan(cariKataKasar(isi, semua, kecuali))) {
          hasil += isi.slice(dari, a) + samaran(isi.slice(a, b));
          dari = b;
        }
        return hasil + isi.slice(dari);
      } catch {
        return teks;
      }
    },
  };
}

/** Gives the filter of a list, built anew only when the list has changed: for texts that come one by one. */
export function buatPenyaringTetap(): (kata: readonly unknown[]) => PenyaringKata {
  let lalu: readonly unknown[] = [];
  let penyaring: PenyaringKata | undefined;
  return (kata) => {
    const sama = kata === lalu || (kata.length === lalu.length && kata.every((isi, i) => isi === lalu[i]));
    if (!penyaring || !sama) penyaring = buatPenyaringKata(kata);
    lalu = kata;
    return penyaring;
  };
}
