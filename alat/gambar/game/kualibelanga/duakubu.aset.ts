// The pictures that only the two-camp mode loads. The page learns of them from the JSON beside the sheet.
import { berkasJson } from '../../../aset/produk';
import { bingkai } from '../../atlas/bingkai';
import { produkAtlas } from '../../atlas/produk';
import { tataLembar } from '../../atlas/tata';
import type { Bingkai, Lembar } from '../../atlas/tipe';
import type { Bahan } from '../../kuas';
import { BAHAN } from '../lomba/gaya';
import { syalKomodo } from './aksi/komodo';
import { bingkaiKipas, bingkaiTampah } from './aksi/maju';
import { BIBIR_BAKUL, bakul, bakulKerupuk, baling, CINCIN_TALI, selubung, tumpukanKerupuk } from './duakubu/kapal';
import { kepalaMenguap, komodoTidur, TITIK_TIDUR } from './duakubu/komodo';
import { gambarTingkat } from './duakubu/tingkat';

/**
 * Both teams' frames end up in one sheet, so each key carries `tim`. The knot of the scarf gets
 * its new key after the spread, as the later property wins. `kedua` is used by the fan alone, and
 * `pemilik` is passed on to the tier pictures.
 */
const milikTim = (tim: string, warna: Bahan, kedua: Bahan, pemilik: string): Bingkai[] => [
  bingkaiKipas(`kipas-${tim}`, warna, kedua),
  bingkaiTampah(`tampah-samping-${tim}`, warna),
  bingkai({
    kunci: `kapal-selubung-${tim}`,
    kotak: [-225, -224, 225, 4],
    titik: { tali: CINCIN_TALI },
    gambar: () => selubung(warna),
  }),
  { ...syalKomodo(warna)[0], kunci: `komodo-syal-simpul-${tim}` },
  ...gambarTingkat(tim, warna, pemilik),
];

/**
 * Shared by the empty and the full basket, so that swapping one for the other leaves the ends of
 * the rim in place.
 */
const BIBIR = { bibirKiri: BIBIR_BAKUL.kiri, bibirKanan: BIBIR_BAKUL.kanan };

const LEMBAR: Lembar = {
  berkas: 'duakubu/dk-aksi.webp',
  bingkai: [
    ...milikTim('maju', BAHAN.jingga, BAHAN.merah, 'PAK KUALI'),
    ...milikTim('mundur', BAHAN.biru, BAHAN.toska, 'PAK BELANGA'),
    bingkai({ kunci: 'kapal-bakul', kotak: [-140, -178, 140, 8], titik: BIBIR, gambar: bakul }),
    bingkai({ kunci: 'kapal-bakul-kerupuk', kotak: [-140, -258, 140, 8], titik: BIBIR, gambar: bakulKerupuk }),
    bingkai({ kunci: 'kapal-baling', kotak: [-78, -26, 78, 26], gambar: baling }),
    bingkai({ kunci: 'komodo-tidur', kotak: [-212, -138, 216, 14], titik: TITIK_TIDUR, gambar: komodoTidur }),
    bingkai({ kunci: 'komodo-kepala-menguap', kotak: [-52, -106, 132, 56], gambar: kepalaMenguap }),
    bingkai({ kunci: 'kerupuk-tumpuk', kotak: [-137, -131, 137, 3], gambar: tumpukanKerupuk }),
    ...syalKomodo(BAHAN.biru).map((satu) => ({ ...satu, kunci: `rig-${satu.kunci}-mundur` })),
  ],
};

/**
 * The points are spread beside the rectangle, so a point named `x` or `pivot` would overwrite that
 * field; a frame without points adds nothing. An id used twice would keep only its last entry.
 */
const frames = Object.fromEntries(
  tataLembar(LEMBAR).tempat.map(({ id, x, y, w, h, bingkai: { pivot, titik } }) => [
    id,
    { x, y, w, h, pivot, ...titik },
  ]),
);

/**
 * The picture and the JSON are both made from `LEMBAR`. Keep it that way, or the rectangles will
 * no longer fit the picture.
 */
export const PRODUK = [
  ...produkAtlas({ folder: 'kualibelanga', lembar: [LEMBAR] }),
  berkasJson('sv-game/public/kualibelanga/duakubu/dk-aksi.json', { frames }),
];
