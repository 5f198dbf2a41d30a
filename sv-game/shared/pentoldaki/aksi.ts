import { hitungMeterKoin } from '../aturan/penonton';
import { ambilMilik, bulatkan } from '../bersih/saring';
import { DAFTAR_TIM, type Tim } from '../tim';
import { dorongKoinPentoldaki, KOIN_TINGKAT_PENTOLDAKI, tingkatKoinPentoldaki } from './koin';

export interface AksiPentoldaki {
  readonly label: string;
  readonly tim: Tim;
  /** The team again, under the name that the shared kits read. */
  readonly golongan: Tim;
  /** From 1. */
  readonly tingkat: number;
  /** The price; 0 for a free kind. */
  readonly koin: number;
  readonly meter: number;
  /** Seconds of its push. */
  readonly durasi: number;
  /** A sentence for the guides. */
  readonly desk: string;
  /** A free kind: it moves the cart, but never damages or scores. */
  readonly khusus?: true;
}

function aksi(tim: Tim, tingkat: number, label: string, desk: string): AksiPentoldaki {
  const koin = KOIN_TINGKAT_PENTOLDAKI[tingkat - 1];
  return Object.freeze({ label, tim, golongan: tim, tingkat, koin, ...dorongKoinPentoldaki(koin), desk });
}

const gratis = (...isi: Parameters<typeof aksi>): AksiPentoldaki =>
  Object.freeze({ ...aksi(...isi), koin: 0, khusus: true });

// biome-ignore format: a row an action
export const AKSI_PENTOLDAKI = Object.freeze({
  pentol: aksi('maju', 1, 'Pentol Semangat', 'Pentol hangat dilempar ke barisan pembeli: semangat naik, gerobak terdorong ke atas.'),
  mangkok: aksi('maju', 2, 'Mangkok Terbang', 'Mangkok bakso beterbangan di atas barisan: pembeli mengejar, gerobak melaju naik.'),
  rombongan: aksi('maju', 3, 'Rombongan Pembeli', 'Rombongan pembeli lapar menyerbu dari bawah lereng dan ikut mendorong.'),
  turbo: aksi('maju', 4, 'Gerobak Turbo', 'Gerobak bakso berasap turbo: seluruh barisan melesat naik tanjakan.'),
  baksoRaksasa: aksi('maju', 5, 'Bakso Raksasa Menggelinding', 'Bakso raksasa menggelinding naik membawa seluruh barisan ke arah gerbang.'),
  meong: aksi('mundur', 1, 'Meong Manja', 'Kucing oyen bermanja di roda gerobak: gerobak tertahan dan melorot turun.'),
  benang: aksi('mundur', 2, 'Bola Benang Gelinding', 'Bola benang raksasa menggelinding turun: barisan pembeli terseret mundur.'),
  kardus: aksi('mundur', 3, 'Kardus Ngumpet', 'Kucing-kucing muncul dari kardus di sepanjang lereng dan mendorong gerobak turun.'),
  rebahan: aksi('mundur', 4, 'Oyen Rebahan Massal', 'Geng oyen rebahan massal di tanjakan: gerobak meluncur turun pelan-pelan.'),
  rajaRaksasa: aksi('mundur', 5, 'Raja Oyen Raksasa', 'Raja Oyen membesar setinggi tanjakan dan mendorong seluruh barisan turun.'),
  pantulMaju: gratis('maju', 1, 'Pentol Pantul', 'Pentol memantul di kepala barisan pembeli (like / share).'),
  pantulMundur: gratis('mundur', 1, 'Pentol Pantul', 'Pentol memantul di kepala geng oyen (like / share).'),
  kentonganMaju: gratis('maju', 2, 'Arak-arakan Kentongan', 'Arak-arakan kentongan menyemangati pembeli (follow).'),
  kentonganMundur: gratis('mundur', 2, 'Arak-arakan Kentongan', 'Arak-arakan kentongan menyemangati geng oyen (follow).'),
});

export type KindPentoldaki = keyof typeof AKSI_PENTOLDAKI;

export const adalahKindPentoldaki = (kind: unknown): kind is KindPentoldaki =>
  ambilMilik(AKSI_PENTOLDAKI, kind) !== undefined;

/** All kinds, in the table's order. */
export const DAFTAR_KIND_PENTOLDAKI: readonly KindPentoldaki[] =
  Object.keys(AKSI_PENTOLDAKI).filter(adalahKindPentoldaki);

const tiapTim = <T>(isi: (tim: Tim) => T): Readonly<Record<Tim, T>> =>
  Object.freeze({ maju: isi('maju'), mundur: isi('mundur') });

/** Per team its five paid kinds, the lowest tier first. */
export const AKSI_TIM_PENTOLDAKI = tiapTim((tim): readonly KindPentoldaki[] =>
  DAFTAR_KIND_PENTOLDAKI.filter((kind) => AKSI_PENTOLDAKI[kind].tim === tim && !AKSI_PENTOLDAKI[kind].khusus),
);

/** Per team the kind of each of the gift board's ten tiers. */
export const KIND_TINGKAT_PENTOLDAKI = tiapTim((tim): readonly KindPentoldaki[] =>
  [1, 2, 3, 3, 4, 4, 5, 5, 5, 5].map((tingkat) => AKSI_TIM_PENTOLDAKI[tim][tingkat - 1]),
);

/** What a like or a share earns, and what a follow does. */
export const LIKE_PENTOLDAKI = Object.freeze({ maju: 'pantulMaju', mundur: 'pantulMundur' } as const);
export const FOLLOW_PENTOLDAKI = Object.freeze({ maju: 'kentonganMaju', mundur: 'kentonganMundur' } as const);

/** The same for a board of other prices: coins bring one action, whatever cell their gift is in. */
export const kindPapanPentoldaki = (harga: readonly number[]) =>
  tiapTim((tim) => harga.map((koin) => AKSI_TIM_PENTOLDAKI[tim][tingkatKoinPentoldaki(koin)]));

type AturanMeter = { readonly mKoin?: number } | null | undefined;

/** Metres of one unit of a kind. The streamer's rate holds for the paid kinds only. */
export function meterAksiPentoldaki(aturan: AturanMeter, kind: string): number {
  const info = ambilMilik(AKSI_PENTOLDAKI, kind);
  if (!info) return 0;
  return info.khusus ? info.meter : hitungMeterKoin(aturan?.mKoin, info.koin, () => info.meter);
}

export const fmtMeterPentoldaki = (meter: number): string => `${bulatkan(meter, 1).toLocaleString('id-ID')} m`;

/** What n units do, such as "naik 16,5 m"; empty for an unknown kind. */
export function teksAksiPentoldaki(kind: string, n = 1, aturan?: AturanMeter): string {
  const info = ambilMilik(AKSI_PENTOLDAKI, kind);
  if (!info) return '';
  const meter = meterAksiPentoldaki(aturan, kind) * Math.max(1, Math.floor(n) || 1);
  return `${info.tim === 'maju' ? 'naik' : 'turun'} ${fmtMeterPentoldaki(meter)}`;
}

const JENIS_GRATIS = ['like', 'follow', 'share'] as const;
export type JenisGratisPentoldaki = (typeof JENIS_GRATIS)[number];

/** Reads the event id with which the service marks what it made of a like, a follow or a share. */
export function bacaEvGratisPentoldaki(ev: unknown): { tim: Tim; jenis: JenisGratisPentoldaki } | null {
  for (const tim of DAFTAR_TIM) {
    const jenis = JENIS_GRATIS.find((satu) => ev === `gratis-${tim}-${satu}`);
    if (jenis) return { tim, jenis };
  }
  return null;
}
