/*
 * Builds on the shared race row, with gifts read from the default settings so that they follow the
 * board. Events without a side are counted as 'maju', and an empty giftId becomes undefined.
 */
import { setelanBawaan, timBaris } from '../../sv-game/shared/pacu3';
import type { BarisUji } from '../baris-game';
import { BARIS_LOMBA } from '../baris-lomba';

export const BARIS: BarisUji = {
  ...BARIS_LOMBA,
  game: 'pacu3',
  kata: { maju: 'kawan', mundur: 'lawan' },
  // The twenty gifts of the board.
  gift: setelanBawaan().events.map((e) => ({
    tim: timBaris(e) ?? 'maju',
    gift: e.pemicu.gift,
    giftId: e.pemicu.giftId || undefined,
    koin: e.pemicu.koin,
  })),
  folderAset: ['pacu3', 'hadiah'],
};
