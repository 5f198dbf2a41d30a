import { GAME_ID, NAMA } from '../../shared/pacu3';
import { buatGudangLomba } from '../mesin/potret';
import { PALET_PACU3 as PALET } from './palet';

// What the pages of both play modes have in common.

export const GUDANG_PACU3 = buatGudangLomba(GAME_ID);

export const KREDIT_PACU3 = {
  judul: `Kredit ${NAMA}`,
  baris: [
    'Seni & suara: Sorvani. Penari Si Kancil, jalur tuan rumah dan jalur saingan, para pendayung, sepuluh tokoh gift, tepian sungai yang berpesta, gapura, efek & musik dibuat khusus untuk game ini.',
    'Gambar dan suara ini bagian dari Sorvani, untuk dipakai dalam siaranmu. Bunyi alat musik memakai bank suara FluidR3Mono (lisensi MIT).',
  ],
};

/** The loading screen from top to bottom. */
export const LANGIT_MUAT_PACU3 = [PALET.langitAtas, PALET.airDalam, PALET.latar] as const;
