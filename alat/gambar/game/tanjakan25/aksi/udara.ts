/*
 * Builds one sheet from three kinds of picture: a plane rendered from a model, the flood wave at
 * two heights, and three loose things drawn flat. For a wave, the box, the anchor points and the
 * drawing are all worked out from the same height, so they stay in step. The flat things have
 * boxes set by hand, which must hold them after they are turned.
 */
import { ATLAS } from '../../../../../sv-game/shared/tanjakan/tabel-25d';
import { bingkai } from '../../../atlas/bingkai';
import { bulat, gores, persegi, pulas } from '../../../kuas';
import { taruh } from '../../../lapis';
import { BAHAN, kuasUntuk } from '../gaya';
import { pesawat } from '../kendaraan/ringan';
import { datar, lembar } from '../lembar';
import { bingkaiModel, proyeksikan } from '../proyektor';
import { jangkarBanjir, KOTAK_BANJIR, ombak } from './banjir';

/**
 * Used for the brushes and the plane, and as 1 / k for the waves, so all must change together.
 */
const { k } = ATLAS.udara;
const { padat, batang } = kuasUntuk(k);

/** What the flood carries, each round its middle. */
export const HANYUT = {
  // Drawn upright, 54 long, and then turned by 50 degrees; the strap is painted over the sole.
  sandal: () =>
    taruh(
      padat('M0 -27C17 -27 15 -8 11 4C9 14 13 27 0 27S-9 14 -11 4C-15 -8 -17 -27 0 -27Z', BAHAN.kuning, {
        bulat: 4,
        corak: gores('M-12 12h24M-12 18h24', BAHAN.kuning[2], 1.5),
      }) + batang('M-11 5Q-8 -9 0 -16Q8 -9 11 5', BAHAN.hijau, 4, 0.6),
      { putar: 50 },
    ),
  // Painted from back to front: rear legs, backrest, front legs, then the seat over the tops of
  // the front legs.
  kursi: () =>
    taruh(
      batang('M-14 6L-17 26M14 6L17 26', BAHAN.merah, 4) +
        padat(persegi(-15, -30, 30, 34, 10), BAHAN.merah, {
          bulat: 4,
          corak: gores('M-7 -21v15M0 -22v16M7 -21v15', BAHAN.merah[2], 3),
        }) +
        batang('M-17 10L-21 31M17 10L21 31', BAHAN.merah, 4.5) +
        padat('M-15 1H15L21 10Q0 16 -21 10Z', BAHAN.merah, { bulat: 3 }),
      { putar: -16 },
    ),
  // The handle goes behind the pail. The rim covers the pail's upper edge, and the smaller water
  // ellipse leaves a ring of rim showing.
  ember: () =>
    taruh(
      batang('M-18 -10C-18 -36 18 -36 18 -10', BAHAN.baja, 2, 0.7) +
        padat('M-19 -10L-14 19Q0 26 14 19L19 -10Z', BAHAN.jambon, {
          bulat: 5,
          corak: gores('M-19 1Q0 10 19 1', BAHAN.jambon[0], 2.5),
        }) +
        padat(bulat(0, -10, 20, 7), BAHAN.jambon, { bulat: 2 }) +
        pulas(bulat(0, -10, 16, 4.4), BAHAN.langit[2]),
      { putar: 14 },
    ),
};

/**
 * The key differs for each height, while the tag `banjir` is common to both waves. The anchors lie
 * in road space and have to be projected to become points of the picture.
 */
const banjir = (kunci: string, tinggi: number) =>
  bingkai({
    kunci,
    kotak: KOTAK_BANJIR(tinggi),
    skala: 1 / k,
    titik: proyeksikan(jangkarBanjir(tinggi)),
    gambar: () => ombak(tinggi),
    ciri: { kunci: 'banjir' },
  });

/**
 * The height is the second argument of `banjir`, so the first wave stands twice as high as the
 * second.
 */
export const LEMBAR_UDARA = lembar('udara', 'kendaraan', [
  bingkaiModel('pesawat', pesawat(), k),
  banjir('banjir-a', 4),
  banjir('banjir-b', 2),
  datar('sandal', [-32, -30, 32, 30], HANYUT.sandal),
  datar('kursi', [-30, -37, 36, 42], HANYUT.kursi),
  datar('ember', [-28, -36, 28, 29], HANYUT.ember),
]);
