// The zones' grounds from straight above, x along the road. They repeat without a seam.

import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { LATAR_ZONA, LAUT_PANTAI, SAWAH_KAMPUNG } from '../../../../../sv-game/tanjakan/kanvas/seni/zona';
import { buatAcak, jalurBintang } from '../../../bentuk/benda';
import { type Bahan, bulat, diDalam, geser, gores, persegi, pulas, segi, ulang } from '../../../kuas';
import { pendar, rona } from '../../../kuas-padat';
import { taruh } from '../../../lapis';
import { bunga, noda, rumpun, sebar } from '../dunia/ubin';
import { deret, type Rentang } from '../proyektor';
import { cerah } from './corak';
import { BATU_KALI, batu, cemara, DAUN, pakis, taburBuah, tajuk } from './tumbuhan';

/** Stands a flat drawing up: laid along the road, the tile shows it as it was drawn. */
const tegak = (isi: string) => `<g transform="matrix(.755 .755 -1.51 1.51 0 0)">${isi}</g>`;

/**
 * Builds the drawing tools for one tile of w by h. They share one random source seeded with benih,
 * and every draw moves it on, so a new draw placed early in a painter changes all the random marks
 * after it.
 */
function alatUbin(w: number, h: number, benih: number) {
  const acak = buatAcak(benih);
  return {
    acak,
    dasar: (warna: string) => pulas(persegi(0, 0, w, h), warna),
    tabur: (jumlah: number, jangkau: number, tanda: (i: number) => string) =>
      sebar(acak, jumlah, [0, h], jangkau, tanda, h, w),
    /** A band along x whose edges wander by whole waves of the tile. */
    pita(y0: number, y1: number, goyang: number, fase = 0) {
      // One edge as 101 points from x 0 to w. The three sines add up to at most 1.6 times goyang,
      // so with goyang 16 an edge strays less than 26 from y.
      const tepi = (y: number, geserFase: number) =>
        deret(101, (i): Titik[] => {
          // One full turn over the tile's length. The sines make 2, 5 and 13 whole waves in it, so
          // point 100 lies as high as point 0 and the band meets itself in the next tile; a
          // fractional factor would leave a step there.
          const t = (i / 100) * 2 * Math.PI;
          return [
            [
              (i * w) / 100,
              y +
                goyang *
                  (Math.sin(2 * t + geserFase) + 0.45 * Math.sin(5 * t + 2 * geserFase) + 0.15 * Math.sin(13 * t)),
            ],
          ];
        });
      // The second edge is reversed so that the outline runs out along one side and back along the
      // other without crossing itself. Its phase is 0.5 ahead, which makes the band swell and
      // narrow.
      return segi([...tepi(y0, fase), ...tepi(y1, fase + 0.5).reverse()]);
    },
    /** Cells that fill the tile, each drawn from its corner. */
    kisi: (kolom: number, baris: number, sel: (lebar: number, tinggi: number, x: number, y: number) => string) =>
      ulang(kolom * baris, (i) => {
        const [x, y] = [i % kolom, Math.floor(i / kolom)];
        // The painters often call the first two arguments w and h; inside a cell these mean the
        // cell's size, not the tile's.
        return geser((x * w) / kolom, (y * h) / baris, sel(w / kolom, h / baris, x, y));
      }),
  };
}

type Pelukis = (alat: ReturnType<typeof alatUbin>) => string;

const kerikil = (warna: string, gelap: string, jari: number) =>
  pulas(bulat(-1, 2, jari), gelap) + pulas(bulat(0, 0, jari * 0.9), warna);

/**
 * Centred on 0, 0, so that it can be turned in place. The stripes stand 0.3 w apart, and the 0.18
 * moves each back by about half its width: the middle one runs from -0.054 w to 0.056 w.
 */
const tikar = (w: number, h: number, bahan: Bahan) =>
  gores(persegi(-w / 2, -h / 2, w, h, 4), bahan[2], 5) +
  pulas(persegi(-w / 2, -h / 2, w, h, 4), bahan[1]) +
  pulas(
    ulang(3, (i) => persegi((i - 1.18) * w * 0.3, -h / 2, w * 0.11, h)),
    '#FFF8E0',
  );

const SAWAH = {
  air: ['#8FD8D0', '#3F9A3C'],
  muda: ['#8CD04C', '#4E9E3C'],
  kuning: ['#EBD25A', '#B8962C'],
  sayur: ['#A06E42', '#7A4E2E'],
} as const;
/**
 * No entry equals the next one, nor the last the first, so plots with successive numbers differ in
 * kind.
 */
const GILIRAN_SAWAH = ['air', 'muda', 'kuning', 'sayur', 'muda', 'air', 'kuning'] as const;

/** A plot between its dykes, from its corner. */
function petakSawah(w: number, h: number, nomor: number) {
  const jenis = GILIRAN_SAWAH[nomor % GILIRAN_SAWAH.length];
  const [dasar, tanaman] = SAWAH[jenis];
  // The inset of 9 leaves room for the dyke, whose stroke of 16 reaches 8 beyond this outline.
  const d = persegi(9, 9, w - 18, h - 18, 22);
  // Plants stand 36 apart, in as many columns as fit: a plot 300 wide gets 7, from x 42 to 258. A
  // plot must be at least 66 wide, because the rows are found by dividing by this count.
  const kolom = Math.floor((w - 30) / 36);
  const x = (i: number) => w / 2 + ((i % kolom) - (kolom - 1) / 2) * 36;
  // Four rows about the middle, at -57, -19, 19 and 57. i is a plant's number, which is why the
  // furrows pass j * kolom to reach row j.
  const y = (i: number) => h / 2 + (Math.floor(i / kolom) - 1.5) * 38;
  const isi =
    jenis === 'sayur'
      ? gores(
          ulang(4, (j) => `M30 ${y(j * kolom)}H${w - 30}`),
          tanaman,
          18,
        ) +
        ulang(4 * kolom, (i) =>
          geser(x(i), y(i), kerikil(Math.floor(i / kolom) % 2 ? '#B4E068' : '#5DB33E', '#2E7034', 12)),
        )
      : pendar(w * 0.6, h * 0.4, w * 0.45, '#FFFFFF', jenis === 'air' ? 0.5 : 0.2) +
        gores(
          ulang(4 * kolom, (i) => `M${x(i) - 5} ${y(i) + 5}m2 -13l-2 13l14 -14m-14 14l13 -2`),
          tanaman,
          3.6,
        );
  // The dyke's shade falls inside, so that the plot lies lower than the grass.
  return gores(d, '#B4DC6C', 16) + pulas(d, dasar) + diDalam(d, isi + geser(-4, 5, gores(d, '#27502A', 10, 0.3)));
}

/** Yards with a lane between them, where the houses stand, and then a belt of fields along a canal. */
const kampung: Pelukis = ({ acak, dasar, tabur, pita }) => {
  const { w, h } = LATAR_ZONA.kampung;
  const [awal, akhir] = SAWAH_KAMPUNG;
  // The belt runs over the tile's lower edge, so one row of plots lies at the bottom of the tile
  // and the other at its top. The 64 is 32 on either side of the canal's middle. The rows meet the
  // canal evenly only if awal and akhir lie equally far from h.
  const tinggi = (akhir - awal - 64) / 2;
  // lebar holds shares of the tile's length. They must add up to 1, as both lists below do, or the
  // row ends short of the seam or runs past it.
  const barisPetak = (y: number, lebar: readonly number[], nomor: number) => {
    let x = 0;
    return ulang(lebar.length, (i) => {
      x += lebar[i] * w;
      return geser(x - lebar[i] * w, y, petakSawah(lebar[i] * w, tinggi, nomor + i));
    });
  };
  // The canal's middle is the seam, so each layer is drawn about y = h and again about y = 0. Both
  // bands have the same wave, so the halves that the tile's edges cut off fit together.
  const kanal = (lebar: number, warna: string, geseran = 0) =>
    pulas(pita(h - lebar + geseran, h + lebar + geseran, 3), warna) +
    pulas(pita(geseran - lebar, geseran + lebar, 3), warna);
  // The lane and the plots come after the tufts and flowers and cover those that fell on them. The
  // hedges run from right to left because tegak turns height up and to the right, so each bush
  // must overlap the one on its right. Of every nine places six are filled, and the second hedge
  // has its gaps shifted by 4.
  return (
    dasar('#7DB84A') +
    tabur(30, 220, (i) => pendar(0, 0, 210, i % 2 ? '#B4DE68' : '#4E963E', 0.5, 150)) +
    tabur(300, 18, (i) => rumpun(acak, i)) +
    tabur(90, 8, bunga) +
    pulas(pita(436, 500, 16), '#9CB454') +
    pulas(pita(445, 491, 16), '#DDB878') +
    pulas(pita(461, 475, 16), '#EBCE96', 0.7) +
    barisPetak(awal, [0.2, 0.13, 0.17, 0.21, 0.14, 0.15], 0) +
    barisPetak(32, [0.12, 0.19, 0.15, 0.13, 0.23, 0.18], 2) +
    kanal(30, '#C2A468') +
    kanal(21, '#2F8CB8') +
    kanal(15, '#62C8E4', 5) +
    ulang(
      2,
      (j) =>
        geser(
          0,
          j * h,
          gores(
            ulang(14, (i) => `M${30 + i * 124} ${(i % 3) * 6 - 2}h${22 + (i % 4) * 8}`),
            '#E6FAFF',
            3,
            0.8,
          ),
        ) +
        ulang(3, (i) =>
          geser(
            300 + i * 590,
            j * h,
            pulas(persegi(-26, -36, 52, 72, 4), '#6A4426') +
              pulas(
                ulang(5, (k) => persegi(-23, k * 14 - 33, 46, 11, 2)),
                '#D09A5C',
              ),
          ),
        ),
    ) +
    // Hedges close the yards off from the fields.
    [akhir - h + 36, awal - 6]
      .map((y, j) =>
        ulang(45, (i) =>
          (i + 4 * j) % 9 > 5
            ? ''
            : geser(
                w - 34 - i * 38,
                y + acak() * 6,
                tegak(tajuk([[0, -7, 12 + acak() * 3]], i % 3 ? DAUN.tengah : DAUN.muda)),
              ),
        ),
      )
      .join('')
  );
};

const sawahteh: Pelukis = ({ acak, dasar, kisi }) =>
  dasar('#8CC63F') +
  kisi(6, 4, (w, h, x, y) => {
    // Kinds 0 to 2 are paddies and 3 is tea. Each row starts 3 further into the list; plots side
    // by side differ, the last and the first column included.
    const jenis = [0, 1, 3, 2, 0, 3, 1][(x + y * 3) % 7];
    const [air, tunas] = [
      ['#9AD6CC', '#4E9E3C'],
      ['#74BE44', '#B4E068'],
      ['#DCCC58', '#B09A34'],
      ['#8A7A44', ''],
    ][jenis];
    const d = persegi(10, 10, w - 20, h - 20, 26 + acak() * 26);
    const teh = ulang(4, (j) => {
      // Ten discs 25 apart. Those with radius 21 and 17 merge into a strip, while those of 8 stay
      // single as highlights. x sets the phase, so neighbouring columns sway differently.
      const baris = (dy: number, jari: number) =>
        ulang(10, (i) => bulat(34 + i * 25, 40 + j * 50 + dy + Math.sin(i * 0.7 + x) * 5, jari));
      return pulas(baris(3, 21), '#2A7238') + pulas(baris(-2, 17), '#4EA23E') + pulas(baris(-7, 8), '#8CD058');
    });
    const padi = gores(
      ulang(63, (i) => `M${32 + (i % 9) * 28} ${38 + Math.floor(i / 9) * 27}m2 -10l-2 10l11 -11m-11 11l10 -2`),
      tunas,
      3,
    );
    return (
      gores(d, '#B9A060', 12) +
      pulas(d, air) +
      diDalam(
        d,
        jenis === 3
          ? teh
          : pendar(w * 0.6, h * 0.4, w * 0.5, '#FFFFFF', jenis ? 0.16 : 0.5) + padi + gores(d, '#3E6A2A', 9, 0.3),
      )
    );
  });

const hutan: Pelukis = ({ acak, dasar, tabur, kisi }) =>
  dasar('#559648') +
  tabur(40, 200, (i) => pendar(0, 0, 190, i % 2 ? '#2E6C44' : '#A4D464', 0.55, 140)) +
  tabur(46, 90, (i) => pulas(noda(acak, 36 + acak() * 46), ['#6CAC50', '#42803F', '#8A8048'][i % 3], 0.6)) +
  tabur(320, 12, (i) =>
    taruh(pulas('M-8 0Q0 -7 8 0Q0 7 -8 0Z', ['#B08A3C', '#6CA648', '#8A5E30', '#2A5A34'][i % 4], 0.85), {
      putar: acak() * 180,
    }),
  ) +
  tabur(26, 40, () => taruh(gores('M-26 0L0 -3L28 2M0 -3l12 -12', '#543C26', 4), { putar: acak() * 360 })) +
  tabur(30, 14, () => kerikil('#8E9A98', '#28482E', 5 + acak() * 6)) +
  tabur(34, 70, () => tegak(taruh(pakis(13 + acak() * 6), { pekat: 0.8 }))) +
  tabur(160, 18, (i) => rumpun(acak, i * 3 + 1)) +
  // Undergrowth, paler than the trees that stand on it. Its rows keep clear of the road, which would cut it.
  kisi(13, 1, (w, _h, x) =>
    ulang(3, (j) => {
      const isi =
        (x + j) % 3
          ? tajuk(
              [
                [-15, -9, 15],
                [14, -8, 14],
                [0, -19, 18],
              ],
              (x + j) % 2 ? DAUN.tua : DAUN.tengah,
            )
          : cemara(46, 62);
      // The last of the 13 columns stays empty: a bush is drawn just once, and one that crossed
      // the tile's right edge would be cut there. Elsewhere about three places in ten are skipped.
      const kosong = acak() < 0.3 || x > 11;
      return kosong ? '' : geser(50 + acak() * w * 0.6, 400 + j * 112 + acak() * 40, tegak(rona(isi, '#559648', 0.35)));
    }),
  );

/**
 * Starfish and shells are strewn over the whole tile, and the water painted later hides those that
 * lie in it. The bands go from the widest to the narrowest, each leaving a strip of the last one
 * bare: about 90 to 100 stays white as foam. Their phases differ by 0.25, so the foam varies in
 * width.
 */
const pantai: Pelukis = ({ acak, dasar, tabur, pita }) =>
  dasar('#F6DA9A') +
  tabur(28, 220, (i) => pendar(0, 0, 210, i % 2 ? '#FFF0C4' : '#E6BC78', 0.5, 130)) +
  tabur(110, 50, (i) => gores('M-40 0q20 -12 40 0t40 0', i % 2 ? '#D2A45E' : '#F8E0A8', 3, 0.7)) +
  tabur(300, 4, (i) => pulas(bulat(0, 0, 1.6), i % 2 ? '#B98A4C' : '#FFF4D4')) +
  tabur(14, 14, (i) => taruh(pulas(jalurBintang(11), i % 2 ? '#F2784A' : '#F8A0A0'), { putar: i * 31 })) +
  tabur(26, 12, (i) =>
    taruh(pulas('M0 6L-8 -2Q0 -12 8 -2Z', '#FFF8EA') + gores('M0 5v-10M0 5l-4 -8M0 5l4 -8', '#D8A890', 1), {
      putar: i * 47,
    }),
  ) +
  // The water lies between the rows in which props stand, as far as the tile's period allows.
  (
    [
      [...LAUT_PANTAI, '#CFA468', 0.7],
      [90, 352, '#FFFFFF', 1],
      [100, 342, '#8CE6DC', 1],
      [128, 314, '#46CCDC', 1],
      [170, 272, '#2AAEDC', 1],
    ] as const
  )
    .map(([y0, y1, warna, pekat], i) => pulas(pita(y0, y1, 18, i * 0.25), warna, pekat))
    .join('') +
  ulang(26, (i) => gores(`M${30 + i * 64} ${150 + acak() * 150}q10 -8 20 0t20 0`, '#FFFFFF', 3, 0.75)) +
  ulang(5, (i) => taruh(tikar(104, 56, cerah(i)), { x: 170 + i * 340, y: 470 + (i % 2) * 120, putar: i * 37 }));

/**
 * The weave has 30 columns and 14 rows. Both counts must stay even, or two cells of the same kind
 * would meet at a seam.
 */
const pasarmalam: Pelukis = ({ acak, dasar, tabur, kisi }) =>
  dasar('#B87448') +
  kisi(30, 14, (w, h, x, y) =>
    ulang(2, (j) => {
      // Two bricks fill a cell, stacked where x + y is odd and side by side where it is even. The
      // free 1.5 around each brick makes joints of 3.
      const d =
        (x + y) % 2
          ? persegi(1.5, 1.5 + (j * h) / 2, w - 3, h / 2 - 3, 4)
          : persegi(1.5 + (j * w) / 2, 1.5, w / 2 - 3, h - 3, 4);
      return pulas(d, ['#DC9660', '#E8A870', '#E09E68', '#F0B880'][Math.floor(acak() * 4)]);
    }),
  ) +
  tabur(16, 240, (i) => pendar(0, 0, 230, ['#FFE08A', '#FF8AC0', '#FFE08A', '#8AE0FF'][i % 4], 0.5)) +
  ulang(8, (i) => taruh(tikar(150, 100, cerah(i)), { x: 120 + i * 222, y: 430 + (i % 3) * 150, putar: (i % 2) * 90 })) +
  tabur(220, 8, (i) => taruh(pulas(persegi(-5, -3, 10, 6), cerah(i)[i % 2]), { putar: i * 53 }));

/**
 * There are 36 by 18 slabs and 4 by 2 large cells, so a large cell covers exactly 9 by 9 slabs and
 * the pale line at every ninth slab frames it. Change both grids together.
 */
const kota: Pelukis = ({ acak, dasar, tabur, kisi }) =>
  dasar('#A4A2A6') +
  kisi(36, 18, (w, h, x, y) =>
    pulas(
      persegi(1, 1, w - 2, h - 2, 3),
      x % 9 === 0 || y % 9 === 0 ? '#F4E6C8' : ['#C8C5C2', '#D2CFCA', '#BEBCBC'][Math.floor(acak() * 3)],
    ),
  ) +
  kisi(4, 2, (w, h, x, y) => {
    // The pale slab is the first of the nine, so the free part runs from 1/9 to 9/9 of the cell
    // and has its middle at 5/9, not at a half.
    const [cx, cy] = [(w * 5) / 9, (h * 5) / 9];
    if ((x + y) % 2)
      return (
        gores(bulat(cx, cy, 104), '#F4E6C8', 22) +
        pulas(bulat(cx, cy, 93), '#7E86A0') +
        geser(cx, cy, pulas(jalurBintang(84, 8, 0.5), '#D8CCB0') + pulas(bulat(0, 0, 22), '#B5653A'))
      );
    const d = persegi(cx - 130, cy - 130, 260, 260, 46);
    return (
      gores(d, '#DAD6CE', 18) +
      pulas(d, '#86D064') +
      gores(persegi(cx - 112, cy - 112, 224, 224, 34), '#3A8440', 20) +
      taburBuah(34, [cx, cy], 78, 78, (i) => taruh(bunga(i), { skala: 1.5 }))
    );
  }) +
  tabur(14, 200, (i) => pendar(0, 0, 190, i % 3 ? '#FFE8A8' : '#A8D8FF', 0.4));

/** Its height lies along the road: grass, steps of rock, the river, and up again. */
const jurang: Pelukis = ({ acak, dasar, pita }) => {
  const { w, h } = LATAR_ZONA['jurang-sungai'];
  // Replaces the shared tool of the same name, because here each kind of mark belongs to certain
  // rows, which y bounds.
  const tabur = (jumlah: number, y: Rentang, tanda: (i: number) => string) => sebar(acak, jumlah, y, 90, tanda, 0, w);
  // Each layer is a band from masuk to h - masuk, painted over the one before. So masuk must grow
  // down the list, and h must exceed twice the last value, 984. A layer shows only up to the next:
  // the rock at 104 is about 56 wide on either bank.
  const lapis: readonly (readonly [masuk: number, warna: string])[] = [
    [34, '#5C9A3C'],
    [52, '#C49A62'],
    [104, '#A87C50'],
    [160, '#86603E'],
    [216, '#624632'],
    [272, '#453630'],
    [318, '#A89C84'],
    [350, '#E6FAFF'],
    [362, '#5CC4DC'],
    [420, '#3FA4D0'],
    [492, '#2F86C0'],
  ];
  // The first seven layers each have their own phase, which makes ledges of uneven width. From
  // index 7 on they share phase 2 and wave 15, so the foam at 350 keeps an even 12 up to the water
  // at 362. A layer inserted higher up shifts these index limits.
  return (
    dasar('#8CC63F') +
    lapis
      .map(([masuk, warna], i) => pulas(pita(masuk, h - masuk, i < 2 ? 9 : 15, i < 7 ? i * 1.3 : 2), warna))
      .join('') +
    (
      [
        [90, 270],
        [h - 270, h - 90],
      ] as const
    )
      .map(
        (y) =>
          tabur(70, y, () => gores(`M0 0l${acak() * 12 - 6} 18l-5 16`, '#3A2A22', 3, 0.45)) +
          tabur(14, y, () => tegak(tajuk([[0, 0, 11 + acak() * 6]], DAUN.tengah))),
      )
      .join('') +
    (
      [
        [325, 360],
        [h - 360, h - 325],
      ] as const
    )
      .map((y) => tabur(46, y, () => kerikil('#B8B8BC', '#545A70', 6 + acak() * 10)))
      .join('') +
    tabur(90, [390, h - 390], (i) =>
      gores(`M-40 0q20 -9 40 0t${20 + acak() * 24} 0`, i % 3 ? '#BDF0FA' : '#FFFFFF', 3.4, 0.7),
    ) +
    tabur(9, [430, h - 430], () => pulas(noda(acak, 44, 0.55), '#FFFFFF', 0.8) + tegak(batu(0, 4, 13, 15, BATU_KALI)))
  );
};

/**
 * The keys must match the ids in LATAR_ZONA. As they are typed as plain strings, the compiler does
 * not report a zone that has no painter; the call in lukisLatar would throw.
 */
const PELUKIS: Readonly<Record<string, Pelukis>> = {
  kampung,
  sawahteh,
  hutan,
  pantai,
  pasarmalam,
  kota,
  'jurang-sungai': jurang,
};

export function lukisLatar(id: string): string {
  const { w, h } = LATAR_ZONA[id];
  // The seed comes from the tile's width and the length of the id, so a zone looks alike each time
  // it is drawn, but a new width also reshuffles what is scattered on it.
  return PELUKIS[id](alatUbin(w, h, w + id.length));
}
