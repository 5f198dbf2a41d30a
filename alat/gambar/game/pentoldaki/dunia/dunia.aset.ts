/*
 * Gathers the world's sheets, the hill bands and the action and interface sheets into one atlas
 * product, with a folder for the pictures and a path for the generated table. The drawings
 * themselves come from the imported modules.
 */
import { produkAtlas } from '../../../atlas/produk';
import { LEMBAR_AKSI } from '../aksi/lembar-aksi';
import { LEMBAR_UI } from '../aksi/lembar-ui';
import { LEMBAR_DINDING } from './dinding';
import { LEMBAR_GERBANG } from './gerbang';
import { LEMBAR_LANGIT } from './langit';
import { PITA_MALAM } from './pita/malam';
import { PITA_SIANG } from './pita/siang';
import { LEMBAR_RINTANGAN } from './rintangan';
import { LEMBAR_TANAH } from './tanah';
import { LEMBAR_KAMPUNG } from './tema/kampung';
import { LEMBAR_KEBUNTEH } from './tema/kebunteh';
import { LEMBAR_PANTAI } from './tema/pantai';
import { LEMBAR_PASARMALAM } from './tema/pasarmalam';

/**
 * A sheet joins the product by standing in `lembar`. The bands and the action sheets are exported
 * as arrays and therefore need the spread.
 */
export const PRODUK = produkAtlas({
  folder: 'pentoldaki',
  tabel: 'sv-game/pentoldaki/seni/dunia.buatan.ts',
  lembar: [
    LEMBAR_LANGIT,
    LEMBAR_TANAH,
    LEMBAR_DINDING,
    LEMBAR_RINTANGAN,
    LEMBAR_GERBANG,
    LEMBAR_KAMPUNG,
    LEMBAR_KEBUNTEH,
    LEMBAR_PANTAI,
    LEMBAR_PASARMALAM,
    ...PITA_SIANG,
    ...PITA_MALAM,
    ...LEMBAR_AKSI,
    LEMBAR_UI,
  ],
});
