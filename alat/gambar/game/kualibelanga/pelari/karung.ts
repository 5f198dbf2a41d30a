// The burlap sack in its six states, and the hero's head tie. A state is a row of points; cloth, collar, ribbon,
// stamp and patch are laid between them, so they squash and stretch with it.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { bingkai } from '../../../atlas/bingkai';
import type { Bingkai, Lembar } from '../../../atlas/tipe';
import { type Bahan, bulat, geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { b, taruh, teks } from '../../../lapis';
import {
  BAHAN,
  buatKuas,
  diRuas,
  hapus,
  LOGIS,
  mulus,
  type Ruas,
  sapuan,
  seputarPivot,
  tabung,
} from '../../lomba/gaya';
import { GARIS } from './kuali';

/**
 * Cloth, ribbon, collar and patch all go through these brushes, so taking the thickness from GARIS
 * (4.5) keeps the sack's outline in step with the wok's. Change it there, not here.
 */
const { padat, rinci } = buatKuas(GARIS.tebal);
/** Paler than the sand of the track, from which the sack must stand out. */
const GONI: Bahan = ['#FFF8DE', '#F2DEAA', '#B48A50'];
/**
 * For the near half of the rolled edge only. The far half is painted in GONI, and the difference
 * tells the two sides of the mouth apart.
 */
const KERAH: Bahan = ['#FFFCEC', '#FAEBC2', '#BE9658'];
const JAHITAN = '#8A6535';
const CAP = '#C42A22';

/**
 * The pivot is measured from the frame's top left corner and may lie outside the frame: the ribbon
 * mask of `tegak` is 42 high with its pivot at y 133.8.
 */
type Ukuran = readonly [w: number, h: number, pivotX: number, pivotY: number];

/**
 * The three frames of a state are crops of one drawing round one pivot, so the points in `kiri`
 * and `kanan` serve them all. For `tegak` the front frame is 19 lower than the whole one (167
 * against 186) and its pivot 19 higher up (163.8 against 182.8): only the top is cut off.
 */
interface Keadaan {
  /**
   * Its pivot also turns `bibir` into distances from the pivot, even when only the front is drawn.
   * Moving it shifts the collar in the other two frames as well.
   */
  penuh: Ukuran;
  depan: Ukuran;
  topeng: Ukuran;
  /** In the pixels of the whole frame. */
  bibir: readonly [kiri: Titik, kanan: Titik];
  /** From the pivot: x and y of the neck, the ribbon, the belly and the corner of each side. */
  kiri: readonly number[];
  kanan: readonly number[];
  /** Half the ribbon's width. */
  pita: number;
}

// biome-ignore format: a table
export const KEADAAN = {
  tegak: { penuh: [266, 186, 140.1, 182.8], depan: [266, 167, 140.1, 163.8], topeng: [212, 42, 114.1, 133.8], bibir: [[56.8, 23.1], [223.4, 33]],
    kiri: [-88, -142, -104, -117, -126, -60, -132, -12], kanan: [84, -134, 92, -111, 114, -56, 118, -12], pita: 10 },
  mampat: { penuh: [285, 150, 152.1, 146.8], depan: [285, 135, 152.1, 131.8], topeng: [226, 35, 124.1, 107.8], bibir: [[57.9, 18.6], [246.4, 26.2]],
    kiri: [-98, -112, -116, -94, -143, -50, -142, -11], kanan: [92, -106, 97, -90, 125, -48, 124, -11], pita: 8 },
  regang: { penuh: [246, 225, 129.2, 221.8], depan: [246, 203, 129.2, 199.8], topeng: [196, 51, 105.2, 162.8], bibir: [[52.8, 27.1], [205.6, 39.4]],
    kiri: [-81, -176, -95, -146, -112, -74, -120, -13], kanan: [77, -165, 84, -135, 101, -68, 108, -13], pita: 11 },
  tinggi: { penuh: [221, 274, 114.2, 271.8], depan: [221, 246, 114.2, 243.8], topeng: [179, 43, 94.2, 203.8], bibir: [[37.5, 32.3], [190.8, 30.7]],
    kiri: [-79, -220, -86, -188, -103, -102, -94, -18], kanan: [77, -220, 79, -187, 97, -100, 86, -18], pita: 11 },
  gencet: { penuh: [150, 293, 78.1, 290.6], depan: [150, 270, 78.1, 267.6], topeng: [120, 36, 64.1, 220.6], bibir: [[22.6, 26.9], [133.7, 34.2]],
    kiri: [-56, -244, -57, -208, -60, -112, -70, -13], kanan: [53, -238, 50, -205, 54, -108, 64, -13], pita: 9 },
  terbang: { penuh: [230, 284, 141.3, 281.8], depan: [230, 278, 141.3, 275.8], topeng: [166, 79, 109.3, 231.8], bibir: [[75.4, 19.4], [207.3, 80.8]],
    kiri: [-76, -244, -97, -214, -126, -132, -130, -50], kanan: [58, -184, 50, -168, 58, -96, 26, -14], pita: 10 },
} as const satisfies Record<string, Keadaan>;

/**
 * Where each x, y pair starts in the eight numbers of a side. The 1 that `sisi` adds merely
 * completes a Ruas: `diKain` reads x and y from the result and drops the rest.
 */
const RUAS_SISI = [0, 2, 4, 6];
const sisi = (angka: readonly number[]) => RUAS_SISI.map((i): Ruas => [angka[i], angka[i + 1], 1]);

/** The cloth's point at `u` from left to right and `v` from neck to foot. Rows sag, since the sack is round. */
function diKain({ kiri, kanan }: Keadaan, u: number, v: number): Titik {
  // First a point on each side at height `v`, then a straight step between them, plus the sag.
  // 28u(1 - u) is 0 at both sides and 7 in the middle, so the sides stay exactly where the table
  // puts them.
  const [[x0, y0], [x1, y1]] = [diRuas(sisi(kiri), v), diRuas(sisi(kanan), v)];
  return [x0 + (x1 - x0) * u, y0 + (y1 - y0) * u + 28 * u * (1 - u)];
}

/**
 * Straight pieces through `jumlah` + 1 points, with both t 0 and t 1 included. The path starts
 * with a single M, which `bentukPita` relies on when it cuts off the first character.
 */
const jalur = (jumlah: number, titik: (t: number) => Titik) =>
  `M${Array.from({ length: jumlah + 1 }, (_, i) =>
    titik(i / jumlah)
      .map(b)
      .join(' '),
  ).join('L')}`;

/** Lays a drawing on the cloth, stretched as the cloth is there. */
function tempel(keadaan: Keadaan, u: number, v: number, isi: string): string {
  // Two short steps of 0.1 across and down the cloth give the axes of the matrix. 24 units of a
  // drawing fill a tenth of the width: `tegak` is 240 wide at the belly, so a drawing there keeps
  // its width, while `gencet` is 114 wide and squeezes it to 0.475. Sideways lean is divided by 40
  // instead of 17, so a drawing leans less than the cloth does.
  const [x, y] = diKain(keadaan, u, v);
  const [kanan, bawah] = [diKain(keadaan, u + 0.1, v), diKain(keadaan, u, v + 0.1)];
  const matriks = [(kanan[0] - x) / 24, (kanan[1] - y) / 24, (bawah[0] - x) / 40, (bawah[1] - y) / 17, x, y];
  return `<g transform="matrix(${matriks.map(b).join(' ')})">${isi}</g>`;
}

function cap(): string {
  const bulir = ulang(5, (i) => pulas(tabung([-52 - i * 2.4, 16 - i * 8, 3.2], [-62 - i * 1.2, 9 - i * 8, 1]), CAP));
  const padi = gores('M-44 24Q-58 6 -58 -22', CAP, 1.8) + bulir;
  const tulisan =
    teks('BERAS', { tinggi: 22, isi: CAP, lengkung: 4 }, { y: 4 }) + teks('50 KG', { tinggi: 12, isi: CAP }, { y: 21 });
  // The ear of rice is drawn on the left and mirrored for the right. The lettering stays out of
  // the mirrored part, or it would read backwards.
  return taruh(tulisan + padi + taruh(padi, { cermin: true }), { pekat: 0.8, skala: 0.92 });
}

function tambalan(): string {
  const kotak = ulang(3, (i) => gores(`M${i * 11 - 11} -16v32M-19 ${i * 10 - 10}h38`, '#8C3F22', 3, 0.45));
  // Each stitch is 8 long and straddles an edge of the patch, as from x -22 to -14 over the edge
  // at -18. They are therefore laid over the finished patch and not passed in its `corak`.
  const jahit = rinci('M-22 -7h8M-22 6h8M14 -6h8M14 7h8M-7 -19v8M7 -19v8M-6 11v8M7 11v8');
  const kain = padat(persegi(-18, -15, 36, 30, 4), ['#F0B27A', '#CF7F48', '#9A5228'], {
    bulat: 3,
    garis: 0.45,
    corak: kotak,
  });
  return taruh(kain + jahit, { putar: -10 });
}

function kain(keadaan: Keadaan): string {
  const di = (u: number, v: number) => diKain(keadaan, u, v);
  // A point of the foot, `turun` below the cloth's last row. With the sag, the middle ends 7 - 2 =
  // 5 below the straight line between the corners and the points at 0.3 and 0.7 about 8.9, which
  // leaves a shallow notch between two bulges.
  const bawah = (u: number, turun: number): Titik => [di(u, 1)[0], di(u, 1)[1] + turun];
  const tepi = [0, 1 / 3, 2 / 3, 0.87];
  // The points run once round the sack: down the right side, along the foot to the left, up the
  // left side and over the neck. The order matters, since a side taken the other way would make
  // the outline cross itself. The sides stop at 0.87 to leave the smoothing room to round the
  // corners.
  const bentuk = mulus([
    ...tepi.map((v) => di(1, v)),
    ...[bawah(1, 5), bawah(0.9, 3), bawah(0.7, 3), bawah(0.5, -2), bawah(0.3, 3), bawah(0.1, 3), bawah(0, 5)],
    ...tepi.toReversed().map((v) => di(0, v)),
    di(0.5, 0),
  ]);
  // 30 threads run down from edge to edge, and 18 run across from v 0.3 to 0.98, dark and light in
  // turn. The cross threads start just above the ribbon's line at 1/3, so the gathered neck has
  // none.
  const tenunan =
    ulang(30, (i) =>
      gores(
        jalur(8, (t) => di(i / 29, t)),
        GONI[2],
        1.5,
        0.3,
      ),
    ) +
    ulang(18, (i) =>
      gores(
        jalur(8, (t) => di(t, 0.3 + i / 25)),
        i % 2 ? GONI[0] : GONI[2],
        1.5,
        0.4,
      ),
    );
  // Seams down both sides, from below the ribbon almost to the foot. They are solid here and get
  // their dashes from the group in `corak`.
  const kelim = [0.06, 0.94]
    .map((u) =>
      gores(
        jalur(8, (t) => di(u, 0.42 + t * 0.56)),
        JAHITAN,
        2.6,
      ),
    )
    .join('');
  // Four creases fall from the ribbon and three rise from the foot. The last stroke is a broad,
  // faint band across the cloth just under the ribbon.
  const lipatan =
    [0.13, 0.3, 0.72, 0.88]
      .map((u) => sapuan(di(u + 0.02, 0.3), di(u, 0.48), di(u - 0.01, 0.62), 8, GONI[2], 0.6))
      .join('') +
    sapuan(di(0.01, 1), di(0.1, 0.92), di(0.22, 0.88), 6, JAHITAN, 0.7) +
    sapuan(di(0.99, 1), di(0.9, 0.93), di(0.8, 0.91), 6, JAHITAN, 0.7) +
    sapuan(di(0.5, 1), di(0.51, 0.94), di(0.49, 0.87), 7, JAHITAN, 0.6) +
    gores(
      jalur(8, (t) => di(t, 0.43)),
      GONI[2],
      12,
      0.35,
    );
  // Later parts cover earlier ones: the creases run over the stamp as over print, while the patch
  // lies on top of weave, seams and creases.
  const corak =
    `${tenunan}<g stroke-dasharray="6 8">${kelim}</g>` +
    tempel(keadaan, 0.56, 0.68, cap()) +
    lipatan +
    tempel(keadaan, 0.17, 0.76, tambalan());
  return padat(bentuk, GONI, { bulat: 18, corak });
}

function bentukPita(keadaan: Keadaan): string {
  // One long edge of the ribbon. The upper runs left to right and the lower comes back, so that
  // together they close without crossing; `slice(1)` turns the second M into a continued line. The
  // factor 0.6 makes the ribbon flare with the sack: with `pita` 10 the upper ends move in by 3
  // and the lower ends out by 3.
  const tepi = (turun: number, balik: boolean) =>
    jalur(10, (t) => {
      const u = balik ? 1 - t : t;
      const [x, y] = diKain(keadaan, u, 1 / 3);
      return [x + turun * (u - 0.5) * 0.6, y + turun];
    });
  return `${tepi(-keadaan.pita, false)}L${tepi(keadaan.pita, true).slice(1)}Z`;
}

function pita(keadaan: Keadaan, bahan: Bahan): string {
  const tengah = jalur(10, (t) => diKain(keadaan, t, 1 / 3));
  const corak = `<g stroke-dasharray="9 9">${geser(0, 2, gores(tengah, '#fff', 2.6, 0.9))}</g>`;
  return padat(bentukPita(keadaan), bahan, { bulat: 4, garis: 0.7, corak });
}

/** The rolled edge from lip to lip, hanging by `lendut` in its middle: the near half sags, the far half rises. */
function kerah({ penuh, bibir }: Keadaan, lendut: number, bahan: Bahan): string {
  const [[x0, y0], [x1, y1]] = bibir.map(([x, y]) => [x - penuh[2], y - penuh[3]]);
  const ruas = [0, 0.2, 0.4, 0.6, 0.8, 1].map((u, i): Ruas => {
    // 4u(1 - u) is 0 at the lips, so both halves end 11 below them whatever `lendut` is, and meet
    // there. At u 0.4 the near half (9) lies 19.64 below the line between the lips, the far half
    // (-15) 3.4 above it.
    const turun = 11 + 4 * lendut * u * (1 - u);
    return [x0 + (x1 - x0) * u, y0 + (y1 - y0) * u + turun, i % 2 ? 11.5 : 10];
  });
  const puntir = ulang(9, (i) => {
    const [x, y] = diRuas(ruas, (i + 0.5) / 9);
    return sapuan([x + 6, y - 11], [x - 1, y - 1], [x - 3, y + 11], 3.5, bahan[2], 0.8);
  });
  return padat(tabung(...ruas), bahan, { bulat: 6, corak: puntir });
}

/** What lies in front of whoever stands in the sack, round the sack's foot. */
export const depanKarung = (keadaan: Keadaan, warnaPita: Bahan = BAHAN.netral) =>
  kain(keadaan) + pita(keadaan, warnaPita) + kerah(keadaan, 9, KERAH);

/**
 * The dark opening goes first and the far edge over it. In the whole frame the front is painted
 * after both and hides their lower part.
 */
function belakangKarung(keadaan: Keadaan): string {
  const [[x0, y0], [x1, y1]] = keadaan.bibir.map(([x, y]) => [x - keadaan.penuh[2], y - keadaan.penuh[3] + 12]);
  const lubang = tabung([x0, y0, 4], [(x0 + x1) / 2, (y0 + y1) / 2, 16], [x1, y1, 4]);
  return pulas(lubang, '#4E2C16') + kerah(keadaan, -15, GONI);
}

function bingkaiKeadaan([nama, keadaan]: [string, Keadaan]): Bingkai[] {
  // Gives `karung-tegak`, `karung-tegak-depan` and `karung-tegak-topeng`, and likewise for the
  // other states.
  const satu = (akhiran: string, [w, h, x, y]: Ukuran, gambar: () => string): Bingkai => ({
    ...seputarPivot(`karung-${nama}${akhiran}`, [w, h], [x, y], gambar),
    luar: ['pivot'],
  });
  const depan = () => depanKarung(keadaan);
  const [bibirKiri, bibirKanan] = keadaan.bibir;
  // Only the whole frame carries the lip points, because `bibir` is in its pixels and would be off
  // in the cropped ones. The mask repeats the ribbon shape and the collar sag of 9 from
  // `depanKarung`; change them together, or the mask no longer fits the ribbon.
  return [
    { ...satu('', keadaan.penuh, () => belakangKarung(keadaan) + depan()), titik: { bibirKiri, bibirKanan } },
    satu('-depan', keadaan.depan, depan),
    satu('-topeng', keadaan.topeng, () => hapus(pulas(bentukPita(keadaan), '#fff'), kerah(keadaan, 9, KERAH))),
  ];
}

/** A strip of the red and white cloth; `batas` is the part of the drawing that is red. */
const merahPutih = (d: string, batas: string) =>
  padat(d, BAHAN.putih, { bulat: 3.5, garis: 0.85, corak: pulas(batas, BAHAN.merah[1]) });

/** The head tie's pieces, each round the point where it meets the head or the knot. */
export const IKAT = {
  // The red ends on a curve that follows the band: in the middle the band spans y 6 to 26 and the
  // red stops at 15.5, about half way.
  pita: () => merahPutih('M-82 -5Q0 17 82 -5L94 13Q0 39 -95 13Z', 'M-100 -20H100V1Q0 30 -100 1Z'),
  simpul: () =>
    padat(bulat(2, 0, 12, 13), BAHAN.merah, { bulat: 5, garis: 0.85 }) + rinci('M-3 -8q-4 8 1 15M6 -9q-3 6 0 11', 0.6),
  // Both tails start at x 0, where the knot is, and trail to the left, this one rising and the
  // other falling.
  ekor1: () =>
    merahPutih(
      'M0 -6C-24 -30 -48 -8 -88 -36L-78 -17L-94 -6C-54 12 -30 -10 0 6Z',
      'M4 0C-28 -20 -50 2 -80 -18L-100 -60H4Z',
    ),
  ekor2: () =>
    merahPutih('M0 -5C-26 -4 -42 16 -80 8L-66 22L-76 38C-38 40 -24 14 0 7Z', 'M4 1C-26 5 -40 28 -68 22L-100 -20H4Z'),
};

/**
 * The boxes of the head tie leave 6 units round each shape for its outline: the band reaches from
 * x -95 to 94, its box from -101 to 100. A changed path needs its box changed with it.
 */
export const LEMBAR_KARUNG: Lembar = {
  berkas: 'kuali/karung.webp',
  awalan: 'karung.',
  ciri: { logis: LOGIS, grup: 'pelari' },
  bingkai: [
    ...Object.entries(KEADAAN).flatMap(bingkaiKeadaan),
    bingkai({ kunci: 'ikat-pita', kotak: [-101, -11, 100, 32], gambar: IKAT.pita }),
    bingkai({ kunci: 'ikat-simpul', kotak: [-16, -19, 20, 19], gambar: IKAT.simpul }),
    bingkai({ kunci: 'ikat-ekor-1', kotak: [-100, -42, 6, 12], gambar: IKAT.ekor1 }),
    bingkai({ kunci: 'ikat-ekor-2', kotak: [-86, -11, 6, 44], gambar: IKAT.ekor2 }),
  ],
};
