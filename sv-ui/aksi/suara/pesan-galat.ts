/*
 * Turns whatever was thrown into a text for the streamer. A known code at the end of the message
 * wins, then two patterns of host errors; texts that only help a developer become the general
 * message, and the rest is shown as it is.
 */
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { TEKS_GALAT_HOST } from '../penangan/galat-host';

const GALAT_PROGRAM = ['TypeError', 'ReferenceError', 'SyntaxError', 'RangeError'];
/**
 * Needs an underscore and the end of the text: "Error: tts_timeout" gives "tts_timeout", "Error:
 * timeout" gives nothing.
 */
const KODE = /(?:^|[^a-z0-9_])([a-z0-9]+(?:_[a-z0-9]+)+)\s*$/;

export const pesanDari = (galat: unknown): string => (galat instanceof Error ? galat.message : String(galat ?? ''));

/** What the streamer reads when a call of the desktop host failed. */
export function pesanGalatHost(galat: unknown): string {
  const pesan = pesanDari(galat).trim();
  const kode = KODE.exec(pesan)?.[1];
  const dikenal = ambilMilik(TEKS_GALAT_HOST, kode);
  if (dikenal) return dikenal;
  if (/ENOENT|no such file/i.test(pesan)) return TEKS_GALAT_HOST.berkas_tidak_ditemukan;
  if (/no handler registered/i.test(pesan)) {
    return 'Bagian ini belum ada di versi aplikasi desktop Anda. Perbarui aplikasi Sorvani.';
  }
  const untukPengembang =
    pesan === kode ||
    pesan.startsWith('Error invoking remote method') ||
    (galat instanceof Error && GALAT_PROGRAM.includes(galat.name));
  return untukPengembang || !pesan ? TEKS_GALAT_HOST.galat_tak_terduga : pesan;
}
