// The people of the races: one figure with a pose and a dress, its feet on the origin and about 130 high.
import type { Titik } from '../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Bahan, bulat, diDalam, gores, persegi, pulas, ulang } from '../../kuas';
import { taruh } from '../../lapis';
import { BAHAN, buatKuas, hapus, kutub, tabung, WARNA_GARIS } from './gaya';

/**
 * Builds festival figures as SVG text, together with a mask through which the shirt can be
 * coloured. An entry of `ORANG` supplies the dress and props, `TANGAN` the arms of a pose, and
 * `lapisan` puts them together in three layers. `gambarOrang` paints all three; `topengOrang`
 * paints the shirt white and cuts away the layer above it. Both start from the same `lapisan`, so
 * picture and mask fit only when they are asked for with the same figure and pose.
 */
const { padat, batang, keping } = buatKuas(2.3);

export const KULIT = {
  langsat: ['#FFE6C8', '#F6C99C', '#D8976C'],
  sawo: ['#F5CDA0', '#DFA672', '#B5744A'],
  cokelat: ['#D9A476', '#B57A4C', '#84502F'],
} as const satisfies Record<string, Bahan>;
export const RAMBUT: Bahan = ['#6E5C74', '#2E2230', '#181018'];
const UBAN: Bahan = ['#FFFFFF', '#D9D6E0', '#9A94AC'];
const JINS: Bahan = ['#7F95C9', '#46578F', '#2B3562'];

export type PoseOrang = 'a' | 'b';

/**
 * The drawing functions do not share one origin. `bawahan` and `dada` count from the feet,
 * `belakang` and `kepala` from the middle of the head at y -99, and `bawaan` from the hand. The
 * optional ones may be left out; `lapisan` then puts an empty string in their place.
 */
export interface Orang {
  kulit: Bahan;
  /** Children are smaller. */
  skala: number;
  /** Half the width at the hips. */
  pinggul: number;
  /**
   * Gets the figure's own skin so that bare legs match the face and hands. It is painted before
   * the shirt, whose hem near y -41 covers the waist.
   */
  bawahan(kulit: Bahan): string;
  /** Behind the head and over it, round its middle. */
  belakang?(): string;
  /**
   * Painted after the face, so hair or a hat may cover part of it.
   */
  kepala(): string;
  /** Over the shirt, in its own colours. */
  dada?(): string;
  /** In the right hand, round that. */
  bawaan?(): string;
}

const bidang = (d: string | string[], bahan: Bahan, corak?: string) => padat(d, bahan, { bulat: 3.5, corak });

/**
 * Legs run from the hips at y -42 down to `sampai`, one wider at the top than at the bottom. A
 * thicker pair that stops earlier, painted over a thin pair in skin tones, makes short trousers.
 */
const kaki = (bahan: Bahan, jari: number, sampai = -7) =>
  bidang(
    [-1, 1].map((sisi) => tabung([sisi * 6.5, -42, jari + 1], [sisi * 8, sampai, jari])),
    bahan,
  );
/**
 * Each shoe reaches 7 to the left of its middle and 9 to the right, so both feet point the way the
 * face is turned.
 */
const sandal = (bahan: Bahan) => [-1, 1].map((sisi) => bidang(`M${sisi * 9 - 7} -2q0 -7 7 -7t9 7Z`, bahan)).join('');

const celana = (bahan: Bahan) => () => kaki(bahan, 5, -11) + sandal(BAHAN.putih);
/**
 * Skin goes down to -7 and the cloth over it stops at -28, which leaves the shins bare.
 */
const celanaPendek = (bahan: Bahan) => (kulit: Bahan) => kaki(kulit, 3.4) + kaki(bahan, 6, -28) + sandal(BAHAN.daun);
/**
 * The first call fixes the cloth and the second takes the skin, as `bawahan` needs. `bawah` is the
 * height of the hem and `lebar` half its width: -24 and 21 give a short flared skirt, -14 and 15 a
 * straight sarong.
 */
const kain = (bahan: Bahan, corak: string, bawah: number, lebar: number) => (kulit: Bahan) =>
  kaki(kulit, 3.4) +
  sandal(BAHAN.rotan) +
  bidang(`M-14 -46H14L${lebar} ${bawah}Q0 ${bawah + 4} ${-lebar} ${bawah}Z`, bahan, corak);

const KOTAK_SARUNG = ulang(4, (i) => gores(`M${i * 9 - 13} -46v40M-18 ${i * 9 - 39}h36`, '#FFE9A8', 1.6, 0.6));
/**
 * Each stroke climbs from y -8 to -44 while drifting 28 to the right, so the row has to start far
 * to the left, at x -42, to fill the cloth's left side too.
 */
const PARANG = ulang(7, (i) => gores(`M${i * 9 - 42} -8q3 -8 7 -9t7 -9t7 -9t7 -9`, '#FFE2AC', 2));

const poni = (bahan: Bahan) => bidang('M-19 0C-23 -26 23 -26 19 0Q16 -9 8 -11Q-2 -5 -15 -8Z', bahan);
const kumis = () => pulas('M2 5.5q-6 -3 -10 3q6 1 10 -1q4 2 10 1q-4 -6 -10 -3Z', RAMBUT[2]);
const tusuk = (d: string) => batang(d, BAHAN.bambu, 1.6, 0.6);

export const ORANG: readonly Orang[] = [
  // A father in cap and sarong, with a skewer of satay.
  {
    kulit: KULIT.sawo,
    skala: 1,
    pinggul: 16,
    bawahan: kain(['#6FC08A', '#2F7F56', '#1B4F3C'], KOTAK_SARUNG, -14, 15),
    kepala: () =>
      bidang(
        'M-18 -9L-16 -28Q0 -32 16 -28L18 -9Q0 -14 -18 -9Z',
        RAMBUT,
        gores('M-18 -14Q0 -19 18 -14', '#FFC93C', 1.4),
      ) + kumis(),
    // The pieces shift by 0.6 for every 6 they rise, which keeps them on the leaning skewer.
    bawaan: () => tusuk('M0 2L3 -26') + ulang(3, (i) => keping(bulat(1.4 + i * 0.6, -10 - i * 6, 3.2), '#A8521E')),
  },
  // A mother in a headscarf, with her shopping.
  {
    kulit: KULIT.langsat,
    skala: 0.98,
    pinggul: 17,
    bawahan: kain(BAHAN.ungu, '', -8, 19),
    // Behind the head but still over the shirt: its tip at 36 below the head's middle lies at y
    // -63, well under the collar at -81. It is therefore cut out of the shirt's mask as well.
    belakang: () => bidang('M0 -25C28 -25 26 8 21 20Q10 32 2 36Q-12 30 -21 20C-26 8 -28 -25 0 -25Z', BAHAN.jambon),
    kepala: () =>
      bidang('M-21 6C-25 -29 25 -29 21 6Q17 -10 1 -14Q-16 -10 -21 6Z', BAHAN.jambon) +
      keping(bulat(9, 24, 2), '#FFC93C'),
    bawaan: () =>
      gores('M-6 12Q0 -6 7 12', WARNA_GARIS, 2) +
      keping(bulat(4, 9, 4, 6), BAHAN.daun[1]) +
      bidang('M-10 11H11L8 28H-7Z', BAHAN.bambu, gores('M-9 17h20M-9 23h20', BAHAN.merah[1], 2)),
  },
  // A boy with his cap turned round, and a balloon.
  {
    kulit: KULIT.cokelat,
    skala: 0.84,
    pinggul: 13,
    bawahan: celanaPendek(BAHAN.merah),
    // The peak is painted first so that the cap covers its root. The small arch in hair colour is
    // the gap above the strap of a cap worn backwards.
    kepala: () =>
      bidang('M-14 -12L-32 -10Q-33 -3 -16 -4Z', BAHAN.putih) +
      bidang('M-20 -6C-22 -30 22 -30 20 -8Q0 -13 -20 -6Z', BAHAN.merah, pulas('M2 -8v-6q5 -6 10 0v6Z', RAMBUT[1])),
    bawaan: () =>
      gores('M0 0Q8 -20 6 -42', '#FFF3CF', 1.4) +
      bidang(bulat(7, -56, 13, 15), BAHAN.kuning, pulas(bulat(2, -62, 2.6, 4), '#fff')),
  },
  // A girl with plaits and candyfloss.
  {
    kulit: KULIT.langsat,
    skala: 0.86,
    pinggul: 12,
    bawahan: kain(
      BAHAN.toska,
      ulang(5, (i) => pulas(bulat(i * 8 - 16, -29 - (i % 2) * 6, 1.8), '#fff')),
      -24,
      21,
    ),
    // The plaits start at 16 to each side, inside the head's radius of 18, so the head hides their
    // upper ends.
    belakang: () =>
      [-1, 1]
        .map((sisi) => bidang(tabung([sisi * 16, -14, 4], [sisi * 27, -8, 7], [sisi * 28, 12, 2]), RAMBUT))
        .join(''),
    kepala: () => poni(RAMBUT) + [-1, 1].map((sisi) => keping(bulat(sisi * 18, -14, 3.6), BAHAN.merah[1])).join(''),
    bawaan: () => tusuk('M0 2L5 -18') + bidang([bulat(2, -22, 8), bulat(12, -23, 8), bulat(7, -32, 8)], BAHAN.jambon),
  },
  // A farmer under his cone of a hat, with the watchman's slit drum.
  {
    kulit: KULIT.cokelat,
    skala: 1,
    pinggul: 13,
    // Shoes in skin tones make bare feet.
    bawahan: (kulit) => kaki(kulit, 3.4) + kaki(BAHAN.karet, 6, -20) + sandal(kulit),
    kepala: () =>
      keping('M-2 16h8l-4 9Z', UBAN[1]) +
      bidang(
        'M0 -35L33 -9Q0 -3 -33 -9Z',
        BAHAN.bambu,
        gores('M0 -35L-16 -4M0 -35V-4M0 -35L16 -4M-18 -20Q0 -15 18 -20', BAHAN.bambu[2], 1.2),
      ),
    dada: () => bidang(tabung([-11, -78, 3.5], [-9, -58, 4]), BAHAN.putih),
    bawaan: () => bidang(persegi(-3, -28, 11, 30, 4), BAHAN.rotan, gores('M3 -22v14', WARNA_GARIS, 2.4)),
  },
  // A grandmother in batik, with her bun, shawl and fan.
  {
    kulit: KULIT.sawo,
    skala: 0.92,
    pinggul: 16,
    bawahan: kain(BAHAN.rotan, PARANG, -10, 13),
    // The pin goes under the bun, so its left end sticks out while the rest is hidden.
    belakang: () => gores('M-28 -26L-4 -17', '#FFC93C', 2.4) + bidang(bulat(-13, -20, 10), UBAN),
    kepala: () => poni(UBAN) + gores(`${bulat(-5, 0, 6)}${bulat(9, 0, 6)}`, '#8A5A12', 1.4),
    dada: () => bidang(tabung([-11, -78, 3.5], [2, -60, 4.5], [12, -40, 4]), BAHAN.kuning),
    bawaan: () =>
      bidang('M0 0L-6 -22Q12 -27 21 -10Z', BAHAN.putih, gores('M0 0L3 -24M0 0L13 -20', BAHAN.merah[1], 1.6)),
  },
  // A youth with big hair, who films it all.
  {
    kulit: KULIT.cokelat,
    skala: 1.04,
    pinggul: 12,
    bawahan: celana(JINS),
    // The angles run clockwise from lower left over the top to lower right, with 270 pointing up.
    // The stretch between 30 and 150 is left out so that no curls hang below the chin.
    belakang: () =>
      bidang(
        [
          bulat(0, -10, 20),
          ...[150, 185, 220, 255, 290, 325, 0, 30].map((sudut) => bulat(...kutub(sudut, 18, [0, -9]), 9)),
        ],
        RAMBUT,
      ),
    kepala: () =>
      bidang(
        [-13, -4, 5, 14].map((x) => bulat(x, -16, 6.5)),
        RAMBUT,
      ),
    bawaan: () => bidang(persegi(-3, -21, 13, 21, 3), BAHAN.karet) + pulas(persegi(-1, -19, 9, 15, 1), '#9EF0FF'),
  },
  // A stout motorcycle-taxi driver in his helmet, with iced tea in a bag.
  {
    kulit: KULIT.sawo,
    skala: 1,
    pinggul: 21,
    bawahan: celana(BAHAN.karet),
    kepala: () =>
      bidang(
        'M-22 10C-31 -36 29 -36 22 4L18 -9Q0 -13 -14 -8L-14 10Z',
        BAHAN.daun,
        gores('M-6 -28q-6 8 -5 18', '#fff', 3),
      ) + keping('M-9 -19Q8 -25 25 -17L23 -11Q8 -15 -8 -11Z', '#BFE8FA'),
    dada: () => gores('M2 -78V-40', WARNA_GARIS, 1.4),
    bawaan: () =>
      gores('M1 6L6 -14l5 -2', BAHAN.merah[1], 2) + bidang('M0 2L9 20Q0 26 -8 20Z', ['#FFE2AC', '#D9822E', '#A8521E']),
  },
];

/**
 * Eyes, cheeks and mouth are centred near x 2 instead of 0, which turns the face slightly to the
 * right. Pose `b` swaps the open eyes for laughing arcs and opens the mouth wider.
 */
function wajah(pose: PoseOrang): string {
  const pipi = [-11, 14].map((x) => pulas(bulat(x, 7, 3.6, 2.4), '#FF6F6F', 0.5)).join('');
  const mata = [-5, 9].map((x) =>
    pose === 'b'
      ? gores(`M${x - 3.4} 1q3.4 -6 6.8 0`, WARNA_GARIS, 2.2)
      : pulas(bulat(x, 0, 2.7, 3.6), '#2A120C') +
        pulas(bulat(x - 0.7, -1.3, 1.1), '#fff') +
        gores(`M${x - 3} -6q3 -2 6 0`, WARNA_GARIS, 1.4),
  );
  // The tongue spans y 12 to 18 and is held inside the mouth. The mouth ends at 13.5 in pose `a`,
  // so a sliver shows, and at 16 in pose `b`, where more does.
  const mulut = pose === 'b' ? 'M-5 6H9Q9 16 2 16T-5 6Z' : 'M-3 8.5H7Q6 13.5 2 13.5T-3 8.5Z';
  return pipi + mata.join('') + pulas(mulut, '#7A1024') + diDalam(mulut, pulas(bulat(2, 15, 4, 3), '#FF6F7D'));
}

/**
 * The left arm of the picture comes first and the right one second; `lapisan` hangs the carried
 * thing on the second. It also reads an arm's side from the sign of the elbow's x, which must not
 * be 0.
 */
const TANGAN: Record<PoseOrang, readonly (readonly [siku: Titik, tangan: Titik])[]> = {
  a: [
    [
      [-16, -62],
      [-15, -47],
    ],
    [
      [18, -62],
      [23, -70],
    ],
  ],
  b: [
    [
      [-23, -88],
      [-30, -110],
    ],
    [
      [23, -88],
      [31, -112],
    ],
  ],
};

/** The figure in three layers: what lies under the shirt, the shirt's shapes, and what lies over it. */
function lapisan(orang: Orang, pose: PoseOrang) {
  const { kulit, pinggul } = orang;
  // Hair, face and hat go through the same turn about the head's middle, so they stay together
  // when pose `b` tilts them by -6 degrees.
  const diKepala = (isi = '') => taruh(isi, { y: -99, putar: pose === 'b' ? -6 : 0 });
  const lengan = TANGAN[pose].map(([[sikuX, sikuY], tangan]) => {
    const sisi = Math.sign(sikuX);
    // Hips wider than 17 push the elbows out: with 21 the right elbow of pose `a` moves from 18 to
    // 22. The hand keeps its place, so carried things need no correction.
    const siku: Titik = [sikuX + sisi * Math.max(0, pinggul - 17), sikuY];
    return {
      baju: tabung([sisi * 9, -75, 6], [siku[0] - sisi * 1.5, sikuY + (pose === 'b' ? 2 : -3), 5.2]),
      kulit: bidang([tabung([...siku, 3.6], [...tangan, 3.4]), bulat(...tangan, 5)], kulit),
    };
  });
  const [x, y] = TANGAN[pose][1][1];
  const badan = `M-11 -81H11Q${pinggul + 3} -60 ${pinggul} -41Q0 -36 ${-pinggul} -41Q${-pinggul - 3} -60 -11 -81Z`;
  const kepala = bidang([bulat(0, 0, 18, 18.5), bulat(-17, 3, 3.6)], kulit) + wajah(pose) + orang.kepala();
  // The arms come last in `atas` so that the fingers close over what is held. `baju` stays bare
  // path data because the picture and the mask paint it differently.
  return {
    bawah: orang.bawahan(kulit),
    baju: [badan, ...lengan.map(({ baju }) => baju)],
    atas:
      (orang.dada?.() ?? '') +
      diKepala((orang.belakang?.() ?? '') + kepala) +
      taruh(orang.bawaan?.() ?? '', { x, y }) +
      lengan.map((satu) => satu.kulit).join(''),
  };
}

/**
 * The neutral default is meant to be coloured through the mask; another material gives the shirt
 * fixed colours.
 */
export function gambarOrang(orang: Orang, pose: PoseOrang, warnaBaju: Bahan = BAHAN.netral): string {
  const { bawah, baju, atas } = lapisan(orang, pose);
  const corak =
    gores('M-24 -58Q0 -53 24 -58', '#fff', 4, 0.8) + gores('M-11 -70q-2 10 0 18M12 -70q2 10 0 18', warnaBaju[2], 1.4);
  // Scaling about the origin keeps the feet on the ground: at 0.84 the middle of the head comes
  // down from -99 to about -83.
  return taruh(bawah + padat(baju, warnaBaju, { bulat: 4.5, corak }) + atas, { skala: orang.skala });
}

/** What shows of the shirt. */
export function topengOrang(orang: Orang, pose: PoseOrang): string {
  const { baju, atas } = lapisan(orang, pose);
  // This scale has to equal the one in `gambarOrang`, or the mask would slip off the shirt.
  return taruh(hapus(baju.map((d) => pulas(d, '#fff')).join(''), atas), { skala: orang.skala });
}
