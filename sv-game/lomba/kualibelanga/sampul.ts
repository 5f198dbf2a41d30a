// What the pages of both play modes show round the race.
import { NAMA } from '../../shared/kualibelanga';
import { PALET_KUALIBELANGA as PALET } from './palet';

export const KREDIT_KUALIBELANGA = {
  judul: `Kredit ${NAMA}`,
  baris: [
    'Seni & suara: Sorvani. Si Kuali, Si Belanga, Komodo Kilat, Soang Galak, penonton, dunia pasar malam, aksi, efek, suara & musik dibuat khusus untuk game ini.',
    'Bunyi alat musik memakai bank suara FluidR3Mono (lisensi MIT).',
  ],
};

/** The loading screen, from top to bottom. */
export const LANGIT_MUAT_KUALIBELANGA = [PALET.malamAtas, PALET.malamTengah, PALET.cakrawala] as const;
