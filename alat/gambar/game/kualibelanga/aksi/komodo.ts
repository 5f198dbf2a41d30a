// The komodo that the hero rides, running to the right. Limbs, head and tail have their pivots in their joints.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { bingkai } from '../../../atlas/bingkai';
import type { Bingkai, Lembar } from '../../../atlas/tipe';
import { type Bahan, bulat, diDalam, gores, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { BAHAN, buatKuas, diRuas, LOGIS, lebur, mulus, type Ruas, sapuan, tabung, WARNA_GARIS } from '../../lomba/gaya';

const { padat, rinci, keping, batang } = buatKuas(4.8);
const KULIT: Bahan = ['#D2D68A', '#8E9650', '#505A34'];
const PERUT = '#F0DFA0';
const CAKAR = '#FFF6DE';

/** Rows of scales over a box, some of them paler. */
const sisik = (kiri: number, atas: number, kolom: number, baris: number, besar = 15) =>
  ulang(kolom * baris, (i) => {
    // Odd rows shift by half a scale and rows lie 0.7 of a scale apart, so the rows interlock like
    // roof tiles.
    const larik = Math.floor(i / kolom);
    const [x, y] = [kiri + ((i % kolom) + (larik % 2) / 2) * besar, atas + larik * besar * 0.7];
    // Fixed arithmetic stands in for chance, so the same scales come out on every run. Of the
    // remainders 0 to 8, 6 and up leave a gap, 0 gives a pale spot and 1 to 5 give a curved
    // stroke: in the first row, i = 0 is a spot and i = 1 (37 % 9 = 1) a stroke.
    const acak = (i * 37 + larik * 11) % 9;
    if (acak > 5) return '';
    return acak
      ? gores(`M${x} ${y}q${besar * 0.35} ${besar * 0.45} ${besar * 0.7} 0`, KULIT[2], 1.8, 0.5)
      : pulas(bulat(x + 5, y + 1, besar * 0.26, besar * 0.2), KULIT[0], 0.8);
  });

/** The saddle cloth, in the batik of slanting blades, with its girth. */
function pelana(): string {
  const kain = 'M84 24Q136 16 190 22Q198 58 186 88Q136 102 88 90Q78 58 84 24Z';
  const parang = ulang(8, (i) => {
    const x = 44 + i * 22;
    return (
      gores(`M${x} 96q2 -14 12 -18t12 -18t12 -18t12 -18`, '#FFF0C8', 4.5) +
      ulang(3, (j) => pulas(bulat(x + 20 + j * 12, 82 - j * 19, 2.6), '#7A2A0C'))
    );
  });
  // The beads follow the sagging hem: the middle one (i = 3) hangs at y 101, the outermost ones 9
  // × 0.7 = 6.3 higher at 94.7. The cloth is painted after them and covers their tops.
  const rumbai = ulang(7, (i) => keping(bulat(92 + i * 15, 101 - Math.abs(i - 3) ** 2 * 0.7, 3.4, 5), BAHAN.emas[1]));
  return (
    padat('M128 90h18l2 60h-18Z', BAHAN.rotan, { bulat: 3, garis: 0.6 }) +
    rumbai +
    padat(kain, BAHAN.jingga, {
      bulat: 8,
      garis: 0.8,
      corak: parang + gores(kain, BAHAN.merah[2], 15) + gores(kain, BAHAN.emas[1], 7),
    })
  );
}

function badan(): string {
  // biome-ignore format: an outline
  const bentuk = mulus([[8, 76], [34, 46], [88, 29], [140, 28], [196, 29], [240, 20], [274, 30], [283, 66], [262, 104], [220, 136], [160, 154], [94, 153], [40, 140], [12, 112]]);
  const perut = 'M0 126Q90 142 160 128T286 70V170H0Z';
  // The ribs fan out: the first starts at x 30 and ends straight below, the last starts at 277 and
  // ends 26 further right.
  const ruasPerut = ulang(14, (i) => gores(`M${30 + i * 19} 70q6 50 ${i * 2} 96`, '#C9A860', 2));
  const corak =
    sisik(10, 36, 18, 9) +
    pulas(perut, PERUT) +
    diDalam(perut, ruasPerut) +
    rinci('M214 46q10 26 -2 54M226 42q9 22 2 44', 0.35);
  // The saddle is added outside `lebur`, so that the call acts on the body alone.
  return lebur(padat(bentuk, KULIT, { bulat: 15, corak }), [-6, 88], 58, 70) + pelana();
}

// biome-ignore format: a spine
const RUAS_EKOR: Ruas[] = [[26, 13, 47], [-34, 17, 38], [-100, 24, 26], [-160, 10, 17], [-198, -24, 9], [-200, -62, 2]];

/** The tail along a spine from its joint. */
export function ekorKomodo(ruas = RUAS_EKOR): string {
  // Each band reads the spine at two positions 0.01 apart and turns by the angle between them, so
  // that it lies across the tail wherever the spine bends. On a stretch running level to the left
  // the angle is 0 and the band keeps its drawn pose. Bands get narrower towards the tip, from 15
  // down to 10.
  const belang = ulang(6, (i) => {
    const [[x, y, jari], [lanjutX, lanjutY]] = [diRuas(ruas, 0.26 + i * 0.12), diRuas(ruas, 0.27 + i * 0.12)];
    const putar = (Math.atan2(y - lanjutY, x - lanjutX) * 180) / Math.PI;
    return taruh(sapuan([0, -jari - 8], [-4, -jari * 0.2], [0, jari * 0.7], 15 - i, KULIT[2], 0.6), { x, y, putar });
  });
  // The pale underside is a second tube along the lower edge: each centre drops by its full radius
  // and keeps 0.34 of it, so the joint [26, 13, 47] becomes [26, 60, 16].
  const bawah = pulas(tabung(...ruas.map(([x, y, jari], i): Ruas => [x - i * 1.6, y + jari, jari * 0.34])), PERUT);
  return padat(tabung(...ruas), KULIT, { bulat: 12, corak: sisik(-150, -24, 14, 7) + belang + bawah });
}

/** A leg along a spine from its joint to the wrist. Its toes spread from there towards `arah`, in degrees. */
export function kakiKomodo(ruas: Ruas[], arah: number): string {
  // The spine runs from joint to wrist, and its second entry is read as the bend where the skin
  // folds go, so it needs at least two entries.
  const [x, y] = ruas[ruas.length - 1];
  // Three toes fan round `arah`: with 4 they point at -30, 0 and 28 degrees. Vertical reach is cut
  // to 0.8 to flatten the foot, and each next toe sits one pixel lower. The flesh ends 20 from the
  // wrist with radius 6, so it overlaps the root of the claw that begins at 22.
  const jari = [-34, -4, 24].map((sudut, i) => {
    const [cos, sin] = [Math.cos(((arah + sudut) * Math.PI) / 180), Math.sin(((arah + sudut) * Math.PI) / 180)];
    const di = (jauh: number, r: number, turun = 0): Ruas => [x + cos * jauh, y + sin * jauh * 0.8 + turun + i, r];
    return { daging: tabung(di(0, 8), di(20, 6)), cakar: tabung(di(22, 4), di(29, 2.6, 1), di(33, 0.5, 4)) };
  });
  const [sikuX, sikuY] = ruas[1];
  const corak =
    sisik(0, 20, 8, 8, 13) + rinci(`M${sikuX - 10} ${sikuY}q8 8 18 4M${sikuX - 8} ${sikuY + 9}q6 6 14 3`, 0.35);
  const [sendiX, sendiY, besar] = ruas[0];
  // Claws come first in the string, hence lie beneath the flesh that hides their roots.
  const utuh =
    jari.map(({ cakar }) => keping(cakar, CAKAR)).join('') +
    padat([tabung(...ruas), ...jari.map(({ daging }) => daging)], KULIT, { bulat: 8, corak });
  return lebur(utuh, [sendiX + 2, sendiY - besar - 2], besar * 1.25, besar * 0.95);
}

/**
 * Spine, pivot and `telapak` are all given in the frame's own pixels and nothing derives one from
 * another, so a changed spine needs the other two, and perhaps the size, changed by hand.
 */
const bingkaiKaki = (
  nama: string,
  size: Bingkai['size'],
  pivot: Titik,
  telapak: Titik,
  ruas: Ruas[],
  arah: number,
): Bingkai => ({
  kunci: `kaki-${nama}`,
  size,
  pivot,
  titik: { telapak },
  gambar: () => kakiKomodo(ruas, arah),
});

// biome-ignore format: a table
export const KAKI_KOMODO = {
  depanA: bingkaiKaki('depan-a', [118, 123], [31.8, 15.9], [92.1, 108], [[32, 26, 24], [38, 60, 19], [60, 80, 14], [78, 100, 13]], 4),
  depanB: bingkaiKaki('depan-b', [100, 126], [41.3, 15.9], [76.2, 114.3], [[42, 26, 24], [26, 62, 18], [42, 88, 13], [60, 102, 13]], 6),
  belakangA: bingkaiKaki('belakang-a', [126, 138], [47.6, 25.4], [95.2, 123.8], [[50, 34, 32], [74, 64, 24], [66, 96, 14], [82, 116, 13]], 4),
  belakangB: bingkaiKaki('belakang-b', [96, 141], [41.3, 25.4], [34.9, 127], [[46, 34, 32], [58, 70, 22], [28, 94, 14], [24, 116, 13]], 8),
};

function mata(): string {
  // The iris reaches x 83, exactly the ball's right edge, and would spill over its curve, so the
  // inside is clipped to the ball. The outline follows to cover the cut, and the lid goes on last.
  const bola = bulat(66, -38, 17, 18);
  const isi =
    pulas(bola, '#FFF8DC') +
    pulas(bulat(72, -35, 11, 12), '#F59A1B') +
    pulas(bulat(73, -35, 6, 9), '#20100A') +
    pulas(bulat(68, -39, 3.6), '#fff');
  return (
    diDalam(bola, isi) +
    gores(bola, WARNA_GARIS, 3.4) +
    padat(tabung([42, -56, 4], [62, -58, 8], [88, -46, 5]), KULIT, { bulat: 4, garis: 0.75 })
  );
}

const mataPejam = () =>
  gores('M50 -36Q66 -20 84 -34M57 -29l-4 8M67 -27v9M77 -29l4 8', WARNA_GARIS, 4) +
  padat(tabung([44, -48, 4], [64, -57, 7], [86, -53, 4]), KULIT, { bulat: 4, garis: 0.75 });

/**
 * Teeth stand 19 apart and alternate between 11 and 14 long. Since y grows downwards, an `arah` of
 * 1 makes them point down and -1 makes them point up.
 */
const gigi = (dari: number, jumlah: number, y: number, arah: number) =>
  ulang(jumlah, (i) =>
    keping(`M${dari + i * 19} ${y}l5 ${arah * (11 + (i % 2) * 3)}l6 ${-arah * (11 + (i % 2) * 3)}Z`, '#fff'),
  );

function tengkorak(kantuk: boolean): string {
  // biome-ignore format: an outline
  const bentuk = mulus([[-34, -26], [-4, -44], [34, -56], [72, -60], [104, -50], [136, -42], [158, -26], [160, -4], [142, 8], [96, 10], [58, 10], [34, 4], [16, 26], [-10, 42], [-36, 28]]);
  const corak =
    sisik(-20, -50, 5, 6, 13) +
    sapuan([100, -38], [126, -35], [150, -28], 6, KULIT[0]) +
    gores('M44 6Q100 12 160 0', PERUT, 12, 0.75);
  return (
    padat(bentuk, KULIT, { bulat: 10, corak }) +
    pulas(tabung([138, -24, 2], [147, -21, 4.4]), WARNA_GARIS) +
    rinci('M24 -6q4 -8 14 -6M8 -24q-6 8 0 16M106 -30q6 -4 12 -2', 0.7) +
    (kantuk ? mataPejam() : mata())
  );
}

const lidah = (d: string) => batang(d, BAHAN.kuning, 6, 0.7);

/** The head round its neck joint, the jaws `buka` degrees apart. A sleepy one has its eye shut and its tongue in. */
export function kepalaKomodo(buka: number, kantuk = false): string {
  // Both jaws turn round the same hinge at (26, 8) and share the opening, 0.72 for the lower and
  // 0.28 for the upper. With `buka` 34 the lower falls by 24.48 degrees and the upper rises by
  // 9.52, which together make 34.
  const diEngsel = (isi: string, putar: number) => `<g transform="rotate(${putar} 26 8)">${isi}</g>`;
  // biome-ignore format: an outline
  const bentukRahang = mulus([[-20, 10], [40, 2], [100, 4], [148, 2], [148, 22], [108, 35], [56, 48], [10, 58], [-22, 44]]);
  const gelambir = pulas('M-30 40Q60 34 156 14V70H-30Z', PERUT) + rinci('M14 40q2 8 -2 16M32 38q2 7 -1 13', 0.3);
  // A shut mouth gets no lower teeth. In an open one they are painted before the jaw, which covers
  // their roots.
  const rahang = (buka ? gigi(66, 4, 4, -1) : '') + padat(bentukRahang, KULIT, { bulat: 7, corak: gelambir });
  const julur = (d: string) => (kantuk ? '' : lidah(d));
  // The mouth's inside and the tongue stay outside the hinge groups, so they do not turn with the
  // jaws. They are painted first, and a shut mouth lets just the tongue's end show past the snout.
  const rongga = buka
    ? keping('M20 4L140 -16Q104 20 128 56Z', '#8A1830') +
      pulas(tabung([44, 16, 6], [96, 32, 9]), '#F0647A') +
      julur('M84 26C120 34 140 8 170 22l20 -12M170 22l18 12')
    : julur('M146 8q14 10 28 4l14 -9M174 12l14 6');
  return (
    rongga + diEngsel(rahang, buka * 0.72) + diEngsel(gigi(70, buka ? 4 : 2, 9, 1) + tengkorak(kantuk), -buka * 0.28)
  );
}

const bintik = (kiri: number, atas: number, kolom: number, baris: number) =>
  ulang(kolom * baris, (i) =>
    pulas(
      bulat(kiri + (i % kolom) * 17 + (Math.floor(i / kolom) % 2) * 8, atas + Math.floor(i / kolom) * 14, 3),
      '#FFF0C8',
    ),
  );

/** The scarf round the neck; it hides the joint of the head. */
export const syal = (kain: Bahan = BAHAN.merah) =>
  padat(tabung([-2, -30, 11], [-9, 2, 16], [-3, 36, 15], [14, 58, 9]), kain, {
    bulat: 6,
    corak: bintik(-24, -34, 4, 8),
  }) + padat(bulat(-6, -36, 13, 12), kain, { bulat: 5, garis: 0.85 });

export const ekorSyal = (kain: Bahan = BAHAN.merah) =>
  ['M0 -30C-20 -34 -40 -18 -72 -26C-54 -2 -20 -8 0 -26Z', 'M2 -34C-10 -62 -50 -50 -78 -70C-70 -34 -30 -26 0 -28Z']
    .map((d) => padat(d, kain, { bulat: 5, garis: 0.85, corak: bintik(-76, -62, 5, 4) }))
    .join('');

/**
 * The pivot is the middle of the frame (289 / 2, 162 / 2), and the points where limbs, head, tail
 * and scarf attach are in the same pixels, so a changed outline in `badan` needs them moved too.
 * `as const satisfies` checks the shape yet keeps the point names and numbers exact for whoever
 * reads them.
 */
export const BADAN_KOMODO = {
  kunci: 'badan',
  size: [289, 162],
  pivot: [144.5, 81],
  titik: {
    leher: [268.3, 55.6],
    ekor: [38.1, 73],
    bahuDepan: [181, 122.2],
    bahuDepan2: [165.1, 114.3],
    pinggul: [49.2, 127],
    pinggul2: [63.5, 117.5],
    punggung: [136.5, 30.2],
    syal: [244.5, 54],
    syalEkor: [238.1, 49.2],
  },
  gambar: badan,
} as const satisfies Bingkai;

/** The scarf's two frames. */
export const syalKomodo = (kain: Bahan) => [
  bingkai({ kunci: 'syal-simpul', kotak: [-32, -54, 30, 74], gambar: () => syal(kain) }),
  bingkai({ kunci: 'syal-ekor', kotak: [-84, -76, 8, 2], gambar: () => ekorSyal(kain) }),
];

/**
 * The open head needs a taller box than the shut one because its upper jaw swings above it and its
 * lower jaw below it. `ekorKomodo` is handed over bare, so its default spine applies when it is
 * called without an argument.
 */
export const LEMBAR_KOMODO: Lembar = {
  berkas: 'aksi/komodo.webp',
  awalan: 'komodo.',
  ciri: { logis: LOGIS, grup: 'aksi' },
  bingkai: [
    BADAN_KOMODO,
    bingkai({ kunci: 'kepala-tutup', kotak: [-46, -78, 198, 66], gambar: () => kepalaKomodo(0) }),
    bingkai({ kunci: 'kepala-buka', kotak: [-46, -88, 200, 84], gambar: () => kepalaKomodo(34) }),
    ...Object.values(KAKI_KOMODO),
    bingkai({ kunci: 'ekor', kotak: [-218, -72, 80, 68], gambar: ekorKomodo }),
    ...syalKomodo(BAHAN.merah),
  ],
};
