/*
 * Holds the colours and fonts of the game, and turns a viewer's name into a fixed look. The theme
 * table is typed by theme id, so a new theme won't compile until it has a palette. The look comes
 * from a single hash of the name, whose bits pick from the colour lists below; nothing is stored
 * for a viewer.
 */
import { hashTeks } from '../../shared/hash';
import type { IdTemaPentoldaki } from '../../shared/pentoldaki';

export const WARNA_GARIS_PENTOLDAKI = '#4a1d14';
export const HURUF_JUDUL_PENTOLDAKI = "'Lilita One', 'Segoe UI Black', 'Arial Black', system-ui, sans-serif";
export const HURUF_BADAN_PENTOLDAKI = "'Plus Jakarta Sans', 'Segoe UI', system-ui, sans-serif";

export interface PaletTemaPentoldaki {
  /** The sky at the top, and at 70 % of the height. */
  readonly langitA: string;
  readonly langitB: string;
  /** Far and near hills. */
  readonly bukit: string;
  readonly bukit2: string;
  readonly tanah: string;
  /** The shade of the wall under the road. */
  readonly talud: string;
  readonly jalan: string;
  readonly rumput: string;
  /** The houses take these in turn. */
  readonly rumah: readonly string[];
  readonly atap: string;
  /**
   * Only 'pantai' has a sea; code that draws one must expect undefined in the other themes.
   */
  readonly laut?: string;
  /**
   * Left out by day themes, never set to false.
   */
  readonly malam?: true;
}

export const PALET_TEMA_PENTOLDAKI: Readonly<Record<IdTemaPentoldaki, PaletTemaPentoldaki>> = {
  kampung: {
    langitA: '#79c7f0',
    langitB: '#e8f6ff',
    bukit: '#9cc9a8',
    bukit2: '#7fb38d',
    tanah: '#c9b28c',
    talud: 'rgba(70,45,25,.28)',
    jalan: '#d8cfc2',
    rumput: '#6fbf4a',
    rumah: ['#f2c6d6', '#bfe3f2', '#f3e3a6', '#c8e6a8'],
    atap: '#c8642e',
  },
  kebunteh: {
    langitA: '#8fd0f0',
    langitB: '#f1fbff',
    bukit: '#7cc47a',
    bukit2: '#5aa85a',
    tanah: '#b9a07a',
    talud: 'rgba(60,45,25,.26)',
    jalan: '#d6cbb8',
    rumput: '#5bb04a',
    rumah: ['#fff1d6', '#e6f5d0'],
    atap: '#9a5a32',
  },
  pantai: {
    langitA: '#ffb27a',
    langitB: '#ffe6c2',
    bukit: '#e7b98f',
    bukit2: '#d29a6f',
    tanah: '#e2c9a0',
    talud: 'rgba(110,70,40,.24)',
    jalan: '#ead9bf',
    rumput: '#8fc45a',
    rumah: ['#bfe3f2', '#ffd9b0'],
    atap: '#d0703a',
    laut: '#4fb3d9',
  },
  pasarmalam: {
    langitA: '#2b2f6b',
    langitB: '#7a5aa8',
    bukit: '#3d4a7a',
    bukit2: '#2f3b66',
    tanah: '#6e5a4a',
    talud: 'rgba(20,10,30,.32)',
    jalan: '#8a8292',
    rumput: '#3f7a4a',
    rumah: ['#4a5a8a', '#5a4a7a'],
    atap: '#6a3a3a',
    malam: true,
  },
};

/** The lights and sparkles of the scenery, taken in turn. */
export const WARNA_KILAU_PENTOLDAKI: readonly string[] = ['#ffd35a', '#8fe3ee', '#b8a3f0', '#7ad0a0', '#f5a3c4'];
/**
 * The length and order of this list and the three after it are part of every viewer's look: adding
 * a colour changes the remainders and gives many names another one.
 */
export const WARNA_KAOS_PENTOLDAKI: readonly string[] = [
  '#5fd2e0',
  '#7ad0a0',
  '#f7d35a',
  '#b8a3f0',
  '#8fb8f5',
  '#f5a3c4',
  '#a3e0ff',
  '#ffd08a',
  '#9fe0c4',
  '#c7e37a',
];
export const WARNA_BULU_PENTOLDAKI: readonly string[] = ['#f39a3c', '#f5a84e', '#ec8a2c'];
export const WARNA_RAMBUT_PENTOLDAKI: readonly string[] = ['#3a2a22', '#2a1c16', '#5a3a26', '#1e1e2a'];
export const WARNA_KULIT_PENTOLDAKI: readonly string[] = ['#f2c79a', '#e8b98a', '#d9a273', '#f5d2ae'];

export interface RupaNamaPentoldaki {
  /** As a buyer. */
  kaos: string;
  rambut: string;
  kulit: string;
  /**
   * From 0 to 7.
   */
  desainPembeli: number;
  /** As a cat. */
  bulu: string;
  /**
   * From 0 to 3.
   */
  desainKucing: number;
  /** Where his walk begins, in radians. */
  fase: number;
}

/**
 * `nomor` must be a whole number of at least 0; a negative one would give a negative remainder and
 * so undefined.
 */
const pilih = (warna: readonly string[], nomor: number) => warna[nomor % warna.length];

/** A viewer's look, the same in every round and on every page. */
export function rupaNamaPentoldaki(nama: string): RupaNamaPentoldaki {
  // Each trait reads the hash from a different bit or with a different divisor, so that hair
  // doesn't simply follow the shirt. A hash of 1000 gives shirt 0, hair 62 % 4 = 2, skin 7 % 4 =
  // 3, fur 125 % 3 = 2, cat design 31 % 4 = 3 and a phase of 3.72. The phase stays below 6.28,
  // about one full turn.
  const hash = hashTeks(nama);
  return {
    kaos: pilih(WARNA_KAOS_PENTOLDAKI, hash),
    rambut: pilih(WARNA_RAMBUT_PENTOLDAKI, hash >>> 4),
    kulit: pilih(WARNA_KULIT_PENTOLDAKI, hash >>> 7),
    desainPembeli: hash % 8,
    bulu: pilih(WARNA_BULU_PENTOLDAKI, hash >>> 3),
    desainKucing: (hash >>> 5) % 4,
    fase: (hash % 628) / 100,
  };
}
