import { titikJangkar } from '../../runtime/kanvas/sprite/letak';
import type { BerkasAtlas, EntriAtlas, Sprite } from '../../runtime/kanvas/sprite/tipe';
import { ambilMilik } from '../../shared/bersih/saring';
import * as DUNIA from './dunia.buatan';
import { BENTUK_PITA_PENTOLDAKI, type BentukPitaPentoldaki } from './manifes';
import * as TOKOH from './tokoh.buatan';

export interface EntriAtlasPentoldaki extends EntriAtlas {
  /** Art pixels a metre; 0 for the hill bands, which their own record scales. */
  readonly pxm: number;
  readonly grup: string;
}

export type SpritePentoldaki = Sprite<EntriAtlasPentoldaki>;

export const ATLAS_PENTOLDAKI: Readonly<Record<string, EntriAtlasPentoldaki>> = { ...TOKOH.BINGKAI, ...DUNIA.BINGKAI };
export const BERKAS_GAMBAR_PENTOLDAKI: Readonly<Record<string, BerkasAtlas>> = { ...TOKOH.BERKAS, ...DUNIA.BERKAS };

/** A frame's pivot or named point. It is known before any sheet has loaded. */
export function titikAtlasPentoldaki(id: string, nama: string): readonly number[] | null {
  const entri = ambilMilik(ATLAS_PENTOLDAKI, id);
  return entri && (nama === 'pivot' || entri.titik?.[nama]) ? titikJangkar(entri, nama) : null;
}

/** From a frame's point `b` to its point `a`; no way at all when one is missing. */
export function selisihTitikPentoldaki(id: string, a: string, b = 'pivot'): [x: number, y: number] {
  const [ke, dari] = [titikAtlasPentoldaki(id, a), titikAtlasPentoldaki(id, b)];
  return ke && dari ? [ke[0] - dari[0], ke[1] - dari[1]] : [0, 0];
}

export const jarakTitikPentoldaki = (id: string, a: string, b: string): number =>
  Math.hypot(...selisihTitikPentoldaki(id, a, b));

type Lampu = readonly (readonly number[])[];

/** The glows of a frame, each [x, y, radius]. */
export function lampuAtlasPentoldaki(id: string): Lampu {
  const lampu = ambilMilik(ATLAS_PENTOLDAKI, id)?.titik?.lampu;
  return typeof lampu === 'object' ? lampu.filter((satu) => typeof satu !== 'number') : [];
}

export interface PitaTemaPentoldaki extends BentukPitaPentoldaki {
  /** Its frame. */
  readonly id: string;
  readonly lampu: Lampu;
}

/** The hill bands, by "<theme>-jauh" and "<theme>-dekat". */
export const PITA_TEMA_PENTOLDAKI: Readonly<Record<string, PitaTemaPentoldaki>> = Object.fromEntries(
  Object.entries(BENTUK_PITA_PENTOLDAKI).map(([kunci, bentuk]) => {
    const id = `pita.${kunci}`;
    return [kunci, { ...bentuk, id, lampu: lampuAtlasPentoldaki(id) }];
  }),
);
