import { buatPenyaringTetap } from '../../../sv-game/shared/saring-kata';
import { AMAN_BAWAAN, type AmanBacaan } from './setelan-tts';

// What is left of a text when it is read aloud.

const DOMAIN = 'com|net|org|id|co|io|ly|me|gg|xyz|link|site|info|app|tv|tk|my|sh|to|cc|biz|online|store|shop';
const ALAMAT = /https?:\/\/\S*|(?<![\p{L}\p{N}])www\.\S*/giu;
const MUNGKIN_DOMAIN = /[\p{L}\p{N}.-]+/gu;
const NAMA_DOMAIN = new RegExp(`^.*[\\p{L}\\p{N}-]\\.(?:${DOMAIN})(?![\\p{L}\\p{N}])`, 'iu');

/** Names are marked first and their paths taken away after: so every character is looked at once. */
const buangTautan = (teks: string): string =>
  teks
    .replace(ALAMAT, ' ')
    .replace(MUNGKIN_DOMAIN, (nama) => (nama.includes('.') ? nama.replace(NAMA_DOMAIN, '\0') : nama))
    .replace(/\0(?:\/\S*)?/g, ' ');

/** Joiners and keycaps: between the letters of one word they are there to hide it. */
const PENYELIP = /[\u200d\ufe0e\ufe0f\u20e3]/g;
const SELIPAN = /(?<=[\p{L}\p{N}@$])[\p{M}\p{Cf}]+(?=[\p{L}@$])|(?<=[\p{L}@$])[\p{M}\p{Cf}]+(?=\p{N})/gu;
const EMOJI = /[\u200d\ufe0e\ufe0f\u20e3\p{Extended_Pictographic}\p{So}\p{Sk}\p{Cs}\p{Co}]/gu;

const buangEmoji = (teks: string): string =>
  teks.replace(SELIPAN, (isi) => isi.replace(PENYELIP, '')).replace(EMOJI, ' ');

/** Letters with stars that a viewer put there, such as "a**". */
const SENSOR_SENDIRI = /(?<!\p{L})(?:[\p{L}\p{N}@$]\*{2,}|\p{L}\*)(?![\p{L}*])/gu;

const penyaringUntuk = buatPenyaringTetap();

const sensor = (teks: string, words: readonly string[]): string =>
  penyaringUntuk(words)
    .samarkan(teks, () => 'piip')
    .replace(SENSOR_SENDIRI, 'piip');

/** Cuts a text at a word's end where one is near. */
function potongTeksBaca(teks: string, masuk: number): string {
  const maks = Number.isFinite(masuk) ? Math.max(1, Math.floor(masuk)) : 300;
  if (teks.length <= maks) return teks;
  const awal = teks.slice(0, maks);
  const spasi = awal.lastIndexOf(' ');
  const potongan = spasi >= maks * 0.6 ? awal.slice(0, spasi) : awal.replace(/\p{Cs}$/u, '');
  return potongan.replace(/[\s,;:\p{Pd}]+$/u, '');
}

interface OpsiTeks {
  aman?: AmanBacaan;
  maks?: number;
  /** The streamer's own bad words. */
  words?: readonly string[];
}

const TANPA_KATA: readonly string[] = [];

/** The text as it is spoken; "" when nothing is left to say. */
export function bersihkanTeksBacaan(
  masuk: unknown,
  { aman = AMAN_BAWAAN, maks = 300, words = TANPA_KATA }: OpsiTeks = {},
): string {
  let teks = String(masuk ?? '');
  if (aman.link) teks = buangTautan(teks);
  if (aman.emoji) teks = buangEmoji(teks);
  if (aman.ulang) teks = teks.replace(/(\p{L})\1{2,}|([!?.,~])\2{2,}/gu, '$1$2');
  if (aman.sensor) teks = sensor(teks, words);
  const rapi = teks
    .replace(/\s+/g, ' ')
    .replace(/ ([,.!?;:])/g, '$1')
    .trim();
  return potongTeksBaca(rapi, maks);
}
