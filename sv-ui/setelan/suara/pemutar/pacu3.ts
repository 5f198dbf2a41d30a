/*
 * Builds a race's preview sounds from two file tables joined under one folder. For a key in both
 * tables, the entry from AUDIO_DUAKUBU_PACU3 wins, as it is spread last.
 */
import { AUDIO_PACU3 } from '../../../../sv-game/shared/pacu3/audio';
import { AUDIO_DUAKUBU_PACU3 } from '../../../../sv-game/shared/pacu3/audio-duakubu';
import { ketukMusikPacu3, LANGKAH_MUSIK_PACU3, RESEP_SUARA_PACU3 } from '../../../../sv-game/shared/pacu3/resep-suara';
import { petakanLomba } from './lomba';

export const PETA_SUARA_PACU3 = petakanLomba({
  folder: 'pacu3/',
  berkas: { ...AUDIO_PACU3, ...AUDIO_DUAKUBU_PACU3 },
  resep: RESEP_SUARA_PACU3,
  tanpaBerkas: { lpCapek: 'utama', lpLenting: 'adu' },
  dengung: 'lpTegang',
  bernada: 'lpSerentak',
  musik: { langkah: LANGKAH_MUSIK_PACU3, ketuk: ketukMusikPacu3 },
});
