/*
 * Loads past lives, their gifts and the donation settings from the service, and builds the
 * addresses for history and statistics. The full list and the donation settings also go into the
 * shared state; a single live and its gifts go to the caller alone. The re-exports let callers
 * take the royale settings, the TikTok channel functions and the session texts from here too.
 */
import { keRekam } from '../../../sv-game/shared/bersih/saring';
import type { BarisGift } from '../../../sv-game/shared/live/jawaban';
import { panggilApi } from '../../inti/api';
import { POLA_ID_GAME } from '../../inti/rute';
import { ubahKeadaan } from '../../inti/toko';
import type { BarisSesi, KeadaanDonasi } from '../../inti/toko/keadaan';
import { cariGameSesi } from './teks-sesi';

export * from '../../inti/dokumen/setelan-royale';
export * from '../akun/channel-tiktok';
export * from './teks-sesi';

// ---------------------------------------------------------------- past lives

/** The id as a query value, "" for one that cannot be a game's. */
function idGame(game: string): string {
  // Trimming comes before the test, so " ml " passes as "ml", while "A/B" gives "" and the callers
  // leave the filter out.
  const id = game.trim();
  return POLA_ID_GAME.test(id) ? encodeURIComponent(id) : '';
}

export function urlRiwayat(game = ''): string {
  const id = idGame(game);
  return id ? `/v1/sessions?game=${id}` : '/v1/sessions';
}

export function urlStatistik(hari: number, game = ''): string {
  const id = idGame(game);
  // Both 0 and NaN days become 7. An empty id adds nothing, because && then yields the "" itself.
  return `/v1/stats?days=${Number(hari) || 7}${id && `&game=${id}`}`;
}

/**
 * The stored id is compared first, then the one that cariGameSesi works out, so a row without an
 * id can still match by its title.
 */
const cekBarisGame = (baris: BarisSesi | null | undefined, game: string): boolean =>
  Boolean(baris && game) && ((baris!.game_id || baris!.gameId) === game || cariGameSesi(baris!).id === game);

const saringBarisGame = (rows: BarisSesi[], game: string): BarisSesi[] =>
  game ? rows.filter((baris) => cekBarisGame(baris, game)) : rows;

/** The past lives, of one game or of all; the whole list is also kept for other screens. */
export async function muatDaftarSesi(game = ''): Promise<BarisSesi[]> {
  const { rows = [] } = await panggilApi<'riwayat'>(urlRiwayat(game));
  // Only the unfiltered list is stored; the rows of one game would otherwise pass for the whole
  // history.
  if (!game) ubahKeadaan({ sessionRows: rows });
  return saringBarisGame(rows, game);
}

const jalurSesi = (id: string) => `/v1/sessions/${encodeURIComponent(id)}`;

export const muatSesi = async (id: string): Promise<BarisSesi> => (await panggilApi<'sesi'>(jalurSesi(id))).session;

export const muatGiftSesi = async (id: string): Promise<BarisGift[]> =>
  (await panggilApi<'giftSesi'>(`${jalurSesi(id)}/gifts`)).rows;

// ---------------------------------------------------------------- donations

/** Loads the donation settings; without an answer the old ones stay. */
export async function muatDonasi(): Promise<Record<string, unknown> | null> {
  try {
    const jawaban = await panggilApi('/v1/donations');
    const { local, links, batas, potonganJamTanpaVerifikasi: potonganJam } = jawaban;
    // The state uses the shorter name potonganJam and null for values left out, whereas the caller
    // gets the answer as it came.
    ubahKeadaan({
      donasi: { local, links: keRekam(links), batas: batas ?? null, potonganJam: potonganJam ?? null } as KeadaanDonasi,
    });
    return jawaban;
  } catch {
    // The failure is not thrown on: null is the caller's only sign that nothing was loaded.
    return null;
  }
}
