import { hafalkan } from '../../runtime/kanvas/hafalan';
import { buatPermukaan } from '../../runtime/kanvas/permukaan';
import { tulisTeksGradien } from '../../runtime/kanvas/teks';
import { PALET } from '../gaya';
import type { Ctx } from './kanvas';
import { hurufTangga, type OpsiTeksHias, ukurTeksTangga } from './teks';

// A number that runs down is another text in every frame, which no cache of texts can hold. Its digits stay the same
// ten, so it is stamped from them: all outlines first, or each would cut into its neighbour.

/** How a running number is written: what stands before and after it, its size and its colour. */
export interface RupaAngka {
  awalan: string;
  akhiran: string;
  px: number;
  warna: string;
}

interface Potongan {
  lebar: number;
  garis: HTMLCanvasElement;
  isi: HTMLCanvasElement;
}

const RAPAT = 2;
const ANGKA = [...'0123456789'];
/** The room around a piece for its outline and shadow, and its middle line, as shares of the size. */
const [TEPI, TENGAH] = [0.2, 0.8];

function buatPotongan(teks: string, { px, warna }: RupaAngka): Potongan {
  const lebar = ukurTeksTangga(teks, px);
  function lukis(isi: string, tebal: number) {
    const ctx = buatPermukaan(RAPAT * (lebar + 2 * TEPI * px), RAPAT * 2 * TENGAH * px);
    ctx.scale(RAPAT, RAPAT);
    tulisTeksGradien(ctx, teks, TEPI * px, TENGAH * px, px, isi, PALET.garis, tebal, true, hurufTangga('judul', px));
    return ctx.canvas;
  }
  return { lebar, garis: lukis(PALET.garis, 0.24 * px), isi: lukis(warna, 0) };
}

/** Kept by the digits' width too, which changes when the font arrives. */
const potonganRupa = hafalkan((rupa: RupaAngka, _lebarAngka: number) => ({
  awalan: buatPotongan(rupa.awalan, rupa),
  akhiran: rupa.akhiran ? buatPotongan(rupa.akhiran, rupa) : null,
  angka: ANGKA.map((angka) => buatPotongan(angka, rupa)),
}));

const SEMUA_ANGKA = ANGKA.join('');
/** The pieces of the number being drawn, from right to left. */
const deret: Potongan[] = [];

function susun(n: number, rupa: RupaAngka): number {
  const { awalan, akhiran, angka } = potonganRupa(rupa, ukurTeksTangga(SEMUA_ANGKA, rupa.px));
  let jumlah = 0;
  if (akhiran) deret[jumlah++] = akhiran;
  let sisa = n;
  do {
    deret[jumlah++] = angka[sisa % 10];
    sisa = Math.floor(sisa / 10);
  } while (sisa > 0);
  deret[jumlah++] = awalan;
  return jumlah;
}

function cap(ctx: Ctx, lapis: 'garis' | 'isi', jumlah: number, kiri: number, atas: number, skala: number) {
  let x = kiri;
  for (let i = jumlah - 1; i >= 0; i--) {
    const gambar = deret[i][lapis];
    ctx.drawImage(gambar, x, atas, (skala * gambar.width) / RAPAT, (skala * gambar.height) / RAPAT);
    x += skala * deret[i].lebar;
  }
}

/** Writes a whole number from 0 up as `teksHias` would, and returns its width. Hand in a constant `rupa`. */
export function angkaHias(
  ctx: Ctx,
  n: number,
  x: number,
  y: number,
  rupa: RupaAngka,
  { align, maksW = Number.POSITIVE_INFINITY }: Pick<OpsiTeksHias, 'align' | 'maksW'>,
): number {
  const jumlah = susun(n, rupa);
  let penuh = 0;
  for (let i = 0; i < jumlah; i++) penuh += deret[i].lebar;
  const lebar = Math.min(penuh, maksW);
  const skala = lebar / penuh;
  const kiri = (align === 'left' ? x : x - (align === 'right' ? lebar : lebar / 2)) - TEPI * rupa.px * skala;
  const atas = y - TENGAH * rupa.px * skala;
  cap(ctx, 'garis', jumlah, kiri, atas, skala);
  cap(ctx, 'isi', jumlah, kiri, atas, skala);
  return lebar;
}
