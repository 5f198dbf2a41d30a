// The ten places along the road: their colours, and the art that each is made of.

export type IdZona =
  'kampung' | 'pasar' | 'sawit' | 'kebakaran' | 'sawah' | 'kota' | 'tambang' | 'rob' | 'pantai' | 'malam';
/**
 * A full table: a new id in `IdZona` does not compile until each table of this type has a row for
 * it. The `Partial` tables give no such warning, and their readers must cope with a gap, as
 * `muatZona2d` does by looking up an empty key.
 */
export type PerZona<T> = Readonly<Record<IdZona, T>>;

/**
 * `siapkanZona` takes such a row, remembers its `id` and collects its art through it. Two rows
 * with the same `id` would therefore count as one zone there, and the second would never fetch its
 * own shops.
 */
export interface Zona2d {
  /**
   * Also the key into the manifest `zona` and into the tables below, so a rename has to reach the
   * art folder as well.
   */
  id: IdZona;
  /** The text on its gate. */
  nama: string;
  langit: readonly [atas: string, bawah: string];
  /** Colours of the far hills, the dirt road and its dust, the grass and the soil. */
  jauh: string;
  depan: string;
  rumput: string;
  /**
   * May match other ground colours: on the beach, road, grass and soil are all the same sand,
   * while 'kampung' tells the three apart.
   */
  tanah: string;
  /** A kind that stands here twice is met twice as often. */
  toko: readonly string[];
  /**
   * A set of its own, not zone ids, and separate from `LATAR_JAUH_ZONA`: 'rob' has the outline
   * 'rumah' but the far picture 'laut'.
   */
  siluet: 'rumah' | 'sawit' | 'hutan' | 'bukit' | 'gedung' | 'laut';
  /** Shops stand in every other slot only. */
  jarang?: boolean;
  /** Opacity of the night over the world. */
  gelap?: number;
}

/**
 * One row for each id. The array type does not enforce that, so a forgotten or doubled row still
 * compiles. In 'kampung', 'warung' fills two of four places and so makes up half of the shops; the
 * loader removes such repeats before it fetches.
 */
export const ZONA_2D: readonly Zona2d[] = [
  {
    id: 'kampung',
    nama: 'KAMPUNG',
    langit: ['#8FD3FF', '#EAF6FF'],
    jauh: '#8DB7A0',
    depan: '#C9A06B',
    rumput: '#5FA94A',
    tanah: '#B98B5B',
    toko: ['warung', 'rumah', 'warung', 'konter'],
    siluet: 'rumah',
  },
  {
    id: 'pasar',
    nama: 'PASAR TRADISIONAL',
    langit: ['#9AD8FF', '#FFF1D0'],
    jauh: '#B9A07E',
    depan: '#B08A5E',
    rumput: '#7AA24A',
    tanah: '#A98258',
    toko: ['warung', 'konter', 'warung', 'bengkel'],
    siluet: 'rumah',
  },
  {
    id: 'sawit',
    nama: 'KEBUN SAWIT',
    langit: ['#79C4F2', '#E6F4FB'],
    jauh: '#7FA79A',
    depan: '#B5673A',
    rumput: '#4F9440',
    tanah: '#B5673A',
    toko: ['warung', 'minimarketBiru', 'spbu', 'minimarketMerah', 'konter', 'bengkel', 'masjid', 'rumah'],
    siluet: 'sawit',
    jarang: true,
  },
  {
    id: 'kebakaran',
    nama: 'KEBAKARAN HUTAN & LAHAN',
    langit: ['#C96A3A', '#F6C27A'],
    jauh: '#6B4A3A',
    depan: '#5A3E30',
    rumput: '#4A3A2A',
    tanah: '#4A3A30',
    toko: ['warung', 'rumah'],
    siluet: 'hutan',
  },
  {
    id: 'sawah',
    nama: 'SAWAH & TERASERING',
    langit: ['#8FD8FF', '#F4FBFF'],
    jauh: '#7FBF8A',
    depan: '#A98A5A',
    rumput: '#7CC05A',
    tanah: '#A98A5A',
    toko: ['warung', 'rumah'],
    siluet: 'bukit',
  },
  {
    id: 'kota',
    nama: 'KOTA & MACET',
    langit: ['#9BB7D6', '#E8EEF4'],
    jauh: '#8C98A8',
    depan: '#6E6E74',
    rumput: '#7C8A6A',
    tanah: '#6E6E74',
    toko: ['minimarketBiru', 'minimarketMerah', 'spbu', 'konter', 'bengkel'],
    siluet: 'gedung',
  },
  {
    id: 'tambang',
    nama: 'TAMBANG & BUKIT KAPUR',
    langit: ['#B8D2E6', '#F4F1E6'],
    jauh: '#C9C2AE',
    depan: '#B7AE98',
    rumput: '#A8A58A',
    tanah: '#B7AE98',
    toko: ['bengkel', 'warung'],
    siluet: 'bukit',
  },
  {
    id: 'rob',
    nama: 'BANJIR ROB PESISIR',
    langit: ['#8E9FB5', '#D8E0E8'],
    jauh: '#7A8E9E',
    depan: '#6C7C86',
    rumput: '#6C8A7A',
    tanah: '#6C7C86',
    toko: ['warung', 'rumah', 'konter'],
    siluet: 'rumah',
  },
  {
    id: 'pantai',
    nama: 'PANTAI & DERMAGA',
    langit: ['#6FC8F5', '#FFF4D6'],
    jauh: '#58B0D0',
    depan: '#E3CFA0',
    rumput: '#E3CFA0',
    tanah: '#E3CFA0',
    toko: ['warung', 'konter'],
    siluet: 'laut',
  },
  {
    id: 'malam',
    nama: 'PASAR MALAM',
    langit: ['#14193E', '#3B3F7A'],
    jauh: '#2C3158',
    depan: '#4A3F52',
    rumput: '#2F3A4A',
    tanah: '#4A3F52',
    toko: ['warung', 'konter', 'minimarketBiru', 'minimarketMerah'],
    siluet: 'rumah',
    gelap: 0.25,
  },
];

/**
 * Has to name an existing row of `ZONA_2D`. This one has no entry in `JALAN_ZONA` or `RONA_ZONA`,
 * so code that begins here meets both gaps at once.
 */
export const ZONA_AWAL_2D: IdZona = 'sawit';

/**
 * Independent of `JALAN_ZONA`: 'kampung' is listed here although its road key is 'desa'. A new
 * zone has to be considered in both places.
 */
export const ZONA_ASPAL: readonly IdZona[] = ['kampung', 'pasar', 'kota', 'malam', 'rob'];

/**
 * The colour is bare "r,g,b" text, without brackets or opacity, and the strength stands beside it
 * as a number from 0.05 to 0.13 here. 'sawit', 'kota' and 'malam' have no entry, so a lookup can
 * give undefined.
 */
export const RONA_ZONA: Partial<PerZona<readonly [rgb: string, kuat: number]>> = {
  kebakaran: ['255,110,40', 0.13],
  rob: ['90,110,140', 0.13],
  pantai: ['255,225,150', 0.07],
  pasar: ['255,200,120', 0.06],
  tambang: ['255,235,200', 0.06],
  kampung: ['255,236,190', 0.05],
  sawah: ['255,240,190', 0.05],
};

/**
 * `muatZona2d` puts these in front of the zone's own plants, whichever zone it is. The lists may
 * overlap: 'kampung' makes 7 + 9 = 16 lookups for 12 different plants.
 */
export const TUMBUHAN_UMUM: readonly string[] = [
  'angsana',
  'mahoni',
  'trembesi',
  'trembesiMuda',
  'ketapang',
  'kelapa',
  'semak',
];

/**
 * Keys of the manifest `tumbuhan`; a name without an entry there is skipped by the loader. Every
 * plant in `POHON_BARIS_ZONA` also stands in the same zone's list here. Keep it so, or put the
 * plant in `TUMBUHAN_UMUM`, because the zone loader does not read the tree rows.
 */
export const TUMBUHAN_ZONA: PerZona<readonly string[]> = {
  kampung: ['pisang', 'bambu', 'semak', 'rumput', 'potBunga', 'potDaun', 'angsana', 'kelapa', 'trembesi'],
  pasar: ['angsana', 'mahoni', 'potBunga', 'potDaun', 'ketapang'],
  sawit: ['semak', 'rumput', 'pisang'],
  kebakaran: ['pohonHangus', 'pohonApi', 'batangHangus', 'semakHangus', 'tunggulApi', 'pohonMiring'],
  sawah: ['padi', 'kelapa', 'rumput', 'pisang', 'trembesi', 'bambu'],
  kota: ['angsana', 'mahoni', 'trembesiMuda', 'ketapang', 'pagarHijau', 'potBunga', 'potDaun', 'hibiscus', 'semak'],
  tambang: ['semakHangus', 'rumput'],
  rob: ['kelapa', 'semak', 'pagarHijau', 'rumput', 'trembesiMuda'],
  pantai: ['kelapaPantai', 'pandan', 'cemara', 'aren', 'ketapangKecil', 'semak'],
  malam: ['angsana', 'mahoni', 'ketapang', 'potBunga', 'pagarHijau', 'semak'],
};

/** The plants of the tree rows behind the road. */
export const POHON_BARIS_ZONA: PerZona<readonly string[]> = {
  kampung: ['pisang', 'kelapa', 'angsana', 'semak', 'bambu'],
  pasar: ['angsana', 'mahoni', 'ketapang'],
  sawit: ['semak', 'rumput'],
  kebakaran: ['pohonHangus', 'semakHangus', 'pohonApi', 'batangHangus'],
  sawah: ['padi', 'kelapa', 'trembesi', 'rumput'],
  kota: ['angsana', 'mahoni', 'pagarHijau', 'trembesiMuda'],
  tambang: ['semakHangus', 'rumput'],
  rob: ['kelapa', 'semak', 'rumput'],
  pantai: ['kelapaPantai', 'pandan', 'cemara', 'aren'],
  malam: ['mahoni', 'angsana', 'ketapang'],
};

/** Keys of the manifest `jalan`. */
export const JALAN_ZONA: Partial<PerZona<string>> = {
  kampung: 'desa',
  pasar: 'kota',
  kebakaran: 'tambang',
  sawah: 'desa',
  kota: 'kota',
  tambang: 'tambang',
  rob: 'rob',
  pantai: 'pantai',
  malam: 'kota',
};

/** Keys of the manifest `latar`. */
export const LATAR_JAUH_ZONA: Partial<PerZona<string>> = {
  kampung: 'gunung',
  pasar: 'gunung',
  sawit: 'gunung',
  sawah: 'gunung',
  kota: 'kota',
  tambang: 'kapur',
  rob: 'laut',
  pantai: 'laut',
};
