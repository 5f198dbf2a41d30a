// The otters, facing right: sleek brown, with a cream bib and a broad muzzle.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Bahan, bulat, diDalam, geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { type Letak, taruh } from '../../../lapis';
import { BAHAN, type Kuas, kutub, lebur, mulus, type Ruas, sapuan, tabung, WARNA_GARIS } from '../../lomba/gaya';
import {
  AIR,
  coretan,
  gumpalan,
  mata,
  mataKedut,
  mataSenang,
  pipi,
  rongga,
  terendam,
  tetes,
  ujung,
} from '../aksi/dasar';

/**
 * Three shades from light to dark. Code below picks single ones by index, so the order matters:
 * `KREM[1]` colours the bib, `BULU_JAUH[2]` the paws and the inside of the ears.
 */
const BULU: Bahan = ['#D9A06A', '#A5663A', '#6B3A22'];
/**
 * A darker set for the tail and the far arm, which sets them back from the body.
 */
const BULU_JAUH: Bahan = ['#B27C4C', '#85502C', '#552C1A'];
const KREM: Bahan = ['#FFFDF2', '#FBE8C6', '#D9B088'];

type Raut = 'semangat' | 'ngeden' | 'riang';

interface PoseBerang {
  raut: Raut;
  /**
   * Moves and turns the whole head, which is drawn round its own origin in the middle of the
   * skull.
   */
  kepala: Letak;
  /** Spines: from the chest to the hips, and from each joint outward. The far arm comes first. */
  badan: Ruas[];
  /**
   * Each arm needs at least two joints, since the direction of the paw is taken from the last two.
   * The first joint of the near arm also serves as the shoulder where its outline is softened.
   */
  lengan: [Ruas[], Ruas[]];
  ekor?: Ruas[];
  /** A hibiscus behind the ear. */
  bunga?: boolean;
}

/**
 * The eyes are centred on x = 8.5 rather than on 0, which turns the face to the right. The right
 * eye is also drawn a little smaller in each expression.
 */
const KIRI: Titik = [-9, -9];
const KANAN: Titik = [26, -10];
const tawa = (kuas: Kuas) => rongga(kuas, 'M2 16H29Q28 37 15 37T2 16Z', [15, 36, 9]);

/**
 * One face for each `Raut`; a new expression must get an entry here or the record no longer
 * type-checks. The mouths begin at about y = 16, while the muzzle, painted afterwards, reaches
 * down to 23, so their upper edge is tucked under it.
 */
const WAJAH: Record<Raut, (kuas: Kuas) => string> = {
  semangat: (kuas) =>
    mata(kuas, KIRI, 9.5, { lirik: [0.25, 0] }) +
    mata(kuas, KANAN, 8.5, { lirik: [0.25, 0] }) +
    coretan([-19, -24], [-11, -28], [-2, -26], 3.6) +
    coretan([19, -26], [26, -28], [33, -24], 3.4) +
    tawa(kuas),
  ngeden: (kuas) =>
    mataKedut(KIRI, 8, 1) +
    mataKedut(KANAN, 7, -1) +
    kuas.keping('M1 16H30Q29 31 15 31T1 16Z', '#fff') +
    kuas.rinci('M9 22v8M16 22v9M23 22v8', 0.5),
  riang: (kuas) => mataSenang(KIRI, 9) + mataSenang(KANAN, 8) + tawa(kuas),
};

/**
 * Five petals, 72 degrees apart. Their centres are about 10.6 units from each other and their
 * radius is 7.5, so neighbours overlap and leave no gap round the yellow heart.
 */
const kembang = ({ padat, keping }: Kuas) =>
  padat(
    [0, 72, 144, 216, 288].map((sudut) => bulat(...kutub(sudut, 9), 7.5)),
    BAHAN.merah,
    { bulat: 3, garis: 0.7 },
  ) + keping(bulat(0, 0, 3.5), BAHAN.kuning[1]);

/**
 * Paints from back to front: ears, skull, cheek, expression, muzzle, nose and whiskers, and last
 * the flower if the pose has one. Moving the expression behind the muzzle would expose the mouth's
 * upper edge.
 */
function kepala(kuas: Kuas, { raut, bunga }: PoseBerang): string {
  const { padat, keping } = kuas;
  // Drawn before the skull, which covers the inner part of each ear.
  const telinga = (x: number, y: number, r: number) =>
    padat(bulat(x, y, r), BULU, { bulat: 3, corak: pulas(bulat(x + 1, y + 1, 0.5 * r), BULU_JAUH[2]) });
  // biome-ignore format: an outline
  const tengkorak = mulus([[-45, 2], [-34, -26], [0, -38], [32, -29], [47, 0], [41, 26], [6, 38], [-32, 29]]);
  const corak = pulas(bulat(8, 25, 48, 25), KREM[1]) + sapuan([-30, -20], [-18, -30], [0, -33], 4, '#fff', 0.45);
  return [
    telinga(-38, -20, 11) + telinga(35, -26, 9),
    padat([tengkorak, tabung([-2, -34, 5], [-1, -42, 3], [6, -47, 1])], BULU, { bulat: 7, corak }),
    pipi([-23, 11], 8),
    WAJAH[raut](kuas),
    padat([bulat(4, 13, 14, 10), bulat(27, 12, 13, 9.5)], KREM, { bulat: 3, garis: 0.55 }),
    kuas.rinci('M16 8V19') + keping('M7 1Q16 -4 25 1Q24 9 16 11Q8 9 7 1Z', '#3A2024'),
    pulas(bulat(13, 1.5, 3.5, 1.4), '#fff', 0.8),
    gores('M-4 12L-26 16M-4 16L-24 25M35 10L55 6M35 14L55 17', WARNA_GARIS, 1.3, 0.8),
    bunga ? geser(-30, -31, kembang(kuas)) : '',
  ].join('');
}

/**
 * Draws a limb and its paw as one shape, with three toes fanned round the direction of the last
 * segment. `garis` scales the outline, and 0 leaves it out.
 */
function anggota({ padat }: Kuas, ruas: Ruas[], bahan: Bahan, garis = 1): string {
  const [x, y, r] = ujung(ruas);
  const [x0, y0] = ruas[ruas.length - 2];
  // In degrees, as `kutub` takes them. A last segment from [22, -30] to [52, -32] gives about
  // -3.8, so the toes point at -51.8, -3.8 and 44.2.
  const arah = (Math.atan2(y - y0, x - x0) * 180) / Math.PI;
  // Sized by the end joint: with a radius of 10 the toes sit 9 units out and are 4.8 in radius, so
  // they stay joined to the paw.
  const jari = [-48, 0, 48].map((sudut) => bulat(...kutub(arah + sudut, 0.9 * r, [x, y]), 0.48 * r));
  const corak = pulas(bulat(...kutub(arah, 0.5 * r, [x, y]), 1.3 * r), BULU_JAUH[2], 0.55);
  return padat([tabung(...ruas), ...jari], bahan, { bulat: 4, garis, corak });
}

function berang(kuas: Kuas, pose: PoseBerang): string {
  const { badan, lengan, ekor } = pose;
  // The bib follows the body's spine. Each joint moves forward by 0.3 of its radius and shrinks to
  // 0.62, so its front edge stops at 0.92 of the radius and a rim of fur remains. A joint of
  // radius 25 at x = 0 gives a centre of 7.5 and an edge at 23.
  const dada = tabung(...badan.map(([x, y, r]): Ruas => [x + 0.3 * r, y, 0.62 * r]));
  const [x, y, r] = lengan[1][0];
  // The near arm is painted twice: first without an outline, then outlined and softened round the
  // shoulder over 1.7 of its radius. The plain copy keeps the fur solid where the outlined one
  // fades, so no line cuts the arm from the body.
  return [
    ekor ? kuas.padat(tabung(...ekor), BULU_JAUH, { bulat: 5 }) : '',
    anggota(kuas, lengan[0], BULU_JAUH),
    kuas.padat(tabung(...badan), BULU, { bulat: 10, corak: pulas(dada, KREM[1]) }),
    anggota(kuas, lengan[1], BULU, 0) + lebur(anggota(kuas, lengan[1], BULU), [x, y], 1.7 * r),
    taruh(kepala(kuas, pose), pose.kepala),
  ].join('');
}

/** Chest-high in the river, with both paws against a stern. */
// biome-ignore format: a pose
export const berangRenang = (kuas: Kuas, ngeden: boolean) => terendam(berang(kuas, {
  raut: ngeden ? 'ngeden' : 'semangat', kepala: { x: 6, y: -88, putar: ngeden ? 9 : -5 },
  badan: [[0, -56, 25], [-12, -26, 30], [-26, 6, 31]],
  lengan: [[[10, -52, 10], [36, -50, 8.5], [58, ngeden ? -54 : -62, 9]], [[-6, -42, 12], [22, -30, 10], [52, -32, 10]]],
  ekor: [[-40, 4, 15], [-62, -18, 12], [-66, -48, 8], [ngeden ? -74 : -56, -70, 2.5]],
}), 0, [-66, 26], 7);

/** Two of them hand in hand, barring the way. `ayun` is -1 or 1: the side to which they sway. */
// biome-ignore format: poses
export function berangGandeng(kuas: Kuas, ayun: number, garisAir = true): string {
  // Draws the left otter; the right one is the same drawing mirrored, with `sisi` at -1. Negating
  // the sway makes both lean the same way on screen: for `ayun` 1 the heads stand at -55 and, once
  // mirrored, at 61, three units to the right of -58 and 58. The far paw ends at x = -5 with a
  // radius of 9.5, so it overlaps its mirror image at the middle.
  const satu = (sisi: number, bunga: boolean) => berang(kuas, {
    raut: sisi * ayun > 0 ? 'riang' : 'semangat', bunga, kepala: { x: -58 + 3 * sisi * ayun, y: -92, putar: 8 * sisi * ayun },
    badan: [[-58, -58, 25], [-60, -28, 30], [-60, 8, 31]],
    lengan: [[[-46, -50, 10], [-22, -36, 9], [-5, -42, 9.5]], [[-72, -48, 11], [-100, -50, 9], [-114, -72 - 5 * sisi * ayun, 9.5]]],
  });
  // Rises and falls with the sway: at y = -126 for `ayun` 1 and at -118 for -1.
  const hati = geser(0, -122 - 4 * ayun, kuas.padat('M0 13C-22 -2 -10 -17 0 -6C10 -17 22 -2 0 13Z', BAHAN.jambon, { bulat: 3, garis: 0.7 }));
  const sosok = satu(1, false) + taruh(satu(-1, true), { cermin: true });
  // Without the waterline the pair is cut straight at y = 10 and loses the heart. The caller has
  // to hide that edge, as the band of water in `berangSplash` does.
  return garisAir ? terendam(sosok + hati, 0, [-100, 100], 7) : diDalam(persegi(-150, -200, 300, 210), sosok);
}

/** Head first into the water: what is left to see are rump, webbed feet and tail. */
// biome-ignore format: a pose and its spray
export const berangSelam = (kuas: Kuas) => [
  terendam([
    anggota(kuas, [[10, -44, 13], [30, -58, 9], [38, -80, 11]], BULU_JAUH),
    kuas.padat([tabung([14, 10, 29], [4, -26, 30], [-8, -50, 24]), tabung([-8, -54, 17], [-14, -86, 12], [-4, -112, 7], [12, -124, 2.5])], BULU,
      { bulat: 9, corak: pulas(bulat(32, -10, 16, 34), KREM[1]) + sapuan([-18, -20], [-22, -48], [-20, -84], 4, '#fff', 0.45) }),
    lebur(anggota(kuas, [[-10, -34, 15], [-38, -46, 10], [-52, -66, 12]], BULU), [-4, -30], 22),
  ].join(''), 0, [-44, 56], 8),
  tetes(kuas, [-50, -24], 5, 140), tetes(kuas, [60, -32], 5, -140),
].join('');

// biome-ignore format: a pose and balls of foam
export const berangSplash = (kuas: Kuas) => [
  taruh(berang(kuas, { raut: 'riang', kepala: { x: 0, y: -92, putar: -4 }, badan: [[0, -58, 25], [0, -28, 30], [0, 20, 31]],
    lengan: [[[14, -54, 10], [46, -68, 9], [60, -100, 10]], [[-14, -52, 11], [-46, -66, 9], [-60, -98, 10]]] }), { y: -72, skala: 0.86 }),
  taruh(berangGandeng(kuas, 1, false), { skala: 0.9 }),
  kuas.padat('M-104 -8Q-50 -26 0 -12T104 -10Q112 20 80 26H-80Q-112 20 -104 -8Z', AIR, { bulat: 6, garis: 0.8 }),
  ulang(2, (i) => taruh(gumpalan(kuas, [[-100, -4, 11], [-82, -12, 12], [-62, -10, 9], [-44, -12, 7]], 0.7), { cermin: i > 0 })),
  tetes(kuas, [-84, -152], 5, 145), tetes(kuas, [86, -148], 5, -145),
].join('');
