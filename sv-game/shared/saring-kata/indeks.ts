import { DAFTAR_KASAR, FRASA_PENGECUALIAN, KATA_HEWAN, KATA_JAMAK, KATA_TANPA_IN } from './daftar';
import { HURUF, type HurufTeks, type Padat, padatkanUlang, type Rentang, rentangKata, uraiTeks } from './lipat';

const KATA_KUSTOM_MAKS = 300;
const PANJANG_KATA_MAKS = 64;
const KATA_FRASA_MAKS = 8;
const LITERAL_MAKS = 50;

/** Built-in words weigh 1, the streamer's own 2. */
export type Bobot = 1 | 2;

export interface EntriKata extends Padat {
  /** Has a digit or sign: written exactly so. */
  pas: boolean;
  /** Also with a plural ending. */
  jamak: boolean;
  /** An animal, harmless with "-ku". */
  hewan: boolean;
  /** Harmless with nothing but "-in". */
  tanpaIn: boolean;
  w: Bobot;
}

export interface EntriFrasa {
  kata: EntriKata[];
  w: Bobot;
}

/** Words by their squashed form, phrases by that of their first word, and symbols as they are. */
export interface IndeksKata {
  kata: Map<string, EntriKata[]>;
  frasa: Map<string, EntriFrasa[]>;
  literal: { s: string; w: Bobot }[];
  /** Words match with Indonesian affixes too. */
  imbuhan: boolean;
}

const buatIndeks = (imbuhan: boolean): IndeksKata => ({ kata: new Map(), frasa: new Map(), literal: [], imbuhan });

function simpan<T>(peta: Map<string, T[]>, kunci: string, isi: T): void {
  const daftar = peta.get(kunci);
  if (daftar) daftar.push(isi);
  else peta.set(kunci, [isi]);
}

function buatEntri(huruf: HurufTeks[], [awal, akhir]: Rentang, w: Bobot, jamak: boolean): EntriKata {
  const isi = huruf.slice(awal, akhir);
  const kata = isi.map(({ h }) => h).join('');
  const pas = isi.some(({ kelas }) => kelas !== HURUF);
  return {
    ...padatkanUlang(kata),
    pas,
    jamak: jamak && !pas,
    hewan: KATA_HEWAN.includes(kata),
    tanpaIn: KATA_TANPA_IN.includes(kata),
    w,
  };
}

/** Signs of category S and emoji; "@" and "$" stand for letters. */
export const adaSimbol = (teks: string): boolean => /[\p{S}\p{Extended_Pictographic}]/u.test(teks.replace(/[@$]/g, ''));

/** Takes a word, a phrase or a symbol into the index; false when it cannot be looked for. */
function tambahKata(indeks: IndeksKata, masuk: string, w: Bobot, jamak = false): boolean {
  const kata = masuk.trim();
  if (kata.length < 2 || kata.length > PANJANG_KATA_MAKS) return false;
  if (adaSimbol(kata)) {
    if (indeks.literal.length >= LITERAL_MAKS) return false;
    indeks.literal.push({ s: kata.toLowerCase(), w });
    return true;
  }
  const huruf = uraiTeks(kata);
  const rentang = rentangKata(huruf);
  const [pertama, ...lain] = rentang.map((isi) => buatEntri(huruf, isi, w, jamak));
  if (!pertama || rentang.length > KATA_FRASA_MAKS) return false;
  if (lain.length) simpan(indeks.frasa, pertama.kunci, { kata: [pertama, ...lain], w });
  else if (rentang[0][1] - rentang[0][0] < 2) return false;
  else simpan(indeks.kata, pertama.kunci, pertama);
  return true;
}

/** The streamer's words, and how many of them were taken. */
export function indeksKustom(daftar: readonly unknown[]): { indeks: IndeksKata; jumlah: number } {
  const indeks = buatIndeks(false);
  let jumlah = 0;
  for (const kata of daftar) {
    if (jumlah === KATA_KUSTOM_MAKS) break;
    if (typeof kata === 'string' && tambahKata(indeks, kata, 2)) jumlah++;
  }
  return { indeks, jumlah };
}

function indeksDari(daftar: readonly string[]): IndeksKata {
  const indeks = buatIndeks(true);
  for (const kata of daftar) tambahKata(indeks, kata, 1, KATA_JAMAK.includes(kata));
  return indeks;
}

let bawaan: { kasar: IndeksKata; kecuali: IndeksKata } | undefined;

/** The built-in words and the harmless phrases that contain some of them. */
export function indeksBawaan() {
  bawaan ??= { kasar: indeksDari(DAFTAR_KASAR), kecuali: indeksDari(FRASA_PENGECUALIAN) };
  return bawaan;
}
