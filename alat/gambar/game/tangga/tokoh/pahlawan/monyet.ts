// The monkey with the banana peel. Like all of team TURUN he faces left.
import { taruh } from '../../../../lapis';
import { tumpal } from '../../dunia/ragam';
import { BAHAN, type Bahan, bulat, gores, pulas, ulang } from '../../gaya';
import { kartuWajah, type Sosok, samping, type Tokoh } from '../baris';
import { di, type Simpul, sulur, type Titik } from '../bentuk';
import { kulitTerbang } from '../properti/tanah';
import * as anggota from './anggota';
import { coret, hiasan, KANAN, KIRI, padat, type Raut, type Sikap } from './anggota';

/**
 * Draws a monkey in headband and loincloth, tail behind him, either grinning before the throw or
 * laughing as the peel flies. Each pose supplies joints, tail knots and a place for the peel; the
 * part functions turn these into strings that are stacked from back to front. The expression in
 * the pose does double duty: it picks the face and also the arm whose hand becomes the anchor
 * point. Changing it therefore changes more than the features.
 */
const BULU: Bahan = ['#C98A5E', '#965636', '#633222'];
const MUKA: Bahan = ['#FFE9D6', '#FFC9AE', '#E8987E'];

/**
 * The head is painted over the ears and hides their inner part. At x = -100 the ear reaches in to
 * -66, while the head's edge is at -94.
 */
const telinga = (x: number) =>
  padat(bulat(x, 6, 34, 38), BULU, hiasan(bulat(x, 8, 19, 23), ['#FFC9C0', '#F59A92', '#D06F6C']), 6);

/**
 * Both mouths are prepared up front, but just one is used. The left eye is the narrower of the
 * pair, which turns the face to the left.
 */
function wajah(raut: Raut): string {
  const gaya = { iris: BAHAN.kayu, lirik: [-0.3, 0.05], besar: 0.72 } as const;
  // The tooth shape is a rectangle wider and taller than the lips, so the grin is all teeth. The
  // lines in `gigi` divide them and have to be painted afterwards.
  const seringai = anggota.mulut('M-62 38Q-10 58 50 28Q44 76 -10 78Q-52 76 -62 38Z', [0, 0, 0], 'M-70 20H60V90H-70Z');
  const gigi = coret('M-54 56Q-8 72 42 50M-36 47v24M-12 50v27M12 46v27M32 39v22', 2.6);
  const tawa = anggota.mulut(
    'M-62 34Q-10 50 50 26Q46 92 -10 92Q-56 88 -62 34Z',
    [-8, 90, 30],
    'M-70 20H60V38Q-10 66 -70 44Z',
  );
  if (raut === 'seru') {
    return (
      anggota.mata([-42, -12], [19, 24], gaya) +
      anggota.mataTerpejam([22, -10], 21) +
      coret('M-62 -46q14 -12 32 -2M4 -30q18 -12 38 -6', 7) +
      tawa
    );
  }
  // The lid pairs are mirrored, [-0.8, -0.15] and [-0.15, -0.8], so the lids slant in opposite
  // directions like the brows above them.
  return (
    anggota.mata([-42, -10], [19, 23], { ...gaya, kelopak: [-0.8, -0.15] }) +
    anggota.mata([22, -12], [22, 25], { ...gaya, kelopak: [-0.15, -0.8] }) +
    coret('M-66 -38L-20 -20M-2 -22L48 -42', 8) +
    seringai +
    gigi
  );
}

function ikatKepala(): string {
  const ujung = sulur([84, -56, 9], [112, -84, 15], [146, -88, 2]) + sulur([84, -54, 9], [120, -52, 13], [146, -36, 2]);
  const kain = 'M-86 -46Q-84 -66 -72 -76Q0 -100 76 -74Q90 -60 92 -40Q0 -76 -86 -46Z';
  // The round knot goes last to cover the roots of both tails at x = 84 and the end of the band.
  return (
    padat(ujung, BAHAN.turun, '', 5) +
    padat(kain, BAHAN.turun, tumpal(-80, -60, 160, 8, -16, BAHAN.emas[1]), 5) +
    hiasan(bulat(86, -54, 13), BAHAN.turun)
  );
}

function kepala(raut: Raut): string {
  // Roots are 18 apart and tips 36, so the strands fan out: the tips stand at x = -42, -6 and 30
  // for i = 0, 1 and 2.
  const jambul = ulang(3, (i) =>
    sulur([-14 + 18 * i, -84, 16], [-20 + 22 * i, -114, 11], [-42 + 36 * i, -134 + 6 * i, 2]),
  );
  const cambang = sulur([70, 36, 20], [92, 54, 10], [108, 54, 2]) + sulur([-70, 36, 20], [-88, 54, 10], [-104, 56, 2]);
  // The muzzle grows with the laugh. Its lower edge moves from 92 to 102, leaving room below a
  // mouth that reaches down to 92 instead of 78.
  const topeng = bulat(-42, -14, 35, 42) + bulat(22, -16, 42, 44) + bulat(-8, 46, 74, raut === 'seru' ? 56 : 46);
  // Tuft and whiskers are joined to the head's path before `padat`, so they form one shape with it
  // instead of separate outlined pieces. The features follow the headband and the muzzle, which
  // would otherwise cover them.
  return (
    telinga(-100) +
    telinga(108) +
    padat(bulat(0, -6, 94, 90) + jambul + cambang, BULU) +
    hiasan(topeng, MUKA, anggota.pipi(46, 20, 15) + anggota.pipi(-68, 22, 10)) +
    ikatKepala() +
    wajah(raut) +
    pulas(bulat(-22, 22, 4.4, 5.6) + bulat(-6, 22, 4.4, 5.6), BULU[2]) +
    gores('M-28 13q13 -9 28 0', MUKA[2], 3.6)
  );
}

function badan(): string {
  const perut = pulas(bulat(-12, 22, 42, 58), MUKA[1]) + gores('M-18 48q5 6 10 0', MUKA[2], 4);
  const cawat = hiasan('M-80 62Q0 88 80 58V120H-80Z', BAHAN.ungu, tumpal(-76, 78, 152, 6, 18, BAHAN.emas[1]));
  // The loincloth starts at about y = 62 and comes after the belly, whose ellipse runs on to 80.
  return padat(
    'M-46 -72Q0 -88 48 -70C66 -20 78 30 66 76Q48 112 0 112T-66 76C-76 30 -64 -20 -46 -72Z',
    BULU,
    perut + cawat,
    11,
  );
}

const lengan = (sikap: Sikap, sisi: number) =>
  padat(anggota.tungkai(anggota.sendi(sikap, [42, -48], sisi), sikap.lengan[sisi], [24, 19, 17]), BULU, '', 7);

/**
 * The toes point to negative x, the way he faces, and share one shape with the sole. The leg is
 * painted after the foot and covers the ankle.
 */
function kaki(sikap: Sikap, sisi: number): string {
  const [, tumit, putar] = sikap.kaki[sisi];
  const jari = ulang(3, (i) => sulur([-14, 12, 12], [-54 + 3 * i, 2 + 10 * i, 8]));
  const telapak = padat(bulat(-4, 12, 28, 18) + jari, MUKA, coret('M-58 8l20 3M-56 18l18 1', 2.6), 5);
  const paha = anggota.tungkai(anggota.sendi(sikap, [34, 80], sisi), sikap.kaki[sisi], [32, 23, 17]);
  return taruh(telapak, di(tumit, putar)) + padat(paha, BULU, '', 7);
}

function monyet(sikap: Sikap, ekor: readonly Simpul[], kulit: Titik | null): Sosok {
  // The reverse of the grandfather's choice, since the monkey throws to the left. The peel's tilt
  // tests this index for truth: 20 in the wind-up, -40 in the throw.
  const pelempar = sikap.raut === 'seru' ? KIRI : KANAN;
  // The tail is first because it passes behind everything else. The peel comes before the hands so
  // that the holding fingers lie on top.
  const gambar = () =>
    anggota.tumpuk(
      padat(sulur(...ekor), BULU, '', 6),
      kaki(sikap, KIRI),
      kaki(sikap, KANAN),
      lengan(sikap, KIRI),
      lengan(sikap, KANAN),
      taruh(badan(), anggota.letakBadan(sikap)),
      taruh(kepala(sikap.raut), anggota.letakKepala(sikap)),
      kulit ? anggota.bawa(kulitTerbang, di(kulit, pelempar ? 20 : -40, 4.6)) : '',
      anggota.tanganDi(sikap.lengan[KIRI], KIRI, MUKA, 1.1),
      anggota.tanganDi(sikap.lengan[KANAN], KANAN, MUKA, 1.1),
    );
  return { gambar, titik: anggota.titikSikap(sikap, sikap.lengan[pelempar][1]) };
}

// biome-ignore format: a line for the body, one for the arms, one for the legs, one for the tail
const ANCANG = monyet({
  kepala: [[-6, -404], 8], badan: [[14, -240], 6], raut: 'ancang',
  lengan: [[[-104, -268], [-184, -310], 'buka'], [[166, -322], [202, -440], 'kepal']],
  kaki: [[[-92, -136], [-74, -34], 0], [[96, -112], [78, -34], 0]],
}, [[50, -160, 15], [150, -130, 14], [226, -170, 14], [228, -244, 13], [178, -252, 12], [176, -210, 11]], [216, -500]);

// biome-ignore format: as above
const LEMPAR: Sikap = {
  kepala: [[-48, -414], -8], badan: [[-4, -254], -16], raut: 'seru',
  lengan: [[[-146, -306], [-228, -384], 'buka'], [[110, -300], [150, -240], 'kepal']],
  kaki: [[[-66, -128], [-56, -34], 0], [[112, -128], [176, -104], -64]],
};

// biome-ignore format: a line
const EKOR_LEMPAR: readonly Simpul[] = [[50, -180, 15], [160, -190, 14], [222, -280, 14], [206, -390, 13], [150, -412, 12], [140, -366, 11]];

/**
 * LEMPAR stays a bare pose because it is drawn both with and without the peel, whereas ANCANG is
 * already a finished figure. The peel at x = -296 needs a left edge of -384; without it the box
 * stops at -296.
 */
export const MONYET: Tokoh = {
  aksi: [
    samping('turun1.monyet-samping-A', [-250, -590, 312, 8], 0.8, ANCANG),
    samping('turun1.monyet-samping-B', [-384, -590, 250, 8], 0.8, monyet(LEMPAR, EKOR_LEMPAR, [-296, -490])),
    samping('turun1.monyet-samping-B-tanpa-kulit', [-296, -590, 250, 8], 0.8, monyet(LEMPAR, EKOR_LEMPAR, null)),
  ],
  kartu: kartuWajah('turun1', () => kepala('seru'), [7, -14], 0.425),
};
