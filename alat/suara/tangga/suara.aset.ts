/*
 * Joins both sound tables to their recipes in one product list; the two pieces of music get their
 * keys here.
 */
import { AUDIO_ASET, AUDIO_ASET_MELAYANG } from '../../../sv-game/shared/tangga/audio';
import { produkSuara } from '../produk';
import { EFEK } from './efek';
import { EFEK_MELAYANG } from './melayang';
import { MUSIK, MUSIK_TEGANG } from './musik';

export const PRODUK = [
  ...produkSuara('tangga', AUDIO_ASET, { ...EFEK, tgMusik: MUSIK, tgMusikTegang: MUSIK_TEGANG }),
  ...produkSuara('tangga', AUDIO_ASET_MELAYANG, EFEK_MELAYANG),
];
