import { fmtAngka } from '../../../sv-game/shared/angka';
import { saringReal } from '../../../sv-game/shared/bersih/saring';

// Numbers, ids and short texts as the whole control app writes them.

// ---------------------------------------------------------------- numbers

export const angkaAman = (nilai: unknown): number =>
  saringReal(nilai, Number.NEGATIVE_INFINITY, Number.POSITIVE_INFINITY, 0);

export const formatAngka = (nilai: unknown): string => fmtAngka(angkaAman(nilai));

export const formatRupiah = (nilai: unknown): string => `Rp${formatAngka(nilai)}`;

/** An amount that is taken away: always with a minus sign, also for 0. */
export const formatMinus = (nilai: unknown): string => `−${formatAngka(Math.abs(angkaAman(nilai)))}`;

export function formatBertanda(nilai: unknown): string {
  const bulat = Math.round(angkaAman(nilai));
  if (bulat === 0) return '0';
  return bulat > 0 ? `+${formatAngka(bulat)}` : formatMinus(bulat);
}

/** Indonesian digits with at most `desimal` decimals. */
export const formatDesimal = (nilai: number, desimal = 1): string =>
  nilai.toLocaleString('id-ID', { maximumFractionDigits: desimal });

export const formatPersen = (bagian: unknown, desimal = 0): string =>
  `${formatDesimal(angkaAman(bagian) * 100, desimal)}%`;

// ---------------------------------------------------------------- texts and ids

/** The form in which names and keys are compared. */
export const normalkanTeks = (nilai: unknown): string =>
  String(nilai ?? '')
    .trim()
    .toLowerCase();

let urutan = 0;

export function buatId(awalan = ''): string {
  urutan = (urutan + 1) % 1296;
  const acak = Math.floor(Math.random() * 36 ** 3)
    .toString(36)
    .padStart(3, '0');
  return awalan + Date.now().toString(36) + urutan.toString(36) + acak;
}

/** The two letters that stand for somebody without a picture. */
export function inisialNama(nama: string, cadangan = '?'): string {
  const kata = nama.replace(/[^\p{L}\p{M}\p{N}\s]/gu, ' ').match(/\S+/g) ?? [cadangan];
  const [pertama, kedua] = kata.map((isi) => [...isi]);
  return (kedua ? pertama[0] + kedua[0] : pertama.slice(0, 2).join('')).toUpperCase();
}

// ---------------------------------------------------------------- placeholders

/** What a text of an action or an alert may name in braces, with the descriptions that editors show. */
const ISIAN_TEMPLAT = {
  nama: 'nama penonton',
  gift: 'nama gift',
  jumlah: 'jumlah combo',
  koin: 'koin gift',
  komentar: 'isi komentar',
  like: 'jumlah like',
  rupiah: 'nominal donasi',
};

export type IsianTemplat = Partial<Record<keyof typeof ISIAN_TEMPLAT, string | number | null>>;

/** Values for previews. */
const CONTOH_ISIAN: IsianTemplat = {
  nama: 'rani.ceria',
  gift: 'Rose',
  jumlah: 5,
  koin: 5,
  komentar: 'halo bang',
  like: 100,
  rupiah: 'Rp25.000',
};

const ISIAN = new RegExp(`\\{(${Object.keys(ISIAN_TEMPLAT).join('|')})\\}`, 'g');

/** The text with its placeholders filled, all in one pass: a viewer named "{koin}" keeps that name. */
export const isiTemplatTeks = (teks: string, nilai: IsianTemplat = CONTOH_ISIAN): string =>
  teks.replace(ISIAN, (_, kunci: keyof IsianTemplat) => String(nilai[kunci] ?? ''));

// ---------------------------------------------------------------- donations

/** The warning where the donation info on the stream is set. */
export const teksInfoDonasiDiLayar =
  'Info donasi (harga, kode, link) di layar live bisa mengurangi jangkauan TikTok. Lebih aman ditaruh di bio.';

/** A donation's message without the codes that start actions, as it is read aloud. */
export const buangKodeDonasi = (pesan: string): string =>
  pesan
    .replace(/#[\p{L}\p{N}_-]+/gu, '')
    .replace(/[([{]\s*[)\]}]/g, ' ')
    .replace(/\s+/g, ' ')
    .trim();
