/*
 * Hands `produkSuara` the settings of this game with the effects, ambiences and two tunes that go
 * with them.
 */
import { AUDIO_PENTOLDAKI } from '../../../sv-game/shared/pentoldaki/audio';
import { produkSuara } from '../produk';
import { EFEK } from './efek';
import { MUSIK, MUSIK_TEGANG } from './musik';
import { SUASANA } from './suasana';

export const PRODUK = produkSuara('pentoldaki', AUDIO_PENTOLDAKI, {
  ...EFEK,
  ...SUASANA,
  pdMusik: MUSIK,
  pdMusikTegang: MUSIK_TEGANG,
});
