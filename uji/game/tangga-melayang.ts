/*
 * Feeds the default gift board to the shared ladder row, in its 'melayang' form.
 */
import { papanBawaan } from '../../sv-game/shared/aturan/papan-gift';
import { barisTangga } from '../baris-tangga';
import { giftDariPapan } from '../hujan-gift';

export const BARIS = barisTangga('melayang', giftDariPapan(papanBawaan().gift));
