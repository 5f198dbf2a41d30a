// The flood: a breaking wave right across the road, its foot at the origin and its back up the road.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { gradasi } from '../../../cat';
import { bulat, geser, gores, pulas, segi, ulang } from '../../../kuas';
import { diRuas, type Ruas } from '../../../kuas-padat';
import { GARIS, TEBAL_GARIS } from '../gaya';
import { deret, dot, type Jangkar, KE_MATA, keLayar, type V3 } from '../proyektor';

/** From the foot up the hollow, round the lip and down the back: u, and the share of the height. */
const IRISAN: readonly Ruas[] = [
  [0, 0, 1],
  [1, 0.05, 1],
  [1.8, 0.24, 1],
  [2.05, 0.52, 1],
  [1.8, 0.76, 1],
  [1.25, 0.84, 1],
  [1.4, 0.96, 1],
  [2.1, 1, 1],
  [2.85, 0.82, 1],
  [3.3, 0.42, 1],
  [3.5, 0, 1],
];
/**
 * Each colour covers three of the 33 steps along the section: steps 0 to 2 take the first, 30 to
 * 32 the last. `JUMLAH_T` may not exceed three times this length, or the last squares get no
 * colour.
 */
const AIR = [
  '#7FD6F0',
  '#5CC2F0',
  '#41AAEE',
  '#3092E4',
  '#2578D2',
  '#1E60B8',
  '#3C9CE8',
  '#6CCBF6',
  '#4CB2F0',
  '#3092E4',
  '#2578D2',
];
/**
 * Place along the section, as `t`, where the crest foam and the spray sit.
 */
const BIBIR = 0.54;
const [JUMLAH_T, JUMLAH_V] = [33, 28];

/** `t` runs along the section, `s` from -1 at the far verge to 1 at the near one. */
function diOmbak(tinggi: number, t: number, s: number): V3 {
  const [u, z] = diRuas(IRISAN, t);
  // The crest is highest near s = -0.1 and sinks to the sides: about 0.98 there, 0.66 at the far
  // verge and 0.48 at the near one. `Math.abs` is needed because a negative number to the power
  // 2.4 is NaN.
  const lengkung = 1 - 0.42 * Math.abs(s + 0.1) ** 2.4 + 0.03 * Math.sin(s * 9);
  // The foot bends back at the verges by up to 0.35, and the bend fades to nothing at u = 3.5.
  // Heights below zero are cut off at the road.
  return [u + 0.35 * s * s * (1 - u / 3.5), s * 3.5, Math.max(0, z) * tinggi * lengkung];
}

/**
 * All outlines are painted before any fill, so overlapping balls melt into one foam with a line
 * round the outside. The smaller white layer, shifted up and left, leaves a blue shade below.
 */
function buih(bola: readonly (readonly [V3, number])[], tebal: number): string {
  const d = (kecil: number) => bola.map(([p, jari]) => bulat(...keLayar(p), jari * kecil)).join('');
  return gores(d(1), GARIS, 2 * tebal) + pulas(d(1), '#B4DFF6') + geser(-1, -2, pulas(d(0.8), '#FFFFFF'));
}

/**
 * The top rises with the wave: height 4 gives -176 and height 2 gives -134.
 */
export const KOTAK_BANJIR = (tinggi: number) => [-104, -92 - tinggi * 21, 194, 62] as const;

export function ombak(tinggi: number, tebal = TEBAL_GARIS): string {
  const di = (t: number, s: number) => diOmbak(tinggi, t, s);
  const petak = deret(JUMLAH_T * JUMLAH_V, (n) => {
    // Splits the running number into a step along the section and a strip across the road: n = 34
    // gives i = 1, j = 1.
    const [i, j] = [n % JUMLAH_T, Math.floor(n / JUMLAH_T)];
    const sudut = [
      [0, 0],
      [1, 0],
      [1, 1],
      [0, 1],
    ].map(([a, b]) => di((i + a) / JUMLAH_T, (2 * (j + b)) / JUMLAH_V - 1));
    // The depth is that of the first corner. Sorting it upwards paints the squares nearest the eye
    // last, and the thin stroke in the fill colour closes the seams between neighbours.
    return { d: segi(sudut.map(keLayar)), dalam: dot(sudut[0], KE_MATA), warna: AIR[Math.floor(i / 3)] };
  }).sort((a, b) => a.dalam - b.dalam);
  // Thirteen even points along the section at one `s`. The extra brackets matter, as `deret` joins
  // the lists it gets back and would break a bare point into numbers.
  const jalur = (dari: number, ke: number, s: number) =>
    deret(13, (i): Titik[] => [keLayar(di(dari + ((ke - dari) * i) / 12, s))]);
  // Drops the closing command at the end of the path, so the stroke stays an open line.
  const garis = (titik: Titik[]) => segi(titik).slice(0, -1);
  const ujung = segi([...jalur(0, 0.5, 1), ...jalur(0.5, 1, 1)]);
  // A fixed scatter from 0 up to 1: the same index gives the same number, so the picture comes out
  // alike on each run.
  const acak = (i: number) => Math.abs(Math.sin(i * 12.9898 + 1) * 43758.5453) % 1;
  // Scales the crest foam with the wave: 1 at height 4, 0.8 at height 2.
  const besar = 0.6 + tinggi / 10;
  return (
    gores(petak.map(({ d }) => d).join(''), GARIS, 2 * tebal) +
    petak.map(({ d, warna }) => `<path d="${d}" fill="${warna}" stroke="${warna}" stroke-width=".7"/>`).join('') +
    ulang(9, (i) =>
      gores(garis(jalur(0.05 + acak(i) * 0.08, 0.24 + acak(i + 4) * 0.08, -0.85 + i * 0.2)), '#D8F5FF', 2.4, 0.75),
    ) +
    pulas(ujung, gradasi(0, '#4CB2F0', '#2578D2', '#1E56A8')) +
    gores(garis(jalur(0.76, 0.96, 1)), '#A8E4FF', 2, 0.6) +
    buih(
      deret(31, (i) => [[di(acak(i * 7) * 0.05, i / 15 - 1), 4 + acak(i * 3 + 2) * 7] as const]),
      tebal,
    ) +
    buih(
      deret(38, (i) => [
        [di(BIBIR + (i % 2) * 0.085 - acak(i) * 0.03, i / 18.5 - 1), besar * (7 + acak(i * 3) * 7)] as const,
      ]),
      tebal,
    ) +
    buih(
      deret(8, (i) => {
        // Drops hang in front of and below the lip: 0.5 to 0.9 less in u, 0.3 to 0.8 less in z.
        const [u, v, z] = di(BIBIR, i / 4 - 0.9);
        return [[[u - 0.5 - acak(i) * 0.4, v, z - 0.3 - acak(i + 1) * 0.5], 2 + acak(i + 5) * 2.2] as const];
      }),
      tebal * 0.7,
    )
  );
}

/**
 * Apart from `depan`, the points come from the wave's own surface, so they move with its height.
 * The verge feet lie at u = 0.35, since the foot bends back there.
 */
export const jangkarBanjir = (tinggi: number): Jangkar => ({
  depan: [0, 0, 0],
  buih: diOmbak(tinggi, 0.6, 0),
  'barang-1': diOmbak(tinggi, 0.15, -0.6),
  'barang-2': diOmbak(tinggi, 0.17, 0.05),
  'barang-3': diOmbak(tinggi, 0.14, 0.65),
  kakiKiri: diOmbak(tinggi, 0, -1),
  kakiKanan: diOmbak(tinggi, 0, 1),
});
