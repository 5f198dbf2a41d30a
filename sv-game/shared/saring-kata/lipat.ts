// Folding: what a character looks like to a reader, whatever script or font it was taken from.

export const TEKS_SARING_MAKS = 1000;
const INGATAN_MAKS = 5000;

/** A character that splits words, a letter, a digit, or a sign that stands for a letter. */
const PEMISAH = 0;
export const HURUF = 1;
const ANGKA = 2;
const PENGGANTI = 3;
type Kelas = typeof PEMISAH | typeof HURUF | typeof ANGKA | typeof PENGGANTI;

interface Lipatan {
  h: string;
  kelas: Kelas;
}

/** One folded character and the code point of the text that it came from, as a range of UTF-16 units. */
export interface HurufTeks extends Lipatan {
  a: number;
  b: number;
  /** Came from a capital I, which looks like an l. */
  besarI: boolean;
}

/** Letters of other scripts that look like ours, ours first. */
const PETA_HURUF_MIRIP = new Map(
  [
    ['авгекмнопстухьіјѕԁԛԝӏһүғр', 'abrekmhonctyxbijsdqwlhyfp'],
    ['ɡıɩ', 'gii'],
    ['αβγεηικμνορτυχωϲ', 'abyenikuvoptuxwc'],
    ['ոսօհ', 'nuoh'],
    ['ᴀʙᴄᴅᴇɢʜɪᴊᴋʟᴍɴᴏᴘʀꜱᴛᴜᴠᴡʏᴢ', 'abcdeghijklmnoprstuvwyz'],
  ].flatMap(([mirip, kita]) => [...mirip].map((huruf, i): [string, string] => [huruf, kita[i]])),
);

const TAK_TERLIHAT = /[\p{Cf}\p{M}\u115f\u1160\u3164\uffa0\u2800]/u;

export const buangTakTerlihat = (teks: string): string[] => [...teks].filter((huruf) => !TAK_TERLIHAT.test(huruf));

function kelasHuruf(h: string): Kelas {
  if (/\p{L}/u.test(h)) return HURUF;
  if (/\p{Nd}/u.test(h)) return ANGKA;
  return /[@$!|]/.test(h) ? PENGGANTI : PEMISAH;
}

function lipat(huruf: string): Lipatan[] {
  // Looked up before the normal form too, which turns some look-alikes into other letters.
  const kita = PETA_HURUF_MIRIP.get(huruf.toLowerCase()) ?? huruf;
  const dasar = kita.normalize('NFKC').toLowerCase().normalize('NFD');
  return buangTakTerlihat(dasar).map((isi) => {
    const h = PETA_HURUF_MIRIP.get(isi) ?? isi;
    return { h, kelas: kelasHuruf(h) };
  });
}

const ASCII: Lipatan[][] = Array.from({ length: 128 }, (_, kode) => lipat(String.fromCharCode(kode)));
const ingatan = new Map<number, Lipatan[]>();

function lipatHuruf(kode: number): Lipatan[] {
  let hasil = ASCII[kode] ?? ingatan.get(kode);
  if (!hasil) {
    hasil = lipat(String.fromCodePoint(kode));
    if (ingatan.size < INGATAN_MAKS) ingatan.set(kode, hasil);
  }
  return hasil;
}

/** The text as a reader sees it: one entry a folded character. */
export function uraiTeks(teks: string): HurufTeks[] {
  const hasil: HurufTeks[] = [];
  const panjang = Math.min(teks.length, TEKS_SARING_MAKS);
  for (let a = 0, b = 0; a < panjang; a = b) {
    const kode = teks.codePointAt(a)!;
    b = Math.min(panjang, a + (kode > 0xffff ? 2 : 1));
    for (const { h, kelas } of lipatHuruf(kode)) hasil.push({ h, kelas, a, b, besarI: kode === 73 });
  }
  const isiKata = (i: number) => hasil[i]?.kelas === HURUF || hasil[i]?.kelas === ANGKA;
  // Elsewhere "!" and "|" are what they are.
  const tanda = hasil.filter(({ h }, i) => (h === '!' || h === '|') && !(isiKata(i - 1) && isiKata(i + 1)));
  for (const isi of tanda) isi.kelas = PEMISAH;
  return hasil;
}

/** A span of folded characters, the end left out. */
export type Rentang = [awal: number, akhir: number];

/** The words: the longest runs without a separator. */
export function rentangKata(huruf: HurufTeks[]): Rentang[] {
  const hasil: Rentang[] = [];
  for (let i = 0, awal = -1; i <= huruf.length; i++) {
    const isi = i < huruf.length && huruf[i].kelas !== PEMISAH;
    if (isi && awal < 0) awal = i;
    if (!isi && awal >= 0) {
      hasil.push([awal, i]);
      awal = -1;
    }
  }
  return hasil;
}

/** A word with every run of one character squashed to one, and how long the runs were. */
export interface Padat {
  kunci: string;
  n: number[];
}

export function padatkanUlang(kata: string): Padat {
  const n: number[] = [];
  let kunci = '';
  let akhir = '';
  for (const huruf of kata) {
    if (huruf === akhir) n[n.length - 1]++;
    else {
      kunci += huruf;
      n.push(1);
      akhir = huruf;
    }
  }
  return { kunci, n };
}
