/*
 * Looks for bad words in a text and gives their places with a weight, 1 for built-in words and 2
 * for the streamer's. The text is folded and split into words, and each word becomes a list of
 * readings that all the indexes share. Every index is then asked for single words, phrases and
 * literal symbols, while letters spelled out one by one are tried against all indexes together.
 * Finds may overlap or repeat and are not in text order, so a caller that cuts the text must merge
 * them first.
 */
import { bacaHuruf, type Calon, calonKata, denganBatang } from './calon';
import type { Bobot, EntriKata, IndeksKata } from './indeks';
import { HURUF, type HurufTeks, type Padat, padatkanUlang, type Rentang, rentangKata, uraiTeks } from './lipat';

/** A bad word in the text, in UTF-16 units, with its weight. */
export interface Temuan {
  a: number;
  b: number;
  w: Bobot;
}

/** A word with digits is written exactly so; letters of others may be held down. */
const cocokUlang = ({ n, pas }: EntriKata, baca: Padat): boolean =>
  n.every((panjang, i) => (pas ? baca.n[i] === panjang : baca.n[i] >= panjang));

/**
 * Different words can share a squashed key, as "aab" and "abb" do, so the run lengths of each
 * entry decide. The heaviest fitting entry wins; no entry gives 0.
 */
const bobotTertinggi = (entri: EntriKata[] | undefined, baca: Padat): Bobot | 0 =>
  (entri ?? []).reduce<Bobot | 0>((w, isi) => (isi.w > w && cocokUlang(isi, baca) ? isi.w : w), 0);

function bobotJamak(indeks: IndeksKata, str: string): Bobot | 0 {
  if (str.length <= 3 || !/[sz]$/.test(str)) return 0;
  const tunggal = (potong: number) => {
    // The runs are counted anew, because the cut may shorten or remove the last one.
    const baca = padatkanUlang(str.slice(0, -potong));
    return bobotTertinggi(
      indeks.kata.get(baca.kunci)?.filter(({ jamak }) => jamak),
      baca,
    );
  };
  // "bitches" matches after losing "es"; "whores" gives "whor", which is unknown, and then matches
  // as "whore".
  return (str.endsWith('es') && tunggal(2)) || tunggal(1);
}

function bobotCalon(indeks: IndeksKata, calon: Calon): Bobot | 0 {
  const entri = indeks.kata.get(calon.kunci);
  const { batang } = calon;
  if (!batang) {
    const w = bobotTertinggi(entri, calon);
    return w === 2 ? w : (Math.max(w, bobotJamak(indeks, calon.str)) as Bobot | 0);
  }
  // Affixed readings reach weight 1 entries only. "anjingku" is dropped through `ku`, "kafirin"
  // through `inSaja`.
  const kena = ({ w, hewan, tanpaIn }: EntriKata) => w === 1 && !(hewan && batang.ku) && !(tanpaIn && batang.inSaja);
  return indeks.imbuhan && entri ? bobotTertinggi(entri.filter(kena), calon) : 0;
}

const tertinggi = (semua: IndeksKata[], calon: Calon[]): Bobot | 0 =>
  Math.max(0, ...calon.flatMap((isi) => semua.map((indeks) => bobotCalon(indeks, isi)))) as Bobot | 0;

type BuatTemuan = (s: number, e: number, w: Bobot) => Temuan;

/**
 * The first word must stand without affixes, and each later one must be the very next word of the
 * text.
 */
function cariFrasa(indeks: IndeksKata, calon: Calon[][], temuan: BuatTemuan): Temuan[] {
  const hasil: Temuan[] = [];
  if (!indeks.frasa.size) return hasil;
  for (const [i, milik] of calon.entries()) {
    for (const awal of milik) {
      for (const { kata, w } of (!awal.batang && indeks.frasa.get(awal.kunci)) || []) {
        if (!cocokUlang(kata[0], awal)) continue;
        const lanjutan = kata.slice(1).map((entri, j) => {
          // `j` counts from the second word, so `length - 2` is the last one: "babi hutannya"
          // still matches "babi hutan".
          const bolehBatang = indeks.imbuhan && w === 1 && j === kata.length - 2;
          return calon[i + 1 + j]?.find(
            (isi) => isi.kunci === entri.kunci && cocokUlang(entri, isi) && (bolehBatang || !isi.batang),
          );
        });
        if (lanjutan.every(Boolean)) hasil.push(temuan(awal.s, lanjutan.at(-1)!.e, w));
      }
    }
  }
  return hasil;
}

function cariLiteral({ literal }: IndeksKata, teks: string): Temuan[] {
  if (!literal.length) return [];
  const kecil = teks.toLowerCase();
  // Lowercasing can lengthen a text ("İ" becomes two units), which would shift every place after
  // it; then the text is searched as it is.
  const dalam = kecil.length === teks.length ? kecil : teks;
  return literal.flatMap(({ s, w }) => {
    const hasil: Temuan[] = [];
    for (let a = dalam.indexOf(s); a >= 0; a = dalam.indexOf(s, a + s.length)) hasil.push({ a, b: a + s.length, w });
    return hasil;
  });
}

/** Words spelled out letter by letter: "k o n . t - o l". */
function cariEjaan(semua: IndeksKata[], huruf: HurufTeks[], rentang: Rentang[], temuan: BuatTemuan): Temuan[] {
  const hasil: Temuan[] = [];
  let letak: number[] = [];
  let str = '';
  // The extra round past the end reads [0, 0] as no letter and so closes a run that reaches the
  // end of the text.
  for (let i = 0; i <= rentang.length; i++) {
    const [s, e] = rentang[i] ?? [0, 0];
    const baca = e - s === 1 ? bacaHuruf(huruf[s]) : undefined;
    if (baca) {
      letak.push(s);
      str += baca;
      continue;
    }
    // At least one real letter is needed, so "1 0 1" is no spelled word though its digits read as
    // "ioi".
    if (letak.length >= 3 && letak.some((di) => huruf[di].kelas === HURUF)) {
      const [awal, akhir] = [letak[0], letak.at(-1)! + 1];
      const kata = { str, s: awal, e: akhir, ...padatkanUlang(str) };
      const w = tertinggi(semua, [kata]) || tertinggi(semua, denganBatang([kata]));
      if (w) hasil.push(temuan(awal, akhir, w));
    }
    letak = [];
    str = '';
  }
  return hasil;
}

/** Every bad word of the text. Built-in ones inside a harmless phrase don't count; the streamer's own always do. */
export function cariKataKasar(teks: string, semua: IndeksKata[], kecuali: IndeksKata | null): Temuan[] {
  const huruf = uraiTeks(teks);
  const rentang = rentangKata(huruf);
  const imbuhan = semua.some((indeks) => indeks.imbuhan);
  // `e` is exclusive, so the find ends where the last folded character, `e - 1`, ends in the text.
  const temuan: BuatTemuan = (s, e, w) => ({ a: huruf[s].a, b: huruf[e - 1].b, w });
  const calon = rentang.map((isi) => {
    const bacaan = calonKata(huruf, isi);
    return imbuhan ? [...bacaan, ...denganBatang(bacaan)] : bacaan;
  });

  const hasil: Temuan[] = [];
  for (const indeks of semua) {
    for (const isi of calon.flat()) {
      const w = bobotCalon(indeks, isi);
      if (w) hasil.push(temuan(isi.s, isi.e, w));
    }
    hasil.push(...cariFrasa(indeks, calon, temuan), ...cariLiteral(indeks, teks));
  }
  hasil.push(...cariEjaan(semua, huruf, rentang, temuan));

  if (!kecuali || !hasil.some(({ w }) => w === 1)) return hasil;
  const harmless = cariFrasa(kecuali, calon, temuan);
  // A built-in find is excused only when it lies wholly within one harmless phrase.
  return hasil.filter(({ a, b, w }) => w === 2 || !harmless.some((frasa) => frasa.a <= a && b <= frasa.b));
}
