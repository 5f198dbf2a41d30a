// The ornament that boats, houses and the gate share, in flat colours.
import type { Titik } from '../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Bahan, bulat, gores, pulas, ulang } from '../../kuas';
import { b } from '../../lapis';
import { kutub } from '../lomba/gaya';

export const SONGKET: Bahan = ['#B678D6', '#7A3E9D', '#4C2269'];

/** Path data of a line through the points. */
export const garisLewat = (titik: readonly Titik[]) => `M${titik.map(([x, y]) => `${b(x)} ${b(y)}`).join('L')}`;

/** Path data of a fern's curl: from an angle it winds inwards by `putaran` degrees, clockwise when above 0. */
export const pilin = (pusat: Titik, jari: number, dari: number, putaran: number) =>
  garisLewat(Array.from({ length: 33 }, (_, i) => kutub(dari + (putaran * i) / 32, jari * (1 - i / 38), pusat)));

/** Path data of a pointed leaf that grows from the origin to the right, and curves up by `lengkung`. */
export const daun = (panjang: number, lebar: number, lengkung = 0) =>
  `M0 0C${b(panjang * 0.2)} ${b(-lebar)} ${b(panjang * 0.7)} ${b(-lebar * 0.6)} ${b(panjang)} ${b(-lengkung)}` +
  `C${b(panjang * 0.8)} ${b(lebar * 0.7)} ${b(panjang * 0.25)} ${b(lebar)} 0 0Z`;

/** A row of bamboo shoots that stand on `y`; a `tinggi` below 0 hangs them from it. */
export const pucukRebung = (x: number, y: number, jumlah: number, lebar: number, tinggi: number, warna: string) =>
  pulas(
    ulang(jumlah, (i) => `M${b(x + i * lebar)} ${b(y)}l${b(lebar / 2)} ${-tinggi}l${b(lebar / 2)} ${tinggi}Z`),
    warna,
  );

/** The gold thread of a songket: diamonds over a square that reaches `jangkau` from the origin. */
export function tenunEmas(jangkau: number, sela: number): string {
  const sisi = Math.ceil((2 * jangkau) / sela);
  const r = b(sela * 0.24);
  const wajik = ulang(sisi * sisi, (i) => {
    const baris = Math.floor(i / sisi);
    const x = ((i % sisi) + (baris % 2) / 2) * sela - jangkau;
    return `M${b(x)} ${b(baris * sela - jangkau - r)}l${r} ${r}l${-r} ${r}l${-r} ${-r}Z`;
  });
  return pulas(wajik, '#FFD65A');
}

export function bunga(x: number, y: number, jari: number, kelopak: string, putik: string): string {
  const helai = ulang(5, (i) => bulat(...kutub(i * 72 - 90, jari * 0.58, [x, y]), jari * 0.42));
  return pulas(helai, kelopak) + pulas(bulat(x, y, jari * 0.32), putik);
}

/** Rings on the water round something that stands in it. */
export const riakAir = (x: number, y: number, jari: number) =>
  pulas(bulat(x, y, jari, jari * 0.17), '#0E6670', 0.3) +
  gores(bulat(x, y, jari, jari * 0.17), '#F2FFFB', jari * 0.07, 0.85);
