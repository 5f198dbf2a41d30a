// The road and the garden from straight above, as tiles that repeat without a seam.
import { DUNIA } from '../../../../../sv-game/tanjakan/kanvas/seni/dunia';
import { utuh } from '../../../atlas/bingkai';
import { buatAcak } from '../../../bentuk/benda';
import { bulat, geser, gores, persegi, pulas, segi, ulang } from '../../../kuas';
import { kutub, mulus, pendar } from '../../../kuas-padat';
import { taruh } from '../../../lapis';
import { deret } from '../proyektor';
import { pelepah } from './sawit';

const { pxPerM, barisTengah, pita } = DUNIA.jalan;
/**
 * Tied to the numbers below: jalur walks 198 steps of 7, which is 1386, and the six centre dashes
 * repeat every 231. Each dash is 115.5 long with 57.75 free at either end of the tile, so the gap
 * across the seam equals the others.
 */
const LEBAR = 1386;
/**
 * Puts v = 0 at half the tile's height, as `baris` expects.
 */
const TINGGI_JALAN = 2 * barisTengah;
const TINGGI_KEBUN = 690;
const RUMPUT = '#6DB048';

export type Acak = () => number;

/** Scatters marks that reach `jangkau` from their middle; one that crosses an edge comes in again at the other. */
export function sebar(
  acak: Acak,
  jumlah: number,
  [y0, y1]: readonly number[],
  jangkau: number,
  tanda: (i: number) => string,
  periodeY = 0,
  lebar = LEBAR,
) {
  // The position itself is kept, a copy only if it reaches into the tile. With a period of 1386
  // and a reach of 40, x = 1370 also gives -16, while x = 700 gives nothing more. A period of 0
  // turns copying off.
  const salinan = (letak: number, periode: number) =>
    [letak, letak - periode, letak + periode].filter(
      (n, i) => !i || (periode && n > -jangkau && n < periode + jangkau),
    );
  return ulang(jumlah, (i) => {
    // The mark is made once and reused for its copies; calling `tanda` per copy would draw new
    // random numbers and the halves at a seam would not match.
    const [x, y, isi] = [acak() * lebar, y0 + acak() * (y1 - y0), tanda(i)];
    return salinan(x, lebar)
      .flatMap((px) => salinan(y, periodeY).map((py) => geser(px, py, isi)))
      .join('');
  });
}

/**
 * Nine points 40 degrees apart at uneven radii up to `jari`, flattened by `pipih` and joined into
 * a smooth blot.
 */
export const noda = (acak: Acak, jari: number, pipih = 0.7) =>
  mulus(
    deret(9, (i) => {
      const [x, y] = kutub(i * 40, jari * (0.65 + acak() * 0.35));
      return [[x, y * pipih] as const];
    }),
  );

/** Its blades lean so that they stand upright once the tile is laid along the road. */
export const rumpun = (acak: Acak, i: number) =>
  taruh(gores('M-3 0l-4 -9M0 0v-13M3 0l4 -9', i % 3 ? '#559A3C' : '#98D060', 2.6), {
    putar: 45,
    skala: 0.7 + acak() * 0.6,
  });

/**
 * Petals reach 3.4 + 2.4 = 5.8 from the middle, inside the 8 that callers give sebar as its reach.
 */
export const bunga = (i: number) =>
  pulas(
    ulang(5, (k) => bulat(...kutub(k * 72, 3.4), 2.4)),
    ['#FFFFFF', '#FFE27A', '#FFB4D0'][i % 3],
  ) + pulas(bulat(0, 0, 1.8), '#F29A1E');

const baris = (v: number) => barisTengah + v * pxPerM;

/** A band between two values of v whose edges wander by whole waves of the tile. */
function jalur(v0: number, v1: number, goyang: number): string {
  // 5, 13 and 37 are whole numbers of waves, so the edge has the same height at x = 0 and x =
  // 1386. A fraction would show a step at the seam. The swing is at most 2.2 times `goyang`; v
  // shifts the phase so that two edges differ.
  const tepi = (v: number) =>
    deret(199, (i) => {
      const t = (i / 198) * 2 * Math.PI;
      return [
        [
          i * 7,
          baris(v) + goyang * (Math.sin(5 * t + v) + 0.7 * Math.sin(13 * t + 2 * v) + 0.5 * Math.sin(37 * t)),
        ] as const,
      ];
    });
  // The second edge is reversed so that the outline runs round the band instead of crossing
  // itself.
  return segi([...tepi(v0), ...tepi(v1).reverse()]);
}

function jalan(): string {
  // One fixed sequence feeds every scatter in the order of the expression below, so adding a mark
  // or changing a count moves all those after it.
  const acak = buatAcak(11);
  const aspal = pita.aspal.map(baris);
  // Keeps the middles 45 inside the asphalt; a mended patch, 24 to either side, then stays 21
  // clear of the edge.
  const dalam = [aspal[0] + 45, aspal[1] - 45];
  const marka = '#F7F1E1';
  // Painted from the ground up. Shoulder and asphalt each get a slightly wider, darker band first,
  // which remains as a rim. The scatters leave `periodeY` at 0, since this tile repeats only along
  // the road.
  return (
    pulas(persegi(0, 0, LEBAR, TINGGI_JALAN), RUMPUT) +
    pulas(jalur(pita.bahu[0][0] - 0.12, pita.bahu[1][1] + 0.12, 3.4), '#559A3C') +
    pulas(jalur(pita.bahu[0][0], pita.bahu[1][1], 3), '#CF9A5E') +
    pita.bahu
      .map(([v0, v1]) => {
        const rentang = [baris(v0) + 14, baris(v1) - 14];
        return (
          sebar(acak, 26, rentang, 40, (i) => pulas(noda(acak, 34, 0.28), i % 2 ? '#E0B478' : '#B9824C', 0.6)) +
          sebar(
            acak,
            90,
            rentang,
            8,
            (i) =>
              pulas(bulat(-1, 1, 2.4 + (i % 3)), '#94643C') +
              pulas(bulat(0, 0, 2 + (i % 3)), i % 2 ? '#EEDCBC' : '#B8A898'),
          )
        );
      })
      .join('') +
    pulas(jalur(pita.aspal[0] - 0.07, pita.aspal[1] + 0.07, 1), '#46424E') +
    pulas(jalur(pita.aspal[0], pita.aspal[1], 0.6), '#666472') +
    [-2.2, -0.85, 0.85, 2.2].map((v) => pulas(jalur(v - 0.26, v + 0.26, 1.5), '#4E4C5C', 0.2)).join('') +
    sebar(acak, 26, dalam, 130, (i) => pendar(0, 0, 120, i % 2 ? '#8A8894' : '#4A4858', 0.22, 40)) +
    sebar(
      acak,
      3,
      dalam,
      70,
      () => pulas(persegi(-55, -24, 110, 48, 9), '#585666') + gores(persegi(-55, -24, 110, 48, 9), '#4A4856', 2),
    ) +
    sebar(acak, 7, dalam, 70, () =>
      gores(`M-30 0${ulang(5, () => `l${Math.round(8 + acak() * 8)} ${Math.round(acak() * 16 - 8)}`)}`, '#464452', 1.8),
    ) +
    sebar(acak, 900, [aspal[0] + 6, aspal[1] - 6], 4, (i) =>
      pulas(bulat(0, 0, 1 + acak()), i % 2 ? '#8C8A98' : '#4A4856', 0.6),
    ) +
    pita.garisTepi.map((v) => pulas(persegi(0, baris(v) - 4.5, LEBAR, 9), marka)).join('') +
    ulang(6, (i) =>
      pulas(persegi((i + 0.25) * (LEBAR / 6), baris(pita.garisTengah) - 5, LEBAR / 12, 10, 4), '#FFD84A'),
    ) +
    pita.rumput
      .map(([v0, v1]) => {
        const rentang = [baris(v0) + 15, baris(v1) - 6];
        return sebar(acak, 80, rentang, 18, (i) => rumpun(acak, i)) + sebar(acak, 12, rentang, 8, bunga);
      })
      .join('')
  );
}

function kebun(): string {
  const acak = buatAcak(23);
  // Wraps in both directions, so a mark in a corner is drawn up to four times. `jangkau` must
  // cover the mark's true reach: blots grow to 40 + 36 = 76 and pass 80.
  const tabur = (jumlah: number, jangkau: number, tanda: (i: number) => string) =>
    sebar(acak, jumlah, [0, TINGGI_KEBUN], jangkau, tanda, TINGGI_KEBUN);
  return (
    pulas(persegi(0, 0, LEBAR, TINGGI_KEBUN), RUMPUT) +
    tabur(30, 200, (i) => pendar(0, 0, 190, i % 2 ? '#96CC58' : '#478E3E', 0.42, 130)) +
    tabur(34, 80, (i) => pulas(noda(acak, 40 + acak() * 36), i % 2 ? '#82BE50' : '#5CA242', 0.55)) +
    tabur(6, 70, () => {
      // Kept in a variable because rim and fill need the same outline; a second call to noda would
      // give another shape.
      const d = noda(acak, 40 + acak() * 20);
      return (
        gores(d, '#8CA84C', 10, 0.7) +
        pulas(d, '#B99458', 0.85) +
        pulas(bulat(8, 4, 3) + bulat(-12, -5, 2.4), '#E2C896')
      );
    }) +
    tabur(4, 90, () =>
      taruh(pelepah([76, 0], 8, 12, ['#D8CC80', '#A4A850', '#86903E']), { putar: acak() * 360, pekat: 0.6 }),
    ) +
    tabur(430, 18, (i) => rumpun(acak, i)) +
    tabur(60, 12, () =>
      pulas(
        ulang(3, (k) => bulat(...kutub(k * 120, 4), 3.8)),
        '#4A9240',
      ),
    ) +
    tabur(36, 8, bunga)
  );
}

/**
 * `tinggi` has to be the height that `gambar` fills and, for the garden, wraps at.
 */
const ubin = (kunci: string, tinggi: number, gambar: () => string) =>
  utuh(`dunia/${kunci}.webp`, {
    kunci: `dunia.${kunci}`,
    size: [LEBAR, tinggi],
    pivot: [0, 0],
    gambar,
    ciri: { k: 1, grup: 'dunia' },
  });

export const LEMBAR_UBIN = [ubin('jalan', TINGGI_JALAN, jalan), ubin('kebun', TINGGI_KEBUN, kebun)];
