// What is painted on a solid: windows, stripes, lamps, lettering. It is drawn as seen from one side and thrown onto
// the skin from there, so it follows slopes and round corners.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { gradasi } from '../../../cat';
import { type Bentuk, type Rentang, rentang } from './bentuk';
import { dot, satuan, tambah, type V3 } from './ruang';

/** Its points are (u, z) for `sisi`, which paints both flanks, (v, z) for the two ends, and (u, v) from above. */
export type Muka = 'sisi' | 'depan' | 'belakang' | 'atas';

export type Tempelan =
  | { muka: Muka; tepi: readonly Titik[]; isi: string; garis?: boolean }
  /** A flat drawing in centimetres round its middle, y down. It never comes out mirrored. */
  | { muka: Muka; pusat: Titik; gambar: string };

export type Sumbu = readonly [keluar: V3, a: V3, b: V3];

export const SUMBU_MUKA: Readonly<Record<Muka, readonly Sumbu[]>> = {
  sisi: [
    [
      [0, 1, 0],
      [1, 0, 0],
      [0, 0, 1],
    ],
    [
      [0, -1, 0],
      [1, 0, 0],
      [0, 0, 1],
    ],
  ],
  depan: [
    [
      [1, 0, 0],
      [0, 1, 0],
      [0, 0, 1],
    ],
  ],
  belakang: [
    [
      [-1, 0, 0],
      [0, 1, 0],
      [0, 0, 1],
    ],
  ],
  atas: [
    [
      [0, 0, 1],
      [1, 0, 0],
      [0, 1, 0],
    ],
  ],
};

/** A skin that falls away more steeply than this is continued as a plane. */
const LERENG_MAKS = 2;
const EMAS = (Math.sqrt(5) - 1) / 2;

/** The least value of a convex function of a slope. */
function terkecil(f: (lereng: number) => number): number {
  let [dari, ke] = [-LERENG_MAKS, LERENG_MAKS];
  let [a, b] = [ke - EMAS * (ke - dari), dari + EMAS * (ke - dari)];
  let [fa, fb] = [f(a), f(b)];
  for (let i = 0; i < 12; i++) {
    if (fa < fb) {
      [ke, b, fb] = [b, a, fa];
      a = ke - EMAS * (ke - dari);
      fa = f(a);
    } else {
      [dari, a, fa] = [a, b, fb];
      b = dari + EMAS * (ke - dari);
      fb = f(b);
    }
  }
  return Math.min(fa, fb);
}

/** Where a ray meets the skin: at the nearest of all the planes that touch the solid. */
export function tembak(bentuk: Bentuk, [keluar, a, b]: Sumbu, [x, y]: Titik): V3 {
  const asal = tambah(tambah([0, 0, 0], a, x), b, y);
  const jarak = (n: V3) => dot(bentuk(satuan(n)), n) - dot(asal, n);
  return tambah(
    asal,
    keluar,
    terkecil((p) => terkecil((q) => jarak(tambah(tambah(keluar, a, p), b, q)))),
  );
}

/** The point of a solid's skin under a point of one of its faces; of the flanks, the one towards the viewer. */
export const diKulit = (bentuk: Bentuk, muka: Muka, titik: Titik): V3 => tembak(bentuk, SUMBU_MUKA[muka][0], titik);

/** The four corners of a text panel, from its upper left. */
export function panel(bentuk: Bentuk, muka: Muka, a: Rentang | number, [bawah, atas]: Rentang): V3[] {
  const [kiri, kanan] = rentang(a);
  const sudut: Titik[] = [
    [kiri, atas],
    [kanan, atas],
    [kanan, bawah],
    [kiri, bawah],
  ];
  return sudut.map((titik) => diKulit(bentuk, muka, titik));
}

/** A polygon with its corners rounded. */
export function tumpul(titik: readonly Titik[], jari = 0.1): Titik[] {
  return titik.flatMap(([x, y], i) => {
    const [dari, ke] = [titik.at(i - 1) ?? titik[0], titik[(i + 1) % titik.length]].map(([px, py]) => {
      const t = Math.min(0.5, jari / Math.hypot(px - x, py - y));
      return [(px - x) * t, (py - y) * t];
    });
    return [0, 0.25, 0.5, 0.75, 1].map(
      (t): Titik => [x + dari[0] * (1 - t) ** 2 + ke[0] * t * t, y + dari[1] * (1 - t) ** 2 + ke[1] * t * t],
    );
  });
}

export function petak(a: Rentang | number, b: Rentang | number, jari = 0): Titik[] {
  const [[a0, a1], [b0, b1]] = [rentang(a), rentang(b)];
  const sudut: Titik[] = [
    [a0, b0],
    [a1, b0],
    [a1, b1],
    [a0, b1],
  ];
  return jari ? tumpul(sudut, jari) : sudut;
}

export const bundar = (a: number, b: number, jari: number, jariB = jari): Titik[] =>
  Array.from({ length: 20 }, (_, i) => [
    a + jari * Math.cos((i * Math.PI) / 10),
    b + jariB * Math.sin((i * Math.PI) / 10),
  ]);

/** Paint without an outline. */
export const cat = (muka: Muka, tepi: readonly Titik[], isi: string): Tempelan => ({ muka, tepi, isi });

/** An outlined patch: a lamp, a hatch, or with the fill "none" a door's seam. */
export const tambal = (muka: Muka, tepi: readonly Titik[], isi = 'none'): Tempelan => ({
  muka,
  tepi,
  isi,
  garis: true,
});

export const cap = (muka: Muka, pusat: Titik, gambar: string): Tempelan => ({ muka, pusat, gambar });

/** A pane with the sky's streaks in it. */
export const kaca = (muka: Muka, tepi: readonly Titik[]): Tempelan =>
  tambal(
    muka,
    tepi,
    gradasi(
      65,
      '#7FDCFF',
      ['#62C8FA', 0.3],
      ['#DDF8FF', 0.31],
      ['#C4F0FF', 0.42],
      ['#52B8F4', 0.43],
      ['#48ACF0', 0.5],
      ['#B0E8FF', 0.51],
      ['#A4E2FF', 0.55],
      ['#409EEA', 0.56],
      '#2668C4',
    ),
  );

/** A band right round a body that spans `u` and is `lebar` wide to each side. */
export const sabuk = (u: Rentang | number, lebar: number, z: Rentang, isi: string): Tempelan[] => [
  cat('sisi', petak(u, z), isi),
  cat('depan', petak(lebar, z), isi),
  cat('belakang', petak(lebar, z), isi),
];
