/*
 * Maps the stair's files to preview sounds, with a blip where a file does not come. The floating
 * stair shares the same desk settings.
 */
import { AUDIO_ASET, AUDIO_ASET_MELAYANG } from '../../../../sv-game/shared/tangga/audio';
import { ketukCadangan, type PetaSuara, petakanBerkas } from './peta';

export const PETA_SUARA_TANGGA: PetaSuara = {
  bunyi: petakanBerkas('tangga/', AUDIO_ASET, (_, { grup }) => ketukCadangan(grup)),
  induk: 0.53,
  kompresor: { threshold: -9, ratio: 12, attack: 0.002, release: 0.22 },
};

/**
 * The spread carries induk and kompresor over; bunyi is built anew from both tables.
 */
export const PETA_SUARA_MELAYANG: PetaSuara = {
  ...PETA_SUARA_TANGGA,
  bunyi: petakanBerkas('tangga/', { ...AUDIO_ASET, ...AUDIO_ASET_MELAYANG }, (_, { grup }) => ketukCadangan(grup)),
};
