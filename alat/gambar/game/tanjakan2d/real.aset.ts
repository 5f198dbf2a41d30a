/*
 * Gathers the drawings of vehicles, clouds, sky, road marks and edges in one record and makes the
 * `real` products from it; with equal keys the later one wins.
 */
import { REAL_AWAN } from './awan';
import { barisBenda } from './dunia/dasar';
import { REAL_LANGIT } from './dunia/langit';
import { REAL_MARKA } from './dunia/marka';
import { TEPI } from './dunia/tepi';
import { REAL_KENDARAAN } from './kendaraan/lain';
import { produkManifes } from './manifes';

export const PRODUK = produkManifes('real', {
  ...REAL_KENDARAAN,
  ...REAL_AWAN,
  ...REAL_LANGIT,
  ...REAL_MARKA,
  ...barisBenda(TEPI),
});
