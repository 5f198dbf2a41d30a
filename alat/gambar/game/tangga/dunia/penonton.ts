// The spectators of the melayang version: one figure in two dresses and five poses. Its face is a hole, behind which
// the game draws the viewer's picture.
import { taruh } from '../../../lapis';
import { BAHAN, type Bahan, batang, bidang, bulat, GARIS, gores, persegi, pulas } from '../gaya';
import { ASAL, keping } from './keping';
import { kawung, setangkup, tumpal } from './ragam';

/**
 * Drawing units to one sprite pixel: `baris` divides by it, so the face radius of 14 units is
 * reported as 28 pixels.
 */
const LOGIS = 0.5;
/**
 * Sets the line round the hole, the clip that cuts it, the ring of cloth about it and the radius
 * handed to the game, so these four stay in step.
 */
const R_WAJAH = 14;
/**
 * Centred on the origin; `sosok` moves it up to the head together with the headdress.
 */
const LUBANG = bulat(0, 0, R_WAJAH);
const HALUS = { garis: 1.7, bayang: 1.8 };

/** A limb from its root: where it bends, then its hand or foot. */
type Anggota = readonly [tekukX: number, tekukY: number, x: number, y: number];

/**
 * All limb points are measured from the hips with y growing downward, so a raised hand has a
 * negative y.
 */
interface Pose {
  /** Height of the hips; the rest of the body stands on them. */
  pinggul: number;
  /** Left and right, from the hips. */
  lengan: readonly [Anggota, Anggota];
  /**
   * The order matters: `sosok` turns index 0 into side -1 and index 1 into side 1.
   */
  tungkai: readonly [Anggota, Anggota];
  /** Waves the team's pennant in the right hand. */
  bendera?: boolean;
  /** Its legs lie over the sarong. */
  bersila?: boolean;
}

// biome-ignore format: a pose a line
const POSE: Record<string, Pose> = {
  berdiri: { pinggul: -14, lengan: [[-24, -10, -13, -5], [18, -10, 23, -20]], tungkai: [[-6, 6, -6, 11], [6, 6, 6, 11]], bendera: true },
  bersorak: { pinggul: -14, lengan: [[-23, -17, -27, -33], [23, -17, 27, -33]], tungkai: [[-8, 5, -10, 11], [8, 5, 10, 11]] },
  melompat: { pinggul: -17, lengan: [[-19, -12, -27, -21], [21, -18, 24, -30]], tungkai: [[-10, 13, -17, 6], [15, 1, 13, 11]], bendera: true },
  duduk: { pinggul: -6, lengan: [[-20, -12, -18, -3], [20, -11, 25, -23]], tungkai: [[-30, 3, 5, 4], [30, 3, -5, 4]], bersila: true },
  bergelantung: { pinggul: -14, lengan: [[-19, -11, -24, -4], [30, -24, 26, -52]], tungkai: [[-5, 7, -11, 11], [8, 5, 4, 13]] },
};

interface Dandanan {
  /**
   * Colours the sleeves, torso, ring round the face and pennant as well; its middle tone marks the
   * soles.
   */
  baju: Bahan;
  kain: Bahan;
  /** The headdress, round the middle of the face. */
  tutupKepala: () => string;
}

/** A headcloth tied to a peak, with a knot at the side. */
const udeng = () =>
  bidang('M-14 -13Q-24 -22 -26 -13Q-21 -12 -23 -5Q-17 -6 -14 -11Z', BAHAN.emas, HALUS) +
  bidang('M-15 -11Q-10 -22 3 -27Q6 -21 15 -11Z', BAHAN.naik, {
    ...HALUS,
    corak: kawung(-12, -26, 28, 14, 7, '#E6FAFF'),
  }) +
  bidang('M-17 -7Q-16 -19 0 -19Q16 -19 17 -7Q0 -17 -17 -7Z', BAHAN.emas, { garis: 1.4, bayang: 1.2 });

/** A hood with an imp's horns. */
const tanduk = () =>
  setangkup(bidang('M6 -16Q15 -18 15 -28Q23 -19 15 -9Z', BAHAN.gading, HALUS)) +
  bidang('M-16 -8Q-14 -19 0 -19Q14 -19 16 -8Q7 -15 0 -11Q-7 -15 -16 -8Z', BAHAN.turun, { garis: 1.4, bayang: 1.2 }) +
  bidang(bulat(0, -16, 2.2), BAHAN.emas, { garis: 0.9, bayang: 0.6 });

/**
 * The keys become the team part of each sprite key, and `baris` looks the dress up by them again.
 */
const DANDANAN: Record<string, Dandanan> = {
  naik: { baju: BAHAN.naik, kain: ['#C88A4A', '#8A522A', '#5A321E'], tutupKepala: udeng },
  turun: { baju: ['#C79BFF', '#9149C8', '#5C2A86'], kain: ['#6A5480', '#3E2A4E', '#24143A'], tutupKepala: tanduk },
};

/**
 * Middle of the face above the hips. In `berdiri`, with hips at -14, it ends up at -47.
 */
const KEPALA_Y = -33;

/**
 * The bend is the control point of a curve, so the arm leans towards it without touching it. The
 * hand is painted last and covers the end of the sleeve.
 */
function lengan([tekukX, tekukY, x, y]: Anggota, sisi: number, { baju }: Dandanan): string {
  return (
    batang(`M${sisi * 8} -14Q${tekukX} ${tekukY} ${x} ${y}`, baju, 5.5, 1.6) +
    bidang(bulat(x, y, 3.7), BAHAN.kulit, { garis: 1.5, bayang: 1 })
  );
}

/**
 * The shoe is drawn with its toe to the right and mirrored by where the foot lies, not by which
 * leg it is. In `duduk` the legs cross: the left foot ends at x = 5, so its shoe stays unmirrored.
 */
function tungkai([tekukX, tekukY, x, y]: Anggota, sisi: number, { kain, baju }: Dandanan): string {
  const sepatu = bidang('M-4 3Q-5 -3 0 -3Q6 -2 7 3Z', BAHAN.gading, {
    garis: 1.5,
    bayang: 1,
    corak: gores('M-5 3H8', baju[1], 2.4),
  });
  return batang(`M${sisi * 5} 0Q${tekukX} ${tekukY} ${x} ${y}`, kain, 6, 1.6) + taruh(sepatu, { x, y, cermin: x < 0 });
}

/**
 * The sarong starts at -4, above the shirt's hem at -2, and the sash is painted last to hide that
 * seam.
 */
function tubuh({ baju, kain }: Dandanan): string {
  const kancing = gores('M0 -18V-4', baju[2], 1) + pulas(bulat(2, -11, 1) + bulat(2, -7.5, 1), BAHAN.emas[0]);
  return (
    bidang('M-8 -19H8Q12 -12 11 -2H-11Q-12 -12 -8 -19Z', baju, { ...HALUS, corak: kancing }) +
    bidang('M-11 -4H11L13 4Q0 7 -13 4Z', kain, { ...HALUS, corak: tumpal(-13, 6, 26, 5, -6, BAHAN.emas[1]) }) +
    bidang(persegi(-11, -5.5, 22, 3.4, 1.5), BAHAN.turun, { garis: 1, bayang: 0.8 })
  );
}

/**
 * Takes just the hand's place from the arm. The pole runs from 4 below the hand to 25 above it, so
 * the tilt of 8 degrees turns it about the grip.
 */
const bendera = ([, , x, y]: Anggota, { baju }: Dandanan) =>
  taruh(
    bidang('M0 -24Q8 -24 15 -18Q8 -13 0 -13Z', baju, {
      garis: 1.4,
      bayang: 1.4,
      corak: pulas(bulat(5, -18.5, 2.2), '#FFF6EA'),
    }) + batang('M0 4V-25', BAHAN.bambu, 1.8, 1.1),
    { x, y, putar: 8 },
  );

/**
 * Paints from back to front: the pennant first, so that the hand closes over its pole, then arms,
 * legs and torso. Crossed legs swap places with the torso to lie on the sarong. The hips' height
 * is applied once, at the very end.
 */
function sosok(pose: Pose, dandanan: Dandanan): string {
  const kaki = pose.tungkai.map((satu, i) => tungkai(satu, 2 * i - 1, dandanan)).join('');
  const badan =
    (pose.bendera ? bendera(pose.lengan[1], dandanan) : '') +
    pose.lengan.map((satu, i) => lengan(satu, 2 * i - 1, dandanan)).join('') +
    (pose.bersila ? tubuh(dandanan) + kaki : kaki + tubuh(dandanan)) +
    taruh(bidang(bulat(0, 0, R_WAJAH + 3.6), dandanan.baju, HALUS), { y: KEPALA_Y });
  // Under the even-odd rule the circle inside the rectangle counts as outside, which leaves a
  // see-through hole in whatever part of the body crosses the face. The rectangle must hold the
  // whole body, or limbs would be cut off at its edge.
  const lubang = `<clipPath id="wajah"><path clip-rule="evenodd" d="${persegi(-60, -90, 120, 130)}${bulat(0, KEPALA_Y, R_WAJAH)}"/></clipPath>`;
  // Stays outside the clipped group, since the headdress dips over the top of the hole and would
  // lose that part.
  const kepala = taruh(gores(LUBANG, GARIS, 1.2) + dandanan.tutupKepala(), { y: KEPALA_Y });
  return taruh(`${lubang}<g clip-path="url(#wajah)">${badan}</g>${kepala}`, { y: pose.pinggul });
}

/**
 * Hip-based points get the hips' height added here, because `sosok` moves the drawing by the same
 * amount. In `berdiri` the right hand at [23, -20] gives the grip [23, -34].
 */
function baris(tim: string, nama: string, pose: Pose) {
  const [, , x, y] = pose.lengan[1];
  return keping({
    kunci: `penonton.${tim}-${nama}`,
    logis: LOGIS,
    kotak: [-34, pose.pinggul - 64, 45, pose.pinggul + 20],
    titik: {
      asal: ASAL,
      kaki: ASAL,
      duduk: [0, pose.pinggul + 6],
      kepala: [0, pose.pinggul + KEPALA_Y],
      genggam: [x, y + pose.pinggul],
    },
    ciri: { sub: 'penonton', hadap: 'kanan', data: { kepalaR: R_WAJAH / LOGIS } },
    gambar: () => sosok(pose, DANDANAN[tim]),
  });
}

/**
 * Two dresses times five poses give ten sprites, with keys such as `penonton.naik-berdiri`.
 */
export const PENONTON = Object.keys(DANDANAN).flatMap((tim) =>
  Object.entries(POSE).map(([nama, pose]) => baris(tim, nama, pose)),
);
