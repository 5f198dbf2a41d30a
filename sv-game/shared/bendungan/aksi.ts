import { ambilMilik } from '../bersih/saring';
import type { Tim } from '../tim';

/** Metres: the crest above the reservoir's floor, the wall's width, and the water's bounds. */
export const PUNCAK_BENDUNGAN = 10;
export const LEBAR_BENDUNGAN = 30;
export const AIR_MIN_BENDUNGAN = 0.5;
export const AIR_MAKS_BENDUNGAN = PUNCAK_BENDUNGAN + 4;

/** The dam's own words for the two teams: the guards and the flood. */
export type SisiBendungan = 'jaga' | 'banjir';

export interface AksiBendungan {
  readonly label: string;
  readonly golongan: Tim;
  /** From 1; the like kinds have no tier and no price. */
  readonly tingkat?: number;
  readonly koin?: number;
  /** Metres of water at the kind's price (negative lowers it), and the seconds over which they flow. */
  readonly air: number;
  readonly detik: number;
  /** Leaks opened; a negative number plugs that many. */
  readonly bocor?: number | 'semua';
  /** Percent of the wall's strength. */
  readonly hp?: number;
  readonly guncang?: number;
  /** A free kind, which coins never scale. */
  readonly khusus?: true;
  readonly efek: string;
  readonly desk: string;
}

/** Both teams pay the same in a tier, and move the same water. */
const TINGKAT = [
  { koin: 1, air: 0.1, detik: 1 },
  { koin: 5, air: 0.55, detik: 2 },
  { koin: 10, air: 1.2, detik: 3 },
  { koin: 30, air: 3.9, detik: 3.5 },
  { koin: 100, air: 14, detik: 5 },
];
const ARAH_AIR = { maju: -1, mundur: 1 };

type Akibat = Pick<AksiBendungan, 'bocor' | 'hp' | 'guncang' | 'efek' | 'desk'>;

function aksi(label: string, golongan: Tim, tingkat: number, akibat: Akibat): AksiBendungan {
  const { koin, air, detik } = TINGKAT[tingkat - 1];
  return Object.freeze({ label, golongan, tingkat, koin, air: air * ARAH_AIR[golongan], detik, ...akibat });
}

const like = (label: string, golongan: Tim, efek: string, desk: string): AksiBendungan =>
  Object.freeze({ label, golongan, air: 0.015 * ARAH_AIR[golongan], detik: 0.6, khusus: true, efek, desk });

export const AKSI_BENDUNGAN = Object.freeze({
  karung: aksi('Karung pasir', 'maju', 1, {
    bocor: -1,
    efek: 'air turun 10 cm · tambal 1 bocor',
    desk: 'Berang-berang melempar karung pasir, menambal satu bocor.',
  }),
  tukang: aksi('Berang-berang tukang', 'maju', 2, {
    hp: 5,
    efek: 'air turun 55 cm · HP +5%',
    desk: 'Tukang berang-berang memperkuat bendungan.',
  }),
  pompa: aksi('Truk pompa', 'maju', 3, {
    hp: 5,
    efek: 'air turun 1,2 m · HP +5%',
    desk: 'Truk pompa menyedot air waduk ke sungai hilir.',
  }),
  heli: aksi('Helikopter beton', 'maju', 4, {
    bocor: 'semua',
    hp: 15,
    efek: 'air turun 3,9 m · HP +15% · tutup semua bocor',
    desk: 'Helikopter menjatuhkan balok beton, semua bocor tertutup.',
  }),
  kapalSedot: aksi('Kapal penyedot raksasa', 'maju', 5, {
    hp: 100,
    efek: 'air turun 14 m · HP penuh',
    desk: 'Kapal penyedot raksasa menguras waduk, bendungan pulih penuh.',
  }),
  hujan: aksi('Hujan rintik', 'mundur', 1, {
    efek: 'air naik 10 cm',
    desk: 'Awan kecil menurunkan hujan ke waduk.',
  }),
  hujanDeras: aksi('Hujan deras', 'mundur', 2, {
    bocor: 1,
    efek: 'air naik 55 cm · 1 bocor baru',
    desk: 'Hujan deras menekan bendungan sampai bocor.',
  }),
  ombak: aksi('Ombak besar', 'mundur', 3, {
    hp: -5,
    efek: 'air naik 1,2 m · HP −5%',
    desk: 'Ombak besar menghantam dinding bendungan.',
  }),
  badai: aksi('Badai + kapal', 'mundur', 4, {
    bocor: 2,
    hp: -15,
    guncang: 0.5,
    efek: 'air naik 3,9 m · HP −15% · 2 bocor',
    desk: 'Badai petir, kapal menabrak bendungan.',
  }),
  tsunami: aksi('Tsunami', 'mundur', 5, {
    hp: -40,
    guncang: 1,
    efek: 'air naik 14 m · HP −40%',
    desk: 'Gelombang raksasa menerjang, layar bergetar.',
  }),
  likeJaga: like('Ember', 'maju', 'air turun 1,5 cm per like', 'Like pemain Tim Penjaga.'),
  likeBanjir: like('Gerimis', 'mundur', 'air naik 1,5 cm per like', 'Like pemain Tim Banjir.'),
});

export type KindBendungan = keyof typeof AKSI_BENDUNGAN;

export const adalahKindBendungan = (kind: unknown): kind is KindBendungan =>
  ambilMilik(AKSI_BENDUNGAN, kind) !== undefined;

type KindPerTim = Readonly<Record<Tim, readonly KindBendungan[]>>;

/** Per team its five paid kinds, the lowest tier first. */
export const KIND_TINGKAT_BENDUNGAN: KindPerTim = Object.freeze({
  maju: Object.freeze(['karung', 'tukang', 'pompa', 'heli', 'kapalSedot'] as const),
  mundur: Object.freeze(['hujan', 'hujanDeras', 'ombak', 'badai', 'tsunami'] as const),
});

export const LIKE_BENDUNGAN: Readonly<Record<Tim, KindBendungan>> = Object.freeze({
  maju: 'likeJaga',
  mundur: 'likeBanjir',
});

const kindPapan = (tim: Tim) =>
  Object.freeze([0, 1, 2, 2, 3, 4, 4, 4, 4, 4].map((i) => KIND_TINGKAT_BENDUNGAN[tim][i]));

/** Per team the kind of each of the gift board's ten tiers. */
export const TANGGA_KIND_BENDUNGAN: KindPerTim = Object.freeze({
  maju: kindPapan('maju'),
  mundur: kindPapan('mundur'),
});

/** A kind as the game and its scene read it: what a kind lacks is 0. */
export interface EfekBendungan
  extends Required<Pick<AksiBendungan, 'air' | 'detik' | 'hp' | 'bocor' | 'guncang' | 'tingkat' | 'koin'>> {
  readonly g: SisiBendungan;
  readonly nama: string;
}

function efekDari(aksi: AksiBendungan): EfekBendungan {
  const { golongan, label, air, detik, hp = 0, bocor = 0, guncang = 0, tingkat = 0, koin = 0 } = aksi;
  const g = golongan === 'maju' ? 'jaga' : 'banjir';
  return Object.freeze({ g, nama: label, air, detik, hp, bocor, guncang, tingkat, koin });
}

export const EFEK_BENDUNGAN = Object.freeze(
  Object.fromEntries(Object.entries(AKSI_BENDUNGAN).map(([kind, isi]) => [kind, efekDari(isi)])),
) as Readonly<Record<KindBendungan, EfekBendungan>>;
