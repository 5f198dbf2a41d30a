/*
 * Gives a game its own copy of one area of the account's settings. The exported function checks
 * the game id, picks the area's function from a table and hands it one snapshot of the state. That
 * function returns false when the account's data is not there or the game already has its part;
 * otherwise it writes the copy and returns true, so a repeated call changes nothing. The look is
 * the exception, as a part with a gap is completed instead of left alone.
 */
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { salinDalam } from '../../inti/dasar/banding';
import { ubahDok } from '../../inti/dokumen';
import { cekIdGame, entriGameDok } from '../../inti/dokumen/dok-game';
import { ambilTanggaKoinGame, salinTanggaKeGame } from '../../inti/dokumen/tangga-koin';
import { ubahOverlay } from '../../inti/overlay';
import { buatItemPanduan } from '../../inti/overlay/panel/isi-panel-aksi';
import { salinOverlayKeGame, terapkanOverlayBawaanGame } from '../../inti/overlay/salinan-game';
import { ambilKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';
import { buatKontrolGame } from './pengaman-game';
import { dokSuaraGame } from './suara-game';

export { buatMigrasiPerGame } from './migrasi-per-game';
export * from './pengaman-game';
export * from './suara-game';

// A game's own copy of the account's settings.

function siapkanTangga(game: string, keadaan: KeadaanAplikasi): boolean {
  if (!keadaan.docs.tangga?.data || ambilTanggaKoinGame(keadaan, game)) return false;
  salinTanggaKeGame(keadaan, game);
  return true;
}

function siapkanSuara(game: string, keadaan: KeadaanAplikasi): boolean {
  if (!keadaan.docs.suara?.data || dokSuaraGame(keadaan, game)) return false;
  ubahDok('suara', (data) => {
    // The version belongs to the whole document, and games would put every game's part inside this
    // one, so neither is copied.
    const { games, v: _, ...akun } = data;
    return { ...data, games: { ...games, [game]: salinDalam({ ...akun, sounds: akun.sounds ?? [] }) } };
  });
  return true;
}

function siapkanLook(game: string, { look }: KeadaanAplikasi): boolean {
  const milik = ambilMilik(look?.games ?? {}, game);
  if (!look?.theme || !look.widgets || (milik?.theme && milik.widgets)) return false;
  if (!milik) {
    // The copy has to come first, because the game's defaults are laid over it.
    salinOverlayKeGame(game);
    terapkanOverlayBawaanGame(game);
    return true;
  }
  ubahOverlay((baru) => {
    // A deep copy, so that setting the guide's items for this game leaves the account's widgets as
    // they are. Whatever the game already has wins over it below.
    const { theme, widgets } = salinDalam(baru);
    if (widgets?.guide) widgets.guide.items = buatItemPanduan(game);
    const lengkap = { ...milik, theme: milik.theme ?? theme, widgets: milik.widgets ?? widgets };
    return { ...baru, games: { ...baru.games, [game]: lengkap } };
  });
  return true;
}

function siapkanKontrol(game: string, { docs }: KeadaanAplikasi): boolean {
  if (!docs.kontrol?.data || entriGameDok(docs.kontrol.data, game)) return false;
  ubahDok('kontrol', (data) => ({
    ...data,
    games: { ...data.games, [game]: buatKontrolGame(data, game, docs.aksi?.data?.actions) },
  }));
  return true;
}

/**
 * An area that is not a key of this table makes siapkanSetelanGame return false.
 */
const SIAPKAN: Readonly<Record<string, (game: string, keadaan: KeadaanAplikasi) => boolean>> = {
  tangga: siapkanTangga,
  suara: siapkanSuara,
  look: siapkanLook,
  kontrol: siapkanKontrol,
};

/** Gives a game its own copy of an area of the settings; true when it had none. */
export const siapkanSetelanGame = (bidang: string, game: string, keadaan = ambilKeadaan()): boolean =>
  cekIdGame(game) && (ambilMilik(SIAPKAN, bidang)?.(game, keadaan) ?? false);
