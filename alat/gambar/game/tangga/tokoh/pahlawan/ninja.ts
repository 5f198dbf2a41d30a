// The shadow ninja.
import { taruh } from '../../../../lapis';
import { BAHAN, type Bahan, bulat, gores, persegi, pulas, ulang } from '../../gaya';
import { kartuWajah, pahlawan, type Sosok, samping, type Tokoh } from '../baris';
import { antara, di, sulur, type Titik } from '../bentuk';
import { cakramBayang } from '../properti/jimat';
import * as anggota from './anggota';
import { coret, hiasan, KANAN, KIRI, padat, type Raut, type Sikap } from './anggota';

/**
 * Draws a hooded figure with sword, scarf and throwing disc, facing left, in four poses. As with
 * the other figures, a pose of joints becomes limbs, while body and head are placed as wholes, and
 * the stacking order gives depth. Here the arms are split, one behind the body and one in front,
 * which turns him partly sideways. The disc is placed from its own point, not from a hand, and
 * that point is also passed on as the anchor.
 */
const BAJU: Bahan = ['#8F72CC', '#4E3688', '#2E1D58'];
const BALUT: Bahan = ['#E4D8FA', '#B6A2E0', '#7F68B8'];
const SYAL: Bahan = ['#FF8FA0', '#EE3A5A', '#A81E48'];

function kepala(raut: Raut): string {
  // One offset moves lids and brows together. For 'seru' the lids go from -0.95 and -0.1 to -1.2
  // and -0.35, and the brows rise by 16 * 0.25 = 4 units; otherwise nothing shifts.
  const sipit = raut === 'seru' ? -0.25 : 0;
  const gaya = { iris: BAHAN.ungu, lirik: [-0.3, 0.1], besar: 0.66 } as const;
  const tudung = 'M-88 -6C-92 -64 -50 -98 2 -98S96 -60 92 -2C90 54 44 92 -12 92C-58 90 -86 50 -88 -6Z';
  const lipatan =
    gores('M-70 44Q-30 30 -22 26Q20 50 66 34M-46 66Q0 76 44 60', BAJU[2], 4.4) +
    gores('M-56 -70Q-40 -86 -16 -88', '#FFFFFF', 6, 0.45);
  const celah = 'M-80 -26Q-10 -40 62 -28Q74 0 56 22Q10 30 -22 14Q-50 28 -76 20Q-86 -2 -80 -26Z';
  // A darker band along the top edge of the slit comes first, as the shade of the hood, with the
  // eyes and then the brows over it.
  const sorot =
    pulas('M-90 -40H80V-20Q-10 -30 -90 -18Z', BAHAN.kulit[2], 0.6) +
    anggota.mata([-50, -2], [18, 18], { ...gaya, kelopak: [-0.95 + sipit, -0.1 + sipit] }) +
    anggota.mata([20, -2], [23, 20], { ...gaya, kelopak: [-0.1 + sipit, -0.95 + sipit] }) +
    coret(`M-76 ${-24 + 16 * sipit}L-28 ${-9 + 16 * sipit}M-8 ${-9 + 16 * sipit}L50 ${-25 + 16 * sipit}`, 8);
  // The headband follows the hood and the slit because it overlaps them, and the plate with its
  // crescent sits on the band.
  return (
    padat(tudung, BAJU, lipatan, 12) +
    hiasan(celah, BAHAN.kulit, sorot) +
    hiasan('M-86 -36Q-84 -54 -76 -62Q0 -80 80 -60Q90 -48 92 -32Q0 -54 -86 -36Z', SYAL) +
    hiasan(persegi(-50, -76, 62, 34, 9), BALUT, pulas('M-12 -70a11 11 0 1 0 4 18a9 9 0 0 1 -4 -18Z', BAJU[1]))
  );
}

/** The ends of his headband. */
function pita(): string {
  const atas = sulur([86, -46, 8], [124, -76, 13], [160, -70, 9], [192, -92, 1]);
  return padat(atas + sulur([86, -44, 8], [126, -38, 12], [170, -46, 1]), SYAL, '', 5);
}

function pedang(): string {
  // Each step draws an X 22 wide and 14 high: one stroke down to the right, a jump straight up,
  // one stroke down to the left. They start at y = -208 for i = 0 and at -160 for i = 3, inside
  // the grip that spans -216 to -140.
  const silang = ulang(4, (i) => `M-11 ${-208 + 16 * i}l22 14m0 -14l-22 14`);
  // The guard is painted last, since it hides the joint at y = -140 where grip and sheath meet.
  return (
    padat(persegi(-13, -140, 26, 290, 12), BAHAN.besi, hiasan(persegi(-16, 122, 32, 32), BAHAN.emas), 5) +
    padat(persegi(-11, -216, 22, 76, 8), BAJU, gores(silang, BAHAN.emas[1], 2.6), 4) +
    padat(persegi(-30, -148, 60, 15, 7), BAHAN.emas, '', 4)
  );
}

function badan(): string {
  const kerah = hiasan('M-46 -76H-24L8 -16L-4 4Z', BAHAN.ungu) + hiasan('M22 -76H46L-20 50H-44Z', BAHAN.ungu);
  const simpul = sulur([30, 56, 10], [76, 70, 14], [118, 56, 2]) + sulur([30, 58, 10], [56, 98, 13], [92, 118, 2]);
  // Trousers, jacket and sash overlap downwards in that order, so the sash hides the jacket's hem.
  // The round knot covers the start of both sash ends near x = 30.
  return (
    padat('M-60 50H60L78 108Q30 124 4 96Q-26 124 -76 106Z', BAJU) +
    padat('M-66 -62Q0 -88 68 -62Q74 0 54 58H-54Q-74 0 -66 -62Z', BAJU, kerah, 13) +
    padat('M-58 38Q0 52 58 38L60 66Q0 80 -60 66Z', SYAL, '', 5) +
    hiasan(simpul, SYAL) +
    hiasan(bulat(28, 58, 14), SYAL)
  );
}

function syal(): string {
  const kibar = sulur([30, -78, 20], [110, -104, 27], [180, -84, 25], [250, -120, 17], [300, -108, 2]);
  return padat(kibar, SYAL, gores('M70 -92Q120 -106 170 -84T260 -116', SYAL[2], 4));
}

/** The wrapping of a forearm or a shin. */
function balutan(tungkai: anggota.Lengan | anggota.Kaki, r: number): string {
  // Arms and legs both begin with the middle joint and then the end, which lets one function wrap
  // either. The wrapping starts 0.42 of the way from that joint and narrows from r + 3 to r - 2,
  // so 21 to 16 on a forearm.
  const [tengah, ujung] = tungkai;
  const lilit = ulang(4, (i) =>
    taruh(gores('M-30 4L30 -4', BALUT[2], 3.4), anggota.diTungkai(tungkai, 0.35 + 0.16 * i)),
  );
  return padat(sulur([...antara(tengah, ujung, 0.42), r + 3], [...ujung, r - 2]), BALUT, lilit, 5);
}

/**
 * The wrapping must follow the sleeve, because it lies on top of it.
 */
const lengan = (sikap: Sikap, sisi: number) =>
  padat(anggota.tungkai(anggota.sendi(sikap, [54, -44], sisi), sikap.lengan[sisi], [28, 25, 15]), BAJU) +
  balutan(sikap.lengan[sisi], 18);

/**
 * The toe of the shoe points to negative x. The trouser leg covers its top, and the wrapping then
 * covers the lower trouser.
 */
function kaki(sikap: Sikap, sisi: number): string {
  const [, tumit, putar] = sikap.kaki[sisi];
  const kasut = padat('M20 -8Q28 14 22 30H-58Q-66 12 -42 6Q-22 0 -18 -10Z', BAJU, coret('M-60 20h20', 3), 6);
  const paha = anggota.tungkai(anggota.sendi(sikap, [30, 84], sisi), sikap.kaki[sisi], [38, 38, 16]);
  return taruh(kasut, di(tumit, putar)) + padat(paha, BAJU, '', 11) + balutan(sikap.kaki[sisi], 21);
}

/** The disc leaves him at `lempar`, which is its leading edge. */
function ninja(sikap: Sikap, lempar: Titik): Sosok {
  // The collar is drawn in body coordinates and placed with the body, so it leans with it, and the
  // head painted later hides its upper part.
  const leher = padat(sulur([-48, -72, 17], [0, -58, 21], [52, -76, 18]), SYAL, '', 6);
  // Sword and scarf are first turned against the body and then placed along with it, so they
  // follow its tilt from behind. The left arm also goes behind the body, the right one in front.
  // The headband's ends precede the head, which covers their roots. The disc lies over all the
  // rest, with its origin 24 to the right of `lempar`.
  const gambar = () =>
    anggota.tumpuk(
      taruh(
        taruh(pedang(), { x: 26, putar: 44 }) + taruh(syal(), { putar: 30, x: -20, y: -20 }),
        anggota.letakBadan(sikap),
      ),
      lengan(sikap, KIRI),
      kaki(sikap, KANAN),
      kaki(sikap, KIRI),
      taruh(badan() + leher, anggota.letakBadan(sikap)),
      lengan(sikap, KANAN),
      taruh(pita() + kepala(sikap.raut), anggota.letakKepala(sikap, 1.08)),
      anggota.tanganDi(sikap.lengan[KIRI], KIRI, BAHAN.kulit),
      anggota.tanganDi(sikap.lengan[KANAN], KANAN, BAHAN.kulit),
      anggota.bawa(cakramBayang, di([lempar[0] + 24, lempar[1]], 0, 2.7)),
    );
  // The anchor is the disc's leading edge itself, so moving `lempar` moves both the disc and the
  // reported point.
  return { gambar, titik: anggota.titikSikap(sikap, lempar) };
}

// biome-ignore format: a line for the body, one for the arms, one for the legs
const MENYERGAP = ninja({
  kepala: [[164, 190], -8], badan: [[252, 334], -26], raut: 'seru',
  lengan: [[[150, 384], [92, 388], 'buka'], [[380, 300], [440, 356], 'kepal']],
  kaki: [[[182, 476], [196, 590], 0], [[412, 480], [520, 556], -44]],
}, [39, 324]);

// biome-ignore format: as above
const MELOMPAT = ninja({
  kepala: [[230, 200], -4], badan: [[290, 350], -18], raut: 'ancang',
  lengan: [[[146, 346], [84, 290], 'buka'], [[424, 330], [500, 376], 'buka']],
  kaki: [[[190, 490], [96, 540], 44], [[420, 470], [384, 562], -50]],
}, [44, 208]);

// biome-ignore format: as above
const MENGINTAI = ninja({
  kepala: [[-20, -400], 4], badan: [[6, -242], -6], raut: 'ancang',
  lengan: [[[-112, -236], [-160, -296], 'kepal'], [[126, -240], [84, -186], 'kepal']],
  kaki: [[[-96, -130], [-84, -36], 0], [[104, -116], [130, -36], 0]],
}, [-206, -356]);

// biome-ignore format: as above
const MELONTAR = ninja({
  kepala: [[-76, -396], -8], badan: [[0, -250], -24], raut: 'seru',
  lengan: [[[-136, -252], [-216, -280], 'buka'], [[128, -290], [190, -244], 'kepal']],
  kaki: [[[-80, -130], [-70, -36], 0], [[140, -116], [230, -60], -44]],
}, [-316, -330]);

/**
 * The poses use two coordinate systems. MENYERGAP and MELOMPAT count from the top left corner of
 * their canvas, while MENGINTAI and MELONTAR stand with the ground near y = 0 and the body at
 * negative y. A pose cannot be moved from one group to the other without shifting its joints.
 */
export const NINJA: Tokoh = {
  utuh: {
    'pahlawan-turun3': pahlawan('turun3.bayang-pahlawan', [589, 640], MENYERGAP),
    'pahlawan-turun3-lompat': pahlawan('turun3.bayang-pahlawan-lompat', [619, 640], MELOMPAT, { cadangan: true }),
  },
  aksi: [
    samping('turun3.bayang-samping-A', [-250, -520, 326, 8], 0.52, MENGINTAI),
    samping('turun3.bayang-samping-B', [-360, -540, 300, 8], 0.52, MELONTAR),
  ],
  kartu: kartuWajah('turun3', () => kepala('seru'), [2, -3], 0.62),
};
