import { ambilMilik, keRekam, saringReal, tabelKunci } from '../bersih/saring';
import type { Tim } from '../tim';
import {
  AKSI_TIM_TANJAKAN,
  KENDARAAN_TANJAKAN,
  KIND_KOIN_TANJAKAN,
  TANGGA_AKSI_LAMA,
  TANGGA_KOIN,
  TINGKAT_SINEMA_POLES,
} from './tangga';

export * from './gift-khusus';
export * from './jurus';
export { INFO_AKSI_TANJAKAN, KATALOG_AKSI } from './katalog-aksi';
export { teksMeterTanjakan } from './meter';
export * from './pendorong-25d';

/** How a vehicle pushes: on the road, lifting, as a figure, as a column, towing in the air, as a flood or as weather. */
export type CaraDorong = 'darat' | 'heli' | 'tokoh' | 'deret' | 'udara' | 'banjir' | 'cuaca';
export type GayaPergi = 'terbang' | 'balik' | 'mundur' | 'ledak' | 'pecah';

export interface KendaraanTingkat {
  id: string;
  label: string;
  golongan: Tim;
  /** 1 to 10. */
  tingkat: number;
  koin: number;
  /** Plays a cinematic. */
  sinema: boolean;
  /** Base name of its icon picture. */
  ikon: string;
  cara: CaraDorong;
  /** Key of its sound cue in the canvas views' catalogue. */
  suara: string;
  /** Shown as new. */
  baru?: true;
}

type BarisKendaraan = Pick<KendaraanTingkat, 'label' | 'golongan' | 'tingkat' | 'cara' | 'suara' | 'baru'> & {
  /** Seconds from the gift until it reaches the car. */
  tunda: number;
  /** The base kind that stands for it in the 3D view and in the 2.5D view. */
  lama3d: string;
  lama25: string;
};

const BARIS: Record<string, BarisKendaraan> = {
  ojol: {
    label: 'Ojol',
    golongan: 'maju',
    tingkat: 1,
    cara: 'darat',
    suara: 'tnOjol',
    tunda: 0.9,
    lama3d: 'gokartKawan',
    lama25: 'gokartKawan',
  },
  pikapSayur: {
    label: 'Pikap Kopdes',
    golongan: 'maju',
    tingkat: 2,
    cara: 'darat',
    suara: 'tnPikap',
    baru: true,
    tunda: 1,
    lama3d: 'trukKawan',
    lama25: 'trukKawan',
  },
  bajaj: {
    label: 'Bajaj Ngebut',
    golongan: 'maju',
    tingkat: 3,
    cara: 'darat',
    suara: 'tnBajaj',
    baru: true,
    tunda: 1,
    lama3d: 'gokartKawan',
    lama25: 'gokartKawan',
  },
  busTelolet: {
    label: 'Bus Telolet',
    golongan: 'maju',
    tingkat: 4,
    cara: 'darat',
    suara: 'tnTelolet',
    tunda: 1.3,
    lama3d: 'buldoserKawan',
    lama25: 'buldoserKawan',
  },
  trukTangki: {
    label: 'Truk Tangki',
    golongan: 'maju',
    tingkat: 5,
    cara: 'darat',
    suara: 'tnTanki',
    baru: true,
    tunda: 1.4,
    lama3d: 'buldoserKawan',
    lama25: 'roket',
  },
  keretaKelinci: {
    label: 'Kereta Kelinci',
    golongan: 'maju',
    tingkat: 6,
    cara: 'darat',
    suara: 'tnKereta',
    baru: true,
    tunda: 1.8,
    lama3d: 'trukKawan',
    lama25: 'trukKawan',
  },
  heliDerek: {
    label: 'Helikopter Derek',
    golongan: 'maju',
    tingkat: 7,
    cara: 'heli',
    suara: 'tnHeli',
    baru: true,
    tunda: 2,
    lama3d: 'jetKawan',
    lama25: 'jetKawan',
  },
  barongsai: {
    label: 'Barongsai Raksasa',
    golongan: 'maju',
    tingkat: 8,
    cara: 'tokoh',
    suara: 'tnBarongsai',
    baru: true,
    tunda: 1.8,
    lama3d: 'buldoserKawan',
    lama25: 'buldoserKawan',
  },
  konvoiMudik: {
    label: 'Konvoi Mudik',
    golongan: 'maju',
    tingkat: 9,
    cara: 'deret',
    suara: 'tnKonvoi',
    baru: true,
    tunda: 2,
    lama3d: 'trukKawan',
    lama25: 'trukKawan',
  },
  pesawatPenarik: {
    label: 'Pesawat Penarik',
    golongan: 'maju',
    tingkat: 10,
    cara: 'udara',
    suara: 'tnPesawat',
    baru: true,
    tunda: 2.2,
    lama3d: 'jetKawan',
    lama25: 'jetKawan',
  },
  angkotNgetem: {
    label: 'Angkot Ngetem',
    golongan: 'mundur',
    tingkat: 1,
    cara: 'darat',
    suara: 'tnAngkot',
    tunda: 0.9,
    lama3d: 'gokartLawan',
    lama25: 'gokartLawan',
  },
  sapiLepas: {
    label: 'Sapi Lepas',
    golongan: 'mundur',
    tingkat: 2,
    cara: 'tokoh',
    suara: 'tnSeruduk',
    tunda: 1.1,
    lama3d: 'sapi',
    lama25: 'sapi',
  },
  trukSawit: {
    label: 'Truk Sawit',
    golongan: 'mundur',
    tingkat: 3,
    cara: 'darat',
    suara: 'tnSawit',
    tunda: 1.2,
    lama3d: 'trukLawan',
    lama25: 'trukLawan',
  },
  ekskavator: {
    label: 'Ekskavator',
    golongan: 'mundur',
    tingkat: 4,
    cara: 'darat',
    suara: 'tnEkskavator',
    tunda: 1.4,
    lama3d: 'buldoserLawan',
    lama25: 'buldoserLawan',
  },
  soundHajatan: {
    label: 'Sound Horeg',
    golongan: 'mundur',
    tingkat: 5,
    cara: 'darat',
    suara: 'tnHoreg',
    tunda: 1.5,
    lama3d: 'buldoserLawan',
    lama25: 'tnt',
  },
  banjirRob: {
    label: 'Banjir Rob',
    golongan: 'mundur',
    tingkat: 6,
    cara: 'banjir',
    suara: 'tnBanjir',
    tunda: 1.8,
    lama3d: 'jet',
    lama25: 'jet',
  },
  mogokBeruntun: {
    label: 'Mobil Mogok Beruntun',
    golongan: 'mundur',
    tingkat: 7,
    cara: 'deret',
    suara: 'tnMogokBeruntun',
    baru: true,
    tunda: 1.8,
    lama3d: 'mobil',
    lama25: 'mobil',
  },
  hujanBadai: {
    label: 'Hujan Badai',
    golongan: 'mundur',
    tingkat: 8,
    cara: 'cuaca',
    suara: 'tnSinema',
    tunda: 1.6,
    lama3d: 'jet',
    lama25: 'jet',
  },
  trukMolen: {
    label: 'Truk Molen Raksasa',
    golongan: 'mundur',
    tingkat: 9,
    cara: 'darat',
    suara: 'tnMolen',
    baru: true,
    tunda: 2,
    lama3d: 'buldoserLawan',
    lama25: 'trukLawan',
  },
  ondelOndel: {
    label: 'Ondel-ondel Raksasa',
    golongan: 'mundur',
    tingkat: 10,
    cara: 'tokoh',
    suara: 'tnOndel',
    baru: true,
    tunda: 2.2,
    lama3d: 'buldoserLawan',
    lama25: 'buldoserLawan',
  },
};

const petakan = <T>(isi: (baris: BarisKendaraan, id: string) => T): Readonly<Record<string, T>> =>
  Object.freeze(tabelKunci(Object.fromEntries(Object.entries(BARIS).map(([id, baris]) => [id, isi(baris, id)]))));

/** The twenty tiered vehicles: team maju from tier 1 up, then team mundur. */
export const KENDARAAN_TINGKAT = petakan(({ tunda, lama3d, lama25, ...baris }, id): Readonly<KendaraanTingkat> => {
  const koin = TANGGA_KOIN[baris.tingkat - 1];
  const sinema = baris.tingkat >= TINGKAT_SINEMA_POLES;
  return Object.freeze({ id, ...baris, koin, sinema, ikon: `${baris.golongan}-${koin}` });
});

export const TUNDA_KENDARAAN = petakan((baris) => baris.tunda);
const AKSI_LAMA_3D = petakan((baris) => baris.lama3d);
export const AKSI_LAMA_25 = petakan((baris) => baris.lama25);

const idTim = (tim: Tim) => Object.keys(BARIS).filter((id) => BARIS[id].golongan === tim);
/** Each team's vehicles in tier order. */
export const KENDARAAN_PER_TIM: Readonly<Record<Tim, readonly string[]>> = Object.freeze({
  maju: Object.freeze(idTim('maju')),
  mundur: Object.freeze(idTim('mundur')),
});

/** How a vehicle leaves, by its way of pushing; any other way leaves `mundur`. */
export const GAYA_PERGI_CARA: Readonly<Record<string, GayaPergi>> = Object.freeze(
  tabelKunci<GayaPergi>({
    darat: 'mundur',
    deret: 'mundur',
    tarik: 'mundur',
    tokoh: 'balik',
    udara: 'terbang',
    heli: 'terbang',
    banjir: 'terbang',
    cuaca: 'terbang',
  }),
);

export const adalahKendaraan = (id: unknown): id is string =>
  typeof id === 'string' && Object.hasOwn(KENDARAAN_TINGKAT, id);

export const timMajuMundur = (tim: unknown): Tim => (tim === 'mundur' ? 'mundur' : 'maju');

const keKoin = (koin: unknown) => saringReal(koin, Number.NEGATIVE_INFINITY, Number.POSITIVE_INFINITY, 0);
/** Index of the highest step that the coins reach, 0 when they reach none. */
const indeksLangkah = (langkah: readonly number[], koin: unknown) =>
  Math.max(
    0,
    langkah.findLastIndex((harga) => harga <= keKoin(koin)),
  );

/** Tier 1 to 10 of a coin value. */
export const tingkatDariKoin = (koin: unknown): number => indeksLangkah(TANGGA_KOIN, koin) + 1;

export const kendaraanDariKoin = (koin: unknown, tim: unknown): string =>
  KENDARAAN_PER_TIM[timMajuMundur(tim)][tingkatDariKoin(koin) - 1];

/** The base vehicle of a team for a coin value. */
export const jenisUjiTanjakan = (koin: unknown, tim: unknown): string =>
  KENDARAAN_TANJAKAN[timMajuMundur(tim)][indeksLangkah(TANGGA_AKSI_LAMA, koin)];

/** The team of a base kind that a tiered vehicle can replace, else "". */
export function timAksiLama(kind: unknown): Tim | '' {
  if (typeof kind !== 'string' || !KIND_KOIN_TANJAKAN.has(kind)) return '';
  return AKSI_TIM_TANJAKAN.maju.some((milik) => milik === kind) ? 'maju' : 'mundur';
}

const KOIN_KIND: Record<string, number> = tabelKunci({
  ...{ sapi: 1.5, mobil: 1, badai: 30 },
  ...Object.fromEntries(
    Object.values(KENDARAAN_TANJAKAN).flatMap((tim) => tim.map((kind, i) => [kind, TANGGA_AKSI_LAMA[i]])),
  ),
});

/** What a kind counts in coins when nothing names its gift's price; 0 for kinds that follow no price. */
export const koinKindTanjakan = (kind: string): number => ambilMilik(KOIN_KIND, kind) ?? 0;

/** The tiered vehicle of an incoming action: the one it names, or its team's for its coins; "" when it has none. */
export function kendaraanDariAksi(aksi: unknown): string {
  const { km, kind, koin } = keRekam(aksi);
  if (adalahKendaraan(km)) return km;
  const tim = timAksiLama(kind);
  if (!tim) return '';
  const harga = keKoin(koin);
  return kendaraanDariKoin(harga > 0 ? harga : koinKindTanjakan(kind as string) || 1, tim);
}

/** The base kind whose model and sounds the 3D view uses for a vehicle; any other kind stays. */
export const ubahKeAksiLama = (id: string): string => ambilMilik(AKSI_LAMA_3D, id) ?? id;
