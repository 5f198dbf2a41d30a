// The photos that the pages take. They are kept in git, so that building the pages needs no browser.
import { FINISH_GAYA } from '../../sv-game/shared/tanjakan/arena';

export interface Ambilan {
  /** The game whose tools make it, and its file below `media/`, without the ending. */
  game: string;
  dari: string;
  /** Its name in `alat/gambar/foto` and below the control app's `sv-games/`. */
  nama: string;
  ukuran: readonly [lebar: number, tinggi: number];
  /** Its path below the game page, where that shows it too. */
  diGame?: string;
}

const MOMEN = [960, 540] as const;

/** Photos that keep their folder and names. */
const dari = (game: string, folder: string, ukuran: Ambilan['ukuran'], nama: readonly string[]): Ambilan[] =>
  nama.map((satu) => ({ game, ukuran, dari: `${folder}/${satu}`, nama: `${folder}/${satu}` }));

export const AMBILAN: readonly Ambilan[] = [
  ...dari('tanjakan', 'tanjakan-mobil', [480, 320], ['jip', 'mbg', 'angkot', 'pikap', 'sport', 'kopdes']),
  ...dari('tanjakan', 'tanjakan-finish', MOMEN, FINISH_GAYA),
];
