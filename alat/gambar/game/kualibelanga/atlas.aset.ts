/*
 * Gathers the sheets declared in the modules beside it into one flat list and hands them to
 * `produkAtlas`, with the folder and the path of the table. No artwork is defined here: a new
 * sheet needs an import and an entry in the list.
 */
import { produkAtlas } from '../../atlas/produk';
import { LEMBAR_KOMODO } from './aksi/komodo';
import { LEMBAR_MAJU } from './aksi/maju';
import { LEMBAR_MUNDUR } from './aksi/mundur';
import { LEMBAR_SOANG } from './aksi/soang';
import { LEMBAR_GAPURA } from './dunia/gapura';
import { LEMBAR_KERUMUNAN_DEPAN, LEMBAR_ORANG } from './dunia/kerumunan';
import { LEMBAR_LANGIT } from './dunia/langit';
import { LEMBAR_WARUNG } from './dunia/warung';
import { LEMBAR_BELANGA } from './pelari/belanga';
import { LEMBAR_KARUNG } from './pelari/karung';
import { LEMBAR_KUALI } from './pelari/kuali';
import { LEMBAR_SPLASH } from './splash';
import { LEMBAR_UI } from './ui';

/**
 * Three entries are spread because their modules export a list of sheets.
 */
export const PRODUK = produkAtlas({
  folder: 'kualibelanga',
  tabel: 'sv-game/lomba/kualibelanga/seni/bingkai.buatan.ts',
  lembar: [
    LEMBAR_KUALI,
    LEMBAR_KARUNG,
    LEMBAR_BELANGA,
    LEMBAR_ORANG,
    LEMBAR_MAJU,
    LEMBAR_MUNDUR,
    LEMBAR_KOMODO,
    LEMBAR_SOANG,
    LEMBAR_UI,
    ...LEMBAR_SPLASH,
    LEMBAR_LANGIT,
    ...LEMBAR_WARUNG,
    LEMBAR_KERUMUNAN_DEPAN,
    ...LEMBAR_GAPURA,
  ],
});
