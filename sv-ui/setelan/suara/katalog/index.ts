/*
 * Finds the descriptor from which a game's sound page is built. The special cases of view and
 * version are tried before the table, and a final fallback means that the caller gets a descriptor
 * for any id. The hook also checks the table to decide whether a game can have service defaults.
 */
import { ambilMilik } from '../../../../sv-game/shared/bersih/saring';
import type { IdGameWeb } from '../../../inti/model-game/definisi';
import { SUARA_BENDUNGAN } from './bendungan';
import type { DeskriptorSuara } from './bentuk';
import { SUARA_KUALIBELANGA } from './kualibelanga';
import { SUARA_MELAYANG } from './melayang';
import { SUARA_PACU } from './pacu';
import { SUARA_PACU3 } from './pacu3';
import { SUARA_PENTOLDAKI } from './pentoldaki';
import { SUARA_TANGGA } from './tangga';
import { SUARA_TANJAKAN_2D } from './tanjakan-2d';
import { SUARA_TANJAKAN_3D } from './tanjakan-3d';
import { SUARA_TANJAKAN_25, SUARA_TANJAKAN_POLES } from './tanjakan-25d';
import { SUARA_ZOMBI } from './zombi';

/** The sound page of each game, and of its other views and versions. A new game is entered here. */
export const TABEL_SUARA_GAME = {
  tanjakan: SUARA_TANJAKAN_3D,
  tanjakan25: SUARA_TANJAKAN_25,
  tanjakanPoles: SUARA_TANJAKAN_POLES,
  tanjakan2d: SUARA_TANJAKAN_2D,
  bendungan: SUARA_BENDUNGAN,
  pacu: SUARA_PACU,
  kualibelanga: SUARA_KUALIBELANGA,
  pacu3: SUARA_PACU3,
  pentoldaki: SUARA_PENTOLDAKI,
  tangga: SUARA_TANGGA,
  tanggaMelayang: SUARA_MELAYANG,
  zombi: SUARA_ZOMBI,
} satisfies Record<Exclude<IdGameWeb, 'pacu6'>, DeskriptorSuara> & Record<string, DeskriptorSuara>;

const PER_TAMPILAN = { '3d': SUARA_TANJAKAN_3D, klasik: SUARA_TANJAKAN_25, '2d': SUARA_TANJAKAN_2D };

/** `tampilan` is tanjakan's view, `versi` that of the game's rules. */
export function pilihDeskriptor(id: string, tampilan: string, versi: unknown): DeskriptorSuara {
  // The view "2d" gives the 2D page; a view not listed gets the POLES one.
  if (id === 'tanjakan') return ambilMilik(PER_TAMPILAN, tampilan) ?? SUARA_TANJAKAN_POLES;
  // Any other version of tangga, or none, falls through to the table.
  if (id === 'tangga' && versi === 'melayang') return SUARA_MELAYANG;
  // An id without an entry, such as "pacu6", gets tanjakan's 3D page.
  return ambilMilik(TABEL_SUARA_GAME, id) ?? SUARA_TANJAKAN_3D;
}
