// The photos that the pages take. They are kept in git, so that building the pages needs no browser.
import { KIND_TINGKAT } from '../../sv-game/shared/lomba';
import { FINISH_GAYA } from '../../sv-game/shared/tanjakan/arena';
import { PANGGUNG_KARTU } from './adegan-kartu';

export interface Ambilan {
  /** The game whose tools make it, and its file below `media/`, without the ending. */
  game: string;
  dari: string;
  /** Its name in `alat/gambar/foto` and below the control app's `sv-games/`. */
  nama: string;
  ukuran: readonly [lebar: number, tinggi: number];
  /** WebP quality, where the usual one would make too large a file. */
  mutu?: number;
}

const SPANDUK = [1600, 900] as const;
const MOMEN = [960, 540] as const;

/** Photos that keep their folder and names. */
const dari = (game: string, folder: string, ukuran: Ambilan['ukuran'], nama: readonly string[]): Ambilan[] =>
  nama.map((satu) => ({ game, ukuran, dari: `${folder}/${satu}`, nama: `${folder}/${satu}` }));

/** Only what looks better than a drawing would, at the size at which the app shows it. */
export const AMBILAN: readonly Ambilan[] = [
  ...dari('tanjakan', 'tanjakan-mobil', [480, 320], ['jip', 'mbg', 'angkot', 'pikap', 'sport', 'kopdes']),
  ...dari('tanjakan', 'tanjakan-finish', MOMEN, FINISH_GAYA),
  ...dari('tangga', 'tangga', SPANDUK, ['splash']),
  ...dari('tangga', 'tangga', MOMEN, ['memanjat', 'duel', 'menang', 'jebol']),
  { game: 'kualibelanga', dari: 'kualibelanga/kilat', nama: 'kualibelanga/splash', ukuran: SPANDUK },
  ...dari('kualibelanga', 'kualibelanga', MOMEN, ['balapan', 'kilat', 'adu', 'foto', 'menang']),
  ...dari('kualibelanga', 'kualibelanga-aksi', [192, 192], [...KIND_TINGKAT.maju, ...KIND_TINGKAT.mundur, 'like']),
  { game: 'pacu3', dari: 'pacu3/bono', nama: 'pacu3/splash', ukuran: SPANDUK },
  ...dari('pentoldaki', 'pentoldaki', MOMEN, ['adu', 'kartu', 'menang']),
  ...dari('pacu', 'pacu', SPANDUK, ['aksi']),
  ...dari('pacu', 'pacu', MOMEN, ['naga']),
  ...dari('bendungan', 'bendungan', SPANDUK, ['aksi']),
  ...dari('bendungan', 'bendungan', MOMEN, ['adu-kuat', 'jebol', 'selamat']),
  ...PANGGUNG_KARTU.flatMap(({ adegan }) => adegan).map(({ nama, ukuran }) => ({
    game: 'kartu',
    dari: `kartu/${nama}`,
    nama,
    ukuran,
    mutu: 68,
  })),
];
