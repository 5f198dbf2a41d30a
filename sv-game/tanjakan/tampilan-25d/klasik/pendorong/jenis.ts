// What kind of pusher an action is, and the hooks through which the polished look changes it.
import type { Ctx } from '../../../../runtime/kanvas/jalur';
import { PANJANG_PENDORONG } from '../../../../shared/tanjakan/pendorong-25d';
import { hitungPoseKendaraan, PERAN_25, type PoseSprite } from '../../../kanvas';
import type { Host25 } from '../host';
import type { AktorGambar, Sosok } from './aktor';

const JENIS_BARIS: ReadonlySet<string> = new Set([
  ...['gokartKawan', 'trukKawan', 'buldoserKawan', 'roket'],
  ...['gokartLawan', 'trukLawan', 'buldoserLawan', 'tnt', 'jet', 'sapi', 'mobil'],
]);
const CARA_BARIS: ReadonlySet<string | undefined> = new Set(['darat', 'tokoh', 'deret']);

/** A tiered vehicle moves, hits and lights like one of the base kinds. */
export const aliasPendorong = (kind: string): string => PERAN_25[kind]?.alias ?? kind;

/** Whether it stands in one of the two rows. */
export function jenisBaris(kind: string): boolean {
  const peran = PERAN_25[kind];
  if (JENIS_BARIS.has(kind)) return true;
  if (!peran?.poles && !peran?.km) return false;
  return peran.alias ? JENIS_BARIS.has(peran.alias) : CARA_BARIS.has(peran.cara);
}

export function spritePendorong({ kind, fase }: Pick<Sosok, 'kind' | 'fase'>): string | undefined {
  const peran = PERAN_25[kind];
  return (fase === 'pergi' && peran?.surut) || (fase !== 'datang' && peran?.dorong) || peran?.peran;
}

/** m. */
export function panjangPendorong({ kind }: Pick<Sosok, 'kind'>): number {
  const peran = PERAN_25[kind];
  return PANJANG_PENDORONG[kind] ?? hitungPoseKendaraan(peran?.dorong ?? peran?.peran ?? '')?.panjang ?? 4;
}

/** A place in a fitted row: the distance from its start, and the scale. */
type TempatBaris = { d: number; s: number };

export interface KaitPendorong25 {
  /** True when it has moved the pusher itself; the same for `pergi`, whose `p` runs from 0 to 1. */
  gerak?(a: AktorGambar, dt: number, host: Host25): boolean;
  pergi?(a: AktorGambar, dt: number, p: number): boolean;
  /** Another point for its hit. */
  kontak?(a: AktorGambar, host: Host25): { u: number; z: number } | null | undefined;
  /** Draws in the air, after the planes. */
  udara?(ctx: Ctx, semua: readonly AktorGambar[], host: Host25): void;
  /** Paints on a vehicle that has been drawn. */
  hias?(ctx: Ctx, a: Sosok, pose: PoseSprite, alfa: number): void;
  /** Fits the rows, given their vehicles' lengths. While it is set, vehicles get no name labels. */
  konvoi?(
    maju: readonly number[],
    mundur: readonly number[],
    pentalan: number,
  ): { maju: readonly TempatBaris[]; mundur: readonly TempatBaris[] };
}

export const kaitPendorong25: KaitPendorong25 = {};
