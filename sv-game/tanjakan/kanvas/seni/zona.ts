// What stands beside the hill road in each of its zones, and the ground under it.
import type { Berkas25 } from './tipe';

/** `jalan` is the road's own furniture. */
export type KelompokProperti = 'kampung' | 'sawahteh' | 'hutan' | 'pantai' | 'pasarmalam' | 'kota' | 'jalan';

export interface PropertiZona {
  /** Its sprite. */
  id: string;
  nama: string;
  /** Of its picture, m: 27 units of the canvas a metre up, and 30 across. */
  tinggi: number;
  lebar: number;
  /** Lit at night. */
  cahaya: boolean;
}

export interface LatarZona extends Berkas25 {
  b: string;
  pxPerM: number;
  /** The directions in which it repeats. */
  ulang: 'xy' | 'x';
}

const NYALA = true;

const daftar = (
  zona: KelompokProperti,
  baris: Record<string, readonly [tinggi: number, lebar: number, cahaya?: boolean]>,
): PropertiZona[] =>
  Object.entries(baris).map(([nama, [tinggi, lebar, cahaya = false]]) => ({
    id: `poles.t2.${zona}.${nama}`,
    nama,
    tinggi,
    lebar,
    cahaya,
  }));

/** The order counts: the roadside picks from these lists by a seeded number. */
export const PROPERTI_ZONA: Readonly<Record<KelompokProperti, readonly PropertiZona[]>> = {
  hutan: daftar('hutan', {
    'air-terjun': [3.6, 6.6567],
    'batu-lumut': [2.2222, 2.35],
    'batu-pakis': [1.6667, 2.1833],
    'cemara-pendek': [5.5, 3.5822],
    'cemara-tinggi': [9.5, 5.3339],
    kabut: [2.6, 3.7214],
    'kayu-tumbang': [1.3704, 2.3833],
    'pakis-haji': [4.5, 3.281],
    'pohon-besar': [9, 8.1726],
    'pondok-gunung': [4.4, 7.6624],
  }),
  kampung: daftar('kampung', {
    jemuran: [2.2, 3.0926],
    'pagar-bambu': [1.6111, 2.0667],
    'pohon-kelapa': [8.5, 5.2691],
    'pohon-mangga': [6.5, 4.4511],
    'pohon-pisang': [4.2, 3.5787],
    'rumah-genteng': [5, 5.4926],
    'rumah-panggung': [5.6, 5.4],
    'semak-bunga': [1.7407, 1.9667],
    sumur: [2.5185, 1.8333],
    warung: [4, 3.9046],
  }),
  kota: daftar('kota', {
    'air-mancur': [3.4, 4.25],
    apartemen: [9, 7.2716, NYALA],
    baliho: [6.5, 6.4198, NYALA],
    halte: [3.4, 4.289, NYALA],
    'lampu-jalan': [5.6, 3.5089, NYALA],
    'menara-kantor': [11.5, 4.5058, NYALA],
    'menara-tv': [11, 2.9654, NYALA],
    'pohon-kota': [5.4, 3.3517],
    ruko: [6.4, 7.9148, NYALA],
  }),
  pantai: daftar('pantai', {
    'batu-hitam': [2.3519, 2.3833],
    'gubuk-pantai': [4.6, 3.795],
    'jemur-jaring': [2.8333, 2.4667],
    jukung: [2.5926, 3.2667],
    'kelapa-miring': [7.5, 5.9473],
    'kelapa-tinggi': [9.5, 6.0837],
    'palem-pendek': [4, 3.457],
    'payung-kursi': [3.2407, 2.5],
    'rumput-pantai': [2.2963, 2.1333],
    'warung-kelapa': [4.4, 3.6442],
  }),
  pasarmalam: daftar('pasarmalam', {
    balon: [3.5926, 1.8333, NYALA],
    bianglala: [11, 8.8624, NYALA],
    'gerobak-bakso': [2.9074, 2.8833, NYALA],
    'gerobak-gulali': [2.9259, 2.3833, NYALA],
    'komidi-putar': [7, 5.3813, NYALA],
    lampion: [3.6, 2.2099, NYALA],
    'tenda-makan': [4.4, 3.816, NYALA],
    'tenda-sate': [4.2, 3.6425, NYALA],
    'tiang-lampu': [5.4, 3.5758, NYALA],
  }),
  sawahteh: daftar('sawahteh', {
    'gubuk-sawah': [4.2, 3.8483],
    jerami: [2.5741, 2.25],
    'keranjang-teh': [2.3704, 2.0333],
    'orang-sawah': [3.2593, 2.2],
    padi: [2.4444, 2.4],
    'perdu-teh': [2.1481, 1.8333],
    'pintu-air': [2.4444, 2.25],
    'pohon-kelapa': [8, 4.6636],
    'pohon-trembesi': [7.5, 7.9006],
    'tali-pengusir': [1.9444, 2.0833],
  }),
  jalan: daftar('jalan', {
    kerucut: [1.9815, 1.4],
    'lampu-jalan': [6, 2.5091, NYALA],
    'pagar-pengaman': [1.7407, 3.6],
    patok: [2.4444, 0.6667],
    pembatas: [1.8889, 2.65],
    'rambu-kanan': [2.7407, 1.5],
    'rambu-kiri': [2.7407, 1.5],
    'rambu-tanjakan': [2.9074, 1.5833],
    'tembok-batu': [1.8333, 2.5667],
    'ujung-pagar': [2.1667, 1.3667],
  }),
};

/** About what a pixel of ground weighs in its file. */
const BYTE_SEPIKSEL = 0.08;

const latar = (id: string, w: number, h: number, ulang: LatarZona['ulang'] = 'xy'): LatarZona => ({
  b: `poles/t2/zona/${id}.webp`,
  w,
  h,
  byte: Math.ceil(w * h * BYTE_SEPIKSEL),
  pxPerM: 40.5,
  ulang,
});

/** The grounds from straight above. They are no sprites: the view fetches those near the car by itself. */
export const LATAR_ZONA: Readonly<Record<string, LatarZona>> = {
  kampung: latar('kampung', 1749, 927),
  sawahteh: latar('sawahteh', 1749, 927),
  hutan: latar('hutan', 1749, 927),
  pantai: latar('pantai', 1749, 927),
  pasarmalam: latar('pasarmalam', 1797, 861),
  kota: latar('kota', 1860, 972),
  'jurang-sungai': latar('jurang-sungai', 1749, 1152, 'x'),
};

/** The rows of the beach's picture that are sea, with its wet sand, px. */
export const LAUT_PANTAI = [70, 372] as const;

/** The rows of the village's picture that are fields, px: they run on over its edge, where the canal lies. */
export const SAWAH_KAMPUNG = [700, 1154] as const;

/** Pictures that are no sprites, relative to the art folder. */
export const LOGO_KOPDES = 'poles/t2/merek/kopdes-logo.webp';
export const IKON_MOBIL_POLES = 'poles/t2/ikon/mobil-mbg.webp';
