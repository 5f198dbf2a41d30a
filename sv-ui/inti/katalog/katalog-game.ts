/*
 * Builds the one list of games that an account sees, and answers lookups from it. daftarGame
 * filters the catalogue by release or by what is being played, appends the streamer's own games
 * and puts in their pictures. The result is kept in module state until one of its inputs changes,
 * so callers can compare lists by identity.
 */
import { adalahRekam, ambilMilik, keRekam } from '../../../sv-game/shared/bersih/saring';
import { samaDangkal } from '../dasar/banding';
import { ambilKeadaan } from '../toko';
import type { KeadaanAplikasi } from '../toko/keadaan';
import { GAME_LUAR_CONTOH, type InfoGame, KATALOG_GAME } from './daftar-game';
import { kunciFiturGame } from './fitur';
import { cekFiturBoleh } from './rilis';

export * from './daftar-game';
export * from './rilis';

type BahanKatalog = Pick<KeadaanAplikasi, 'me' | 'docs' | 'session' | 'live'>;

const DESC_LUAR = 'Game luar: gift penonton menjalankan aksi ke HP / PC / OBS.';

/** The code under which the service runs a session of the game. */
export function kodeSesiGame(game: InfoGame | null | undefined): string {
  return !game || game.kind === 'luar' ? 'luar' : game.code || 'royale';
}

function sedangDimainkan(game: InfoGame, { session, live }: BahanKatalog): boolean {
  // A session with a code decides alone; the live's game counts only without one.
  return session?.gameCode ? session.gameCode === kodeSesiGame(game) : live.on && live.game === game.id;
}

function gameLuar(games: unknown): InfoGame[] {
  // An empty array stays empty; the samples appear only when there is no array at all.
  const daftar: readonly unknown[] = Array.isArray(games) ? games : GAME_LUAR_CONTOH;
  return daftar.filter(adalahRekam).map((isi) => {
    const [id, short, name, color, ink, desc] = ['id', 'short', 'name', 'color', 'ink', 'desc'].map((medan) =>
      String(isi[medan] ?? ''),
    );
    // `kind` comes after the spread, so a record cannot pass itself off as a catalogue game.
    return { ...isi, id, short, name, color, ink, desc: desc || DESC_LUAR, kind: 'luar' };
  });
}

function pasangLogo(game: InfoGame, logoSendiri: Record<string, unknown>): InfoGame {
  const url = ambilMilik(logoSendiri, game.id);
  if (typeof url === 'string' && url.startsWith('data:image/')) {
    return { ...game, logo: url, logoBesar: url, logoResmi: game.logo ?? '', logoSendiri: true };
  }
  return game.logo ? { ...game, logoResmi: game.logo } : game;
}

let dasar: unknown[] = [];
let daftar: readonly InfoGame[] = [];

/** The games that the account may pick or is playing, then the streamer's own. The same list until something changes. */
export function daftarGame(keadaan: BahanKatalog = ambilKeadaan()): readonly InfoGame[] {
  const { me, docs, session, live } = keadaan;
  const { games, gameLogo } = docs.aksi?.data ?? {};
  // Whatever the steps below read from the state has to be in here, or a change of it would leave
  // the old list standing.
  const kini = [me, games, gameLogo, session?.gameCode, live.on, live.game];
  if (samaDangkal(kini, dasar)) return daftar;
  let terlihat = KATALOG_GAME.filter(
    (game) => cekFiturBoleh(keadaan, kunciFiturGame(game.id)) || sedangDimainkan(game, keadaan),
  );
  dasar = kini;
  // Two games have one name.
  if (terlihat.some(({ id }) => id === 'pacu3')) {
    // Makes a copy, as the entries of KATALOG_GAME are shared between builds.
    terlihat = terlihat.map((game) => (game.id === 'pacu' ? { ...game, name: `${game.name} 3D` } : game));
  }
  daftar = [...terlihat, ...gameLuar(games)].map((game) => pasangLogo(game, keRekam(gameLogo)));
  return daftar;
}

/**
 * Of equal ids the first counts, so a catalogue game goes before the streamer's own.
 */
export const cariGame = (id: string, keadaan?: BahanKatalog): InfoGame | null =>
  daftarGame(keadaan).find((game) => game.id === id) ?? null;

export const cariGameLuar = (nama: string, keadaan?: BahanKatalog): InfoGame | null =>
  daftarGame(keadaan).find((game) => game.kind === 'luar' && game.name === nama) ?? null;
