// The far hills: blue mountains, rice terraces and forest, paler the further they lie.
import { PALET_PACU3 } from '../../../../../sv-game/lomba/pacu3/palet';
import { TATA_DUNIA_PACU3 } from '../../../../../sv-game/lomba/pacu3/seni/tata';
import { buatAcak } from '../../../../../sv-game/shared/acak';
import { gradasi } from '../../../cat';
import { type Bahan, diDalam, geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { berulangTiap } from '../../lomba/alam';
import { lapisSungai } from './lapis';
import { tajuk, tanah } from './tanaman';

/**
 * Width and base line come from the game's own table, so the picture repeats at the same distance
 * the scene expects.
 */
const { ulang: LEBAR, garisDasar: TINGGI } = TATA_DUNIA_PACU3.bukit;
/**
 * Used for what may cross the edge of the strip, so that a mountain or tree cut off at one end
 * continues at the other.
 */
const berulang = berulangTiap(LEBAR);

/**
 * `lebar` is half the width. The outline is written in hundredths of both measures, so a mountain
 * of 230 by 132 has its feet at -230 and 230 and its peak a little over 130 up.
 */
function gunung(lebar: number, tinggi: number): string {
  const [x, y] = [lebar / 100, tinggi / 100];
  const bentuk = `M${-100 * x} 0C${-52 * x} ${-28 * y} ${-28 * x} ${-70 * y} ${-9 * x} ${-97 * y}q${5 * x} ${-5 * y} ${9 * x} 0q${5 * x} ${-4 * y} ${9 * x} ${2 * y}C${30 * x} ${-64 * y} ${56 * x} ${-26 * y} ${100 * x} 0Z`;
  // The jagged line is the border of the shaded right face. The rest of the shape runs past the
  // slope and is cut off by `diDalam`.
  const bayang = `M0 ${-99 * y}l${5 * x} ${20 * y}l${-6 * x} ${14 * y}l${14 * x} ${18 * y}l${-4 * x} ${16 * y}L${30 * x} 0H${lebar}V${-tinggi}Z`;
  const alur = `M${-8 * x} ${-90 * y}l${-9 * x} ${26 * y}l${3 * x} ${10 * y}l${-14 * x} ${22 * y}`;
  const isi = pulas(bayang, '#5C9FE0', 0.45) + gores(alur, '#D9F3F7', 2.5, 0.5);
  return geser(0, TINGGI, pulas(bentuk, gradasi(90, '#86BEEA', '#B4E6EE')) + diDalam(bentuk, isi));
}

/**
 * The random numbers start from `jumlah`, so each run gives the same trees. Two forests with equal
 * counts would share their pattern; changing a count reshuffles the whole forest.
 */
function hutan(jumlah: number, jari: number, bahan: Bahan, punggung: (sudut: number) => number): string {
  const acak = buatAcak(jumlah);
  return ulang(jumlah, (i) => {
    // One tree to each equal slice of the width, placed at random within it, which avoids both
    // bare stretches and clumps.
    const bagian = (i + acak()) / jumlah;
    // Larger y is lower. The crown's middle lies 0.7 to 1.3 radii below the ridge, so the tops
    // rise about to it or somewhat over it. The order of the random draws is part of the picture.
    const y = punggung(2 * Math.PI * bagian) + jari * (0.7 + acak() * 0.6);
    return berulang(bagian * LEBAR, 2 * jari, geser(0, y, tajuk(jari * (0.7 + acak() * 0.6), bahan)));
  });
}

function bukit(): string {
  // The angle makes one full turn across the strip, and each sine has a whole multiple of it, so
  // height and slope agree at both ends. A fraction such as 2.5 would leave a step at the seam.
  // This ridge stays between 67 and 125.
  const tengah = (sudut: number) => 96 + 20 * Math.sin(3 * sudut + 1) + 9 * Math.sin(7 * sudut);
  const dekat = (sudut: number) => 136 + 11 * Math.sin(4 * sudut + 3) + 6 * Math.sin(9 * sudut);
  // Each terrace starts 9 units lower than the last and covers the lower part of it, leaving a
  // band in alternating greens. The small wave is shifted by `i` so the edges are not parallel.
  const teras = ulang(6, (i) =>
    pulas(
      tanah(LEBAR, TINGGI, (sudut) => tengah(sudut) + 13 + i * 9 + 3 * Math.sin(13 * sudut + i)),
      i % 2 ? '#8FCB9C' : '#ABDBA0',
    ),
  );
  // biome-ignore format: x, half width and height of each
  const puncak = [[60, 230, 132], [520, 250, 140], [1160, 260, 150], [300, 290, 180], [850, 280, 168]];
  // Painted from far to near. Each ground colour follows its trees and hides the lower part of
  // their crowns, and the final gradient darkens the lowest 30 units.
  return (
    puncak.map(([x, lebar, tinggi]) => berulang(x, lebar, gunung(lebar, tinggi))).join('') +
    hutan(90, 11, ['#A9D9BC', '#8CC4B4', '#76B3A6'], tengah) +
    pulas(
      tanah(LEBAR, TINGGI, (sudut) => tengah(sudut) + 5),
      '#8CC4A8',
    ) +
    teras +
    hutan(80, 16, ['#8CCB98', PALET_PACU3.bukit, '#4A957C'], dekat) +
    pulas(
      tanah(LEBAR, TINGGI, (sudut) => dekat(sudut) + 14),
      '#4A957C',
    ) +
    pulas(
      persegi(0, TINGGI - 30, LEBAR, 30),
      gradasi(90, [PALET_PACU3.bukitGelap, 0, 0], [PALET_PACU3.bukitGelap, 0.9, 1]),
    )
  );
}

export const LEMBAR_BUKIT = lapisSungai('bukit', [LEBAR, TINGGI], bukit);
