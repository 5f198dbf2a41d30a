// The two walls, each whole, cracked and burst, and their debris. Both are one temple gate in different dress.
import { pendar } from '../../../bentuk/benda';
import { gradasi, gradasiBulat } from '../../../cat';
import { type Letak, taruh } from '../../../lapis';
import { BAHAN, type Bahan, batang, bidang, bulat, diDalam, GARIS, gores, persegi, pulas, ulang } from '../gaya';
import { bongkah, GARIS_UNGU, gugusKristal, prisma, retakan, susunanBata } from './cadas';
import { berdiri, huruf, keluarga, mengambang } from './keping';
import { kawung, setangkup, tumpal, ukel } from './ragam';
import { rimbun, sulur } from './tumbuhan';

/**
 * Everything in which the two walls differ in `badan`, `kala` and the three states; the shapes
 * themselves are shared. Decoration that belongs to one wall alone is kept in `HIASAN`.
 */
interface Busana {
  bata: Bahan;
  /** Cornices, frame and guardian's face. */
  lis: Bahan;
  /**
   * Also colours the broken planks and the torn edge of the hole in the door.
   */
  pintu: Bahan;
  warnaGaris: string;
  /**
   * Fills the eyeball; the second wall's glow takes the same colour.
   */
  mata: string;
  /** What shines in its cracks. */
  celah: string;
  /** What stands on a pier and on the roof. */
  pucuk: (letak: Letak) => string;
  /** What grows at its foot. */
  tumbuh: () => string;
}

const TEMBOK_1: Busana = {
  bata: ['#EDA878', '#C8704E', '#8A4636'],
  lis: ['#FFF0D6', '#E3C6A0', '#A98270'],
  pintu: BAHAN.kayu,
  warnaGaris: GARIS,
  mata: '#FFFFFF',
  celah: '#FFE9C2',
  // Drawn standing on the origin, because the caller decides on the place, tilt and size.
  pucuk: (letak) =>
    taruh(
      setangkup(ukel({ x: 6, skala: 0.6, putar: 15 }, BAHAN.emas, 2.4)) +
        bidang('M0 -22Q9 -10 6 0H-6Q-9 -10 0 -22Z', BAHAN.emas, { garis: 1.6, bayang: 2 }),
      letak,
    ),
  // Unlike `pucuk` it takes no place: the plants are already set at the outer feet of the piers.
  tumbuh: () =>
    rimbun(14, 8, { x: 62, y: -4 }, { garis: 1.3 }) + rimbun(10, 6, { x: -66, y: -3 }, { garis: 1.3, benih: 4 }),
};

const TEMBOK_2: Busana = {
  bata: ['#B494DC', '#7E56B0', '#4A2E78'],
  lis: ['#F4EAFF', '#C8B2E8', '#8466B0'],
  pintu: ['#C8508A', '#82285E', '#4A1440'],
  warnaGaris: GARIS_UNGU,
  mata: '#FF6BE0',
  celah: '#E9A8FF',
  pucuk: (letak) => gugusKristal(25, letak),
  tumbuh: () => gugusKristal(28, { x: 62, y: 1 }) + gugusKristal(20, { x: -64, y: 2 }),
};

/**
 * Used for the door itself, the shade along its edge and the frame in `badan`, so the three fit
 * together.
 */
const LUBANG_PINTU = 'M-27 -6V-68Q-27 -84 0 -86Q27 -84 27 -68V-6Z';

/**
 * The shade starts at 0.55 under the top edge and fades to nothing over 14 units, as if the
 * cornice above cast it.
 */
function pasangan(x: number, y: number, w: number, h: number, { bata, warnaGaris }: Busana): string {
  const teduh = pulas(persegi(x, y, w, 14), gradasi(0, [warnaGaris, 0, 0.55], [warnaGaris, 1, 0]));
  return bidang(persegi(x, y, w, h), bata, { warnaGaris, corak: susunanBata(x, y, w, h, bata, 8) + teduh });
}

/**
 * One triangle for about 7 units of width: 40 gives 6, 152 gives 22. A width under 3.5 would round
 * to none, and `tumpal` divides by that number.
 */
function pelipit(x: number, y: number, w: number, h: number, { lis, warnaGaris }: Busana): string {
  const corak = tumpal(x, y + h * 0.4, w, Math.round(w / 7), h * 0.5, lis[2]);
  return bidang(persegi(x, y, w, h, 2), lis, { garis: 1.8, warnaGaris, bayang: 1.6, corak });
}

/** The pier whose middle is at x, with a carved panel. */
function pilar(x: number, busana: Busana): string {
  // The cornices come after the brickwork they border, so the one at -102 covers the joint between
  // the lower block and the narrower one on top.
  const { lis, warnaGaris } = busana;
  const corak = kawung(x - 7, -74, 14, 42, 14, lis[2]);
  return (
    pasangan(x - 16, -96, 32, 86, busana) +
    bidang(persegi(x - 8, -75, 16, 44, 3), lis, { garis: 1.3, warnaGaris, bayang: 1.4, corak }) +
    pelipit(x - 19, -20, 38, 9, busana) +
    pasangan(x - 11, -113, 22, 12, busana) +
    pelipit(x - 20, -102, 40, 9, busana) +
    pelipit(x - 14, -117, 28, 6, busana)
  );
}

function daunPintu({ pintu, warnaGaris }: Busana): string {
  // Six planks of 9 fill the door's width of 54, from -27 to 27.
  const papan = ulang(
    6,
    (i) =>
      gores(`M${i * 9 - 27} -90V0`, pintu[2], 1.2) +
      gores(`M${i * 9 - 23} ${-70 + (i % 3) * 17}v14`, pintu[0], 0.8, 0.6),
  );
  const sabuk = ulang(2, (j) => {
    // The nails sit in the middle of the planks, from -22.5 to 22.5, and halfway down the band,
    // 3.5 below its upper edge.
    const paku = ulang(6, (i) => pulas(bulat(i * 9 - 22.5, -61 + j * 40, 1.4), BAHAN.emas[0]));
    return bidang(persegi(-29, -64.5 + j * 40, 58, 7), BAHAN.besi, { garis: 1, warnaGaris, bayang: 1, corak: paku });
  });
  const gelang = setangkup(
    batang(bulat(8, -38, 4.6), BAHAN.emas, 2, 1) + bidang(bulat(8, -44, 3), BAHAN.emas, { garis: 1, bayang: 1 }),
  );
  // The middle line parts the two leaves and goes over the bands; the wide faint stroke comes last
  // and darkens the edge as if the door stood back in its frame.
  const corak = papan + sabuk + gores('M0 -90V0', warnaGaris, 2) + gelang + gores(LUBANG_PINTU, warnaGaris, 7, 0.35);
  return bidang(LUBANG_PINTU, pintu, { garis: 1.6, warnaGaris, corak });
}

/** The guardian's face over the door; it is dazed once the wall is cracked. */
function kala({ lis, warnaGaris, mata }: Busana, pening: boolean, letak: Letak): string {
  // Common style of the face's parts, which override single values where a finer line is needed.
  const gaya = { garis: 1.3, warnaGaris, bayang: 1.4 };
  const surai = ulang(4, (i) =>
    ukel({ x: 19 - i * 4.6, y: 4 - i * 5.6, putar: 80 - i * 24, skala: 0.72 }, BAHAN.emas, 2),
  );
  // A dazed face gets crosses for eyes, an alert one pupils with a glint.
  const biji = pening
    ? gores('M6 -5l5 5m0 -5l-5 5', warnaGaris, 1.5)
    : pulas(bulat(7.6, -2, 2.5), warnaGaris) + pulas(bulat(6.8, -3, 0.8), '#FFFFFF');
  // The right eye, brow and fang; `setangkup` adds the left ones.
  const sebelah =
    bidang(bulat(8.5, -2.5, 5.2), [mata, mata, mata], gaya) +
    biji +
    bidang('M2 -5Q8 -13 17 -10Q13 -6 2 -3Z', [lis[1], lis[2], lis[2]], { ...gaya, garis: 0.9 }) +
    bidang('M10 10L13 21L17 8Z', BAHAN.gading, { ...gaya, garis: 1, bayang: 0.8 });
  const gigi = bidang(persegi(-11, 9, 22, 6, 2), BAHAN.gading, {
    ...gaya,
    garis: 1,
    corak: gores('M-5 9v6M0 9v6M5 9v6', warnaGaris, 0.7),
  });
  // The mane goes behind the face, the nose over everything. The origin lies between the eyes and
  // the mouth, so a tilt or a shift moves the face as one piece.
  return taruh(
    setangkup(surai) +
      bidang('M-21 8Q-25 -16 0 -17Q25 -16 21 8Q18 13 0 11Q-18 13 -21 8Z', lis, { ...gaya, garis: 1.8, bayang: 2.5 }) +
      gigi +
      setangkup(sebelah) +
      bidang(bulat(0, 4, 3.6) + bulat(-3.6, 5.4, 2.4) + bulat(3.6, 5.4, 2.4), lis, { ...gaya, garis: 1 }),
    letak,
  );
}

const undak = (busana: Busana) =>
  pelipit(-76, -11, 152, 11, busana) +
  bidang(persegi(-33, -6, 66, 8, 2), busana.lis, { garis: 1.6, warnaGaris: busana.warnaGaris, bayang: 2 });

/**
 * The bare wall with its door, without finials, face, step or plants. `sisa` cuts this drawing
 * along a break, so the rest must be added by the callers, or it would be cut as well. The piers
 * come last because they overlap the sides of the middle block.
 */
const badan = (busana: Busana) =>
  pasangan(-40, -118, 80, 110, busana) +
  pasangan(-24, -138, 48, 18, busana) +
  pelipit(-39, -125, 78, 8, busana) +
  pelipit(-28, -142, 56, 7, busana) +
  batang(LUBANG_PINTU, busana.lis, 12, 1.6) +
  daunPintu(busana) +
  pilar(-54, busana) +
  pilar(54, busana);

/**
 * Pieces 1, 4, 7 and so on take the cornice's colours, the others brick. The seed is the place in
 * the list plus 3, so a piece added at the end leaves the earlier ones unchanged.
 */
const puing = ({ bata, lis, warnaGaris }: Busana, tempat: readonly (readonly [x: number, y: number, r: number])[]) =>
  tempat
    .map(([x, y, r], i) => bongkah(r, { bahan: i % 3 === 1 ? lis : bata, benih: i + 3, warnaGaris }, { x, y }))
    .join('');

/**
 * Straight at the left end and splintered at the right.
 */
function papanPatah(bahan: Bahan, letak: Letak): string {
  const corak =
    gores('M-20 -1h16m4 3h18', bahan[2], 0.9) +
    pulas(persegi(-13, -6, 6, 12), BAHAN.besi[1]) +
    pulas(bulat(-10, 0, 1.3), BAHAN.emas[0]);
  return taruh(bidang('M-20 -5H14L20 -3L14 -1L21 2L13 3L16 5H-20Z', bahan, { garis: 1.5, bayang: 1.4, corak }), letak);
}

/**
 * The finials are painted before the wall, which hides their feet, and the step after it, to cover
 * the foot of the door.
 */
const utuh = (busana: Busana) =>
  [-54, 54].map((x) => busana.pucuk({ x, y: -117 })).join('') +
  busana.pucuk({ y: -142, skala: 0.7 }) +
  badan(busana) +
  kala(busana, false, { y: -101 }) +
  undak(busana) +
  busana.tumbuh();

/** What is left of the wall inside a jagged line, with an outline along the break. */
function sisa(busana: Busana, patahan: string, tutup: string): string {
  // `patahan` is an open line and `tutup` carries on from its last point round the part that
  // stays, then closes it. The dark stroke goes first, outside the clip: the wall covers its inner
  // half and the outer half remains as the outline. The pale stroke inside shows the broken edge.
  return (
    gores(patahan, busana.warnaGaris, 4) +
    diDalam(patahan + tutup, badan(busana) + gores(patahan, busana.lis[0], 3.5, 0.8))
  );
}

function retak(busana: Busana): string {
  const celah = [
    'M44 -98L50 -84L43 -72L52 -58L47 -44',
    'M-38 -116L-44 -98L-58 -88L-52 -74L-64 -60',
    'M-66 -22L-56 -34L-60 -44',
    'M22 -134L14 -126L20 -118',
  ];
  const bolong = 'M3 -56L9 -62L12 -54L19 -59L21 -40L17 -30L13 -36L8 -28L4 -38Z';
  // Just the left pier keeps its finial, now tilted, since the break takes away the roof's peak
  // and the top of the right pier. Hole and cracks go on after the cut, so the face, step and
  // plants lie over them.
  return (
    busana.pucuk({ x: -55, y: -116, putar: -16 }) +
    sisa(busana, 'M10 -142L16 -132L25 -130L30 -120L39 -116L43 -101L53 -104L58 -92L70 -88', 'H90V10H-90V-160H10Z') +
    gores(bolong, busana.pintu[0], 2.5) +
    pulas(bolong, '#1A0E0A') +
    celah.map((d) => retakan(d, 2.2, busana.warnaGaris, busana.celah)).join('') +
    kala(busana, true, { y: -100, putar: -9 }) +
    undak(busana) +
    busana.tumbuh() +
    puing(busana, [
      [44, -5, 9],
      [30, -1, 6],
      [-42, -2, 6],
    ])
  );
}

/**
 * Draws the wall twice, cut once to a left stump and once to a right one, which leaves the way
 * open between about -24 and 25 at the foot. The face has dropped to the right stump, tilted and
 * shrunk, and the debris lies in front.
 */
const jebol = (busana: Busana) =>
  sisa(busana, 'M-70 -78L-61 -86L-55 -70L-45 -73L-41 -54L-33 -48L-30 -24L-24 -10', 'V10H-90V-78Z') +
  sisa(busana, 'M70 -48L62 -58L53 -47L46 -51L39 -34L32 -31L25 -10', 'V10H90V-48Z') +
  undak(busana) +
  papanPatah(busana.pintu, { x: -24, y: -24, putar: -58 }) +
  papanPatah(busana.pintu, { x: 8, y: -8, putar: -8 }) +
  kala(busana, true, { x: 46, y: -15, putar: 22, skala: 0.78 }) +
  puing(busana, [
    [-48, -9, 13],
    [-30, -4, 9],
    [-64, -2, 8],
    [22, -1, 6],
    [72, -2, 7],
    [-12, 0, 5],
  ]);

/**
 * Picked by the wall's index, so the order must match the list in `TEMBOK`; a further wall needs
 * an entry here, or drawing it fails. The second wall's glow sits at 8.5, -103, over the eyes of
 * the face that `utuh` places at -101.
 */
const HIASAN = [
  () =>
    sulur(44, { x: -70, y: -94 }) +
    sulur(26, { x: -62, y: -94 }, { benih: 3 }) +
    rimbun(11, 5, { x: -65, y: -101 }, { garis: 1 }),
  () =>
    setangkup(pendar(13, TEMBOK_2.mata, { x: 8.5, y: -103 }, 0.55)) +
    pulas(bulat(0, -8, 26, 9), gradasiBulat(0.5, 0.5, 0.5, ['#E9A8FF', 0, 0.8], ['#E9A8FF', 1, 0])),
];

/**
 * The index comes from `flatMap` and gives keys such as `tembok1-utuh`. All three states share
 * scale and width, from -84 to 84, so they line up when one replaces another. The burst state gets
 * no `HIASAN`, as what that hangs on is gone.
 */
const tembok = (busana: Busana, i: number) => [
  berdiri({
    kunci: `tembok${i + 1}-utuh`,
    logis: 0.47,
    kotak: [-84, -162, 84, 8],
    gambar: () => utuh(busana) + HIASAN[i](),
  }),
  berdiri({
    kunci: `tembok${i + 1}-retak`,
    logis: 0.47,
    kotak: [-84, -148, 84, 8],
    gambar: () => retak(busana) + HIASAN[i](),
  }),
  berdiri({ kunci: `tembok${i + 1}-jebol`, logis: 0.47, kotak: [-84, -92, 84, 12], gambar: () => jebol(busana) }),
];

/** Debris flies at less than half of its `logis`, so it is drawn large. */
const serpihan = (kunci: string, gambar: () => string) =>
  mengambang({
    kunci: `puing-${kunci}`,
    logis: 0.8,
    kotak: [-48, -48, 48, 48],
    // Doubling must stay within the box of 48 either way: a plank reaches about 21 from its
    // middle, so 42, and the crystal of 40 is lowered by 20 to centre it.
    gambar: () => taruh(gambar(), { skala: 2 }),
  });

/**
 * Six wall states and eight pieces of debris. The sand pieces shrink from 21 to 15, in brick and
 * cornice colours by turns, and each rock has its own seed so that no two share a shape by seed.
 */
export const TEMBOK = keluarga('tembok', [
  ...[TEMBOK_1, TEMBOK_2].flatMap(tembok),
  ...[0, 1, 2, 3].map((i) =>
    serpihan(`pasir-${huruf(i)}`, () =>
      bongkah(21 - i * 2, { bahan: i % 2 ? TEMBOK_1.lis : TEMBOK_1.bata, benih: 50 + i, garis: 2.2 }),
    ),
  ),
  ...[TEMBOK_2.bata, TEMBOK_2.lis].map((bahan, i) =>
    serpihan(`ungu-${huruf(i)}`, () =>
      bongkah(21 - i * 4, { bahan, benih: 60 + i, garis: 2.2, warnaGaris: GARIS_UNGU }),
    ),
  ),
  serpihan('papan', () => papanPatah(BAHAN.kayu, { putar: -25 })),
  serpihan('kristal', () => prisma(40, { y: 20 }, 2.2)),
]);
