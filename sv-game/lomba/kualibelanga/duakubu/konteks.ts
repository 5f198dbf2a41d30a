import type { TampilDuaKubu } from '../../../runtime/kanvas/dua-kubu';
import type { Tim } from '../../../shared/tim';
import type { PentasDuaKubu } from '../../dua-kubu/halaman/tipe';
import type { PerTim } from '../../dua-kubu/inti';
import type { SutradaraDuaKubu } from '../../dua-kubu/sutradara';
import type { PresetKualibelanga } from '../rupa';
import type { SinemaKualibelanga } from './sinema/atur';
import type { SuaraBaru } from './suara/berkas';
import type { DorongVisual, TahanAktif, VisualDuaKubuKualibelanga } from './visual';

interface Letak {
  /** The runner's origin, hop and lift included; his scale; and the ground under him. */
  x: number;
  y: number;
  sk: number;
  kaki: number;
}

/** A runner as he was last drawn. Once the world is drawn it is in screen space, and `mentah` is without the zoom. */
export interface PoseDuaKubu extends Letak {
  a: DorongVisual | null;
  /** The tier of the push `a`; 0 without one. */
  tk: number;
  ditahan: boolean;
  angkat: number;
  hop: number;
  tahan: readonly TahanAktif[];
  /** Room to the right, and his height, both in his own units. */
  dxMaks: number;
  tinggi: number;
  mentah: Letak;
}

export interface HitunganLike {
  tim: Tim;
  nama: string;
  foto: string;
  n: number;
  t0: number;
  tAkhir: number;
}

export interface KeadaanAdeganDuaKubuKualibelanga {
  readonly hop: PerTim<number>;
  /** The core's lead, smoothed. */
  gap: number;
  /** How far the camera is ahead of its place. */
  geser: number;
  readonly like: HitunganLike[];
  /** The demo's card over its jump in time. */
  potong: { t0: number; sisa: number } | null;
  readonly pose: PerTim<PoseDuaKubu | null>;
}

/** The two runners start out of step. */
export const adeganAwal = (): KeadaanAdeganDuaKubuKualibelanga => ({
  hop: { maju: 0, mundur: 0.37 },
  gap: 0,
  geser: 0,
  like: [],
  potong: null,
  pose: { maju: null, mundur: null },
});

/** All that the page's drawings read. */
export interface KonteksDuaKubuKualibelanga extends PentasDuaKubu<PresetKualibelanga> {
  readonly A: SutradaraDuaKubu;
  readonly T: TampilDuaKubu;
  readonly V: KeadaanAdeganDuaKubuKualibelanga;
  readonly vis: VisualDuaKubuKualibelanga;
  readonly sinema: SinemaKualibelanga;
  readonly suaraBaru: SuaraBaru;
}
