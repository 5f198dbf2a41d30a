/*
 * Gathers the scenery's drawings into one flat list, `PRODUK`, where a picture travels with the
 * numbers that the view needs to place it. Shops and tiles go through `ubin`, which enlarges the
 * picture but records the size it had before. Plants take their own scale in `barisBenda`.
 * Buildings are drawn once into `gedung`, and both their manifest rows and their separate burning
 * pictures are read from that table.
 */
import { GEDUNG_GERBANG, GEDUNG_PER_MOBIL } from '../../../../sv-game/tanjakan/tampilan-2d/dunia/gedung/tabel';
import { rona } from '../../kuas-padat';
import { barisBenda, keLukisan, perbesar } from './dunia/dasar';
import { gambarGedung } from './dunia/gedung';
import { JALAN } from './dunia/jalan';
import { LATAR } from './dunia/latar';
import { TOKO } from './dunia/toko';
import { TUMBUHAN } from './dunia/tumbuhan';
import { KEBUN_SAWIT, ZONA } from './dunia/zona';
import type { Lukisan } from './gaya';
import { type BarisManifes, produkLukisan, produkManifes } from './manifes';

/** Picture pixels for each of the view's, as at its middle quality. */
const RAPAT = 1.25;

/** Shops stand well behind the road: smaller and paler than the buildings on it. */
const SKALA_TOKO = 0.74;

const manifes = <T>(nama: string, daftar: Readonly<Record<string, T>>, baris: (satu: T) => BarisManifes) =>
  produkManifes(nama, Object.fromEntries(Object.entries(daftar).map(([kunci, satu]) => [kunci, baris(satu)])));

/**
 * A road tile of 640 by 300 is stored as 800 by 375, while its row still says 640 and 300. `isian`
 * is spread last, so a field called w or h in it would replace the size.
 */
const ubin = (gambar: Lukisan, isian?: object): BarisManifes => [
  perbesar(gambar, RAPAT),
  { w: gambar.w, h: gambar.h, ...isian },
];

/** Only a start building can be lost, and so burn. */
const bisaTerbakar = new Set(Object.values(GEDUNG_PER_MOBIL).map(([start]) => start));
/**
 * An undefined `berkasBakar` marks a building that cannot burn: the last step of `PRODUK` then
 * adds no burning picture for it.
 */
const gedung = Object.fromEntries(
  Object.values(GEDUNG_GERBANG).map(({ kunci }) => [
    kunci,
    { ...gambarGedung(kunci), berkasBakar: bisaTerbakar.has(kunci) ? `gedung/${kunci}-bakar.webp` : undefined },
  ]),
);

export const PRODUK = [
  ...produkManifes('tumbuhan', barisBenda(TUMBUHAN)),
  ...manifes('toko', TOKO, (toko) => ubin(keLukisan({ ...toko, isi: rona(toko.isi, '#DCE8F4', 0.16) }, SKALA_TOKO))),
  ...manifes('latar', LATAR, ubin),
  ...manifes('zona', ZONA, ubin),
  ...manifes('sawit', KEBUN_SAWIT, ubin),
  ...manifes('jalan', JALAN, ({ gambar, y, bawah }) => ubin(gambar, { y, bawah })),
  ...manifes('gedung', gedung, ({ utuh, h, by, berkasBakar }) => [
    perbesar(utuh, RAPAT),
    { bakar: berkasBakar, h, by, cx: utuh.w / 2, iw: utuh.w, ih: utuh.h },
  ]),
  ...Object.values(gedung).flatMap(({ bakar, berkasBakar }) =>
    berkasBakar ? [produkLukisan(berkasBakar, perbesar(bakar, RAPAT))] : [],
  ),
];
