// The two amulets: the wizard's of wind, with its gusts and leaves, and the ninja's of shadow, with its chains and hands.
import { taruh } from '../../../../lapis';
import { pilin } from '../../dunia/ragam';
import { BAHAN, type Bahan, batang, bidang, bulat, gores, kilau, pulas, ulang } from '../../gaya';
import { properti } from '../baris';
import { sulur } from '../bentuk';

/**
 * Draws two sets of props: a gold amulet with gusts and leaves, and a dark disc with chains and
 * hands. Round pieces are built by `keliling`, which repeats one drawing around the origin, and
 * `menyerong` turns a finished front view into a tilted one. Most of the drawings take an outline
 * width so that a figure can pass its own when it enlarges them. The two lists at the end register
 * the props with frames that leave room for the outlines.
 */
const ANGIN: Bahan = ['#FFFFFF', '#D8FAFF', '#7FD6F0'];
const BAYANG: Bahan = ['#8E5BD6', '#3F2070', '#241040'];
const GARIS_KECIL = 1.6;

/**
 * Spreads the copies evenly over the full circle: 8 petals stand 45 degrees apart. `isi` has to be
 * drawn above the origin, at negative y, since the turn is what moves it outwards.
 */
const keliling = (jumlah: number, isi: string) => ulang(jumlah, (i) => taruh(isi, { putar: (360 * i) / jumlah }));
/**
 * The scale acts first and the turn second: the circle is flattened to 0.62 of its height, and the
 * flat oval is then tilted. In the other order the tilt would be squashed as well.
 */
const menyerong = (isi: string) => `<g transform="rotate(-24) scale(1 .62)">${isi}</g>`;

export function jimatAngin(garis = GARIS_KECIL): string {
  const kelopak = keliling(8, bidang('M-4 -9Q-4 -14 2.4 -15.4Q2 -12 4.6 -9Z', BAHAN.emas, { garis, bayang: 0.9 }));
  // The beads lie at 9.3 from the middle, on the gold rim left free between the inner disc of 7.2
  // and the outer one of 11.
  const manik = keliling(12, pulas(bulat(0, -9.3, 0.7), BAHAN.emas[2]));
  // The petals begin at 9 from the middle and go first, so the disc of radius 11 hides their
  // roots.
  return (
    kelopak +
    bidang(bulat(0, 0, 11), BAHAN.emas, { garis: garis * 0.7, bayang: 1.2, corak: manik }) +
    bidang(bulat(0, 0, 7.2), BAHAN.naik, { garis: garis * 0.55, bayang: 1.6 }) +
    gores(pilin(0, -0.4, 5.4), '#FFFFFF', 1.3) +
    kilau(-6.6, -7, 3)
  );
}

export function cakramBayang(garis = GARIS_KECIL): string {
  // The blade leans to one side, so the five copies seem to spin. Its root at 8 disappears under
  // the disc of radius 11.
  const bilah = bidang('M-7 -8Q-6 -17 7 -19Q1 -14 6 -8Z', BAHAN.kristal, { garis, bayang: 1.2 });
  const mata = pulas('M-7 0Q0 -7 7 0Q0 7 -7 0Z', '#FF6BD6') + pulas(bulat(0, 0, 1.3, 3.3), BAYANG[2]);
  return (
    keliling(5, bilah) +
    bidang(bulat(0, 0, 11), BAYANG, { garis: garis * 0.8, bayang: 1.6 }) +
    gores(bulat(0, 0, 8.6), '#B266FF', 1) +
    mata +
    pulas(bulat(-2.4, -1.2, 0.9), '#FFFFFF')
  );
}

/** A gust that blows to the right and curls up, with so many streaks. */
export function pusaran(ekor: number, garis = 1.1): string {
  // The strand comes in thin from the left, is thickest at [10, 6] and bends back over itself to
  // end in the curl.
  const gulung = sulur(
    [-18, 6, 0.4],
    [-4, 8, 2.2],
    [10, 6, 3],
    [15, -2, 2.8],
    [9, -9, 2.3],
    [2, -5, 1.8],
    [6, -1, 1.4],
  );
  // Each further streak lies 5 higher and starts 3 further right: streak 0 begins at [-17, 0],
  // streak 1 at [-14, -5]. With 0 the gust is just the curl.
  const jejak = ulang(ekor, (i) =>
    sulur([-17 + 3 * i, -5 * i, 0.3], [-10 + i, 1.6 - 5 * i, 1.3], [-4, 1 - 5 * i, 0.9]),
  );
  // Curl and streaks are joined into one path, so they share one shading and one outline.
  return bidang(gulung + jejak, ANGIN, { garis, warnaGaris: BAHAN.naik[2], bayang: 1 });
}

export function daunTerbang(bahan: Bahan, garis = 1.2): string {
  const corak = gores('M-8 3Q0 1 7 -3M-3 1.6l1 -4M1 0l3 2', bahan[2], 0.7);
  return bidang('M-9 4Q-7 -7 9 -5Q6 8 -9 4Z', bahan, { garis, bayang: 1.2, corak });
}

const mataRantai = () => batang('M-3 -3.6H3a3.6 3.6 0 0 1 0 7.2H-3a3.6 3.6 0 0 1 0 -7.2Z', BAHAN.ungu, 2.8, 1.2);

/**
 * The bar comes last and lies over both links. It spans x -7 to 7, while the links' inner ends are
 * at -5.4 and 5.4, so it reaches into each of them.
 */
const ruasRantai = () =>
  taruh(mataRantai(), { x: -12 }) + taruh(mataRantai(), { x: 12 }) + batang('M-7 0H7', BAHAN.ungu, 3, 1.2);

/** A hand that reaches up out of the shadow; closed, its fingers wrap round the origin. */
function tanganBayang(menggenggam: boolean): string {
  // Open fingers fan out upwards, with tips at x -6, 1 and 8. Closed ones lie across the palm in
  // rows 4.4 apart, and their bends at y 2, -2.4 and -6.8 enclose the origin, where the held thing
  // goes.
  const jari = (i: number) =>
    menggenggam
      ? sulur([-6, 4 - 4 * i, 2.4], [1, 2 - 4.4 * i, 2.4], [8 - i, 4 - 4.4 * i, 1.2])
      : sulur([-4 + 4 * i, 2, 2.6], [-7 + 6.4 * i, -6, 2], [-6 + 7 * i, -13, 0.6]);
  const telapak = bulat(-2, 3, 6.6, 7) + sulur([-2, 6, 4.6], [0, 12, 3]) + sulur([2, 8, 2.6], [8, 7, 2], [11, 3, 0.8]);
  const gaya = { garis: 1.3, bayang: 1.2 };
  // Palm, wrist and thumb form one shape. The fingers are laid over it one by one with a thinner
  // outline, so they stay distinct even when closed.
  return bidang(telapak, BAYANG, gaya) + ulang(3, (i) => bidang(jari(i), BAHAN.ungu, { ...gaya, garis: 0.9 }));
}

/**
 * Shared by the open and the closed hand, so that one can replace the other without moving.
 */
const TITIK_TANGAN = { pusat: [0, 0], bawahTengah: [0, 13] };

/**
 * The tilted amulet is drawn with outline 2 because it is shrunk more: 2 times 0.7 is 1.4, close
 * to the front view's 1.6 times 0.84, about 1.34.
 */
export const JIMAT_ANGIN = [
  properti('jimat-angin-depan', 0.22, [-15, -15, 15, 15], () => taruh(jimatAngin(), { skala: 0.84 })),
  properti('jimat-angin-miring', 0.15, [-13, -11, 13, 11], () => taruh(menyerong(jimatAngin(2)), { skala: 0.7 })),
  ...[1, 2, 3].map((ekor) => properti(`pusaran-${ekor}`, 0.3, [-21, -14, 21, 13], () => pusaran(ekor))),
  properti('daun-1', 0.25, [-12, -9, 12, 9], () => daunTerbang(BAHAN.daun)),
  properti('daun-2', 0.25, [-12, -9, 12, 9], () => daunTerbang(BAHAN.emas)),
];

/**
 * The tilted disc keeps the front view's width but gets a lower frame, 18 instead of 23 each way,
 * since `menyerong` flattens it.
 */
export const JIMAT_BAYANG = [
  properti('cakram-bayang-depan', 0.24, [-23, -23, 23, 23], () => cakramBayang()),
  properti('cakram-bayang-miring', 0.24, [-23, -18, 23, 18], () => menyerong(cakramBayang())),
  properti('rantai-bayang-mata', 0.19, [-10, -7, 10, 7], mataRantai),
  properti('rantai-bayang-ruas', 0.19, [-22, -7, 22, 7], ruasRantai),
  properti('tangan-bayang-buka', 0.21, [-12, -16, 14, 17], () => tanganBayang(false), TITIK_TANGAN),
  properti('tangan-bayang-genggam', 0.21, [-12, -12, 14, 17], () => tanganBayang(true), TITIK_TANGAN),
];
