import { SUARA_AKSI_T2, SUARA_ZONA_T2, TABEL_SUARA_2D } from '../../../sv-game/shared/tanjakan/suara-2d';
import { KENDARAAN } from '../bahan/kendaraan';
import { TEMPAT } from '../bahan/suasana';
import { DEKAT, type Resep, resep } from '../lapis';
import { produkSuara } from '../produk';
import { EFEK } from './efek';
import { MUSIK } from './musik';

const ZONA = 7.7;

const semua: Record<string, Resep> = { ...EFEK, ...MUSIK };
for (const [zona, buat] of Object.entries(TEMPAT)) if (zona in SUARA_ZONA_T2) semua[SUARA_ZONA_T2[zona]] = buat(ZONA);

/** The words stand in the order of their price, ten for each team. A dear gift is heard above the many small ones. */
const URUT_HARGA = Object.values<string>(SUARA_AKSI_T2);
for (const [kata, { tiba, khas }] of Object.entries(KENDARAAN)) {
  const keras = 0.5 * (URUT_HARGA.indexOf(kata) % 10) - 4.5;
  const [datang, panggil] = [`t2Aksi${kata}Tiba`, `t2Aksi${kata}Khas`];
  semua[datang] = resep([tiba(TABEL_SUARA_2D[datang].durasi)], { ...DEKAT, keras: keras - 1 });
  semua[panggil] = resep([khas(TABEL_SUARA_2D[panggil].durasi)], { ...DEKAT, keras });
}

export const PRODUK = produkSuara('tanjakan2d', TABEL_SUARA_2D, semua);
