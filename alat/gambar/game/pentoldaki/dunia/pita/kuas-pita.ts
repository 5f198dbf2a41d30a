// What the hill bands are made of, in their own pixels: flat, without outlines, and repeating across the seam.
import { BENTUK_PITA_PENTOLDAKI, type KunciPitaPentoldaki } from '../../../../../../sv-game/pentoldaki/seni/manifes';
import { buatAcak } from '../../../../../../sv-game/shared/acak';
import { utuh } from '../../../../atlas/bingkai';
import type { Lembar } from '../../../../atlas/tipe';
import { gradasi } from '../../../../cat';
import { b, taruh } from '../../../../lapis';
import { bulat, diDalam, gores, pendar, persegi, pulas, ulang } from '../../gaya';
import type { Lampu } from '../bangunan';
import { ARAH_PELEPAH, melingkar, pelepah } from '../tumbuhan';

/**
 * The measure of one band, passed to the painters so that ridges, scattered things and the foot
 * agree on the same tile.
 */
export interface Pita {
  /**
   * The length after which the band repeats. What is drawn at x 0 has to match what is drawn at
   * `w`.
   */
  w: number;
  h: number;
  /**
   * The colour in which the lowest strip ends.
   */
  warnaBawah: string;
}

/**
 * Gives the y of a ridge at an x. Y grows downwards, so a smaller result is a higher ridge.
 */
export type Punggung = (x: number) => number;

/** A ridge round the height `y`, with `jumlah` swells in a tile. */
export const punggung =
  ({ w }: Pita, y: number, ayun: number, jumlah: number, fase = 0): Punggung =>
  (x) => {
    // One tile is one full turn. The ridge therefore meets itself at the seam as long as `jumlah`
    // is a whole number; 9 gives waves of 9 and 19 to a tile.
    const sudut = (2 * Math.PI * x) / w;
    // The two waves can add up to 1.38 times `ayun`: a ridge at 160 with 14 stays within about
    // 19.3 of its height.
    return y - ayun * (Math.sin(jumlah * sudut + fase) + 0.38 * Math.sin((2 * jumlah + 1) * sudut + 2 * fase + 1));
  };

/**
 * A point every 10 pixels, from -20 to at least 20 past the tile, so the ends of a stroke stay out
 * of sight. A width of 2000 gives 205 points, the last at 2020.
 */
export const garisPunggung = ({ w }: Pita, tinggi: Punggung) =>
  `M${Array.from({ length: Math.ceil(w / 10) + 5 }, (_, i) => `${10 * i - 20} ${b(tinggi(10 * i - 20))}`).join('L')}`;

/** All below a ridge. */
export const lereng = (pita: Pita, tinggi: Punggung, atas: string, bawah = atas) =>
  pulas(`${garisPunggung(pita, tinggi)}V${pita.h}H-20Z`, gradasi(0, atas, bawah));

/** `jumlah` things, scattered along a line; each is drawn round its own foot. */
export function sebar({ w }: Pita, jumlah: number, tinggi: Punggung, gambar: (i: number) => string, besar = 1): string {
  // The seed comes from the count and the width, so a rebuild repeats the places. Changing
  // `jumlah` moves the whole row.
  const acak = buatAcak(jumlah + w);
  return ulang(jumlah, (i) => {
    // Each thing keeps to the first four fifths of its own slot, which spreads them without large
    // holes. The draw for the place comes before the one for the size, and swapping them would
    // change the picture.
    const x = ((i + 0.8 * acak()) * w) / jumlah;
    const skala = besar * (0.8 + 0.4 * acak());
    // `melingkar` gets the reach, 330 for a mountain's half width, to repeat what crosses the
    // seam. The height is taken at `x`, not at `letak`, so a copy stands as high as its original.
    return melingkar(w, x, 330 * besar, (letak) => taruh(gambar(i), { x: letak, y: tinggi(x), skala }));
  });
}

/** A volcano 190 high, lit from the left, with gullies down its flanks. */
export function gunung(terang: string, gelap: string, kaki: string): string {
  const bentuk = 'M-330 0Q-120 -60 -30 -184L-12 -190L4 -183L26 -188Q120 -60 330 0Z';
  const bayang = pulas('M4 -190L-6 -150L22 -124L8 -90L52 -56L40 0H340V-190Z', gelap);
  const jurang = pulas('M-22 -180L-64 -112L-58 -92L-112 -48L-44 -88L-48 -112Z', gelap, 0.55);
  // The mist grows from nothing at -130 to the full colour at the foot, where the mountain melts
  // into its surroundings.
  const kabut = pulas(persegi(-340, -130, 680, 130), gradasi(0, [kaki, 0, 0], [kaki, 1, 1]));
  // Shadow, gullies and mist are drawn larger than the mountain and cut to its outline; the mist
  // is last so that it veils the other two.
  return pulas(bentuk, terang) + diDalam(bentuk, bayang + jurang + kabut);
}

export const pohonJauh = (gelap: string, terang: string) =>
  pulas(bulat(-17, -10, 17) + bulat(17, -9, 16) + bulat(0, -22, 21), gelap) +
  pulas(bulat(-6, -28, 13, 11) + bulat(-21, -15, 9, 8), terang);

/**
 * The trunk ends at (12, -66), and the crown is moved to that same point.
 */
export const kelapaJauh = (warna: string) =>
  gores('M0 4Q2 -36 12 -66', warna, 4.5) +
  taruh(ARAH_PELEPAH.map((arah) => pulas(pelepah(arah, 33), warna)).join(''), { x: 12, y: -66 });

export const cemaraJauh = (warna: string) => pulas('M0 -48L9 -28H5L14 -12H9L18 4H-18L-9 -12H-14L-5 -28H-9Z', warna);

/**
 * The wall goes 6 below the foot, so the house does not float where the ground slopes.
 */
export const rumahJauh = (tembok: string, genteng: string, jendela: string) =>
  pulas(persegi(-21, -20, 42, 26), tembok) +
  pulas('M-29 -17L-14 -37H14L29 -17Z', genteng) +
  pulas(persegi(-13, -12, 8, 9) + persegi(4, -12, 8, 15), jendela);

export const masjidJauh = (tembok: string, kubah: string) =>
  pulas(persegi(-34, -30, 68, 40) + persegi(46, -78, 11, 88) + persegi(42, -60, 19, 5), tembok) +
  pulas('M-24 -30C-34 -54 -6 -60 0 -72C6 -60 34 -54 24 -30ZM44 -78Q44 -90 51.5 -97Q59 -90 59 -78Z', kubah) +
  pulas(
    ulang(3, (i) => `M${-25 + 19 * i} 0v-14a6 6 0 0 1 12 0v14Z`),
    kubah,
    0.6,
  );

export const kabut = (pekat: number) =>
  pendar(-30, 0, 170, '#FFFFFF', pekat * 1.4, 22) + pendar(70, -12, 120, '#FFFFFF', pekat, 16);

/**
 * The size comes from the manifest of the game, so the painter and the page work with one set of
 * numbers.
 */
export function ukuranPita(kunci: KunciPitaPentoldaki): Pita {
  const { ulang: w, garisDasar: h, warnaBawah } = BENTUK_PITA_PENTOLDAKI[kunci];
  return { w, h, warnaBawah };
}

/** A band's file. Its foot melts into the colour with which the page fills the screen below it. */
export function lembarPita(kunci: KunciPitaPentoldaki, gambar: (pita: Pita) => string, lampu?: Lampu[]): Lembar {
  const pita = ukuranPita(kunci);
  const { w, h, warnaBawah } = pita;
  // The strip is 30 high and reaches the full colour at 0.85 of that, so the last 4.5 pixels are
  // solid.
  const kaki = () => pulas(persegi(0, h - 30, w, 30), gradasi(0, [warnaBawah, 0, 0], [warnaBawah, 0.85, 1]));
  // A band is a picture of its own, not a frame on a shared sheet. The pivot is its lower left
  // corner, and the group comes from the key: `pasarmalam-jauh` gives `tema:pasarmalam`.
  return utuh(`arena/bukit-${kunci}.webp`, {
    kunci: `pita.${kunci}`,
    size: [w, h],
    pivot: [0, h],
    titik: lampu && { lampu },
    // The foot goes over the whole band, so anything standing in the last 30 pixels fades with it.
    gambar: () => gambar(pita) + kaki(),
    ciri: { grup: `tema:${kunci.split('-')[0]}`, pxm: 0 },
  });
}
