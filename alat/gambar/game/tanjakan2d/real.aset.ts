import { REAL_AWAN } from './awan';
import { REAL_KENDARAAN } from './kendaraan/lain';
import { produkManifes } from './manifes';

export const PRODUK = produkManifes('real', { ...REAL_KENDARAAN, ...REAL_AWAN });
