import type { Titik } from '../../mesin/pentas';
import type { GayaPelari } from '../keadaan';
import type { PentasKualibelanga } from '../pentas';
import { X_PELARI_LOMBA, Y_TANAH_PELARI_LOMBA } from '../tetapan';
import { adaSeniKualibelanga, tinggiPelanaKualibelanga } from '../tokoh/seni';

// Where the runner is, and what holds him.

export const SKALA_KOMODO = 1.05;
const GAYA_DIBAWA_LOMBA: readonly (GayaPelari | null)[] = ['tunggang', 'gerobak', 'lempar'];

/** True when an actor carries or throws him. */
export const gayaDibawaLomba = (gaya: GayaPelari | null): boolean => GAYA_DIBAWA_LOMBA.includes(gaya);

export const angkatTunggangKualibelanga = (): number =>
  adaSeniKualibelanga('komodo') ? tinggiPelanaKualibelanga(SKALA_KOMODO) - 12 : tinggiPelanaKualibelanga();

const jangkar: Titik = { x: 0, y: 0 };

/** The point under his sack. The record is filled anew by every call. */
export function jangkarPelariLomba({ keadaan: { vis } }: PentasKualibelanga): Readonly<Titik> {
  jangkar.x = X_PELARI_LOMBA + vis.dx;
  jangkar.y = Y_TANAH_PELARI_LOMBA - vis.y - vis.angkat;
  return jangkar;
}
