import { pengawasTitik } from '../../runtime/kanvas/sprite/letak';
import type { BentukSprite } from '../../runtime/kanvas/sprite/tipe';
import { ATLAS_TANGGA } from './atlas';

// On the page a frame that nobody drew is silently left out, and a missing point is the pivot. A test wants to know.

let hilang: Set<string> | null = null;

/** A sprite, its tinted copy and its row of the atlas all share one pivot record. */
const namaBingkai = ({ pivot }: BentukSprite) =>
  Object.keys(ATLAS_TANGGA).find((id) => ATLAS_TANGGA[id].pivot === pivot);

/** From now on collects what is asked for and can never come: a frame as "id", a named point as "id#point". */
export function pantauAsetHilang(): ReadonlySet<string> {
  const catatan = new Set<string>();
  hilang = catatan;
  pengawasTitik.hilang = (sprite, nama) => catatan.add(`${namaBingkai(sprite)}#${nama}`);
  return catatan;
}

/** Told of every id that has no sprite. One that is merely not loaded yet is no miss; a spare one never will be. */
export function catatTanpaSprite(id: string) {
  if (hilang && (!ATLAS_TANGGA[id] || ATLAS_TANGGA[id].cadangan)) hilang.add(id);
}
