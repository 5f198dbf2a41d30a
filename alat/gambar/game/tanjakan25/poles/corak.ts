// Patterns and small things that vehicles, gates and stalls share.

import { jalurBintang } from '../../../bentuk/benda';
import { type Bahan, bulat, geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { BAHAN, GARIS, kuasUntuk } from '../gaya';
import { type Bagian, kapsul, keping, padat, type Rentang, silinder, type V3 } from '../proyektor';

const CERAH: readonly Bahan[] = [BAHAN.merah, BAHAN.kuning, BAHAN.langit, BAHAN.jambon, BAHAN.hijau, BAHAN.ungu];
export const cerah = (i: number) => CERAH[i % CERAH.length];

/** Brushes for a `lukisan`, whose units are centimetres. */
export const kuasCm = kuasUntuk(0.33);

/** A chequered field round its middle. */
export const catur = (kolom: number, baris: number, sisi: number) =>
  geser(
    (-kolom * sisi) / 2,
    (-baris * sisi) / 2,
    pulas(persegi(0, 0, kolom * sisi, baris * sisi), '#FFFFFF') +
      pulas(
        ulang(kolom * baris, (i) => {
          const [x, y] = [i % kolom, Math.floor(i / kolom)];
          return (x + y) % 2 ? '' : persegi(x * sisi, y * sisi, sisi, sisi);
        }),
        '#2A2430',
      ),
  );

/** Rows of scales round their middle: roof tiles, shingles, a lion's coat. */
export const sisik = (kolom: number, baris: number, lebar: number, tinggi: number) =>
  ulang(baris, (j) => {
    const jumlah = kolom - (j % 2);
    const lengkung = `q${lebar / 2} ${tinggi * 0.8} ${lebar} 0`;
    return `M${(-jumlah * lebar) / 2} ${(j - baris / 2 + 0.3) * tinggi}${lengkung.repeat(jumlah)}`;
  });

export const bintang = (jari: number, warna: string) =>
  gores(jalurBintang(jari), GARIS, jari * 0.16) + pulas(jalurBintang(jari), warna);

export const tiang = (u: number, v: number, [z0, z1]: Rentang, jari: number, bahan: Bahan) =>
  padat(silinder([u, v, z0], [u, v, z1], jari, jari, Math.min(0.03, jari / 2)), bahan);

export const palang = (dari: V3, ke: V3, jari: number, bahan: Bahan) => padat(kapsul(dari, ke, jari), bahan);

/** A pennant on its pole, blown down the road. */
export const panji = ([u, v, z]: V3, tinggi: number, bahan: Bahan): Bagian[] => [
  tiang(u, v, [z, z + tinggi], tinggi * 0.025, BAHAN.baja),
  padat(
    keping([
      [u - 0.05, v, z + tinggi],
      [u - 0.05, v, z + tinggi * 0.62],
      [u - tinggi * 0.6, v, z + tinggi * 0.78],
    ]),
    bahan,
  ),
];

/** A giant's eye, in centimetres; its pupil is `lirik` to the right. */
export const mataBesar = (x: number, y: number, jari: number, lirik = 0) =>
  kuasCm.keping(bulat(x, y, jari), '#FFFFFF') +
  pulas(bulat(x + lirik, y + jari * 0.1, jari * 0.56), GARIS) +
  pulas(bulat(x + lirik - jari * 0.2, y - jari * 0.14, jari * 0.2), '#FFFFFF');
