/*
 * Collects the sheets of one look into a single atlas product with its own table. Most come ready
 * from their modules; the pot's is borrowed from another game, keeping its frames but taking its
 * file name and scale from `ATLAS`.
 */
import { ATLAS } from '../../../../sv-game/shared/tanjakan/tabel-25d';
import { produkAtlas } from '../../atlas/produk';
import type { Lembar } from '../../atlas/tipe';
import { LEMBAR_KUALI } from '../kualibelanga/pelari/kuali';
import { LEMBAR_PROPERTI } from './aksi/properti';
import { LEMBAR_TOKOH } from './aksi/tokoh';
import { LEMBAR_UDARA } from './aksi/udara';
import { LEMBAR_POM } from './dunia/pom';
import { LEMBAR_PORTAL } from './dunia/portal';
import { LEMBAR_SAWIT } from './dunia/sawit';
import { LEMBAR_UBIN } from './dunia/ubin';
import { LEMBAR_KENDARAAN } from './kendaraan/lembar';
import { LEMBAR_UI } from './ui';

/** The race's sheet of the pot, which that game's rows paint. */
const RIG_KUALI: Lembar = {
  ...LEMBAR_KUALI,
  berkas: ATLAS.kuali.b,
  ciri: { k: ATLAS.kuali.k, grup: 'kendaraan' },
  pinjaman: true,
};

/**
 * The vehicles and the tiles are lists of sheets and are spread; the others are single sheets.
 */
export const PRODUK = produkAtlas({
  folder: 'tanjakan25',
  tabel: 'sv-game/tanjakan/kanvas/seni/klasik.buatan.ts',
  lembar: [
    ...LEMBAR_KENDARAAN,
    LEMBAR_UDARA,
    LEMBAR_SAWIT,
    LEMBAR_PORTAL,
    LEMBAR_POM,
    LEMBAR_UI,
    LEMBAR_PROPERTI,
    LEMBAR_TOKOH,
    RIG_KUALI,
    ...LEMBAR_UBIN,
  ],
});
