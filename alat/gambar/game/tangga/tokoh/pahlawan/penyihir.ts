// The wizard of the wind.
import { taruh } from '../../../../lapis';
import { megamendung, pilin, tumpal } from '../../dunia/ragam';
import { BAHAN, type Bahan, batang, bidang, bulat, gores, kilau, persegi, pulas } from '../../gaya';
import { kartuWajah, pahlawan, type Sosok, samping, type Tokoh } from '../baris';
import { antara, di, sulur, type Titik } from '../bentuk';
import { daunTerbang, jimatAngin, pusaran } from '../properti/jimat';
import * as anggota from './anggota';
import { hiasan, KANAN, KIRI, padat, type Raut, type Sikap } from './anggota';

/**
 * Builds a bearded, robed figure with a staff and a floating amulet as strings of vector markup.
 * Each part is drawn around its own origin: the head, robe, cloak and staff know nothing of the
 * pose. `penyihir` takes a pose, places these parts at its joints and stacks them from back to
 * front, while the sleeves and legs read the joints themselves. The result is a `Sosok` whose
 * drawing is a function, so its markup is built when `gambar` is called. `PENYIHIR` hands the
 * finished figures, with their frames, to the table of heroes.
 */
const JUBAH: Bahan = ['#7FD4FF', '#2E9BEF', '#1B5FB8'];
const JUBAH_DALAM: Bahan = ['#3F7FD8', '#1F52A8', '#173676'];
const JANGGUT: Bahan = ['#FFFFFF', '#F3F4FC', '#B4BEDE'];
const KULIT = BAHAN.kulit;

/**
 * The hat is drawn in the head's coordinates, so it turns with the head. The cone comes first with
 * its gold band and glints as its pattern. The brim follows and covers the cone's lower edge: at
 * the middle the band runs down to about y -30, while the brim already starts at -70. The button
 * goes last, on the drooping tip.
 */
function topi(): string {
  const kerucut =
    'M-66 -52C-56 -110 -24 -168 26 -174C62 -178 92 -158 112 -122C90 -134 70 -136 54 -128C52 -104 62 -78 70 -52Q0 -32 -66 -52Z';
  const corak =
    hiasan('M-72 -82Q0 -62 72 -82V-30H-72Z', BAHAN.emas, tumpal(-70, -68, 140, 7, 16, BAHAN.emas[2])) +
    kilau(-8, -116, 15, BAHAN.emas[0]) +
    kilau(28, -144, 9, BAHAN.emas[0]) +
    kilau(32, -98, 8, BAHAN.emas[0]) +
    gores('M54 -128q-6 -12 -2 -22', JUBAH[2], 4);
  const tepi = 'M-132 -22C-110 -62 -50 -70 0 -70S116 -68 138 -36C110 -26 60 -44 0 -42S-96 -14 -132 -22Z';
  return padat(kerucut, JUBAH, corak) + padat(tepi, JUBAH, '', 5) + hiasan(bulat(114, -112, 11), BAHAN.emas);
}

/**
 * Paints the head from back to front around the middle of the face. The dark underside of the brim
 * goes first, so that hair and face lie over it. The beard follows the face but precedes the
 * mouth, which would otherwise be hidden, and the moustache then overlaps the mouth's upper edge.
 */
function kepala(raut: Raut): string {
  // 'seru' opens the mouth wide and changes the eyelids. Any other `raut`, such as 'ancang', gets
  // the smaller mouth and the slanted lids.
  const seru = raut === 'seru';
  const gaya = { iris: BAHAN.naik, lirik: [0.25, -0.05], besar: 0.78 } as const;
  const rambut = sulur([-54, -24, 22], [-78, 20, 22], [-112, 44, 3]) + sulur([56, -24, 20], [76, 16, 18], [100, 30, 3]);
  const janggut =
    'M-62 4Q-44 34 6 30Q50 32 66 2C84 50 66 100 36 128C22 146 -10 170 -50 160C-30 150 -24 138 -26 126C-62 104 -78 50 -62 4Z';
  const helai = gores('M-42 62q2 28 20 46M46 66q-4 26 -20 44M4 98q2 26 -14 46', JANGGUT[2], 3.6);
  const kumis =
    sulur([6, 32, 9], [-20, 40, 12], [-46, 42, 7], [-62, 28, 2]) +
    sulur([16, 32, 9], [40, 38, 11], [64, 38, 6], [78, 24, 2]);
  const alis = sulur([-4, -34, 6], [-26, -38, 9], [-54, -26, 2]) + sulur([26, -36, 6], [46, -40, 8], [70, -30, 2]);
  // The two `kelopak` pairs mirror each other, [-0.7, -0.2] on one eye and [-0.2, -0.7] on the
  // other, so change them together. The brows come after `topi()`, because they reach up to about
  // y -48 while the brim's lower edge lies near -42; drawn earlier they would be cut off.
  return (
    padat('M-132 -22Q0 -80 138 -36Q70 8 0 4T-132 -22Z', JUBAH_DALAM, '', 4) +
    padat(rambut, JANGGUT, '', 6) +
    padat(bulat(2, -2, 64, 62), KULIT, pulas(bulat(0, -50, 80, 22), KULIT[2], 0.6), 6) +
    anggota.pipi(-38, 16, 14) +
    anggota.pipi(52, 12, 11) +
    anggota.mata([-20, -6], [15, 17], { ...gaya, kelopak: seru ? [-1, -1.1] : [-0.7, -0.2] }) +
    anggota.mata([38, -8], [14, 16], { ...gaya, kelopak: seru ? [-1.1, -1] : [-0.2, -0.7] }) +
    padat(janggut, JANGGUT, helai) +
    anggota.mulut(
      seru ? 'M-16 44H40Q38 82 12 82T-16 44Z' : 'M-10 46H34Q30 64 12 64T-10 46Z',
      [12, 80, 17],
      'M-16 40H40V56H-16Z',
    ) +
    hiasan(kumis, JANGGUT) +
    hiasan(bulat(12, 17, 15, 14), ['#FFD2B0', '#F5A47C', '#D2735A']) +
    topi() +
    hiasan(alis, JANGGUT)
  );
}

function jubah(): string {
  const kain =
    'M-58 -70Q0 -92 60 -70C84 -10 86 70 118 150Q70 186 10 170Q-50 200 -104 168Q-140 176 -170 146C-100 110 -82 10 -58 -70Z';
  // Stamps one cloud of the hem's pattern at a point, with the same size and tilt for each of the
  // three.
  const awan = ([x, y]: Titik) => megamendung({ x, y, skala: 2.4, putar: -8 }, JUBAH_DALAM);
  // The gold hem repeats the lower edge of `kain` 4 to 6 units further up: the cloth passes 118
  // 150 and 70 186, the hem 118 146 and 70 180. Reshape both together, or the trim leaves the
  // edge. The sash belongs to this pattern too, while its buckle is laid on top afterwards.
  const corak =
    gores('M-34 50Q-44 120 -74 172M44 56Q52 110 66 166', JUBAH[2], 5, 0.7) +
    awan([-82, 124]) +
    awan([0, 124]) +
    awan([62, 96]) +
    batang('M118 146Q70 180 10 164Q-50 194 -104 162Q-140 170 -170 142', BAHAN.emas, 20, 3) +
    hiasan('M-90 28Q0 52 90 28V52Q0 76 -90 52Z', BAHAN.turun);
  return padat(kain, JUBAH, corak, 14) + hiasan(persegi(12, 34, 34, 32, 9), BAHAN.emas);
}

/**
 * Shares the robe's placement on the body but is a separate piece, because the legs have to be
 * drawn between the two.
 */
const mantel = () =>
  padat(
    'M-50 -70C-110 -50 -150 10 -232 20Q-206 46 -214 76Q-180 80 -172 116L60 100L50 -70Z',
    JUBAH_DALAM,
    gores('M-90 -10Q-130 44 -190 62', JUBAH_DALAM[2], 5),
  );

/**
 * The origin is the grip, so placing the staff at a hand's point puts the shaft through the fist.
 * The shaft runs from y 250 below it to -96 above.
 */
function tongkat(): string {
  const kayu = sulur([2, 250, 7], [-4, 120, 9], [0, 0, 10], [4, -96, 11]);
  const cangkok =
    sulur([4, -92, 11], [-32, -116, 8], [-40, -154, 3]) + sulur([4, -92, 11], [40, -114, 8], [46, -152, 3]);
  // The orb goes before the wood so that the two prongs close over its sides: it spans x -34 to
  // 40, and the prongs end at -40 and 46.
  return (
    padat(bulat(3, -146, 37), BAHAN.naik, gores(pilin(3, -146, 24), '#FFFFFF', 6, 0.85)) +
    padat(kayu + cangkok, BAHAN.kayu, '', 5) +
    hiasan(persegi(-12, -86, 30, 14, 5), BAHAN.emas) +
    kilau(-16, -170, 17)
  );
}

function lengan(sikap: Sikap, sisi: number): string {
  const [siku, tangan] = sikap.lengan[sisi];
  const bahu = anggota.sendi(sikap, [50, -46], sisi);
  // The sleeve widens from 26 at the shoulder to 33 and stops 0.42 of the way from elbow to hand.
  const baju = sulur([...bahu, 26], [...siku, 29], [...antara(siku, tangan, 0.42), 33]);
  // The cuff is drawn flat around the origin and then set on the forearm at 0.66, past the
  // sleeve's end. The dark oval inside it makes it look like an opening for the wrist.
  const manset = bidang(bulat(0, 0, 38, 17), BAHAN.emas, {
    garis: 4,
    bayang: 4,
    corak: pulas(bulat(0, -2, 27, 9), JUBAH_DALAM[2]),
  });
  return padat(baju, JUBAH) + taruh(manset, anggota.diTungkai(sikap.lengan[sisi], 0.66));
}

/**
 * Draws just the part from knee to heel, since the robe is painted over the legs later and hides
 * what lies above. The shoe has its heel at the origin and its toe to the right, so `putar` turns
 * the foot about the heel.
 */
function kaki(sikap: Sikap, sisi: number): string {
  const [lutut, tumit, putar] = sikap.kaki[sisi];
  const terompah = padat(sulur([-2, 4, 19], [26, 12, 15], [54, 2, 7], [54, -14, 3]), BAHAN.turun, '', 5);
  return padat(sulur([...lutut, 20], [...tumit, 14]), JUBAH_DALAM, '', 5) + taruh(terompah, di(tumit, putar));
}

/**
 * `bawa` supplies an outline width for the enlarged prop; 0.7 of it keeps the gusts lighter than
 * the figure itself.
 */
const angin = (tempat: Titik, putar: number, skala: number) =>
  anggota.bawa((garis) => pusaran(2, garis * 0.7), di(tempat, putar, skala));

/** The amulet floats at `jimat`, over the hand that has no staff; `embus` are gusts with their turn and size. */
function penyihir(
  sikap: Sikap,
  bertongkat: number,
  jimat: Titik,
  embus: readonly (readonly [Titik, number, number])[],
): Sosok {
  // Gives each gust a leaf, 20 to the left and 66 above its place, turned by 50 degrees times its
  // index. The second gust of `MERAPAL`, at [440, 584], gets its leaf at [420, 518], turned by 50.
  const daun = ([x, y]: Titik, i: number) =>
    anggota.bawa((garis) => daunTerbang(BAHAN.daun, garis * 0.7), di([x - 20, y - 66], 50 * i, 2));
  // The order is the depth. Gusts and cloak lie behind the legs, and the robe covers the legs'
  // upper ends. The staff comes before the hands, so the fist closes over the shaft, and the
  // amulet floats in front of the rest. `bertongkat` indexes the arms and also picks the staff's
  // lean, 8 or -8. An empty `embus` adds an empty string.
  const gambar = () =>
    anggota.tumpuk(
      embus.map((satu, i) => angin(...satu) + daun(satu[0], i)).join(''),
      taruh(mantel(), anggota.letakBadan(sikap)),
      kaki(sikap, KIRI),
      kaki(sikap, KANAN),
      taruh(jubah(), anggota.letakBadan(sikap)),
      lengan(sikap, KIRI),
      lengan(sikap, KANAN),
      taruh(kepala(sikap.raut), anggota.letakKepala(sikap)),
      taruh(tongkat(), di(sikap.lengan[bertongkat][1], bertongkat ? 8 : -8)),
      anggota.tanganDi(sikap.lengan[KIRI], KIRI, KULIT),
      anggota.tanganDi(sikap.lengan[KANAN], KANAN, KULIT),
      anggota.bawa(jimatAngin, di(jimat, 10, 3.3)),
    );
  // The points are worked out at once, unlike the drawing. The amulet's place goes in beside the
  // pose, so moving the amulet moves that point too.
  return { gambar, titik: anggota.titikSikap(sikap, jimat) };
}

// biome-ignore format: a line for the body, one for the arms, one for the legs
const MERAPAL = penyihir({
  kepala: [[259, 192], 7], badan: [[262, 346], 2], raut: 'seru',
  lengan: [[[128, 270], [108, 170], 'buka'], [[380, 340], [452, 306], 'kepal']],
  kaki: [[[214, 500], [188, 574], 44], [[316, 490], [322, 560], 14]],
}, KANAN, [162, 90], [[[92, 580], -8, 4], [[440, 584], -14, 3.8]]);

// biome-ignore format: as above
const ANCANG = penyihir({
  kepala: [[0, -424], -4], badan: [[0, -270], -2], raut: 'ancang',
  lengan: [[[-118, -276], [-186, -310], 'kepal'], [[112, -270], [170, -330], 'buka']],
  kaki: [[[-46, -110], [-52, -36], 0], [[50, -110], [58, -36], 0]],
}, KIRI, [196, -424], []);

// biome-ignore format: as above
const MELEPAS: Sikap = {
  kepala: [[30, -424], 6], badan: [[4, -272], 10], raut: 'seru',
  lengan: [[[-112, -300], [-178, -334], 'kepal'], [[130, -310], [212, -340], 'buka']],
  kaki: [[[-66, -116], [-110, -62], 44], [[34, -110], [52, -36], 0]],
};

/**
 * The full figure is posed in the coordinates of its 540 by 640 picture, whereas the side poses
 * stand near y 0 and rise into negative y. `MELEPAS` is drawn twice from one pose, with and
 * without its gust, and the frames end at x 350 and 340. The amulet at 274, enlarged 3.3 times,
 * reaches to about 325, so a move to the right needs a wider frame.
 */
export const PENYIHIR: Tokoh = {
  utuh: { 'pahlawan-naik3': pahlawan('naik3-jimat-angin.pahlawan', [540, 640], MERAPAL) },
  aksi: [
    samping('naik3-jimat-angin.samping-A', [-264, -614, 260, 8], 0.5, ANCANG),
    samping(
      'naik3-jimat-angin.samping-B',
      [-264, -614, 350, 8],
      0.5,
      penyihir(MELEPAS, KIRI, [274, -420], [[[254, -210], -20, 4]]),
    ),
    samping(
      'naik3-jimat-angin.samping-B-tanpa-pusaran',
      [-264, -614, 340, 8],
      0.5,
      penyihir(MELEPAS, KIRI, [274, -420], []),
    ),
  ],
  kartu: kartuWajah('naik3', () => kepala('seru'), [3, -4], 0.355),
};
