// Plants and stones, flat, in units of the canvas with their foot at the origin.

import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Bahan, bulat, geser, gores, luwes, pulas, ulang } from '../../../kuas';
import { buatKuasPadat, kutub, type Ruas, tabung } from '../../../kuas-padat';
import { bayangTanah, pelepah } from '../dunia/sawit';
import { BAHAN, kuasUntuk } from '../gaya';
import { sisik } from './corak';

/**
 * Shared with the scenery of the zones, for wood, stone and fruit.
 */
export const kuasBenda = kuasUntuk(1.25);
/**
 * Leaves get a finer, dark green line of their own.
 */
const kuasDaun = buatKuasPadat(1.1, '#1C4426');

/**
 * Each triple runs from light through middle to dark, and the painters here pick by that position:
 * tajuk takes entry 0 for lit leaves and entry 2 for shaded ones. The satisfies clause checks the
 * triples but keeps the exact keys.
 */
export const DAUN = {
  tua: ['#62B25A', '#33823F', '#1A5238'],
  tengah: ['#9AD65C', '#52A63E', '#2A7238'],
  muda: ['#D2F07A', '#82C648', '#40903C'],
  pinus: ['#6CC49A', '#2C8462', '#154A48'],
} as const satisfies Record<string, Bahan>;

const KULIT_KAYU: Bahan = ['#C49462', '#8A5A38', '#4E2E1E'];
/**
 * From dark to light, because crowns are painted from the far leaves to the near ones.
 */
const PAGAR_DAUN = [DAUN.tua, DAUN.tengah, DAUN.muda];

/**
 * The radius is the horizontal one; tajuk flattens the clump vertically.
 */
type Gumpal = readonly [x: number, y: number, jari: number];

/** Clumps of leaves, the farthest first. */
export const tajuk = (gumpal: readonly Gumpal[], bahan: Bahan, pipih = 0.8) =>
  gumpal
    .map(([x, y, jari], n) => {
      // About one lobe for each 3 units of radius, but at least 8, so that small clumps still look
      // leafy: a radius of 30 gives 10 lobes, one of 12 gives 8.
      const jumlah = Math.max(8, Math.round(jari / 3));
      // Gives a point of the outline as text; i may be a half step, for the control points between
      // lobes.
      const di = (i: number, r: number) => {
        // The radius wavers between 0.91 and 1.01 of r. The remainder makes step jumlah equal to
        // step 0, so the outline closes without a notch. The index n turns each clump by 17
        // degrees so that neighbours differ.
        const [dx, dy] = kutub((i * 360) / jumlah + n * 17, r * (0.96 + 0.05 * Math.sin((i % jumlah) * 2.7 + n)));
        return `${(x + dx).toFixed(1)} ${(y + dy * pipih).toFixed(1)}`;
      };
      // Lobes come from control points 7 units farther out than the end points. For a radius of 30
      // the ends lie near 27 and the controls near 34.
      const d = `M${di(0, jari * 0.9)}${ulang(jumlah, (i) => `Q${di(i + 0.5, jari * 0.9 + 7)} ${di(i + 1, jari * 0.9)}`)}Z`;
      // The number of small leaves grows with the radius, and their spread is tuned to that
      // number, so change both together.
      const corak = ulang(Math.round(jari / 2.6), (i) => {
        // Steps of 137.5 degrees with a square root for the distance spread the leaves evenly
        // without rows. The distance stays below 0.78 of the radius, inside the lobes.
        const [dx, dy] = kutub(i * 137.5, Math.sqrt(i + 0.5) * Math.sqrt(jari) * 1.25);
        // Leaves up and to the left of the centre are light, the others dark, which puts the light
        // at the upper left.
        return gores(`M${x + dx - 3} ${y + dy * pipih}q3 4 6 0`, dx + dy < 0 ? bahan[0] : bahan[2], 1.5, 0.8);
      });
      return kuasDaun.padat(d, bahan, { bulat: jari * 0.36, corak });
    })
    .join('');

/** Fruit or blossoms strewn over an ellipse. */
export const taburBuah = (jumlah: number, [x, y]: Titik, rx: number, ry: number, buah: (i: number) => string) =>
  ulang(jumlah, (i) => {
    // A spiral in the unit circle. The distance stays under 1, as i + 0.6 is less than jumlah, so
    // the centres keep within the ellipse; a fruit may still overhang by its own size.
    const [dx, dy] = kutub(i * 137.5, Math.sqrt((i + 0.6) / jumlah));
    return geser(x + dx * rx, y + dy * ry, buah(i));
  });

/** A broad-leaved tree whose crown is `tinggiTajuk` high. */
export function pohonRindang(
  lebar: number,
  tinggi: number,
  tinggiTajuk: number,
  [gelap, sedang, terang]: readonly Bahan[] = PAGAR_DAUN,
): string {
  // The tighter of width and crown height decides, so the clumps fit a narrow tree as well as a
  // flat one.
  const jari = Math.min(lebar * 0.24, tinggiTajuk * 0.38);
  // Room for a clump's radius and its lobes is taken off first. With width 200, height 260 and
  // crown 180 the radius is 48, rx 47, ry 47.6 and the crown's centre -170.
  const [rx, ry, y] = [lebar / 2 - jari - 5, tinggiTajuk / 2 - jari * 0.8 - 4, tinggiTajuk / 2 - tinggi];
  // Turns places given from -1 to 1 into canvas points round the crown's centre.
  const gumpal = (titik: readonly Titik[]) => titik.map(([a, c]): Gumpal => [a * rx, y + c * ry, jari]);
  const tebal = lebar * 0.045;
  // Branches begin inside the trunk and end within the crown, so neither end shows.
  const cabang = [-1, 1].map((s) =>
    tabung([0, y * 0.3, tebal * 0.8], [s * rx * 0.3, y * 0.6, tebal * 0.6], [s * rx * 0.75, y, tebal * 0.4]),
  );
  // The trunk flares at the foot and runs up to the crown's centre, where the leaves hide its cut
  // top.
  const akar = `M${-tebal * 2.3} 2Q${-tebal} -3 ${-tebal} ${y * 0.3}L${-tebal * 0.5} ${y}H${tebal * 0.5}L${tebal} ${y * 0.3}Q${tebal} -3 ${tebal * 2.3} 2Q0 6 ${-tebal * 2.3} 2Z`;
  // Three layers of clumps, dark to light, each covering part of the one before and all of them
  // painted over the wood.
  return (
    bayangTanah(lebar * 0.3, 7.5, 4) +
    kuasBenda.padat([akar, ...cabang], KULIT_KAYU, {
      bulat: tebal * 0.7,
      corak: gores(`M-2 -4q-3 -14 0 -26M3 -12q2 -10 0 -24`, KULIT_KAYU[2], 1.2),
    }) +
    tajuk(
      gumpal([
        [-1, 0.6],
        [1, 0.6],
        [0.4, 1],
        [-0.4, 0.9],
      ]),
      gelap,
    ) +
    tajuk(
      gumpal([
        [0.8, -0.3],
        [-0.85, -0.2],
        [0.3, -0.9],
        [0.25, 0.25],
      ]),
      sedang,
    ) +
    tajuk(
      gumpal([
        [-0.25, -1],
        [-0.4, 0],
      ]),
      terang,
    )
  );
}

export function cemara(lebar: number, tinggi: number): string {
  // A taller tree gets more tiers, not just longer ones: height 100 gives 4.
  const tingkat = Math.round(tinggi / 55) + 2;
  const langkah = (tinggi * 0.86) / (tingkat + 0.7);
  return (
    bayangTanah(lebar * 0.34, 7, 3) +
    kuasBenda.padat(tabung([0, -3, lebar * 0.06], [0, -tinggi * 0.3, lebar * 0.045]), KULIT_KAYU, { bulat: 4 }) +
    ulang(tingkat, (i) => {
      // Tiers go upwards and narrow. For 64 by 100 the half widths are 29, 23.2, 17.4 and 11.6,
      // and each tier is painted over the tip of the one below.
      const [x, y] = [(lebar / 2 - 3) * (1 - (i / tingkat) * 0.8), -tinggi * 0.17 - i * langkah];
      // Up is negative, so the maximum keeps the tip from passing the given height. In that tree
      // the top tier would reach about -107 and is held at -98.
      const puncak = Math.max(2 - tinggi, y - langkah * 1.9);
      // The lower edge runs back from right to left in five scallops. The sine sags the middle and
      // is zero at the last one, so it ends exactly where the outline began.
      const rumbai = ulang(
        5,
        (j) =>
          `Q${x - (j + 0.3) * x * 0.4} ${y - 3} ${x - (j + 1) * x * 0.4} ${y + Math.sin(((j + 1) * Math.PI) / 5) * langkah * 0.32}`,
      );
      const d = `M${-x} ${y}Q${-x * 0.35} ${y - langkah * 0.7} 0 ${puncak}Q${x * 0.35} ${y - langkah * 0.7} ${x} ${y}${rumbai}Z`;
      return kuasDaun.padat(d, DAUN.pinus, {
        bulat: langkah * 0.3,
        corak: gores(
          ulang(4, (j) => `M${(j - 1.5) * x * 0.22} ${y - langkah * 0.55}l${(j - 1.5) * x * 0.1} ${langkah * 0.35}`),
          DAUN.pinus[0],
          1.3,
          0.6,
        ),
      });
    })
  );
}

/** A crown of fronds round the origin. */
const pucuk = (jari: number, lebar: number) =>
  ulang(11, (i) => {
    // The order is the painting order: drooping fronds on both sides first, upright ones last. The
    // table needs one angle for each of the 11 fronds.
    const sudut = [165, 15, 140, 40, 195, -15, 220, -40, 250, -68, -92][i];
    const [x, y] = kutub(sudut, jari);
    // Fronds 0 to 3 take the dark material, 4 to 7 the middle one and 8 to 10 the light one.
    return pelepah(
      [x * 0.88, y * 0.66 - jari * 0.3],
      jari * (i < 4 ? 0.5 : 0.3),
      lebar,
      PAGAR_DAUN[Math.min(2, i >> 2)],
      9,
    );
  });

/** A coconut palm; `condong` is how far its crown stands from its foot, both off the middle. */
export function kelapa(lebar: number, tinggi: number, condong: number, berbuah = true): string {
  // Half the lean is taken off so that the shifted crown still fits: width 120 with a lean of 46
  // leaves a radius of 31. Too narrow a width would make it negative.
  const jari = lebar / 2 - Math.abs(condong) / 2 - 6;
  const [x, y] = [condong / 2, jari * 0.8 - tinggi + 4];
  // By 45 percent of its height the trunk has made over 60 percent of its lean, which bends it
  // instead of slanting it straight.
  const tulang: Ruas[] = [
    [-x, -4, 7.5],
    [x * 0.25, y * 0.45, 5],
    [x, y, 4.2],
  ];
  // The rings span the whole width of the drawing, so they are of use only as a pattern within the
  // trunk.
  const cincin = gores(
    ulang(Math.floor(-y / 9), (i) => `M${-lebar / 2} ${-i * 9}l${lebar} 4`),
    '#6E4A2A',
    1.2,
    0.7,
  );
  return (
    bayangTanah(jari * 0.5, 7, 6 - x) +
    kuasBenda.padat(tabung(...tulang), ['#E8C894', '#B98E5C', '#74502E'], { bulat: 4, corak: cincin }) +
    geser(
      x,
      y,
      pucuk(jari, jari * 0.15) +
        (berbuah
          ? ulang(3, (i) =>
              kuasBenda.padat(bulat((i - 1) * 8, 6 + (i % 2) * 5, 5.6), i % 2 ? BAHAN.daun : BAHAN.kuning, {
                bulat: 3,
              }),
            )
          : ''),
    )
  );
}

/**
 * The radius is not the height: the middle frond's tip stands 1.45 times as high.
 */
export const pakis = (jari: number) =>
  ulang(7, (i) => {
    // Outer fronds come first, so that the light ones near the middle overlap them.
    const s = [-3, 3, 0, -2, 2, -1, 1][i];
    return pelepah(
      [s * jari * 0.28, jari * (Math.abs(s) * 0.24 - 1.45)],
      jari * 0.55,
      jari * 0.17,
      i < 3 ? DAUN.tengah : DAUN.muda,
      7,
    );
  });

export const batangPakis = (tinggi: number) =>
  kuasBenda.padat(tabung([0, -4, 7], [-3, -tinggi / 2, 5], [0, -tinggi, 5.5]), KULIT_KAYU, {
    bulat: 3,
    corak: geser(0, -tinggi / 2, gores(sisik(4, 12, 6, 6), KULIT_KAYU[2], 1)),
  });

export function pisang(): string {
  // A leaf from the top of the stem to its tip. The middle point lies 9 above the tip, which makes
  // the blade arch and droop.
  const daun = ([x, y]: Titik, i: number) => {
    const tulang: Ruas[] = [
      [0, -48, 1],
      [x * 0.5, y - 9, 10],
      [x, y, 2],
    ];
    return kuasDaun.padat(tabung(...tulang), i > 3 ? DAUN.muda : DAUN.tengah, {
      bulat: 4,
      corak:
        gores(`M0 -48Q${x * 0.42} ${y - 22} ${x} ${y}`, '#E6F8A8', 1.3) +
        gores(`M${x * 0.6} ${y + 4}l${-x * 0.08} -9M${x * 0.8} ${y + 4}l${-x * 0.06} -7`, '#1C4426', 1),
    });
  };
  const ujung: Titik[] = [
    [-49, -52],
    [49, -55],
    [-44, -76],
    [44, -80],
    [-18, -85],
    [16, -86],
  ];
  // Fruit and flower come after the leaves so that they hang in front. The flower begins at (16,
  // -27), where the stalk ends.
  return (
    bayangTanah(28, 7) +
    kuasDaun.padat(tabung([0, -4, 7], [0, -52, 4]), ['#E4EC9A', '#A6BE5C', '#62803A'], { bulat: 4 }) +
    ujung.map(daun).join('') +
    gores('M2 -50q14 -2 14 24', '#3E6A2A', 2.2) +
    ulang(6, (i) =>
      kuasBenda.keping(
        tabung(
          [15, -44 + (i >> 1) * 5, 1.4],
          [i % 2 ? 21 : 9, -42 + (i >> 1) * 5, 2.4],
          [i % 2 ? 23 : 7, -48 + (i >> 1) * 5, 1],
        ),
        BAHAN.kuning[1],
      ),
    ) +
    kuasBenda.padat('M16 -27q8 6 0 15q-8 -9 0 -15Z', ['#D070A0', '#8E2A5E', '#4E1438'], { bulat: 2 })
  );
}

/** A tuft of blades; `bulir` hangs ripe ears from them. */
export const alang = (tinggi: number, bahan: Bahan, bulir = false) =>
  ulang(9, (i) => {
    const s = [-4, 4, -3, 3, -2, 2, 0, -1, 1][i];
    // Outer blades lean more and stand lower: at height 45, s = 4 gives (18, -27).
    const [x, y] = [s * tinggi * 0.1, -tinggi * (1 - Math.abs(s) * 0.1)];
    const d = tabung([s * 0.8, 0, 1.4], [x * 0.45, y * 0.55, 1.7], [x, y, 0.3]);
    // Grains fall outwards in a curve from the tip. The middle blade has s = 0, which would stack
    // them in a line, so it counts as leaning right.
    const biji = ulang(4, (j) =>
      kuasBenda.keping(bulat(x + Math.sign(s || 1) * j * 1.5, y + 2 + j * j * 0.9, 1.5, 2.2), BAHAN.emas[1]),
    );
    // The dark stroke goes under the fill and shows only as an edge. Blades 1, 4 and 7 stay
    // without ears.
    return gores(d, '#3A5220', 1.5) + pulas(d, bahan[i % 2]) + (bulir && i % 3 !== 1 ? biji : '');
  });

export const BATU_KALI: Bahan = ['#D6D8DC', '#9298A6', '#545A70'];

export function batu(x: number, y: number, rx: number, tinggi: number, bahan: Bahan, lumut = false): string {
  // Fractions of rx and tinggi with the foot at zero. Some go past 1, so a stone of 28 by 46
  // reaches 30.8 to the right and almost 50 up; allow for that when placing it.
  const titik: Titik[] = [
    [-1.05, 0.08],
    [-1, -0.5],
    [-0.55, -1.02],
    [0.2, -1.08],
    [0.85, -0.7],
    [1.1, 0.06],
    [0, 0.16],
  ];
  const retak = gores(
    `M${rx * 0.2} ${-tinggi * 0.9}l${rx * 0.12} ${tinggi * 0.4}l${rx * 0.5} ${tinggi * 0.2}M${rx * 0.32} ${-tinggi * 0.5}l${-rx * 0.3} ${tinggi * 0.4}`,
    bahan[2],
    1.1,
  );
  // The patches stick out past the stone's edge, so they belong in its pattern and not on top of
  // it.
  const hijau = pulas(
    ulang(6, (i) => bulat((i - 3) * rx * 0.3, -tinggi * (0.9 - (i % 2) * 0.1), rx * 0.3, tinggi * 0.25)),
    DAUN.muda[1],
  );
  return geser(
    x,
    y,
    kuasBenda.padat(luwes(titik.map(([a, c]) => [a * rx, c * tinggi])), bahan, {
      bulat: rx * 0.34,
      corak: retak + (lumut ? hijau : ''),
    }),
  );
}
