import { GalatApi, pesanGalat } from '../api';
import { saatLepasAkun } from '../api/milik-akun';
import { ALAMAT_PERIKSA, saatTerjangkau } from '../api/terjangkau';
import { tampilkanToast, ubahKeadaan } from './index';

// Loads and saves that the service could not answer. They go out again when it does, and the page speaks of the saves
// until then.

/** For a service that answers but fails. */
const JEDA_GALAT_MS = 15_000;

interface Tunggu {
  ulang: () => void;
  simpan: boolean;
}

const tertunda = new Map<string, Tunggu>();
let batalTunggu: (() => void) | undefined;

const kabari = () => ubahKeadaan({ simpanTertunda: [...tertunda.values()].filter(({ simpan }) => simpan).length });

function kirimUlang(): void {
  batalTunggu = undefined;
  for (const { ulang } of [...tertunda.values()]) ulang();
}

/** Sees to it that `ulang` is called if that can help. Of a save, which has a text, it tells the streamer once. */
export function tanganiBelumTersimpan(nama: string, teks: string, galat: unknown, ulang: () => void): void {
  const putus = galat instanceof GalatApi && galat.code === 'jaringan';
  const nanti = putus || (galat instanceof GalatApi && galat.status >= 500);
  // Out of reach, the page says of itself that the save waits. One that has waited may still be refused.
  if (teks && !putus && !(nanti && tertunda.get(nama)?.simpan)) tampilkanToast(`${teks}: ${pesanGalat(galat)}`);
  if (!nanti) {
    selesaiTersimpan(nama);
    return;
  }
  tertunda.set(nama, { ulang, simpan: teks !== '' });
  kabari();
  batalTunggu ??= saatTerjangkau(ALAMAT_PERIKSA, kirimUlang, putus ? {} : { tunda: JEDA_GALAT_MS });
}

/** Page and service agree, or nobody asks any more. */
export function selesaiTersimpan(nama: string): void {
  if (tertunda.delete(nama)) kabari();
}

saatLepasAkun(() => {
  batalTunggu?.();
  batalTunggu = undefined;
  tertunda.clear();
});
