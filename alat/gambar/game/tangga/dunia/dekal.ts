// What is scattered over the stair: plants, lamps, banners, cracks and the signpost.
import { buatAcak } from '../../../../../sv-game/shared/acak';
import { pendar } from '../../../bentuk/benda';
import { gradasiBulat } from '../../../cat';
import { taruh } from '../../../lapis';
import { BAHAN, type Bahan, batang, bidang, bulat, GARIS, gores, persegi, pulas, ulang } from '../gaya';
import { akarCadas, bongkah, CADAS, type RupaBatu, retakan } from './cadas';
import { ASAL, berdiri, huruf, keluarga, mengambang } from './keping';
import { bambu, kawung, megamendung, permata, pilin, rumbai, setangkup, tumpal, ukel } from './ragam';
import { bunga, DAUN_TUA, daun, rimbun, sulur } from './tumbuhan';

const LUMUT: Bahan = ['#D4E878', '#8CB848', '#54843A'];
/**
 * The lamp's foot, shared by the drawing and the frame's `alasTengah` point so that the two cannot
 * drift apart.
 */
const ALAS_LENTERA = 38;

/**
 * Hangs down from the origin. The glass is painted before its cap and foot, which cover its cut
 * upper and lower edges.
 */
function lentera(): string {
  const kaca = 'M-7 16H7Q12 25 7 34H-7Q-12 25 -7 16Z';
  const kuningan = { garis: 1.3, bayang: 1.1 };
  return (
    batang('M0 0V8', BAHAN.perunggu, 1.3, 1) +
    gores(kaca, GARIS, 2.8) +
    pulas(kaca, gradasiBulat(0.5, 0.55, 0.6, '#FFFFFF', '#FFE27A', '#FF8A2F')) +
    pulas('M0 20Q5 27 0 31Q-5 27 0 20Z', '#FF9F1C') +
    gores('M-3.5 16Q-7 25 -3.5 34M3.5 16Q7 25 3.5 34', BAHAN.perunggu[2], 1) +
    bidang('M-12 14Q-4 14 -2 7H2Q4 14 12 14Q10 18 7 18H-7Q-10 18 -12 14Z', BAHAN.turun, kuningan) +
    bidang(bulat(0, 6.5, 2.2), BAHAN.emas, kuningan) +
    bidang(`M-8 33H8L6 ${ALAS_LENTERA}H-6Z`, BAHAN.perunggu, kuningan)
  );
}

/**
 * Height of the basket's mouth. The rim is drawn from it and the `api` point is placed by it, so
 * both move together.
 */
const MULUT_OBOR = -40;

/** Its own flame is small enough to hide behind the one that the game animates. */
function obor(): string {
  // Six pairs of crossing strands, 4 apart, each 12 across and 14 down. They spill past the
  // basket, whose outline has to trim them.
  const anyaman = ulang(6, (i) => gores(`M${i * 4 - 16} -40l12 14M${i * 4 - 4} -40l-12 14`, BAHAN.kayu[2], 0.8, 0.8));
  // The flame comes after the pole and before the basket, so it seems to rise from inside.
  return (
    bambu(30, 4.5) +
    bidang('M0 -56Q7 -46 5 -41Q0 -36 -5 -41Q-7 -46 0 -56Z', ['#FFD25A', '#FF7A2F', '#E0403A'], {
      garis: 1,
      bayang: 1,
    }) +
    pulas('M0 -49Q4 -43 0 -40Q-4 -43 0 -49Z', '#FFE9A0') +
    bidang('M-7 -39H7L3.5 -26H-3.5Z', BAHAN.bambu, { garis: 1.4, bayang: 1.4, corak: anyaman }) +
    batang(`M-6.5 ${MULUT_OBOR + 1}h13`, BAHAN.kayu, 2.6, 1.2) +
    batang('M-3 -25h6M2 -25q5 3 4 8', BAHAN.turun, 2, 1)
  );
}

/**
 * `corak` is given in the banner's own coordinates, with the cloth between about x 1 and 25. Hem
 * and fold shadow are laid over it, so they stay visible on any pattern. The straight bamboo comes
 * after the bent tip and covers the joint, as it reaches 62 and the tip starts at 60.
 */
function umbul(kain: Bahan, corak: string): string {
  const tiang = 'M0 -60Q0 -100 17 -108';
  const d = 'M1 -28V-66Q2 -98 16 -106Q14 -90 20 -74Q26 -58 21 -44Q18 -32 25 -18Q10 -20 1 -28Z';
  const lipatan = pulas('M12 -80Q20 -60 13 -44Q10 -32 16 -18H30V-80Z', '#1A0E2A', 0.16);
  return (
    bidang(d, kain, { garis: 1.5, bayang: 1.6, corak: corak + gores(d, BAHAN.emas[1], 3) + lipatan }) +
    batang(tiang, BAHAN.bambu, 2.6, 1.4) +
    bambu(62, 4) +
    rumbai({ x: 19, y: -109 }, BAHAN.emas) +
    batang('M-2 -30h5M-2 -62h5', BAHAN.turun, 1.8, 0.9)
  );
}

/** Flat cushions of moss with a fern's fronds. */
function lumut(lebar: number, benih: number): string {
  // One random stream feeds the fronds first, then the cushions, then the specks, so an added or
  // removed draw changes everything after it.
  const acak = buatAcak(benih);
  const gaya = { garis: 0.7, warnaGaris: '#3A4A1E', bayang: 1.1 };
  const pakis = ulang(4, (i) =>
    daun(
      8 + acak() * 5,
      { x: -lebar * 0.4, y: -1, putar: -150 + i * 32 },
      { bahan: i % 2 ? DAUN_TUA : BAHAN.daun, garis: 0.6 },
    ),
  );
  // `lebar` is a half width: the seven cushions run from -`lebar` to +`lebar`. With 13 the
  // outermost can reach 17.8, which the frame's box of 20 to either side still holds.
  const bantal = ulang(7, (i) =>
    bulat((i / 3 - 1) * lebar, 1.6 - (i % 2) * 2 + acak(), 2.4 + acak() * 2.4, 2 + acak()),
  );
  const corak = ulang(9, (i) => pulas(bulat((i / 4 - 1) * lebar, acak() * 4 - 1.5, 1.1, 0.7), LUMUT[i % 3 ? 0 : 2]));
  return (
    pakis +
    bidang(bantal + bulat(0, 1, lebar, 2.4), LUMUT, { ...gaya, corak }) +
    bidang(bulat(lebar * 0.5, 7, 2.2, 1.5), LUMUT, gaya)
  );
}

function melati(kembang: readonly (readonly [x: number, y: number, r: number])[]): string {
  // Six leaves fan from -172 to -7 degrees behind the blossoms. Each blossom is turned by nine
  // times its x, so they do not all face the same way.
  const dedaunan = ulang(6, (i) => daun(14, { y: -1, putar: -172 + i * 33 }, { bahan: i % 2 ? BAHAN.daun : DAUN_TUA }));
  return dedaunan + kembang.map(([x, y, r]) => bunga(r, { x, y, putar: x * 9 })).join('');
}

/**
 * Each pair is the main crack followed by its branches. `sepasang` picks them by position, so
 * swapping the two would swap their thickness.
 */
const RETAK = [
  ['M-9 -11L-4 -5L-6 -1L1 3L0 7L6 12', 'M-4 -5L3 -7L7 -11M1 3L7 1L11 3M-6 -1L-11 3'],
  ['M8 -12L3 -6L5 -2L-2 1L-3 6L-9 10', 'M5 -2L11 1M-2 1L-7 -3L-11 -2M-3 6L2 9L2 12'],
];

/** The middle of the board, where the game writes the step: 41, 34 in the frame's pixels. */
const PAPAN = { logis: 0.62, x: 41, y: 34, tinggi: 33 };

/**
 * The board is centred on y -33. The frame's box starts 41 * 0.62 = 25.42 to the left and 34 *
 * 0.62 = 21.08 above that centre, so pixel 41, 34 falls on it. Changing `PAPAN` moves drawing, box
 * and point together.
 */
function tiangPenanda(): string {
  const y = -PAPAN.tinggi;
  const serat = gores(`M-22 ${y - 4}h17m6 0h20M-22 ${y + 4}h9m6 0h28`, BAHAN.kayu[2], 0.8, 0.6);
  const paku = setangkup(pulas(bulat(19, y - 7, 1.1) + bulat(19, y + 7, 1.1), BAHAN.emas[0]));
  return (
    batang(`M-13 ${y + 9}L0 ${y + 20}L13 ${y + 9}`, BAHAN.kayu, 2.4, 1.3) +
    bidang(persegi(-2.6, y, 5.2, -y - 3), BAHAN.kayu, { garis: 1.6, bayang: 1.2 }) +
    bidang(`M-12 ${y - 10}Q-4 ${y - 12} 0 ${y - 18}Q4 ${y - 12} 12 ${y - 10}Z`, BAHAN.emas, {
      garis: 1.5,
      bayang: 1.2,
    }) +
    bidang(persegi(-23, y - 11, 46, 22, 4), BAHAN.kayu, { garis: 1.8, bayang: 2, corak: serat + paku }) +
    ulang(3, (i) => daun(10, { x: 5, y: -1, putar: -75 + i * 30 }, { garis: 0.8 })) +
    bidang('M-8 1L-6 -6H6L8 1Z', BAHAN.batu, { garis: 1.5, bayang: 1.4 })
  );
}

const ukiranPuncak = () =>
  setangkup(ukel({ x: 4, y: -3, skala: 0.5, putar: 25 }, BAHAN.emas, 2.4)) +
  bidang('M0 -25Q3 -18 6 -13Q8 -5 0 -4Q-8 -5 -6 -13Q-3 -18 0 -25Z', BAHAN.emas, { garis: 1.5, bayang: 1.6 }) +
  pulas(bulat(0, -11, 2.2, 3), BAHAN.turun[1]) +
  bidang(persegi(-6, -4, 12, 4, 2), BAHAN.perunggu, { garis: 1.4, bayang: 1 });

/**
 * The origin is the corner itself, and the two arms run 18 to the right and 18 down.
 */
const ukiranSudut = () =>
  bidang('M0 0H18Q16 5 11 4Q12 11 4 11Q5 16 0 18Z', BAHAN.emas, {
    garis: 1,
    bayang: 1,
    corak: gores(pilin(5.5, 5, 3.8), BAHAN.emas[2], 1),
  }) + permata(1.5, 1.5, 1.3, BAHAN.turun, 0.6);

/** Rocks that hang from the bottom of a block; the boulders on top hide the seam. */
export function dasarBalok(rupa: RupaBatu): string {
  // Size and place of the boulders come from this stream, while each boulder's shape has its own
  // seed, `benih + i`, so the three differ.
  const acak = buatAcak(rupa.benih);
  const batu = [-21, 20, -2].map((x, i) =>
    bongkah(8 + acak() * 5, { ...rupa, benih: rupa.benih + i, garis: 1.3 }, { x: x + acak() * 3, y: acak() * 4 }),
  );
  return akarCadas(56, 46, rupa) + batu.join('');
}

/**
 * Blossoms as x, y and radius, one list for each variant. `sepasang` looks up its number here and
 * in `RETAK`, so a third variant needs an entry in both.
 */
const VARIAN_MELATI = [
  [
    [-6, -8, 4.4],
    [5, -12, 5],
    [4, -4, 3.4],
  ],
  [
    [-3, -13, 4.6],
    [7, -7, 4],
    [-7, -4, 3.4],
    [0, -5, 3],
  ],
] as const;

/**
 * Builds variant `i`, 0 or 1, of the four plants and cracks. The number is also used as a switch
 * and in sizes, so it is more than a label.
 */
const sepasang = (i: number) => [
  berdiri({
    kunci: `lumut-${huruf(i)}`,
    logis: 0.34,
    kotak: [-20, -16, 20, 11],
    gambar: () => lumut(13 - 3 * i, 3 + i),
  }),
  berdiri({
    kunci: `melati-${huruf(i)}`,
    logis: 0.3,
    kotak: [-16, -20, 16, 4],
    gambar: () => melati(VARIAN_MELATI[i]),
  }),
  mengambang({
    kunci: `retak-${huruf(i)}`,
    logis: 0.16,
    kotak: [-13, -14, 13, 14],
    // The thin branches go first, and the main crack then covers the points where they start.
    gambar: () => retakan(RETAK[i][1], 0.9) + retakan(RETAK[i][0], 1.6),
  }),
  mengambang({
    kunci: `sulur-${huruf(i)}`,
    logis: 0.36,
    kotak: [-19, -8, 19, 56],
    titik: { gantung: ASAL },
    // Variant 0 hangs its vines at x 7 and -3, variant 1 at the mirrored places with a shorter
    // long vine. Only variant 1 has blossoms, at 4, 4; -5, 14; and 4, 24. The tuft of leaves is
    // painted over the vines' tops.
    gambar: () =>
      sulur(24, { x: i ? -7 : 7 }, { benih: 4 }) +
      sulur(i ? 36 : 46, { x: i ? 3 : -3 }, { benih: i }) +
      rimbun(11, 5, {}, { garis: 1, benih: 7 }) +
      (i ? ulang(3, (j) => bunga(3.2, { x: 4 - (j % 2) * 9, y: 4 + j * 10 }, ['#FFE0F0', '#FF8FC0', '#D1478F'])) : ''),
  }),
];

/**
 * Both banners share this box, since `umbul` gives them the same outline and only cloth and
 * pattern differ.
 */
const KOTAK_UMBUL = [-6, -112, 29, 3] as const;

export const DEKAL = keluarga('dekal', [
  ...sepasang(0),
  ...sepasang(1),
  mengambang({
    kunci: 'lentera',
    logis: 0.42,
    kotak: [-18, -3, 18, 43],
    titik: { gantung: ASAL, atasTengah: ASAL, alasTengah: [0, ALAS_LENTERA] },
    // The glow lies behind the lamp. With radius 18 round y 25 it reaches x 18 and y 43, exactly
    // the box's edges, so a larger glow needs a larger box.
    gambar: () => pendar(18, '#FFD678', { y: 25 }, 0.7) + lentera(),
  }),
  berdiri({ kunci: 'obor-bambu', logis: 0.4, kotak: [-11, -59, 11, 3], titik: { api: [0, MULUT_OBOR] }, gambar: obor }),
  berdiri({
    kunci: 'tiang-penanda',
    logis: PAPAN.logis,
    kotak: [-PAPAN.x * PAPAN.logis, -PAPAN.tinggi - PAPAN.y * PAPAN.logis, PAPAN.x * PAPAN.logis, 4],
    titik: { papan: [0, -PAPAN.tinggi] },
    gambar: tiangPenanda,
  }),
  berdiri({ kunci: 'ukiran-puncak', logis: 0.42, kotak: [-15, -28, 15, 3], gambar: ukiranPuncak }),
  mengambang({ kunci: 'ukiran-sudut', logis: 0.2, kotak: [-2, -2, 20, 20], gambar: ukiranSudut }),
  berdiri({
    kunci: 'umbul-kawung',
    logis: 0.36,
    kotak: KOTAK_UMBUL,
    gambar: () => umbul(BAHAN.turun, kawung(1, -106, 27, 72, 9, '#FFE9C2') + tumpal(1, -34, 24, 4, 10, BAHAN.emas[1])),
  }),
  berdiri({
    kunci: 'umbul-megamendung',
    logis: 0.36,
    kotak: KOTAK_UMBUL,
    // Six clouds, 12 apart from y -90 to -30, step between x 9 and 14.
    gambar: () =>
      umbul(
        ['#3FA8E0', '#1F66B8', '#173F88'],
        ulang(6, (i) => megamendung({ x: 9 + (i % 2) * 5, y: -90 + i * 12, skala: 0.8 }, BAHAN.naik)),
      ),
  }),
]);

export const DASAR_BATU = keluarga(
  'sampel',
  [0, 1, 2].flatMap((i) => [
    mengambang({
      kunci: `dasar-batu-${huruf(i)}`,
      logis: 0.5,
      kotak: [-38, -14, 38, 50],
      // Seeds 11, 15 and 19 are 4 apart because `dasarBalok` also uses the next two numbers for
      // its boulders, so no two rocks share a seed.
      gambar: () => dasarBalok({ bahan: CADAS, benih: 11 + i * 4 }),
    }),
    berdiri({
      kunci: `lumut-sampel-${huruf(i)}`,
      logis: 0.5,
      kotak: [-34, -26, 34, 17],
      ciri: { cadangan: true },
      // Half widths 11, 13 and 15 are enlarged 1.6 times, so the widest run of cushions reaches 24
      // to either side before their own radii.
      gambar: () => taruh(lumut(11 + 2 * i, 9 + i), { skala: 1.6 }),
    }),
  ]),
);
