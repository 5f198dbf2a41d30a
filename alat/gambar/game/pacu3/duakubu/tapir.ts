// The Malayan tapir at his bath, facing right: black with a white saddle, suds on his head and a towel on his back.
import { type Bahan, bulat, geser, gores, pulas } from '../../../kuas';
import { type Letak, taruh } from '../../../lapis';
import { BAHAN, type Kuas, lebur, mulus, type Ruas, sapuan, tabung } from '../../lomba/gaya';
import { anakBebek } from '../aksi/burung';
import { coretan, gumpalan, mata, pipi, rongga, terendam, ujung } from '../aksi/dasar';

/**
 * Lightened to violet greys so that outlines and folds still show on the black coat. The first
 * shade also colours the eyelids.
 */
const HITAM: Bahan = ['#9A94B8', '#57526E', '#2E2A40'];
/**
 * For the far ear and the two far legs, so that they stand apart from the near ones.
 */
const HITAM_JAUH: Bahan = ['#6C6688', '#3F3B52', '#24202F'];
const PELANA = '#F6F1F4';
const ALIS = '#1C1826';

type Raut = 'sundul' | 'ancang' | 'santai' | 'siul' | 'riang';

interface PoseTapir {
  raut: Raut;
  /**
   * Position is required here, though `Letak` can do without it: a head left at the origin would
   * lie down by the feet.
   */
  kepala: Letak & { x: number; y: number };
  /** The body's lean in degrees, and how far the legs are apart. */
  condong?: number;
  langkah?: number;
}

/** The short trunk, from the brow to the nostrils. */
// biome-ignore format: spines
const BELALAI: Record<Raut, Ruas[]> = {
  sundul: [[14, 2, 30], [44, 12, 19], [62, 22, 13], [64, 38, 10]],
  ancang: [[14, 2, 30], [46, 8, 19], [68, 16, 13], [80, 32, 10]],
  santai: [[14, 2, 30], [46, 8, 19], [68, 18, 13], [76, 38, 10]],
  siul: [[14, 2, 30], [46, 4, 19], [70, -4, 13], [82, -24, 10]],
  riang: [[14, 2, 30], [46, 4, 19], [68, -6, 13], [74, -30, 11]],
};

/**
 * Needs no brush, so one string serves both faces that use it.
 */
const senyum = coretan([2, 20], [16, 30], [36, 27], 3.6, ALIS);
/**
 * The two numbers set the ends of the eyelid. Unequal ones slant it, as in the pushing faces,
 * while the equal pair of `santai` leaves it level.
 */
const mataTerbuka = (kuas: Kuas, kiri: number, kanan: number) =>
  mata(kuas, [10, -9], 11.5, { lirik: [0.3, 0.1], kelopak: [HITAM[0], kiri, kanan] });

/**
 * Only one eye is drawn, as the head is seen from the side. The mouth of each face has to suit the
 * trunk of the same name in `BELALAI`, which is already painted when the face goes on.
 */
const WAJAH: Record<Raut, (kuas: Kuas) => string> = {
  sundul: (kuas) =>
    mataTerbuka(kuas, -0.7, 0.1) +
    coretan([-5, -27], [10, -22], [25, -12], 6, ALIS) +
    kuas.keping('M0 18Q16 20 32 24Q28 35 14 34Q2 32 0 18Z', '#fff') +
    kuas.rinci('M10 21v11M20 23v11', 0.5),
  ancang: (kuas) => mataTerbuka(kuas, -1, -0.5) + coretan([-4, -29], [10, -27], [24, -20], 5.5, ALIS) + senyum,
  santai: (kuas) => mataTerbuka(kuas, -0.15, -0.15) + coretan([-3, -26], [9, -30], [21, -27], 4.5, ALIS) + senyum,
  // The rounded lips are two ovals, pink outside and dark within. The pupil looks up and away
  // instead of ahead.
  siul: (kuas) =>
    mata(kuas, [10, -9], 11.5, { lirik: [-0.25, -0.3] }) +
    coretan([-3, -27], [9, -32], [21, -28], 4.5, ALIS) +
    kuas.keping(bulat(34, 27, 7, 6.5), '#FF8FA0') +
    pulas(bulat(35, 27, 3), ALIS),
  riang: (kuas) =>
    mata(kuas, [10, -10], 12, { lirik: [0.15, 0] }) +
    coretan([-3, -28], [9, -33], [21, -29], 4.5, ALIS) +
    rongga(kuas, 'M2 15Q20 22 42 19Q36 39 20 38Q6 35 2 15Z', [20, 38, 12]),
};

/**
 * The glint lies a third of the radius up and to the left: for a radius of 9 it is 3 units off
 * centre and 2.25 in radius.
 */
const gelembung = (x: number, y: number, r: number) =>
  pulas(bulat(x, y, r), '#BFF0FF') +
  gores(bulat(x, y, r), '#4AA9C8', 1.5) +
  pulas(bulat(x - r / 3, y - r / 3, r / 4), '#fff');

/**
 * Draws the head round its own origin. `garis` affects only the skull and trunk; the ears, eye and
 * suds look the same in both calls that `tapir` makes.
 */
function kepala(kuas: Kuas, raut: Raut, garis: number): string {
  const { padat } = kuas;
  const belalai = BELALAI[raut];
  // The tip of the trunk carries the nostril and its pink pad, so both follow when a spine in
  // `BELALAI` changes. For `riang` the tip is [74, -30] and the pad's radius 1.15 * 11, about
  // 12.7.
  const [x, y, r] = ujung(belalai);
  const telinga = (letak: Letak, bahan: Bahan) =>
    taruh(
      padat(bulat(0, -14, 12, 18), bahan, {
        bulat: 3,
        corak: gores(bulat(0, -13, 12, 18), PELANA, 8) + pulas(bulat(0, -9, 5, 10), '#E08A9C'),
      }),
      letak,
    );
  const kerut = sapuan([30, -18], [44, -8], [58, -2], 4, '#fff', 0.3) + pulas(bulat(x, y, 1.15 * r), '#B88CA4', 0.8);
  // biome-ignore format: balls of suds
  const busa = gumpalan(kuas, [[-8, -39, 10], [5, -45, 13], [19, -37, 9], [4, -58, 7]], 0.7);
  // The far ear goes behind the skull and the near one over it. The suds come last because they
  // sit on the crown and must cover its outline.
  return [
    telinga({ x: -10, y: -30, putar: -14 }, HITAM_JAUH),
    padat([bulat(0, 0, 40, 38), tabung(...belalai), tabung([4, 18, 20], [32, 26, 12])], HITAM, {
      bulat: 8,
      garis,
      corak: kerut,
    }),
    telinga({ x: -26, y: -20, putar: -42 }, HITAM),
    pulas(bulat(x + 2, y, 2.4, 3.6), ALIS) + pipi([-10, 13], 9, 0.7),
    WAJAH[raut](kuas) + busa,
  ].join('');
}

/**
 * A pose that gives no lean or step stands level with straight legs.
 */
function tapir(kuas: Kuas, { raut, kepala: letak, condong = 0, langkah = 0 }: PoseTapir): string {
  const { padat } = kuas;
  // The knee takes half the swing and the foot all of it. With a step of 12, the near hind leg at
  // -64 has its knee at -70 and its foot at -76, while the near foreleg at 18 reaches 30. The far
  // pair gets the opposite signs, so the legs cross as in a walk.
  const kaki = (x: number, ayun: number, r: number) =>
    tabung([x, -50, r], [x + 0.5 * ayun, -22, 0.68 * r], [x + ayun, 6, 0.6 * r]);
  // biome-ignore format: an outline
  const badan = mulus([[-88, -62], [-72, -100], [-26, -112], [24, -102], [52, -70], [36, -34], [-18, -26], [-70, -32]]);
  // Passed as the pattern of the body, so it may run past the back, up to -120 where the back ends
  // near -112. Its curved lower edge leaves the hind leg black.
  const pelana =
    pulas('M4 -120Q-6 -70 8 -20H-40Q-44 -62 -96 -56V-120Z', PELANA) +
    sapuan([-74, -88], [-60, -101], [-44, -105], 5, '#fff');
  const handuk = padat('M-50 -112Q-32 -118 -14 -113L-12 -68Q-30 -62 -48 -68Z', BAHAN.jambon, {
    bulat: 3,
    garis: 0.7,
    corak: gores('M-52 -78Q-30 -72 -10 -78M-52 -87Q-30 -81 -10 -87', '#fff', 3.5),
  });
  // The far legs and tail lie behind the body. The near legs form one shape with it, so no outline
  // runs between them, and the towel goes on last.
  const tubuh =
    padat([kaki(-44, langkah, 20), kaki(38, -langkah, 17)], HITAM_JAUH, { bulat: 5 }) +
    padat(tabung([-84, -76, 6], [-98, -80, 3]), BAHAN.putih, { bulat: 2 }) +
    padat([badan, kaki(-64, -langkah, 23), kaki(18, langkah, 20)], HITAM, { bulat: 10, corak: pelana }) +
    handuk;
  // Only the body leans; the head is placed in level coordinates. Changing `condong` therefore
  // means adjusting the head's position too, or the neck will come apart. The head is painted
  // plain and then outlined, with the line softened round [-34, 22] in the head's own coordinates,
  // where it meets the neck.
  return (
    taruh(tubuh, { putar: condong }) + taruh(kepala(kuas, raut, 0) + lebur(kepala(kuas, raut, 1), [-34, 22], 26), letak)
  );
}

/**
 * Shared by the river poses, so all of them stand equally deep. The feet reach y = 6, below the
 * waterline at -4.
 */
const diSungai = (kuas: Kuas, pose: PoseTapir) => terendam(tapir(kuas, pose), -4, [-92, 62], 8);

/**
 * `kena` picks the moment of the push: the head goes down and forward and the body leans in.
 * Otherwise he is gathering himself, with the head further back and the legs slightly shifted the
 * other way.
 */
export const tapirSundul = (kuas: Kuas, kena: boolean) =>
  diSungai(
    kuas,
    kena
      ? { raut: 'sundul', kepala: { x: 58, y: -82, putar: 15 }, condong: 5, langkah: 12 }
      : { raut: 'ancang', kepala: { x: 46, y: -84, putar: 4 }, langkah: -4 },
  );

export const tapirBerdiri = (kuas: Kuas) =>
  diSungai(kuas, { raut: 'santai', kepala: { x: 42, y: -108, putar: -4, skala: 1.1 } });

/**
 * The body leans back while the legs take a wide step, and the head is tilted up to whistle.
 */
export const tapirPergi = (kuas: Kuas) =>
  diSungai(kuas, { raut: 'siul', kepala: { x: 46, y: -100, putar: -10 }, condong: -3, langkah: 16 });

// biome-ignore format: a pose and balls of suds
export const tapirSplash = (kuas: Kuas) => [
  terendam(tapir(kuas, { raut: 'riang', kepala: { x: 26, y: -118, putar: -8, skala: 1.34 }, condong: -6 }), -14, [-84, 56], 8),
  geser(-58, -96, taruh(anakBebek(kuas), { cermin: true, skala: 0.9 })),
  gumpalan(kuas, [[-92, -22, 14], [-70, -28, 18], [-44, -22, 14], [-20, -24, 16], [6, -20, 13], [32, -26, 17], [58, -24, 16], [80, -18, 11]], 0.7),
  gelembung(118, -196, 10) + gelembung(96, -212, 6) + gelembung(-74, -168, 9) + gelembung(104, -62, 8),
].join('');
