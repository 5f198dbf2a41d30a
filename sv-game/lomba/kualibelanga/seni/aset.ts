import type { EntriAtlas } from '../../../runtime/kanvas/sprite/tipe';
import { AUDIO_KUALIBELANGA } from '../../../shared/kualibelanga/audio';
import { buatAsetLomba } from '../../mesin/seni';
import { BERKAS, BINGKAI, type IdBingkai } from './bingkai.buatan';

export type { IdBingkai };

export const ATLAS_KUALIBELANGA = BINGKAI satisfies Record<IdBingkai, EntriAtlas>;
export const BERKAS_ATLAS_KUALIBELANGA = BERKAS;
const VERSI_ASET_KUALIBELANGA = '2026-10-17a';
/** All frames but the world's are drawn at one and a half times the size they are shown at. */
export const SKALA_LOGIS_LOMBA = BINGKAI['kuali.badan'].logis;

/** Every frame, in the table's order. */
export const ID_ATLAS_KUALIBELANGA = Object.keys(BINGKAI).filter((id): id is IdBingkai => id in BINGKAI);

export const {
  muat: muatAsetLomba,
  ambil: ambilSpriteLomba,
  alamat: alamatAsetLomba,
  status: statusAsetLomba,
  memoriGambar: memoriGambarLomba,
  /** The sound files, for the sound engine. */
  audio: audioAsetLomba,
  termuat: spriteTermuat,
  keluargaTermuat,
  gambarBagian,
  warnai: warnaiSpriteLomba,
  rata: tintSpriteLomba,
  memoriTint: memoriTintLomba,
  kosongkanTint: kosongkanTintLomba,
  panaskan: panaskanSpriteLomba,
} = buatAsetLomba<IdBingkai, EntriAtlas>({
  folder: './kualibelanga/',
  versi: VERSI_ASET_KUALIBELANGA,
  atlas: ATLAS_KUALIBELANGA,
  berkas: BERKAS_ATLAS_KUALIBELANGA,
  audio: AUDIO_KUALIBELANGA,
  urutan: [/^(kuali|belanga)\//, /^dunia\//, /^aksi\//, /^ui\//, /^splash\//],
});
