/*
 * Sends trial actions and trial team joins to the window of one game, so a streamer can try them
 * before a live. The builder closes over the game's id and one table of failure texts, and each
 * call it returns hands both to panggilGame, so the callers deal only with a boolean.
 */
import type { Tim } from '../../../sv-game/shared/tim';
import { type PermintaanUjiAksi, panggilGame, TEKS_UJI_SAAT_LIVE } from '../toko/coba';

export const TEKS_UJI_TANPA_STATISTIK = 'Gift uji tidak masuk statistik penonton.';

/** A game's test calls. Each resolves whether it got there, and toasts when it did not. */
export function buatUjiGame(id: string, nama?: string) {
  // The keys are failure reasons and the values are the toast texts for them. The name brings its
  // own trailing space, so the sentence keeps single spaces either way: "Buka jendela game Hantu
  // Bekal dulu" with a name, "Buka jendela game dulu" without one.
  const teks = {
    gagal: 'Coba gagal',
    jendela_game_tertutup: `Buka jendela game ${nama ? `${nama} ` : ''}dulu untuk mencoba.`,
    uji_saat_live: TEKS_UJI_SAAT_LIVE,
  };

  function aksi(kind: string, n = 1, koin = 0, gratis = '', km = ''): Promise<boolean> {
    // Spreading false or an empty string adds no key, so an option left at its default is absent
    // from the request instead of being sent as 0 or as empty text. Coins are cut to a whole
    // number: 2.7 goes out as 2.
    const isi: PermintaanUjiAksi = {
      kind,
      n,
      name: 'Coba',
      ...(koin > 0 && { koin: Math.floor(koin) }),
      ...(gratis && { gratis }),
      ...(km && { km }),
    };
    return panggilGame(id, 'uji', isi, teks);
  }

  // A join needs its own message kind and carries just the team, but it shares the id and the
  // failure texts with aksi, so both fail with the same words.
  return { aksi, gabung: (tim: Tim) => panggilGame(id, 'uji-join', { tim }, teks) };
}

export type UjiGame = ReturnType<typeof buatUjiGame>;
