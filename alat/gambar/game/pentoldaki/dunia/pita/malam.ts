// The hill bands of the night market. The same list draws the lights and tells the page where they glow.
import { WARNA_KILAU_PENTOLDAKI } from '../../../../../../sv-game/pentoldaki/rupa/palet';
import { b, taruh } from '../../../../lapis';
import { bulat, gores, kutub, persegi, pulas, ulang } from '../../gaya';
import type { Lampu } from '../bangunan';
import {
  gunung,
  kelapaJauh,
  lembarPita,
  lereng,
  masjidJauh,
  type Pita,
  pohonJauh,
  punggung,
  rumahJauh,
  sebar,
  ukuranPita,
} from './kuas-pita';

const NYALA = '#FFD98A';

/**
 * A bulb is painted at 0.6 of its radius, 3.6 for a 6, while the page receives the full figure.
 * The colour depends on the place in the list.
 */
const titikLampu = (lampu: Lampu[]) =>
  lampu
    .map(([x, y, jari], i) => pulas(bulat(x, y, jari * 0.6), WARNA_KILAU_PENTOLDAKI[i % WARNA_KILAU_PENTOLDAKI.length]))
    .join('');

/** The town's towers; each has a light on its mast. */
const GEDUNG = Array.from({ length: 57 }, (_, i) => ({
  x: ((i + 0.5) * ukuranPita('pasarmalam-jauh').w) / 57,
  atap: 80 + ((i * i * 37 + i * 11) % 74),
  lebar: 34 + ((i * 13) % 24),
}));
/**
 * The same `atap - 14` is the top of the mast in `gedung`, and the two must change together. The
 * first tower has its roof at 80 and its light at 66.
 */
const LAMPU_KOTA = GEDUNG.map(({ x, atap }): Lampu => [x, atap - 14, 6]);

function gedung({ x, atap, lebar }: (typeof GEDUNG)[number], nomor: number): string {
  // Widths run from 34 to 57, which gives two to four columns of windows.
  const kolom = Math.floor(lebar / 12);
  // Eight rows of windows, of which about one in three is lit: numbers 0 and 3 are, 1 and 2 are
  // not. The grid is 10 by 13 and starts 9 under the roof.
  const jendela = ulang(kolom * 8, (i) =>
    (i * 7 + nomor * 3 + Math.floor(i / 5)) % 3
      ? ''
      : persegi(x - kolom * 5 + (i % kolom) * 10 + 2, atap + 9 + Math.floor(i / kolom) * 13, 5, 7),
  );
  // Whatever its roof, a tower goes down to y 244, well below the front ridge near 192, which
  // hides the foot.
  const badan =
    persegi(x - lebar / 2, atap, lebar, 244 - atap, 2) +
    persegi(x - lebar / 4, atap - 6, lebar / 2, 8) +
    persegi(x - 1, atap - 14, 2, 10);
  // Neighbours get different shades, so towers that overlap stay apart.
  return pulas(badan, nomor % 2 ? '#43367A' : '#3C3070') + pulas(jendela, NYALA, 0.7);
}

/**
 * Painted from far to near. Each ridge covers the feet of what stands behind it, and the lights
 * come last so that nothing covers them.
 */
const kota = (pita: Pita) =>
  sebar(
    pita,
    7,
    () => 200,
    () => gunung('#5A52A0', '#484288', '#6A4E9C'),
    0.84,
  ) +
  lereng(pita, punggung(pita, 156, 12, 9), '#5A4690') +
  GEDUNG.map(gedung).join('') +
  sebar(
    pita,
    6,
    () => 186,
    () => masjidJauh('#4E4088', '#8E7AC4'),
    1.15,
  ) +
  lereng(pita, punggung(pita, 192, 6, 13), pita.warnaBawah) +
  titikLampu(LAMPU_KOTA);

/**
 * Read here, ahead of the painting, because the strings and their lights are laid out when the
 * module loads.
 */
const PASAR = ukuranPita('pasarmalam-dekat');
/** Eleven strings of seven bulbs between poles, and three wheels of twelve. */
const UNTAI = { jumlah: 11, bohlam: 7, y: 132, lendut: 104, lebar: PASAR.w / 11 };
/**
 * The wheels have fixed places because their lights must know them. They are drawn once, without a
 * copy over the seam, so x plus or minus 62 has to stay inside the tile.
 */
const RODA = { jari: 62, y: 74, x: [330, 1150, 1900], bohlam: 12 };

/**
 * First 3 times 12 lights for the wheels, then 11 times 7 for the strings. The order also sets the
 * colours.
 */
const LAMPU_PASAR: Lampu[] = [
  ...RODA.x.flatMap((x) =>
    Array.from({ length: RODA.bohlam }, (_, i): Lampu => [...kutub(30 * i, RODA.jari, [x, RODA.y]), 6]),
  ),
  ...Array.from({ length: UNTAI.jumlah * UNTAI.bohlam }, (_, i): Lampu => {
    // The share of the string at which a bulb hangs, from 1/14 to 13/14, so none sits on a pole.
    // The middle one is at 0.5 and y 132 + 104 / 4 + 3 = 161.
    const bagian = ((i % UNTAI.bohlam) + 0.5) / UNTAI.bohlam;
    return [
      (Math.floor(i / UNTAI.bohlam) + bagian) * UNTAI.lebar,
      UNTAI.y + UNTAI.lendut * bagian * (1 - bagian) + 3,
      6,
    ];
  }),
];

/**
 * The spokes use the same 30 degree steps as the lights, so a bulb sits at the end of each. The
 * legs go down to y 194, where the ground painted later covers them.
 */
const bianglala = (x: number) =>
  taruh(
    gores(
      bulat(0, 0, RODA.jari) +
        bulat(0, 0, 36) +
        ulang(
          RODA.bohlam,
          (i) =>
            `M0 0L${kutub(30 * i, RODA.jari)
              .map(b)
              .join(' ')}`,
        ),
      '#9A84D0',
      2.4,
    ) + gores('M-40 120L0 0L40 120', '#7A68B4', 6),
    { x, y: RODA.y },
  );

/**
 * The lit opening comes before the roof, which cuts off its tip.
 */
const tendaJauh = (i: number) =>
  pulas(persegi(-36, -28, 72, 34), '#40386E') +
  pulas('M0 -26L-15 6H15Z', NYALA, 0.85) +
  pulas('M-44 -26Q-14 -40 0 -66Q14 -40 44 -26Z', ['#A04A7A', '#3E7A9A', '#8A5AB0'][i % 3]) +
  pulas('M-24 -26L0 -66L-8 -26ZM8 -26L0 -66L24 -26Z', '#C8B0D8', 0.7);

/**
 * The control point hangs at half of `lendut`, which makes the sag 104 * t * (1 - t), the very
 * formula of the bulbs. Changing one curve alone would leave the bulbs in the air.
 */
const tali = (i: number) =>
  `M${b(i * UNTAI.lebar)} 220V${UNTAI.y}q${b(UNTAI.lebar / 2)} ${UNTAI.lendut / 2} ${b(UNTAI.lebar)} 0`;

/**
 * The wheels stand behind the trees and the ground. The strings get one extra turn, which draws
 * the pole on the right edge: half its stroke falls there and half at x 0, and the seam joins
 * them.
 */
const pasar = (pita: Pita) =>
  sebar(
    pita,
    12,
    () => 150,
    () => kelapaJauh('#2E2C5E'),
    1.05,
  ) +
  RODA.x.map(bianglala).join('') +
  sebar(
    pita,
    44,
    () => 158,
    () => pohonJauh('#2E3062', '#3A3E74'),
  ) +
  lereng(pita, punggung(pita, 156, 4, 7), '#34326A', pita.warnaBawah) +
  sebar(
    pita,
    22,
    () => 196,
    (i) => (i % 3 === 2 ? rumahJauh('#40386E', '#5A3E6E', NYALA) : tendaJauh(i)),
  ) +
  gores(ulang(UNTAI.jumlah + 1, tali), '#7A70B0', 2.2) +
  titikLampu(LAMPU_PASAR);

/**
 * These bands hand over their list of lights; the day bands leave it out.
 */
export const PITA_MALAM = [
  lembarPita('pasarmalam-jauh', kota, LAMPU_KOTA),
  lembarPita('pasarmalam-dekat', pasar, LAMPU_PASAR),
];
