// The gate of the night market and the fair behind it, in centimetres.
import { WARNA_KILAU_PENTOLDAKI } from '../../../../../sv-game/pentoldaki/rupa/palet';
import { b, taruh } from '../../../lapis';
import { BAHAN, type Bahan, bulat, geser, gores, kutub, persegi, pulas, ulang } from '../gaya';
import {
  atap,
  balok,
  bohlam,
  CAHAYA,
  corakBata,
  corakPapan,
  GENTENG,
  type Kotak,
  type Lampu,
  lampion,
  lapak,
} from './bangunan';
import { DAGANGAN } from './dagangan';
import { berdiri, KUAS_JALAN as kuas, lembarArena, sentimeter } from './lembar';

/**
 * `sentimeter` divides this by 100, so the arch's box of 408 becomes about 613 pixels wide. The
 * arch, its leaves and the stalls share the value, which keeps their sizes in step.
 */
const PXM_GERBANG = 150.22;
/**
 * The wheel and its stand must share this scale, or the rim would not suit the legs.
 */
const PXM_RODA = 166.11;
/**
 * Half the distance between the pillars. The brick is 23 to either side, so its inner faces stand
 * at 119 from the middle.
 */
const TIANG = 142;
/**
 * The hinge sits 2 inside the brick's inner face. A leaf reaches 110 below its hinge, so with `y`
 * at -110 its foot comes to the ground line, 0.
 */
const ENGSEL = { x: 117, y: -110 };
/**
 * The width of a leaf, and also the x of its rosette's centre, which is how the free edge comes to
 * carry half of it.
 */
const DAUN = 103.5;
/**
 * Middle, width and height of the sign's field. The middle is that of the painted board, -351 + 58
 * / 2 = -322, and 72 is the distance between the bulb rows at -358 and -286.
 */
const PAPAN = [0, -322, 250, 72] as const;
/**
 * `tinggiPoros` is used both to draw the legs and to publish the stand's hub, so the two move
 * together.
 */
const RODA = { jari: 129, tinggiPoros: 250 };
const BATA: Bahan = ['#F59A70', '#CC5638', '#8E3028'];

/**
 * The colour follows from the place in the list, so reordering a list recolours its bulbs. The
 * same lists are handed out as `lampu` points below, which keeps the painted bulbs and the
 * published ones at the same spots.
 */
const semuaBohlam = (lampu: Lampu[]) =>
  lampu.map((satu, i) => bohlam(kuas, satu, WARNA_KILAU_PENTOLDAKI[i % WARNA_KILAU_PENTOLDAKI.length])).join('');

/** Two rows of ten round the sign. */
const LAMPU_GAPURA = Array.from({ length: 20 }, (_, i): Lampu => [-126 + 28 * (i % 10), i < 10 ? -358 : -286, 4.6]);
/**
 * The bulbs stand 11 outside the rim, at radius 140. With their own 4.4 they reach 144.4, inside
 * the frame's 150.
 */
const LAMPU_RODA = Array.from({ length: 26 }, (_, i): Lampu => [...kutub((360 * i) / 26, RODA.jari + 11), 4.4]);

/** A brick pillar with stone courses; `dalam` is how far its foot reaches down the slope. */
function tiang(dalam: number): string {
  // The brick ends at -30, behind the stone foot that begins at -52, so no seam shows. The pattern
  // of the foot is 90 high and covers a `dalam` of up to 38; the deepest in use is 32.
  const badan: Kotak = [-23, -290, 46, 260];
  // Four petals on the diagonals, 8 from the middle of the diamond that spans -200 to -140.
  const kawung = ulang(4, (i) => bulat(...kutub(90 * i + 45, 8, [0, -170]), 6));
  return (
    balok(kuas, badan, BATA, corakBata(badan, '#FFD9B8')) +
    balok(kuas, [-31, -52, 62, 52 + dalam], BAHAN.batu, corakBata([-31, -52, 62, 90], BAHAN.batu[2])) +
    balok(kuas, [-35, -62, 70, 13], BAHAN.krem) +
    balok(kuas, [-30, -262, 60, 12], BAHAN.krem) +
    kuas.padat('M0 -200L20 -170L0 -140L-20 -170Z', BAHAN.emas, {
      bulat: 4,
      garis: 0.7,
      corak: pulas(kawung, BAHAN.emas[2], 0.7),
    })
  );
}

/**
 * `arah` mirrors the flag, and the cloth flies towards the middle of the gate. The red stroke is
 * 28 wide along the upper edge, so 14 of it falls on the cloth, half of its height of 28.
 */
const bendera = (arah: number) =>
  kuas.batang(`M${arah * 172} -372v-78`, BAHAN.bambu, 3.5, 0.6) +
  kuas.padat(`M${arah * 172} -448q${-arah * 20} -8 ${-arah * 42} 2v28q${arah * 22} -10 ${arah * 42} -2Z`, BAHAN.putih, {
    bulat: 2,
    garis: 0.6,
    corak: gores(`M${arah * 172} -448q${-arah * 20} -8 ${-arah * 42} 2`, BAHAN.merah[1], 28),
  });

/**
 * The parts go from back to front. The flagpoles come before the beam and the roofs, which hide
 * their feet, and the bulbs come last. The two roofs meet at -412, so moving one means moving the
 * other. The left pillar goes 32 below the ground line and the right one 4.
 */
const gapura = () =>
  geser(-TIANG, 0, tiang(32)) +
  geser(TIANG, 0, tiang(4)) +
  kuas.padat('M-120 -286H120V-236Q104 -272 60 -270Q20 -282 0 -262Q-20 -282 -60 -270Q-104 -272 -120 -236Z', BAHAN.emas, {
    bulat: 5,
  }) +
  bendera(-1) +
  bendera(1) +
  balok(kuas, [-168, -372, 336, 96], BAHAN.kayu) +
  kuas.padat(persegi(-138, -351, 276, 58, 8), ['#C8405A', '#8E1F40', '#5A1430'], { bulat: 5, garis: 0.7 }) +
  atap(kuas, [-194, -412, 388, 42], 230) +
  atap(kuas, [-104, -458, 208, 46], 70, GENTENG) +
  lampion(kuas, -180, -338, 15, BAHAN.merah) +
  lampion(kuas, 180, -338, 15, BAHAN.merah) +
  semuaBohlam(LAMPU_GAPURA);

/** The left leaf, from its hinge; it rises to the middle of the gate, where both carry half a rosette. */
const daunPintu = () =>
  kuas.padat(`M0 110V-72Q56 -76 ${DAUN} -118V110Z`, BAHAN.kayu, {
    corak:
      corakPapan([0, -120, DAUN, 230], BAHAN.kayu[2], 20.7) +
      gores('M0 -48H104M0 78H104', BAHAN.toska[2], 15) +
      pulas(
        ulang(8, (i) => bulat(14 + 25 * (i % 4), i < 4 ? -48 : 78, 3.4)),
        BAHAN.emas[1],
      ) +
      kuas.padat(
        Array.from({ length: 10 }, (_, i) => bulat(...kutub(36 * i, 30, [DAUN, 12]), 13)),
        BAHAN.emas,
        { bulat: 4, garis: 0.6 },
      ) +
      kuas.keping(bulat(DAUN, 12, 22), BAHAN.merah[1]),
  });

/**
 * The wheel is drawn round its hub and without its legs, so it can turn while the stand stays
 * still. Twelve spokes, 30 degrees apart, run under the rings, and the petals hide the point where
 * they cross.
 */
const roda = () =>
  kuas.batang(
    ulang(
      12,
      (i) =>
        `M0 0L${kutub(30 * i, RODA.jari)
          .map(b)
          .join(' ')}`,
    ),
    BAHAN.putih,
    3.5,
    0.5,
  ) +
  kuas.batang(bulat(0, 0, 76), BAHAN.jambon, 5, 0.6) +
  kuas.batang(bulat(0, 0, RODA.jari), BAHAN.toska, 9, 0.8) +
  kuas.padat(
    Array.from({ length: 8 }, (_, i) => bulat(...kutub(45 * i, 24), 13)),
    BAHAN.kuning,
    { bulat: 4, garis: 0.7 },
  ) +
  semuaBohlam(LAMPU_RODA);

/**
 * The legs meet at the hub's height, and the cap over their joint comes last. The cap's top at
 * -264 fits in the frame, which ends at -270.
 */
const kakiRoda = () =>
  kuas.batang('M-62 -60H62M-36 -140H36M-62 -60L36 -140M62 -60L-36 -140', BAHAN.baja, 4, 0.6) +
  kuas.batang(`M-80 -8L0 ${-RODA.tinggiPoros}L80 -8`, BAHAN.ungu, 11, 0.8) +
  balok(kuas, [-96, -16, 192, 18], BAHAN.merah, corakPapan([-96, -16, 192, 18], '#FFFFFF')) +
  kuas.padat(bulat(0, -RODA.tinggiPoros, 14), BAHAN.merah, { bulat: 5 });

/**
 * The origin is the point the cabin hangs from, not its middle, so the box reaches 6 up and 70
 * down.
 */
const kabin = (kunci: string, bahan: Bahan) =>
  sentimeter(200, {
    kunci,
    kotak: [-32, -6, 32, 70],
    titik: { gantung: [0, 0] },
    // The lit panel spans 20 to 46 and is painted first. Roof and tub then cover its edges, and
    // light shows between 23 and 42.
    gambar: () =>
      kuas.keping(persegi(-21, 20, 42, 26), CAHAYA) +
      kuas.batang('M0 0V44', BAHAN.baja, 3, 0.6) +
      kuas.padat('M-27 23Q-22 5 0 5T27 23Z', bahan, { bulat: 4, garis: 0.8 }) +
      kuas.padat('M-26 42H26Q26 65 0 65T-26 42Z', bahan, {
        bulat: 5,
        garis: 0.8,
        corak: gores('M-26 51H26', '#FFFFFF', 4),
      }),
  });

/**
 * The hinge is the origin on both sides. The box is mirrored along with the drawing: -4 to 107.5
 * for 1, -107.5 to 4 for -1. `atas` is the upper corner of the free edge.
 */
const daunGerbang = (kunci: string, arah: 1 | -1) =>
  sentimeter(PXM_GERBANG, {
    kunci,
    kotak: arah > 0 ? [-4, -125, DAUN + 4, 114] : [-DAUN - 4, -125, 4, 114],
    titik: { engsel: [0, 0], atas: [arah * DAUN, -118] },
    // There is one drawing, of the left leaf; the right one is its mirror image.
    gambar: () => taruh(daunPintu(), { cermin: arah < 0 }),
  });

/**
 * The 0.8 shrinks the stall alone. The box of 236 by 250 is already in final centimetres and must
 * hold the shrunken stall.
 */
const kios = (kunci: string, nama: string, bahan: Bahan, dagangan: () => string) =>
  sentimeter(
    PXM_GERBANG,
    berdiri(kunci, 236, 250, () => taruh(lapak(kuas, { nama, bahan, dagangan: dagangan() }), { skala: 0.8 })),
  );

/**
 * The points join the frames: a leaf's `engsel` belongs on the arch's `engselKiri` or
 * `engselKanan`, and the two `poros` points belong on each other.
 */
export const LEMBAR_GERBANG = lembarArena('gerbang', 904, [
  sentimeter(PXM_GERBANG, {
    kunci: 'gapura',
    kotak: [-204, -476, 204, 38],
    titik: {
      tiangKiri: [-TIANG, 0],
      tiangKanan: [TIANG, 0],
      engselKiri: [-ENGSEL.x, ENGSEL.y],
      engselKanan: [ENGSEL.x, ENGSEL.y],
      papan: PAPAN,
      lampu: LAMPU_GAPURA,
    },
    gambar: gapura,
  }),
  daunGerbang('daun-kiri', 1),
  daunGerbang('daun-kanan', -1),
  kios('kios-besar-1', 'GULALI', BAHAN.jambon, DAGANGAN.gulali),
  kios('kios-besar-2', 'ES DAWET', BAHAN.hijau, DAGANGAN.es),
  sentimeter(PXM_RODA, {
    kunci: 'bianglala-roda',
    kotak: [-150, -150, 150, 150],
    titik: { poros: [0, 0], lampu: LAMPU_RODA },
    gambar: roda,
  }),
  sentimeter(PXM_RODA, { ...berdiri('bianglala-kaki', 204, 282, kakiRoda), titik: { poros: [0, -RODA.tinggiPoros] } }),
  kabin('kabin-1', BAHAN.merah),
  kabin('kabin-2', BAHAN.kuning),
]);
