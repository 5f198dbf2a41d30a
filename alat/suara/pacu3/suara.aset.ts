/*
 * Pairs two merged lists of audio settings with the effects and tunes made for them; where keys
 * repeat, the later spread wins.
 */
import { AUDIO_PACU3 } from '../../../sv-game/shared/pacu3/audio';
import { AUDIO_DUAKUBU_PACU3 } from '../../../sv-game/shared/pacu3/audio-duakubu';
import { produkSuara } from '../produk';
import { EFEK_DUAKUBU } from './duakubu';
import { EFEK } from './efek';
import { MUSIK, MUSIK_AKHIR } from './musik';

export const PRODUK = produkSuara(
  'pacu3',
  { ...AUDIO_PACU3, ...AUDIO_DUAKUBU_PACU3 },
  { ...EFEK, ...EFEK_DUAKUBU, lpMusik: MUSIK, lpMusikAkhir: MUSIK_AKHIR },
);
