// What the stalls sell, in centimetres from a stall's foot.
import { BAHAN, type Bahan, bulat, gores, persegi, pulas, ulang } from '../gaya';
import { balok } from './bangunan';
import { KUAS_LATAR as kuas } from './lembar';
import { gumpalan } from './tumbuhan';

/**
 * This is the upper edge of the counter board that lapak draws, so goods placed at this y stand on
 * it. The two must move together.
 */
const MEJA = -90;
const CERAH: Bahan[] = [BAHAN.jambon, BAHAN.toska, BAHAN.kuning, BAHAN.ungu, BAHAN.hijau];
const kecil = { bulat: 5, garis: 0.7 };

/**
 * The point given is the middle of the jar's base. The lid overlaps the glass by 1 so that no gap
 * shows.
 */
export const toples = (x: number, y: number, isi: Bahan) =>
  kuas.padat(persegi(x - 17, y - 44, 34, 44, 9), isi, {
    ...kecil,
    corak: gores(`M${x - 9} ${y - 34}v20`, '#FFFFFF', 4, 0.8),
  }) + balok(kuas, [x - 14, y - 52, 28, 9], BAHAN.merah);

/**
 * The stick rises to y -148, and the three pieces sit over it at -116, -127 and -138.
 */
const tusukSate = (x: number) =>
  gores(`M${x} ${MEJA}v-58`, '#7A5220', 3) +
  kuas.padat(
    [0, 1, 2].map((i) => bulat(x, MEJA - 26 - 11 * i, 8, 6.5)),
    BAHAN.kayu,
    kecil,
  );

/**
 * Each entry is a function that returns the markup a stall expects as its dagangan.
 */
export const DAGANGAN = {
  gulali: () =>
    [-84, -42, 42, 84]
      .map(
        (x, i) =>
          gores(`M${x} ${MEJA}v-30`, '#FFFFFF', 4) + kuas.padat(gumpalan(x, MEJA - 48, 21, 26, 7), CERAH[i % 2], kecil),
      )
      .join(''),
  es: () =>
    [-82, -40, 40, 82].map((x, i) => toples(x, MEJA, [BAHAN.daun, BAHAN.kayu, BAHAN.jambon, BAHAN.hijau][i])).join(''),
  // The smoke lies behind the skewers, and the grill comes last to cover the lower 16 of their
  // sticks.
  sate: () =>
    pulas(gumpalan(-62, -162, 34, 18, 8).join(''), '#FFFFFF', 0.8) +
    [-90, -68, -46, -24, 34, 58, 82].map(tusukSate).join('') +
    balok(kuas, [-104, MEJA - 16, 208, 16], BAHAN.besi, gores(`M-96 ${MEJA - 9}H96`, '#FF7F22', 5)),
  // The cakes are stacked from the counter upwards in two alternating colours. Four layers of 13
  // bring the top to y -142.
  serabi: () =>
    [-64, 64]
      .map((x) =>
        ulang(4, (i) =>
          kuas.padat(persegi(x - 36, MEJA - 13 * (i + 1), 72, 13, 6), i % 2 ? BAHAN.kuning : BAHAN.kayu, kecil),
        ),
      )
      .join(''),
  balon: () =>
    [-88, -52, -70, 50, 86, 68]
      .map((x, i) => {
        // The third balloon of each bunch hangs 30 lower, between the other two, and is painted
        // over them. The sixth takes the first colour again, as there are five.
        const y = i % 3 === 2 ? -122 : -152;
        return gores(`M${x} ${y}V${MEJA}`, '#7A5220', 2) + kuas.padat(bulat(x, y, 18, 21), CERAH[i % 5], kecil);
      })
      .join(''),
};
