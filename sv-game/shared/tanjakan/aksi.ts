import { ambilMilik, tabelKunci } from '../bersih/saring';
import type { Tim } from '../tim';
import { GAYA_PERGI_CARA, type GayaPergi, JURUS_WILAYAH, KENDARAAN_TINGKAT, TUNDA_KENDARAAN } from './kendaraan';
import { JENIS_LIKE, METER_PER_KOIN, TINGKAT_LAMA } from './tangga';

/** The side an action works for: `bantuan` pushes the streamer's car up, `musuh` pushes it back. */
export type Golongan = 'bantuan' | 'musuh';

export interface BarisAksi {
  g: Golongan;
  nama: string;
  /** Duration in s; for push kinds the push time of their calibration. */
  detik: number;
  /** Seconds between the gift and its effect. */
  tunda: number;
  /** Display metres of one unit when its coins are unknown; only kinds that push have it. */
  dorong?: number;
  /** 1 to 5: how heavy the action looks and hits. */
  tingkat?: number;
  /** Engine factor while active. */
  mesin?: number;
  /** Fuel added or drained by one unit. */
  bensin?: number;
  /** Fraction by which engine and grip drop while active. */
  lambat?: number;
  /** Wall hit points that one unit restores. */
  tembok?: number;
  /** Change of the WIN counter by one unit. */
  win?: number;
  gratis?: true;
  /** The rules may set the side. */
  timBisaDiatur?: true;
  poles?: true;
  wilayah?: true;
}

const BARIS: Record<string, BarisAksi> = tabelKunci<BarisAksi>({
  roket: { g: 'bantuan', nama: 'Roket', dorong: 300, detik: 25, tunda: 0.7, tingkat: 4 },
  nitro: { g: 'bantuan', nama: 'Nitro', detik: 6, tunda: 0, mesin: 2 },
  bensin: { g: 'bantuan', nama: '+Bensin', detik: 1.4, tunda: 0.9, bensin: 30 },
  perisai: { g: 'bantuan', nama: 'Perisai', detik: 8, tunda: 0 },
  tukang: { g: 'bantuan', nama: 'Tukang tembok', detik: 2.4, tunda: 1.2, tembok: 150 },
  sapi: { g: 'musuh', nama: 'Sapi', dorong: 15, detik: 10, tunda: 1.1 },
  mobil: { g: 'musuh', nama: 'Mobil musuh', dorong: 10, detik: 10, tunda: 1 },
  lumpur: { g: 'musuh', nama: 'Lumpur', detik: 6, tunda: 0.8, lambat: 0.35 },
  kuras: { g: 'musuh', nama: '−Bensin', detik: 1.2, tunda: 0.7, bensin: -25 },
  tnt: { g: 'musuh', nama: 'Roket TNT', dorong: 300, detik: 25, tunda: 1.2, tingkat: 4 },
  jet: { g: 'musuh', nama: 'Jet tempur', dorong: 1000, detik: 30, tunda: 1.8, tingkat: 5 },
  badai: { g: 'musuh', nama: 'Badai', dorong: 300, detik: 6, tunda: 1 },
  gokartKawan: { g: 'bantuan', nama: 'Mobil polisi', dorong: 10, detik: 10, tunda: 0.9, tingkat: 1 },
  trukKawan: { g: 'bantuan', nama: 'Ambulans', dorong: 50, detik: 15, tunda: 1.1, tingkat: 2 },
  buldoserKawan: { g: 'bantuan', nama: 'Damkar', dorong: 100, detik: 20, tunda: 1.4, tingkat: 3 },
  jetKawan: { g: 'bantuan', nama: 'Jet kawan', dorong: 1000, detik: 30, tunda: 1.8, tingkat: 5 },
  gokartLawan: { g: 'musuh', nama: 'Taksi', dorong: 10, detik: 10, tunda: 0.9, tingkat: 1 },
  trukLawan: { g: 'musuh', nama: 'Mobil derek', dorong: 50, detik: 15, tunda: 1.1, tingkat: 2 },
  buldoserLawan: { g: 'musuh', nama: 'Truk molen', dorong: 100, detik: 20, tunda: 1.4, tingkat: 3 },
  like: { g: 'musuh', nama: 'Like', dorong: 1.5, detik: 1, tunda: 0.4, gratis: true, timBisaDiatur: true },
  likeMaju: { g: 'bantuan', nama: 'Like', dorong: 1.5, detik: 1, tunda: 0.4, gratis: true },
  likeMundur: { g: 'musuh', nama: 'Like', dorong: 1.5, detik: 1, tunda: 0.4, gratis: true },
  winTambah: { g: 'bantuan', nama: 'WIN +1', detik: 0, tunda: 0, win: 1 },
  winKurang: { g: 'musuh', nama: 'WIN −1', detik: 0, tunda: 0, win: -1 },
});

const PERGI: Record<string, GayaPergi> = tabelKunci<GayaPergi>({
  roket: 'terbang',
  sapi: 'balik',
  mobil: 'mundur',
  tnt: 'ledak',
  jet: 'terbang',
  jetKawan: 'terbang',
  like: 'pecah',
  likeMaju: 'pecah',
  likeMundur: 'pecah',
  gokartKawan: 'mundur',
  trukKawan: 'mundur',
  buldoserKawan: 'mundur',
  gokartLawan: 'mundur',
  trukLawan: 'mundur',
  buldoserLawan: 'mundur',
});

/** Every known action kind: the base kinds, and once registered the tiered vehicles and the special moves. */
export const AKSI_TANJAKAN: Readonly<Record<string, Readonly<BarisAksi>>> = BARIS;

/** How a kind's pusher leaves. A kind has a pusher exactly when it stands here. */
export const GAYA_PERGI: Readonly<Record<string, GayaPergi>> = PERGI;

/** Display order of the kinds in the test panel. */
export const GOLONGAN_AKSI = {
  bantuan: ['roket', 'nitro', 'bensin', 'perisai', 'tukang'],
  musuh: ['sapi', 'mobil', 'lumpur', 'kuras', 'tnt', 'jet', 'badai'],
  maju: ['gokartKawan', 'trukKawan', 'buldoserKawan', 'jetKawan'],
  mundur: ['gokartLawan', 'trukLawan', 'buldoserLawan'],
  gratis: ['like'],
} as const;

const golonganTim = (tim: Tim): Golongan => (tim === 'maju' ? 'bantuan' : 'musuh');

let terdaftar = false;
/** Makes the tiered vehicles and the special moves known kinds with pushers, like any other. Later calls do nothing. */
export function daftarkanKendaraanTingkat(): void {
  if (terdaftar) return;
  terdaftar = true;
  for (const { id, golongan, label, koin, tingkat, cara } of Object.values(KENDARAAN_TINGKAT)) {
    const lama = TINGKAT_LAMA[tingkat - 1];
    BARIS[id] = {
      g: golonganTim(golongan),
      nama: label,
      dorong: koin * METER_PER_KOIN,
      detik: 10 + 4 * lama,
      tunda: TUNDA_KENDARAAN[id],
      tingkat: lama,
      poles: true,
    };
    PERGI[id] = GAYA_PERGI_CARA[cara] ?? 'mundur';
  }
  for (const { id, golongan, label, koin } of Object.values(JURUS_WILAYAH)) {
    BARIS[id] = {
      g: golonganTim(golongan),
      nama: label,
      dorong: koin * METER_PER_KOIN,
      detik: 30,
      tunda: 0.2,
      tingkat: 5,
      poles: true,
      wilayah: true,
    };
    PERGI[id] = 'terbang';
  }
}
daftarkanKendaraanTingkat();

const koinSah = (koin: unknown): koin is number => typeof koin === 'number' && Number.isFinite(koin) && koin > 0;

/** Display metres that an action pushes; likes are worth the same whatever coins come with them. */
export function hitungMeterAksi(kind: string, n: number, koin?: number): number {
  const dorong = ambilMilik(AKSI_TANJAKAN, kind)?.dorong;
  if (!dorong) return 0;
  return (koinSah(koin) && !JENIS_LIKE.has(kind) ? koin * METER_PER_KOIN : Math.abs(dorong)) * n;
}

/** Notes the coin value of one unit, when it is known. */
export function pasangKoin<T extends object>(catatan: T, koin: unknown): T & { koin?: number } {
  return koinSah(koin) ? Object.assign(catatan, { koin }) : catatan;
}

const TINGKAT_TANPA_BARIS: Record<string, number> = tabelKunci({
  sapi: 2,
  mobil: 1,
  like: 0,
  likeMaju: 0,
  likeMundur: 0,
});

export const tingkatAksi = (kind: string): number =>
  ambilMilik(AKSI_TANJAKAN, kind)?.tingkat ?? ambilMilik(TINGKAT_TANPA_BARIS, kind) ?? 1;
