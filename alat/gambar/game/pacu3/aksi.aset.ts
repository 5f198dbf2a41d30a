/*
 * Sorts the frames drawn in the `aksi` modules into sheets and hands them to `produkAtlas`, with
 * the folder and the path of the table that belong to them.
 */
import { SKALA_LEMBAR_PACU3 } from '../../../../sv-game/lomba/pacu3/seni/tata';
import { produkAtlas } from '../../atlas/produk';
import type { Bingkai, Lembar } from '../../atlas/tipe';
import { BINGKAI_BONO } from './aksi/bono';
import { BINGKAI_BUAYA } from './aksi/buaya';
import { BINGKAI_BEBEK, BINGKAI_SERINDIT } from './aksi/burung';
import { BINGKAI_GAJAH } from './aksi/gajah';
import { BINGKAI_HARIMAU } from './aksi/harimau';
import { BINGKAI_JALA, BINGKAI_PATIN } from './aksi/ikan';
import { BINGKAI_ONJAI } from './aksi/onjai';
import { BINGKAI_POMPONG } from './aksi/pompong';
import { LEMBAR_SPLASH } from './aksi/splash';
import { BINGKAI_STIKER } from './aksi/stiker';

/**
 * `nama` gives both the file and the key prefix, so `gajah` becomes `aksi/gajah.webp` and
 * `gajah.`; renaming a sheet changes its keys too.
 */
const lembar = (nama: string, bingkai: readonly Bingkai[], k: number = SKALA_LEMBAR_PACU3.aksi): Lembar => ({
  berkas: `aksi/${nama}.webp`,
  awalan: `${nama}.`,
  ciri: { k, grup: 'aksi' },
  bingkai,
});

/**
 * The stickers pass a scale of their own, and the splash sheets are spread in as finished `Lembar`
 * entries without going through `lembar`.
 */
export const PRODUK = produkAtlas({
  folder: 'pacu3',
  tabel: 'sv-game/lomba/pacu3/seni/bingkai-aksi.buatan.ts',
  lembar: [
    lembar('kawan', [...BINGKAI_SERINDIT, ...BINGKAI_ONJAI, ...BINGKAI_POMPONG, ...BINGKAI_BONO]),
    lembar('gajah', BINGKAI_GAJAH),
    lembar('lawan', [...BINGKAI_PATIN, ...BINGKAI_BEBEK, ...BINGKAI_JALA]),
    lembar('lawan-besar', [...BINGKAI_BUAYA, ...BINGKAI_HARIMAU]),
    lembar('stiker', BINGKAI_STIKER, SKALA_LEMBAR_PACU3.stiker),
    ...LEMBAR_SPLASH,
  ],
});
