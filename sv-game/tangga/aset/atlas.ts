import type { BerkasAtlas, EntriAtlas, Sprite } from '../../runtime/kanvas/sprite/tipe';
import { tabelKunci } from '../../shared/bersih/saring';
import * as dunia from './bingkai-dunia.buatan';
import * as tokoh from './bingkai-tokoh.buatan';

/** The generated tables that both versions load. Those of the melayang version are listed in its own folder. */
const TABEL: readonly TabelBingkai[] = [dunia, tokoh];

/** Further measures of a melayang frame, in its pixels; the two boxes are [x0, y0, x1, y1]. */
export interface DataBingkai {
  readonly tebal?: number;
  readonly tinggi?: number;
  readonly kepalaR?: number;
  readonly sudutUjung?: number;
  readonly ubin?: number;
  readonly pita?: readonly number[];
  readonly panel?: readonly number[];
}

export interface EntriAtlasTangga extends EntriAtlas {
  readonly hadap?: 'kiri' | 'kanan' | 'netral';
  readonly jenis?: string;
  readonly sub?: string;
  /** The gift action of a splash frame. */
  readonly aksi?: string;
  /** Of a host frame: the body's radius, and its tilt in degrees. */
  readonly rBadan?: number;
  readonly miring?: number;
  readonly data?: DataBingkai;
}

/** A loaded frame; its row of the atlas is `info`. */
export type SpriteTangga = Sprite<EntriAtlasTangga>;

/** What a generated `bingkai-….buatan.ts` exports. */
export interface TabelBingkai {
  readonly BINGKAI: Readonly<Record<string, EntriAtlasTangga>>;
  readonly BERKAS: Readonly<Record<string, BerkasAtlas>>;
}

/** Every frame by its id, and every sheet by its path below the asset folder. */
export const ATLAS_TANGGA = tabelKunci<EntriAtlasTangga>(Object.assign({}, ...TABEL.map(({ BINGKAI }) => BINGKAI)));
export const BERKAS_ASET = tabelKunci<BerkasAtlas>(Object.assign({}, ...TABEL.map(({ BERKAS }) => BERKAS)));
