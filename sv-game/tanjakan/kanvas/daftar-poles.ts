import { PERAN_25 } from '../../shared/tanjakan/kanvas-25d';
import { JARAK_DATANG, KENDARAAN_TINGKAT, PANJANG_PENDORONG, TUNDA_KENDARAAN } from '../../shared/tanjakan/kendaraan';
import { daftarkanKendaraanTingkat } from '../../shared/tanjakan/tabel';
import { KENDARAAN_POLES, UKURAN_POLES } from './pemeran-poles';
import { BERKAS, GAMBAR } from './seni/gambar';
import { BERKAS_IKON_BESAR, GAMBAR_IKON_BESAR } from './seni/ikon-besar';
import { UKURAN_M } from './seni/ukuran';

/** Between the vehicles of a convoy, m. */
export const JARAK_DERET = 0.5;

let terdaftar = false;

function daftarkanPemeran(id: string) {
  const pemeran = KENDARAAN_POLES[id];
  const { cara, tingkat, suara } = KENDARAAN_TINGKAT[id];
  PERAN_25[id] = { ...PERAN_25[id], ...pemeran, km: id, cara, tingkat, tunda: TUNDA_KENDARAAN[id], tiba: suara };
  const { peran, alias = '', deret } = pemeran;
  if (alias in JARAK_DATANG) JARAK_DATANG[id] = JARAK_DATANG[alias];
  if (alias in PANJANG_PENDORONG) PANJANG_PENDORONG[id] = PANJANG_PENDORONG[alias];
  // Measured as one vehicle, a convoy would have the next pusher standing inside it.
  if (deret) PANJANG_PENDORONG[id] = deret * UKURAN_POLES[peran][0] + (deret - 1) * JARAK_DERET;
}

/** Enters the polished cast and its icons into the tables. A view's entry calls it first; later calls do nothing. */
export function daftarkanAsetPoles(): void {
  if (terdaftar) return;
  terdaftar = true;
  daftarkanKendaraanTingkat();
  Object.assign(GAMBAR, GAMBAR_IKON_BESAR);
  Object.assign(BERKAS, BERKAS_IKON_BESAR);
  Object.assign(UKURAN_M, UKURAN_POLES);
  for (const id of Object.keys(KENDARAAN_TINGKAT)) daftarkanPemeran(id);
}
