// What grows by the river. All of it is flat colour, so that it may cross the edge of a repeating layer.
import { type Bahan, bulat, geser, gores, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { kutub, tabung } from '../../lomba/gaya';
import { daun } from '../ukiran';

export const RIMBUN: Bahan = ['#9ADB6A', '#58B04E', '#2F7F4A'];

/** A tree's crown or a bush, standing on the origin. */
export function tajuk(jari: number, [terang, dasar, gelap]: Bahan): string {
  const gumpal = (dx: number, dy: number, besar: number) =>
    bulat(dx, dy - jari * 0.5, jari * 0.7 * besar) +
    ulang(7, (i) =>
      bulat(...kutub(165 + i * 35, jari * 0.66 * besar, [dx, dy - jari * 0.5]), jari * (0.3 + (i % 3) * 0.04) * besar),
    );
  const sinar = ulang(4, (i) =>
    bulat(...kutub(190 + i * 33, jari * 0.58, [-jari * 0.06, -jari * 0.56]), jari * 0.19, jari * 0.13),
  );
  return (
    pulas(gumpal(0, 0, 1), gelap) + pulas(gumpal(-jari * 0.08, -jari * 0.13, 0.84), dasar) + pulas(sinar, terang, 0.85)
  );
}

/** One broad leaf from the origin, its lower half in shade. */
export function daunLebar(panjang: number, lebar: number, putar: number, [terang, dasar, gelap]: Bahan): string {
  const lengkung = (Math.abs(putar) > 90 ? 1 : -1) * panjang * 0.14;
  const helai = daun(panjang, lebar, lengkung);
  const urat = ulang(
    4,
    (i) =>
      `M${panjang * (0.18 + i * 0.16)} ${-lebar * 0.4}l${-panjang * 0.08} ${lebar * 0.4}l${panjang * 0.08} ${lebar * 0.4}`,
  );
  const isi =
    gores(helai, gelap, panjang * 0.05) +
    pulas(helai, dasar) +
    gores(urat, gelap, panjang * 0.018, 0.6) +
    gores(`M0 0Q${panjang * 0.6} 0 ${panjang * 0.92} ${-lengkung * 0.8}`, terang, panjang * 0.03);
  return taruh(isi, { putar });
}

export function pisang(tinggi: number): string {
  const helai = [-175, -5, -145, -38, -112, -72].map((putar) => daunLebar(tinggi * 0.62, tinggi * 0.17, putar, RIMBUN));
  return (
    pulas(tabung([0, 0, tinggi * 0.07], [1, -tinggi * 0.55, tinggi * 0.04]), '#8FA84E') +
    geser(1, -tinggi * 0.5, helai.join(''))
  );
}

export const rumpun = (tinggi: number, bahan: Bahan) =>
  ulang(7, (i) => {
    const arah = (i - 3) * tinggi * 0.13;
    const ujung = -tinggi * (1 - Math.abs(i - 3) * 0.13 - (i % 2) * 0.1);
    return pulas(
      tabung([arah * 0.3, 0, tinggi * 0.05], [arah * 0.6, ujung * 0.6, tinggi * 0.04], [arah * 1.3, ujung, 0.2]),
      bahan[2 - (i % 3)],
    );
  });

/** Path data of land under a line that is given by the angle of one period. */
export function tanah(periode: number, bawah: number, tinggi: (sudut: number) => number): string {
  const ruas = 240;
  const titik = ulang(
    ruas + 3,
    (i) => `L${(((i - 1) * periode) / ruas).toFixed(1)} ${tinggi((2 * Math.PI * (i - 1)) / ruas).toFixed(1)}`,
  );
  return `M-20 ${bawah}${titik}L${periode + 20} ${bawah}Z`;
}
