/*
 * Builds the short texts of the sound settings: errors, durations, file sizes, the state of a
 * replaced sound and the progress of a demo. Nearly everything here is a pure function from values
 * to a string; only `toastGalat` acts, by showing its text.
 */
import type { GantiSuara } from '../../../sv-game/shared/suara';
import { tampilkanToast } from '../../inti/toko';
import type { NadaHp } from '../../kit/hp';
import { sesuaikanSapaan } from '../../teks/sapaan';
import { TEKS_HP } from '../../teks/teks-hp';

export const PERINGATAN_HAK_CIPTA =
  'Musik berhak cipta bisa membuat suara live Anda dibisukan TikTok. Pakai musik buatan sendiri atau yang berlisensi.';

/**
 * An `Error` with a message speaks for itself; any other thrown value, or an empty message, gives
 * the fallback.
 */
export const teksGalat = (galat: unknown, cadangan: string): string =>
  (galat instanceof Error && galat.message) || cadangan;

/**
 * Takes the fallback first and returns the handler, so it can go straight into a `catch`.
 */
export const toastGalat = (cadangan: string) => (galat: unknown) => tampilkanToast(teksGalat(galat, cadangan));

/**
 * One decimal with a comma: 2.5 becomes "2,5".
 */
const satuDesimal = (nilai: number) => nilai.toFixed(1).replace('.', ',');

export const teksDetikSuara = (detik = 0): string => (detik > 0 ? `${satuDesimal(detik)} dtk` : '');

/**
 * 1,572,864 bytes give "1,5 MB" and 1,536 give "2 KB". Anything smaller than a kilobyte, even 0,
 * reads "1 KB".
 */
export const teksUkuranBerkas = (bita: number): string =>
  bita >= 1024 ** 2 ? `${satuDesimal(bita / 1024 ** 2)} MB` : `${Math.max(1, Math.round(bita / 1024))} KB`;

/** What stands behind a sound now: its default, another sound or a file, and how loud. */
export function teksStatusSuara(
  ganti: GantiSuara | null | undefined,
  namaBawaan: string,
  namaSuara: (kunci: string) => string,
  bawaanBaru?: { n: string } | null,
): string {
  // Muted wins over everything else, so a replacement sound is not named while the volume is 0.
  if (ganti?.v === 0) return 'Mati';
  // Only 1 and 3 are marked; any other volume adds nothing.
  const keras = ganti?.v === 1 ? ' · pelan' : ganti?.v === 3 ? ' · keras' : '';
  if (ganti?.s === 'file') return `File: ${ganti.n || 'suara sendiri'}${keras}`;
  if (ganti?.s === 'lain') return `Diganti: ${namaSuara(ganti.k ?? '')}${keras}`;
  return bawaanBaru ? `Bawaan baru · ${bawaanBaru.n}${keras}` : `Bawaan · ${namaBawaan}${keras}`;
}

/** The two lines of the demo's progress; `kini` is below 0 before it runs. */
export function teksLangkahDemo(langkah: readonly string[], kini: number): { utama: string; berikut: string } {
  const jumlah = langkah.length;
  if (jumlah === 0) return { utama: '', berikut: '' };
  // Before the start there is no current step, so the second line sums up the whole run by its
  // first and last step.
  if (kini < 0) return { utama: '', berikut: TEKS_HP.suaraLangkahSemua(jumlah, langkah[0], langkah[jumlah - 1]) };
  // An index past the end stays on the last step: with 3 steps, 5 becomes index 2, shown as step 3
  // with nothing after it.
  const i = Math.min(kini, jumlah - 1);
  const lanjut = langkah[i + 1];
  return {
    utama: TEKS_HP.suaraLangkah(i + 1, jumlah, langkah[i]),
    berikut: lanjut ? TEKS_HP.suaraBerikut(lanjut) : '',
  };
}

/** A text of the sound catalogues as the phone says it. */
export const labelSuaraGame = (teks?: string | null): string => sesuaikanSapaan(true, teks ?? '');

/** The tone of a row's tag. */
export const nadaKelompokSuara = (tanda: string): NadaHp | undefined => (/penonton/i.test(tanda) ? 'info' : undefined);
