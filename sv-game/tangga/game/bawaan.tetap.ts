/*
 * Prepares the default page contents for the two rule versions, once each when the module loads.
 * Both start from the same default settings; the version passed in only affects the rules given to
 * the guide.
 */
import { ATURAN_TANGGA_BAWAAN, type VersiTangga } from '../../shared/tangga/aturan';
import { panduanTangga } from '../../shared/tangga/panduan';
import { giftUtamaTangga, setelanTanggaBawaan } from '../../shared/tangga/setelan';

/** What a page shows until the service has sent the streamer's own settings. */
function bawaan(versi: VersiTangga) {
  const dokumen = setelanTanggaBawaan();
  const { overlay, join } = dokumen;
  const { komentar, kataMaju, kataMundur } = join;
  const [giftMaju, giftMundur] = [giftUtamaTangga(dokumen, 'maju').gift, giftUtamaTangga(dokumen, 'mundur').gift];
  return {
    overlay,
    panduan: panduanTangga({ ...dokumen, aturan: { ...ATURAN_TANGGA_BAWAAN, versi } }),
    cara: { komentar, kataMaju, kataMundur, giftMaju, giftMundur },
  };
}

/**
 * Derived from the function, so the type follows whenever a returned field changes.
 */
export type BawaanHalaman = ReturnType<typeof bawaan>;

export const BAWAAN_LAMA = bawaan('lama');
export const BAWAAN_MELAYANG = bawaan('melayang');
