// The faces of Si Belanga. The moustache hangs over their middle, so the brows and lids do most of the acting.
import { bulat, diDalam, gores, kilau, pulas } from '../../../kuas';
import { taruh } from '../../../lapis';
import { tabung } from '../../lomba/gaya';

/**
 * The type is derived from this list and WAJAH is keyed by the type, so a name added here does not
 * compile until it has a face.
 */
export const EKSPRESI_BELANGA = ['sombong', 'kaget', 'kesal', 'pamer', 'tawa', 'pusing', 'tekad', 'lelah'] as const;
export type EkspresiBelanga = (typeof EKSPRESI_BELANGA)[number];

const TINTA = '#17100F';
const AIR = '#9EDBFF';
/**
 * The sides are signs, so that multiplying an x by them mirrors it.
 */
const KIRI = -1;
const KANAN = 1;

/** An eye or brow is drawn as the right one, outward being +x. */
const diSisi = (sisi: number, isi: string) => taruh(isi, { x: sisi * 28, y: -14, cermin: sisi < 0 });
/**
 * The drawing is told its side, for faces whose two brows differ. It still draws a right one,
 * which `diSisi` mirrors for the left.
 */
const sepasang = (gambar: (sisi: number) => string) => diSisi(KIRI, gambar(KIRI)) + diSisi(KANAN, gambar(KANAN));

interface Mata {
  /**
   * Scales the eyeball alone; the iris has its own scale in `pupil`.
   */
  besar?: number;
  /**
   * 0 leaves the iris out altogether, as the dizzy face does to make room for its spiral.
   */
  pupil?: number;
  /** Where it looks, as seen on the screen. */
  arah?: readonly [number, number];
  /** How high the upper lid's edge lies at the inner and at the outer corner. */
  kelopak?: readonly [dalam: number, luar: number];
  warnaKelopak?: string;
}

/**
 * The left eye is mirrored as a whole, so the iris is mirrored beforehand to cancel that. With
 * `arah` [6, 5] its x becomes -6 in the left eye and 6 again on the screen: both eyes look the
 * same way, and the glint stays on the same side.
 */
function mata(sisi: number, { besar = 1, pupil = 1, arah = [5, 3], kelopak, warnaKelopak = '#7F89A3' }: Mata): string {
  const bola = bulat(0, 0, 18 * besar, 17 * besar);
  const manik = pulas(bulat(0, 0, 9), '#2F6FD0') + pulas(bulat(0, 0, 6), TINTA) + pulas(bulat(-3, -2, 2.8), '#fff');
  // The lid's edge goes from the inner corner to the outer and overshoots the ball at both ends.
  // Lower numbers open the eye: [1, -13] presses down at the nose for anger, [-6, 3] droops
  // outward for weariness.
  const tepi = kelopak && `M-22 ${kelopak[0]}L22 ${kelopak[1]}`;
  const isi =
    pulas(bola, '#CBD3EA') +
    pulas(bulat(0, 4, 18 * besar, 17 * besar), '#fff') +
    (pupil ? taruh(manik, { x: arah[0] * sisi, y: arah[1], skala: pupil, cermin: sisi < 0 }) : '') +
    (tepi ? pulas(`${tepi}V-30H-22Z`, warnaKelopak) + gores(tepi, TINTA, 4) : '');
  // The ball clips lid and iris; its outline comes afterwards to stay whole.
  return diDalam(bola, isi) + gores(bola, TINTA, 3.4);
}

/** A bushy brow by its height at the inner end, the middle and the outer end. */
function alis(dalam: number, tengah: number, luar: number): string {
  const bentuk = tabung([-17, dalam, 5.5], [2, tengah, 5.5], [24, luar, 1.6]);
  // The pale stroke lies under the ink, so only its outer half shows, as a thin rim.
  return gores(bentuk, '#B9C3DA', 2.6, 0.8) + pulas(bentuk, TINTA);
}

const mataPejam = (d: string) => gores(d, '#DDE4F4', 9.5, 0.7) + gores(d, TINTA, 6);

/**
 * `gigi` is the y where the teeth end and `lidah` the y of the tongue's middle, 0 for none. The
 * teeth hang from y 20, above the mouths, and the clip trims them. 50 fills the determined mouth,
 * which ends at 45; 20 gives no teeth.
 */
function mulut(d: string, gigi: number, lidah = 0): string {
  const isi =
    pulas(d, '#7A1024') +
    (lidah ? pulas(bulat(4, lidah, 16, 10), '#FF6F7D') : '') +
    pulas(`M-50 20H50V${gigi}H-50Z`, '#fff') +
    pulas(`M12 20h10V${gigi}H12Z`, '#FFC93C') +
    gores(`M-11 20V${gigi}M1 20V${gigi}M12 20V${gigi}M22 20V${gigi}`, '#7C88A3', 1.4);
  return diDalam(d, isi) + gores(d, TINTA, 3.6);
}

const tetes = (x: number, y: number, skala: number) =>
  taruh(gores(tabung([0, -10, 0.5], [0, 2, 6]), TINTA, 4) + pulas(tabung([0, -10, 0.5], [0, 2, 6]), AIR), {
    x,
    y,
    skala,
  });

/**
 * Half circles of growing radius (2.5, 5.5, 8.5), each starting where the last ended, then a wider
 * arc.
 */
const PUSARAN = 'M1 0a2.5 2.5 0 0 0 -5 0a5.5 5.5 0 0 0 11 0a8.5 8.5 0 0 0 -17 0a11 11 0 0 0 17 9';
const URAT = 'M58 -34q6 0 6 -6M70 -40q0 6 6 6M76 -28q-6 0 -6 6M64 -22q0 -6 -6 -6';

const WAJAH: Record<EkspresiBelanga, () => string> = {
  sombong: () =>
    sepasang(
      (sisi) =>
        mata(sisi, { kelopak: [-3, -4], arah: [6, 5] }) + (sisi > 0 ? alis(-23, -31, -24) : alis(-17, -20, -20)),
    ) + mulut('M-20 31Q8 32 34 23Q30 47 4 46Q-12 44 -20 31Z', 40),
  kaget: () =>
    sepasang((sisi) => mata(sisi, { besar: 1.18, pupil: 0.5, arah: [0, 0] }) + alis(-33, -33, -25)) +
    mulut(bulat(1, 41, 14, 16), 31, 56) +
    tetes(68, -22, 1.2),
  kesal: () =>
    sepasang((sisi) => mata(sisi, { kelopak: [1, -13], pupil: 0.75, warnaKelopak: '#7B4A8E' }) + alis(-9, -19, -28)) +
    mulut('M-26 46Q-24 28 0 28T28 46Q0 41 -26 46Z', 50) +
    gores(URAT, '#FF5A52', 3.6),
  // A wink: the sides have different eyes, so each is placed by itself and not through `sepasang`.
  pamer: () =>
    diSisi(KIRI, mataPejam('M-15 3Q0 -10 16 2') + alis(-16, -21, -18)) +
    diSisi(KANAN, mata(KANAN, { kelopak: [-9, -11], arah: [2, 2] }) + alis(-26, -33, -25)) +
    mulut('M-30 27Q2 32 34 24Q28 51 2 50T-30 27Z', 43) +
    kilau(26, 38, 13),
  // The point of each closed eye is at its inner end, so the two wedges point at each other.
  tawa: () =>
    sepasang(() => mataPejam('M15 -9L-13 1L15 7') + alis(-22, -27, -21)) +
    mulut('M-32 25Q0 30 34 24Q32 58 1 58T-32 25Z', 37, 57) +
    tetes(-58, 0, 0.9) +
    tetes(60, -2, 0.9),
  pusing: () =>
    sepasang(
      (sisi) =>
        mata(sisi, { pupil: 0 }) + gores(PUSARAN, TINTA, 3) + (sisi > 0 ? alis(-29, -27, -18) : alis(-19, -25, -28)),
    ) + mulut('M-22 36q8 -9 16 -3t16 -1t14 3q-4 12 -14 9t-16 2t-16 -10Z', 20, 46),
  tekad: () =>
    sepasang((sisi) => mata(sisi, { kelopak: [-4, -15], arah: [7, 3] }) + alis(-13, -21, -25)) +
    mulut('M-24 29H28Q33 38 27 45H-22Q-29 38 -24 29Z', 50) +
    gores('M-26 38H30', '#7C88A3', 1.6),
  // The tongue is painted after the mouth and outside its clip, since it hangs to y 58, over the
  // lower edge at 46.
  lelah: () =>
    sepasang(
      (sisi) =>
        mata(sisi, { kelopak: [-6, 3], arah: [0, 8] }) +
        alis(-28, -22, -12) +
        gores('M-9 22q11 4 21 -3', TINTA, 2.4, 0.6),
    ) +
    mulut('M-18 46Q-18 28 0 28T20 46Q0 42 -18 46Z', 20) +
    gores(tabung([3, 42, 8], [5, 51, 7]), TINTA, 5) +
    pulas(tabung([3, 42, 8], [5, 51, 7]), '#FF6F7D') +
    tetes(66, -18, 1.1) +
    tetes(-62, -6, 0.8),
};

/**
 * Raises every face by 3, so the coordinates above are 3 lower than where they appear.
 */
export const wajahBelanga = (ekspresi: EkspresiBelanga) => taruh(WAJAH[ekspresi](), { y: -3 });
