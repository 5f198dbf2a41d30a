import type { Tim } from '../../../sv-game/shared/tim';
import { ambilDefinisiGame } from '../../inti/model-game/definisi';
import type { PropsPanelUjiGift } from '../uji';
import { type GameKlasik, judulBerpanah, teksJarakKoin } from './game';

/** The test panel's inputs: a button for each of the game's tiers, at that tier's price. */
export const panelUjiKlasik = (game: GameKlasik): PropsPanelUjiGift => ({
  uji: game.uji,
  idKoin: `${game.awalan}CobaKoin`,
  warna: game.warna,
  like: ambilDefinisiGame(game.id).like,
  judul: (tim: Tim) => judulBerpanah(game, tim),
  tingkat: (tim: Tim) =>
    game.KIND_TINGKAT[tim].map((kind) => {
      const { label, koin } = game.AKSI[kind];
      return { kind, koin, title: `${label}: gift ${koin} koin` };
    }),
  nilai: (koin: number) => teksJarakKoin(game, koin),
});
