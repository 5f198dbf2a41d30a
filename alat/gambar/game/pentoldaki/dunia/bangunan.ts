// What houses, huts and stalls are built of, in centimetres.
import { gradasi } from '../../../cat';
import { b, teks } from '../../../lapis';
import { BAHAN, type Bahan, bulat, gores, type Kuas, pendar, persegi, pulas, segi, ulang } from '../gaya';

/**
 * The point is the top left corner, and y grows downwards, so things that stand on the ground have
 * a negative y.
 */
export type Kotak = readonly [x: number, y: number, w: number, h: number];
export type Lampu = readonly [x: number, y: number, jari: number];

/**
 * The third colour of a material is its darkest and serves here for lines and shade, as in the
 * tile pattern of atap.
 */
export const GENTENG: Bahan = ['#F7A468', '#D8642E', '#973A22'];
const JERAMI: Bahan = ['#FBE29A', '#D9AC58', '#94682E'];
export const CAHAYA = gradasi(0, '#FFF4B8', '#FFB648');

/** Marks in rows and columns over a box; every other row is set off by half. */
const kisi = ([x, y, w, h]: Kotak, dx: number, dy: number, tanda: (x: number, y: number) => string) =>
  ulang(Math.ceil(h / dy), (baris) =>
    ulang(Math.ceil(w / dx) + 1, (i) => tanda(b(x + (i - (baris % 2) / 2) * dx), b(y + baris * dy))),
  );

/**
 * Odd rows start half a tile further left, which is why kisi adds one column. On a roof 208 wide
 * that gives 9 tiles a row, the odd rows starting 14 outside the box. The pattern overruns its
 * box, so atap hands it over as the corak of a shape.
 */
const corakGenteng = (kotak: Kotak, warna: string) =>
  gores(
    kisi(kotak, 28, 21, (x, y) => `M${x} ${y + 8}q14 20 28 0`),
    warna,
    3.5,
    0.6,
  );

/**
 * Each mark draws only the left side and the top of a brick. The neighbours to the right and below
 * supply the other two sides.
 */
export const corakBata = (kotak: Kotak, warna: string) =>
  gores(
    kisi(kotak, 26, 13, (x, y) => `M${x} ${y + 13}v-13h26`),
    warna,
    1.6,
    0.7,
  );

/**
 * The blocks are half as wide as their step of 32, and odd rows shift by 16, so the blocks fall
 * into a chequered weave.
 */
export const corakAnyam = (kotak: Kotak, warna: string) =>
  pulas(
    kisi(kotak, 32, 13, (x, y) => `M${x} ${y}h16v13h-16Z`),
    warna,
    0.35,
  );

/**
 * The seams start one gap in from the left edge and their thickness follows the gap. When the
 * width is a multiple of the gap, the last seam lies on the right edge: 240 at 24 gives 10 seams,
 * the tenth at x + 240.
 */
export const corakPapan = ([x, y, w, h]: Kotak, warna: string, jarak = 24) =>
  gores(
    ulang(Math.floor(w / jarak), (i) => `M${x + (i + 1) * jarak} ${y}v${h}`),
    warna,
    jarak / 9,
    0.6,
  );

/**
 * Corners and shading are limited by the box's sides, so that thin pieces keep their shape. A lid
 * of 28 by 9 gets corners of 3 and a bulat of 2.25 in place of 4 and 10.
 */
export const balok = (kuas: Kuas, kotak: Kotak, bahan: Bahan, corak?: string) =>
  kuas.padat(persegi(...kotak, Math.min(4, kotak[2] / 3, kotak[3] / 3)), bahan, {
    bulat: Math.min(10, kotak[2] / 4, kotak[3] / 4),
    corak,
  });

/** A wall, with the shade of the eaves along its top. */
export const dinding = (kuas: Kuas, kotak: Kotak, bahan: Bahan, corak = '') =>
  balok(kuas, kotak, bahan, corak + pulas(persegi(kotak[0], kotak[1], kotak[2], 26), '#4A2A40', 0.25));

/** A tiled roof over its box, whose ridge is `bubungan` long. */
export function atap(kuas: Kuas, kotak: Kotak, bubungan: number, bahan = GENTENG): string {
  const [x, y, w, h] = kotak;
  // How far the roof slopes in on each side: a box 208 wide with a ridge of 110 gives 49.
  const serong = (w - bubungan) / 2;
  // The right curve mirrors the left one. Its control point is given from the ridge, so 0.3 and
  // 0.65 there match 0.7 and 0.35 measured from the eaves.
  const bentuk = `M${x} ${y + h}q${serong * 0.7} ${-h * 0.35} ${serong} ${-h}h${bubungan}q${serong * 0.3} ${h * 0.65} ${serong} ${h}Z`;
  // The ridge cap is painted after the tiles to cover their top edge, and it sticks out 12 beyond
  // the ridge at both ends.
  return (
    kuas.padat(bentuk, bahan, { bulat: 10, corak: corakGenteng(kotak, bahan[2]) }) +
    kuas.batang(`M${x + serong - 12} ${y - 8}q4 8 14 8h${bubungan - 4}q10 0 14 -8`, bahan, 8)
  );
}

/** A thatched roof in three ragged courses. */
export const atapJerami = (kuas: Kuas, [x, y, w, h]: Kotak, bubungan: number, bahan = JERAMI) =>
  ulang(3, (i) => {
    // The courses run from the lowest and widest to the top one, and each later course overlaps
    // the one before. With a width of 200 and a ridge of 80 they are 200, 160 and 120 wide. Each
    // reaches up to the ridge, so no gap can open between them.
    const bagian = (3 - i) / 3;
    const lebar = bubungan + (w - bubungan) * bagian;
    const [kiri, bawah] = [x + (w - lebar) / 2, y + h * bagian];
    // Doubling keeps the number of steps even, so the fringe begins and ends on a low point at
    // both corners. A course 200 wide gets 16 steps.
    const gigi = 2 * Math.round(lebar / 26);
    // The points run from right to left because the outline arrives from the right end of the
    // ridge. The other direction would make it cross itself.
    const rumbai = Array.from(
      { length: gigi + 1 },
      (_, k) => [kiri + lebar * (1 - k / gigi), bawah - (k % 2) * 11] as const,
    );
    const bentuk = segi([[x + (w - bubungan) / 2, y], [x + (w + bubungan) / 2, y], ...rumbai]);
    // The straws lean towards the middle, and more so the further out they stand.
    const serat = rumbai.map(([rx]) => `M${b(rx)} ${b(bawah - 8)}l${b((x + w / 2 - rx) * 0.13)} -22`).join('');
    return kuas.padat(bentuk, bahan, { bulat: 9, corak: gores(serat, bahan[2], 2.4, 0.5) });
  });

/** A window between its open shutters. */
export function jendela(kuas: Kuas, x: number, y: number, daun: Bahan): string {
  // The shutters are 17 wide and start at x - 39 and x + 22, which leaves 1 unit between them and
  // the glass on each side.
  const krepyak = (kiri: number) =>
    balok(
      kuas,
      [kiri, y - 2, 17, 58],
      daun,
      gores(
        ulang(4, (i) => `M${kiri} ${y + 10 + i * 12}h17`),
        daun[2],
        3,
      ),
    );
  return (
    kuas.keping(persegi(x - 21, y, 42, 54, 3), gradasi(30, '#D8F6FF', '#5A9CC8')) +
    gores(`M${x} ${y + 2}v50M${x - 19} ${y + 22}h38`, '#FFFBEA', 4) +
    krepyak(x - 39) +
    krepyak(x + 22)
  );
}

/**
 * Here lantai is the y of the floor, and the door rises 108 above it, centred on x.
 */
export const pintu = (kuas: Kuas, x: number, lantai: number, bahan: Bahan) =>
  balok(kuas, [x - 29, lantai - 108, 58, 108], bahan) +
  gores(persegi(x - 18, lantai - 96, 36, 38, 3) + persegi(x - 18, lantai - 48, 36, 36, 3), bahan[2], 3.5) +
  pulas(bulat(x + 21, lantai - 53, 4), BAHAN.emas[1]);

/** A striped awning with a scalloped hem, which narrows by `serong` on each side towards its top. */
export function tenda(kuas: Kuas, [x, y, w, h]: Kotak, serong: number, bahan: Bahan, belang = 7): string {
  // The widths of one stripe at the hem and at the top. An awning 192 wide with 5 stripes and a
  // serong of 16 has stripes of 38.4 below and 32 above.
  const [bawah, atas] = [w / belang, (w - 2 * serong) / belang];
  // One stripe slopes from its top to its hem, drops 8 more and closes with the arc of the
  // scallop. The hem therefore hangs below the box that is passed in.
  const lajur = (i: number) =>
    `M${b(x + serong + i * atas)} ${y}h${b(atas)}L${b(x + (i + 1) * bawah)} ${y + h}v8a${b(bawah / 2)} ${b(bawah / 2.8)} 0 0 1 ${b(-bawah)} 0v-8Z`;
  // Only the odd stripes are painted pale, so with an odd count both outer stripes keep the
  // awning's own colour. The shade starts at the bottom of the box and darkens just the hanging
  // hem.
  const corak =
    pulas(
      ulang(Math.floor(belang / 2), (i) => lajur(2 * i + 1)),
      BAHAN.krem[0],
    ) + pulas(persegi(x, y + h, w, 40), bahan[2], 0.25);
  return kuas.padat(ulang(belang, lajur), bahan, { bulat: 6, corak });
}

/**
 * The lettering follows the board's height: a board 46 high gets letters of about 26, set about 35
 * below its top.
 */
export const papanNama = (kuas: Kuas, kata: string, [x, y, w, h]: Kotak, bahan: Bahan, tinta: string) =>
  balok(kuas, [x, y, w, h], bahan) + teks(kata, { tinggi: h * 0.56, isi: tinta }, { x: x + w / 2, y: y + h * 0.77 });

export const bohlam = (kuas: Kuas, [x, y, jari]: Lampu, warna = '#FFF1A8') =>
  kuas.keping(bulat(x, y, jari), warna) + pulas(bulat(x - jari / 4, y - jari / 4, jari * 0.45), '#FFFFFF');

/**
 * The gold rod is drawn first and runs from 1.7 r above the middle to 1.5 r below it. The body
 * reaches only 0.88 r, so both ends stay visible.
 */
export const lampion = (kuas: Kuas, x: number, y: number, r: number, bahan: Bahan) =>
  kuas.batang(`M${x} ${y - r * 1.7}v${r * 3.2}`, BAHAN.emas, r * 0.2, 0.6) +
  kuas.padat(bulat(x, y, r, r * 0.88), bahan, {
    bulat: r * 0.3,
    corak: pendar(x, y, r, '#FFF4A8', 0.9) + gores(bulat(x, y, r * 0.5, r), bahan[2], r * 0.08, 0.6),
  });

/** The shadow that a thing casts at its foot. */
export const tapak = (rx: number, x = 0) => pulas(bulat(x, 0, rx, 10), '#1E2A30', 0.22);

/**
 * The goods arrive as finished markup in the stall's own coordinates, with the origin at the
 * middle of its foot.
 */
export interface Lapak {
  nama: string;
  bahan: Bahan;
  /** What hangs in it and lies on its counter, which is at y -86. */
  dagangan: string;
}

export const LAMPU_LAPAK: Lampu = [0, -158, 13];

/** A lit market stall, 290 wide and 290 high. */
export function lapak(kuas: Kuas, { nama, bahan, dagangan }: Lapak): string {
  // The wall and its plank pattern use the same box, which keeps the seams on the counter.
  const meja: Kotak = [-120, -80, 240, 80];
  // The order gives the depth: lit back, posts, goods and bulb, then the counter, whose top board
  // from -90 to -76 hides whatever of the goods hangs below its upper edge. The six pennants of 40
  // fill the counter's 240 exactly.
  return (
    kuas.keping(persegi(-114, -196, 228, 120), CAHAYA) +
    kuas.batang('M-116 -200V-6M116 -200V-6', BAHAN.kayu, 9) +
    dagangan +
    bohlam(kuas, LAMPU_LAPAK) +
    dinding(kuas, meja, BAHAN.kayu, corakPapan(meja, BAHAN.kayu[2])) +
    kuas.padat(
      ulang(6, (i) => `M${-120 + 40 * i} -80h40l-20 40Z`),
      bahan,
      { bulat: 5, garis: 0.6 },
    ) +
    balok(kuas, [-130, -90, 260, 14], BAHAN.kayuMuda) +
    tenda(kuas, [-141, -246, 282, 46], 34, bahan) +
    papanNama(kuas, nama, [-84, -286, 168, 46], BAHAN.krem, bahan[2])
  );
}
