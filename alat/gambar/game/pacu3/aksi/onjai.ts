// Pak Cik Onjai, the plump uncle who bounces on a stern.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Bahan, bulat, geser, gores, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { BAHAN, type Kuas, type Ruas, tabung } from '../../lomba/gaya';
import { bingkaiAksi, coretan, dari, KUAS_KECIL, mata, mataKedut, mataSenang, pipi, rongga, ujung } from './dasar';

/**
 * Draws a jointed figure from a pose: a mood, a head position, a spine and four limbs of three
 * points each. `onjai` passes each part of the pose to its own helper and joins the results from
 * back to front. The frames at the end supply the poses, tying head and feet to named points of
 * the frame, while trunk and most joints are plain numbers in the same space. Moving such a point
 * therefore moves the head or feet alone, and the trunk must be adjusted to match.
 */
const KULIT: Bahan = ['#F5C595', '#D39A66', '#9C603A'];
const CELANA: Bahan = ['#B878C0', '#7E3F8E', '#48235E'];
const KOPIAH: Bahan = ['#FFFFFF', '#D8D8E0', '#8E8CA6'];
const KUMIS: Bahan = ['#7A6A66', '#43332F', '#241816'];

/**
 * A new mood must get eyes in `MATA`, or the record will not compile. Brows and mouth test only
 * for 'ngeden', so it would take the raised brows and open mouth without a warning.
 */
type Raut = 'ngeden' | 'girang' | 'ramah';
/** A limb over its middle joint to the hand or foot. */
type Anggota = readonly [pangkal: Titik, sendi: Titik, akhir: Titik];

export interface PoseOnjai {
  raut: Raut;
  /**
   * Where the origin of the head drawing lands, a point inside the face and not the top of the
   * cap.
   */
  kepala: Titik;
  /**
   * Turns the head alone, in degrees; the trunk leans through its joints.
   */
  putar?: number;
  /**
   * Runs from chest to hip. The line between the two ends sets the slant of the sarong, so they
   * must be different points.
   */
  badan: Ruas[];
  /** The far one comes first. */
  lengan: readonly [Anggota, Anggota];
  /**
   * Both legs lie behind the trunk, so their order only decides which leg covers the other.
   */
  kaki: readonly [Anggota, Anggota];
}

const MATA: Record<Raut, (kuas: Kuas) => string> = {
  ngeden: () => mataKedut([-2, -2], 5, 1) + mataKedut([14, -2], 4, -1),
  girang: (kuas) =>
    mata(kuas, [-1, -3], 5.2, { lirik: [0.2, -0.2] }) + mata(kuas, [14, -3], 4.4, { lirik: [0.2, -0.2] }),
  ramah: () => mataSenang([-1, -2], 5) + mataSenang([14, -2], 4.2),
};

function kepala(kuas: Kuas, raut: Raut): string {
  const { padat } = kuas;
  // Moves the inner ends of the brows. With 3 they drop from y = -10 to -7 for a frown; with -1
  // they rise to -11.
  const kerut = raut === 'ngeden' ? 3 : -1;
  const mulut =
    raut === 'ngeden'
      ? kuas.keping('M-1 12H16Q15 19 7 19T-1 12Z', '#fff')
      : rongga(kuas, 'M-2 10H16Q15 22 7 22T-2 10Z', [7, 22, 6]);
  // The nose comes last because it covers the place where the two halves of the moustache meet.
  return [
    padat(['M-20 -12C-20 -24 22 -24 22 -10C28 6 24 25 4 25C-16 25 -24 8 -20 -12Z', bulat(-21, 3, 5.5, 6.5)], KULIT, {
      bulat: 5,
      corak: pulas('M-22 -16H-12L-14 0L-19 -3Z', '#CFC8C4'),
    }),
    padat('M-21 -13L-19 -29Q1 -36 20 -30L23 -14Q2 -19 -21 -13Z', KOPIAH, {
      bulat: 3,
      garis: 0.85,
      corak: gores('M-21 -19Q2 -25 23 -20', BAHAN.emas[1], 3),
    }),
    MATA[raut](kuas),
    coretan([-8, -10], [-2, -12], [4, -10 + kerut], 3.2) + coretan([10, -10 + kerut], [15, -12], [20, -10], 3),
    pipi([-9, 8], 5) + mulut,
    padat([tabung([7, 9, 3], [-2, 11, 3.2], [-9, 7, 0.8]), tabung([9, 9, 3], [17, 11, 3], [24, 7, 0.8])], KUMIS, {
      bulat: 1.5,
      garis: 0.3,
    }),
    padat(bulat(8.5, 4, 5, 4.2), KULIT, { bulat: 2, garis: 0.5 }),
  ].join('');
}

function lengan({ padat }: Kuas, [bahu, siku, tangan]: Anggota): string {
  // Direction of the forearm in degrees, with y pointing down: elbow [13, 60] and hand [13, 20]
  // give -90, straight up.
  const arah = (Math.atan2(tangan[1] - siku[1], tangan[0] - siku[0]) * 180) / Math.PI;
  // Four fingers fan out round that direction, with the wide gap after -75 setting off the thumb.
  // For a hand pointing up at [13, 20], the 8 degree finger ends near [14, 13.1]. The fan is not
  // mirrored between the arms.
  const jari = [-75, -22, 8, 38].map((sudut) => {
    const radian = ((arah + sudut) * Math.PI) / 180;
    return tabung([...tangan, 3], [...dari(tangan, 7 * Math.cos(radian), 7 * Math.sin(radian)), 2]);
  });
  // The sleeve follows the forearm and is wider at the elbow, 6.6 against 5, so it hides the
  // joint.
  return (
    padat([tabung([...siku, 5], [...tangan, 4.4]), ...jari], KULIT, { bulat: 3, garis: 0.85 }) +
    padat(tabung([...bahu, 8], [...siku, 6.6]), BAHAN.jingga, { bulat: 4, garis: 0.85 })
  );
}

/**
 * The foot extends to the right of the heel whichever way the shin points. The trouser leg is
 * drawn last and covers the knee.
 */
const kaki = ({ padat }: Kuas, [pinggul, lutut, tumit]: Anggota) =>
  padat(
    [tabung([...lutut, 6], [...tumit, 4.2]), tabung([...dari(tumit, -1, 1), 4.2], [...dari(tumit, 9, 2), 3.4])],
    KULIT,
    { bulat: 3, garis: 0.85 },
  ) + padat(tabung([...pinggul, 11], [...lutut, 8.4]), CELANA, { bulat: 4, garis: 0.85 });

function badan({ padat, keping }: Kuas, ruas: Ruas[]): string {
  const [[xDada, yDada], [x, y, r]] = [ruas[0], ujung(ruas)];
  const kotak =
    ulang(7, (i) => gores(`M${-27 + 9 * i} 0v30`, BAHAN.emas[1], 1.2, 0.7)) +
    gores('M-30 9h60M-30 16h60', BAHAN.emas[1], 1.2, 0.7);
  // The sarong is drawn upright with its waist at the origin and is wider than the trunk it
  // decorates.
  const sarung = pulas('M-32 0Q0 8 32 0V32H-32Z', CELANA[1]) + kotak + gores('M-32 0Q0 8 32 0', CELANA[2], 4);
  // Subtracting 90 makes an upright trunk need no turn. The somersault, from chest [46, 38] to hip
  // [30, 50], gives about 143 - 90 = 53 degrees.
  const putar = (Math.atan2(y - yDada, x - xDada) * 180) / Math.PI - 90;
  // The drop of 0.15 of the hip radius happens before the turn, so it runs along the trunk and not
  // straight down the picture.
  const corak = taruh(geser(0, 0.15 * r, sarung), { x, y, putar });
  return (
    padat(tabung(...ruas), BAHAN.jingga, { bulat: 7, corak }) +
    ulang(2, (i) => keping(bulat(xDada + 6, yDada + 7 * i, 1.4), BAHAN.emas[0]))
  );
}

export function onjai(kuas: Kuas, pose: PoseOnjai): string {
  const [x, y] = pose.kepala;
  return [
    lengan(kuas, pose.lengan[0]) + kaki(kuas, pose.kaki[0]) + kaki(kuas, pose.kaki[1]),
    badan(kuas, pose.badan) + lengan(kuas, pose.lengan[1]),
    taruh(kepala(kuas, pose.raut), { x, y, putar: pose.putar }),
  ].join('');
}

// biome-ignore format: poses
export const BINGKAI_ONJAI = [
  bingkaiAksi('onjai-gencet', ({ kepala, telapak }) => onjai(KUAS_KECIL, { raut: 'ngeden', kepala: dari(kepala, 1, 36),
    badan: [[60, 72, 23], [58, 84, 27]],
    lengan: [[[80, 68], [100, 74], [115, 60]], [[42, 68], [25, 74], [13, 58]]],
    kaki: [[[68, 96], [90, 99], dari(telapak, 19, -6)], [[46, 96], [24, 100], dari(telapak, -15, -6)]] })),
  bingkaiAksi('onjai-lenting', ({ kepala, telapak }) => onjai(KUAS_KECIL, { raut: 'girang', kepala: dari(kepala, 4, 35), putar: -6,
    badan: [[44, 88, 19], [44, 108, 22]],
    lengan: [[[58, 84], [77, 56], [79, 18]], [[30, 84], [13, 60], [13, 20]]],
    kaki: [[[52, 120], [57, 143], dari(telapak, 7, -7)], [[37, 120], [37, 144], dari(telapak, -10, -6)]] })),
  bingkaiAksi('onjai-salto', ({ pusat }) => onjai(KUAS_KECIL, { raut: 'girang', kepala: dari(pusat, 16, -9), putar: 32,
    badan: [[46, 38, 21], [30, 50, 23]],
    lengan: [[[56, 50], [76, 66], [90, 62]], [[44, 42], [46, 60], [62, 70]]],
    kaki: [[[36, 62], [68, 68], [70, 82]], [[28, 66], [56, 75], [38, 83]]] })),
  bingkaiAksi('onjai-dadah', ({ kepala, telapak }) => onjai(KUAS_KECIL, { raut: 'ramah', kepala: dari(kepala, 2, 35), putar: -5,
    badan: [[45, 74, 20], [44, 94, 23]],
    lengan: [[[60, 72], [81, 62], [86, 36]], [[30, 72], [14, 84], [14, 100]]],
    kaki: [[[53, 106], [56, 124], dari(telapak, 12, -6)], [[36, 106], [33, 124], dari(telapak, -9, -6)]] })),
];
