import { AUDIO_KUALIBELANGA } from '../../../sv-game/shared/kualibelanga/audio';
import { produkSuara } from '../produk';
import { EFEK } from './efek';
import { MUSIK, MUSIK_AKHIR } from './musik';

export const PRODUK = produkSuara('kualibelanga', AUDIO_KUALIBELANGA, {
  ...EFEK,
  kbMusik: MUSIK,
  kbMusikAkhir: MUSIK_AKHIR,
});
