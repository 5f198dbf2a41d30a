/*
 * Maps the game's files to preview sounds. The group looked up in GRUP_SUARA_PENTOLDAKI replaces
 * the entry's own.
 */
import { AUDIO_PENTOLDAKI } from '../../../../sv-game/shared/pentoldaki/audio';
import { GRUP_SUARA_PENTOLDAKI } from '../../../../sv-game/shared/pentoldaki/tetapan';
import { ketukCadangan, type PetaSuara, petakanBerkas } from './peta';

export const PETA_SUARA_PENTOLDAKI: PetaSuara = {
  bunyi: petakanBerkas('pentoldaki/', AUDIO_PENTOLDAKI, (_, { grup }) => ketukCadangan(GRUP_SUARA_PENTOLDAKI[grup])),
};
