/*
 * Pairs two merged cue tables with the recipes for their effects and tunes and passes both to
 * `produkSuara`.
 */
import { AUDIO_KUALIBELANGA } from '../../../sv-game/shared/kualibelanga/audio';
import { AUDIO_DUAKUBU_KUALIBELANGA } from '../../../sv-game/shared/kualibelanga/audio-duakubu';
import { produkSuara } from '../produk';
import { EFEK_DUAKUBU } from './duakubu';
import { EFEK } from './efek';
import { MUSIK, MUSIK_AKHIR } from './musik';

/**
 * A key that occurs twice takes its value from the later spread or entry.
 */
export const PRODUK = produkSuara(
  'kualibelanga',
  { ...AUDIO_KUALIBELANGA, ...AUDIO_DUAKUBU_KUALIBELANGA },
  {
    ...EFEK,
    ...EFEK_DUAKUBU,
    kbMusik: MUSIK,
    kbMusikAkhir: MUSIK_AKHIR,
  },
);
