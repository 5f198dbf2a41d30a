// The retaining wall: river stones in mortar, as a tile that repeats both ways.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { buatAcak } from '../../../../../sv-game/shared/acak';
import { gradasi } from '../../../cat';
import { type Bahan, bulat, diDalam, geser, gores, luwes, persegi, pulas, ulang } from '../gaya';
import { DAUN_MUDA, DAUN_TUA, rumpun } from './tumbuhan';

/**
 * A cell is 150 by 100. The number of rows must stay even, since odd rows shift by half a cell and
 * row 6 has to match row 0.
 */
export const UBIN_TALUD = { w: 900, h: 600, kolom: 6, baris: 6 };
/**
 * Each stone gives up this much on its own side, so a joint is 10 wide.
 */
const SIAR = 5;
const BATU: Bahan[] = [
  ['#DCCDB6', '#BBA88F', '#8F7A68'],
  ['#CFC6BC', '#AA9F96', '#7F736F'],
  ['#E0C7A4', '#C0A17E', '#93755C'],
  ['#C8BBAC', '#A59584', '#7A695F'],
  ['#D6CCB2', '#B1A688', '#847A60'],
];

/** The middle of a stone; beyond the tile they repeat. */
function pusat(kolom: number, baris: number): Titik {
  const { w, h, kolom: kolomUbin, baris: barisUbin } = UBIN_TALUD;
  // The seed comes from the wrapped number, so column 6 gets the same jitter as column 0 and lands
  // exactly 900 further right.
  const acak = buatAcak(nomorBatu(kolom, baris) * 977 + 5);
  return [
    ((kolom + Math.abs(baris % 2) / 2 + 0.62 * acak()) * w) / kolomUbin,
    ((baris + 0.6 * acak()) * h) / barisUbin,
  ];
}

/**
 * Adding two whole tiles keeps the remainder positive for the negative indices used here: column
 * -1, row -1 becomes stone 35.
 */
const nomorBatu = (kolom: number, baris: number) =>
  ((baris + 2 * UBIN_TALUD.baris) % UBIN_TALUD.baris) * UBIN_TALUD.kolom +
  ((kolom + 2 * UBIN_TALUD.kolom) % UBIN_TALUD.kolom);

const antara = ([x0, y0]: Titik, [x1, y1]: Titik, bagian: number): Titik => [
  x0 + (x1 - x0) * bagian,
  y0 + (y1 - y0) * bagian,
];

/** Cuts off what lies nearer to a neighbour than to the stone's own middle, and the joint between them. */
function pangkas(sudut: Titik[], tengah: Titik, tetangga: Titik): Titik[] {
  const [dx, dy] = [tetangga[0] - tengah[0], tetangga[1] - tengah[1]];
  const jarak = Math.hypot(dx, dy);
  // Negative means inside. For a neighbour 150 away the cut lies at 70, halfway less the joint.
  const lewat = ([x, y]: Titik) => ((x - tengah[0]) * dx + (y - tengah[1]) * dy) / jarak - jarak / 2 + SIAR;
  return sudut.flatMap((titik, i) => {
    const berikut = sudut[(i + 1) % sudut.length];
    const [dari, ke] = [lewat(titik), lewat(berikut)];
    // A corner on the line is kept and adds no second point, as the product is zero. From -10 to
    // 30 the cut falls at 0.25 of the edge.
    return [...(dari <= 0 ? [titik] : []), ...(dari * ke < 0 ? [antara(titik, berikut, dari / (dari - ke))] : [])];
  });
}

function bentukBatu(kolom: number, baris: number): string {
  const tengah = pusat(kolom, baris);
  let sudut = [
    [-1, -1],
    [1, -1],
    [1, 1],
    [-1, 1],
  ].map(([x, y]): Titik => [tengah[0] + 300 * x, tengah[1] + 300 * y]);
  for (let i = 0; i < 25; i++) {
    // The 25 steps cover two cells in each direction. Step 12 is the stone itself, where the
    // distance of zero would turn the corners into NaN.
    if (i !== 12) sudut = pangkas(sudut, tengah, pusat(kolom + (i % 5) - 2, baris + Math.floor(i / 5) - 2));
  }
  return luwes(sudut.flatMap((titik, i) => [titik, antara(titik, sudut[(i + 1) % sudut.length], 0.5)]));
}

function batu(kolom: number, baris: number): string {
  const nomor = nomorBatu(kolom, baris);
  // Colour, specks and moss draw from this one sequence, so an extra draw in between changes what
  // follows it.
  const acak = buatAcak(nomor + 40);
  const [terang, dasar, gelap] = BATU[Math.floor(acak() * BATU.length)];
  const [x, y] = pusat(kolom, baris);
  const bentuk = bentukBatu(kolom, baris);
  const bintik = ulang(4, () =>
    bulat(x + (acak() - 0.5) * 100, y + (acak() - 0.5) * 60, 3 + 5 * acak(), 3 + 2 * acak()),
  );
  const lumut =
    nomor % 7 === 3
      ? pulas(
          ulang(5, (i) => bulat(x - 56 + 24 * i, y - 50 + 12 * acak(), 22)),
          '#86A050',
          0.75,
        )
      : '';
  const retak = nomor % 5 === 1 ? gores(`M${x + 20} ${y - 60}l-12 34l14 14l-8 20`, gelap, 4) : '';
  // The lit face is shifted up and left but clipped to the outline, which leaves a dark edge at
  // the lower right.
  const muka = geser(
    -5,
    -12,
    pulas(bentuk, terang) + diDalam(bentuk, geser(10, 20, pulas(bentuk, gradasi(20, [terang, -0.6], [dasar, 0.55])))),
  );
  return pulas(bentuk, gelap) + diDalam(bentuk, muka + pulas(bintik, gelap, 0.35) + retak + lumut);
}

const pakis = (x: number, y: number, tinggi: number) =>
  pulas(rumpun(x, y, tinggi, 7), DAUN_TUA[1]) + pulas(rumpun(x, y, tinggi * 0.65, 4), DAUN_MUDA[1]);

export function talud(): string {
  const { w, h, kolom, baris } = UBIN_TALUD;
  // Columns -2 to 7 and rows -1 to 7 are drawn, so stones that cross the tile's border appear on
  // both sides.
  const semua = ulang(baris + 3, (j) => ulang(kolom + 4, (i) => batu(i - 2, j - 1)));
  return pulas(persegi(0, 0, w, h), '#7C675A') + semua + pakis(250, 190, 62) + pakis(730, 490, 48);
}
