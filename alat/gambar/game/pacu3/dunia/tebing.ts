// The near bank: reeds and boulders at the water, and the backs of those who watch from this side.
import { TATA_DUNIA_PACU3 } from '../../../../../sv-game/lomba/pacu3/seni/tata';
import { gradasi } from '../../../cat';
import { type Bahan, bulat, geser, gores, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { berulangTiap } from '../../lomba/alam';
import { BAHAN, buatKuas, sapuan, tabung } from '../../lomba/gaya';
import { KULIT, RAMBUT } from '../../lomba/orang';
import { payung } from '../payung';
import { bunga } from '../ukiran';
import { lapisSungai } from './lapis';
import { daunLebar, RIMBUN, rumpun, tajuk, tanah } from './tanaman';

/**
 * Paints one stretch of river bank that repeats sideways and exports it as a single picture. The
 * function tebing works from back to front: the water's edge, sand and grass, then plants and
 * boulders along that edge, then parasols, spectators and leaves lower down, so nearer things
 * cover farther ones. The land and the plants on its edge read the same wavy line from tepi, and
 * scattered drawings go through di, which hands their x to the repeating helper.
 */
const { ulang: LEBAR, garisDasar: TINGGI } = TATA_DUNIA_PACU3.tebing;
const { padat, batang } = buatKuas(2.2);
const berulang = berulangTiap(LEBAR);
const di = (x: number, y: number, isi: string) => berulang(x, 90, geser(0, y, isi));
const bidang = (d: string | string[], bahan: Bahan, corak?: string) => padat(d, bahan, { bulat: 5, corak });

const BATU: Bahan = ['#D5DAD6', '#98A3A4', '#5F6C76'];
const GELAP: Bahan = ['#6FC062', '#38924E', '#1C5E40'];
/**
 * Both sines make a whole number of turns in one period, 5 and 13, so the line ends at the height
 * where it began; a fractional factor would leave a step at the seam. The result stays between 50
 * and 74.
 */
const tepi = (sudut: number) => 62 + 8 * Math.sin(5 * sudut) + 4 * Math.sin(13 * sudut + 1);

const batu = () =>
  bidang('M-34 6C-38 -18 -16 -30 4 -27S36 -12 33 6Z', BATU, sapuan([-24, -22], [-2, -26], [20, -22], 13, '#7CBF4E')) +
  bidang('M20 10C18 -6 34 -12 44 -8S56 2 54 10Z', BATU);

/**
 * Each brown head straddles the end of its stalk: the first stalk ends at y -44 and its head runs
 * from -38 to -54.
 */
const gelagah = () =>
  ulang(
    3,
    (i) =>
      gores(`M${i * 9 - 9} 0Q${i * 10 - 10} -30 ${i * 16 - 15} ${(i % 2) * -10 - 44}`, GELAP[2], 2) +
      pulas(tabung([i * 15 - 14, (i % 2) * -10 - 38, 3.6], [i * 17 - 16, (i % 2) * -10 - 54, 3.2]), '#8A5230'),
  ) + rumpun(52, GELAP);

const keladi = () =>
  [-165, -18, -128, -55, -92].map((putar, i) => daunLebar(56 + i * 2, 24, putar, i % 2 ? GELAP : RIMBUN)).join('');

/** What a spectator wears on the head, round its middle. */
const TUTUP_KEPALA: readonly (() => string)[] = [
  () => bidang('M-19 4C-24 -28 24 -28 19 4Q0 18 -19 4Z', RAMBUT),
  () =>
    bidang(
      'M0 -23C26 -23 24 8 20 18Q8 34 0 42Q-8 34 -20 18C-24 8 -26 -23 0 -23Z',
      BAHAN.jambon,
      gores('M-10 6Q0 18 10 6', BAHAN.jambon[2], 2),
    ),
  () =>
    bidang(
      'M0 -30L36 2Q0 14 -36 2Z',
      BAHAN.bambu,
      gores('M0 -30L-18 10M0 -30V10M0 -30L18 10M-19 -13Q0 -6 19 -13', BAHAN.bambu[2], 1.4),
    ),
  () =>
    TUTUP_KEPALA[0]() +
    bidang(
      'M-19 -5L-17 -26Q0 -30 17 -26L19 -5Q0 0 -19 -5Z',
      BAHAN.karet,
      gores('M-19 -10Q0 -5 19 -10', BAHAN.emas[1], 2),
    ),
  () => bidang([bulat(0, -3, 20), bulat(0, -26, 9)], RAMBUT) + bunga(11, -18, 7, '#FFF8EC', '#FFC93C'),
];
const BAJU = [BAHAN.jingga, BAHAN.putih, BAHAN.biru, BAHAN.kuning];

/** Sitting in the grass, seen from behind; every other one waves a flag, and some both arms. */
function penontonDekat(nomor: number): string {
  const kulit = Object.values(KULIT)[nomor % 3];
  const lengan = (sisi: number) =>
    bidang(
      [tabung([sisi * 16, -32, 6], [sisi * 30, -44, 5], [sisi * 33, -62, 4.6]), bulat(sisi * 33, -64, 6.4)],
      kulit,
    );
  const bendera =
    batang('M33 -60L37 -100', BAHAN.bambu, 2.4) +
    bidang('M37 -100Q50 -100 66 -88Q50 -84 36 -78Z', nomor % 4 ? BAHAN.biru : BAHAN.jingga);
  // The flag comes before the arm, so that the fist covers the foot of its pole. There are four
  // poses and four shirts, so the two go together: remainder 0 has flag and shirt in `jingga`, 2
  // has both in `biru`, and 3 shows no arms.
  const tangan = [bendera + lengan(1), lengan(-1) + lengan(1), bendera + lengan(1), ''][nomor % 4];
  const kepala =
    bidang([bulat(0, 0, 18), bulat(-18, 3, 4), bulat(18, 3, 4)], kulit) + TUTUP_KEPALA[nomor % TUTUP_KEPALA.length]();
  return (
    tangan + bidang('M-14 -41H14Q27 -36 26 4H-26Q-27 -36 -14 -41Z', BAJU[nomor % BAJU.length]) + geser(0, -56, kepala)
  );
}

/** Where they sit. None is near the picture's edge, along which `padat` would shade him. */
const TEMPAT = [130, 205, 268, 520, 596, 850, 922, 990, 1052, 1290, 1366, 1440];

function tebing(): string {
  // The grass is this shape 9 lower than the sand, which leaves a sandy strip along the water. The
  // bottom lies 10 beyond the picture, out of sight.
  const darat = (turun: number) => tanah(LEBAR, TINGGI + 10, (sudut) => tepi(sudut) + turun);
  // Turns x into the angle that tepi expects, so that a plant follows the wave. A quarter of the
  // way across, the edge is at about 72.2, and a `turun` of 14 sets the reeds at 86.2.
  const diTepi = (x: number, turun: number, isi: string) => di(x, tepi((2 * Math.PI * x) / LEBAR) + turun, isi);
  const teduh = (x: number, kain: Bahan) => di(x, 128, taruh(payung(2.2, 46, 74, kain, BAHAN.kuning), { putar: -8 }));
  return (
    gores(darat(-3), '#F2FFFB', 5, 0.75) +
    pulas(darat(0), '#D9BC84') +
    pulas(darat(9), gradasi(90, '#8FCF58', '#4E9E48', '#2F7444')) +
    ulang(38, (i) => diTepi(i * 43, 20 + (i % 3) * 4, rumpun(20 + (i % 4) * 4, RIMBUN))) +
    [20, 345, 455, 735, 1160, 1225, 1560].map((x) => diTepi(x, 14, gelagah())).join('') +
    [392, 690, 1120, 1510].map((x) => diTepi(x, 14, batu())).join('') +
    teduh(566, BAHAN.merah) +
    teduh(1336, BAHAN.ungu) +
    TEMPAT.map((x, i) => di(x, 132 + (i % 2) * 6, penontonDekat(i))).join('') +
    [10, 400, 745, 1180, 1560].map((x) => di(x, 140, keladi())).join('') +
    ulang(24, (i) =>
      di(i * 68, 152, tajuk(22 + (i % 3) * 4, GELAP) + bunga(6, -24, 6, i % 2 ? '#FF5A6E' : '#FFF8EC', '#FFC93C')),
    )
  );
}

export const LEMBAR_TEBING = lapisSungai('tebing', [LEBAR, TINGGI], tebing);
