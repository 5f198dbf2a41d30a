import { type Batang, potongImbuhan } from './imbuhan';
import { HURUF, type HurufTeks, type Padat, padatkanUlang, type Rentang } from './lipat';

/** One way to read a word of the text, and where it stands in the folded characters. */
export interface Calon extends Padat {
  str: string;
  s: number;
  e: number;
  /** Set when the reading is the word without its affixes. */
  batang?: Batang;
}

type Bacaan = Pick<Calon, 'str' | 's' | 'e'>;
type PetaLeet = Readonly<Record<string, string | undefined>>;

const PETA_LEET: PetaLeet = {
  4: 'a',
  '@': 'a',
  8: 'b',
  3: 'e',
  6: 'g',
  9: 'g',
  1: 'i',
  0: 'o',
  5: 's',
  $: 's',
  7: 't',
  '!': 'i',
  '|': 'l',
};

/** The other reading of the strokes, together with a capital I as l. */
const PETA_LEET_I: PetaLeet = { ...PETA_LEET, 1: 'l', '|': 'i' };

/** A folded character as the letter that it stands for. */
export const bacaHuruf = ({ h, kelas }: HurufTeks, peta: PetaLeet = PETA_LEET): string | undefined =>
  kelas === HURUF ? h : peta[h];

/** The span with its digits and signs read as letters, then the parts between those that cannot be read so. */
function bacaLeet(huruf: HurufTeks[], [awal, akhir]: Rentang, iJadiL: boolean): Bacaan[] {
  const potongan: Bacaan[] = [];
  let utuh = '';
  let str = '';
  let s = awal;
  let adaHuruf = false;
  for (let i = awal; i <= akhir; i++) {
    const isi = i < akhir ? huruf[i] : undefined;
    const baca = isi && (iJadiL ? (isi.besarI ? 'l' : bacaHuruf(isi, PETA_LEET_I)) : bacaHuruf(isi));
    utuh += baca ?? isi?.h ?? '';
    if (baca) {
      str += baca;
      adaHuruf ||= isi.kelas === HURUF;
      continue;
    }
    if (adaHuruf) potongan.push({ str, s, e: i });
    str = '';
    s = i + 1;
    adaHuruf = false;
  }
  return [{ str: utuh, s: awal, e: akhir }, ...potongan];
}

/** The longest runs of letters inside a span. */
function runHuruf(huruf: HurufTeks[], [awal, akhir]: Rentang): Bacaan[] {
  const hasil: Bacaan[] = [];
  let str = '';
  let s = awal;
  for (let i = awal; i <= akhir; i++) {
    if (i < akhir && huruf[i].kelas === HURUF) {
      str += huruf[i].h;
      continue;
    }
    if (str) hasil.push({ str, s, e: i });
    str = '';
    s = i + 1;
  }
  return hasil;
}

const gabung = (huruf: HurufTeks[], baca: (isi: HurufTeks) => string): string => huruf.map(baca).join('');

function bacaSemua(huruf: HurufTeks[], rentang: Rentang): Bacaan[] {
  const [s, e] = rentang;
  const isi = huruf.slice(s, e);
  const apaAdanya = { str: gabung(isi, ({ h }) => h), s, e };
  const adaBesarI = isi.some(({ besarI }) => besarI);
  const letakHuruf = isi.flatMap(({ kelas }, i) => (kelas === HURUF ? [s + i] : []));
  if (letakHuruf.length === isi.length) {
    return adaBesarI ? [apaAdanya, { str: gabung(isi, ({ h, besarI }) => (besarI ? 'l' : h)), s, e }] : [apaAdanya];
  }
  if (!letakHuruf.length) return [apaAdanya];
  const inti: Rentang = [letakHuruf[0], letakHuruf.at(-1)! + 1];
  const bacaan = [apaAdanya, ...runHuruf(huruf, rentang)];
  const kaliBaca = adaBesarI || isi.some(({ h }) => h === '1' || h === '|') ? [false, true] : [false];
  for (const iJadiL of kaliBaca) {
    bacaan.push(...bacaLeet(huruf, rentang, iJadiL));
    if (inti[0] > s || inti[1] < e) bacaan.push(...bacaLeet(huruf, inti, iJadiL));
  }
  return bacaan;
}

export const denganBatang = (calon: Calon[]): Calon[] =>
  calon.flatMap(({ str, s, e }) =>
    potongImbuhan(str).map((batang) => ({ str: batang.str, s, e, batang, ...padatkanUlang(batang.str) })),
  );

/** Every reading of a span, each once. */
export function calonKata(huruf: HurufTeks[], rentang: Rentang): Calon[] {
  const hasil = new Map<string, Calon>();
  for (const bacaan of bacaSemua(huruf, rentang)) {
    const kunci = `${bacaan.s} ${bacaan.e} ${bacaan.str}`;
    if (!hasil.has(kunci)) hasil.set(kunci, { ...bacaan, ...padatkanUlang(bacaan.str) });
  }
  return [...hasil.values()];
}
