/*
 * The canvas row in its 'baru' look, which adds a reading of the polish layer's go state for the
 * sound check.
 */
import type { LapisPoles } from '../../sv-game/tanjakan/tampilan-25d/poles';
import type { BarisUji } from '../baris-game';
import { barisKanvas } from './tanjakan-25d';

export const BARIS: BarisUji = {
  ...barisKanvas({ versi: 'poles', versiPilih: 'baru' }),
  suara: () => (SV as unknown as { poles: LapisPoles }).poles.keadaan().go,
};
