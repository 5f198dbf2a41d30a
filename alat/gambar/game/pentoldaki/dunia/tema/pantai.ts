// A fishing beach in the late afternoon, in centimetres.
import { taruh } from '../../../../lapis';
import { BAHAN, bulat, diDalam, geser, gores, pulas, ulang } from '../../gaya';
import { atapJerami, balok, corakPapan, dinding, jendela, type Kotak, pintu, tapak, tenda } from '../bangunan';
import { berdiri, KUAS_LATAR as kuas, lembarTema } from '../lembar';
import { daun, kelapa } from '../tumbuhan';

/**
 * The four red marks sit on the ring itself, left, right, top and bottom, 19 from its centre. They
 * are as wide as the ring's own stroke, 12, so a change to the radius or the stroke has to be made
 * in both paths.
 */
const pelampung = (x: number, y: number) =>
  kuas.batang(bulat(x, y, 19), BAHAN.putih, 12) +
  gores(`M${x - 19} ${y - 3}v6m38 0v-6M${x - 3} ${y - 19}h6m0 38h-6`, BAHAN.merah[1], 12);

/**
 * Strings are joined from back to front, so the floor beam at -102 to -86 comes after the walls
 * and hides their lower edge at -240 + 146 = -94. The ladder's rungs land at -68, -44 and -20.
 */
function pondok(): string {
  const badan: Kotak = [-136, -240, 272, 146];
  // The board is built upright on its own origin, so its stripe can simply run from 0 to -190, the
  // leaf's full length. It is tilted and moved beside the hut only when placed.
  const papanSelancar = kuas.padat(daun(0, 0, 190, -90, 0.2), BAHAN.kuning, {
    corak: gores('M0 0V-190', BAHAN.merah[1], 9),
  });
  return (
    tapak(190) +
    kuas.batang('M-124 -90L-40 -14M-40 -90L-124 -14M-126 -90V-4M-38 -90V-4M126 -90V-4', BAHAN.kayu, 11) +
    dinding(kuas, badan, BAHAN.toska, corakPapan(badan, BAHAN.toska[2])) +
    jendela(kuas, -76, -196, BAHAN.krem) +
    pintu(kuas, 76, -100, BAHAN.jingga) +
    pelampung(6, -160) +
    balok(kuas, [-160, -102, 320, 16], BAHAN.kayuMuda) +
    kuas.batang(`M52 -90V-4M102 -90V-4${ulang(3, (i) => `M52 ${-68 + 24 * i}h50`)}`, BAHAN.bambu, 7) +
    atapJerami(kuas, [-198, -368, 396, 146], 110) +
    taruh(papanSelancar, { x: 178, putar: -8 })
  );
}

/** An outrigger with a painted eye and a crab-claw sail. */
function jukung(): string {
  // Each band takes the middle tone of its material and fans out from near the sail's lower
  // corner: the far ends lie at -150, -242 and -334.
  const belang = [BAHAN.merah, BAHAN.kuning, BAHAN.toska].map(([, warna], i) =>
    gores(`M110 -84L${-150 + 4 * i} ${-150 - 92 * i}`, warna, 30),
  );
  // The hull follows the mast and sail because it has to cover the mast's foot at -60. The two
  // arms and the bamboo float come last, and the float at -4 covers the arms' ends at -8.
  return (
    tapak(190) +
    kuas.batang('M40 -60V-220', BAHAN.kayu, 9) +
    kuas.padat('M120 -84L-60 -336Q-70 -220 -168 -140Z', BAHAN.putih, { bulat: 12, corak: belang.join('') }) +
    kuas.batang('M-64 -340L122 -82L-174 -138', BAHAN.bambu, 7) +
    kuas.padat(
      'M-204 -118Q-170 -66 -120 -68H130Q176 -70 208 -110Q200 -78 186 -62L208 -54Q160 -12 110 -12H-110Q-186 -20 -204 -118Z',
      BAHAN.putih,
      {
        corak:
          gores('M-204 -110Q-170 -58 -120 -60H130Q176 -62 208 -104', BAHAN.biru[1], 18) +
          gores('M-170 -18H170', BAHAN.merah[1], 16),
      },
    ) +
    kuas.keping(bulat(150, -44, 9), '#FFFFFF') +
    pulas(bulat(152, -44, 5), '#2A120E') +
    kuas.batang('M-70 -68q-30 0 -34 60M80 -68q-30 0 -34 60', BAHAN.kuning, 8) +
    kuas.bambu([-160, -4], [130, -4], 13)
  );
}

/**
 * Pole and canopy share one group so that they lean together, while the chair and the coconut stay
 * level. The straw is drawn before the coconut, which hides its lower end.
 */
const payung = () =>
  tapak(130) +
  taruh(kuas.batang('M0 0V-254', BAHAN.putih, 7) + tenda(kuas, [-130, -244, 260, 62], 116, BAHAN.merah, 5), {
    putar: -7,
    x: 16,
  }) +
  kuas.batang('M-96 -34V-4M0 -34V-4', BAHAN.kayu, 7) +
  kuas.batang('M-126 -92L-88 -38H16', BAHAN.toska, 14) +
  kuas.batang('M88 -40l8 -28l14 -4', BAHAN.jambon, 4, 0.6) +
  kuas.padat(bulat(84, -24, 25, 23), BAHAN.daun, { corak: pulas(bulat(84, -45, 16, 8), BAHAN.krem[0]) });

/**
 * The fish hangs head up from (x, y), and its tail ends 68 lower.
 */
const ikanAsin = (x: number, y: number) =>
  kuas.padat([daun(x, y, 56, 90, 0.25), `M${x} ${y + 46}l12 22h-24Z`], BAHAN.baja, { bulat: 5, garis: 0.7 }) +
  pulas(bulat(x, y + 15, 2.6), '#2A120E');

function jala(): string {
  const bentuk = 'M-146 -200Q-50 -170 40 -200L52 -60Q0 -10 -50 -46Q-100 -14 -150 -66Z';
  // Two sets of diagonals 22 apart cross into a mesh. They run well past the net's outline, so
  // they must be drawn through diDalam.
  const mata = ulang(20, (i) => `M${-340 + 22 * i} -210l200 200M${-140 + 22 * i} -210l-200 200`);
  // The five floats are placed by hand along the lower edge of bentuk and must be moved whenever
  // that edge changes.
  return (
    tapak(160) +
    [-150, 150].map((x) => kuas.bambu([x, -4], [x, -216], 11)).join('') +
    kuas.bambu([-160, -200], [160, -200], 9) +
    pulas(bentuk, BAHAN.toska[1], 0.35) +
    diDalam(bentuk, gores(mata, BAHAN.toska[2], 3.4)) +
    kuas.rinci(bentuk) +
    [
      [-146, -66],
      [-98, -38],
      [-50, -46],
      [2, -34],
      [50, -60],
    ]
      .map(([x, y]) => kuas.padat(bulat(x, y, 11), BAHAN.jingga, { bulat: 5, garis: 0.7 }))
      .join('') +
    ikanAsin(80, -192) +
    ikanAsin(118, -186)
  );
}

/**
 * Both palms are shifted against their lean, so the crown comes near the middle: -60 + 70 = 10 and
 * 50 - 56 = -6.
 */
export const LEMBAR_PANTAI = lembarTema('pantai', 1004, 126.96, [
  berdiri('pondok-pantai', 420, 390, pondok),
  berdiri('kelapa-1', 420, 600, () => geser(-60, 0, tapak(60) + kelapa(kuas, 70, -440, 180))),
  berdiri('kelapa-2', 350, 480, () => geser(50, 0, tapak(54) + kelapa(kuas, -56, -340, 150))),
  berdiri('perahu-cadik', 430, 362, jukung),
  berdiri('payung-pantai', 300, 276, payung),
  berdiri('jala', 344, 240, jala),
]);
