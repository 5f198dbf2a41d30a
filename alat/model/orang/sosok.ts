// One figure for all people. The game dyes a body by each vertex's strongest bone, so skin, shirt and trousers are
// separate shells, and it paints every other mesh of a crowd dark, so face and hair are a mesh of their own.
import type { Vector3 } from 'three';
import {
  bubut,
  bulat,
  cincin,
  cos,
  daun,
  deret,
  kisi,
  landai,
  lerp,
  PI,
  type Susunan,
  sapu,
  sepasang,
  sin,
  taruh,
  type V,
  vek,
} from '../bahan/bentuk';
import { buatKerangka, diRantai, type Kerangka } from '../bahan/jala';
import { mata, pipi, TINTA } from '../bahan/wajah';
import { KEPALA, sendi, sisi, TULANG } from './kerangka';

/**
 * `orang` reads this to choose the meshes: body and face are made for each figure, the rest only
 * when its field is set.
 */
export interface Sosok {
  /**
   * Left out, there is no headgear mesh. `ikat` has no case of its own in `tutupKepala`: it is
   * what remains when the other two don't match.
   */
  tutup?: 'ikat' | 'tanjak' | 'peci';
  wanita?: boolean;
  samping?: boolean;
  perhiasan?: boolean;
  /** How near the figure is seen; the two lesser ones are for crowds. */
  rinci?: keyof typeof RINCI;
}

/** Sides round the head, the trunk and a limb, and steps along a limb. */
const RINCI = {
  dekat: { kepala: 22, badan: 16, anggota: 10, ruas: 8 },
  sedang: { kepala: 12, badan: 9, anggota: 6, ruas: 4 },
  jauh: { kepala: 8, badan: 6, anggota: 4, ruas: 2 },
};

/**
 * Half the head's width, height and depth. Hair, eyes and mouth follow these through `diWajah`,
 * but the headgear and the jewels have radii written out, so a new head size means fitting those
 * by hand.
 */
const JARI_KEPALA: V = [0.235, 0.23, 0.22];
const RAMBUT = '#20140f';
/** The dyed parts carry no paint of their own. */
const POLOS = '#fff';

/** A place on the head, by its angles to the side and up. */
function diWajah(samping: number, naik: number, keluar = 1) {
  // Both angles at 0 look along +z, out of the face; `samping` at PI / 2 looks along +x, to the
  // figure's left.
  const hadap = vek([sin(samping) * cos(naik), sin(naik), cos(samping) * cos(naik)]);
  // `keluar` scales from the head's centre: 1 is on the skin, 1.05 a twentieth outside it. With
  // both angles 0 the place is [0, 1.49, 0.23]. The clone keeps `hadap` a unit direction, since
  // `multiply` changes its vector in place.
  return { hadap, di: hadap.clone().multiply(vek(JARI_KEPALA)).multiplyScalar(keluar).add(vek(KEPALA)) };
}

/**
 * One step of the chain is 0.13, the distance between the spine's joints: y = 0.86 gives 0, 0.99
 * gives 1 and 1.12 gives 2. The shirt's hem at 0.72 gives a negative place.
 */
const diPunggung = ({ y }: Vector3) => diRantai(['spine_01', 'spine_02', 'spine_03'], (y - 0.86) / 0.13);
/**
 * The lower bone comes first because the ramp grows with y. For the elbow at 0.875 the bend is
 * shared between 0.805 and 0.945; beyond that, one bone has it all.
 */
const diAnggota = (atas: string, bawah: string, y: number) => (p: Vector3) =>
  diRantai([bawah, atas], landai(p.y, y - 0.07, y + 0.07));

/**
 * Shapes are laid out in the rest pose and each is bound as it is made. Head, hips, hands and feet
 * follow one bone stiffly, while shirt, sleeves and trouser legs blend along a chain so that they
 * bend.
 */
function tubuh({ ikat }: Kerangka, { wanita, rinci = 'dekat' }: Sosok): Susunan {
  const { kepala, badan, anggota, ruas } = RINCI[rinci];
  const jauh = rinci === 'jauh';
  const dada = wanita ? 0.185 : 0.21;
  // Pairs of radius and height, from hem to neck. At least four steps are kept, because the two of
  // `jauh` are too few for five profile points.
  const baju = bubut(
    [
      [0.21, 0.72],
      [wanita ? 0.165 : 0.195, 0.92],
      [dada, 1.1],
      [dada * 0.85, 1.22],
      [0.05, 1.28],
    ],
    POLOS,
    { sisi: badan, ruas: Math.max(4, ruas) },
  );
  return [
    ikat(
      [
        bulat(KEPALA, JARI_KEPALA, POLOS, { sisi: kepala }),
        jauh
          ? []
          : [
              bulat(diWajah(0, -0.2).di, [0.03, 0.024, 0.028], POLOS, { sisi: 6 }),
              sepasang((s) => bulat(diWajah((s * PI) / 2, -0.15).di, [0.035, 0.05, 0.03], POLOS, { sisi: 6 })),
            ],
      ],
      'Head',
    ),
    ikat(taruh(baju, { skala: [1, 1, 0.76] }), diPunggung),
    ikat(bulat([0, 0.72, 0], [0.195, 0.12, 0.145], POLOS, { sisi: badan }), 'pelvis'),
    sepasang((s) => {
      // The same joints place the bones in `TULANG`, so a limb bends where its mesh has the elbow
      // or knee.
      const { bahu, siku, tangan, paha, lutut, tumit } = sendi(s);
      // The sleeve stops about a quarter of the way from hand to elbow, near [0.384, 0.657,
      // 0.012]. The bracelet in `perhiasan` has that place written out, so the two must move
      // together.
      const manset = vek(tangan).lerp(vek(siku), 0.26);
      // The skeleton has no foot bone, so the shoe hangs on the calf. The small thumb is made only
      // for the near figure.
      return [
        ikat(
          sapu([bahu, siku, manset], [0.075, 0.062, 0.055], POLOS, { sisi: anggota, ruas }),
          diAnggota(sisi('upperarm', s), sisi('lowerarm', s), siku[1]),
        ),
        ikat(
          [
            bulat(tangan, [0.056, 0.072, 0.06], POLOS, { sisi: anggota }),
            rinci === 'dekat' ? bulat([s * 0.385, 0.59, 0.075], [0.022, 0.036, 0.026], POLOS, { sisi: 8 }) : [],
          ],
          sisi('hand', s),
        ),
        ikat(
          sapu([paha, lutut, tumit], [0.1, 0.085, 0.07], POLOS, { sisi: anggota, ruas, terbuka: jauh }),
          diAnggota(sisi('thigh', s), sisi('calf', s), lutut[1]),
        ),
        ikat(bulat([s * 0.115, 0.055, 0.05], [0.075, 0.055, 0.135], POLOS, { sisi: anggota }), sisi('calf', s)),
      ];
    }),
  ];
}

/**
 * Nothing is bound in here; `orang` ties the whole result to the head. Nose and ears are in
 * `tubuh` instead, where they take the skin's dye.
 */
function wajah({ wanita, rinci = 'dekat' }: Sosok): Susunan {
  const { kepala, anggota, ruas } = RINCI[rinci];
  const dekat = rinci === 'dekat';
  // The hairline: high on the brow, down to the nape behind.
  const batas = (a: number) => lerp(0.5, wanita ? -0.95 : -0.6, landai(-cos(a), -0.6, 0.45));
  // u climbs from the hairline to the crown and v goes round the head. Flat facets cut inside the
  // curve they stand for, so a coarser head needs its hair farther out: 1.05 near, about 1.1 with
  // 12 sides and 1.14 with 8. Otherwise the skin would show through.
  const rambut = kisi(
    Math.max(5, ruas),
    kepala,
    (u, v) => diWajah(2 * PI * v, lerp(batas(2 * PI * v), PI / 2, u), dekat ? 1.05 : 1 + 1.15 / kepala).di,
    RAMBUT,
  );
  // A strip between two sagging edges that meet at the corners, where the sine is 0. For the red
  // mouth the middle runs from -0.62 up to -0.41 in angle. The teeth use a larger `keluar`, so
  // they lie before the red.
  const mulut = (tinggi: number, lebar: number, atas: number, keluar: number, warna: string) =>
    kisi(
      1,
      dekat ? 8 : 4,
      (u, v) => diWajah(lebar * (2 * v - 1), atas - (u ? 0.03 : tinggi) * sin(PI * v) ** 0.7, keluar).di,
      warna,
    );
  return [
    rambut,
    wanita ? bulat([0, 1.7, -0.12], 0.105, RAMBUT, { sisi: anggota + 2 }) : [],
    mulut(0.24, 0.3, -0.38, 1.012, '#7a1626'),
    dekat ? mulut(0.09, 0.24, -0.385, 1.022, '#fff') : [],
    sepasang((s) =>
      dekat
        ? [
            taruh(
              mata(0.047, { lirik: -s * 0.12, alis: RAMBUT, miring: -s * 0.12, sisi: 10 }),
              diWajah(s * 0.37, 0.02, 0.98),
            ),
            taruh(pipi(0.036), diWajah(s * 0.68, -0.27)),
          ]
        : taruh(bulat([0, 0, 0], [0.03, 0.044, 0.02], TINTA, { sisi: anggota }), diWajah(s * 0.36, 0.02, 0.97)),
    ),
  ];
}

/**
 * Headgear is shaped about its own origin at the brim, then lifted onto the head and tilted.
 */
function tutupKepala({ tutup, rinci = 'dekat' }: Sosok): Susunan {
  const { kepala, anggota } = RINCI[rinci];
  if (tutup === 'peci')
    return taruh(
      bubut(
        [
          [0.245, 0],
          [0.215, 0.15],
          [0, 0.16],
        ],
        POLOS,
        { sisi: kepala },
      ),
      { di: [0, 1.61, 0], putar: [-0.12, 0, 0] },
    );
  // A tanjak is folded up into a peak over the brow; a plain band is knotted behind.
  const tinggi = (a: number) =>
    tutup === 'tanjak' ? 0.1 + 0.2 * Math.max(0, 1 - Math.abs(a - PI - 0.28) / 1.3) : 0.075;
  // The turn starts behind the head, so the seam falls under the knot and a = PI is the brow. The
  // tanjak's peak, at PI + 0.28, therefore stands a little to the figure's left.
  const lilitan = kisi(
    3,
    kepala,
    (u, v) => {
      const a = 2 * PI * v;
      // With three steps u is 0, 1/3, 2/3 or 1, so the rounding gives the row, 0 to 3. This table
      // and the one for the height need one entry per row. The last row turns inward and down, as
      // a folded edge.
      const r = [0.235, 0.256, 0.236, 0.16][Math.round(u * 3)];
      return [-r * sin(a), tinggi(a) * [0, 0.3, 1, 0.4][Math.round(u * 3)], -r * 0.96 * cos(a)];
    },
    POLOS,
  );
  const simpul = [
    bulat([0, 0.03, -0.25], 0.042, POLOS, { sisi: anggota }),
    sepasang((s) =>
      sapu(
        [
          [0, 0.03, -0.25],
          [s * 0.07, -0.03, -0.31],
          [s * 0.11, -0.14, -0.33],
        ],
        [0.02, 0.042, 0.012],
        POLOS,
        { ruas: 2, sisi: 4, pipih: 0.4 },
      ),
    ),
  ];
  // A negative turn about x raises the front and lowers the back. The gold ring in `perhiasan` has
  // the same tilt, to lie along the band.
  return taruh([lilitan, simpul], { di: [0, 1.575, 0], putar: [-0.18, 0, 0] });
}

function perhiasan({ ikat }: Kerangka): Susunan {
  // Each petal points up and is turned about z by a further 60 degrees, so the flower opens toward
  // +z.
  const bros = deret(6, (i) =>
    taruh(
      daun(
        [
          [0, 0, 0],
          [0, 0.06, 0.01],
        ],
        [0.005, 0.02, 0.002],
        POLOS,
        { ruas: 2 },
      ),
      { putar: [0, 0, (i * PI) / 3] },
    ),
  );
  // Necklace, pendants and belt use the shirt's own weights, so they don't slide over it when the
  // spine bends.
  return [
    ikat(
      [
        taruh([bros, bulat([0, 0, 0], 0.022, POLOS, { sisi: 8 })], { di: [0.05, 1.73, 0.24] }),
        taruh(cincin(0.245, 0.012, POLOS, 22), { di: [0, 1.58, 0], putar: [-0.18, 0, 0], skala: [1, 1, 0.96] }),
      ],
      'Head',
    ),
    ikat(
      [
        taruh(cincin(0.1, 0.02, POLOS), { di: [0, 1.25, 0.015], putar: [0.25, 0, 0] }),
        deret(3, (i) => bulat([0, 1.15 - i * 0.09, 0.155], [0.05 - i * 0.01, 0.032, 0.018], POLOS, { sisi: 8 })),
        taruh(cincin(0.212, 0.024, POLOS, 20), { di: [0, 0.84, 0], skala: [1, 1, 0.8] }),
        bulat([0, 0.84, 0.185], [0.07, 0.048, 0.025], POLOS),
      ],
      diPunggung,
    ),
    sepasang((s) =>
      ikat(
        taruh(cincin(0.054, 0.016, POLOS, 12), { di: [s * 0.385, 0.655, 0.012], putar: [0, 0, s * 0.33] }),
        sisi('lowerarm', s),
      ),
    ),
  ];
}

export function orang(sosok: Sosok) {
  const kerangka = buatKerangka(TULANG);
  const { ikat, kulit } = kerangka;
  kulit('tubuh', tubuh(kerangka, sosok), { warna: '#d99a68' });
  // No colour is given for the whole mesh here, since hair, mouth and eyes bring their own.
  kulit('wajah', ikat(wajah(sosok), 'Head'), { kasar: 0.5 });
  // The mesh is called `tanjak` for all three kinds of headgear.
  if (sosok.tutup) kulit('tanjak', ikat(tutupKepala(sosok), 'Head'), { warna: '#d7261e', duaSisi: true });
  if (sosok.samping) {
    // A woman's cloth hangs to 0.26 above the ground, the other to 0.45. The six folds are deepest
    // at the hem, where u is 0, and vanish at the waist.
    const kain = bubut(
      [
        [0.27, sosok.wanita ? 0.26 : 0.45],
        [0.25, 0.66],
        [0.212, 0.85],
      ],
      POLOS,
      { sisi: 24, ruas: 5, lekuk: (u, a) => 1 + 0.05 * (1 - u) * cos(6 * a) },
    );
    // The hem goes with the thigh under it.
    kulit(
      'samping',
      ikat(taruh(kain, { skala: [1, 1, 0.8] }), ({ x, y }) => {
        // `ikut` is how far the cloth follows the legs: 0.85 at 0.45 or lower, nothing from 0.75
        // up. `kiri` shares that between the thighs across the middle, so they don't tear the
        // cloth apart.
        const [ikut, kiri] = [0.85 * (1 - landai(y, 0.45, 0.75)), landai(x, -0.12, 0.12)];
        // The three weights add up to 1. At y = 0.45 and x = 0 the pelvis has 0.15 and each thigh
        // 0.425.
        return { pelvis: 1 - ikut, thigh_l: ikut * kiri, thigh_r: ikut * (1 - kiri) };
      }),
      { warna: '#8a1c22', duaSisi: true },
    );
  }
  // The jewels bind themselves, as they are spread over head, spine and forearms.
  if (sosok.perhiasan) kulit('emas', perhiasan(kerangka), { warna: '#f2c14e', kasar: 0.35, duaSisi: true });
  return kerangka.akar;
}
