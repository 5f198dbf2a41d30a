/*
 * Derives canvas rows from the 3D row, whose counting and ending they keep.
 */
import type { Rekam } from '../../sv-game/shared/bersih/saring';
import type { BarisUji } from '../baris-game';
import { BARIS as TIGA_D } from './tanjakan-3d';

/** The same core keeps the same books in every look. */
export const barisKanvas = (tampak: Rekam): BarisUji => ({
  ...TIGA_D,
  query: 'tampilan=2.5d',
  // The look goes in first, then the 3D row's settings are laid over it; they touch other keys, so
  // both survive.
  setelan(bawaan) {
    const aturan = { ...bawaan.aturan, tampilan: '2.5d', ...tampak };
    return TIGA_D.setelan?.({ ...bawaan, aturan }) ?? bawaan;
  },
  folderAset: [...TIGA_D.folderAset, 'tanjakan25'],
});

export const BARIS = barisKanvas({ versi: 'poles', versiPilih: 'klasik' });
