/*
 * Picks the games for the home screen's banner strip and decides which one is called new. Games
 * without a picture are dropped, the rest are sorted by release date, and the first three are
 * kept. The caller passes in the time, so the same input gives the same strip.
 */
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import type { InfoGame } from '../../inti/katalog/katalog-game';
import type { GameBaru } from '../../inti/toko/keadaan';
import { TEKS_HP } from '../../teks/teks-hp';

export interface BannerGame {
  id: string;
  nama: string;
  gambar: string;
  label: string;
  baru: boolean;
}

/** When a game came out, for those that the service does not date. */
const TANGGAL_GAME_BARU: Readonly<Record<string, string>> = {
  bendungan: '2026-10-31',
  pacu3: '2026-10-19',
  kualibelanga: '2026-10-17',
  tangga: '2026-10-17',
  tanjakan: '2026-10-12',
};

/** 16:9. Only these games have a banner. */
const GAMBAR_BANNER_GAME: Readonly<Record<string, string>> = {
  tangga: './sv-games/tangga/splash.webp',
  kualibelanga: './sv-games/kualibelanga/splash.webp',
  pacu3: './sv-games/pacu3/splash.webp',
  tanjakan: './sv-games/tanjakan/adu-dorong.webp',
  bendungan: './sv-games/bendungan/aksi.webp',
  pacu: './sv-games/pacu/aksi.webp',
};

const HARI_GAME_BARU = 21;
const BANNER_MAKS = 3;

/** The service still announces the game as new. */
const gameBaruMasihBerlaku = (gameBaru: readonly GameBaru[], id: string, kini: number): boolean =>
  gameBaru.some(({ kode, sampai }) => kode === id && Date.parse(sampai) > kini);

/** The newest games, of which only the first can be marked as new. */
export function susunBannerGame(games: readonly InfoGame[], kini: number, gameBaru: readonly GameBaru[]): BannerGame[] {
  // Date.parse gives NaN for an empty or malformed date, and `||` then moves on: the service's
  // date, the table's, and last 0, which sorts behind every dated game.
  const rilis = (id: string): number =>
    Date.parse(gameBaru.find(({ kode }) => kode === id)?.dibuka ?? '') ||
    Date.parse(ambilMilik(TANGGAL_GAME_BARU, id) ?? '') ||
    0;
  // With 21 days, a game of 2026-10-12 is no longer new on 2026-11-05, 24 days later, unless the
  // service still announces it.
  const masihBaru = (id: string): boolean => {
    const dibuka = rilis(id);
    return dibuka > 0 && (gameBaruMasihBerlaku(gameBaru, id, kini) || kini - dibuka <= HARI_GAME_BARU * 86_400_000);
  };
  // Filtering comes before the cut, so a game without a picture takes no place. Equal dates keep
  // the order of `games`.
  return games
    .filter(({ id }) => Object.hasOwn(GAMBAR_BANNER_GAME, id))
    .toSorted((a, b) => rilis(b.id) - rilis(a.id))
    .slice(0, BANNER_MAKS)
    .map(({ id, name }, i) => {
      const baru = i === 0 && masihBaru(id);
      const label = baru ? TEKS_HP.gameBaru : TEKS_HP.cobaJuga;
      return { id, nama: name, gambar: GAMBAR_BANNER_GAME[id], label, baru };
    });
}
