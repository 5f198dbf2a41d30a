import { ambilMilik } from '../bersih/saring';
import type { Tim } from '../tim';

export const ID_ZOMBI = 'zombi';
export const JUDUL_ZOMBI = 'Hantu Bekal';

/** Metres from MULAI to the kitchen door. */
export const JARAK_LARI_ZOMBI = 900;
/** The zombie's own walking speed, m/s. */
export const LAJU_ZOMBI = 3;
export const LEBAR_JALAN_ZOMBI = 6;

export const DAFTAR_TIM_ZOMBI = ['lapar', 'kebun'] as const;
export type TimZombi = (typeof DAFTAR_TIM_ZOMBI)[number];

/** `arah` 1 pushes towards the door. `golongan` is the team's name in the shared kits and at the service. */
export const TIM_ZOMBI = {
  lapar: { nama: 'Tim Lapar', arah: 1, warna: '#ff8a2b', golongan: 'maju' },
  kebun: { nama: 'Tim Kebun', arah: -1, warna: '#4fae46', golongan: 'mundur' },
} as const;

/** The prices of tiers 1 to 10. */
export const KOIN_TINGKAT_ZOMBI: readonly number[] = [1, 5, 10, 20, 30, 99, 199, 299, 499, 999];

export interface AksiZombi {
  readonly label: string;
  readonly tim: TimZombi;
  readonly golongan: Tim;
  /** From 1. */
  readonly tingkat: number;
  readonly koin: number;
  /** A free kind: it moves the zombie, but never pauses, damages or scores. */
  readonly khusus?: true;
}

const aksi = (label: string, tim: TimZombi, tingkat: number): AksiZombi => ({
  label,
  tim,
  golongan: TIM_ZOMBI[tim].golongan,
  tingkat,
  koin: KOIN_TINGKAT_ZOMBI[tingkat - 1],
});
const gratis = (label: string, tim: TimZombi, tingkat: number): AksiZombi => ({
  ...aksi(label, tim, tingkat),
  khusus: true,
});

export const AKSI_ZOMBI = {
  esteh: aksi('Es Teh Seember', 'lapar', 1),
  sandal: aksi('Sandal Kilat', 'lapar', 2),
  tahu: aksi('Tahu Bulat Terbang', 'lapar', 3),
  bakso: aksi('Gerobak Bakso Ngebut', 'lapar', 4),
  skuter: aksi('Skuter Rongsok', 'lapar', 5),
  layangan: aksi('Layangan Nyangkut', 'lapar', 6),
  odong: aksi('Odong-Odong Pesta', 'lapar', 7),
  bus: aksi('Bus Klakson Musik', 'lapar', 8),
  meteor: aksi('Bakso Beranak Meteor', 'lapar', 9),
  nenek: aksi('Panggilan Makan Nenek', 'lapar', 10),
  cabai: aksi('Cabai Rawit Bersin', 'kebun', 1),
  pisang: aksi('Kulit Pisang Licin', 'kebun', 2),
  durian: aksi('Ketiban Durian', 'kebun', 3),
  mertua: aksi('Lidah Mertua Nyerocos', 'kebun', 4),
  sapu: aksi('Sapu Lidi Raksasa', 'kebun', 5),
  jengkol: aksi('Awan Jengkol', 'kebun', 6),
  orangan: aksi('Pasukan Orang-Orangan Sawah', 'kebun', 7),
  putrimalu: aksi('Putri Malu Raksasa', 'kebun', 8),
  padi: aksi('Ombak Padi Sejagat', 'kebun', 9),
  bangkai: aksi('Bunga Bangkai Raksasa', 'kebun', 10),
  kerupukLapar: gratis('Kerupuk Gantung', 'lapar', 1),
  kerupukKebun: gratis('Kerupuk Gantung', 'kebun', 1),
  bakiakLapar: gratis('Bakiak Barengan', 'lapar', 2),
  bakiakKebun: gratis('Bakiak Barengan', 'kebun', 2),
} as const;

export type KindZombi = keyof typeof AKSI_ZOMBI;

export const adalahKindZombi = (kind: unknown): kind is KindZombi => ambilMilik(AKSI_ZOMBI, kind) !== undefined;

/** All kinds, in the table's order. */
export const DAFTAR_KIND_ZOMBI: readonly KindZombi[] = Object.keys(AKSI_ZOMBI).filter(adalahKindZombi);

const kindBerbayar = (tim: Tim) =>
  DAFTAR_KIND_ZOMBI.filter((kind) => AKSI_ZOMBI[kind].golongan === tim && !AKSI_ZOMBI[kind].khusus);

/** Per team its ten paid kinds, the lowest tier first. */
export const KIND_TINGKAT_ZOMBI: Readonly<Record<Tim, readonly KindZombi[]>> = {
  maju: kindBerbayar('maju'),
  mundur: kindBerbayar('mundur'),
};

export const LIKE_ZOMBI: Readonly<Record<Tim, KindZombi>> = { maju: 'kerupukLapar', mundur: 'kerupukKebun' };

/** What a follow shows. The service pays for it in pushes of the like's kind. */
export const FOLLOW_ZOMBI: Readonly<Record<Tim, KindZombi>> = { maju: 'bakiakLapar', mundur: 'bakiakKebun' };

/** The big kinds, from 99 coins: they pause the race. */
export const aksiBesarZombi = ({ khusus, tingkat }: AksiZombi): boolean => !khusus && tingkat >= 6;

/** Seconds for which a big gift of a tier pauses the race. */
export const lamaJedaZombi = (tingkat: number): number => [5, 6, 7, 8, 10][tingkat - 6] ?? 5;

/** The key under which a file replaces a sound: "esteh" has "zbEsteh". */
export const kunciZb = (nama: string): string => `zb${nama.charAt(0).toUpperCase()}${nama.slice(1)}`;
