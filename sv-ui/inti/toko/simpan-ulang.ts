import { GalatApi, pesanGalat } from '../api';
import { ALAMAT_PERIKSA, saatTerjangkau } from '../api/terjangkau';
import { tampilkanToast, ubahKeadaan } from './index';

// Saves that the service could not take. They go out again when it answers, and the page says so until then.

/** For a service that answers but fails. */
const JEDA_GALAT_MS = 15_000;

/** Sends a document again, by its name. */
const tertunda = new Map<string, () => void>();
let batalTunggu: (() => void) | undefined;

const kabari = () => ubahKeadaan({ simpanTertunda: tertunda.size });

function kirimUlang(): void {
  batalTunggu = undefined;
  for (const ulang of [...tertunda.values()]) ulang();
}

/** Tells the streamer that a document was not saved, once, and sees to it that `ulang` is called if that can help. */
export function tanganiBelumTersimpan(nama: string, teks: string, galat: unknown, ulang: () => void): void {
  if (!tertunda.has(nama)) tampilkanToast(`${teks}: ${pesanGalat(galat)}`);
  const putus = galat instanceof GalatApi && galat.code === 'jaringan';
  if (!putus && !(galat instanceof GalatApi && galat.status >= 500)) {
    selesaiTersimpan(nama);
    return;
  }
  tertunda.set(nama, ulang);
  kabari();
  batalTunggu ??= saatTerjangkau(ALAMAT_PERIKSA, kirimUlang, putus ? {} : { tunda: JEDA_GALAT_MS });
}

/** Whether a document waits for the service to take it. */
export const masihTertunda = (nama: string): boolean => tertunda.has(nama);

/** The service has the document, or nobody wants it saved any more. */
export function selesaiTersimpan(nama: string): void {
  if (tertunda.delete(nama)) kabari();
}

/** Sign-out. */
export function batalkanSimpanUlang(): void {
  batalTunggu?.();
  batalTunggu = undefined;
  tertunda.clear();
}
