/*
 * Turns the default events into test gifts, each on the side that its action's kind belongs to.
 */
import { AKSI_TANGGA, setelanTanggaBawaan } from '../../sv-game/shared/tangga';
import { barisTangga } from '../baris-tangga';

const gift = setelanTanggaBawaan().events.map(({ pemicu: { gift, giftId, koin }, aksi }) => ({
  ...{ gift, giftId, koin },
  tim: AKSI_TANGGA[aksi.kind].golongan,
}));

export const BARIS = barisTangga('lama', gift);
