import { daftarkanAsetPoles } from './daftar-poles';
import { BERKAS, GAMBAR } from './seni/gambar';
import { BERKAS as BERKAS_KLASIK, BINGKAI as GAMBAR_KLASIK } from './seni/klasik.buatan';
import { BERKAS as BERKAS_POLES, BINGKAI as GAMBAR_POLES } from './seni/poles.buatan';

/** Enters all that the 2.5D view draws, in both looks. The 2D view has a world of its own, and must not load this. */
export function daftarkanSeni25(): void {
  Object.assign(GAMBAR, GAMBAR_KLASIK, GAMBAR_POLES);
  Object.assign(BERKAS, BERKAS_KLASIK, BERKAS_POLES);
  daftarkanAsetPoles();
}
