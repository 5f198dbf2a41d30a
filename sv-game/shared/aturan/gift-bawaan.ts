import type { Tim } from '../tim';
import type { GiftSel } from './gift';

/** Coins of the tier, then name and id of each team's gift. */
const TABEL = [
  [1, 'Rose', 5655, 'TikTok', 5269],
  [5, 'Finger Heart', 5487, 'Overreact', 19447],
  [10, 'Rosa', 8913, 'I love you', 166996],
  [20, 'Perfume', 5658, 'Traffic Cone', 59315],
  [30, 'Doughnut', 5879, 'Bouquet Flower', 5780],
  [99, 'Little Crown', 6097, 'Paper Crane', 5659],
  [199, 'Sunglasses', 5509, 'Hearts', 5586],
  [299, 'Corgi', 6267, 'Boxing Gloves', 6007],
  [499, 'Coral', 5731, 'Hands Up', 8244],
  [999, 'Lucky Airdrop Box', 9717, 'Travel with You', 6233],
] as const;

const sel = (gift: string, giftId: number, koin: number): GiftSel[] => [{ gift, giftId, img: '', koin }];

/** The default board's gifts, a fresh copy that the caller may change. */
export function giftBawaan(): Record<Tim, GiftSel[][]> {
  return {
    maju: TABEL.map(([koin, nama, id]) => sel(nama, id, koin)),
    mundur: TABEL.map(([koin, , , nama, id]) => sel(nama, id, koin)),
  };
}
