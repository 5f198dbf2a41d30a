// The balloon fairy.
import { taruh } from '../../../../lapis';
import { tumpal } from '../../dunia/ragam';
import { BAHAN, type Bahan, batang, bidang, bulat, gores, kilau, pulas, segi, ulang } from '../../gaya';
import { kartuWajah, pahlawan, type Sosok, samping, type Tokoh } from '../baris';
import { dari, di, sulur, type Titik } from '../bentuk';
import { ikatBalon } from '../properti/balon';
import * as anggota from './anggota';
import { coret, hiasan, KANAN, KIRI, padat, type Raut, type Sikap } from './anggota';

/**
 * Draws a winged figure in a petal dress who holds a star wand in one hand and a bunch of balloons
 * in the other. Face, wings, dress and wand are drawn around their own origins, and `peri` sets
 * them on the joints of a pose, from the wings at the back to the head in front. Balloon places
 * are given in the picture's coordinates, turned into offsets from the hand and passed to
 * `ikatBalon`, which also draws the strings. `PERI` collects one full picture, two side poses and
 * the face card.
 */
const RAMBUT: Bahan = ['#FFF3A6', '#FFCB3D', '#DE8A1A'];
const KULIT: Bahan = ['#FFEBD2', '#FFD0A3', '#EBA272'];
const GAUN: Bahan = ['#FFB878', '#FF7A2F', '#D24A1E'];
const SAYAP: Bahan = ['#FFFFFF', '#BDF1FF', '#6FCBF2'];
/**
 * Used twice in `peri`: the offsets are divided by it and the bunch is enlarged by it. Changing it
 * resizes the balloons but leaves them in their places.
 */
const SKALA_BALON = 3.9;

function wajah(raut: Raut): string {
  const gaya = { iris: BAHAN.naik, lirik: [0.12, -0.08], besar: 0.9 } as const;
  // Just the left eye depends on the expression: open for 'seru', otherwise closed in a wink. The
  // other eye and the mouth stay the same.
  const kiri = raut === 'seru' ? anggota.mata([-20, 8], [17, 20], gaya) : anggota.mataTerpejam([-20, 8], 17);
  return (
    anggota.pipi(-38, 36, 15) +
    anggota.pipi(58, 32, 11) +
    kiri +
    anggota.mata([42, 5], [15, 19], gaya) +
    coret('M-36 -6l-9 -5M-39 2l-9 -2M55 -11l8 -6', 3.6) +
    gores('M13 24q5 3 8 -2', KULIT[2], 3.4) +
    anggota.mulut('M-6 36Q14 43 34 33Q30 58 14 58T-6 36Z', [15, 57, 15])
  );
}

/**
 * Five petals stand 72 degrees apart, 10 from the middle. With a radius of 8, neighbours whose
 * middles are about 11.8 apart overlap, so the ring closes without gaps, and the dot covers the
 * centre.
 */
function melati(x: number, y: number): string {
  const kelopak = ulang(5, (i) => bulat(...dari({ x, y, putar: 72 * i }, [0, -10]), 8));
  return hiasan(kelopak, BAHAN.gading) + pulas(bulat(x, y, 5), BAHAN.turun[0]);
}

function kepala(raut: Raut): string {
  const sanggul = padat(
    bulat(-24, -92, 33, 29),
    RAMBUT,
    gores('M-44 -96q14 -20 36 -8M-30 -90q8 -8 18 -2', RAMBUT[2], 3),
  );
  const belakang =
    'M-84 10C-100 -60 -50 -88 4 -86C62 -84 96 -50 84 8C86 26 90 36 98 40Q84 60 58 54H-56C-76 60 -96 58 -106 42C-88 38 -84 26 -84 10Z';
  const muka = 'M-70 -10C-70 -56 -36 -72 4 -72S74 -52 74 -6C78 40 48 68 10 68S-70 42 -70 -10Z';
  const poni =
    'M-78 6C-90 -56 -44 -88 6 -86C58 -84 90 -50 80 -2C70 -14 60 -30 54 -48C42 -34 26 -28 8 -28C14 -34 17 -40 18 -48C-2 -30 -30 -25 -54 -25C-60 -12 -68 0 -78 6Z';
  const helai =
    gores('M-52 -52Q-34 -72 -8 -72M6 -72h10', '#FFFFFF', 6, 0.8) +
    gores('M18 -48q6 -12 6 -22M54 -48q-2 -12 -10 -20', RAMBUT[2], 3);
  // The bun and back hair go first, then the ear, whose inner end the face covers. The fringe
  // appears twice: moved down by 9 and half transparent it is the shadow on the skin, and after
  // the features it is the hair itself. The shadow reuses `poni`, so a new fringe brings its own
  // shadow. The back hair takes a deeper middle tone than the fringe to stay apart from it.
  return (
    sanggul +
    padat(belakang, [RAMBUT[1], '#F0A826', RAMBUT[2]]) +
    padat('M-62 2Q-88 -4 -108 -22Q-104 22 -64 32Z', KULIT, gores('M-94 -2q10 14 22 18', KULIT[2], 4), 4) +
    padat(muka, KULIT, taruh(pulas(poni, KULIT[2], 0.5), { y: 9 }), 6) +
    wajah(raut) +
    padat(poni, RAMBUT, helai, 6) +
    melati(-62, -56)
  );
}

/**
 * One wing with its root at the origin, spreading to the right; the caller mirrors it for the
 * other side. The lower wing comes first so that the upper one overlaps it at the root. `urat`
 * holds the veins of both wings in one string, and both shapes receive the whole of it.
 */
function sayap(): string {
  const urat = gores('M0 0Q60 -50 112 -70M44 -34l14 -34M66 -47l36 4M0 4Q44 20 76 42', '#FFFFFF', 4);
  const gaya = { garis: 4, warnaGaris: BAHAN.naik[2], bayang: 8, corak: urat };
  return (
    bidang('M0 4C40 -8 100 10 98 48C94 76 30 62 0 4Z', SAYAP, gaya) +
    bidang('M0 0C14 -70 110 -122 140 -90C160 -50 90 6 0 0Z', SAYAP, gaya)
  );
}

function gaun(): string {
  const rok = 'M-25 6H25Q56 26 62 56Q46 68 32 58Q18 76 0 62Q-18 76 -32 58Q-48 66 -62 54Q-54 24 -25 6Z';
  const corak = tumpal(-64, 66, 128, 8, -20, BAHAN.emas[1]) + gores('M-14 16l-14 26M14 16l14 26', GAUN[2], 3);
  // The skirt starts at y 6 and the bodice ends at 12, so the bodice overlaps the waist. The green
  // sash then hides the seam, and the gold clasp sits on the sash.
  return (
    padat(rok, GAUN, corak, 6) +
    padat('M-28 -40Q0 -50 28 -40Q33 -14 25 12H-25Q-33 -14 -28 -40Z', GAUN, '', 6) +
    hiasan(sulur([-25, 9, 6], [0, 13, 7], [25, 9, 6]), BAHAN.daun) +
    hiasan(bulat(4, 13, 8), BAHAN.emas)
  );
}

function tongkat(): string {
  // Ten corners at steps of 36 degrees around [0, -76], with radius 26 for even and 13 for odd
  // ones. Corner 0 is the top tip at y -102; corner 5 is an inner one at -63, which just meets the
  // stick's end at -64.
  const bintang = Array.from({ length: 10 }, (_, i) => dari({ y: -76, putar: 36 * i }, [0, i % 2 ? -13 : -26]));
  return batang('M0 16V-64', BAHAN.kayu, 7, 3.5) + padat(segi(bintang), BAHAN.emas, '', 4) + kilau(-5, -81, 8);
}

/**
 * Each arm brings its own hand, drawn last. The wand and the strings therefore have to be stacked
 * before the arms, or they would lie over the fingers. The puffed sleeve is a ball at the shoulder
 * that hides the arm's upper end.
 */
function lengan(sikap: Sikap, sisi: number): string {
  const bahu = anggota.sendi(sikap, [26, -28], sisi);
  return (
    padat(anggota.tungkai(bahu, sikap.lengan[sisi], [12, 11, 9]), KULIT, '', 4) +
    padat(bulat(...bahu, 15), GAUN, '', 4) +
    anggota.tanganDi(sikap.lengan[sisi], sisi, KULIT, 0.68)
  );
}

function kaki(sikap: Sikap, sisi: number): string {
  // The knee is skipped here because `tungkai` gets the whole leg; just the heel and the shoe's
  // turn are needed separately.
  const [, tumit, putar] = sikap.kaki[sisi];
  const sepatu =
    padat(sulur([-2, 2, 12], [14, 7, 10], [29, 1, 3]), BAHAN.ungu, '', 4) + hiasan(bulat(31, -3, 4), BAHAN.emas);
  const paha = anggota.tungkai(anggota.sendi(sikap, [16, 40], sisi), sikap.kaki[sisi], [16, 13, 9]);
  return padat(paha, BAHAN.turun, '', 5) + taruh(sepatu, di(tumit, putar));
}

/** `balon` are the balloons' places, the topmost last; their strings run to her right hand. */
function peri(sikap: Sikap, balon: readonly Titik[]): Sosok {
  // Takes the hand, the second entry of each arm, from both sides: `kiri` holds the wand and
  // `kanan` the strings.
  const [[, kiri], [, kanan]] = sikap.lengan;
  // Offsets are shrunk here because the whole bunch is enlarged later. In `TERBANG` the hand is at
  // [292, 408] and the last balloon at [230, 115], which gives about [-15.9, -75.1]; times 3.9
  // that leads back to the balloon's place.
  const dariTangan = balon.map(([x, y]): Titik => [(x - kanan[0]) / SKALA_BALON, (y - kanan[1]) / SKALA_BALON]);
  // The wings share the body's placement, so they tilt with the dress; the second one is turned by
  // 22 so that the pair is not symmetrical. The balloons follow directly, behind legs, dress and
  // head.
  const gambar = () =>
    anggota.tumpuk(
      taruh(
        taruh(sayap(), { x: -14, y: -14, cermin: true }) + taruh(sayap(), { x: 14, y: -4, putar: 22 }),
        anggota.letakBadan(sikap),
      ),
      anggota.bawa((garis) => ikatBalon(dariTangan, garis), di(kanan, 0, SKALA_BALON)),
      kaki(sikap, KIRI),
      kaki(sikap, KANAN),
      taruh(gaun(), anggota.letakBadan(sikap)),
      taruh(tongkat(), di(kiri, -24)),
      lengan(sikap, KIRI),
      lengan(sikap, KANAN),
      taruh(kepala(sikap.raut), anggota.letakKepala(sikap)),
    );
  // The last balloon's place goes in with the pose, so `balon` must not be empty. The order of the
  // list matters in other ways too: `ikatBalon` picks colours by index and draws later balloons
  // over earlier ones.
  return { gambar, titik: anggota.titikSikap(sikap, balon[balon.length - 1]) };
}

// biome-ignore format: a line for the body, one for the arms, one for the legs
const TERBANG = peri({
  kepala: [[171, 390], -7], badan: [[180, 500], 10], raut: 'seru',
  lengan: [[[116, 500], [74, 508], 'kepal'], [[258, 462], [292, 408], 'kepal']],
  kaki: [[[134, 582], [92, 596], 104], [[204, 580], [176, 604], 40]],
}, [[122, 168], [338, 150], [290, 236], [230, 115]]);

// biome-ignore format: as above
const MELAYANG = peri({
  kepala: [[0, -270], 5], badan: [[0, -160], -4], raut: 'ancang',
  lengan: [[[-62, -150], [-104, -160], 'kepal'], [[76, -176], [116, -214], 'kepal']],
  kaki: [[[-22, -76], [-38, -36], 60], [[52, -94], [26, -60], 60]],
}, [[196, -380], [110, -440]]);

// biome-ignore format: as above
const MELEPAS = peri({
  kepala: [[14, -268], -4], badan: [[-4, -160], 22], raut: 'seru',
  lengan: [[[-74, -186], [-116, -184], 'kepal'], [[76, -170], [132, -198], 'buka']],
  kaki: [[[-70, -92], [-116, -84], 110], [[-10, -72], [-52, -44], 80]],
}, [[150, -440], [226, -364]]);

/**
 * Each frame has to hold the balloons as well as the body. They are drawn 3.9 times their own
 * size, so a balloon 16 wide on each side takes about 62 units either way, before its outline.
 */
export const PERI: Tokoh = {
  utuh: { 'pahlawan-naik1': pahlawan('naik1-balon-peri.pahlawan', [418, 640], TERBANG, { sub: 'bonus' }) },
  aksi: [
    samping('naik1-balon-peri.samping-A', [-180, -524, 280, 8], 0.55, MELAYANG),
    samping('naik1-balon-peri.samping-B', [-190, -524, 310, 8], 0.55, MELEPAS),
  ],
  kartu: kartuWajah('naik1', () => kepala('seru'), [-4, -22], 0.57),
};
