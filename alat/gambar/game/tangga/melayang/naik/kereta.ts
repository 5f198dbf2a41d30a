// The cloud train. The origin is the floor of the cab, or of a carriage; the front parts hide the riders' legs.
import { taruh } from '../../../../lapis';
import { megamendung, tumpal } from '../../dunia/ragam';
import { BAHAN, type Bahan, batang, bulat, gores, persegi, pulas, ulang } from '../../gaya';
import { dari, di, type Titik } from '../../tokoh/bentuk';
import { hiasan, padat, type Sikap } from '../../tokoh/pahlawan/anggota';
import { type Aksi, ASAL, bagian, ikon, pahlawan } from '../baris';
import { raut } from '../raut';
import { AIR, KORAL, mega, roda, TOSKA } from '../unsur';
import { orang } from './orang';

/**
 * One name for the boiler, the cab's front wall and the driver's cap, so they change colour
 * together.
 */
const KETEL = TOSKA;
const KUNINGAN: Bahan = ['#FFF8D0', '#FFE07A', '#F0B040'];
/**
 * The middle of the chimney's mouth: the cap runs from x = 174 to 278 with its top at -212. It is
 * both a point of the locomotive and the hero's lempar.
 */
const CEROBONG: Titik = [226, -214];
const MUKA: Titik = [284, -42];
/**
 * Height of the couplings on locomotive and carriages alike; a difference would put a step in the
 * train.
 */
const Y_SAMBUNGAN = 36;
const SEPARUH_GERBONG = 128;

/**
 * Joins the rivets into one path. Under the engine, 16 of them 28 apart run from x = -88 to 332,
 * within a beam that ends at 344.
 */
const paku = (x: number, y: number, jumlah: number, jarak: number) =>
  pulas(
    ulang(jumlah, (i) => bulat(x + i * jarak, y, 3)),
    BAHAN.emas[0],
  );

const sambungan = () => batang('M-18 0H18', BAHAN.besi, 11, 4) + batang(bulat(0, 0, 9), BAHAN.emas, 5, 3);

const cerobong = () =>
  padat('M206 -100L200 -150L182 -190H270L252 -150L246 -100Z', BAHAN.besi, gores('M196 -148h60', BAHAN.emas[1], 10), 7) +
  padat(persegi(174, -212, 104, 28, 13), BAHAN.emas, '', 5);

/**
 * The coral disc is larger and 6 further left than the brass one, which makes a rim with some
 * depth.
 */
const muka = () =>
  padat(bulat(MUKA[0] - 6, MUKA[1], 74, 80), KORAL, '', 6) +
  hiasan(bulat(...MUKA, 62, 68), KUNINGAN) +
  raut('riang', { x: MUKA[0], y: MUKA[1] - 2, skala: 0.78 });

function ketel(): string {
  const corak =
    gores('M96 -92H250', '#FFFFFF', 9, 0.65) +
    ulang(2, (i) => batang(`M${116 + 66 * i} -120Q${94 + 66 * i} -42 ${116 + 66 * i} 36`, BAHAN.emas, 11, 2));
  // Dome and chimney come before the barrel, which hides their feet; the face closes its front
  // end.
  return (
    padat('M116 -104V-128a26 26 0 0 1 52 0V-104Z', BAHAN.emas, '', 6) +
    hiasan(bulat(142, -160, 8), KORAL) +
    cerobong() +
    padat(persegi(60, -116, 230, 148, 34), KETEL, corak, 16) +
    muka()
  );
}

const jendela = () =>
  hiasan(persegi(-72, -172, 136, 120, 22), AIR, gores('M-50 -90L0 -156M-26 -84L14 -136', '#FFFFFF', 9, 0.7));

/**
 * The roof is painted last, over the upper ends of the posts and the top of the fringe.
 */
const kabin = () =>
  padat(persegi(-92, -200, 176, 210, 8), BAHAN.kayu, jendela(), 12) +
  batang('M-92 0V-204M84 0V-204', BAHAN.emas, 11, 4) +
  padat('M-118 -200H110V-184H-118Z', BAHAN.gading, tumpal(-118, -200, 228, 9, 16, KORAL[1]), 3) +
  padat('M-124 -200Q-110 -240 -4 -242T116 -200Z', KORAL, gores('M-84 -218Q-50 -230 -10 -230', '#FFFFFF', 6, 0.7), 7);

const kolong = () =>
  taruh(sambungan(), { x: -112, y: Y_SAMBUNGAN }) +
  padat('M300 34H338L392 106Q340 118 296 106Z', KORAL, gores('M314 44l8 66M330 44l24 66', KORAL[2], 5), 6) +
  padat(persegi(-104, 22, 448, 28, 12), BAHAN.turun, paku(-88, 36, 16, 28), 5) +
  roda(150, 78, 40, KORAL) +
  roda(246, 78, 40, KORAL);

/**
 * Goes in front of the riders. The rod's pins lie 14 below the hubs of the two small wheels, which
 * kolong draws in the part behind, so both must move together. The clouds come last and veil the
 * wheels.
 */
const dindingKabin = () =>
  padat(persegi(-102, -34, 196, 66, 12), KETEL, gores('M-102 -28H94', BAHAN.emas[1], 14), 7) +
  roda(-4, 62, 58, KORAL, 10) +
  batang('M14 84L150 92H246', BAHAN.gading, 9, 3.5) +
  hiasan(bulat(14, 84, 7) + bulat(150, 92, 7) + bulat(246, 92, 7), BAHAN.emas) +
  mega(-40, 130, 170) +
  mega(290, 134, 170) +
  mega(124, 140, 210);

/**
 * The undercarriage follows boiler and cab, so its beam covers their lower edges.
 */
const lokomotif = () => ketel() + kabin() + kolong();

/**
 * Seat backs start at x = -116, -36 and 44, the same 80 apart as the seats in TITIK_GERBONG. The
 * floor takes the two darker tones and stays behind the bright front wall.
 */
const gerbong = (bahan: Bahan) =>
  ulang(2, (i) => taruh(sambungan(), { x: (i ? 1 : -1) * (SEPARUH_GERBONG + 6), y: Y_SAMBUNGAN })) +
  ulang(3, (i) => padat(persegi(-116 + 80 * i, -84, 26, 80, 12), BAHAN.emas, '', 5)) +
  padat(persegi(-122, -44, 244, 60, 10), [bahan[1], bahan[2], bahan[2]]);

function dindingGerbong(bahan: Bahan): string {
  // The pattern takes the other colour of the pair. The test compares the object itself, so a copy
  // of TOSKA would get a TOSKA pattern on its own ground.
  const hias = ulang(3, (i) => megamendung({ x: 78 * (i - 1), y: 10, skala: 2.4 }, bahan === TOSKA ? KORAL : TOSKA));
  return (
    padat('M-126 -28H126L118 38Q116 50 102 50H-102Q-116 50 -118 38Z', bahan, hias) +
    padat(persegi(-132, -34, 264, 14, 7), BAHAN.emas, '', 3) +
    roda(-66, 74, 36, BAHAN.turun) +
    roda(66, 74, 36, BAHAN.turun) +
    mega(-62, 120, 160) +
    mega(66, 124, 170)
  );
}

const TITIK_LOKOMOTIF = { kursi: ASAL, cerobong: CEROBONG, sambungBelakang: [-116, Y_SAMBUNGAN] };
/**
 * Shared by a carriage's back and front parts, so that they line up. The seats are listed from the
 * front to the rear. With its front coupling on the locomotive's rear one, a carriage's origin
 * lies 116 + 128 = 244 behind; between two carriages it is 132 + 128 = 260.
 */
const TITIK_GERBONG = {
  kursi: [
    [84, -14],
    [4, -14],
    [-76, -14],
  ],
  sambungDepan: [SEPARUH_GERBONG, Y_SAMBUNGAN],
  sambungBelakang: [-SEPARUH_GERBONG - 4, Y_SAMBUNGAN],
};

/**
 * Two frames for a colour: the carriage behind the riders and the wall before them.
 */
const barisGerbong = (nama: string, bahan: Bahan) => [
  bagian(`gerbong-${nama}`, [-164, -92, 164, 56], () => gerbong(bahan), TITIK_GERBONG),
  bagian(`gerbong-${nama}-depan`, [-150, -42, 160, 176], () => dindingGerbong(bahan), TITIK_GERBONG),
];

// biome-ignore format: a line for the body, one for the arms, one for the legs
const MELAMBAI: Sikap = {
  kepala: [[6, -250], -8], badan: [[0, -116], -4], raut: 'seru',
  lengan: [[[-104, -170], [-150, -240], 'buka'], [[84, -110], [122, -130], 'kepal']],
  kaki: [[[-22, -30], [-22, 0], 0], [[22, -30], [22, 0], 0]],
};

const topiMasinis = () =>
  padat(
    'M-82 -44C-104 -110 -40 -134 20 -130C80 -126 100 -90 80 -54Z',
    KETEL,
    gores('M-90 -54L90 -64', BAHAN.emas[1], 16),
    6,
  ) + hiasan('M-10 -54Q60 -76 116 -48Q60 -38 -10 -54Z', BAHAN.besi);

const MENANJAK = { putar: -13 };
/**
 * The driver stands between lokomotif and dindingKabin, so the wall hides his legs. The clouds are
 * not tilted.
 */
const melaju = () =>
  mega(90, -306, 170) +
  mega(230, 170, 380) +
  mega(20, 210, 420) +
  taruh(
    lokomotif() +
      taruh(orang(MELAMBAI, { baju: KORAL, hiasanKepala: topiMasinis }), di([-4, 16], 0, 0.56)) +
      dindingKabin(),
    MENANJAK,
  );

/**
 * The five puffs of smoke grow from 48 to 104 in steps of 14 within one common box, so swapping
 * them keeps the pivot. The icon sets its own wheels closer under the boiler in place of kolong.
 * The hero's box is 627 by 684, so here its height sets the scale, 660 / 684, or about 0.96.
 */
export const KERETA: Aksi = {
  bagian: [
    bagian('lokomotif', [-144, -252, 402, 126], lokomotif, TITIK_LOKOMOTIF),
    bagian('lokomotif-depan', [-135, -42, 384, 201], dindingKabin, { kursi: ASAL }),
    ...barisGerbong('toska', TOSKA),
    ...barisGerbong('koral', KORAL),
    bagian('roda', [-48, -48, 48, 48], () => roda(0, 0, 40, KORAL), { poros: ASAL }),
    bagian('sambungan', [-33, -18, 33, 18], sambungan),
    ...[48, 62, 76, 90, 104].map((lebar, i) => bagian(`asap-${i + 1}`, [-60, -38, 60, 34], () => mega(0, 0, lebar))),
  ],
  ikon: ikon([44, -229, 367, 109], () => ketel() + roda(130, 50, 44, KORAL) + roda(232, 56, 38, KORAL)),
  pahlawan: pahlawan([-198, -363, 429, 321], melaju, {
    wajah: dari(MENANJAK, [100, -42]),
    lempar: dari(MENANJAK, CEROBONG),
  }),
};
