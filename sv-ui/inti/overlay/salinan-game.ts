import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { DOKUMEN_BAWAAN } from '../../../sv-game/shared/tanjakan/dokumen-bawaan';
import { salinDalam } from '../dasar/banding';
import { ubahOverlay } from './index';
import { buatItemPanduan } from './panel/isi-panel-aksi';

// A game's own copy of the overlay's look.

/** Widgets of the overlay that are switched on, by game. */
const OVERLAY_BAWAAN_GAME: Readonly<Record<string, Readonly<Record<string, boolean>>>> = {
  tanjakan: DOKUMEN_BAWAAN.overlay.on,
};

/** How the action panel looks where it suits the game. */
const GAYA_PANDUAN_GAME = {
  tanjakan: { gaya: 'chip', tata: 'kk', bagi: 'tim', perSisi: 9 },
};

const widgetBawaanGame = (game: string): Readonly<Record<string, boolean>> | null =>
  ambilMilik(OVERLAY_BAWAAN_GAME, game) ?? null;

/** Gives a game its own look, as a copy of the account's with the game's own action panel. */
export function salinOverlayKeGame(game: string): void {
  ubahOverlay((look) => {
    const { theme, widgets } = salinDalam(look);
    if (widgets?.guide) widgets.guide = { ...widgets.guide, items: buatItemPanduan(game) };
    return { ...look, games: { ...look.games, [game]: { theme, widgets } } };
  });
}

/** Switches the widgets of a game's own look to what suits the game. False for games without such a choice. */
export function terapkanOverlayBawaanGame(game: string): boolean {
  const nyala = widgetBawaanGame(game);
  const gaya = ambilMilik(GAYA_PANDUAN_GAME, game);
  if (!nyala || !gaya) return false;
  ubahOverlay((look) => {
    const milik = ambilMilik(look.games, game);
    if (!milik?.widgets) return undefined;
    const widgets = Object.entries(milik.widgets).map(([nama, widget]) => {
      const isi = widget && 'on' in widget ? { ...widget, on: ambilMilik(nyala, nama) === true } : widget;
      if (nama !== 'guide') return [nama, isi];
      return [nama, { ...isi, ...gaya, perSisi: Math.max(Number(isi.perSisi) || 0, gaya.perSisi) }];
    });
    return { ...look, games: { ...look.games, [game]: { ...milik, widgets: Object.fromEntries(widgets) } } };
  });
  return true;
}
