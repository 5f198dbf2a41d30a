/*
 * Takes the shared race row and replaces its gifts with the game's default events. An event
 * without a side counts as 'maju', and a giftId of 0 is left out.
 */
import { EVENTS_BAWAAN, timBaris } from '../../sv-game/shared/kualibelanga';
import type { BarisUji } from '../baris-game';
import { BARIS_LOMBA } from '../baris-lomba';

export const BARIS: BarisUji = {
  ...BARIS_LOMBA,
  game: 'kualibelanga',
  kata: { maju: 'kuali', mundur: 'belanga' },
  gift: EVENTS_BAWAAN.map((e) => ({
    tim: timBaris(e) ?? 'maju',
    gift: e.pemicu.gift,
    giftId: e.pemicu.giftId || undefined,
    koin: e.pemicu.koin,
  })),
  folderAset: ['kualibelanga', 'hadiah'],
};
