import { ELEMEN_BARU } from './elemen-kanvas';
import { KATALOG_AKSI } from './katalog-aksi';
import { LABEL_AKSI_25D } from './tampilan-aksi';

// What the game page reads of tables whose descriptions are for the control app alone.

const ambilNama = (katalog: Readonly<Record<string, { label: string }>>): Record<string, string> =>
  Object.fromEntries(Object.entries(katalog).map(([kind, { label }]) => [kind, label]));

export const NAMA_AKSI = ambilNama(KATALOG_AKSI);
export const NAMA_AKSI_25D = ambilNama(LABEL_AKSI_25D);

export const ELEMEN = ELEMEN_BARU.map(({ id, kotak, atur, sumbu }) => ({ id, kotak, atur, sumbu }));
