import { AUDIO_ASET, AUDIO_ASET_MELAYANG } from '../../shared/tangga/audio';
import { ATLAS_TANGGA, BERKAS_ASET, type TabelBingkai } from '../aset/atlas';
import * as aksi from './bingkai-aksi.buatan';
import * as dunia from './bingkai-dunia.buatan';

/** The generated tables that only this version loads. */
const TABEL: readonly TabelBingkai[] = [dunia, aksi];

/** The platform of the start and of every island. The classic version keeps it spare. */
export const PIJAKAN_MULAI = 'dunia.puncak.pijakan-mulai';

/** Adds this version's sheets, frames and cues to the engine's, before the first load. A second call changes nothing. */
export function gabungAsetMelayang() {
  for (const { BINGKAI, BERKAS } of TABEL) {
    Object.assign(ATLAS_TANGGA, BINGKAI);
    Object.assign(BERKAS_ASET, BERKAS);
  }
  Object.assign(AUDIO_ASET, AUDIO_ASET_MELAYANG);
  ATLAS_TANGGA[PIJAKAN_MULAI] = { ...ATLAS_TANGGA[PIJAKAN_MULAI], cadangan: false };
}
