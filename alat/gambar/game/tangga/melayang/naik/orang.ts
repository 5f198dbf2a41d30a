// The people of the climbing team: one figure, with a pose and a dress. He is about 430 high.
import { taruh } from '../../../../lapis';
import { kawung, tumpal } from '../../dunia/ragam';
import { BAHAN, type Bahan, bulat, gores, pulas, ulang } from '../../gaya';
import { di, sulur } from '../../tokoh/bentuk';
import * as anggota from '../../tokoh/pahlawan/anggota';
import { hiasan, KANAN, KIRI, padat, type Sikap } from '../../tokoh/pahlawan/anggota';
import { raut } from '../raut';

/**
 * The tones of a Bahan run from light through base to dark; index 2 serves below for creases in
 * the skin.
 */
const KULIT = BAHAN.kulit;
const RAMBUT: Bahan = ['#6A5478', '#3A2C48', '#221A30'];
const CELANA: Bahan = ['#6C7FC8', '#3E4C94', '#283066'];

export interface Dandanan {
  /**
   * The three tones of the shirt, used for torso and sleeves alike; the lightest also draws the
   * pattern on the torso.
   */
  baju: Bahan;
  /** What he wears on his head and in his face, round the face's middle. */
  hiasanKepala: () => string;
}

/**
 * Plotted in the head's own coordinates, as is all headgear here, so it can be handed over through
 * hiasanKepala and follows the tilt of the head.
 */
export const kumis = () =>
  hiasan(sulur([12, 30, 7], [-12, 33, 9], [-38, 22, 2]) + sulur([20, 30, 7], [42, 31, 8], [64, 18, 2]), RAMBUT);

export function caping(): string {
  // Seven straws fan out from the peak to x = -120, -80 and so on up to 120, and one curved line
  // crosses them.
  const anyaman = gores(
    `${ulang(7, (i) => `M-4 -150L${-120 + 40 * i} -40`)}M-60 -100Q0 -84 56 -104`,
    BAHAN.bambu[2],
    2.6,
  );
  return padat('M-4 -146Q60 -96 136 -66Q0 -30 -136 -56Q-64 -92 -4 -146Z', BAHAN.bambu, anyaman, 7);
}

export function ikatKepala(bahan: Bahan): string {
  // The knot sits at the left, the back of a head that looks right. It is drawn before the band,
  // which covers where its two tails begin.
  const simpul =
    sulur([-78, -44, 9], [-112, -62, 14], [-146, -56, 2]) + sulur([-78, -40, 9], [-108, -26, 13], [-136, -4, 2]);
  const kain = 'M-82 -56Q0 -94 80 -66L84 -42Q0 -66 -84 -30Z';
  return hiasan(simpul, bahan) + hiasan(kain, bahan, tumpal(-84, -44, 168, 8, -26, BAHAN.emas[1]));
}

/**
 * Hair goes over the skull, then ear and face, and the headgear last, so that a hat or band covers
 * the hair.
 */
function kepala({ hiasanKepala }: Dandanan): string {
  const rambut =
    'M-80 0C-102 -60 -64 -100 -22 -102L-30 -122Q4 -118 18 -102L34 -120Q46 -104 50 -92C80 -80 90 -52 80 -28Q40 -62 -48 -46Q-54 -18 -64 2Z';
  return (
    padat('M-76 -12C-76 -62 -40 -84 4 -84S80 -58 80 -10C86 46 54 82 10 82S-76 46 -76 -12Z', KULIT, '', 7) +
    padat(rambut, RAMBUT, '', 5) +
    padat(bulat(-76, 16, 15, 19), KULIT, gores('M-72 8q-12 4 -4 17', KULIT[2], 4), 4) +
    raut('riang', { x: 10, y: 10, skala: 0.92 }) +
    gores('M12 20q7 5 12 -2', KULIT[2], 4) +
    hiasanKepala()
  );
}

/**
 * The sleeve is laid over the bare arm and ends halfway to the elbow: with a shoulder at (-30,
 * -240) and an elbow at (-88, -206) it stops at (-59, -223). It is wider than the arm, 22 against
 * 17 at the shoulder, so no skin shows beside it.
 */
function lengan(sikap: Sikap, sisi: number, baju: Bahan): string {
  const bahu = anggota.sendi(sikap, [34, -38], sisi);
  const [siku] = sikap.lengan[sisi];
  return (
    padat(anggota.tungkai(bahu, sikap.lengan[sisi], [17, 15, 12]), KULIT, '', 5) +
    padat(sulur([...bahu, 22], [(bahu[0] + siku[0]) / 2, (bahu[1] + siku[1]) / 2, 20]), baju, '', 5) +
    anggota.tanganDi(sikap.lengan[sisi], sisi, KULIT, 0.85)
  );
}

/**
 * The shin comes first, so the wider trouser leg covers the knee. The sandal is plotted round the
 * heel and turned there by the pose's third value.
 */
function kaki(sikap: Sikap, sisi: number): string {
  const [lutut, tumit, putar] = sikap.kaki[sisi];
  const sandal = padat(
    sulur([-2, 2, 14], [18, 8, 13], [36, 10, 10]),
    KULIT,
    gores('M8 -8l14 26', BAHAN.turun[1], 8),
    4,
  );
  return (
    padat(sulur([...lutut, 17], [...tumit, 12]), KULIT, '', 5) +
    padat(sulur([...anggota.sendi(sikap, [20, 52], sisi), 27], [...lutut, 22]), CELANA, '', 6) +
    taruh(sandal + hiasan(sulur([-14, 21, 4], [44, 23, 4]), BAHAN.turun), di(tumit, putar))
  );
}

function badan(baju: Bahan): string {
  const corak = kawung(-60, -70, 120, 140, 30, baju[0]) + pulas('M-20 -66L4 -26L28 -66Z', KULIT[1]);
  return padat('M-40 -54Q0 -68 40 -54Q58 0 52 54Q0 72 -52 54Q-58 0 -40 -54Z', baju, corak, 8);
}

/** He is turned to the right, so the limbs on the picture's right lie behind his body. */
export const orang = (sikap: Sikap, dandanan: Dandanan) =>
  kaki(sikap, KANAN) +
  lengan(sikap, KANAN, dandanan.baju) +
  kaki(sikap, KIRI) +
  taruh(badan(dandanan.baju), anggota.letakBadan(sikap)) +
  lengan(sikap, KIRI, dandanan.baju) +
  taruh(kepala(dandanan), anggota.letakKepala(sikap));
