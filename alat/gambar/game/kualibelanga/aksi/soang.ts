// The goose that goes for the hero, facing left. Neck, head, wings and legs have their pivots in their joints.
import { bingkai } from '../../../atlas/bingkai';
import type { Lembar } from '../../../atlas/tipe';
import { type Bahan, bulat, diDalam, geser, gores, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { BAHAN, buatKuas, kutub, LOGIS, lebur, mulus, sapuan, tabung, WARNA_GARIS } from '../../lomba/gaya';

const { padat, rinci, keping } = buatKuas(5);
/**
 * The three colours run from light over base to shade. Code that needs one flat tone takes it by
 * index: the strokes on the breast and the upper eyelid use `BULU[2]`.
 */
const BULU: Bahan = ['#FFFFFF', '#FBF8F4', '#B4B6D6'];
const BULU_SAYAP: Bahan = ['#FFFFFF', '#E9E9F4', '#9FA3C8'];
const PARUH: Bahan = ['#FFD27A', '#FF9420', '#D45A10'];

/**
 * Drawn in the pixels of its own frame, not round an origin. The points in the `badan` entry of
 * the sheet are measured in the same pixels, so a change to this outline can move a joint away
 * from its point.
 */
function badan(): string {
  const bentuk =
    'M7 66C8 40 30 28 56 32C84 36 108 40 128 26Q140 14 150 7Q154 18 150 28Q158 24 162 24Q162 38 154 48Q158 48 161 50C150 92 120 114 74 114C34 114 6 96 7 66Z';
  // Five short strokes go down the breast in two staggered columns: x runs 18, 33, 24, 39, 30
  // while y grows by 8 from 66 to 98.
  const dada = ulang(5, (i) => gores(`M${18 + (i % 2) * 12 + i * 3} ${66 + i * 8}q5 7 12 2`, BULU[2], 2.4));
  const corak =
    dada + sapuan([126, 48], [140, 38], [150, 28], 3, BULU[2]) + sapuan([130, 62], [144, 56], [154, 48], 3, BULU[2]);
  return lebur(padat(bentuk, BULU, { bulat: 14, corak }), [34, 30], 25, 19);
}

/**
 * The cloth falls back to blue for the frame in the sheet; `soangMenyerbu` passes its own. The
 * neck is drawn in frame pixels with its lower joint near (49, 136), which is why `soangMenyerbu`
 * first shifts it by (-49, -136) and only then turns it by -38 degrees.
 */
const leher = (kain: Bahan = BAHAN.biru) =>
  padat(tabung([46, 128, 18], [42, 102, 16], [42, 72, 13.5], [31, 44, 14]), BULU, { bulat: 7 }) +
  padat('M27 76Q42 84 58 76L58 88Q50 94 44 95L24 110Q22 92 27 76Z', kain, {
    bulat: 4,
    garis: 0.7,
    corak: ulang(4, (i) => pulas(bulat(31 + i * 7, 90 - (i % 2) * 4 - i, 1.8), '#fff')),
  });

function mata(): string {
  const bola = bulat(-10, -22, 11.5, 12.5);
  // The last shape is the upper lid, a block larger than the eye whose lower edge climbs from y
  // -22 at the bill's side to -36 at the back. That slant makes the scowl, and `diDalam` trims
  // what juts out of the eyeball.
  const isi =
    pulas(bola, '#FFF3C4') +
    pulas(bulat(-14, -20, 5.6, 6.6), '#20100A') +
    pulas(bulat(-15.5, -22, 2), '#fff') +
    pulas('M-26 -22L6 -36V-40H-26Z', BULU[2]);
  // The ring and the brow come after the clipped part, so that the clip does not cut into their
  // strokes.
  return (
    diDalam(bola, isi) +
    gores(bola, WARNA_GARIS, 3) +
    pulas(tabung([-25, -24, 3], [-10, -33, 4.6], [8, -38, 2]), WARNA_GARIS)
  );
}

/** The head round the top of the neck, the bill `buka` degrees apart. It has the knob of a Chinese goose. */
function kepala(buka: number): string {
  // Both halves of the bill turn about (-20, -4). With y pointing down, a positive angle lifts
  // what lies left of that point and a negative one lowers it.
  const diEngsel = (isi: string, putar: number) => `<g transform="rotate(${putar} -20 -4)">${isi}</g>`;
  // Four teeth, 7 wide and 9 high, point down for `arah` 1 and up for -1. A shut bill gets none,
  // since they would lie across the opposite half.
  const gerigi = (y: number, arah: number) =>
    buka ? ulang(4, (i) => pulas(`M${-66 + i * 9} ${y}l3.5 ${arah * 9}l3.5 ${-arah * 9}Z`, '#fff')) : '';
  // The upper edge of this half and the lower edge of the other both lie at y -4, the height of
  // the hinge, so the two meet without a gap when `buka` is 0.
  const bawah = padat('M-18 -4H-70Q-68 7 -48 8T-16 10Z', PARUH, { bulat: 3, garis: 0.85 }) + gerigi(-4, -1);
  const atas =
    padat(['M-22 -26Q-44 -20 -62 -16Q-78 -14 -77 -4H-18Z', bulat(-34, -29, 10.5)], PARUH, { bulat: 4, garis: 0.85 }) +
    pulas(bulat(-52, -13, 3.4, 1.8), WARNA_GARIS) +
    gerigi(-4, 1);
  // The throat and tongue do not turn with the bill. They are drawn before everything else in the
  // head, so they show only between the open halves.
  const rongga = buka
    ? keping('M-18 -8L-62 -18Q-50 0 -58 18Z', '#8A1830') +
      keping(tabung([-26, 0, 4], [-52, 2, 4], [-72, -2, 1.5]), '#FF6F7D')
    : '';
  const jambul = [0, 1, 2].map((i) => tabung([4 + i * 5, -36 + i * 4, 6], [16 + i * 8, -52 + i * 9, 1.5]));
  // biome-ignore format: an outline
  const tengkorak = mulus([[-28, -14], [-22, -36], [0, -44], [21, -32], [25, -8], [18, 16], [-4, 18], [-22, 8]]);
  const bulu = lebur(
    padat([tengkorak, ...jambul], BULU, { bulat: 7, corak: pulas(bulat(-2, -2, 9, 6), '#FFA9A0', 0.7) }),
    [6, 24],
    20,
    15,
  );
  // The opening is shared between the halves: 46 degrees become 27.6 downwards and 18.4 upwards.
  // The feathers cover the root of the lower half, while the upper half with its knob lies over
  // them, and the eye comes last.
  return rongga + diEngsel(bawah, -buka * 0.6) + bulu + diEngsel(atas, buka * 0.4) + mata();
}

/** A wing as a fan of quills from the shoulder: the angle and length of each, the undermost first. */
function sayap(bulu: readonly (readonly [sudut: number, panjang: number])[]): string {
  // Angles start at the x axis and grow downwards. The middle of each quill lies at 60% of its
  // length and 5 degrees back, which bends it: [38, 58] passes 34.8 out at 33 degrees and ends
  // near (45.7, 35.7).
  const helai = bulu.map(([sudut, panjang]) =>
    padat(tabung([0, 0, 8], [...kutub(sudut - 5, panjang * 0.6), 12], [...kutub(sudut, panjang), 4]), BULU_SAYAP, {
      bulat: 4,
      garis: 0.7,
    }),
  );
  // Short feathers of 42% of each quill's length go on top as one figure and hide where the quills
  // meet at the shoulder.
  const penutup = bulu.map(([sudut, panjang]) => tabung([2, 2, 13], [...kutub(sudut - 3, panjang * 0.42), 9]));
  return helai.join('') + padat(penutup, BULU, { bulat: 5, garis: 0.55 });
}

// biome-ignore format: tables
const [SAYAP_LIPAT, SAYAP_KEPAK] = [
  [[38, 58], [24, 72], [11, 82], [-2, 88]],
  [[4, 74], [-14, 92], [-32, 108], [-50, 118], [-68, 116]],
] as const;

/** A leg from its feathered thigh at (x, y) over the knee to the webbed foot. */
function kaki(
  [x, y]: readonly number[],
  [lututX, lututY]: readonly number[],
  [tumitX, tumitY]: readonly number[],
): string {
  // The web is laid out from the heel: the toes reach 28 to the left, the way the goose faces, and
  // the back of the foot 8 to the right.
  const selaput = `M${tumitX + 6} ${tumitY - 6}L${tumitX - 28} ${tumitY - 4}l7 5l-9 5l12 1l-2 4Q${tumitX} ${tumitY + 12} ${tumitX + 8} ${tumitY + 4}Z`;
  const paha = padat(tabung([x, y + 2, 14], [(x + lututX) / 2, y + 18, 9]), BULU, { bulat: 8 });
  // The thigh comes last because the shin begins inside it, at y + 14, and its upper end has to be
  // covered.
  return (
    padat([tabung([x, y + 14, 5], [lututX, lututY, 6], [tumitX, tumitY, 4.5]), selaput], PARUH, {
      bulat: 3,
      garis: 0.85,
    }) +
    rinci(`M${tumitX - 2} ${tumitY}l-17 1`, 0.4) +
    lebur(paha, [x, y - 10], 34, 20)
  );
}

/** The whole goose in a charge, wings up and bill wide open, in the pixels of its body's frame. */
export const soangMenyerbu = (kain: Bahan) =>
  [
    taruh(sayap(SAYAP_KEPAK), { x: 74, y: 44, putar: -22, skala: 0.92 }),
    taruh(kaki([0, -2], [14, 30], [40, 40]), { x: 92, y: 104 }),
    taruh(geser(-49, -136, leher(kain)), { x: 38, y: 56, putar: -38 }),
    badan(),
    taruh(kaki([0, -2], [-12, 28], [-34, 46]), { x: 56, y: 106 }),
    taruh(sayap(SAYAP_KEPAK), { x: 70, y: 60, putar: 14 }),
    taruh(kepala(46), { x: -30, y: -2, putar: -8, skala: 1.2 }),
  ].join('');

/**
 * Entries with `size` and `pivot` are drawn in frame pixels; those made by `bingkai` are drawn
 * round the origin inside `kotak`. The points in `titik` tell where the pivot of the next part
 * goes, as `leher` on the body and `kepala` on the neck.
 */
export const LEMBAR_SOANG: Lembar = {
  berkas: 'aksi/soang.webp',
  awalan: 'soang.',
  ciri: { logis: LOGIS, grup: 'aksi' },
  bingkai: [
    {
      kunci: 'badan',
      size: [168, 120],
      pivot: [83.7, 60.1],
      titik: { leher: [36.4, 50.2], sayap: [62.1, 52.2], pinggulDepan: [52.2, 111.3], pinggulBelakang: [83.7, 109.3] },
      gambar: badan,
    },
    { kunci: 'leher', size: [70, 152], pivot: [49.2, 135.9], titik: { kepala: [31.5, 49.2] }, gambar: leher },
    bingkai({ kunci: 'kepala-tutup', kotak: [-84, -60, 42, 26], gambar: () => kepala(0) }),
    bingkai({ kunci: 'kepala-buka', kotak: [-84, -60, 42, 34], gambar: () => kepala(46) }),
    bingkai({ kunci: 'sayap-lipat', kotak: [-18, -24, 98, 46], gambar: () => sayap(SAYAP_LIPAT) }),
    bingkai({ kunci: 'sayap-kepak', kotak: [-18, -118, 102, 22], gambar: () => sayap(SAYAP_KEPAK) }),
    {
      kunci: 'kaki-diri',
      size: [58, 87],
      pivot: [37.4, 7.9],
      titik: { telapak: [25.6, 78.8] },
      // The hip is given in frame pixels, about 2 above the pivot (37.4, 7.9). The striding leg
      // keeps the same distance with its hip at (0, -2), so changing the pose does not make the
      // leg jump.
      gambar: () => kaki([37, 6], [42, 44], [37, 71]),
    },
    bingkai({ kunci: 'kaki-langkah', kotak: [-56, -10, 22, 68], gambar: () => kaki([0, -2], [2, 34], [-20, 52]) }),
  ],
};
