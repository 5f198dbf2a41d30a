import { giftBawaan, kunciNamaGift } from '../sv-game/shared/aturan/papan-gift';
import { DAFTAR_TIM } from '../sv-game/shared/tim';

/** Gifts beside the default board: those that a game's own settings begin with, and dear ones that no board holds. */
const GIFT_LAIN: readonly (readonly [giftId: number, gift: string, koin: number])[] = [
  [105781, 'Spinning Soccer', 5],
  [5779, 'I love you', 10],
  [19448, 'Slow motion', 10],
  [59314, 'Banana Peel', 10],
  [17490, 'Capybara', 30],
  [5660, 'Hand Heart', 100],
  [10994, 'Bouquet', 100],
  [5585, 'Confetti', 100],
  [1354584, 'Wooden Box', 100],
  [16694, 'XXXL Flowers', 500],
  [118928, 'Lost in Your Music', 500],
  [6090, 'Fireworks', 1088],
  [6820, 'Whale Diving', 2150],
  [6563, 'Meteor Shower', 3000],
  [6369, 'Lion', 29_999],
];

const FOLDER_GAME = '/game/';

/** TikTok's gift list, the cheapest first. */
export const DAFTAR_GIFT = [
  ...DAFTAR_TIM.flatMap((tim) => giftBawaan()[tim].flat()),
  ...GIFT_LAIN.map(([giftId, gift, koin]) => ({ giftId, gift, koin })),
]
  .sort((a, b) => a.koin - b.koin)
  .map(({ giftId, gift, koin }) => ({
    id: String(giftId),
    name: gift,
    coin: koin,
    img: `${FOLDER_GAME}hadiah/${giftId}.webp`,
    streak: koin < 100,
  }));

/** A gift by its id, else by its name. */
export const cariGift = (id: unknown, nama: unknown) =>
  DAFTAR_GIFT.find((gift) => gift.id === String(id)) ??
  DAFTAR_GIFT.find((gift) => kunciNamaGift(gift.name) === kunciNamaGift(nama));

export const gambarGift = (id: unknown, nama?: unknown): string => cariGift(id, nama)?.img ?? '';

/**
 * Viewers find a gift by its picture, so a row without one takes that of the gift list. A game page shows only pictures
 * over https or beside itself, so ours are named from there.
 */
export function denganGambar<T extends { gift: string; giftId?: number; img?: string }>(baris: T): T & { img: string } {
  const img = baris.img || gambarGift(baris.giftId, baris.gift);
  return { ...baris, img: img.startsWith(FOLDER_GAME) ? `./${img.slice(FOLDER_GAME.length)}` : img };
}
