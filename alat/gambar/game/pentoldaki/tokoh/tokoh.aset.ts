import { produkAtlas } from '../../../atlas/produk';
import { LEMBAR_SIKUALI } from './sikuali';

export const PRODUK = produkAtlas({
  folder: 'pentoldaki',
  tabel: 'sv-game/pentoldaki/seni/tokoh.buatan.ts',
  lembar: [LEMBAR_SIKUALI],
});
