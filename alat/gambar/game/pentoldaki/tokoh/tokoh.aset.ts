/*
 * Gathers the sheets of all the figures into one atlas product, under one folder and one table
 * path. Imports that hold several sheets are spread, so `lembar` stays a flat list of single
 * sheets.
 */
import { produkAtlas } from '../../../atlas/produk';
import { LEMBAR_GEROBAK } from './gerobak';
import { LEMBAR_KUCING, LEMBAR_RAJA } from './kucing';
import { LEMBAR_MANG_BAKSO } from './mangbakso';
import { LEMBAR_POSE } from './mangbakso-pose';
import { LEMBAR_PEMBELI } from './pembeli';
import { LEMBAR_RAKSASA } from './raksasa';
import { LEMBAR_SIKUALI } from './sikuali';
import { LEMBAR_WAJAH } from './wajah';

export const PRODUK = produkAtlas({
  folder: 'pentoldaki',
  tabel: 'sv-game/pentoldaki/seni/tokoh.buatan.ts',
  lembar: [
    LEMBAR_MANG_BAKSO,
    LEMBAR_GEROBAK,
    ...LEMBAR_PEMBELI,
    ...LEMBAR_KUCING,
    LEMBAR_RAJA,
    LEMBAR_SIKUALI,
    LEMBAR_POSE,
    ...LEMBAR_RAKSASA,
    LEMBAR_WAJAH,
  ],
});
