// What the wall under the road holds, in centimetres round its middle: niches, a spring, roots and things long buried.
import { gradasi } from '../../../cat';
import { taruh } from '../../../lapis';
import { BAHAN, type Bahan, bulat, diDalam, GARIS, gores, kutub, luwes, pendar, pulas, tabung, ulang } from '../gaya';
import { mangkokBakso } from '../tokoh/bakso';
import { balok } from './bangunan';
import { KUAS_JALAN as kuas, lembarArena, sentimeter } from './lembar';
import { bunga, DAUN_MUDA, DAUN_TUA, daun, rumpun } from './tumbuhan';

/**
 * The triples run from light to dark, and the drawings rely on that order: `BATU_PAHAT[2]` cuts
 * joints and grooves into the stone, `TULANG[1]` is the middle tone of the ribs.
 */
const BATU_PAHAT: Bahan = ['#EFE0C6', '#C9B294', '#8E7660'];
const AKAR: Bahan = ['#C99A6C', '#8E5F3E', '#5A3828'];
const TULANG: Bahan = ['#FFFBEA', '#EFDDB8', '#B99C78'];
const GERABAH: Bahan = ['#F2A877', '#C8683E', '#843A2A'];
const AIR: Bahan = ['#E8FCFF', '#8FDDF2', '#4AA4CC'];

/**
 * Two tufts share one foot. The light one is painted second at 62% of the height, so the dark one
 * still shows above it: for a `tinggi` of 46 the front tuft gets about 28.5.
 */
const pakis = (x: number, y: number, tinggi: number) =>
  pulas(rumpun(x, y, tinggi, 7), DAUN_TUA[1]) + pulas(rumpun(x, y, tinggi * 0.62, 5), DAUN_MUDA[1]);

/** Leaves that hang from a ledge. */
const juntai = (x: number, y: number, panjang: number) =>
  gores(`M${x} ${y}q${panjang * 0.16} ${panjang * 0.5} 0 ${panjang}`, DAUN_TUA[2], 2.4) +
  ulang(5, (i) =>
    pulas(
      daun(x + 3, y + ((i + 0.6) * panjang) / 5, 15, 35, 0.4) +
        daun(x + 3, y + ((i + 0.6) * panjang) / 5, 15, 150, 0.4),
      (i % 2 ? DAUN_MUDA : BAHAN.daun)[1],
    ),
  );

/**
 * The opening has a half circle of radius 46 round (0, -12), so its top is at -58, and straight
 * sides down to 58. `ceruk` uses this one path to fill, to clip and to outline, which keeps the
 * three edges together.
 */
const LUBANG = 'M-46 58V-12A46 46 0 0 1 46 -12V58Z';

/** An arched niche; `depan` reaches over its sill. */
function ceruk(isi: string, depan = ''): string {
  // Nine joints fan over half a turn, 22.5 degrees apart. They run from radius 44 to 72 while the
  // stone ring lies between 46 and 68, so no joint stops short of an edge; the opening, painted
  // later, covers the inner surplus.
  const sendi = ulang(9, (i) => {
    const [dari, ke] = [kutub(180 + i * 22.5, 44, [0, -12]), kutub(180 + i * 22.5, 72, [0, -12])];
    return `M${dari.join(' ')}L${ke.join(' ')}`;
  });
  // The wall is one solid arch without a hole. The two level strokes at y 22 carry the joints on
  // down the straight sides.
  const tembok = kuas.padat('M-68 60V-12A68 68 0 0 1 68 -12V60Z', BATU_PAHAT, {
    bulat: 6,
    corak: gores(`${sendi}M-70 22h24M46 22h24`, BATU_PAHAT[2], 3),
  });
  // The order matters here. The keystone reaches down to -52, past the top of the opening at -58,
  // and is trimmed because the opening is painted over it. `isi` is clipped to the opening, while
  // `depan` comes last and unclipped, so it can lie across the sill and hang below it.
  return (
    tembok +
    kuas.padat('M-14 -86H14L10 -52H-10Z', BATU_PAHAT, { bulat: 5 }) +
    pulas(LUBANG, gradasi(0, '#35202A', '#7A4A38')) +
    diDalam(LUBANG, isi) +
    gores(LUBANG, GARIS, 2.4) +
    balok(kuas, [-78, 56, 156, 17], BATU_PAHAT) +
    depan
  );
}

/**
 * The glow, of size 74, is wider than the opening and counts on the clip in `ceruk`. It is painted
 * first so that flame and lamp stand before it. The flowers step 12 to the right and lift by 6 at
 * odd places: (-52, 58), (-40, 52), (-28, 58).
 */
const cerukLampu = () =>
  ceruk(
    pendar(0, 4, 74, '#FFC24A', 0.95) +
      kuas.padat('M0 -36Q17 -10 9 4Q0 13 -9 4Q-17 -10 0 -36Z', BAHAN.jingga, { bulat: 4, garis: 0.7 }) +
      pulas('M0 -16Q8 -4 4 4Q0 8 -4 4Q-8 -4 0 -16Z', '#FFF8C8') +
      kuas.padat('M-27 10Q0 18 27 10Q24 34 8 36L13 55H-13L-8 36Q-24 34 -27 10Z', BAHAN.emas, { bulat: 6 }),
    ulang(5, (i) => bunga(-52 + i * 12, 58 - (i % 2) * 6, 8, ['#FF7A8A', '#FFFFFF', '#FFE45A'][i % 3])) +
      juntai(62, 66, 42),
  );

/**
 * The steam is painted before the bowl, so the bowl covers it where they meet. The two trails of
 * leaves go in as `depan`, since they start at 66 and 68, below the opening.
 */
const cerukBakso = () =>
  ceruk(
    pendar(0, 10, 66, '#FFD98A', 0.6) +
      gores('M-16 -14q-12 -12 0 -22t0 -20M14 -16q-12 -12 0 -22t0 -16', '#FFFFFF', 5, 0.55) +
      taruh(mangkokBakso(kuas), { y: 14, skala: 0.8 }),
    juntai(-66, 66, 36) + juntai(-56, 68, 22),
  );

/** A kitten that sleeps with a paw and its tail over the sill. */
function cerukKucing(): string {
  // The body, head and ears are built as separate strings first, because `ceruk` needs them split
  // into what is clipped and what lies over the sill.
  const { oyen } = BAHAN;
  const loreng = (d: string) => gores(d, oyen[2], 5, 0.85);
  // `sisi` is -1 or 1 and mirrors the ear round x -12, the middle of the head. The tip comes to
  // -37 on one side and 13 on the other.
  const telinga = (sisi: number) =>
    kuas.padat(`M${-12 + sisi * 20} 16L${-12 + sisi * 25} -9L${-12 + sisi * 3} 4Z`, oyen, { bulat: 3 }) +
    pulas(`M${-12 + sisi * 18} 10L${-12 + sisi * 21.5} -2L${-12 + sisi * 9} 5Z`, BAHAN.jambon[0]);
  // The body spans x -24 to 48, a little past the opening's edge at 46, so the clip tucks its back
  // behind the stone.
  const badan = kuas.padat(bulat(12, 34, 36, 26), oyen, {
    bulat: 9,
    corak: loreng('M14 6q6 10 2 18M28 9q7 9 4 18M41 18q6 8 3 16'),
  });
  // The ears come before the head, which hides their lower edge; eyes, nose and mouth must follow
  // it or they would be covered.
  const muka =
    telinga(-1) +
    telinga(1) +
    kuas.padat(bulat(-12, 26, 26, 21), oyen, {
      bulat: 7,
      corak: loreng('M-12 4v11M-21 6l2 9M-3 6l-2 9') + pulas(bulat(-12, 38, 14, 9), '#FFF3DC'),
    }) +
    gores('M-28 26q5 5 10 0M-6 26q5 5 10 0', GARIS, 3) +
    pulas('M-15 32h6l-3 4Z', BAHAN.jambon[2]) +
    gores('M-12 36q-4 5 -8 1M-12 36q4 5 8 1', GARIS, 2);
  // A paw spans y 49 to 65 and so straddles the sill's upper edge at 56. That works only because
  // it is passed as `depan`.
  const cakar = (x: number) =>
    kuas.padat(bulat(x, 57, 10, 8), ['#FFFFFF', '#FFF3DC', '#E2C3A0'], { bulat: 3 }) +
    gores(`M${x - 3} 59v4M${x + 3} 59v4`, GARIS, 1.6);
  // The tail starts inside the niche at y 52 and ends at 96, below the sill's foot at 73. Inside
  // the clip it would be cut off at 58.
  return ceruk(
    badan + muka,
    kuas.padat(tabung([38, 52, 7], [54, 60, 7], [56, 80, 6.5], [47, 96, 5]), oyen, {
      bulat: 4,
      corak: loreng('M44 72h24M42 86h22'),
    }) +
      cakar(-24) +
      cakar(-2),
  );
}

/** A bamboo spout over a trough. */
const pancuran = () =>
  pakis(-58, -36, 46) +
  kuas.padat(
    luwes([
      [-74, -52],
      [-34, -60],
      [-22, -34],
      [-40, -10],
      [-78, -16],
    ]),
    BATU_PAHAT,
    { bulat: 6 },
  ) +
  kuas.bambu([-58, -38], [18, -24], 19) +
  kuas.padat(tabung([16, -24, 6], [29, -6, 7], [32, 24, 8], [32, 58, 10]), AIR, { bulat: 4, garis: 0.5 }) +
  gores('M29 0q4 20 3 44M35 14v34', '#FFFFFF', 2.6, 0.9) +
  kuas.padat('M-46 46H74L64 88H-36Z', BATU_PAHAT, {
    bulat: 8,
    corak: gores('M-30 64q12 -12 24 0t24 0t24 0t24 0', BATU_PAHAT[2], 4),
  }) +
  kuas.padat(bulat(14, 47, 57, 9), AIR, { bulat: 3, garis: 0.7 }) +
  gores('M18 47q14 7 28 0M10 49q22 10 44 0', '#FFFFFF', 2.4) +
  kuas.padat(bulat(-16, 46, 15, 4.5), DAUN_MUDA, { bulat: 2, garis: 0.6 }) +
  bunga(-16, 38, 11, BAHAN.jambon[1]) +
  pakis(72, 90, 40);

/** Roots that have found their way through the joints. */
const akar = () =>
  (
    [
      [
        [-70, -104, 9],
        [-84, -50, 7],
        [-62, 4, 5],
        [-78, 60, 2],
      ],
      [
        [76, -104, 9],
        [58, -56, 8],
        [82, -6, 5],
        [70, 44, 2],
      ],
      [
        [34, -104, 11],
        [44, -40, 8],
        [20, 30, 6],
        [34, 98, 2],
      ],
      [
        [-24, -104, 14],
        [-10, -44, 11],
        [-30, 22, 8],
        [-14, 104, 2.5],
      ],
      [
        [-18, -30, 7],
        [10, 2, 5],
        [4, 44, 3],
        [14, 70, 1.5],
      ],
      [
        [-30, 10, 6],
        [-50, 34, 4],
        [-46, 72, 1.5],
      ],
    ] as const
  )
    .map((ruas) => kuas.padat(tabung(...ruas), AKAR, { bulat: 4 }))
    .join('') +
  ulang(4, (i) => juntai(-50 + i * 34, -100, 34 + ((i * 17) % 26))) +
  pakis(-46, -84, 38) +
  pakis(56, -84, 44);

/** A fish whose bones have turned to stone. */
function fosil(): string {
  // A rib and its mirror image leave the spine at the same point, 15 apart from x -28 to 62.
  const rusuk = ulang(7, (i) => {
    // The third rib is the longest, and the others shrink by 4.2 a step away from it: 24.6, 28.8,
    // 33, 28.8, 24.6, 20.4, 16.2.
    const panjang = 33 - Math.abs(i - 2) * 4.2;
    return `M${-28 + i * 15} 0q8 ${-panjang * 0.6} 2 ${-panjang}M${-28 + i * 15} 0q8 ${panjang * 0.6} 2 ${panjang}`;
  });
  // The ribs are stroked twice, dark at 11 and then bone at 6.5, which leaves an edge of 2.25 on
  // both sides. The spine then covers their roots, and the fin and the skull cover the ends of the
  // spine.
  return (
    kuas.padat(
      luwes([
        [-112, -34],
        [-60, -62],
        [20, -54],
        [92, -64],
        [120, -14],
        [104, 46],
        [34, 60],
        [-48, 52],
        [-108, 44],
      ]),
      ['#D9C3A2', '#B2977A', '#7C6250'],
      { bulat: 8, corak: gores('M-100 30l22 -8l10 12M84 -50l-10 18l16 10', '#7C6250', 3) },
    ) +
    gores(rusuk, GARIS, 11, 0.55) +
    gores(rusuk, TULANG[1], 6.5) +
    kuas.batang('M-46 0H82', TULANG, 8, 0.7) +
    kuas.padat('M78 0L106 -28Q98 0 106 28Z', TULANG, { bulat: 4, garis: 0.8 }) +
    kuas.padat('M-34 -27Q-78 -36 -96 -2L-78 4L-94 13Q-74 34 -34 25Q-26 0 -34 -27Z', TULANG, { bulat: 7, garis: 0.8 }) +
    pulas(bulat(-62, -9, 8), GARIS) +
    pulas(bulat(-65, -12, 2.6), '#FFFFFF')
  );
}

/** A jar of old coins that the rain has washed out. */
const gentong = () =>
  kuas.padat(
    luwes([
      [-84, 10],
      [-58, -62],
      [4, -84],
      [68, -56],
      [88, 14],
      [62, 66],
      [-56, 68],
    ]),
    ['#8A6A54', '#5E4238', '#3A2628'],
    { bulat: 8 },
  ) +
  taruh(
    kuas.padat('M-24 -50H24Q20 -38 30 -30Q56 -4 34 34Q0 46 -34 34Q-56 -4 -30 -30Q-20 -38 -24 -50Z', GERABAH, {
      bulat: 11,
      corak:
        gores('M-50 -8q12 10 25 0t25 0t25 0t25 0', BAHAN.krem[0], 5) + gores('M-50 8H50M-50 -22H50', GERABAH[2], 3),
    }) + kuas.padat(bulat(0, -51, 27, 8), ['#6A3A2E', '#3E2226', '#2A161C'], { bulat: 2 }),
    { putar: 58, x: -6, y: -2 },
  ) +
  ulang(9, (i) => {
    // The remainders scatter the coins without chance, so a rebuild gives the same picture. Coin 0
    // lies at (34, 24), coin 1 at (57, 42.5), coin 2 at (40, 31). The term `i * 1.5` makes the
    // heap slide downwards as it goes.
    const [x, y] = [34 + ((i * 23) % 40), 24 + ((i * 17) % 30) + i * 1.5];
    return (
      kuas.padat(bulat(x, y, 12, 9), BAHAN.emas, { bulat: 3, garis: 0.8 }) + gores(`M${x - 4} ${y}h8`, BAHAN.emas[2], 3)
    );
  }) +
  pakis(-62, 70, 46);

/**
 * The box is centred on the origin and set by hand, not measured from the drawing. At 130 a width
 * of 172 comes to 223.6 pixels.
 */
const hiasan = (kunci: string, [lebar, tinggi]: readonly [number, number], gambar: () => string) =>
  sentimeter(130, { kunci, kotak: [-lebar / 2, -tinggi / 2, lebar / 2, tinggi / 2], gambar });

/**
 * The heights of the niches follow what hangs from them: the stems or the tail end near 108, 102
 * and 101, against half boxes of 111, 108 and 105. Whoever lengthens one must raise its box as
 * well.
 */
export const LEMBAR_DINDING = lembarArena('dinding', 600, [
  hiasan('ceruk-lampu', [172, 222], cerukLampu),
  hiasan('fosil', [256, 140], fosil),
  hiasan('pancuran', [200, 200], pancuran),
  hiasan('ceruk-kucing', [172, 210], cerukKucing),
  hiasan('akar', [216, 224], akar),
  hiasan('ceruk-bakso', [172, 216], cerukBakso),
  hiasan('gentong', [196, 186], gentong),
]);
