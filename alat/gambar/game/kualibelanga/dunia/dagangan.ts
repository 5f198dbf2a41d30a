// What the stalls sell. Each is drawn round the middle of the counter's top; the seller stands at `X_PENJUAL`.
import { type Bahan, bulat, geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { BAHAN, buatKuas, kutub, pendar, sapuan, tabung } from '../../lomba/gaya';
import { bakso, kerupukKeriting, mangkokAyam } from '../aksi/dapur';

/** Scenery has a thinner, cooler outline than the figures. */
export const kuasLatar = buatKuas(1.5, '#2E1630');
const { padat, batang, keping } = kuasLatar;
/**
 * The goods leave room round this x. The grill, for instance, ends at 4 and the basket beside it
 * begins at 77, so new goods should keep clear of the middle as well.
 */
export const X_PENJUAL = 44;

const benda = (d: string | string[], bahan: Bahan, corak?: string) => padat(d, bahan, { bulat: 3, corak });
const uap = (x: number, y: number) =>
  ulang(3, (i) =>
    sapuan([x + i * 13 - 13, y], [x + i * 13 - 6, y - 14], [x + i * 13 - 14, y - 32], 8, '#FFF3E0', 0.45),
  );
/**
 * The string starts at y -86 and `isi` is placed with its origin at the lower end, so whatever
 * hangs must be drawn downwards from its origin. A length of 26 puts it at -60.
 */
const gantung = (x: number, panjang: number, isi: string) =>
  gores(`M${x} -86v${panjang}`, '#E8D6A8', 1.2) + geser(x, panjang - 86, isi);
/**
 * Each row has one piece fewer than the row below and is centred over it. With 3 and 11 the rows
 * stand at x -11, 0, 11, then -5.5, 5.5, then 0, each 8.8 higher.
 */
const tumpuk = (dasar: number, jarak: number, satu: (x: number, y: number, i: number) => string) =>
  ulang(dasar, (baris) =>
    ulang(dasar - baris, (i) => satu((i - (dasar - baris - 1) / 2) * jarak, -baris * jarak * 0.8, i + baris)),
  );
/**
 * `lebar` is half the width of the rim; the bottom is 5 narrower on either side. Callers draw the
 * basket after its contents, so that its wall covers their lower ends.
 */
const bakul = (lebar: number) =>
  benda(
    `M${-lebar} -12H${lebar}L${lebar - 5} 0H${5 - lebar}Z`,
    BAHAN.bambu,
    gores(`M${-lebar} -6H${lebar}`, BAHAN.bambu[2], 1.4),
  );
/**
 * Its place is fixed, from -104 to 4, so `sate` and `jagung` have to lay their food within that
 * stretch. They draw the food first, and the grill's edge then hides the lower ends.
 */
const panggangan = () =>
  pendar(-50, -16, 62, '#FF6A1A', 0.8, 26) +
  benda(
    'M-104 -14H4L-2 0H-98Z',
    BAHAN.besi,
    ulang(7, (i) => pulas(bulat(i * 14 - 92, -7, 3, 2), '#FFB347')),
  );
/**
 * The contents fill the lower 27 of the jar's 36, which leaves a pale strip of glass under the
 * lid.
 */
const stoples = (x: number, isi: Bahan) =>
  benda(
    persegi(x - 14, -36, 28, 36, 7),
    ['#FFFFFF', '#CFE6EA', '#8FB0C4'],
    pulas(persegi(x - 14, -27, 28, 27), isi[1]) +
      ulang(4, (i) => pulas(persegi(x - 10 + i * 5, -24 + (i % 2) * 9, 5, 5, 1), isi[0])),
  ) + keping(persegi(x - 11, -41, 22, 6, 2), BAHAN.merah[1]);

function sate(): string {
  // The meat follows the lean of its stick. The stick goes 7 right over 24 up, so each piece, 5.5
  // higher than the last, moves 1.6 to the right.
  const tusuk = ulang(
    9,
    (i) =>
      gores(`M${i * 11 - 97} -12l7 -24`, '#F3E59A', 1.4) +
      ulang(3, (j) => keping(bulat(i * 11 - 95 + j * 1.6, -18 - j * 5.5, 3.2), j % 2 ? '#8A3A16' : '#C9692A')),
  );
  const ketupat = benda('M0 0l9 9l-9 9l-9 -9Z', BAHAN.daun, gores('M-4 4l9 9M4 4l-9 9', '#F3E59A', 2.4));
  return (
    uap(-54, -36) +
    tusuk +
    panggangan() +
    gantung(88, 26, ketupat) +
    gantung(100, 38, ketupat) +
    geser(94, 0, bakul(17))
  );
}

/**
 * The bowls are stacked 8 apart. Their brush of 3 is drawn at 0.6 and ends up at 1.8, close to the
 * outline of the other goods.
 */
const soto = () =>
  uap(-70, -46) +
  benda(persegi(-98, -40, 54, 40, 5), BAHAN.baja, gores('M-88 -36v32', '#fff', 4)) +
  benda('M-101 -40Q-71 -54 -41 -40Z', BAHAN.baja) +
  ulang(3, (i) => taruh(mangkokAyam(buatKuas(3, '#2E1630')), { x: -18, y: -i * 8, skala: 0.6 })) +
  geser(
    94,
    -14,
    tumpuk(3, 11, (x, y) => bakso(kuasLatar, x, y, 6)),
  ) +
  geser(94, 0, bakul(20));

const cendol = () =>
  [BAHAN.daun, BAHAN.jambon, BAHAN.jingga].map((isi, i) => stoples(i * 34 - 90, isi)).join('') +
  geser(
    94,
    -10,
    tumpuk(2, 21, (x, y) => benda(bulat(x, y, 11), BAHAN.daun) + pulas(bulat(x, y - 7, 5, 2.4), '#FFF8EC')),
  );

function buah(): string {
  // Twenty-four points, 15 degrees apart, alternate between radius 14.5 and 11, which makes twelve
  // spikes.
  const durian = (x: number, y: number) =>
    benda(
      `M${Array.from({ length: 24 }, (_, i) => kutub(i * 15, i % 2 ? 11 : 14.5, [x, y]).join(' ')).join('L')}Z`,
      ['#E6EE8A', '#A8B83E', '#62782A'],
      ulang(6, (i) => gores(`M${kutub(i * 60, 6, [x - 2, y]).join(' ')}l2 -3l2 3`, '#62782A', 1.2)),
    );
  const pisang = benda(
    [-14, -5, 5, 14].map((x) => tabung([0, 0, 2], [x * 0.9, 11, 4], [x * 0.7, 24, 1.5])),
    BAHAN.kuning,
    gores('M0 2v20M-3 4l-6 16M3 4l6 16', BAHAN.kuning[2], 1),
  );
  // A full basket round its own origin, so the same pile can stand on either side of the seller in
  // another colour.
  const bulatan = (bahan: Bahan) =>
    geser(
      0,
      -15,
      tumpuk(3, 12, (x, y) => benda(bulat(x, y, 6.5), bahan)),
    ) + bakul(21);
  return (
    geser(-76, -13, tumpuk(2, 27, durian)) +
    geser(-20, 0, bulatan(BAHAN.merah)) +
    geser(94, 0, bulatan(BAHAN.jingga)) +
    gantung(-34, 18, pisang) +
    gantung(92, 14, pisang)
  );
}

function mainan(): string {
  const warna = [BAHAN.merah, BAHAN.kuning, BAHAN.toska, BAHAN.jambon, BAHAN.biru];
  // `dari` sets both the first colour and the turn, so the two pinwheels differ. The remainder
  // wraps the list: starting at 2, the fourth blade takes colour 0 again.
  const baling = (x: number, y: number, dari: number) =>
    gores(`M${x} 0V${y}`, '#F3E59A', 2) +
    ulang(4, (i) => taruh(keping('M0 0V-14L9 -6Z', warna[(dari + i) % 5][1]), { x, y, putar: i * 90 + dari * 20 }));
  const balon = warna.map((bahan, i) => {
    // The balloons stand 13 apart from -100 to -48, alternately at -40 and -57. All the strings
    // meet at (-74, 0), right under the middle one.
    const [x, y] = [i * 13 - 100, -40 - (i % 2) * 17];
    return (
      gores(`M-74 0L${x} ${y}`, '#E8D6A8', 1) +
      benda(bulat(x, y, 10, 12), bahan, pulas(bulat(x - 3, y - 4, 2, 3), '#fff'))
    );
  });
  const layangan = benda('M0 0l14 15l-14 23l-14 -23Z', BAHAN.putih, pulas('M0 0l14 15H-14Z', BAHAN.merah[1]));
  return (
    balon.join('') +
    baling(-22, -28, 0) +
    baling(2, -42, 2) +
    gantung(94, 16, layangan) +
    benda(bulat(92, -9, 9), BAHAN.biru)
  );
}

/**
 * Each cob leans 10 to the right, and its grill marks are drawn as `corak` of the cob itself.
 */
const jagung = () =>
  uap(-48, -34) +
  ulang(6, (i) =>
    benda(
      tabung([i * 16 - 94, -16, 5.5], [i * 16 - 84, -38, 4]),
      BAHAN.kuning,
      gores(`M${i * 16 - 98} -23h16m-14 -7h16`, '#A8521E', 1.6),
    ),
  ) +
  panggangan() +
  ulang(4, (i) => benda(tabung([84 + i * 6, -8, 5], [78 + i * 10, -26, 5], [76 + i * 12, -40, 1]), BAHAN.daun)) +
  geser(94, 0, bakul(19));

function jamu(): string {
  const botol = (x: number, bahan: Bahan) =>
    benda(`M${x - 6} -4V-28l4 -8V-46h4v10l4 8V-4Z`, bahan) + keping(persegi(x - 2.5, -50, 5, 5), BAHAN.daun[1]);
  const kendi = benda(
    [bulat(94, -14, 15, 14), persegi(90, -42, 8, 18), tabung([84, -16, 4], [72, -28, 2])],
    BAHAN.rotan,
  );
  // Six bottles stand 15 apart from -92 to -17. The basket reaches from -104 to -4 and comes after
  // them, so they seem to stand inside it.
  return (
    [BAHAN.kuning, BAHAN.rotan, BAHAN.jingga, BAHAN.putih, BAHAN.daun, BAHAN.kuning]
      .map((bahan, i) => botol(i * 15 - 92, bahan))
      .join('') +
    geser(-54, 0, bakul(50)) +
    kendi
  );
}

function kerupuk(): string {
  // The cracker is shrunk to about a seventh, hence the heavy brush: 8 at 0.14 leaves a line of
  // 1.1.
  const sekeping = (x: number, y: number, skala: number) =>
    taruh(kerupukKeriting(buatKuas(8, '#2E1630')), { x, y, skala });
  // The cracker sits at y -21, the middle of the window that runs from -34 to -8.
  const kaleng = (x: number, bahan: Bahan) =>
    benda(persegi(x - 19, -42, 38, 42, 2), bahan) +
    keping(persegi(x - 13, -34, 26, 26, 2), '#BFE0E8') +
    sekeping(x, -21, 0.14) +
    keping(persegi(x - 11, -47, 22, 5, 2), bahan[2]);
  return (
    kaleng(-82, BAHAN.biru) +
    kaleng(-38, BAHAN.daun) +
    gantung(-2, 30, sekeping(0, 8, 0.15)) +
    gantung(92, 34, sekeping(0, 8, 0.15)) +
    batang('M80 -2h26', BAHAN.baja, 3)
  );
}

/**
 * The property names are the keys by which a stall's goods are looked up, so renaming a function
 * here changes its key too. `kerupuk` is the stall's whole display, not the single cracker that
 * `duakubu/kapal.ts` exports under that name.
 */
export const DAGANGAN = { sate, soto, cendol, buah, mainan, jagung, jamu, kerupuk };
