// The face and headband of the Bono. On the river the page draws the wave that wears them.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Bahan, bulat, geser, gores, persegi, pulas } from '../../../kuas';
import { taruh } from '../../../lapis';
import { BAHAN, type Kuas, sapuan, tabung } from '../../lomba/gaya';
import { AIR, BUIH, bingkaiAksi, dari, gumpalan, KUAS_BESAR, mata, rongga, songket } from './dasar';

/** Round the middle of the face. Brows, moustache and beard are of foam. */
export function wajahBono(kuas: Kuas, teriak: boolean): string {
  // Both faces are drawn round the origin, which the frames then shift into place.
  const { padat } = kuas;
  // A shout lifts the brow's inner end by 2 and the rest by 8: -58 becomes -60 but -68 becomes
  // -76, so the arch steepens.
  const angkat = teriak ? 8 : 0;
  // Shapes passed in are given for the right side alone; the mirrored copy makes the left.
  const separuh = (isi: string) => isi + taruh(isi, { cermin: true });
  const alis = padat(
    tabung([12, -58 - angkat / 4, 7], [36, -68 - angkat, 11], [62, -60 - angkat, 7], [72, -66 - angkat, 2]),
    BUIH,
    { bulat: 5, garis: 0.8 },
  );
  const kumis = padat(tabung([4, 12, 9], [28, 19, 13], [56, 14, 9], [72, -2, 5], [66, -10, 2]), BUIH, {
    bulat: 6,
    garis: 0.8,
  });
  const mulut = teriak ? 'M-42 18H42Q46 76 0 76T-42 18Z' : 'M-50 18H50Q42 62 0 62T-50 18Z';
  // The box starts at 16, above the lip at 18; `rongga` clips it to the mouth.
  const gigi = pulas(persegi(-36, 16, 72, 23, 8), '#fff');
  // Dropped in a shout, when the mouth's floor sinks from 62 to 76, where the beard would hang.
  const janggut = teriak
    ? ''
    : gumpalan(
        kuas,
        [
          [-26, 68, 11],
          [-10, 76, 13],
          [10, 76, 13],
          [26, 68, 11],
        ],
        0.8,
      );
  // Not mirrored like the brows: both eyes must glance to the same side.
  const sepasang = [-32, 32].map((x) =>
    mata(kuas, [x, -29], teriak ? 22 : 21, { lirik: [0.25, teriak ? -0.05 : 0.1], iris: '#1670B8' }),
  );
  // Later pieces cover earlier ones, so the moustache overlaps the mouth and the nose tops both.
  return [
    separuh(pulas(bulat(62, 31, 15, 10), '#FFB3BE')) + janggut,
    rongga(kuas, mulut, [2, teriak ? 74 : 62, 27], gigi),
    sepasang.join('') + separuh(alis) + separuh(kumis),
    padat(bulat(2, 0, 16, 13), AIR, { bulat: 5, garis: 0.7, corak: pulas(bulat(-3, -5, 6, 3), '#fff', 0.85) }),
  ].join('');
}

/** The band runs from the knot to the right; its tails flutter to the left. */
export function ikatBono(
  { padat }: Kuas,
  simpul: Titik,
  ekor: readonly Titik[],
  panjang: number,
  kain: Bahan = BAHAN.jingga,
): string {
  // The midpoint sags by 7: from a knot at (100, 50) to a tail at (40, 30) it is (70, 47).
  const kibaran = ekor.map(([x, y]) =>
    padat(tabung([...simpul, 6], [(simpul[0] + x) / 2, (simpul[1] + y) / 2 + 7, 12], [x + 3, y, 2]), kain, {
      bulat: 5,
    }),
  );
  const pita = `M0 -12Q${panjang / 2} -34 ${panjang - 8} -12Q${panjang + 2} 2 ${panjang - 4} 16Q${panjang / 2} -4 0 16Z`;
  // The stripe's red goes by identity with `BAHAN.jingga`; another cloth gets its own third
  // colour.
  const corak =
    songket(10, -24, panjang, 34, 20) +
    gores(`M0 13Q${panjang / 2} -7 ${panjang} 14`, kain === BAHAN.jingga ? '#C9242E' : kain[2], 6);
  // The knot comes last to hide where tails and band begin.
  return (
    kibaran.join('') +
    geser(...simpul, padat(pita, kain, { bulat: 5, corak })) +
    padat(bulat(...simpul, 14), kain, {
      bulat: 6,
      corak: sapuan(dari(simpul, -7, 6), dari(simpul, -1, 0), dari(simpul, 2, -9), 3, kain[2]),
    })
  );
}

export const BINGKAI_BONO = [
  bingkaiAksi('bono-wajah-a', () => geser(102.4, 96.3, wajahBono(KUAS_BESAR, false))),
  bingkaiAksi('bono-wajah-b', () => geser(87.6, 92, wajahBono(KUAS_BESAR, true))),
  bingkaiAksi('bono-ikat', ({ simpul, ekor1, ekor2 }) => ikatBono(KUAS_BESAR, simpul, [ekor1, ekor2], 136)),
];
