import type { Rekam } from '../../shared/bersih/saring';
import type { EntriBusGift } from '../bus-gift';
import type { Penyimpanan } from '../penyimpanan';
import type { Sambungan } from '../sambungan/tipe';
import type { Peta } from './jepit';

export * from './jepit';

export const UMUR_MAKS_HP = 900_000;

/** A stored snapshot of a game. */
export interface CatatanKeadaan<T = Rekam> {
  v: 1;
  game: string;
  /** The service session. */
  sesi: string;
  /** The last applied sequence number. */
  wseq: number;
  /** Time of writing in ms. */
  at: number;
  data: T;
}

export interface PenulisKeadaan {
  /** Writes a snapshot now; returns whether it was written. */
  tulis(): boolean;
  readonly st: { ditulis: number; gagal: number; terakhir: { sesi: string; wseq: number; at: number } | null };
  /** Removes the writer's page listeners. */
  lepas(): void;
}

export interface OpsiBaca {
  penyimpanan: Penyimpanan | null;
  game: string;
  kini?: number;
  umurMaks?: number;
}
export interface OpsiTulis {
  penyimpanan: Penyimpanan | null;
  game: string;
  sesi: string;
  wseq: number;
  data: object;
  at?: number;
}
export interface OpsiPulihkan extends OpsiBaca {
  token?: string;
  /** Receives the payload and refuses it by returning false. */
  pakai?(data: Rekam): unknown;
}
export interface OpsiPenulis {
  game: string;
  /** The payload to store, or null to store nothing. */
  ambil(): object | null;
  link: TautanKeadaan | null | (() => TautanKeadaan | null | undefined);
  penyimpanan?: Penyimpanan | null;
  jam?: { now(): number };
  jendela?: Window;
  dokumen?: Document;
}
/** What the writer needs of the game's link. */
export type TautanKeadaan = Pick<Sambungan, 'keadaan' | 'siram'>;

const belum = (): never => {
  throw new Error('in work');
};
export const bacaKeadaan = (_opsi: OpsiBaca): CatatanKeadaan | null => belum();
export const tulisKeadaan = (_opsi: OpsiTulis): boolean => belum();
export const hapusKeadaan = (_penyimpanan: Penyimpanan | null, _game: string): void => belum();
export const pulihkanKeadaan = (_opsi: OpsiPulihkan): CatatanKeadaan | null => belum();
export const buatPenulisKeadaan = (_opsi: OpsiPenulis): PenulisKeadaan => belum();
export const pasangKaitSembunyi = (
  _fungsi: () => void,
  _opsi: { jendela?: Window; dokumen?: Document } = {},
): (() => void) => belum();
export const pilihPenyimpanan = (_opsi: { hp?: boolean } = {}): Storage | null => belum();
export const ambilPenyimpananSesi = (): Storage | null => belum();
export const gabungSejenis = (_data: unknown, _templat: unknown): Record<string, string | number | boolean> => belum();
export const cleanAntreanAksi = (_daftar: unknown, _jenisSah: (kind: string) => boolean, _maks = 500): EntriBusGift[] =>
  belum();
export const ringkasPeringkat = (
  _peta: unknown,
  _opsi: { maks?: number; nFoto?: number; kunci?: string } = {},
): Peta<Record<string, string | number>> => belum();
