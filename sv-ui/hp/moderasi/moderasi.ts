import { keRekam } from '../../../sv-game/shared/bersih/saring';
import { ubahDok } from '../../inti/dokumen';
import type { Moderasi } from '../../inti/toko/keadaan';
import { TEKS_HP } from '../../teks/teks-hp';

// The account's banned words, blocked viewers and the limit of free actions: what may stand in them, and how typed
// text becomes entries.

/** The block as it is stored: words and TikTok names in lower case, names without "@". */
export type SetelanModerasi = Required<Moderasi>;

const BATAS_DAFTAR_BLOKIR = 500;
const BATAS_KATA_TERLARANG = 300;
/** Seconds in which a viewer's free actions are counted. */
const JEDA_BATAS_BAWAAN = 60;

const KATA_MIN = 2;
const KATA_MAKS = 40;

const daftarTeks = (masuk: unknown): string[] =>
  Array.isArray(masuk) ? masuk.filter((isi): isi is string => typeof isi === 'string') : [];
const bulat = (masuk: unknown): number => Math.round(Number(masuk)) || 0;

/** The moderation block of the control document, complete. */
export function bacaModerasi(data: unknown): SetelanModerasi {
  const { users, words, perUserMax, perUserSec } = keRekam(keRekam(data).moderasi);
  return {
    users: daftarTeks(users),
    words: daftarTeks(words),
    perUserMax: Math.max(0, bulat(perUserMax)),
    perUserSec: Math.max(5, bulat(perUserSec) || JEDA_BATAS_BAWAAN),
  };
}

/** Edits the block; the document saves itself. */
export function ubahModerasi(
  ubah: Partial<SetelanModerasi> | ((kini: SetelanModerasi) => Partial<SetelanModerasi>),
): void {
  ubahDok('kontrol', (data) => {
    const kini = bacaModerasi(data);
    return { ...data, moderasi: { ...kini, ...(typeof ubah === 'function' ? ubah(kini) : ubah) } };
  });
}

// ---------------------------------------------------------------- typed text

export interface HasilUrai {
  tambah: string[];
  /** Why nothing can be added, "" when it can. */
  galat: string;
}

const ditolak = (galat: string): HasilUrai => ({ tambah: [], galat });

function yangBaru(isi: readonly string[], ada: readonly string[], batas: number): HasilUrai {
  if (isi.length === 0) return ditolak(TEKS_HP.modKosong);
  const tambah = [...new Set(isi)].filter((satu) => !ada.includes(satu));
  if (tambah.length === 0) return ditolak(TEKS_HP.modSudahAda);
  return ada.length + tambah.length > batas ? ditolak(TEKS_HP.modTerlalu(batas)) : { tambah, galat: '' };
}

const rapikanKataTerlarang = (teks: string): string => teks.trim().replace(/\s+/g, ' ').toLowerCase();

/** Words and phrases, parted by commas, semicolons or lines. */
export function uraikanKataTerlarang(teks: string, ada: readonly string[]): HasilUrai {
  const kata = teks
    .split(/[,;\n\r]/)
    .map(rapikanKataTerlarang)
    .filter(Boolean);
  if (kata.some((satu) => satu.length < KATA_MIN)) return ditolak(TEKS_HP.modKataPendek);
  if (kata.some((satu) => satu.length > KATA_MAKS)) return ditolak(TEKS_HP.modKataPanjang);
  return yangBaru(kata, ada, BATAS_KATA_TERLARANG);
}

const rapikanNamaPengguna = (teks: string): string => teks.trim().replace(/^@+/, '').toLowerCase();
const namaPenggunaSah = (nama: string): boolean => /^[\p{L}\p{Nd}._]{2,30}$/u.test(nama);

/** TikTok names, parted by blanks, commas or semicolons. */
export function uraikanNamaBlokir(
  teks: string,
  ada: readonly string[],
  batas: number = BATAS_DAFTAR_BLOKIR,
): HasilUrai {
  const nama = teks
    .split(/[\s,;]+/)
    .map(rapikanNamaPengguna)
    .filter(Boolean);
  const salah = nama.find((satu) => !namaPenggunaSah(satu));
  if (salah !== undefined) return ditolak(TEKS_HP.modNamaSalah(salah));
  return yangBaru(nama, ada, batas);
}
