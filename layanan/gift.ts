import { giftBawaan } from '../sv-game/shared/aturan/papan-gift';
import { buatSetelanBawaan } from '../sv-game/shared/tanjakan';
import { DAFTAR_TIM } from '../sv-game/shared/tim';

/** TikTok's gift list: the gifts of the default board and those that a game's own settings begin with. */
export const DAFTAR_GIFT = [giftBawaan(), buatSetelanBawaan().papan.gift]
  .flatMap((papan) => DAFTAR_TIM.flatMap((tim) => papan[tim].flat()))
  .filter((gift, i, semua) => semua.findIndex(({ giftId }) => giftId === gift.giftId) === i)
  .map(({ giftId, gift, koin }) => ({
    id: String(giftId),
    name: gift,
    coin: koin,
    img: `/game/hadiah/${giftId}.webp`,
    streak: koin < 100,
  }));

/** A gift by its id, else by its name. */
export const cariGift = (id: unknown, nama: unknown) =>
  DAFTAR_GIFT.find((gift) => gift.id === String(id)) ?? DAFTAR_GIFT.find((gift) => gift.name === nama);
