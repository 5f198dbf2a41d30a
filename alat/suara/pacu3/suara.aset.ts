import { AUDIO_PACU3 } from '../../../sv-game/shared/pacu3/audio';
import { produkSuara } from '../produk';
import { EFEK } from './efek';
import { MUSIK, MUSIK_AKHIR } from './musik';

export const PRODUK = produkSuara('pacu3', AUDIO_PACU3, { ...EFEK, lpMusik: MUSIK, lpMusikAkhir: MUSIK_AKHIR });
