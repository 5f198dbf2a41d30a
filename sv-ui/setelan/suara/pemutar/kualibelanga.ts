/*
 * Sets up the preview sounds of one race by handing its files, recipes and groove to petakanLomba.
 * Keys under tanpaBerkas name their group here, since no file entry can supply it.
 */
import { AUDIO_KUALIBELANGA } from '../../../../sv-game/shared/kualibelanga/audio';
import {
  ketukMusikKualibelanga,
  LANGKAH_MUSIK_KUALIBELANGA,
  RESEP_SUARA_KUALIBELANGA,
} from '../../../../sv-game/shared/kualibelanga/resep-suara';
import { petakanLomba } from './lomba';

/**
 * A step's nada changes the pitch of kbBel's file only; playback holds that factor between 0.5 and
 * 2.
 */
export const PETA_SUARA_KUALIBELANGA = petakanLomba({
  folder: 'kualibelanga/',
  berkas: AUDIO_KUALIBELANGA,
  resep: RESEP_SUARA_KUALIBELANGA,
  tanpaBerkas: {
    kbMulus: 'utama',
    kbNgos: 'utama',
    kbKletak: 'benturan',
    kbHah: 'benturan',
    kbJepret: 'adu',
    kbSeri: 'akhir',
  },
  dengung: 'kbGencet',
  bernada: 'kbBel',
  musik: { langkah: LANGKAH_MUSIK_KUALIBELANGA, ketuk: ketukMusikKualibelanga },
});
