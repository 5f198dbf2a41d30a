// The robot's rocket, and fire: its flames and the dragon's fireballs.
import { gradasi } from '../../../../cat';
import { taruh } from '../../../../lapis';
import { BAHAN, type Bahan, bidang, bulat, gores, persegi, pulas, TEBAL_GARIS, ulang } from '../../gaya';
import { properti } from '../baris';
import { dari, sulur, type Titik } from '../bentuk';

/**
 * Draws a rocket, a flickering jet and a ball of fire, and registers them as props. `nyala` paints
 * both kinds of fire from a single path; `semburan` and `bolaApi` merely compute that path. The
 * drawing functions take an outline width with a default, so the props below can leave it out and
 * a figure that enlarges one can pass its own. Drawings are handed to `properti` as functions and
 * not as finished strings.
 */
export const PUTIH_LOGAM: Bahan = ['#FFFFFF', '#EFEAF8', '#B3A6D0'];
/**
 * The middle of the nozzle's rear edge in the rocket's own coordinates. Flames are attached here,
 * so it has to move with the nozzle's path in `roket`, which ends at x -42.
 */
export const NOSEL: Titik = [-42, 0];
const GARIS_API = '#B3260F';
const LAMBUNG = 'M-33 -9C-16 -19 20 -20 43 0C20 20 -16 19 -33 9Z';

/** A rocket that flies to the right, with the strap that holds it on a back. */
export function roket(bahan: Bahan, garis = TEBAL_GARIS): string {
  // `sisi` is 1 or -1 and flips the y values, so one outline gives the lower and the upper fin.
  const sirip = (sisi: number) =>
    bidang(`M-10 ${13 * sisi}Q-22 ${27 * sisi} -41 ${25 * sisi}Q-33 ${17 * sisi} -31 ${7 * sisi}Z`, bahan, {
      garis,
      bayang: 2,
    });
  // The paint is passed as the hull's pattern because its shapes run past the hull: the nose cap
  // goes on to x 48, while the hull ends at 43. Line widths are fractions of `garis`, so details
  // thin out with the outline. The four rivets sit at y -6, -2, 2 and 6.
  const cat =
    bidang('M26 -20Q19 0 26 20H48V-20Z', bahan, { garis: garis * 0.5, bayang: 2.4 }) +
    bidang('M-11 -20Q-15 0 -11 20H-4Q-8 0 -4 -20Z', BAHAN.kayu, { garis: garis * 0.45, bayang: 1 }) +
    gores('M-26 -7Q-20 -10 -16 -10.6M1 -12Q14 -12 32 -4', '#FFFFFF', 1.8, 0.85) +
    ulang(4, (i) => pulas(bulat(-27.6, -6 + 4 * i, 0.7), PUTIH_LOGAM[2]));
  // Nozzle and fins go before the hull, which covers their roots. The sliver on the axis comes
  // last and reads as a third fin seen from its edge.
  return (
    bidang('M-30 -7L-42 -10Q-44 0 -42 10L-30 7Z', BAHAN.besi, { garis, bayang: 1.6 }) +
    sirip(-1) +
    sirip(1) +
    bidang(LAMBUNG, PUTIH_LOGAM, { garis, bayang: 4, corak: cat }) +
    bidang(persegi(-12.6, -3, 7, 6, 1.5), BAHAN.emas, { garis: garis * 0.45, bayang: 0.8 }) +
    bidang(bulat(9, 0, 8), BAHAN.emas, { garis: garis * 0.55, bayang: 1 }) +
    bidang(bulat(9, 0, 5.2), BAHAN.naik, { garis: garis * 0.4, bayang: 1.6 }) +
    pulas(bulat(7.2, -2, 1.6, 1.2), '#FFFFFF') +
    bidang('M-36 0Q-26 -3 -18 0Q-26 3 -36 0Z', bahan, { garis: garis * 0.6, bayang: 0.7 })
  );
}

/** A fire in three heats: the same shape, ever smaller and paler towards its origin. */
function nyala(d: string, garis: number): string {
  // The stroke is twice `garis` because the fill hides its inner half, leaving `garis` visible
  // outside. The inner copies shrink towards the origin, so a path given to this function must
  // have its hottest point there.
  return (
    gores(d, GARIS_API, 2 * garis) +
    pulas(d, gradasi(90, '#FF4A1F', '#FF8A1F')) +
    taruh(pulas(d, '#FFC23A'), { skala: 0.74 }) +
    taruh(pulas(d, '#FFF6C8'), { skala: 0.44 })
  );
}

/** A jet that blows to the left from the origin; `kedip` (0 to 3) picks the moment of its flicker. */
export function semburan(kedip: number, garis = 1.1): string {
  // Each step of `kedip` is a quarter turn of the sine, so step 4 would equal step 0 and the four
  // frames loop. With `fase` 0 the sway is 0, 2.6, 0 and -2.6; other phases let the tips move out
  // of step.
  const goyang = (fase: number) => 2.6 * Math.sin((kedip * Math.PI) / 2 + fase);
  const lidah = (sisi: number) =>
    sulur([-9, 3 * sisi, 6], [-22, 9 * sisi, 4], [-37 + 2 * goyang(sisi), 13 * sisi + goyang(0) / 2, 0.2]);
  const inti = sulur([-7, 0, 7.4], [-19, 0, 10], [-38, goyang(0), 5.6], [-58 + goyang(2), -goyang(1), 0.2]);
  return nyala(inti + lidah(-1) + lidah(1), garis);
}

/** A ball of fire whose tongues whirl round it. */
export function bolaApi(garis = 1.2): string {
  const lidah = (i: number) => {
    // Each tongue starts at 7 from the middle and sweeps round as it leaves: its bend lies 18
    // degrees further on, its tip 46. Tongue 1 thus passes 51, 69 and 97 degrees. Tips reach 19
    // for even and 16 for odd indices.
    const [x, y] = dari({ putar: i * 51 }, [0, -7]);
    const [tengah, ujung] = [
      dari({ putar: i * 51 + 18 }, [0, -13]),
      dari({ putar: i * 51 + 46 }, [0, i % 2 ? -16 : -19]),
    ];
    return sulur([x, y, 5.4], [...tengah, 3.2], [...ujung, 0.2]);
  };
  return nyala(bulat(0, 0, 11.6) + ulang(7, lidah), garis);
}

const barisRoket = (kunci: string, bahan: Bahan) =>
  properti(kunci, 0.36, [-46.08, -28.8, 46.08, 28.8], () => roket(bahan), { nosel: NOSEL, sabuk: [-6, 15] });

/**
 * Keys count from 1 and the flicker from 0, so 'api-1' shows `kedip` 0.
 */
export const ROKET = [
  barisRoket('roket-ransel', BAHAN.turun),
  barisRoket('roket-ransel-2', BAHAN.naik),
  ...[0, 1, 2, 3].map((kedip) =>
    properti(`api-${kedip + 1}`, 0.4, [-63, -18, 3, 18], () => semburan(kedip), { sambung: [0, 0] }),
  ),
];

/**
 * Enlarged 1.5 times, the longest tips reach 28.5 and the outline adds 1.8, which stays inside the
 * 32 of the frame. The small ball below keeps its size and needs about 20.4 of its 21.
 */
export const BOLA_API = properti('bola-api', 0.25, [-32, -32, 32, 32], () => taruh(bolaApi(), { skala: 1.5 }));
export const BOLA_API_KECIL = properti('turun4.naga-bola-api-kecil', 0.22, [-21, -21, 21, 21], () => bolaApi());
