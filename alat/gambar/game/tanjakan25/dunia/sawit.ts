// The plantation. Plants are drawn in units of the canvas, their foot at the origin.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { ATLAS } from '../../../../../sv-game/shared/tanjakan/tabel-25d';
import { bingkai, type Rancangan } from '../../../atlas/bingkai';
import { buatAcak } from '../../../bentuk/benda';
import { type Bahan, bulat, gores, pulas, segi, ulang } from '../../../kuas';
import { tabung } from '../../../kuas-padat';
import { taruh } from '../../../lapis';
import { tandan } from '../aksi/tandan';
import { BAHAN, GARIS, kuasUntuk } from '../gaya';
import { tulisan } from '../kendaraan/suku';
import { lembar } from '../lembar';
import {
  alas,
  balok,
  bingkaiModel,
  bola,
  cap,
  cat,
  deret,
  keping,
  kubah,
  type Model,
  padat,
  petak,
  sepasang,
  silinder,
  tambal,
  type V3,
} from '../proyektor';

/**
 * hiasan draws at the inverse of this, 1 / 0.6667 or about 1.5, and states the number itself in
 * `ciri.k`, so both must come from the one constant.
 */
const K_BENDA = 0.6667;
const kuas = kuasUntuk(1.25);
const GARIS_DAUN = '#1C4426';
/**
 * Runs from the darkest green to the lightest; pohon gives 0 to its outer ring and 2 to its
 * innermost. Inside each entry the order is light, base, dark, as pelepah takes it apart.
 */
const HIJAU: readonly Bahan[] = [
  ['#5FA845', '#3F8C3A', '#286A34'],
  ['#86C650', '#55A43E', '#347E38'],
  ['#B4E068', '#74BC46', '#46923C'],
];

/**
 * Translucent, so callers put it first in their string, beneath whatever throws it.
 */
export const bayangTanah = (rx: number, ry = rx / 2, x = 0, y = 0) => pulas(bulat(x, y, rx, ry), '#1B2A0C', 0.24);

/** A feathered frond from the origin: it sets out towards `[dx, dy]` and sags by `lentur`. */
export function pelepah(
  [dx, dy]: Titik,
  lentur: number,
  lebar: number,
  [terang, dasar, gelap]: Bahan,
  anak = 11,
): string {
  // The rib is a straight line plus a drop that grows with t squared, and y runs downwards. For
  // `[84, -34]` with a sag of 14 the middle lies at (42, -13.5) and the tip at (84, -20), so the
  // frond ends `lentur` below the point asked for.
  const di = (t: number): Titik => [dx * t, dy * t + lentur * t * t];
  // Each leaflet gives two points, a notch at 0.42 of the width and a tip at full width pushed
  // forward and down, which makes the edge a sawtooth. `s` chooses the side of the rib.
  const sisi = (s: number) =>
    deret(anak, (i): Titik[] => {
      const t = 0.14 + (0.84 * i) / anak;
      const [x, y] = di(t);
      // Length of the derivative of `di`, used to make the tangent a unit vector. It must not be
      // 0, so a frond with dx 0 needs dy + 2 * lentur * t to stay clear of 0.
      const panjang = Math.hypot(dx, dy + 2 * lentur * t);
      const [tx, ty] = [dx / panjang, (dy + 2 * lentur * t) / panjang];
      // The sine's argument stays between 0.12 and 0.9 of a half turn, so it is positive and the
      // fractional power is defined. Leaflets are widest near t = 0.49.
      const w = lebar * Math.sin(Math.PI * (0.12 + t * 0.78)) ** 0.8;
      return [
        [x - s * ty * w * 0.42, y + s * tx * w * 0.42],
        [x - s * ty * w + tx * w * 0.75, y + s * tx * w + ty * w * 0.75 + w * 0.28],
      ];
    });
  // Listed from tip to foot, because each half goes out along its leaflets and comes home along
  // the rib.
  const tulang = deret(11, (i): Titik[] => [di(1 - i / 10)]);
  // A frond that points left has its sides swapped, so the sign of dx is multiplied in to keep
  // `atas` the upper, lighter half. `|| 1` stops an upright frond from collapsing to no width.
  const [atas, bawah] = [-1, 1].map((s) => segi([...sisi(s * (Math.sign(dx) || 1)), ...tulang]));
  return (
    gores(atas + bawah, GARIS_DAUN, 2.2) +
    pulas(bawah, gelap) +
    pulas(atas, dasar) +
    gores(segi(tulang).slice(0, -1), terang, lebar * 0.13)
  );
}

function pohon(kunci: string, tinggiM: number, condong: number, benih: number) {
  const tinggi = tinggiM * 27;
  const jari = 62 + tinggiM * 5;
  // The crown's centre hangs 0.72 of its radius below the top. For 11.1 and a lean of 6 the height
  // is 299.7, the radius 117.5 and the centre (6, -215.1). y has to stay negative, since the
  // trunk's scales are counted from it.
  const [x, y] = [condong, jari * 0.72 - tinggi];
  const gambar = () => {
    // Made inside `gambar`, so drawing the tree again starts the same sequence and yields the same
    // tree.
    const acak = buatAcak(benih);
    // Lays fronds round an ellipse flattened to 0.42. `naik` both lifts the ring and turns it,
    // which keeps the rings from lining up. Sorting by `depan` draws the far fronds first.
    const lingkar = (jumlah: number, lebar: number, naik: number, lentur: number, hijau: Bahan) =>
      deret(jumlah, (i) => {
        const a = ((i + acak() * 0.5 + naik) / jumlah) * 2 * Math.PI;
        const r = jari * lebar * (0.88 + acak() * 0.14);
        return {
          depan: Math.sin(a),
          isi: pelepah([r * Math.cos(a), r * 0.42 * Math.sin(a) - jari * naik], jari * lentur, 15, hijau),
        };
      }).sort((p, q) => p.depan - q.depan);
    // The three rings draw on one `acak` in turn, so a change to the first count reshapes the
    // others too.
    const [tua, tengah, muda] = [
      lingkar(9, 1, 0.2, 0.6, HIJAU[0]),
      lingkar(8, 0.92, 0.72, 0.62, HIJAU[1]),
      lingkar(6, 0.55, 0.95, 0.42, HIJAU[2]),
    ];
    const diPucuk = (daun: typeof tua) => taruh(daun.map(({ isi }) => isi).join(''), { x, y });
    const sisik = ulang(Math.floor(-y / 9), (i) => {
      // Follows the trunk's lean, from 0 at the foot to nearly `condong` at the crown, with odd
      // and even rows set 6 apart like bricks.
      const tengahX = condong * ((i * 9) / -y) ** 1.6 + (i % 2) * 6 - 3;
      const d = ulang(3, (j) => `M${tengahX - 17 + j * 12} ${-i * 9 - 6}l5 7l5 -7`);
      return gores(d, '#4A2A18', 2) + taruh(gores(d, '#C99A62', 1.2), { y: -2 });
    });
    // The order is the depth: far and side fronds, trunk, fruit, then the nearer fronds over the
    // fruit. Old fronds with `depan` of 0.9 or more pass neither filter and are not drawn, which
    // leaves a gap in front of the bunches.
    return (
      bayangTanah(jari * 0.55, jari * 0.24, 16, 2) +
      diPucuk(tua.filter(({ depan }) => depan < 0.45)) +
      kuas.padat(tabung([0, -9, 15], [condong * 0.3, y / 2, 11], [x, y, 14]), ['#B98A58', '#86593A', '#52321F'], {
        bulat: 6,
        corak: sisik,
      }) +
      ulang(3, (i) => taruh(tandan(i), { x: x + (i - 1) * 15, y: y + 26 + (i % 2) * 8, skala: 0.27 })) +
      diPucuk(tua.filter(({ depan }) => depan >= 0.45 && depan < 0.9)) +
      diPucuk(tengah) +
      diPucuk(muda)
    );
  };
  return bingkai({
    kunci,
    gambar,
    skala: 1 / ATLAS.sawit.k,
    kotak: [x - jari - 14, -tinggi - 24, x + jari + 14, jari * 0.24 + 4],
    titik: { puncak: [x, -tinggi], tajuk: [x, y] },
    ciri: { kunci: 'pohon' },
  });
}

/** Something low that stands on the ground, `lebar` to each side. */
export const hiasan = (kunci: string, lebar: number, tinggi: number, gambar: Rancangan['gambar']) =>
  bingkai({
    kunci,
    gambar,
    skala: 1 / K_BENDA,
    kotak: [-lebar, -tinggi, lebar, lebar * 0.45],
    titik: { kakiKiri: [-lebar * 0.8, 0], kakiKanan: [lebar * 0.8, 0] },
    ciri: { k: K_BENDA, kunci },
  });

/**
 * The specks are placed by sine and cosine of the index, so they need no `acak`. `atas` comes last
 * and covers the heap.
 */
export const gundukan = (bahan: Bahan, atas: string) =>
  bayangTanah(42, 15, 2, 3) +
  kuas.padat('M-39 3C-30 -8 -22 -14 -13 -24Q-3 -33 8 -23C16 -14 28 -14 39 2C24 17 -22 17 -39 3Z', bahan, {
    bulat: 8,
    corak: ulang(12, (i) =>
      pulas(bulat(Math.sin(i * 5.1) * 26, Math.cos(i * 2.7) * 11 - 4, 2.4, 1.5), bahan[i % 2 ? 0 : 2]),
    ),
  }) +
  kuas.padat(bulat(24, 9, 6, 4.4), BAHAN.beton, { bulat: 2 }) +
  kuas.padat(bulat(-27, 9, 4, 3), BAHAN.beton, { bulat: 2 }) +
  atas;

const rumput = () =>
  ulang(9, (i) => {
    // Outer blades come first and the middle ones last, on top. The outermost, s = -4, ends at
    // (-19.2, -12.4), the middle one at (0, -26), within the 24 by 30 that the sheet gives the
    // tuft.
    const s = [-4, 4, -3, 3, -2, 2, 0, -1, 1][i];
    const d = tabung([s, 0, 1.8], [s * 2.4, -13 + Math.abs(s), 2], [s * 4.8, -26 + Math.abs(s) * 3.4, 0.2]);
    return gores(d, GARIS_DAUN, 1.8) + pulas(d, HIJAU[i % 3][i > 4 ? 0 : 1]);
  });

/** The harvesters' hut on stilts, thatched. */
function pondok(): Model {
  const jerami: Bahan = ['#F6DC8E', '#CFA352', '#86602C'];
  const papan = (muka: 'sisi' | 'belakang') =>
    deret(5, (i) => cat(muka, petak(1.3, [0.95 + i * 0.27, 0.98 + i * 0.27]), BAHAN.kayu[2]));
  // One row of thatch on side `s`, counted from the ridge. Row 0 reaches out to 0.58 and row 1
  // starts at 0.55, slightly lower, so each row laps over the next. Odd rows shift their straws by
  // 0.15 to break the joints.
  const atap = (s: number, i: number) =>
    padat(
      keping(
        sepasang((u): V3[] => [
          [u * 1.75, s * i * 0.55, 3.42 - i * 0.36],
          [u * 1.75, s * (i + 1) * 0.58, 3.1 - i * 0.4],
        ]),
        0.07,
      ),
      jerami,
      deret(9, (j) =>
        cat(
          'atas',
          petak(
            [j * 0.38 - 1.6 + (i % 2) * 0.15, j * 0.38 - 1.56 + (i % 2) * 0.15],
            [s * (i + 0.35) * 0.58, s * (i + 1) * 0.58],
          ),
          jerami[2],
        ),
      ),
    );
  // Heights have to meet: stilts end at 0.6 inside a floor of 0.58 to 0.72, and walls start at
  // 0.76. The floor runs on to 1.75 while the walls stop at 1.1, which leaves a porch; the two
  // steps go down from its edge.
  return {
    bagian: [
      ...sepasang((u) =>
        sepasang((v) => padat(silinder([u * 1.15, v * 1.05, 0], [u * 1.15, v * 1.05, 0.6], 0.1), BAHAN.kayu)),
      ),
      padat(balok(1.45, [-1.3, 1.75], [0.58, 0.72]), BAHAN.kayu),
      padat(
        keping(
          sepasang((u): V3[] => [
            [u * 1.25, -1.1, 0.76],
            [u * 1.25, 1.1, 0.76],
            [u * 1.25, -1.1, 2.4],
            [u * 1.25, 1.1, 2.4],
            [u * 1.25, 0, 3.15],
          ]),
          0.03,
        ),
        BAHAN.karung,
        papan('sisi'),
        papan('belakang'),
        tambal('sisi', petak([-0.2, 0.65], [0.76, 2]), '#4A2A1E'),
        tambal('belakang', petak(0.45, [1.4, 2.1], 0.05), '#4A2A1E'),
      ),
      ...sepasang((s) => deret(3, (i) => atap(s, i))),
      ...deret(2, (i) =>
        padat(balok([-0.2, 0.65], [1.78 + i * 0.28, 2.06 + i * 0.28], [0, 0.42 - i * 0.2]), BAHAN.kayu),
      ),
    ],
    titik: { kakiKiri: [-1.15, -1.05, 0], kakiKanan: [1.15, 1.05, 0] },
  };
}

/**
 * Shared by the kilometre stone and the banded pole.
 */
const KAKI = { kakiKiri: [-0.15, -0.15, 0], kakiKanan: [0.15, 0.15, 0] } as const;

const patok = (): Model => ({
  bagian: [
    padat(balok(0.3, 0.38, [0, 0.14]), BAHAN.beton),
    padat(
      kubah([-0.2, 0.2], [-0.2, 0.2], 0.3, [0.14, 1], 0.19),
      BAHAN.putih,
      cat('belakang', petak(0.3, [0.68, 1]), BAHAN.kuning[1]),
      cat('sisi', petak(0.2, [0.68, 1]), BAHAN.kuning[1]),
      cat('atas', petak(0.2, 0.24), BAHAN.kuning[1]),
      cap('belakang', [0, 0.44], tulisan('KM', 20, GARIS)),
    ),
  ],
  titik: KAKI,
});

/** A pole in bands of red and white. */
const tiangBelang = (tinggi: number, jari: number, [u, v]: Titik = [0, 0]) => [
  ...deret(6, (i) =>
    padat(
      silinder([u, v, (i * tinggi) / 6], [u, v, ((i + 1) * tinggi) / 6], jari, jari, 0.01),
      i % 2 ? BAHAN.merah : BAHAN.putih,
    ),
  ),
  padat(bola([u, v, tinggi + jari], jari * 1.7), BAHAN.emas),
];

export const LEMBAR_SAWIT = lembar('sawit', 'dunia', [
  pohon('pohon-1', 11.1, 6, 3),
  pohon('pohon-2', 11.1, -14, 8),
  pohon('pohon-3', 8.1, 3, 21),
  pohon('pohon-4', 12.2, 18, 34),
  hiasan(
    'pakis',
    42,
    46,
    () =>
      bayangTanah(24, 9) +
      ulang(7, (i) => {
        // Outer fronds first, so the upright ones cover their feet. The farther out, the lower the
        // tip: 9 for each step of `s`.
        const s = [-3, 3, 0, -2, 2, -1, 1][i];
        return pelepah([s * 11, -58 + Math.abs(s) * 9 + i], 22, 6.5, HIJAU[i < 3 ? 1 : 2], 7);
      }),
  ),
  hiasan('rumput', 24, 30, () => bayangTanah(14, 5) + rumput()),
  hiasan(
    'pelepah',
    50,
    34,
    () =>
      bayangTanah(42, 12) +
      taruh(pelepah([84, -34], 14, 11, ['#E8D48A', '#A8A048', '#76742E']), { x: -42, y: 8 }) +
      taruh(pelepah([-80, -26], 16, 11, ['#F0CE8E', '#C99A4E', '#8E6230']), { x: 40, y: 8 }),
  ),
  hiasan(
    'tumpukan-tbs',
    38,
    44,
    () =>
      bayangTanah(36, 13, 0, 2) +
      [
        [-10, -16],
        [11, -16],
        [-21, -4],
        [22, -4],
        [0, 1],
        [0, -28],
      ]
        .map(([x, y], i) => taruh(tandan(i), { x, y, skala: 0.3 }))
        .join(''),
  ),
  hiasan('gundukan', 46, 50, () => gundukan(BAHAN.tanah, taruh(rumput(), { x: -3, y: -24, skala: 0.75 }))),
  bingkaiModel(
    'tiang-bunting',
    { bagian: [padat(alas(0.16, 0.16, 0), BAHAN.beton), ...tiangBelang(2.1, 0.055)], titik: KAKI },
    K_BENDA,
  ),
  bingkaiModel('patok-km', patok(), K_BENDA),
  bingkaiModel('pondok', pondok(), K_BENDA, { bawah: bayangTanah(84, 40, 8, 4), ruang: [-78, -40, 94, 46] }),
]);
