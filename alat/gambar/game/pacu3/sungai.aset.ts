/*
 * Collects the sheets that the neighbouring modules define and passes them to `produkAtlas` as one
 * product.
 */
import { produkAtlas } from '../../atlas/produk';
import { LEMBAR_BUKIT } from './dunia/bukit';
import { LEMBAR_GAPURA, LEMBAR_HIAS } from './dunia/gapura';
import { LEMBAR_TEBING } from './dunia/tebing';
import { LEMBAR_TEPIAN } from './dunia/tepian';
import { LEMBAR_JALUR } from './jalur/lambung';
import { LEMBAR_PENDAYUNG } from './jalur/pendayung';
import { LEMBAR_PENARI } from './penari';
import { LEMBAR_UI } from './ui';

/**
 * Modules that export several sheets are spread and single sheets stand as they are, so `lembar`
 * stays flat.
 */
export const PRODUK = produkAtlas({
  folder: 'pacu3',
  tabel: 'sv-game/lomba/pacu3/seni/bingkai.buatan.ts',
  lembar: [
    ...LEMBAR_JALUR,
    LEMBAR_PENDAYUNG,
    ...LEMBAR_PENARI,
    LEMBAR_HIAS,
    LEMBAR_UI,
    LEMBAR_BUKIT,
    LEMBAR_TEBING,
    ...LEMBAR_TEPIAN,
    ...LEMBAR_GAPURA,
  ],
});
