import { ambilMilik, keRekam } from '../../../sv-game/shared/bersih/saring';
import { cekTampilan25 } from '../katalog/rilis';
import { ambilKeadaan } from '../toko';
import type { KeadaanAplikasi } from '../toko/keadaan';
import { DEFINISI_KUALIBELANGA, DEFINISI_PACU3 } from './lomba';
import { DEFINISI_PENTOLDAKI } from './pentoldaki';
import { DEFINISI_BENDUNGAN, DEFINISI_PACU, DEFINISI_PACU6 } from './sungai';
import { DEFINISI_TANGGA } from './tangga';
import { DEFINISI_TANJAKAN, DEFINISI_TANJAKAN_25 } from './tanjakan';
import type { DefinisiGame, IdGameWeb, SetelanPerGame } from './tipe';
import { DEFINISI_ZOMBI } from './zombi';

// Brings the rules of every game with it: not for the first screen, which has katalog/baris-game.ts.

export type * from './tipe';

/** The games that are pages of ours. A new game is entered here. */
export const DEFINISI_GAME = Object.freeze({
  tanjakan: DEFINISI_TANJAKAN,
  bendungan: DEFINISI_BENDUNGAN,
  pacu: DEFINISI_PACU,
  tangga: DEFINISI_TANGGA,
  kualibelanga: DEFINISI_KUALIBELANGA,
  pacu3: DEFINISI_PACU3,
  zombi: DEFINISI_ZOMBI,
  pentoldaki: DEFINISI_PENTOLDAKI,
  pacu6: DEFINISI_PACU6,
});

export const adalahGameWeb = (id: string): id is IdGameWeb => Object.hasOwn(DEFINISI_GAME, id);

/** "2.5d" when the streamer has chosen that view and may use it. */
export const tampilanTanjakanAktif = (keadaan: KeadaanAplikasi = ambilKeadaan()): '3d' | '2.5d' =>
  keRekam(keRekam(keadaan.tanjakan?.data).aturan).tampilan === '2.5d' && cekTampilan25(keadaan) ? '2.5d' : '3d';

/** The definition of a web game as its screens show it now; null for any other id. */
export function ambilDefinisiGame<Id extends IdGameWeb>(id: Id): DefinisiGame<SetelanPerGame[Id]>;
export function ambilDefinisiGame(id: string): DefinisiGame | null;
export function ambilDefinisiGame(id: string): DefinisiGame<unknown> | null {
  if (id === 'tanjakan' && tampilanTanjakanAktif() === '2.5d') return DEFINISI_TANJAKAN_25;
  return ambilMilik<DefinisiGame<unknown>>(DEFINISI_GAME, id) ?? null;
}

export const gambarAksiGame = (game: Pick<DefinisiGame, 'gambarDir' | 'gambarAksi'>, kind: string): string =>
  `./sv-games/${game.gambarDir}/${game.gambarAksi(kind)}`;
