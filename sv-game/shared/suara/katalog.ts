import { jepit } from '../bersih/saring';

export const KATEGORI_SUARA = ['mesin', 'benturan', 'splash', 'sirine', 'adu', 'akhir', 'musik'] as const;
export type KategoriSuara = (typeof KATEGORI_SUARA)[number];

/** Levels from off to loud. */
export type LevelSuara = 0 | 1 | 2 | 3;

export const VOLUME_BAWAAN: Readonly<Record<'utama' | KategoriSuara, LevelSuara>> = Object.freeze({
  utama: 2,
  mesin: 1,
  benturan: 2,
  splash: 2,
  sirine: 2,
  adu: 2,
  akhir: 2,
  musik: 1,
});

/** Groups that only the sample engines of the canvas games have. */
export const KATEGORI_EKSTRA = ['penonton', 'suasana'] as const;
export type KategoriEkstra = (typeof KATEGORI_EKSTRA)[number];
export const VOLUME_EKSTRA_BAWAAN: Readonly<Record<KategoriEkstra, LevelSuara>> = Object.freeze({
  penonton: 2,
  suasana: 1,
});

export const GAIN_LEVEL = [0, 0.35, 0.7, 1] as const;
export const GAIN_GANTI = [0, 0.5, 1, 1.6] as const;

export interface OpsiResep {
  /** Strength of an impact, 1 to 5. */
  T?: number;
  deras?: boolean;
  besar?: boolean;
  akhir?: boolean;
  bonus?: boolean;
  sempurna?: boolean;
  aksen?: boolean;
  [opsi: string]: unknown;
}

export type BarisKatalog = readonly [resep: string, opsi: OpsiResep, kategori: KategoriSuara];

const baris = (kategori: KategoriSuara, ...kunci: string[]): [string, BarisKatalog][] =>
  kunci.map((k) => [k, [k, {}, kategori]]);

const benturan = [1, 2, 3, 4, 5].map((T): [string, BarisKatalog] => [`benturan${T}`, ['benturan', { T }, 'benturan']]);

/** The one-shot sounds: key to recipe, recipe options and category, in the order in which lists show them. */
export const KATALOG_SUARA: Readonly<Record<string, BarisKatalog>> = Object.freeze(
  Object.fromEntries([
    ...benturan,
    ...baris('splash', 'polisi', 'gokart', 'ambulans', 'truk', 'damkar', 'buldoser', 'roket', 'tnt', 'jet'),
    ...baris('adu', 'naikLv', 'momen'),
    ['detik', ['detik', { akhir: true }, 'adu']],
    ...baris('adu', 'bel'),
    ['pemenang', ['pemenang', { bonus: true }, 'adu']],
    ...baris('akhir', 'mulai', 'menang', 'jebol', 'sorak'),
    ...baris('benturan', 'karung', 'palu', 'guntur'),
    ...baris('splash', 'pompa', 'heli', 'klakson', 'hujanSuara'),
    ['hujanDeras', ['hujanSuara', { deras: true }, 'splash']],
    ...baris('splash', 'ombak'),
    ['ombakBesar', ['ombak', { besar: true }, 'splash']],
    ...baris('splash', 'ciprat'),
    ['gendang', ['gendang', { aksen: true }, 'musik']],
    ['pas', ['pas', { sempurna: true }, 'adu']],
    ...baris('adu', 'meleset'),
    ...baris('splash', 'kilau', 'pesut', 'pusar', 'kembangApi'),
    ...baris('benturan', 'cicit', 'raung', 'dentum'),
    ...baris('akhir', 'gong', 'kalah', 'juara'),
    ...baris('splash', 'angin', 'gajah'),
  ] as [string, BarisKatalog][]),
);

/** In the river games bell and tick belong to the round, and follow its control. */
export const GRUP_SUARA_SUNGAI = { bel: 'akhir', detik: 'akhir' } as const;

export const DAFTAR_SIRINE = ['polisi', 'ambulans', 'damkar', 'taksi', 'derek', 'molen', 'roket', 'jet'] as const;
export type Sirine = (typeof DAFTAR_SIRINE)[number];

export const KUNCI_LOOP_SUARA: readonly string[] = [
  'mesin',
  'ban',
  'gemuruh',
  'musik',
  'hujanLatar',
  ...DAFTAR_SIRINE.map((sirine) => `sirine:${sirine}`),
];

/** Sound files of the canvas games. */
export const POLA_KUNCI_SUARA = /^(?:tg|zb|pd|kb|lp|tn|t2)[A-Z][A-Za-z0-9]{0,37}$/;
export const POLA_BERKAS_SUARA = /^[0-9a-f]{24}\.(?:mp3|wav|ogg|m4a)$/;
export const POLA_KUNCI_BAWAAN = /^[A-Za-z][A-Za-z0-9]{1,39}$/;

/** Tanjakan action kind to the one-shot that plays when such a vehicle arrives. */
export const SUARA_KENDARAAN: Readonly<Record<string, string>> = Object.freeze({
  gokartKawan: 'polisi',
  gokartLawan: 'gokart',
  mobil: 'gokart',
  trukKawan: 'ambulans',
  trukLawan: 'truk',
  sapi: 'truk',
  buldoserKawan: 'damkar',
  buldoserLawan: 'buldoser',
  roket: 'roket',
  badai: 'roket',
  tnt: 'tnt',
  jetKawan: 'jet',
  jet: 'jet',
});

/** Tanjakan action kind to the siren that sounds while such a vehicle is active. */
export const SIRINE_KENDARAAN: Readonly<Record<string, Sirine>> = Object.freeze({
  gokartKawan: 'polisi',
  gokartLawan: 'taksi',
  trukKawan: 'ambulans',
  trukLawan: 'derek',
  buldoserKawan: 'damkar',
  buldoserLawan: 'molen',
  roket: 'roket',
  tnt: 'roket',
  jetKawan: 'jet',
  jet: 'jet',
});

/** The catalogue key under which a played recipe looks for its replacement. */
export function kunciKatalog(resep: string, opsi: OpsiResep = {}): string {
  if (resep === 'benturan') return `benturan${jepit(Math.round(Number(opsi.T ?? 1)) || 1, 1, 5)}`;
  if (resep === 'hujanSuara' && opsi.deras) return 'hujanDeras';
  if (resep === 'ombak' && opsi.besar) return 'ombakBesar';
  return resep;
}
