import { angkaKetat } from '../angka';
import { adalahRekam, saringReal, teksSaja } from '../bersih/saring';
import type { PesanAksi } from '../live/pesan';
import type { Tim } from '../tim';
import type { Gratis } from './putusan';
import { JUMLAH_TINGKAT_DUAKUBU, KOIN_AKSI_MAKS, TITIK_KOIN } from './tetapan';

/** A resolved game action of the service, as far as this module reads it. */
export interface AksiMasuk extends Pick<PesanAksi, 'kind' | 'n' | 'by' | 'ev' | 'av' | 'koin' | 'kg'> {
  /** Fields of the two-camp mode that the classic race doesn't know. */
  jenis?: unknown;
  tim?: unknown;
  tingkat?: unknown;
}

export interface SukaDuaKubu {
  jenis: 'like';
  tim: Tim;
  nama: string;
  n: number;
}
export interface DorongDuaKubu {
  jenis: 'gift';
  tim: Tim;
  nama: string;
  n: number;
  foto: string;
  /** Absent for free pushes. */
  koin?: number;
  /** What was paid, where that is less. */
  kg?: number;
  /** Absent when the coins decide. */
  tingkat?: number;
  gratis?: Exclude<Gratis, ''>;
}
/** What the two-camp core takes in. */
export type MasukanDuaKubu = SukaDuaKubu | DorongDuaKubu;

type Jenis = 'gift' | 'like' | 'follow' | 'share';
interface KindDuaKubu {
  jenis: Jenis;
  tim: Tim;
  tingkat: number;
}

const KIND_DUAKUBU = /^dk\.(gift|like|follow|share)\.(maju|mundur)\.(\d{1,2})$/;
const KIND_LAMA = /^(maju|mundur)([1-5])$/;
const KIND_LIKE: Readonly<Record<Tim, string>> = { maju: 'likeMaju', mundur: 'likeMundur' };
const EV_GRATIS = /^gratis-(?:maju|mundur)-(like|follow|share)$/;

/** The kind of an action in the two-camp mode; a like has tier 0. */
export const kindDuaKubu = (jenis: Jenis, tim: Tim, tingkat = 0): string => `dk.${jenis}.${tim}.${tingkat}`;

export function bacaKindDuaKubu(kind: unknown): KindDuaKubu | null {
  const cocok = typeof kind === 'string' ? KIND_DUAKUBU.exec(kind) : null;
  if (!cocok) return null;
  const [jenis, tim] = [cocok[1] as Jenis, cocok[2] as Tim];
  const tingkat = Number(cocok[3]);
  const sah = jenis === 'like' ? tingkat === 0 : tingkat >= 1 && tingkat <= JUMLAH_TINGKAT_DUAKUBU;
  return sah ? { jenis, tim, tingkat } : null;
}

/** The coins that an action names, if it names any. */
function koinAksi(nilai: unknown): number | undefined {
  const koin = angkaKetat(nilai);
  return koin > 0 && Number.isFinite(koin) ? Math.floor(Math.min(KOIN_AKSI_MAKS, Math.max(1, koin))) : undefined;
}

/** An action of the service as an input of the two-camp core; null when it is none. */
export function masukanDariAksi(aksi: AksiMasuk | null | undefined): MasukanDuaKubu | null {
  if (!adalahRekam(aksi)) return null;
  const n = Math.floor(saringReal(aksi.n, 1, 1_000_000, 1));
  const nama = teksSaja(aksi.by);
  const foto = teksSaja(aksi.av);
  const koin = koinAksi(aksi.koin);
  const kg = koinAksi(aksi.kg);
  const dibayar = kg !== undefined && { kg };
  const suka = (tim: Tim): SukaDuaKubu => ({ jenis: 'like', tim, nama, n });
  const dorong = (tim: Tim, isi: Partial<DorongDuaKubu>): DorongDuaKubu => ({
    jenis: 'gift',
    tim,
    nama,
    n,
    foto,
    ...isi,
  });

  const baru = bacaKindDuaKubu(aksi.kind);
  if (baru) {
    const { jenis, tim, tingkat } = baru;
    if (jenis === 'like') return suka(tim);
    return dorong(tim, jenis === 'gift' ? { koin: koin ?? 1, tingkat, ...dibayar } : { tingkat, gratis: jenis });
  }
  if (aksi.kind === KIND_LIKE.maju) return suka('maju');
  if (aksi.kind === KIND_LIKE.mundur) return suka('mundur');

  const lama = KIND_LAMA.exec(teksSaja(aksi.kind));
  if (!lama) return null;
  const tim = lama[1] as Tim;
  const tingkat = Number(lama[2]);
  const gratis = EV_GRATIS.exec(teksSaja(aksi.ev))?.[1] as Exclude<Jenis, 'gift'> | undefined;
  if (gratis === 'like') return suka(tim);
  return dorong(tim, gratis ? { tingkat, gratis } : { koin: koin ?? TITIK_KOIN[tingkat - 1][0], ...dibayar });
}

/** A two-camp action in the kinds of the classic race, for a page that plays it; other actions stay as they are. */
export function keAksiLama<A extends AksiMasuk>(aksi: A): A {
  const baru = bacaKindDuaKubu(aksi?.kind);
  if (!baru) return aksi;
  const { jenis, tim, tingkat } = baru;
  const lama = { ...aksi };
  for (const medan of ['jenis', 'tim', 'tingkat', 'koin'] as const) delete lama[medan];
  if (jenis === 'gift') {
    const koin = koinAksi(aksi.koin) ?? 1;
    const tingkatLama = Math.max(1, TITIK_KOIN.findLastIndex(([harga]) => harga <= koin) + 1);
    return Object.assign(lama, { kind: `${tim}${tingkatLama}`, ev: '', koin });
  }
  const kind = jenis === 'like' ? KIND_LIKE[tim] : `${tim}${Math.min(TITIK_KOIN.length, tingkat)}`;
  return Object.assign(lama, { kind, ev: `gratis-${tim}-${jenis}` });
}
