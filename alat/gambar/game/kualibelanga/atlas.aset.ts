import { produkAtlas } from '../../atlas/produk';
import { LEMBAR_KUALI } from './kuali';

export const PRODUK = produkAtlas({
  folder: 'kualibelanga',
  tabel: 'sv-game/lomba/kualibelanga/seni/bingkai.buatan.ts',
  lembar: [LEMBAR_KUALI],
});
