import { KATA_N_ULANG } from './daftar';
import { padatkanUlang } from './lipat';

// Indonesian affixes around a bad word: "dianjingin", "bangsatnyalah". Letters of an affix may be held down too.

const PARTIKEL = ['lah', 'kah', 'pun'];
const AKHIRAN_MILIK = ['nya', 'nye', 'mu', 'ku'];
const AWALAN = ['di', 'nge'];

const PANJANG_MIN = 5;
const BATANG_MIN = 3;

/** A word without its affixes. */
export interface Batang {
  str: string;
  /** "-ku" was taken off. */
  ku: boolean;
  /** Nothing but "-in" was taken off. */
  inSaja: boolean;
}

/**
 * How much of the word's end, before the `potong` characters already cut, the suffix takes. Where the letter that the
 * suffix begins with is repeated, the repeats may belong to either side: a second length takes them along.
 */
function cariAkhiran(kata: string, potong: number, akhiran: string): number[] {
  const akhir = kata.length - potong;
  let i = akhir;
  for (let j = akhiran.length - 1; j >= 0; j--) {
    if (kata[i - 1] !== akhiran[j]) return [];
    i--;
    while (j > 0 && kata[i - 1] === akhiran[j]) i--;
  }
  const panjang = akhir - i;
  while (kata[i - 1] === akhiran[0]) i--;
  return akhir - i > panjang ? [panjang, akhir - i] : [panjang];
}

/** The same for a prefix and the word's beginning. */
function cariAwalan(kata: string, awalan: string): number[] {
  let i = 0;
  for (let j = 0; j < awalan.length; j++) {
    if (kata[i] !== awalan[j]) return [];
    i++;
    while (j < awalan.length - 1 && kata[i] === awalan[j]) i++;
  }
  const panjang = i;
  while (kata[i] === awalan.at(-1)) i++;
  return i > panjang ? [panjang, i] : [panjang];
}

/** What may have been cut from the end. */
interface Potongan {
  potong: number;
  ku?: boolean;
  inSaja?: boolean;
  /** Of "-in" only the n was cut. */
  sisaI?: boolean;
  /** Repeats of the n that "-nya" or "-nye" took along. */
  nLebih?: number;
}

function pertama(kata: string, potong: number, daftar: string[]): { akhiran: string; panjang: number[] } {
  for (const akhiran of daftar) {
    const panjang = cariAkhiran(kata, potong, akhiran);
    if (panjang.length) return { akhiran, panjang };
  }
  return { akhiran: '', panjang: [] };
}

function potongAkhiran(kata: string): Potongan[] {
  const hasil: Potongan[] = [{ potong: 0 }];
  for (const panjang of pertama(kata, 0, PARTIKEL).panjang) hasil.push({ potong: panjang });

  for (const { potong } of hasil.toReversed()) {
    const { akhiran, panjang } = pertama(kata, potong, AKHIRAN_MILIK);
    for (const isi of panjang) {
      const nLebih = akhiran[0] === 'n' ? isi - panjang[0] : 0;
      hasil.push({ potong: potong + isi, ku: akhiran === 'ku', nLebih });
    }
  }

  for (const lama of hasil.toReversed()) {
    for (const panjang of cariAkhiran(kata, lama.potong, 'in')) {
      const awalI = kata.lastIndexOf('i', kata.length - lama.potong - 1) + 1;
      hasil.push({ ...lama, potong: lama.potong + panjang, inSaja: lama.potong === 0 });
      hasil.push({ ...lama, potong: kata.length - awalI, sisaI: true });
    }
  }
  return hasil;
}

/** Everything that the word may be without its affixes. */
export function potongImbuhan(kata: string): Batang[] {
  if (kata.length < PANJANG_MIN) return [];
  const hasil = new Map<string, Batang>();
  const akhiran = potongAkhiran(kata);
  for (const awal of [0, ...AWALAN.flatMap((awalan) => cariAwalan(kata, awalan))]) {
    for (const { potong, ku = false, inSaja = false, sisaI, nLebih } of akhiran) {
      const str = kata.slice(awal, kata.length - potong);
      if (str.length < BATANG_MIN || awal + potong === 0) continue;
      // A name that ends in "-in" is no bad word with an n behind it.
      if (!awal && (sisaI || (nLebih === 1 && KATA_N_ULANG.includes(padatkanUlang(str).kunci)))) continue;
      const batang = { str, ku, inSaja: inSaja && !awal };
      hasil.set(`${str} ${ku} ${batang.inSaja}`, batang);
    }
  }
  return [...hasil.values()];
}
