import type { pakaiMuatData } from '../../inti/toko/muat-data';
import type { BarisGiftSesi } from './hitung';

/** The loader of a live's gifts. */
export type MuatGift = ReturnType<typeof pakaiMuatData<BarisGiftSesi[]>>;
